/*
 * Draws the boss ladder, the practice layers with their drops, and the fight log. The boss and
 * practice panels read the shared undertown state and the player's character anew whenever they
 * open, and pass button presses on through callbacks. The boss panel also writes to that state:
 * SweepCame starts a sweep's countdown, LogicsPerform runs it down and reports its end. The
 * practice panel redraws its layers as the server clock moves, since holders and protection run
 * out with time.
 */
#include "Processors/Game/Lobby/Trials/Undertown/TUndertownPanels.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Undertown/TUndertownLogicData.h"
#include "Platform/Display/Markup.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_UNDERTOWN.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_UNDERTOWN;

namespace {
QString ListOf(const QList<TRewardPacket>& rewards) {
    QStringList names;
    for (const TRewardPacket& reward : MergedRewards(rewards))
        names +=
            FORMAT_Reward.Arg(STRING_COMMON::GetItemNameByType(reward.Type, qint32(reward.ID)), qint64(reward.Count));
    return names.join(u", "_s);
}
// Both halves of the identifier must match; one half alone does not make a layer the player's.
bool IsMine(const TUndertownPracticeListData& practice) {
    const TCharacter& player = *SLogicsCore->Character();
    return practice.Identifier0 == player.Identifier0() && practice.Identifier1 == player.Identifier1();
}
quint32 Level() { return SLogicsCore->Character()->GetMainLevel(); }
// The subtraction is unsigned and would wrap once the end has passed, so the present is capped at
// the end: end 100 gives 30 at tick 70, and 0 at tick 130.
quint32 Left(quint32 end) { return end - std::min(end, STimingCore->GetServerTick()); }
} // namespace

TUndertownLogicData& TUndertownPanel::Undertown() { return *SLogicsCore->UndertownLogicData(); }

// --- Bosses

void TProcessorUndertownFighting::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorUndertownFighting;
    TUndertownPanel::Construct(window, clip);
    FCards = Create<TStageCards>(this, In().In(u"MC_Stages"_s));
    In().Button<&T::ButtonOnSweep>(u"Btn_Sweep"_s, FSweep);
    In().Button<&T::ButtonOnReset>(u"Btn_Reset"_s, FReset);
    In().Button<&T::ButtonOnStopPractice>(u"Btn_Stop"_s, FStopPractice);
    In().Button<&T::ButtonOnLog>(u"Btn_Log"_s);
    In().Button<&T::ButtonOnPractice>(u"Btn_Practice"_s);
    In().Button<&T::ButtonOnClose>(u"Btn_Close"_s);
    SetResult(RESULT_None);
}

// Frames count from 1 but the enum from 0, so RESULT_None shows frame 1 and RESULT_Lost frame 3.
void TProcessorUndertownFighting::SetResult(TResult result) { In().Clip(u"MC_Result"_s)->GoToAndStop(result + 1); }

void TProcessorUndertownFighting::OpenThisPanel() {
    const TUndertownLogicData& undertown = Undertown();
    const auto stages = AllRows<TDungeonsBattle>();
    const auto current = undertown.CurCustomsData();
    const auto highest = undertown.HistoricHighsCustomsData();
    QList<TStageCard> cards;
    for (const TDungeonsBattle* stage : stages) cards += CardOf(*stage);
    FCards->Show(cards);
    // No current stage means that all are passed, and the last card is shown: index 19 of 20.
    // indexOf compares pointers here, so the state must point at the very rows that AllRows lists;
    // a copy would give -1.
    FCards->TurnTo(current ? stages.indexOf(current.Get()) : stages.size() - 1);
    const auto chapter = FindRow<TDungeonsBattleConfig>(current ? current->Location : 0);
    Show(u"TF_Chapter"_s, chapter ? chapter->CampaignName : QString(STRING_AllPassed));
    Show(u"TF_Record"_s, FORMAT_Record.Arg(undertown.TheHighestCustomsClearanceRecord()));
    const quint32 resets = undertown.GetRestCount();
    // The VIP hint needs both numbers to be zero. With a nonzero RestCount the player sees the
    // count, even if it is 0.
    Show(u"TF_Resets"_s,
         resets || undertown.RestCount ? FORMAT_Resets.Arg(resets) : FORMAT_ResetVip.Arg(undertown.OpenVipLevel()));
    const bool sweeps = undertown.IsAtDaoJiShiIng;
    // Only stages up to the highest one ever passed can be swept: with a highest of 9, current
    // stage 5 enables the button and 10 does not. The null checks come first because either row
    // may be missing.
    FSweep.SetEnabled(!sweeps && current && highest && current->Identifier() <= highest->Identifier());
    FReset.SetEnabled(!sweeps && resets > 0 && undertown.LastCustomsData());
    UpdateMainRoleInformation();
}

