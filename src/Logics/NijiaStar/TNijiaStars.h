#pragma once

#include "Foundation/Common/TEntity.h"

#include <QList>

// One star of a hero. Its number is that of the sub-point which it has reached; 0: none.
class TNijiaStar : public TEntity {};

// The stars of a hero, by slot. A slot may be empty.
class TNijiaStars {
public:
    static constexpr qint32 CAPACITY_NijiaStar = 10;

    qint32 Count() const { return qint32(FNijiaStars.size()); }
    Ptr<TNijiaStar> GetNijiaStarByIndex(qint32 index) const { return FNijiaStars.value(index); }
    void SetNijiaStarByIndex(qint32 index, TNijiaStar* star); // at Count it is added
    void Add(TNijiaStar* star) { FNijiaStars.append(star); }
    void Clear() { FNijiaStars.clear(); } // the slots go too

private:
    QList<Ref<TNijiaStar>> FNijiaStars = QList<Ref<TNijiaStar>>(CAPACITY_NijiaStar);
};
