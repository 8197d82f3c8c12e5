#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Resources/Constants/CONST_MODULES.h"

class TSkillShow;

// How a fighter's attack and his skill look: the entries of his scripts that have these keys.
struct TFighterLooks {
    Value Scripts;
    quint32 Normal = 0, Skill = 0;
    static TFighterLooks Of(const TRoleBattleInfo& role);
};

// The effect behind a fighter whose talent (a THeroTalent) is an aura; 0: none.
quint32 AuraOf(qint32 talent);

// The pictures that a battle needs, each once.
struct TBattleResources {
    QList<quint32> FModelVect, FLargeVect; // figures, and the portraits of heroes and bosses
    QList<quint32> FSkillVect;             // effects
    QList<quint32> FBackgroundVect;        // to which effects switch

    // A show has effects of its own for the first side.
    static TBattleResources Of(const TBattleInfo& report, const TSkillShow* show = nullptr);
    // Whoever waits for primary loads waits for them. They belong to the module.
    void Load(quint32 module = CONST_MODULES::MODULE_Battle) const;
};
