#pragma once

#include "Processors/TProcessorGame.h"

class TEffectCoordinateParameters;
class TEffectTextParameters;

// The base of what floats above every screen.
class TProcessorOverView : public TProcessorGame {
public:
    std::function<void(TProcessorOverView*, const QString& text, const TEffectTextParameters*,
                       const TEffectCoordinateParameters*, quint32 rows)>
        OnEffectText;
};
