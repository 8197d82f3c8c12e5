#pragma once

#include "Foundation/Resources/TResourceRepository.h"

// The configuration tables.
class TResourceRepositoryBin : public TResourceRepository {
protected:
    void ConstructLoaders() override {
        ConstructLoadersOf<TResourceLoaderOf<TResource, TResourceUnstreamizer>>(u".bin"_s);
    }
};
