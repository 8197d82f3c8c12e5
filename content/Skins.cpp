/*
 * Reads SVG files and puts in place of each `use` a copy of the skin it names, stretched,
 * recoloured and renamed as the place asks. Open caches a file with its skins and hands its
 * gradients to NameGradients. Compose copies such a file and Expand walks the copy; Placed repeats
 * elements and PutIn fits one skin, calling Expand again for the skins inside it. FDepth counts
 * that nesting, and FReplaced gathers the replacements that took effect. Cached trees stay as they
 * were read, because all fitting is done on copies.
 */
#include "content/Skins.h"

#include <QColor>
#include <QDir>
#include <QScopedValueRollback>

namespace {
// What every file can use; the gradients too.
const QString Common = u"skins.svg"_s, Icons = u"icons.svg"_s;

// Visits an element before its children, in document order; SetWords relies on that to find the
// first text.
void ForAll(Element& element, const std::function<void(Element&)>& visit) {
    visit(element);
    for (Element& child : element.Children) ForAll(child, visit);
}

bool IsGradient(const Element& element) { return element.Name.endsWith(u"Gradient"); }

bool IsSkin(const Element& element) { return element.Has(u"id") && (element.Name == u"g" || element.Name == u"text"); }

// One direction of a stretch: the ends keep their size, what lies between takes up the difference.
struct Axis {
    double Begin, End, From, To; // Begin and End are the sizes of the two ends

