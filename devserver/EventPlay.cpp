/*
 * Makes the server's events for a player, plays them and pays them out. PlayedEvent builds an
 * event from the tables when it is first asked for, lays the player's noted progress over it and
 * lets Update work out the totals that come from elsewhere. PlayEvent does one deed on one part of
 * it and updates again; EndEvents hands out what was reached and clears everything. The events of
 * a player share one task list and a count of goes, both in TEvents.
 */
#include "devserver/EventPlay.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/Hallowmas/THallowmas.h"
#include "Logics/Exercise/TTicketDraw.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Random.h"
#include "devserver/EventWeeks.h"
#include "devserver/Friends.h"
#include "devserver/GoldEvents.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/ServerEvents.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"

using namespace CONST_CHARACTER;
using enum TEventPart::TKind;

namespace {
constexpr qint32 PLACES = 15;
constexpr qint32 POINTS = 10; // of one go, where a total counts points
constexpr qint32 STEP = 10;
constexpr qint32 GOAL_Day = 40, BUYERS_Day = 14;
enum : qint32 { TASK_Come = 1, TASK_Play = 2, TASK_Spend = 3 };

qint32 Of(const qint32* value) { return value ? *value : 0; }
qint32 Drawn(qint64 count) { return Random::Below(int(count)); }

// --- What it holds at first, as the tables say

// The row of one part alone: the event's type, then the number of its activity and its own, from 0.
quint32 OwnRow(const TPlayedEvent& event, const TEventPart& part) {
    // Event 12, its second activity and the third part of that give 1200 + 10 + 2 = 1212, so an
    // activity has room for ten parts. Parts are compared by address: a copy of one isn't found,
    // and gives 0.
    quint32 row = event.Event.Type * 100;
    for (const auto& activity : event.Content.Activities) {
        const auto& parts = activity.Parts.All();
        for (size_t i = 0; i < parts.size(); ++i)
            if (&parts[i] == &part) return row + quint32(i);
        row += 10;
    }
    return 0;
}

Value ContentOf(const TPlayedEvent& event, const TEventPart& part) {
    // Looks from the particular to the general: the part's own row, then that of its kind and
    // unit, then that of its kind alone. A kind 3 with unit 2 tries 302 before 300; the unit
    // counts only where the part has a total.
    const auto& rows = TableCells(u"EventPart"_s);
    const quint32 kind = part.Kind * 100u;
    const auto usual = rows.value(kind + (part.Total ? quint32(part.Unit) : 0u), rows.value(kind));
    return Value::FromJsonOrNone(rows.value(OwnRow(event, part), usual)[u"Content"_s]);
}

// Items below 100 stand for what the event's family gives.
void Translate(const TServerEvent& event, const TInventories& items) {
    // The item's number is a place in the family's list, from 1. For item 2 with quantity 3, a
    // second entry of article X and 5 gives 15 of X. Numbers beyond the list are real articles and
    // stay, as does 0.
    const Value::Entries family =
        Value::FromJsonOrNone(TableCells(u"ServerEvent"_s)[event.Family][u"Values"_s]).AsRecord();
    for (const auto& item : items) {
        if (item->IDTemplate == 0 || item->IDTemplate > quint32(family.size())) continue;
        const auto& [article, quantity] = family[qsizetype(item->IDTemplate) - 1];
        item->IDTemplate = article.toUInt();
        item->Quantity *= quantity.ToUInt();
    }
}

// The first thing in a box brings whom it shows: a hero's contract, or the stone that wakes a pet.
void ShowHeroes(const TEventPart& part) {
    constexpr qint32 HERO_First = 11100101, PET_Fox = 18100003;
    constexpr quint32 ARTICLE_Wakes = 14100301;
    const bool pet = part.Tab() == TEventPart::TAB_Pets;
    for (qint32 i = 0; const auto& box : part.Boxes()) {
        box->Type = pet ? TBaseBox::TYPE_IS_PET : TBaseBox::TYPE_IS_HERO;
        box->PicType = pet ? PET_Fox : HERO_First + i++ % 2;
        if (const auto wakes = pet ? box->Inventories.At(0) : nullptr) wakes->IDTemplate = ARTICLE_Wakes;
    }
}

// At the same prices, two and two the other way round.
void ChangeGoods(const TBoxes& goods) {
    // Of five boxes the first four change in pairs and the last stays. Doing it twice puts the
    // goods back.
    for (qsizetype i = 0; i + 1 < goods.size(); i += 2) std::swap(goods[i]->Inventories, goods[i + 1]->Inventories);
}

// Sets a part to what its table row says, then adapts it to the event, the kind and the day.
// BeginDay calls it again for parts that start afresh, which overwrites the progress in them. The
// part is const, but its fields point into the event's model, and that is what gets written.
void Fill(const TPlayedEvent& played, const TEventPart& part) {
    const TServerEvent& event = played.Event;
    FieldsFromValue(ContentOf(played, part), part);
    for (qint32 i = 0; const auto& box : part.Boxes()) {
        box->Identify = ++i;
        if (part.Kind == KIND_Gifts && part.Total) box->BuyCount = 1; // some are only for whoever has one
        Translate(event, box->Inventories);
    }
    if (part.Boxes().isEmpty()) Translate(event, part.Prizes());
    if (part.Kind == KIND_Heroes) ShowHeroes(part);
    // Counts from 0 and stays within the boxes: on a Wednesday, with seven of them, min(3, 7) - 1
    // = 2.
    if (part.Kind == KIND_Signs) *part.Day = std::min(Today().dayOfWeek(), int(part.Boxes().size())) - 1;
    if (part.Kind == KIND_Tasks)
        for (const auto& task : part.Tasks->TaskList)
            for (const auto& award : task->TaskAward) Translate(event, award);
    if (part.IsStrength) *part.Now = *part.Full;
    if (part.NextTime && part.Kind == KIND_Gifts) *part.NextTime = qint32(Now() + HOUR);
    if (part.NextTime && part.Kind == KIND_Shop) { // the next day brings others
        *part.NextTime = qint32(Today().addDays(1).startOfDay().toSecsSinceEpoch());
        if (Today().toJulianDay() % 2) ChangeGoods(part.Boxes());
    }
    // The next full hour, not an hour from now: at 7300 seconds it is 7200 + 3600 = 10800.
    if (part.Tickets) part.Tickets->NextTime = qint32(Now() / HOUR * HOUR + HOUR);
}

void AddLine(const TServerEvent& event, const TEventPart& part, const TRivalPlayer& who, const TInventories& items) {
    const auto line = Create<TLotteryNews>();
    line->Identifier0 = who.Identifier;
    line->PlayerNick = who.Name;
    line->GetTime = qint32(Now());
    line->Inventories = items;
    Translate(event, line->Inventories);
    part.Lines->prepend(line);
}

std::shared_ptr<TPlayedEvent> Made(const Player& player, const TServerEvent& event, TActivityTaskData& tasks) {
    const auto made = std::make_shared<TPlayedEvent>(event, tasks);
    const auto row = TableCells(u"ServerEvent"_s)[event.Type];
    const Value values = Value::FromJsonOrNone(row[u"Values"_s]);
    for (const auto& [model, parts] : made->Content.Activities) {
        model->ActivityName = event.Name;
        model->ActivityDesc = row[u"Desc"_s];
        FieldsFromValue(values, *model);
        for (const TEventPart& part : parts.All()) {
            if (!made->IsOthers(part)) Fill(*made, part);
            if (part.Kind != KIND_News) continue;
            const auto rivals = RivalPlayers(player);
            for (quint32 i = 0; i < 5; ++i) {
                // Translate changes items in place, so each line needs an item of its own. The
                // rivals are picked three apart, and there must be at least one, as the index is
                // taken modulo their number.
                TInventories items;
                const auto item = Create<TInventory>();
                item->IDTemplate = 4 + i % 5;
                item->Quantity = 1;
                items.Add(item);
                AddLine(event, part, rivals[(event.Type + 3 * i) % rivals.size()], items);
            }
        }
    }
    return made;
}

// Does the player win it in one of the event's games?
bool IsGained(const TPlayedEvent& event, const qint32* total) {
    // Compares addresses: the question is whether a part's Gains points at this very counter, not
    // whether the numbers are equal.
    for (const auto& activity : event.Content.Activities)
        for (const TEventPart& part : activity.Parts.All())
            if (part.Gains.contains(total)) return true;
    return false;
}

// --- What a player has of all of them

Value Noted(const TPlayedEvent& event) {
    // Parts are listed in the order of the activities, without names, and Recall finds them again
    // by that order alone.
    Value parts = Value::NewList();
    for (const auto& activity : event.Content.Activities)
        for (const TEventPart& part : activity.Parts.All()) parts.Append(FieldsToValue(part));
    return Value::Entries{{u"Score"_s, event.Score}, {u"Parts"_s, parts}};
}

void Recall(const Value& noted, TPlayedEvent& event) {
    qsizetype parts = 0;
    for (const auto& activity : event.Content.Activities) parts += qsizetype(activity.Parts.All().size());
    if (noted[u"Parts"].Count() != parts) return; // nothing, or of an event that had others
    event.Score = noted[u"Score"].ToInt();
    for (qsizetype i = 0; const auto& activity : event.Content.Activities)
        for (const TEventPart& part : activity.Parts.All()) {
            // The index moves on also for a part that is passed over, or the following ones would
            // get their neighbour's notes.
            const Value kept = noted[u"Parts"][i++];
            if (!event.IsOthers(part)) FieldsFromValue(kept, part);
        }
}

QList<TEventItem> TakeReached(const TPlayedEvent& event, const TEventPart& part);

// Played holds the events in use since the server began, Kept their notes from before. An event
// passes from Kept to Played when Of is first asked for it.
struct TEvents {
    std::map<quint32, std::shared_ptr<TPlayedEvent>> Played;
    Ref<TActivityTaskData> Tasks = Create<TActivityTaskData>();
    quint32 TasksFrom = 0;                      // the event that has brought them, and notes how far they are
    qint32 Goes = 0;                            // today, in all events
    QList<TEventItem> Missed;                   // what a day's gold had brought him, and he hadn't taken
    Value Kept = Value::NewRecord();            // of the last time, by their types
    qint32 Day = qint32(Today().toJulianDay()); // that has begun there

