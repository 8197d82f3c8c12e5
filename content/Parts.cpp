/*
 * Turns composed SVG trees into the parts of a module. Marked elements become parts with
 * placements over time, and the plain shapes between them are gathered into drawings. AddClass
 * starts MakePart at the root, which goes down through AddChildren and comes back to MakePart for
 * each marked child. Drawings and text formats lie in lists of the module, and a part points into
 * them with its Look; -1 from AddDrawing means that there is nothing to see. Both lists are shared
 * by all classes added to one Parts.
 */
#include "content/Parts.h"

#include "Platform/Display/Fonts.h"

#include <QSet>
#include <QSvgRenderer>

#include <cmath>

namespace {
// Set on the group around each drawing, so it holds for drawn text that names no font itself.
const QString Font = u"DejaVu Sans"_s;

// Other text is drawn like any shape and can't be changed later.
bool IsField(const Element& element) {
    return element.Name == u"text" && (element.Has(u"width") || element.Has(u"data-name") || element.Has(u"data-kind"));
}

bool HasOne(const Element& element, const QStringList& attributes) {
    return std::any_of(attributes.begin(), attributes.end(), [&](const QString& name) { return element.Has(name); });
}

bool IsPart(const Element& element) {
    static const QStringList marks = {u"data-name"_s,   u"data-kind"_s, u"data-frame"_s,
                                      u"data-frames"_s, u"data-keys"_s, u"data-mask"_s};
    // The renderer would give a group's opacity to each shape by itself.
    static const QStringList ofGroups = {u"opacity"_s, u"visibility"_s};
    // A single shape with an opacity stays in its drawing. For a group the opacity becomes the
    // Alpha of a placement, which needs a part.
    return IsField(element) || HasOne(element, marks) || (element.Name == u"g" && HasOne(element, ofGroups));
}

// Looks only below the element, not at the element itself; AddChildren asks IsPart first.
bool HasParts(const Element& element) {
    return std::any_of(element.Children.begin(), element.Children.end(),
                       [](const Element& child) { return IsPart(child) || HasParts(child); });
}

// The frames that `data-frame="1,3-4"` names.
QSet<int> FramesOf(const Element& element) {
    QSet<int> frames;
    for (const QString& range : element.Get(u"data-frame").split(u',', Qt::SkipEmptyParts)) {
        // Without a dash both sections are the same text, so "4" runs from 4 to 4. Text that is no
        // number reads as 0 and fails below.
        const int first = range.section(u'-', 0, 0).toInt(), last = range.section(u'-', -1).toInt();
        if (first < 1 || last < first) element.Fail(u"data-frame takes \"1\", \"2-3\" or \"1,4\""_s);
        for (int frame = first; frame <= last; ++frame) frames += frame;
    }
    return frames;
}

PartPlacement PlacementOf(const Element& element, const QTransform& m) {
    // The length of the turned x axis is the scale along it.
    const double x = std::hypot(m.m11(), m.m12());
    // Two axes that aren't at right angles can't be told by scales and one angle. The small margin
    // lets rounding pass, and a width of 0 would divide by zero below.
    if (std::abs(m.m11() * m.m21() + m.m12() * m.m22()) > 1e-4 || x == 0)
        element.Fail(u"a part can be moved, scaled and turned, not slanted"_s);
    // The determinant carries the sign, so a mirrored part gets a negative ScaleY. A flip from
    // left to right, scale(-1,1), comes out as ScaleY -1 turned by 180 degrees, which looks the
    // same.
    return {.X = float(m.dx()),
            .Y = float(m.dy()),
            .ScaleX = float(x),
            .ScaleY = float(m.determinant() / x),
            .Rotation = float(qRadiansToDegrees(std::atan2(m.m12(), m.m11()))),
            .Alpha = float(element.Number(u"opacity", 1))};
}

// `data-keys="1 alpha=0; 10 alpha=1 x=40; 30 turn=360"`: changes to the part's own place, straight from key to key.
struct Key {
    int Frame = 1;
    // These values change nothing: X, Y and Turn are added to the part's own place, Scale and
    // Alpha multiply it.
    double X = 0, Y = 0, Scale = 1, Turn = 0, Alpha = 1;
};

QList<Key> KeysOf(const Element& element) {
    QList<Key> keys;
    for (const QString& text : element.Get(u"data-keys").split(u';', Qt::SkipEmptyParts)) {
        // A key starts from the one before, so it names only what changes. In the example above,
        // the key at 30 still has x=40 and alpha=1.
        Key key = keys.isEmpty() ? Key() : keys.last();
        const QStringList words = text.split(u' ', Qt::SkipEmptyParts);
        const int before = keys.isEmpty() ? 0 : key.Frame;
        key.Frame = words.value(0).toInt();
        if (key.Frame <= before) element.Fail(u"data-keys needs growing frame numbers"_s);
        for (const QString& word : words.mid(1)) {
            const QString name = word.section(u'=', 0, 0);
            // The pointers lead into the key of this pass, so the table can't be made once for
            // all.
            const QHash<QString, double*> fields = {{u"x"_s, &key.X},
                                                    {u"y"_s, &key.Y},
                                                    {u"scale"_s, &key.Scale},
                                                    {u"turn"_s, &key.Turn},
                                                    {u"alpha"_s, &key.Alpha}};
            bool number = false;
            const double value = word.section(u'=', 1).toDouble(&number);
            // An unknown name has a null pointer in fields, so this test has to stand before the
            // write.
            if (!fields.contains(name) || !number) element.Fail(u"data-keys does not know \"%1\""_s.arg(word));
            *fields[name] = value;
        }
        keys += key;
    }
    return keys;
}

// Needs at least one key, in growing order. Before the first key and after the last one their
// values hold still. For the example above, frame 20 lies halfway between 10 and 30: t is 0.5 and
// the turn 180.
Key KeyAt(const QList<Key>& keys, int frame) {
    const auto next = std::find_if(keys.begin(), keys.end(), [&](const Key& key) { return key.Frame >= frame; });
    if (next == keys.end()) return keys.last();
    if (next == keys.begin() || next->Frame == frame) return *next;
    const Key &a = *(next - 1), &b = *next;
    // Without the cast the division would be one of whole numbers and give 0 up to the next key.
    const double t = double(frame - a.Frame) / (b.Frame - a.Frame);
    return {frame,
            std::lerp(a.X, b.X, t),
            std::lerp(a.Y, b.Y, t),
            std::lerp(a.Scale, b.Scale, t),
            std::lerp(a.Turn, b.Turn, t),
            std::lerp(a.Alpha, b.Alpha, t)};
}

// Gives one placement for each change, not for each frame. The first is always at frame 1, even
// for a part that is hidden there.
QList<PartPlacement> PlacementsOf(const Element& element, const QTransform& matrix) {
    const PartPlacement own = PlacementOf(element, matrix);
    const QSet<int> frames = FramesOf(element);
    const QList<Key> keys = KeysOf(element);
    const int lastKey = keys.isEmpty() ? 0 : keys.last().Frame;
    int last = std::max(lastKey, 1);
    // One frame more, so that the part is seen to leave. data-frame="2-3" looks at frames 1 to 4:
    // hidden at 1, shown from 2, the same at 3 and so left out, hidden from 4. LastFrame takes one
    // off again and finds 3 frames.
    for (const int frame : frames) last = std::max(last, frame + 1);
    QList<PartPlacement> placements;
    for (int frame = 1; frame <= last; ++frame) {
        PartPlacement at = own;
        at.Shown = frames.isEmpty() || frames.contains(frame);
        if (!keys.isEmpty()) {
            const Key key = KeyAt(keys, frame);
            at.X += float(key.X);
            at.Y += float(key.Y);
            at.ScaleX *= float(key.Scale);
            at.ScaleY *= float(key.Scale);
            at.Rotation += float(key.Turn);
            at.Alpha *= float(key.Alpha);
        }
        if (!placements.isEmpty()) {
            // Takes over the frame number for the comparison, which would else never find two
            // placements equal.
            at.Frame = placements.last().Frame;
            if (at == placements.last() && frame != lastKey) continue; // the last key makes the clip as long as it is
        }
        at.Frame = quint16(frame);
        placements += at;
    }
    return placements;
}

// The first placement is at frame 1 and adds nothing, so the loop begins at the second. Only
// direct children count; a clip further down has a length of its own.
int LastFrame(const ModulePart& part) {
    int last = 1;
    for (const ModulePart& child : part.Children)
        for (int i = 1; i < child.Placements.size(); ++i)
            // Where a child only leaves, there need not be a frame.
            last = std::max<int>(last, child.Placements[i].Frame - (child.Placements[i].Shown ? 0 : 1));
    return last;
}

// Needs part.Frames to be set already, as marks are checked against it. A mark is a frame with an
// optional text: "5=open" puts "open" on frame 5.
void AddMarks(ModulePart& part, const Element& element) {
    const auto add = [&](const QString& attribute, FrameMark::Kinds kind) {
        for (const QString& mark : element.Get(attribute).split(u' ', Qt::SkipEmptyParts)) {
            const int frame = mark.section(u'=', 0, 0).toInt();
            if (frame < 1 || frame > part.Frames) element.Fail(u"%1: there is no frame %2"_s.arg(attribute, mark));
            part.Marks += {quint16(frame), quint8(kind), mark.section(u'=', 1)};
        }
    };
    add(u"data-labels"_s, FrameMark::Label);
    add(u"data-stops"_s, FrameMark::Stop);
    add(u"data-events"_s, FrameMark::Event);
}

quint32 ColourOf(const Element& element, QStringView name, const QString& otherwise) {
    return QColor(element.Get(name, otherwise)).rgba();
}

// Ids and data attributes don't change the picture. Without them, shapes that differ in nothing
// else give the same text and share one drawing, and no inner id can be mistaken for the "all"
// that BoxOf measures.
Element Cleaned(Element shape) {
    shape.Attributes.removeIf([](const auto& pair) { return pair.first == u"id" || pair.first.startsWith(u"data-"); });
    for (Element& child : shape.Children) child = Cleaned(child);
    return shape;
}

void CollectGradients(const Element& shape, QStringList& names) {
    for (const auto& pair : shape.Attributes)
        if (pair.second.startsWith(u"url(#")) {
            // url(#Gold) loses its first five characters and the bracket, which leaves Gold.
            const QString name = pair.second.mid(5).chopped(1);
            if (!names.contains(name)) names += name;
        }
    for (const Element& child : shape.Children) CollectGradients(child, names);
}

// Qt's message handler is a plain function without a place for data of its own, so the text goes
// through this pointer. It points to a local of BoxOf, which therefore may run in only one thread
// at a time.
QString* Complaints = nullptr;
void TakeComplaint(QtMsgType, const QMessageLogContext&, const QString& text) { *Complaints += text + u' '; }

// The box of a drawing, strokes included. Whatever the renderer warns of is an error.
QRectF BoxOf(const QByteArray& svg, const Element& place) {
    QString complaints;
    Complaints = &complaints;
    const QtMessageHandler before = qInstallMessageHandler(TakeComplaint);
    QSvgRenderer renderer(svg);
    // The id is the one that AddDrawing gives to the group around all shapes.
    const QRectF box = renderer.boundsOnElement(u"all"_s);
    // The old handler must be back before this call ends, by Fail or by return, as complaints ends
    // with it.
    qInstallMessageHandler(before);
    if (!renderer.isValid() || !complaints.isEmpty()) place.Fail(u"the renderer says: %1"_s.arg(complaints.trimmed()));
    return box;
}

// The viewBox is as large as the width and height, so one unit is one pixel.
Element Svg(const QRectF& box) {
    Element svg{.Name = u"svg"_s};
    svg.Set(u"xmlns"_s, u"http://www.w3.org/2000/svg"_s);
    svg.Set(u"viewBox"_s, u"%1 %2 %3 %4"_s.arg(box.x()).arg(box.y()).arg(box.width()).arg(box.height()));
    svg.Set(u"width"_s, box.width());
    svg.Set(u"height"_s, box.height());
    return svg;
}
} // namespace

