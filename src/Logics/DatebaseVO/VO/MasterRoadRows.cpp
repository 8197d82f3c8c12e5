/*
 * Describes the rows of the master road and the boss challenge. Table columns go through Fields,
 * while the player's state sits in extra members of the same rows that no column fills. Some texts
 * are parsed in Derive, others only when a method asks for them. A venue also holds pointers to
 * its events and battles, which it can sort and search.
 */
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TMasterRoadBattle::Fields(FieldVisitor& v) {
    v("theVenue", theVenue)("theFunction", theFunction)("name", name)("stageName", stageName)("title", title);
    v("needLevel", needLevel)("sStageID", sStageID)("armyid", armyid)("model", model)("award", award);
    v("achievementReward", achievementReward)("challengeTimes", challengeTimes)("description", description);
    v("battleCondition", battleCondition);
}

const TInventories& TMasterRoadBattle::AwardItems() const {
    return FAwardItems([&] {
        // The two lists run side by side, so each reward must add one entry to both.
        QList<quint32> templates, quantities;
        for (const TTaskReward& reward : Cells::List<TTaskReward>(award)) {
            // A reward of type 23 is shown by a fixed template and its code is ignored: type 23
            // with amount 5 adds 14107166 and 5, while type 1 with code 1001 adds 1001.
            templates += reward.Type == 23 ? 14107166 : reward.Code;
            quantities += reward.Amount;
        }
        return RowItems::Make(templates, quantities);
    });
}

void TMasterRoadEvent::Fields(FieldVisitor& v) {
    v("name", name)("type", type)("venue", venue)("description", description);
    v("achievementReward", achievementReward)("theFunction", theFunction)("getReward", getReward);
}

void TMasterRoadVenue::Fields(FieldVisitor& v) {
    v("name", name)("allAchievePoint", allAchievePoint)("includeFunction", includeFunction)("medal", medal);
    v("medalImage", medalImage)("addAttribute", addAttribute)("battleFunction", battleFunction);
}

void TMasterRoadVenue::Derive() { MedalAttribute = Cells::List(addAttribute); }

// Compares the row id of each battle in turn and gives null if none matches. The entries of
// BattleList must not be null.
Ptr<TMasterRoadBattle> TMasterRoadVenue::GetBattleByID(qint32 id) const {
    for (TMasterRoadBattle* battle : BattleList)
        if (battle->Identifier() == id) return battle;
    return nullptr;
}

void TMasterRoadVenue::Sort() {
    // Stable, so events of equal status keep their order: statuses 1, 3, 1 become 3, 1, 1 with the
    // two ones as they stood. It has to run again after a status changes.
    std::stable_sort(EventList.begin(), EventList.end(),
                     [](const auto* a, const auto* b) { return a->Status > b->Status; });
}

void TChallengeDailyReward::Fields(FieldVisitor& v) { v("Times", Times)("Reward", Reward)("Reward1", Reward1); }

void TChallengeDailyReward::Derive() {
    Rewards = Cells::ListOrEmpty<TTaskReward>(Reward);
    // The second column has its own record, as its amounts are a range from Min to Max instead of
    // one number.
    Rewards1 = Cells::ListOrEmpty<TChallengeReward>(Reward1);
}

void TChallengeMonster::Fields(FieldVisitor& v) { v("Name", Name)("EnemyId", EnemyId)("Description", Description); }

void TChallengeWeekReward::Fields(FieldVisitor& v) {
    v("Grade", Grade)("RankSegment", RankSegment)("Reward", Reward)("Resource", Resource);
}

void TChallengeWeekReward::Derive() {
    Rank = Cells::ListOrEmpty<qint32>(RankSegment);
    Rewards = Cells::ListOrEmpty<TTaskReward>(Reward);
}

void FeatureMasterRoadRows(TFeatures& features) {
    AddRows<TMasterRoadBattle, TMasterRoadEvent, TMasterRoadVenue, TChallengeDailyReward, TChallengeMonster,
            TChallengeWeekReward>(features);
}
