/*
 * Drops one holder and, after the last, flags the object's pool.
 */
#include "Foundation/Common/Stubs/TStubReferences.h"

#include "Foundation/Pools/TPool.h"

void TStubReferences::Dereference(const void*) {
    if (FCount == 0 || --FCount > 0) return;
    if (TPool* pool = FPool.Get()) pool->FSujo = true;
}
