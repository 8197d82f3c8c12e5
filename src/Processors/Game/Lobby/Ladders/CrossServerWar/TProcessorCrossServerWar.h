/*
 * Declares the plate that carries the war and keeps its data. Rankings, reports and toast records
 * are held here as members, while the player's record and the opponents live in SLogicsCore. The
 * windows call the public requests and read the two const lists; replies come back to the private
 * packet routines, which update the data first and the screens afterwards. The windows find this
 * object through Feature and test for null, so they do without it if it is missing.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/CrossServerWar/TChallengePlayers.h"
#include "Logics/CrossServerWar/TEliteRecord.h"
#include "Logics/CrossServerWar/TIntegralRankings.h"
#include "Logics/CrossServerWar/TReports.h"
#include "Logics/CrossServerWar/TToastRecord.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIAskWatch.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/CrossServerWarPackets.h"

// The war of the servers. Who has signed up fights opponents on two ladders, for score and tokens. It speaks to the
// server for the windows beside it, too.
class TProcessorCrossServerWar : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    // Besides the base's work, this is the clock of the automatic fights.
    void LogicsPerform() override;
    // False keeps the plate shut; the explanation may have been opened in its stead.
    bool ShortcutOpens(Object* context) override;
    void BattleEnd(const TBattleResult& result) override;

    // For the windows.
    void Apply();
    void Toast(const TGSPVP_DailyAward& row);
    // The windows pass the identifier of a TGSPVP_GemExchange row as the offer, for items and
    // heroes alike.
    void ItemExchange(quint32 offer, quint32 count) { Exchange(CONST_CROSSSERVERWAR::EXCHANGE_Soul, offer, count); }
    // Here the offer is a row of TGSPVP_CreditExchange.
    void TokenExchange(quint32 offer, quint32 count) { Exchange(CONST_CROSSSERVERWAR::EXCHANGE_Token, offer, count); }
    void RankingsReq();
    void ToastReq();
    void EliteRecordReq();
    // A reference to the member, whose contents change with the next answer or with ClearRankings;
    // copy what has to last.
    const TIntegralRankings& IntegralRankings() const { return FIntegralRankings; }
    const TToastRecords& ToastRecords() const { return FToastRecords; }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    // Static because it needs nothing of the plate.
    static TEliteRecord& Record();
    TChallengePlayers& Players() const; // of the ladder that shows
    void ShowWindow(quint32 window);
    void Exchange(quint8 kind, quint32 offer, quint32 count);
    void ClearRankings();
    void Leave();

    void UpdateEliteRecord();
    void UpdatePlayers();
    void UpdateReport();
    void UpdateLadder();

    void Challenge(TChallengePlayer& player);
    void Fight(quint32 ladder, quint32 target);
    void Fought(const TEliteFought& fought);
    void FightNext(); // by itself

    void ButtonOnRank();
    void ButtonOnCheers();
    void ButtonOnSouls() { ShowWindow(CONST_CROSSSERVERWAR::TYPE_SoulExchange); }
    void ButtonOnTokens() { ShowWindow(CONST_CROSSSERVERWAR::TYPE_TokenExchange); }
    void ButtonOnAddTimes();
    void ButtonOnAuto();
    void ButtonOnOpenSkip();
    void ButtonOnLadder();
    void ButtonOnCloseLadder() { FLadder->SetVisible(false); }

    void PacketPerform_EliteScoreChartRet(TPacket& packet);
    void PacketPerform_EliteTargetChartRet(TPacket& packet);
    void PacketPerform_EliteRecRet(TPacket& packet);
    void PacketPerform_EntrantStatus(TPacket& packet);
    void PacketPerform_ToastRecordRet(TPacket& packet);
    void PacketPerform_SeasonStatusRet(TPacket& packet);
    void PacketPerform_FightReportListRet(TPacket& packet);
    void PacketPerform_FightReportUpdate(TPacket& packet);

    TIntegralRankings FIntegralRankings;
    // The oldest comes first; UpdateReport turns the order round for the screen.
    TCrossServerReports FCrossServerReports;
    TToastRecords FToastRecords;
    quint32 FGetScore = 0, FGetTokenCount = 0; // in the last fight, until he has been told
    qint32 FAutoTick = 0;                      // when the next fight begins by itself
    // Set by BattleEnd after a victory and cleared by FightNext, Challenge, ButtonOnAuto and
    // MountPerform. FAutoTick means something only while this is true.
    bool FAutoWaits = false;

    // From here on the members are filled by SkinDispatch, so methods that packets can reach test
    // FClip before they touch them.
    Ref<TUITab> FTab;
    Ref<TUIList> FPlayers, FRewards;
    Ref<TUIFightReports> FReports;
    TUIAskWatch FAskWatch;
    Ptr<TimelineClip> FLocked, FLadder;
    Ptr<TextField> FRankToday, FRankYestoday, FScore, FPower, FTokens, FSouls, FTimes;
    TUIButton FApply, FAuto;
};
