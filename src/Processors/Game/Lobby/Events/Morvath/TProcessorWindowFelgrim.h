#pragma once

#include "Components/Standard/TUIPanel.h"

class TMorvath;

// The flames of the practice: how many the player's souls have lit, and what each of them brings.
class TProcessorWindowFelgrim : public TUIPanel {
public:
    void UpdateUI(const TMorvath& practice);
};
