/*
 * Joins a task gift part and a tab that hands itself over as a game into one event.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// The event of May 2015.
class TMayActive1_2015 : public TTaskGiftPart {};
class TMayActive2_2015 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this); }
};

class TMayActiveDatas_2015 : public TActiveDatas<TMayActive1_2015, TMayActive2_2015> {};
