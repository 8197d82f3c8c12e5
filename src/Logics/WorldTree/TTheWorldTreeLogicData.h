#pragma once

#include "Platform/Fields.h"

// What the server says of the player's world tree. Times are the server's, in seconds.
struct TWorldTreeInfo {
    quint32 CurOnlineTimeAllTime = 0, CurOfflineTimeAllTime = 0;
    quint32 SeverCurTime = 0;
    quint32 OnlineAdditionExpSurplusTimes = 0; // until then he gets more experience
    quint32 PenetrateBeginTimes = 0, PenetrateEndTimes = 0;
    quint32 PropsAdditionExpSurplusTimes = 0; // seconds left in which more drops
    quint32 TheWorldTreeCurExp = 0, TheWorldTreeCurLevel = 0;
    quint32 TheWorldTreeWateringCount = 0, TheWorldTreeRainCount = 0;
    quint32 CurPenetrateState = 0;
    QList<quint32> CurGetGiftedId; // levels of the tree whose gifts were taken
    template <class V> void Fields(V& v) {
        v("CurOnlineTimeAllTime", CurOnlineTimeAllTime)("CurOfflineTimeAllTime", CurOfflineTimeAllTime);
        v("SeverCurTime", SeverCurTime)("OnlineAdditionExpSurplusTimes", OnlineAdditionExpSurplusTimes);
        v("PenetrateBeginTimes", PenetrateBeginTimes)("PenetrateEndTimes", PenetrateEndTimes);
        v("PropsAdditionExpSurplusTimes", PropsAdditionExpSurplusTimes)("TheWorldTreeCurExp", TheWorldTreeCurExp);
        v("TheWorldTreeCurLevel", TheWorldTreeCurLevel)("TheWorldTreeWateringCount", TheWorldTreeWateringCount);
        v("TheWorldTreeRainCount", TheWorldTreeRainCount)("CurPenetrateState", CurPenetrateState);
        v("CurGetGiftedId", As<Counted<qint16>>(CurGetGiftedId));
    }
};

// An item that has dropped during the meditation.
struct TWorldTreeDrop {
    quint32 Item = 0;
    qint16 Quality = 0;
    quint32 Quantity = 0, Time = 0;
    template <class V> void Fields(V& v) { v("Item", Item)("Quality", Quality)("Quantity", Quantity)("Time", Time); }
};

// The end of a meditation: how long, and the hero's and the tree's experience of each source.
struct TWorldTreeSettlement {
    quint32 OnlineTms = 0, OnlineExp1 = 0, OnlineExp2 = 0, DropTms = 0, VipTms = 0, VipExp1 = 0, VipExp2 = 0;
    quint32 CostTms = 0, CostExp1 = 0, CostExp2 = 0, DkTms = 0, DkExp1 = 0, DkExp2 = 0, AllExp1 = 0, AllExp2 = 0;
    quint32 TreePower = 0, AllTms = 0, BaseExp1 = 0, BaseExp2 = 0, Level = 0;
    template <class V> void Fields(V& v) {
        v("onlineTms", OnlineTms)("onlineExp1", OnlineExp1)("onlineExp2", OnlineExp2)("dropTms", DropTms);
        v("vipTms", VipTms)("vipExp1", VipExp1)("vipExp2", VipExp2)("costTms", CostTms)("costExp1", CostExp1);
        v("costExp2", CostExp2)("dkTms", DkTms)("dkExp1", DkExp1)("dkExp2", DkExp2)("allExp1", AllExp1);
        v("allExp2", AllExp2)("treePower", TreePower)("allTms", AllTms)("baseExp1", BaseExp1);
        v("baseExp2", BaseExp2)("level", Level);
    }
};

// The small game with the toys.
struct TWorldTreeToys {
    enum : quint32 { PROGRESS_Choice = 0, PROGRESS_Chosen, PROGRESS_Started, PROGRESS_Picked };
    struct TPair {
        quint32 First = 0, Second = 0;
        template <class V> void Fields(V& v) { v("First", First)("Second", Second); }
    };

    quint32 WanOuYouXiQuanCount = 0; // tickets
    quint32 ModeCountOne = 0, ModeCountTwo = 0, ModeCountThree = 0;
    quint32 CurProgressState = PROGRESS_Choice, CurChangeModeState = 0; // the difficulty, from 1
    quint32 SystemBid = 0;
    QList<TPair> ShieldingVec;   // the toy that was picked, and what it brought
    QList<TPair> MaoXianJiLuVec; // games before: difficulty and reward
    template <class V> void Fields(V& v) {
        v("WanOuYouXiQuanCount", WanOuYouXiQuanCount)("ModeCountOne", ModeCountOne)("ModeCountTwo", ModeCountTwo);
        v("ModeCountThree", ModeCountThree)("CurProgressState", CurProgressState);
        v("CurChangeModeState", CurChangeModeState)("SystemBid", SystemBid);
        v("ShieldingVec", As<Counted<qint16>>(ShieldingVec))("MaoXianJiLuVec", As<Counted<qint16>>(MaoXianJiLuVec));
    }
};

// The player's world tree, under which he meditates. The main city looks at whether he does.
class TTheWorldTreeLogicData : public TWorldTreeInfo {
public:
    enum : quint32 { STATE_None = 0, STATE_Meditating, STATE_Stopped };

    quint32 OnlineAdditionExpSurplusTimesCopy = 0; // seconds left of it
    quint32 CanWuAllTime = 0;                      // of the meditation, the present one or the last
    QList<TWorldTreeDrop> TheWorldTreeDropOutGoods;
    TWorldTreeSettlement ClearingObject;
    TWorldTreeToys Toys;

    bool CanTakeGift(quint32 level) const { // of the tree
        return level <= TheWorldTreeCurLevel && !CurGetGiftedId.contains(level);
    }
    void Take(const TWorldTreeInfo& info, quint32 now) {
        static_cast<TWorldTreeInfo&>(*this) = info;
        OnlineAdditionExpSurplusTimesCopy =
            OnlineAdditionExpSurplusTimes - std::min(SeverCurTime, OnlineAdditionExpSurplusTimes);
        CanWuAllTime = PenetrateEndTimes - PenetrateBeginTimes;
        FRunDown = now;
    }
    void RunDown(quint32 now) { // what is left of both additions
        const quint32 passed = now - std::min(now, std::exchange(FRunDown, now));
        for (quint32* left : {&OnlineAdditionExpSurplusTimesCopy, &PropsAdditionExpSurplusTimes})
            *left -= std::min(*left, passed);
    }

private:
    quint32 FRunDown = 0; // until then
};
