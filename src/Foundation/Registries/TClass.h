#pragma once

#include "Platform/Object.h"

// One class of objects, exactly: equal to itself only, never to its base. Empty where there is none.
class TClass {
public:
    TClass() = default;
    explicit TClass(const std::type_info& type) : FType(&type) {}
    template <class T> static TClass Of() {
        TClass made(typeid(T));
        if constexpr (!std::is_abstract_v<T> && requires(T & object) { object.Construct(); })
            made.FMake = [] { return Ref<Object>(Create<T>()); };
        return made;
    }

    explicit operator bool() const { return FType; }
    QString Name() const { return FType ? ClassName(*FType) : QString(); }

    // A new instance, for a class that can be made without arguments.
    Ref<Object> Make() const {
        if (!FMake) throw Failure(u"%1 is not made without arguments"_s.arg(Name()));
        return FMake();
    }

    friend bool operator==(const TClass& a, const TClass& b) {
        return a.FType == b.FType || (a.FType && b.FType && *a.FType == *b.FType);
    }

private:
    const std::type_info* FType = nullptr;
    Ref<Object> (*FMake)() = nullptr;
};
