#include "content/Draft.h"

#include <QRegularExpression>

#include <vector>

namespace {
struct Asked {
    QString Name, Kind;
    std::vector<Asked> Parts;
    int Repeated = 1, First = 0; // Name is then without its number

    bool operator==(const Asked&) const = default;
};

void Insert(std::vector<Asked>& parts, const QStringList& path, const QString& kind) {
    auto found = std::find_if(parts.begin(), parts.end(), [&](const Asked& part) { return part.Name == path[0]; });
    if (found == parts.end()) found = parts.insert(parts.end(), Asked{path[0], u"clip"_s});
    if (path.size() > 1) Insert(found->Parts, path.mid(1), kind);
    else found->Kind = kind;
}

// Rows that differ by their number only become one part that repeats.
void MergeRows(std::vector<Asked>& parts) {
    static const QRegularExpression numbered(u"^(.*?)(\\d+)$"_s);
    std::vector<Asked> merged;
    for (Asked part : parts) {
        MergeRows(part.Parts);
        const QRegularExpressionMatch match = numbered.match(part.Name);
        const QString stem = match.captured(1);
        const int number = match.captured(2).toInt();
        if (match.hasMatch() && !merged.empty()) {
            Asked& last = merged.back();
            Asked same = last;
            const QRegularExpressionMatch before = numbered.match(last.Name);
            const bool first = last.Repeated == 1 && before.captured(1) == stem;
            if (first) same.First = before.captured(2).toInt();
            if ((first || last.Name == stem) && last.Kind == part.Kind && last.Parts == part.Parts &&
                number == same.First + last.Repeated) {
                last = same;
                last.Name = stem;
                ++last.Repeated;
                continue;
            }
        }
        merged.push_back(part);
    }
    parts = merged;
}

struct Skin {
    QString Name;
    double Width, Height;
};

Skin SkinFor(const Asked& part) {
    const auto named = [&](const QString& words) {
        return part.Name.contains(QRegularExpression(words, QRegularExpression::CaseInsensitiveOption));
    };
    if (part.Kind == u"input") return {u"InputBox"_s, 160, 26};
    if (part.Kind == u"text") {
        if (named(u"title|caption|name"_s)) return {u"Heading"_s, 200, 22};
        if (named(u"desc|content|tip|info"_s)) return {u"Message"_s, 200, 60};
        return {u"Text"_s, 200, 20};
    }
    if (named(u"close"_s)) return {u"Close"_s, 28, 28};
    if (named(u"help"_s)) return {u"Help"_s, 28, 28};
    if (part.Kind == u"button" || part.Kind == u"simple") {
        if (named(u"left|prev"_s)) return {u"Left"_s, 26, 26};
        if (named(u"right|next"_s)) return {u"Right"_s, 26, 26};
        if (named(u"reduce|minus|sub"_s)) return {u"Minus"_s, 22, 22};
        if (named(u"add|plus"_s)) return {u"Plus"_s, 22, 22};
        if (named(u"tab"_s)) return {u"Tab"_s, 90, 30};
        return {u"Button"_s, 100, 30};
    }
    if (named(u"slot"_s)) return {u"Slot"_s, 54, 54};
    if (named(u"progress|gauge"_s)) return {u"Gauge"_s, 200, 18};
    if (named(u"check"_s)) return {u"CheckBox"_s, 20, 20};
    return {u"Card"_s, 120, 60};
}

// Places the parts in reading order into a width.
class Flow {
public:
    Flow(double left, double top, double width) : FLeft(left), FWidth(width), FAt(left, top), FBottom(top) {}
    QPointF Take(double width, double height) {
        if (FAt.x() > FLeft && FAt.x() + width > FLeft + FWidth) FAt = {FLeft, FBottom + 8};
        const QPointF at = FAt;
        FBottom = std::max(FBottom, at.y() + height);
        FRight = std::max(FRight, at.x() + width);
        FAt.rx() += width + 10;
        return at;
    }
    double Width() const { return FWidth; }
    double Bottom() const { return FBottom; }
    double Right() const { return FRight; }

private:
    double FLeft, FWidth;
    QPointF FAt;
    double FBottom, FRight = 0;
};

QString Write(const std::vector<Asked>& parts, Flow& flow, const QString& indent) {
    QString all;
    for (const Asked& part : parts) {
        Skin skin = SkinFor(part);
        Flow inner(10, 10, 420);
        QString content;
        if (!part.Parts.empty()) {
            content = Write(part.Parts, inner, indent + u"  "_s);
            skin = {u"Card"_s, inner.Right() + 10, inner.Bottom() + 10};
        }
        int columns = std::clamp(int(flow.Width() / (skin.Width + 6)), 1, part.Repeated);
        while (part.Repeated % columns) --columns;
        const int rows = part.Repeated / columns;
        const QPointF at = flow.Take(columns * (skin.Width + 6) - 6, rows * (skin.Height + 6) - 6);
        QString more;
        if (part.Repeated > 1) {
            more = u" data-repeat=\"%1x%2\" data-step=\"%3 %4\""_s.arg(columns)
                       .arg(rows)
                       .arg(skin.Width + 6)
                       .arg(skin.Height + 6);
            if (part.First) more += u" data-first=\"%1\""_s.arg(part.First);
        }
        if (part.Kind == u"simple") more += u" data-kind=\"button\""_s;
        if (!part.Parts.empty()) {
            all +=
                indent +
                u"<g data-name=\"%1\" transform=\"translate(%2 %3)\"%4>\n"_s.arg(part.Name).arg(at.x()).arg(at.y()).arg(
                    more);
            all += indent +
                   u"  <use href=\"skins.svg#Card\" width=\"%1\" height=\"%2\"/>\n"_s.arg(skin.Width).arg(skin.Height);
            all += content + indent + u"</g>\n"_s;
            continue;
        }
        const QString name = part.Kind == u"input" ? u"data-parts=\"Field=%1\""_s : u"data-name=\"%1\""_s;
        if (skin.Name == u"Button" || skin.Name == u"Tab")
            more += u" data-text=\"%1\""_s.arg(part.Name.section(u'_', 1));
        all += indent + u"<use href=\"skins.svg#%1\" %2 x=\"%3\" y=\"%4\"%5/>\n"_s.arg(skin.Name, name.arg(part.Name))
                            .arg(at.x())
                            .arg(at.y())
                            .arg(more);
    }
    return all;
}
} // namespace