    void Fields(FieldVisitor& v) {
        // Live events are noted before the fields are visited, so Kept is up to date when it is
        // written. The new note has no NewDays: those days have already begun in the live event.
        for (const auto& [type, event] : Played) Kept.Set(QString::number(type), Noted(*event));
        v("Kept", Kept)("Day", Day)("TasksFrom", TasksFrom)("Goes", Goes)("Missed", Missed);
    }

    // What he hasn't looked at since the servers began hears of it when he does.
    void NewDay() {
        Goes = 0;
        // The exchange gives the day noted last and puts today in its place. After three days'
        // absence it is 3, and never less than 1.
        const qint32 today = qint32(Today().toJulianDay()), days = std::max(1, today - std::exchange(Day, today));
        for (const auto& [type, event] : Played) BeginDay(*event, days);
        // Runs over a copy, since Set changes Kept meanwhile. Days add up: 2 waiting and 3 new
        // ones make 5, which Of begins all at once.
        for (auto [type, noted] : Value::Entries(Kept.AsRecord()))
            if (!Played.contains(type.toUInt())) {
                noted.Set(u"NewDays"_s, noted[u"NewDays"].ToInt() + days);
                Kept.Set(type, noted);
            }
    }

    TPlayedEvent& Of(const Player& player, const TServerEvent& event) {
        // The task list is shared, so the event that first brought the tasks has to be made before
        // another one is, or the other could claim them and their noted progress would not return.
        // The inner call doesn't come here again, because its type is TasksFrom.
        if (Tasks->TaskList.isEmpty() && TasksFrom != event.Type)
            if (const auto first = TServerEvent::Find(TasksFrom)) Of(player, *first);
        auto& played = Played[event.Type];
        if (!played) {
            const bool without = Tasks->TaskList.isEmpty();
            played = Made(player, event, *Tasks);
            if (without && !Tasks->TaskList.isEmpty()) TasksFrom = event.Type;
            const Value noted = Kept[QString::number(event.Type)];
            Recall(noted, *played);
            // After Recall, because BeginDay changes the numbers that Recall brings back.
            if (const qint32 days = noted[u"NewDays"].ToInt()) BeginDay(*played, days);
        }
        return *played;
    }

private:
    void BeginDay(const TPlayedEvent& event, qint32 days) { // so many have begun
        for (const auto& activity : event.Content.Activities)
            for (const TEventPart& part : activity.Parts.All()) {
                // Taken before the part begins anew, since that wipes what he had reached.
                // SendMissed puts it into a letter later.
                if (part.IsDaily) Missed += TakeReached(event, part);
                if (!event.IsOthers(part)) BeginDay(event, part, days);
            }
    }
    static void BeginDay(const TPlayedEvent& event, const TEventPart& part, qint32 days) {
        // With 3 free goes in the table and 2 left, he has 5 if a game can win them, otherwise 3.
        if (part.FreeLeft) // what he has won is still there
            *part.FreeLeft =
                ContentOf(event, part)[u"Free"].ToInt() + (IsGained(event, part.FreeLeft) ? *part.FreeLeft : 0);
        if (part.GoesLeft) *part.GoesLeft = ContentOf(event, part)[u"GoesLeft"].ToInt();
        if (part.Taken) *part.Taken = 0;
        // From index 2 of five boxes, three more days lead to min(5, 4) = 4, the last one.
        if (part.Day) *part.Day = std::min(*part.Day + days, qint32(part.Boxes().size()) - 1);
        if (part.Kind == KIND_Tasks || part.Kind == KIND_Shop ||
            (part.Kind == KIND_Gifts && (!part.Total || part.IsDaily)))
            Fill(event, part);
    }
};

struct TClosed {
    const TEventPart& Part;
    Ref<TBaseBox> Box;
};
std::vector<TClosed> ClosedBoxes(const TPlayedEvent& event) {
    std::vector<TClosed> closed;
    for (const auto& activity : event.Content.Activities)
        for (const TEventPart& part : activity.Parts.All())
            for (const auto& box : part.Boxes())
                if (box->Status == TBaseActivity::STATUS_CANNOTGET) closed.push_back({part, box});
    return closed;
}

// As long as it lasts, what the event's model opens is open. In what is sent it stays closed: the window has the model,
// too.
class Opened {
public:
    explicit Opened(const TPlayedEvent& event) : FClosed(ClosedBoxes(event)) {
        for (size_t i = 0; i < event.Content.Activities.size(); ++i) event.Content.ChangeStatus(i);
    }
    // A box taken meanwhile is no longer CANGET and keeps its new status; just those still waiting
    // are closed again.
    ~Opened() {
        for (const auto& [part, box] : FClosed)
            if (box->Status == TBaseActivity::STATUS_CANGET) part.SetStatus(*box, TBaseActivity::STATUS_CANNOTGET);
    }
    void Keep() { FClosed.clear(); } // what it has opened stays open
    Opened(const Opened&) = delete;
    Opened& operator=(const Opened&) = delete;

private:
    std::vector<TClosed> FClosed;
};

// What a total has reached, and no model opens.
void Unlock(const TPlayedEvent& event) {
    // Finds the boxes that stay closed although the model has opened its own, and opens those of
    // gifts and heroes whose total is reached. The statuses are set after the block: inside it,
    // byModel would close them again at its end. NeedShine, on the other hand, is worked out
    // inside, where what the model opens counts.
    std::vector<TClosed> left;
    {
        const Opened byModel(event);
        left = ClosedBoxes(event);
        for (const auto& activity : event.Content.Activities)
            for (const TEventPart& part : activity.Parts.All())
                if (part.Tasks) part.Tasks->NeedShine = part.Tasks->CheckStatus() || Boxes::Any(part.Tasks->BoxList);
    }
    for (const auto& [part, box] : left) {
        const bool opens = (part.Kind == KIND_Gifts || part.Kind == KIND_Heroes) && part.Total &&
                           part.Unit != TEventPart::UNIT_Vip; // one after the other
        if (opens && *part.Total >= part.PriceOf(*box)) part.SetStatus(*box, TBaseActivity::STATUS_CANGET);
    }
}

TEvents& EventsOf(Player& player) { return player.State<TEvents>(u"ServerEvents"_s); }

void UpdateTasks(Player& player, const TActivityTaskData& tasks) { // they begin anew each day
    for (const auto& task : tasks.TaskList) {
        if (task->Identify == TASK_Come) task->Process = 1;
        if (task->Identify == TASK_Play) task->Process = EventsOf(player).Goes;
        if (task->Identify == TASK_Spend) task->Process = qint32(GoldOfDay(player).Spent);
        task->ChangeStatus();
    }
}

// The goal of all players together: how far they are stands in the box, in each of the ways that models know. The
// others come nearer every day.
void UpdateGoals(const TEventPart& part) {
    *part.Total = std::max(*part.Total, GOAL_Day * Today().dayOfWeek());
    // On a Wednesday the total is at least 40 * 3 = 120. With just that, a box at 200 has Count
    // 200, BuyCount 120 and CurPrice 80; one at 100 has CurPrice 0, never less.
    for (const auto& box : part.Boxes()) {
        box->Count = box->Price;
        box->BuyCount = *part.Total;
        box->CurPrice = std::max(box->Price - *part.Total, 0);
    }
}

// All that are still closed cost no more together than one by one.
void UpdateBoard(const TPlayedEvent& event, const TEventPart& part) {
    // With 100 for the whole board and 15 for a cell, nine closed cells cost min(100, 135) = 100
    // and four cost 60.
    qint32 closed = 0;
    for (qint32 cell = 0; cell < part.CellCount(); ++cell) closed += part.PrizeIn(cell) == 0;
    *part.More = std::min(ContentOf(event, part)[u"More"].ToInt(), closed * *part.Price);
}

void UpdateHeld(Player& player, const TEventPart& part) {
    // A needed item gets one entry, even if he has none of it. The quantities are counted anew in
    // his bag, which is what Take spends from.
    for (const auto& box : part.Boxes())
        for (const auto& needed : box->ExchangeInventories) {
            if (part.Held->GetInventoryByTempletID(needed->IDTemplate)) continue;
            const auto item = Create<TInventory>();
            item->IDTemplate = needed->IDTemplate;
            part.Held->Add(item);
        }
    for (const auto& item : *part.Held) item->Quantity = player.Items.Count(item->IDTemplate);
}

// The monsters' sweets are its points, and some of each kind.
void UpdateSweets(THallowmas& feast) {
    // Without a size, fill keeps the list's length; with one it makes the box's list as long, so a
    // price of 20 asks for 20 of each kind.
    feast.SweetVect.fill(feast.RankPoint);
    for (const TBoxes& boxes : {feast.ExchangeItemVect, feast.NinjiaVect})
        for (const auto& box : boxes)
            if (box) box->ExchangeVect.fill(box->Price, feast.SweetVect.size());
}

void UpdateDay(const TEventPart& part) {
    // An index with no box gives null and counts as signed, so nothing is offered. Where a model
    // writes 1 for signed, its opposite is 0.
    const auto today = part.Boxes().value(*part.Day);
    if (!today || today->Status == part.Signed) *part.DayStatus = part.Signed;
    else *part.DayStatus = part.Signed == 1 ? 0 : TBaseActivity::STATUS_CANGET;
}

QList<TRivalPlayer> FriendlyPlayers(Player& player) {
    QList<TRivalPlayer> friends;
    for (const quint32 number : FriendsOf(player)) friends += Acquaintance(player, number);
    return friends;
}

// Builds the list from nothing each time. The player's own entry is known by Identify1 0, which no
// rival may have; rivals score 1000 divided by their number, so 1 has 1000 and 3 has 333. He is
// listed only with a score, and not among friends, whose order is by power.
void UpdateRanking(Player& player, const TPlayedEvent& event, const TEventPart& part) {
    const bool friends = part.Tab() == TEventPart::TAB_Friends;
    part.Players->clear();
    const auto add = [&](quint32 identifier, const QString& name, const QString& server, qint32 score) {
        const auto place = Create<TConsumeRankInfo>();
        place->Identify0 = 0;
        place->Identify1 = identifier;
        place->UserName = name;
        place->ServerName = server;
        place->Score = score;
        *part.Players += place;
    };
    for (const auto& rival : friends ? FriendlyPlayers(player) : RivalPlayers(player).mid(0, PLACES))
        add(rival.Identifier, rival.Name, rival.Server, qint32(friends ? rival.Power : 1000 / rival.Identifier));
    if (event.Score > 0 && !friends) add(0, player.Character.NickName, u"Servidor 1"_s, event.Score);
    // Stable, so on a tie he stands behind the rivals, having been added last.
    std::ranges::stable_sort(*part.Players, std::greater(), [](const auto& place) { return place->Score; });
    *part.OwnRank = 0;
    for (qint32 i = 0; const auto& place : *part.Players) {
        place->Rank = ++i;
        if (place->Identify1 == 0) *part.OwnRank = i;
    }
}

// What the ranking shows beside his place.
void PayPlace(Player& player, const TPlayedEvent& event, const TEventPart& part) {
    UpdateRanking(player, event, part);
    // Rank 1 takes the first box. Rank 0, for no place, and a rank beyond the boxes both give
    // null, and nothing is sent.
    const auto prize = part.Boxes().value(*part.OwnRank - 1);
    if (event.Score == 0 || !prize) return;
    TEventRanking place;
    place.PerRank = quint32(*part.OwnRank);
    place.PerScore = quint32(event.Score);
    QList<TEventItem> items;
    for (const auto& item : prize->Inventories) items += {item->IDTemplate, item->Quantity};
    SendPrizes(player, event.Event.Name, place, items);
}

// The numbers are drawn each hour. Who has tickets gets a letter. The pot begins anew each time, or it would soon pay
// more than the tickets cost.
void DrawNumbers(Player& player, const TPlayedEvent& event, const TEventPart& part) {
    TTicketDraw& draw = *part.Tickets;
    if (qint64(draw.NextTime) > Now()) return;
    // Set from the present hour, so after a long absence there is one draw and not one for each
    // hour.
    draw.NextTime = qint32(Now() / HOUR * HOUR + HOUR);
    draw.SelectedCount = 0;
    // Read before the table's row sets the pot back, since the winner's share comes from the old
    // one.
    const quint32 pool = quint32(draw.PoolGold);
    Value anew = Value::NewRecord();
    for (const QString& name : {u"PoolGold"_s, u"Numbers"_s}) anew.Set(name, ContentOf(event, part)[name]);
    FieldsFromValue(anew, part);
    const auto tickets = std::exchange(draw.MyTickets, {});
    if (tickets.isEmpty()) return;
    const qint32 number = draw.AllTickets.value(Drawn(draw.AllTickets.size())).Num;
    const auto own = std::ranges::find(tickets, number, &TTicketData::Num);
    if (own == tickets.end())
        return SendLetter(player, u"Mestre da vila"_s, event.Event.Name,
                          u"Saiu o número %1. Desta vez não foi um dos seus."_s.arg(number));
    // Each ticket on the number is worth a tenth: a pot of 1005 and three tickets give 100 * 3 =
    // 300, as the division drops the rest.
    const quint32 gold = pool / 10 * quint32(own->Count);
    SendLetter(player, u"Mestre da vila"_s, event.Event.Name,
               u"Saiu o número %1, e ele é seu! A sua parte do pote está nesta carta."_s.arg(number), {{0, 1, gold}});
}

// Brings an event up to date from the player's gold, friends, days and bag. It runs before a deed
// and after it, so the deed finds current totals and the answer shows its effect.
void Update(Player& player, const TPlayedEvent& event) {
    SLogicsCore->Character()->VipData.VipLevel = player.Character.VipLevel; // some models ask for these
    STimingCore->SetServerTime(Now());
    const auto [bought, spent] = GoldOfWeek(player);
    const auto [boughtToday, spentToday] = GoldOfDay(player);
    for (const auto& activity : event.Content.Activities) {
        activity.Model->EndTime = qint32(ServerEvents::Here().Open()[event.Event.Type]);
        activity.Model->BeginTime = activity.Model->EndTime - qint32(WEEK);
        activity.Model->TotalRechargeGold = qint32(bought);
        activity.Model->TotalConsumeGold = qint32(spent);
        for (const TEventPart& part : activity.Parts.All()) {
            if (part.Unit == TEventPart::UNIT_Recharged) *part.Total = qint32(part.IsDaily ? boughtToday : bought);
            if (part.Unit == TEventPart::UNIT_Spent) *part.Total = qint32(part.IsDaily ? spentToday : spent);
            if (part.Unit == TEventPart::UNIT_Vip) *part.Total = qint32(player.Character.VipLevel);
            if (part.Unit == TEventPart::UNIT_Friends) *part.Total = qint32(FriendsOf(player).size());
            // Days that a game gives out are left alone, or what he has won would be overwritten.
            if (part.Unit == TEventPart::UNIT_Days && !IsGained(event, part.Total)) *part.Total = DaysOfWeek(player);
            if (part.Unit == TEventPart::UNIT_Server) UpdateGoals(part);
            // On a Tuesday, with 5 signed up and room for 50, it becomes 28; 30 would stay 30. It
            // can't fall, and Now must not be above Full.
            if (part.Kind == KIND_Shop && part.Full) // others sign up, too
                *part.Now = std::clamp(BUYERS_Day * Today().dayOfWeek(), *part.Now, *part.Full);
            if (part.Kind == KIND_Board && part.More) UpdateBoard(event, part);
            if (part.Held) UpdateHeld(player, part);
            if (part.DayStatus) UpdateDay(part);
            if (part.Kind == KIND_Tasks) UpdateTasks(player, *part.Tasks);
            if (part.Kind == KIND_Ranking) UpdateRanking(player, event, part);
            if (part.Kind == KIND_Tickets) DrawNumbers(player, event, part);
        }
        if (auto* feast = dynamic_cast<THallowmas*>(activity.Model.Get())) UpdateSweets(*feast);
    }
    // Last, because it opens boxes by the totals set above.
    Unlock(event);
}

// What waits there for him is taken.
QList<TEventItem> TakeReached(const TPlayedEvent& event, const TEventPart& part) {
    QList<TEventItem> items;
    for (const auto& box : part.Boxes()) {
        const Opened byModel(event); // also what the one before has opened
        if (!part.CanGet(*box)) continue;
        part.SetStatus(*box, TBaseActivity::STATUS_GETED);
        for (const auto& item : box->Inventories) items += {item->IDTemplate, item->Quantity};
    }
    return items;
}

void SendMissed(Player& player) {
    QList<TRewardPacket> missed;
    // The list is emptied as it is read, so a gift goes out in one letter only.
    for (const TEventItem& item : std::exchange(EventsOf(player).Missed, {})) missed += {1, item.Item, item.Quantity};
    if (!missed.isEmpty())
        SendLetter(player, u"Mestre da vila"_s, u"Eventos da semana"_s,
                   u"O seu ouro trouxe presentes que você esqueceu. Eles estão nesta carta!"_s, missed);
}

// What he has reached and not taken is his at the end.
bool TakeRest(Player& player, const TPlayedEvent& event) {
    Update(player, event);
    bool any = false;
    for (const auto& activity : event.Content.Activities)
        for (const TEventPart& part : activity.Parts.All()) {
            // Daily parts are left out here; what was reached in them goes into Missed, through
            // BeginDay.
            const bool reached = (part.Kind == KIND_Gifts || part.Kind == KIND_Heroes) && part.Total && !part.IsDaily;
            for (const TEventItem& item : reached ? TakeReached(event, part) : QList<TEventItem>()) {
                player.Give(item.Item, item.Quantity);
                any = true;
            }
        }
    return any;
}

// --- What he does with a part

class Deed {
public:
    Deed(Player& player, TPlayedEvent& event, const TEventPart& part, const TEventDeed& deed)
        : FPlayer(player), FEvent(event), FPart(part), FDeed(deed) {}

