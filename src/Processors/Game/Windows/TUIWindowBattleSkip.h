#pragma once

#include "Processors/Game/Windows/TUIWindowConfirmation.h"

#include <map>

// Asks before a fight whether the player wants to see it. The answers are kept for each type of battle, and shared by
// all who ask.
class TUIWindowBattleSkip : public TUIWindowConfirmation {
public:
    void Perform_UIDispatch(); // gives it its looks
    void SetVisible(bool visible) override;

    static bool GetBattleSkipStatus(qint32 battleType);
    static void SetBattleSkipStatus(bool skip, qint32 battleType);
    static bool IsClickSkip();
    static void SetIsClickSkip(bool skip);
};
