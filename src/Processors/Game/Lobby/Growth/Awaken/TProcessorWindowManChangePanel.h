#pragma once

#include "Components/Standard/TUIShowItem.h"
#include "Logics/Awaken/AwakenLogicDate.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Growth/Awaken/TUIAwakenCells.h"

// The exchanges: fragments for items of the backpack. Beside them lies what the player has.
class TProcessorWindowManChangePanel : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);

    std::function<void(qint32 kind)> OnExchange; // 0 to 2

    void UpdateView();

private:
    struct TCard {
        Ref<TUIAwakenCells> Price;
        Ref<TUIShowItem> Gain;
        Ptr<TextField> Exchanged;
        TUIButton Exchange;
    };
    void ExchangeOnClick(const Event& event);

    std::array<TCard, AwakenLogicDate::THREE> FCards;
    Ref<TUIAwakenCells> FBag;
};
