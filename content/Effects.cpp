/*
 * Plays an effect once and keeps each frame as a PNG. The composed SVG is packed as a module and
 * made into a display node, ShowFrame steps that node, and each image goes into a drawing of its
 * own with an exported picture that points to it.
 */
#include "content/Effects.h"

#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "content/Frames.h"
#include "content/Parts.h"

#include <QBuffer>

ModuleFile MakeEffect(Skins& skins, const QString& path, quint32 identifier) {
    Parts parts(skins);
    parts.AddClass(u"Effect"_s, skins.Compose(path));
    const Ref<DisplayNode> node = Create<Module>(Module::Pack(parts.Module()))->Make(u"Effect"_s);
    const ModulePart box = parts.Module().Classes[0];
    ModuleFile file;
    for (int frame = 0, frames = FrameCount(*node); frame < frames; ++frame) {
        ShowFrame(*node, frame + 1);
        // Moves the corner of the viewBox to the corner of the image.
        const QImage image =
            DrawToImage(node, QSizeF(box.Width, box.Height).toSize(), QTransform::fromTranslate(-box.X, -box.Y));
        QByteArray png;
        QBuffer buffer(&png);
        image.save(&buffer, "PNG");
        const QString svg =
            u"<svg xmlns='http://www.w3.org/2000/svg' xmlns:xlink='http://www.w3.org/1999/xlink' viewBox='0 0 %1 %2'>"
            "<image width='%1' height='%2' xlink:href='data:image/png;base64,%3'/></svg>"_s;
        file.Drawings += {0, 0, box.Width, box.Height,
                          svg.arg(image.width()).arg(image.height()).arg(QString::fromLatin1(png.toBase64()))};
        ModulePart part;
        part.Name = u"GTRes_Skill_%1_%2"_s.arg(identifier).arg(frame);
        part.Kind = ModulePart::Picture;
        // Each pass adds one drawing and one class, so the frame is also the drawing's index.
        part.Look = frame;
        file.Classes += part;
    }
    return file;
}