    // Chooses the method by the kind of part; kinds not named are taken like gifts. The methods
    // check first, then ask for the price and then change the event, and a refusal is thrown past
    // all that follows. Gains are gathered in FGain and given once, at the end.
    TEventGain Do() {
        switch (FPart.Kind) {
        case KIND_Shop:
            FDeed.Box == TEventDeed::BOX_Fresh ? Renew() : Buy();
            break;
        case KIND_Board:
            Open();
            break;
        case KIND_Signs:
            Sign();
            break;
        case KIND_Tasks:
            HandIn();
            break;
        case KIND_Draw:
        case KIND_Fish:
            Play();
            break;
        case KIND_Tickets:
            Bet();
            break;
        default:
            Take();
        }
        for (const auto& item : FGain.Items) FPlayer.Give(item->IDTemplate, item->Quantity);
        return FGain;
    }

private:
    // A negative price would become a huge number as a quint64, so it counts as 0.
    void PayGold(qint32 price) { FPlayer.Pay(BASEINFOINDEX_Gold, quint64(std::max(price, 0))); }
    void PayGo() {
        // Free goes come first: the counted ones, then the one that returns an hour after it was
        // used. The price is asked when there is neither.
        if (FPart.FreeGoes(Now()) == 0) return PayGold(Of(FPart.Price));
        if (Of(FPart.FreeLeft) > 0) --*FPart.FreeLeft;
        else *FPart.NextTime = qint32(Now() + HOUR);
    }
    void Gain(const TInventories& items) {
        for (const auto& item : items) FGain.Items.Add(item.Get());
    }

