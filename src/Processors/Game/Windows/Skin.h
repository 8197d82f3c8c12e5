/*
 * Looks up the parts of a clip by path and puts them in the caller's pointers, so that a window
 * can bind its texts and buttons in one go. A part that is not there throws, so ask Has first
 * about one that a clip may lack.
 */
#pragma once

#include "Platform/Display/Module.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Utilities/TGameUtil.h"

// Finds the parts of a clip; stands in for the widget kit's binder until that is here.
class Skin {
public:
    Skin(DisplayContainer* clip, Owner* owner) : FClip(clip), FOwner(owner) {}

    bool Has(const QString& path) const { return bool(FClip->Part(path)); }
    void Clip(const QString& path, Ptr<TimelineClip>& part) const { Find(path, part); }
    void Text(const QString& path, Ptr<TextField>& part) const { Find(path, part); }
    void Input(const QString& path, Ptr<TextField>& part) const { Find(path, part); }
    template <auto OnClick, class B> void Button(const QString& path, Ptr<B>& part) const {
        Find(path, part);
        if constexpr (std::same_as<B, TimelineClip>) TGameUtil::setButtonMode(part, true);
        using T = typename Details::Method<decltype(OnClick)>::Class;
        // The class is read from the type of OnClick and the owner is cast to it unchecked, so the
        // owner given to the constructor must be of that class.
        part->template On<OnClick>(Pointer::Click, static_cast<T*>(FOwner));
    }

private:
    template <class B> void Find(const QString& path, Ptr<B>& part) const {
        part = FClip->PartAs<B>(path);
        if (!part) throw Failure(u"No part "_s + path);
    }
    DisplayContainer* FClip;
    Owner* FOwner;
};
