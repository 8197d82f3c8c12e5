#pragma once

#include "Logics/Exercise/TBaseBox.h"
#include "Logics/Exercise/TConsumeRankInfo.h"
#include "Logics/Lottery/TLotteryNews.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"

class TActivityTaskData;
class TBaseActivity;
class TTicketDraw;

// A part of an event as one can show it without knowing the event: of what kind it is, and where the event's model
// keeps its values. Each model says what it has:
//
//     void TBlackMarket::Parts(TEventParts& parts) {
//         parts.Shop(SaleItem).NewGoods(FreshTime, FreshCost).Gives(Score);
//         parts.Gifts(GiftList).For(UNIT_Points, Score);
//     }
//
// The values cross the wire one after the other, and are filled by their names. What a part doesn't have is none.
class TEventPart {
public:
    enum TKind : quint8 {
        KIND_Gifts, // boxes to collect, one after the other or for a total
        KIND_Shop,
        KIND_Heroes, // heroes and pets to win
        KIND_Board,  // closed cells to open
        KIND_Signs,  // a box for each day
        KIND_Tasks,
        KIND_Draw, // a game that gives one of its prizes
        KIND_Tickets,
        KIND_Ranking,
        KIND_News,
        KIND_Fish, // to catch
        KIND_Count
    };
    // What a total counts.
    enum TUnit : quint8 {
        UNIT_None,
        UNIT_Points,
        UNIT_Recharged,
        UNIT_Spent,
        UNIT_Days,
        UNIT_Times,
        UNIT_Friends,
        UNIT_Server,
        UNIT_Level,
        UNIT_Vip,
        UNIT_Score, // of the tasks
    };

    // What it is called, if not by its kind.
    enum TTab : quint8 {
        TAB_Usual,
        TAB_Accessories,
        TAB_Bank,
        TAB_Bets,
        TAB_Boss,
        TAB_Cake,
        TAB_Cannons,
        TAB_Cards,
        TAB_Code,
        TAB_Daily,
        TAB_Darts,
        TAB_Dice,
        TAB_Drum,
        TAB_Eggs,
        TAB_Equipment,
        TAB_Firecrackers,
        TAB_Food,
        TAB_Forge,
        TAB_Free,
        TAB_Friends,
        TAB_Fruits,
        TAB_Fund,
        TAB_Hot,
        TAB_Ice,
        TAB_Ingredients,
        TAB_Kitchen,
        TAB_Maps,
        TAB_Offer,
        TAB_Pets,
        TAB_Recruit,
        TAB_Scratch,
        TAB_Socks,
        TAB_Stones,
        TAB_Surprises,
        TAB_Sweets,
        TAB_Titles,
        TAB_Tower,
        TAB_Tree,
        TAB_Way,
        TAB_Welcome,
        TAB_Wheel,
        TAB_Wins,
    };

    TEventPart(TKind kind) : Kind(kind) {}
    const TKind Kind;
    Text Caption() const;
    TTab Tab() const { return FTab; }

