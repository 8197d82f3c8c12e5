#include "content/Parts.h"
#include "content/Sheet.h"

#include <QGuiApplication>
#include <QPainter>
#include <QSvgRenderer>

#include <cstdio>

namespace {
QImage Draw(const QString& svg, double scale = 1) {
    QSvgRenderer renderer(svg.toUtf8());
    QImage image((renderer.viewBoxF().size() * scale).toSize(), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    QPainter painter(&image);
    renderer.render(&painter);
    return image;
}

int Run(const QStringList& arguments) {
    Skins skins(u"content"_s);
    Parts parts(skins);
    QList<Shown> all;
    for (const QString& name : skins.Names()) {
        const Element skin = skins.Sample(name);
        Element root{.Name = u"svg"_s, .Children = {skin}, .Place = name};
        root.Set(u"viewBox"_s, name == u"Shuriken" ? u"-32 -32 64 64"_s : u"-4 -4 0 0"_s);
        root.Set(u"width"_s, 330);
        root.Set(u"height"_s, 210);
        parts.AddClass(name, root);
        const ModulePart& part = parts.Module().Classes.last();
        const ModulePart& inner = part.Children.size() == 1 ? part.Children[0] : part;
        for (int i = 1; i <= inner.Frames; ++i) {
            ModulePart shown = inner;
            shown.X = part.X; shown.Y = part.Y; shown.Width = part.Width; shown.Height = part.Height;
            if (inner.Kind == ModulePart::Text || inner.Look >= 0) shown = part;
            QImage image = Draw(PlainSvg(parts.Module(), shown, i), 1);
            QRect box;
            for (int y = 0; y < image.height(); ++y)
                for (int x = 0; x < image.width(); ++x)
                    if (qAlpha(image.pixel(x, y))) box |= QRect(x, y, 1, 1);
            all += {inner.Frames > 1 ? u"%1:%2"_s.arg(name).arg(i) : name, image.copy(box)};
        }
    }
    Sheet(all, arguments.value(1, u"1500"_s).toInt()).save(arguments.first());
    return 0;
}
} // namespace

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    try {
        return Run(application.arguments().mid(1));
    } catch (...) {
        fprintf(stderr, "%s\n", qUtf8Printable(CurrentError()));
        return 1;
    }
}
