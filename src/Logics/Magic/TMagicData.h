#pragma once

#include "Logics/DatebaseVO/VO/PracticeRows.h"

// An energy that the player practises, at its present level.
struct TMagic {
    quint32 MagicID = 0; // that level, a row of TMewMagic
    quint32 CurExp = 0;  // since it has it
    quint32 GoldPracticeCount = 0;
    template <class V> void Fields(V& v) {
        v("MagicID", MagicID)("CurExp", CurExp)("GoldPracticeCount", GoldPracticeCount);
    }
    Ptr<TMewMagic> Row() const { return FindRow<TMewMagic>(MagicID); }
    quint32 Level() const { return Row() ? Row()->Level : 0; }
    void Refill(quint32 magic) { // keeps what it has if there is no such level
        if (FindRow<TMewMagic>(magic)) MagicID = magic;
    }
};

class TMagics {
public:
    qint32 Count() const { return qint32(FMagics.size()); }
    Ptr<TMagic> GetMagicByIndex(quint32 index) { return index < FMagics.size() ? &FMagics[index] : nullptr; }
    void Add(const TMagic& magic) { FMagics += magic; }
    const QList<TMagic>& All() const { return FMagics; }
    template <class V> void Fields(V& v) { v("Magics", FMagics); }

private:
    QList<TMagic> FMagics;
};

using TMagicLevels = QList<TMewMagic*>;

class TMagicData {
public:
    bool IsCanDown = false; // the server has told of the energies: the window may open
    TMagics Magics;
    quint32 SilverPracticeCount = 0; // today
    quint32 StageID = 0;             // the stage of the mountain to fight next; 0: none yet
    TMagicLevels MagicLevels;        // of all energies

    bool CheckStatus() const; // silver practices are left
};
