/*
 * Turns content into pictures to look at. A class goes from MakeModule through NameFields to Draw,
 * which builds a live node from the packed module and paints one frame of it. Textures and effects
 * go through PicturesOf, which unpacks the ready pictures or draws the classes of the effect. Both
 * ways end in a list of named pictures that Sheet lays out in rows. One Skins object serves a
 * whole call, so a skin file used under several names is read once.
 */
#include "content/Preview.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TimelineClip.h"
#include "content/Effects.h"
#include "content/Frames.h"
#include "content/Texture.h"

#include <QDir>
#include <QPainter>

namespace {
// A field without a text shows its name, so that its author sees where it stands.
void NameFields(ModulePart& part) {
    if (part.Kind == ModulePart::Text && part.Words.isEmpty()) part.Words = part.Name;
    for (ModulePart& child : part.Children) NameFields(child);
}

struct Shown {
    QString Name;
    QImage Image;
};

QImage Draw(const ModuleFile& module, int frame, double scale) {
    // Shows the first class of the module, so the caller must have put the wanted one at
    // Classes[0].
    const Ref<DisplayNode> node = Create<Module>(Module::Pack(module))->Make(module.Classes[0].Name);
    auto* clip = dynamic_cast<TimelineClip*>(node.Get());
    // A clip with several frames jumps to the frame itself; a clip of one frame, or a node that is
    // no clip, leaves the number to ShowFrame.
    if (clip && clip->TotalFrames() > 1) clip->GoToAndStop(frame);
    else ShowFrame(*node, frame);
    const QRectF box = node->OwnBounds() | node->ContentBounds();
    // Moves first, then scales: with a box of 40x20 at (-10, -5) and scale 2, the corner lands on
    // (0, 0) and the picture is 80x40. The other order would move by unscaled units and cut the
    // picture off.
    const QTransform matrix = QTransform::fromTranslate(-box.x(), -box.y()) * QTransform::fromScale(scale, scale);
    return DrawToImage(node, (box.size() * scale).toSize(), matrix);
}

// All pictures of a texture or an effect, `textures/Inventory/1-Sword.svg`.
QList<Shown> PicturesOf(Skins& skins, const QString& path) {
    QList<Shown> all;
    const QString name = path.section(u'/', -1).chopped(4);
    // The first picture carries the file's name, the later ones none, so on the sheet a name heads
    // its whole series.
    const auto add = [&](const QImage& image) { all += {all.isEmpty() ? name : QString(), image}; };
    if (path.startsWith(u"effects/")) {
        // The number before the dash goes along: 1 for `1-Sword.svg`, and 0 if no number stands
        // there.
        const ModuleFile file = MakeEffect(skins, path, name.section(u'-', 0, 0).toUInt());
        const auto module = Create<Module>(Module::Pack(file));
        for (const ModulePart& part : file.Classes) {
            const Ref<DisplayNode> node = module->Make(part.Name);
            add(DrawToImage(node, node->ContentBounds().size().toSize()));
        }
        return all;
    }
    ByteBuffer file(MakeTexture(skins, path, 0));
    // The reads below must keep to the layout: four bytes passed over, a length with that many
    // bytes, a 16-bit count, then for each entry four bytes and an image record.
    file.SetLittleEndian(true);
    file.Read<quint32>();
    file.ReadBytes(file.Read<quint32>()); // what is said of them
    for (int left = file.Read<quint16>(); left > 0; --left) {
        file.Read<quint32>();
        for (const QByteArray& png : ReadRecord<TImageFile>(file).Pictures) add(QImage::fromData(png));
    }
    return all;
}

QImage Sheet(const QList<Shown>& all) {
    const int gap = 16, line = 18;
    int width = 1400;
    QFont font(u"DejaVu Sans"_s);
    font.setPixelSize(12);
    const QFontMetrics metrics(font);
    QList<QRect> places;
    QPoint at(gap, gap);
    int bottom = 0;
    for (const Shown& shown : all) {
        const QSize size(std::max(shown.Image.width(), metrics.horizontalAdvance(shown.Name)),
                         shown.Image.height() + line);
        // A picture at the start of a row stays there even if it is too wide; the sheet grows
        // instead. A width of 1400 gives 16 + 1400 + 16 = 1432.
        if (at.x() > gap && at.x() + size.width() + gap > width) at = {gap, bottom + gap};
        places += QRect(at, size);
        width = std::max(width, at.x() + size.width() + gap);
        bottom = std::max(bottom, places.last().bottom());
        at.rx() += size.width() + gap;
    }
    QImage sheet(width, bottom + gap, QImage::Format_RGB32);
    QPainter painter(&sheet);
    QLinearGradient ground(0, 0, 0, sheet.height());
    ground.setStops({{0, QColor(0x5f, 0x86, 0x8f)}, {1, QColor(0x32, 0x4d, 0x45)}});
    painter.fillRect(sheet.rect(), ground);
    painter.setFont(font);
    painter.setPen(Qt::white);
    for (int i = 0; i < all.size(); ++i) {
        painter.drawText(places[i].left(), places[i].top() + metrics.ascent(), all[i].Name);
        painter.drawImage(places[i].left(), places[i].top() + line, all[i].Image);
    }
    return sheet;
}
} // namespace

