#include "launcher/Main.h"
#include "Platform/Display/Window.h"
#include "Platform/Http.h"
#include "Resources/Settings.h"
#include "launcher/Fotografo.h"
#include "launcher/MundoLocal.h"

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QStandardPaths>

#include <cstdio>

namespace {
constexpr Text Titulo = u"Kestor Dizoz";
constexpr qint64 TamanhoDoCache = 1LL << 30;

int Jogar(const QCommandLineParser& argumentos) {
    Settings& ajustes = Settings::Current();
    ajustes.TakePassword();
    for (const QString& ajuste : argumentos.values(u"set"_s))
        ajustes.Set(ajuste.section(u'=', 0, 0), ajuste.section(u'=', 1));

    const bool local = ajustes.Site.isEmpty();
    // What is kept of one site is no use to the other.
    QGuiApplication::setApplicationName(local ? Titulo + u" (local)"_s : QString(Titulo));
    QGuiApplication::setApplicationDisplayName(Titulo);
    std::unique_ptr<MundoLocal> mundo;
    if (local)
        mundo = std::make_unique<MundoLocal>(
            ajustes, QStandardPaths::writableLocation(QStandardPaths::AppLocalDataLocation) + u"/mundo"_s);
    else // the local world has a new address at each start, so that nothing of it would be found again
        Http::KeepCacheIn(QStandardPaths::writableLocation(QStandardPaths::CacheLocation) + u"/http"_s, TamanhoDoCache);

    Stage& palco = Stage::Main();
    std::unique_ptr<Fotografo> fotografo;
    if (const QString foto = argumentos.value(u"snapshot"_s); !foto.isEmpty())
        fotografo = std::make_unique<Fotografo>(palco, foto);
    const Ref<Main> launcher = Create<Main>(AbrirCliente);
    palco.AddChild(launcher);
    const int codigo = RunInWindow(palco, Titulo);
    launcher->Discard();
    return codigo;
}
} // namespace

int main(int argc, char** argv) {
    for (int i = 1; i < argc; ++i) {
        if (!QByteArray(argv[i]).startsWith("--snapshot")) continue;
        qputenv("QT_QPA_PLATFORM", "offscreen");
        qputenv("SDL_AUDIODRIVER", "dummy");
    }
    const QGuiApplication aplicativo(argc, argv);
    QCommandLineParser argumentos;
    argumentos.addHelpOption();
    argumentos.addOptions(
        {{u"set"_s, u"Changes a setting of settings/client.json for this run."_s, u"NAME=VALUE"_s},
         {u"snapshot"_s, u"Without a window: writes a picture of the game as far as it gets, and exits."_s,
          u"FILE"_s}});
    argumentos.process(aplicativo);
    int codigo = 1;
    try {
        codigo = Jogar(argumentos);
    } catch (...) {
        fprintf(stderr, "%s\n", qUtf8Printable(CurrentError()));
    }
    Stage::EndMain();
    return codigo;
}
