#include "launcher/Main.h"
#include "Platform/Display/TextField.h"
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

// What goes wrong before the launcher shows has a window of its own.
void MostrarErro(const QString& erro) {
    Stage& palco = Stage::Main();
    const Ref<TextField> texto = Create<TextField>();
    texto->SetDefaultFormat({.Size = 24, .Color = Qt::white, .Align = TextFormat::Centre});
    texto->SetAutoSize(TextField::FromLeft);
    texto->SetWordWrap(true);
    texto->SetWidth(Stage::NominalWidth * 0.7);
    texto->SetText(erro);
    texto->Move((Stage::NominalWidth - texto->Width()) / 2, (Stage::NominalHeight - texto->Height()) / 2);
    palco.AddChild(texto);
    RunInWindow(palco, Titulo);
}

void SemTela(QtMsgType tipo, const QMessageLogContext&, const QString& texto) {
    fprintf(stderr, "%s\n", qUtf8Printable(texto.section(u'\n', 0, 0)));
    if (tipo != QtFatalMsg) return;
    fputs("There is no screen to play on. ./play --snapshot FILE.png needs none.\n", stderr);
    std::_Exit(1);
}
} // namespace

int main(int argc, char** argv) {
    const QList<QByteArray> palavras(argv + 1, argv + argc);
    const auto comeca = [&](const char* inicio) {
        return std::ranges::any_of(palavras, [=](const QByteArray& palavra) { return palavra.startsWith(inicio); });
    };
    if (comeca("--snapshot") || comeca("--help") || comeca("-h")) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
        qputenv("SDL_AUDIODRIVER", "dummy");
    }
    const QtMessageHandler antes = qInstallMessageHandler(SemTela);
    const QGuiApplication aplicativo(argc, argv);
    qInstallMessageHandler(antes);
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
        const QString erro = CurrentError();
        fprintf(stderr, "%s\n", qUtf8Printable(erro));
        if (!argumentos.isSet(u"snapshot"_s)) MostrarErro(erro);
    }
    Stage::EndMain();
    return codigo;
}
