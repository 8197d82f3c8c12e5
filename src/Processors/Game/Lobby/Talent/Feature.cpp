#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Talent/TProcessorNinjaTalent.h"

void FeatureTalent(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinjaTalent>([](TProcessorNinjaTalent& talent, TProcessorLobby& lobby) {
        talent.GotoOpenLevelGifts = [&lobby] { lobby.OpenWindow(u"TProcessorTalentLevelGifts"_s); };
        talent.GotoOpenTalentGifts = [&lobby] { lobby.OpenWindow(u"TProcessorTalentGifts"_s); };
    }));
}
