#pragma once

#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"

// Some jades of a kind become one of the next.
struct TJadeCombineRequest {
    quint8 Kind = 0;
    TInventoryKey Jade;
    quint16 Count = 0;
    quint8 Reserved = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Jade", Jade)("Count", Count)("Reserved", Reserved); }
};
// All that he has, of one attribute (0: of any), up to a level (0: as far as they go).
struct TJadeCombineAllRequest {
    quint8 Attribute = 0, Level = 0;
    template <class V> void Fields(V& v) { v("Attribute", Attribute)("Level", Level); }
};

// A piece of equipment: on a hero, or in the bag (0).
struct TJadeHolder {
    quint32 HeroID = 0;
    TInventoryKey Equipment;
    template <class V> void Fields(V& v) { v("HeroID", HeroID)("Equipment", Equipment); }
};
struct TJadeMountRequest : TJadeHolder {
    TInventoryKey Jade;
    template <class V> void Fields(V& v) {
        TJadeHolder::Fields(v);
        v("Jade", Jade);
    }
};
struct TJadeUnmountRequest : TJadeHolder {
    quint8 Place = 0;
    template <class V> void Fields(V& v) {
        TJadeHolder::Fields(v);
        v("Place", Place);
    }
};

// Master stones. One is named by its own number while it is loose, else by its place in a piece.
struct TMasterStoneForge {
    TInventoryKey Jade;
    quint32 Kind = 0;
    TInventoryKey Equipment;
    quint8 Place = 0;
    template <class V> void Fields(V& v) { v("Jade", Jade)("Kind", Kind)("Equipment", Equipment)("Place", Place); }
};
struct TMasterStoneKey {
    TInventoryKey Jade;
    TJadeUnmountRequest Inlaid;
    template <class V> void Fields(V& v) { v("Jade", Jade)("Inlaid", Inlaid); }
};
struct TMasterStoneLevelUp : TMasterStoneKey {
    TInventoryKey Material;
    quint8 Kind = 0;
    template <class V> void Fields(V& v) {
        TMasterStoneKey::Fields(v);
        v("Material", Material)("Kind", Kind);
    }
};

struct TMasterStoneState {
    quint32 Experience = 0, Unlock = 0;
    template <class V> void Fields(V& v) { v("Experience", Experience)("Unlock", Unlock); }
};
struct TMasterStones {
    struct TLoose : TInventoryKey, TMasterStoneState {
        template <class V> void Fields(V& v) {
            TInventoryKey::Fields(v);
            TMasterStoneState::Fields(v);
        }
    };
    struct TInlaid : TJadeUnmountRequest, TMasterStoneState {
        template <class V> void Fields(V& v) {
            TJadeUnmountRequest::Fields(v);
            TMasterStoneState::Fields(v);
        }
    };
    QList<TLoose> Loose;
    QList<TInlaid> Inlaid;
    template <class V> void Fields(V& v) {
        v("Loose", As<Counted<qint16>>(Loose))("Inlaid", As<Counted<qint16>>(Inlaid));
    }
};

namespace Jade {
using namespace CONST_NETWORK;
inline constexpr Exchange<TJadeCombineRequest, TNothing, quint8> Combine{PACKETID_CS_JadeCombine,
                                                                         PACKETID_SC_JadeCombine};
inline constexpr Exchange<TJadeCombineAllRequest, TNothing, quint8> CombineAll{PACKETID_CS_OneKeyJadeHeCheng,
                                                                               PACKETID_SC_OneKeyJadeHeCheng};
inline constexpr Exchange<TJadeMountRequest, TNothing, quint8> Mount{PACKETID_CS_JadeEquipMount,
                                                                     PACKETID_SC_JadeEquipMount};
inline constexpr Exchange<TJadeUnmountRequest, TNothing, quint8> Unmount{PACKETID_CS_JadeEquipUnMount,
                                                                         PACKETID_SC_JadeEquipUnMount};
// Its own answer says nothing: the bag's messages tell what has changed.
inline constexpr Exchange<TJadeHolder, TNothing, void> UnmountAll{PACKETID_CS_OneKeyJadeEquipUnMount,
                                                                  PACKETID_SC_OneKeyJadeEquipUnMount};
inline constexpr Exchange<TNothing, TMasterStones, void> MasterStones{PACKETID_C2S_MASTER_STONE_Get_Info,
                                                                      PACKETID_S2C_MASTER_STONE_Get_Info};
inline constexpr Exchange<TMasterStoneForge> Forge{PACKETID_C2S_MASTER_STONE_Forge_Stone,
                                                   PACKETID_S2C_MASTER_STONE_Forge_Stone};
inline constexpr Exchange<TMasterStoneKey> Unlock{PACKETID_C2S_MASTER_STONE_Unlock, PACKETID_S2C_MASTER_STONE_Unlock};

// What it has gained; also when it has taken what it can, which is no failure.
inline constexpr quint32 RESULT_Full = 1360;
struct TDevoured {
    quint32 Result = 0, Gained = 0;
    template <class V> void Fields(V& v) {
        v("Result", Result);
        if (Result == 0 || Result == RESULT_Full) v("Gained", Gained);
    }
};
inline constexpr Exchange<TMasterStoneLevelUp, TDevoured, void> Devour{PACKETID_C2S_MASTER_STONE_Level_Up,
                                                                       PACKETID_S2C_MASTER_STONE_Level_Up};
} // namespace Jade
