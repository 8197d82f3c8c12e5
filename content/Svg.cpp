#include "content/Svg.h"

#include <QColor>
#include <QFile>
#include <QRegularExpression>
#include <QSet>
#include <QXmlStreamReader>

#include <cmath>

namespace {
const QSet<QString> Elements = {
    u"svg"_s,     u"g"_s,        u"defs"_s,    u"use"_s,  u"rect"_s, u"circle"_s,         u"line"_s,
    u"ellipse"_s, u"polyline"_s, u"polygon"_s, u"path"_s, u"text"_s, u"linearGradient"_s, u"radialGradient"_s,
    u"stop"_s,    u"tspan"_s};
const QSet<QString> Ignored = {u"title"_s, u"desc"_s, u"metadata"_s};

const QSet<QString> Attributes = {
    // geometry
    u"x"_s, u"y"_s, u"width"_s, u"height"_s, u"rx"_s, u"ry"_s, u"cx"_s, u"cy"_s, u"r"_s, u"x1"_s, u"y1"_s, u"x2"_s,
    u"y2"_s, u"d"_s, u"points"_s, u"transform"_s, u"viewBox"_s, u"id"_s, u"href"_s, u"version"_s,
    // looks
    u"fill"_s, u"fill-opacity"_s, u"fill-rule"_s, u"stroke"_s, u"stroke-width"_s, u"stroke-opacity"_s,
    u"stroke-linecap"_s, u"stroke-linejoin"_s, u"stroke-miterlimit"_s, u"stroke-dasharray"_s, u"stroke-dashoffset"_s,
    u"opacity"_s, u"visibility"_s, u"font-family"_s, u"font-size"_s, u"font-weight"_s, u"font-style"_s,
    u"text-anchor"_s,
    // gradients
    u"gradientTransform"_s, u"gradientUnits"_s, u"spreadMethod"_s, u"offset"_s, u"stop-color"_s, u"stop-opacity"_s,
    u"fx"_s, u"fy"_s,
    // parts
    u"data-name"_s, u"data-kind"_s, u"data-text"_s, u"data-parts"_s, u"data-replace"_s, u"data-repeat"_s,
    u"data-step"_s, u"data-first"_s, u"data-grid"_s, u"data-size"_s, u"data-mask"_s, u"data-frame"_s, u"data-frames"_s,
    u"data-labels"_s, u"data-stops"_s, u"data-events"_s, u"data-keys"_s, u"data-joint"_s, u"data-moves"_s,
    u"data-wrap"_s, u"data-allowed"_s, u"data-length"_s, u"data-masked"_s, u"data-leading"_s, u"data-spacing"_s,
    u"data-outline"_s, u"data-timing"_s, u"data-duration"_s};
const QSet<QString> Colours = {u"fill"_s, u"stroke"_s, u"stop-color"_s, u"data-outline"_s};
// What the renderer would cut off, or take for 0.
const QSet<QString> Measures = {
    // geometry
    u"x"_s, u"y"_s, u"width"_s, u"height"_s, u"rx"_s, u"ry"_s, u"cx"_s, u"cy"_s, u"r"_s, u"x1"_s, u"y1"_s, u"x2"_s,
    u"y2"_s, u"fx"_s, u"fy"_s,
    // looks
    u"fill-opacity"_s, u"stroke-width"_s, u"stroke-opacity"_s, u"stroke-miterlimit"_s, u"stroke-dashoffset"_s,
    u"opacity"_s, u"font-size"_s, u"stop-opacity"_s};

void CheckValue(const Element& element, const QString& name, const QString& value) {
    if (value.contains(u'%') && !name.startsWith(u"data-") && name != u"offset")
        element.Fail(u"%1=\"%2\": the renderer knows no percentages"_s.arg(name, value));
    bool number = true;
    if (Measures.contains(name)) value.toDouble(&number);
    if (!number) element.Fail(u"%1=\"%2\" is no number"_s.arg(name, value));
    if (!Colours.contains(name) || value == u"none") return;
    static const QRegularExpression reference(u"^url\\(#[^)]+\\)$"_s);
    if (reference.match(value).hasMatch()) return;
    const bool plain = value.startsWith(u'#') ? value.size() == 4 || value.size() == 7 : !value.contains(u'(');
    if (!plain || !QColor::isValidColorName(value))
        element.Fail(u"%1=\"%2\": write #rrggbb, and the opacity by itself"_s.arg(name, value));
}

void TakeAttributes(Element& element, const QXmlStreamReader& xml) {
    for (const QXmlStreamAttribute& attribute : xml.attributes()) {
        const QString space = attribute.namespaceUri().toString();
        const QString value = attribute.value().toString();
        QString name = attribute.name().toString();
        if (!space.isEmpty() && !space.endsWith(u"xlink")) continue; // an editor's own
        if (name == u"style") {
            for (const QString& rule : value.split(u';', Qt::SkipEmptyParts))
                element.Set(rule.section(u':', 0, 0).trimmed(), rule.section(u':', 1).trimmed());
            continue;
        }
        element.Set(name, value);
    }
    for (const auto& [name, value] : element.Attributes) {
        if (!Attributes.contains(name))
            element.Fail(name.startsWith(u"data-") ? u"there is no %1"_s.arg(name)
                                                   : u"the renderer does not know %1"_s.arg(name));
        CheckValue(element, name, value);
    }
}

Element ReadElement(QXmlStreamReader& xml, const QString& file) {
    Element element{.Name = xml.name().toString(), .Place = u"%1:%2"_s.arg(file).arg(xml.lineNumber())};
    if (!Elements.contains(element.Name)) element.Fail(u"the renderer does not know <%1>"_s.arg(element.Name));
    TakeAttributes(element, xml);
    const bool words = element.Name == u"text" || element.Name == u"tspan";
    while (!xml.atEnd() && xml.readNext() != QXmlStreamReader::EndElement) {
        if (xml.isStartElement()) {
            const bool editors = !xml.namespaceUri().endsWith(u"2000/svg") && !xml.namespaceUri().isEmpty();
            if (editors || Ignored.contains(xml.name().toString())) xml.skipCurrentElement();
            else element.Children += ReadElement(xml, file);
        } else if (words && xml.isCharacters()) {
            element.Children += Element{.Text = xml.text().toString()};
        }
    }
    return element;
}

void Write(QXmlStreamWriter& xml, const Element& element) {
    if (element.Name.isEmpty()) return xml.writeCharacters(element.Text);
    xml.writeStartElement(element.Name);
    for (const auto& [name, value] : element.Attributes) xml.writeAttribute(name, value);
    for (const Element& child : element.Children) Write(xml, child);
    xml.writeEndElement();
}

QList<double> NumbersIn(const Element& element, const QString& text) {
    static const QRegularExpression number(u"[-+]?(\\d+\\.?\\d*|\\.\\d+)([eE][-+]?\\d+)?"_s);
    QList<double> numbers;
    qsizetype end = 0;
    for (auto all = number.globalMatch(text); all.hasNext();) {
        const QRegularExpressionMatch match = all.next();
        for (const QChar between : QStringView(text).mid(end, match.capturedStart() - end))
            if (!between.isSpace() && between != u',') element.Fail(u"\"%1\" is no list of numbers"_s.arg(text));
        numbers += match.captured().toDouble();
        end = match.capturedEnd();
    }
    if (!QStringView(text).mid(end).trimmed().isEmpty()) element.Fail(u"\"%1\" is no list of numbers"_s.arg(text));
    return numbers;
}
} // namespace

