/*
 * Turns an agent id into a texture number. Agents with pictures of their own are matched first,
 * then membership of ALL_OTHER_PLATE_ID selects the second set, and any other agent gets the
 * common one. The index is used as it comes, so the caller keeps it in range.
 */
#include "Resources/Constants/CONST_PLATE.h"

#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "Resources/Strings/STRING_LOBBY.h"

using namespace STRING_LOBBY;

namespace CONST_PLATE {
qint32 GetStartLoadingID(qint32 index, quint32 agent) {
    switch (agent) {
    case PLATE_ID_65:
        return RESOURCESID_Textures_StartLoading_3[index];
    case PLATE_ID_70:
    case PLATE_ID_73:
    case PLATE_ID_76:
        return RESOURCESID_Textures_StartLoading_4[index];
    case PLATE_ID_54:
        return RESOURCESID_Textures_StartLoading_5[index];
    }
    // Agent 109 reads the second list here and agent 1 the common one.
    return (ALL_OTHER_PLATE_ID.Contains(agent) ? RESOURCESID_Textures_StartLoading_2
                                               : RESOURCESID_Textures_StartLoading)[index];
}

qint32 GetBattleLoadingID(qint32 index, quint32 agent) {
    // Agents 54, 70, 73 and 76 have their own start pictures but share the common backgrounds
    // here.
    if (agent == PLATE_ID_65) return RESOURCESID_Textures_BattleLoadingBackgroudVec_3[index];
    return (ALL_OTHER_PLATE_ID.Contains(agent) ? RESOURCESID_Textures_BattleLoadingBackgroudVec_2
                                               : RESOURCESID_Textures_BattleLoadingBackgroudVec)[index];
}

qint32 GetWelcomeID(quint32 agent) {
    return ALL_OTHER_PLATE_ID.Contains(agent) ? CONST_FRESHGUIDE::RESOURCESID_FreshGuide_Welcome_2
                                              : CONST_FRESHGUIDE::RESOURCESID_FreshGuide_Welcome;
}
} // namespace CONST_PLATE
