#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Platform/Object.h"

// A blood-fete item, in a bag or on a hero.
class TBloodFeteSingle : public Object {
public:
    UInt64 IdentifierUInt64;   // its own number
    quint32 Identifier = 0;    // its row in the table of such items
    qint32 PositionIndex = -1; // its slot; -1: none
    quint32 Exp = 0;
    qint32 ThisIsAccident = 0;
    // From the row.
    QString Name = u""_s;
    quint32 Level = 0, Levelcount = 0, NextLevelID = 0;
    quint32 EffectId = 0;
    quint32 AllExp = 0, NeedExp = 0, DevourExp = 0; // DevourExp: what another one gains from it
    quint32 Quality = 0;
    qint32 Type = 0, Price = 0;
    QList<Value> AddAttrArr;
    void SetValue(); // by its row; one that is unknown is reported and left as it is
};
