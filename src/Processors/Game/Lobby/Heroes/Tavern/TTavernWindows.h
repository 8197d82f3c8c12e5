#pragma once

#include "Logics/DatebaseVO/VO/TavernRows.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

class TUISlot;
class TOverlayers;

// Buys cards of experience for souls.
class TProcessorWindowChangeCard : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);
    std::function<void(const TExchangeExpCard& card, quint32 count)> OnBuy;
    void SetChangeCardData(); // the first card

private:
    Ptr<TExchangeExpCard> GetExchangeExpCard() const;
    void Update();
    void ButtonOnCard(const Event& event);
    void ButtonOnCount(const Event& event);
    void ButtonOnBuy();

    TUISlot* FSlot = nullptr;
    TUIButton FPrevious, FNext, FLess, FMore;
    qint32 FCard = 0;
    quint32 FCount = 1;
};

// Turns souls of one kind into another.
class TProcessorWindowChangeSoul : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);
    void Update();

private:
    static constexpr int CAPACITY_Kinds = 3; // each becomes the next better one
    void ButtonOnChange(const Event& event);
    TUIButton FButtons[CAPACITY_Kinds];
    Ptr<TextField> FCount;
};