// The root gets its name from the caller, whatever its data-name says. The class is added after
// the last check, so a file that fails leaves no half-made class behind.
void Parts::AddClass(const QString& name, const Element& root) {
    ModulePart part = MakePart(root, {});
    part.Name = name;
    const QList<double> box = root.Has(u"viewBox") ? root.Numbers(u"viewBox") : QList<double>{0, 0};
    part.X = float(box[0]);
    part.Y = float(box[1]);
    part.Width = float(root.Number(u"width"));
    part.Height = float(root.Number(u"height"));
    if (part.Width <= 0 || part.Height <= 0) root.Fail(u"the file needs a width and a height"_s);
    FModule.Classes += part;
}

ModulePart Parts::MakePart(const Element& element, const QTransform& matrix) {
    ModulePart part;
    part.Name = element.Get(u"data-name");
    part.Visible = element.Get(u"visibility") != u"hidden";
    part.Mask = element.Get(u"data-mask");
    QPointF corner;
    // Has to come before the placements, since a text's x and y move the part itself.
    if (IsField(element)) corner = MakeText(part, element);
    // In Qt the left matrix works first: the corner within the element, then the element's own
    // transform, then those of the dissolved groups around it. A text at 10,20 under a group moved
    // by 100 stands at 110,20.
    part.Placements =
        PlacementsOf(element, QTransform::fromTranslate(corner.x(), corner.y()) * ParseTransform(element) * matrix);
    if (IsField(element)) return part;

    static const QHash<QString, int> kinds = {{u"clip"_s, ModulePart::Clip},
                                              {u"button"_s, ModulePart::Button},
                                              {u"picture"_s, ModulePart::Picture},
                                              {u"area"_s, ModulePart::Area}};
    const QString kind = element.Get(u"data-kind", u"clip"_s);
    if (!kinds.contains(kind)) element.Fail(u"there is no data-kind=\"%1\""_s.arg(kind));
    part.Kind = quint8(kinds[kind]);

    const bool group = element.Name == u"g" || element.Name == u"svg";
    Element content = element;
    // These three are already in the placement and in Visible, and would work twice if they were
    // drawn as well.
    for (const QString& name : {u"transform"_s, u"opacity"_s, u"visibility"_s}) content.Drop(name);
    // An area is a bare rectangle and gets no drawing.
    if (part.Kind == ModulePart::Area) {
        part.X = float(element.Number(u"x"));
        part.Y = float(element.Number(u"y"));
        part.Width = float(element.Number(u"width"));
        part.Height = float(element.Number(u"height"));
        return part;
    }
    // Without a name or a kind, nothing asks for more than a picture here, so a part without parts
    // inside can be a mere drawing. The root always stays a clip, even when it holds only shapes.
    const bool plain = part.Name.isEmpty() && !element.Has(u"data-kind") && element.Name != u"svg";
    if (part.Kind == ModulePart::Picture || (plain && !HasParts(element) && !element.Has(u"data-frames"))) {
        part.Look = AddDrawing(group ? element.Children : QList<Element>{content});
        // An empty picture fails, while other empty parts are kept as clips without a drawing.
        if (part.Kind == ModulePart::Picture && part.Look < 0) element.Fail(u"the picture is empty"_s);
        if (part.Kind != ModulePart::Picture && part.Look >= 0) part.Kind = ModulePart::Drawing;
        return part;
    }
    QList<Element> shapes;
    // Begins without a matrix, as the group's own transform is already in this part's placement.
    if (group) AddChildren(part, element, {}, shapes);
    else shapes += content;
    Flush(part, shapes);
    // data-frames can make a clip longer than its children need, but not shorter.
    part.Frames = quint16(std::max(LastFrame(part), int(element.Number(u"data-frames", 1))));
    AddMarks(part, element);
    return part;
}

