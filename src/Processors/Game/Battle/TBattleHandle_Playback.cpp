/*
 * Plays a loaded battle and leads out of it again. LoadResourcesEnd takes a stage from the pool,
 * ties its callbacks to this screen and hands it the report. When the stage says that it is done,
 * CheckPlot may let the story speak first; OnEndBattle then gives the stage back and
 * ShowClosingWindow picks the window that fits the outcome. From there Replay goes round through
 * LoadResourcesEnd once more, and TurnBack leaves. FState follows this path from Playing to Over
 * to Left. A skill show opens no closing window and is left through ButtonSkipCopyOnClick.
 */
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "Platform/Tween.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"
#include "Processors/Game/Battle/TBattleEmblems.h"
#include "Processors/Game/Battle/TBattleHandle.h"
#include "Processors/Game/Battle/TBattleLostWindow.h"
#include "Processors/Game/Battle/TBattleResultWindow.h"
#include "Processors/Game/Battle/TBattleWinWindow.h"
#include "Processors/Game/Battle/TProcessorBattleLoading.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/TGameSpeed.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_BATTLE;

namespace {
constexpr double FADE_Background = 300;

void Fade(DisplayNode* node, double alpha) {
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(node, alpha, FADE_Background);
}
} // namespace

// The curtain asks on every frame, as soon as nothing is left to load.
void TBattleHandle::LoadResourcesEnd() {
    // A call may come too early, so nothing changes until the screen is visible, its resources are
    // there, the controls are made and a readable report exists. Replay passes through the same
    // test.
    if (!Visible() || !ResourcesReady() || !FInit || !FBattleInfo) return;
    FProcessorBattleLoading->EndLoading();
    // Gives back a stage that an earlier battle may have left behind, before GetBattleStage asks
    // the pool for one.
    ResetBattle();
    FLastLook->SetPicture(nullptr);
    // Set before the stage gets its commands: in any other state ConfirmationOnOk sends nothing
    // and LogicsPerform leaves the effects standing.
    FState = Playing;
    FIsCardAsked = false;
    // A skill show has no rounds to count and nothing to pay for, so one button that simply leaves
    // replaces the skip button and the round number.
    const bool show = SLogicsCore->Character()->IsSkillShowTime;
    FButtonSkip->SetVisible(!show);
    FBattleRoundClass.Clip()->SetVisible(!show);
    FButtonSkipCopy->SetVisible(show);
    SetupSkip();
    ShowSpeed();
    FButtonSpeed->SetVisible(true);
    FEmblems->CheckEmblemInfo(*FBattleInfo);
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_SOUND, Rule().Music(), qint32(FStatus.Identifier), true);

    FBattleStage = GetBattleStage();
    AddChildAt(FBattleStage, IndexOf(FButtonSkip)); // large fighters don't cover the buttons
    AddChild(FProcessorBattleLoading);              // it stays in front
    // One that can't be played is over.
    if (!Guarded("Battle", [this] { FBattleStage->CreditCommandList(FBattleInfo); })) EndBattle();
}

