/*
 * Hands out characters, heroes and digests from one automatic pool. Each Acquire method names its
 * class and passes the identifiers on to InstanceAcquire, and RegisterClasses pairs each of these
 * classes with the method that resets it. A class added here needs both. Heroes are acquired by a
 * single 32-bit identifier, the others by two.
 */
#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TDigest.h"

// A hero of the highest rank.
class TDizozHero : public THero {};

class TPoolCharacter : public TPoolAutomatic {
public:
    Ref<TCharacter> Acquire(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TCharacter>(identifier0, identifier1);
    }
    Ref<THero> AcquireHero(quint32 identifier = 0) { return InstanceAcquire<THero>(identifier); }
    Ref<TDizozHero> AcquireDizozHero(quint32 identifier = 0) { return InstanceAcquire<TDizozHero>(identifier); }
    Ref<TRoleDigest> AcquireRoleDigest(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TRoleDigest>(identifier0, identifier1);
    }
    Ref<TFriendDigest> AcquireFriendDigest(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TFriendDigest>(identifier0, identifier1);
    }

protected:
    void RegisterClasses() override {
        RegisterClass<TCharacter, &TCharacter::Reset>();
        RegisterClass<THero, &THero::Reset>();
        RegisterClass<TFriendDigest, &TFriendDigest::Reset>();
        RegisterClass<TRoleDigest, &TRoleDigest::Reset>();
        // TDizozHero declares no Reset, so this is the one it inherits from THero; it is still
        // registered as a class of its own.
        RegisterClass<TDizozHero, &TDizozHero::Reset>();
    }
};
