/*
 * Draws the panels of the realm from FData and passes clicks on through the callbacks, without
 * asking the server or deciding whether something is allowed. OpenPanelByIndex shows one panel,
 * hides the others and redraws the contents; the window calls the same update methods after it has
 * changed the data. The chosen tier, the waiting state and the pointer's movement are kept here.
 * PointerTurntableStart begins a turn, UpdatePerform moves it on frame by frame, and EndFun tells
 * the window that it is over.
 */
#include "Processors/Game/Lobby/Trials/RebirthRealm/TProcessorWindowRebirthRealmMainManager.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_REBIRTHREALM.h"
#include "Utilities/Rewards.h"

using namespace STRING_REBIRTHREALM;

namespace {
constexpr qint32 FRAMES_Turn = 90, TURNS_Whole = 4;

// Each attribute is a pair of type and amount, and gives one line of text.
QString AttributesOf(const QList<Value>& attributes) {
    QStringList lines;
    for (const Value& each : attributes)
        lines += FORMAT_Attribute.Arg(STRING_COMMON::GetBaseAttributeNameByType(each[0].ToInt()), each[1].ToInt());
    return lines.join(u'\n');
}
// Of a group, in their order.
QList<TRebirth_battle*> StagesOf(qint32 group) {
    QList<TRebirth_battle*> stages = AllRows<TRebirth_battle>();
    // Filters a copy of the table's list of rows, so the rows keep the table's order.
    // RebirthRealmPanelUpdateManual takes the last one's boss as the group's, so the table must
    // list the stages from first to last.
    stages.removeIf([group](const TRebirth_battle* stage) { return stage->Location != group; });
    return stages;
}
QString NameOf(qint32 group) { // its tier and how hard it is
    // The groups run through the difficulties of a tier before the next tier begins. Group 5 gives
    // 4 / 3 = 1 and 4 % 3 = 1, the second tier and the second difficulty. A group below 1 would
    // give a negative index.
    return FORMAT_Group.Arg(STRINGS_Tiers[(group - 1) / 3], STRINGS_Difficulties[(group - 1) % 3]);
}
} // namespace

void TProcessorWindowRebirthRealmMainManager::Construct(TUIComponent* window, DisplayContainer* clip,
                                                        TRebirthRealmBaseData* data) {
    using T = TProcessorWindowRebirthRealmMainManager;
    TUIPanel::Construct(window, clip);
    // The data isn't owned here and has to outlive this panel.
    FData = data;
    In().Button<&T::ButtonOnClose>(u"Btn_Close"_s);
    In().Button<&T::ButtonOnBack>(u"Btn_Back"_s);
    const Skin entry = Panel(PANEL_Entry), realm = Panel(PANEL_Realm), samsara = Panel(PANEL_SixRebirth);
    // One loop serves both panels, since there are as many tiers on the entry as groups in a tier.
    for (int i = 0; i < CAPACITY_Group; ++i) {
        entry.Button<&T::TierOnClick>(u"MC_Tier_%1/Btn_Enter"_s.arg(i));
        entry.Text(u"MC_Tier_%1/TF_Name"_s.arg(i))->SetText(STRINGS_Tiers[i]);
        realm.Button<&T::GroupOnClick>(u"MC_Group_%1/Btn_Enter"_s.arg(i));
        realm.Button<&T::AutoOnClick>(u"MC_Group_%1/Btn_Auto"_s.arg(i));
    }
    entry.Button<&T::ButtonOnSixRebirth>(u"Btn_SixRebirth"_s);
    entry.Button<&T::ButtonOnDestinyCorona>(u"Btn_DestinyCorona"_s);
    samsara.Button<&T::ButtonOnUpgrade>(u"Btn_Upgrade"_s);
    Panel(PANEL_Stages).Button<&T::ButtonOnFight>(u"Btn_Fight"_s);
    const Skin corona = Panel(PANEL_DestinyCorona);
    corona.Button<&T::ButtonOnBegin>(u"Btn_Begin"_s);
    corona.Clip(u"MC_Turntable"_s)->On<&T::TurntableOnMove>(Pointer::Move, this);
    corona.Clip(u"MC_Turntable"_s)->On<&T::TurntableOnOut>(Pointer::RollOut, this);
    FStuff = Create<TUIShowItem>(this, 1, CONST_MODULES::MODULE_RebirthRealm);
    // The callback is looked up when the pointer is over the item and not now, so the window can
    // set it after Construct.
    FStuff->OnOverlay = [this](TInventory& item, auto*) { OnItemOver(item); };
    FStuff->OnOut = [this](auto&, auto*) { OnItemOut(); };
    FStuff->Perform_UIDispatch(samsara.Clip(u"MC_Stuff"_s));
}

