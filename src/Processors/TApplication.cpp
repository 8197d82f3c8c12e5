/*
 * Starts the client on the first frame it spends on a stage and then drives it frame by frame.
 * Start calls Initialize once; a failure there, or a needed file missing when loading ends, goes
 * to StartFailed, which stops further frames. A running frame updates the cores in Update, then
 * Process handles resources, network, logic, drawing and garbage collection in that order, timing
 * each phase. The game's root is built hidden and shown by ProcessorOnLoadingCompleted, while a
 * timer removes the loading screen. FStopped is set both by a failure and by discarding.
 */
#include "Processors/TApplication.h"

#include "Externals/TExternalCore.h"
#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Random.h"
#include "Processors/Debug/TProcessorLogger.h"
#include "Processors/Debug/TProcessorPerformance.h"
#include "Processors/Game/TProcessorGameRoot.h"
#include "Processors/Loading/TProcessorLoading.h"
#include "Processors/Loading/TProcessorResourcesVital.h"
#include "Processors/Menu/TRightMenu.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_LOADING.h"
#include "Resources/Strings/STRING_LOBBY.h"

#include <QElapsedTimer>

using namespace CONST_COMMON;

namespace {
// Has to outlast the fade: with TProcessorLoading's default of 1900 ms, 100 ms are left before it
// is disposed of.
constexpr qint64 TIME_Disposal = 2000; // of the loading screen, which fades out meanwhile
constexpr qint32 INTERVAL_GarbageCollector = 120'002;
constexpr quint32 LOG_Initialized = 2;
constexpr qint64 TIME_FramePackets = 50; // only a flood takes longer: it is spread over several frames
} // namespace

TApplication::TApplication() = default;
TApplication::~TApplication() = default;

void TApplication::Construct(const TParametersCore::TTexts& parameters) {
    FParameters = parameters;
    On<&TApplication::ApplicationOnStage>(Tree::OnStage, this);
}

void TApplication::ApplicationOnStage() {
    if (!FStopped) GetStage()->OnGameFrame = Bind<&TApplication::StageOnEnterFrame>(this);
}

void TApplication::StageOnEnterFrame() {
    if (FStopped || !GetStage()) return;
    // On the first frame the game's root is still null; this call then just opens the report's
    // window.
    FReports.MedirQuadro(*GetStage(), FProcessorGameRoot);
    if (!FApplicationInitialized) Start();
    // Start may have failed and set FStopped; the members that Update and Process use may then be
    // null.
    if (FStopped) return;
    Update();
    Process();
}

// Reached from a failed start and again from OnDiscard, so it may run twice. The stage can be null
// when discarding happens off stage.
void TApplication::DescartarNoApp(Stage* stage) {
    FStopped = true;
    if (stage) stage->Off<&TApplication::StageOnResize>(App::Resize, this);
    Clock::Cancel(FResourcesTimer);
    Clock::Cancel(FTimeID);
}

// Whatever the client has put on the stage leaves it.
void TApplication::OnDiscard() {
    DescartarNoApp(GetStage());
    // Each part is tested, since the client may be discarded before Initialize has made it.
    if (FRightMenu) FRightMenu->Discard();
    if (FUIRoot) FUIRoot->Discard();
    if (FUICore) FUICore->Discard();
    DisplayNode::OnDiscard();
}

// The start.

void TApplication::Start() {
    // Everything is caught here, so a failure is logged and told to OnStartFailed.
    // FApplicationInitialized stays false, but FStopped prevents a second try.
    try {
        Initialize();
        FApplicationInitialized = true;
    } catch (...) {
        const QString reason = CurrentError();
        Report(u"Start: "_s + reason);
        StartFailed(reason);
    }
}

void TApplication::StartFailed(const QString& reason) {
    DescartarNoApp(GetStage());
    if (OnStartFailed) OnStartFailed(reason);
}

// A server may take its time even for the loading screen.
void TApplication::ShowOpening() {
    FOpening = Create<TextField>();
    FOpening->SetDefaultFormat({.Size = 16, .Color = QColor(Qt::white), .Align = TextFormat::Centre});
    FOpening->SetWidth(STAGE_Width);
    FOpening->SetText(STRING_LOADING::STRING_Opening);
    FOpening->SetTakesPointer(false);
    FOpening->SetY(STAGE_Height / 2);
    FUIRoot->AddChild(FOpening);
}

