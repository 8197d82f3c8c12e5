/*
 * Describes what is exchanged with the server in the two beast fights. Each Fields method lists
 * its members in the order in which a visitor meets them, so one description can serve whatever
 * walks over the type. Order and widths have to agree with the server. The Exchange constants pair
 * a request with its answer, and the two fights have separate ones even where the steps are alike.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The fights against a clan's beast, and against the beast that a guild has sealed.

// The answer to who wants to come in, behind its result.
struct TFightPetEntry {
    // 16 bits here but 32 in TAnimalSealEntry, so neither entry can be read as the other.
    qint16 InspireCount = 0;
    quint32 CDTime = 0, TotalCD = 0; // seconds until he may fight, and in all
    quint32 ReviveTimes = 0;
    template <class V> void Fields(V& v) {
        v("InspireCount", InspireCount)("CDTime", CDTime)("TotalCD", TotalCD)("ReviveTimes", ReviveTimes);
    }
};
// All five numbers take 32 bits, and RoleExpCoinState comes last, behind the four that both
// entries share.
struct TAnimalSealEntry {
    quint32 InspireCount = 0, CDTime = 0, TotalCD = 0, ReviveTimes = 0;
    quint32 RoleExpCoinState = 0;
    template <class V> void Fields(V& v) {
        v("InspireCount", InspireCount)("CDTime", CDTime)("TotalCD", TotalCD)("ReviveTimes", ReviveTimes);
        v("RoleExpCoinState", RoleExpCoinState);
    }
};

struct TFightPetMonster {
    quint32 MonsterID = 0; // an enemy
    // A fraction here, but a whole number in TAnimalSealBoss, which also carries no name.
    float MonsterHP = 0;
    QString MonsterName;
    template <class V> void Fields(V& v) {
        v("MonsterID", MonsterID)("MonsterHP", MonsterHP)("MonsterName", MonsterName);
    }
};
struct TAnimalSealBoss {
    quint32 MonsterID = 0, MonsterHP = 0;
    template <class V> void Fields(V& v) { v("MonsterID", MonsterID)("MonsterHP", MonsterHP); }
};

struct TFightPetRank {
    QString Name;
    UInt64 Damage;
    template <class V> void Fields(V& v) { v("Name", Name)("Damage", Damage); }
};
struct TFightPetRanking {
    // Kept apart from the ranking, as the player need not be among those listed.
    UInt64 MainPlayerDamage;
    QList<TFightPetRank> TopTenRank;
    template <class V> void Fields(V& v) {
        // The list goes behind a 16-bit count of its entries.
        v("MainPlayerDamage", MainPlayerDamage)("TopTenRank", As<Counted<quint16>>(TopTenRank));
    }
};

inline constexpr Exchange<TNothing> FightPetFight{CONST_NETWORK::PACKETID_CS_FightPet_FightReq,
                                                  CONST_NETWORK::PACKETID_SC_FightPet_FightRet};
inline constexpr Exchange<TNothing> FightPetResurrection{CONST_NETWORK::PACKETID_CS_FightPet_ResurrectionReq,
                                                         CONST_NETWORK::PACKETID_SC_FightPet_ResurrectionRet};
// The answer is how many times he has been inspired.
inline constexpr Exchange<TNothing, qint8> FightPetInspire{CONST_NETWORK::PACKETID_CS_FightPet_InspireReq,
                                                           CONST_NETWORK::PACKETID_SC_FightPet_InspireRet};

inline constexpr Exchange<TNothing> AnimalSealFight{CONST_NETWORK::PACKETID_CS_AnimalSeall_BossFire_Req,
                                                    CONST_NETWORK::PACKETID_SC_AnimalSeall_BossFire_Ret};
inline constexpr Exchange<TNothing> AnimalSealResurrection{CONST_NETWORK::PACKETID_CS_AnimalSeall_BuyLife_Req,
                                                           CONST_NETWORK::PACKETID_SC_AnimalSeall_BuyLife_Ret};
// Unlike FightPetInspire, this answer brings no count, so whoever asks has to work out the new one
// himself.
inline constexpr Exchange<TNothing> AnimalSealInspire{CONST_NETWORK::PACKETID_CS_AnimalSeall_Inspire_Req,
                                                      CONST_NETWORK::PACKETID_SC_AnimalSeall_Inspire_Ret};
