/*
 * Copies a font's values into the text format used for drawing; Leading becomes LineSpacing.
 */
#include "Foundation/Fonts/TFont.h"

void TFont::FlushTextFormat(TextFormat& format) const {
    format.Font = FValues.Name;
    format.Size = FValues.Size;
    // This constructor ignores alpha: 0x80FF0000 gives opaque red.
    format.Color = QColor(FValues.Color);
    format.Bold = FValues.Bold;
    format.Italic = FValues.Italic;
    format.Underline = FValues.Underline;
    format.LetterSpacing = FValues.LetterSpacing;
    format.LineSpacing = FValues.Leading;
}