// A stage from the pool may have served another battle, so its callbacks are set anew each time.
// They hold this screen and the present FOverlayers object, which must therefore exist by now and
// stay the same while the stage is in use.
TBattleStage* TBattleHandle::GetBattleStage() {
    TBattleStage* stage = FPoolBattleStages.GetBattleStage(this);
    stage->CriticalUI = [this] { TEffectControl::MakeCritical(this); };
    stage->OnChangeBg = [this](auto*, qint32 background) { ProcessorOnChangeBg(background); };
    // Switching on sets the whole filter list and switching off sets an empty one. This effect and
    // the red one below therefore don't add up: the later call decides.
    stage->OnAntiColorBlackWhiteBg = [this](auto*, bool on) {
        if (on)
            SetBackgroundFilters(
                {TGameUtil::GetFilter(TGameUtil::AntiColorFilters), TGameUtil::GetFilter(TGameUtil::rBlackFilters)});
        else SetBackgroundFilters({});
    };
    stage->OnRedAntiColorBg = [this](auto*, bool on) {
        if (on)
            SetBackgroundFilters(
                {TGameUtil::GetFilter(TGameUtil::rBlackFilters), TGameUtil::GetFilter(TGameUtil::RedAntiColorFilters)});
        else SetBackgroundFilters({});
    };
    // The battle isn't closed here directly, because the story may have to come between the last
    // blow and the closing window.
    stage->OnEndBattle = [this](auto*) { CheckPlot(); };
    stage->HintOnMove = [this](auto*, THint* hint) { FOverlayers->ShowHint(*hint); };
    stage->HintOnOut = [this](auto*) { FOverlayers->HideHint(); };
    stage->SoulOnOver = [this](TSoulArray* formation, const QString& pet) {
        FOverlayers->ShowSoulFormation(formation, pet);
    };
    stage->SoulOnOut = Bind<&TOverlayers::Hide>(FOverlayers.Get());
    stage->SetTrunNumber = [this](qint32 turn) { FBattleRoundClass.SetNumber(turn); };
    stage->NegotiateBrforeBattle = Bind<&TBattleHandle::NegotiateBrforeBattleF>(this);
    return stage;
}

// Effects advance only while a battle is played. Emblems and background are still refreshed
// afterwards, since they can be seen behind the closing window.
void TBattleHandle::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    if (!Visible() || !FInit) return;
    if (FState == Playing) {
        TEffectControl::UpdataRoleEffect();
        TEffectControl::UpdataPublicEffect();
        TEffectControl::UpdataSpecialChainEffect();
    }
    FEmblems->Update();
    ShowBgSprite();
}

void TBattleHandle::ButtonSpeedOnClick() {
    // Goes round from 1 to the maximum: with a maximum of 3, speed 1 gives 1 % 3 + 1 = 2, 2 gives
    // 3, and 3 gives 0 + 1 = 1. The value lives in SGameSpeed, so it outlasts the battle.
    SGameSpeed->DefinirVelocidade(SGameSpeed->Velocidade() % TGameSpeed::VELOCIDADE_Maxima + 1);
    ShowSpeed();
}

void TBattleHandle::ShowSpeed() {
    FButtonSpeed->PartAs<TextField>(u"TF_Speed"_s)->SetText(u"%1×"_s.arg(SGameSpeed->Velocidade()));
}

// The background.

void TBattleHandle::ShowBgSprite() {
    // The first two children of FBgSprite must be bitmaps, or the cast to a reference throws. The
    // picture is made on the first call only, and both bands share it.
    auto& up = dynamic_cast<BitmapNode&>(*FBgSprite->ChildAt(0));
    if (!up.GetPicture()) {
        const QString band = STRING_COMMON::COMMON_ResKey + QString::number(BATTLE_BIGBLACK_ID) + u"_0"_s;
        up.SetPicture(TUtilityReflection::CreatePictureInstance(band));
        dynamic_cast<BitmapNode&>(*FBgSprite->ChildAt(1)).SetPicture(up.GetPicture());
    }
    const auto show = [](BitmapNode* bitmap, quint32 background) {
        TGameUtil::ShowImageByID(TGameUtil::Type_BackgroundIcon, bitmap, CONST_MODULES::MODULE_Battle, background);
    };
    // With 0 nothing is requested, so FChgBattleBg keeps its last picture while it fades out.
    if (FNewBgId) show(FChgBattleBg, FNewBgId);
    if (Rule().InArena()) show(FBattleBg, BATTLE_ARENA_BackGround_ID);
    // Any offset from 0, 0 counts as shaking. The screen has to rest at the origin, or the edges
    // would show all the time.
    const bool shakes = X() != 0 || Y() != 0;
    FEdges->SetVisible(shakes);
    for (const auto& edge : FEdges->Children())
        dynamic_cast<BitmapNode&>(*edge).SetPicture(shakes ? FBattleBg->GetPicture() : nullptr);
}

