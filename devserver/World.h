#pragma once

#include "devserver/Player.h"

#include <QDateTime>

// Who plays in the local world, and its calendar. Players who made a character of their own can be kept in a folder and
// are there again at the next start.
class World {
public:
    static World& Here(); // the one of this process
    void Begin();         // anew: nobody is there, and nobody is kept

    Player& Named(const QString& account);
    std::map<QString, Player>& Players() { return FPlayers; }

    void KeepIn(const QString& folder);
    bool Knows(const QString& account) const; // he has a character here
    void Keep(const Player& player) const;    // writes him down, if he is one to be kept
    void KeepAll() const;
    void GoOn(); // every few seconds: for those who are online time passes, and what they have is written down

    QDate Today() const { return QDateTime::fromSecsSinceEpoch(Now()).date(); }
    quint32 Now() const;       // Unix time
    void Skip(qint64 seconds); // whoever is online is told
    void SkipDays(int days) { Skip(qint64(days) * 24 * 60 * 60); }
    void TellTime(Player& player) const;
    void SkipWeek() { SkipDays(8 - Today().dayOfWeek()); }

private:
    QString FileOf(const QString& account) const;

    std::map<QString, Player> FPlayers;
    QString FFolder;
    qint64 FAhead = 0; // seconds
};
