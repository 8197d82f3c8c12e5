#include "Platform/Object.h"

void Object::Discard() {
    if (std::exchange(FDiscarded, true)) return;
    const Ref<Object> alive(this);
    EndTies();
    OnDiscard();
    EndTies();
}

void Object::End() const {
    if (FEnding) return;
    FEnding = true;
    const_cast<Object*>(this)->Discard();
    FEnding = false;
    if (FCount == 0) delete this; // else somebody took hold of it meanwhile, and ends it later
}
