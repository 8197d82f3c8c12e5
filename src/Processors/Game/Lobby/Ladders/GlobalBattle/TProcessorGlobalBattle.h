#pragma once

#include "Components/Standard/TUIHero.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIAskWatch.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Ladders/GlobalBattle/GlobalBattlePackets.h"

// The global battle. The player signs up and asks for a match, and the server finds him an opponent on any of the
// servers. Victories bring score, and with it a place and its reward.
class TProcessorGlobalBattle : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static TGlobalBattle& Battle();
    void ShowInfo(const TGlobalBattleInfo& info);
    void RankingCame(const TGlobalBattleRanking& ranking);
    void CheckIcon();
    void ShowRanking();
    void ShowScore();
    void Fight();
    void Fought(qint32 score);

    void ButtonOnApply();
    void ButtonOnStart();
    void ButtonOnRank();
    void ButtonOnHeros();
    void ButtonOnMall();
    void ButtonOnClose();

    bool FScoreKnown = false;   // the server has told the player's score
    QList<TFixedAward> FReward; // for his place
    Ref<TProcessorLadderRank> FRank, FChampions;
    Ref<TProcessorPointMall> FMall;
    Ref<TUIHero> FHero;
    Ref<TUIFightReports> FReports;
    TUIAskWatch FAskWatch;
    Ptr<TextField> FRestPlayCount, FWinCount, FTotalScore, FCurrentRank;
    TUIButton FApply, FStart, FHeros;
};
