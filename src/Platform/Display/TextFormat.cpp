/*
 * Lays formats over one another and keeps them for ranges of a text. Runs stay sorted, without
 * overlap and never empty, and characters without a format have no run. Apply and Replace rebuild
 * the whole list through Append, which drops empty ranges and joins equal neighbours.
 */
#include "Platform/Display/TextFormat.h"

#include <algorithm>

TextFormat TextFormat::Over(const TextFormat& beneath) const {
    TextFormat all = *this;
    const auto fill = [&](auto field) {
        if (!(all.*field)) all.*field = beneath.*field;
    };
    // A new field of TextFormat needs its line here, or its value beneath is lost.
    fill(&TextFormat::Font);
    fill(&TextFormat::Size);
    fill(&TextFormat::Color);
    fill(&TextFormat::Bold);
    fill(&TextFormat::Italic);
    fill(&TextFormat::Underline);
    fill(&TextFormat::Align);
    fill(&TextFormat::LineSpacing);
    fill(&TextFormat::LetterSpacing);
    fill(&TextFormat::Link);
    return all;
}

TextFormat TextRuns::At(int index) const {
    const auto run = std::find_if(FRuns.begin(), FRuns.end(), [&](const Run& each) { return index < each.End; });
    return run != FRuns.end() && index >= run->Begin ? run->Format : TextFormat();
}

void TextRuns::Append(int begin, int end, const TextFormat& format) {
    if (begin >= end || format == TextFormat()) return;
    if (!FRuns.isEmpty() && FRuns.last().End == begin && FRuns.last().Format == format) FRuns.last().End = end;
    else FRuns.append({begin, end, format});
}

// Red on [4, 9) over a bold run [2, 6) gives [2, 4) bold, [4, 6) red and bold, [6, 9) red.
void TextRuns::Apply(const TextFormat& format, int begin, int end) {
    if (begin >= end) return;
    TextRuns all;
    int done = begin; // the new format is laid up to here
    for (const Run& each : FRuns) {
        all.Append(each.Begin, std::min(each.End, begin), each.Format);
        all.Append(done, std::min(each.Begin, end), format);
        all.Append(std::max(each.Begin, begin), std::min(each.End, end), format.Over(each.Format));
        done = std::max(done, std::min(each.End, end));
        all.Append(std::max(each.Begin, end), each.End, each.Format);
    }
    all.Append(done, end, format);
    FRuns = std::move(all.FRuns);
}

// Putting 3 for [4, 6) shifts by 1: a run [2, 8) becomes [2, 4) and [7, 9), with the new text bare
// between.
void TextRuns::Replace(int begin, int end, int count) {
    const int shift = count - (end - begin);
    TextRuns all;
    for (const Run& each : FRuns) {
        all.Append(each.Begin, std::min(each.End, begin), each.Format);
        all.Append(std::max(each.Begin, end) + shift, each.End + shift, each.Format);
    }
    FRuns = std::move(all.FRuns);
}
