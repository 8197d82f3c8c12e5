#pragma once

#include "Foundation/Common/TEntity.h"

#include <QList>

#include <array>

// A point of the star maps. It goes by its row in their table.
class TEsotericPoint : public TEntity {
public:
    quint32 MapNum = 0, PointIndex = 0;      // its map, and its place there from 1 on
    quint32 IsSkill = 0;                     // else it adds to attributes
    quint32 NeedFetch = 0, NeedNewFetch = 0; // soul and awakened soul that lighting it takes
    // What it gives; the lists run side by side. The first Value of a skill point is the skill.
    QList<quint32> Type;   // BASEATTRIBUTENAME_*
    QList<quint32> Target; // 1 to 4: the captain, and three places of the formation
    QList<double> Value;
};

// A bonus in hundredths.
struct TAdditionRate {
    qint32 Key = 0; // BASEATTRIBUTENAME_*
    qint32 Value = 0;
};

// All points of the player, and what the lit ones add to the three places of the formation.
class TEsotericPoints : public Object {
public:
    static constexpr qint32 CAPACITY_Location = 3;

    void Construct() { Init(); }

    quint32 Pofession = 0;

    qint32 FPointsCount() const { return qint32(FPoints.size()); }
    void AddEsotericPoint(TEsotericPoint* point) { FPoints.append(point); }
    Ptr<TEsotericPoint> GetEsotericPointByIndex(qint32 index) const { return FPoints.value(index); }
    Ptr<TEsotericPoint> GetEsotericPointByIdentifier(quint32 identifier) const;

    void Init(); // no points yet, and the bonuses as they are before any is lit
    const QList<TAdditionRate>& GetRatesByIndex(qint32 location) const { return FRates.at(size_t(location)); }
    void SetFormationBonus(quint32 target, double rate, qint32 key);

private:
    QList<Ref<TEsotericPoint>> FPoints;
    std::array<QList<TAdditionRate>, CAPACITY_Location> FRates;
};
