#pragma once

#include "Platform/Errors.h"
#include "Platform/Owner.h"

#include <concepts>
#include <cstddef>
#include <utility>

// A plain pointer that throws when it is read while empty. Whatever looks something up returns one.
template <class T> class Ptr {
public:
    Ptr(std::nullptr_t = nullptr) {}
    Ptr(T* target) : FTarget(target) {}
    template <class P> // another Ptr, a Ref or a Weak
    requires requires(const P& other) {
        { other.Get() } -> std::convertible_to<T*>;
    }
    Ptr(const P& other) : FTarget(other.Get()) {}

    T* Get() const { return FTarget; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!FTarget) throw Failure(QStringLiteral("No ") + ClassName<T>());
        return *FTarget;
    }
    operator T*() const { return FTarget; }
    explicit operator bool() const { return FTarget; }

private:
    T* FTarget = nullptr;
};

// The base of what is shared by Ref: display nodes, components, pooled objects and models.
class Object : public Owner {
public:
    // Ends the object for good, before its destructor: ties go, and OnDiscard lets go of the rest. Once only.
    void Discard();
    bool Discarded() const { return FDiscarded; }

    // The second phase of making, called by Create only. A derived class has its own with its own arguments,
    // and calls its base's first.
    void Construct() {}

protected:
    Object() = default;
    Object(const Object& other) : Owner(other) {}
    Object& operator=(const Object&) { return *this; }
    ~Object() override = default;

    // Replaced by classes that stand in trees or hold what must be given back; calls its base's last.
    virtual void OnDiscard() {}

private:
    template <class T> friend class Ref;
    void Hold() const { ++FCount; }
    void Release() const {
        if (--FCount == 0) End();
    }
    void End() const;

    mutable int FCount = 0;
    mutable bool FEnding = false;
    bool FDiscarded = false;
};

// Keeps an object alive. Reading through an empty one throws.
template <class T> class Ref {
public:
    Ref(std::nullptr_t = nullptr) {}
    Ref(T* target) : FTarget(target) {
        if (FTarget) Count(FTarget).Hold();
    }
    Ref(const Ref& other) : Ref(other.FTarget) {}
    Ref(Ref&& other) noexcept : FTarget(std::exchange(other.FTarget, nullptr)) {}
    template <class U>
    requires std::convertible_to<U*, T*> Ref(const Ref<U>& other) : Ref(other.Get()) {}
    ~Ref() {
        if (FTarget) Count(FTarget).Release();
    }
    Ref& operator=(Ref other) noexcept {
        std::swap(FTarget, other.FTarget);
        return *this;
    }

    T* Get() const { return FTarget; }
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!FTarget) throw Failure(QStringLiteral("No ") + ClassName<T>());
        return *FTarget;
    }
    operator T*() const { return FTarget; }
    explicit operator bool() const { return FTarget; }

private:
    static const Object& Count(const T* target) { return *target; }
    T* FTarget = nullptr;
};

// Makes an object in two phases, so that set-up in a base already reaches the overrides of the derived class.
template <class T, class... Args> Ref<T> Create(Args&&... args) {
    Ref<T> object(new T);
    if constexpr (requires { object->template MadeAs<T>(); }) object->template MadeAs<T>(); // a base learns its class
    try {
        object->Construct(std::forward<Args>(args)...);
    } catch (...) {
        object->Discard();
        throw;
    }
    return object;
}
