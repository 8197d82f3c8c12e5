/*
 * Adds the backpack to the lobby and connects its hooks to the pop tips, the chat and the lobby's
 * EndBattle. The first two stay unset if their feature isn't there.
 */
#include "Processors/Game/Lobby/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureBackpack(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorBackpack>([](TProcessorBackpack& backpack, TProcessorLobby& lobby) {
        if (const auto tips = lobby.Feature<TProcessorPopTips>())
            backpack.AddPopTips = Bind<&TProcessorPopTips::AddPopTips>(tips.Get());
        if (const auto chat = lobby.Feature<TProcessorChat>())
            backpack.OnInventoryReveal = Bind<&TProcessorChat::ProcessorInventoryReveal>(chat.Get());
        // The parameters are held by reference and EndBattle is looked up at the call, so it may
        // be set later.
        backpack.EndBattle = [&services = lobby.Parameters()] {
            if (services.EndBattle) services.EndBattle();
        };
    }));
}
