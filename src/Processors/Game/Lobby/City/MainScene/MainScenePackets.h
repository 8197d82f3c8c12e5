/*
 * Describes what is told of players in the main scene: who is there, where somebody moves and
 * which single value of his has changed. Identifier0 and Identifier1 together name the player in
 * each of them. Fields hands the members to a visitor by name.
 */
#pragma once

#include "Platform/Fields.h"

// A player who is in the scene.
struct TRolePacket {
    quint32 Identifier0 = 0, Identifier1 = 0;
    qint16 Level = 1;
    quint32 MilitaryRank = 0;
    QString RoleName;
    quint32 RoleTemplateID = 0;
    quint8 Quality = 0;
    quint32 PetTextureID = 0; // 0: none
    qint16 MapX = 0, MapY = 0;
    quint8 PetRests = 0;
    quint32 TitleID = 0;
    template <class V> void Fields(V& v) {
        // The visitor meets the members in the order of these calls, so the order belongs to the
        // format as much as the types do.
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Level", Level)("MilitaryRank", MilitaryRank);
        v("RoleName", RoleName)("RoleTemplateID", RoleTemplateID)("Quality", Quality)("PetTextureID", PetTextureID);
        v("MapX", MapX)("MapY", MapY)("PetRests", PetRests)("TitleID", TitleID);
    }
};

struct TRoleMovePacket {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint16 MapX = 0, MapY = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("MapX", MapX)("MapY", MapY);
    }
};

struct TRoleUpdatePacket {
    quint32 Identifier0 = 0, Identifier1 = 0;
    qint8 Type = 0; // CONST_MainScene::UpdateType_*
    quint32 Value = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Type", Type)("Value", Value);
    }
};

struct TNewRolesPacket {
    QList<TRolePacket> Roles;
    // The number of roles goes as a qint16.
    template <class V> void Fields(V& v) { v("Roles", As<Counted<qint16>>(Roles)); }
};
