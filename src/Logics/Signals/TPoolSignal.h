/*
 * Hands out pooled signals, each with a destination and an identifier; the value and user data may
 * be left out.
 */
#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Signals/TSignal.h"

class TPoolSignal : public TPoolAutomatic {
public:
    Ref<TSignal> Acquire(quint32 destination, quint32 identifier, qint32 value = 0, std::any userData = {}) {
        return InstanceAcquire<TSignal>(destination, identifier, value, std::move(userData));
    }

protected:
    void RegisterClasses() override { RegisterClass<TSignal>(); }
};
