#pragma once

#include "Platform/Object.h"

class TPool;

// The base of what is attached to a shared object.
class TStub {
public:
    explicit TStub(Object* owner) : FOwner(owner) {}
    TStub(const TStub&) = delete;
    TStub& operator=(const TStub&) = delete;
    Object* Owner() const { return FOwner; }

private:
    Object* FOwner;
};

// Counts who holds an object. A pool that has handed it out takes it back at its next update once nobody does.
// Rather than count by hand, keep the object in a Held.
class TStubReferences : public TStub {
public:
    using TStub::TStub;
    qint32 Count() const { return FCount; }
    void Reference(const void* /*holder*/ = nullptr) { ++FCount; }
    void Dereference(const void* holder = nullptr); // harmless at 0

private:
    friend class TPool;
    qint32 FCount = 0;
    Weak<TPool> FPool;
};

// An object with its counter: `class TMail : public TPooled<TEntity>`.
template <class Base> class TPooled : public Base {
public:
    TStubReferences& StubReferences() { return FStubReferences; }

private:
    TStubReferences FStubReferences{this};
};
