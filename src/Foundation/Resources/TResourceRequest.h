/*
 * Keeps the requests of the loaders in a pool: a loader acquires one for each Load and releases it
 * when the resource has come, failed or been withdrawn.
 */
#pragma once

#include "Foundation/Common/TEntity.h"
#include "Foundation/Pools/TPoolAutomatic.h"

// A resource that a loader is to bring in.
class TResourceRequest : public TEntity {};

class TPoolResourceRequest : public TPoolAutomatic {
public:
    Ref<TResourceRequest> Acquire(quint32 identifier) { return InstanceAcquire<TResourceRequest>(identifier); }
    void Release(TResourceRequest* request) { InstanceRelease(request); }

protected:
    void RegisterClasses() override { RegisterClass<TResourceRequest>(); }
};
