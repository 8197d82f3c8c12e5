#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Logics/Inventories/TInventory.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Windows/TUIPurchase.h"

// The base of the panels of a window: what a tab shows, a shop, an exchange. Each lies on a part of the window's clip
// and asks the window for whatever it can't do alone.
class TUIBaseWindow : public TUIComponent {
public:
    std::function<void(qint32 type, qint32 index, qint32 index1)> OnGetBox; // send a request
    std::function<void(const TPurchase&)> OnBuyBox;                         // the same once it is paid for
    std::function<void(TInventory&)> OnItemOver, OnItemOut;                 // an item's tooltip
    std::function<void(const QString& text)> OnShowHtmlTip;
    std::function<void()> OnHideHtmlTip;
    std::function<void(qint32 index, qint32 campaign)> OnGoto; // another panel

    // An override calls its base first, then finds its parts: `Skin skin(Clip(), this);`.
    virtual void Perform_UIDispatch(TimelineClip* clip) {
        FClip = clip;
        clip->SetVisible(Visible());
    }
    void SetVisible(bool visible) override {
        TUIComponent::SetVisible(visible);
        if (FClip) FClip->SetVisible(visible);
    }
    virtual void UpdateUI() {}      // shows what the model has now
    virtual void LogicsPerform() {} // once a frame, from the window

protected:
    TimelineClip* Clip() const { return FClip.Get(); }

private:
    Ref<TimelineClip> FClip;
};
