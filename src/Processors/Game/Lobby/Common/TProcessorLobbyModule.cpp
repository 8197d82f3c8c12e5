/*
 * Takes a plate or window from the first request to its closing, and passes its wishes on to the
 * lobby's services. Mount opens it at once if the interface is loaded; otherwise it counts a
 * waiting opening and generates an affair that pends until loading is done. Both ways end in
 * OpenNow, which hands over the arguments and then asks the server. FMountsWaiting ties them
 * together: closing sets it to zero, and a late affair then opens nothing. Services that the lobby
 * hasn't set are skipped.
 */
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_SIGNAL.h"

namespace {
// Of a row of the table of errors.
constexpr qint32 TYPE_EFFECTTEXT = 1, TYPE_DIALOGMSG = 2;

void PendWhile(TAffair& affair, bool waits) {
    affair.SetPostProcess(waits ? TAffair::POSTPROCESS_Pend : TAffair::POSTPROCESS_Remove);
}
} // namespace

void TProcessorLobbyModule::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    FParameters = parameters;
    FQuestions.OnRefused = Bind<&TProcessorLobbyModule::EffectGenerateTextByErrorCode>(this);
    // What he sees is as uncertain as on a new day. A server that always leaves out one of several answers is asked
    // once a minute, not again and again.
    FQuestions.OnLost = [next = qint64(0)]() mutable {
        // The time is kept in the closure, so each module has its own. It limits how often this
        // module tells, but the news itself reaches all that listen to Day.
        if (Clock::Now() < next) return;
        next = Clock::Now() + TQuestions::TIME_Late;
        SLobbyNews->Day.Tell();
    };
    TProcessorGame::Construct(parent);
    SLobbyNews->Day.Hear<&TProcessorLobbyModule::DayBegins>(this);
}

void TProcessorLobbyModule::AffairRegisterRoutines() {
    TProcessorGame::AffairRegisterRoutines();
    FAffairRoutines.Register<&TProcessorLobbyModule::AffairPerform_TimingWaitBattleActive>(
        AFFAIRID_TimingWaitBattleActive, this);
    FAffairRoutines.Register<&TProcessorLobbyModule::AffairPerform_TimingWaitBattleLoading>(
        AFFAIRID_TimingWaitBattleLoading, this);
    FAffairRoutines.Register<&TProcessorLobbyModule::AffairPerform_TimingWaitResourcesLoading>(
        AFFAIRID_TimingWaitResourcesLoading, this);
}

void TProcessorLobbyModule::AffairPerform_TimingWaitBattleActive(TAffair& affair) {
    PendWhile(affair, BattleQueryActive());
}
void TProcessorLobbyModule::AffairPerform_TimingWaitBattleLoading(TAffair& affair) {
    PendWhile(affair, BattleQueryLoading());
}

void TProcessorLobbyModule::Mount(const QByteArray& arguments) {
    Stage::Main().ClickCounts(); // a double click's second half isn't for what it has opened
    SetVisible(true);
    // A repeated call without arguments keeps those of an opening that still waits.
    if (!arguments.isEmpty()) FMountArguments = arguments;
    if (FIsResourcesLoadCompleted) return OpenNow();
    // The count and the affair go together: each waiting call adds one of both, and each affair
    // that opens takes one off.
    ++FMountsWaiting;
    FAffairGenerator->Generate(AFFAIRID_TimingWaitResourcesLoading);
    // Only an idle module, or one whose resources are ready, goes on to Load; a load under way
    // isn't started twice.
    if (!ResourcesReady() && ResourcesState() != RESOURCESSTATE_Idle) return; // on its way
    Load();
    MountLoad();
}

void TProcessorLobbyModule::AffairPerform_TimingWaitResourcesLoading(TAffair& affair) {
    PendWhile(affair, !FIsResourcesLoadCompleted);
    if (auto* plate = dynamic_cast<TProcessorLobbyPlate*>(this);
        plate && MountWaits() && ResourcesState() == RESOURCESSTATE_Idle) { // it couldn't be built: home, not nowhere
        affair.SetPostProcess(TAffair::POSTPROCESS_Remove);
        // Cancelled before the dialog, so that the affairs of repeated openings find nothing
        // waiting and don't bring it up again.
        MountCancel();
        return plate->BackTownDialog();
    }
    if (!FIsResourcesLoadCompleted || FMountsWaiting == 0) return; // it was closed meanwhile
    // Lowered before OpenNow, which reads the count to see whether further openings still need the
    // arguments.
    --FMountsWaiting;
    OpenNow();
}

