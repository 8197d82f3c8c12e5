#pragma once

#include "devserver/Player.h"

#include <QDateTime>
#include <QDeadlineTimer>
#include <QFile>

inline constexpr quint32 MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR, WEEK = 7 * DAY; // seconds

// Who plays in the local world, and its calendar. Both can be kept in a folder and are there again at the next start.
class World {
public:
    static constexpr quint32 NUMBER_First = 10'000; // the players' are above it, the invented people's below

    static World& Here(); // the one of this process
    void Begin();         // anew: nobody is there, and nobody is kept

    Player& Named(const QString& account);
    std::map<QString, Player>& Players() { return FPlayers; }
    Player* Numbered(quint32 number);    // of those who have a character; or none
    Player* Called(const QString& name); // now or formerly
    quint32 NewNumber();                 // for another one; nobody else has it, or has ever had it

    // What a feature keeps for all players together, made on first use. It lasts as long as the world does.
    template <class T> T& Shared(const QString& name) {
        TKept& shared = FShared[name];
        if (!shared.Content.has_value()) {
            shared.Content = T();
            shared.Recall<T>();
        }
        return *std::any_cast<T>(&shared.Content);
    }

    // Two servers can't keep their players in one folder: the second one gets this error.
    struct Taken : Failure {
        using Failure::Failure;
    };
    struct Unwritable : Failure { // nobody would find the way into this world
        using Failure::Failure;
    };
    void KeepIn(const QString& folder);                 // whoever can't be written down later is told
    void TellWay(const Value& way);                     // into this world, to whoever may read the folder's lock
    void Enter(Player& player, GamePlayer& connection); // his other connection, if there is one, is put out
    void Leave(Player& player);
    bool Knows(const QString& account) { return !Named(account).Heros.isEmpty(); } // he has a character here
    void Keep(const Player& player);                                               // writes him down
    void KeepAll();
    void GoOn(); // every few seconds: for those who are online time passes, and what has changed is written down
    void BeginAnew(const QString& account); // as if he had never played; whoever is online is put out

    // Whoever begins anew takes leave of the others first, so that nobody waits for him:
    //
    //     World::TakeLeave(u"Friends"_s, [](Player& player) { … });
    static void TakeLeave(const QString& feature, std::function<void(Player&)> leave);

    QDate Today() const { return QDateTime::fromSecsSinceEpoch(Now()).date(); }
    quint32 Now() const;       // Unix time
    void Skip(qint64 seconds); // whoever is online is told
    void SkipDays(int days) { Skip(qint64(days) * DAY); }
    void TellTime(Player& player) const;
    void SkipWeek() { SkipDays(8 - Today().dayOfWeek()); }

private:
    QString FileOf(const QString& account) const;
    bool Write(const QString& name, const QByteArray& content) const;
    void Recall(const QString& account);
    void RecallShared();
    void KeepShared() const;

    std::map<QString, Player> FPlayers;
    std::map<QString, TKept> FShared; // by the names of the features
    QString FFolder;
    QFile FLock;
    QHash<QString, QString> FNews;          // what a player is told as soon as he is there
    QHash<QString, QDeadlineTimer> FUnkept; // who can't be written down, and when he is told again
    qint64 FAhead = 0;                      // seconds
};

inline quint32 Now() { return World::Here().Now(); }
inline QDate Today() { return World::Here().Today(); }
