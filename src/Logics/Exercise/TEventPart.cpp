/*
 * Presents the fields of an event as parts of a few common kinds, so that gifts, shops, draws,
 * rankings and the like share their rules. A part holds pointers to what it shows, and a null
 * pointer means that it has no such thing. TEventParts creates the parts and sets those pointers.
 * Fields then carries the values through a visitor and writes them back to the event, while
 * ShowStatuses brings statuses that the event has changed to the boxes.
 */
#include "Logics/Exercise/TEventPart.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/TTicketDraw.h"

using namespace STRING_EVENTPARTS;

// Caption indexes TAB_OWN by the tab without a test, so the table must reach up to TAB_Wins.
static_assert(TAB_OWN.Count() == TEventPart::TAB_Wins + 1);
Text TEventPart::Caption() const {
    if (FTab != TAB_Usual) return TAB_OWN[FTab];
    if (Kind == KIND_Gifts) return TAB_GIFTS[Unit];
    return Kind == KIND_Shop && Total ? TAB_Exchange : TAB_NAMES[Kind];
}

// The two lists go together by place: the cell at place 0 of the first holds the prize at place 0
// of the second. Neither gives the size of the board, hence the count.
TEventPart& TEventPart::Opened(QList<quint32>& cells, QList<quint32>& prizes, qint32 count) {
    FOpened = &cells;
    FOpenedPrizes = &prizes;
    FCellCount = count;
    return *this;
}

// Puts together the list, the single boxes and the reward, in that order. Prices, times and
// statuses are looked up by a box's place in this result, so a change of order would give boxes
// the values of others. Null boxes are dropped, which spares callers the test.
TBoxes TEventPart::Boxes() const {
    TBoxes boxes = FBoxes ? *FBoxes : TBoxes();
    for (const auto* single : FSingles) boxes += *single;
    boxes += FReward;
    boxes.removeIf([](const auto& box) { return !box; });
    return boxes;
}

TInventories TEventPart::Prizes() const {
    if (FPrizes) return *FPrizes;
    TInventories prizes;
    // Without a list of its own, the part shows the first item of each box; a box without items
    // adds nothing.
    for (const auto& box : Boxes())
        if (const auto prize = box->Inventories.At(0)) prizes.Add(prize.Get());
    return prizes;
}

bool TEventPart::IsTaken(const TBaseBox& box) const {
    // A Count of 0 sets no limit. With a Count of 3, the box is taken once BuyCount is 3.
    if (Kind == KIND_Shop) return box.Count > 0 && box.BuyCount >= box.Count;
    // Here Count is what remains, not the limit.
    if (IsCounted) return box.Count <= 0;
    if (Gathered) return false;
    return box.Status == TBaseActivity::STATUS_GETED || box.Status == TBaseActivity::STATUS_IS_GOT;
}

bool TEventPart::CanGet(const TBaseBox& box) const {
    if (FTimes) return FTimes(qint32(Boxes().indexOf(&box))) > 0;
    if (Kind == KIND_Shop || IsCounted) return !IsTaken(box);
    // Both are pointers to members, so each part chooses which two numbers of the box are
    // compared.
    if (Gathered) return box.*Gathered >= box.*Needed;
    return box.Status == TBaseActivity::STATUS_CANGET;
}

TInventories TEventPart::Needs(const TBaseBox& box) const {
    // A cost that the box lists itself comes first. Otherwise ExchangeVect gives one amount for
    // each held item, in the same order: 2 and -1 ask for 2 of the first and 0 of the second, as
    // does a missing entry.
    if (!FTimes || box.ExchangeInventories.Count() > 0) return box.ExchangeInventories;
    TInventories needs;
    for (qint32 i = 0; const auto& held : *Held) {
        const auto needed = Create<TInventory>();
        needed->IDTemplate = held->IDTemplate;
        needed->Name = held->Name;
        needed->Quantity = quint32(std::max(box.ExchangeVect.value(i++), 0));
        needs.Add(needed);
    }
    return needs;
}

// The first that applies wins: a free go in a shop, the part's own price function, a shop's
// CurPrice, then Price. A shop box with Price 100 and CurPrice 80 costs 80.
qint32 TEventPart::PriceOf(const TBaseBox& box) const {
    if (Kind == KIND_Shop && box.Time > 0) return 0; // so many times it is free
    if (FPrice) return std::max(FPrice(qint32(Boxes().indexOf(&box))), 0);
    return Kind == KIND_Shop && box.CurPrice > 0 ? box.CurPrice : box.Price;
}

qint32 TEventPart::GoldFor(const TBaseBox& box) const {
    // Without a total the whole price is paid in gold. With one, gold only fills the gap, and only
    // if IsWithGold is set: a price of 100 against a total of 30 takes 70.
    if (!Total) return PriceOf(box);
    return IsWithGold ? std::max(PriceOf(box) - *Total, 0) : 0;
}

