#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Skills/TSkill.h"

// A recycled skill keeps what it held before: fill it.
class TPoolSkill : public TPoolAutomatic {
public:
    Ref<TSkill> Acquire(quint32 identifier = 0) { return InstanceAcquire<TSkill>(identifier); }

protected:
    void RegisterClasses() override { RegisterClass<TSkill>(); }
};
