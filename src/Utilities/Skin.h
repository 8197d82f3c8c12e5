#pragma once

#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

// Ties the parts of a clip to the screen that uses them, each by its name or its path. One that is missing or of
// another kind throws, and says which.
//
//     Skin skin(FClip, this);
//     skin.Input<&TProcessorCDK::OnTextInput>("TF_CDK", FCode);
//     skin.Button<&TProcessorCDK::ButtonOnGetReward>("BTN_Reward", FReward);
//     skin.Button<&TProcessorCDK::ProcessorClose>("BTN_Close");
//     if (skin.Has("MC_New")) …
//     for (int i = 0; i < 8; ++i) skin.In("MC_Row_" + QString::number(i)).Text("TF_Name", FNames[i]);
class Skin {
public:
    Skin(DisplayContainer* clip, Owner* screen) : FClip(clip), FScreen(screen) {}

    bool Has(const QString& path) const { return bool(FClip->Part(path)); }
    Skin In(const QString& path) const { return {&Part<DisplayContainer>(path), FScreen}; }

    template <class T> T& Part(const QString& path) const {
        if (auto* part = dynamic_cast<T*>(Find(path, KindOf<T>))) return *part;
        Fail(path, ClassName<T>());
    }
    template <class T> void Part(const QString& path, Ptr<T>& part) const { part = &Part<T>(path); }
    void Clip(const QString& path, Ptr<TimelineClip>& part) const { Part(path, part); }

    void Text(const QString& path, Ptr<TextField>& part) const { Part(path, part); }
    // Its method hears of each change that the player makes.
    template <auto OnChange = nullptr> void Input(const QString& path, Ptr<TextField>& part) const {
        if (!Find(path, "input")) Fail(path, ClassName<TextField>());
        Part(path, part);
        if constexpr (!std::is_null_pointer_v<decltype(OnChange)>)
            part->template On<OnChange>(TextInput::Change, Screen<OnChange>());
    }

    // A simple button, or a clip with the four frames of a button, which this makes one.
    template <auto OnClick, class B> void Button(const QString& path, Ptr<B>& part) const {
        part = dynamic_cast<B*>(&FindButton(path, std::same_as<B, TimelineClip>));
        if (!part) Fail(path, ClassName<B>());
        part->template On<OnClick>(Pointer::Click, Screen<OnClick>());
    }
    template <auto OnClick> void Button(const QString& path) const {
        FindButton(path, false).template On<OnClick>(Pointer::Click, Screen<OnClick>());
    }

private:
    template <class T> static constexpr const char* KindOf = std::derived_from<T, TextField>      ? "text"
                                                             : std::derived_from<T, SimpleButton> ? "simple"
                                                                                                  : "clip";
    template <auto Method> auto* Screen() const {
        return static_cast<typename Details::Method<decltype(Method)>::Class*>(FScreen);
    }
    DisplayNode* Find(const QString& path, const char* kind) const;
    DisplayNode& FindButton(const QString& path, bool frames) const;
    [[noreturn]] void Fail(const QString& path, const QString& kind) const;

    DisplayContainer* FClip;
    Owner* FScreen;
};
