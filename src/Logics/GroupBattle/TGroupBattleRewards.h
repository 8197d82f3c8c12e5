#pragma once

#include "Logics/Items/RewardPacket.h"
#include "Logics/Items/TItem.h"

// What a player did in a battle of several players.
struct TGroupBattleResult {
    QString UserName;
    quint32 UserLevel = 0, ModelId = 0, KillNum = 0;
    quint8 FriendBuff = 0, GuildBuff = 0;
    template <class V> void Fields(V& v) {
        v("UserName", UserName)("UserLevel", UserLevel)("ModelId", ModelId)("KillNum", KillNum);
        v("FriendBuff", FriendBuff)("GuildBuff", GuildBuff);
    }
};

// The same with what he won, as the server sends it.
struct TGroupBattleResultPacket : TGroupBattleResult {
    QList<TRewardPacket> Rewards, MoreRewards;
    template <class V> void Fields(V& v) {
        TGroupBattleResult::Fields(v);
        v("Rewards", As<Counted<qint16>>(Rewards))("MoreRewards", As<Counted<qint16>>(MoreRewards));
    }
};

// A line of the result windows.
class TGroupBattleRewards : public TGroupBattleResult {
public:
    TItems NormalRewards;
    quint32 Score = 0, ExtraScore = 0, Point = 0; // top team only

    void SetData(ByteBuffer& body); // a TGroupBattleResultPacket
};
