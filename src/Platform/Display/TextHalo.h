#pragma once

#include "Platform/Display/TextFormat.h"

#include <QImage>
#include <QRectF>

#include <functional>

class QPainter;

// The outline and the shadow of a text: a picture that goes beneath its glyphs. Made for one scale, and kept.
class TextHalo {
public:
    static double Margin(const TextEffects& effects); // how far it reaches beyond the text

    void Paint(QPainter& painter, const TextEffects& effects, const QRectF& text,
               const std::function<void(QPainter&)>& paintGlyphs);

private:
    QImage FPicture;
    double FScale = 0;
};
