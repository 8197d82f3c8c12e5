#include "launcher/Main.h"
#include "Platform/Clock.h"
#include "Platform/Store.h"
#include "Resources/Settings.h"
#include "devserver/DevServer.h"
#include "walk/StepPlayer.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QTemporaryDir>

#include <cstdio>

namespace {
constexpr Text Visitor = u"jogador";

// Without a window, as fast as it goes, with the servers in the same program.
int Play(QStringList steps) {
    // A film needs a time that goes by frames, however long these take; until it begins, time is as real as ever.
    const bool films = !steps.filter(u"film="_s).isEmpty();
    if (films) Clock::DriveByHand();
    QElapsedTimer passed;
    passed.start();
    qint64 told = 0;            // of what has passed
    const QTemporaryDir stores; // nothing is left of the last run
    Store::UseFolder(stores.path());
    Settings& settings = Settings::Current();
    DevServer world(QCoreApplication::applicationDirPath() + u"/../content"_s);
    settings.Site = world.Address();
    settings.User = settings.Password = Visitor;
    if (!steps.isEmpty() && steps.first().startsWith(u"user=")) {
        settings.User = settings.Password = steps.takeFirst().mid(5);
        world.Login.Newcomers->insert(settings.User);
    }
    world.Players.Add(settings.User, settings.Password);

    Stage& stage = Stage::Main();
    StepPlayer player(stage, steps);
    const Ref<Main> launcher = Create<Main>(AbrirCliente);
    stage.AddChild(launcher);
    while (!player.Done()) {
        QCoreApplication::processEvents();
        const qint64 now = passed.elapsed();
        if (films) Clock::Advance(now - std::exchange(told, now));
        stage.RunFrame();
        player.Frame();
    }
    launcher->Discard();
    return player.Errors() > 0 ? 1 : 0;
}
} // namespace

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("SDL_AUDIODRIVER", "dummy");
    const QGuiApplication application(argc, argv);
    QGuiApplication::setApplicationName(u"Look"_s);
    int code = 1;
    try {
        code = Play(QCoreApplication::arguments().mid(1));
    } catch (...) {
        fprintf(stderr, "%s\n", qUtf8Printable(CurrentError()));
    }
    Stage::EndMain();
    return code;
}
