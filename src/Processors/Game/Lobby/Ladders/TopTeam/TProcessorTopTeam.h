#pragma once

#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TRoomHall.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TopTeamPackets.h"

class TProcessorLadderRank;
class TProcessorPointMall;
class TProcessorWindowTopTeam;
class TProcessorWindowTopTeamRoonList;

// The window of the top teams: the hall with its rooms, or, while that is closed, what it is about; the ranking and the
// shop. It speaks with the server for the room's plate, too, keeps what is said in the model, and hands the battles on
// to the stage, unread.
class TProcessorTopTeam : public TProcessorLobbyWindows, public TRoomHall {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    TProcessorTopTeam();
    ~TProcessorTopTeam() override;
    void Unmount() override;
    void LogicsPerform() override;
    void EnterBattleRoomUIReq(quint32 room) override;
    void LevelUpOpenIconRequest(); // at the level of the top teams the server says whether they are open
    bool GoesOn();                 // after a battle he stays in the room, and may fight on
    void InitPvpMallInfo();        // what the shop has, once the tables are there
    void ShowNinjaPointMall();

    // What happens to the player's room.
    News<> OnEnterPlayerRoom, OnExitRoom, OnCloseBattleRoomUI, OnUpdateRoomData, OnUpdateTop, OnMatchSuccess,
        OnUpdateInviteList;
    News<TFriendKey> OnApplyCaptain;

    // A battle: both teams, each duel, and the result. They read the bodies at once.
    std::function<void(ByteBuffer&body)> OnSetTopTeamBattleType, OnSetTopTeamBattleInfor, OnSetTopTeamBattleReward;

    // What the room asks for.
    void RequestScores(); // of the room, and its place
    void RequestReady(bool ready);
    void RequestMatch(bool on);
    bool MatchWaits() const { return FQuestions.Waits(Teams::Match) || FQuestions.Waits(Teams::CancelMatch); }
    void RequestExchange(quint32 place); // with the next one
    void RequestLeave();
    void RequestPassword(const QString& password);
    void RequestCaptain(const TFriendKey& player);
    void RequestCaptaincy(); // for the player himself
    void RequestApproval(const TFriendKey& player, bool approved);
    void RequestPutOut(const TFriendKey& player);
    void RequestInviteList();
    void RequestInvite(const TFriendKey& player);
    void RequestRapidInvite(const TFriendKey& player);
    void RequestWorldInvite();

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    using T = TProcessorTopTeam;
    template <auto Method> auto Reader() {
        return [this](const auto& answer) { (this->*Method)(answer); };
    }
    static TTopTeamData& Data();
    static bool InRoom();

    void RequestOpen();
    void RequestRoomData(quint32 room);
    void RequestHall(bool in);
    void RequestRoom(quint32 room);
    void RequestTop();
    void Join(const Teams::TJoinRequest& request);
    void ClosePanels();
    void UpdateHall();
    void ShowIcon(bool open);

    void OpenCame(quint32 state);
    void PlayCountCame(quint32 count);
    void HallEntered();
    void RoomsCame(const Teams::TRooms& rooms);
    void RoomsChanged(const Teams::TRooms& rooms);
    void RoomGone(quint32 room);
    void HallPlayersCame(const THallPlayers& players);
    void HallPlayerChanged(const Teams::THallChange& change);
    void Joined(quint32 room);
    void RoomCame(const Teams::TRoomDetail& room);
    void MemberGone(const TFriendKey& player);
    void RankingCame(const Teams::TRanking& ranking);
    void ShowRanking(const Teams::TRanking& ranking);

    void PasswordChanged(const QString& password);
    void SetCaptain(const TFriendKey& player);
    void CaptainChanged(const TFriendKey& player);
    void CaptaincyAsked(const TFriendKey& player);
    void Approved(const Teams::TMemberNote& decision);
    void ReadyChanged(const Teams::TMemberNote& ready);
    void MatchChanged(quint32 status);
    void PlacesChanged(const Teams::TPlaces& places);
    void InvitationsCame(const Teams::TInvitations& invitations);
    void Charged(const Teams::TCharged& charged);
    void PointsCame(quint32 points);
    void PacketPerform_BattleInit(TPacket& packet);
    void PacketPerform_BattleInfo(TPacket& packet);
    void PacketPerform_BattleReward(TPacket& packet);

    Ref<TProcessorWindowTopTeam> FProcessorWindowTopTeam;
    Ref<TProcessorWindowTopTeamRoonList> FProcessorWindowTopTeamRoonList;
    Ref<TProcessorLadderRank> FProcessorWindowNinjaRank;
    Ref<TProcessorPointMall> FProcessorWindowNinjaPointMall;
};
