/*
 * Runs the client's side of the top-team ladder: it asks the server through FQuestions, stores the
 * answers in the shared TTopTeamData and then tells listeners, chiefly the room plate and the
 * lobby, to read them again. Opening leads from the open state to the play count, and from there
 * either to the hall with its rooms and players or, when the hall is closed, to the overview
 * panel. Creating or joining a room yields a room number, whose details are fetched before the
 * lobby is told to enter. Changes made by others arrive at the same handlers as answers to the
 * player's own questions, so a handler must work without a question before it. The panels exist
 * only once the skin has come, which is why many steps test FClip first.
 */
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TTopTeamPanels.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_TOPTEAM.h"
#include "Resources/Strings/STRING_TOPTEAM.h"

using namespace CONST_SHORTCUTS;
using namespace CONST_TOPTEAM;
using namespace STRING_TOPTEAM;

namespace {
// The main level at which LevelUpOpenIconRequest asks for the state of the ladder.
constexpr quint32 LEVEL_Open = 40;

// True for the two states that open the window. STATE_Open and STATE_Closed, in contrast, only
// switch the icon and may close what is shown.
bool Opens(quint32 state) {
    return state == TTopTeamData::STATE_OpenHall || state == TTopTeamData::STATE_ClosedOverview;
}
} // namespace

TProcessorTopTeam::TProcessorTopTeam() = default;
TProcessorTopTeam::~TProcessorTopTeam() = default;

TTopTeamData& TProcessorTopTeam::Data() { return *SLogicsCore->TopTeamData(); }
// Goes by the scene the character stands in, not by the stored RoomID. The two can differ for a
// while: MemberGone clears RoomID before the lobby is told to leave the room.
bool TProcessorTopTeam::InRoom() {
    return SLogicsCore->Character()->RoleSencePosition == CONST_COMMON::SCENEPOSITION_TopTeam;
}

void TProcessorTopTeam::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorTopTeam::LevelUpOpenIconRequest>(this);
    SetUIModuleID(CONST_MODULES::MODULE_TopTeam);
    SetLooks(RESOURCESID_Swf_TOPTEAM, RESOURCE_ClassName_MC_TopTeam);
    FProcessorWindowNinjaRank = Create<TProcessorLadderRank>(this, parameters);
    FProcessorWindowNinjaPointMall = Create<TProcessorPointMall>(this, parameters);
    // The room plate and the lobby are optional here. Whichever is present listens to the events
    // below, and this class never calls the plate directly after that.
    if (const auto room = Feature<TProcessorPlateTopTeamRoomUI>()) room->Follow(*this);
    if (const auto lobby = Feature<TProcessorLobby>()) {
        OnEnterPlayerRoom.Hear<&TProcessorLobby::ProcessorOnEnterTopTeamRoom>(lobby.Get());
        OnExitRoom.Hear<&TProcessorLobby::ProcessorOnExitRoom>(lobby.Get());
        OnCloseBattleRoomUI.Hear<&TProcessorLobby::ProcessorOnReturnMainScene>(lobby.Get());
    }
    // What others do is told in the same way as what the player has asked for.
    FQuestions.Hear(Teams::Open, Reader<&T::OpenCame>());
    // The icon note carries a state, not a flag. Even for STATE_Open, ShowIcon keeps the icon off
    // when no plays are left.
    FQuestions.Hear(Teams::Icon, [this](quint32 state) { ShowIcon(state == TTopTeamData::STATE_Open); });
    FQuestions.Hear(Teams::PlayCount, Reader<&T::PlayCountCame>());
    FQuestions.Hear(Teams::InHall, [this] { HallEntered(); });
    FQuestions.Hear(Teams::HallRooms, Reader<&T::RoomsCame>());
    FQuestions.Hear(Teams::RoomsChanged, Reader<&T::RoomsChanged>());
    FQuestions.Hear(Teams::RoomGone, Reader<&T::RoomGone>());
    FQuestions.Hear(Teams::HallPlayers, Reader<&T::HallPlayersCame>());
    FQuestions.Hear(Teams::HallChange, Reader<&T::HallPlayerChanged>());
    FQuestions.Hear(Teams::CreateRoom, Reader<&T::RequestRoom>());
    FQuestions.Hear(Teams::JoinRoom, Reader<&T::Joined>());
    FQuestions.Hear(Teams::Room, Reader<&T::RoomCame>());
    FQuestions.Hear(Teams::MemberGone, Reader<&T::MemberGone>());
    FQuestions.Hear(Teams::Ranking, Reader<&T::RankingCame>());
    FQuestions.Hear(Teams::OwnRank, [](quint32 rank) { Data().MyRank = rank; });
    FQuestions.Hear(Teams::SetPassword, Reader<&T::PasswordChanged>());
    FQuestions.Hear(Teams::SetCaptain, Reader<&T::CaptainChanged>());
    FQuestions.Hear(Teams::ApplyCaptain, Reader<&T::CaptaincyAsked>());
    FQuestions.Hear(Teams::Approve, Reader<&T::Approved>());
    FQuestions.Hear(Teams::ReadyChanged, Reader<&T::ReadyChanged>());
    // Heard here when the search is started by someone else; RequestMatch passes its own answer to
    // the same MatchChanged.
    FQuestions.Hear(Teams::Match, [this] { MatchChanged(1); });
    FQuestions.Hear(Teams::CancelMatch, [this] { MatchChanged(0); });
    FQuestions.Hear(Teams::Embattle, Reader<&T::PlacesChanged>());
    FQuestions.Hear(Teams::Points, Reader<&T::PointsCame>());
}

