#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"
#include "Logics/Wing/TWing.h"

#include <QList>

namespace MoveRole {
// One who walks on the map of a scene.
class TRole : public TEntity64 {
public:
    quint32 RoleID = 0;
    quint32 RoleTemplateID = 0; // the hero whose looks it has
    QString RoleName;
    quint32 TownID = 0;
};
} // namespace MoveRole

// A player there. A recycled one keeps what it held before: set every field that counts.
class TRoleCanControl : public TPooled<MoveRole::TRole> {
public:
    quint32 Level = 0, FamilyID = 0, MilitaryRank = 0, Quality = 0;
    bool ChangeShape = false;       // it looks like another hero:
    quint32 NewShapeBaseHeroID = 0; // this one
    bool RelexBoo = false;          // its pet stays away
    quint32 TextureID = 0;          // the pet's figure
    double MapX = 0, MapY = 0;
    quint32 TitleID = 0, LittlePetID = 0;
    QList<qint32> BadgeList;
    qint32 JadeID = 0;

    TWing& Wing() const { return *FWing; }
    void SetWing(TWing* wing) { FWing = wing; }

private:
    Ref<TWing> FWing = Create<TWing>();
};
