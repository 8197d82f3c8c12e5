#pragma once

#include "Logging/TLogger.h"
#include "Logging/TTextFieldPublisher.h"
#include "Processors/TProcessor.h"

// The hidden debug console: a band at the top of the stage with the last downloads, the last packets, and the counters.
// It gives the logger what it needs and drives it. Hidden and silent at first; Ctrl+Alt with
//     ;      begins to listen for the access code, and shows or hides the console once it is unlocked
//     Enter  ends the code: the setting console-code, then the client's version
//     E, D   logging, and packets with their bytes, on or off
//     R      follow the last line, or scroll by hand
//     C      copies an encrypted export of all that was logged
class TProcessorLogger : public TProcessor {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    void SetIsEnabled(bool enabled) { SLogger->Enabled = enabled; }
    void CopyDebugInfo() { ProcessorCopyDebugInfo(); }

private:
    Ref<TTextFieldPublisher> AddPane(Ref<TextField>& pane, double x, double width, quint32 outputType);
    void UIStageOnKeyDown(KeyEvent& event);
    void ToggleAutoScroll();
    void CheckCheats();
    void ProcessorCopyDebugInfo();
    void ProcessorOnState(TLogger* sender, const TState& state);

    TState FState; // as the line shows it
    Ref<TextField> FTFConsole, FTFNetwork, FTFState;
    Ref<TTextFieldPublisher> FTFConsolePublisher, FTFNetworkPublisher;
    QString FClientVersion, FCheats;
    bool FIsCheatsEnabled = false; // listens for the code
    bool FIsDecrypted = false;
};
