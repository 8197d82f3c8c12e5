#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureProtagonist(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorProtagonist>([](TProcessorProtagonist& protagonist, TProcessorLobby& lobby) {
        const auto heros = lobby.Feature<TProcessorHeros>();
        const auto bars = lobby.Feature<TProcessorShortcuts>();
        if (const auto tips = lobby.Feature<TProcessorPopTips>())
            protagonist.AddPopTips = Bind<&TProcessorPopTips::AddPopTips>(tips.Get());
        protagonist.UpdateHeroPower = Bind<&TProcessorHeros::UpdateHeroBaseAttributeReq>(heros.Get());
        protagonist.OnUserUpdateBaseInfo = [heros, bars] {
            if (bars) bars->UserUpdateCharBaseInfo();
            if (heros) heros->UserUpdateCharBaseInfo();
        };
    }));
}
