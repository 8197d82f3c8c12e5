#include "Foundation/Pools/TPool.h"

void TPool::Construct() {
    ConstructRegistryClass();
    RegisterClasses();
}

void TPool::Update() {
    if (std::exchange(FSujo, false)) InstancesReleaseByStubReferences();
}

Ref<Object> TPool::InstanceAcquireByIndex(qint32 index) {
    if (index < 0 || index >= qint32(FPools.size())) return nullptr;
    auto& free = FPools[index];
    while (!free.empty()) {
        const Ref<Object> instance = std::move(free.back());
        free.pop_back();
        if (!instance->Discarded()) return instance;
    }
    return nullptr;
}

Ref<Object> TPool::InstanceAcquireByClass(const TClass& wanted) {
    return InstanceAcquireByIndex(FRegistryClass ? FRegistryClass->GetIndexByClass(wanted) : -1);
}

void TPool::Watch(TStubReferences& references) {
    if (references.FPool.Get() != this) references.FPool = this;
    FWatched.push_back({&references, references.Owner()});
    FSujo = true;
}

void TPool::InstanceRelease(Object* instance) {
    if (instance->Discarded()) return; // it has ended with the screen that it was made for
    const qint32 index = FRegistryClass ? FRegistryClass->GetIndexByInstance(*instance) : -1;
    if (index < 0) return;
    const Ref<Object> kept = instance;
    if (const auto& release = FRegistryReleasingRoutines.GetRoutineByIndex(index)) release(*instance);
    FPools[index].push_back(kept);
}

// From the end to the start, so that what is acquired next is reused in the opposite order. A release routine may let
// go of other instances; one that it acquires comes after the end.
void TPool::InstancesReleaseByStubReferences() {
    const size_t end = FWatched.size();
    size_t left = end;
    for (size_t i = end; i-- > 0;) {
        if (FWatched[i].References->Count() > 0) continue;
        const Ref<Object> instance = std::move(FWatched[i].Instance);
        if (i != --left) FWatched[i] = std::move(FWatched[left]);
        Guarded("Release to the pool", [&] { InstanceRelease(instance); });
    }
    FWatched.erase(FWatched.begin() + left, FWatched.begin() + end);
}
