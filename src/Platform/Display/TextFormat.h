#pragma once

#include "Platform/Text.h"

#include <QColor>
#include <QPointF>

#include <optional>

// How a run of text looks. What is not set leaves the format beneath it as it is.
struct TextFormat {
    enum Aligns { Left, Centre, Right, Justify };

    std::optional<QString> Font;
    std::optional<double> Size; // pixels
    std::optional<QColor> Color;
    std::optional<bool> Bold, Italic, Underline;
    std::optional<Aligns> Align;
    std::optional<double> LineSpacing, LetterSpacing;
    std::optional<QString> Link;
    bool operator==(const TextFormat&) const = default;
};

// Looks of a whole field.
struct TextEffects {
    QColor GradientTop, GradientBottom; // inside the glyphs; invalid: none
    QColor Outline;                     // invalid: none
    double OutlineWidth = 2;
    QColor Shadow; // invalid: none
    QPointF ShadowOffset{1, 1};
    bool AntiAlias = true;
    bool operator==(const TextEffects&) const = default;
};
