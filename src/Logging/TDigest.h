#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"
#include "Foundation/Pools/TPoolAutomatic.h"

namespace Logging {
// A line that waits to be published.
class TDigest : public TPooled<TEntity> {
public:
    quint32 OutputType = 0, Level = 0;
    QString Content;
    QStringList Additional; // further lines under it
};

class TPoolDigest : public TPoolAutomatic {
public:
    Ref<TDigest> Acquire(quint32 identifier = 0) { return InstanceAcquire<TDigest>(identifier); }

protected:
    void RegisterClasses() override { RegisterClass<TDigest>(); }
};

// One download, under its adapter's number.
class TRequest : public TPooled<TEntity> {
public:
    quint32 Index = 0;                  // stands on each of its lines
    quint32 StartTime = 0, EndTime = 0; // ticks
};

class TPoolRequest : public TPoolAutomatic {
public:
    Ref<TRequest> Acquire(quint32 identifier = 0) { return InstanceAcquire<TRequest>(identifier); }

protected:
    void RegisterClasses() override { RegisterClass<TRequest>(); }
};
} // namespace Logging