// Places a stage by comparing identifiers, which therefore must rise along the ladder. If the
// current stage is 5, stage 4 is passed, 5 is lit and can be fought, and 6 is not reached and gets
// no first action. The ranking action is there in all three cases.
TStageCard TProcessorUndertownFighting::CardOf(const TDungeonsBattle& stage) {
    const auto current = Undertown().CurCustomsData();
    const quint32 id = quint32(stage.Identifier());
    const bool next = current && current->Identifier() == stage.Identifier();
    const bool passed = !current || stage.Identifier() < current->Identifier();
    TStageCard card{.Name = stage.BossName, .Text = stage.Description, .Figure = stage.Image};
    // Today's rewards replace the description, so this must come after the card has been given its
    // usual text.
    for (const auto& today : FToday)
        if (today.Stage == id) card.Text = FORMAT_Today.Arg(ListOf(today.Rewards));
    card.Rewards = RowItems::Make(stage.BaseAwardVect);
    card.Reached = next || passed;
    card.Lit = next;
    const bool grown = Level() >= stage.LevelLimit;
    // A player below the level limit still gets the button, but disabled and with the needed level
    // as its label. A running sweep disables it too, though the label stays.
    if (next)
        card.Actions[0] = {grown ? QString(STRING_Fight) : FORMAT_Level.Arg(stage.LevelLimit), [this] { OnFight(); },
                           grown && !Undertown().IsAtDaoJiShiIng};
    else if (passed) card.Actions[0] = {STRING_Passed, {}, false};
    card.Actions[1] = {STRING_Ranking, [this, id] { OnRanking(id); }};
    return card;
}

void TProcessorUndertownFighting::UpdateMainRoleInformation() {
    const TCharacter& player = *SLogicsCore->Character();
    const auto own = Undertown().GetTUndertownPracticeListDataById64(player.Identifier0(), player.Identifier1());
    // The state may still list a practice whose time is up, so the end time decides and not the
    // entry alone.
    const bool practises = own && Left(own->PracticeEndTime) > 0;
    Show(u"TF_Practice"_s,
         practises ? FORMAT_Practises.Arg(own->DungeonsPractiseData->CampaignName) : QString(STRING_NoPractice));
    FStopPractice->SetVisible(practises);
}

void TProcessorUndertownFighting::SweepCame(const TUndertownSweep& sweep) {
    TUndertownLogicData& undertown = Undertown();
    undertown.IsAtDaoJiShiIng = sweep.Left > 0;
    undertown.SaoDangShenYuTime = sweep.Left;
    // The server sends a duration, which is fixed to the server clock here: 90 seconds at tick
    // 1000 end at 1090. LogicsPerform then derives the rest from that end and does not count
    // frames. While a sweep runs, it also writes over the text set below.
    FSweepEnd = STimingCore->GetServerTick() + sweep.Left;
    QList<TRewardPacket> rewards;
    for (const auto& stage : sweep.Stages) rewards += stage.Rewards;
    Show(u"TF_Sweep"_s, rewards.isEmpty() ? QString() : FORMAT_Swept.Arg(sweep.Stages.size(), ListOf(rewards)));
    if (Visible()) OpenThisPanel();
}

