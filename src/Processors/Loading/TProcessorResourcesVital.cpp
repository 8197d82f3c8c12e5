/*
 * Requests the loading module and then this run's picture as primary downloads before the base
 * class makes its own request, so SetLoadingPictureId has to come first.
 */
#include "Processors/Loading/TProcessorResourcesVital.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_MODULES.h"

void TProcessorResourcesVital::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfVital()->LoadPrimary(CONST_LOADING::RESOURCESID_SwfVital_Loading);
    SResourcesCore->TexturesLobby()->LoadPrimary(FLoadingPictureId, CONST_MODULES::MODULE_Loading);
    TProcessor::ResourcesPerform_UIRequest();
}
