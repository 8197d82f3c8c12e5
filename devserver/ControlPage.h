#pragma once

#include "devserver/site/LoginPages.h"
#include "devserver/site/TopUpPages.h"

// The page for whoever plays by hand: it does what tests do by calls.
class ControlPage {
public:
    ControlPage(WebServer& web, Accounts& accounts, LoginPages& login, TopUpPages& topUp);

private:
    WebAnswer Show(const QHttpServerRequest& request);
    WebAnswer Change(const QHttpServerRequest& request);
    void Obey(const QUrlQuery& query);
    void BeginAnew(const QString& account);
    QString Players(const QString& chosen) const;
    QString World() const;
    QString Site() const;

    WebServer& FWeb;
    Accounts& FAccounts;
    LoginPages& FLogin;
    TopUpPages& FTopUp;
};
