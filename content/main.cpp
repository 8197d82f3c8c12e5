#include "content/Build.h"
#include "content/Preview.h"

#include <QGuiApplication>

#include <cstdio>

namespace {
void RunPreview(QStringList arguments) {
    const QString file = arguments.takeLast();
    double scale = 1;
    if (arguments[0] == u"--scale") {
        scale = arguments.value(1).toDouble();
        arguments = arguments.mid(2);
    }
    const QString first = arguments.value(0);
    const QImage image = first == u"--skins"
                             ? PreviewSkins(u"content"_s, scale)
                             : Preview(u"content"_s, first == u"--all" ? QStringList() : arguments, scale);
    if (!image.save(file)) throw Failure(u"%1 can't be written"_s.arg(file));
}

int Run(QStringList arguments) {
    const QString command = arguments.isEmpty() ? QString() : arguments.takeFirst();
    if (command == u"preview" && arguments.size() >= 2) RunPreview(arguments);
    else if (command == u"build" && arguments.size() == 1)
        printf("version %u\n", Publish(BuildContent(u"content"_s), arguments[0]));
    else throw Failure(u"preview [--scale N] CLASS[:FRAME]...|--all|--skins FILE.png, or build FOLDER"_s);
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