// A group without marks of its own is only a help for its author: its parts belong to the part around it.
void Parts::AddChildren(ModulePart& part, const Element& group, const QTransform& matrix, QList<Element>& shapes) {
    for (const Element& child : group.Children) {
        if (IsPart(child)) {
            // What was drawn so far must lie below this part. A shape, a field and a shape become
            // three children in that order; gathered together, the second shape would slip under
            // the field.
            Flush(part, shapes);
            part.Children += MakePart(child, matrix);
        } else if (HasParts(child)) {
            AddChildren(part, child, ParseTransform(child) * matrix, shapes);
        } else if (matrix.isIdentity()) {
            shapes += child;
        } else {
            // The groups around this shape are dissolved, so their transforms go into a new group
            // around it.
            Element moved{.Name = u"g"_s, .Children = {child}, .Place = child.Place};
            moved.Set(u"transform"_s, TransformText(matrix));
            shapes += moved;
        }
    }
}

void Parts::Flush(ModulePart& part, QList<Element>& shapes) {
    if (shapes.isEmpty()) return;
    ModulePart drawing;
    drawing.Kind = ModulePart::Drawing;
    drawing.Look = AddDrawing(shapes);
    // Shapes that show nothing leave no child, but are cleared all the same.
    if (drawing.Look >= 0) part.Children += drawing;
    shapes.clear();
}

