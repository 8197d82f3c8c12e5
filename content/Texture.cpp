/*
 * Draws an SVG file into a binary texture made of sequences, each with a digest of its frames and
 * the PNG pictures that they show. MakeTexture has the file composed, AddSequences walks down to
 * the groups with a number for a name, and MakeSequence wraps each in the transforms around it.
 * DrawOnce looks for a kept result under a hash of everything that went in, and only without one
 * does Draw play and render the frames. Identifier and timing are filled in afterwards, so that
 * equal drawings can share one kept file.
 */
#include "content/Texture.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Pixels.h"
#include "Platform/Display/Stage.h"
#include "content/Frames.h"
#include "content/Parts.h"

#include <QBuffer>
#include <QCryptographicHash>
#include <QDir>
#include <QRegularExpression>
#include <QSaveFile>

namespace {
// Fields is the layout of the kept files; MakeTexture writes Digest and Images apart from each
// other. KeyOf does not take the layout into account, so files kept before a change to it have to
// be deleted.
struct Sequence {
    TSequenceDigest Digest;
    TImageFile Images;

    template <class V> void Fields(V& v) { v("Digest", Digest)("Images", Images); }
};

// The position in `names` is the number in the digest: manual 0, once 1, loop 2. Without the
// attribute a single frame gives 0 and several give 2.
qint32 TimingOf(const Element& element, int frames) {
    const QStringList names = {u"manual"_s, u"once"_s, u"loop"_s};
    const QString name = element.Get(u"data-timing", frames > 1 ? u"loop"_s : u"manual"_s);
    if (!names.contains(name)) element.Fail(u"there is no data-timing=\"%1\""_s.arg(name));
    return qint32(names.indexOf(name));
}

// What lies outside the file's own box is cut off. What is played has room enough: a leap leads far.
constexpr QRectF Wide(-1000, -1000, 2000, 2000);
// Only the corner comes from the viewBox, with 0 for what it lacks. The size is that of the root's
// width and height.
QRectF BoxOf(const Element& root) {
    const QList<double> origin = root.Numbers(u"viewBox");
    return {origin.value(0), origin.value(1), root.Number(u"width"), root.Number(u"height")};
}

// What the pictures of a sequence cover. A figure that walks about stands by its box, which must not tremble.
enum class Boxes {
    Own,    // what each draws
    Common, // with an area: all of them the same
    Cut,    // played, by its pivot: what can be seen of each
};

bool HasArea(const Element& element) {
    return element.Get(u"data-kind"_s) == u"area"_s || std::ranges::any_of(element.Children, HasArea);
}

// The part of a picture that isn't empty.
QRect Seen(const QImage& image) {
    // Narrows each row from both ends and unites what is left. Pixels 3 to 7 in row 4 give left 3
    // and right 8, so QRect(3, 4, 5, 1). An image without a visible pixel still yields one pixel,
    // so that the copy is never empty.
    QRect seen;
    for (int y = 0; y < image.height(); ++y) {
        const auto* line = PixelRow(image, y);
        int left = 0, right = image.width();
        while (left < right && qAlpha(line[left]) == 0) ++left;
        while (left < right && qAlpha(line[right - 1]) == 0) --right;
        if (left < right) seen |= QRect(left, y, right - left, 1);
    }
    return seen.isEmpty() ? QRect(0, 0, 1, 1) : seen;
}

Sequence Draw(const Skins& skins, const Element& root, const QRectF& limits, int duration, Boxes boxes = Boxes::Own) {
    Parts parts(skins);
    parts.AddClass(u"Sequence"_s, root);
    const Ref<Module> module = Create<Module>(Module::Pack(parts.Module()));
    const Ref<DisplayNode> node = module->Make(u"Sequence"_s);

    Sequence sequence;
    const int frames = FrameCount(*node);
    QRectF common;
    // A pass that only measures: the common box must be known before the first picture is drawn.
    // In the other modes the condition ends it at once.
    for (int frame = 1; boxes == Boxes::Common && frame <= frames; ++frame) {
        ShowFrame(*node, frame);
        common |= node->ContentBounds();
    }
    for (int frame = 1; frame <= frames; ++frame) {
        ShowFrame(*node, frame);
        // Rounds outwards to whole pixels, so that no edge is lost: 0.4 to 9.6 becomes 0 to 10.
        QRect box = ((boxes == Boxes::Common ? common : node->ContentBounds()) & limits).toAlignedRect();
        // Moves the corner of the box to the image's origin. A frame that shows nothing inside the
        // limits still gets a picture of one pixel.
        QImage image = DrawToImage(node, box.size().expandedTo({1, 1}), QTransform::fromTranslate(-box.x(), -box.y()));
        if (boxes == Boxes::Cut) {
            const QRect seen = Seen(image);
            image = image.copy(seen);
            // The box moves along with the cut. If 12 empty columns on the left and 5 rows on top
            // fall away, it shifts by (12, 5), and the figure stays where it was relative to the
            // anchor.
            box.translate(seen.topLeft());
        }
        QByteArray png;
        QBuffer buffer(&png);
        image.save(&buffer, "PNG");
        // Frames with the same PNG bytes share a picture: frames A, B, A store two pictures and
        // refer to 0, 1, 0.
        qsizetype picture = sequence.Images.Pictures.indexOf(png);
        if (picture < 0) {
            picture = sequence.Images.Pictures.size();
            sequence.Images.Pictures += png;
        }
        // The offsets say where the anchor lies within the picture: a box that begins at (-20,
        // -35) gives 20 and 35.
        sequence.Digest.Frames += {quint16(picture), qint16(-box.x()), qint16(-box.y()), duration};
    }
    return sequence;
}

// How this program draws: another one may do it otherwise.
const QByteArray& Hand(const Skins& skins) {
    static const QByteArray hand = [&] {
        Element circle{.Name = u"circle"_s}, root{.Name = u"svg"_s};
        for (const QString& name : {u"r"_s, u"width"_s, u"height"_s}) (name == u"r" ? circle : root).Set(name, 9.3);
        circle.Set(u"data-keys"_s, u"1 turn=10; 2 turn=20 scale=0.7 alpha=0.5"_s);
        root.Children = {circle};
        return Draw(skins, root, {-9, -9, 18, 18}, 0).Images.Pictures.join();
    }();
    return hand;
}

// Everything that a drawing depends on.
QString KeyOf(const Skins& skins, const Element& root, const QRectF& limits, int duration, Boxes boxes) {
    QString text = WriteSvg(root);
    if (boxes != Boxes::Own) text += QString::number(int(boxes));
    QStringList gradients;
    static const QRegularExpression used(u"url\\(#([^)]+)\\)"_s);
    // The drawing mentions a gradient only as `url(#name)`. Its content is added here, or a
    // changed gradient would bring back the old picture.
    for (const auto& match : used.globalMatch(text)) gradients += match.captured(1);
    gradients.removeDuplicates();
    for (const QString& name : gradients) text += WriteSvg(skins.Gradient(name));
    for (const double number : {limits.x(), limits.y(), limits.width(), limits.height(), double(duration)})
        text += u' ' + QString::number(number);
    QCryptographicHash hash(QCryptographicHash::Sha1);
    hash.addData(text.toUtf8());
    hash.addData(Hand(skins));
    return QString::fromLatin1(hash.result().toHex());
}

// What was drawn once is kept beside the build: few figures change from one time to the next.
Sequence DrawOnce(const Skins& skins, const Element& root, const QRectF& limits, int duration, Boxes boxes) {
    const QDir folder(u"build/drawn"_s);
    const QString path = folder.filePath(KeyOf(skins, root, limits, duration, boxes));
    if (QFile known(path); known.open(QIODevice::ReadOnly)) {
        ByteBuffer bytes(known.readAll());
        return ReadRecord<Sequence>(bytes);
    }
    const Sequence sequence = Draw(skins, root, limits, duration, boxes);
    ByteBuffer bytes;
    WriteFields(bytes, sequence);
    // QSaveFile writes to a temporary file and puts it in place on commit, so a reader never meets
    // half a file. If keeping it fails, nothing is reported, since the sequence itself is complete
    // and is returned all the same.
    QSaveFile file(path); // others may be drawing the same one
    if (QDir().mkpath(folder.path()) && file.open(QIODevice::WriteOnly) &&
        file.write(bytes.Bytes()) == bytes.Bytes().size())
        file.commit();
    return sequence;
}

// The groups around a sequence may move and scale it.
Sequence MakeSequence(const Skins& skins, const Element& element, quint32 identifier, const QRectF& limits,
                      const QStringList& transforms = {}) {
    Element drawing = element;
    if (element.Has(u"data-name")) drawing.Set(u"data-name"_s, u"0"_s); // a movement that has two numbers is drawn once
    Element root{.Name = u"svg"_s, .Children = {drawing}, .Place = element.Place};
    // Wraps from the inside out: {a, b} gives b around a around the drawing.
    for (const QString& transform : transforms) {
        Element around{.Name = u"g"_s, .Children = root.Children, .Place = element.Place};
        around.Set(u"transform"_s, transform);
        root.Children = {around};
    }
    // For a whole file the children go straight into the new root, so that there is no svg within
    // an svg.
    if (element.Name == u"svg") root.Children = element.Children;
    root.Set(u"width"_s, u"1"_s);
    root.Set(u"height"_s, u"1"_s);
    const QString timing = element.Get(u"data-timing"_s);
    // An area takes Common unless it is played once. Otherwise a missing data-timing means Own,
    // and any given one means Cut, even `manual`. Cut draws within Wide and not within the file's
    // box, because the empty margin is removed afterwards.
    const Boxes boxes = timing != u"once"_s && HasArea(element) ? Boxes::Common
                        : timing.isEmpty()                      ? Boxes::Own
                                                                : Boxes::Cut;
    Sequence sequence =
        DrawOnce(skins, root, boxes == Boxes::Cut ? Wide : limits, int(element.Number(u"data-duration", 100)), boxes);
    sequence.Digest.Identifier = identifier;
    // The default timing depends on the number of frames, which is known only after drawing.
    sequence.Digest.Timing = TimingOf(element, int(sequence.Digest.Frames.size()));
    return sequence;
}

// The groups named by a number, also those of a skin.
void AddSequences(const Skins& skins, const Element& group, const QRectF& limits, QList<Sequence>& sequences,
                  QStringList transforms = {}) { // the innermost first
    // `transforms` is this call's own copy, so what is added here reaches the children but not the
    // groups beside this one.
    if (group.Has(u"transform")) transforms.prepend(group.Get(u"transform"));
    for (const Element& child : group.Children) {
        bool number = false;
        const quint32 id = child.Get(u"data-name").toUInt(&number);
        // A numbered group is taken whole and not searched for further numbers. One with any other
        // name is passed over with all that it holds; only groups without a name are entered.
        if (number) sequences += MakeSequence(skins, child, id, limits, transforms);
        else if (!child.Has(u"data-name")) AddSequences(skins, child, limits, sequences, transforms);
    }
}
} // namespace

QByteArray MakeTexture(Skins& skins, const QString& path, quint32 identifier) {
    const Element root = skins.Compose(path);
    QList<Sequence> sequences;
    AddSequences(skins, root, BoxOf(root), sequences);
    if (sequences.isEmpty()) sequences += MakeSequence(skins, root, 0, BoxOf(root));

    ByteBuffer digests, file;
    digests.SetLittleEndian(true);
    file.SetLittleEndian(true);
    // All digests come first in one block, then the pictures of each sequence with their length in
    // front. Both loops must keep the same order, since the picture blocks carry no identifier.
    for (const Sequence& sequence : sequences) WriteFields(digests, sequence.Digest);
    file.Write<quint32>(identifier);
    file.Write<quint32>(quint32(digests.Length()));
    file.WriteBytes(digests.Bytes());
    file.Write<quint16>(quint16(sequences.size()));
    for (const Sequence& sequence : sequences) {
        ByteBuffer image;
        image.SetLittleEndian(true);
        WriteFields(image, sequence.Images);
        file.Write<quint32>(quint32(image.Length()));
        file.WriteBytes(image.Bytes());
    }
    file.Write<quint16>(quint16(sequences.size()));
    return file.Bytes();
}
