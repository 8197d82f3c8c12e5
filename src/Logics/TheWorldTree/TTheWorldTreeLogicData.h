#pragma once

#include "Platform/Object.h"

// The player's world tree.
class TTheWorldTreeLogicData : public Object {
public:
    qint32 CurPenetrateState = 0; // 1: he meditates there
};
