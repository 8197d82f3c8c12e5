#include "launcher/Main.h"
#include "Platform/Clock.h"
#include "Platform/Http.h"
#include "Platform/Session.h"
#include "Platform/Store.h"
#include "Resources/Settings.h"
#include "devserver/DevServer.h"
#include "devserver/World.h"
#include "walk/StepPlayer.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <QUrl>

#include <cstdio>

namespace {
constexpr Text Visitor = u"jogador";

// On another's site whoever comes makes an account first; he may have it already.
void MakeAccount(const Settings& settings) {
    Owner asking;
    bool answered = false;
    const auto done = [&](const Http::Answer&) { answered = true; };
    const QString name = QString::fromLatin1(QUrl::toPercentEncoding(settings.User));
    Http::Send(&asking, {.Url = settings.Site + u"criar"_s,
                         .Method = Http::Request::Post,
                         .Body = u"usuario=%1&senha=%1"_s.arg(name).toUtf8(),
                         .OnDone = done,
                         .OnFailed = done});
    while (!answered) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
}

// Without a window, as fast as it goes, with the servers in the same program unless a site is named.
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
    const auto named = [&](const QString& what) {
        return steps.value(0).startsWith(what + u'=') ? steps.takeFirst().section(u'=', 1) : QString();
    };
    settings.Site = named(u"site"_s);
    if (!settings.Site.isEmpty()) settings.Site = QUrl(settings.Site).resolved(QUrl(u"/"_s)).toString();
    const QString user = named(u"user"_s);
    settings.User = settings.Password = user.isEmpty() ? QString(Visitor) : user;
    // The servers in this program count on a session, too: while the game begins anew, and when it has ended.
    std::optional<Session> between;
    const auto keepSession = [&] {
        if (!Session::Running()) between.emplace();
    };
    const QString saves = stores.path() + u"/mundo"_s;
    std::optional<DevServer> world;
    if (settings.Site.isEmpty()) {
        world.emplace(QCoreApplication::applicationDirPath() + u"/../content"_s);
        settings.Site = world->Address();
        World::Here().KeepIn(saves);
        world->Players.Add(settings.User, settings.Password);
        if (!user.isEmpty()) world->Login.Newcomers->insert(user);
    } else {
        MakeAccount(settings);
    }

    Stage& stage = Stage::Main();
    StepPlayer player(stage, steps);
    if (world) player.Saves = saves;
    Ref<Main> launcher = Create<Main>([&](const Textos& parameters) {
        between.reset();
        return AbrirCliente(parameters);
    });
    stage.AddChild(launcher);
    while (!player.Done()) {
        QCoreApplication::processEvents();
        const qint64 now = passed.elapsed();
        if (films) Clock::Advance(now - std::exchange(told, now));
        keepSession();
        stage.RunFrame();
        player.Frame();
    }
    launcher->Discard();
    launcher = nullptr;
    keepSession();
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
