#pragma once

#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TopOrganizationExchanges.h"

// A match of the final on which the player can bet: on either side, one of three stakes.
class TProcessorWindowBet : public TTournamentScreen {
public:
    std::function<void(const TGVG3Match& match, quint32 side, quint32 type)> BetOnClick;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void Open(const TGVG3Match& match) {
        FMatch = match;
        TTournamentScreen::Open();
    }

private:
    static constexpr size_t SIDES = 2, STAKES = 3;
    struct TSide {
        Ptr<TextField> Name, Server, Bets, HasBet;
        std::array<TUIButton, STAKES> Stakes;
    };
    void StakeOnClick(const Event& event);

    TGVG3Match FMatch;
    std::array<TSide, SIDES> FSides; // the attacker first
};
