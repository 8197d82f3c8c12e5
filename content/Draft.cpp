/*
 * Turns lines of asked parts into a draft SVG. DraftClass sorts the lines of one class into a tree
 * of Asked, MergeRows folds numbered neighbours into repeated parts, and Write gives each part a
 * skin and a place. A Flow hands out the places and remembers how far they reach, so the size of a
 * card or of the window is known only after its parts are written.
 */
#include "content/Draft.h"

#include <QRegularExpression>

#include <vector>

namespace {
struct Asked {
    QString Name, Kind;
    std::vector<Asked> Parts;
    // First counts only once Repeated is above 1.
    int Repeated = 1, First = 0; // Name is then without its number

    bool operator==(const Asked&) const = default;
};

// Makes a clip of each step of the path that isn't there yet; only the last step takes the kind. A
// later line for a step in the middle changes its kind and keeps its parts. The path must not be
// empty.
void Insert(std::vector<Asked>& parts, const QStringList& path, const QString& kind) {
    auto found = std::find_if(parts.begin(), parts.end(), [&](const Asked& part) { return part.Name == path[0]; });
    if (found == parts.end()) found = parts.insert(parts.end(), Asked{path[0], u"clip"_s});
    if (path.size() > 1) Insert(found->Parts, path.mid(1), kind);
    else found->Kind = kind;
}

// Rows that differ by their number only become one part that repeats.
void MergeRows(std::vector<Asked>& parts) {
    // The lazy stem leaves all digits at the end to the number: Slot_12 is Slot_ and 12, not
    // Slot_1 and 2.
    static const QRegularExpression numbered(u"^(.*?)(\\d+)$"_s);
    std::vector<Asked> merged;
    for (Asked part : parts) {
        // Children are merged first, so that two rows with the same numbered children compare
        // equal below.
        MergeRows(part.Parts);
        const QRegularExpressionMatch match = numbered.match(part.Name);
        const QString stem = match.captured(1);
        const int number = match.captured(2).toInt();
        // Only the part just before can take this one in, and only with the next number. Slot_3,
        // Slot_4, Slot_5: at Slot_4 First becomes 3 and 4 == 3 + 1, at Slot_5 5 == 3 + 2, which
        // leaves Slot_ with First 3, Repeated 3.
        if (match.hasMatch() && !merged.empty()) {
            Asked& last = merged.back();
            // First is tried on a copy, so a part that doesn't fit leaves the last one as it was.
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
    double Width = 0, Height = 0;
};

// The first match wins, so the order counts: a button Btn_AddTab gets Plus, not Tab. Close and
// Help stand before the kinds and so hold for clips too. DraftClass finds the corner buttons by
// the name Close.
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
        // A part wider than the whole row stays at the left edge instead of breaking again. With
        // left 24 and width 560, parts 200 wide land at 24 and 234; the third would end at 644,
        // past 584, and goes below.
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

Element Use(const Skin& skin) {
    Element use{.Name = u"use"_s};
    use.Set(u"href"_s, u"skins.svg#"_s + skin.Name);
    return use;
}

void SetSize(Element& element, double width, double height) {
    element.Set(u"width"_s, width);
    element.Set(u"height"_s, height);
}

void Write(Element& into, const std::vector<Asked>& parts, Flow& flow) {
    for (const Asked& part : parts) {
        Skin skin = SkinFor(part);
        Element one = Use(skin);
        if (!part.Parts.empty()) {
            // Places inside a group count from the group's own corner. The card is the first
            // child, so that it lies behind the parts.
            Flow inner(10, 10, 420);
            one = {.Name = u"g"_s, .Children = {Use({u"Card"_s})}};
            Write(one, part.Parts, inner);
            // One button of 100x30 at 10,10 makes a card of 120x50.
            skin = {u"Card"_s, inner.Right() + 10, inner.Bottom() + 10};
            SetSize(one.Children[0], skin.Width, skin.Height);
        }
        if (part.Kind == u"input") one.Set(u"data-parts"_s, u"Field="_s + part.Name);
        else one.Set(u"data-name"_s, part.Name);
        if (part.Kind == u"simple") one.Set(u"data-kind"_s, u"button"_s);

        // The most columns that fit and leave no row half full. Ten slots of 54 in a width of 560:
        // 560 / 60 gives 9, and the loop goes down to 5, so 5x2. It ends at 1 at the latest.
        int columns = std::clamp(int(flow.Width() / (skin.Width + 6)), 1, part.Repeated);
        while (part.Repeated % columns) --columns;
        const int rows = part.Repeated / columns;
        // There is no gap after the last column or row: 5 columns of 54 take 5 * 60 - 6 = 294.
        const QPointF at = flow.Take(columns * (skin.Width + 6) - 6, rows * (skin.Height + 6) - 6);
        // A g has no x and y in SVG, so it is moved by a transform.
        if (one.Name == u"g") {
            one.Set(u"transform"_s, TransformText(QTransform::fromTranslate(at.x(), at.y())));
        } else {
            one.Set(u"x"_s, at.x());
            one.Set(u"y"_s, at.y());
        }
        if (part.Repeated > 1) {
            one.Set(u"data-repeat"_s, u"%1x%2"_s.arg(columns).arg(rows));
            one.Set(u"data-step"_s, NumberText(skin.Width + 6) + u' ' + NumberText(skin.Height + 6));
            if (part.First) one.Set(u"data-first"_s, part.First);
        }
        if (skin.Name == u"Button" || skin.Name == u"Tab") one.Set(u"data-text"_s, part.Name.section(u'_', 1));
        into.Children += one;
    }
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
    // Close buttons of the top level leave the flow, in the order asked. They are written last, as
    // their place hangs on the final width.
    const auto close = std::stable_partition(parts.begin(), parts.end(),
                                             [](const Asked& part) { return SkinFor(part).Name != u"Close"; });
    const std::vector<Asked> corner(close, parts.end());
    parts.erase(close, parts.end());
    Element svg{.Name = u"svg"_s, .Children = {Use({u"Window"_s})}};
    svg.Set(u"xmlns"_s, u"http://www.w3.org/2000/svg"_s);
    Flow flow(24, 56, 560);
    Write(svg, parts, flow);
    const double width = std::max(flow.Right() + 24, 300.0);
    for (Element* whole : {&svg, &svg.Children[0]}) SetSize(*whole, width, flow.Bottom() + 24);
    svg.Children[0].Set(u"data-text"_s, name.section(u'_', 1));
    // A width of 28 holds one button, so a second one goes below the first. The right edge stays
    // 10 from the window's: 300 - 38 + 28 = 290.
    Flow atCorner(width - 38, 22, 28);
    Write(svg, corner, atCorner);
    return WriteSvg(svg, true).trimmed() + u'\n';
}
