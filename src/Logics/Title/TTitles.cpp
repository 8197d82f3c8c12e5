/*
 * Finds, equips and orders titles. Only Sort orders the list, so after Add or SetEquipTitle it
 * must be called again.
 */
#include "Logics/Title/TTitles.h"

#include <algorithm>

Ptr<TTitle> TTitles::GetTitleByIdentifier(quint32 identifier) const {
    for (const auto& title : FTitles)
        if (title->Identifier == identifier) return title;
    return nullptr;
}

void TTitles::DeleteTitleByIdentifier(quint32 identifier) {
    if (TTitle* title = GetTitleByIdentifier(identifier)) FTitles.removeOne(title);
}

void TTitles::SetEquipTitle(quint32 identifier) {
    // Clears the flag on the others in the same pass, so the former title needs no separate step.
    for (const auto& title : FTitles) title->IsEquiped = identifier && title->Identifier == identifier;
}

void TTitles::Sort() {
    std::stable_sort(FTitles.begin(), FTitles.end(), [](const Ref<TTitle>& a, const Ref<TTitle>& b) {
        return a->IsEquiped != b->IsEquiped ? a->IsEquiped > b->IsEquiped : a->Identifier < b->Identifier;
    });
}
