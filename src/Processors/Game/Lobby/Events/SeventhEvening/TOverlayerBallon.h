#pragma once

#include "Logics/Exercise/SeventhEvening/TSeventhEvening.h"
#include "Rendering/Overlayers/TOverlayer.h"

// What a balloon costs, and what can be in it.
class TOverlayerBallon : public TOverlayer {
public:
    void SetContext(TSeventhEveningBallon* ballon) { // may be none
        if (FBallon == ballon) return;
        FBallon = ballon;
        Modify();
    }

protected:
    bool HasContext() const override { return bool(FBallon); }
    void EvaluationPerform_Context() override;

private:
    Ref<TSeventhEveningBallon> FBallon;
};
