#include "devserver/site/Accounts.h"

#include "devserver/WebServer.h"

#include <QCryptographicHash>

bool Accounts::Add(const QString& user, const QString& password) {
    if (user.isEmpty() || password.isEmpty() || FPasswords.contains(user)) return false;
    FPasswords[user] = password;
    return true;
}

QString Accounts::LogIn(const QString& user, const QString& password) {
    if (password.isEmpty() || FPasswords.value(user) != password) return {};
    FLoggedIn.insert(user);
    return SessionOf(user);
}

QString Accounts::UserOf(const QHttpServerRequest& request) const {
    const QString session = CookieOf(request, u"sessao"_s);
    for (const QString& user : FPasswords.keys())
        if (session == SessionOf(user)) return user;
    return {};
}

void Accounts::EndSessions() {
    FLoggedIn.clear();
    ++FRound;
}

QString Accounts::SessionOf(const QString& user) const {
    const QString seed = u"%1\n%2\n%3"_s.arg(FRound).arg(user, FPasswords.value(user));
    return QString::fromLatin1(QCryptographicHash::hash(seed.toUtf8(), QCryptographicHash::Sha256).toHex());
}