void TApplication::Initialize() {
    // Subscribed before the parts exist, which is why StageOnResize tests for them.
    GetStage()->On<&TApplication::StageOnResize>(App::Resize, this);
    // The order matters: menu and processors read the parameters, the opening text and the
    // processors need FUIRoot, and the mask needs the game's root.
    Initialize_Parameters();
    Initialize_Display();
    FUICore = Create<TUICore>(GetStage());
    FUIRoot = Create<TUIRoot>(FUICore);
    FUIRoot->OnQuerySequenceCursor = Bind<&TApplication::UIRootOnQuerySequenceCursor>(this);
    ShowOpening();
    Initialize_Processors();
    Initialize_Mask();
    FResourcesTimer = Clock::Every<&TApplication::ResourcesTimerOnTimer>(0, this);
    FGarbageCollector = std::make_unique<TGarbageCollector>();
    FGarbageCollector->SetInterval(INTERVAL_GarbageCollector);
    SExternalCore->BrazilLog(LOG_Initialized);
}

void TApplication::Initialize_Parameters() {
    if (!SParametersCore->IsInitialization()) SParametersCore->CoerceProperties(FParameters);
    SParametersNewCore->CoerceProperties(FParameters);
}

void TApplication::Initialize_Display() {
    SGameSpeed->DefinirVelocidade(TGameSpeed::VelocidadeSalva(), false);
    GetStage()->SetQuality(Stage::High);
    GetStage()->SetFrameRate(STAGE_FrameRate);
    FRightMenu = Create<TRightMenu>(*GetStage());
    FRightMenu->OnCopyDebugInfo = Bind<&TApplication::ProcessorOnCopyDebugInfo>(this);
}

void TApplication::Initialize_Processors() {
    // One draw serves both processors: the first downloads the picture that the second shows, so
    // the identifiers must be the same.
    const int index = Random::Below(STRING_LOBBY::RESOURCESID_Textures_StartLoading.Count());
    const auto picture = quint32(CONST_PLATE::GetStartLoadingID(index, SParametersCore->AgentID()));

    FProcessorResourcesVital = Create<TProcessorResourcesVital>(FUIRoot);
    FProcessorResourcesVital->SetLoadingPictureId(picture);
    FProcessorLoading = Create<TProcessorLoading>(FUIRoot);
    FProcessorLoading->SetLoadingPictureId(picture);
    FProcessorLoading->OnLoadingCompleted = Bind<&TApplication::ProcessorOnLoadingCompleted>(this);
    FProcessorGameRoot = Create<TProcessorGameRoot>(FUIRoot);
    // Its loading starts here, though it stays hidden until ProcessorOnLoadingCompleted.
    FProcessorGameRoot->Load();
    FProcessorGameRoot->SetVisible(false);
    FProcessorPerformance = Create<TProcessorPerformance>(FUIRoot);
    FProcessorPerformance->SetVisible(false);
    FProcessorLogger = Create<TProcessorLogger>(FUIRoot);
    FProcessorLogger->SetVisible(false);
    SResourcesCore->OnGarbageCollector = Bind<&TApplication::ProcessorOnGarbageCollector>(this);
}

// Nothing of the game shows beside the stage.
void TApplication::Initialize_Mask() {
    const auto mask = Create<DisplayContainer>();
    mask->Graphics().BeginFill(Qt::black, 0);
    mask->Graphics().DrawRect(0, 0, STAGE_Width, STAGE_Height);
    mask->Graphics().EndFill();
    mask->SetTakesPointer(false);
    FUIRoot->AddChild(mask);
    FProcessorGameRoot->SetMask(mask);
}

// The frame.

void TApplication::Update() {
    STimingCore->Update();
    SResourcesCore->Update();
    SNetworkCore->Update();
    SLogicsCore->Update();
    FUICore->Update();
}

void TApplication::Process() {
    FReports.Medir(TGameReports::Recursos, [&] { Process_Resources(); });
    FReports.Medir(TGameReports::Rede, [&] { Process_Network(); });
    // Profiling covers the logic phase alone, and only in sampled frames; PerfilDaLogica divides
    // by that same count of samples.
    SProcessors->PerfilAtivo = FReports.AmostrarQuadro();
    FReports.Medir(TGameReports::Logica, [&] { Process_Logics(); });
    SProcessors->PerfilAtivo = false;
    FReports.Medir(TGameReports::Desenho, [&] { FUIRoot->Render(); });
    FReports.Medir(TGameReports::Coleta, [&] { FGarbageCollector->Process(); });
}

void TApplication::Process_Resources() {
    FProcessorResourcesVital->ResourcesProcess();
    // Until the vital files are ready, neither the loading screen nor the game gets to process
    // resources; meanwhile the opening text tells of retries.
    if (!FProcessorResourcesVital->ResourcesReady()) {
        if (SLoaderProgress->Retries()) FOpening->SetText(STRING_LOADING::STRING_Retrying);
        return;
    }
    if (FOpening) std::exchange(FOpening, nullptr)->RemoveFromParent();
    if (FProcessorLoading) FProcessorLoading->ResourcesProcess();
    FProcessorGameRoot->ResourcesProcess();
}

