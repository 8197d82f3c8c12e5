#pragma once

#include "devserver/ContentPages.h"
#include "devserver/ControlPage.h"
#include "devserver/Reports.h"
#include "devserver/game/GameServers.h"
#include "devserver/site/FightPages.h"
#include "devserver/site/LoginPages.h"
#include "devserver/site/TopUpPages.h"

// The site and the content server, on one port of the loopback address, and the game servers on their own. Runs inside
// a test as well as alone.
class DevServer : public Owner {
public:
    explicit DevServer(const QString& contentFolder, quint16 port = 0);

    QString Address() { return Web.Address(); } // of the site; ends in "/"

    WebServer Web;
    Accounts Players;
    ContentPages Content;
    Reports Diagnostics;
    LoginPages Login;
    TopUpPages TopUp;
    FightPages Fights{Web};
    GameServers Game;
    ControlPage Control{Web, Players, Login, TopUp};
};
