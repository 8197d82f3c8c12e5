#pragma once

#include "Platform/Display/TextFormat.h"

#include <QRectF>

#include <functional>

class QPainter;

// The outline and the shadow of a text: a picture that goes beneath its glyphs.
namespace TextHalo {
double Margin(const TextEffects& effects); // how far it reaches beyond the text
void Paint(QPainter& painter, const TextEffects& effects, const QRectF& text,
           const std::function<void(QPainter&)>& paintGlyphs);
} // namespace TextHalo
