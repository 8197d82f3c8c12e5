#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Rendering/HyperStrings/TSketcherHyperString.h"

// Layouts for a list of messages that comes and goes. Each is shown under its owner until it is given back.
class TPoolSketcherHyperString : public TPoolAutomatic {
public:
    Ref<TSketcherHyperString> Acquire(TUIComponent* owner);
    void Release(TSketcherHyperString* sketcher);

protected:
    void RegisterClasses() override { RegisterClass<TSketcherHyperString, &TSketcherHyperString::Reset>(); }
};