    // With ends of 10 and 10, and 100 stretched to 200: 5 stays 5, 95 becomes 195, and 50 becomes
    // 10 + 40 * 180 / 80 = 100. The last line is reached only for a point strictly between the
    // ends, so From - ends is above zero there.
    double Map(double v) const {
        const double ends = Begin + End;
        if (To < ends) return v <= Begin ? v * To / ends : To - (From - v) * To / ends;
        if (v <= Begin) return v;
        if (v >= From - End) return v + To - From;
        return Begin + (v - Begin) * (To - ends) / (From - ends);
    }
    void MapPlace(Element& element, const QString& place) const { element.Set(place, Map(element.Number(place))); }
    void MapBox(Element& element, const QString& place, const QString& size) const {
        // Both edges are mapped and the size is their difference, so a box reaching into both ends
        // keeps its margins: from 5 with width 90 it becomes 5 with width 190 in the example of
        // Map. The old place is read before it is overwritten.
        const double begin = element.Number(place);
        element.Set(size, Map(begin + element.Number(size)) - Map(begin));
        element.Set(place, Map(begin));
    }
};

QString MapPoints(const Element& element, const Axis& x, const Axis& y) {
    QStringList points;
    const QList<double> values = element.Numbers(u"points");
    // Takes the numbers in pairs; an odd one at the end is dropped.
    for (int i = 0; i + 1 < values.size(); i += 2)
        points += NumberText(x.Map(values[i])) + u',' + NumberText(y.Map(values[i + 1]));
    return points.join(u' ');
}

QString MapPath(const Element& element, const Axis& x, const Axis& y) {
    QString path;
    // Map takes positions, not distances, so the steps have to carry absolute coordinates.
    for (PathStep step : ParsePath(element, element.Get(u"d"))) {
        if (step.Command == 'H') step.Values[0] = x.Map(step.Values[0]);
        else if (step.Command == 'V') step.Values[0] = y.Map(step.Values[0]);
        else
            for (int i = step.Command == 'A' ? 5 : 0; i + 1 < step.Values.size(); i += 2) {
                step.Values[i] = x.Map(step.Values[i]);
                step.Values[i + 1] = y.Map(step.Values[i + 1]);
            }
        path += QLatin1Char(step.Command);
        for (const double value : step.Values) path += NumberText(value) + u' ';
    }
    return path.trimmed();
}

void Rename(Element& group, const QString& rules) {
    // The rules run one after another over the whole group, so a later one sees the names an
    // earlier one gave: `A=B B=C` turns A into C. Masks that refer to a renamed part follow it,
    // but a mask alone doesn't count as finding the part.
    for (const QString& rule : rules.split(u' ', Qt::SkipEmptyParts)) {
        const QString before = rule.section(u'=', 0, 0), after = rule.section(u'=', 1);
        bool found = false;
        QStringList names;
        ForAll(group, [&](Element& element) {
            const QString name = element.Get(u"data-name");
            if (element.Get(u"data-mask") == before) element.Set(u"data-mask"_s, after);
            if (!name.isEmpty()) names += name;
            if (name != before) return;
            element.Set(u"data-name"_s, after);
            found = true;
        });
        if (!found) group.Fail(u"this skin has no part %1, only: %2"_s.arg(before, names.join(u", ")));
    }
}

// `data-moves="Arm 1 turn=-20; 8 turn=5 | Head 1 y=0; 8 y=2"`: the keys of the parts with that `data-joint`.
void SetMoves(Element& group, const QString& moves) {
    for (const QString& move : moves.split(u'|', Qt::SkipEmptyParts)) {
        // The first word is the joint, the rest its keys: `Arm 1 turn=-20; 8 turn=5` sets `1
        // turn=-20; 8 turn=5` on every part with the joint Arm, in place of the keys it had.
        const QString joint = move.trimmed().section(u' ', 0, 0), keys = move.trimmed().section(u' ', 1);
        bool found = false;
        ForAll(group, [&](Element& element) {
            if (element.Get(u"data-joint") != joint) return;
            element.Set(u"data-keys"_s, keys);
            found = true;
        });
        if (!found) group.Fail(u"this skin has no joint %1"_s.arg(joint));
    }
}

// A text's skin is a set of attributes: those of the place win.
Element TextLike(Element text, const Element& use) {
    for (const auto& [name, value] : use.Attributes)
        if (name != u"href" && name != u"data-text") text.Set(name, value);
    text.Drop(u"id");
    // The words of the skin itself are only a sample and give way to those of the place.
    text.Children = {Element{.Text = use.Get(u"data-text")}};
    text.Place = use.Place;
    return text;
}

// What a place says of texts holds for the fields inside the skin.
void DressTexts(Element& group, const Element& use) {
    static const QSet<QString> looks = {u"fill"_s,         u"font-size"_s,    u"font-weight"_s, u"font-style"_s,
                                        u"text-anchor"_s,  u"data-outline"_s, u"data-wrap"_s,   u"data-leading"_s,
                                        u"data-spacing"_s, u"data-allowed"_s, u"data-length"_s, u"data-masked"_s};
    // Overwrites what the fields say themselves. PutIn calls this after Expand, so fields of
    // nested skins are reached too and the outermost place has the last word.
    ForAll(group, [&](Element& element) {
        if (element.Name != u"text") return;
        for (const auto& [name, value] : use.Attributes)
            if (looks.contains(name)) element.Set(name, value);
    });
}

void SetWords(Element& group, const QString& words) {
    Element* field = nullptr;
    ForAll(group, [&](Element& element) {
        if (!field && element.Name == u"text") field = &element;
    });
    if (!field) group.Fail(u"this skin has no text for \"%1\""_s.arg(words));
    // Only the first text in document order gets the words, and they replace all its children.
    field->Children = {Element{.Text = words}};
}
// Stretches what is in a group. What has a transform keeps its form: only its place moves.
void StretchAll(Element& group, const QList<double>& grid, QSizeF from, QSizeF to) {
    // The grid reads left, top, right, bottom: the sizes of the four edges that aren't stretched.
    const Axis x{grid[0], grid[2], from.width(), to.width()}, y{grid[1], grid[3], from.height(), to.height()};
    for (Element& child : group.Children) {
        if (child.Has(u"transform")) {
            const QTransform own = ParseTransform(child);
            QTransform moved = own;
            // The shift is applied after the element's own transform, so it counts in the group's
            // coordinates, whatever turn or scale the element has.
            moved *= QTransform::fromTranslate(x.Map(own.dx()) - own.dx(), y.Map(own.dy()) - own.dy());
            child.Set(u"transform"_s, TransformText(moved));
        } else if (child.Name == u"g") {
            // A group without a transform shares the coordinates of its parent, so the same grid
            // holds inside it.
            StretchAll(child, grid, from, to);
        } else if (child.Has(u"width") && child.Name != u"line") {
            x.MapBox(child, u"x"_s, u"width"_s);
            if (child.Has(u"height")) y.MapBox(child, u"y"_s, u"height"_s);
            else y.MapPlace(child, u"y"_s);
        } else if (child.Name == u"use" || child.Name == u"text") {
            x.MapPlace(child, u"x"_s);
            y.MapPlace(child, u"y"_s);
        } else if (child.Name == u"circle" || child.Name == u"ellipse") {
            // Only the centre moves; the radii stay.
            x.MapPlace(child, u"cx"_s);
            y.MapPlace(child, u"cy"_s);
        } else if (child.Name == u"line") {
            for (const QString& name : {u"x1"_s, u"x2"_s}) x.MapPlace(child, name);
            for (const QString& name : {u"y1"_s, u"y2"_s}) y.MapPlace(child, name);
        } else if (child.Has(u"points")) {
            child.Set(u"points"_s, MapPoints(child, x, y));
        } else if (child.Name == u"path") {
            child.Set(u"d"_s, MapPath(child, x, y));
        }
    }
}
} // namespace

