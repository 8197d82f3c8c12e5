#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/CityDefend/TCityDefendData.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

// Who of the other side stands at the gate, and can be challenged there.
class TProcessorWindowDoorHeroList : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, const TCityDefendHeros& heros);
    void UpdataDoorHeroList();
    void FightFirst();

    std::function<void(const TCityDefendHero&)> OnFight;
    std::function<void()> OutDoor; // he goes away from it

private:
    void ButtonOutOnClick();

    const TCityDefendHeros* FHeros = nullptr;
    Ref<TUIList> FRows;
    Ptr<TextField> FEmpty;
};
