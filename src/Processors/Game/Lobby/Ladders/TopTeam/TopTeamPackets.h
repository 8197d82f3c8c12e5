/*
 * Lays down what travels between client and server for the top teams: a struct for each composite
 * body, and an Exchange that ties the types of request and answer to their packet ids. A struct
 * names its members in Fields, and the order of those calls is the order on the wire, so moving
 * one changes the format. Bodies of a single number, text or player key need no struct and stand
 * directly in the Exchange. Where the first id is 0 there is no request, and the packet comes from
 * the server unasked.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/TopTeam/TTopTeamData.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The hall and the rooms of the top teams, as they travel.
namespace Teams {
using namespace CONST_NETWORK;

// A number that may be missing at the end of a packet.
struct TOptional {
    // The list is cleared first, so a reused one ends with no number or one. The number counts as
    // missing when fewer than four bytes are left. This makes it fit only for the last field:
    // anything behind it would be taken for the number.
    static void Read(ByteBuffer& from, QList<quint32>& number) {
        number.clear();
        if (from.BytesAvailable() >= 4) number += from.Read<quint32>();
    }
    // An empty list writes nothing at all, not even a count, and that is what Read recognises as
    // missing. Put in one number at most, because Read takes no second one.
    static void Write(ByteBuffer& to, const QList<quint32>& number) {
        for (const quint32 each : number) to.Write<quint32>(each);
    }
};

struct TRooms {
    QList<TTopTeamRoom> Rooms;
    // The count is a qint16, so a list can't travel with more than 32767 entries.
    template <class V> void Fields(V& v) { v("Rooms", As<Counted<qint16>>(Rooms)); }
};
struct TJoinRequest {
    quint32 RoomID = 0;
    QString Password;
    QList<quint32> Source; // SOURCE_*, or nothing
    static constexpr quint32 SOURCE_Hall = 0, SOURCE_Invitation = 1, SOURCE_WorldInvitation = 3;
    // Source has to stay last, because TOptional judges by the bytes left. Without a source the
    // body ends after the password.
    template <class V> void Fields(V& v) { v("RoomID", RoomID)("Password", Password)("Source", As<TOptional>(Source)); }
};
struct THallChange {
    quint32 Kind = 0; // 0: he has come, else he has left
    THallPlayer Player;
    // Kind must be handled first, since the branch depends on it while reading, too. For one who
    // has left only the key travels; the rest of Player isn't filled, so a reader may use nothing
    // but the key.
    template <class V> void Fields(V& v) {
        v("Kind", Kind);
        if (Kind == 0) Player.Fields(v);
        else Player.TFriendKey::Fields(v);
    }
};

struct TRoomDetail {
    quint32 RoomID = 0;
    QString ServerName, Password;
    quint32 CurrentSequentWins = 0, TodayScores = 0, SequentScores = 0, TodayNinjaPoint = 0, TotalNinjaPoint = 0;
    QList<Ref<TRoomPlayer>> Members;
    // Five numbers of the same type follow one another here, so two in the wrong order would still
    // be read without an error and merely show under each other's name.
    template <class V> void Fields(V& v) {
        v("RoomID", RoomID)("ServerName", ServerName)("Password", Password);
        v("CurrentSequentWins", CurrentSequentWins)("TodayScores", TodayScores)("SequentScores", SequentScores);
        v("TodayNinjaPoint", TodayNinjaPoint)("TotalNinjaPoint", TotalNinjaPoint);
        v("Members", As<Counted<qint16>>(Members));
    }
};
struct TRanking {
    TTopTeamRanks Ranks;
    quint32 MyRank = 0;
    template <class V> void Fields(V& v) { v("Ranks", Ranks)("MyRank", MyRank); }
};

// A member and what is said of him: ready or not, his place from 1 on, or what the captain has decided.
struct TMemberNote : TFriendKey {
    // The default is the same number as DECISION_Approve, so a decision must be set explicitly: a
    // note left as it is approves.
    quint32 Value = 0;
    static constexpr quint32 DECISION_Approve = 0, DECISION_Refuse = 1;
    // The key's fields are written straight into this body, ahead of Value, not as a nested field
    // with a name of its own.
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Value", Value);
    }
};
struct TPlaces {
    QList<TMemberNote> Places;
    template <class V> void Fields(V& v) { v("Places", As<Counted<qint16>>(Places)); }
};
// To exchange the second member with the third, First is 2 and Second is 3.
struct TExchange { // of two neighbouring places, from 1 on
    quint32 First = 0, Second = 0;
    template <class V> void Fields(V& v) { v("First", First)("Second", Second); }
};

struct TInvitations {
    TInviteShadows Players;
    quint32 RapidInviteTime = 0, WorldInviteTime = 0;
    // The two times lie behind the list, so they are found only once the players have been read to
    // their end.
    template <class V> void Fields(V& v) {
        v("Players", Players)("RapidInviteTime", RapidInviteTime)("WorldInviteTime", WorldInviteTime);
    }
};

// Count comes before Offer. Both are quint32, so a swapped pair in braces compiles without
// complaint.
struct TCharge {
    quint32 Count = 1, Offer = 0; // a PvpMall row
    template <class V> void Fields(V& v) { v("Count", Count)("Offer", Offer); }
};
// The first number must be read although it isn't used, because NinjaPoint lies behind it.
struct TCharged {
    quint32 Unused = 0, NinjaPoint = 0;
    template <class V> void Fields(V& v) { v("Unused", Unused)("NinjaPoint", NinjaPoint); }
};

inline constexpr Exchange<TNothing, quint32, void> Open{PACKETID_CS_TopTeam_Sys_Open_Req,
                                                        PACKETID_SC_TopTeam_Sys_Open_Ret};
inline constexpr Exchange<TNothing, quint32, void> Icon{PACKETID_CS_TopTeam_Icon_Req, PACKETID_SC_TopTeam_Icon_Ret};
inline constexpr Exchange<TNothing, quint32> PlayCount{PACKETID_CS_TopTeam_Left_Btl_Cnt_Req,
                                                       PACKETID_SC_TopTeam_Left_Btl_Cnt_Ret};
inline constexpr Exchange<quint32, TNothing, void> InHall{PACKETID_CS_TopTeam_In_Hall_Req, // 1: in, 0: out
                                                          PACKETID_SC_TopTeam_In_Hall_Ret};
inline constexpr Exchange<TNothing, TRooms, void> HallRooms{PACKETID_CS_TopTeam_Hall_Data_Req,
                                                            PACKETID_SC_TopTeam_Hall_Data_Ret};
// The body is the same as that of HallRooms; only the packet id tells a notice from the answer to
// a question, so each can have its own reader.
inline constexpr Exchange<TNothing, TRooms, void> RoomsChanged{0, PACKETID_SC_TopTeam_Hall_Data_Notify};
inline constexpr Exchange<TNothing, quint32, void> RoomGone{0, PACKETID_SC_TopTeam_Room_Leave_Ret};
inline constexpr Exchange<TNothing, THallPlayers> HallPlayers{PACKETID_CS_TopTeam_Hall_Users_Req,
                                                              PACKETID_SC_TopTeam_Hall_Users_Ret};
inline constexpr Exchange<TNothing, THallChange, void> HallChange{0, PACKETID_SC_TopTeam_Hall_User_Change_Ret};

inline constexpr Exchange<TNothing, quint32> CreateRoom{PACKETID_CS_TopTeam_Create_Room_Req,
                                                        PACKETID_SC_TopTeam_Create_Room_Ret};
inline constexpr Exchange<TJoinRequest, quint32> JoinRoom{PACKETID_CS_TopTeam_Join_Room_Req,
                                                          PACKETID_SC_TopTeam_Join_Room_Ret};
inline constexpr Exchange<quint32, TRoomDetail, void> Room{PACKETID_CS_TopTeam_Room_Data_Req,
                                                           PACKETID_SC_TopTeam_Room_Data_Ret};
inline constexpr Exchange<TNothing, TFriendKey, void> MemberGone{0, PACKETID_SC_TopTeam_TUser_Ret};
inline constexpr Exchange<TNothing> LeaveRoom{PACKETID_CS_TopTeam_Leave_Room_Req, PACKETID_SC_TopTeam_Leave_Room_Ret};
inline constexpr Exchange<TNothing, TRanking, void> Ranking{PACKETID_CS_TopTeam_Top_Req, PACKETID_SC_TopTeam_Top_Ret};
inline constexpr Exchange<TNothing, quint32> OwnRank{PACKETID_CS_TopTeam_User_Top_No_Req,
                                                     PACKETID_SC_TopTeam_User_Top_No_Ret};

// The answer brings a password of its own, so its reader needn't remember what was asked.
inline constexpr Exchange<QString, QString> SetPassword{PACKETID_CS_TopTeam_Set_Password_Req,
                                                        PACKETID_SC_TopTeam_Set_Password_Ret};
inline constexpr Exchange<TFriendKey, TFriendKey> SetCaptain{PACKETID_CS_TopTeam_Set_Captain_Req,
                                                             PACKETID_SC_TopTeam_Set_Captain_Ret};
inline constexpr Exchange<TNothing, TFriendKey> ApplyCaptain{PACKETID_CS_TopTeam_Apply_Captain_Req,
                                                             PACKETID_SC_TopTeam_Apply_Captain_Ret};
inline constexpr Exchange<TMemberNote, TMemberNote> Approve{PACKETID_CS_TopTeam_Approve_Req,
                                                            PACKETID_SC_TopTeam_Approve_Ret};
inline constexpr Exchange<TFriendKey> PutOut{PACKETID_CS_TopTeam_T_Req, PACKETID_SC_TopTeam_T_Ret};

// The answer itself carries no body; who is ready, and whether he is, comes with ReadyChanged.
inline constexpr Exchange<quint32> ChangeReady{PACKETID_CS_TopTeam_Change_Ready_Req,
                                               PACKETID_SC_TopTeam_Change_Ready_Ret};
inline constexpr Exchange<TNothing, TMemberNote, void> ReadyChanged{0, PACKETID_SC_TopTeam_Change_Ready_Notify};
// Match and CancelMatch are separate exchanges, so whoever wants to know whether the matching is
// about to change must ask about both, as MatchWaits does.
inline constexpr Exchange<TNothing> Match{PACKETID_CS_TopTeam_Match_Req, PACKETID_SC_TopTeam_Match_Ret};
inline constexpr Exchange<TNothing> CancelMatch{PACKETID_CS_TopTeam_Cancel_Match_Req,
                                                PACKETID_SC_TopTeam_Cancel_Match_Ret};
// The request names two places, but the answer lists members with their places, so the reader can
// take them over without working out the exchange itself.
inline constexpr Exchange<TExchange, TPlaces> Embattle{PACKETID_CS_TopTeam_Embattle_Requint,
                                                       PACKETID_SC_TopTeam_Embattle_Ret};

inline constexpr Exchange<TNothing, TInvitations> InviteList{PACKETID_CS_TopTeam_Get_Invite_User_List_Req,
                                                             PACKETID_SC_TopTeam_Get_Invite_User_List_Ret};
inline constexpr Exchange<TFriendKey> Invite{PACKETID_CS_TopTeam_Invite_Req, PACKETID_SC_TopTeam_Invite_Ret};
inline constexpr Exchange<TFriendKey, quint32> RapidInvite{PACKETID_CS_TopTeam_Shortcut_Invite_Req,
                                                           PACKETID_SC_TopTeam_Shortcut_Invite_Ret};
inline constexpr Exchange<TNothing, quint32> WorldInvite{PACKETID_CS_TopTeam_World_Invite_Req,
                                                         PACKETID_SC_TopTeam_World_Invite_Ret};

inline constexpr Exchange<TNothing, quint32, void> Points{PACKETID_CS_TopTeam_LoadPointShopInfo_Req,
                                                          PACKETID_SC_TopTeam_LoadPointShopInfo_Ret};
inline constexpr Exchange<TCharge, TCharged> Charge{PACKETID_CS_TopTeam_Charge_Req, PACKETID_SC_TopTeam_Charge_Ret};
} // namespace Teams