void TProcessorTopTeam::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using namespace CONST_NETWORK;
    // Battle packets don't pass through FQuestions. Their handlers hand the raw data on to
    // callbacks set from outside.
    FPacketRoutines.Register<&T::PacketPerform_BattleInit>(PACKETID_SC_TopTeam_BattleInit_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_BattleInfo>(PACKETID_SC_TopTeam_BattleInfo_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_BattleReward>(PACKETID_SC_TopTeam_BattleReward_Ret, this);
}

// --- The panels

void TProcessorTopTeam::SkinDispatch(const Skin& skin) {
    // Both panels are made here and not in Construct, since they need clips of the loaded skin.
    // Code that may run earlier has to test FClip before it touches them.
    FProcessorWindowTopTeam = Create<TProcessorWindowTopTeam>(this, skin.Clip(u"MC_Overview"_s));
    FProcessorWindowTopTeamRoonList = Create<TProcessorWindowTopTeamRoonList>(this, skin.Clip(u"MC_RoomList"_s));
    for (TTopTeamPanel* panel :
         std::initializer_list<TTopTeamPanel*>{FProcessorWindowTopTeam.Get(), FProcessorWindowTopTeamRoonList.Get()}) {
        panel->OnClose = [this] { ProcessorClose(); };
        panel->NinjaPointMallOnClick = [this] { ShowNinjaPointMall(); };
        // The ranking is stored first, through the usual handler, and then shown. A plain
        // RequestTop stores it without opening the rank window.
        panel->NinjaRankOnClick = [this] {
            FQuestions.Ask(Teams::Ranking, {}, [this](const Teams::TRanking& ranking) {
                RankingCame(ranking);
                ShowRanking(ranking);
            });
        };
        // Both start hidden; PlayCountCame or RoomsCame later shows the one that fits the state of
        // the hall.
        panel->SetVisible(false);
    }
    FProcessorWindowTopTeamRoonList->CreateRoomOnClick = [this] {
        // The answer is the number of the new room, so it goes straight to RequestRoom, without
        // the message that Joined gives.
        FQuestions.Ask(Teams::CreateRoom, {}, Reader<&T::RequestRoom>());
    };
    FProcessorWindowTopTeamRoonList->EnterRoomOnClick = [this](quint32 room, const QString& password) {
        Join({room, password, {Teams::TJoinRequest::SOURCE_Hall}});
    };
}

// Tells whether the player returns to his room after a battle. PacketPerform_BattleReward has
// already taken off the play: with one left before it, the count is now 0 and the answer is false.
// True means only that RequestRoomData has been called, which closes the room instead if the hall
// has closed meanwhile.
bool TProcessorTopTeam::GoesOn() {
    Data().IsInBattle = false;
    const quint32 room = Data().TopTeamRoomDetailInfo.RoomID;
    if (Data().RestPlayCount == 0 || room == 0) return false;
    RequestRoomData(room);
    return true;
}

void TProcessorTopTeam::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The window can be unmounted before its skin has come, and then there are no panels to close.
    if (FClip) ClosePanels();
    // Must be cleared before the request: the answer to leaving the hall also ends in HallEntered,
    // which would otherwise ask for rooms and players again.
    Data().IsStayHall = 0;
    RequestHall(false);
}

