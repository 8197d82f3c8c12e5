/*
 * Describes what the undertown and the server say to each other. Each struct lists its members in
 * a Fields template, so one description serves whatever visitor is passed in. The visitor meets
 * the members in the order of the calls, so changing that order matters to one that goes by
 * position. The constants at the end tie a request and its answer to their packet numbers and
 * types, and are inline so that several sources can include them.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Undertown/UndertownPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Holds plain stage numbers and counts; the panels work with the rows that the undertown state
// gives for such stages.
struct TUndertownBase {
    quint32 LastCustoms = 0, HistoricHighsCustoms = 0; // stages: passed last, and the highest one ever
    quint32 RestCount = 0, BuyCount = 0, CostCount = 0;
    quint32 AwakenGeneralsSoul = 0;
    template <class V> void Fields(V& v) {
        v("LastCustoms", LastCustoms)("HistoricHighsCustoms", HistoricHighsCustoms)("RestCount", RestCount);
        v("BuyCount", BuyCount)("CostCount", CostCount)("AwakenGeneralsSoul", AwakenGeneralsSoul);
    }
};
// This Fields hides the one of the base, which must therefore be called by name; without that call
// only Layer would be visited. The base's members come first.
struct TUndertownLayer : TUndertownPracticeListData {
    quint32 Layer = 0;
    template <class V> void Fields(V& v) {
        TUndertownPracticeListData::Fields(v);
        v("Layer", Layer);
    }
};
struct TUndertownLayers {
    QList<TUndertownLayer> Layers;
    // The list is wrapped with a qint16 count, while lists such as Stages and Rewards are passed
    // bare. The two forms should not be swapped, as the visitor is given different types.
    template <class V> void Fields(V& v) { v("Layers", As<Counted<qint16>>(Layers)); }
};
struct TUndertownDrops {
    QList<TUndertownRewardListData> Drops;
    template <class V> void Fields(V& v) { v("Drops", As<Counted<qint16>>(Drops)); }
};
struct TUndertownFought {
    // Won is a 32-bit number here but a bool in TUndertownLog; the visitor sees the declared type,
    // so the two cannot be made alike on one side only.
    quint32 Stage = 0, Won = 0;
    template <class V> void Fields(V& v) { v("Stage", Stage)("Won", Won); }
};

// A stage and what it has brought, or brings today beside the usual.
struct TUndertownRewards {
    quint32 Stage = 0;
    QList<TRewardPacket> Rewards;
    template <class V> void Fields(V& v) { v("Stage", Stage)("Rewards", Rewards); }
};
// Left is a length and not a moment, so the receiver has to add its own server tick, as SweepCame
// does. At 0 no sweep runs.
struct TUndertownSweep {
    quint32 Left = 0;                // seconds, of one that runs
    QList<TUndertownRewards> Stages; // of the last one that has ended
    template <class V> void Fields(V& v) { v("Left", Left)("Stages", Stages); }
};
// Who has passed a stage first.
struct TUndertownRanking {
    // Reward carries these values as one byte, so the names must keep their order: 0, 1 and 2.
    enum : quint8 { REWARD_None, REWARD_Waits, REWARD_Taken };
    struct TPlace {
        QString Name;
        quint32 Level = 0;
        template <class V> void Fields(V& v) { v("Name", Name)("Level", Level); }
    };
    quint32 Stage = 0;
    QList<TPlace> Places;
    qint32 Own = 0; // his place; 0: none
    quint8 Reward = REWARD_None;
    template <class V> void Fields(V& v) { v("Stage", Stage)("Places", Places)("Own", Own)("Reward", Reward); }
};
// The player has lost or kept his layer, or taken one.
struct TUndertownLog {
    quint32 When = 0;
    // Won is the player's result in both roles. Both true: he kept his layer. Only Attacked: he
    // lost it. Only Won: he took one from somebody.
    bool Attacked = false, Won = false; // by somebody; the player
    QString Name, ReportId;
    template <class V> void Fields(V& v) {
        v("When", When)("Attacked", Attacked)("Won", Won)("Name", Name)("ReportId", ReportId);
    }
};

namespace Undertown {
using namespace CONST_NETWORK;
// The first type is what is sent and the second what is answered; TNothing stands where there are
// no fields.
inline constexpr Exchange<TNothing, TUndertownBase, void> BaseInfo{PACKETID_C2S_Dungeons_Get_BaseInfo,
                                                                   PACKETID_S2C_Dungeons_Get_BaseInfo};
inline constexpr Exchange<TNothing, QList<TUndertownLog>, void> FightLog{PACKETID_C2S_Dungeons_Get_FightLog,
                                                                         PACKETID_S2C_Dungeons_Get_FightLog};
inline constexpr Exchange<TNothing, TUndertownLayers, void> Layers{PACKETID_C2S_Dungeons_Get_DisciplineList,
                                                                   PACKETID_S2C_Dungeons_Get_DisciplineList};
// Asked with a stage. The answer names its stage again, so it can be matched with what is on show.
inline constexpr Exchange<quint32, TUndertownRanking> Ranking{PACKETID_C2S_Dungeons_Get_RankingList,
                                                              PACKETID_S2C_Dungeons_Get_RankingList};
inline constexpr Exchange<TNothing, TUndertownFought> FightBoss{PACKETID_C2S_Dungeons_FightBoss,
                                                                PACKETID_S2C_Dungeons_FightBoss};
inline constexpr Exchange<TNothing, TUndertownSweep> Sweep{PACKETID_C2S_Dungeons_Auto_FightBoss,
                                                           PACKETID_S2C_Dungeons_Auto_FightBoss};
inline constexpr Exchange<TNothing> Reset{PACKETID_C2S_Dungeons_Reset_Fight, PACKETID_S2C_Dungeons_Reset_Fight};
// Of a layer.
inline constexpr Exchange<quint32> Occupy{PACKETID_C2S_Dungeons_Occupation_Tower,
                                          PACKETID_S2C_Dungeons_Occupation_Tower};
inline constexpr Exchange<quint32> Attack{PACKETID_C2S_Dungeons_PVP_User, PACKETID_S2C_Dungeons_PVP_User};
inline constexpr Exchange<quint32> Stop{PACKETID_C2S_Dungeons_Stop_Practise, PACKETID_S2C_Dungeons_Stop_Practise};
inline constexpr Exchange<TNothing, TUndertownDrops, void> Drops{PACKETID_C2S_Dungeons_Get_Practise_Info,
                                                                 PACKETID_S2C_Dungeons_Get_Practise_Info};
// Has the same type as Occupy, Attack and Stop, which take a layer, so the compiler will not
// notice if a layer is passed here.
inline constexpr Exchange<quint32> TakeDrop{// by its time
                                            PACKETID_C2S_Dungeons_Get_Practise_Award,
                                            PACKETID_S2C_Dungeons_Get_Practise_Award};
// Answers with the same type as Sweep, so one method can take in both a sweep just begun and the
// record of an ended one.
inline constexpr Exchange<TNothing, TUndertownSweep> SweepRecord{PACKETID_C2S_Dungeons_Get_Clean,
                                                                 PACKETID_S2C_Dungeons_Get_Clean};
inline constexpr Exchange<TNothing, QList<TUndertownRewards>, void> Today{PACKETID_C2S_Dungeons_Get_Drop,
                                                                          PACKETID_S2C_Dungeons_Get_Drop};
inline constexpr Exchange<TNothing> Buy{PACKETID_C2S_Dungeons_Buy_Tms, PACKETID_S2C_Dungeons_Buy_Tms};
inline constexpr Exchange<TNothing, TNothing, void> Enter{PACKETID_C2S_Dungeons_Enter_Room,
                                                          PACKETID_S2C_Dungeons_Enter_Room};
inline constexpr Exchange<TNothing, TNothing, void> Quit{PACKETID_C2S_Dungeons_Quit_Room,
                                                         PACKETID_S2C_Dungeons_Quit_Room};
} // namespace Undertown
