/*
 * Draws a panel with two pages, battle stages and practice, from a SixFaryAllDataBase that it
 * shares by pointer. UpdateManual redraws both pages from that data, so the values derived there
 * must be up to date before it is called. Apart from the layer on view, which ButtonOnLayer moves,
 * the code here leaves the data unchanged. Practice buttons share one handler, which finds the
 * pressed one and passes its type on.
 */
#include "Processors/Game/Lobby/Trials/SixFairy/TProcessorWindowSixFairy.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_SIXFAIRYMAN.h"

using namespace STRING_SIXFAIRYMAN;

namespace {
// This table drives the binding, the drawing and the click handling of the four buttons. Types
// from BREAKTHROUGH_Ordinary upwards count as breakthroughs, so the order of the enumerators
// matters.
constexpr std::pair<Text, TProcessorWindowSixFairy::TPractice> Practices[] = {
    {u"Btn_Practice", TProcessorWindowSixFairy::PRACTICE_Once},
    {u"Btn_Batch", TProcessorWindowSixFairy::PRACTICE_Batch},
    {u"Btn_Break", TProcessorWindowSixFairy::BREAKTHROUGH_Ordinary},
    {u"Btn_Force", TProcessorWindowSixFairy::BREAKTHROUGH_Forced},
};

// Each entry holds the attribute's type at 0 and its amount at 1; every entry becomes a line of
// its own.
QString AttributesOf(const TSpiritEnergy& step) {
    QStringList lines;
    for (const Value& each : step.AttributeVec)
        lines += FORMAT_Attribute.Arg(STRING_COMMON::GetBaseAttributeNameByType(each[0].ToInt()), each[1].ToInt());
    return lines.join(u'\n');
}
} // namespace

void TProcessorWindowSixFairy::Construct(TUIComponent* window, DisplayContainer* clip, SixFaryAllDataBase* data) {
    using T = TProcessorWindowSixFairy;
    TUIPanel::Construct(window, clip);
    FData = data;
    FTab = Create<TUITab>(this);
    // The page's number is part of the clip's name, so renumbering the pages changes which clips
    // are looked up.
    for (const qint32 page : {PAGE_Stages, PAGE_Practice})
        FTab->SetTabByIndex(In().Clip(u"MC_Tab_%1"_s.arg(page)), page);
    FTab->OnSwitch = Bind<&T::OpenPanelByIndex>(this);

    const Skin stages = In().In(u"MC_Stages"_s), practice = In().In(u"MC_Practice"_s);
    FRewards = Create<TUIList>(this, stages, u"MC_Row_"_s, u"MC_Page"_s);
    stages.Button<&T::ButtonOnLower>(u"Btn_Lower"_s);
    stages.Button<&T::ButtonOnHigher>(u"Btn_Higher"_s);
    stages.Button<&T::ButtonOnEnter>(u"Btn_Enter"_s);
    stages.Button<&T::ButtonOnReward>(u"Btn_Reward"_s);
    stages.Button<&T::ButtonOnAgain>(u"Btn_Again"_s);
    FGlow.SetParameters(stages.Button(u"Btn_Enter"_s).Get(), 0xF2C94D, 1);
    for (const auto& [name, type] : Practices) practice.Button<&T::ButtonOnPractice>(name);
    // Two cells match the two entries of SelectInventories: the item for a practice, then the one
    // for a breakthrough.
    FItems = ShowItems(2, practice.Clip(u"MC_Items"_s));
    FPrizes = ShowItems(CAPACITY_Prizes, stages.Clip(u"MC_Prizes"_s));
}

Ref<TUIShowItem> TProcessorWindowSixFairy::ShowItems(qint32 count, DisplayContainer* clip) {
    auto items = Create<TUIShowItem>(this, count, CONST_MODULES::MODULE_SixFairy);
    items->OnOverlay = [this](TInventory& item, auto*) { OnItemOver(item); };
    items->OnOut = [this](auto&, auto*) { OnItemOut(); };
    items->Perform_UIDispatch(clip);
    return items;
}

