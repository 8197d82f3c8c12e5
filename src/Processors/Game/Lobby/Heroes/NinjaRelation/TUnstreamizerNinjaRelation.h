#pragma once

#include "Logics/NinjaRelation/TNinjaRelationData.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/NinjaRelationPackets.h"

// Makes the bonds out of the tables and of what the server says.
class TUnstreamizerNinjaRelation {
public:
    TUnstreamizerNinjaRelation() = delete;
    static void UnstreamizeNinjaTeamBuffsByDatabase(TNinjaTeamBuffs& teams);
    static void UnstreamizeNinjaGroupBuffsByDatabase(const TNinjaBonds& bonds, TNinjaGroupBuffs& groups);
    static void UnstreamizeUpdateNinjaGroupBuff(const TNinjaBond& bond, TNinjaGroupBuffs& groups);
};
