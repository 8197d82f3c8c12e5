/*
 * Describes the packets for online gifts, activity states, rankings and awards. A struct lists its
 * members once, in packet order, in a Fields template, so reordering them there changes the
 * format. The Exchange constants tie the type of a request and of its reply to a pair of packet
 * numbers. The activity states have no such constant here: TProcessorActivityData sends and reads
 * those structs directly.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The gift that comes next for the time online.
struct TOnlineGift {
    quint32 Shown = 0;  // is there a button for it?
    quint32 Gift = 0;   // a DailyOnlineReward row; one that isn't there: none is left today
    quint32 Online = 0; // seconds that count already
    template <class V> void Fields(V& v) { v("Shown", Shown)("Gift", Gift)("Online", Online); }
};
using TOnlineGiftInfo = Exchange<TNothing, TOnlineGift, void>;
using TOnlineGiftGet = Exchange<TNothing>;
// The online gift and the micro login gift share their two types and differ just in packet
// numbers, so a change to TOnlineGift affects both.
inline constexpr TOnlineGiftInfo OnLineLiBaoInfo{CONST_NETWORK::PACKETID_C2S_OnLineLiBao_InforMation,
                                                 CONST_NETWORK::PACKETID_S2C_OnLineLiBao_InforMation};
inline constexpr TOnlineGiftGet OnLineLiBaoGet{CONST_NETWORK::PACKETID_C2S_OnLineLiBao_Get_Award,
                                               CONST_NETWORK::PACKETID_S2C_OnLineLiBao_Get_Award};
inline constexpr Exchange<TNothing, TNothing, void> OnLineLiBaoIsOpen{
    0, CONST_NETWORK::PACKETID_S2C_OnLineLiBao_IsOpen}; // never asked for
inline constexpr TOnlineGiftInfo OnLineMicroLoginInfo{CONST_NETWORK::PACKETID_C2S_OnLineMicroLogin_Info,
                                                      CONST_NETWORK::PACKETID_S2C_OnLineMicroLogin_Info};
inline constexpr TOnlineGiftGet OnLineMicroLoginGet{CONST_NETWORK::PACKETID_C2S_OnLineMicroLogin_Get_Award,
                                                    CONST_NETWORK::PACKETID_S2C_OnLineMicroLogin_Get_Award};

// One atom with the group it belongs to. TProcessorActivityData finds or creates both by these
// numbers, and asks for the status of an atom from this list if IsOn is set.
struct TActivityAtomEntry {
    quint32 Atom = 0, Group = 0, Start = 0, End = 0;
    bool IsOn = false;
    template <class V> void Fields(V& v) { v("Atom", Atom)("Group", Group)("Start", Start)("End", End)("IsOn", IsOn); }
};
struct TActivityInfo {
    QList<TActivityAtomEntry> Atoms;
    template <class V> void Fields(V& v) { v("Atoms", As<Counted<quint16>>(Atoms)); }
};
// Names atoms without their groups; the reply gives the group again with each status.
struct TActivityStatusRequest {
    QList<quint32> Atoms;
    template <class V> void Fields(V& v) { v("Atoms", As<Counted<quint16>>(Atoms)); }
};
// Group is needed to find the atom, since atoms are looked up inside their group.
struct TActivityStatus {
    quint32 Atom = 0, Group = 0;
    qint8 Status = 0;
    template <class V> void Fields(V& v) { v("Atom", Atom)("Group", Group)("Status", Status); }
};
struct TActivityStatuses {
    QList<TActivityStatus> Atoms;
    template <class V> void Fields(V& v) { v("Atoms", As<Counted<quint16>>(Atoms)); }
};

// One line of a ranking. Several exchanges below share it, and what Value measures depends on the
// exchange, or on the Type in TActivityRanking.
struct TActivityRank {
    QString Name;
    quint32 Value = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Value", Value); }
};
// The rankings of the activities, and how far the player himself is.
struct TActivityRanking {
    // The values count on from 1, so TYPE_Level is 2 and TYPE_HFPower is 3. They travel in the
    // packet, so inserting one in between would shift the others.
    enum : qint8 { TYPE_Power = 1, TYPE_Level, TYPE_HFPower };
    qint8 Type = 0;
    QList<TActivityRank> Ranking;
    // Ranking uses the default form of a list, not Counted<quint16> as the atom lists above do, so
    // the two forms must not be swapped.
    template <class V> void Fields(V& v) { v("Type", Type)("Ranking", Ranking); }
};
struct TActivityProgress {
    quint32 Activity = 0, Atom = 0, Value = 0, Needed = 0; // its first step; 0 needed: nothing more
    template <class V> void Fields(V& v) { v("Activity", Activity)("Atom", Atom)("Value", Value)("Needed", Needed); }
};
// The request carries the type as a qint8, and the reply repeats it ahead of the list.
inline constexpr Exchange<qint8, TActivityRanking, void> ActivityRanking{
    CONST_NETWORK::PACKETID_CS_Activity_PowerRankReq, CONST_NETWORK::PACKETID_SC_Activity_PowerRankRet};
inline constexpr Exchange<TNothing, QList<TActivityRank>, void> ActivityArena{
    CONST_NETWORK::PACKETID_CS_Activity_ArenaDataReq, CONST_NETWORK::PACKETID_SC_Activity_ArenaRet};
inline constexpr Exchange<TNothing, quint32, void> ActivityPower{CONST_NETWORK::PACKETID_CS_Activity_PowerReq,
                                                                 CONST_NETWORK::PACKETID_SC_Activity_PowerRet};
// The reply names its activity and atom, so it can be matched to the activity that was asked
// about.
inline constexpr Exchange<quint32, TActivityProgress, void> ActivityReached{
    CONST_NETWORK::PACKETID_CS_Activity_GlobelDataReq, CONST_NETWORK::PACKETID_SC_Activity_GlobelDataRet};
inline constexpr Exchange<TNothing, quint32, void> PetPlace{CONST_NETWORK::PACKETID_CS_FightingShow_SinglePetRankReq,
                                                            CONST_NETWORK::PACKETID_SC_FightingShow_SinglePetRankRet};
inline constexpr Exchange<TNothing, QList<TActivityRank>, void> PetRanking{
    CONST_NETWORK::PACKETID_CS_FightingShow_AllSinglePetRankReq,
    CONST_NETWORK::PACKETID_SC_FightingShow_AllSinglePetRankRet};
// TProcessorActivityData also registers a routine of its own for this reply and reads the quint32
// as the id of a TActiveList row; a change of the reply type has to be made there too.
inline constexpr Exchange<quint32, quint32> ActivityReceive{CONST_NETWORK::PACKETID_CS_Activity_ReceiveAwardsReq,
                                                            CONST_NETWORK::PACKETID_SC_Activity_ReceiveAwardsRet};
inline constexpr Exchange<TNothing, QList<TActivityRank>, void> RechageRanking{
    CONST_NETWORK::PACKETID_CS_Activity_RechageRankReq, CONST_NETWORK::PACKETID_SC_Activity_RechageRankRet};