// Without an answer there is nothing to see, and nothing to close it by.
void TProcessorTopTeam::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // These are the links of the chain from mounting to the first visible panel. Were one missing
    // here, the window would close itself while that answer is still under way. The hall players
    // aren't among them, because the room list appears without them.
    const bool waits = MountWaits() || FQuestions.Waits(Teams::PlayCount) || FQuestions.Waits(Teams::InHall) ||
                       FQuestions.Waits(Teams::HallRooms);
    if (FClip && Visible() && !waits && !FProcessorWindowTopTeam->Visible() &&
        !FProcessorWindowTopTeamRoonList->Visible())
        ProcessorClose();
}

// The caller must have checked FClip, as the two panels are used here without a test. The rank and
// shop windows exist from Construct on.
void TProcessorTopTeam::ClosePanels() {
    FProcessorWindowTopTeam->SetVisible(false);
    FProcessorWindowTopTeamRoonList->SetVisible(false);
    FProcessorWindowTopTeamRoonList->Reset();
    FProcessorWindowNinjaRank->Unmount();
    FProcessorWindowNinjaPointMall->Unmount();
}

void TProcessorTopTeam::UpdateHall() {
    if (FClip) FProcessorWindowTopTeamRoonList->Update();
}

// --- Whether it is open

void TProcessorTopTeam::EnterBattleRoomUIReq(quint32 room) {
    if (InRoom()) return EffectGenerateText(STRING_HasInRoom);
    // Room 0 stands for no particular room: the ladder is opened as by its icon. Any other number
    // skips the hall and joins at once.
    if (room == 0) return RequestOpen();
    const quint32 post = SLogicsCore->PostIdentifier();
    // The source stays at its default unless the post that led here was one of the two kinds of
    // invitation.
    Teams::TJoinRequest request{room};
    if (post == POST_Invite) request.Source = {Teams::TJoinRequest::SOURCE_Invitation};
    if (post == POST_WorldInvite) request.Source = {Teams::TJoinRequest::SOURCE_WorldInvitation};
    Join(request);
}

void TProcessorTopTeam::LevelUpOpenIconRequest() {
    // Asks at exactly level 40. Reaching 39 or 41 does nothing.
    if (SLogicsCore->Character()->GetMainLevel() != LEVEL_Open) return;
    FQuestions.Ask(Teams::Open, {}, [this](quint32 state) {
        // The state isn't stored in this case either, since OpenCame is passed over as a whole.
        if (!Opens(state)) OpenCame(state); // the window itself doesn't open for that
    });
}

void TProcessorTopTeam::RequestOpen() { FQuestions.Ask(Teams::Open, {}, Reader<&T::OpenCame>()); }

void TProcessorTopTeam::ShowIcon(bool open) {
    // Both conditions count, so a handler that learns of no plays left can switch the icon off
    // whatever the state is.
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_TopTeam, open && Data().RestPlayCount > 0);
}