    // Each go counts, in points or in times, as the event's other parts say.
    void Count() {
        FEvent.Score += POINTS;
        ++EventsOf(FPlayer).Goes;
        if (FPart.Taken) ++*FPart.Taken;
        if (Of(FPart.GoesLeft) > 0) --*FPart.GoesLeft;
        if (FPart.Sooner) *FPart.Hastened -= *FPart.Sooner;
        Gather();
        for (qint32* gain : FPart.Gains) *gain += IsTimes(gain) ? 1 : POINTS;
        if (!FPart.Full) return;
        if (FPart.Kind == KIND_Shop) { // who buys it together
            *FPart.Now = std::min(*FPart.Now + 1, *FPart.Full);
            return;
        }
        *FPart.Now += FPart.IsStrength ? -STEP : STEP;
        // With Full at 50, the fifth go from 0 reaches the end: the bar returns to 0 and Filled
        // rises. Strength runs the other way, from 50 down to 0, and is then full again.
        const bool over = FPart.IsStrength ? *FPart.Now <= 0 : *FPart.Now >= *FPart.Full;
        if (!over) return;
        *FPart.Now = FPart.IsStrength ? *FPart.Full : 0;
        if (FPart.Filled) ++*FPart.Filled;
    }
    void Gather() const {
        // Gathered and Needed name fields of a box, so a part says where its boxes count. At 3 of
        // 5 a go makes 4, and 5 stays 5.
        for (const auto& activity : FEvent.Content.Activities)
            for (const TEventPart& part : activity.Parts.All())
                for (const auto& box : part.Gathered ? part.Boxes() : TBoxes())
                    (*box).*part.Gathered = std::min((*box).*part.Gathered + 1, (*box).*part.Needed);
    }
    bool IsTimes(const qint32* gain) const {
        for (const auto& activity : FEvent.Content.Activities)
            for (const TEventPart& part : activity.Parts.All())
                if (part.FreeLeft == gain || (part.Total == gain && part.Unit != TEventPart::UNIT_Points)) return true;
        return false;
    }

