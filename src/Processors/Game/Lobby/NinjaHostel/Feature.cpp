/*
 * Registers the hostel window and lets it reset the heroes window when the team may have changed.
 * Without TProcessorHeros the hook stays empty, which the hostel tests before calling.
 */
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/NinjaHostel/TProcessorNinjaHostel.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureNinjaHostelWindow(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorNinjaHostel>([](TProcessorNinjaHostel& hostel, TProcessorLobby& lobby) {
        if (const auto heros = lobby.Feature<TProcessorHeros>())
            hostel.OnResetHeros = Bind<&TProcessorHeros::ResetHeros>(heros.Get());
    }));
}
