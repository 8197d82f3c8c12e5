#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureQuest(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorQuest>([](TProcessorQuest& quests, TProcessorLobby& lobby) {
        quests.SetQuestGuide(lobby.Feature<TProcessorShortcuts>()->WindowQuest()); // its list among the bars
    }));
}
