/*
 * Adds a routine, even an empty one, and a free list per new class, so both match its index.
 */
#include "Foundation/Pools/TPoolAutomatic.h"

qint32 TPoolAutomatic::RegisterClass(const TClass& added, std::function<void(Object&)> release) {
    const qint32 index = FRegistryClassAutomatic.Register(added);
    if (index < qint32(FPools.size())) return index;
    FRegistryReleasingRoutines.Register(index, std::move(release));
    FPools.emplace_back();
    return index;
}