// Crossfades the two backgrounds: an id other than 0 brings FChgBattleBg in and takes FBattleBg
// out, and 0 does the reverse. The picture itself is set by ShowBgSprite on a later frame.
void TBattleHandle::ProcessorOnChangeBg(qint32 background) {
    FNewBgId = quint32(background);
    Fade(FChgBattleBg, background ? 1 : 0);
    Fade(FBattleBg, background ? 0 : 1);
}

void TBattleHandle::SetBackgroundFilters(QList<Ref<const Filter>> filters) {
    FBattleBg->SetFilters(filters);
    FBgSprite->SetFilters(filters);
}

// The end.

void TBattleHandle::EndBattle() {
    // There is no stage before play and after ResetBattle; a call then does nothing.
    if (FBattleStage) FBattleStage->ButtonSkipOnClick();
}

void TBattleHandle::ResetBattle() {
    if (FUIWindowConfirmation) FUIWindowConfirmation->SetVisible(false); // there is nothing left to skip
    // The field is emptied before the stage goes back to the pool, so a second call can't return
    // the same stage twice.
    if (TBattleStage* stage = std::exchange(FBattleStage, nullptr)) FPoolBattleStages.SaveBattleStage(stage);
}

// The story may go on after the last fight of a stage.
void TBattleHandle::CheckPlot() {
    FUIWindowConfirmation->SetVisible(false);
    // A count of 1 or 0 means that no further group follows this one. With 2 left, the battle goes
    // straight to its end.
    const bool last = BattleType() == BattleType_Nodal && FIsWin && FMonsterCount <= 1;
    if (!last || !ProcessorCheckPlot || SLogicsCore->Character()->IsSkillShowTime) return OnEndBattle();
    // OnEndBattle is handed over as the continuation. Until the story calls it, this function
    // leaves the state at Playing and the stage in place.
    ProcessorCheckPlot(CONST_PLOT::PLOT_TYPE_Nodal, CONST_PLOT::PLOT_POS_FightEnd, FStatus.Identifier,
                       Bind<&TBattleHandle::OnEndBattle>(this));
}

void TBattleHandle::OnEndBattle() {
    FState = Over;
    SetBackgroundFilters({});
    FOverlayers->Hide();
    // The last look has to be drawn before ResetBattle, which gives the stage away and clears the
    // pointer. Commands that are still in the list mean that the fight was cut short, and then no
    // picture is taken.
    if (FBattleStage && FBattleStage->CommandList().empty()) // it was not skipped
        FLastLook->SetPicture(Create<Picture>(
            DrawToImage(FBattleStage->BattleFiled(), {CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height})));
    ResetBattle();
    if (!SLogicsCore->Character()->IsSkillShowTime) ShowClosingWindow();
}

void TBattleHandle::ShowClosingWindow() {
    if (!FInit) return Load(); // it was skipped, and there was none before it
    FButtonSkip->SetVisible(false);
    FButtonSpeed->SetVisible(false);
    FBattleRoundClass.Clip()->SetVisible(false);
    // A replay needs a report to play and a real battle type, and isn't offered to a player who
    // has chosen to skip such battles.
    const bool replay = FBattleInfo && BattleType() != 0 && !CheckBattleSkip();
    const qint32 score = BattleType() == BattleType_GlobalBattle ? FGlobalBattleScore : 0;
    FWinWindow->SetScore(score); // the one that isn't shown would keep the last
    FResultWindow->SetScore(score);
    // Three outcomes are told apart. A win with items, or any win over a global boss, gets
    // FWinWindow. A win without items, or a defeat that still yielded something, gets
    // FResultWindow. A defeat with nothing gets FLostWindow.
    if (FIsWin && (!FReward.ItemIDs().isEmpty() || BattleType() == BattleType_GlobalBoss)) {
        FWinWindow->SetGlobalboss(FGlobalboss);
        FWinWindow->SetVisible(true);
        FWinWindow->SetWindow(FReward, BattleType(), replay, FStatus.AutoBattle);
    } else if (FIsWin || FReward.Count()) {
        FResultWindow->SetVisible(true);
        FResultWindow->SetWindow(FReward, FIsWin, replay, FStatus.AutoBattle, Rule().IsShared());
        // The same window serves wins and defeats, so a win passes an empty list to replace the
        // tips of an earlier defeat.
        FResultWindow->SetLostShowData(FIsWin ? QList<quint32>() : GetShowData());
    } else {
        FLostWindow->SetVisible(true);
        FLostWindow->SetWindow(BattleType() == BattleType_MasterRoad ? FMosterRoadResult
                                                                     : QString(STRING_BATTLE::STRINGS_BattleLost),
                               replay, FStatus.AutoBattle);
        FLostWindow->SetLostShowData(GetShowData());
    }
}

