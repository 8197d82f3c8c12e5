/*
 * Fills the panels whose parts are rows of boxes or tasks, and sends what the player picks back
 * through the window. SkinDispatch runs once, while a panel is built, and finds the controls that
 * Update fills, so it has to come first. Update then reads everything afresh from FPart. The two
 * panels with a countdown call ShowTimes from Update as well, so that the text is right at once
 * and not only at the next second.
 */
#include "Components/Standard/TUIHero.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Processors/Game/Lobby/Events/ServerEvents/EventPanels.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_EVENTPARTS;

// Parts that are lists of boxes: to claim, to buy, to exchange.

namespace {
// A part without a NextTime gives 0 and a moment that has passed gives a negative number, so
// callers show a countdown only above 0.
qint64 TimeLeft(const TEventPart& part) { // until its NextTime, in seconds
    return part.NextTime ? qint64(*part.NextTime) - STimingCore->GetServerTick() : 0;
}
// How much the player has of what it costs.
QString HeldText(const TEventPart& part, const TBaseBox& box) {
    QStringList each;
    for (const auto& needed : part.Needs(box)) {
        const auto item = part.Held->GetInventoryByTempletID(needed->IDTemplate);
        const QString amount = u"%1/%2"_s.arg(item ? item->Quantity : 0).arg(needed->Quantity);
        each += part.IsMade() ? needed->Name + u' ' + amount : amount;
    }
    return part.IsMade() ? each.join(u" · "_s) : FORMAT_Held.Arg(each.join(u" · "_s));
}
// The first rule that fits the part wins, so one with Held shows no price even if it has a Unit.
// Gathered and Needed are pointers to members: the part says which two fields of the box are
// compared. Without a Unit, or at a price of 0, the text stays empty.
QString NeedText(const TEventPart& part, const TBaseBox& box) {
    if (part.Held) return HeldText(part, box);
    if (part.IsCounted) return FORMAT_Times.Arg(box.Count);
    if (part.Gathered) return FORMAT_Of.Arg(STRING_Progress, u"%1/%2"_s.arg(box.*part.Gathered).arg(box.*part.Needed));
    return part.Unit && box.Price > 0 ? Text(NEEDS[part.Unit]).Arg(part.PriceOf(box)) : QString();
}
// An untitled box goes by its first item; if it has no items either, the name is empty.
QString NameOf(const TBaseBox& box) {
    if (!box.Title.Text().isEmpty()) return box.Title;
    const auto item = box.Inventories.At(0);
    return item ? item->Name : QString();
}
// The order of the tests counts: a taken box must say so before CanGet is asked, or it could read
// as not yet available. The last three texts are for boxes he can have now.
QString TakeText(const TEventPart& part, const TBaseBox& box) {
    return part.IsTaken(box)   ? STRING_Taken
           : !part.CanGet(box) ? STRING_NotYet
           : part.IsMade()     ? (box.Inventories.Count() ? STRING_Make : STRING_Change)
           : part.Held         ? STRING_Change
                               : STRING_Take;
}
} // namespace

// --- Gifts

void TEventGifts::SkinDispatch(const Skin& skin) {
    FBoxes = MakeList(skin, u"MC_Row_"_s);
    skin.Text(u"TF_Total"_s, FTotal);
    skin.Clip(u"MC_Code"_s, FCodeField);
    skin.In(u"MC_Code"_s).Input(u"TF_Code"_s, FCode);
}

// One text serves both the countdown and the total, so the total appears by itself at the first
// call after the time has run out.
void TEventGifts::ShowTimes() {
    const qint64 left = TimeLeft(*FPart);
    FTotal->SetText(left > 0 ? FORMAT_Ripe.Arg(TGameUtil::fomatTime_NoDay(double(left))) : TotalText());
}

void TEventGifts::Update() {
    ShowTimes();
    FCodeField->SetVisible(FPart->NeedsCode);
    FBoxes->Show(FPart->Boxes(), [this](const TUIList::Row& row, qsizetype, const Ref<TBaseBox>& box) {
        row.Show(u"TF_Name"_s, NameOf(*box));
        row.Show(u"TF_Need"_s, NeedText(*FPart, *box));
        row.Items(u"MC_ShowItems"_s, box->Inventories.Count() ? box->Inventories : box->ExchangeInventories);
        row.Button(
            u"BTN_Get"_s, FPart->CanGet(*box), [this, box] { Take(*box); }, TakeText(*FPart, *box));
    });
}

