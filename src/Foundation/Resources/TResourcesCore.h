#pragma once

#include "Platform/Session.h"

// The downloads of the client.
class TResourcesCore {
public:
    bool LoadingPrimary() const { return false; }
};
inline constexpr Single<TResourcesCore> SResourcesCore;
