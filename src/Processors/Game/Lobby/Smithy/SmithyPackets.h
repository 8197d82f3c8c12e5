#pragma once

#include "Foundation/Common/TEntity.h"
#include "Logics/Inventories/InventoryPackets.h"

// An item that the player has.
struct TItemKey {
    quint32 Identifier0 = 0, Identifier1 = 0;
    TItemKey() = default;
    TItemKey(const TEntity64& item) : Identifier0(item.Identifier0()), Identifier1(item.Identifier1()) {}
    bool operator==(const TItemKey&) const = default;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
};

struct TStrengthenRequest : TItemKey {
    static constexpr quint8 OPTION_Double = 1, OPTION_Discount = 2;
    QList<quint8> Options;
    template <class V> void Fields(V& v) {
        TItemKey::Fields(v);
        v("Options", As<Counted<quint16>>(Options));
    }
};

// One additional attribute of a piece, by its place, or all of them.
struct TRefineRequest : TItemKey {
    static constexpr quint8 KIND_One = 0, KIND_All = 1;
    quint8 Kind = KIND_One, Place = 0;
    template <class V> void Fields(V& v) {
        TItemKey::Fields(v);
        v("Kind", Kind)("Place", Place);
    }
};
struct TRefineConfirmRequest : TItemKey {
    static constexpr quint16 CHOICE_Refuse = 0, CHOICE_Accept = 1;
    quint16 Choice = CHOICE_Refuse;
    template <class V> void Fields(V& v) {
        TItemKey::Fields(v);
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
    TItemKey From, To;
    quint8 Option = OPTION_None;
    template <class V> void Fields(V& v) { v("From", From)("To", To)("Option", Option); }
};
