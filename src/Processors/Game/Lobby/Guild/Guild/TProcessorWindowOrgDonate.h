#pragma once

#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// Gives silver to the guild, which the player gets exploit for.
class TProcessorWindowOrgDonate : public TGuildWindow {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    static quint32 DailyMost(); // at the player's level
    void ButtonDonateOnClick();
    Ptr<TextField> FSilver, FExploit, FMoney, FToday;
};
