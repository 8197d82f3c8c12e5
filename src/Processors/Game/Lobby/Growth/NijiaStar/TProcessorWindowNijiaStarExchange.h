/*
 * Declares the exchange window, which reports a valid pair through ExchangeOnClick and is
 * refreshed by Update.
 */
#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// Two heroes who exchange their stars.
class TProcessorWindowNijiaStarExchange : public TProcessorSubWindow {
public:
    std::function<void(Ptr<THero> first, Ptr<THero> second)> ExchangeOnClick;

    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void Update();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnExchange();

    // Created in SkinDispatch; the first list gives the first hero of the pair.
    Ref<TUIHeroList> FHeros[2];
};
