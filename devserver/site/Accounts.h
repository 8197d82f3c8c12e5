#pragma once

#include <QHash>
#include <QString>

class QHttpServerRequest;

// Who may play, and who is logged in.
class Accounts {
public:
    bool Add(const QString& user, const QString& password);      // false when the name is empty or taken
    QString LogIn(const QString& user, const QString& password); // the session, or "" when they don't match
    QString UserOf(const QHttpServerRequest& request) const;     // by its session; "" without one
    qsizetype Sessions() const { return FSessions.size(); }
    void EndSessions() { FSessions.clear(); }

private:
    QHash<QString, QString> FPasswords;
    QHash<QString, QString> FSessions; // to the user
};
