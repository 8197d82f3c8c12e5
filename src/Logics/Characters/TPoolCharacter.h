#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Characters/TCharacter.h"

class TPoolCharacter : public TPoolAutomatic {
public:
    Ref<TCharacter> Acquire(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TCharacter>(identifier0, identifier1);
    }
    Ref<THero> AcquireHero(quint32 identifier = 0) { return InstanceAcquire<THero>(identifier); }

protected:
    void RegisterClasses() override {
        RegisterClass<TCharacter, &TCharacter::Reset>();
        RegisterClass<THero, &THero::Reset>();
    }
};
