/*
 * Shows a page of forms for the world, the site and one player, and carries out what they send.
 * Show puts the page together from Players, World and Site; a button or form comes back by POST to
 * Change, which hands its fields to Obey and then redirects to the page. The field names written
 * in the forms are the ones Obey asks for, so both must change together. Settings of a player go
 * through the shared list of Controls, where AddUsual lays the usual ones.
 */
#include "devserver/ControlPage.h"

#include "Logics/Exercise/TServerEvent.h"
#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Controls.h"
#include "devserver/Recharge.h"
#include "devserver/ServerEvents.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"

#include <QUrlQuery>

using namespace CONST_CHARACTER;

namespace {
// The name is escaped in two ways, by percent signs for the address and as HTML for the text, so
// that a name with & or < breaks neither.
QString LinkTo(const QString& player, bool on) {
    return u"<a%1 href=\"?player=%2\">%3</a> "_s.arg(
        on ? u" class=on"_s : QString(), QString::fromLatin1(QUrl::toPercentEncoding(player)), player.toHtmlEscaped());
}

// Whatever changes something is sent by POST: a page elsewhere can have any address opened, but not that.
QString Button(const QString& change, const QString& value, const QString& text, bool on = false) {
    return u"<form class=plain method=post><button name=\"%1\" value=\"%2\"%3>%4</button></form> "_s.arg(
        change, value.toHtmlEscaped(), on ? u" class=on"_s : QString(), text.toHtmlEscaped());
}

void AddNumber(const QString& caption, quint32 index) {
    // The functions outlive this call and therefore hold the index by value. Text that isn't a
    // number sets the amount to 0.
    Controls::Add(caption,
                  {{},
                   [index](Player& player) { return QString::number(player.Amount(index)); },
                   [index](Player& player, const QString& amount) { player.Set(index, amount.toULongLong()); }});
}

// Changes the first hero and those mounted beside him; the others keep their level. Experience is
// emptied before it goes into the packet, and WorkOut runs before the packet is sent. A level of 0
// from Within ends it with nothing changed.
void SetLevel(Player& player, quint32 wanted) {
    const quint32 level = Within(u"HeroExp"_s, wanted);
    if (level == 0) return;
    TUpgradesPacket upgrades;
    for (THeroRecordPacket& hero : player.Heros) { // whoever fights beside him has grown with him
        if (&hero != &player.Heros[0] && !hero.Hero.Mounted) continue;
        hero.Hero.Level = level;
        hero.Hero.Experience = {};
        upgrades.Entries += {hero.Hero.Identifier, level, hero.Hero.Experience};
    }
    player.WorkOut();
    player.Send(CONST_NETWORK::PACKETID_SC_Account_CharUpgradeNtf, upgrades);
}

void AddUsual() {
    AddNumber(u"Gold"_s, BASEINFOINDEX_Gold);
    AddNumber(u"Bonus gold"_s, BASEINFOINDEX_GiftCertificate);
    AddNumber(u"Silver"_s, BASEINFOINDEX_SilverCoin);
    AddNumber(u"Vitality"_s, BASEINFOINDEX_MilitaryOrders);
    AddNumber(u"Prestige"_s, BASEINFOINDEX_Prestige);
    AddNumber(u"VIP level"_s, BASEINFOINDEX_VipLevel);
    Controls::Add(u"Level"_s, {{},
                               [](Player& player) { return QString::number(player.Level()); },
                               [](Player& player, const QString& level) { SetLevel(player, level.toUInt()); }});
    // Nothing is read from the player here: 100 is merely what the field proposes.
    Controls::Add(u"Buy gold"_s, {{},
                                  [](Player&) { return u"100"_s; },
                                  [](Player& player, const QString& gold) { Recharge(player, gold.toUInt()); }});
    Controls::Add(u"Give item*number"_s, {{},
                                          [](Player&) { return u"14100001*1"_s; },
                                          [](Player& player, const QString& item) {
                                              // 14100001*3 gives three. Without a star the second
                                              // section is empty and counts as 0, which max raises
                                              // to 1.
                                              player.Give(item.section(u'*', 0, 0).toUInt(),
                                                          std::max(1u, item.section(u'*', 1, 1).toUInt()));
                                          }});
}
} // namespace

