#pragma once

#include "Logics/NinjaRelation/TNinjaRelationData.h"

// One kind of what the player can give to a bond, and how much of it he has.
struct TNinjaRelationOffer {
    quint32 Kind = 0; // of NinjaRelationGifts
    bool IsOpen = false;
    quint32 Price = 0, Exp = 0, Have = 0; // for one time
    QString Name;
    bool IsGold() const;
    bool Affords(quint32 count) const { return quint64(Price) * count <= Have; }

    static TNinjaRelationOffer Of(quint32 kind);
    quint32 Needed(const TNinjaGroupBuff& bond) const;        // as often as the bond has room for it
    QList<quint32> Counts(const TNinjaGroupBuff& bond) const; // to choose from, for more than one time
};
