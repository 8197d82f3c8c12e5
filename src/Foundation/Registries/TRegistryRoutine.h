#pragma once

#include "Platform/Owner.h"

#include <deque>
#include <functional>

// Routines by identifier, looked up in the order of their registration: the first that matches wins.
//
//     TRegistryRoutine<void(TAffair&)> routines;
//     routines.Register<&TProcessorMail::AffairPerform_Open>(AFFAIRID_Open, this);
//     if (const auto& routine = routines.GetRoutineByIndentifier(affair->Identifier())) routine(*affair);
template <class Signature> class TRegistryRoutine {
public:
    using TRoutine = std::function<Signature>;

    virtual ~TRegistryRoutine() = default;
    virtual void Register(quint32 identifier, TRoutine routine) {
        FIdentifiers.push_back(identifier);
        FRoutines.push_back(std::move(routine));
    }
    template <auto Method, class T> void Register(quint32 identifier, T* target) {
        Register(identifier, TRoutine(Bind<Method>(target)));
    }

    // An empty routine when there is none. It stays valid while the registry grows.
    virtual const TRoutine& GetRoutineByIndentifier(quint32 identifier) const {
        for (size_t i = 0; i < FIdentifiers.size(); ++i)
            if (FIdentifiers[i] == identifier) return FRoutines[i];
        return FNone;
    }
    const TRoutine& GetRoutineByIndex(qint32 index) const {
        return index >= 0 && index < Count() ? FRoutines[index] : FNone;
    }
    qint32 Count() const { return qint32(FRoutines.size()); }

protected:
    std::vector<quint32> FIdentifiers;
    std::deque<TRoutine> FRoutines;
    TRoutine FNone;
};

// The same by closed ranges of identifiers. A single one that is registered before a range that covers it keeps its
// own routine.
template <class Signature> class TRegistryRoutineRange : public TRegistryRoutine<Signature> {
    using Base = TRegistryRoutine<Signature>;

public:
    using typename Base::TRoutine;

    using Base::Register;
    void Register(quint32 identifier, TRoutine routine) override {
        RegisterRange(identifier, identifier, std::move(routine));
    }
    void RegisterRange(quint32 lower, quint32 upper, TRoutine routine) {
        Base::Register(lower, std::move(routine));
        FIdentifiersUpperBound.push_back(upper);
    }
    template <auto Method, class T> void RegisterRange(quint32 lower, quint32 upper, T* target) {
        RegisterRange(lower, upper, TRoutine(Bind<Method>(target)));
    }

    const TRoutine& GetRoutineByIndentifier(quint32 identifier) const override {
        for (size_t i = 0; i < this->FIdentifiers.size(); ++i)
            if (this->FIdentifiers[i] <= identifier && identifier <= FIdentifiersUpperBound[i])
                return this->FRoutines[i];
        return this->FNone;
    }

private:
    std::vector<quint32> FIdentifiersUpperBound;
};