// Both pages are redrawn whichever is visible, so the hidden one doesn't fall behind.
void TProcessorWindowSixFairy::OpenPanelByIndex(qint32 page) {
    FTab->SetTabIndex(page);
    In().Clip(u"MC_Stages"_s)->SetVisible(page == PAGE_Stages);
    In().Clip(u"MC_Practice"_s)->SetVisible(page == PAGE_Practice);
    UpdateManual();
}

void TProcessorWindowSixFairy::UpdateManual() {
    UpdateStages();
    UpdatePractice();
}

// A run of the glow comes to an end, so it is started again here when an update finds it over.
void TProcessorWindowSixFairy::UpdateLogic() {
    if (FGlow.IsRunOver()) FGlow.Run();
}

void TProcessorWindowSixFairy::JudgeCanPlayerEffectByCondition() {
    if (FData->CanChallenge()) FGlow.Run();
    else FGlow.Stop();
}

// --- Battles

void TProcessorWindowSixFairy::UpdateStages() {
    const Skin stages = In().In(u"MC_Stages"_s);
    for (int i = 0; i < SixFaryAllDataBase::CAPACITY_Layer; ++i) UpdateStage(i);
    // NextCustomsLayer is the index just past the cells on view. With 12 stages, 5 blocks going
    // lower, 10 allows both directions, and 15 blocks going higher.
    stages.Button(u"Btn_Lower"_s).SetEnabled(FData->NextCustomsLayer > SixFaryAllDataBase::CAPACITY_Layer);
    stages.Button(u"Btn_Higher"_s).SetEnabled(FData->NextCustomsLayer < FData->Stages().size());
    stages.Text(u"TF_Challenges"_s)->SetText(FORMAT_Challenges.Arg(FData->ThisDayCanChallengeCount, FData->BatchCount));
    const quint32 missing = FData->LevelMissing();
    // A missing level replaces the caption, which tells the player why the button is disabled.
    stages.Button(u"Btn_Enter"_s).SetCaption(missing ? FORMAT_Level.Arg(missing) : QString(STRING_Fight));
    stages.Button(u"Btn_Enter"_s).SetEnabled(FData->CanChallenge());
    stages.Button(u"Btn_Again"_s)->SetVisible(FData->StageStatue == SixFaryAllDataBase::STATUE_Summit);
    // SetLines doesn't refresh this button, so new lines have to be set before UpdateStages runs.
    stages.Button(u"Btn_Reward"_s).SetEnabled(FData->GetRewardBtnState == 0 && !FLines.isEmpty());
    // While climbing, the prizes are those of the current stage; at the summit they are those of
    // the first. Without a row the cells are emptied.
    Ptr<TSpiritStage> next = FindRow<TSpiritStage>(FData->CurCustomsId);
    if (FData->StageStatue == SixFaryAllDataBase::STATUE_Summit) next = FData->Stages().value(0);
    FPrizes->UpdateUI(next ? RowItems::Make(next->Awards) : TInventories());
    JudgeCanPlayerEffectByCondition();
}

void TProcessorWindowSixFairy::UpdateStage(int place) {
    const Skin cell = In().In(u"MC_Stages/MC_Stage_"_s, place);
    // With NextCustomsLayer at 10, place 2 shows stage index 7. In a last layer that isn't full,
    // value() gives null past the end and the cell is hidden.
    const qint32 index = FData->NextCustomsLayer - SixFaryAllDataBase::CAPACITY_Layer + place;
    const TSpiritStage* stage = FData->Stages().value(index);
    TimelineClip* clip = In().Clip(u"MC_Stages/MC_Stage_%1"_s.arg(place));
    clip->SetVisible(stage);
    if (!stage) return;
    const auto id = quint32(stage->Identifier());
    const bool summit = FData->StageStatue == SixFaryAllDataBase::STATUE_Summit;
    cell.Text(u"TF_Name"_s)->SetText(stage->Name);
    cell.Text(u"TF_Boss"_s)->SetText(stage->BossName);
    cell.Clip(u"MC_Fairy"_s)->GoToAndStop(stage->Image);
    // Comparing identifiers relies on their rising along the ladder. At the summit every stage
    // counts as passed and none is marked as the current one.
    cell.Clip(u"MC_Passed"_s)->SetVisible(summit || id < FData->CurCustomsId);
    cell.Clip(u"MC_Here"_s)->SetVisible(!summit && id == FData->CurCustomsId);
    // The index is in range here: a stage was found at it, and these lists are filled in parallel
    // with the stages.
    QStringList drops{FData->CurCustomsNameVec[index]};
    for (const TFixedAward& award : FData->CurCustomsReward[index])
        drops +=
            FORMAT_Drop.Arg(STRING_COMMON::GetItemNameByType(qint32(award.Type), qint32(award.Code)), award.Amount);
    OnHint(clip, drops.join(u'\n'));
}

