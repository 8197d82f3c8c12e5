#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

// Asks for two of the player's heroes: those who swap what they wear, or hand on their experience.
class TProcessorWindowTwoHeros : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    std::function<void(quint32 first, quint32 second)> ExchangeOnClick;
    std::function<void()> OnClose;
    std::function<QString(const THero&)> OnQueryLevel; // what they swap, in place of their levels

    void Open(const THeros& heros); // nobody is chosen
    void Update(const THeros& heros);
    void Close();

private:
    void ListOnChoose();
    void ButtonOnExchange();

    Ref<TUIHeroList> FFirst, FSecond;
    TUIButton FExchange;
};