void TProcessorWindowRebirthRealmMainManager::OpenPanelByIndex(qint32 panel, qint32 tier) {
    // A number that names no panel leads to the entry instead of hiding them all.
    if (panel < 0 || panel >= PANEL_Count) panel = PANEL_Entry;
    // The default of -1 keeps the tier shown last, so a panel can be opened without knowing it.
    if (tier >= 0) FTier = tier;
    for (qint32 i = 0; i < PANEL_Count; ++i) In().Clip(u"MC_Panel_%1"_s.arg(i))->SetVisible(i == panel);
    In().Button(u"Btn_Back"_s)->SetVisible(panel != PANEL_Entry);
    // Also redraws the stages panel, which is why CustomPanelUpdateManual is missing from the
    // calls below.
    ChangeWaitStatus(false);
    SixRebirthPanelUpdateManual();
    DestinyCoronaPanelUpdateManual();
    RebirthRealmPanelUpdateManual();
}

void TProcessorWindowRebirthRealmMainManager::TierOnClick(const Event& event) {
    // The buttons share this handler and are told apart by their address; the place found is the
    // tier, from 0.
    for (int i = 0; i < CAPACITY_Group; ++i)
        if (&Panel(PANEL_Entry).Part<DisplayNode>(u"MC_Tier_%1/Btn_Enter"_s.arg(i)) == event.CurrentTarget)
            return MC_GotoRebirthRealmFun(i);
}

// --- The groups of a tier

qint32 TProcessorWindowRebirthRealmMainManager::GroupOf(const Event& event, const QString& button) const {
    // The search has no end of its own, so the event must come from a button of that name in one
    // of the realm's groups.
    int place = 0;
    while (&Panel(PANEL_Realm).Part<DisplayNode>(u"MC_Group_%1/"_s.arg(place) + button) != event.CurrentTarget) ++place;
    // Turns tier and place, both from 0, into the group from 1: tier 1 and place 2 give 1 * 3 + 2
    // + 1 = 6.
    return FTier * CAPACITY_Group + place + 1;
}

void TProcessorWindowRebirthRealmMainManager::RebirthRealmPanelUpdateManual() {
    const Skin realm = Panel(PANEL_Realm);
    realm.Text(u"TF_Today"_s)
        ->SetText(TUtilityString::Format(STRING_COMMON::SixFary_TodayChallengeTimes, FData->TodayChallengeTimes));
    for (int i = 0; i < CAPACITY_Group; ++i) {
        const Skin cell = realm.In(u"MC_Group_"_s, i);
        const qint32 group = FTier * CAPACITY_Group + i + 1;
        const auto stages = StagesOf(group);
        cell.Text(u"TF_Name"_s)->SetText(NameOf(group));
        cell.Text(u"TF_Boss"_s)->SetText(stages.isEmpty() ? QString() : stages.last()->BossName);
        cell.Text(u"TF_Power"_s)->SetText(QString::number(FData->CustomRecommendPower(group)));
        // The clip has one frame for each group, and its frames count from 1 like the groups.
        cell.Clip(u"MC_Boss"_s)->GoToAndStop(group);
        TUIButton automatic = cell.Button(u"Btn_Auto"_s);
        // A group can be fought automatically if the history holds a stage for it and no challenge
        // has been counted today.
        automatic.SetEnabled(FData->AutoBtnIsCanClcik[size_t(group - 1)] != 0 && FData->TodayChallengeTimes == 0);
        OnHint(automatic.Get(), OnQueryAutoHint(group));
    }
}

// --- The stages of a group

void TProcessorWindowRebirthRealmMainManager::ChangeWaitStatus(bool waits) {
    FWaits = waits;
    // The button's state depends on the stages passed as well, so the whole panel is drawn anew.
    CustomPanelUpdateManual();
}

void TProcessorWindowRebirthRealmMainManager::CustomPanelUpdateManual() {
    const Skin panel = Panel(PANEL_Stages);
    // Before a group has been chosen the value may be 0, for which NameOf has no name; the first
    // group stands in.
    const qint32 group = std::max(FData->AssisttodayChallengeType, 1);
    const auto stages = StagesOf(group);
    // The progress counts only if it belongs to the group shown and that group is today's.
    // Otherwise none of its stages is marked as passed, and the first is the next one to fight.
    const bool entered = FData->todayChallengeType == group && FData->CurCustomBig() == group;
    const qint32 passed = entered ? FData->CurCustomLittle() : 0;
    panel.Text(u"TF_Name"_s)->SetText(NameOf(group));
    panel.Text(u"TF_Power"_s)
        ->SetText(STRING_COMMON::SixFary_Recommend_Power + u" "_s +
                  QString::number(FData->CustomRecommendPower(group)));
    // With three stages, two passed still allow a fight and three don't.
    panel.Button(u"Btn_Fight"_s).SetEnabled(!FWaits && passed < stages.size());
    for (int i = 0; i < CAPACITY_Group; ++i) {
        // Gives null beyond the last stage, so that the cells left over are hidden and skipped.
        const TRebirth_battle* stage = stages.value(i);
        TimelineClip* clip = panel.Clip(u"MC_Stage_%1"_s.arg(i));
        clip->SetVisible(stage);
        if (!stage) continue;
        const Skin cell = panel.In(u"MC_Stage_"_s, i);
        cell.Text(u"TF_Name"_s)->SetText(FORMAT_Stage.Arg(stage->SStage, stage->BossName));
        cell.Clip(u"MC_Boss"_s)->GoToAndStop(stage->Image);
        // With two passed, stages 1 and 2 get the mark and stage 3 is the one he stands before.
        // SStage must count from 1 within the group for this.
        cell.Clip(u"MC_Passed"_s)->SetVisible(stage->SStage <= passed);
        cell.Clip(u"MC_Here"_s)->SetVisible(stage->SStage == passed + 1);
        QStringList drops;
        for (const TFixedAward& award : stage->Awards) drops += Rewards::Text(award);
        cell.Text(u"TF_Drops"_s)->SetText(drops.join(u'\n'));
    }
}