// Calls the window directly, because TEventPanel::Do has no argument for a code. Blanks around
// what was typed are cut off, and the code stays empty for parts that don't ask for one.
void TEventGifts::Take(const TBaseBox& box) {
    FWindow->Do(*FPart, {.Box = box.Identify, .Code = FPart->NeedsCode ? FCode->Text().trimmed() : QString()});
}

// --- Shops

void TEventShop::SkinDispatch(const Skin& skin) {
    FBoxes = MakeList(skin, u"MC_Row_"_s);
    skin.Text(u"TF_Total"_s, FTotal);
    skin.Text(u"TF_Next"_s, FNext);
    skin.Button<&TEventShop::ButtonOnFresh>(u"BTN_Fresh"_s, FFresh);
}

void TEventShop::Update() {
    FTotal->SetText(FPart->Now ? FORMAT_People.Arg(*FPart->Now, Of(FPart->Full)) : TotalText());
    FFresh->SetVisible(FPart->FreshPrice);
    if (FPart->FreshPrice) FFresh.SetCaption(FORMAT_Fresh.Arg(*FPart->FreshPrice));
    FBoxes->Show(FPart->Boxes(), [this](const TUIList::Row& row, qsizetype, const Ref<TBaseBox>& box) {
        const qint32 price = FPart->PriceOf(*box);
        // Whether the part has a Total at all, not how much is in it: prices are then in points,
        // not gold.
        const bool points = FPart->Total;
        row.Show(u"TF_Name"_s, NameOf(*box));
        row.Show(u"TF_Price"_s, price > 0 ? QString::number(price) : QString(STRING_Free));
        row.Part<DisplayNode>(u"MC_Gold"_s).SetVisible(!points);
        row.Part<DisplayNode>(u"MC_Points"_s).SetVisible(points);
        // A Count of 0 means there is no limit to show. With a Count of 5 and a BuyCount of 2 the
        // row says 3.
        row.Show(u"TF_Left"_s, box->Count > 0 ? FORMAT_Stock.Arg(box->Count - box->BuyCount) : QString());
        row.Items(u"MC_ShowItems"_s, box->Inventories);
        // Too few points disable the button, unless the part is IsWithGold: at a price of 50 and a
        // Total of 30 it is enabled only then. For prices in gold the player's gold isn't checked
        // here.
        row.Button(
            u"BTN_Buy"_s, FPart->CanGet(*box) && (!points || FPart->IsWithGold || *FPart->Total >= price),
            [this, box] { Buy(*box); },
            FPart->IsTaken(*box) ? STRING_SoldOut
            : points             ? STRING_Change
                                 : STRING_Buy);
    });
    ShowTimes();
}

void TEventShop::Buy(const TBaseBox& box) { Do(box.Identify, FPart->GoldFor(box)); }

void TEventShop::ShowTimes() {
    const qint64 left = TimeLeft(*FPart);
    FNext->SetText(left > 0 ? FORMAT_Next.Arg(TGameUtil::fomatTime_NoDay(double(left))) : QString());
}

// --- Heroes and pets

void TEventHeroes::SkinDispatch(const Skin& skin) {
    FBoxes = MakeList(skin, u"MC_Row_"_s);
    skin.Text(u"TF_Total"_s, FTotal);
}

void TEventHeroes::Update() {
    FTotal->SetText(TotalText());
    FBoxes->Show(FPart->Boxes(), [this](const TUIList::Row& row, qsizetype, const Ref<TBaseBox>& box) {
        row.Show(u"TF_Name"_s, NameOf(*box));
        row.Show(u"TF_Need"_s, NeedText(*FPart, *box));
        row.Items(u"MC_ShowItems"_s, FPart->Held ? box->ExchangeInventories : box->Inventories);
        const bool pet = box->Type == TBaseBox::TYPE_IS_PET;
        auto* place = row.Clip(u"MC_Hero"_s);
        // The figure belongs to the row's clip, not to the box. It is made the first time a clip
        // is filled and given another model or context afterwards, so repeated updates don't pile
        // up figures in one place.
        Ref<TUIHero>& figure = FFigures[place];
        if (!figure) {
            figure = Create<TUIHero>(this);
            place->AddChild(figure);
        }
        if (pet) figure->SetModel(quint32(box->PicType));
        else figure->SetContext(quint32(box->PicType));
        row.Button(u"BTN_See"_s, box->PicType != 0, [=, this] {
            if (pet) FWindow->ShowPet(quint32(box->PicType));
            else FWindow->ShowHero(quint32(box->PicType));
        });
        row.Button(
            u"BTN_Get"_s, FPart->CanGet(*box), [this, box] { Do(box->Identify); }, TakeText(*FPart, *box));
    });
}

