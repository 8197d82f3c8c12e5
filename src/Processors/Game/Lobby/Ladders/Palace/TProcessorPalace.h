/*
 * Declares a lobby screen that holds widgets but no palace data of its own: Palace() gives the
 * model's, the packet handlers fill it, and the Update methods draw from it. Whoever wants the
 * player to enter calls PalaceEnterReq and leaves the opening to the answer.
 */
#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"
#include "Logics/Palace/TPalaceData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"

// The palace, where players of all servers challenge each other for its ranks. The server says who may enter it; the
// others are told what it is.
class TProcessorPalace : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    // The comma sends the request first and then returns false, so the shortcut itself opens
    // nothing; PacketPerform_EnterRet does so once the server agrees.
    bool ShortcutOpens(Object* /*context*/) override { return PalaceEnterReq(), false; }
    // The server is asked again after a battle, since the palace may have closed to the player
    // meanwhile.
    void BattleEnd(const TBattleResult& /*result*/) override { PalaceEnterReq(); }

    void PalaceEnterReq();
    void PalaceRankingsReq();

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static constexpr int CAPACITY_Figures = 5;

    static TPalaceData& Palace();
    QList<TTargetFighter*> Opponents() const; // the best, and those before the player
    void Update();
    void UpdateBaseInfo();
    void UpdateRoleRanking();
    void UpdatePalaceReport();
    void UpdateCDTime();
    void UpdateHeroInfo();
    void Leave();

    void ButtonOnAddTimes();
    void ButtonOnClearCD();
    void ButtonOnCloseInfo() { FInfo->SetVisible(false); }

    void PacketPerform_EnterRet(TPacket& packet);
    void PacketPerform_UserRecordRet(TPacket& packet);
    void PacketPerform_AllFightersRet(TPacket& packet);
    void PacketPerform_FightRet(TPacket& packet);
    void PacketPerform_ReportListRet(TPacket& packet);
    void PacketPerform_AddFightTimesRet(TPacket& packet);
    void PacketPerform_ClearCDRet(TPacket& packet);
    void PacketPerform_RankChartRet(TPacket& packet);
    void PacketPerform_ObserveRet(TPacket& packet);
    void PacketPerform_FightReportUpdate(TPacket& packet);
    void PacketPerform_StatusNotify(TPacket& packet);
    void PacketPerform_SelfRankRet(TPacket& packet);

    Ref<TUIList> FFighters;
    Ref<TUIFightReports> FTop3Reports, FCommonReports;
    Ref<TUIHero> FFigures[CAPACITY_Figures]; // of the one looked at
    // Set by SkinDispatch. An answer can come before that, which is why PacketPerform_ObserveRet
    // tests it.
    Ptr<TimelineClip> FInfo;
    Ptr<TextField> FYestodayRank, FCurrentRank, FPower, FTimes, FWait;
    TUIButton FClearCD;
};
