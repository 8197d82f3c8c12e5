#pragma once

#include <QColor>
#include <QList>
#include <QString>

#include <optional>

// How a stretch of text looks. What is unset comes from the format beneath it, in the end from Fonts::Plain.
//
//     field->SetFormat({.Size = 14, .Color = 0xFFCC33}, 0, 5);
struct TextFormat {
    enum Aligns { Left, Centre, Right };

    std::optional<QString> Font; // any name resolves
    std::optional<double> Size;  // pixels
    std::optional<QColor> Color;
    std::optional<bool> Bold, Italic, Underline;
    std::optional<Aligns> Align;         // a line follows its first character
    std::optional<double> LineSpacing;   // pixels more below each line
    std::optional<double> LetterSpacing; // pixels more behind each character
    std::optional<QString> Link;         // what a click on it raises

    bool operator==(const TextFormat&) const = default;
    TextFormat Over(const TextFormat& beneath) const;
};

// Formats of stretches of one text, in order and without overlap. What lies between them has the text's own format.
class TextRuns {
public:
    struct Run {
        int Begin, End;
        TextFormat Format;
        bool operator==(const Run&) const = default;
    };

    bool IsEmpty() const { return FRuns.isEmpty(); }
    const QList<Run>& All() const { return FRuns; }
    TextFormat At(int index) const;

    // Behind all others.
    void Append(int begin, int end, const TextFormat& format);
    // Lays a format over what [begin, end) has.
    void Apply(const TextFormat& format, int begin, int end);
    // The text changed: [begin, end) gave way to so many characters without a format.
    void Replace(int begin, int end, int count);

    bool operator==(const TextRuns&) const = default;

private:
    QList<Run> FRuns;
};

// What is done to the glyphs of a whole text. An invalid colour switches its effect off.
struct TextEffects {
    bool AntiAlias = true;

    QColor GradientBegin, GradientCentre, GradientEnd;
    double GradientCentreAt = 0.5; // on the way from begin to end
    double GradientAngle = 90;     // degrees; 90 is from top to bottom

    QColor Outline;
    double OutlineWidth = 2;    // how far it reaches, in pixels
    double OutlineStrength = 8; // the higher, the harder its edge

    QColor Shadow;
    double ShadowDistance = 2;
    double ShadowAngle = 45; // degrees, clockwise from the right
    double ShadowBlur = 2;

    bool operator==(const TextEffects&) const = default;
};
