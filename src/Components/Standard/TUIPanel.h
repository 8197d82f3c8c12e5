/*
 * Ties a component to a clip so that both show and hide together, and gives derived panels short
 * ways to fill the clip's texts and gauges; Construct has to come first, as it sets the clip the
 * rest works on.
 */
#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Foundation/UI/TUIComponent.h"
#include "Utilities/Skin.h"

// A page of a window: a clip of the window's looks, which shows and hides with it.
class TUIPanel : public TUIComponent {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip) {
        FClip = clip;
        TUIComponent::Construct(window);
    }
    void SetVisible(bool visible) override {
        TUIComponent::SetVisible(visible);
        FClip->SetVisible(visible);
    }

protected:
    Skin In() const { return {FClip, const_cast<TUIPanel*>(this)}; }
    void Show(const QString& part, const QString& text) const { In().Text(part)->SetText(text); }
    void ShowGauge(const QString& part, qint64 value, qint64 most) const { ShowGauge(In(), part, value, most); }
    // Empty when there is nothing to reach.
    static void ShowGauge(const Skin& clip, const QString& part, qint64 value, qint64 most) {
        // A local gauge that draws once into the part, so a changed value needs another call.
        TUIGaugeHorizontal gauge;
        gauge.SetResource(clip.Clip(part));
        gauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
        gauge.SetTypeLabel(TUIGauge::TYPE_LABLE_CAPACITY);
        // With most at 0 the range is still 1 and the value 0. A value of 150 with most at 100
        // shows as 100.
        gauge.SetMaximum(qint32(std::max<qint64>(1, most)));
        gauge.SetValue(qint32(most > 0 ? std::min(value, most) : 0));
        gauge.Update();
    }

private:
    DisplayContainer* FClip = nullptr;
};
