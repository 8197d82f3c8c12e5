#pragma once

#include <QtGlobal>

class DisplayContainer;

// The small face of a hero, in a place that a clip has left free for it.
namespace HeroFace {
void Show(DisplayContainer& place, quint32 hero, quint32 module = 0); // 0: none
}