void TProcessorTopTeam::OpenCame(quint32 state) {
    using D = TTopTeamData;
    if (state == D::STATE_NotForPlayer) return EffectGenerateText(STRING_FunctionNoOpen);
    if (Opens(state)) {
        // An answer that comes late no longer opens the window over what the player is doing by
        // now, but its state is still stored below.
        if (!FQuestions.Late()) Open<TProcessorTopTeam>();
    } else if (state == D::STATE_Open || state == D::STATE_Closed) {
        ShowIcon(state == D::STATE_Open);
        // Compared with the state stored last, so a repeated note only refreshes the icon and
        // leaves the window and the room alone.
        if (state != Data().FunctionIsOpen) {
            if (Visible()) ProcessorClose();
            if (!InRoom()) return;
            OnCloseBattleRoomUI.Tell();
        }
    }
    Data().FunctionIsOpen = state;
}

// The first question after mounting; PlayCountCame decides from the answer which panel follows.
// MemberGone calls it too, to refresh the count after leaving a room.
void TProcessorTopTeam::AskServer() { FQuestions.Ask(Teams::PlayCount, {}, Reader<&T::PlayCountCame>()); }

void TProcessorTopTeam::PlayCountCame(quint32 count) {
    Data().RestPlayCount = count;
    if (count == 0) ShowIcon(false);
    // The count is worth keeping without a skin, but the steps below need the panels.
    if (!FClip) return;
    if (Data().IsHallOpen()) {
        // Set before asking, because HallEntered reads it to tell an entry from a leave.
        Data().IsStayHall = 1;
        RequestHall(true);
    } else if (Data().IsHallClosed()) {
        FProcessorWindowTopTeamRoonList->SetVisible(false);
        FProcessorWindowTopTeam->SetVisible(true);
        FProcessorWindowTopTeam->Update();
    }
}

// --- The hall

void TProcessorTopTeam::RequestHall(bool in) {
    // One question serves both directions, and its answer doesn't say which it was. HallEntered
    // goes by IsStayHall, so set that flag before calling this.
    FQuestions.Ask(Teams::InHall, in, [this] { HallEntered(); });
}

void TProcessorTopTeam::HallEntered() {
    if (Data().IsStayHall == 0) return;
    FQuestions.Ask(Teams::HallRooms, {}, Reader<&T::RoomsCame>());
    FQuestions.Ask(Teams::HallPlayers, {}, Reader<&T::HallPlayersCame>());
}

void TProcessorTopTeam::RoomsCame(const Teams::TRooms& rooms) {
    Data().TopTeamRooms.Rooms = rooms.Rooms;
    // A list that arrives once the player is in a room is stored, but must not bring the hall up
    // over it.
    if (FClip && !InRoom()) FProcessorWindowTopTeamRoonList->SetVisible(true);
    UpdateHall();
}

void TProcessorTopTeam::RoomsChanged(const Teams::TRooms& rooms) {
    auto& known = Data().TopTeamRooms.Rooms;
    // The note holds only the rooms that changed. With rooms 3 and 5 known, a note of 5 and 8
    // replaces 5 in its place and appends 8, giving 3, 5, 8.
    for (const TTopTeamRoom& room : rooms.Rooms) {
        const auto place = std::ranges::find(known, room.RoomID, &TTopTeamRoom::RoomID);
        if (place != known.end()) *place = room;
        else known += room;
    }
    UpdateHall();
}

void TProcessorTopTeam::RoomGone(quint32 room) {
    Data().TopTeamRooms.DeleteTopTeamRoomByRoomID(room);
    UpdateHall();
}

void TProcessorTopTeam::HallPlayersCame(const THallPlayers& players) {
    Data().HallPlayers = players;
    UpdateHall();
}

