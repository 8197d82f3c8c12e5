/*
 * Breaks a rich-text message into lines and shows it with pooled atoms. Sketch walks the elements
 * in order, and each one becomes one or more atoms placed from left to right at FX on the last
 * line. Heights are known only when all are placed, so AlignLines then sets the vertical positions
 * and RenderCopy moves the atoms there. Atoms are appended line by line, and RenderLine depends on
 * that order.
 */
#include "Rendering/HyperStrings/TSketcherHyperString.h"

#include "Foundation/Utilities/TUtilityCartisian.h"
#include "Logics/HyperStrings/THyperStringElementInventory.h"
#include "Logics/TLogicsCore.h"

#include <QTextBoundaryFinder>

namespace {
// Gives the length without trailing blanks: 2 for "ab" followed by two spaces, 0 for nothing but
// blanks.
qsizetype WithoutBlanks(const QString& text, qsizetype end) {
    while (end > 0 && text[end - 1].isSpace()) --end;
    return end;
}

// How much of a text fits: whole words, or as much of the first as there is room for when it must begin here.
qsizetype Fitting(const TPainterText& painter, double room, bool begins, bool countsBlanks) {
    const QString& text = painter.Text();
    // Unless blanks count, those at the end may stick out: "hello " fits where "hello" does.
    const auto fits = [&](qsizetype end) {
        return painter.CharacterX(countsBlanks ? end : WithoutBlanks(text, end)) <= room;
    };
    if (fits(text.size())) return text.size();
    const auto fittingUnits = [&](QTextBoundaryFinder::BoundaryType unit, qsizetype least) {
        QTextBoundaryFinder finder(unit, text);
        // With least above 0 the first unit is taken without measuring, so that even a room too
        // narrow for one character yields something.
        qsizetype taken = least > 0 ? finder.toNextBoundary() : 0;
        for (qsizetype end = finder.toNextBoundary(); end > 0 && fits(end); end = finder.toNextBoundary()) taken = end;
        return taken;
    };
    // Given room for seven equally wide characters, "hello world" breaks after "hello ", at 6. A
    // result of 0 tells the caller to try a new line; at the beginning of a line the word is cut
    // between graphemes instead.
    const qsizetype words = fittingUnits(QTextBoundaryFinder::Line, 0);
    return words > 0 || !begins ? words : fittingUnits(QTextBoundaryFinder::Grapheme, 1);
}
} // namespace

void TSketcherHyperString::Reset() {
    for (const auto& atom : FAtoms) atom->RemoveFromParent();
    FAtoms.clear();
    FLines.clear();
    FX = 0;
    SetNominalBounds({});
}

void TSketcherHyperString::Sketch(const THyperString& message, qint32 width) {
    Reset();
    FWidth = width;
    // Place needs a line to stand on. An empty message has no lines and ends up with a height of
    // 0.
    if (message.Count() > 0) Break();
    for (qint32 i = 0; i < message.Count(); ++i) {
        THyperStringElement* element = message.GetElementByIndex(i);
        if (auto* textual = dynamic_cast<THyperStringElementTextual*>(element)) SketchTextual(textual);
        if (auto* graphical = dynamic_cast<THyperStringElementGraphical*>(element)) SketchGraphical(graphical);
        if (auto* monolithic = dynamic_cast<THyperStringElementMonolithic*>(element)) SketchMonolithic(monolithic);
    }
    AlignLines();
    RenderCopy();
}

void TSketcherHyperString::Break() {
    FLines.emplaceBack();
    FX = 0;
}

// Puts the atom at the end of the last line; its Y stays 0 until AlignLines. Trailing blanks move
// FX on but don't count in the line's width: from FX 40, a size of 30 with 4 of blanks gives FX 70
// and width 66.
void TSketcherHyperString::Place(THyperStringAtom* atom, const TBounds& size, qint32 blanks) {
    TLine& line = FLines.last();
    atom->SetLineIndex(LineCount() - 1);
    atom->Bounds() = {FX, 0, size.Width(), size.Height()};
    FX += size.Width();
    line.Width = FX - blanks;
    line.Height = std::max(line.Height, size.Height());
    FAtoms.append(atom);
}

void TSketcherHyperString::SketchTextual(THyperStringElementTextual* element) {
    // The pair is replaced before the single carriage return, otherwise "\r\n" would make two
    // breaks.
    const auto lines = QString(element->Text()).replace(u"\r\n"_s, u"\n"_s).replace(u'\r', u'\n').split(u'\n');
    for (qsizetype i = 0; i < lines.size(); ++i) {
        if (i > 0) Break();
        SketchLine(element, lines[i]);
    }
}