void TProcessorLobbyModule::OpenNow() {
    // Two calls before loading is done make the count 2. The first affair lowers it to 1 and
    // copies the arguments; the second lowers it to 0 and takes them away, so that a later opening
    // doesn't start from old ones.
    ByteBuffer arguments(FMountsWaiting > 0 ? FMountArguments : std::exchange(FMountArguments, {}));
    MountPerform(arguments);
    // An override of MountPerform may have closed it again, and then there is nothing to ask for.
    if (Visible()) AskServer();
}

void TProcessorLobbyModule::DayBegins() {
    // This comes before the question whether to ask now: one that is in a battle at the change of
    // day is still let in anew at its next opening. An open one that doesn't count by the day
    // keeps its flag.
    if (EntersEachDay || !Visible()) FIsInit = false;
    if (FPurchase) FPurchase->Hide(); // the price was yesterday's
    if (!AsksEachDay()) return;
    // A whole new opening, since MountPerform is where a module with FIsInit false asks to be let
    // in.
    if (EntersEachDay && Visible()) Mount();
    else AskServer();
}

bool TProcessorLobbyModule::AsksEachDay() const {
    return Visible() && IsResourcesLoadCompleted() && !BattleQueryActive();
}

void TProcessorLobbyModule::MountPerform(ByteBuffer&) {
    if (PlaysTransition) Call(&TLobbyParameters::OnEffectTransition);
    ProcessorResize();
}

void TProcessorLobbyModule::MountCancel() {
    // Affairs already generated can't open anything after this, even when loading completes.
    FMountsWaiting = 0;
    FMountArguments.clear();
}

void TProcessorLobbyModule::Unmount() {
    SetVisible(false);
    MountCancel();
    // The members are tested directly because Overlayers() and Purchase() would create what is
    // only to be hidden.
    if (FOverlayers) FOverlayers->Hide();
    if (FPurchase) FPurchase->Hide();
    FAsk.Hide();
    if (FModuleID != 0) SResourcesCore->PerformAutoReleaseResources(FModuleID);
}

void TProcessorLobbyModule::SetLooks(quint32 module, const QString& className) {
    FLooksModule = module;
    FLooks = className;
}

