#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "devserver/Strangers.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/scenes/Village.h"

#include <QRect>
#include <QTimer>

// The other players of an event on a shared map.
TRolePacket RoleOf(const Player& player, quint32 number); // somebody, as he stands there
QList<TRolePacket> Crowd(const Player& player);
// Of a guild's invented people those who are about as strong as the player: half of them are stronger.
QList<TRivalPlayer> MatchesIn(Player& player, quint32 guild, qsizetype count);
TRolePacket Anybody(const Player& player);
void WalkAbout(const void* event, const Player& player, const QRect& area); // one of them

template <class E> QList<Player*> PlayersOf(const E& event); // also who has left it meanwhile

// What a player has to do with an event, which is one for all who come while it runs. It has a NAME, Runs until its end
// was told, and Is() what somebody wants who comes.
template <class E> struct TShare {
    std::shared_ptr<E> Event = std::make_shared<E>();
    qint64 DeadUntil = 0;
    quint32 Inspired = 0, Revived = 0;

    static TShare& Of(Player& player) { return player.State<TShare>(E::NAME); }
    // He comes to the others, or back to where he was. Else it begins with him, as `wanted`, and goes on each `second`.
    static TShare& Join(Player& player, const E& wanted, void (*second)(E& event)) {
        std::shared_ptr<E> event = Of(player).Event;
        for (auto& [account, other] : World::Here().Players())
            if (const auto& theirs = Of(other).Event; theirs->Is(wanted)) event = theirs;
        if (!event->Is(wanted)) GoOn(event = std::make_shared<E>(wanted), second);
        if (event != Of(player).Event) Of(player) = {event};
        return Of(player);
    }

private:
    static void GoOn(const std::shared_ptr<E>& event, void (*second)(E& event)) { // also when all have left it
        QTimer::singleShot(1000, [event, second] {
            if (!event->Runs || PlayersOf(*event).isEmpty()) return;
            Guarded("Event", [&] { second(*event); });
            GoOn(event, second);
        });
    }
};

template <class E> QList<Player*> PlayersOf(const E& event) {
    QList<Player*> players;
    for (auto& [account, player] : World::Here().Players())
        if (TShare<E>::Of(player).Event.get() == &event) players += &player;
    return players;
}

void RunAtEnemies(Player& player);               // the others see him there until he walks again
bool HasLeft(const void* event, quint32 number); // one who plays here
template <class T> QList<T> TakeLeft(const void* event, QList<T>& ones) { // they are in the list no more
    QList<T> left;
    for (const T& one : ones)
        if (HasLeft(event, one.Identifier1)) left += one;
    ones.removeIf([=](const T& one) { return HasLeft(event, one.Identifier1); });
    return left;
}

// What a fight has done to a side: 0 or 1.
quint32 DamageTo(const TBattleInfo& report, qint32 side);
bool HasFallen(const TBattleInfo& report, qint32 side);
// The player sees it, and gets the rewards if he has hurt somebody: these enemies fall to all together.
void ShowFight(Player& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards);

// An event can be had again and again, but pays once a day.
bool PaysToday(Player& player, const QString& event);
bool PaidBefore(Player& player, const QString& event); // on the last day; who asks does so on each
QString PaidPrize(Player& player, const QString& event, const QList<TRewardPacket>& prize); // gives it, and says so
QList<TRewardPacket> PayOfToday(Player& player, const QString& event, const QList<TRewardPacket>& pay); // or nothing
// It is over. Whoever has fought gets the prize, and a letter tells how it went. What each has `done` may be nothing.
void EndEvent(Player& player, const QString& event, const QString& winner, const QHash<QString, quint32>& done,
              const QList<TRewardPacket>& prize, const QString& more = {});
// The names under which they pay.
inline constexpr quint32 ENEMY_Pelmor = 12400001; // the first clan's beast
QString FallOf(quint32 beast);
inline const QString TRAITORS_Fled = u"Os traidores fugiram!"_s, GATE_Fell = u"O portão da cidade caiu"_s,
                     WAR_Over = u"A guerra de guildas acabou"_s, TEAM_Fought = u"A equipe lutou"_s;

// Ranks those who have done damage, the most first.
template <class Rank> QList<Rank> Ranked(const QHash<QString, quint32>& damage, qsizetype most = 10) {
    QList<Rank> ranks;
    for (const auto& [name, done] : damage.asKeyValueRange()) ranks += Rank{name, decltype(Rank{}.Damage)(done)};
    std::ranges::sort(ranks, std::greater(), [](const Rank& rank) { return rank.Damage.Whole(); });
    return ranks.mid(0, most);
}
