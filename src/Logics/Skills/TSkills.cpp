/*
 * Orders a hero's skills and tracks the mounted one through the Mounted flags alone.
 */
#include "Logics/Skills/TSkills.h"

void TSkills::Sort() {
    TReferencedList::Sort(
        [](const TSkill& a, const TSkill& b) { return std::pair(!a.Mounted, a.Sort) < std::pair(!b.Mounted, b.Sort); });
}

quint32 TSkills::GetMountSkillId() const {
    const Ptr<TSkill> mounted = First([](const TSkill& skill) { return skill.Mounted; });
    return mounted ? mounted->Identifier() : 0;
}

void TSkills::ChangeMountSkill(quint32 identifier) {
    // The old flag goes first, so an unknown identifier leaves no skill mounted.
    for (TSkill* skill : *this) skill->Mounted = false;
    if (const Ptr<TSkill> skill = GetSkillByIdentifier(identifier)) skill->Mounted = true;
}
