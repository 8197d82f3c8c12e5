/*
 * Lays out the league's packets and pairs each request with its answer. Fields lists the members
 * in the order in which they travel, which need not be the order of declaration or inheritance. An
 * exchange whose first number is 0 has no request: the server sends it by itself. Several answers
 * repeat the form of their request, so that they tell the whole room what was done and not only
 * the one who asked.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The hall and the rooms of the league, as they travel.
namespace League {
using namespace CONST_NETWORK;

// The hall sets only the mission and leaves Kind at PVE. Unused still has to be in Fields, as the
// packet would be a byte shorter without it.
struct TRoomRequest { // creates one
    quint8 Kind = CONST_GROUPBATTLE::BattleType_PVE;
    quint32 Mission = 0;
    quint8 Unused = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Mission", Mission)("Unused", Unused); }
};
// Kind and Extra are two single bytes ahead of the room's number; moving either would shift
// everything behind it.
struct TJoinRequest {
    quint8 Kind = CONST_GROUPBATTLE::BattleType_PVE, Extra = 0;
    quint32 RoomID = 0;
    QString Password;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Extra", Extra)("RoomID", RoomID)("Password", Password); }
};

// Changes to the list of rooms.
struct TRoomChange {
    // RoomType_Delete removes the room with this RoomID, and nothing else of Room is looked at
    // then. With other types Room is complete, since it replaces a known room or is added as a new
    // one.
    quint8 Type = CONST_GROUPBATTLE::RoomType_Add; // RoomType_*
    TGroupBattleRoom Room;
    template <class V> void Fields(V& v) { v("Type", Type)("Room", Room); }
};
struct TRoomChanges {
    QList<TRoomChange> Changes;
    template <class V> void Fields(V& v) { v("Changes", As<Counted<qint16>>(Changes)); }
};

// Members know their seats.
struct TMembers {
    // Used for a full room as well as for single members who come or change, so the list says
    // nothing about the seats it doesn't mention.
    QList<Ref<TRoomPlayer>> Members;
    template <class V> void Fields(V& v) { v("Members", As<Counted<qint16>>(Members)); }
};
// It is a TMembers so that RoomCame can pass it straight to MembersCame.
struct TRoomDetail : TMembers {
    quint32 RoomID = 0;
    QString Password;
    quint32 HostIndex = 0, SelfIndex = 0, MissionID = 0;
    // The members of the base travel last, behind the room's own fields, so the base is called at
    // the end. In TAuthorization and TInvited the base comes first.
    template <class V> void Fields(V& v) {
        v("RoomID", RoomID)("Password", Password)("HostIndex", HostIndex)("SelfIndex", SelfIndex);
        v("MissionID", MissionID);
        TMembers::Fields(v);
    }
};
struct TOperation {
    // Seats travel as signed bytes, so 127 is the highest that arrives unchanged.
    qint8 Operation = 0, Operator = 0, Target = 0; // RoomOperateReq_*, and two seats
    template <class V> void Fields(V& v) { v("Operation", Operation)("Operator", Operator)("Target", Target); }
};

// The player's league: what he may still play, and the missions that are open to him.
struct TInformation {
    // Both counts are signed and may be below 0, which stands for fights that aren't counted.
    // InformationCame widens them to unsigned numbers.
    qint16 PVPTimes = 0, PVETimes = 0;
    quint32 HonorPoint = 0;
    QList<quint32> Missions;
    template <class V> void Fields(V& v) {
        v("PVPTimes", PVPTimes)("PVETimes", PVETimes)("HonorPoint", HonorPoint);
        v("Missions", As<Counted<qint16>>(Missions));
    }
};

// Friends, and whether they may have the player's shadow fight for them.
struct TFriends {
    TShadowList Friends;
    // OrgAuthorizeStatus is the permission for the guild as a whole; that of a single friend is
    // kept with his entry in Friends.
    quint32 RestShadowCount = 0, OrgAuthorizeStatus = 0;
    template <class V> void Fields(V& v) {
        v("Friends", Friends)("RestShadowCount", RestShadowCount)("OrgAuthorizeStatus", OrgAuthorizeStatus);
    }
};
// The key of the friend comes first and then his new status. The answer has the same form, so it
// can be applied to the list without remembering what was asked.
struct TAuthorization : TFriendKey {
    quint8 Status = 0;
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Status", Status);
    }
};
struct TInvited : TFriendKey {
    quint32 CDTime = 0;
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("CDTime", CDTime);
    }
};

inline constexpr Exchange<TNothing> Enter{PACKETID_CS_GroupBattlt_EnterLeagueBattle_Req,
                                          PACKETID_SC_GroupBattlt_EnterLeagueBattle_Ret};
inline constexpr Exchange<TNothing> EnterPVE{PACKETID_CS_GroupBattlt_EnterLeagueBattle_PVE_Req,
                                             PACKETID_SC_GroupBattlt_EnterLeagueBattle_PVE_Ret};
// The rooms come as changes and not as a full list, so whoever keeps the list has to apply each of
// them in order.
inline constexpr Exchange<TNothing, TRoomChanges, void> Rooms{0, PACKETID_SC_GroupBattlt_UpdateRoom_Ret};
inline constexpr Exchange<TRoomRequest> CreateRoom{PACKETID_CS_GroupBattlt_CreatePlayerRoom_Req,
                                                   PACKETID_SC_GroupBattlt_CreatePlayerRoom_PVE_Ret};
inline constexpr Exchange<TJoinRequest> JoinRoom{PACKETID_CS_GroupBattlt_JoinPlayerRoom_Req,
                                                 PACKETID_SC_GroupBattlt_JoinPlayerRoom_Ret};
inline constexpr Exchange<TNothing, TRoomDetail, void> Room{0, PACKETID_SC_GroupBattlt_EnterPlayerRoom_Ret};
inline constexpr Exchange<TNothing, TMembers, void> MemberCame{0, PACKETID_SC_GroupBattlt_PlayerComeInNtf_Ret};
inline constexpr Exchange<TNothing, TMembers, void> MemberChanged{0, PACKETID_SC_GroupBattlt_CharInfoChangeNtf_Ret};
// The answer names the operation, the one who did it and his target. That is enough to apply it to
// the room whoever has asked, the player or another member.
inline constexpr Exchange<TOperation, TOperation> Operate{PACKETID_CS_GroupBattlt_RoomInOperating_Req,
                                                          PACKETID_SC_GroupBattlt_RoomInOperating_Ret};
inline constexpr Exchange<QString, QString> ChangePassword{PACKETID_CS_GroupBattlt_ChangePassword_Req,
                                                           PACKETID_SC_GroupBattlt_ChangePassword_Ret};
inline constexpr Exchange<quint32, quint32> ReadyTime{PACKETID_CS_GroupBattlt_ReadyTimeStatus_Req,
                                                      PACKETID_SC_GroupBattlt_ReadyTimeStatus_Ret};
inline constexpr Exchange<TNothing> StartGame{PACKETID_CS_GroupBattlt_StartGame_Req,
                                              PACKETID_SC_GroupBattlt_StartGame_Ret};
inline constexpr Exchange<TNothing, quint32> StartPosition{PACKETID_CS_GroupBattlt_PveStartChangePos_Req,
                                                           PACKETID_SC_GroupBattlt_PveStartChangePos_Ret};
inline constexpr Exchange<TNothing> StartFight{PACKETID_CS_GroupBattlt_StartFightPVE_Req,
                                               PACKETID_SC_GroupBattlt_StartFightPVE_Ret};
inline constexpr Exchange<TNothing, TInformation, void> Information{PACKETID_CS_GroupBattlt_LeagueInfoNtf_Req,
                                                                    PACKETID_SC_GroupBattlt_LeagueInfoNtf_Ret};
inline constexpr Exchange<TNothing, TFriends> Friends{PACKETID_CS_GroupBattlt_FriendList_Req,
                                                      PACKETID_SC_GroupBattlt_FriendList_Ret};
inline constexpr Exchange<TNothing, TInviteShadows, void> Shadows{PACKETID_CS_GroupBattlt_ShadowList_Req,
                                                                  PACKETID_SC_GroupBattlt_ShadowList_Ret};
inline constexpr Exchange<TAuthorization, TAuthorization> AuthorizeUser{
    PACKETID_CS_GroupBattlt_AuthorizeUserInvited_Req, PACKETID_SC_GroupBattlt_AuthorizeUserInvited_Ret};
inline constexpr Exchange<quint8, quint8> AuthorizeGuild{PACKETID_CS_GroupBattlt_AuthorizeGuildInvited_Req,
                                                         PACKETID_SC_GroupBattlt_AuthorizeGuildInvited_Ret};
inline constexpr Exchange<TFriendKey, TInvited> InviteShadow{PACKETID_CS_GroupBattlt_InvitePlayerShadow_Req,
                                                             PACKETID_SC_GroupBattlt_InvitePlayerShadow_Ret};

// Another mission for the room. Its refusal has a content: the seats of those who can't go there.
struct TMissionChange {
    quint32 Result = 0;
    qint16 Count = 0;
    QList<qint8> Seats; // as many, when it is refused
    quint32 MissionID = 0;
    template <class V> void Fields(V& v) {
        v("Result", Result)("Count", Count);
        // The packet is over here, so reading on would run past its end. MissionID keeps its 0.
        if (Result != 0 && Count <= 0) return;
        // The list gets its size before the loop, which fills the places that are there. A refusal
        // with Count 2 reads two seats and then the mission; a success reads none, whatever Count
        // says.
        Seats.resize(Result != 0 ? Count : 0);
        for (qint8& seat : Seats) v("Seat", seat);
        v("MissionID", MissionID);
    }
};
// The third type is void because a refusal has to reach MissionChanged with its seats; Result is
// therefore a field of the content.
inline constexpr Exchange<quint32, TMissionChange, void> ChangeMission{PACKETID_CS_GroupBattlt_PveChangeMission_Req,
                                                                       PACKETID_SC_GroupBattlt_PveChangeMission_Ret};
} // namespace League
