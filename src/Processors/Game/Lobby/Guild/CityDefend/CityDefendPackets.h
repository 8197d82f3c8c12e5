#pragma once

#include "Foundation/Network/Exchange.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"

// Somebody at the gate is challenged. The answer also comes to whom somebody else has challenged.
inline constexpr Exchange<TScenePlayer> CityDefendFight{CONST_NETWORK::PACKETID_CS_CityDefend_FightReq,
                                                        CONST_NETWORK::PACKETID_SC_CityDefend_FightRet};
inline constexpr Exchange<TNothing> CityDefendRevive{CONST_NETWORK::PACKETID_CS_CityDefend_ReviveReq,
                                                     CONST_NETWORK::PACKETID_SC_CityDefend_ReviveRet};