// Writes the status to the event's fields as well as to the box, or the next ShowStatuses would
// put the old one back. Gold that has been collected drops to 0.
void TEventPart::SetStatus(TBaseBox& box, qint32 status) const {
    box.Status = status;
    if (FStatus) *FStatus = status;
    if (FGold && status == TBaseActivity::STATUS_GETED) *FGold = 0;
    if (const qsizetype place = Boxes().indexOf(&box); FStatuses && place < FStatuses->size())
        (*FStatuses)[place] = status;
}

void TEventPart::ShowStatuses() const {
    if (FStatus && FReward) FReward->Status = *FStatus;
    // Boxes beyond the end of FStatuses keep their own status.
    if (FStatuses)
        for (qsizetype i = 0; const auto& box : Boxes()) box->Status = FStatuses->value(i++, box->Status);
}

qint32 TEventPart::CellCount() const { return FCells ? qint32(FCells->size()) : FCellCount; }

qint32 TEventPart::PrizeIn(qint32 cell) const {
    if (FCells) return std::max(FCells->value(cell), 0);
    // An opened cell without a recorded prize counts as prize 1, so that it doesn't look closed.
    // With cells 4 and 7 opened and the single prize 2, cell 4 gives 2, cell 7 gives 1 and cell 5
    // gives 0.
    const qsizetype opened = FOpened ? FOpened->indexOf(quint32(cell)) : -1;
    return opened < 0 ? 0 : qint32(FOpenedPrizes->value(opened, 1));
}

// The prize must be above 0, because PrizeIn reports 0 for a closed cell. The other way of keeping
// cells appends to both lists at once, so that they stay paired.
void TEventPart::Open(qint32 cell, qint32 prize) const {
    if (FCells) (*FCells)[cell] = prize;
    else *FOpened += quint32(cell), *FOpenedPrizes += quint32(prize);
}

void TEventPart::CloseAll() const {
    // The zeros keep the size of the board, which CellCount reads from this list.
    if (FCells) return void(FCells->fill(0));
    FOpened->clear();
    FOpenedPrizes->clear();
}

bool TEventPart::IsOver(qint32 goes) const {
    // With 8 taken of at most 10, 2 more goes fit and 3 don't. Running out of free goes ends the
    // part only where no price lets the player go on.
    return (Taken && *Taken + goes > *Most) || (GoesLeft && *GoesLeft < goes) ||
           (FreeLeft && !Price && *FreeLeft < goes);
}

qint32 TEventPart::FreeGoes(qint64 now) const {
    if (IsOver()) return 0;
    // A draw whose waiting time has passed adds one go: 2 free goes left then make 3.
    return (FreeLeft ? *FreeLeft : 0) + (Kind == KIND_Draw && NextTime && *NextTime < now);
}

bool TEventPart::Waits() const {
    switch (Kind) {
    case KIND_Gifts:
    case KIND_Heroes:
        return std::ranges::any_of(Boxes(), [this](const auto& box) { return CanGet(*box); });
    case KIND_Shop:
        // Items that must be paid for don't count as waiting, only those with free goes left.
        return std::ranges::any_of(Boxes(), [this](const auto& box) { return box->Time > 0 && CanGet(*box); });
    case KIND_Signs: {
        // Day is a place counted from 0; one outside the list gives no box, and nothing waits.
        const auto today = Boxes().value(*Day);
        return today && today->Status != Signed;
    }
    case KIND_Tasks:
        return Tasks->CheckStatus();
    default:
        return FreeGoes(STimingCore->GetServerTick()) > 0;
    }
}

// One routine serves both directions, so each value is handed over by reference and written back
// afterwards. Absent fields are skipped, which means that both ends need the same parts set up in
// the same way.
void TEventPart::Fields(FieldVisitor& v) {
    const auto number = [&v](const char* name, qint32* place) {
        if (place) v(name, *place);
    };
    if (FBoxes || !FSingles.isEmpty() || FStatus || FGold) {
        // This list is a copy, so whatever the visitor puts in it must be stored again below.
        TBoxes boxes = Boxes();
        v("Boxes", boxes);
        for (qsizetype i = 0; i < FSingles.size(); ++i) *FSingles[i] = boxes.value(i);
        if (FBoxes) *FBoxes = boxes;
        if (FStatus || FGold) KeepReward(boxes.value(0));
        if (FStatuses) KeepStatuses(boxes);
    }
    // Where there is a status, the prizes travel inside the reward box, and KeepReward takes them
    // from there.
    if (FPrizes && !FStatus) v("Prizes", *FPrizes);
    if (Held) v("Held", *Held);
    if (FCells) v("Cells", *FCells);
    if (FOpened) v("Opened", *FOpened)("OpenedPrizes", *FOpenedPrizes);
    number("Total", Total);
    constexpr const char* gains[] = {"Gain", "Gain2", "Gain3"};
    // There are names for three gains, so further ones aren't passed on.
    for (size_t i = 0; i < std::min(std::size(gains), size_t(Gains.size())); ++i) number(gains[i], Gains[i]);
    number("Price", Price);
    number("More", More);
    number("Free", FreeLeft);
    number("Taken", Taken);
    number("Most", Most);
    number("GoesLeft", GoesLeft);
    number("Now", Now);
    number("Full", Full);
    number("Filled", Filled);
    number("NextTime", NextTime);
    number("FreshPrice", FreshPrice);
    number("Day", Day);
    number("DayStatus", DayStatus);
    if (Lines) v("Lines", *Lines);
    if (Players) v("Players", *Players);
    number("OwnRank", OwnRank);
    if (Tasks) v("Tasks", Tasks->TaskList)("Score", Tasks->Score)("NeedShine", Tasks->NeedShine);
    if (Tickets) {
        v("PoolGold", Tickets->PoolGold)("NextTime", Tickets->NextTime)("Bought", Tickets->SelectedCount);
        v("Most", Tickets->MaxCount)("Numbers", Tickets->AllTickets)("Own", Tickets->MyTickets);
    }
}