// Uses one atom for each line that the text runs over. Each round takes at least one character off
// the text, so the loop ends.
void TSketcherHyperString::SketchLine(THyperStringElementTextual* element, QString text) {
    while (!text.isEmpty()) {
        const auto atom = SLogicsCore->PoolHyperString()->AcquireAtomTextual(this);
        const TPainterText& painter = *atom->Painter();
        atom->SetElement(element);
        // The font must be set before anything is measured, and the element's own colour after the
        // sheet, which would overwrite it.
        if (FFontSheet) FFontSheet->FlushFont(*element, atom->Font(), atom->FontEffect());
        if (element->ColorOverridden()) atom->Font().SetColor(element->Color());
        // At a width of 100, at most 200 characters are measured in a round, however long the text
        // is.
        atom->SetText(text.left(2 * std::max(FWidth, 1))); // no more of it can stand on one line
        qsizetype count = Fitting(painter, FWidth - FX, FX == 0, FWrapTrailingSpaces);
        // Happens only behind something else on the line, when not even the first word fits. The
        // new line offers the full width and takes at least one grapheme.
        if (count == 0) {
            Break();
            count = Fitting(painter, FWidth, true, FWrapTrailingSpaces);
        }
        // Compares with the whole remaining text, not with the shortened piece in the atom.
        if (count < text.size()) atom->SetText(text.left(count));
        TBounds size;
        painter.Evaluate(size);
        // Measured on the final text, since the atom now holds just what stands on this line.
        const double blanks = painter.CharacterX(count) - painter.CharacterX(WithoutBlanks(text, count));
        Place(atom, size, FWrapTrailingSpaces ? 0 : qint32(blanks));
        text.remove(0, count);
        if (!text.isEmpty()) Break();
    }
}

void TSketcherHyperString::SketchGraphical(THyperStringElementGraphical* element) {
    TQueryAnimationSequence found;
    if (OnQuerySequence) OnQuerySequence(this, element, found);
    // Without an answer the box is empty, and the atom takes its place with no width.
    const TBounds box = found.Value() ? found.Value()->Evaluate({}) : TBounds();
    // At the start of a line it stays even when it is too wide, as a break would only leave an
    // empty line behind.
    if (FX > 0 && FX + box.Width() > FWidth) Break();
    const auto atom = SLogicsCore->PoolHyperString()->AcquireAtomGraphical(this);
    atom->SetElement(element);
    atom->SetSequence(found.Value());
    // Offsets the box's own origin: a box that begins at X -5 gets a pivot of 5, so its left edge
    // meets that of the atom.
    TUtilityCartisian::CoordinateSet(atom->Pivot(), -box.X(), -box.Y());
    Place(atom, box);
}

void TSketcherHyperString::SketchMonolithic(THyperStringElementMonolithic* element) {
    TBounds size;
    element->Evaluate(size);
    if (FX > 0 && FX + size.Width() > FWidth) Break();
    const auto atom = SLogicsCore->PoolHyperString()->AcquireAtomMonolithic(this);
    atom->SetElement(element);
    Place(atom, size);
}

// Settles all lines before the atoms, which need the final heights. Lines of 20 and 30 with a
// spacing of 4 lie at 0 and 24 and make a height of 54.
void TSketcherHyperString::AlignLines() {
    qint32 y = 0;
    for (TLine& line : FLines) {
        if (FFormatSheet && y > 0) y += FFormatSheet->LineSpacing;
        line.Y = y;
        // Gives a line without atoms, as between two line feeds in a row, its height.
        line.Height = std::max(line.Height, FLineMinimumHeight);
        y += line.Height;
    }
    for (const auto& atom : FAtoms) {
        const TLine& line = FLines[atom->LineIndex()];
        const double room = line.Height - atom->Bounds().Height();
        // An atom lower than its line is set within the spare room according to the alignment.
        atom->Bounds().SetY(line.Y + qint32(TAlignment::Before(FAlignmentLineVertical, room)));
    }
    SetNominalBounds(QRectF(0, 0, SketchWidth(), y));
}

qint32 TSketcherHyperString::SketchWidth() const {
    qint32 width = 0;
    for (const TLine& line : FLines) width = std::max(width, line.Width);
    return width;
}

void TSketcherHyperString::RenderCopy() {
    for (qint32 i = 0; i < LineCount(); ++i) RenderLine({0, FLines[i].Y}, i);
}

// Shows a single line with its top left at the given corner, wherever it lies in the layout. The
// search by halves works only while FAtoms is sorted by line index, as Place leaves it.
void TSketcherHyperString::RenderLine(const TCoordinate& corner, qint32 index) {
    // They stand in the order of their lines.
    for (const auto& atom :
         std::ranges::equal_range(FAtoms, index, {}, [](const auto& each) { return each->LineIndex(); })) {
        // Bounds count from the top of the layout, so the line's own Y is taken off before the
        // corner's is added.
        atom->Move(corner.X() + atom->Bounds().X(), corner.Y() + atom->Bounds().Y() - FLines[index].Y);
        atom->Render();
    }
}

// Tests where the atoms were last moved to, not their layout bounds, so it also holds for lines
// shown elsewhere by RenderLine. The first match wins; a point outside all atoms gives null.
Ptr<THyperStringElement> TSketcherHyperString::GetElementByCoordinate(const TCoordinate& point) const {
    for (const auto& atom : FAtoms) {
        const TBounds shown(qint32(atom->X()), qint32(atom->Y()), atom->Bounds().Width(), atom->Bounds().Height());
        if (TUtilityCartisian::BoundsContainsCoordinate(shown, point)) return atom->Element();
    }
    return nullptr;
}