// --- The turntable

void TProcessorWindowRebirthRealmMainManager::DestinyCoronaPanelUpdateManual() {
    const Skin panel = Panel(PANEL_DestinyCorona);
    panel.Text(u"TF_Turns"_s)->SetText(FORMAT_Turns.Arg(FData->TurntableTurnTimes));
    // A new turn can't begin while the pointer still moves, as it would replace the noted win
    // before it has been added.
    panel.Button(u"Btn_Begin"_s).SetEnabled(FTurnFrame < 0);
    for (int i = 0; i < CAPACITY_Sectors; ++i) {
        // The list may be shorter than the corona; the sectors left over get an empty name.
        const bool there = i < FData->AddAttributeVec2_Obj.size();
        const TRebirthAttribute sector = FData->AddAttributeVec2_Obj.value(i);
        panel.Text(u"TF_Sector_%1"_s.arg(i))
            ->SetText(there ? STRING_COMMON::GetBaseAttributeNameByType(qint32(sector.type)) : QString());
    }
}

void TProcessorWindowRebirthRealmMainManager::PointerTurntableStart(qint32 sector) {
    // Takes off the whole turns of the last way, so the pointer starts where it stands and the
    // angles don't grow from turn to turn.
    FFrom = std::fmod(FTo, 360);
    // Four whole turns and then the sector, at 45 degrees each: sector 3 ends at 1440 + 135 =
    // 1575. The next way then starts at 1575 - 1440 = 135.
    FTo = 360.0 * TURNS_Whole + sector * 360.0 / CAPACITY_Sectors;
    FTurnFrame = 0;
    DestinyCoronaPanelUpdateManual();
}

void TProcessorWindowRebirthRealmMainManager::UpdatePerform() {
    if (FTurnFrame < 0) return;
    // The part of the way still ahead, which is cubed below. At frame 45 it is 0.5, cubed 0.125,
    // so seven eighths of the way are done after half the time. At frame 90 it is 0 and the
    // pointer stands exactly at FTo.
    const double left = 1 - double(++FTurnFrame) / FRAMES_Turn; // it slows down
    Panel(PANEL_DestinyCorona)
        .Clip(u"MC_Turntable/MC_Pointer"_s)
        ->SetRotation(FTo - (FTo - FFrom) * left * left * left);
    if (FTurnFrame < FRAMES_Turn) return;
    // Has to come before the next two calls: the redraw enables the button by this value, and
    // EndFun may be called just once for a turn.
    FTurnFrame = -1;
    DestinyCoronaPanelUpdateManual();
    EndFun();
}

// --- The six samsara

void TProcessorWindowRebirthRealmMainManager::SixRebirthPanelUpdateManual() {
    const Skin panel = Panel(PANEL_SixRebirth);
    const quint32 item = quint32(FData->SixSamsaraStuffId);
    const quint32 has = SLogicsCore->Character()->Appliances().GetAllCountByTempletID(item);
    // At the highest level there is no next step, so its attributes and cost aren't asked for and
    // the button is disabled. Too little stuff doesn't disable it; the window answers that click
    // with a text.
    const bool over = FData->SixSamsaraIsOver();
    panel.Text(u"TF_Name"_s)->SetText(FORMAT_Samsara.Arg(FData->SixSamsaraName(), FData->SixSamsaraLevel()));
    panel.Text(u"TF_Now"_s)->SetText(AttributesOf(FData->SixSamsaraAttribute()));
    panel.Text(u"TF_Next"_s)->SetText(over ? QString(STRING_Highest) : AttributesOf(FData->SixSamsaraNextAttribute()));
    panel.Text(u"TF_Need"_s)->SetText(over ? QString() : FORMAT_Need.Arg(has, FData->SixSamsaraStuffNum()));
    panel.Button(u"Btn_Upgrade"_s).SetEnabled(!over);
    // Shows what kind of item is needed; the count of 1 isn't the cost, which stands in TF_Need.
    FStuff->UpdateUI(RowItems::Make({item}, {1}));
}
