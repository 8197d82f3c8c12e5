#pragma once

#include "Platform/Object.h"

#include <functional>

class TLogicsCore;

// What one feature puts into one place of the logic core. `Fills(&TLogicsCore::Mails)` makes it.
struct TLogicsContent {
    std::function<void(TLogicsCore&)> Fill;
    std::function<void(TLogicsCore&)> TimingUpdate; // may be empty
};
template <class P> TLogicsContent Fills(P TLogicsCore::*place);

// A place in the logic core for one shared object. Calling it gives the object: `SLogicsCore->Mails()->Count()`.
// It is empty while the feature that brings the object isn't there.
class Place {
public:
    Object* Content() const { return FContent; }

protected:
    Place() = default;
    Ref<Object> FContent;
};

// T need not be known where the place is declared.
template <class T> class Model : public Place {
public:
    using Class = T;
    Ptr<T> operator()() const { return FTarget; }

protected:
    void Set(const Ref<T>& target) {
        FContent = target;
        FTarget = target.Get();
    }

private:
    template <class P> friend TLogicsContent Fills(P TLogicsCore::*place);
    struct TKept : Object {
        T Value;
    };
    void Fill() {
        if constexpr (std::derived_from<T, Object>) {
            Set(Create<T>());
        } else {
            const auto kept = Create<TKept>();
            FContent = kept;
            FTarget = &kept->Value;
        }
    }

    T* FTarget = nullptr;
};

// One that screens may exchange for another: `SLogicsCore->Lottery.Set(Create<TLottery>())`. A model that is no Object
// is assigned to instead: `*SLogicsCore->Warehouse() = {}`.
template <class T> class Replaceable : public Model<T> {
public:
    using Model<T>::Set;
};
