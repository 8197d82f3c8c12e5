#pragma once

#include "Logics/Campaign/TPoolCampaign.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"

// The stage that the player is in.
struct TNodalSceneModel {
    qint32 EnterType = 0;
    quint32 MissionId = 0, CityId = 0, ResourceBgId = 0;
    TMonsters Heros;
    QList<TMonsters> Monsters;  // the nearest group first
    QList<quint32> EnemyArmyId; // of each of them

    void Assign(const TNodalScenePacket& packet);
    static TMonsters Members(const QList<TMonsterPacket>& packets);
};
