#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// An event that the server opens and closes. One number names it everywhere: on the bars of icons (TYPE_*List* of
// CONST_SHORTCUTS), in the flags of what is open, and in its packets.
struct TServerEvent {
    enum TFamily : quint8 { FAMILY_Month, FAMILY_Feast, FAMILY_Battle, FAMILY_Treasure, FAMILY_Shop };
    using TActivities = QList<Ref<TBaseActivity>>; // what it is made of: one for most events

    quint32 Type;
    Text Name;
    TFamily Family;
    QList<quint32> Packets;  // PACKETID_SC_*_LoadInfoRet, which tell of its activities
    TActivities (*Shared)(); // those of the logic core
    TActivities (*Make)();   // new ones, for whoever plays the server

    static const QList<TServerEvent>& All();
    static Ptr<const TServerEvent> Find(quint32 type);
};
