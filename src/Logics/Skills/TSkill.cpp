/*
 * Fills a skill from its row in the table of skills.
 */
#include "Logics/Skills/TSkill.h"

#include "Logics/DatebaseVO/VO/SkillRows.h"

void TSkill::SetValueForOneselfBySkillId(quint32 identifier) {
    Coerce(identifier);
    const auto row = FindRow<TSkillConfig>(identifier);
    // By now the identifier has changed but the other fields haven't, so a skill that failed here
    // must not be used.
    if (!row) throw Failure(u"SkillConfig has no row %1"_s.arg(identifier));
    Name = row->Name;
    Description = row->Desc;
    AwakeDesc = row->Awakedesc;
    IDTexture = row->Icon;
    Sort = row->SortId;
    Type = row->Type;
    ScreeningVector = row->ScreeningVector;
}
