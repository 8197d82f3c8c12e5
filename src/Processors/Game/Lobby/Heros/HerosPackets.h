/*
 * Lays out the messages about heroes: putting pieces on and off, passing on experience and using
 * up experience items. Fields visits the members in the order of the message. The replies are read
 * behind a result that the handlers take off first, so it has no place in these structs.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Platform/Fields.h"

struct THeroMountPacket { // the request, and the reply behind its result
    quint32 Hero = 0, Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Identifier0", Identifier0)("Identifier1", Identifier1); }
};

// Slots by their second categories.
struct THeroDismountRequest {
    quint32 Hero = 0;
    quint8 Extra = 0;
    QList<quint8> Slots;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Extra", Extra)("Slots", As<Counted<quint16>>(Slots)); }
};
// Lacks the Extra of the request, so one struct can't serve for both.
struct THeroDismountPacket {
    quint32 Hero = 0;
    QList<quint8> Slots;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Slots", As<Counted<quint16>>(Slots)); }
};

// The experience of one hero goes to another.
struct THeroInheritRequest {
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
    quint32 Heros[2] = {};
    TExperience Experiences[2];
    // Both heroes come before both experiences, not in pairs; index 0 of one array belongs to
    // index 0 of the other.
    template <class V> void Fields(V& v) {
        v("Kind", Kind)("Hero0", Heros[0])("Hero1", Heros[1]);
        v("Experience0", Experiences[0])("Experience1", Experiences[1]);
    }
};

struct THeroUseExpPacket { // how many are left
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint8 Quantity = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Quantity", Quantity);
    }
};
