#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"
#include "Resources/Constants/CONST_FRIEND.h"

class TCharacter;

// Another player in short.
class TDigest : public TPooled<TEntity64> {
public:
    QString Name = u""_s;
    quint32 Level = 0;

    void Setup(const TCharacter& character);
    void Reset();
};

// One of the friends window.
class TFriendDigest : public TDigest {
public:
    quint32 Type = 0;    // CONST_FRIEND::TYPE_White, TYPE_Black or TYPE_Recommend
    quint32 Country = 0; // 0: none
    bool IsOnline = false;
    quint32 Hero = 0; // the main one, who lends his face; 0: not known
    quint32 Tag = 0;  // what is to be done with it: CONST_FRIEND::TYPE_Whitelist_Add, ...

    void Setup(const TCharacter& character);
    void Reset();
};

// A gift of stamina.
class TFriendDigestTiLi : public TDigest {
public:
    static constexpr qint32 TYPE_Received = 1;
    static constexpr qint32 TYPE_Given = 2; // only the player's number is known

    qint32 Type = 0;
    qint32 IsGet = 0; // 1: a received one that was collected
};

struct TRoleDigestState {
    quint32 MilitaryRank = 0;
    qint32 Gender = 0, UserProId = 0;
    quint32 Quality = 0;
    quint32 PetStatus = 0, PetID = 0;
    qint32 RoleX = 0, RoleY = 0;
    quint32 Tag = 0;
};
// One who was met in a scene.
class TRoleDigest : public TDigest, public TRoleDigestState {
public:
    void Reset();
};
