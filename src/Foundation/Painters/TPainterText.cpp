/*
 * Keeps the text, font, alignment, wrapping and format ranges as the lasting state and rebuilds
 * the inner text field from them in Refresh, which nearly every change goes through. SetTextFormat
 * alone adds to the field directly and also stores its range for later rebuilds. Evaluate measures
 * the field as it now stands, and Render uses that size to work out a place without moving the
 * painter.
 */
#include "Foundation/Painters/TPainterText.h"

#include "Foundation/Utilities/TUtilityCartisian.h"
#include "Platform/Numbers.h"

#include <cmath>

void TPainterText::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    const auto field = Create<TextField>();
    AddChild(field);
    FField = field;
    // Shifts the field's gutter out of the way, so that the text itself begins at the painter's
    // own corner.
    FField->Move(-TextField::Gutter, -TextField::Gutter);
    FField->SetAutoSize(TextField::FromLeft);
    FStubModification.OnModified = Bind<&TPainterText::FontOnModified>(this);
}

void TPainterText::FontOnModified() {
    if (!FText.isEmpty()) Refresh();
}

void TPainterText::SetText(const QString& text) {
    FText = text;
    FRanges.clear();
    Refresh();
}

void TPainterText::SetTextFormat(const TextFormat& format, qint32 begin, qint32 end) {
    if (FText.isEmpty()) return;
    FRanges.append({format, begin, end});
    FField->SetFormat(format, begin, end);
}

void TPainterText::SetWordWrap(bool wrap) {
    FWordWrap = wrap;
    Refresh();
}

void TPainterText::SetWordWrapWidth(qint32 width) {
    FWordWrapWidth = width;
    Refresh();
}

// The whole text anew: a format that is set once it is there would win over those of its ranges.
void TPainterText::Refresh() {
    FField->SetText({});
    TextFormat format;
    FFont.FlushTextFormat(format);
    format.Align = FAlignment == TAlignment::HORIZONTAL_Center  ? TextFormat::Centre
                   : FAlignment == TAlignment::HORIZONTAL_Right ? TextFormat::Right
                                                                : TextFormat::Left;
    FField->SetDefaultFormat(format);
    FField->SetEffects(Effects());
    FField->SetWordWrap(FWordWrap);
    if (FWordWrap) FField->SetWidth(FWordWrapWidth + 2 * TextField::Gutter);
    FlushText(*FField);
    for (const TRange& range : FRanges) FField->SetFormat(range.Format, range.Begin, range.End);
}

void TPainterText::Evaluate(TBounds& bounds) const {
    // A mirrored painter has a negative scale but still a positive size. Rounding up keeps the
    // last fraction: 40.2 wide at scale 1.5 is 60.3 and gives 61.
    const double width = FField->TextWidth() * std::abs(ScaleX()), height = FField->TextHeight() * std::abs(ScaleY());
    TUtilityCartisian::BoundsSetSize(bounds, Numbers::ToInt(std::ceil(width)), Numbers::ToInt(std::ceil(height)));
}

qint32 TPainterText::TextHeight() const {
    TBounds bounds;
    Evaluate(bounds);
    return bounds.Height();
}

double TPainterText::CharacterX(qsizetype index) const {
    return FField->CharacterBounds(int(index)).left() - TextField::Gutter;
}

void TPainterText::Render(const TCoordinate& point, qint32 horizontal, qint32 vertical) {
    if (std::exchange(FAlignment, horizontal) != horizontal) Refresh();
    TBounds text;
    Evaluate(text);
    FTextPlace = {Numbers::ToInt(point.X() - TAlignment::Before(horizontal, text.Width())),
                  Numbers::ToInt(point.Y() - TAlignment::Before(vertical, text.Height()))};
}

void TPainterText::RenderBounds(const TBounds& box, qint32 horizontal) {
    FAlignment = horizontal;
    Refresh();
    // Set on the field alone, after Refresh: FWordWrap and FWordWrapWidth keep their values, and
    // the next Refresh goes back to them.
    FField->SetWordWrap(true);
    FField->SetWidth(box.Width() + 2 * TextField::Gutter);
}
