#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"

#include <QList>

// A skill that a hero has. It goes by its row in the table of skills.
class TSkill : public TPooled<TEntity> {
public:
    static constexpr qint32 SKILL_TYPE_NORMAL = 0;
    static constexpr qint32 SKILL_TYPE_AWAKEN = 1;

    QString Name = u""_s, Description = u""_s, AwakeDesc = u""_s;
    quint32 IDTexture = 0;
    quint32 Sort = 0;
    qint32 Type = SKILL_TYPE_NORMAL;
    bool Mounted = false;          // the one that the hero fights with
    QList<qint32> ScreeningVector; // what lists filter by: a category, a group, and the grade within the group

    // Takes everything but Mounted from the table. Throws when the skill isn't there.
    void SetValueForOneselfBySkillId(quint32 identifier);
};
