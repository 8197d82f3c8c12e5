#pragma once

#include "Logics/DatebaseVO/VO/SkillRows.h"

// How the player has reformed the skills of his character: two lines for each of attack, support and guard.
class TZhenAoYiLogicData {
public:
    static constexpr qint32 SIX = 6, SEVEN = 7; // lines, and positions on each

    QList<quint32> CurIdVector = QList<quint32>(SIX); // TSkillReform, by TalentType - 1; 0: none

    // The reforms of a position, those of his profession, by their levels.
    static QList<TSkillReform*> Position(quint32 profession, qint32 talentType, qint32 position) {
        QList<TSkillReform*> rows;
        for (TSkillReform* row : AllRows<TSkillReform>())
            if (quint32(row->Professor) == profession && row->TalentType == talentType && row->Position == position)
                rows += row;
        std::ranges::stable_sort(rows, {}, &TSkillReform::Level);
        return rows;
    }
};
