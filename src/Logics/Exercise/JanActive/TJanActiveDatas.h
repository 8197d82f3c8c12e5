/*
 * Joins a gift part and a recharge part into one event.
 */
#pragma once

#include "Logics/Exercise/TEventParts.h"

// The event of January.
class TJanActive1 : public TGiftPart {};
class TJanActive2 : public TRechargePart {};

class TJanActiveDatas : public TActiveDatas<TJanActive1, TJanActive2> {};