bool Element::Has(QStringView name) const {
    return std::any_of(Attributes.begin(), Attributes.end(), [&](const auto& pair) { return pair.first == name; });
}

QString Element::Get(QStringView name, const QString& otherwise) const {
    for (const auto& pair : Attributes)
        if (pair.first == name) return pair.second;
    return otherwise;
}

double Element::Number(QStringView name, double otherwise) const {
    if (!Has(name)) return otherwise;
    const QList<double> numbers = Numbers(name);
    if (numbers.size() != 1) Fail(u"%1=\"%2\" is no number"_s.arg(name, Get(name)));
    return numbers.first();
}

QList<double> Element::Numbers(QStringView name) const { return NumbersIn(*this, Get(name)); }

void Element::Set(const QString& name, const QString& value) {
    for (auto& pair : Attributes)
        if (pair.first == name) {
            pair.second = value;
            return;
        }
    Attributes.emplaceBack(name, value);
}

void Element::Set(const QString& name, double value) { Set(name, NumberText(value)); }

void Element::Drop(QStringView name) {
    Attributes.removeIf([&](const auto& pair) { return pair.first == name; });
}

QString Element::AllText() const {
    QString all = Text;
    for (const Element& child : Children) all += child.AllText();
    return all;
}

void Element::Fail(const QString& message) const { throw Failure(Place + u": "_s + message); }

Element ReadSvg(const QString& path, const QString& shownPath) {
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly)) throw Failure(u"%1: cannot be read"_s.arg(shownPath));
    QXmlStreamReader xml(&file);
    Element root;
    if (xml.readNextStartElement()) root = ReadElement(xml, shownPath);
    if (xml.hasError()) throw Failure(u"%1:%2: %3"_s.arg(shownPath).arg(xml.lineNumber()).arg(xml.errorString()));
    if (root.Name != u"svg") throw Failure(u"%1: is no SVG file"_s.arg(shownPath));
    return root;
}