    // --- What else there is to say, for the models.
    TEventPart& Called(TTab tab) { return FTab = tab, *this; }
    // Gifts and heroes are to be had from a total on; goods are paid with it.
    TEventPart& For(TUnit unit, qint32& total) { return Unit = unit, Total = &total, *this; }
    TEventPart& In(TUnit unit) { return Unit = unit, *this; } // as the model counts it
    TEventPart& EachDay() { return IsDaily = true, *this; }   // the total is that of a day
    template <class... Totals> TEventPart& Gives(Totals&... totals) { return Gains = {&totals...}, *this; } // each go
    // Gold for one go, and for ten or all that is left.
    template <class P> TEventPart& Costs(P& price) { return Price = Number(price), *this; }
    template <class P, class Q> TEventPart& Costs(P& price, Q& more) { return More = Number(more), Costs(price); }
    TEventPart& Free(qint32& left) { return FreeLeft = &left, *this; }
    TEventPart& FreeFrom(qint32& time) { return NextTime = &time, *this; } // one go; server time
    TEventPart& Until(qint32& taken, qint32& most) { return Taken = &taken, Most = &most, *this; } // goes of a day
    TEventPart& Left(qint32& goes) { return GoesLeft = &goes, *this; }
    // It goes up until it is full, or down to 0, and begins anew; `times` counts that.
    TEventPart& Fills(qint32& now, qint32& full) { return Now = &now, Full = &full, *this; }
    TEventPart& Fills(qint32& now, qint32& full, qint32& times) { return Filled = &times, Fills(now, full); }
    TEventPart& Falls(qint32& now, qint32& full) { return IsStrength = true, Fills(now, full); }
    TEventPart& Falls(qint32& now, qint32& full, qint32& times) { return IsStrength = true, Fills(now, full, times); }
    TEventPart& NewGoods(qint32& time, qint32& price) { return NextTime = &time, FreshPrice = &price, *this; }
    TEventPart& Ripe(qint32& time) { return NextTime = &time, *this; }
    TEventPart& Hastens(qint32& time, qint32& by) { return Hastened = &time, Sooner = &by, *this; } // each go
    TEventPart& Cells(QList<qint32>& cells) { return FCells = &cells, *this; }
    TEventPart& Opened(QList<quint32>& cells, QList<quint32>& prizes, qint32 count);
    TEventPart& Counted() { return IsCounted = true, *this; } // each box is to be had Count times more
    // Each box fills as the event is played, and is to be had whenever it is full.
    TEventPart& Gathers(qint32 TBaseBox::*now, qint32 TBaseBox::*full) { return Gathered = now, Needed = full, *this; }
    // The statuses of the boxes stand in the model, and what they need.
    TEventPart& StatusIn(QList<qint32>& statuses) { return FStatuses = &statuses, *this; }
    TEventPart& StatusIn(QList<qint32>& statuses, QList<qint32>& needs) { return FNeeds = &needs, StatusIn(statuses); }
    TEventPart& OrGold() { return IsWithGold = true, *this; }            // which makes up for missing points
    TEventPart& Pays(TInventories& held) { return Held = &held, *this; } // with these, as the boxes say
    // Made of these, as often as they suffice.
    TEventPart& MadeOf(TInventories& held, std::function<qint32(qint32 box)> times) {
        return FTimes = std::move(times), Pays(held);
    }
    TEventPart& PricedBy(std::function<qint32(qint32 box)> price) { return FPrice = std::move(price), *this; }
    TEventPart& SignedAt(qint32 status) { return Signed = status, *this; } // in place of STATUS_GETED
    // The packets that ask, where they aren't the usual ones: for one go, for all at once, and when it is opened.
    TEventPart& Asks(quint32 packet) { return Request = packet, *this; }
    TEventPart& AsksAll(quint32 packet) { return RequestAll = packet, *this; }
    TEventPart& Loads(quint32 packet) { return RequestLoad = packet, *this; }
    TEventPart& WithCode() { return NeedsCode = true, *this; } // that the player has

    // --- What it has.
    TBoxes Boxes() const;
    TInventories Prizes() const;
    bool CanGet(const TBaseBox& box) const; // now
    bool IsTaken(const TBaseBox& box) const;
    qint32 PriceOf(const TBaseBox& box) const;
    qint32 GoldFor(const TBaseBox& box) const;     // of the price
    TInventories Needs(const TBaseBox& box) const; // of what is Held
    bool IsMade() const { return bool(FTimes); }
    void SetStatus(TBaseBox& box, qint32 status) const;
    void ShowStatuses() const; // the model has changed them
    qint32 CellCount() const;
    qint32 PrizeIn(qint32 cell) const; // from 1; 0: it is closed
    void Open(qint32 cell, qint32 prize) const;
    void CloseAll() const;
    bool IsOver(qint32 goes = 1) const; // for today: so many aren't left
    qint32 FreeGoes(qint64 now) const;
    bool Waits() const; // is there something for the player?

    // Where the values are.
    TUnit Unit = UNIT_None;
    qint32* Total = nullptr;
    QList<qint32*> Gains;
    qint32 *Price = nullptr, *More = nullptr, *FreeLeft = nullptr;
    qint32 *Taken = nullptr, *Most = nullptr, *GoesLeft = nullptr;
    qint32 *Now = nullptr, *Full = nullptr, *Filled = nullptr;
    qint32 *NextTime = nullptr, *FreshPrice = nullptr; // server time
    qint32 *Hastened = nullptr, *Sooner = nullptr;     // server time, and seconds
    qint32 *Day = nullptr, *DayStatus = nullptr;       // from 0
    QList<Ref<TLotteryNews>>* Lines = nullptr;
    QList<Ref<TConsumeRankInfo>>* Players = nullptr;
    qint32* OwnRank = nullptr;
    TActivityTaskData* Tasks = nullptr;
    TTicketDraw* Tickets = nullptr;
    TInventories* Held = nullptr; // that the player has
    qint32 TBaseBox::*Gathered = nullptr;
    qint32 TBaseBox::*Needed = nullptr;
    bool IsStrength = false, IsCounted = false, NeedsCode = false, IsWithGold = false, IsDaily = false;
    qint32 Signed = -1;
    quint32 Request = 0, RequestAll = 0, RequestLoad = 0;

