#include "Processors/Game/Lobby/TEventFeature.h"
#include "Processors/Game/Lobby/Talent/TProcessorGifts.h"
#include "Processors/Game/Lobby/Talent/TProcessorNinjaTalent.h"

void FeatureTalent(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinjaTalent>([](TProcessorNinjaTalent& talent, TProcessorLobby& lobby) {
        talent.GotoOpenLevelGifts = [&lobby] { lobby.OpenWindow(u"TProcessorTalentLevelGifts"_s); };
        talent.GotoOpenTalentGifts = [&lobby] { lobby.OpenWindow(u"TProcessorTalentGifts"_s); };
    }));
    features.Add(LobbyFeature<TProcessorTalentGifts>());
    features.Add(LobbyFeature<TProcessorTalentLevelGifts>());
    features.Add(EventFeature<TProcessorHeroLevelGifts>());
    features.Add(EventFeature<TProcessorLeadLevelGifts>());
}
