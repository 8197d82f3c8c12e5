#pragma once

#include "Platform/Fields.h"

// How far the player has come, when he opens the world map.
struct TStarPacket {
    quint32 Identifier = 0; // of a mission, or of a camp at one difficulty
    qint32 Stars = 0, MaxLayerIndex = 0, MaxEnemyIndex = 0;
    template <class V> void Fields(V& v) {
        v("Identifier", Identifier)("Stars", Stars)("MaxLayerIndex", MaxLayerIndex)("MaxEnemyIndex", MaxEnemyIndex);
    }
};
struct TCampaignPacket {
    quint32 Identifier = 0;
    qint32 Diffculty = -1, LayerIndex = 0, EnemyIndex = 0, EnterCount = 0, ResetCount = 1;
    template <class V> void Fields(V& v) {
        v("Identifier", Identifier)("Diffculty", Diffculty)("LayerIndex", LayerIndex)("EnemyIndex", EnemyIndex);
        v("EnterCount", EnterCount)("ResetCount", ResetCount);
    }
};
struct TNodalPacket {
    qint32 CurMissionID = 0;
    QList<TStarPacket> Missions, Camps;
    QList<TCampaignPacket> Campaigns;
    template <class V> void Fields(V& v) {
        v("CurMissionID", CurMissionID)("Missions", Missions)("Camps", Camps)("Campaigns", Campaigns);
    }
};
