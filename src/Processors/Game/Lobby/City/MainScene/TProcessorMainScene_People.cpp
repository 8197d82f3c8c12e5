#include "Logics/MasterRoad/TMasterRoad.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityManager.h"
#include "Processors/Game/Lobby/Heroes/CopyClassroom/TProcessorCopyClassroom.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TProcessorTavern.h"
#include "Processors/Game/Lobby/Items/Jade/TProcessorJade.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/Items/Warehouse/TProcessorWarehouse.h"
#include "Processors/Game/Lobby/Social/Married/TProcessorMarried.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoad.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoadOld.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Constants/CONST_NPC.h"

using namespace CONST_NPC;

// What somebody in the city stands for.
void TProcessorMainScene::OpenNpcFeature(qint32 function) {
    switch (function) {
    case NPC_FUNCTION_PUB:
        return Open<TProcessorTavern>();
    case NPC_FUNCTION_MADE:
        return Open<TProcessorSmithy>(quint32(TProcessorSmithy::TAB_MakeEquip));
    case NPC_FUNCTION_STONE:
        return Open<TProcessorJade>();
    case NPC_FUNCTION_COPY:
        return Open<TProcessorCopyClassroom>();
    case NPC_FUNCTION_SANTACLAUS:
        return Open<TProcessorActivityManager>(quint32(CONST_SHORTCUTS::TYPE_NewActiveList_DizozChristmas));
    case NPC_FUNCTION_GODEQUIP:
        return Open<TProcessorActivityManager>(quint32(CONST_SHORTCUTS::TYPE_NewActiveList_DizozEquip));
    case NPC_FUNCTION_YUELAO:
        return Open<TProcessorMarried>(0u);
    case NPC_FUNCTION_WAREHOUSE:
        return Open<TProcessorWarehouse>();
    case NPC_FUNCTION_MASTERROAD: // the road, for who is on it already
        if (SLogicsCore->MasterRoad()->IsFirst != 0) return Open<TProcessorMasterRoad>();
        return Open<TProcessorMasterRoadOld>();
    }
}
