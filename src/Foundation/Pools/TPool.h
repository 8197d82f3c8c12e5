#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Registries/TRegistryClass.h"
#include "Foundation/Registries/TRegistryRoutine.h"

// Recycles the instances of its classes. An instance with a reference counter is watched from the moment it is handed
// out: it stays valid until the next Update, and longer for whoever keeps it in a Held. Others are given back by hand.
class TPool : public Object {
public:
    void Construct();

    // Once a frame: takes back every watched instance that nobody holds.
    void Update();

protected:
    using TRelease = TRegistryRoutine<void(Object&)>;

    // Run while the pool is made, in this order, before the set-up of a derived class.
    virtual void ConstructRegistryClass() {}
    virtual void RegisterClasses() {}

    // The instance given back last; none when there is none or the class is unknown.
    Ref<Object> InstanceAcquireByIndex(qint32 index);
    Ref<Object> InstanceAcquireByClass(const TClass& wanted);
    void Watch(TStubReferences& references);
    // Runs the release routine of the instance's own class and keeps it for reuse. One of an unknown class is ignored.
    void InstanceRelease(Object* instance);

    TRegistryClass* FRegistryClass = nullptr;
    TRelease FRegistryReleasingRoutines; // for each class, in step with the free lists; may be empty
    std::vector<std::vector<Ref<Object>>> FPools;

private:
    friend class TStubReferences;
    void InstancesReleaseByStubReferences();

    struct Watched {
        TStubReferences* References;
        Ref<Object> Instance; // alive until it is taken back
    };
    std::vector<Watched> FWatched;
    bool FSujo = false; // something was handed out, or nobody holds something any more
};
