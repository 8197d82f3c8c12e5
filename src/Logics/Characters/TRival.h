#pragma once

#include "Logics/Characters/THeros.h"
#include "Platform/Fields.h"

// Whom another player brings.
struct TRivalTeam {
    quint32 Pet = 0;      // a BasePet row
    QList<quint32> Heros; // templates

    QString TargetPetLevel;
    THeros TargetHeros;
    void Complete(); // these two from the above
};

// Another player as the ladders between servers show it.
struct TRival : TRivalTeam {
    quint32 TargetRank = 0;
    QString PlayerName, ServerName;
    quint32 PlayerLevel = 0, FightPower = 0;
    template <class V> void Fields(V& v) {
        v("TargetRank", TargetRank)("PlayerName", PlayerName)("ServerName", ServerName)("PlayerLevel", PlayerLevel);
        v("FightPower", FightPower)("Pet", Pet)("Heros", As<Counted<qint16>>(Heros));
    }
};
