#pragma once

#include "Processors/Game/Lobby/Backpack/BackpackPackets.h"

struct TStrengthenRequest : TInventoryKey {
    static constexpr quint8 OPTION_Double = 1, OPTION_Discount = 2;
    QList<quint8> Options;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Options", As<Counted<quint16>>(Options));
    }
};

// One additional attribute of a piece, by its place, or all of them.
struct TRefineRequest : TInventoryKey {
    static constexpr quint8 KIND_One = 0, KIND_All = 1;
    quint8 Kind = KIND_One, Place = 0;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Kind", Kind)("Place", Place);
    }
};
struct TRefineConfirmRequest : TInventoryKey {
    static constexpr quint16 CHOICE_Refuse = 0, CHOICE_Accept = 1;
    quint16 Choice = CHOICE_Refuse;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Choice", Choice);
    }
};
// After a result of 0: what the piece would have. It keeps the old ones until the player accepts.
struct TRefinedAttributes {
    QList<TAppendAttributePacket> Attributes;
    template <class V> void Fields(V& v) { v("Attributes", As<Counted<qint16>>(Attributes)); }
};

struct TInheritRequest {
    static constexpr quint8 OPTION_None = 0, OPTION_Whole = 1;
    TInventoryKey From, To;
    quint8 Option = OPTION_None;
    template <class V> void Fields(V& v) { v("From", From)("To", To)("Option", Option); }
};

// One attribute of a medal, by its place, or all of them.
struct TMedalRefineRequest : TInventoryKey {
    quint32 Kind = TRefineRequest::KIND_One, Place = 0;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Kind", Kind)("Place", Place);
    }
};

struct TAccessoryRequest : TInventoryKey {
    quint8 Option = 0; // 1: with gold
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Option", Option);
    }
};