    TBaseBox& Box() const {
        // Here the deed's Box is the number Fill has given, from 1. Open and Sign use the same
        // field as an index from 0.
        for (const auto& box : FPart.Boxes())
            if (box->Identify == FDeed.Box) return *box;
        throw Refusal{Refusal::Failed};
    }

    void Take() {
        // In the stored state such a box may still be closed, so the model has to open it before
        // CanGet is asked.
        const Opened byModel(FEvent);
        TBaseBox& box = Box();
        if (!FPart.CanGet(box) || (FPart.NeedsCode && FDeed.Code.isEmpty())) throw Refusal{Refusal::TooEarly};
        if (FPart.Held)
            for (const auto& item : FPart.Needs(box)) FPlayer.Spend(item->IDTemplate, item->Quantity);
        // What a taking uses up depends on the part: a go is counted, Count falls by one, the
        // gathering starts from 0, or the box is marked as taken.
        if (FPart.IsMade()) Count();
        else if (FPart.IsCounted) --box.Count;
        else if (FPart.Gathered) box.*FPart.Gathered = 0;
        else FPart.SetStatus(box, TBaseActivity::STATUS_GETED);
        Gain(box.Inventories);
    }

    void Buy() {
        TBaseBox& box = Box();
        // A price may be part gold, part points: 100 in all with 60 in gold leaves 40 points.
        const qint32 gold = FPart.GoldFor(box), points = FPart.PriceOf(box) - gold;
        if (FPart.IsTaken(box)) throw Refusal{Refusal::NoMoreToday};
        if (Of(FPart.Total) < points) throw Refusal{Refusal::Failed};
        PayGold(gold);
        // The temporary lets the model open what the total has reached, and Keep stops it from
        // closing that again. Otherwise a box at 50 would be out of reach once the total has
        // fallen from 55 to 35.
        if (points > 0) Opened(FEvent).Keep(); // what he has reached with them remains his
        if (FPart.Total) *FPart.Total -= points;
        if (box.Time > 0) --box.Time;
        ++box.BuyCount;
        Count();
        Gain(box.Inventories);
    }

