#pragma once

#include "Platform/Display/Picture.h"
#include "Platform/Display/SimpleButton.h"

// What the loaded modules of the interface export, by name. A name that none exports gives none.
class TUtilityReflection {
public:
    TUtilityReflection() = delete;
    static bool GetClass(const QString& name); // is it exported?
    // Modules make their clips stopped and out of the focus order.
    static Ref<DisplayNode> CreateInstance(const QString& name);
    static Ref<DisplayNode> CreateDisplayObjectInstance(const QString& name);
    static Ref<Picture> CreatePictureInstance(const QString& name); // of an exported picture

    // The look of a class as a picture of its own.
    static Ref<Picture> CreateBitmapDataByDisplayObject(const QString& name);
    // The first button that stands directly in a clip.
    static Ref<SimpleButton> CreateSimpleButtonByDisplayObject(const QString& name);
};
