#pragma once

#include "Foundation/Common/TEntity.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Items/TItem.h"

// The best result of a mission, or of a camp at one difficulty.
struct TStarState {
    qint32 StarCount = 0;
    // Of a camp: the furthest layer, and the furthest enemy of any layer.
    qint32 MaxLayerIndex = 0, MaxEnemyIndex = 0;
};
class TStar : public TPooled<TEntity>, public TStarState {
public:
    void Reset() { static_cast<TStarState&>(*this) = {}; }
};

struct TCampaignState {
    qint32 Diffculty = -1;                 // Type_*; -1: none is chosen yet
    qint32 LayerIndex = 0, EnemyIndex = 0; // where the player stands: the layer, and the groups beaten in it
    qint32 EnterCount = 0, ResetCount = 1;
    qint32 OpenLevel = 0;
    QList<QList<quint32>> NormalEnemy, HardEnemy; // for each layer the groups, TEnemyArmy
    TItems NormalDropItems, HardDropItems;
    qint32 NormalCampId = 0, HardCampId = 0; // TSingle
    bool IsInit = false;                     // the world map has filled it in
};
// A camp: several layers of enemies, at two difficulties. It goes by its row in TCity.
class TCampaign : public TPooled<TEntity>, public TCampaignState {
public:
    static constexpr qint32 Type_Noraml = 0;
    static constexpr qint32 Type_Hard = 1;

    // The layer that was made of this very list, counted from 1; 0: none. One that is merely equal is another layer.
    qint32 GetEnemyByIndex(qint32 difficulty, const QList<quint32>& armies) const;
    const QList<QList<quint32>>& Enemy(qint32 difficulty) const { // of each layer
        return difficulty == Type_Hard ? HardEnemy : NormalEnemy;
    }
    void Reset() { static_cast<TCampaignState&>(*this) = {}; }
};

// One of a group that stands in a campaign, or of the enemies that a sweep beats.
struct TMonsterState {
    bool IsChar = false;   // the player's own character
    qint32 MonsterPos = 0; // in the formation, from 1
    qint32 MonsterLevel = 0, MonsterCount = 0;
};
class TMonster : public TPooled<TEntity>, public TMonsterState {
public:
    void Reset() { static_cast<TMonsterState&>(*this) = {}; }
};
using TMonsters = TReferencedList<TMonster>;

class TPoolCampaign : public TPoolAutomatic {
public:
    Ref<TStar> AcquireStar(quint32 identifier) { return InstanceAcquire<TStar>(identifier); }
    Ref<TCampaign> AcquireCampaign(quint32 identifier) { return InstanceAcquire<TCampaign>(identifier); }
    Ref<TMonster> AcquireMonster(quint32 identifier) { return InstanceAcquire<TMonster>(identifier); }

protected:
    void RegisterClasses() override {
        RegisterClass<TStar, &TStar::Reset>();
        RegisterClass<TCampaign, &TCampaign::Reset>();
        RegisterClass<TMonster, &TMonster::Reset>();
    }
};
