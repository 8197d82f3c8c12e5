/*
 * Reads packed modules of the interface and builds display nodes from their parts. Construct
 * unpacks and checks a file once and prepares its pictures; after that Make finds a class by name
 * and MakePart builds its tree, going down through clips and buttons. ModuleLibrary puts several
 * modules behind one Make. When a drafts path is set, it also creates parts that are asked for but
 * absent and writes their paths to that file.
 */
#include "Platform/Display/Module.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Display/VectorNode.h"

#include <QFile>

#include <zlib.h>

namespace {
// What a file may ask of whoever opens it.
constexpr qsizetype MostBytes = 64 << 20; // unpacked
constexpr float LongestSide = 6000;       // of a drawing

// The last entry whose frame is not past the given one, so the list has to be in frame order. With
// entries at 1 and 3, frame 2 takes the first. Before all of them the first one holds as well; the
// list must not be empty, which Check ensures.
const PartPlacement& PlacementAt(const ModulePart& part, int frame) {
    const PartPlacement* found = &part.Placements.first();
    for (const PartPlacement& each : part.Placements)
        if (each.Frame <= frame) found = &each;
    return *found;
}

void Place(DisplayNode& node, const PartPlacement& at) {
    node.Move(at.X, at.Y);
    node.SetScaleX(at.ScaleX);
    node.SetScaleY(at.ScaleY);
    node.SetRotation(at.Rotation);
    node.SetAlpha(at.Alpha);
}

// Its size stands before what is packed, and is all the room that it gets.
QByteArray Unpacked(const QByteArray& packed) {
    const quint32 size = ByteBuffer(packed.left(4)).Read<quint32>();
    // Tested before the memory is taken, as the number comes from the file.
    if (size > MostBytes) throw Failure(u"This module is too large"_s);
    QByteArray bytes(size, Qt::Uninitialized);
    uLongf length = size;
    const auto* from = reinterpret_cast<const Bytef*>(packed.constData()) + 4;
    // Length goes in as the room and comes back as the bytes written. Both must agree, since the
    // array is not initialised and a shorter result would leave its end unset.
    if (uncompress(reinterpret_cast<Bytef*>(bytes.data()), &length, from, uLong(packed.size() - 4)) != Z_OK ||
        length != size)
        throw Failure(u"This module is damaged"_s);
    return bytes;
}

// Goes through the whole tree before anything is built, so that the code below can use a look's
// index and the first placement without tests. Pictures and drawings share one list, texts have
// their own; other kinds need no look.
void Check(const ModuleFile& file, const ModulePart& part) {
    const bool text = part.Kind == ModulePart::Text, drawn = part.Kind == ModulePart::Drawing;
    if (text || drawn || part.Kind == ModulePart::Picture)
        if (part.Look < 0 || part.Look >= (text ? file.Texts.size() : file.Drawings.size()))
            throw Failure(u"The part %1 has no look"_s.arg(part.Name));
    if (part.Placements.isEmpty()) throw Failure(u"The part %1 has no place"_s.arg(part.Name));
    for (const ModulePart& child : part.Children) Check(file, child);
}
} // namespace

Module::Module() = default;
Module::~Module() = default;

void Module::Construct(const QByteArray& packed) {
    ByteBuffer head(packed.left(4));
    if (head.Read<quint32>() != ModuleFile::Magic) throw Failure(u"This is no module of the interface"_s);
    ByteBuffer body(Unpacked(packed.mid(4)));
    FFile = ReadRecord<ModuleFile>(body);
    for (const ModulePart& part : std::as_const(FFile.Classes)) {
        Check(FFile, part);
        // FClasses points into FFile, and the timelines are keyed by such addresses too. FFile
        // must therefore not change after this; as_const keeps the loop from detaching the list.
        FClasses.insert(part.Name, &part);
    }
    for (const PartDrawing& drawing : std::as_const(FFile.Drawings)) {
        if (!(std::max(drawing.Width, drawing.Height) <= LongestSide))
            throw Failure(u"A drawing of this module is too large"_s);
        // One picture for each drawing, in the same order, because a part's look is the index into
        // both lists.
        FPictures.push_back(Create<VectorPicture>(drawing));
    }
}

