#pragma once

#include "Logics/Characters/CharacterPackets.h"

// What a player has beside his heroes. It follows them in PACKETID_SC_Inspector_CharInfoRet.
struct TInspectedPacket {
    quint32 Quality = 0; // of the main hero
    quint32 TitleID = 0, LittlePetID = 0;
    std::array<quint32, 3> Magic{};
    quint32 SoulFormationID = 0, TalentID = 0;
    quint32 WingID = 0, TransformID = 0;
    template <class V> void Fields(V& v) {
        v("Quality", Quality)("TitleID", TitleID)("LittlePetID", LittlePetID);
        for (quint32& magic : Magic) v("Magic", magic);
        v("SoulFormationID", SoulFormationID)("TalentID", TalentID)("WingID", WingID)("TransformID", TransformID);
    }
};

// The whole, for whoever writes it.
struct TInspectedHerosPacket {
    QString Name;
    QList<THeroRecordPacket> Heros;
    TInspectedPacket Player;
    template <class V> void Fields(V& v) { v("Name", Name)("Heros", As<Counted<qint16>>(Heros))("Player", Player); }
};

// A hero's attributes as they count in battles between players, by BASEATTRIBUTEINDEX_*: whole numbers and reals, and
// the rates as fractions of 1. The list has percents.
struct TInspectedAttributesPacket {
    quint32 Hero = 0;
    QList<double> Values;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Values", As<Attributes>(Values)); }

private:
    struct Attributes {
        static bool IsRate(qsizetype index) { return index >= CONST_COMMON::BASEATTRIBUTEINDEX_BeginAnger; }
        static void Read(ByteBuffer& from, QList<double>& values) {
            ReadList(from, from.Read<qint16>(), values, [&from, next = 0](double& value) mutable {
                const int index = next++;
                if (IsRate(index)) value = Numbers::Rounded(from.Read<float>() * 100.0, 1);
                else if (index == CONST_COMMON::BASEATTRIBUTEINDEX_Speed)
                    value = Numbers::Rounded(from.Read<float>(), 0);
                else value = from.Read<quint32>();
            });
        }
        static void Write(ByteBuffer& to, const QList<double>& values) {
            to.Write<qint16>(qint16(values.size()));
            for (qsizetype i = 0; i < values.size(); ++i) {
                if (IsRate(i)) to.Write<float>(float(values[i] / 100));
                else if (i == CONST_COMMON::BASEATTRIBUTEINDEX_Speed) to.Write<float>(float(values[i]));
                else to.Write<quint32>(Numbers::ToUInt(values[i]));
            }
        }
    };
};

// Asks for an item that somebody has shown.
struct TInspectInventoryRequest {
    quint32 Owner0 = 0, Owner1 = 0;
    quint32 IDTemplate = 0;
    quint32 Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) {
        v("Owner0", Owner0)("Owner1", Owner1)("IDTemplate", IDTemplate);
        v("Identifier0", Identifier0)("Identifier1", Identifier1);
    }
};

// Seconds since 1970; the offset is that of the server's time zone.
struct TServerTimePacket {
    qint32 TimezoneOffset = 0;
    quint32 ServerTime = 0, ServerStartTime = 0;
    template <class V> void Fields(V& v) {
        v("TimezoneOffset", TimezoneOffset)("ServerTime", ServerTime)("ServerStartTime", ServerStartTime);
    }
};
