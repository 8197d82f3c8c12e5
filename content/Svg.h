#pragma once

#include "Platform/Errors.h"

#include <QList>
#include <QTransform>

// One element of an SVG file, or a piece of text (without a name). Attributes keep their order.
struct Element {
    QString Name;
    QList<std::pair<QString, QString>> Attributes;
    QList<Element> Children;
    QString Text;
    QString Place; // FILE:LINE, for messages

    bool Has(QStringView name) const;
    QString Get(QStringView name, const QString& otherwise = {}) const;
    double Number(QStringView name, double otherwise = 0) const;
    QList<double> Numbers(QStringView name) const; // separated by blanks or commas
    void Set(const QString& name, const QString& value);
    void Set(const QString& name, double value);
    void Drop(QStringView name);
    QString AllText() const;

    [[noreturn]] void Fail(const QString& message) const;
};

// Reads a file as the renderer will see it: what an editor adds for itself is left out, `style` is taken apart.
// Refuses by name what the renderer does not know, since it would fail without a word.
Element ReadSvg(const QString& path, const QString& shownPath);
QString WriteSvg(const Element& element, bool indented = false);

QString NumberText(double value); // at most three decimals
QTransform ParseTransform(const Element& element);
QString TransformText(const QTransform& transform);

// The outline of a path with absolute commands only, so that its points can be moved.
struct PathStep {
    char Command;
    QList<double> Values;
};
QList<PathStep> ParsePath(const Element& element, const QString& path);
