/*
 * Joins four tabs into one event; three take their content from shared parts, the last hands
 * itself over as a ranking.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// The event of June.
class TJuneActive1 : public TSignPart {};
class TJuneActive2 : public TBoxesPart {};
class TJuneActive3 : public THeroesPart {};
class TJuneActive4 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Ranking(*this); }
};

class TJuneActiveDatas : public TActiveDatas<TJuneActive1, TJuneActive2, TJuneActive3, TJuneActive4> {};