QString WriteSvg(const Element& element, bool indented) {
    QString text;
    QXmlStreamWriter xml(&text);
    xml.setAutoFormatting(indented);
    xml.setAutoFormattingIndent(2);
    Write(xml, element);
    return text;
}

QString NumberText(double value) {
    QString text = QString::number(value, 'f', 3);
    while (text.endsWith(u'0')) text.chop(1);
    if (text.endsWith(u'.')) text.chop(1);
    return text == u"-0" ? u"0"_s : text;
}

QTransform ParseTransform(const Element& element) {
    const QString text = element.Get(u"transform");
    static const QRegularExpression call(u"\\s*,?\\s*(\\w+)\\s*\\(([^)]*)\\)"_s);
    QTransform all;
    qsizetype end = 0;
    for (auto calls = call.globalMatch(text); calls.hasNext();) {
        const QRegularExpressionMatch match = calls.next();
        if (match.capturedStart() != end) break;
        end = match.capturedEnd();
        const QString name = match.captured(1);
        const QList<double> v = NumbersIn(element, match.captured(2));
        QTransform step;
        if (name == u"translate" && (v.size() == 1 || v.size() == 2)) step.translate(v[0], v.value(1));
        else if (name == u"scale" && (v.size() == 1 || v.size() == 2)) step.scale(v[0], v.value(1, v[0]));
        else if (name == u"rotate" && v.size() == 1) step.rotate(v[0]);
        else if (name == u"rotate" && v.size() == 3) step.translate(v[1], v[2]).rotate(v[0]).translate(-v[1], -v[2]);
        else if (name == u"matrix" && v.size() == 6) step = {v[0], v[1], v[2], v[3], v[4], v[5]};
        else element.Fail(u"transform=\"%1\" can't be used here"_s.arg(text));
        all = step * all;
    }
    if (!QStringView(text).mid(end).trimmed().isEmpty()) element.Fail(u"transform=\"%1\" is broken"_s.arg(text));
    return all;
}

QString TransformText(const QTransform& t) {
    if (t.type() <= QTransform::TxTranslate) return u"translate(%1 %2)"_s.arg(NumberText(t.dx()), NumberText(t.dy()));
    QStringList values;
    for (const double value : {t.m11(), t.m12(), t.m21(), t.m22(), t.dx(), t.dy()})
        values += QString::number(value, 'g', 8);
    return u"matrix(%1)"_s.arg(values.join(u' '));
}

QList<PathStep> ParsePath(const Element& element, const QString& path) {
    static const QRegularExpression step(u"([a-zA-Z])([^a-zA-Z]*)"_s);
    static const QHash<char, int> counts = {{'M', 2}, {'L', 2}, {'H', 1}, {'V', 1}, {'C', 6},
                                            {'S', 4}, {'Q', 4}, {'T', 2}, {'A', 7}, {'Z', 0}};
    QList<PathStep> steps;
    QPointF at, start;
    for (auto all = step.globalMatch(path); all.hasNext();) {
        const QRegularExpressionMatch match = all.next();
        const char letter = match.captured(1)[0].toLatin1();
        char command = char(std::toupper(letter));
        const bool relative = letter != command;
        if (!counts.contains(command)) element.Fail(u"the path has no command %1"_s.arg(QLatin1Char(letter)));
        const QList<double> values = NumbersIn(element, match.captured(2));
        const int count = counts[command];
        if (count ? values.isEmpty() || values.size() % count : !values.isEmpty())
            element.Fail(u"the path has a wrong number of values after %1"_s.arg(QLatin1Char(letter)));
        for (int from = 0; from == 0 || from < values.size(); from += std::max(count, 1)) {
            QList<double> v = values.mid(from, count);
            if (relative) {
                if (command == 'H') v[0] += at.x();
                else if (command == 'V') v[0] += at.y();
                else
                    for (int i = command == 'A' ? 5 : 0, x = true; i < v.size(); ++i, x = !x)
                        v[i] += x ? at.x() : at.y();
            }
            if (command == 'Z') at = start;
            else if (command == 'H') at.setX(v[0]);
            else if (command == 'V') at.setY(v[0]);
            else at = {v[count - 2], v[count - 1]};
            if (command == 'M') start = at;
            steps += {command, v};
            if (command == 'M') command = 'L'; // further pairs are lines
        }
    }
    return steps;
}