// Fills in the part and gives the corner where the field begins, which MakePart puts into its
// placements.
QPointF Parts::MakeText(ModulePart& part, const Element& element) {
    part.Kind = ModulePart::Text;
    part.Width = float(element.Number(u"width"));
    part.Height = float(element.Number(u"height"));
    if (part.Width <= 0 || part.Height <= 0) element.Fail(u"a text field needs a width and a height"_s);
    part.Words = element.AllText();

    PartText text;
    text.Size = float(element.Number(u"font-size", 12));
    text.LineSpacing = float(element.Number(u"data-leading"));
    text.LetterSpacing = float(element.Number(u"data-spacing"));
    text.Color = ColourOf(element, u"fill", u"#ffffff"_s);
    if (element.Has(u"data-outline")) text.Outline = ColourOf(element, u"data-outline", {});
    text.Bold = element.Get(u"font-weight") == u"bold";
    text.Italic = element.Get(u"font-style") == u"italic";
    text.Wrap = element.Get(u"data-wrap") == u"true";
    text.Input = element.Get(u"data-kind") == u"input";
    text.Masked = element.Get(u"data-masked") == u"true";
    const QString anchor = element.Get(u"text-anchor");
    text.Align = anchor == u"middle" ? PartText::Centre : anchor == u"end" ? PartText::Right : PartText::Left;
    text.MaxLength = quint16(element.Number(u"data-length"));
    text.Allowed = element.Get(u"data-allowed");
    // Fields with equal formats share one entry.
    part.Look = qint32(FModule.Texts.indexOf(text));
    if (part.Look < 0) {
        part.Look = qint32(FModule.Texts.size());
        FModule.Texts += text;
    }
    const QPointF corner(element.Number(u"x"), element.Number(u"y"));
    if (text.Wrap) return corner;
    // A single line stands in the middle of its box; a field keeps two pixels free on each side.
    const Fonts::Face& face = Fonts::Get({.Size = text.Size, .Bold = text.Bold});
    // A box 30 high and a face of 14 give a field 18 high, put floor((30 - 18) / 2) = 6 lower. In
    // a box that is too low the offset is negative, and the line stands out above and below.
    const double height = face.Ascent + face.Descent + 4, above = std::floor((part.Height - height) / 2);
    part.Height = float(height);
    return corner + QPointF(0, above);
}

