/*
 * Declares the end window shown when a league battle is lost.
 */
#pragma once

#include "Processors/Game/Battle/Lines/TBattleLinesEndWindow.h"

class TGroupBattleWindowLost : public TBattleLinesEndWindow {
public:
    void Construct(TUIComponent* parent);
};
