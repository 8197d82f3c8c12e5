/*
 * Describes how the player's character, its heroes with their attributes and equipment, and its
 * pet lie in a byte stream. Each record lists its members once in Fields, and a visitor goes
 * through them in that order, both to read and to write. The order and the types are thus the
 * format itself: to swap, add or widen a member shifts all that follows it. The small records are
 * nested in larger ones, up to the one for the whole message.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Logics/Inventories/InventoryPackets.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <array>

// The player's character as the server sends it when the player comes in. Its heroes follow: an i16 count, and each.
struct TCharacterPacket {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint32 AgentOperatorId = 0;
    QString AgentUserId;
    quint32 ServerId = 0;
    QString NickName;
    quint32 Country = 0, TownID = 0, StarMapIndex = 0;
    quint32 Prestige = 0, MilitaryRank = 0;
    quint32 GeneralsSoul = 0, AwakenGeneralsSoul = 0;
    UInt64 SilverCoin;
    quint32 Gold = 0, GiftCertificate = 0, MilitaryOrders = 0, Integral = 0, MilitaryOrdersBuff = 0;
    std::array<quint32, CONST_COMMON::CAPACITY_HeroSouls> HeroSouls{};
    std::array<quint32, CONST_COMMON::CAPACITY_KingSouls> KingSouls{};
    quint32 VipLevel = 0, VipExp = 0;
    // The defaults stand when a record is made here instead of read, such as the capacity of 60.
    quint32 BuyHeroSlot = 0, BackpackCapacity = 60;
    quint32 TitleId = 0, LittlePetId = 0;
    bool ChatForbidden = false;
    quint32 ChatForbiddanceExpiration = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("AgentOperatorId", AgentOperatorId);
        v("AgentUserId", AgentUserId)("ServerId", ServerId)("NickName", NickName)("Country", Country);
        v("TownID", TownID)("StarMapIndex", StarMapIndex)("Prestige", Prestige)("MilitaryRank", MilitaryRank);
        v("GeneralsSoul", GeneralsSoul)("AwakenGeneralsSoul", AwakenGeneralsSoul)("SilverCoin", SilverCoin);
        v("Gold", Gold)("GiftCertificate", GiftCertificate)("MilitaryOrders", MilitaryOrders)("Integral", Integral);
        v("MilitaryOrdersBuff", MilitaryOrdersBuff);
        // The souls lie there one after the other without a count, so both sides must agree on the
        // capacities: another value would shift VipLevel and all after it.
        for (quint32& count : HeroSouls) v("HeroSoul", count);
        for (quint32& count : KingSouls) v("KingSoul", count);
        v("VipLevel", VipLevel)("VipExp", VipExp)("BuyHeroSlot", BuyHeroSlot)("BackpackCapacity", BackpackCapacity);
        v("TitleId", TitleId)("LittlePetId", LittlePetId)("ChatForbidden", ChatForbidden);
        v("ChatForbiddanceExpiration", ChatForbiddanceExpiration);
    }
};

// All attributes of a hero, more than have names. Most lie there as whole numbers, health as a real, and the rates as
// fractions of 1; the hero has percents.
struct THeroAttributesPacket {
    static constexpr quint32 CAPACITY = 30;
    static constexpr quint32 STARTINDEX_BaseAttribute = CONST_COMMON::BASEATTRIBUTEINDEX_AvoidInjury; // of the rates
    static constexpr quint32 ENDINDEX_BaseAttribute = CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower;

    std::array<double, CAPACITY> Values{};
    template <class V> void Fields(V& v) {
        // All 30 are visited, including those without a name, so that the stream stands at the
        // worn pieces afterwards.
        for (quint32 i = 0; i < CAPACITY; ++i) {
            // The range excludes its end, so fighting power is no rate. Each value takes four
            // bytes in any case, but its index decides whether they are a float or an integer.
            if (i >= STARTINDEX_BaseAttribute && i < ENDINDEX_BaseAttribute) v("Rate", As<Rate>(Values[i]));
            else if (i == CONST_COMMON::BASEATTRIBUTEINDEX_Health) v("Health", As<Real32>(Values[i]));
            else v("Attribute", As<Whole>(Values[i]));
        }
    }

private:
    struct Rate {
        // 0.125 becomes 12.5. The rounding removes the noise of a float: 0.153 is held as slightly
        // less, yet gives 15.3.
        static void Read(ByteBuffer& from, double& value) { value = Numbers::Rounded(from.Read<float>() * 100.0, 1); }
        // The way back: 12.5 becomes 0.125.
        static void Write(ByteBuffer& to, double value) { to.Write<float>(float(value / 100)); }
    };
    // A double holds every quint32 exactly, so reading loses nothing; writing can only carry whole
    // numbers.
    struct Whole {
        static void Read(ByteBuffer& from, double& value) { value = from.Read<quint32>(); }
        static void Write(ByteBuffer& to, double value) { to.Write<quint32>(Numbers::ToUInt(value)); }
    };
};

// A hero. What its template says stands in the tables.
struct THeroPacket {
    quint32 Identifier = 0, OrigionId = 0; // its row, and the one with which it joined
    quint32 Level = 1;
    UInt64 Experience;
    qint32 FightPosition = 0;
    bool Mounted = false;
    quint32 ReincarnationOneOrTwo = 0, ReincarnationId = 0;
    qint32 QuillonId = 0, TempQuillonId = 0;
    quint32 PotentialLv = 0, PotentialExp = 0;
    quint32 AwakeLevel = 0, AwakeSkil = 0;
    bool IsSkillInherit = false, IsSkillInherited = false;
    quint32 ExpIsInherited = 0;
    quint32 SkillMounted = 0;
    QList<quint32> Skills;
    template <class V> void Fields(V& v) {
        v("Identifier", Identifier)("OrigionId", OrigionId)("Level", Level)("Experience", Experience);
        v("FightPosition", FightPosition)("Mounted", Mounted)("ReincarnationOneOrTwo", ReincarnationOneOrTwo);
        v("ReincarnationId", ReincarnationId)("QuillonId", QuillonId)("TempQuillonId", TempQuillonId);
        v("PotentialLv", PotentialLv)("PotentialExp", PotentialExp)("AwakeLevel", AwakeLevel)("AwakeSkil", AwakeSkil);
        v("IsSkillInherit", IsSkillInherit)("IsSkillInherited", IsSkillInherited)("ExpIsInherited", ExpIsInherited);
        // The count before the skills is unsigned, unlike the signed ones before worn pieces and
        // heroes; both kinds take two bytes.
        v("SkillMounted", SkillMounted)("Skills", As<Counted<quint16>>(Skills));
    }
};

// What a hero wears: an i16 count, and each piece.
struct TWornPacket {
    quint8 Category = 0;
    TEquipmentPacket Piece;
    template <class V> void Fields(V& v) { v("Category", Category)("Piece", Piece); }
};

// All that is sent of a hero, for whoever writes it.
struct THeroRecordPacket {
    THeroPacket Hero;
    THeroAttributesPacket Attributes;
    QList<TWornPacket> Worn;
    template <class V> void Fields(V& v) {
        // A hero that wears nothing still has a count, of 0.
        v("Hero", Hero)("Attributes", Attributes)("Worn", As<Counted<qint16>>(Worn));
    }
};

struct TPetPacket {
    quint32 ModelID = 0; // its look
    bool Rests = true;
    template <class V> void Fields(V& v) { v("ModelID", ModelID)("Rests", Rests); }
};

// What PACKETID_SC_Account_CharInfoNtf brings.
struct TCharInfoPacket {
    TCharacterPacket Character;
    QList<THeroRecordPacket> Heros;
    TPetPacket Pet;
    QString FreshGuide = u"0"_s;
    template <class V> void Fields(V& v) {
        // The pet comes after the last hero, and heroes differ in length by their skills and
        // pieces, so it can be reached only by reading each hero to its end.
        v("Character", Character)("Heros", As<Counted<qint16>>(Heros))("Pet", Pet)("FreshGuide", FreshGuide);
    }
};
