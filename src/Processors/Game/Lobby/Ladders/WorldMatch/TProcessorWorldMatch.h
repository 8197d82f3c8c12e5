#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorRivalInfo.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIAskWatch.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/TUIWorldMatchHero.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"

// The world match, the ladder of all servers. Twice a month it is open for some days: the player challenges those who
// stand above him and takes their places. On the last of these days his place brings a reward.
class TProcessorWorldMatch : public TProcessorLobbyPlate {
public:
    static constexpr int CAPACITY_Heros = 5;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    bool ShortcutOpens(Object* /*context*/) override { return IfEnterWorldMatch(); }
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }

    bool IfEnterWorldMatch(); // is it open today? Else the player is told that it isn't
    static bool IfDuringAwardPeriod();
    void UpdateEffectGlowFilter(bool on) { UpdateGlow(FStreakGlow, on); } // a gift for a streak of victories waits

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    static TWorldMatch& Match();
    static Ptr<TGlobalArena> GetGlobalArenaByRanking(quint32 ranking); // what its band is given; there may be none
    static void UpdateGlow(TEffectBaseGlow& glow, bool on);

    void AskRivals();
    void ShowInfo(const TWorldMatchInfo& info);
    void ShowRivals(const TWorldMatchRivals& rivals);
    void ShowRanking(const TWorldMatchRanking& ranking);
    void Challenge(const TWorldMatchPlayerInfo& rival);

    void ButtonOnAddTimes();
    void ButtonOnReward();
    void RewardOnMove();
    void RewardOnOut() { ProcessorTipOnOut(); }
    void ButtonOnRanking();
    void ButtonOnShop();
    void ButtonOnStreak();
    void ButtonOnClose();

    qint32 FAddCount = 0; // challenges bought today
    QList<quint32> FAddCosts;

    Ref<TProcessorLadderRank> FRank;
    Ref<TProcessorPointMall> FMall;
    Ref<TProcessorRivalInfo> FHeroInfo;
    std::vector<Ref<TUIWorldMatchHero>> FRivals;
    Ref<TUIFightReports> FReports;
    TUIAskWatch FAskWatch;
    TEffectBaseGlow FStreakGlow, FRewardGlow;
    Ptr<TextField> FCurRanking, FWinCount, FCurTimes;
    Ptr<TimelineClip> FBox, FBoxOpen;
    TUIButton FReward;
};