// --- A box for each day

void TEventSigns::SkinDispatch(const Skin& skin) {
    FDays = MakeList(skin, u"MC_Row_"_s);
    skin.Button<&TEventSigns::ButtonOnSign>(u"BTN_Sign"_s, FSign);
    skin.Button<&TEventSigns::ButtonOnLate>(u"BTN_Late"_s, FLate);
}

// Gives the index of the earliest unsigned day before today, or -1. Day counts from 0 and today
// itself isn't looked at: with Day 3 and only the second day unsigned, the answer is 1. The bound
// by the list's size keeps a Day beyond the last box from reading past the end.
qint32 TEventSigns::Missed() const {
    const TBoxes days = FPart->Boxes();
    for (qint32 i = 0; i < std::min(*FPart->Day, qint32(days.size())); ++i)
        if (days[i]->Status != FPart->Signed) return i;
    return -1;
}

void TEventSigns::Update() {
    FDays->Show(FPart->Boxes(), [this](const TUIList::Row& row, qsizetype index, const Ref<TBaseBox>& box) {
        row.Show(u"TF_Day"_s, FORMAT_Day.Arg(index + 1));
        row.Items(u"MC_ShowItems"_s, box->Inventories);
        row.Part<DisplayNode>(u"MC_Today"_s).SetVisible(index == *FPart->Day);
        row.Part<DisplayNode>(u"MC_Signed"_s).SetVisible(box->Status == FPart->Signed);
    });
    FSign.SetEnabled(FPart->Waits());
    FLate->SetVisible(FPart->Price);
    FLate.SetEnabled(Missed() >= 0);
    FLate.SetCaption(FORMAT_Late.Arg(Of(FPart->Price)));
}

// --- Tasks

void TEventTasks::SkinDispatch(const Skin& skin) {
    FTasks = MakeList(skin, u"MC_Row_"_s);
    skin.Text(u"TF_Total"_s, FTotal);
}

void TEventTasks::Update() {
    FTotal->SetText(FORMAT_Score.Arg(FPart->Tasks->Score));
    FTasks->Show(
        FPart->Tasks->TaskList, [this](const TUIList::Row& row, qsizetype, const Ref<TDessertHouseTask>& task) {
            const bool waits = task->Status == TBaseActivity::STATUS_CANGET;
            // Step is the stage the task has reached, so one equal to the number of stages means
            // that all are behind it.
            const bool done = task->Status == TBaseActivity::STATUS_GETED || task->Step >= task->TaskReq.size();
            // Keeps a finished task on its last stage: with 3 stages and a Step of 3, index 2 is
            // shown. If there are no stages this is -1, for which value() below gives defaults.
            const qsizetype step = std::min<qsizetype>(task->Step, task->TaskReq.size() - 1);
            row.Show(u"TF_Name"_s, task->TaskName);
            row.Show(u"TF_Need"_s, task->TaskDesc);
            row.Show(u"TF_Progress"_s, u"%1/%2"_s.arg(task->Process).arg(task->TaskReq.value(step)));
            row.Items(u"MC_ShowItems"_s, task->TaskAward.value(step));
            // One button either takes the reward or leads to where the task is done. The texts are
            // tested in the same order as the conditions, so that the caption fits what a press
            // does.
            row.Button(
                u"BTN_Get"_s, !done && (waits || task->Go != 0),
                [=, this] {
                    if (waits) Do(task->Identify);
                    else FWindow->GoTo(quint32(task->Go));
                },
                done       ? STRING_Done
                : waits    ? STRING_Take
                : task->Go ? STRING_Go
                           : STRING_NotYet);
        });
}
