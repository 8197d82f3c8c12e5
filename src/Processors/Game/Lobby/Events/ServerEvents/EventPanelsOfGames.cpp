/*
 * Runs the parts that are played: a board of cells, a draw, a pond of fish and a draw of numbers.
 * Each press becomes a deed sent with GoPrice, which is 0 while free goes are left, or with a
 * price handed in by the button. The draw and the fish also pass a function for the answer, to
 * mark the prize won or the fish caught. The fish alone need Perform in each frame; the rest
 * change in Update and ShowTimes.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/TTicketDraw.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Events/ServerEvents/EventPanels.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"
#include "Utilities/TGameUtil.h"

#include <ranges>

using namespace STRING_EVENTPARTS;

// Parts that are played.

namespace {
// Each prize in a place of its own.
QList<TInventories> Singly(const TInventories& prizes) {
    // The rows show whole inventories, so each prize needs a list of its own. The order is kept,
    // so an index here is also the prize's index in the part.
    QList<TInventories> each;
    for (const auto& prize : prizes) each.emplace_back().Add(prize.Get());
    return each;
}
} // namespace

// --- A board of closed cells

void TEventBoard::SkinDispatch(const Skin& skin) {
    FCells = MakeList(skin, u"MC_Cell_"_s);
    FPrizes = MakeList(skin.In(u"MC_Prizes"_s), u"MC_Row_"_s);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Text(u"TF_Gains"_s, FGains);
    skin.Button<&TEventBoard::ButtonOnAll>(u"BTN_All"_s, FAll);
}

void TEventBoard::Update() {
    const QList<TInventories> prizes = Singly(FPart->Prizes());
    QList<qint32> cells;
    // A 0 stands for a closed cell; other numbers are prizes counted from 1.
    for (qint32 i = 0; i < FPart->CellCount(); ++i) cells += FPart->PrizeIn(i);
    FCells->Show(cells, [this, prizes](const TUIList::Row& row, qsizetype index, qint32 prize) {
        // Prize 1 is at index 0. A closed cell asks for index -1, for which value() gives an empty
        // inventory instead of failing.
        row.Items(u"MC_ShowItems"_s, prizes.value(prize - 1));
        row.Button(u"BTN_Open"_s, prize == 0, [this, index] { Open(qint32(index)); });
        row.Part<DisplayNode>(u"BTN_Open"_s).SetVisible(prize == 0);
    });
    FPrizes->Show(prizes, [](const TUIList::Row& row, qsizetype, const TInventories& prize) {
        row.Items(u"MC_ShowItems"_s, prize);
    });
    FPrice->SetText(PriceText());
    FGains->SetText(GainsText());
    FAll->SetVisible(Of(FPart->More) > 0);
    // Opening all makes sense only while at least one cell is still closed.
    FAll.SetEnabled(cells.contains(0));
    FAll.SetCaption(FORMAT_All.Arg(Of(FPart->More)));
}

void TEventBoard::Open(qint32 cell) { Do(cell, GoPrice()); }

// --- A draw

void TEventDraw::SkinDispatch(const Skin& skin) {
    FPrizes = MakeList(skin, u"MC_Row_"_s);
    skin.Clip(u"MC_Gauge"_s, FGauge);
    // The bar works on the clip found just above, so the two lines can't change places.
    FBar.SetResource(FGauge);
    FBar.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FBar.SetTypeLabel(TUIGauge::TYPE_LABLE_CAPACITY);
    skin.Text(u"TF_Progress"_s, FProgress);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Text(u"TF_Gains"_s, FGains);
    skin.Button<&TEventDraw::ButtonOnOne>(u"BTN_One"_s, FOne);
    skin.Button<&TEventDraw::ButtonOnMore>(u"BTN_More"_s, FMore);
}

void TEventDraw::Update() {
    FPrizes->Show(Singly(FPart->Prizes()), [this](const TUIList::Row& row, qsizetype index, const TInventories& prize) {
        row.Items(u"MC_ShowItems"_s, prize);
        // The part is compared as well as the index, since the panel is shared by the parts of its
        // kind and a win in one mustn't light up the same place in another.
        row.Part<DisplayNode>(u"MC_Won"_s).SetVisible(FWon == std::pair(FPart.Get(), qint32(index)));
    });
    FPrice->SetText(PriceText());
    FGains->SetText(FPart->Sooner ? FORMAT_Sooner.Arg(TGameUtil::fomatTime_NoDay(*FPart->Sooner)) : GainsText());
    FOne.SetEnabled(!FPart->IsOver());
    // Asked separately from a single go: a part may have goes left, but not enough for COUNT_All,
    // which is 10.
    FMore.SetEnabled(!FPart->IsOver(TEventDeed::COUNT_All));
    FMore->SetVisible(Of(FPart->More) > 0);
    FMore.SetCaption(FORMAT_Ten.Arg(Of(FPart->More)));
    ShowProgress();
}

// A Filled level is shown before anything else; without it the caption depends on the kind of
// progress, and is empty if the part has no Full. The bar is set only when there is a Full, as
// that pointer is read for its maximum.
void TEventDraw::ShowProgress() {
    FGauge->SetVisible(FPart->Full);
    const Text amount = !FPart->IsStrength                      ? STRING_Progress
                        : FPart->Unit == TEventPart::UNIT_Times ? STRING_Left
                                                                : STRING_Strength;
    FProgress->SetText(FPart->Filled ? Text(FPart->IsStrength ? FORMAT_Beaten : FORMAT_Level).Arg(*FPart->Filled)
                       : FPart->Full ? amount
                                     : Text());
    if (!FPart->Full) return;
    FBar.SetMaximum(*FPart->Full);
    FBar.SetValue(Of(FPart->Now));
    FBar.Update();
}

// The part is noted when the player presses, not when the answer comes, as the panel may be
// showing another one by then. Update is called again to make the mark visible.
void TEventDraw::Play(qint32 gold, qint32 count) {
    Do(0, gold, count, [this, part = FPart.Get()](const TEventGain& gain) {
        FWon = {part, gain.Prize};
        Update();
    });
}

// --- Fish

namespace {
constexpr qint32 WATER_Width = 682, WATER_Height = 324, FISH_Width = 120, FISH_Height = 72, FISH_Kinds = 3;
constexpr size_t FISH_Most = 8;
constexpr int DELAY_Fish = 500; // ms, and as much again at most
} // namespace

void TEventFish::SkinDispatch(const Skin& skin) {
    skin.Clip(u"MC_Water"_s, FWater);
    FWater->On<&TEventFish::WaterOnClick>(Pointer::Click, this);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Text(u"TF_Gains"_s, FGains);
}

void TEventFish::Update() {
    FPrice->SetText(PriceText());
    FGains->SetText(GainsText());
}

void TEventFish::SetVisible(bool visible) {
    TEventPanel::SetVisible(visible);
    if (!visible) FFish.clear();
}

// New fish come one at a time, up to FISH_Most and no sooner than FNextFish. All are moved before
// any is removed, and a fish goes when it is caught or its CurX reaches 682 + 2 * 120 = 922.
void TEventFish::Perform() {
    if (FFish.size() < FISH_Most && Clock::Now() >= FNextFish) AddFish();
    for (const auto& each : FFish) each.Sprite->LogicsPerform();
    std::erase_if(FFish, [](const TSwimming& each) {
        if (!each.Fish->IsCaptured && each.Fish->CurX < WATER_Width + 2 * FISH_Width) return false;
        each.Sprite->RemoveFromParent();
        return true;
    });
}

// From the left or from the right, where it is a mirror image.
void TEventFish::AddFish() {
    FNextFish = Clock::Now() + DELAY_Fish + Random::Below(DELAY_Fish);
    const auto fish = Create<TFish>();
    fish->Identify = quint32(Random::Below(FISH_Kinds));
    fish->BirthTime = Clock::Now();
    fish->Speed = 0.06 + 0.01 * Random::Below(10);
    fish->A = 0.02 * (Random::Below(9) - 4);
    // Leaves a margin above and below: 324 - 72 - 60 = 192, so B starts from 20 and stays under
    // 212.
    fish->B = 20 + Random::Below(WATER_Height - FISH_Height - 60);
    const Held<TFishGameFish> sprite = SLogicsCore->PoolUIFish()->AcquireUITaskItem(this, fish);
    // CurX is counted in the sprite's own coordinates, so a fish from the right needs no other
    // path: it starts at 682 + 120 = 802, and the scale of -1 turns the same movement round.
    const bool left = Random::Below(2) == 0;
    sprite->SetX(left ? -FISH_Width : WATER_Width + FISH_Width);
    sprite->SetScaleX(left ? 1 : -1);
    FWater->AddChild(sprite);
    FFish.push_back({fish, sprite});
}

// Goes from the newest fish to the oldest, because later children are drawn on top, and stops at
// the first hit so that one click pays for one fish. The point is converted for each sprite, which
// also accounts for the mirrored ones. The fish is marked only when the answer comes, and the next
// Perform removes it.
void TEventFish::WaterOnClick(const Event& event) {
    const QPointF place = dynamic_cast<const PointerEvent&>(event).StagePoint;
    for (const auto& [fish, sprite] : FFish | std::views::reverse)
        if (QRectF(fish->CurX, fish->CurY, FISH_Width, FISH_Height).contains(sprite->FromStage(place)))
            return Do(qint32(fish->Identify), GoPrice(), 1,
                      [caught = fish](const TEventGain&) { caught->IsCaptured = true; });
}

// --- A draw of numbers

void TEventTickets::SkinDispatch(const Skin& skin) {
    FNumbers = MakeList(skin, u"MC_Row_"_s);
    skin.Text(u"TF_Pool"_s, FPool);
    skin.Text(u"TF_Next"_s, FNext);
    skin.Text(u"TF_Bought"_s, FBought);
    skin.Text(u"TF_Price"_s, FPrice);
}

void TEventTickets::Update() {
    const TTicketDraw& draw = *FPart->Tickets;
    FPool->SetText(QString::number(draw.PoolGold));
    FBought->SetText(FORMAT_Tickets.Arg(draw.SelectedCount, draw.MaxCount));
    FPrice->SetText(PriceText());
    FNumbers->Show(draw.AllTickets, [this](const TUIList::Row& row, qsizetype, const TTicketData& ticket) {
        // Fetched again from FPart instead of capturing the outer reference, so the row function
        // doesn't depend on Update's locals.
        const TTicketDraw& draw = *FPart->Tickets;
        // The player's tickets are matched by number, not by position, as they are a list apart
        // from all the tickets.
        const auto own = std::ranges::find(draw.MyTickets, ticket.Num, &TTicketData::Num);
        row.Show(u"TF_Number"_s, ticket.Num);
        row.Show(u"TF_All"_s, FORMAT_Sold.Arg(ticket.Count));
        row.Show(u"TF_Own"_s, own == draw.MyTickets.end() ? QString() : FORMAT_Own.Arg(own->Count));
        row.Button(u"BTN_Buy"_s, draw.SelectedCount < draw.MaxCount,
                   [this, number = ticket.Num] { Do(number, GoPrice()); });
    });
    ShowTimes();
}

void TEventTickets::ShowTimes() {
    const qint64 left = qint64(FPart->Tickets->NextTime) - STimingCore->GetServerTick();
    FNext->SetText(FORMAT_Draws.Arg(TGameUtil::fomatTime_NoDay(double(left))));
}
