/*
 * Field layouts of the hostel's messages, each written once as a Fields template that a visitor
 * walks in order.
 */
#pragma once

#include "Platform/Fields.h"

struct TNinjaHostelInit {
    struct TEntry {
        quint32 Hero = 0, Level = 0;
        template <class V> void Fields(V& v) { v("Hero", Hero)("Level", Level); }
    };
    quint32 MaxTabCount = 0;
    QList<TEntry> Heros;
    qint32 CommonItem = 0;
    template <class V> void Fields(V& v) {
        v("MaxTabCount", MaxTabCount)("Heros", As<Counted<quint16>>(Heros))("CommonItem", CommonItem);
    }
};
inline constexpr quint32 HOSTEL_In = 1, HOSTEL_Out = 2;
struct TNinjaHostelRequest {
    quint32 Hero = 0, Status = 0; // HOSTEL_*
    template <class V> void Fields(V& v) { v("Hero", Hero)("Status", Status); }
};
struct TNinjaHostelStatus : TNinjaHostelRequest {
    qint32 CommonItem = 0;
    template <class V> void Fields(V& v) {
        // The request's fields go first, so the order is Hero, Status, CommonItem; without this
        // call the inherited two would be left out.
        TNinjaHostelRequest::Fields(v);
        v("CommonItem", CommonItem);
    }
};