    void Renew() {
        PayGold(Of(FPart.FreshPrice));
        for (const auto& box : FPart.Boxes()) box->BuyCount = 0;
        ChangeGoods(FPart.Boxes());
    }

    void Open() {
        const TInventories prizes = FPart.Prizes();
        const bool all = FDeed.Count == TEventDeed::COUNT_All;
        if (!all && (FDeed.Box < 0 || FDeed.Box >= FPart.CellCount() || FPart.PrizeIn(FDeed.Box) > 0))
            throw Refusal{Refusal::Failed};
        all ? PayGold(Of(FPart.More)) : PayGo();
        for (qint32 cell = all ? 0 : FDeed.Box; cell < (all ? FPart.CellCount() : FDeed.Box + 1); ++cell) {
            if (FPart.PrizeIn(cell) > 0) continue;
            FGain.Prize = Drawn(prizes.Count());
            // The board notes the prize from 1, because 0 stands for a closed cell.
            FPart.Open(cell, FGain.Prize + 1);
            if (const auto prize = prizes.At(FGain.Prize)) FGain.Items.Add(prize.Get());
            Count();
        }
        // One closed cell is enough to keep the board; when none is left, all close and it can be
        // played again.
        for (qint32 cell = 0; cell < FPart.CellCount(); ++cell)
            if (FPart.PrizeIn(cell) == 0) return;
        FPart.CloseAll(); // a new board
    }

