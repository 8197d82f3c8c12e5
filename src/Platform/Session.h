#pragma once

#include "Platform/Object.h"

#include <functional>
#include <memory>
#include <vector>

// Everything that one run of the client has: each single instance, made on first use. There is one session at a
// time; a reload of the game ends it and makes a new one, and so does every test. The launcher lives outside.
class Session {
public:
    Session();
    ~Session(); // the root first, then the instances, last made first ended
    Session(const Session&) = delete;
    Session& operator=(const Session&) = delete;

    static bool Running();
    static Session& Current(); // throws while there is none

    // The client's root object: the first to be discarded at the end.
    void SetRoot(Ref<Object> root) { FRoot = std::move(root); }
    const Ref<Object>& Root() const { return FRoot; }

    template <class T> T& Instance() {
        static const size_t place = NextPlace();
        if (place < FInstances.size() && FInstances[place].Target) return *static_cast<T*>(FInstances[place].Target);
        return Make<T>(place);
    }

private:
    struct Entry {
        void* Target = nullptr;
        std::function<void()> End;
        bool Closed = false; // being made, or gone
    };

    static size_t NextPlace();
    Entry& Open(size_t place, const std::type_info& type);

    template <class T> T& Make(size_t place) {
        Open(place, typeid(T));
        T* target = nullptr;
        std::function<void()> end;
        try {
            if constexpr (std::derived_from<T, Object>) {
                Ref<T> object = Create<T>();
                target = object.Get();
                end = [object]() mutable {
                    object->Discard();
                    object = nullptr;
                };
            } else {
                auto object = std::make_shared<T>();
                target = object.get();
                end = [object]() mutable { object.reset(); };
            }
        } catch (...) {
            FInstances[place].Closed = false;
            throw;
        }
        FInstances[place] = {target, std::move(end), false};
        FOrder.push_back(place);
        return *target;
    }

    Ref<Object> FRoot;
    std::vector<Entry> FInstances;
    std::vector<size_t> FOrder;
    bool FEnding = false;
};

// The one instance of T in the running session: `inline constexpr Single<TLogicsCore> SLogicsCore;`.
template <class T> class Single {
public:
    T* operator->() const { return &Session::Current().Instance<T>(); }
    T& operator*() const { return Session::Current().Instance<T>(); }
};
