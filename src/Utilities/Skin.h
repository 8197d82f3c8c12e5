#pragma once

#include "Components/Standard/TUIButton.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

// Ties the parts of a clip to the screen that uses them, each by its name or its path. One that is missing or of
// another kind throws, and says which.
//
//     Skin skin(FClip, this);
//     skin.Text("TF_Name", FName);
//     skin.Input<&TProcessorCDK::OnTextInput>("TF_CDK", FCode);
//     skin.Button<&TProcessorCDK::ButtonOnGetReward>("BTN_Reward", FReward);
//     skin.Button<&TProcessorCDK::ProcessorClose>("BTN_Close");
//     if (skin.Has("MC_New")) …
//     for (int i = 0; i < 8; ++i) skin.In("MC_Row_", i).Text("TF_Name", FNames[i]);
//
// What a widget takes, or what is set once, needs no field:
//
//     FPage->SetButtons(skin.Button("BTN_Left"), skin.Button("BTN_Right"));
//     skin.Text("TF_Title")->SetText(STRING_CDK::TITLE);
class Skin {
public:
    Skin(DisplayContainer* clip, Owner* screen) : FClip(clip), FScreen(screen) {}

    bool Has(const QString& path) const { return bool(FClip->Part(path)); }
    Skin In(const QString& path) const { return {&Part<DisplayContainer>(path), FScreen}; }
    Skin In(const QString& path, int number) const { return In(path + QString::number(number)); }

    template <class T> T& Part(const QString& path) const {
        if (auto* part = dynamic_cast<T*>(Find(path, KindOf<T>))) return *part;
        Fail(path, ClassName<T>());
    }
    template <class T> void Part(const QString& path, Ptr<T>& part) const { part = &Part<T>(path); }
    TimelineClip* Clip(const QString& path) const { return &Part<TimelineClip>(path); }
    void Clip(const QString& path, Ptr<TimelineClip>& part) const { Part(path, part); }

    TextField* Text(const QString& path) const { return &Part<TextField>(path); }
    void Text(const QString& path, Ptr<TextField>& part) const { Part(path, part); }
    // Its method hears of each change that the player makes.
    template <auto OnChange = nullptr> void Input(const QString& path, Ptr<TextField>& part) const {
        if (!Find(path, "input")) Fail(path, ClassName<TextField>());
        Part(path, part);
        if constexpr (!std::is_null_pointer_v<decltype(OnChange)>)
            part->template On<OnChange>(TextInput::Change, Screen<OnChange>());
    }

    // A button, enabled. Its method hears of the clicks while it is so. A screen that answers clicks on a disabled one
    // attaches that by itself: `FReward->On<…>(Pointer::Click, this);`.
    TUIButton Button(const QString& path) const { return FindButton(path, "button"); }
    template <auto OnClick> void Button(const QString& path) const { Press<OnClick>(FindButton(path, "simple")); }
    template <auto OnClick> void Button(const QString& path, TUIButton& part) const {
        part = FindButton(path, "button");
        Press<OnClick>(part);
    }
    // As the one kind that the screen counts on.
    template <auto OnClick, class B> void Button(const QString& path, Ptr<B>& part) const {
        const TUIButton button = FindButton(path, std::same_as<B, TimelineClip> ? "button" : "simple");
        part = dynamic_cast<B*>(button.Get());
        if (!part) Fail(path, ClassName<B>());
        Press<OnClick>(button);
    }

private:
    template <class T> static constexpr const char* KindOf = std::derived_from<T, TextField>      ? "text"
                                                             : std::derived_from<T, SimpleButton> ? "simple"
                                                                                                  : "clip";
    template <auto Method> auto* Screen() const {
        return static_cast<typename Details::Method<decltype(Method)>::Class*>(FScreen);
    }
    template <auto OnClick> void Press(const TUIButton& button) const { button->OnPress<OnClick>(Screen<OnClick>()); }
    DisplayNode* Find(const QString& path, const char* kind) const;
    TUIButton FindButton(const QString& path, const char* kind) const;
    [[noreturn]] void Fail(const QString& path, const QString& kind) const;

    DisplayContainer* FClip;
    Owner* FScreen;
};
