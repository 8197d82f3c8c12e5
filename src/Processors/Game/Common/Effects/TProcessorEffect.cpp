/*
 * Owns a screen's effect pool and layers, and moves them on at each LogicsPerform.
 */
#include "Processors/Game/Common/Effects/TProcessorEffect.h"

void TProcessorEffect::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    FPoolEffect = Create<TPoolEffect>();
    ConstructEffectLayers();
}

void TProcessorEffect::ConstructEffectLayers() { FLayerBase = ConstructEffectLayer(); }

TEffectLayer* TProcessorEffect::ConstructEffectLayer() {
    // Each layer has its own allocation, so this pointer stays valid when FLayers grows.
    return FLayers.emplace_back(std::make_unique<TEffectLayer>()).get();
}

void TProcessorEffect::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    FPoolEffect->Update();
    for (const auto& layer : FLayers) layer->Render();
}
