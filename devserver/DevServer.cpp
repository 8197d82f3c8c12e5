#include "devserver/DevServer.h"

#include "devserver/Recharge.h"
#include "devserver/World.h"

DevServer::DevServer(const QString& contentFolder, quint16 port)
    : Web(port), Content(Web, contentFolder), Diagnostics(Web), Login(Web, Players, Content), TopUp(Web, Players) {
    Login.Parameters[u"gatewayPort"_s] = QString::number(Game.Status.Port());
    Login.Parameters[u"fightreporturl"_s] = Address() + FightPages::Path;
    Content.OnQueryUser = [this](const QHttpServerRequest& request) { return Players.UserOf(request); };
    Login.Newcomers = &Game.Gate.Answers.Newcomers;
    TopUp.OnPaid = [](const QString& user, qint64 gold) { Recharge(World::Here().Named(user), quint32(gold)); };
}
