/*
 * Shows winning streaks in a paged list, which Perform_UIDispatch has to create before UpdateUI
 * can fill it from the model.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"

// The players with the longest streaks of victories in the local round.
class TProcessorWindowOrganizationRanking : public TTournamentScreen {
public:
    void Perform_UIDispatch(TimelineClip* clip) override {
        TTournamentScreen::Perform_UIDispatch(clip);
        const Skin skin(clip, this);
        FPlaces = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
        skin.Button<&TProcessorWindowOrganizationRanking::ButtonOnClose>(u"BTN_Close"_s);
    }
    void UpdateUI() override {
        // Nothing is sorted or numbered here: the rank shown is the one stored with the entry, not
        // the position of its row.
        FPlaces->Show(Data().SequenceRankings, [](const TUIList::Row& row, qsizetype, const TSequenceRanking& place) {
            row.Show(u"TF_Rank"_s, place.Rank);
            row.Show(u"TF_Name"_s, place.PlayerName);
            row.Show(u"TF_Organization"_s, place.OrganizationName);
            row.Show(u"TF_Wins"_s, place.SequenceWins);
        });
    }

private:
    Ref<TUIList> FPlaces;
};
