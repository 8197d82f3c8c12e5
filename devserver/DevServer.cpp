#include "devserver/DevServer.h"

#include "Logics/Exercise/TServerEvent.h"
#include "devserver/GuildCup.h"
#include "devserver/ServerEvents.h"
#include "devserver/World.h"

#include <QUrlQuery>

DevServer::DevServer(const QString& contentFolder, quint16 port)
    : Web(port), Content(Web, contentFolder), Diagnostics(Web), Login(Web, Players, Content), TopUp(Web, Players) {
    Login.Parameters[u"gatewayPort"_s] = QString::number(Game.Status.Port());
    Login.Parameters[u"fightreporturl"_s] = Address() + FightPages::Path;
    Content.OnQueryUser = [this](const QHttpServerRequest& request) { return Players.UserOf(request); };
    Login.Newcomers = &Game.Gate.Answers.Newcomers;
    TopUp.OnPaid = [](const QString& user, qint64 gold) {
        Player& player = World::Here().Named(user);
        player.Recharged += quint32(gold);
        player.Earn(CONST_CHARACTER::BASEINFOINDEX_Gold, quint64(gold));
        ServerEvents::Here().TellGold(player);
    };
    Web.Get(u"dev"_s, Bind<&DevServer::Control>(this));
}

// For whoever plays by hand: what tests do by calls.
WebAnswer DevServer::Control(const QHttpServerRequest& request) {
    const QUrlQuery query = request.query();
    const auto number = [&](const QString& name) { return query.queryItemValue(name).toInt(); };
    if (query.hasQueryItem(u"fail"_s))
        Web.Misbehave(query.queryItemValue(u"path"_s, QUrl::FullyDecoded), number(u"fail"_s), number(u"times"_s));
    if (query.hasQueryItem(u"end"_s)) Players.EndSessions();
    if (query.hasQueryItem(u"maintenance"_s)) Login.Maintenance = number(u"maintenance"_s) != 0;
    if (query.hasQueryItem(u"free"_s)) TopUp.Free = number(u"free"_s) != 0;
    if (query.hasQueryItem(u"days"_s)) World::Here().SkipDays(number(u"days"_s));
    if (query.hasQueryItem(u"cup"_s)) World::Here().Skip(qint64(NextCupMoment().Time) - World::Here().Now());
    if (query.hasQueryItem(u"pay"_s)) TopUp.Pay(number(u"pay"_s));
    ServerEvents& events = ServerEvents::Here();
    if (query.hasQueryItem(u"events"_s)) events.OpenNext();
    if (const quint32 event = quint32(number(u"event"_s))) events.SetOpen(event, !events.IsOpen(event));

    const auto link = [](const QString& change, const QString& text) {
        return u"<p><a href=\"?%1\">%2</a>"_s.arg(change, text);
    };
    QString page = u"<form>Fail at <input name=path value=jogar> with <input name=fail value=503> "
                   "(-1: silence, -2: half a body) <input name=times value=1> times <button>Do</button></form>"_s;
    page += link(u"end"_s, u"End all sessions"_s);
    page += link(u"maintenance=%1"_s.arg(!Login.Maintenance), Login.Maintenance ? u"Open the game"_s : u"Close it"_s);
    page += link(u"free=%1"_s.arg(!TopUp.Free), TopUp.Free ? u"Charge for gold"_s : u"Give gold for free"_s);
    page += u"<p>Today is %1. <a href=\"?days=1\">Go to the next day</a>"_s.arg(
        World::Here().Today().toString(Qt::ISODate));
    page += link(u"cup"_s, u"The guilds' tournament: go on to %1"_s.arg(NextCupMoment().Name));
    for (const auto& order : TopUp.Orders())
        if (order.Status == u"pendente") page += link(u"pay=%1"_s.arg(order.Id), u"Pay order %1"_s.arg(order.Id));
    page += link(u"events"_s, u"Open another dozen of events"_s);
    for (const TServerEvent& event : TServerEvent::All())
        page += link(u"event=%1"_s.arg(event.Type),
                     (events.IsOpen(event.Type) ? u"Close %1"_s : u"Open %1"_s).arg(QString(event.Name)));
    return PageAnswer(u"Test server"_s, page);
}