void TApplication::Process_Network() {
    TTransceiver& transceiver = SNetworkCore->Transceiver();
    QElapsedTimer time;
    // The time is looked at between packets, so at least one waiting packet is handled. If three
    // take 30 ms each, the second ends at 60 ms and the third stays queued for the next frame.
    for (time.start(); transceiver.ReceivedPacketCount() > 0 && !time.hasExpired(TIME_FramePackets);) {
        FReports.ContarPacote();
        const Ref<TPacket> packet = transceiver.PacketReceive();
        SNetworkCore->Answered(packet->Identifier());
        Guarded("Packet", [&] { FProcessorGameRoot->PacketProcess(packet); });
    }
}

void TApplication::Process_Logics() {
    if (FProcessorLoading) FProcessorLoading->LogicsProcess();
    FProcessorGameRoot->LogicsProcess();
    FProcessorPerformance->Process();
    FProcessorLogger->LogicsProcess();
}

// What the parts of the client ask of their root.

void TApplication::StageOnResize() {
    if (FUICore) FUICore->UpdateStageSize();
    if (FProcessorGameRoot) FProcessorGameRoot->ProcessorProcess();
}

void TApplication::ResourcesTimerOnTimer() { SResourcesCore->Update(); }

void TApplication::ProcessorOnLoadingCompleted() {
    // FTimeID is 0 just the first time; when loading completes again, the game is shown without
    // another check or timer.
    if (FTimeID == 0) {
        // With no OnStartFailed set, a missing file doesn't stop the start and the game is shown
        // anyway.
        if (const QString missing = Missing(); !missing.isEmpty() && OnStartFailed)
            return StartFailed(STRING_LOADING::FORMAT_Unreachable.Arg(missing));
        FTimeID = Clock::After<&TApplication::ProcessorLoadingDispose>(TIME_Disposal, this);
        // Processes the game's root with the present stage size before it is shown.
        StageOnResize();
    }
    FProcessorGameRoot->SetVisible(true);
}

// The first file that hasn't come and that the game can't do without.
QString TApplication::Missing() {
    // A file counts as there when something from it can be used: rows for the data, a known class
    // for the modules. The account module is needed by new users alone, so for others its entry is
    // true. The table is checked from the top, and an empty string means that nothing is missing.
    const struct {
        const TResourceRepository* Repository;
        quint32 Identifier;
        bool IsThere;
    } needed[] = {
        {SResourcesCore->ResourceBin(), CONST_DATEBASEVO::RESOURCEID_Base, !AllRows<TArticle>().isEmpty()},
        {SResourcesCore->TexturesSwfCommon(), RESOURCESID_Swf_Common,
         TUtilityReflection::GetClass(RESOURCE_ClassName_MC_Information)},
        {SResourcesCore->TexturesSwfLobby(), CONST_SHORTCUTS::RESOURCESID_Shortcut,
         TUtilityReflection::GetClass(u"Shortcuts_Avatar"_s)},
        {SResourcesCore->TexturesSwfCreateChar(), CONST_ACCOUNT::RESOURCESID_Swf_Account,
         !SParametersCore->IsNewUser() || TUtilityReflection::GetClass(CONST_ACCOUNT::RESOURCE_ClassName_MC_Account)},
    };
    for (const auto& file : needed)
        if (!file.IsThere) return file.Repository->InstanceType() + TUtilityHexadecimal::Format(file.Identifier);
    return {};
}

void TApplication::ProcessorLoadingDispose() {
    // Emptying the member first makes Process_Resources and Process_Logics skip the loading
    // screen, while the local reference keeps it alive through Dispose and Discard.
    const Ref<TProcessorLoading> loading = std::exchange(FProcessorLoading, nullptr);
    loading->Dispose();
    loading->Discard();
}

void TApplication::ProcessorOnGarbageCollector() {
    // The hook is set in Initialize_Processors, before the collector exists.
    if (FGarbageCollector) FGarbageCollector->Process(true);
}

void TApplication::ProcessorOnCopyDebugInfo() { FProcessorLogger->CopyDebugInfo(); }

void TApplication::UIRootOnQuerySequenceCursor(TUIRoot*, quint32 texture, quint32 cursor,
                                               TQueryAnimationSequence& answer) {
    answer.SetValue(SResourcesCore->TexturesLobby()->GetAnimationSequenceByIdentifiers(texture, cursor));
}
