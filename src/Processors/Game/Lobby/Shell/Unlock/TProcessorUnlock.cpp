/*
 * Opens the lobby's features and announces those that have a button. An unlock goes from Unlock to
 * Unlocking when its condition is met, and to Unlocked in Open. LogicsPerform drives this: it
 * marks what is met and, when nothing else is going on in the main city, lets AnnounceNext open
 * and show. The panel fades in and out, then the icon flies to its button and Landed clears up.
 * FIsStartStep is set during all of that, and FIsUnlockResidual says whether checks are still
 * needed.
 */
#include "Processors/Game/Lobby/Shell/Unlock/TProcessorUnlock.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Streamization/Unlocks/TUnstreamizerUnlocks.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Unlocks/TUnlocks.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"
#include "Processors/Game/Windows/TUIWindow.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 TEXTURESID_UNLOCK = 0x02000000;
// One announcement takes 250 + 1000 + 350 + 750 = 2350 ms, so three take about 7 seconds.
constexpr double TIME_FadeIn = 250, TIME_Hold = 1000, TIME_FadeOut = 350, TIME_Flight = 750;
constexpr qint32 PLOT_MODE_None = 0;
constexpr double X_Button = -9;    // a button of the bars is wider than the medals that the panel is made for
constexpr qint64 MOST_Waiting = 3; // some seven seconds
} // namespace

void TProcessorUnlock::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorUnlock::CheckUnlockShortcutsState>(this);
    SetLooks(TEXTURESID_UNLOCK, u"MC_Unlock"_s);
    SetVisible(false);
    SetTakesPointer(false);
    Stage::Main().On<&TProcessorUnlock::StageOnClick>(Pointer::Click, this);
    Load();
}

// From the table of configuration, which comes with the first tables and not before.
void TProcessorUnlock::ReadUnlocks() {
    // Filled once only. Both the looks and the news of a level call this, so it doesn't matter
    // which comes first.
    if (SLogicsCore->Unlocks()->Count() == 0) TUnstreamizerUnlocks().Unstreamize(*SLogicsCore->Unlocks());
}

void TProcessorUnlock::SkinDispatch(const Skin& skin) {
    ReadUnlocks();
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Part(u"MC_SubstrateActivity"_s, FMountPoint);
}

bool TProcessorUnlock::IsMet(const TUnlock& unlock) {
    const TCharacter& character = *SLogicsCore->Character();
    switch (unlock.UnlockCondition) {
    case TUnlock::UNLOCK_Condition_Unlocked:
        return true;
    case TUnlock::UNLOCK_Condition_Quest:
        return bool(character.MainQuestComplete.GetQuestByIdentifier(unlock.UnlockValue));
    case TUnlock::UNLOCK_Condition_Level:
        return character.GetMainLevel() >= unlock.UnlockValue;
    // An unknown condition is never met, so its feature stays closed.
    default:
        return false;
    }
}

void TProcessorUnlock::CheckUnlockShortcutsState() {
    ReadUnlocks();
    // Set before the check, which may return early and leave it standing; LogicsPerform then goes
    // on with the rest.
    FIsUnlockResidual = true;
    CheckShortcutsUnlockState();
    // Only after the first check: what the player already had opens silently, what follows is
    // announced.
    FIsFirst = false;
    SLobbyNews->Buttons.Tell();
}

// The first time all that are met; later one at a time, which then waits for its announcement.
void TProcessorUnlock::CheckShortcutsUnlockState() {
    const auto unlocks = SLogicsCore->Unlocks();
    bool waits = false;
    for (qint32 i = 0; i < unlocks->Count(); ++i) {
        TUnlock& unlock = *unlocks->GetUnlockByIndex(i);
        if (unlock.State() == TUnlock::UNLOCKSTATE_Unlocked) continue;
        waits = true;
        if (unlock.State() != TUnlock::UNLOCKSTATE_Unlock || !IsMet(unlock)) continue;
        unlock.UnlockState = FIsFirst ? TUnlock::UNLOCKSTATE_Unlocked : TUnlock::UNLOCKSTATE_Unlocking;
        // Returns without touching FIsUnlockResidual, so the next LogicsPerform takes the next
        // one. Three met at once are marked in three calls.
        if (!FIsFirst) return;
    }
    // False only when every unlock was found open already. One whose condition isn't met keeps the
    // checks going, which is how a completed quest is noticed without news of a level.
    FIsUnlockResidual = waits;
}

void TProcessorUnlock::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    if (!ResourcesReady()) return;
    // Stands before the obstacles below, so that unlocks are marked even while none can be
    // announced.
    if (FIsUnlockResidual) CheckShortcutsUnlockState();
    if (FIsStartStep || SlowMovingAnyResource::Shows() || BattleQueryActive() ||
        SLogicsCore->Character()->RoleSencePosition != CONST_COMMON::SCENEPOSITION_MAINCITY ||
        SLogicsCore->PlayPlotState() != PLOT_MODE_None)
        return;
    AnnounceNext();
    // The other announcer gets its turn only if no panel was started here, so the two never start
    // together.
    if (!FIsStartStep) SlowMovingAnyResource::TakeTurn();
}

