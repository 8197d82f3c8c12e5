/*
 * Makes the window for copying a hero's look known to the lobby.
 */
#include "Processors/Game/Lobby/Heroes/CopyClassroom/TProcessorCopyClassroom.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCopyClassroom(TFeatures& features) { features.Add(LobbyFeature<TProcessorCopyClassroom>()); }
