#pragma once

#include "Processors/Game/Lobby/City/GlobalBoss/GlobalBossPackets.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Utilities/TTextQueue.h"

// The way in to the bosses of the world: two tracks of chapters, and the ranking of all players.
class TProcessorGlobalBossMain : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

    // The ranking belongs to this window, and shows over the others, too.
    void ShowRank();
    void HideRank() { FRank->Unmount(); }

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void TakeRanking(const TGlobalbossRanking& ranking);
    void UpdateRankings();
    void FetchReward();
    void ButtonOnChapter();
    void ButtonOnChapterNew();

    qint32 FDafubenShield = 0; // 1: the new track is open
    TGlobalbossRanking FRanking;
    Ref<TProcessorLadderRank> FRank;
    TTextQueue FEffectTexts;
};
