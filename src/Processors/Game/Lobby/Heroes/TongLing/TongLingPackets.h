/*
 * Describes what client and server tell each other about the beasts: structs that list their
 * fields, and constants that pair the type and number of a request with those of its answer. A
 * struct's Fields hands its members to a visitor one after another, and that order is the layout
 * of the message, so moving a call changes what is sent or read. Structs that derive from
 * TBeastKey visit the key first and their own members behind it. Lists of varying length go as
 * Counted with a quint16 count.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/TongLing/TTongLingDatas.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Names a beast by two numbers, and both must match for two keys to be equal. The constructor from
// a record is deliberately not explicit: a whole record can be given where a key is wanted. A
// default key is 0, 0.
struct TBeastKey {
    quint32 Identifier0 = 0, Identifier1 = 0;
    TBeastKey() = default;
    TBeastKey(quint32 identifier0, quint32 identifier1) : Identifier0(identifier0), Identifier1(identifier1) {}
    TBeastKey(const TTongLingRecord& beast) : TBeastKey(beast.Identifier0, beast.Identifier1) {}
    bool operator==(const TBeastKey&) const = default;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
};

// All beasts with their washed attributes, and what is open for them.
struct TBeast : TTongLingRecord {
    // Follows the record's own fields in the message. Messages that carry a plain TTongLingRecord,
    // such as Change and Others, come without it.
    TTongLingData Washed;
    template <class V> void Fields(V& v) {
        TTongLingRecord::Fields(v);
        v("Washed", Washed);
    }
};
// Travels in two places, at the end of TBeastList and in TContractAnswer, so a new field here
// changes both messages.
struct TContract {
    quint32 Level = 0, Experience = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Level", Level)("Experience", Experience)("Count", Count); }
};
struct TBeastList {
    QList<TBeast> Beasts;
    quint32 OpenCells = 0, EvolutionPoints = 0;
    QList<quint32> TrainingCells, FormationPositions;
    TContract Contract;
    // The two lists of numbers stand between the single numbers and the contract, each behind its
    // own count; an empty list still has its count.
    template <class V> void Fields(V& v) {
        v("Beasts", As<Counted<quint16>>(Beasts))("OpenCells", OpenCells)("EvolutionPoints", EvolutionPoints);
        v("TrainingCells", As<Counted<quint16>>(TrainingCells));
        v("FormationPositions", As<Counted<quint16>>(FormationPositions))("Contract", Contract);
    }
};
// Shared by Positions and Cells, which differ in their packet number only; the struct itself does
// not tell which of them it holds.
struct TBeastNumbers {
    QList<quint32> Numbers;
    template <class V> void Fields(V& v) { v("Numbers", As<Counted<quint16>>(Numbers)); }
};
struct TBeastTotals {
    std::array<quint32, 24> Values{};
    template <class V> void Fields(V& v) {
        // No count goes ahead of these: exactly 24 numbers are visited, whatever they are. The
        // reference matters, since with a copy a reading visitor would fill the copy and leave
        // Values at zero.
        for (quint32& value : Values) v("Value", value);
    }
};

struct TBeastReleased : TBeastKey {
    quint32 Amount = 0; // given back
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Amount", Amount);
    }
};
struct TBeastPut : TBeastKey {
    quint32 Position = 0;
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Position", Position);
    }
};
struct TBeastTrain : TBeastKey {
    // Mode and Cell start at 1 but Option at 0, so a request that sets only the key asks for mode
    // 1 in cell 1.
    quint32 Mode = 1, Option = 0, Cell = 1;
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Mode", Mode)("Option", Option)("Cell", Cell);
    }
};
// Names the training cell and not the beast, unlike the request it answers, which carries a
// TBeastKey. Whoever handles it has to find the beast by its cell.
struct TBeastCollected {
    quint32 Cell = 0, Experience = 0;
    template <class V> void Fields(V& v) { v("Cell", Cell)("Experience", Experience); }
};
// Also goes by cell. EndTime is an end, not a number of seconds to take off.
struct TBeastFaster {
    quint32 Cell = 0, EndTime = 0;
    template <class V> void Fields(V& v) { v("Cell", Cell)("EndTime", EndTime); }
};
struct TBeastFeed : TBeastKey {
    quint32 Count = 1, Stone = 0;
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Count", Count)("Stone", Stone);
    }
};
struct TBeastStones {
    quint32 Offer = 0, Count = 1;
    template <class V> void Fields(V& v) { v("Offer", Offer)("Count", Count); }
};
struct TContractAnswer { // its result stands second
    quint32 Unused = 0, Result = 0;
    TContract Contract;
    template <class V> void Fields(V& v) {
        v("Unused", Unused)("Result", Result);
        // Result has to be visited before this test, because when reading it is still 0 until
        // then. With Result 0 the contract follows; with 5, say, the message ends after two
        // numbers and Contract keeps its zeros.
        if (Result == 0) v("Contract", Contract);
    }
};

// Washing, devouring, evolving. The way is how it is paid for.
enum : quint32 { WAY_Silver, WAY_Gold };
struct TBeastWash : TBeastKey {
    // KeepWash sends 1 to keep and 0 to drop. These are the same numbers as gold and silver, so
    // the value can be understood only together with the exchange it came by.
    quint32 Way = WAY_Silver; // or, when a wash is kept or dropped, the choice
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Way", Way);
    }
};
// The attributes come as a whole list behind the key, with the count telling how many there are.
struct TBeastWashed : TBeastKey {
    QList<TTongLingAttribute> Attributes;
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Attributes", As<Counted<quint16>>(Attributes));
    }
};
// Holds two keys as members instead of deriving from one, as two beasts take part. Their order
// decides who is lost: the eater goes first, then the eaten.
struct TBeastDevour {
    TBeastKey Eater, Eaten;
    quint32 Way = WAY_Silver;
    template <class V> void Fields(V& v) { v("Eater", Eater)("Eaten", Eaten)("Way", Way); }
};
struct TBeastDevoured : TBeastKey {
    quint32 Unused[3] = {};
    QList<TTongLingAttribute> Attributes;
    quint32 CurExp = 0, Level = 0;
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        // These three numbers stand between the key and the attributes. They must be visited even
        // though nothing is done with them here, or the count of Attributes would be taken from
        // the first of them.
        for (quint32& unused : Unused) v("", unused);
        v("Attributes", As<Counted<quint16>>(Attributes))("CurExp", CurExp)("Level", Level);
    }
};
struct TBeastEvolve : TBeastKey {
    quint32 Target = 0; // a TBB_Status
    template <class V> void Fields(V& v) {
        TBeastKey::Fields(v);
        v("Target", Target);
    }
};

// Another player's beasts, for whoever looks at his heroes.
struct TOthersBeasts {
    quint32 LittlePet = 0;
    QList<TTongLingRecord> Beasts;
    template <class V> void Fields(V& v) { v("LittlePet", LittlePet)("Beasts", As<Counted<quint16>>(Beasts)); }
};

// The family's requests and answers.
namespace Beasts {
using namespace CONST_NETWORK;
// The first type is what is asked and the second what is answered, with the packet numbers in the
// same order. TNothing stands where there is no content.
inline constexpr Exchange<TNothing, TBeastList, void> List{PACKETID_CS_TongLingAnimal_Rep,
                                                           PACKETID_SC_TongLingAnimal_Back};
// Brings a single record, in contrast to List, which brings all of them together with the cells,
// the points and the contract.
inline constexpr Exchange<TNothing, TTongLingRecord, void> Change{PACKETID_CS_TongLingChang_Rep,
                                                                  PACKETID_SC_TongLingChange_Back};
inline constexpr Exchange<TBeastKey, TBeastReleased> Drop{PACKETID_CS_TongLingDrop_Rep, PACKETID_SC_TongLingDrop_Back};
inline constexpr Exchange<TNothing, quint32> BuyCell{PACKETID_CS_TongLingBag_Rep, PACKETID_SC_TongLingBag_Back};
inline constexpr Exchange<TBeastPut, quint32> Put{PACKETID_CS_TongLingZhenXingPut_Rep,
                                                  PACKETID_SC_TongLingZhenXingPut_Back};
inline constexpr Exchange<TBeastKey, quint32> Take{PACKETID_CS_TongLingZhenXingTake_Rep,
                                                   PACKETID_SC_TongLingZhenXingTake_Back};
// This one and the three below have 0 for the request's number: they describe only what the server
// sends, and there is nothing to ask with.
inline constexpr Exchange<TNothing, TBeastNumbers, void> Positions{0, PACKETID_SC_TongLingZhenXingZhen_Sing_Back};
inline constexpr Exchange<TNothing, TBeastNumbers, void> Cells{0, PACKETID_SC_TongLing_AllMsg_two};
inline constexpr Exchange<TNothing, TBeastTotals, void> Totals{0, PACKETID_SC_TongLingShouAtrr_Sing_Back};
inline constexpr Exchange<TNothing, quint32, void> Points{0, PACKETID_SC_TongLingAllExp_Back};
inline constexpr Exchange<TNothing, TNothing, void> Opened{PACKETID_CS_TongLingZhenXingOpen_Rep,
                                                           PACKETID_SC_TongLingZhenXingOpen_Back};
inline constexpr Exchange<quint32> OpenLast{PACKETID_CS_TongLingOpenLocation_Rep,
                                            PACKETID_SC_TongLingOpenLocation_Back};
inline constexpr Exchange<TBeastTrain, quint32> Train{PACKETID_CS_TongLingPeiYang_Rep,
                                                      PACKETID_SC_TongLingPeiYang_Back};
inline constexpr Exchange<TBeastKey, quint32> Hurry{PACKETID_CS_TongLingUseProp_Rep, PACKETID_SC_TongLingUseProp_Back};
// Takes the same key as Hurry, but its answer says which cell ends when, where that of Hurry is
// one number.
inline constexpr Exchange<TBeastKey, TBeastFaster> Finish{PACKETID_CS_OneKeyTrainUseItem_Rep,
                                                          PACKETID_SC_OneKeyTrainUseItem_Ret};
inline constexpr Exchange<TBeastKey, TBeastCollected> Collect{PACKETID_CS_TongLingGet_Rep,
                                                              PACKETID_SC_TongLingGet_Back};
inline constexpr Exchange<TBeastFeed> Feed{PACKETID_CS_AddExp_Stone_Rep, PACKETID_SC_Stone_Rep};
inline constexpr Exchange<TBeastStones> BuyStones{PACKETID_CS_AddExp_Buy_Stone, PACKETID_SC_Buy_Stone};
inline constexpr Exchange<TNothing, TContractAnswer, void> Contract{PACKETID_CS_ContractUpgrade,
                                                                    PACKETID_SC_ContractUpgrade};
inline constexpr Exchange<TBeastWash, TBeastWashed> Wash{PACKETID_CS_WashBeast_Rep, PACKETID_SC_WashBeast_Ret};
// The answer has the shape of the request, so it repeats the beast and the choice, and a handler
// can tell a kept wash from a dropped one without remembering what was asked.
inline constexpr Exchange<TBeastWash, TBeastWash> KeepWash{PACKETID_CS_WashBeastConfirm_Rep,
                                                           PACKETID_SC_WashBeastConfirm_Ret};
inline constexpr Exchange<TBeastDevour, TBeastDevoured> Devour{PACKETID_CS_DevourBeast_Rep,
                                                               PACKETID_SC_DevourBeast_Ret};
inline constexpr Exchange<TBeastEvolve, quint32> Evolve{PACKETID_CS_TongLingJinHua_Rep,
                                                        PACKETID_SC_TongLingJinHua_Back};
inline constexpr Exchange<quint32> BuyBeast{PACKETID_CS_TongLingDianBuy_Rep, PACKETID_SC_TongLingDianBuy_Back};
inline constexpr Exchange<TNothing, quint32, void> LittlePet{PACKETID_CS_TongLing_AllMsg_one,
                                                             PACKETID_SC_TongLing_AllMsg_one};
inline constexpr Exchange<TBeastKey, TOthersBeasts, void> Others{PACKETID_CS_TongLing_AllMsg_Rep,
                                                                 PACKETID_SC_TongLing_AllMsg_Back};
} // namespace Beasts
