#pragma once

#include "Foundation/Pools/TPool.h"

// The base of every pool:
//
//     class TPoolMail : public TPoolAutomatic {
//     public:
//         Ref<TMail> Acquire(quint32 identifier) { return InstanceAcquire<TMail>(identifier); }
//     protected:
//         void RegisterClasses() override { RegisterClass<TMail, &TMail::Reset>(); }
//     };
class TPoolAutomatic : public TPool {
protected:
    void ConstructRegistryClass() override { FRegistryClass = &FRegistryClassAutomatic; }

    // Gives the class's number. A class that was registered before keeps its number and its release routine.
    qint32 RegisterClass(const TClass& added, std::function<void(Object&)> release = nullptr);
    template <class T, auto Release = nullptr> qint32 RegisterClass() {
        if constexpr (std::is_null_pointer_v<decltype(Release)>) return RegisterClass(TClass::Of<T>());
        else return RegisterClass(TClass::Of<T>(), [](Object& instance) { (static_cast<T&>(instance).*Release)(); });
    }

    // An instance of T: the one given back last, keyed anew with Coerce where T has one for these arguments, or a new
    // one made with them. It is watched if it has a reference counter.
    template <class T, class... Args> Ref<T> InstanceAcquire(Args&&... args) {
        Ref<T> instance = static_cast<T*>(InstanceAcquireByClass(TClass(typeid(T))).Get());
        if (!instance) instance = Create<T>(std::forward<Args>(args)...);
        else if constexpr (requires { instance->Coerce(std::forward<Args>(args)...); })
            instance->Coerce(std::forward<Args>(args)...);
        if constexpr (requires { instance->StubReferences(); }) Watch(instance->StubReferences());
        return instance;
    }

private:
    TRegistryClassAutomatic FRegistryClassAutomatic;
};