void TEventPart::KeepReward(const Ref<TBaseBox>& reward) {
    FReward = reward;
    if (!reward) return;
    if (FStatus) *FStatus = reward->Status;
    const auto gold = reward->Inventories.At(0);
    // The amount is that of the first item, and only while it can be collected: 500 gives 500 when
    // the reward is open, else 0.
    if (FGold) *FGold = gold && CanGet(*reward) ? qint32(gold->Quantity) : 0;
    if (FPrizes) *FPrizes = reward->Inventories;
}

void TEventPart::KeepStatuses(const TBoxes& boxes) {
    // Rebuilt from the start, so that each place matches the box at the same place.
    FStatuses->clear();
    for (const auto& box : boxes) *FStatuses += box->Status;
    if (!FNeeds) return;
    FNeeds->clear();
    for (const auto& box : boxes) *FNeeds += box->Price;
}

TEventPart& TEventParts::Add(TEventPart::TKind kind) { return FParts.emplace_back(kind); }

// Only the address is kept, here and in the functions below, so the event's fields must outlive
// the part.
TEventPart& TEventParts::Add(TEventPart::TKind kind, TBoxes& boxes) {
    TEventPart& part = Add(kind);
    part.FBoxes = &boxes;
    return part;
}

TEventPart& TEventParts::Add(TEventPart::TKind kind, TInventories& prizes) {
    TEventPart& part = Add(kind);
    part.FPrizes = &prizes;
    return part;
}

TEventPart& TEventParts::Reward(qint32& status) {
    TEventPart& part = Add(TEventPart::KIND_Gifts);
    part.FStatus = &status;
    return part;
}

TEventPart& TEventParts::Reward(qint32& status, TInventories& items) {
    TEventPart& part = Reward(status);
    part.FPrizes = &items;
    return part;
}

TEventPart& TEventParts::Gold(qint32& gold) {
    TEventPart& part = Add(TEventPart::KIND_Gifts);
    part.FGold = &gold;
    return part;
}

TEventPart& TEventParts::Signs(TBoxes& days, qint32& day, qint32& status) {
    TEventPart& part = Add(TEventPart::KIND_Signs, days);
    part.Day = &day;
    part.DayStatus = &status;
    return part;
}

TEventPart& TEventParts::News(QList<Ref<TLotteryNews>>& lines) {
    TEventPart& part = Add(TEventPart::KIND_News);
    part.Lines = &lines;
    return part;
}

TEventPart& TEventParts::Ranking(QList<Ref<TConsumeRankInfo>>& players, qint32& ownRank) {
    TEventPart& part = Add(TEventPart::KIND_Ranking);
    part.Players = &players;
    part.OwnRank = &ownRank;
    return part;
}

TEventPart& TEventParts::Tickets(TTicketDraw& draw) {
    TEventPart& part = Add(TEventPart::KIND_Tickets);
    part.Tickets = &draw;
    return part;
}

void TEventParts::Tasks(TActivityTaskData& tasks) {
    Add(TEventPart::KIND_Tasks).Tasks = &tasks;
    // The boxes become a second part, measured by the score that the tasks bring.
    Gifts(tasks.BoxList).For(TEventPart::UNIT_Score, tasks.Score);
}

TEventPart& TEventParts::Game(TBaseActivity& event) {
    const size_t place = FParts.size();
    Draw(event.Inventories).Costs(event.PlayPrice, event.PlayTenPrice).Gives(event.ShopExchangePoint);
    Shop(event.ShopExchangeItems).For(TEventPart::UNIT_Points, event.ShopExchangePoint);
    // The draw is looked up again by place, because a reference to it may not survive adding the
    // shop. Returning it lets the caller set up the draw further. The draw gives the points that
    // the shop takes.
    return FParts[place].Free(event.PlayFree);
}

void TEventParts::Ranking(TBaseActivity& event) {
    // With the boxes attached, Fields carries the rank rewards together with the players.
    Ranking(event.RankPlayerList, event.CurMyRank).FBoxes = &event.RankGiftList;
}
