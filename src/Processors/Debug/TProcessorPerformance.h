#pragma once

#include "Processors/Debug/TUIProfiler.h"

// The client's own performance display, shown and hidden with Ctrl+Alt+P. It measures only while it is shown.
class TProcessorPerformance : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void Process(); // every frame

private:
    void UIStageOnKeyDown(KeyEvent& event);
    void Restart();
    void UpdateDisplay(double currentFps, double currentMem);
    static QString Describe(double currentFps, double averageFps, double currentMem);

    Ref<TUIProfiler> FUIProfiler;
    TProfile FFps, FMem;
    qint64 FInitTime = 0, FItvTime = 0; // milliseconds: since when it counts, and since when this second
    qint32 FTotalCount = 0, FFrameCount = 0;
};
