/*
 * Turns the packet of a stage into the model that the scene works on, taking each figure from the
 * campaign pool. Assign replaces everything but the team, which stays if the packet brings none.
 */
#include "Processors/Game/Lobby/City/Campaign/TNodalSceneModel.h"

#include "Logics/TLogicsCore.h"

TMonsters TNodalSceneModel::Members(const QList<TMonsterPacket>& packets) {
    TMonsters members;
    for (const TMonsterPacket& packet : packets) {
        const auto member = SLogicsCore->PoolCampaign()->AcquireMonster(packet.Identifier);
        member->MonsterPos = packet.MonsterPos;
        member->IsChar = packet.IsChar;
        members.Add(member);
    }
    return members;
}

void TNodalSceneModel::Assign(const TNodalScenePacket& packet) {
    EnterType = packet.EnterType;
    MissionId = packet.MissionId;
    CityId = packet.CityId;
    ResourceBgId = packet.ResourceBgId;
    if (!packet.Heros.isEmpty()) Heros = Members(packet.Heros);
    // Both lists are filled in step: EnemyArmyId[i] belongs to Monsters[i].
    Monsters.clear();
    EnemyArmyId.clear();
    for (const TMonsterGroupPacket& group : packet.Monsters) {
        Monsters += Members(group.Members);
        EnemyArmyId += group.EnemyArmyId;
    }
}