QByteArray Module::Pack(const ModuleFile& file) {
    ByteBuffer head, body;
    head.Write<quint32>(ModuleFile::Magic);
    WriteFields(body, file);
    // The mark stays unpacked in front. qCompress writes the size before its data, which is what
    // Unpacked reads first.
    return head.Bytes() + qCompress(body.Bytes(), 9);
}

Ref<DisplayNode> Module::Make(const QString& name) {
    const ModulePart* part = FClasses.value(name);
    if (!part) return nullptr;
    Ref<DisplayNode> node = MakePart(*part);
    // Only the class itself gets these bounds; parts within it are built by MakePart alone.
    node->SetNominalBounds({part->X, part->Y, part->Width, part->Height});
    return node;
}

Ref<DisplayNode> Module::MakePart(const ModulePart& part) {
    switch (part.Kind) {
    case ModulePart::Drawing:
        // Nodes of the same drawing share its VectorPicture, while the case below wraps the image
        // in a new Picture each time.
        return Create<VectorNode>(FPictures.at(part.Look));
    case ModulePart::Picture:
        return Create<BitmapNode>(Create<Picture>(FPictures.at(part.Look)->Image()));
    case ModulePart::Text:
        return MakeText(part);
    case ModulePart::Button:
        return MakeButton(part);
    default:
        return MakeClip(part);
    }
}

Ref<DisplayNode> Module::MakeClip(const ModulePart& part) {
    const Ref<TimelineClip> clip = Create<TimelineClip>();
    if (part.Kind == ModulePart::Area) { // paints nothing, but takes the pointer and serves as a mask
        clip->Graphics().BeginFill(Qt::black, 0);
        clip->Graphics().DrawRect(part.X, part.Y, part.Width, part.Height);
        // An area ends here, without children or a timeline.
        return clip;
    }
    for (const ModulePart& child : part.Children) {
        const Ref<DisplayNode> node = MakePart(child);
        node->SetName(child.Name);
        node->SetVisible(child.Visible);
        clip->AddChild(node);
    }
    // A second pass, because a mask may be a sibling that comes later: all must be added and named
    // before they can be looked up. Children were added in order, so the index fits both lists.
    for (int i = 0; i < part.Children.size(); ++i)
        if (!part.Children[i].Mask.isEmpty()) clip->ChildAt(i)->SetMask(clip->Child(part.Children[i].Mask));
    clip->SetTimeline(TimelineOf(part));
    return clip;
}

// Its first three frames are its looks.
Ref<DisplayNode> Module::MakeButton(const ModulePart& part) {
    const Ref<SimpleButton> button = Create<SimpleButton>();
    for (const auto look : {SimpleButton::Up, SimpleButton::Over, SimpleButton::Down}) {
        const Ref<DisplayContainer> container = Create<DisplayContainer>();
        for (const ModulePart& child : part.Children) {
            // Frames count from 1, so the look's number is moved up by one.
            const PartPlacement& at = PlacementAt(child, look + 1);
            if (!at.Shown) continue;
            // Built anew for each look, since a node has one parent: a part that shows in all
            // three looks is made three times.
            const Ref<DisplayNode> node = MakePart(child);
            Place(*node, at);
            container->AddChild(node);
        }
        button->SetLook(look, container);
    }
    return button;
}

