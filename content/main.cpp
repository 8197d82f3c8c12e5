/*
 * Command line of the content tools: draws previews, publishes content into a folder or drafts the
 * SVG of a class. Run picks the command by its first word and the number of arguments, and what
 * fits none ends in the usage text. Failures travel as exceptions up to main, which prints them
 * and returns 1. The paths are relative, so the program must be started in the folder that holds
 * `content`.
 */
#include "content/Build.h"
#include "content/Draft.h"
#include "content/Preview.h"

#include <QDir>
#include <QGuiApplication>

#include <cstdio>

namespace {
void RunPreview(QStringList arguments) {
    // Run has made sure of two arguments, so one is left after this. `--scale 2 MC_Mail a.png`
    // comes down to scale 2, class `MC_Mail` and file `a.png`.
    const QString file = arguments.takeLast();
    double scale = 1;
    if (arguments[0] == u"--scale") {
        scale = arguments.value(1).toDouble();
        arguments = arguments.mid(2);
    }
    const QString first = arguments.value(0);
    const QImage image = first == u"--skins" ? PreviewSkins(u"content"_s, scale)
                         : first == u"--effects"
                             ? PreviewEffects(u"content"_s)
                             : Preview(u"content"_s, first == u"--all" ? QStringList() : arguments, scale);
    if (!image.save(file)) throw Failure(u"%1 can't be written"_s.arg(file));
}

// `modules/Lobby/07000038-Mail/MC_Mail` and the file with what was asked for.
void RunDraft(const QString& place, const QString& asked) {
    QFile list(asked);
    if (!list.open(QIODevice::ReadOnly)) throw Failure(u"%1 can't be read"_s.arg(asked));
    const QString draft =
        DraftClass(QFileInfo(place).fileName(), QString::fromUtf8(list.readAll()).split(u'\n', Qt::SkipEmptyParts));
    QFile file(u"content/%1.svg"_s.arg(place));
    // An existing drawing is never overwritten; the draft goes to the output instead.
    if (file.exists()) {
        printf("%s is there already. It lacks:\n%s", qUtf8Printable(file.fileName()), qUtf8Printable(draft));
        return;
    }
    QDir().mkpath(QFileInfo(file).path());
    if (!file.open(QIODevice::WriteOnly)) throw Failure(u"%1 can't be written"_s.arg(file.fileName()));
    file.write(draft.toUtf8());
    printf("%s\n", qUtf8Printable(file.fileName()));
}

int Run(QStringList arguments) {
    const QString command = arguments.isEmpty() ? QString() : arguments.takeFirst();
    if (command == u"preview" && arguments.size() >= 2) RunPreview(arguments);
    else if (command == u"build" && arguments.size() == 1)
        printf("version %u\n", PublishChanges(u"content"_s, arguments[0]));
    else if (command == u"draft" && arguments.size() == 2) RunDraft(arguments[0], arguments[1]);
    else
        throw Failure(
            u"preview [--scale N] CLASS[:FRAME]...|--all|--skins|--effects FILE.png, build FOLDER, or draft CLASS LIST"_s);
    return 0;
}
} // namespace

int main(int argc, char** argv) {
    // Must be set before the application object exists, since that is what loads the platform
    // plugin. Offscreen draws without a display.
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    try {
        return Run(application.arguments().mid(1));
    } catch (...) {
        fprintf(stderr, "%s\n", qUtf8Printable(CurrentError()));
        return 1;
    }
}
