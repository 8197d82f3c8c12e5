#pragma once

#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"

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
