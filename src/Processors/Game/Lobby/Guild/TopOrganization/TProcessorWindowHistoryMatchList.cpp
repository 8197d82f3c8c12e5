/*
 * Draws the final as a tree of places, from 32 guilds down to one winner. Places() rebuilds it
 * from the guilds in Data() at each redraw, and ShowPlace fills a single place, which a derived
 * window can extend with clicks.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowHistoryMatchList.h"

using namespace STRING_TOPORGANIZATION;

namespace {
constexpr quint32 ORGS = 32;
constexpr QRgb COLOR_Own = 0xFFD97A, COLOR_Other = 0xFFFFFF, COLOR_Out = 0xA08F80;
constexpr quint32 LOSES_Out = 2;
} // namespace

void TProcessorWindowHistoryMatchList::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowHistoryMatchList;
    TTournamentScreen::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FPlaces = Create<TUIList>(this, skin, u"MC_Place_"_s, u"MC_Page"_s);
    skin.Button<&T::ButtonOnReturn>(u"BTN_Return"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

// Round by round; neighbours meet, and the last place is the winner's.
std::vector<TProcessorWindowHistoryMatchList::TPlace> TProcessorWindowHistoryMatchList::Places() {
    std::vector<TPlace> places;
    // The rounds lie one after another in a single list: 32 places, then 16, 8, 4, 2 and 1, so
    // they begin at 0, 32, 48, 56, 60 and 62.
    size_t before = 0; // where the round before begins
    for (quint32 round = 0; round <= ROUNDS; ++round) {
        const size_t first = places.size();
        places.resize(first + (ORGS >> round));
        // A guild stands in each round it has reached. Halving its Index once for each round gives
        // its place: Index 13 in round 2 is place 3 there, or 51 in the whole list.
        for (const TGVG3Top32Org& org : Data().GVG3Top32Orgs)
            if (org.Index < ORGS && org.Round >= round) places[first + (org.Index >> round)].Org = org;
        // A match needs both guilds of the round before. Place 3 of round 2 is decided between
        // places 6 and 7 of round 1. If either is empty, Match.Round stays 0, which marks a place
        // without a match.
        for (quint32 i = 0; round > 0 && i < ORGS >> round; ++i) {
            const auto &attacker = places[before + 2 * i].Org, &defender = places[before + 2 * i + 1].Org;
            if (attacker.OrgID != 0 && defender.OrgID != 0)
                places[first + i].Match = {round, i, attacker.Index, attacker.OrgID, defender.Index, defender.OrgID};
        }
        before = first;
    }
    return places;
}

void TProcessorWindowHistoryMatchList::UpdateUI() {
    FPlaces->Show(Places(), [this](const TUIList::Row& row, qsizetype, const TPlace& place) { ShowPlace(row, place); });
}

void TProcessorWindowHistoryMatchList::ShowPlace(const TUIList::Row& row, const TPlace& place) {
    row.Show(u"MC_Back/TF_Name"_s, place.Org.OrgName);
    // An empty place takes the colour of the player's own guild; a guild with two losses is shown
    // as out.
    row.Text(u"MC_Back/TF_Name"_s)
        ->SetColor(place.Org.OrgID == 0 || place.Org.OrgID == Guild().OrgId ? COLOR_Own
                   : place.Org.LoseCount >= LOSES_Out                       ? COLOR_Out
                                                                            : COLOR_Other);
    // Disabled by default; a derived window that wants clicks must set its button after calling
    // this.
    row.Button(u"MC_Back"_s, false, nullptr);
}
