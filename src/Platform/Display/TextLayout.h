#pragma once

#include "Platform/Display/TextFormat.h"

#include <QRectF>

#include <memory>

class QPainter;
class QTextLayout;

// A text in its lines, from (0, 0) on. Lines are found when they are first asked for, glyphs when they are first
// painted: a text that is only kept takes little more room than its characters. Characters are 16-bit units.
class TextLayout {
public:
    TextLayout();
    ~TextLayout();

    const QString& Text() const { return FText; }
    const TextFormat& Format() const { return FFormat; } // beneath the runs
    const TextRuns& Runs() const { return FRuns; }
    void Set(const QString& text, const TextRuns& runs);
    void SetFormat(const TextFormat& format);
    void SetEffects(const TextEffects& effects);
    const TextEffects& Effects() const;
    // What lines are aligned in, and broken to fit when they wrap. 0: as wide as the widest.
    void SetWidth(double width, bool wrap);

    struct Line {
        int Begin, Length;                   // with the blank or line break at its end
        float X, Y, Width, Height, Baseline; // the baseline counts from Y
    };
    const QList<Line>& Lines() const; // one at least
    int LineOf(int index) const;
    double Width() const;
    double Height() const;

    // Where a character stands; behind the last one, an upright line.
    QRectF CharacterBounds(int index) const;
    QList<QRectF> Bounds(int begin, int end) const; // of a stretch, one for each line
    int CharacterAt(QPointF point) const;           // -1: none
    int CaretAt(QPointF point) const;               // the nearest place between two characters
    QString LinkAt(QPointF point) const;            // null: none

    void Paint(QPainter& painter) const;
    double Margin() const; // how far the effects reach beyond the text

private:
    struct Glyphs;

    void Changed();
    std::unique_ptr<QTextLayout> Shape() const;
    const QTextLayout& Shaped() const;
    void MakeGlyphs() const;

    QString FText;
    TextFormat FFormat;
    TextRuns FRuns;
    float FWidth = 0;
    bool FWrap = false;
    std::unique_ptr<TextEffects> FEffects;
    mutable QList<Line> FLines;
    mutable std::unique_ptr<QTextLayout> FShaped; // kept once single characters are asked for
    mutable std::unique_ptr<Glyphs> FGlyphs;
};
