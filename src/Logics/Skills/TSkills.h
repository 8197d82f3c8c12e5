/*
 * A hero's list of skills, found by index or identifier, in which ChangeMountSkill keeps the
 * Mounted flag on one skill at most.
 */
#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/Skills/TSkill.h"

class TSkills : public TReferencedList<TSkill> {
public:
    Ptr<TSkill> GetSkillByIndex(qint32 index) const { return At(index); }
    Ptr<TSkill> GetSkillByIdentifier(quint32 identifier) const { return ByIdentifier(identifier); }

    void Sort();                     // the mounted one, then by Sort
    quint32 GetMountSkillId() const; // 0: none
    void ChangeMountSkill(quint32 identifier);
};