void TProcessorTopTeam::HallPlayerChanged(const Teams::THallChange& change) {
    THallPlayers& players = Data().HallPlayers;
    const quint32 identifier0 = change.Player.Identifier0, identifier1 = change.Player.Identifier1;
    // Kind 0 means that a player came, any other value that he left. One who is already listed
    // isn't added twice, and the panel then needs no update.
    if (change.Kind != 0) players.Delete(identifier0, identifier1);
    else if (players.GetHallPlayerByIdentifier(identifier0, identifier1)) return;
    else players.Add(change.Player);
    UpdateHall();
}

void TProcessorTopTeam::RequestTop() { FQuestions.Ask(Teams::Ranking, {}, Reader<&T::RankingCame>()); }

void TProcessorTopTeam::RankingCame(const Teams::TRanking& ranking) {
    Data().TopTeamRanks = ranking.Ranks;
    Data().MyRank = ranking.MyRank;
    OnUpdateTop.Tell();
}

void TProcessorTopTeam::ShowRanking(const Teams::TRanking& ranking) {
    // The answer may come after the window was closed or a room was entered; the ranking is then
    // already stored by RankingCame, and just not shown.
    if (!FClip || !Visible() || InRoom()) return;
    TLadderRanking shown{.Title = STRING_Ranking, .Value = CAPTION_Score, .OwnRank = qint32(ranking.MyRank)};
    for (const TTopTeamRank& rank : ranking.Ranks.Ranks)
        shown.Places += {qint32(rank.Rank), rank.Name, rank.ServerName, QString::number(rank.Score)};
    FProcessorWindowNinjaRank->Open(shown);
}

// --- Into the room and out of it

void TProcessorTopTeam::Join(const Teams::TJoinRequest& request) {
    FQuestions.Ask(Teams::JoinRoom, request, Reader<&T::Joined>());
}

void TProcessorTopTeam::Joined(quint32 room) {
    // Joining gives only the room's number. The lobby enters after RoomCame has the details.
    EffectGenerateText(STRING_JoinExccess);
    RequestRoom(room);
}

void TProcessorTopTeam::RequestRoom(quint32 room) { FQuestions.Ask(Teams::Room, room, Reader<&T::RoomCame>()); }

void TProcessorTopTeam::RoomCame(const Teams::TRoomDetail& room) {
    TTopTeamRoomDetailInfo& info = Data().TopTeamRoomDetailInfo;
    // The whole record is replaced, so players who have left vanish with it and the seats are
    // filled afresh from the members sent.
    info = {room.RoomID,      room.ServerName,    room.Password,        room.CurrentSequentWins,
            room.TodayScores, room.SequentScores, room.TodayNinjaPoint, room.TotalNinjaPoint};
    for (qsizetype i = 0; i < room.Members.size(); ++i) {
        room.Members[i]->Complete();
        // The seat is the member's index in the message, counted from 0. PlacesChanged may later
        // move him by PositionIndex.
        info.RoomPlayers.Seat(qint32(i), room.Members[i]);
    }
    // Told only after the details and seats are filled, since listeners read them from the shared
    // data.
    OnEnterPlayerRoom.Tell();
    RequestHall(false);
}

void TProcessorTopTeam::MemberGone(const TFriendKey& player) {
    TTopTeamRoomDetailInfo& room = Data().TopTeamRoomDetailInfo;
    room.RoomPlayers.DeleteRoomPlayerByIdentifier(player.Identifier0, player.Identifier1);
    const auto self = SLogicsCore->Character();
    // When someone else leaves, the room is fetched again as a whole, so that the remaining
    // members come as the server has them.
    if (player.Identifier0 != self->Identifier0() || player.Identifier1 != self->Identifier1())
        return RequestRoom(room.RoomID);
    // Room 0 marks that there is no room; GoesOn and RequestScores stop on it. It is cleared
    // before OnExitRoom is told, so listeners don't find the old number.
    room.RoomID = 0;
    if (InRoom()) EffectGenerateText(STRING_PutOut); // else he has left himself
    FProcessorWindowNinjaPointMall->Unmount();       // he had opened it there
    AskServer();
    OnExitRoom.Tell();
}

