#include "content/Texture.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "content/Frames.h"
#include "content/Parts.h"

#include <QBuffer>

namespace {
struct Sequence {
    TSequenceDigest Digest;
    TImageFile Images;
};

qint32 TimingOf(const Element& element, int frames) {
    const QStringList names = {u"manual"_s, u"once"_s, u"loop"_s};
    const QString name = element.Get(u"data-timing", frames > 1 ? u"loop"_s : u"manual"_s);
    if (!names.contains(name)) element.Fail(u"there is no data-timing=\"%1\""_s.arg(name));
    return qint32(names.indexOf(name));
}

// What lies outside the file's own box is cut off.
QRectF BoxOf(const Element& root) {
    const QList<double> origin = root.Numbers(u"viewBox");
    return {origin.value(0), origin.value(1), root.Number(u"width"), root.Number(u"height")};
}

// The groups around a sequence may move and scale it.
Sequence MakeSequence(const Skins& skins, const Element& element, quint32 identifier, const QRectF& limits,
                      const QStringList& transforms = {}) {
    Parts parts(skins);
    Element root{.Name = u"svg"_s, .Children = {element}, .Place = element.Place};
    for (const QString& transform : transforms) {
        Element around{.Name = u"g"_s, .Children = root.Children, .Place = element.Place};
        around.Set(u"transform"_s, transform);
        root.Children = {around};
    }
    if (element.Name == u"svg") root.Children = element.Children;
    root.Set(u"width"_s, u"1"_s);
    root.Set(u"height"_s, u"1"_s);
    parts.AddClass(u"Sequence"_s, root);
    const Ref<Module> module = Create<Module>(Module::Pack(parts.Module()));
    const Ref<DisplayNode> node = module->Make(u"Sequence"_s);

    Sequence sequence;
    const int frames = FrameCount(*node), duration = int(element.Number(u"data-duration", 100));
    sequence.Digest.Identifier = identifier;
    sequence.Digest.Timing = TimingOf(element, frames);
    for (int frame = 1; frame <= frames; ++frame) {
        ShowFrame(*node, frame);
        const QRect box = (node->ContentBounds() & limits).toAlignedRect();
        const QImage image =
            DrawToImage(node, box.size().expandedTo({1, 1}), QTransform::fromTranslate(-box.x(), -box.y()));
        QByteArray png;
        QBuffer buffer(&png);
        image.save(&buffer, "PNG");
        qsizetype picture = sequence.Images.Pictures.indexOf(png);
        if (picture < 0) {
            picture = sequence.Images.Pictures.size();
            sequence.Images.Pictures += png;
        }
        sequence.Digest.Frames += {quint16(picture), qint16(-box.x()), qint16(-box.y()), duration};
    }
    return sequence;
}

// The groups named by a number, also those of a skin.
void AddSequences(const Skins& skins, const Element& group, const QRectF& limits, QList<Sequence>& sequences,
                  QStringList transforms = {}) { // the innermost first
    if (group.Has(u"transform")) transforms.prepend(group.Get(u"transform"));
    for (const Element& child : group.Children) {
        bool number = false;
        const quint32 id = child.Get(u"data-name").toUInt(&number);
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
