#include "devserver/site/Accounts.h"

#include "devserver/WebServer.h"

#include <QUuid>

bool Accounts::Add(const QString& user, const QString& password) {
    if (user.isEmpty() || password.isEmpty() || FPasswords.contains(user)) return false;
    FPasswords[user] = password;
    return true;
}

QString Accounts::LogIn(const QString& user, const QString& password) {
    if (password.isEmpty() || FPasswords.value(user) != password) return {};
    const QString session = QUuid::createUuid().toString(QUuid::Id128);
    FSessions[session] = user;
    return session;
}

QString Accounts::UserOf(const QHttpServerRequest& request) const {
    return FSessions.value(CookieOf(request, u"sessao"_s));
}
