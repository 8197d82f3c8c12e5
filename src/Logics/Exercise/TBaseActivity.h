#pragma once

#include "Logics/Exercise/TEventPart.h"

// The base of every event, and of every part of one that has several. The event's window fills it from the server's
// replies and shows it.
class TBaseActivity : public Object {
public:
    using enum TEventPart::TUnit;
    using enum TEventPart::TTab;

    // Of a reward, and of a red dot. Some events use others.
    static constexpr qint32 STATUS_CANGET = 1;
    static constexpr qint32 STATUS_CANNOTGET = 0;
    static constexpr qint32 STATUS_GETED = -1;
    static constexpr qint32 STATUS_IS_GOT = 2;
    // What IsActivityEnd asks for: the time to pay, or the event.
    static constexpr qint32 PAY_END = 0;
    static constexpr qint32 GET_END = 1;
    // In requests.
    static constexpr qint32 NEED_CONFIG = 1;
    static constexpr qint32 NOT_NEED_CONFIG = 0;
    static constexpr qint32 REQ_TYPE_GET = 1;
    static constexpr qint32 REQ_TYPE_BUY = 2;
    // IsOpen.
    static constexpr qint32 IS_OPEN = 1;
    static constexpr qint32 IS_NOT_OPEN = 2;
    static constexpr qint32 IS_CLOSED = 3;
    // What a purchase is paid with.
    static constexpr qint32 SWEET_TYPE_GOLD = 0;
    static constexpr qint32 SWEET_TYPE_FREE = 1;
    static constexpr qint32 SWEET_TYPE_COIN = 2;
    static constexpr qint32 SWEET_TYPE_GOLD_GIFT = 4; // gold and gift certificates together
    static constexpr qint32 IS_NOHOT = 0;
    static constexpr qint32 IS_HOT = 1;
    static constexpr qint32 RETURN_GOLD = 1;
    static constexpr qint32 RETURN_GIFT = 2;
    static constexpr qint32 RANK_TYPE_1 = 1;
    static constexpr qint32 RANK_TYPE_3 = 3; // the ranking of all days

    qint32 Identify = 0; // of a part: 1, 2, …
    TDescription ActivityName, ActivityTabName;
    TDescription ActivityDesc, ActivityDesc2, ActivityDesc3, ActivityDesc4;
    qint32 BeginTime = 0, EndTime = 0, PayEndTime = 0; // server time
    qint32 EndType = 0;
    qint32 IsOpen = 0;
    bool NeedConfig = true;              // the server is still to be asked for more than the event's state
    qint32 NeedShine = STATUS_CANNOTGET; // STATUS_CANGET: the red dot is on
    qint32 NeedEffect = 0;
    TInventories Inventories, Equipments;
    QList<qint32> RewardStatus;
    QList<quint32> Titles;
    QList<Ref<TLotteryNews>> LogList;
    qint32 TotalConsumeGold = 0, TotalRechargeGold = 0;
    TBoxes ConsumeGift;

    qint32 CurMyRank = 0, RankPoint = 0;
    qint32 RankType = 0, RankIndex = 1;
    TBoxes RankGiftList;
    QList<Ref<TConsumeRankInfo>> RankPlayerList;
    TBoxes ShopExchangeItems, ShopRewardItems;
    qint32 ShopExchangePoint = 0;

    // A game that it has without numbers of its own: free goes, and the price of one and of ten.
    qint32 PlayFree = 0, PlayPrice = 0, PlayTenPrice = 0;

    // Descriptions as the server sent them, and to show. Rewards have the two the other way round.
    QStringList DescList, DescListNew;
    QStringList RewardDescsNew, RewardDescs;
    void InitDescListNew() { TDescription::Resolve(DescList, DescListNew); }
    void InitRewardDescsNew() { // once
        if (RewardDescs.value(0).isEmpty()) TDescription::Resolve(RewardDescsNew, RewardDescs);
    }

    // What it has to show, in this order.
    virtual void Parts(TEventParts& /*parts*/) {}
    template <class V> void Fields(V& v) { // of the event as a whole; its parts follow
        v("ActivityName", ActivityName)("ActivityDesc", ActivityDesc)("BeginTime", BeginTime)("EndTime", EndTime);
        v("TotalConsumeGold", TotalConsumeGold)("TotalRechargeGold", TotalRechargeGold);
        Values(v);
    }
    // What its rules read beside its parts.
    virtual void Values(FieldVisitor& /*v*/) {}

    // Brings the rewards up to date with the totals.
    virtual void ChangeStatus() {}
    // Is there something to collect? The red dot goes by it. An event that doesn't say so goes by what its parts have.
    virtual bool CanCollect() { return false; }
    bool CheckStatus() { return CanCollect(); }

    static bool IsGoldEnough(qint32 price);       // gift certificates count as gold
    static bool IsCreditGoldEnough(qint32 price); // they don't
    bool IsActivityEnd(qint32 kind) const;
};
