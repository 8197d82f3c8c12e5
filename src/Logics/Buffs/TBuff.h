/*
 * Holds buffs as pooled entities whose own data lies in a plain struct, so that it can be copied
 * or cleared in one assignment.
 */
#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"
#include "Foundation/Pools/TPoolAutomatic.h"

struct TBuffState {
    quint32 IDName = 0, IDDescription = 0; // their texts
    quint32 IDIcon = 0;
    quint32 TimingCategory = 0, TimingTime = 0; // how long it lasts, as received
};

// What strengthens or weakens for a while.
class TBuff : public TPooled<TEntity>, public TBuffState {
public:
    void Assign(const TBuff& other) {
        Coerce(other.Identifier());
        // Only this part is assigned: the entity and pool bases keep their own state, save for the
        // identifier coerced above.
        static_cast<TBuffState&>(*this) = other;
    }
    void Reset() {
        Coerce(0);
        static_cast<TBuffState&>(*this) = {};
    }
};

class TPoolBuff : public TPoolAutomatic {
public:
    Ref<TBuff> Acquire(quint32 identifier) { return InstanceAcquire<TBuff>(identifier); }

protected:
    void RegisterClasses() override { RegisterClass<TBuff, &TBuff::Reset>(); }
};
