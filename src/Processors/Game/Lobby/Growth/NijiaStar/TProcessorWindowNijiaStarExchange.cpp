/*
 * Lets the player pick two heroes and asks the owner to exchange their stars. Both lists are
 * filled from the same character on mounting and again when Update is called after an exchange.
 * The window itself changes no hero; it just checks the choice and passes it on.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorWindowNijiaStarExchange.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/TNijiaStarAtom.h"
#include "Resources/Constants/CONST_NIJIASTAR.h"
#include "Resources/Strings/STRING_NIJIASTAR.h"

using namespace STRING_NIJIASTAR;

void TProcessorWindowNijiaStarExchange::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(CONST_NIJIASTAR::RESOURCESID_Swf_NjiaStar, u"MC_NijiaStarExchange"_s);
}

void TProcessorWindowNijiaStarExchange::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowNijiaStarExchange;
    for (int i = 0; i < 2; ++i) {
        FHeros[i] = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros_%1"_s.arg(i)), ModuleID());
        // The place of the level shows the hero's lit points, which are what is exchanged here.
        FHeros[i]->OnQueryLevel = [](const THero& hero) {
            return FORMAT_HeroPoints.Arg(TNijiaStarAtom::CountActive(hero));
        };
        FHeros[i]->OnOver = [this](const THero& hero) {
            THint hint;
            hint.SetContent(NijiaStarTips::Attribute(hero));
            UIHelpTipsHintOnOver(hint);
        };
        FHeros[i]->OnOut = Bind<&T::UIHelpTipsHintOnOut>(this);
    }
    skin.Button<&T::ButtonOnExchange>(u"BTN_Exchange"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWindowNijiaStarExchange::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    Update();
}

void TProcessorWindowNijiaStarExchange::Update() {
    // The answer to an exchange may call this before there is a skin, when the lists don't exist
    // yet.
    if (!FClip) return;
    for (const auto& heros : FHeros) heros->SetHeros(SLogicsCore->Character()->Heros);
}

void TProcessorWindowNijiaStarExchange::ButtonOnExchange() {
    const auto first = FHeros[0]->Chosen(), second = FHeros[1]->Chosen();
    // Both lists hold the same heroes, so one hero can be chosen twice; that is refused like a
    // missing choice.
    if (!first || !second || first == second) return EffectGenerateText(STRING_ChooseTwo);
    if (ExchangeOnClick) ExchangeOnClick(first, second);
}
