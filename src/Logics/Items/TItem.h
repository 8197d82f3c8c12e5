#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TReferencedList.h"

// One reward or cost: a currency, an item, experience and so on, as its type says.
class TItem : public TPooled<Object> {
public:
    qint32 Type = 0;
    qint32 ID = 0; // within the type
    qint32 Count = 0;
};

class TItems : public TReferencedList<TItem> {
public:
    Ptr<TItem> RewardByIndex(qint32 index) const { return At(index); }
    Ptr<TItem> GetItemById(qint32 id) const { // of any type
        return First([&](const TItem& item) { return item.ID == id; });
    }

    // Sums.
    quint32 Money() const;
    quint32 Exp() const;
    quint32 Prestige() const;
    quint32 Soul() const;
    quint32 ChallengeHurt() const;
    // Name and count; none when there is no such reward.
    QString ReincarnatonScore() const;
    QString AwakenSoul() const;
    // What result windows draw.
    QList<Ref<TItem>> ItemIDs() const;
    QList<qint32> ItemIDWithOutExpMoney() const;
    QList<qint32> ItemQuantityWithOutExpMoney() const; // of the same rewards
};