// One whose button doesn't show opens without an announcement. After several levels at once only the last are
// announced.
void TProcessorUnlock::AnnounceNext() {
    const auto unlocks = SLogicsCore->Unlocks();
    // Counted beforehand, because Open takes each one out of this state.
    auto waiting = std::ranges::count(*unlocks, TUnlock::UNLOCKSTATE_Unlocking, &TUnlock::State);
    for (qint32 i = 0; i < unlocks->Count(); ++i) {
        TUnlock& unlock = *unlocks->GetUnlockByIndex(i);
        if (unlock.State() != TUnlock::UNLOCKSTATE_Unlocking) continue;
        DisplayNode* const button = Open(unlock);
        // With five waiting, the count is 5, 4, 3: the first two open quietly and the third is
        // announced. The last two follow in later calls. Those without a button count as well.
        const bool isLast = waiting-- <= MOST_Waiting;
        if (!button) continue;
        if (isLast) return Announce(unlock, button);
        SLobbyNews->Unlocked.Tell(unlock.Position, unlock.Localtion);
    }
}

DisplayNode* TProcessorUnlock::Open(TUnlock& unlock) {
    unlock.UnlockState = TUnlock::UNLOCKSTATE_Unlocked;
    // After the state is set and before the button is asked for, so that listeners to Buttons
    // already find the feature open.
    SLobbyNews->Buttons.Tell();
    const bool announced = unlock.Position == POSITION_Activity || unlock.Position == POSITION_Function;
    const auto bars = Feature<TProcessorShortcuts>();
    // Null means that there is nothing to fly to; the feature is open all the same.
    return announced && bars ? bars->Button(unlock.Position, unlock.Localtion) : nullptr;
}

// He has something else to do: the rest opens at once. After many levels he would wait for minutes.
void TProcessorUnlock::StageOnClick() {
    // Clicks count only while an announcement runs, and not within TIME_Read of its start.
    if (!FIsStartStep || Clock::Now() < FSince + TUIWindow::TIME_Read) return;
    FMotion->Halt();
    // Does the clearing up that the halted motion would have led to, whether the panel or the
    // flight was running.
    Landed();
    const auto unlocks = SLogicsCore->Unlocks();
    for (qint32 i = 0; i < unlocks->Count(); ++i) {
        TUnlock& unlock = *unlocks->GetUnlockByIndex(i);
        // Takes in those that are met but not yet marked. The order of the tests matters: Open
        // changes the state and must run only if the condition is met.
        if (unlock.State() != TUnlock::UNLOCKSTATE_Unlocked && IsMet(unlock) && Open(unlock))
            SLobbyNews->Unlocked.Tell(unlock.Position, unlock.Localtion);
    }
}

void TProcessorUnlock::Announce(const TUnlock& unlock, DisplayNode* button) {
    const Text look = unlock.Position == POSITION_Function ? RESOURCE_ClassName_Function_Btns[unlock.Localtion]
                                                           : RESOURCE_ClassName_Activity_Btns[unlock.Localtion];
    FIcon = TUtilityReflection::CreateDisplayObjectInstance(look);
    // Nothing has been set up yet, and Open has already marked the feature, so it isn't tried
    // again.
    if (!FIcon) return;
    FIsStartStep = true;
    FSince = Clock::Now();
    FPosition = unlock.Position;
    FType = unlock.Localtion;
    FButton = button;
    // Hidden until the icon arrives; Landed makes it visible again.
    if (button->Name() == look) button->SetAlpha(0); // not the one behind which it is folded away
    FDesc->SetText(unlock.Desc);
    FIcon->Move(X_Button, 0);
    FMountPoint->AddChild(FIcon);
    FClip->SetAlpha(0);
    SetVisible(true);
    // Landed undoes this, so each way out of an announcement has to pass through there.
    BarrierActuate(this);

    const auto fade = [this](double alpha, double time) {
        const auto tween = Create<Tween>(time);
        tween->To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(FClip.Get(), alpha);
        return tween;
    };
    const auto sequence = Create<MotionSequence>();
    sequence->Append(fade(1, TIME_FadeIn));
    // Fades to the value it already has, which serves as a pause.
    sequence->Append(fade(1, TIME_Hold));
    sequence->Append(fade(0, TIME_FadeOut));
    sequence->OnEnd = Bind<&TProcessorUnlock::TakeOff>(this);
    sequence->Start();
    // Kept so that StageOnClick can halt whichever part is running; TakeOff puts the flight in its
    // place.
    FMotion = sequence;
}

void TProcessorUnlock::TakeOff() {
    const QPointF from = FMountPoint->ToStage({X_Button, 0});
    const QPointF to = FButton ? FButton->ToStage({0, 0}) : from;
    // The clip has faded to 0 and would hide the icon, so it moves out of the clip to this
    // component. The stage's coordinates then serve as its own, which needs this component to
    // stand at the stage's origin.
    AddChild(FIcon);
    FIcon->Move(from.x(), from.y());
    const auto flight = Create<Tween>(TIME_Flight, Curves::CubicOut);
    flight->To<&DisplayNode::X, &DisplayNode::SetX>(FIcon.Get(), to.x());
    flight->To<&DisplayNode::Y, &DisplayNode::SetY>(FIcon.Get(), to.y());
    flight->OnEnd = Bind<&TProcessorUnlock::Landed>(this);
    flight->Start();
    FMotion = flight;
}

void TProcessorUnlock::Landed() {
    BarrierDeactuate(this);
    SetVisible(false);
    if (FButton) FButton->SetAlpha(1);
    FIcon->RemoveFromParent();
    FIcon = nullptr;
    FIsStartStep = false;
    // Told last, when the button shows again and FIsStartStep is cleared, so that listeners find
    // the announcement finished.
    SLobbyNews->Unlocked.Tell(FPosition, FType);
}
