#pragma once

#include "devserver/ContentPages.h"
#include "devserver/site/Accounts.h"

// The site's first page, the server's status, the login form, the page that starts the game, the community's, and the
// one for a new account.
class LoginPages : public Owner {
public:
    // The game page's element that carries the launch parameters.
    static constexpr Text ParametersName = u"parametros";

    LoginPages(WebServer& web, Accounts& accounts, const ContentPages& content);

    bool HasLetIn(const QString& user, const QString& token) const { return FTokens.values(user).contains(token); }
    bool Maintenance = false;
    QSet<QString>* Newcomers = nullptr;    // new accounts go in here; for those that are in, the page says so
    std::map<QString, QString> Parameters; // for the client; the page adds what depends on the player

private:
    WebAnswer Home();
    WebAnswer Status();
    WebAnswer LogIn(const QHttpServerRequest& request);
    WebAnswer Game(const QHttpServerRequest& request);
    WebAnswer Community();
    WebAnswer NewAccount();
    WebAnswer MakeAccount(const QHttpServerRequest& request);

    QMultiHash<QString, QString> FTokens; // by user; each start of the game has its own
    Accounts& FAccounts;
    const ContentPages& FContent;
};