void TProcessorLobbyModule::ResourcesPerform_UIRequest() {
    // If the class is already known, its module needn't be loaded again.
    if (!FLooks.isEmpty() && !TUtilityReflection::GetClass(FLooks))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(FLooksModule);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TProcessorLobbyModule::ResourcesPerform_UIDispatch() {
    if (!FLooks.isEmpty()) {
        const Ref<DisplayNode> clip = TUtilityReflection::CreateDisplayObjectInstance(FLooks);
        if (!clip) throw Failure(u"No module has the class "_s + FLooks);
        if (FClip) FClip->RemoveFromParent(); // of an attempt that failed
        // The cast to a reference throws std::bad_cast if the class isn't a container, so no null
        // clip gets any further.
        FClip = &dynamic_cast<DisplayContainer&>(*clip);
        ComponentBoundsCenter(FClip, FClip->Width(), FClip->Height());
        AddChild(FClip);
        SkinDispatch({FClip, this});
    }
    TProcessorGame::ResourcesPerform_UIDispatch();
}

void TProcessorLobbyModule::ComponentBoundsCenter(DisplayNode* component, double width, double height) const {
    // Rounded down to whole pixels: on a stage 1000 wide, a width of 701 gives 149.5 and so 149.
    // Something wider than the stage gets a negative position and overhangs on both sides.
    component->Move(std::floor((CONST_COMMON::STAGE_Width - width) / 2),
                    std::floor((CONST_COMMON::STAGE_Height - height) / 2));
}

TOverlayers& TProcessorLobbyModule::Overlayers() {
    // Made on first use and given FModuleID only then, so SetUIModuleID has to come before the
    // first tooltip.
    if (!FOverlayers) FOverlayers = Create<TOverlayers>(Parent(), FModuleID);
    return *FOverlayers;
}

TUIPurchase& TProcessorLobbyModule::Purchase() {
    if (!FPurchase) {
        // Constructed with the parent, not with this module, which is why Unmount and DayBegins
        // hide it themselves.
        FPurchase = Create<TUIPurchase>(Parent());
        FPurchase->Perform_UIDispatch();
    }
    return *FPurchase;
}

void TProcessorLobbyModule::Pay(const TPurchase& purchase, std::function<void()> paid) {
    Purchase().Buy(purchase, std::move(paid));
}

void TProcessorLobbyModule::Ask(const QString& question, std::function<void()> agreed, bool markedUp) {
    FAsk.Ask(Parent(), question, std::move(agreed), markedUp);
}

void TProcessorLobbyModule::ProcessorOnShowHtmlText(const QString& text) {
    THint hint;
    // Works on a copy, since replace changes the string in place. "&zt;B&yt;" becomes "<B>".
    hint.SetContent(QString(text).replace(u"&zt;"_s, u"<"_s).replace(u"&yt;"_s, u">"_s).replace(u"%n%"_s, u"<BR>"_s));
    UIHelpTipsHintOnOver(hint);
}

void TProcessorLobbyModule::EffectGenerateText(const QString& text, const TEffectTextParameters* textParameters,
                                               const TEffectCoordinateParameters* coordinateParameters, quint32 rows) {
    Call(&TLobbyParameters::OnEffectText, text, textParameters, coordinateParameters, rows);
}

void TProcessorLobbyModule::ProcessorsOnEffectText(Object*, const QString& text,
                                                   const TEffectTextParameters* textParameters,
                                                   const TEffectCoordinateParameters* coordinateParameters) {
    EffectGenerateText(text, textParameters, coordinateParameters);
}

void TProcessorLobbyModule::DialogMsgGenerateText(const QString& text) { Call(&TLobbyParameters::OnDialogMsg, text); }
void TProcessorLobbyModule::ChatSystemGenerateText(const QString& text) {
    Call(&TLobbyParameters::OnChatSystemText, text);
}

void TProcessorLobbyModule::EffectGenerateTextByErrorCode(quint32 code) {
    const auto row = FindRow<TErrorCode>(code);
    // A code without a row still reaches the player by its number, 77 as "Error Code: 77". A row
    // of a type other than the two below shows nothing.
    if (!row) return DialogMsgGenerateText(u"Error Code: "_s + QString::number(code));
    if (row->Type == TYPE_EFFECTTEXT) EffectGenerateText(row->Desc);
    else if (row->Type == TYPE_DIALOGMSG) DialogMsgGenerateText(row->Desc);
}

void TProcessorLobbyModule::BarrierActuate(const Object* owner) {
    // Holds are matched by address, so BarrierDeactuate needs the same pointer, once for each call
    // made here.
    if (FParameters) FParameters->ActuatorBarrier().Actuate(owner);
}
void TProcessorLobbyModule::BarrierDeactuate(const Object* owner) {
    if (FParameters) FParameters->ActuatorBarrier().Deactuate(owner);
}

bool TProcessorLobbyModule::BattleQueryActive() const {
    // An unset service counts as no battle, so an affair that waits for the end of one doesn't
    // pend for ever.
    return FParameters && FParameters->OnQueryBattleActive && FParameters->OnQueryBattleActive();
}
bool TProcessorLobbyModule::BattleQueryLoading() const {
    return FParameters && FParameters->OnQueryBattleLoading && FParameters->OnQueryBattleLoading();
}

void TProcessorLobbyModule::BattleStart(const TLobbyParameters::TBattleStatus& status, TPacket* report) {
    if (FQuestions.Late()) return; // he doesn't wait for it any more
    // The kind of battle and the report are handed over before OnInitBattle has it begin. Without
    // a report that step is left out.
    Call(&TLobbyParameters::SetStatusType, status);
    if (report) Call(&TLobbyParameters::SetBattlePacket, report);
    Call(&TLobbyParameters::OnInitBattle);
}

void TProcessorLobbyModule::GotoShortcut(quint32 position, quint32 type, qint32 subValue, Object* context) {
    Call(&TLobbyParameters::OnShortcutHyperlinks, position, type, subValue, context);
}

void TProcessorLobbyModule::GotoPanel(quint32 panel) {
    // OnOpenModel takes no sender, so it doesn't fit Call, and the test is written out here and in
    // the next two methods.
    if (FParameters && FParameters->OnOpenModel) FParameters->OnOpenModel(panel);
}
void TProcessorLobbyModule::RequestShowHero(quint32 identifier0, quint32 identifier1) {
    if (FParameters && FParameters->OnRequestShowHero) FParameters->OnRequestShowHero(identifier0, identifier1);
}
void TProcessorLobbyModule::ProcessorOnCheckIconStatus(quint32 position, quint32 type, bool on) {
    if (FParameters && FParameters->CheckIconEffect) FParameters->CheckIconEffect(position, type, on);
}

void TProcessorLobbyModule::PopTipsNotifyUpdate() { Call(&TLobbyParameters::OnUpdatePopTipsModes); }
void TProcessorLobbyModule::PopTipsNotifyCheck(qint32 panel) { Call(&TLobbyParameters::OnCheckPopTipsModes, panel); }

void TProcessorLobbyModule::TutorialNextStep(quint32 step) {
    // Signals go through the logics core and not through FParameters, so this and MusicPlayNext
    // post even without parameters.
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_LobbyTutorial, step);
}

void TProcessorLobbyModule::MusicPlayNext(quint32 destination, quint32 identifier, quint32 value, bool battle) {
    SLogicsCore->SignalPost(destination, identifier, qint32(value), battle);
}
