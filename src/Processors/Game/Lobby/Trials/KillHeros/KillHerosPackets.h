/*
 * Describes the daily trial as the server tells it: the whole state in TKillHero, and smaller
 * records for a first victory, a reset and a sweep. The smaller ones name stages by ID, and their
 * receiver looks these up in the list it holds and changes the entries in place. The exchanges
 * pair each request with the record that answers it.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A stage of the daily trial (TRaidersDailyConfig), as the player stands there.
struct TSingleKillHero {
    quint32 Id = 0;
    bool IsPassed = false;
    quint32 EnterCount = 0; // since the stage was reset, or since this morning: one closes it
    QString First;          // who passed it before all others; empty: nobody has
    template <class V> void Fields(V& v) {
        v("Id", Id)("IsPassed", IsPassed)("EnterCount", EnterCount)("First", First);
    }
};

struct TKillHero {
    quint32 CurHeroId = 0;
    quint32 ResetsLeft = 0; // today
    QList<TSingleKillHero> Stages;
    template <class V> void Fields(V& v) { v("CurHeroId", CurHeroId)("ResetsLeft", ResetsLeft)("Stages", Stages); }

    // Gives a pointer into Stages, so that the caller can change the entry; it is null for an
    // unknown ID and good until the list is replaced.
    TSingleKillHero* GetSingleKillHeroById(quint32 stage) {
        const auto found = std::ranges::find(Stages, stage, &TSingleKillHero::Id);
        return found == Stages.end() ? nullptr : &*found;
    }
};
struct TKillHeroFirst {
    quint32 Stage = 0;
    QString First;
    template <class V> void Fields(V& v) { v("Stage", Stage)("First", First); }
};

struct TKillHeroStages {
    QList<quint32> Stages;
    // The counter here is quint16, but in the lists of a sweep it is qint16.
    template <class V> void Fields(V& v) { v("Stages", As<Counted<quint16>>(Stages)); }
};
struct TKillHeroSwept {
    struct TStage {
        quint32 Id = 0;
        QList<TRewardPacket> Rewards;
        template <class V> void Fields(V& v) { v("Id", Id)("Rewards", As<Counted<qint16>>(Rewards)); }
    };
    // Not read by Swept(), but still visited ahead of Stages, whose turn comes after it.
    quint32 Unused = 0;
    QList<TStage> Stages;
    template <class V> void Fields(V& v) { v("Unused", Unused)("Stages", As<Counted<qint16>>(Stages)); }
};

namespace KillHeros {
inline constexpr Exchange<TNothing, TKillHero, qint32> Enter{CONST_NETWORK::PACKETID_CS_Enter_KillHeros,
                                                             CONST_NETWORK::PACKETID_SC_Enter_KillHeros};
inline constexpr Exchange<quint32, TKillHeroStages> Reset{// one stage, or 0: all
                                                          CONST_NETWORK::PACKETID_CS_LOBBY_KillHeros_ResetReq,
                                                          CONST_NETWORK::PACKETID_SC_LOBBY_KillHeros_ResetRet};
inline constexpr Exchange<TNothing, TKillHeroSwept> Sweep{CONST_NETWORK::PACKETID_CS_LOBBY_KillHeros_AutoFire,
                                                          CONST_NETWORK::PACKETID_SC_LOBBY_KillHeros_AutoFire};
} // namespace KillHeros