QImage Preview(const QString& content, QStringList names, double scale) {
    const QList<ModuleSource> modules = FindModules(content);
    if (names.isEmpty())
        for (const ModuleSource& module : modules) names += module.Classes;
    Skins skins(content);
    QList<Shown> all;
    for (const QString& name : names) {
        if (name.startsWith(u"textures/") || name.startsWith(u"effects/")) {
            all += PicturesOf(skins, name);
            continue;
        }
        // `MC_Mail:2` gives the class MC_Mail, no folder and frame 2; what stands before the last
        // slash is the folder.
        const QString path = name.section(u':', 0, 0), exported = path.section(u'/', -1);
        QString folder = path.section(u'/', 0, -2);
        // Without a folder, the first module that exports the class wins.
        for (const ModuleSource& module : modules)
            if (folder.isEmpty() && module.Classes.contains(exported)) folder = module.Folder;
        if (folder.isEmpty()) throw Failure(u"No module exports %1"_s.arg(exported));
        ModuleFile module = MakeModule(skins, folder, {exported});
        NameFields(module.Classes[0]);
        // A missing or unreadable frame number comes out as 0 and is raised to 1.
        all += {name, Draw(module, std::max(name.section(u':', 1).toInt(), 1), scale)};
    }
    return all.size() == 1 ? all[0].Image : Sheet(all);
}

QImage PreviewEffects(const QString& content) {
    Skins skins(content);
    QList<Shown> all;
    for (const QString& name : QDir(content + u"/effects"_s).entryList({u"*.svg"_s}, QDir::Files)) {
        if (name.startsWith(u'_')) continue;
        all += PicturesOf(skins, u"effects/"_s + name);
    }
    return Sheet(all);
}

QImage PreviewSkins(const QString& content, double scale) {
    Skins skins(content);
    QList<Shown> all;
    for (const QString& name : skins.Names()) {
        // A new Parts for each skin, so that Classes[0] below is this skin and not the first one
        // of the list.
        Parts parts(skins);
        Element root{.Name = u"svg"_s, .Children = {skins.Sample(name)}, .Place = name};
        root.Set(u"width"_s, 1);
        root.Set(u"height"_s, 1);
        parts.AddClass(name, root);
        const ModulePart& part = parts.Module().Classes[0];
        // Frames are counted only if the skin came out as a single part; otherwise it is shown
        // once.
        const int frames = part.Children.size() == 1 ? part.Children[0].Frames : 1;
        for (int frame = 1; frame <= frames; ++frame)
            all += {name.section(u'#', 1) + (frames > 1 ? u":%1"_s.arg(frame) : QString()),
                    Draw(parts.Module(), frame, scale)};
    }
    return Sheet(all);
}
