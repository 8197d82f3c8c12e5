/*
 * Joins a task gift part and a tab that hands itself over as a game.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// The event of March.
class TMarchActive1 : public TTaskGiftPart {};
class TMarchActive2 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this); }
};

class TMarchActiveDatas : public TActiveDatas<TMarchActive1, TMarchActive2> {};