QString DraftClass(const QString& name, const QStringList& asked) {
    std::vector<Asked> parts;
    for (const QString& line : asked) {
        const QStringList path = line.section(u' ', 1).split(u'/');
        if (path[0] == name && path.size() > 1) Insert(parts, path.mid(1), line.section(u' ', 0, 0));
    }
    if (parts.empty()) throw Failure(u"No screen asked %1 for a part that it lacks"_s.arg(name));
    MergeRows(parts);
    const auto close = std::stable_partition(parts.begin(), parts.end(),
                                             [](const Asked& part) { return SkinFor(part).Name != u"Close"; });
    const std::vector<Asked> corner(close, parts.end());
    parts.erase(close, parts.end());
    Flow flow(24, 56, 560);
    QString content = Write(parts, flow, u"  "_s);
    const double width = std::max(flow.Right() + 24, 300.0), height = flow.Bottom() + 24;
    Flow atCorner(width - 38, 22, 28);
    content += Write(corner, atCorner, u"  "_s);
    return u"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"%1\" height=\"%2\">\n"
           "  <use href=\"skins.svg#Window\" width=\"%1\" height=\"%2\" data-text=\"%3\"/>\n%4</svg>\n"_s.arg(width)
               .arg(height)
               .arg(name.section(u'_', 1), content);
}
