#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Processors/Game/Common/Effects/TEffect.h"

// Effects in the order in which they came, kept from their pool until they end.
class TEffectLayer {
public:
    qint32 Count() const { return FEffects.Count(); }
    Ptr<TEffect> GetEffectByIndex(qint32 index) const { return FEffects.At(index); }
    void Add(TEffect* effect) { FEffects.Add(effect); }
    void Delete(qint32 index) { FEffects.DeleteAt(index); }
    void Clear() { FEffects.Clear(); }
    void Render(); // one frame of each; those that have ended leave

private:
    TReferencedList<TEffect> FEffects;
};
