#pragma once

#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/GroupBattlePackets.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TRoomHall.h"

class TProcessorWindowNijiaBattle;

// The league's window: the hall with its rooms. It speaks with the server for the room's plate, too, keeps what is said
// in the model, and hands the battles on to the stage, unread.
class TProcessorGroupBattle : public TProcessorLobbyWindows, public TRoomHall {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    TProcessorGroupBattle();
    ~TProcessorGroupBattle() override;
    void Unmount() override;
    void LogicsPerform() override;
    void EnterBattleRoomUIReq(quint32 room) override;
    static bool GoesOn();   // after a battle he stays in the room, and may fight on
    void UpdateFreeCount(); // the privilege knows of battles that can be bought

    // What happens to the player's room.
    News<> OnEnterPlayerRoom, OnReturnHall, OnUpdataRoom, OnCloseBattleSelect, OnUpdateInviteShadows, OnEnterReady;
    News<bool> OnResetRoomAutoOnMatching; // true: even if no countdown runs

    // A battle: who fights, each wave, and the result. They read the bodies at once.
    std::function<void(ByteBuffer&body)> OnSetGroupBattleType, OnSetGroupBattleInfor, OnSetGroupBattleReward;

    // What the room asks for.
    void RequestOperation(qint32 operation, quint32 seat, quint32 target);
    void RequestMission(quint32 mission);
    void RequestPassword(const QString& password);
    void RequestReadyTime(bool on);
    void RequestStartGame();
    void RequestStartFight();
    void RequestShadows();
    void RequestInvite(const TFriendKey& player);
    void RequestInviteAll();

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    using T = TProcessorGroupBattle;
    template <auto Method> auto Reader() {
        return [this](const auto& answer) { (this->*Method)(answer); };
    }
    static TGroupBattleData& Data();
    static TRoomDetailInfo& Room() { return Data().RoomDetailInfo; }

    void RequestEntry(quint32 room = 0); // then into that room, which a link has named
    void Entered(quint32 room);
    void Join(quint32 room, const QString& password);
    void ButtonOnClose();
    void ButtonOnBuy();

    void RoomsChanged(const League::TRoomChanges& changes);
    void RoomCame(const League::TRoomDetail& room);
    void MembersCame(const League::TMembers& members);
    void Operated(const League::TOperation& done);
    void MissionChanged(const League::TMissionChange& change);
    void PasswordChanged(const QString& password);
    void ReadyTimeChanged(quint32 status);
    void GameStarted();
    void InformationCame(const League::TInformation& information);
    void FriendsCame(const League::TFriends& friends);
    void UserAuthorized(const League::TAuthorization& authorization);
    void GuildAuthorized(quint8 status);
    void ShadowsCame(const TInviteShadows& players);
    void Invited(const League::TInvited& player);
    void PacketPerform_BattleUsers(TPacket& packet);
    void PacketPerform_BattleProcess(TPacket& packet);
    void PacketPerform_BattleResult(TPacket& packet);

    Ref<TProcessorWindowNijiaBattle> FProcessorWindowNijiaBattle;
};
