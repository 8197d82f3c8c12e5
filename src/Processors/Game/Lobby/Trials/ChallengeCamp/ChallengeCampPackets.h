/*
 * Holds the records the camp exchanges with the server and the request and reply pairs that carry
 * them. ChallengeCampInfo brings the whole list; the replies to a fight and a purchase bring one
 * battle's new value, to be written into that list through GetBattleByID(). Each Fields() hands
 * the members to a visitor by name, in a fixed order.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A battle of the camp.
struct TChallengeCampBattle {
    // The reward of a victory waits until the player takes it; then the battle is over for the day.
    static constexpr qint32 STATUS_Locked = 0, STATUS_Open = 1, STATUS_Won = 2, STATUS_Rewarded = 3;

    quint32 BattleID = 0;
    qint32 Status = STATUS_Locked;
    qint32 LimitCount = 0; // attempts left
    QString Name;
    quint32 Leader = 0; // TRoleModel
    quint32 Level = 0, Power = 0;
    quint32 Price = 0; // of another attempt, in gold
    QList<TFixedAward> Rewards;
    template <class V> void Fields(V& v) {
        v("BattleID", BattleID)("Status", Status)("LimitCount", LimitCount)("Name", Name)("Leader", Leader);
        v("Level", Level)("Power", Power)("Price", Price)("Rewards", Rewards);
    }
};
struct TChallengeCamp {
    QList<TChallengeCampBattle> Battles;
    template <class V> void Fields(V& v) { v("Battles", Battles); }

    // The result points into Battles, so it is good only until the list is changed or replaced;
    // null means no such battle.
    Ptr<TChallengeCampBattle> GetBattleByID(quint32 battle) {
        const auto found = std::ranges::find(Battles, battle, &TChallengeCampBattle::BattleID);
        return found == Battles.end() ? nullptr : &*found;
    }
};

struct TChallengeCampFought {
    quint32 BattleID = 0;
    qint32 Status = 0;
    template <class V> void Fields(V& v) { v("BattleID", BattleID)("Status", Status); }
};
// Asked with the number to add, as {id, 1} for one attempt, and answered with the total, which
// replaces LimitCount instead of being added to it.
struct TChallengeCampCount { // asked for, or what there is now
    quint32 BattleID = 0, Count = 0;
    template <class V> void Fields(V& v) { v("BattleID", BattleID)("Count", Count); }
};

inline constexpr Exchange<TNothing, TChallengeCamp, qint32> ChallengeCampInfo{
    CONST_NETWORK::PACKETID_CS_ChallengeCamp_Info_Req, CONST_NETWORK::PACKETID_SC_ChallengeCamp_Info_Ret};
inline constexpr Exchange<quint32, TChallengeCampFought, void> ChallengeCampFight{
    CONST_NETWORK::PACKETID_CS_ChallengeCamp_Fight_Req, CONST_NETWORK::PACKETID_SC_ChallengeCamp_Fight_Ret};
inline constexpr Exchange<quint32, quint32, qint32> ChallengeCampReward{
    CONST_NETWORK::PACKETID_CS_ChallengeCamp_Reward_Req, CONST_NETWORK::PACKETID_SC_ChallengeCamp_Reward_Ret};
inline constexpr Exchange<TChallengeCampCount, TChallengeCampCount, qint32> ChallengeCampBuy{
    CONST_NETWORK::PACKETID_CS_ChallengeCamp_Buy_Req, CONST_NETWORK::PACKETID_SC_ChallengeCamp_Buy_Ret};
