#pragma once

#include "Platform/Fields.h"

// An emblem or a ring, and whether the player has it.
struct TEmblemData {
    enum : qint32 { LOCK = 0, CANLOCK, UNLOCK }; // CANLOCK: he may unlock it now

    qint32 EmblemId = 0, Type = 0, Unlock = LOCK;
    QString Name, Tips, ErrorText;
    template <class V> void Fields(V& v) {
        v("EmblemId", EmblemId)("Type", Type)("Unlock", Unlock)("Name", Name)("Tips", Tips)("ErrorText", ErrorText);
    }
};
struct TEmblemInfor {
    QList<TEmblemData> EmblemDatas;
    qint32 EmblemNum = 0;
    qint32 RingId = 0, RingExp = 0;  // the level, and all experience
    qint32 EmblemId = 0, Currid = 0; // the emblem and the ring that he wears
    template <class V> void Fields(V& v) {
        v("EmblemDatas", EmblemDatas)("EmblemNum", EmblemNum)("RingId", RingId)("RingExp", RingExp);
        v("EmblemId", EmblemId)("Currid", Currid);
    }
};
struct TEmblemName {
    qint32 EmblemId = 0;
    QString Name;
    template <class V> void Fields(V& v) { v("EmblemId", EmblemId)("Name", Name); }
};
