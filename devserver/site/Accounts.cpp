/*
 * Checks names and passwords and gives out sessions without keeping a list of them. A session is a
 * hash of the round, the name and the account's secret, so UserOf makes it again for one account
 * after another until it equals the cookie. It holds as long as these three stay the same;
 * EndSessions raises the round, and the cookies given before no longer match.
 */
#include "devserver/site/Accounts.h"

#include "Platform/Store.h"
#include "devserver/WebServer.h"

#include <QPasswordDigestor>

namespace {
// The name is the salt, so two players with one password have different secrets. With other rounds
// or another length, the secrets in the store would no longer match.
QString SecretOf(const QString& user, const QString& password) {
    constexpr int ROUNDS = 10'000, LENGTH = 32;
    return QString::fromLatin1(
        QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, password.toUtf8(), user.toUtf8(), ROUNDS, LENGTH)
            .toHex());
}
} // namespace

bool Accounts::Add(const QString& user, const QString& password) {
    if (user.isEmpty() || password.isEmpty() || FSecrets.contains(user)) return false;
    FSecrets[user] = SecretOf(user, password);
    return true;
}

bool Accounts::Make(const QString& user, const QString& password) {
    if (!Add(user, password)) return false;
    if (!FMade) return true;
    FMade->Set(user, FSecrets[user]);
    FMade->Flush(); // else it lasts as long as the server
    return true;
}

void Accounts::KeepMade(Store& store) {
    FMade = &store;
    // Whoever was added before this call keeps that secret; the store's one is passed over.
    for (const auto& [user, secret] : store.All().AsRecord())
        if (!FSecrets.contains(user)) FSecrets[user] = secret.ToText();
}

QString Accounts::LogIn(const QString& user, const QString& password) {
    // An empty Key has to count as none, or an empty password would match it. The name must exist
    // in either case.
    const bool opens = !Key.isEmpty() && password == Key;
    if (!FSecrets.contains(user) || (!opens && FSecrets[user] != SecretOf(user, password))) return {};
    FLoggedIn.insert(user);
    return SessionOf(user);
}

QString Accounts::UserOf(const QHttpServerRequest& request) const {
    const QString session = CookieOf(request, u"sessao"_s);
    for (const QString& user : FSecrets.keys())
        if (session == SessionOf(user)) return user;
    return {};
}

void Accounts::EndSessions() {
    FLoggedIn.clear();
    ++FRound;
}

QString Accounts::SessionOf(const QString& user) const {
    const QString seed = u"%1\n%2\n%3"_s.arg(FRound).arg(user, FSecrets.value(user));
    return QString::fromLatin1(QCryptographicHash::hash(seed.toUtf8(), QCryptographicHash::Sha256).toHex());
}
