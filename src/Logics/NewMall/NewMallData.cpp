/*
 * Sorts the mall's offers into one list per type and decides by day or date which rows of the
 * table are on sale. Initilization fills the lists from the table, SetValueById adds single
 * offers, and SetCountById then keeps their counts up to date. Both ways of filling append, so
 * ClearVector has to come before a second filling, and the sorting after it.
 */
#include "Logics/NewMall/NewMallData.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <tuple>

namespace {
constexpr qint32 DISPLAYTYPE_Days = 1;  // since the server's opening, which is day 1
constexpr qint32 DISPLAYTYPE_Dates = 2; // the last is excluded

// Tuples compare from left to right, year before month before day, so (2024, 3, 1) comes after
// (2024, 2, 29).
auto DateOf(const Value& date) { return std::tuple(date[0].ToInt(), date[1].ToInt(), date[2].ToInt()); }
bool IsOf(const NewMallCellData& cell, quint32 offer) { return quint32(cell.NewMall().Identifier()) == offer; }
} // namespace

TInventory& NewMallCellData::GetTInventorie() const {
    // The item is made at the first call and kept in the cell, so later calls return the same one.
    if (FInventories.Count() == 0)
        FInventories = RowItems::Make({quint32(FNewMall->Itemid)}, {quint32(FNewMall->Amount)});
    return *FInventories.At(0);
}

bool NewMallData::IsOnSale(const TNewMall& offer) const {
    const Value from = offer.DisplayValueArray.value(0), to = offer.DisplayValueArray.value(1);
    if (offer.DisplayType == DISPLAYTYPE_Days) {
        // Both sides are widened to signed 64 bits first; a time before the opening gives a
        // negative number instead of wrapping round to a huge one.
        const qint64 open = qint64(STimingCore->GetServerTick()) - OpenSeverTime;
        // With the days 1 and 3, open may run from 0 to two full days, so the sale ends as the
        // third day begins.
        return open >= (from[0].ToWhole() - 1) * CONST_COMMON::SecondPerDay &&
               open <= (to[0].ToWhole() - 1) * CONST_COMMON::SecondPerDay;
    }
    if (offer.DisplayType == DISPLAYTYPE_Dates) {
        const Calendar now = STimingCore->ClientDate(STimingCore->GetServerTime());
        const auto today = std::tuple(now.Year(), now.Month(), now.Day());
        return today >= DateOf(from) && today < DateOf(to);
    }
    // Any other display type has no time limit.
    return true;
}

void NewMallData::Initilization() {
    for (TNewMall* offer : AllRows<TNewMall>())
        if (HasList(offer->Type) && offer->Type != TYPE_Side && IsOnSale(*offer))
            vc(offer->Type).append(Create<NewMallCellData>(offer));
}

void NewMallData::ClearVector() {
    for (TCells& cells : FCells) cells.clear();
}

NewMallData::TCells* NewMallData::getArrByType(qint32 type) {
    // Both 6 and 7 lead to the list of type 7, so the side list can't be reached from here; use vc
    // for it.
    return HasList(type) ? &vc(type == TYPE_Side ? 7 : type) : nullptr;
}

void NewMallData::SetValueById(quint32 identifier, qint32 count) {
    const auto offer = FindRow<TNewMall>(identifier);
    // Here neither IsOnSale nor an earlier cell of the same offer is looked at, so a second call
    // adds a second cell.
    if (offer && HasList(offer->Type)) vc(offer->Type).append(Create<NewMallCellData>(offer, count));
}

void NewMallData::SetCountById(quint32 identifier, qint32 count) {
    const auto offer = FindRow<TNewMall>(identifier);
    // For an offer of type 6 this gives the list of type 7, where it isn't found, so its count
    // stays as it was.
    TCells* cells = offer ? getArrByType(offer->Type) : nullptr;
    if (!cells) return;
    const auto found = std::ranges::find_if(*cells, [&](const auto& cell) { return IsOf(*cell, identifier); });
    if (found == cells->end()) return;
    (*found)->CurGoodsBuyCount = count;
    // The count is stored first because CurGoodsIsShow reads it. With a limit of 3, a count of 3
    // removes the cell unless LimitDisplay keeps it. The erase comes last, as it invalidates the
    // iterator.
    if (!(*found)->CurGoodsIsShow() && !(*found)->ConditionIsOver_ShowOrHide()) cells->erase(found);
}

void NewMallData::DeleteByNewMall(const NewMallCellData& removed) {
    const TNewMall& offer = removed.NewMall();
    if (HasList(offer.Type))
        vc(offer.Type).removeIf([&](const auto& cell) { return IsOf(*cell, quint32(offer.Identifier())); });
}

Ref<NewMallCellData> NewMallData::GetNewMallDateByPaream(qint32 item, qint32 count) {
    // The first row that matches wins. Its cell is a new one outside the lists, so changing it
    // doesn't change the mall.
    for (TNewMall* offer : AllRows<TNewMall>())
        if (offer->Itemid == item) return Create<NewMallCellData>(offer, count);
    return nullptr;
}

qint32 NewMallData::GetSurplusByType(qint32 type) const {
    if (!HasList(type)) return 0;
    // Takes the type as it is: 6 means the side list here, unlike in getArrByType.
    return qint32(std::ranges::count_if(FCells[type - 1], [](const auto& cell) {
        const auto& limit = cell->NewMall().BuyLimitArr;
        return limit.value(0).ToInt() == 1 && limit.value(1).ToInt() == 1 && cell->CurGoodsBuyCount < 1;
    }));
}

void NewMallData::Sort(qint32 from, qint32 to) {
    // Offers with an equal Sort keep the order in which they were added. Both bounds must lie in 1
    // to 7, or vc throws.
    for (qint32 type = from; type <= to; ++type)
        std::ranges::stable_sort(vc(type), {}, [](const auto& cell) { return cell->NewMall().Sort; });
}
