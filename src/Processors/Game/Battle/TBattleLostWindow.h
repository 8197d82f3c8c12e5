/*
 * Adds a line of text and a sound of its own to the tips window.
 */
#pragma once

#include "Processors/Game/Battle/TBattleEndWindow.h"

// A defeat without rewards.
class TBattleLostWindow : public TBattleTipsWindow {
public:
    void Construct(TUIComponent* parent);
    void SetWindow(const QString& text, bool showReplay = false, bool autoClose = false);

protected:
    quint32 Sound() const override;
};
