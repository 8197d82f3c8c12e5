/*
 * Shows the same heroes in two lists and hands the chosen pair to ExchangeOnClick. Both lists
 * share ListOnChoose, which enables the button only for two different heroes; ButtonOnExchange
 * relies on that and reads both choices without a check.
 */
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTwoHeros.h"

#include "Resources/Constants/CONST_MODULES.h"

void TProcessorWindowTwoHeros::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    FFirst = Create<TUIHeroList>(this, skin.Clip(u"MC_First"_s), CONST_MODULES::MODULE_Heros);
    FSecond = Create<TUIHeroList>(this, skin.Clip(u"MC_Second"_s), CONST_MODULES::MODULE_Heros);
    FFirst->OnChoose = FSecond->OnChoose = Bind<&TProcessorWindowTwoHeros::ListOnChoose>(this);
    // OnQueryLevel is looked up at each call, so it can be set after Construct; without it the
    // plain level shows.
    FFirst->OnQueryLevel = FSecond->OnQueryLevel = [this](const THero& hero) {
        return OnQueryLevel ? OnQueryLevel(hero) : THero::GetLevelStrByLevel(hero.Level);
    };
    skin.Button<&TProcessorWindowTwoHeros::ButtonOnExchange>(u"Btn_Exchange"_s, FExchange);
    skin.Button<&TProcessorWindowTwoHeros::Close>(u"Btn_Close"_s);
    SetVisible(false);
}

void TProcessorWindowTwoHeros::Open(const THeros& heros) {
    FFirst->Choose(0);
    FSecond->Choose(0);
    Update(heros);
    SetVisible(true);
}

void TProcessorWindowTwoHeros::Update(const THeros& heros) {
    FFirst->SetHeros(heros);
    FSecond->SetHeros(heros);
    // New heroes can change what is chosen, so the button is judged again.
    ListOnChoose();
}

void TProcessorWindowTwoHeros::Close() {
    // The window is hidden before OnClose runs, so the callback finds it closed.
    SetVisible(false);
    if (OnClose) OnClose();
}

void TProcessorWindowTwoHeros::ListOnChoose() {
    FExchange.SetEnabled(FFirst->Chosen() && FSecond->Chosen() && FFirst->Chosen() != FSecond->Chosen());
}

void TProcessorWindowTwoHeros::ButtonOnExchange() {
    ExchangeOnClick(FFirst->Chosen()->Identifier(), FSecond->Chosen()->Identifier());
}