Ref<DisplayNode> Module::MakeText(const ModulePart& part) {
    const PartText& look = FFile.Texts.at(part.Look);
    const Ref<TextField> field = Create<TextField>();
    TextFormat format;
    format.Size = look.Size;
    format.Color = QColor::fromRgba(look.Color);
    format.Bold = look.Bold;
    format.Italic = look.Italic;
    // The number comes from the file; anything above Right becomes Right before the cast.
    format.Align = TextFormat::Aligns(std::min<quint8>(look.Align, TextFormat::Right));
    format.LineSpacing = look.LineSpacing;
    format.LetterSpacing = look.LetterSpacing;
    field->SetDefaultFormat(format);
    // An outline of 0 means none. The width follows the text: size 24 gives 2.
    if (look.Outline) field->SetEffects({.Outline = QColor::fromRgba(look.Outline), .OutlineWidth = look.Size / 12});
    field->SetWidth(part.Width);
    field->SetHeight(part.Height);
    field->SetWordWrap(look.Wrap);
    field->SetMultiline(look.Wrap);
    field->SetSelectable(look.Input);
    field->SetEditable(look.Input);
    field->SetMasked(look.Masked);
    field->SetMaxLength(look.MaxLength);
    field->SetAllowedCharacters(look.Allowed);
    field->SetText(part.Words);
    return field;
}

Ref<const Timeline> Module::TimelineOf(const ModulePart& part) {
    // Kept for each part, so that all clips made from it share one timeline. The reference stays
    // good down to the last line because nothing in between adds to FTimelines.
    Ref<const Timeline>& known = FTimelines[&part];
    if (known) return known;
    const Ref<Timeline> timeline = Create<Timeline>();
    timeline->Frames = part.Frames;
    for (const FrameMark& mark : part.Marks) {
        if (mark.Kind == FrameMark::Label) timeline->Labels.emplaceBack(mark.Name, mark.Frame);
        else if (mark.Kind == FrameMark::Stop) timeline->Stops += mark.Frame;
        else timeline->Events.emplaceBack(mark.Frame, mark.Name);
    }
    for (const ModulePart& child : part.Children) {
        // One entry for each child, in the children's order, as MakeClip adds them: the timeline
        // carries no names for its parts.
        auto& placements = timeline->Parts.emplace_back();
        for (const PartPlacement& at : child.Placements)
            placements.push_back({at.Frame, at.Shown, at.X, at.Y, at.ScaleX, at.ScaleY, at.Rotation, at.Alpha});
    }
    return known = timeline;
}

bool ModuleLibrary::Exports(const QString& name) const {
    return std::any_of(FModules.begin(), FModules.end(), [&](const auto& module) { return module->Exports(name); });
}

Ref<DisplayNode> ModuleLibrary::Make(const QString& name) {
    Ref<DisplayNode> made;
    // The loop does not stop at the first hit, so the last module that exports the name wins.
    for (const auto& module : FModules)
        if (module->Exports(name)) made = module->Make(name);
    if (FDrafts.isEmpty()) return made;
    // With drafts on, an unknown class becomes an empty clip instead of null. Every node made is
    // noted with its class name, where Missing ends its way up.
    if (!made) made = Create<TimelineClip>();
    FDrafted[made.Get()] = name;
    return made;
}

DisplayNode* ModuleLibrary::Missing(DisplayContainer& parent, const QString& name, const QString& kind) {
    if (FDrafts.isEmpty()) return nullptr;
    QString path = name;
    const DisplayNode* above = &parent;
    // Climbs to the nearest noted node and collects names on the way: "ok" inside "panel" of the
    // class "Shop" becomes "Shop/panel/ok".
    for (; above && !FDrafted.contains(above); above = above->Parent()) path.prepend(above->Name() + u'/');
    if (!above) return nullptr; // no class of a module
    path.prepend(FDrafted[above] + u'/');

    Ref<DisplayNode> part;
    if (kind == u"text" || kind == u"input") part = Create<TextField>();
    else if (kind == u"simple") part = Create<SimpleButton>();
    else part = Create<TimelineClip>();
    part->SetName(name);
    parent.AddChild(part);
    // Noted with its full path, so a part missing inside this one finds its way from here.
    FDrafted[part.Get()] = path;
    QFile file(FDrafts);
    // Adds one line with the kind and the path. If the file cannot be opened, only the line is
    // lost and the part is still returned.
    if (file.open(QIODevice::Append)) file.write((kind + u' ' + path + u'\n').toUtf8());
    // The parent holds the part, so the bare pointer stays valid when the local reference goes.
    return part;
}