void TProcessorUndertownFighting::LogicsPerform() {
    TUndertownLogicData& undertown = Undertown();
    if (!undertown.IsAtDaoJiShiIng) return;
    undertown.SaoDangShenYuTime = Left(FSweepEnd);
    Show(u"TF_Sweep"_s, FORMAT_Sweeping.Arg(TGameUtil::fomatSmallTime(undertown.SaoDangShenYuTime)));
    if (undertown.SaoDangShenYuTime > 0) return;
    // Cleared before the callback, so that the end is reported once and the callback finds no
    // sweep running. The sweep and reset buttons change only when OpenThisPanel runs again, as it
    // does from SweepCame while the panel is visible.
    undertown.IsAtDaoJiShiIng = false;
    OnSweepEnded();
}

void TProcessorUndertownFighting::TodayCame(const QList<TUndertownRewards>& today) {
    FToday = today;
    if (Visible()) OpenThisPanel();
}

// --- Practice

void TProcessorUndertownPractice::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorUndertownPractice;
    TUndertownPanel::Construct(window, clip);
    FLayers = Create<TUIList>(this, In().In(u"MC_Layers"_s), u"MC_Row_"_s, u"MC_Page"_s);
    FDrops = Create<TUIList>(this, In().In(u"MC_Drops"_s), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&T::ButtonOnBuy>(u"Btn_Buy"_s);
    In().Button<&T::ButtonOnBack>(u"Btn_Back"_s);
}

void TProcessorUndertownPractice::OpenThisPanel() {
    ShowLayers();
    UpdateCount();
    UpdateRewardList();
}

void TProcessorUndertownPractice::LogicsPerform() {
    // Called far more often than the clock moves, so the rows are drawn once for each server tick
    // and not at each call.
    if (Visible() && FShownAt != STimingCore->GetServerTick()) ShowLayers();
}

void TProcessorUndertownPractice::ShowLayers() {
    FShownAt = STimingCore->GetServerTick();
    // The hints are keyed by button and are filled again by ShowLayer, so none may stay behind for
    // a row that is no longer drawn.
    FHints.clear();
    FLayers->Show(Undertown().UndertownPracticeListDataVector(),
                  [this](const auto& row, qsizetype, const auto& practice) { ShowLayer(row, practice); });
}

void TProcessorUndertownPractice::ShowLayer(const TUIList::Row& row, const TUndertownPracticeListData& practice) {
    const TDungeonsPractise& layer = *practice.DungeonsPractiseData;
    const quint32 id = quint32(layer.Identifier());
    // A layer whose practice has run out counts as free, even if the holder's identifier is still
    // set.
    const bool held = practice.Identifier1 != 0 && Left(practice.PracticeEndTime) > 0;
    // The later of the two protections counts: ends at 500 and 560 leave 30 at tick 530. A free
    // layer has none.
    const quint32 protectedFor =
        held ? Left(std::max(practice.FirstOccupyProtectEndTime, practice.AttackedProtectEndTime)) : 0;
    row.Show(u"TF_Name"_s, layer.CampaignName);
    row.Show(u"TF_Time"_s, held ? TGameUtil::fomatTime(Left(practice.PracticeEndTime)) : QString());
    const auto highest = Undertown().HistoricHighsCustomsData();
    const quint32 least = layer.LevelRangeArr.value(0).ToUInt(), most = layer.LevelRangeArr.value(1).ToUInt();
    const bool open = highest && quint32(highest->Identifier()) >= layer.NeedStageId;
    const bool fits = Level() >= least && Level() <= most;
    const bool mine = held && IsMine(practice);
    const TAction action = mine ? ACTION_Stop : held ? ACTION_Attack : ACTION_Occupy;
    // The player may stop his own practice whatever his level or remaining fights. To occupy or
    // attack he needs the required stage, a fitting level, no protection on the layer and
    // CheckLimitTimes.
    row.Button(
        u"Btn_Go"_s, mine || (open && fits && protectedFor == 0 && Undertown().CheckLimitTimes()),
        [this, id, action] { OnLayer(id, action); }, STRINGS_Actions[action]);
    DisplayNode* button = &row.Part<DisplayNode>(u"Btn_Go"_s);
    button->On<&TProcessorUndertownPractice::ButtonOnOver>(Pointer::RollOver, this);
    button->On<&TProcessorUndertownPractice::ButtonOnOut>(Pointer::RollOut, this);
    const auto stage = FindRow<TDungeonsBattle>(layer.NeedStageId);
    // Only one reason is given, and the missing stage comes before the unfitting level.
    const QString closed =
        !open && stage ? FORMAT_NeedsStage.Arg(stage->BossName)
        : !fits        ? FORMAT_Levels.Arg(THero::GetOnlyLevelStrByLevel(least), THero::GetOnlyLevelStrByLevel(most))
                       : QString();
    row.Show(u"TF_Holder"_s, held ? practice.UserName : closed.isEmpty() ? QString(STRING_Free) : closed);
    // A reason that keeps the player out goes before the protection time, and that before the
    // drops. The holder's name above takes the place of such a reason, so on a held layer it can
    // be read only in this hint.
    FHints[button] = !closed.isEmpty() ? closed
                     : protectedFor    ? FORMAT_Protected.Arg(TGameUtil::fomatSmallTime(protectedFor))
                                       : FORMAT_Drops.Arg(layer.DropDesc);
}

