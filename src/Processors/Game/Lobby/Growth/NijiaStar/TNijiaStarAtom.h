#pragma once

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/StarRows.h"

// A point of a hero's star.
struct TNijiaStarAtom {
    Ptr<const TSevenHeroLittleStar> Row;
    bool IsActivate = false;
    quint32 Identifier() const { return quint32(Row->Identifier()); }

    static quint32 Reached(const THero& hero, qint32 star); // the last point that is lit; 0: none
    static QList<TNijiaStarAtom> Of(const THero& hero, qint32 star);
    static qsizetype CountActive(const THero& hero, qint32 star);
    static qsizetype CountActive(const THero& hero); // of all stars
};

// What the tooltips say, marked up.
namespace NijiaStarTips {
QString Gains(const QList<TSevenHeroStarAddValue>& values);
QString MainPoint(const THero& hero, qint32 star);
QString SubPoint(const TNijiaStarAtom& point);
QString Attribute(const THero& hero);
} // namespace NijiaStarTips
