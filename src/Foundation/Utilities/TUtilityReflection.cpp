/*
 * Makes display objects, pictures and buttons from what the modules export under a name. The other
 * makers all go through CreateInstance; those for pictures and buttons use the new node only as a
 * source and let go of it on return. They give null when the node is missing or of another kind,
 * so callers have to check.
 */
#include "Foundation/Utilities/TUtilityReflection.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TimelineClip.h"

bool TUtilityReflection::GetClass(const QString& name) { return SModules->Exports(name); }
Ref<DisplayNode> TUtilityReflection::CreateInstance(const QString& name) { return SModules->Make(name); }

Ref<DisplayNode> TUtilityReflection::CreateDisplayObjectInstance(const QString& name) { return CreateInstance(name); }

Ref<Picture> TUtilityReflection::CreatePictureInstance(const QString& name) {
    const Ref<DisplayNode> node = CreateInstance(name);
    // The cast gives null both for no node and for one that isn't a bitmap.
    const auto* const bitmap = dynamic_cast<BitmapNode*>(node.Get());
    return bitmap ? bitmap->GetPicture() : nullptr;
}

Ref<Picture> TUtilityReflection::CreateBitmapDataByDisplayObject(const QString& name) {
    const Ref<DisplayNode> node = CreateDisplayObjectInstance(name);
    if (!node) return nullptr;
    // The size is rounded to whole pixels: a width of 10.6 makes 11.
    return Create<Picture>(DrawToImage(node, QSizeF(node->Width(), node->Height()).toSize()));
}

Ref<SimpleButton> TUtilityReflection::CreateSimpleButtonByDisplayObject(const QString& name) {
    const Ref<DisplayNode> node = CreateDisplayObjectInstance(name);
    const auto* const clip = dynamic_cast<TimelineClip*>(node.Get());
    if (!clip) return nullptr;
    for (const auto& child : clip->Children()) {
        // Held by a reference of its own, so the button outlives both its removal and the clip.
        const Ref<SimpleButton> button = dynamic_cast<SimpleButton*>(child.Get());
        if (!button) continue;
        // Changes the list that the loop runs over, so the method has to return right after it.
        button->RemoveFromParent();
        return button;
    }
    return nullptr;
}
