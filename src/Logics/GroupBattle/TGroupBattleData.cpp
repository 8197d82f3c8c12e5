/*
 * Turns table rows into the missions of the league and the leaders fought in one of them.
 * TGroupBattleLevels::Fill sorts the LeagueMapPve rows by Index, has Make build a level from each,
 * and marks those open whose identifiers the caller passes.
 */
#include "Logics/GroupBattle/TGroupBattleData.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/InstanceRows.h"

Ref<TGroupBattleLevel> TGroupBattleLevel::Make(quint32 mission) {
    const auto row = FindRow<TLeagueMapPve>(mission);
    if (!row) return nullptr;
    const auto level = Create<TGroupBattleLevel>();
    level->LevelID = mission;
    level->LevelName = row->Name;
    level->Desc = row->Desc;
    level->OpenLevel = row->Level;
    level->PreLevel = row->Prev;
    level->NextHard = row->NextHard;
    level->BigImage = row->BigImage;
    level->ExpAward = row->ExpAward;
    level->MoneyAward = row->MoneyAward;
    // Pairs each reward with a 1, so three rewards go with {1, 1, 1}.
    level->AwardInventories = RowItems::Make(row->RewardsVect, QList<quint32>(row->RewardsVect.size(), 1));
    return level;
}

void TGroupBattleLevels::Fill(const QList<quint32>& open) {
    auto rows = AllRows<TLeagueMapPve>();
    std::ranges::stable_sort(rows, {}, &TLeagueMapPve::Index);
    Levels.clear();
    for (const TLeagueMapPve* row : rows) {
        // Make looks in the table that this row comes from; the next line counts on getting a
        // level.
        Levels += TGroupBattleLevel::Make(quint32(row->Identifier()));
        Levels.last()->IsOpen = open.contains(quint32(row->Identifier()));
    }
}

void TMonsterInfo::Fill(quint32 mission) {
    Leaders.clear();
    const auto path = FindRow<TLeaguePointPath>(mission);
    if (!path) return;
    for (const quint32 identifier : path->AramyVect) {
        const auto army = FindRow<TEnemyArmy>(identifier);
        const auto leader = army ? FindRow<TEnemy>(army->IsLeader) : nullptr;
        const auto looks = army ? FindRow<TRoleModel>(army->IsLeader) : nullptr;
        // An army without an enemy row is left out; one without a role model still gives its
        // leader, with head 0.
        if (leader) Leaders += TLeader{leader->Name, looks ? looks->RoleHead : 0, army->IsLeader};
    }
}
