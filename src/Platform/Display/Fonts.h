#pragma once

#include "Platform/Display/TextFormat.h"

#include <QFont>

// The one place that makes fonts. Whatever name is asked for, the glyphs are those of DejaVu Sans and, for what it
// lacks, of WenQuanYi Micro Hei: so every machine shows the same, in Portuguese and in Chinese.
namespace Fonts {
inline constexpr int LargestSize = 256; // pixels

struct Face {
    QFont Font;
    double Ascent, Descent; // whole pixels, the same for every text
};
const Face& Get(const TextFormat& format, bool antiAlias = true); // lives as long as the process

const TextFormat& Plain(); // beneath every other: black, 12 pixels, to the left
} // namespace Fonts
