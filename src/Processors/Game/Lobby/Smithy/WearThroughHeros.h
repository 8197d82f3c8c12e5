/*
 * Ties a workbench window's mounting and dismounting of talismans to the methods of the heroes
 * feature; if the lobby has no such feature, both handlers stay as they were.
 */
#pragma once

#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Smithy/TProcessorWorkbench.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

// For the windows whose things heroes wear.
inline void WearThroughHeros(TProcessorWorkbench& window, const TProcessorLobby& lobby) {
    const auto heros = lobby.Feature<TProcessorHeros>();
    if (!heros) return;
    window.OnMountTalisman = Bind<&TProcessorHeros::ProcessorOnMountTalisman>(heros.Get());
    window.OnDismountTalisman = Bind<&TProcessorHeros::ProcessorOnDismountTalisman>(heros.Get());
}
