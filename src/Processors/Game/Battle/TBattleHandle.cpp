/*
 * Takes a battle from its announcement to its closing window. The report and the result may come
 * in either order; the methods that receive them store them and call Prepare, which decides from
 * FState, FBattleInfo and FknowRezult whether to load and show the battle, end it at once or wait.
 * SetVisible starts a timer that calls GiveUp if too little has come by then. The controls and
 * closing windows are built at the first ResourcesPerform_UIDispatch, noted in FInit, so code that
 * may run earlier has to check it.
 */
#include "Processors/Game/Battle/TBattleHandle.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/TBattleEmblems.h"
#include "Processors/Game/Battle/TBattleLostWindow.h"
#include "Processors/Game/Battle/TBattleResources.h"
#include "Processors/Game/Battle/TBattleResultWindow.h"
#include "Processors/Game/Battle/TBattleWinWindow.h"
#include "Processors/Game/Battle/TProcessorBattleLoading.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Utilities/TGameUtil.h"

using Battle::TRole;
using namespace CONST_BATTLE;
using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
constexpr Text CLASS_Skip = u"BTN_Skip", CLASS_SkipCopy = u"BTN_SkipCopy", CLASS_Speed = u"BTN_Speed",
               CLASS_Round = u"Mc_battle_Round";
constexpr qint32 Y_Round = 100, Y_Skip = STAGE_Height - 100, GAP_Speed = 8;
constexpr double EDGE_Width = 12;
constexpr qint64 TIME_Report = 15'000; // at most, until the server has said how it went

struct TInBattle {
    bool IsInBattle = false;
};
constexpr Single<TInBattle> SInBattle;

// The caller gets a plain pointer; it is the container that keeps the node alive, so the pointer
// is good only while the node stays in it.
template <class T> T* Add(DisplayContainer* container) {
    const auto node = Create<T>();
    container->AddChild(node);
    return node;
}

// In the middle of the screen.
TimelineClip* AddControl(DisplayContainer* screen, const QString& exported, double y) {
    const auto node = TUtilityReflection::CreateDisplayObjectInstance(exported);
    auto* clip = dynamic_cast<TimelineClip*>(node.Get());
    // The cast gives null for a missing class and for one that isn't a TimelineClip. Failing here
    // names the class, where a null control would only fail at its first use.
    if (!clip) throw Failure(u"The battle's module has no "_s + exported);
    clip->SetName(exported);
    clip->Move((STAGE_Width - clip->Width()) / 2, y);
    screen->AddChild(clip);
    return clip;
}
} // namespace

TBattleHandle::TBattleHandle() = default;
TBattleHandle::~TBattleHandle() = default;

bool TBattleHandle::IsInBattle() { return SInBattle->IsInBattle; }
void TBattleHandle::SetIsInBattle(bool inBattle) { SInBattle->IsInBattle = inBattle; }

void TBattleHandle::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    FPlace = Add<BitmapNode>(DisplayParent());
    // Add has put the picture on top of the parent's children; this moves it to just beneath the
    // battle.
    DisplayParent()->AddChildAt(FPlace, DisplayParent()->IndexOf(this));
    Graphics().BeginFill(Qt::black); // until there is a picture
    Graphics().DrawRect(0, 0, STAGE_Width, STAGE_Height);
    Graphics().EndFill();
    FEdges = Add<DisplayContainer>(this);
    // One bitmap lies 12 pixels to the upper left, the other 12 to the lower right. Added before
    // FBattleBg, they lie under it.
    for (const double aside : {-EDGE_Width, EDGE_Width}) Add<BitmapNode>(FEdges)->Move(aside, aside);
    FBattleBg = Add<BitmapNode>(this);
    FChgBattleBg = Add<BitmapNode>(this);
    // It lies over FBattleBg, so it has to start transparent for the picture below to be seen.
    FChgBattleBg->SetAlpha(0);
    FBgSprite = Add<DisplayContainer>(this);
    Add<BitmapNode>(FBgSprite);
    auto* down = Add<BitmapNode>(FBgSprite);
    // Flipped about its top edge and then moved down by the stage's height, so that its top edge
    // lies along the bottom of the stage and it mirrors the bitmap before it.
    down->SetScaleY(-1);
    down->SetY(STAGE_Height);
    FBgSprite->Move(-EDGE_Width, -EDGE_Width); // it reaches beyond the stage, too
    // Adds 12 pixels on each side: on a stage 1000 wide the factor is 1 + 24 / 1000 = 1.024, which
    // covers -12 to 1012.
    FBgSprite->SetScaleX(1 + 2 * EDGE_Width / STAGE_Width);
    FBgSprite->SetScaleY(1 + 2 * EDGE_Width / STAGE_Height);
    FLastLook = Add<BitmapNode>(this);
    FProcessorBattleLoading = Create<TProcessorBattleLoading>(this);
    FProcessorBattleLoading->OnLoadingCompleted = [this](auto*) { LoadResourcesEnd(); };
    FOverlayers = Create<TOverlayers>(Parent(), CONST_MODULES::MODULE_Battle);
    FOverlayers->IsMeOrOthers = false;
}

