/*
 * Ties the site, the content pages and the game servers together: the login pages learn the game's
 * port, and the game asks them whom they have let in. The constructor's body may use Game, as
 * members are built before it.
 */
#include "devserver/DevServer.h"

DevServer::DevServer(const QString& contentFolder, quint16 port)
    : Web(port), Content(Web, contentFolder), Diagnostics(Web), Login(Web, Players, Content), TopUp(Web, Players) {
    Login.Parameters[u"gatewayPort"_s] = QString::number(Game.Status.Port());
    Login.Parameters[u"fightreporturl"_s] = Address() + FightPages::Path;
    Content.OnQueryUser = [this](const QHttpServerRequest& request) { return Players.UserOf(request); };
    Game.Admits = [this](const TLoginToken& login) {
        return Login.HasLetIn(login.OperatorUserID, login.LoginStringToken);
    };
    Login.Newcomers = &Game.Gate.Answers.Newcomers;
}
