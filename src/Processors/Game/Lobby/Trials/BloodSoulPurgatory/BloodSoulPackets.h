/*
 * Describes what the purgatory exchanges with the server: the souls and their practice, the
 * progress through the stages, battles, rewards and item exchange. Each structure lists its fields
 * once in Fields for a visitor, and the constants at the end pair a request and its answer with
 * their packet numbers. Stages are passed around as row identifiers, which the window compares by
 * size to tell what has been passed.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/BloodSoul/DataStructureForBloodSoul.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TBloodSoul {
    quint32 Type = 0, SoulId = 0; // its kind, and its level (TBloodSoul_Attr)
    quint32 CurExp = 0, GoldTimes = 0;
    template <class V> void Fields(V& v) {
        v("Type", Type)("SoulId", SoulId)("CurExp", CurExp)("GoldTimes", GoldTimes);
    }
};
struct TBloodSouls {
    QList<TBloodSoul> Souls;
    quint32 SilverTimes = 0; // practised with silver today
    template <class V> void Fields(V& v) { v("Souls", Souls)("SilverTimes", SilverTimes); }
};
struct TBloodSoulPractice {
    // Silver and gold are sent with a count of 1, MODE_Many with the configured BloodSoulCount.
    enum TMode : quint32 { MODE_Silver = 1, MODE_Gold = 2, MODE_Many = 3 };
    quint32 Type = 0, Mode = MODE_Silver, Count = 1;
    template <class V> void Fields(V& v) { v("Type", Type)("Mode", Mode)("Count", Count); }
};
// Soul replaces the held one of the same type as a whole; Gained only serves the message to the
// player.
struct TBloodSoulPractised {
    TBloodSoul Soul;
    quint32 SilverTimes = 0, Gained = 0;
    template <class V> void Fields(V& v) { v("Soul", Soul)("SilverTimes", SilverTimes)("Gained", Gained); }
};
struct TBloodSoulCustoms {
    quint32 Stage = 0;   // passed last (TBloodSoul_battle); 0: none
    quint32 Claimed = 0; // 0: the rewards of the ladder wait
    template <class V> void Fields(V& v) { v("Stage", Stage)("Claimed", Claimed); }
};
struct TBloodSoulFought {
    // Stage becomes the window's last passed stage whatever Won says, so it has to be the progress
    // after the battle.
    quint32 Stage = 0, Won = 0;
    template <class V> void Fields(V& v) { v("Stage", Stage)("Won", Won); }
};
struct TBloodSoulRewards {
    QList<TRewardPacket> Rewards;
    // This list goes through Counted<qint16>, unlike the plain list in TBloodSouls.
    template <class V> void Fields(V& v) { v("Rewards", As<Counted<qint16>>(Rewards)); }
};

// So many of one item against so many of another, once a stage is passed: rows of a configuration value.
struct TBloodSoulOffer {
    // With stage 0 the offer is open from the start, since any progress is at least 0.
    quint32 fr_itemid = 0, fr_itemcnt = 0, to_itemid = 0, to_itemcnt = 0, stage = 0;
    template <class V> void Fields(V& v) {
        v("fr_itemid", fr_itemid)("fr_itemcnt", fr_itemcnt)("to_itemid", to_itemid)("to_itemcnt", to_itemcnt);
        v("stage", stage);
    }
};
struct TBloodSoulChange {
    // From and To are item numbers. Count multiplies the offer: 3 times an offer of 10 items uses
    // up 30.
    quint32 From = 0, To = 0, Count = 0; // so many times
    template <class V> void Fields(V& v) { v("From", From)("To", To)("Count", Count); }
};

namespace BloodSoul {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, TBloodSouls> Initial{PACKETID_CS_BloodSoulPurgatory_Initili_Req,
                                                         PACKETID_SC_BloodSoulPurgatory_Initili_Ret};
inline constexpr Exchange<TBloodSoulPractice, TBloodSoulPractised> Practice{
    PACKETID_CS_BloodSoulPurgatory_Practice_Req, PACKETID_SC_BloodSoulPurgatory_Practice_Ret};
inline constexpr Exchange<TNothing, TBloodSoulRewards> GetReward{PACKETID_CS_BloodSoulPurgatory_GetReward_Req,
                                                                 PACKETID_SC_BloodSoulPurgatory_GetReward_Ret};
inline constexpr Exchange<TNothing, TBloodSoulCustoms> Customs{PACKETID_CS_BloodSoulPurgatory_Customs_Req,
                                                               PACKETID_SC_BloodSoulPurgatory_Customs_Ret};
// The request names no stage, so the client can't choose one; the answer tells which it was.
inline constexpr Exchange<TNothing, TBloodSoulFought> Combat{PACKETID_CS_BloodSoulPurgatory_Combat_Req,
                                                             PACKETID_SC_BloodSoulPurgatory_Combat_Ret};
inline constexpr Exchange<TBloodSoulChange> Change{PACKETID_CS_ExchangeItemRet_Req, PACKETID_SC_ExchangeItemRet_Ret};
} // namespace BloodSoul