// What the server sends.

void TBattleHandle::PacketRegisterRoutines() {
    using T = TBattleHandle;
    FPacketRoutines.Register<&T::PacketPerform_SC_BattleStartReportData>(PACKETID_SC_Battle_StartReportDataReq, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_SingleBattleResult>(PACKETID_SC_SingleBattleResult, this);
}

void TBattleHandle::PacketPerform_SC_BattleStartReportData(TPacket& packet) {
    // A report that arrives while a battle is running is dropped, so that it can't replace the one
    // being shown.
    if (IsInBattle()) return;
    // Has to be worked out before ReadReport, which sets FState to Reported, so that the test for
    // Over would fail afterwards.
    const bool waits = FknowRezult && (Visible() || FState == Over); // for this: the result has overtaken it
    ReadReport(packet.Data());
    if (waits) Prepare();
}

// A battle whose report can't be read still ends with its result.
void TBattleHandle::ReadReport(ByteBuffer& data) {
    HideWindows();
    // Cleared before reading, so that a failure leaves null rather than the last battle's report.
    // Prepare takes null as having no more than the result.
    FBattleInfo = nullptr;
    if (FState != Playing) FState = Reported;
    const auto report = Create<TBattleInfo>();
    if (Guarded("Battle report", [&] { TUnstreamizerBattleRepot().Unstreamize(data, *report); })) FBattleInfo = report;
}

void TBattleHandle::PacketPerform_SC_SingleBattleResult(TPacket& packet) {
    if (ReadResult(packet.Data())) Prepare();
}

// False: there is none, or it isn't wanted.
bool TBattleHandle::ReadResult(ByteBuffer& data) {
    // While a battle runs, nothing is read at all. If the first number isn't 0, the outcome, the
    // reward and FknowRezult keep their values.
    if (IsInBattle() || data.Read<qint32>() != 0) return false;
    FIsWin = data.Read<qint8>() > 0;
    // The same object serves every battle, so what the last one gave has to go before the new
    // rewards are read.
    FReward.Clear();
    FUnstreamizerRewards.Unstreamize(data, FReward);
    // Only this type has more to read, so FStatus must already be that of the battle the result
    // belongs to.
    if (BattleType() == BattleType_MasterRoad) {
        if (const auto battle = FindRow<TMasterRoadBattle>(data.Read<quint32>())) {
            FMosterRoadResult.clear();
            for (qint16 left = data.Read<qint16>(); left > 0; --left)
                FMosterRoadResult += battle->Command(data.Read<qint32>()) + u'\n';
        }
    }
    // An assignment, not a comparison: it notes that the result is known and returns true.
    return FknowRezult = true;
}

// What the features say.

void TBattleHandle::SetStatusType(const TLobbyParameters::TBattleStatus& status) {
    FStatus = status;
    // The closing window's reward lines read this when they decide whether the privilege's share
    // counts.
    SLogicsCore->SevrinData()->RoleCurAtPosition = BattleType();
    ShowPlace();
    // That one begins with its result.
    if (CheckBattleSkip() || BattleType() != BattleType_KillHero) Prepare();
}

void TBattleHandle::SetBattlePacket(TPacket& packet) {
    // One packet holds both, the result first, and ReadReport goes on where ReadResult stopped. If
    // the result is refused, the report isn't read either.
    if (!ReadResult(packet.Data())) return;
    ReadReport(packet.Data());
    Prepare();
}

bool TBattleHandle::SetTestId(quint32 role) {
    const auto report = FSkillShow.MakeReport(role);
    if (!report) return false;
    FStatus.BattleType = BattleType_Arena;
    // There is no result to wait for, so this goes straight to CheckResources without Prepare.
    // Reported is the state that CheckResources turns into Prepared.
    FBattleInfo = report;
    FState = Reported;
    CheckResources();
    return true;
}

void TBattleHandle::SetGlobalboss(TGlobalboss* stage) { FGlobalboss = stage; }

void TBattleHandle::SetSceneBitmapData(Ref<Picture> scene) {
    // The filters go even when there is no new picture; the old picture then stays.
    SetBackgroundFilters({});
    if (!scene) return;
    // The size is read before the picture is moved away below. A picture 1040 wide on a stage of
    // 1000 is placed at -20 and reaches 20 pixels past each side.
    const QSize size = scene->Image().size(); // larger than the stage, which shakes
    FBattleBg->Move((STAGE_Width - size.width()) / 2, (STAGE_Height - size.height()) / 2);
    FBattleBg->SetPicture(std::move(scene));
}

void TBattleHandle::ChatOptionsSetup(TChatOptions& options) { options.ChatStatus = CONST_CHAT::MODE_None; }

void TBattleHandle::SetVisible(bool visible) {
    const bool shown = visible && !CheckBattleSkip();
    TProcessorGame::SetVisible(shown);
    if (FProcessorBattleLoading) FProcessorBattleLoading->SetVisible(shown);
    // The timer depends on visible, not on shown: a skipped battle stays unseen but still waits
    // for its result. Cancelling first keeps repeated calls from leaving two timers, and hiding
    // leaves none.
    Clock::Cancel(FWatch);
    if (visible) FWatch = Clock::After<&TBattleHandle::GiveUp>(TIME_Report, this);
}

bool TBattleHandle::Loading() const { return Visible() && FProcessorBattleLoading->Visible(); }

// Loading.

// Goes on with what has come: its result alone, or all that it takes to show the battle.
void TBattleHandle::Prepare() {
    // A battle that isn't skipped does nothing in this state. A skipped one goes on, as its result
    // alone can end it.
    if (FState == Left && !CheckBattleSkip()) return;
    // The result is enough if the battle is skipped or has no readable report. With a report and
    // no skip, the battle is loaded whether or not its result is known. Otherwise, as with a skip
    // but no result yet, nothing happens until the next call.
    if (FknowRezult && (CheckBattleSkip() || !FBattleInfo)) {
        FProcessorBattleLoading->EndLoading();
        OnEndBattle();
    } else if (FBattleInfo && !CheckBattleSkip()) {
        CheckResources();
    }
}

// The result alone shows as after a damaged report. Without it, the player is where he was.
void TBattleHandle::GiveUp() {
    // In the other states the battle has already been prepared, is playing or is over, and the
    // timer has nothing left to do.
    if (FState != Left && FState != Reported) return;
    FProcessorBattleLoading->EndLoading();
    FBattleInfo = nullptr;
    if (FknowRezult) return OnEndBattle();
    if (OnEffectText) OnEffectText(STRING_BATTLE::STRINGS_NotCome);
    // There was no result, so this may still hold the outcome of an earlier battle.
    FIsWin = false;
    TurnBack();
}

void TBattleHandle::CheckResources() {
    // Only Reported moves on, so a battle that is playing or over isn't set back.
    if (FState == Reported) FState = Prepared;
    ProcessorOnChangeBg(0);
    FProcessorBattleLoading->StartLoading();
    TBattleResources needed =
        TBattleResources::Of(*FBattleInfo, SLogicsCore->Character()->IsSkillShowTime ? &FSkillShow : nullptr);
    // Of gathers what the report calls for. Added to it are effects for every battle, one more for
    // city defence and replays, and the arena's background.
    needed.FSkillVect += EFFECT_BIGBLACK_ID;
    for (const quint32 effect : COMMON_EffectVect) needed.FSkillVect += effect;
    if (BattleType() == BattleType_CityDefend || BattleType() == BattleType_Replay)
        needed.FSkillVect += Effect_CITYDEFEND_BOOM;
    if (Rule().InArena()) needed.FBackgroundVect += BATTLE_ARENA_BackGround_ID;
    needed.Load();
    Load();
}

void TBattleHandle::ResourcesPerform_UIRequest() {
    // These don't depend on the report, so they are requested along with the module;
    // CheckResources sees to what a single battle needs.
    SResourcesCore->TexturesSwfBattle()->LoadPrimary(RESOURCE_Battle);
    for (const quint32 effect : {BATTLE_BIGBLACK_ID, BattlePetEffectId, Nija_Reincarnation_Effect_NotMain,
                                 TRole::EFFECT_Elements, TRole::EFFECT_ElementPlates, TRole::EFFECT_Turn})
        SResourcesCore->TexturesSwfSkill()->LoadPrimary(effect);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TBattleHandle::ResourcesPerform_UIDispatch() {
    // The exchange returns the old value, so this is true only at the first dispatch and the
    // controls are built once.
    const bool first = !std::exchange(FInit, true);
    if (first) ConstructControls();
    TProcessorGame::ResourcesPerform_UIDispatch();
    // The battle ended before its windows existed; now that they are built, the closing one can be
    // shown.
    if (first && FState == Over) ShowClosingWindow();
}

// Its looks can't be had: the player is told how it ended, and is where he was.
void TBattleHandle::ResourcesPerform_Idle() {
    // Such a battle has ended but still waits for windows that were to be built at the first
    // dispatch. Apart from that, only a battle still loading is given up here.
    const bool skipped = FState == Over && !FInit;
    if (!skipped && !Loading()) return;
    FProcessorBattleLoading->EndLoading();
    TurnBack();
}

void TBattleHandle::ConstructControls() {
    FButtonSkip = AddControl(this, CLASS_Skip, Y_Skip);
    FButtonSkip->OnPress<&TBattleHandle::ButtonSkipOnClick>(this);
    FButtonSkip->On<&TBattleHandle::ButtonSkipOnMove>(Pointer::Move, this);
    FButtonSkip->On<&TOverlayers::HideHint>(Pointer::Out, FOverlayers.Get());
    TGameUtil::setButtonMode(FButtonSkip, false);
    // Centred at the same height as the skip button and added after it, so it lies over it.
    FButtonSkipCopy = AddControl(this, CLASS_SkipCopy, Y_Skip);
    FButtonSkipCopy->OnPress<&TBattleHandle::ButtonSkipCopyOnClick>(this);
    TGameUtil::setButtonMode(FButtonSkipCopy, true);
    FButtonSpeed = AddControl(this, CLASS_Speed, Y_Skip);
    // AddControl has centred this one too, so it is moved beside the skip button: with that at 450
    // and 100 wide, it goes to 450 + 100 + 8 = 558.
    FButtonSpeed->SetX(FButtonSkip->X() + FButtonSkip->Width() + GAP_Speed);
    FButtonSpeed->OnPress<&TBattleHandle::ButtonSpeedOnClick>(this);
    TGameUtil::setButtonMode(FButtonSpeed, true);
    FOverlayers->HintOn(FButtonSpeed, STRING_BATTLE::STRINGS_Speed);
    FBattleRoundClass.initilization(AddControl(this, CLASS_Round, Y_Round));
    FOverlayers->Tools_Help(FBattleRoundClass.QuestionMark(), CONST_SYSTEMLANGUAGE::HELPTIPS_BattleRound_help);
    FEmblems = Create<TBattleEmblems>(this);

    FResultWindow = MakeWindow<TBattleResultWindow>(355, 206);
    FWinWindow = MakeWindow<TBattleWinWindow>(371, 273);
    FWinWindow->SlotsOnMove = [this](TInventory& item) { FOverlayers->ShowItem(item); };
    FWinWindow->TabooOnMove = [this](TabooDataCell& cell) { FOverlayers->ShowTaboo(&cell); };
    FWinWindow->SlotsOnOut = Bind<&TOverlayers::Hide>(FOverlayers.Get());
    FWinWindow->Setup();
    FLostWindow = MakeWindow<TBattleLostWindow>(355, 273);

    FUIWindowConfirmation = Create<TUIWindowConfirmation>(Parent());
    FUIWindowConfirmation->OnOK = [this](auto*) { ConfirmationOnOk(); };
    FUIWindowConfirmation->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FUIWindowConfirmation);
}

template <class Window> Ref<Window> TBattleHandle::MakeWindow(qint32 width, qint32 height) {
    const auto window = Create<Window>(Parent());
    DisplayContainer* below = DisplayParent();
    // Each window goes directly above the battle, so one made later lies beneath those made before
    // it.
    below->AddChildAt(window, below->IndexOf(this) + 1);
    // The size comes from the caller and isn't measured, so it has to be changed there if a
    // window's looks change.
    window->Move((STAGE_Width - width) / 2, (STAGE_Height - height) / 2);
    window->ClickCallBack = [this](auto*) { TurnBack(); };
    window->ReplayCallBack = [this](auto*) { Replay(); };
    window->HintOnMove = [this](const THint& hint) { FOverlayers->ShowHint(hint); };
    window->HintOnOut = Bind<&TOverlayers::HideHint>(FOverlayers.Get());
    return window;
}

void TBattleHandle::HideWindows() {
    // ReadReport may come here before the first dispatch, when the windows don't exist yet.
    if (!FInit) return;
    for (TBattleEndWindow* window : std::initializer_list<TBattleEndWindow*>{FResultWindow, FWinWindow, FLostWindow})
        window->SetVisible(false);
}
