#pragma once

#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

// Drives a progress bar in a skin: the bar "MC_ProgressBar" and, where the skin has them, the label "TF_Value" and the
// effect "MC_Effect". A change shows with the next Update.
class TUIGauge {
public:
    enum : quint32 {
        MODE_PROGRESS_PERCENTAGE = 1, // the bar moves
        MODE_PROGRESS_SEPARATION = 2, // the bar has 11 frames, one for each tenth
    };
    enum : quint32 {
        TYPE_LABLE_None = 0,
        TYPE_LABLE_PERCENTAGE = 1,              // 45%
        TYPE_LABLE_CAPACITY = 2,                // 45/100
        TYPE_LABLE_CAPACITY_AND_PERCENTAGE = 3, // (45/100) (45%)
    };

    virtual ~TUIGauge() = default;

    void SetResource(TimelineClip* skin); // the parts stay those of the first one
    void SetModeGauge(quint32 mode) { FModeGauge = mode; }
    void SetTypeLabel(quint32 type) { FTypeLabel = type; }
    void SetIsScale(bool scales) { FIsScale = scales; } // the bar grows instead of sliding in
    // For downloads: the ratio never goes back, until this is switched on again or Reset.
    bool IsLoadMode() const { return FIsLoadMode; }
    void SetIsLoadMode(bool load);

    qint32 Minimum() const { return FMinimum; }
    qint32 Maximum() const { return FMaximum; }
    qint32 Value() const { return FValue; }
    void SetMinimum(qint32 minimum) { FMinimum = minimum; }
    void SetMaximum(qint32 maximum) { FMaximum = maximum; }
    void SetValue(qint32 value) { FValue = value; }
    double Ratio() const { return FRatio; } // 0 to 1, as it shows; not a number before the first Update

    virtual void Update();
    virtual void Reset();   // 0 of 100, without a label, and nothing moves; the bar stays
    virtual void Dispose(); // lets go of the skin

protected:
    virtual void RenderingPerform_Gauge();

    Ref<TimelineClip> FUIProgressBar; // it may belong to another skin than the present one
    quint32 FModeGauge = 0;
    bool FIsScale = false;
    double FRatio = qQNaN();

private:
    double UpdateUIGauge();

    Ref<TimelineClip> FResource, FMC_Effect;
    Ref<TextField> FTF_Lable;
    quint32 FTypeLabel = TYPE_LABLE_None;
    qint32 FMinimum = 0, FMaximum = 100, FValue = 0;
    double FLastRatio = 0;
    bool FIsLoadMode = false;
};