    void Sign() {
        const TBoxes days = FPart.Boxes();
        // With today at index 3, 3 is free, 1 is made up for at the price, and 4 is refused.
        if (FDeed.Box < 0 || FDeed.Box > *FPart.Day || FDeed.Box >= days.size() ||
            days[FDeed.Box]->Status == FPart.Signed)
            throw Refusal{Refusal::TooEarly};
        if (FDeed.Box < *FPart.Day) PayGold(Of(FPart.Price));
        days[FDeed.Box]->Status = FPart.Signed;
        Count();
        Gain(days[FDeed.Box]->Inventories);
    }

    void HandIn() {
        const auto task = FPart.Tasks->GetTaskByIdentify(FDeed.Box);
        if (!task || task->Status != TBaseActivity::STATUS_CANGET) throw Refusal{Refusal::TooEarly};
        // Award and points belong to the step just done, so they are read before Step moves on.
        // The next step is closed until Update looks at the tasks again; after the last one the
        // task is done.
        Gain(task->TaskAward.value(task->Step));
        FPart.Tasks->Score += task->TaskPoint.value(task->Step);
        ++task->Step;
        task->Status =
            task->Step < task->TaskReq.size() ? TBaseActivity::STATUS_CANNOTGET : TBaseActivity::STATUS_GETED;
    }

