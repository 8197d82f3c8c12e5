#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Logics/Items/RewardPacket.h"

class GamePlayer;

// Battles for the features that start one: the player's team against some enemies, fought out in a simple way and told
// as a game server would tell it. The same seed gives the same battle.
//
//     SendBattle(player, *FightBattle(3), {{.Type = 2, .Count = 120}});
//     player.Send(PACKETID_SC_Friend_Fight, 0); // whereupon the feature shows it
Ref<TBattleInfo> FightBattle(quint32 seed = 1);
bool BattleWon(const TBattleInfo& report); // by side 1
QByteArray BattleReport(const TBattleInfo& report);
// The report and the result. Whoever has lost gets no reward.
void SendBattle(GamePlayer& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards = {});

// The result as the client reads it.
struct TBattleResultPacket {
    qint32 Result = 0; // of asking for it
    qint8 Outcome = 0; // above 0: side 1 has won
    QList<TRewardPacket> Rewards;
    template <class V> void Fields(V& v) {
        v("Result", Result)("Outcome", Outcome)("Rewards", As<Counted<qint16>>(Rewards));
    }
};
// All of a packet.
struct TBattleReportPacket {
    QByteArray Report;
    template <class V> void Fields(V& v) { v("Report", As<Rest>(Report)); }

private:
    struct Rest {
        static void Read(ByteBuffer& from, QByteArray& bytes) { bytes = from.ReadRest(); }
        static void Write(ByteBuffer& to, const QByteArray& bytes) { to.WriteBytes(bytes); }
    };
};
