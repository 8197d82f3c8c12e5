#pragma once

#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// Says what each duty in the guild may do.
class TProcessorWindowOrgPower : public TGuildWindow {
public:
    void Perform_UIDispatch(TimelineClip* clip) override {
        TGuildWindow::Perform_UIDispatch(clip);
        Skin(clip, this).Button<&TProcessorWindowOrgPower::ButtonCloseOnClick>(u"Btn_Close"_s);
    }
};