QStringList Skins::Names() {
    QStringList names;
    // Only skins directly under the root are listed, while Open also registers those further down.
    for (const QString& file : {Common, Icons})
        for (const Element& child : Open(file).Root.Children)
            if (IsSkin(child)) names += file + u'#' + child.Get(u"id");
    return names;
}

// Takes the full name that NameGradients gave, such as `skins.svg.Azure`, not the id in the file.
const Element& Skins::Gradient(const QString& name) const {
    const auto found = FGradients.constFind(name);
    if (found == FGradients.constEnd()) throw Failure(u"There is no gradient %1"_s.arg(name));
    return *found;
}

Skins::File& Skins::Open(const QString& path) {
    if (const auto found = FFiles.constFind(path); found != FFiles.constEnd()) return **found;
    // Groups points into Root, so the tree must stay unchanged once it is filled, and the shared
    // pointer keeps its address when FFiles grows. The file enters the cache last, so one that
    // fails to load isn't kept.
    auto file = std::make_shared<File>();
    file->Root = ReadSvg(FFolder + u'/' + path, path);
    NameGradients(*file, path);
    ForAll(file->Root, [&](Element& element) {
        if (!IsSkin(element)) return;
        const QString id = element.Get(u"id");
        if (file->Groups.contains(id)) element.Fail(u"there are two of %1"_s.arg(id));
        file->Groups.insert(id, &element);
    });
    return *(FFiles[path] = file);
}

// Gives each gradient a name that no other file has, takes over what it inherits, and finds those of the common skins.
void Skins::NameGradients(File& file, const QString& path) {
    const QString prefix = QString(path).replace(u'/', u'.') + u'.', common = Common + u'.';
    // The common gradients must be known before names are looked up. Common itself is left out: it
    // isn't in the cache yet at this point, so opening it again would never end.
    if (path != Common) Open(Common);
    // The file's own gradient goes before a common one with the same id.
    const auto named = [&](const Element& element, const QString& id) {
        if (FGradients.contains(prefix + id)) return prefix + id;
        if (FGradients.contains(common + id)) return common + id;
        element.Fail(u"there is no gradient %1"_s.arg(id));
    };
    ForAll(file.Root, [&](Element& element) {
        if (!IsGradient(element)) return;
        const QString name = prefix + element.Get(u"id");
        if (FGradients.contains(name)) element.Fail(u"there are two of %1"_s.arg(element.Get(u"id")));
        Element gradient = element;
        gradient.Set(u"id"_s, name);
        if (element.Has(u"href")) {
            // The base must already be registered, so within one file it has to stand before the
            // gradient that refers to it.
            const Element& base = FGradients[named(element, element.Get(u"href").mid(1))];
            gradient.Drop(u"href");
            if (gradient.Children.isEmpty()) gradient.Children = base.Children;
        }
        FGradients.insert(name, gradient);
    });
    // A second walk, because a shape may stand before its gradient in the file. `url(#Azure)`
    // becomes `url(#skins.svg.Azure)` if only the common skins have it.
    ForAll(file.Root, [&](Element& element) {
        for (auto& [name, value] : element.Attributes)
            if (value.startsWith(u"url(#")) value = u"url(#%1)"_s.arg(named(element, value.mid(5).chopped(1)));
    });
}

