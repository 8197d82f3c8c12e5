/*
 * Builds the console panes and connects them to the shared logger, which sends its output through
 * two publishers and reports its counters through OnState. LogicsPerform then drives the request
 * pool, the digest pool and the logger itself. Keys from the stage switch logging, scrolling and
 * visibility, and collect the typed code that unlocks the console. The flags FIsCheatsEnabled and
 * FIsDecrypted carry that unlocking from one key press to the next.
 */
#include "Processors/Debug/TProcessorLogger.h"

#include "Foundation/Crypto/TAES.h"
#include "Foundation/UI/TUICore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Device.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Settings.h"

using namespace CONST_COMMON;
using namespace CONST_KEYCODE;

namespace {
// The panes are 10 shorter than the band. The state line starts 9 above their lower edge, which is
// 19 above that of the band.
constexpr double BandHeight = STAGE_Height - 450, PaneHeight = STAGE_Height - 460;
constexpr double ConsoleWidth = STAGE_Width - 300, NetworkWidth = 330;

// Heading(20, "Console", 23) gives 20 asterisks, the name in brackets, 23 asterisks and a carriage
// return.
QString Heading(int before, const QString& name, int behind) {
    return QString(before, u'*') + u"【"_s + name + u"】"_s + QString(behind, u'*') + u'\r';
}

// 1048576 is 1024 * 1024, so the bytes loaded are shown in megabytes with two decimals.
QString Describe(const TState& state) {
    const auto item = [](const char* name, quint32 value) { return QLatin1String(name) + QString::number(value); };
    return item("Loading:", state.Loading) + item("\t\tSuccess:", state.Success) + item("\t\tTimeOut:", state.TimeOut) +
           item("\t\tBlock:", state.Block) + item("\t\tRetry:", state.Retry) + item("\t\tFail:", state.Fail) +
           u"\t\tBytesLoaded:"_s + Numbers::ToFixed(state.BytesLoaded / 1048576, 2) +
           item("MB\t\tOnlinePlayer:", state.OnlinePlayer) + QString(77, u' ') + item("Transmit:", state.Transmit) +
           item("\t\t\t\tReceived:", state.Received);
}
} // namespace

void TProcessorLogger::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    // The logger gets both pools here, before LogicsPerform can call Update on them.
    SLogger->PoolRequest = Create<Logging::TPoolRequest>();
    SLogger->PoolDigest = Create<Logging::TPoolDigest>();

    Graphics().BeginFill(Qt::black, 0.7);
    Graphics().DrawRect(0, 0, STAGE_Width, BandHeight);
    Graphics().EndFill();
    FTFConsolePublisher = AddPane(FTFConsole, 0, ConsoleWidth, TLogger::TYPE_Normal);
    FTFNetworkPublisher = AddPane(FTFNetwork, STAGE_Width - NetworkWidth, NetworkWidth, TLogger::TYPE_Network);
    // The logger is given one publisher that stands for both panes; the output type passed to
    // AddPane tells the two apart.
    const auto publishers = Create<TMultiPublisher>();
    publishers->Add(FTFConsolePublisher);
    publishers->Add(FTFNetworkPublisher);
    SLogger->AddPublisher(publishers);

    FTFState = TTextFieldPublisher::GetLoggerField(STAGE_Width, 30);
    FTFState->SetColor(Qt::yellow);
    FTFState->SetY(PaneHeight - 9);
    AddChild(FTFState);

    SLogger->OnState = Bind<&TProcessorLogger::ProcessorOnState>(this);
    UICore()->UIStage()->On<&TProcessorLogger::UIStageOnKeyDown>(Key::Down, this);
    SetIsEnabled(false);
    FClientVersion = QString::number(SParametersCore->ClientVersion());
    SetTakesPointer(false);
}

// Fills the caller's field through the reference and returns the publisher that writes to it, so
// that both can be kept: the publisher for scrolling and export, the field for pointer and
// selection.
Ref<TTextFieldPublisher> TProcessorLogger::AddPane(Ref<TextField>& pane, double x, double width, quint32 outputType) {
    pane = TTextFieldPublisher::GetLoggerField(width, PaneHeight);
    pane->SetX(x);
    AddChild(pane);
    return Create<TTextFieldPublisher>(pane, outputType);
}

void TProcessorLogger::LogicsPerform() {
    SLogger->PoolRequest->Update();
    SLogger->PoolDigest->Update();
    SLogger->Update();
}

void TProcessorLogger::UIStageOnKeyDown(KeyEvent& event) {
    if (event.Ctrl && event.Alt) {
        switch (quint32(event.KeyCode)) {
        case KEY_SEMICOLON:
            // Before unlocking, this key only starts listening. Once FIsDecrypted is set it never
            // starts listening again, so a later Enter can't check a code and lock the console.
            if (FIsDecrypted) SetVisible(!Visible());
            else FIsCheatsEnabled = true;
            return;
        case KEY_E:
            return SetIsEnabled(!SLogger->Enabled);
        case KEY_R:
            return ToggleAutoScroll();
        case KEY_C:
            return ProcessorCopyDebugInfo();
        case KEY_D:
            SLogger->IsShowDetail = !SLogger->IsShowDetail;
            return;
        case KEY_ENTER:
            // The exchange ends listening and tells whether it was on, so Enter without a
            // preceding semicolon checks nothing.
            if (std::exchange(FIsCheatsEnabled, false)) CheckCheats();
            return;
        }
    }
    // Keys that the switch didn't handle get here, even with Ctrl and Alt held. Only ASCII letters
    // and digits are collected, so control keys such as Shift don't spoil the code.
    const QChar typed(event.KeyCode);
    if (FIsCheatsEnabled && typed.unicode() < 128 && typed.isLetterOrNumber()) FCheats += typed;
}

void TProcessorLogger::ToggleAutoScroll() {
    for (const auto& [publisher, pane] :
         {std::pair(FTFConsolePublisher, FTFConsole), std::pair(FTFNetworkPublisher, FTFNetwork)}) {
        // Following and manual use exclude each other: a pane takes the pointer and allows
        // selection only while it doesn't follow the last line. Each pane flips its own state.
        publisher->AutoScrollV = !publisher->AutoScrollV;
        pane->SetTakesPointer(!publisher->AutoScrollV);
        pane->SetSelectable(!publisher->AutoScrollV);
    }
}

void TProcessorLogger::CheckCheats() {
    // The typed text is emptied whether or not it matches, so a new attempt starts from nothing.
    const QString typed = std::exchange(FCheats, {});
    // With a console code "Ab" and version 12, both "ab12" and "AB12" match.
    FIsDecrypted = typed.compare(Settings::Current().ConsoleCode + FClientVersion, Qt::CaseInsensitive) == 0;
    if (FIsDecrypted) SetVisible(true);
}

void TProcessorLogger::ProcessorCopyDebugInfo() {
    const QString text = Heading(20, u"Console"_s, 23) + FTFConsolePublisher->ContextCached() + u'\r' +
                         Heading(18, u"Network"_s, 23) + FTFNetworkPublisher->ContextCached() + u'\r' +
                         Heading(18, u"State"_s, 25) + FTFState->Text();
    Device::CopyText(TAES::Encrypt(text, Settings::Current().ConsoleCode, TAES::BIT_KEY_256));
}

void TProcessorLogger::ProcessorOnState(TLogger*, const TState& state) {
    // The line is rebuilt only when Flush returns true, and from FState rather than from the state
    // passed in.
    if (state.Flush(FState)) FTFState->SetText(Describe(FState));
}
