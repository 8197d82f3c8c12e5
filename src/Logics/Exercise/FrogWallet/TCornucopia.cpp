/*
 * Reads the pots and moves them through their states. ChangeBoxStatus sets the state of a pot and
 * the gold in it as told, while Collect empties the pot and counts that. Both find it through
 * PotOf, and an unknown number changes nothing.
 */
#include "Logics/Exercise/FrogWallet/TCornucopia.h"

#include "Logics/Exercise/FrogWallet/WalletLists.h"

namespace {
struct TPot {
    TBaseBox& Box;
    void Fields(FieldVisitor& v) {
        v("Identify", Box.Identify)("Title", Box.Title)("Price", Box.Price)("CurPrice", Box.CurPrice);
        v("LimitCount", Box.LimitCount)("Status", As<Byte>(Box.Status))("BuyCount", Box.BuyCount)("Min", Box.Min);
        v("Max", Box.Max)("Inventories", As<CountedItems<qint16>>(Box.Inventories));
    }
};
} // namespace

void FrogWallet::TCornucopia::Fields(FieldVisitor& v) {
    v("Identify", Identify)("BeginTime", BeginTime)("TotalRechargeGold", TotalRechargeGold)("EndTime", EndTime);
    v("ActivityName", ActivityName)("ActivityTabName", ActivityTabName)("ActivityDesc", ActivityDesc);
    // Each pot that is read becomes a new TBaseBox, so a box fetched earlier isn't updated.
    v("Pots", As<BoxesAs<TPot>>(Pots));
}

Ptr<TBaseBox> FrogWallet::TCornucopia::PotOf(qint32 reward) const {
    const auto pot = std::ranges::find_if(Pots, [reward](const auto& each) { return each->Identify == reward; });
    return pot == Pots.end() ? nullptr : pot->Get();
}

void FrogWallet::TCornucopia::ChangeBoxStatus(qint32 reward, qint32 status, qint32 value) {
    const auto pot = PotOf(reward);
    if (!pot) return;
    pot->Status = status;
    pot->CurPrice = value;
}

TInventories FrogWallet::TCornucopia::Collect(qint32 reward) {
    const auto pot = PotOf(reward);
    if (!pot) return {};
    pot->CurPrice = 0;
    // Counts this time first: with a LimitCount of 3, the first two leave the pot REWARD_NotYet
    // and the third makes it REWARD_Taken.
    pot->Status = ++pot->BuyCount < pot->LimitCount ? REWARD_NotYet : REWARD_Taken;
    return pot->Inventories;
}