// `#Row` is a group of the same file or a common skin, `_rows.svg#Row` one of a file found from here.
const Element& Skins::Find(const Element& use, const QString& from, QString& path) {
    const QString href = use.Get(u"href"), id = href.section(u'#', 1), file = href.section(u'#', 0, 0);
    const QString name = QFileInfo(file).fileName();
    // The two common files are found by their bare names from any folder; other paths count from
    // the folder of `from`. The path is handed back because references inside the skin must be
    // resolved from the file it stands in.
    if (name == Common || name == Icons) path = name;
    else path = file.isEmpty() ? from : QDir::cleanPath(QFileInfo(from).path() + u'/' + file);
    const Element* group = Open(path).Groups.value(id);
    // A reference without a file looks in its own file first and then among the common skins.
    if (!group && file.isEmpty()) group = Open(path = Common).Groups.value(id);
    if (!group) use.Fail(u"there is no skin %1"_s.arg(href));
    return *group;
}

Element Skins::Compose(const QString& path) {
    Element root = Open(path).Root;
    // Gradients live on in FGradients and are reached by name, so they needn't stay in the tree.
    root.Children.removeIf([](const Element& child) { return child.Name == u"defs" || IsGradient(child); });
    Expand(root, path);
    return root;
}

Element Skins::Sample(const QString& name) {
    Element use{.Name = u"use"_s, .Place = name};
    use.Set(u"href"_s, name);
    QString path;
    // A skin that shows some text gets its own id as words; for one without a text SetWords would
    // fail.
    if (!Find(use, Common, path).AllText().isEmpty()) use.Set(u"data-text"_s, name.section(u'#', 1));
    return PutIn(use, Common);
}

void Skins::Expand(Element& element, const QString& path) {
    // Builds a new list, since one repeated child can become many.
    QList<Element> children;
    for (Element& child : element.Children) {
        if (child.Name == u"use" || child.Has(u"data-repeat")) {
            children += Placed(child, path);
        } else {
            Expand(child, path);
            children += child;
        }
    }
    element.Children = children;
}

