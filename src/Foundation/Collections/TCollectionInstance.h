#pragma once

#include "Foundation/Common/Stubs/Held.h"

#include <QList>

// Numbered slots that are empty or hold a pooled object. Every change of a slot goes through InstanceReplace.
template <class T> class TCollectionInstance {
public:
    explicit TCollectionInstance(qint32 capacity) { FInstances.resize(std::max(capacity, 0)); }
    virtual ~TCollectionInstance() = default;

    qint32 Capacity() const { return qint32(FInstances.size()); }
    void Clear() {
        for (qint32 slot = 0; slot < Capacity(); ++slot) InstanceReplace(slot, nullptr);
    }

protected:
    // Grows only.
    virtual void CapacitySet(qint32 capacity) {
        if (capacity > Capacity()) FInstances.resize(capacity);
    }
    virtual void InstanceReplace(qint32 slot, T* instance) {
        if (slot < 0 || slot >= Capacity()) throw Failure(u"There is no slot %1"_s.arg(slot));
        FInstances[slot] = instance;
    }

    QList<Held<T>> FInstances;
};
