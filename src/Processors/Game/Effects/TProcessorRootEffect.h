#pragma once

#include "Processors/Game/Common/Effects/TProcessorEffect.h"

// Floating texts: the newest stands on its point, and those before it make room above.
class TProcessorRootEffect : public TProcessorEffect {
public:
    static constexpr qint32 COORDINATE_TextX = 620;
    static constexpr qint32 COORDINATE_TextY = 300;
    static constexpr quint32 CAPACITY_ParallelOutputRows = CONST_EFFECT::CAPACITY_ParallelOutputRows;

    void Construct(TUIComponent* parent);

    // Without parameters in gold, at the usual place. `rows`: how many of the texts before it stay.
    void ImportText(const QString& text, const TEffectTextParameters* textParameters = nullptr,
                    const TEffectCoordinateParameters* coordinateParameters = nullptr,
                    quint32 rows = CAPACITY_ParallelOutputRows);

protected:
    void ConstructEffectLayers() override;

    TEffectLayer* FLayerText = nullptr;
    TEffectTextParameters FTextParameters;
    TEffectCoordinateParameters FEffectCoordinateParameters; // those of the last text

private:
    void MakeRoom(double y, quint32 rows, qint32 height); // of the new text
};
