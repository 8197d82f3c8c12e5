/*
 * Puts four ready-made parts together as one event, each as an empty subclass, so every tab has
 * its own type.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// Halloween.
class THallowmasActive1 : public TSignPart {};
class THallowmasActive2 : public TBoxesPart {};
class THallowmasActive3 : public TGiftPart {};
class THallowmasActive4 : public TRechargePart {};

class THallowmasActiveDatas
    : public TActiveDatas<THallowmasActive1, THallowmasActive2, THallowmasActive3, THallowmasActive4> {};
