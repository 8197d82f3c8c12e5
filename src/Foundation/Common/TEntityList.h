#pragma once

#include "Foundation/Common/TEntity.h"

#include <QList>

#include <functional>

// Records in the order in which they came. Tells its owner when it turns empty or non-empty.
class TEntityList {
public:
    // Whoever wants to know: true when the list has become non-empty, false when it has become empty.
    std::function<void(bool notEmpty)> Dono;

    qint32 Tamanho() const { return FTamanho; }
    qint32 Count() const { return FTamanho; }
    Ptr<TEntity> GetEntityByIndex(qint32 index) const; // none outside the list
    Ptr<TEntity> GetEntityByIdentifier(quint32 identifier) const;
    qint32 IndexOf(const TEntity* entity) const; // -1: absent

    void Add(TEntity* entity);
    Ref<TEntity> Delete(qint32 index); // gives what was removed
    void DeleteByIdentifier(quint32 identifier);
    void Clear();

private:
    qint32 Find(quint32 identifier) const;
    void SizeChanged();

    QList<Ref<TEntity>> FEntities;
    qint32 FTamanho = 0;
};

// The same list for entries of one class.
template <class T> class TEntityListOf : public TEntityList {
public:
    Ptr<T> GetEntityByIndex(qint32 index) const { return Cast(TEntityList::GetEntityByIndex(index)); }
    Ptr<T> GetEntityByIdentifier(quint32 identifier) const {
        return Cast(TEntityList::GetEntityByIdentifier(identifier));
    }
    void Add(T* entity) { TEntityList::Add(entity); }
    Ref<T> Delete(qint32 index) { return Cast(TEntityList::Delete(index)); }

private:
    static T* Cast(TEntity* entity) { return static_cast<T*>(entity); }
};
