/*
 * Lends out layouts as children of their owner and takes them off the screen when they come back.
 */
#include "Rendering/HyperStrings/TPoolSketcherHyperString.h"

Ref<TSketcherHyperString> TPoolSketcherHyperString::Acquire(TUIComponent* owner) {
    const auto sketcher = InstanceAcquire<TSketcherHyperString>(owner);
    owner->AddChild(sketcher);
    return sketcher;
}

void TPoolSketcherHyperString::Release(TSketcherHyperString* sketcher) {
    sketcher->RemoveFromParent();
    InstanceRelease(sketcher);
}