// The room itself stays as it is: a search may run.
void TProcessorTopTeam::RequestScores() {
    RequestTop();
    TTopTeamRoomDetailInfo& room = Data().TopTeamRoomDetailInfo;
    if (room.RoomID == 0) return;
    // Has its own reader instead of RoomCame, which would seat the players anew and tell the lobby
    // to enter once more. Only the two values of today are taken over. The reference stays usable
    // because it points into the shared data, not to a local.
    FQuestions.Ask(Teams::Room, room.RoomID, [this, &room](const Teams::TRoomDetail& now) {
        room.TodayScores = now.TodayScores;
        room.TodayNinjaPoint = now.TodayNinjaPoint;
        OnUpdateTop.Tell();
    });
}

void TProcessorTopTeam::RequestRoomData(quint32 room) {
    // While the hall isn't closed, ranking and room are fetched anew. Once it is closed there is
    // nothing to return to, so the window and the room are closed instead.
    if (!Data().IsHallClosed()) {
        RequestTop();
        return RequestRoom(room);
    }
    if (Visible()) ProcessorClose();
    if (InRoom()) OnCloseBattleRoomUI.Tell();
}

void TProcessorTopTeam::RequestLeave() {
    FProcessorWindowNinjaPointMall->Unmount(); // also while it is still being opened
    // The answer itself changes nothing. The exit is carried out in MemberGone, when the note
    // names the player himself.
    FQuestions.Ask(Teams::LeaveRoom, {}, [] {});
}

// --- The room

void TProcessorTopTeam::RequestPassword(const QString& password) {
    FQuestions.Ask(Teams::SetPassword, password, Reader<&T::PasswordChanged>());
}

void TProcessorTopTeam::PasswordChanged(const QString& password) {
    Data().TopTeamRoomDetailInfo.Password = password;
    OnUpdateRoomData.Tell();
}

void TProcessorTopTeam::RequestCaptain(const TFriendKey& player) {
    FQuestions.Ask(Teams::SetCaptain, player, Reader<&T::CaptainChanged>());
}
// The answer comes to the same handler as the requests of others, and CaptaincyAsked drops the one
// that names the player himself.
void TProcessorTopTeam::RequestCaptaincy() { FQuestions.Ask(Teams::ApplyCaptain, {}, Reader<&T::CaptaincyAsked>()); }
void TProcessorTopTeam::RequestApproval(const TFriendKey& player, bool approved) {
    using N = Teams::TMemberNote;
    FQuestions.Ask(Teams::Approve, {player, approved ? N::DECISION_Approve : N::DECISION_Refuse},
                   Reader<&T::Approved>());
}

// A new captain is ready. The others think again.
void TProcessorTopTeam::SetCaptain(const TFriendKey& player) {
    Data().IsAutoStartSign = false;
    // One comparison sets both flags for each member, so the captain is always ready and nobody
    // else stays ready. If the key matches no one in the room, all are left without either.
    for (TRoomPlayer* member : Data().TopTeamRoomDetailInfo.RoomPlayers.Occupants())
        member->IsCaptaian = member->IsReady =
            member->Identifier0() == player.Identifier0 && member->Identifier1() == player.Identifier1;
}

void TProcessorTopTeam::CaptainChanged(const TFriendKey& player) {
    SetCaptain(player);
    OnUpdateRoomData.Tell();
}

void TProcessorTopTeam::CaptaincyAsked(const TFriendKey& player) {
    const auto self = SLogicsCore->Character();
    // Only another player's request is told on, as the player can't be asked to approve his own.
    if (player.Identifier0 != self->Identifier0() || player.Identifier1 != self->Identifier1())
        OnApplyCaptain.Tell(player);
}

