#pragma once

#include "Platform/Object.h"

// The wing of a player.
class TWing : public Object {
public:
    static constexpr qint32 HIDEWING_Hidden = 1;
    static constexpr qint32 HIDEWING_Shown = 2;

    quint32 WingID = 0;
    quint32 TransformID = 0; // the look that it has for a time; 0: its own
    qint32 HideWing = 0;     // HIDEWING_*
};
