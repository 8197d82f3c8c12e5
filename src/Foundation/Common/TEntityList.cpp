/*
 * Keeps records in a list and looks them up by a linear search. Each change ends in SizeChanged,
 * which updates the count and calls Dono if needed.
 */
#include "Foundation/Common/TEntityList.h"

Ptr<TEntity> TEntityList::GetEntityByIndex(qint32 index) const {
    return index >= 0 && index < FTamanho ? FEntities[index].Get() : nullptr;
}

// An unknown identifier makes Find give -1, which GetEntityByIndex turns into none.
Ptr<TEntity> TEntityList::GetEntityByIdentifier(quint32 identifier) const { return GetEntityByIndex(Find(identifier)); }

qint32 TEntityList::IndexOf(const TEntity* entity) const {
    const auto found = std::find(FEntities.begin(), FEntities.end(), entity);
    return found == FEntities.end() ? -1 : qint32(found - FEntities.begin());
}

void TEntityList::Add(TEntity* entity) {
    FEntities.append(entity);
    SizeChanged();
}

Ref<TEntity> TEntityList::Delete(qint32 index) {
    if (index < 0 || index >= FEntities.size()) return nullptr;
    const Ref<TEntity> removed = FEntities.takeAt(index);
    SizeChanged();
    return removed;
}

void TEntityList::DeleteByIdentifier(quint32 identifier) { Delete(Find(identifier)); }

void TEntityList::Clear() {
    // Holds the old entries until Dono has been told, so they are released after the list is
    // already empty.
    const auto removed = std::exchange(FEntities, {});
    SizeChanged();
}

qint32 TEntityList::Find(quint32 identifier) const {
    for (qint32 i = 0; i < FEntities.size(); ++i)
        if (FEntities[i]->Identifier() == identifier) return i;
    return -1;
}

void TEntityList::SizeChanged() {
    // The count is renewed before Dono runs. Going from 1 to 0 reports false, from 0 to 1 true,
    // from 3 to 2 nothing.
    const qint32 before = std::exchange(FTamanho, qint32(FEntities.size()));
    if ((before == 0) != (FTamanho == 0) && Dono) Dono(FTamanho != 0);
}
