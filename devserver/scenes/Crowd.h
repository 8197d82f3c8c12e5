#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "devserver/Strangers.h"
#include "devserver/game/BattleReport.h"

#include <QRect>

// The other players of an event on a shared map.
TRolePacket RoleOf(const Player& player, quint32 number); // somebody, as he stands there
QList<TRolePacket> Crowd(const Player& player);
TRolePacket Anybody(const Player& player);
void WalkAbout(Player& player, const QRect& area); // one of them

// Runs once a second, as long as the player is in the scene: nothing else walks about him.
void RunScene(GamePlayer& player, std::function<void()> second);

// What a fight has done to a side: 0 or 1.
quint32 DamageTo(const TBattleInfo& report, qint32 side);
bool HasFallen(const TBattleInfo& report, qint32 side);
// The player sees it, and gets the rewards if he has hurt somebody: these enemies fall to all together.
void ShowFight(Player& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards);

// An event can be had again and again, but pays once a day.
bool PaysToday(Player& player, const QString& event);
QList<TRewardPacket> PayOfToday(Player& player, const QString& event, const QList<TRewardPacket>& pay); // or nothing
// It is over. Whoever has done something gets the prize, and a letter tells how it went.
void EndEvent(Player& player, const QString& event, const QString& winner, const QHash<QString, quint32>& done,
              const QList<TRewardPacket>& prize);

// Ranks those who have done damage, the most first.
template <class Rank> QList<Rank> Ranked(const QHash<QString, quint32>& damage, qsizetype most = 10) {
    QList<Rank> ranks;
    for (const auto& [name, done] : damage.asKeyValueRange()) ranks += Rank{name, decltype(Rank{}.Damage)(done)};
    std::ranges::sort(ranks, std::greater(), [](const Rank& rank) { return rank.Damage.Whole(); });
    return ranks.mid(0, most);
}
