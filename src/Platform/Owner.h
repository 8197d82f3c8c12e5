#pragma once

#include <cstddef>
#include <tuple>
#include <type_traits>
#include <utility>

class Owner;

// Something that lives no longer than its owner: a listener, a timer, a tween, a request, a weak pointer.
// Each is told once when the owner ends, and unties itself when it ends first.
class Tie {
public:
    Tie() = default;
    explicit Tie(Owner* owner) { TieTo(owner); }
    Tie(const Tie& other) : Tie(other.FOwner) {}
    Tie& operator=(const Tie& other) {
        TieTo(other.FOwner);
        return *this;
    }
    virtual ~Tie() { Untie(); }

    Owner* TiedTo() const { return FOwner; }
    void TieTo(Owner* owner);
    void Untie();

protected:
    virtual void OwnerEnded() {}

private:
    friend class Owner;
    Owner* FOwner = nullptr;
    Tie* FNext = nullptr;
    Tie** FPlace = nullptr;
};

// Whatever may own ties. They end with it, also when it is a field or stands on the stack.
class Owner {
public:
    Owner() = default;
    Owner(const Owner&) {} // a copy starts without ties
    Owner& operator=(const Owner&) { return *this; }
    virtual ~Owner() { EndTies(); }

    // Ends every listener, timer, tween and request of this owner now.
    void EndTies();

private:
    friend class Tie;
    Tie* FFirst = nullptr;
    bool FEnding = false;
};

// A plain pointer that turns empty when its target ends.
template <class T> class Weak : private Tie {
public:
    Weak() = default;
    Weak(T* target) : Tie(target), FTarget(target && TiedTo() ? target : nullptr) {}
    T* Get() const { return TiedTo() ? FTarget : nullptr; }
    explicit operator bool() const { return Get(); }
    T* operator->() const { return Get(); }

private:
    T* FTarget = nullptr;
};

namespace Details {
template <class M> struct Method;
template <class T, class R, class... A> struct Method<R (T::*)(A...)> {
    using Class = T;
    using Result = R;
    using First = std::tuple_element_t<0, std::tuple<A..., void>>;
    static constexpr size_t Count = sizeof...(A);
};
template <class T, class R, class... A> struct Method<R (T::*)(A...) const> : Method<R (T::*)(A...)> {};

// Calls a method with as many of the arguments as it takes, counted from the front.
template <auto M, class T, class... Args> decltype(auto) CallWithFront(T* target, Args&&... args) {
    if constexpr (std::is_invocable_v<decltype(M), T*, Args...>) {
        return (target->*M)(std::forward<Args>(args)...);
    } else {
        static_assert(sizeof...(Args) > 0, "the method takes other arguments than the callback gives");
        return [&]<size_t... I>(std::index_sequence<I...>)->decltype(auto) {
            [[maybe_unused]] auto all = std::forward_as_tuple(std::forward<Args>(args)...);
            return CallWithFront<M>(target, std::get<I>(std::move(all))...);
        }
        (std::make_index_sequence<sizeof...(Args) - 1>());
    }
}

template <auto M> class Bound {
public:
    using T = typename Method<decltype(M)>::Class;
    using R = typename Method<decltype(M)>::Result;
    explicit Bound(T* target) : FTarget(target) {}
    template <class... Args> R operator()(Args&&... args) const {
        if (T* target = FTarget.Get()) return CallWithFront<M>(target, std::forward<Args>(args)...);
        if constexpr (!std::is_void_v<R>) return R{};
    }

private:
    Weak<T> FTarget;
};
} // namespace Details

// A callback into a method of `target`: `dialog->OnClose = Bind<&TProcessorMail::DialogOnClose>(this);`
// It falls silent once the target has ended. The method may take fewer arguments than the callback gives.
template <auto M, class T> auto Bind(T* target) { return Details::Bound<M>(target); }
