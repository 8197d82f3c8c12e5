#pragma once

#include "Platform/Fields.h"
#include "Platform/Object.h"

// A page of the album: its row in the table, and which of its pieces the player has found.
struct TIllustratedEntry {
    quint32 ID = 0;
    QList<quint32> Parts;
    template <class V> void Fields(V& v) { v("ID", ID)("Parts", As<Counted<qint16>>(Parts)); }
};

// The player's album, as the server has it.
struct TIllustratedData {
    quint32 ChapterCount = 0, IllustratedExp = 0;
    quint32 ChapterUpgradeCount = 0, GoldUpgradeCount = 0; // how many times it was raised with each
    QList<TIllustratedEntry> IllustratedInfo;
    template <class V> void Fields(V& v) {
        v("ChapterCount", ChapterCount)("IllustratedExp", IllustratedExp)("ChapterUpgradeCount", ChapterUpgradeCount);
        v("GoldUpgradeCount", GoldUpgradeCount)("IllustratedInfo", As<Counted<qint16>>(IllustratedInfo));
    }
};
class TIllustrated : public Object, public TIllustratedData {};
