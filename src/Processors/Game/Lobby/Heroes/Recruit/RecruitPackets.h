#pragma once

#include "Processors/Game/Lobby/Growth/Talent/GiftPackets.h"

// A hero of the archive (DrawNinja row).
struct TRecruitHero {
    static constexpr qint32 STAR_Max = 5;
    qint32 Identifier = 0;
    qint32 Pieces = 0; // drawn, not used yet
    qint32 Star = 0;   // 0: not activated
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Pieces", Pieces)("Star", Star); }
};
struct TRecruitPacket {
    QList<TRecruitHero> Heros;
    QList<qint32> Drawn; // just now: DrawNinjaArchive rows
    template <class V> void Fields(V& v) {
        v("Heros", As<Counted<quint16>>(Heros))("Drawn", As<Counted<quint16>>(Drawn));
    }
};
struct TRecruitTotals {
    qint32 Score = 0; // draws so far
    qint32 Point = 0; // for the mall
    template <class V> void Fields(V& v) { v("Score", Score)("Point", Point); }
};
struct TRecruitDrawRequest {
    qint32 Kind = 0, Count = 1;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Count", Count); }
};
// The gifts for so many draws (DrawNinjaConfig rows) that were taken.
struct TRecruitWarOrder {
    QList<TGiftClaim> Taken;
    bool ToppedUp = false; // then the second gifts are his, too
    template <class V> void Fields(V& v) { v("Taken", As<Counted<quint16>>(Taken))("ToppedUp", ToppedUp); }

    bool Has(const TGiftClaim& gift) const {
        return std::ranges::any_of(Taken, [&](const TGiftClaim& each) {
            return each.Identifier == gift.Identifier && each.Kind == gift.Kind;
        });
    }
};
