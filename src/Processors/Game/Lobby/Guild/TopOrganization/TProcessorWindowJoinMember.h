#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"

// The members that a guild has sent into a round, and who has signed it up.
class TProcessorWindowJoinMember : public TTournamentScreen {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void Open(quint32 round) { // TYPE_GVG1_Join, TYPE_GVG2_Join
        FRound = round;
        TTournamentScreen::Open();
    }

private:
    quint32 FRound = 0;
    Ref<TUIList> FMembers;
    Ptr<TextField> FWho;
};
