#pragma once

#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"

// How far the player has come on the master road. Its rows carry the progress.
struct TMasterRoad {
    qint32 IsFirst = 0; // 0: the road's NPC opens the window of points, not the road
    qint32 MyScore = 0; // for its shop
    qint32 TempleIndex = 0, TempleStatus = 0;
    QString Manifesto = u""_s;
    QList<TMasterRoadVenue*> VenuesData;
    QList<TMasterRoadMall*> MallData;

    Ptr<TMasterRoadVenue> GetVenueByIdentify(qint32 id) const { return ByIdentifier(VenuesData, id); }
    Ptr<TMasterRoadMall> GetMallByIdentify(qint32 id) const { return ByIdentifier(MallData, id); }
    qint32 GetVenuePointByIdentify(qint32 id) const {
        const auto venue = GetVenueByIdentify(id);
        return venue ? venue->CurPoint : 0;
    }

private:
    template <class T> static Ptr<T> ByIdentifier(const QList<T*>& rows, qint32 id) {
        for (T* row : rows)
            if (row->Identifier() == id) return row;
        return nullptr;
    }
};
