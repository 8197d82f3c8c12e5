#pragma once

#include "Processors/TProcessor.h"

// Brings in what the loading screen is made of: its module and this run's picture. Nothing else of the client loads
// before it is ready.
class TProcessorResourcesVital : public TProcessor {
public:
    void SetLoadingPictureId(quint32 texture) { FLoadingPictureId = texture; }

protected:
    void ResourcesPerform_UIRequest() override;

private:
    quint32 FLoadingPictureId = 0;
};