void TProcessorTopTeam::Approved(const Teams::TMemberNote& decision) {
    // A refusal leaves captain and readiness untouched. The note can be passed as a key because it
    // carries the identifiers of the player it is about.
    if (decision.Value == Teams::TMemberNote::DECISION_Approve) SetCaptain(decision);
}

void TProcessorTopTeam::RequestPutOut(const TFriendKey& player) {
    // Nothing is removed here. The player leaves the list when MemberGone is told of him.
    FQuestions.Ask(Teams::PutOut, player, [] {});
}
void TProcessorTopTeam::RequestReady(bool ready) {
    // The flag isn't set in advance: ReadyChanged sets it when the server reports it, for the
    // player as for the others.
    FQuestions.Ask(Teams::ChangeReady, ready, [] {});
}

void TProcessorTopTeam::ReadyChanged(const Teams::TMemberNote& ready) {
    const auto member =
        Data().TopTeamRoomDetailInfo.RoomPlayers.GetRoomPlayerByIdentifier(ready.Identifier0, ready.Identifier1);
    // The member may have left before the note came; then there is nothing to set.
    if (member) member->IsReady = ready.Value;
    OnUpdateRoomData.Tell();
}

void TProcessorTopTeam::RequestMatch(bool on) {
    FQuestions.Ask(on ? Teams::Match : Teams::CancelMatch, {}, [=, this] { MatchChanged(on); });
}

void TProcessorTopTeam::MatchChanged(quint32 status) {
    // 1 while the server looks for a team, 0 otherwise. The event is the same for both, so
    // listeners must read the status.
    Data().MatchStatus = status;
    OnMatchSuccess.Tell();
}

void TProcessorTopTeam::RequestExchange(quint32 place) {
    // Swaps a place with the one after it: for place 1 the question names 1 and 2. The caller must
    // not pass the last place.
    FQuestions.Ask(Teams::Embattle, {place, place + 1}, Reader<&T::PlacesChanged>());
}

void TProcessorTopTeam::PlacesChanged(const Teams::TPlaces& places) {
    const TRoomPlayers& players = Data().TopTeamRoomDetailInfo.RoomPlayers;
    // Places in the message count from 1 and PositionIndex from 0, so place 3 becomes index 2.
    // Members not found in the room are skipped.
    for (const Teams::TMemberNote& place : places.Places)
        if (const auto member = players.GetRoomPlayerByIdentifier(place.Identifier0, place.Identifier1))
            member->PositionIndex = qint32(place.Value) - 1;
    OnUpdateRoomData.Tell();
}

// --- Invitations

void TProcessorTopTeam::RequestInviteList() { FQuestions.Ask(Teams::InviteList, {}, Reader<&T::InvitationsCame>()); }

void TProcessorTopTeam::InvitationsCame(const Teams::TInvitations& invitations) {
    Data().InviteList = invitations.Players;
    Data().RapidInviteTime = invitations.RapidInviteTime;
    Data().WorldInviteTime = invitations.WorldInviteTime;
    OnUpdateInviteList.Tell();
}

void TProcessorTopTeam::RequestInvite(const TFriendKey& player) {
    FQuestions.Ask(Teams::Invite, player, [this] { EffectGenerateText(STRING_Invited); });
}
void TProcessorTopTeam::RequestRapidInvite(const TFriendKey& player) {
    FQuestions.Ask(Teams::RapidInvite, player, [this](quint32 time) {
        // The time comes with the answer and replaces the one from the invite list, so the list
        // needn't be fetched again after an invitation.
        Data().RapidInviteTime = time;
        EffectGenerateText(STRING_Invited);
    });
}
void TProcessorTopTeam::RequestWorldInvite() {
    FQuestions.Ask(Teams::WorldInvite, {}, [this](quint32 time) {
        Data().WorldInviteTime = time;
        EffectGenerateText(STRING_Invited);
    });
}

// --- The battle

