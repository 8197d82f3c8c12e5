#pragma once

#include "Components/Standard/TUIPage.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/Componets/TUISingleMember.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TournamentReports.h"

// A match of the final that is over: who has fought for both guilds, and how it went.
class TProcessorWindowFinalBattleField : public TTournamentScreen {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void Open();

private:
    struct TSide {
        Ptr<TextField> Name, Server;
        std::vector<Held<TUISingleMember>> Members; // as many as there is room for
    };
    TSide FSides[2];
    Ref<TUIPage> FPage; // of both sides
    Ref<TUIList> FReports;
};
