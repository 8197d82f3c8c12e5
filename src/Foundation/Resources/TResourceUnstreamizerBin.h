#pragma once

#include "Foundation/Resources/TResourceUnstreamizer.h"

// Reads the files of the configuration tables (ContentFiles.h), and gives each table on. Tables without a row class are
// left out.
class TResourceUnstreamizerBin : public TResourceUnstreamizer {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TResource& file, void*) override;
};
