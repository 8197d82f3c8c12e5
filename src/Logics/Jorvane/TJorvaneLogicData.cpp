/*
 * Works out from the last mission packet and the configured tables whether the player has
 * something to do at Jorvane.
 */
#include "Logics/Jorvane/TJorvaneLogicData.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/JorvaneRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_JORVANE.h"

qint32 TJorvaneLogicData::AttemptsLeft() const {
    // The sum is unsigned and the cast brings its sign back: 5 given + 1 bought - 8 used gives -2.
    return qint32(Configured(CONST_JORVANE::JorvaneMoRenOpenCount) + Mission.PiShanBuyCount - Mission.PiShanCount);
}

bool TJorvaneLogicData::CheckStatus() const {
    if (AttemptsLeft() > 0) return true;
    // Past the last node no row is found, and the answer is then false.
    const auto node =
        FindRow<TJorvane_Attr>(Mission.OpenedLastId ? Mission.OpenedLastId + 1 : CONST_JORVANE::NODE_First);
    const auto gate = node ? FindRow<TJorvane_Mission>(quint32(node->MajorType)) : nullptr;
    return gate && qint64(Mission.GodStoreCount) >= node->Consumption &&
           qint64(SLogicsCore->Character()->GetMainLevel()) >= gate->Level;
}
