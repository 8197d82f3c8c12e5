/*
 * Turns table rows into the teams and group bonds of the ninja relations. Both lists are cleared
 * first, so filling them again doesn't double the entries. Group bonds are gathered from the rows
 * before the server's experience is laid over them, because each bond is matched to a group by its
 * TeamID.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TUnstreamizerNinjaRelation.h"

#include "Logics/DatebaseVO/Cells.h"

void TUnstreamizerNinjaRelation::UnstreamizeNinjaTeamBuffsByDatabase(TNinjaTeamBuffs& teams) {
    teams.clear();
    for (const TFettersTeam* row : AllRows<TFettersTeam>()) {
        TNinjaTeamBuff team{row->TeamName, {}};
        // A column without heroes adds no step, so a place in Steps doesn't tell the column: with
        // only TeamOne and TeamTriple filled, they become steps 0 and 1.
        const auto add = [&](quint32 formation, const QString& heros, const QString& description) {
            if (!heros.isEmpty())
                team.Steps += TNinjaTeamBuff::TStep{{Cells::ListOrEmpty<quint32>(heros), formation != 0}, description};
        };
        add(row->FormationOne, row->TeamOne, row->DescriptionOne);
        add(row->FormationDouble, row->TeamDouble, row->DescriptionDouble);
        add(row->FormationTriple, row->TeamTriple, row->DescriptionTriple);
        add(row->FormationUltra, row->TeamUltra, row->DescriptionUltra);
        add(row->FormationPenta, row->TeamPenta, row->DescriptionPenta);
        teams += team;
    }
}

void TUnstreamizerNinjaRelation::UnstreamizeNinjaGroupBuffsByDatabase(const TNinjaBonds& bonds,
                                                                      TNinjaGroupBuffs& groups) {
    groups.clear();
    for (const TFetters* level : AllRows<TFetters>()) {
        const auto known = std::ranges::find(groups, level->TeamId, &TNinjaGroupBuff::TeamID);
        if (known == groups.end()) groups += TNinjaGroupBuff{level->TeamId, 0, {level}};
        else known->Levels += level;
    }
    for (const TNinjaBond& bond : bonds.Bonds) UnstreamizeUpdateNinjaGroupBuff(bond, groups);
}

void TUnstreamizerNinjaRelation::UnstreamizeUpdateNinjaGroupBuff(const TNinjaBond& bond, TNinjaGroupBuffs& groups) {
    const auto known = std::ranges::find(groups, bond.TeamID, &TNinjaGroupBuff::TeamID);
    // Replaces the experience rather than adding to it; a TeamID without table rows is ignored.
    if (known != groups.end()) known->Exp = bond.Exp;
}
