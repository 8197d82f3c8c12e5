#pragma once

#include "Processors/Game/Common/Effects/TEffectLayer.h"
#include "Processors/Game/Common/Effects/TPoolEffect.h"
#include "Processors/TProcessorGame.h"

// Shows effects over a screen. Its layers are gone through in the order in which they were made; on the screen a later
// made effect lies above an earlier made one.
class TProcessorEffect : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    TPoolEffect* Pool() const { return FPoolEffect; }
    TEffectLayer* LayerBase() const { return FLayerBase; }

protected:
    // Makes the base layer. An override calls it first, and then makes its own.
    virtual void ConstructEffectLayers();
    TEffectLayer* ConstructEffectLayer();

private:
    Ref<TPoolEffect> FPoolEffect;
    std::vector<std::unique_ptr<TEffectLayer>> FLayers;
    TEffectLayer* FLayerBase = nullptr;
};
