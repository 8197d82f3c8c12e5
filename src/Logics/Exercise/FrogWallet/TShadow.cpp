/*
 * Takes a practice from the stake to the reward. Put notes what is put up, a record or
 * ChangeBoxStatus brings the Result, GetInventoryByResult derives Reward and its state from these,
 * and Collect hands it over and clears the result. Reward doesn't follow by itself, so a new
 * Result needs GetInventoryByResult after it.
 */
#include "Logics/Exercise/FrogWallet/TShadow.h"

#include "Logics/Exercise/FrogWallet/WalletLists.h"

namespace {
struct TStake {
    TBaseBox& Box;
    void Fields(FieldVisitor& v) {
        v("Identify", Box.Identify)("Count", Box.Count)("ExchangeVect", As<Counted<qint16>>(Box.ExchangeVect));
        v("Inventories", As<CountedItems<qint16>>(Box.Inventories))("MaxVect", As<Counted<qint16>>(Box.MaxVect));
    }
};

// What waits for the player since the last time.
struct TOpenPractice {
    qint32 Result = 0, PutCount = 0;
    quint32 Article = 0;
    qint32 PutGold = 0;
    void Fields(FieldVisitor& v) { v("Result", Result)("PutCount", PutCount)("Article", Article)("PutGold", PutGold); }
};
} // namespace

void TShadow::Fields(FieldVisitor& v) {
    // Starts with the present values, so that the same code can write them and can tell after a
    // read whether Result is new.
    TOpenPractice open{Result, PutCount, Inventories.Count() ? Inventories.At(0)->IDTemplate : 0, PutGold};
    v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime);
    v("ActivityName", ActivityName)("ActivityTabName", ActivityTabName)("ActivityDesc", ActivityDesc);
    v("Open", open)("Stakes", As<BoxesAs<TStake>>(Stakes));
    if (open.Result == Result) return; // what he has put up since then stays
    Result = open.Result;
    PutCount = open.PutCount;
    PutGold = open.PutGold;
    Inventories = open.Article ? RowItems::Make({open.Article}, {quint32(open.PutCount)}) : TInventories();
    // Has to come after Stakes are read, as a win is looked up in them.
    GetInventoryByResult();
}

Ptr<TBaseBox> TShadow::StakeOf(quint32 article) const {
    for (const auto& stake : Stakes)
        if (quint32(stake->Identify) == article) return stake;
    return nullptr;
}

void TShadow::Put(TInventory* item) {
    Inventories.Clear();
    const auto stake = item ? StakeOf(item->IDTemplate) : nullptr;
    // Of 80 pieces with a Count of 50, only 50 are put up.
    PutCount = stake ? std::min(stake->Count, qint32(item->Quantity)) : 0;
    PutGold = stake ? stake->ExchangeVect.value(0) : 0;
    if (stake) Inventories.Add(item);
}

void TShadow::GetInventoryByResult() {
    Reward.Clear();
    RewardStatus = {Result == RESULT_None ? REWARD_NotYet : REWARD_Waits};
    if (Result == RESULT_None || Inventories.Count() == 0) return;
    const quint32 article = Inventories.At(0)->IDTemplate, put = quint32(PutCount);
    if (Result != RESULT_WIN) {
        // Of 7 pieces a loss gives back 7 / 2 = 3, a draw all 7. Of a single one a loss gives 0,
        // and so no reward.
        const quint32 back = Result == RESULT_LOSE ? put / 2 : put;
        if (back > 0) Reward = RowItems::Make({article}, {back});
    } else if (const auto stake = StakeOf(article)) {
        // If one piece becomes 2 of an item, 5 pieces bring 10.
        for (const auto& item : stake->Inventories)
            Reward.Add(RowItems::Make({item->IDTemplate}, {item->Quantity * put}).At(0));
    }
}

// After a draw it stays put up.
TInventories TShadow::Collect(qint32) {
    // Taken first, because GetInventoryByResult empties Reward.
    const TInventories reward = Reward;
    Result = RESULT_None;
    GetInventoryByResult();
    if (!IsContinue) Put(nullptr);
    return reward;
}

void TShadow::ChangeBoxStatus(qint32, qint32 status, qint32 value) {
    // The value is a result only while the reward waits; with another status it is ignored.
    Result = status == REWARD_Waits ? value : qint32(RESULT_None);
    GetInventoryByResult();
}