    void Play() {
        const bool ten = FDeed.Count == TEventDeed::COUNT_All;
        // COUNT_All serves as the number of goes, too. IsOver is told that number before anything
        // is paid.
        const qint32 goes = ten ? TEventDeed::COUNT_All : 1;
        if (FPart.IsOver(goes)) throw Refusal{Refusal::NoMoreToday};
        ten ? PayGold(Of(FPart.More)) : PayGo();
        const TInventories prizes = FPart.Prizes();
        for (qint32 i = 0; i < goes; ++i) {
            FGain.Prize = Drawn(prizes.Count());
            if (const auto prize = prizes.At(FGain.Prize)) FGain.Items.Add(prize.Get());
            Count();
        }
    }

    void Bet() {
        TTicketDraw& draw = *FPart.Tickets;
        const auto number = std::ranges::find(draw.AllTickets, FDeed.Box, &TTicketData::Num);
        if (number == draw.AllTickets.end() || draw.SelectedCount >= draw.MaxCount) throw Refusal{Refusal::NoMoreToday};
        PayGo();
        // The pot grows by the price also when the go was free.
        draw.PoolGold += Of(FPart.Price);
        draw.AddTicket(FDeed.Box);
        ++number->Count;
        ++draw.SelectedCount;
    }

    Player& FPlayer;
    TPlayedEvent& FEvent;
    const TEventPart& FPart;
    const TEventDeed& FDeed;
    TEventGain FGain;
};
} // namespace

TPlayedEvent& PlayedEvent(Player& player, quint32 type) {
    const auto event = TServerEvent::Find(type);
    if (!event || !ServerEvents::Here().IsOpen(type)) throw Refusal{Refusal::Failed};
    // Of may begin days and so add to Missed; the letter therefore goes out after it. The event
    // stays with the player, and the reference holds until EndEvents.
    TPlayedEvent& played = EventsOf(player).Of(player, *event);
    SendMissed(player);
    Update(player, played);
    return played;
}

void EndEvents(Player& player) {
    TEvents& events = EventsOf(player);
    // Events he hasn't opened since the server began are just notes in Kept. Of makes them real
    // first, or what he had reached in them would be lost.
    for (const auto& [type, noted] : Value::Entries(events.Kept.AsRecord()))
        if (const auto event = TServerEvent::Find(type.toUInt())) events.Of(player, *event);
    SendMissed(player);
    bool any = false;
    for (const auto& [type, event] : events.Played) {
        any |= TakeRest(player, *event);
        for (const auto& activity : event->Content.Activities)
            for (const TEventPart& part : activity.Parts.All()) {
                if (part.Kind == KIND_Tickets) DrawNumbers(player, *event, part);
                if (part.Kind == KIND_Ranking) PayPlace(player, *event, part);
            }
    }
    if (any) TellCollected(player, u"Eventos da semana"_s);
    // Also drops the shared tasks and the notes, so the next events begin from the tables.
    events = {};
}

TEventGain PlayEvent(Player& player, const TEventDeed& deed) {
    TPlayedEvent& event = PlayedEvent(player, deed.Type);
    const auto part = event.Content.Part(deed.Activity, deed.Part);
    if (!part) throw Refusal{Refusal::Failed};
    const TEventGain gain = Deed(player, event, *part, deed).Do();
    Update(player, event);
    return gain;
}
