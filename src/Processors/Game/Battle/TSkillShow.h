#pragma once

#include "Logics/Battle/model/TBattleInfo.h"

// The demonstration of a fighter: a made-up battle of one turn, in which it uses its attack and its skill. No server
// takes part.
class TSkillShow {
public:
    // None for a role that no table has: tell the player ERROR_Id.
    Ref<TBattleInfo> MakeReport(quint32 role);
    static constexpr Text ERROR_Id = u"Id 异常";

    // The keys of its effect scripts; those of the last show that had some.
    quint32 AttackId() const { return FAttackId; }
    quint32 SkillId() const { return FSkillId; }

private:
    quint32 FAttackId = 0, FSkillId = 0;
};
