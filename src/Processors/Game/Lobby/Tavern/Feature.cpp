#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Tavern/TProcessorTavern.h"

void FeatureTavern(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTavern>([](TProcessorTavern& tavern, TProcessorLobby& lobby) {
        tavern.OnEffectSoul = [&lobby](quint32 soulClass, quint32 count, const TEffectCoordinateParameters* from) {
            lobby.Effect().ImportSoul(soulClass, count, from);
        };
    }));
}
