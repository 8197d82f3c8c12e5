#pragma once

#include "Logics/Characters/TDigest.h"
#include "Logics/TopTeam/TTopTeamData.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TProcessorRoomPlate.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"

class TProcessorTopTeam;

// A room of the top teams: three players in their places. The captain looks for another team once all are ready; the
// captaincy can be handed over, or asked for.
class TProcessorPlateTopTeamRoomUI : public TProcessorRoomPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    void Follow(TProcessorTopTeam& teams); // hears from then on what happens to the room

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    void UpdateUI() override;

    TRoom Room() const override;
    bool& IsAutoStartSign() const override;
    Ptr<TRoomPlayer> HeadAt(qint32 panel) const override;
    void RequestPassword(const QString& password) override;
    void RequestKick(const TRoomPlayer& player) override;
    void Transfer(TRoomPlayer& player) override;
    void RequestInviteList() override;
    bool Blocked() const override; // the server is looking for a team, or will no longer
    void MCStartOnClick() override;
    void MCExitOnClick() override;
    void AutoStartMatch() override;
    void ProcessorHeroInforOnClick(const Text& command, TRoomPlayer& player) override;

private:
    void UpdateRoomData();
    void UpdateTop();
    void UpdateMatchSuccess();
    void UpdateInviteList();
    void ApplyCaptain(const TFriendKey& player);

    enum TCaptaincy { CAPTAINCY_Transfer, CAPTAINCY_Apply, CAPTAINCY_Approve }; // as FORMAT_Transfer

    static TTopTeamData& Data();
    Ptr<TProcessorTopTeam> Teams() const;
    bool Matching(); // and the player is told so
    void Start();
    void ConstructActivityTimes();
    void UpdateTimes();
    void AskCaptaincy(TCaptaincy question, const TRoomPlayer& player);
    void AnswerCaptaincy(bool agreed);
    void AddFriend(const TRoomPlayer& player);
    void RapidInvite();
    void MCArrowOnClick(const Event& event);
    void MCNinjaPointMallOnClick();

    Ref<TUIWindowConfirmation> FUIWindowCapatainConfirmation;
    TFriendKey FCaptaincyPlayer; // whom it is about
    TCaptaincy FCaptaincy = CAPTAINCY_Transfer;
    std::array<TUIButton, TRoomPlayers::CAPACITY - 1> FMCChangePostionArrows;
    Ptr<TextField> FTF_ServerName, FTF_ActivityEndTime, FTF_WinCount, FTF_TotalScore, FTF_RewardScore,
        FTF_TotayObtainNinjaPoint, FTF_CurrentRank, FTF_CurrentNinjaPoint, FTF_AutoBattle, FTF_Matching;
    Ptr<DisplayContainer> FMC_Mask;
    quint32 FStartTime = 0;           // since when the server looks for a team
    QList<quint32> FActivityEndTimes; // of today, in server time
    quint32 FActivityTimes = 0;       // how long each lasts
};
