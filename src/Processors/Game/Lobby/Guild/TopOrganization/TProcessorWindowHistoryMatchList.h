#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TopOrganizationExchanges.h"

// A final's bracket: 32 guilds, of which the winners of the selection stand at the left and its losers at the right,
// and the way to the one that wins it. This is the last week's.
class TProcessorWindowHistoryMatchList : public TTournamentScreen {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

protected:
    static constexpr quint32 ROUNDS = 5;
    struct TPlace {
        TGVG3Top32Org Org; // that has come here; without a number that isn't decided
        TGVG3Match Match;  // that decides it; Round 0: none, or its sides aren't known
    };
    virtual void ShowPlace(const TUIList::Row& row, const TPlace& place);

private:
    static std::vector<TPlace> Places();
    Ref<TUIList> FPlaces;
};
