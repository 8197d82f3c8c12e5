#pragma once

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/Illustrated/TIllustrated.h"

// What the player's album is worth.
class TIllustratedModel {
public:
    TIllustratedModel() = delete;

    struct TLevel {
        quint32 Level = 0, Exp = 0, MaxExp = 0; // 0: below the first
    };
    using TAttributes = QList<std::pair<qint32, double>>;

    static quint32 IllustratedType(quint32 entry); // its tab, from 1; 0: none
    static TLevel IllustratedLevel(quint32 experience);
    template <class... Args> static QString TextFormat(qint32 text, const Args&... args) {
        return TUtilityString::Format(text, args...);
    }
    static QString AttributeFormat(qint32 attribute, double value);

    // The pages that are complete: of a tab, and all.
    static QList<TIllustratedEntry> ActivationAddAttribute(quint32 type);
    static QList<TIllustratedEntry> ActivationTotalAttribute();
    static bool IsComplete(const TIllustratedEntry& entry);

    static TAttributes IllustratedAddAttribute(const TIllustratedEntry& entry);
    static TAttributes MergeAddAttribute(TAttributes sum, const TAttributes& more);
    static TAttributes Pairs(const QList<Value>& cell);
};
