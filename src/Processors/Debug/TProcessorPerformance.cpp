/*
 * Counts frames while the display is visible and turns them into figures about once a second.
 * Process closes each interval and passes its frame rate and memory use to UpdateDisplay, which
 * works out the average since the last Restart and refreshes the graphs and the text line. The two
 * profiles keep the samples from one interval to the next.
 */
#include "Processors/Debug/TProcessorPerformance.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Platform/Clock.h"
#include "Platform/Device.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_KEYCODE.h"

namespace {
// Describe passes its values in the order of the placeholders, %0 to %5.
constexpr Text FORMAT_INFO =
    u"Ver: %0   |\tSSD: %1   |   CSD: %2   |   Current Fps %3   |   Average Fps %4   |   Memory Used %5Mb";

// The server's clock before it is known, or past 2038, has nothing to show.
QString Date(quint32 seconds) {
    // As a signed number, 2147483648 becomes negative and so gives an empty text, as 0 does.
    return qint32(seconds) > 0 ? TUtilityDate::FormatDateLongTime(STimingCore->ClientDate(seconds)) : QString();
}
} // namespace

void TProcessorPerformance::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    FUIProfiler = Create<TUIProfiler>(this);
    UICore()->UIStage()->On<&TProcessorPerformance::UIStageOnKeyDown>(Key::Down, this);
}

void TProcessorPerformance::UIStageOnKeyDown(KeyEvent& event) {
    if (event.Ctrl && event.Alt && quint32(event.KeyCode) == CONST_KEYCODE::KEY_P) SetVisible(!Visible());
    if (Visible()) Restart();
}

// Both spans begin at the same moment with no frames counted, so time spent hidden doesn't lower
// the rates.
void TProcessorPerformance::Restart() {
    FInitTime = FItvTime = Clock::Now();
    FTotalCount = FFrameCount = 0;
}

void TProcessorPerformance::Process() {
    if (!Visible()) return;
    ++FFrameCount;
    ++FTotalCount;
    const qint64 now = Clock::Now();
    if (now - FItvTime < 1000) return;
    // Divides by the time that really passed, as an interval seldom ends at exactly 1000 ms: 30
    // frames in 1200 ms are 25 per second.
    const double fps = FFrameCount * 1000.0 / double(now - FItvTime);
    const double memory = double(Device::MeasureMemory().InUse) / 1024 / 1000;
    UpdateDisplay(fps, memory);
    // Added after the display is updated, so the curve just drawn ends with the sample before this
    // one.
    FFps.Add(fps);
    FMem.Add(memory);
    FItvTime = now;
    FFrameCount = 0;
}

void TProcessorPerformance::UpdateDisplay(double currentFps, double currentMem) {
    const double averageFps = FTotalCount * 1000.0 / double(Clock::Now() - FInitTime);
    // These shared rates change only here, so they keep their last values while the display is
    // hidden.
    CONST_COMMON::SFrameRates->GAME_CurrentFps = Numbers::ToUInt(currentFps);
    CONST_COMMON::SFrameRates->GAME_AverageFps = Numbers::ToUInt(averageFps);
    // The limits take in the new values before Update draws, since the graphs are scaled by them.
    FFps.Widen(currentFps);
    FMem.Widen(currentMem);
    FUIProfiler->Update(FFps, FMem, Describe(currentFps, averageFps, currentMem));
}

QString TProcessorPerformance::Describe(double currentFps, double averageFps, double currentMem) {
    return TUtilityString::Format(FORMAT_INFO, u"Release"_s, Date(STimingCore->ServerStartTime()),
                                  Date(STimingCore->ServerTime()), Numbers::ToFixed(currentFps, 3),
                                  Numbers::ToFixed(averageFps, 3), Numbers::ToFixed(currentMem, 3));
}