ControlPage::ControlPage(WebServer& web, Accounts& accounts, LoginPages& login, TopUpPages& topUp)
    : FWeb(web), FAccounts(accounts), FLogin(login), FTopUp(topUp) {
    // Adding them again does no harm to the list: a second ControlPage would put the same captions
    // in the same places.
    AddUsual();
    web.Get(u"dev"_s, [this](const QHttpServerRequest& request, const QString&) { return Show(request); });
    web.Post(u"dev"_s, [this](const QHttpServerRequest& request, const QString&) { return Change(request); });
    web.Get(u"clube"_s, [](const QHttpServerRequest&, const QString&) {
        return PageAnswer(u"Clube dos Ninjas"_s,
                          u"<p>Os membros ganham presentes todos os dias, e mais um "
                          "quando entram. Quem assina por um ano ganha em dobro.<p><a href=/dev>Quero entrar"
                          "</a>"_s);
    });
}

WebAnswer ControlPage::Show(const QHttpServerRequest& request) {
    const QString player = QUrlQuery(request.url()).queryItemValue(u"player"_s, QUrl::FullyDecoded);
    return PageAnswer(u"Test server"_s, Players(player) + World() + Site());
}

// Then the page is shown anew, so that a reload doesn't do it again.
WebAnswer ControlPage::Change(const QHttpServerRequest& request) {
    // Checked before anything is obeyed, since a form on another site could post here, too.
    if (!FWeb.IsFromOwnPage(request)) return {.Status = 403};
    Obey(FormOf(request));
    // 303 has the browser fetch the address by GET, and the player's name goes along so that the
    // same one is shown.
    return {.Status = 303,
            .Headers = {{"Location", "/dev?player=" + QUrl::toPercentEncoding(FormField(request, u"player"_s))}}};
}

// The fields are looked at one by one, so a request may carry several changes, done in this order.
// Buttons such as end or week have no value; that the field is there is enough. A number that is
// missing or can't be read is 0.
void ControlPage::Obey(const QUrlQuery& query) {
    const auto number = [&](const QString& name) { return query.queryItemValue(name).toInt(); };
    const QString set = query.queryItemValue(u"set"_s, QUrl::FullyDecoded);
    const QString name = query.queryItemValue(u"player"_s, QUrl::FullyDecoded);
    const auto control = Controls::All().find(set);
    auto& players = ::World::Here().Players();
    // A control is set only if both the player and the caption are known; otherwise this step is
    // passed over.
    if (const auto player = players.find(name); player != players.end() && control != Controls::All().end())
        Guarded("Control", [&] {
            control->second.Set(player->second, query.queryItemValue(u"to"_s, QUrl::FullyDecoded).trimmed());
        });
    if (query.hasQueryItem(u"anew"_s)) BeginAnew(name);
    if (query.hasQueryItem(u"fail"_s))
        FWeb.Misbehave(query.queryItemValue(u"path"_s, QUrl::FullyDecoded), number(u"fail"_s), number(u"times"_s));
    if (query.hasQueryItem(u"end"_s)) FAccounts.EndSessions();
    if (query.hasQueryItem(u"maintenance"_s)) FLogin.Maintenance = number(u"maintenance"_s) != 0;
    if (query.hasQueryItem(u"free"_s)) FTopUp.Free = number(u"free"_s) != 0;
    if (query.hasQueryItem(u"pay"_s)) FTopUp.Pay(number(u"pay"_s));
    if (query.hasQueryItem(u"days"_s)) ::World::Here().SkipDays(number(u"days"_s));
    if (query.hasQueryItem(u"week"_s)) ::World::Here().SkipWeek();
    ServerEvents& events = ServerEvents::Here();
    if (query.hasQueryItem(u"events"_s)) events.OpenNext();
    // Event 0 stands for no event. Another one is turned round: if open it closes, if closed it
    // opens.
    if (const quint32 event = quint32(number(u"event"_s))) events.SetOpen(event, !events.IsOpen(event));
}

