#pragma once

#include "Foundation/Network/Exchange.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What the smith takes for his extras.
namespace CONST_SMITHY {
inline constexpr quint32 GOLD_Discount = 5, PERCENT_Discount = 30; // of the silver
inline constexpr quint32 GOLD_RefineOne = 5, GOLD_RefineAll = 10;
inline constexpr quint32 GOLD_Inherit = 10;    // no level is lost
inline constexpr quint32 SECONDS_PerGold = 60; // of his rest
} // namespace CONST_SMITHY

struct TStrengthenRequest : TInventoryKey {
    static constexpr quint8 OPTION_Double = 1, OPTION_Discount = 2;
    QList<quint8> Options;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Options", As<Counted<quint16>>(Options));
    }
};

struct TStrengthened {
    quint16 Level = 0;
    quint32 Rest = 0; // seconds until the next one
    template <class V> void Fields(V& v) { v("Level", Level)("Rest", Rest); }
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
struct TRefineConfirmed {
    quint32 Reserved0 = 0, Reserved1 = 0;
    template <class V> void Fields(V& v) { v("Reserved0", Reserved0)("Reserved1", Reserved1); }
};
// What the piece would have. It keeps the old ones until the player accepts.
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

namespace Smithy {
using namespace CONST_NETWORK;
inline constexpr Exchange<TStrengthenRequest, TStrengthened> Strengthen{PACKETID_CS_SmithyStrengthenRequest,
                                                                        PACKETID_SC_SmithyStrengthenResponse};
inline constexpr Exchange<TNothing> ClearTime{PACKETID_CS_SmithyStrengthClearTime, PACKETID_SC_SmithyStrengthClearTime};
inline constexpr Exchange<TRefineRequest, TRefinedAttributes> Refine{PACKETID_CS_SmithyRefinedRequest,
                                                                     PACKETID_SC_SmithyRefinedResponse};
inline constexpr Exchange<TRefineConfirmRequest, TRefineConfirmed> Confirm{PACKETID_CS_SmithyRefinedConfirmRequest,
                                                                           PACKETID_SC_SmithyRefinedConfirmResponse};
inline constexpr Exchange<TInheritRequest> Inherit{PACKETID_CS_SmithyInheritRequest, PACKETID_SC_SmithyInheritResponse};
inline constexpr Exchange<TInventoryKey> Punch{PACKETID_CS_SmithyPunchHole, PACKETID_SC_SmithyPunchHole};
inline constexpr Exchange<TInventoryKey> Advance{PACKETID_CS_Equip_Advanced, PACKETID_SC_Equip_Advanced};

// These can fail by bad luck, which is no error: the answer is a result that says so.
inline constexpr quint32 RESULT_Unlucky = 1;
inline constexpr Exchange<TInventoryKey, quint32, void> Enchant{PACKETID_CS_SmithyEnchant, PACKETID_SC_SmithyEnchant};
inline constexpr Exchange<quint32, quint32, void> Make{PACKETID_CS_Equip_Make, PACKETID_SC_Equip_Make}; // an article
} // namespace Smithy