// Gives the index of the drawing in the module, or -1 if there is nothing to see.
qint32 Parts::AddDrawing(const QList<Element>& shapes) {
    if (shapes.isEmpty()) return -1;
    Element all{.Name = u"g"_s, .Place = shapes.first().Place};
    all.Set(u"id"_s, u"all"_s);
    all.Set(u"font-family"_s, Font);
    Element gradients{.Name = u"defs"_s};
    QStringList names;
    for (const Element& shape : shapes) {
        all.Children += Cleaned(shape);
        CollectGradients(shape, names);
    }
    for (const QString& name : names) gradients.Children += FSkins.Gradient(name);
    const auto write = [&](const QRectF& box) {
        Element svg = Svg(box);
        if (!names.isEmpty()) svg.Children += gradients;
        svg.Children += all;
        return WriteSvg(svg);
    };
    // The box isn't known before the renderer has measured the shapes, so they are first written
    // with a fixed one. That text depends on the shapes and gradients alone and serves as the key
    // for finding an equal drawing.
    const QString loose = write({0, 0, 100, 100});
    if (const auto known = FDrawings.constFind(loose); known != FDrawings.constEnd()) return *known;
    // The SVG gets whole pixels, while the module also keeps the exact box. From 1.5 with a width
    // of 10, the whole box runs from 1 to 12.
    const QRectF exact = BoxOf(loose.toUtf8(), all), box = exact.toAlignedRect();
    if (box.isEmpty()) return -1;
    // The index is the size of the list before the drawing is added, so this line must stay above
    // the next.
    FDrawings[loose] = qint32(FModule.Drawings.size());
    FModule.Drawings += {float(exact.x()), float(exact.y()), float(exact.width()), float(exact.height()), write(box)};
    return FDrawings[loose];
}
