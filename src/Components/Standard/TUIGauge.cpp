/*
 * Turns a value between a minimum and a maximum into a ratio, and shows it in the bar and the
 * label of a skin. The setters only store. Update works out the ratio, lets RenderingPerform_Gauge
 * draw it, which subclasses extend, and then starts the clips that stand still.
 */
#include "Components/Standard/TUIGauge.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <cmath>

namespace {
constexpr qint32 PercentEachFrame = 10;

// Halves go up: 4.5 gives 5.
qint32 Rounded(double value) { return Numbers::ToInt(std::floor(value + 0.5)); }

void Start(TimelineClip* clip) {
    if (clip && clip->TotalFrames() > 1 && !clip->IsPlaying()) clip->Play();
}
} // namespace

void TUIGauge::SetResource(TimelineClip* skin) {
    if (!skin || skin == FResource) return;
    const bool first = !FResource;
    FResource = skin;
    // A later skin replaces only FResource, the clip that Update starts. Parts, values and label
    // stay.
    if (!first) return;
    FUIProgressBar = &*skin->PartAs<TimelineClip>(u"MC_ProgressBar");
    FTF_Lable = skin->PartAs<TextField>(u"TF_Value").Get();
    FMC_Effect = skin->PartAs<TimelineClip>(u"MC_Effect").Get();
    Reset();
}

void TUIGauge::SetIsLoadMode(bool load) {
    FIsLoadMode = load;
    if (load) FLastRatio = 0;
}

void TUIGauge::Reset() {
    FMinimum = 0;
    FMaximum = 100;
    FValue = 0;
    FLastRatio = 0;
    if (FTF_Lable) FTF_Lable->SetText({});
    for (const auto& clip : {FResource, FUIProgressBar, FMC_Effect})
        if (clip) clip->Stop();
}

void TUIGauge::Dispose() {
    // First of all, since it stops the clips through the pointers that are let go below.
    Reset();
    FRatio = qQNaN();
    FUIProgressBar = FMC_Effect = nullptr;
    FTF_Lable = nullptr;
    FResource = nullptr;
}

double TUIGauge::UpdateUIGauge() {
    // An empty range counts as 0 and would otherwise divide by zero.
    if (FMinimum == FMaximum) return 0;
    // Converted before subtracting, so that a wide range does not overflow qint32.
    return std::clamp((double(FValue) - FMinimum) / (double(FMaximum) - FMinimum), 0.0, 1.0);
}

void TUIGauge::Update() {
    FRatio = UpdateUIGauge();
    // After 0.6, a ratio of 0.4 still shows as 0.6.
    if (FIsLoadMode) FLastRatio = FRatio = std::max(FRatio, FLastRatio);
    RenderingPerform_Gauge();
    Start(FResource);
    // With separate frames the bar must stay on the one that was chosen for it.
    if (FModeGauge != MODE_PROGRESS_SEPARATION) Start(FUIProgressBar);
    Start(FMC_Effect);
}

void TUIGauge::RenderingPerform_Gauge() {
    const qint32 percent = Rounded(FRatio * 100);
    // 45 percent gives 4.5, rounded 5, so frame 6. 0 is frame 1 and 100 is frame 11.
    if (FModeGauge == MODE_PROGRESS_SEPARATION)
        FUIProgressBar->GoToAndStop(Rounded(double(percent) / PercentEachFrame) + 1);
    if (!FTF_Lable) return;
    QString label;
    if (FTypeLabel == TYPE_LABLE_PERCENTAGE) label = TUtilityString::Format(CONST_COMMON::STRING_Percentage, percent);
    if (FTypeLabel == TYPE_LABLE_CAPACITY)
        label = TUtilityString::Format(CONST_COMMON::STRING_Capacity, FValue, FMaximum);
    if (FTypeLabel == TYPE_LABLE_CAPACITY_AND_PERCENTAGE)
        label = TUtilityString::Format(CONST_COMMON::STRING_CapacityAndPercentage, FValue, FMaximum, percent);
    FTF_Lable->SetText(label);
}
