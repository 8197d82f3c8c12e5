/*
 * Defines the payloads of the pet's requests and answers and pairs them with their packet ids.
 * Each struct hands its members to a visitor through a Fields template, so one list serves
 * whatever visitor is passed in, and its order is the order in which the visitor meets them. The
 * Exchange constants then join the payload types with the two ids, client to server first.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Pet/TPet.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TPetTrainRequest {
    // The numbers matter beyond this struct: Price uses them as an index into the configured
    // prices, and the window's silver and gold buttons pass them as plain 0 and 1.
    enum : quint8 { KIND_Silver, KIND_Gold };
    quint16 Times = 1;
    quint8 Kind = KIND_Silver;
    template <class V> void Fields(V& v) { v("Times", Times)("Kind", Kind); }
};
struct TPetTrained {
    quint32 PetID = 0;
    qint32 CurrentExp = 0;
    // One byte each, while TSoulTrained has two bytes for each of its counts, so the two structs
    // can't stand in for each other.
    quint8 SmallCritCount = 0, BigCritCount = 0;
    qint32 GainExp = 0;
    template <class V> void Fields(V& v) {
        v("PetID", PetID)("CurrentExp", CurrentExp)("SmallCritCount", SmallCritCount)("BigCritCount", BigCritCount);
        v("GainExp", GainExp);
    }
};
struct TSoulTrained {
    quint32 SoulID = 0;
    qint32 CurrentSoulExp = 0;
    quint16 SmallCritCount = 0, BigCritCount = 0;
    qint32 GainExp = 0;
    template <class V> void Fields(V& v) {
        v("SoulID", SoulID)("CurrentSoulExp", CurrentSoulExp)("SmallCritCount", SmallCritCount);
        v("BigCritCount", BigCritCount)("GainExp", GainExp);
    }
};

// A command for the soul formations, or for their experience: what is to be done, and with what.
struct TPetCommand {
    // Both sets of numbers travel in Type and overlap at 1, so a Type has a meaning only together
    // with its exchange: the soul formation page uses the REQ_OF values, and TAddSoulAnswer tests
    // against the REQ_TYPE values.
    enum : quint32 { REQ_OF_ACTIVE = 1, REQ_OF_OPEN = 2, REQ_OF_CANCEL = 3 };
    enum : quint32 { REQ_TYPE_1 = 1, REQ_TYPE_5 = 5, REQ_TYPE_6 = 6, REQ_TYPE_7 = 7 };
    quint32 Type = 0;
    QList<quint32> Values;
    template <class V> void Fields(V& v) { v("Type", Type)("Values", As<Counted<quint16>>(Values)); }
};
struct TFormationAnswer {
    quint32 Type = 0;
    qint16 Count = 1;
    quint32 Formation = 0;
    template <class V> void Fields(V& v) { v("Type", Type)("Count", Count)("Formation", Formation); }
};
// What follows depends on the type: a formation's level before and after with its experience, or an item's place.
struct TAddSoulAnswer {
    quint32 Type = 0;
    qint16 Count = 0;
    quint32 Before = 0, After = 0, Experience = 0, Item = 0, StoneCount = 0;
    template <class V> void Fields(V& v) {
        // Type has to be visited first, because a visitor that fills the struct sets it here and
        // the branches below then read it.
        v("Type", Type)("Count", Count);
        // Type 5 passes the three level values, type 6 passes Item instead and type 7 neither;
        // StoneCount follows in each case. Members that are passed over keep their 0.
        if (Type <= TPetCommand::REQ_TYPE_5) v("Before", Before)("After", After)("Experience", Experience);
        if (Type == TPetCommand::REQ_TYPE_6) v("Item", Item);
        v("StoneCount", StoneCount);
    }
};

inline constexpr Exchange<TNothing, TPetRecord> PetInfo{CONST_NETWORK::PACKETID_CS_PetInfoRequest,
                                                        CONST_NETWORK::PACKETID_SC_PetInfoResponse};
inline constexpr Exchange<TPetTrainRequest, TPetTrained> PetTrain{CONST_NETWORK::PACKETID_CS_PetTrainRequest,
                                                                  CONST_NETWORK::PACKETID_SC_PetTrainResponse};
inline constexpr Exchange<quint32> PetChange{CONST_NETWORK::PACKETID_CS_ChangePetRequest,
                                             CONST_NETWORK::PACKETID_SC_ChangePetResponse};
inline constexpr Exchange<quint16, TSoulTrained> PetTrainSoul{CONST_NETWORK::PACKETID_CS_TrainSoulRequest,
                                                              CONST_NETWORK::PACKETID_SC_TrainSoulResponse};
inline constexpr Exchange<TNothing, quint32> PetUnlock{CONST_NETWORK::PACKETID_CS_UnLuckRequest,
                                                       CONST_NETWORK::PACKETID_SC_UnLuckResponse};
inline constexpr Exchange<bool> PetRest{CONST_NETWORK::PACKETID_CS_RelaxOrNotRequest,
                                        CONST_NETWORK::PACKETID_SC_RelaxOrNotResponse};
inline constexpr Exchange<TPetCommand, TFormationAnswer> PetFormation{
    CONST_NETWORK::PACKETID_CS_SoulFormationCommandReq, CONST_NETWORK::PACKETID_SC_SoulFormationCommandRet};
inline constexpr Exchange<quint32> PetItemUnlock{CONST_NETWORK::PACKETID_CS_Pet_Item_Unlock_Req,
                                                 CONST_NETWORK::PACKETID_SC_Pet_Item_Unlock_Ret};
inline constexpr Exchange<quint32, TPetAddSoul> AddSoulLoad{CONST_NETWORK::PACKETID_CS_AddSoul_LoadInfoReq,
                                                            CONST_NETWORK::PACKETID_SC_AddSoul_LoadInfoRet};
inline constexpr Exchange<TPetCommand, TAddSoulAnswer> AddSoulDo{CONST_NETWORK::PACKETID_CS_AddSoul_CommonReq,
                                                                 CONST_NETWORK::PACKETID_SC_AddSoul_CommonRet};