    void Fields(FieldVisitor& v);

private:
    friend class TEventParts;
    void KeepReward(const Ref<TBaseBox>& reward);
    void KeepStatuses(const TBoxes& boxes);
    template <class P> static qint32* Number(P& price) { return reinterpret_cast<qint32*>(&price); } // signed or not

    TTab FTab = TAB_Usual;
    TBoxes* FBoxes = nullptr;
    QList<Ref<TBaseBox>*> FSingles; // beside them
    Ref<TBaseBox> FReward;          // that the model has no box for
    qint32 *FStatus = nullptr, *FGold = nullptr;
    QList<qint32>*FStatuses = nullptr, *FNeeds = nullptr;
    std::function<qint32(qint32)> FPrice, FTimes;
    TInventories* FPrizes = nullptr;
    QList<qint32>* FCells = nullptr;
    QList<quint32>*FOpened = nullptr, *FOpenedPrizes = nullptr;
    qint32 FCellCount = 0;
};

// The parts of one event, or of one that an event is made of.
class TEventParts {
public:
    explicit TEventParts(TActivityTaskData& tasks) : FTasks(tasks) {} // those that events share
    const std::vector<TEventPart>& All() const { return FParts; }

    TEventPart& Gifts(TBoxes& boxes) { return Add(TEventPart::KIND_Gifts, boxes); }
    template <class... Boxes> TEventPart& Gifts(Ref<TBaseBox>& box, Boxes&... more) {
        return Add(TEventPart::KIND_Gifts, box, more...);
    }
    TEventPart& Reward(qint32& status);                      // a gift of which the model has the status alone,
    TEventPart& Reward(qint32& status, TInventories& items); // or what is in it, too,
    TEventPart& Gold(qint32& gold);                          // or how much gold it is
    TEventPart& Shop(TBoxes& boxes) { return Add(TEventPart::KIND_Shop, boxes); }
    TEventPart& Shop(Ref<TBaseBox>& box) { return Add(TEventPart::KIND_Shop, box); }
    TEventPart& Heroes(TBoxes& boxes) { return Add(TEventPart::KIND_Heroes, boxes); }
    TEventPart& Heroes(Ref<TBaseBox>& box) { return Add(TEventPart::KIND_Heroes, box); }
    TEventPart& Board(TInventories& prizes) { return Add(TEventPart::KIND_Board, prizes); }
    TEventPart& Draw(TInventories& prizes) { return Add(TEventPart::KIND_Draw, prizes); }
    TEventPart& Draw(TBoxes& prizes) { return Add(TEventPart::KIND_Draw, prizes); }
    TEventPart& Fish(TInventories& prizes) { return Add(TEventPart::KIND_Fish, prizes); }
    TEventPart& Signs(TBoxes& days, qint32& day, qint32& status);
    TEventPart& News(QList<Ref<TLotteryNews>>& lines);
    TEventPart& Ranking(QList<Ref<TConsumeRankInfo>>& players, qint32& ownRank);
    TEventPart& Tickets(TTicketDraw& draw);
    void Tasks(TActivityTaskData& tasks); // with the boxes for their score
    void SharedTasks() { Tasks(FTasks); }
    // What the base of all events has: a game that gives points, and a shop that takes them.
    TEventPart& Game(TBaseActivity& event);
    void Ranking(TBaseActivity& event); // with a box for each place

private:
    TEventPart& Add(TEventPart::TKind kind);
    TEventPart& Add(TEventPart::TKind kind, TBoxes& boxes);
    TEventPart& Add(TEventPart::TKind kind, TInventories& prizes);
    template <std::same_as<Ref<TBaseBox>>... Boxes> TEventPart& Add(TEventPart::TKind kind, Boxes&... boxes) {
        TEventPart& part = Add(kind);
        part.FSingles = {&boxes...};
        return part;
    }

    std::vector<TEventPart> FParts;
    TActivityTaskData& FTasks;
};