// As often as it is repeated: `data-repeat="4" data-step="0 30"` is a column, `data-repeat="3x2" data-step="110 95"` a
// grid. The number takes the place of # in names, or stands at the end of the part's own name.
QList<Element> Skins::Placed(const Element& source, const QString& path) {
    const auto made = [&](Element one) {
        // At depth 0 the use stands in the composed file itself, so failures and unused
        // replacements are reported there; deeper ones pass up to it.
        if (one.Name == u"use") return FDepth == 0 ? PutInFile(one, path) : PutIn(one, path);
        Expand(one, path);
        return one;
    };
    if (!source.Has(u"data-repeat")) return {made(source)};
    const QStringList counts = source.Get(u"data-repeat").split(u'x');
    const int columns = counts[0].toInt(), rows = counts.value(1, u"1"_s).toInt();
    const QList<double> step = source.Numbers(u"data-step");
    if (columns < 1 || rows < 1 || counts.size() > 2) source.Fail(u"data-repeat takes \"3\" or \"3x2\""_s);
    if (step.isEmpty()) source.Fail(u"data-repeat needs a data-step"_s);
    const int first = int(source.Number(u"data-first"));
    const QStringList numbered = {u"data-name"_s, u"data-parts"_s, u"data-text"_s, u"data-mask"_s};
    QList<Element> all;
    for (int i = 0; i < columns * rows; ++i) {
        Element one = source;
        for (const QString& name : {u"data-repeat"_s, u"data-step"_s, u"data-first"_s}) one.Drop(name);
        const QString number = QString::number(first + i);
        if (one.Has(u"data-name") && !one.Get(u"data-name").contains(u'#'))
            one.Set(u"data-name"_s, one.Get(u"data-name") + u'#');
        // Reaches the parts inside as well, but only in these four attributes, so a reference such
        // as `#Row` or a colour keeps its sign. With one repeat inside another the outer number
        // comes first: `Cell#` becomes `Cell2` in the outer copy 2, and then `Cell20`, `Cell21`
        // inside.
        ForAll(one, [&](Element& element) {
            for (auto& [name, value] : element.Attributes)
                if (numbered.contains(name)) value.replace(u'#', number);
        });
        QTransform place;
        const bool line = counts.size() == 1; // each goes one step on, in both directions
        // In the grid `3x2` with step `110 95`, i = 4 is column 1 of row 1 and moves by (110, 95).
        // A missing second step counts as 0.
        place.translate((line ? i : i % columns) * step[0], (line ? i : i / columns) * step.value(1));
        // The step comes after the element's own transform, so turned copies still line up along
        // the axes of their parent.
        one.Set(u"transform"_s, TransformText(ParseTransform(one) * place));
        all += made(one);
    }
    return all;
}

// `data-replace="#262c37=#7a1f1b #Azure=#Ruby #Sword=#Staff"`: another colour, gradient or skin inside, wherever the
// first one stands, also in the skins that this one is made of. What stands in for a skin can itself be made of that.
void Skins::Replace(Element& group, const Element& use) {
    struct Rule {
        QString Text, Before, Shade, After, Paint; // Shade: a gradient of that name; Paint: none for a skin
    };
    // NameGradients has already rewritten the paints, so `#Azure` has to be sought as
    // `url(#skins.svg.Azure)`. Only common gradients can be named in a rule.
    const auto gradient = [](const QString& name) { return u"url(#%1.%2)"_s.arg(Common, name.mid(1)); };
    QList<Rule> rules;
    for (const QString& rule : use.Get(u"data-replace").split(u' ', Qt::SkipEmptyParts)) {
        const QString before = rule.section(u'=', 0, 0), after = rule.section(u'=', 1);
        // What is neither a gradient nor a colour is taken for a skin and leaves Paint empty,
        // which fails if the rule hits anything but an href. A rule whose left side has no # is
        // put in as it stands.
        const bool shade = FGradients.contains(Common + u'.' + after.mid(1));
        const bool plain = QColor::isValidColorName(after) || !before.startsWith(u'#'); // also a width
        rules += {rule, before, gradient(before), after, shade ? gradient(after) : plain ? after : QString()};
    }
    if (rules.isEmpty()) return;
    ForAll(group, [&](Element& element) {
        const QString skin = element.Get(u"href");
        QString inside;
        for (const Rule& rule : rules) {
            for (auto& [name, value] : element.Attributes)
                if (value == rule.Before || value == rule.Shade) {
                    value = name == u"href" ? rule.After : rule.Paint;
                    if (value.isEmpty()) use.Fail(u"%1 is no colour and no gradient"_s.arg(rule.After));
                    FReplaced += rule.Text;
                }
            // Hands the rules on to the skin used here, except the one that names this very skin:
            // its replacement may contain the old skin, which must then stay.
            if (!skin.isEmpty() && rule.Before != skin) inside += u' ' + rule.Text;
        }
        // The rules of the inner place come first, so the outer ones also act on what those have
        // put in.
        if (!skin.isEmpty()) element.Set(u"data-replace"_s, element.Get(u"data-replace") + inside);
    });
}

