#pragma once

#include "Foundation/Queries/Queries.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Rendering/HyperStrings/THyperStringAtom.h"
#include "Rendering/HyperStrings/THyperStringFontSheet.h"

// Lays a rich-text message out in lines, and shows it. The message may go once it is sketched.
class TSketcherHyperString : public TUIComponent {
public:
    THyperStringFontSheet* FontSheet() const { return FFontSheet; }
    void SetFontSheet(THyperStringFontSheet* sheet) { FFontSheet = sheet; }
    void SetFormatSheet(THyperStringFormatSheet* sheet) { FFormatSheet = sheet; }
    void SetAlignmentLineVertical(qint32 alignment) { FAlignmentLineVertical = alignment; }
    void SetLineMinimumHeight(qint32 height) { FLineMinimumHeight = height; }
    // Blanks at the end of a line count to it, for lines that are shown one behind the other.
    void SetWrapTrailingSpaces(bool wrap) { FWrapTrailingSpaces = wrap; }
    // Finds the picture of an element; none leaves it out.
    std::function<void(TSketcherHyperString*, THyperStringElementGraphical*, TQueryAnimationSequence&)> OnQuerySequence;

    void Sketch(const THyperString& message, qint32 width); // and shows it whole
    void Reset();

    qint32 LineCount() const { return qint32(FLines.size()); }
    qint32 GetLineWidthByIndex(qint32 line) const { return FLines.value(line).Width; }
    qint32 GetLineHeightByIndex(qint32 line) const { return FLines.value(line).Height; }
    qint32 SketchWidth() const; // of the widest line

    // On every frame, so that pictures move.
    void RenderCopy();                                        // all lines, in their places
    void RenderLine(const TCoordinate& corner, qint32 index); // one of them, somewhere else within this component

    // What stands at a point of this component: links can be clicked.
    Ptr<THyperStringElement> GetElementByCoordinate(const TCoordinate& point) const;

private:
    struct TLine {
        qint32 Y = 0, Width = 0, Height = 0;
    };

    void SketchTextual(THyperStringElementTextual* element);
    void SketchGraphical(THyperStringElementGraphical* element);
    void SketchMonolithic(THyperStringElementMonolithic* element);
    void SketchLine(THyperStringElementTextual* element, QString text);
    void Place(THyperStringAtom* atom, const TBounds& size, qint32 blanks = 0);
    void Break();
    void AlignLines();

    Ref<THyperStringFontSheet> FFontSheet;
    Ref<THyperStringFormatSheet> FFormatSheet;
    qint32 FAlignmentLineVertical = TAlignment::VERTICAL_Top, FLineMinimumHeight = 0;
    bool FWrapTrailingSpaces = false;

    QList<Held<THyperStringAtom>> FAtoms;
    QList<TLine> FLines;
    qint32 FWidth = 0, FX = 0; // where the next piece begins in the last line
};
