#pragma once

#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Platform/Fields.h"

// Somebody in the temple, with what he has to say.
struct THonorPlayer {
    QString Name;
    quint32 Server = 0, Level = 0, Hero = 0, Power = 0;
    QString Desc1;
    template <class V> void Fields(V& v) {
        v("Name", Name)("Server", Server)("Level", Level)("Hero", Hero)("Power", Power)("Desc1", Desc1);
    }
};

// How far the player has come on the master road. Its rows carry the progress.
struct TMasterRoad {
    qint32 IsFirst = 0; // 0: the road's NPC opens the window of points, not the road
    qint32 MyScore = 0; // for its shop
    qint32 TempleIndex = 0, TempleStatus = 0;
    QString Manifesto = u""_s;
    QList<TMasterRoadVenue*> VenuesData;
    QList<THonorPlayer> HonorPlayers;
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
