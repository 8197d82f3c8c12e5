/*
 * Makes the city defence scene available as a lobby feature.
 */
#include "Processors/Game/Lobby/Guild/CityDefend/TProcessorCityDefend.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCityDefend(TFeatures& features) { features.Add(LobbyFeature<TProcessorCityDefend>()); }
