#pragma once

#include "Logics/DatebaseVO/VO/BondRows.h"

// Heroes who must be there, and on the field together if it says so.
struct TNinjaCombination {
    QList<quint32> Heros; // by the numbers under which they joined
    bool IsFormation = false;

    enum TState { STATE_Missing, STATE_NotTogether, STATE_Active };
    TState State() const;
};

// A bond between heroes. It grows with the experience that the player gives it.
struct TNinjaGroupBuff {
    quint32 TeamID = 0, Exp = 0;
    QList<const TFetters*> Levels; // at least one

    const TFetters& Level() const; // the present one
    Ptr<const TFetters> Next() const;
    quint32 ExpLeft() const { return Levels[0]->ExpTotal - std::min(Exp, Levels[0]->ExpTotal); }
    TNinjaCombination Combination() const;
};
using TNinjaGroupBuffs = QList<TNinjaGroupBuff>;

// A team, which strengthens the bonds between its heroes step by step.
struct TNinjaTeamBuff {
    struct TStep {
        TNinjaCombination Combination;
        QString Description;
    };
    QString Name;
    QList<TStep> Steps;
    qsizetype Reached() const; // how many of them
};
using TNinjaTeamBuffs = QList<TNinjaTeamBuff>;

class TNinjaRelationData {
public:
    TNinjaTeamBuffs NinjaTeamBuffs;
    TNinjaGroupBuffs NinjaGroupBuffs;
};