void TProcessorWindowSixFairy::ButtonOnLayer(qint32 layers) {
    // A negative number goes down: -1 moves the view from 10 to 5. The ends aren't checked here;
    // UpdateStages disables the button at either end.
    FData->NextCustomsLayer += layers * SixFaryAllDataBase::CAPACITY_Layer;
    UpdateStages();
}

// The lines are kept as well as shown, because UpdateStages offers the reward only when there are
// some.
void TProcessorWindowSixFairy::SetLines(const QStringList& lines) {
    FLines = lines;
    FRewards->Show(FLines,
                   [](const TUIList::Row& row, qsizetype, const QString& text) { row.Show(u"TF_Text"_s, text); });
}

// --- Practice

void TProcessorWindowSixFairy::UpdatePractice() {
    const Skin practice = In().In(u"MC_Practice"_s);
    // Null when the player is on no step. Texts are then blank, the gauge has a maximum of 0 and
    // the buttons are disabled.
    const auto step = FData->CurStep();
    for (int i = 0; i < CAPACITY_Fairies; ++i) { // those that he has got through shine
        TimelineClip* fairy = practice.Clip(u"MC_Fairy_%1"_s.arg(i));
        // With EnergyLv 3, fairies 0 to 2 are at full strength and the marker stands on fairy 2.
        fairy->SetAlpha(step && i < step->EnergyLv ? 1 : 0.35);
        practice.Clip(u"MC_Here_%1"_s.arg(i))->SetVisible(step && i + 1 == step->EnergyLv);
    }
    practice.Text(u"TF_Name"_s)->SetText(step ? FORMAT_Step.Arg(step->Name, step->EnergyLy) : QString());
    practice.Text(u"TF_Attributes"_s)->SetText(step ? AttributesOf(*step) : QString());
    // CurPetPosition counts from 1, so used as an index it points at the following step: position
    // 4 is index 3, and index 4 comes next. On the last step this is null, which brings up the
    // highest grade text.
    const TSpiritEnergy* next = step ? FData->Steps().value(FData->CurPetPosition) : nullptr;
    practice.Text(u"TF_Next"_s)->SetText(next ? AttributesOf(*next) : step ? QString(STRING_HighestGrade) : QString());
    ShowGauge(u"MC_Practice/MC_Exp"_s, FData->currExp, step ? step->MaxExp : 0);
    practice.Text(u"TF_Times"_s)->SetText(FORMAT_Practices.Arg(FData->PracticeTimes));
    FItems->UpdateUI(FData->SelectInventories);
    const bool full = step && FData->currExp >= quint32(step->MaxExp);
    for (const auto& [name, type] : Practices) {
        TUIButton button = practice.Button(name);
        // The two kinds exclude each other. With a MaxExp of 100, practice is possible at 99 and a
        // breakthrough at 100. On the last step a full gauge disables both, as there is nothing to
        // break through to.
        button.SetEnabled(step && (type >= BREAKTHROUGH_Ordinary ? full && next : !full));
        OnHint(button.Get(), step ? OnQueryCost(type) : QString());
    }
}

void TProcessorWindowSixFairy::ButtonOnPractice(const Event& event) {
    // The buttons share this handler, so the pressed one is found by comparing addresses.
    // CurrentTarget is the node the handler is bound to, even if the click landed on a child of
    // it.
    for (const auto& [name, type] : Practices)
        if (&In().Part<DisplayNode>(u"MC_Practice/"_s + name) == event.CurrentTarget)
            return type >= BREAKTHROUGH_Ordinary ? BreakThroughFun(type) : GoldPracticehFun(type);
}