// Tips for the loser, each from a level on.
QList<quint32> TBattleHandle::GetShowData() const {
    QList<quint32> tips;
    if (!Rule().DefeatTips) return tips;
    // A tip is a pair of id and lowest level: [7, 30] gives tip 7 at level 30 and is left out at
    // 29. The list is held in a variable of the loop because `tip` refers into it.
    for (const Value list = ConfigValueOrNone(Rule().DefeatTips); const Value& tip : list.AsList())
        if (tip[1].ToUInt() <= SLogicsCore->Character()->GetMainLevelCopy()) tips += tip[0].ToUInt();
    return tips;
}

// Plays the same report again. Effects that remain are removed and the report's totals and data
// are restored before LoadResourcesEnd hands it to a stage. After UnLoadResources there is no
// report, and nothing happens.
void TBattleHandle::Replay() {
    if (!FBattleInfo) return;
    TEffectControl::RemoveAllEffect();
    TEffectControl::RemoveAllSpecialChainEffect();
    FBattleInfo->ResetTotalHp();
    FBattleInfo->FillData();
    ProcessorOnChangeBg(0); // a skill may have switched it when the battle was skipped
    LoadResourcesEnd();
}

// The way back.

void TBattleHandle::TurnBack() {
    // UnLoadResources empties FStatus further down, so the type and the outcome are copied while
    // they still belong to this battle.
    const qint32 battleType = BattleType();
    const bool won = FIsWin;
    FBattleRoundClass.Reset();
    FPlace->SetPicture(nullptr);
    FLastLook->SetPicture(nullptr);
    FState = Left;
    FknowRezult = false;
    if (OnQuit) OnQuit(battleType, won);
    if (OnTurnBack) {
        OnTurnBack(battleType, won, qint32(FStatus.Identifier));
        // A won BattleType_KillHero is unloaded here, while a lost one keeps its pictures and its
        // report.
        if (!TBattleRule::Of(battleType).KeepsScene(won)) UnLoadResources();
    }
    if (battleType == BattleType_GlobalBattle) FGlobalBattleScore = 0;
    SResourcesCore->PerformAutoReleaseResources(CONST_MODULES::MODULE_Battle);
    SetIsInBattle(false);
}

// The player has seen enough of a skill.
void TBattleHandle::ButtonSkipCopyOnClick() {
    if (!SLogicsCore->Character()->IsSkillShowTime) return;
    FBattleRoundClass.Reset();
    // The order matters: the stage ends while it still has its battle, OnQuit reads FStatus before
    // UnLoadResources empties it, and IsSkillShowTime falls last. Should CheckPlot and OnEndBattle
    // run meanwhile, they still see a show and bring up neither story nor closing window.
    EndBattle();
    if (OnQuit) OnQuit(BattleType(), FIsWin);
    UnLoadResources();
    SResourcesCore->PerformAutoReleaseResources(CONST_MODULES::MODULE_Battle);
    SetIsInBattle(false);
    SLogicsCore->Character()->IsSkillShowTime = false;
}

// Drops what belongs to one battle and keeps the controls, so FInit stays true for the next.
// FEmblems may be null, as this can be called before any battle was shown.
void TBattleHandle::UnLoadResources() {
    TEffectControl::RemoveAllEffect();
    FBattleBg->SetPicture(nullptr);
    FChgBattleBg->SetPicture(nullptr);
    if (FEmblems) FEmblems->Clear();
    FStatus = {};
    FBattleInfo = nullptr;
    FState = Left;
}
