#pragma once

#include "Processors/Game/Battle/TBattleStage.h"

// The fields of earlier battles, for the next ones. Each screen keeps its own.
class TPoolBattleStages {
public:
    // On top of what the screen shows.
    TBattleStage* GetBattleStage(TUIComponent* screen) {
        if (FPoolBattleStage.isEmpty()) return Create<TBattleStage>(screen).Get();
        TBattleStage* stage = FPoolBattleStage.takeLast();
        screen->AddChild(stage);
        return stage;
    }
    void SaveBattleStage(TBattleStage* stage) {
        stage->RemoveFromParent();
        stage->Reset();
        FPoolBattleStage += stage;
    }

private:
    QList<TBattleStage*> FPoolBattleStage; // components of the screen
};
