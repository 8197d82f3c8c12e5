#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Utilities/Skin.h"

// A part of a window or a plate with a life of its own: a page, a dialog over it. It works on one clip of the owner's
// looks, and shows and hides it:
//
//     FTitles = Create<TProcessorWindowTitle>(this, skin.Clip("MC_Titles"));
class TLobbyView : public TUIComponent {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip) {
        FClip = clip;
        TUIComponent::Construct(owner);
    }
    void SetVisible(bool visible) override {
        TUIComponent::SetVisible(visible);
        if (FClip) FClip->SetVisible(visible);
    }

protected:
    Skin Parts() { return {FClip, this}; }
    void Close() { SetVisible(false); }

    DisplayContainer* FClip = nullptr;
};
