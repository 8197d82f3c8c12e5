/*
 * Adds the mail window, TProcessorMail, to the lobby's features.
 */
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMailWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorMail>()); }
