#pragma once

#include "content/Skins.h"

// A texture file out of one SVG file. Its origin is the anchor. Each group named by a number is the sequence of that
// number; without one the whole drawing is sequence 0. `data-duration` is a frame's time in milliseconds (100), and
// `data-timing` says `manual`, `once` or `loop` (what moves loops).
QByteArray MakeTexture(Skins& skins, const QString& path, quint32 identifier);
