#pragma once

#include "Logics/MoveRole/TRole.h"

// Somebody who belongs to the game.
class TGameNpc : public Object {
public:
    qint32 ID = 0;
    qint32 Cityid = 0;
};

// One who stands in the main scene.
class TRoleNpc : public MoveRole::TRole {};

class TNPCs {
public:
    QList<Ref<TGameNpc>> GameNPC;
    Ptr<TGameNpc> GetNPCByID(qint32 identifier) const;
    QList<TGameNpc*> GetCityNPCsByID(qint32 city) const;

    qint32 Count() const { return qint32(FRoles.size()); }
    void Add(TRoleNpc* role) { FRoles.append(role); }
    Ptr<TRoleNpc> GetRoleNpcByIndex(qint32 index) const { return FRoles.value(index); }

private:
    QList<Ref<TRoleNpc>> FRoles;
};
