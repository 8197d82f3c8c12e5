#pragma once

#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "devserver/Player.h"

// The practice of the Morvath, which two events have: one goes by the gold that is spent, the other by what is bought.
struct TMorvathPractice {
    QList<qint32> Taken; // rewards
    void Fields(FieldVisitor& v) { v("Taken", Taken); }

    Ref<TMorvath> With(quint32 souls) const;                 // as it stands
    void Take(Player& player, quint32 souls, qint32 reward); // refuses what isn't earned, or is taken already
    bool TakeAll(Player& player, quint32 souls);             // that waits, if anything does
};
