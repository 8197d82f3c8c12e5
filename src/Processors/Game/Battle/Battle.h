#pragma once

#include "Logics/Battle/model/TBattleInfo.h"

#include <functional>

// What the parts of a battle say to each other.

class TBattleStage;
class TGoneWord;

namespace Battle {
class TRole;

using TRoles = QList<TRole*>; // pooled: none of them ever goes. An entry may be empty

// A word to float over the field: `FTextFunction({.Type = TBattleStage::TYPETEXT_Float, .X = x, .Text = u"125"_s})`.
struct TEffectText {
    qint32 Type = 0;
    qint32 Direction = 0; // -1 to the left, 1 to the right
    double X = 0, Y = 0;
    QString Text = u"0"_s;
    bool Big = false;
    qint32 Status = 0; // CONST_BATTLE::TEXT_FIGHT_STATUS_*
    quint32 Color = 0xFFFFFF, FilterColor = 0;
    bool Penetration = false;
};
// Gives the word, where the caller is to go on with it.
using TTextFunction = std::function<Ptr<TGoneWord>(const TEffectText&)>;
} // namespace Battle
