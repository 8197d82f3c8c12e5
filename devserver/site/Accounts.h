#pragma once

#include <QHash>
#include <QSet>
#include <QString>

class QHttpServerRequest;
class Store;

// Who may play, and who is logged in. Their sessions outlive a restart of the server.
class Accounts {
public:
    bool Add(const QString& user, const QString& password);  // false when the name is empty or taken
    bool Make(const QString& user, const QString& password); // the same, by the player himself
    void KeepMade(Store& store); // who made an account here finds it again at the next start

    QString LogIn(const QString& user, const QString& password); // the session, or "" when they don't match
    QString UserOf(const QHttpServerRequest& request) const;     // by its session; "" without one
    qsizetype Sessions() const { return FLoggedIn.size(); }
    void EndSessions();
    QString Key; // opens every account; empty: none

private:
    QString SessionOf(const QString& user) const;

    QHash<QString, QString> FSecrets; // made of the passwords
    Store* FMade = nullptr;
    QSet<QString> FLoggedIn;
    int FRound = 0; // of sessions
};
