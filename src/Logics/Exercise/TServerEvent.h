#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// An event that the server opens and closes. One number names it everywhere: on the bars of icons (TYPE_*List* of
// CONST_SHORTCUTS), in the flags of what is open, and in its packets.
struct TServerEvent {
    enum TFamily : quint8 { FAMILY_Month, FAMILY_Feast, FAMILY_Battle, FAMILY_Treasure, FAMILY_Shop };
    struct TModel {
        QList<Ref<TBaseActivity>> Activities; // what it is made of: one for most events
        Ref<TBaseActiveDatas> Datas;          // that holds them, if they are several
    };

    quint32 Type;
    Text Name;
    TFamily Family;
    QList<quint32> Packets; // PACKETID_SC_*_LoadInfoRet, which tell of its activities
    TModel (*Shared)();     // that of the logic core
    TModel (*Make)();       // a new one, for whoever plays the server
    bool HasRule;           // its model says when there is something to collect; else it goes by what waits on its tabs

    static const QList<TServerEvent>& All();
    static Ptr<const TServerEvent> Find(quint32 type);
};
