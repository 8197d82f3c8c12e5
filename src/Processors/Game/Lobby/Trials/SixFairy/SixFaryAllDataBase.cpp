/*
 * Places the player's step and stage on the ladders read from the tables. initilizationData has to
 * come first, because the searches run over the lists it loads. UpdateManual must follow a change
 * of CurPetId, or position and items still belong to the old step.
 */
#include "Processors/Game/Lobby/Trials/SixFairy/SixFaryAllDataBase.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"

void SixFaryAllDataBase::initilizationData() {
    FSteps = AllRows<TSpiritEnergy>();
    FStages = AllRows<TSpiritStage>();
    // Cleared first so that a second call doesn't double them; both lists share their indices with
    // FStages.
    CurCustomsReward.clear();
    CurCustomsNameVec.clear();
    for (const TSpiritStage* stage : FStages) {
        CurCustomsReward += stage->Awards;
        CurCustomsNameVec += stage->Name;
    }
}

void SixFaryAllDataBase::UpdateManual() {
    const auto step = std::ranges::find(FSteps, CurPetId, [](const auto* row) { return quint32(row->Identifier()); });
    // A step found at index 2 gives position 3. An unknown identifier gives 0, and the iterator is
    // then not dereferenced below.
    CurPetPosition = step == FSteps.end() ? 0 : qint32(step - FSteps.begin()) + 1;
    SelectInventories = {};
    if (CurPetPosition > 0)
        SelectInventories = RowItems::Make({quint32((*step)->ItemId), quint32((*step)->GradePromoteItemId)}, {1, 1});
}

quint32 SixFaryAllDataBase::ItemId(qint32 index) const {
    const auto item = SelectInventories.GetInventoryByIndex(index);
    return item ? item->IDTemplate : 0;
}

quint32 SixFaryAllDataBase::LevelMissing() const {
    const Ptr<TSpiritStage> next = FindRow<TSpiritStage>(CurCustomsId);
    const auto wanted = next && StageStatue == STATUE_Climbing ? quint32(next->NeedLevel) : 0;
    // Returns the level asked for, not the gap: level 40 against 45 gives 45.
    return SLogicsCore->Character()->GetMainLevel() < wanted ? wanted : 0;
}

void SixFaryAllDataBase::ToCurrentLayer() {
    const auto stage =
        std::ranges::find(FStages, CurCustomsId, [](const auto* row) { return quint32(row->Identifier()); });
    // Stage index 7 lies in layer 7 / 5 = 1, so NextCustomsLayer becomes 10 and indices 5 to 9
    // show. An unknown stage falls back to the first layer.
    const auto layer = stage == FStages.end() ? 0 : (stage - FStages.begin()) / CAPACITY_Layer;
    NextCustomsLayer = qint32(layer + 1) * CAPACITY_Layer;
}

void SixFaryAllDataBase::DataReset() {
    // The day's number of challenges has to survive the reset. The assignment also empties the row
    // lists, hence the reload.
    const qint32 challenges = BatchCount;
    *this = {};
    BatchCount = challenges;
    initilizationData();
}
