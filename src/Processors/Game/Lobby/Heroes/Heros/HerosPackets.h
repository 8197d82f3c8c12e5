/*
 * Requests and answers for the heroes' window: putting items on and off, passing experience on,
 * using scrolls and buying a place. The structures hand their fields to a visitor by name, and an
 * Exchange ties a request's packet id to that of its answer. Passing experience on has structures
 * but no Exchange here.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Request and answer in one: a hero, and the item by its two identifiers.
struct THeroMountPacket {
    quint32 Hero = 0, Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Identifier0", Identifier0)("Identifier1", Identifier1); }
};
inline constexpr Exchange<THeroMountPacket, THeroMountPacket, quint16> HeroMount{
    CONST_NETWORK::PACKETID_CS_Heros_Mount, CONST_NETWORK::PACKETID_SC_Heros_Mount};

// Slots by their second categories.
struct THeroDismountRequest {
    quint32 Hero = 0;
    quint8 Extra = 0;
    // Several slots can go in one request; their number is sent as quint16.
    QList<quint8> Slots;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Extra", Extra)("Slots", As<Counted<quint16>>(Slots)); }
};
struct THeroDismountPacket {
    quint32 Hero = 0;
    QList<quint8> Slots;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Slots", As<Counted<quint16>>(Slots)); }
};
inline constexpr Exchange<THeroDismountRequest, THeroDismountPacket> HeroDismount{
    CONST_NETWORK::PACKETID_CS_Heros_Dismount, CONST_NETWORK::PACKETID_SC_Heros_Dismount};

// The experience of one hero goes to another.
struct THeroInheritRequest {
    // TProcessorHeros asks with Kind 0. From gives and To receives.
    quint32 Kind = 0, From = 0, To = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("From", From)("To", To); }
};
struct THeroInheritPacket {
    struct TExperience {
        quint32 Level = 0;
        UInt64 Experience;
        template <class V> void Fields(V& v) { v("Level", Level)("Experience", Experience); }
    };
    quint32 Kind = 0;
    // Goes by index with Experiences: the level and experience at 0 belong to the hero at 0.
    quint32 Heros[2] = {};
    TExperience Experiences[2];
    template <class V> void Fields(V& v) {
        v("Kind", Kind)("Hero0", Heros[0])("Hero1", Heros[1]);
        v("Experience0", Experiences[0])("Experience1", Experiences[1]);
    }
};

// A scroll of experience for one hero.
struct THeroUseExpRequest {
    quint32 Hero = 0, Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Identifier0", Identifier0)("Identifier1", Identifier1); }
};
struct THeroUseExpPacket { // how many are left
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint8 Quantity = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Quantity", Quantity);
    }
};
inline constexpr Exchange<THeroUseExpRequest, THeroUseExpPacket, quint8> HeroUseExp{
    CONST_NETWORK::PACKETID_CS_Heros_UseExpAppliance, CONST_NETWORK::PACKETID_SC_Heros_UseExpAppliance};

// A place for one more hero. The answer says how many have been bought.
inline constexpr Exchange<TNothing, quint32> HeroPlaceBuy{CONST_NETWORK::PACKETID_CS_Common_AddHeroNum_Req,
                                                          CONST_NETWORK::PACKETID_SC_Common_AddHeroNum_Ret};
// Each place costs 100 more than the last: the first 100, and with 2 bought already 300. The
// argument is the count that HeroPlaceBuy answers with.
constexpr quint32 PriceOfHeroPlace(quint32 bought) { return 100 * (bought + 1); } // in gold
