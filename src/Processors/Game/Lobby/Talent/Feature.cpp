#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Talent/TProcessorGifts.h"
#include "Processors/Game/Lobby/Talent/TProcessorNinjaTalent.h"

namespace {
template <class Window> void TellBars(Window& window, TProcessorLobby& lobby) {
    if (const auto bars = lobby.Feature<TProcessorShortcuts>())
        window.OnOpenActivity = Bind<&TProcessorShortcuts::UpdateShortcutsState>(bars.Get());
}
} // namespace

void FeatureTalent(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinjaTalent>([](TProcessorNinjaTalent& talent, TProcessorLobby& lobby) {
        talent.GotoOpenLevelGifts = [&lobby] { lobby.OpenWindow(u"TProcessorTalentLevelGifts"_s); };
        talent.GotoOpenTalentGifts = [&lobby] { lobby.OpenWindow(u"TProcessorTalentGifts"_s); };
    }));
    features.Add(LobbyFeature<TProcessorTalentGifts>());
    features.Add(LobbyFeature<TProcessorTalentLevelGifts>());
    features.Add(LobbyFeature<TProcessorHeroLevelGifts>(TellBars<TProcessorHeroLevelGifts>));
    features.Add(LobbyFeature<TProcessorLeadLevelGifts>(TellBars<TProcessorLeadLevelGifts>));
}
