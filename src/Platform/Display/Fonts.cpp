/*
 * Turns a text format into a shared font together with its line metrics. Get fills unset fields
 * with defaults, brings the size into range and looks the result up in one map; only a key that is
 * not yet there goes on to MakeFont and is measured. The font name in the format plays no part in
 * the key or in the families chosen.
 */
#include "Platform/Display/Fonts.h"

#include "Platform/Text.h"

#include <QFontMetricsF>

#include <algorithm>
#include <cmath>
#include <map>

namespace Fonts {
namespace {
constexpr int SIZE_Title = 17; // bold from here on: titles, great buttons, the words of a battle

QFont MakeFont(int size, bool bold, bool italic, bool antiAlias, double letterSpacing) {
    QFont font;
    QStringList families{u"Cabin"_s, u"DejaVu Sans"_s, u"WenQuanYi Micro Hei"_s};
    // Qt takes the families in order, so this one comes first for bold text of 17 pixels and more;
    // bold at 16 or regular at 17 goes without it.
    if (bold && size >= SIZE_Title) families.prepend(u"Reggae One"_s);
    font.setFamilies(families);
    font.setPixelSize(size);
    font.setBold(bold);
    font.setItalic(italic);
    font.setLetterSpacing(QFont::AbsoluteSpacing, letterSpacing);
    font.setHintingPreference(QFont::PreferVerticalHinting); // widths stay true when the stage is scaled
    font.setStyleStrategy(antiAlias ? QFont::PreferAntialias : QFont::NoAntialias);
    return font;
}
} // namespace

const Face& Get(const TextFormat& format, bool antiAlias) {
    // The tuple must keep the order of MakeFont's parameters, because std::apply hands it over as
    // the arguments. Sizes are rounded, then clamped: 12.4 becomes 12, 0 becomes 1 and 300 becomes
    // 256.
    const auto key = std::tuple(
        int(std::clamp(std::round(format.Size.value_or(*Plain().Size)), 1.0, double(LargestSize))),
        format.Bold.value_or(false), format.Italic.value_or(false), antiAlias, format.LetterSpacing.value_or(0));
    // A map keeps its entries in place when others are added, so references handed out earlier
    // stay valid.
    static auto& faces = *new std::map<decltype(key), Face>; // never freed: fonts must not outlive the application
    const auto found = faces.find(key);
    if (found != faces.end()) return found->second;
    const QFont font = std::apply(MakeFont, key);
    QFont line = font; // whatever the glyphs: all lines of a size are equally high
    line.setFamilies({u"DejaVu Sans"_s});
    const QFontMetricsF metrics(line);
    return faces.emplace(key, Face{font, std::ceil(metrics.ascent()), std::ceil(metrics.descent())}).first->second;
}

const TextFormat& Plain() {
    // Get reads Size from here without a test, so it must stay set.
    static const TextFormat plain{.Font = u"DejaVu Sans"_s,
                                  .Size = 12,
                                  .Color = QColor(Qt::black),
                                  .Bold = false,
                                  .Italic = false,
                                  .Underline = false,
                                  .Align = TextFormat::Left,
                                  .LineSpacing = 0,
                                  .LetterSpacing = 0,
                                  .Link = QString()};
    return plain;
}
} // namespace Fonts