// For whoever wrote the file: what is wrong in a skin, he finds by the place that uses it.
Element Skins::PutInFile(const Element& use, const QString& path) {
    FReplaced.clear();
    try {
        const Element group = PutIn(use, path);
        // FReplaced also holds the hits in nested skins, so a rule counts as used however deep it
        // took effect.
        for (const QString& rule : use.Get(u"data-replace").split(u' ', Qt::SkipEmptyParts))
            if (!FReplaced.contains(rule)) use.Fail(u"there is no %1 in it to replace"_s.arg(rule.section(u'=', 0, 0)));
        return group;
    } catch (const Failure& failure) {
        // A message that already names this place isn't given the name twice.
        if (failure.What().startsWith(use.Place)) throw;
        throw Failure(use.Place + u": "_s + failure.What());
    }
}

Element Skins::PutIn(const Element& use, const QString& from) {
    QString path;
    Element group = Find(use, from, path);
    if (group.Name == u"text") return TextLike(group, use);
    // Goes back by itself, also when a failure is thrown, so the next use in the file starts at 0
    // again.
    const QScopedValueRollback<int> depth(FDepth, FDepth + 1);
    if (FDepth > 20) use.Fail(u"%1 uses itself"_s.arg(use.Get(u"href")));
    const QList<double> own = group.Numbers(u"data-size");
    // Without a data-size this is an invalid size, and `wanted` falls back to it, so a place that
    // asks for no size passes the check below.
    const QSizeF size = own.size() == 2 ? QSizeF(own[0], own[1]) : QSizeF();
    const QSizeF wanted(use.Number(u"width", size.width()), use.Number(u"height", size.height()));
    QTransform place;
    place.translate(use.Number(u"x"), use.Number(u"y"));
    if (wanted != size) {
        if (size.isEmpty()) use.Fail(u"%1 has no data-size, so it can't be stretched"_s.arg(use.Get(u"href")));
        const QList<double> grid = group.Numbers(u"data-grid");
        // Must come before Expand: a nested use with a width still gets its new size here and
        // stretches by its own grid, whereas a finished group has a transform and would only move.
        // Without a grid all is scaled: 100x40 with width 200 gives factors 2 and 1.
        if (grid.size() == 4) StretchAll(group, grid, size, wanted);
        else place.scale(wanted.width() / size.width(), wanted.height() / size.height());
    }
    group.Place = use.Place;
    // Runs while the uses still stand in the group, to change their href and pass the rules on;
    // the second run goes over what Expand put in their place.
    Replace(group, use);
    Expand(group, path);
    Replace(group, use);
    // From here on the nested skins are in place, so their texts, names and joints can be found.
    DressTexts(group, use);
    if (use.Has(u"data-text")) SetWords(group, use.Get(u"data-text"));
    if (use.Has(u"data-parts")) Rename(group, use.Get(u"data-parts"));
    SetMoves(group, use.Get(u"data-moves"));

    // What has been worked in already; the other attributes of the place go onto the group and win
    // over its own. The transform is listed because it is multiplied in below, not replaced.
    static const QSet<QString> spent = {u"href"_s,         u"x"_s,         u"y"_s,          u"width"_s,
                                        u"height"_s,       u"data-text"_s, u"data-parts"_s, u"transform"_s,
                                        u"data-replace"_s, u"data-moves"_s};
    // Dropped before the loop, so that an id given at the place survives.
    for (const QString& name : {u"id"_s, u"data-size"_s, u"data-grid"_s}) group.Drop(name);
    for (const auto& [name, value] : use.Attributes)
        if (!spent.contains(name)) group.Set(name, value);
    // The skin's own transform acts first, then the scale and x, y of the place, then its
    // transform: with x = 10 and `scale(2)` the origin ends up at 20.
    place = ParseTransform(group) * place * ParseTransform(use);
    group.Set(u"transform"_s, TransformText(place));
    return group;
}
