/*
 * Shows an item's texture, with a playing clip in its place until the texture can be drawn. Show
 * is meant to be repeated, and each call tries the texture again.
 */
#include "Components/Standard/TUIItemIcon.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TimelineClip.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/TGameUtil.h"

void TUIItemIcon::Construct(TUIComponent* owner, quint32 module) {
    TUIComponent::Construct(owner);
    FModule = module;
    const auto image = Create<BitmapNode>();
    AddChild(FImage = image);
}

void TUIItemIcon::Show(quint32 texture) {
    // Texture 0 means no item, so it never waits.
    const bool waits = !TGameUtil::ShowAnimationByID(TGameUtil::Type_Inventory, FImage, FModule, texture) && texture;
    if (waits && !FDefaultIcon) {
        const auto icon =
            TUtilityReflection::CreateDisplayObjectInstance(CONST_COMMON::RESOURCE_ClassName_MC_ItemIconLoaderStyle);
        FDefaultIcon = dynamic_cast<TimelineClip*>(icon.Get());
        // A clip of another type is not kept, and the next Show tries again.
        if (!FDefaultIcon) return;
        FDefaultIcon->Play();
        // At index 0 it lies beneath the picture.
        AddChildAt(FDefaultIcon, 0);
    }
    if (FDefaultIcon) FDefaultIcon->SetVisible(waits);
}