void TProcessorTopTeam::PacketPerform_BattleInit(TPacket& packet) {
    FProcessorWindowNinjaPointMall->Unmount(); // its points will be others
    // Comes before the callback, so the lobby has begun the battle by the time the packet's data
    // is handed on.
    if (const auto lobby = Feature<TProcessorLobby>()) lobby->ProcessorLobbyOnInitBattle(true, 1);
    // The callback may be unset, and then the data is dropped.
    if (OnSetTopTeamBattleType) OnSetTopTeamBattleType(packet.Data());
}

void TProcessorTopTeam::PacketPerform_BattleInfo(TPacket& packet) {
    if (OnSetTopTeamBattleInfor) OnSetTopTeamBattleInfor(packet.Data());
}

void TProcessorTopTeam::PacketPerform_BattleReward(TPacket& packet) {
    if (OnSetTopTeamBattleReward) OnSetTopTeamBattleReward(packet.Data());
    // Stays set until GoesOn clears it on the way back from the battle.
    Data().IsInBattle = true;
    // The test keeps the count from falling below zero, which matters because ShowIcon takes any
    // positive count as plays left.
    if (Data().RestPlayCount > 0) --Data().RestPlayCount;
}

// --- The shop

void TProcessorTopTeam::InitPvpMallInfo() {
    TInventorySamples& samples = Data().InventorySamples;
    // Emptied first, so that filling the list again doesn't offer everything twice.
    samples.Clear();
    for (const TPvpMall* row : AllRows<TPvpMall>()) {
        const auto sample = Create<TInventorySample>();
        sample->Indentifier = quint32(row->Identifier());
        sample->Name = row->Name;
        sample->MajorType = quint32(row->MajorType);
        sample->TemplateID = quint32(row->Itemid);
        sample->Integration = row->Integration;
        sample->UnlockLevel = row->Level;
        sample->IsVip = row->Isvip;
        sample->Amount = row->Amount;
        sample->Page = row->Page;
        sample->BuyTimes = row->Times;
        samples.Add(sample);
    }
}

void TProcessorTopTeam::ShowNinjaPointMall() {
    // The shop opens below without waiting for this answer. It shows the points known so far, and
    // PointsCame refreshes them when the new number arrives.
    FQuestions.Ask(Teams::Points, {}, Reader<&T::PointsCame>());
    TPointMallGoods goods{.Title = STRING_Mall, .Points = STRING_Points};
    // Only reads the samples that InitPvpMallInfo has filled; before that call the shop has no
    // offers.
    for (const TInventorySample* sample : Data().InventorySamples)
        goods.Offers +=
            {sample->Indentifier, sample->TemplateID, quint32(sample->Amount), quint32(sample->Integration)};
    // Reads the shared value at each call, so the shop follows later changes instead of keeping
    // the number from its opening.
    goods.OnQueryPoints = [] { return Data().NinjaPoint; };
    goods.OnMallBuy = [this](quint32 offer, quint32 count) {
        // The shop gives the offer first, the question takes the count first: buying 3 of offer 12
        // sends 3, 12.
        FQuestions.Once(Teams::Charge, {count, offer}, Reader<&T::Charged>());
    };
    FProcessorWindowNinjaPointMall->Open(goods);
}

void TProcessorTopTeam::PointsCame(quint32 points) {
    Data().NinjaPoint = points;
    // The window exists since Construct, so this can be called whether or not the shop is open.
    FProcessorWindowNinjaPointMall->UpdateNinjaPointUI();
}

void TProcessorTopTeam::Charged(const Teams::TCharged& charged) {
    EffectGenerateText(STRING_ChargeSuccess);
    // The answer carries the points left after the purchase, not the price, so they replace the
    // old number without any subtraction.
    PointsCame(charged.NinjaPoint);
    Data().TopTeamRoomDetailInfo.TotalNinjaPoint = charged.NinjaPoint; // the room shows it, too
    OnUpdateTop.Tell();
}
