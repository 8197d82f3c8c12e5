#pragma once

#include "Components/Standard/TUIItemIcon.h"
#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/Inventories/TInventory.h"
#include "Platform/Display/TimelineClip.h"

class TextField;

// Shows an item in a clip: its icon, how many there are, and its quality in the clip's frame. Textures that it loads
// belong to the screen's module. It keeps itself up to date while its owner shows.
//
//     FSlot = Create<TUISlot>(this, MODULE_Mail);
//     FSlot->SetResource(skin.Clip("MC_Slot"));
//     FSlot->OnOverlay = Bind<&TProcessorMail::UIComponentsHintOnOver>(this);
//     FSlot->OnOut = Bind<&TProcessorMail::UIComponentsHintOnOut>(this);
//     …
//     FSlot->SetContext(mail->Attachment());
class TUISlot : public TUIComponent {
public:
    void Construct(TUIComponent* owner, quint32 module);

    // The pointer, while there is an item. OnOut also comes when the item goes from under it.
    std::function<void(TInventory&, TUISlot*)> OnOverlay, OnOut, OnClick;
    std::function<QString(const TInventory&)> OnQuerySubscript; // in place of the number of goods
    std::function<QString(const TInventory&)> OnQueryEuqipLevel;
    static QString EuqipLevel(const TInventory& item); // for it: "Nv.5", nothing at level 0

    const Ref<TimelineClip>& Resource() const { return FResource; }
    void SetResource(TimelineClip* clip); // once; hiding it hides the slot
    Ptr<TInventory> Context() const { return FContext.Get(); }
    void SetContext(TInventory* item); // none: an empty slot
    void Update();

private:
    void FrameOnEnter();
    void ClipOnOver();
    void ClipOnOut();
    void ClipOnClick();
    void Tell(const std::function<void(TInventory&, TUISlot*)>& callback);

    Ref<TimelineClip> FResource;
    Held<TInventory> FContext;
    TUIItemIcon* FIcon = nullptr;
    TextField *FSubscript = nullptr, *FEuqipLevel = nullptr;
    bool FOver = false;
    bool FChanged = false; // since the last click
};
