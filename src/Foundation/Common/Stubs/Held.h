#pragma once

#include "Platform/Object.h"

// Keeps a pooled object from being taken back by its pool, as long as this lives or until it is set to another.
template <class T> class Held {
public:
    Held(std::nullptr_t = nullptr) {}
    Held(T* target) : FTarget(target) {
        if (FTarget) FTarget->StubReferences().Reference(this);
    }
    template <class U>
    requires std::convertible_to<U*, T*> Held(const Ref<U>& target) : Held(target.Get()) {}
    Held(const Held& other) : Held(other.Get()) {}
    Held(Held&& other) noexcept : FTarget(std::exchange(other.FTarget, nullptr)) {}
    ~Held() {
        if (FTarget) FTarget->StubReferences().Dereference(this);
    }
    Held& operator=(Held other) noexcept {
        std::swap(FTarget, other.FTarget);
        return *this;
    }

    T* Get() const { return FTarget.Get(); }
    T* operator->() const { return FTarget.operator->(); }
    T& operator*() const { return *FTarget; }
    operator T*() const { return FTarget.Get(); }
    explicit operator bool() const { return bool(FTarget); }

private:
    Ref<T> FTarget;
};
