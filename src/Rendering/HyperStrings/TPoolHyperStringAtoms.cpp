/*
 * Supplies the pool's functions that take an atom of each kind and put it under a parent.
 */
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Rendering/HyperStrings/THyperStringAtom.h"

// The pool itself knows nothing of what shows its messages.

template <class T> Ref<T> TPoolHyperString::AcquireAtom(TUIComponent* parent) {
    // Stands before each acquisition, as the class must be known to the pool by then. Reset is
    // virtual, so the base's pointer reaches the version of the atom's own class.
    RegisterClass<T, &THyperStringAtom::Reset>();
    const auto atom = InstanceAcquire<T>();
    parent->AddChild(atom);
    return atom;
}

Ref<THyperStringAtomTextual> TPoolHyperString::AcquireAtomTextual(TUIComponent* parent) {
    return AcquireAtom<THyperStringAtomTextual>(parent);
}

Ref<THyperStringAtomGraphical> TPoolHyperString::AcquireAtomGraphical(TUIComponent* parent) {
    return AcquireAtom<THyperStringAtomGraphical>(parent);
}

Ref<THyperStringAtomMonolithic> TPoolHyperString::AcquireAtomMonolithic(TUIComponent* parent) {
    return AcquireAtom<THyperStringAtomMonolithic>(parent);
}
