#pragma once

#include <QImage>

// Pictures with their names, side by side on one sheet.
struct Shown {
    QString Name;
    QImage Image;
};
QImage Sheet(const QList<Shown>& all, int width = 1500);
