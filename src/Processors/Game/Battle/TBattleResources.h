#pragma once

#include "Logics/Battle/model/TBattleInfo.h"

class TSkillShow;

// The pictures that a battle needs, each once.
struct TBattleResources {
    QList<quint32> FModelVect, FLargeVect; // figures, and the portraits of heroes and bosses
    QList<quint32> FSkillVect;             // effects
    QList<quint32> FBackgroundVect;        // to which effects switch

    // A show has effects of its own for the first side.
    static TBattleResources Of(const TBattleInfo& report, const TSkillShow* show = nullptr);
    void Load() const; // whoever waits for primary loads waits for them
};
