/*
 * Puts the hostel window, TProcessorNinjaHostel, among the features of the lobby.
 */
#include "Processors/Game/Lobby/Heroes/NinjaHostel/TProcessorNinjaHostel.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureNinjaHostelWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorNinjaHostel>()); }
