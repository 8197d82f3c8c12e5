#pragma once

#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// Founds a guild.
class TProcessorWindowOrgCreate : public TGuildWindow {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void SetVisible(bool visible) override; // then the name can be typed

private:
    void NameOnKey(KeyEvent& event);
    void ButtonCreateOnClick();
    Ptr<TextField> FName;
};
