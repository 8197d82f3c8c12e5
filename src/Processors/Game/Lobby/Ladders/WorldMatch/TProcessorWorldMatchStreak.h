#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"

// The gifts for victories in a row in the world match, two for each streak. The plate's button glows while one waits.
class TProcessorWorldMatchStreak : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void TakeGifts(const QList<TWorldMatchStreak>& gifts);
    void GiftTaken(const TWorldMatchGift& taken);
    void ShowGifts();
    void TellWhetherOneWaits() const;

    QList<TWorldMatchStreak> FGifts;
    Ref<TUIList> FList;
};
