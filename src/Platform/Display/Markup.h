#pragma once

#include "Platform/Display/TextFormat.h"

// Marked-up text: `font` (color, size, face), `b`, `i`, `u`, `a href='event:…'`, `br`, `p` (align) and entities. Names
// in any case, values in single, double or no quotes, blanks round `=`. Blanks and line breaks in the text stay.
// Broken markup never fails: what is no tag shows as it stands, an unknown tag shows what is in it, a closing tag ends
// its own format only, and an open one holds to the end.
namespace Markup {
struct Parsed {
    QString Text;
    TextRuns Runs;
};
Parsed Parse(const QString& marked);

// A text from outside, such as another player's name, that is to show as it stands inside marked-up text.
QString Escaped(const QString& text);
} // namespace Markup
