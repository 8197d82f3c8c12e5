/*
 * Lays out the messages about potential, reincarnation and awakening of heroes. Fields leads a
 * visitor through the members, and their order there is the order in the packet. Lists go with a
 * qint16 count before them, and structs can hold others, whose fields then stand in their place.
 */
#pragma once

#include "Logics/Characters/CharacterPackets.h"

// Items that become potential of a hero.
struct TPotentialRequest {
    struct TItem {
        // An item is named by both halves of its identifier together; Count says how many of the
        // stack are meant.
        quint32 Identifier0 = 0, Identifier1 = 0, Count = 0;
        template <class V> void Fields(V& v) {
            v("Identifier0", Identifier0)("Identifier1", Identifier1)("Count", Count);
        }
    };
    quint32 Hero = 0;
    QList<TItem> Items;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Items", As<Counted<qint16>>(Items)); }
};

// Stands alone for one hero and twice in TPotentialInheritPacket, so a change here alters both
// messages.
struct TPotentialPacket {
    quint32 Hero = 0, Level = 0, Experience = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Level", Level)("Experience", Experience); }
};

// One hero hands all potential on to another one.
struct TPotentialInheritRequest {
    quint32 From = 0, To = 0;
    template <class V> void Fields(V& v) { v("From", From)("To", To); }
};
// Carries the potential of both heroes, the giver first, as in the request.
struct TPotentialInheritPacket {
    TPotentialPacket From, To;
    template <class V> void Fields(V& v) { v("From", From)("To", To); }
};

// What the heroes become by their next reincarnation.
struct TReincarnationLook {
    quint32 Hero = 0, Look = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Look", Look); }
};
// Holds any number of heroes, each with a look of his own.
struct TReincarnationLooksPacket {
    QList<TReincarnationLook> Looks;
    template <class V> void Fields(V& v) { v("Looks", As<Counted<qint16>>(Looks)); }
};

// The hero has two identifiers here, the old one and the new one, so whoever kept the old one must
// replace it.
struct TReincarnationPacket {
    quint32 OldHero = 0, Hero = 0;
    THeroAttributesPacket Attributes;
    template <class V> void Fields(V& v) { v("OldHero", OldHero)("Hero", Hero)("Attributes", Attributes); }
};

// A talent of reincarnation, offered or taken.
struct TReincarnationTalentPacket {
    quint32 Hero = 0;
    // Signed, unlike the hero's identifier before it.
    qint32 Talent = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Talent", Talent); }
};

// Holds bare identifiers without a hero, so the receiver must know whom they concern.
struct TReincarnationSkillsPacket {
    QList<quint32> Skills;
    template <class V> void Fields(V& v) { v("Skills", As<Counted<qint16>>(Skills)); }
};

struct TAwakePacket {
    quint32 Hero = 0, Level = 0;
    // The attributes come along in the packet, after hero and level.
    THeroAttributesPacket Attributes;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Level", Level)("Attributes", Attributes); }
};

struct TAwakeSkillPacket {
    // Reserved is 0 unless somebody sets it, but still takes its place in the packet.
    quint32 Hero = 0, Reserved = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Reserved", Reserved); }
};
