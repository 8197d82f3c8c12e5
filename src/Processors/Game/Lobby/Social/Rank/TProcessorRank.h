#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Social/Rank/RankPackets.h"

// The rankings of the players of all servers. Whoever is in them can be looked at, and fought for sport a few times a
// day.
class TProcessorRank : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_MC_Tabs = 5;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void ShowRank(const TCrossRanks& ranks);
    void Fight(const TCrossPlayer& player);

    Ref<TUITab> FTab;
    Ptr<TimelineClip> FWheels[CAPACITY_MC_Tabs];
    Ref<TUIList> FPlayers;
    Ptr<TextField> FOwnRank;
    qint32 FQiecuoTms = 0; // fights of today
};