void ControlPage::BeginAnew(const QString& account) {
    auto& players = ::World::Here().Players();
    const auto player = players.find(account);
    if (player == players.end()) return;
    // Asked while the player still has what he had, since the next step begins him anew. An
    // account that isn't a veteran's is put among the newcomers first.
    if (!IsVeteran(player->second)) FLogin.Newcomers->insert(account);
    ::World::Here().BeginAnew(account);
}

// Shows the wanted player if he has heroes, otherwise the first one found with a connection. With
// neither there is nothing to show but a line of text.
QString ControlPage::Players(const QString& wanted) const {
    auto& players = ::World::Here().Players();
    auto chosen = players.find(wanted);
    if (chosen == players.end() || chosen->second.Heros.isEmpty()) // whoever plays
        chosen = std::ranges::find_if(players, [](const auto& each) { return each.second.Connection != nullptr; });
    if (chosen == players.end()) return u"<p>Nobody plays yet."_s;
    QString page = u"<p>"_s;
    for (const auto& [name, player] : players)
        if (!player.Heros.isEmpty()) page += LinkTo(name, name == chosen->first);
    page += u"<h2>%1</h2><p>"_s.arg(chosen->second.Character.NickName.toHtmlEscaped());
    // Goes into each form below, as Obey finds the player by this field.
    const QString self = u"<input type=hidden name=player value=\"%1\">"_s.arg(chosen->first.toHtmlEscaped());
    page += u"<form method=post onsubmit=\"return confirm('What he has now is put aside. Begin anew?')\">%1"
            "<button name=anew>Begin anew, %2</button></form><p>"_s.arg(
                self, IsVeteran(chosen->second) ? u"as a veteran"_s : u"with a new character"_s);
    for (const auto& [caption, control] : Controls::All()) {
        const QString now = control.Now(chosen->second).toHtmlEscaped();
        QString field = u"<input name=to value=\"%1\">"_s.arg(now);
        if (!control.Choices.isEmpty()) {
            field = u"<select name=to>"_s;
            for (const QString& choice : control.Choices)
                field +=
                    u"<option%1>%2</option>"_s.arg(choice == now ? u" selected"_s : QString(), choice.toHtmlEscaped());
            field += u"</select>"_s;
        }
        // The texts are put in by one call of arg, so a %1 inside a caption or value isn't taken
        // for a place to fill.
        page += u"<form method=post>%1<input type=hidden name=set value=\"%2\"><label>%2</label> %3 "
                "<button>Set</button></form>"_s.arg(self, caption.toHtmlEscaped(), field);
    }
    return page;
}

QString ControlPage::World() const {
    QString page = u"<h2>The world</h2><p>Today is %1. "_s.arg(Today().toString(Qt::ISODate));
    page += Button(u"days"_s, u"1"_s, u"Go to the next day"_s) + Button(u"week"_s, {}, u"Go to the next week"_s);
    page += u"<details><summary>Events</summary><p>"_s + Button(u"events"_s, {}, u"Open another dozen"_s) + u"<p>"_s;
    for (const TServerEvent& event : TServerEvent::All())
        page += Button(u"event"_s, QString::number(event.Type), QString(event.Name),
                       ServerEvents::Here().IsOpen(event.Type));
    return page + u"</details>"_s;
}

QString ControlPage::Site() const {
    // A button carries the state it leads to: while maintenance is on it sends 0, and Obey
    // switches it off.
    const auto turn = [](bool on) { return QString::number(!on); };
    QString page = u"<h2>The site</h2><p>"_s + Button(u"end"_s, {}, u"End all sessions"_s);
    page += Button(u"maintenance"_s, turn(FLogin.Maintenance), FLogin.Maintenance ? u"Open the game"_s : u"Close it"_s);
    page += Button(u"free"_s, turn(FTopUp.Free), FTopUp.Free ? u"Charge for gold"_s : u"Give gold for free"_s);
    for (const auto& order : FTopUp.Orders())
        if (order.Status == u"pendente")
            page += Button(u"pay"_s, QString::number(order.Id), u"Pay order %1"_s.arg(order.Id));
    return page + u"<p><form method=post>Fail at <input name=path value=jogar> with <input name=fail value=503> (-1: "
                  u"silence, -2: "
                  "half a body) <input name=times value=1> times <button>Do</button></form>"_s;
}