void TProcessorUndertownPractice::ButtonOnOver(const Event& event) { OnHint(FHints.value(event.CurrentTarget)); }

void TProcessorUndertownPractice::UpdateCount() {
    const TUndertownLogicData& undertown = Undertown();
    // Summed as signed 64-bit numbers, because the fights spent may exceed the others: 2 bought,
    // 10 by default and 13 spent make -1, which is shown as 0.
    const qint64 left = qint64(undertown.BuyCount) + undertown.DefaultCount() - undertown.CostCount;
    Show(u"TF_Count"_s, FORMAT_Fights.Arg(std::max<qint64>(0, left)));
}

void TProcessorUndertownPractice::UpdateRewardList() {
    const auto& drops = Undertown().UndertownRewardListDataVector;
    Show(u"TF_Drops"_s, FORMAT_Waiting.Arg(qint64(drops.size())));
    FDrops->Show(drops, [this](const TUIList::Row& row, qsizetype, const TUndertownRewardListData& drop) {
        row.Show(u"TF_Name"_s, drop.Name);
        row.Show(u"TF_Rewards"_s, ListOf(drop.AwardVect));
        // The time is copied into the callback because the press comes after this row function has
        // returned. It also tells the owner which drop is meant.
        row.Button(u"Btn_Take"_s, true, [this, time = drop.DiaoLuoTime] { OnTake(time); });
    });
}

// --- Log

void TProcessorUndertownFightingLog::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUndertownPanel::Construct(window, clip);
    FReports = Create<TUIFightReports>(this, In());
    In().Button<&TProcessorUndertownFightingLog::ButtonOnBack>(u"Btn_Back"_s);
}

void TProcessorUndertownFightingLog::SetData(const QList<TUndertownLog>& log) {
    QList<TFightReport> reports;
    for (const TUndertownLog& fight : log) {
        // STRINGS_Log must keep this order: attacked and won, attacked and lost, attacking and
        // won, attacking and lost. The name is escaped before it is put in, so that characters in
        // it are not read as markup.
        const Text text = STRINGS_Log[fight.Attacked ? (fight.Won ? 0 : 1) : (fight.Won ? 2 : 3)];
        reports +=
            {.Text = text.Arg(Markup::Escaped(fight.Name)), .Time = FightAge(fight.When), .ReportID = fight.ReportId};
    }
    FReports->UpdateReportInfo(reports);
}
