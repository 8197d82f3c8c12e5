#pragma once

#include <QHash>
#include <QSet>
#include <QString>

class QHttpServerRequest;

// Who may play, and who is logged in. Their sessions outlive a restart of the server.
class Accounts {
public:
    bool Add(const QString& user, const QString& password);      // false when the name is empty or taken
    QString LogIn(const QString& user, const QString& password); // the session, or "" when they don't match
    QString UserOf(const QHttpServerRequest& request) const;     // by its session; "" without one
    qsizetype Sessions() const { return FLoggedIn.size(); }
    void EndSessions();

private:
    QString SessionOf(const QString& user) const;

    QHash<QString, QString> FPasswords;
    QSet<QString> FLoggedIn;
    int FRound = 0; // of sessions
};
