#pragma once

#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Platform/Fields.h"

// Somebody who stands in a stage: a hero, or an enemy.
struct TMonsterPacket {
    quint32 Identifier = 0;
    qint32 MonsterPos = 1; // in the formation
    bool IsChar = false;   // the player's own character
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("MonsterPos", MonsterPos)("IsChar", IsChar); }
};

struct TMonsterGroupPacket {
    quint32 EnemyArmyId = 0;
    QList<TMonsterPacket> Members;
    template <class V> void Fields(V& v) { v("EnemyArmyId", EnemyArmyId)("Members", Members); }
};

// A stage that the player enters, or the next layer of the one he is in.
struct TNodalScenePacket {
    qint32 EnterType = 0;              // TProcessorBattleScene::ENTER_TYPE_*
    quint32 MissionId = 0, CityId = 0; // its row, and its place on the world map
    quint32 ResourceBgId = 0;          // the ground, a texture of the lobby
    QList<TMonsterPacket> Heros;       // the player's team; a next layer leaves it as it is
    QList<TMonsterGroupPacket> Monsters;
    template <class V> void Fields(V& v) {
        v("EnterType", EnterType)("MissionId", MissionId)("CityId", CityId)("ResourceBgId", ResourceBgId);
        v("Heros", Heros)("Monsters", Monsters);
    }
};

// The player wants to enter a stage.
struct TEnterHurdleRequest {
    qint32 EnterType = 0;
    quint32 MissionId = 0;
    template <class V> void Fields(V& v) { v("EnterType", EnterType)("MissionId", MissionId); }
};

// How a stage was passed.
struct TAssessmentPacket {
    quint32 CityId = 0, MissionId = 0;
    quint8 Stars = 0;
    template <class V> void Fields(V& v) { v("CityId", CityId)("MissionId", MissionId)("Stars", Stars); }
};

// The chest of a stage that was passed.
struct TChestRequest {
    qint32 CityType = 0;
    quint32 MissionId = 0;
    template <class V> void Fields(V& v) { v("CityType", CityType)("MissionId", MissionId); }
};
struct TChestPacket {
    quint32 MissionId = 0;
    bool Received = false;
    QList<TFixedAward> Rewards;
    template <class V> void Fields(V& v) { v("MissionId", MissionId)("Received", Received)("Rewards", Rewards); }
};
