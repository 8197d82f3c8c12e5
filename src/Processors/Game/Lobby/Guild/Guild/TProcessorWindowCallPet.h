/*
 * A small window that runs the stored callback when the player agrees, and closes on the other
 * button.
 */
#pragma once

#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// Asks whether to call the sealed beast.
class TProcessorWindowCallPet : public TGuildWindow {
public:
    // Must be set before the player can click, as calling an empty std::function throws.
    std::function<void()> SureBtn;

    void Perform_UIDispatch(TimelineClip* clip) override {
        TGuildWindow::Perform_UIDispatch(clip);
        const Skin skin(clip, this);
        skin.Button<&TProcessorWindowCallPet::ButtonSureOnClick>(u"Btn_Sure"_s);
        skin.Button<&TProcessorWindowCallPet::ButtonCloseOnClick>(u"Btn_Close"_s);
    }

private:
    void ButtonSureOnClick() { SureBtn(); }
};
