/*
 * Describes what the seals and the tower exchange with the server. Each constant under Taboo ties
 * a request and its answer to their two packet identifiers, naming the type sent first and the
 * type received second. The structs list their members in Fields, which lets one template serve
 * whatever visitor is passed in. Bag, Learned and Tower ask with nothing and bring whole states,
 * while the others carry out a single action.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_NETWORK.h"

// So many of a seal, or of what seals are made of, are in the bag.
struct TTabooHeld {
    // The count is per identifier, so one entry stands for many equal pieces.
    quint32 Identifier = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Count", Count); }
};
// Used both as an entry in the full list from Learned and as the answer to a single Learn, so it
// names the hero and the seal along with the times.
struct TTabooLearned {
    quint32 Hero = 0, Identifier = 0, Times = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Identifier", Identifier)("Times", Times); }
};
struct TTabooLearn {
    quint32 Hero = 0, Identifier = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Identifier", Identifier); }
};
// Carries no price, although the panel works one out to show to the player.
struct TTabooInherit {
    quint32 From = 0, To = 0;
    template <class V> void Fields(V& v) { v("From", From)("To", To); }
};

struct TTabooStage {
    quint32 Identifier = 0, RewardTaken = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("RewardTaken", RewardTaken); }
};
struct TTabooTower {
    quint32 Stage = 0; // where he stands; 0: he isn't inside
    quint32 Attempts = 0;
    QList<TTabooStage> Won;
    // Won is passed with qint16 as its count type, unlike Rewards in TTabooCleared, which is
    // passed as it is.
    template <class V> void Fields(V& v) { v("Stage", Stage)("Attempts", Attempts)("Won", As<Counted<qint16>>(Won)); }
};
struct TTabooCleared {
    // The identifier of a TTabooBattle row, by which the log finds the name; it isn't the SStage
    // number within a chapter.
    quint32 Stage = 0;
    QList<TRewardPacket> Rewards;
    template <class V> void Fields(V& v) { v("Stage", Stage)("Rewards", Rewards); }
};

namespace Taboo {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, QList<TTabooHeld>, void> Bag{PACKETID_C2S_Taboo_Skill_Get_Bag,
                                                                 PACKETID_S2C_Taboo_Skill_Get_Bag};
inline constexpr Exchange<TNothing, QList<TTabooLearned>, void> Learned{// of all heroes
                                                                        PACKETID_C2S_Taboo_Skill_Get_Learn,
                                                                        PACKETID_S2C_Taboo_Skill_Get_Learn};
inline constexpr Exchange<TTabooLearn, TTabooLearned> Learn{PACKETID_C2S_Taboo_Skill_Use_Learn,
                                                            PACKETID_S2C_Taboo_Skill_Use_Learn};
// A single number, the seal to make, needs no struct of its own.
inline constexpr Exchange<quint32> Synthesis{PACKETID_C2S_Taboo_Skill_Use_Synth, PACKETID_S2C_Taboo_Skill_Use_Synth};
inline constexpr Exchange<TTabooInherit> Inherit{PACKETID_C2S_Taboo_Skill_Use_Succe,
                                                 PACKETID_S2C_Taboo_Skill_Use_Succe};

inline constexpr Exchange<TNothing, TTabooTower, void> Tower{PACKETID_C2S_Taboo_Tower_Get_Info,
                                                             PACKETID_S2C_Taboo_Tower_Get_Info};
// The request holds neither an amount nor a price.
inline constexpr Exchange<TNothing> AddTimes{PACKETID_C2S_Taboo_Tower_Add_Tms, PACKETID_S2C_Taboo_Tower_Add_Tms};
inline constexpr Exchange<quint32, quint32> Fight{// a stage; whether the tower has changed
                                                  PACKETID_C2S_Taboo_Tower_Tower_Fight,
                                                  PACKETID_S2C_Taboo_Tower_Tower_Fight};
// The answer has the very type that the log panel takes in SetValue.
inline constexpr Exchange<quint32, QList<TTabooCleared>> AutoFight{// a chapter
                                                                   PACKETID_C2S_Taboo_Tower_Auto_Fight,
                                                                   PACKETID_S2C_Taboo_Tower_Auto_Fight};
inline constexpr Exchange<quint32> Award{PACKETID_C2S_Taboo_Tower_Get_Award, PACKETID_S2C_Taboo_Tower_Get_Award};
} // namespace Taboo
