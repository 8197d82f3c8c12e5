/*
 * Adds the mentorship window to the lobby's features.
 */
#include "Processors/Game/Lobby/Social/Mentorship/TProcessorMentorship.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureMentorshipWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorMentorship>()); }
