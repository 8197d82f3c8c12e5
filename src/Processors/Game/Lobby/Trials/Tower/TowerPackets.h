/*
 * Holds the tower trial's data, the answers that change it and the exchanges that carry them.
 * Progress is kept as one id, that of the last floor won; the floors, their order and the climbed
 * count are worked out from the TEnchantBattle rows on demand. The Fields templates hand the
 * members to a visitor by name and in a fixed order.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A tower: a ladder of floors.
struct TTower {
    // Towers() fills this struct by position, so Number has to stay ahead of TowerID.
    quint32 Number = 0;
    quint32 TowerID = 0; // the floor that was won last, a TEnchantBattle; 0: none yet
    template <class V> void Fields(V& v) { v("Number", Number)("TowerID", TowerID); }

    // Goes through the whole table and sorts at each call; callers that need the list often should
    // keep it.
    QList<const TEnchantBattle*> Floors() const { // from the ground up
        QList<const TEnchantBattle*> floors;
        for (const TEnchantBattle* floor : AllRows<TEnchantBattle>())
            if (floor->Tower == Number) floors += floor;
        // Floors with equal Stageid keep their table order.
        std::ranges::stable_sort(floors, {}, &TEnchantBattle::Stageid);
        return floors;
    }
    // Counts by Stageid and so needs no unbroken numbering: with floors 10, 20 and 30 and the
    // floor 20 won last, the result is 2. A TowerID without a row gives 0.
    qint32 Climbed() const { // floors that are won
        const auto won = FindRow<TEnchantBattle>(TowerID);
        return won ? qint32(std::ranges::count_if(Floors(),
                                                  [&](const auto* floor) { return floor->Stageid <= won->Stageid; }))
                   : 0;
    }
};

// How the player does.
struct TTowerData {
    QList<TTower> OpenTowers;
    quint32 PlayerHP = 0;         // fights that he may still lose
    quint32 BuyHPTimes = 0;       // today
    quint32 FreeExploreTimes = 0; // left
    template <class V> void Fields(V& v) {
        v("OpenTowers", OpenTowers)("PlayerHP", PlayerHP)("BuyHPTimes", BuyHPTimes);
        v("FreeExploreTimes", FreeExploreTimes);
    }

    // One entry for each tower number, in the order in which the table first names it. TowerID is
    // 0 here even for towers with progress, which only OpenTowers knows.
    QList<TTower> Towers() const { // also those that are closed to him
        QList<TTower> towers;
        for (const TEnchantBattle* floor : AllRows<TEnchantBattle>())
            if (std::ranges::find(towers, floor->Tower, &TTower::Number) == towers.end())
                towers += TTower{floor->Tower, 0};
        return towers;
    }
    // Counts from 0, while the answers' Index counts from 1: their 1 is 0 here. The pointer leads
    // into OpenTowers and is good only until that list changes.
    Ptr<TTower> GetTowerByIndex(qint32 index) {
        return index >= 0 && index < OpenTowers.size() ? &OpenTowers[index] : nullptr;
    }
};

// The towers that are open to the player are named by their place among them, from 1.
struct TTowerFought {
    quint32 Won = 0, Index = 0, TowerID = 0, PlayerHP = 0, FreeExploreTimes = 0;
    template <class V> void Fields(V& v) {
        v("Won", Won)("Index", Index)("TowerID", TowerID)("PlayerHP", PlayerHP)("FreeExploreTimes", FreeExploreTimes);
    }
};
struct TTowerHP {
    quint32 PlayerHP = 0, BuyHPTimes = 0;
    template <class V> void Fields(V& v) { v("PlayerHP", PlayerHP)("BuyHPTimes", BuyHPTimes); }
};
// Carries no PlayerHP, unlike the answer to a fight.
struct TTowerExplored {
    quint32 Index = 0, TowerID = 0, FreeExploreTimes = 0;
    template <class V> void Fields(V& v) {
        v("Index", Index)("TowerID", TowerID)("FreeExploreTimes", FreeExploreTimes);
    }
};

inline constexpr Exchange<TNothing, TTowerData, void> TowerLoad{CONST_NETWORK::PACKETID_CS_Tower_LoadInfo_Req,
                                                                CONST_NETWORK::PACKETID_SC_Tower_LoadInfo_Ret};
inline constexpr Exchange<quint32, TTowerFought> TowerChallenge{CONST_NETWORK::PACKETID_CS_Tower_Challenge_Req,
                                                                CONST_NETWORK::PACKETID_SC_Tower_Challenge_Ret};
inline constexpr Exchange<TNothing, TTowerHP> TowerBuyHP{CONST_NETWORK::PACKETID_CS_Tower_BuyPlayerHP_Req,
                                                         CONST_NETWORK::PACKETID_SC_Tower_BuyPlayerHP_Ret};
inline constexpr Exchange<quint32, TTowerExplored> TowerExplore{CONST_NETWORK::PACKETID_CS_Tower_AutoBattle_Req,
                                                                CONST_NETWORK::PACKETID_SC_Tower_AutoBattle_Ret};
