#pragma once

#include "Logics/Items/TItem.h"
#include "Processors/Game/Battle/TBattleEndWindow.h"

// A victory without items, or a defeat with rewards.
class TBattleResultWindow : public TBattleTipsWindow {
public:
    void Construct(TUIComponent* parent);
    // `shared`: against a beast that all fight, so that nobody has won it yet.
    void SetWindow(const TItems& reward, bool win = true, bool showReplay = false, bool autoClose = false,
                   bool shared = false);
    qint32 Score() const { return FScore; }
    void SetScore(qint32 score) { FScore = score; } // shown in place of the first line, until the window is left

protected:
    quint32 Sound() const override;
    void Leaving() override { FScore = 0; }

private:
    bool FIsWin = true;
    qint32 FScore = 0;
};
