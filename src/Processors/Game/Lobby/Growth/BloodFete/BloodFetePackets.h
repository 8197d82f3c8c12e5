/*
 * Describes what client and server tell each other about relics, and pairs the records with their
 * packet numbers in the exchanges at the end. TRelic is the common piece: it says where a relic is
 * as well as what it is, so one record serves loading, moving, calling and adding. Fields visits
 * the members in a fixed order, which is the layout. Several exchanges have an answer without
 * content; what they change in the lists of relics comes separately, by Added and Deleted.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Logics/BloodFete/TBloodFeteData.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A relic and where it is: on the table, in the depot, or on a hero.
struct TRelic {
    enum : quint8 { PLACE_Table, PLACE_Depot, PLACE_Hero };
    // Hero matters only for PLACE_Hero; for the table and the depot it is not looked at.
    quint8 Place = PLACE_Table;
    quint32 Hero = 0;
    UInt64 Id;
    quint32 Row = 0; // a TFollowBloodBound
    qint32 Position = -1;
    quint32 Exp = 0;
    template <class V> void Fields(V& v) {
        v("Place", Place)("Hero", Hero)("Id", Id)("Row", Row)("Position", Position)("Exp", Exp);
    }
    // Makes a new object at each call. Place and Hero are left out, as the list that takes the
    // item stands for them.
    Ref<TBloodFeteSingle> Item() const {
        const auto item = Create<TBloodFeteSingle>();
        item->IdentifierUInt64 = Id;
        item->Identifier = Row;
        item->PositionIndex = Position;
        item->Exp = Exp;
        return item;
    }
};

// What the feature knows, when the player comes in.
struct TRelicState {
    QList<TRelic> Relics;
    // Before the first answer only the first master can be called.
    std::array<quint32, TBloodFeteData::CONST_FIVE> Masters{0, 1, 1, 1, 1}; // 0: can be called
    qint32 FreeCalls = 0, HalfPrice = 0;                                    // HalfPrice 0: the next summon costs half
    quint32 Debris = 0, DebrisNum = 0, Locked = 0;
    template <class V> void Fields(V& v) {
        v("Relics", Relics);
        // The masters go without a count, so CONST_FIVE is part of the layout: another value would
        // shift all that follows.
        for (quint32& master : Masters) v("Master", master);
        v("FreeCalls", FreeCalls)("HalfPrice", HalfPrice)("Debris", Debris)("DebrisNum", DebrisNum)("Locked", Locked);
    }
};

struct TRelicPlace { // where a relic is to go
    // Hero 0 stands for the depot when a relic is moved; for putting on and taking off it is the
    // wearer.
    quint32 Hero = 0, Position = 0;
    UInt64 Id;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Position", Position)("Id", Id); }
};
struct TRelicDevour { // all 0: the loose ones go into the best
    quint32 Hero = 0;
    // First is the relic that eats, Second the one that is eaten and gone afterwards.
    UInt64 First, Second;
    template <class V> void Fields(V& v) { v("Hero", Hero)("First", First)("Second", Second); }
};
struct TRelicChoices {
    quint32 AutoSell = 0, AutoCompound = 0;
    template <class V> void Fields(V& v) { v("AutoSell", AutoSell)("AutoCompound", AutoCompound); }
};
struct TRelicCall {
    quint32 Mode = 0, Master = 0; // Mode 1: one of the automatic calls
    TRelicChoices Choices;
    // The choices travel with each call, so a switch turned between two calls counts from the next
    // one on.
    template <class V> void Fields(V& v) { v("Mode", Mode)("Master", Master)("Choices", Choices); }
};
struct TRelicCalled {
    QList<TRelic> Relics;
    std::array<quint32, TBloodFeteData::CONST_FIVE> Masters{};
    qint32 FreeCalls = 0, NewIndex = 0;
    QString NewName;
    quint32 DebrisNum = 0;
    template <class V> void Fields(V& v) {
        v("Relics", Relics);
        // As in TRelicState, five values without a count. They replace the former states as a
        // whole.
        for (quint32& master : Masters) v("Master", master);
        v("FreeCalls", FreeCalls)("NewIndex", NewIndex)("NewName", NewName)("DebrisNum", DebrisNum);
    }
};
struct TRelicKeep {
    quint32 AutoCompound = 0;
    QList<UInt64> Ids;
    // The number of ids goes as a quint16, which sets the limit for one packet at 65535.
    template <class V> void Fields(V& v) { v("AutoCompound", AutoCompound)("Ids", As<Counted<quint16>>(Ids)); }
};
struct TRelicIds {
    // Serves as question and answer of Sell and as the content of Deleted; in the answers it names
    // the relics that are gone.
    QList<UInt64> Ids;
    template <class V> void Fields(V& v) { v("Ids", As<Counted<quint16>>(Ids)); }
};
struct TRelicDebris {
    // Count is what is left after the trade, not what was spent.
    quint32 Row = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Row", Row)("Count", Count); }
};
struct TRelicsAdded {
    QString Summoned; // the name of what a summon brought; empty: they came in another way
    QList<TRelic> Relics;
    template <class V> void Fields(V& v) { v("Summoned", Summoned)("Relics", Relics); }
};
// What another player's heroes wear, for whoever looks at them. A refusal is no error there.
struct TOthersRelics {
    quint32 Result = 0;
    QList<TRelic> Relics;
    template <class V> void Fields(V& v) {
        v("Result", Result);
        // Result has to be visited first, because it decides whether a list follows. After a
        // refusal there is nothing more to read.
        if (Result == 0) v("Relics", Relics);
    }
};

namespace Relics {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, TRelicState> Load{PACKETID_FBB_C2S_LoadDB_Req, PACKETID_FBB_S2C_LoadDB_Ret};
inline constexpr Exchange<TRelicPlace, TRelic> Move{PACKETID_FBB_C2S_FBB_S2C_Move_Req,
                                                    PACKETID_FBB_S2C_FBB_S2C_Move_Ret};
inline constexpr Exchange<TRelicKeep> Keep{PACKETID_FBB_C2S_PickUp_Req, PACKETID_FBB_S2C_PickUp_Ret};
inline constexpr Exchange<TRelicIds, TRelicIds> Sell{PACKETID_FBB_C2S_SaleOut_Req, PACKETID_FBB_S2C_SaleOut_Ret};
inline constexpr Exchange<TRelicDevour> Devour{PACKETID_FBB_C2S_Devour_Req, PACKETID_FBB_S2C_Devour_Ret};
inline constexpr Exchange<quint32, TRelicDebris> Trade{PACKETID_FBB_C2S_Exchange_Req, PACKETID_FBB_S2C_Exchange_Ret};
inline constexpr Exchange<TRelicPlace> PutOn{PACKETID_FBB_C2S_EquipOn_Req, PACKETID_FBB_S2C_EquipOn_Ret};
inline constexpr Exchange<TRelicPlace> TakeOff{PACKETID_FBB_C2S_EquipOff_Req, PACKETID_FBB_S2C_EquipOff_Ret};
inline constexpr Exchange<TRelicCall, TRelicCalled> Call{PACKETID_FBB_C2S_OneKeyLight_Req,
                                                         PACKETID_FBB_S2C_OnekeySync_Ret};
inline constexpr Exchange<quint32, quint32> OpenCells{PACKETID_FBB_C2S_OpenBagFields_Req,
                                                      PACKETID_FBB_S2C_OpenBagFields_Ret};
// The answer is empty; what the summon brought comes with Added, which then has its name in
// Summoned.
inline constexpr Exchange<TRelicChoices> Summon{PACKETID_FBB_C2S_CallHero_Req, PACKETID_FBB_S2C_CallHero_Ret};
// The request number is 0, since the plate only listens for this one and the next and asks for
// neither.
inline constexpr Exchange<TNothing, TRelicsAdded> Added{0, PACKETID_FBB_S2C_AddSync_Ret};
inline constexpr Exchange<TNothing, TRelicIds> Deleted{0, PACKETID_FBB_S2C_DeleteSync_Ret};
inline constexpr Exchange<quint64, TOthersRelics, void> Others{PACKETID_FBB_C2S_OthersHeros_Req,
                                                               PACKETID_FBB_S2C_OthersHeros_Ret};
} // namespace Relics
