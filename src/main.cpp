/*
 * Reads the command line, then runs the launcher on the main stage and returns its exit code. main
 * prepares Qt and the options; Jogar applies the settings, chooses between a local world and a
 * site, and runs the window. An exception from Jogar comes back to main, which prints it and,
 * unless a snapshot was asked for, shows it in TelaDeErro on the same stage. The stage is ended
 * last on both paths.
 */
#include "launcher/Main.h"
#include "Platform/Device.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/VectorNode.h"
#include "Platform/Display/Window.h"
#include "Platform/Http.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Settings.h"
#include "launcher/Dados.h"
#include "launcher/Fotografo.h"
#include "launcher/MundoLocal.h"

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QIcon>
#include <QStandardPaths>

#include <cstdio>
#include <sysexits.h>

using namespace CONST_KEYCODE;

namespace {
constexpr Text Titulo = u"Kestor Dizoz";
constexpr qint64 TamanhoDoCache = 1LL << 30;

int Jogar(const QCommandLineParser& argumentos) {
    Settings& ajustes = Settings::Current();
    ajustes.TakePassword();
    // Each value is split at its first '=': A=b=c sets A to b=c, and a bare A sets it to empty
    // text. This comes before Site is read, so that an option can still decide what follows.
    for (const QString& ajuste : argumentos.values(u"set"_s))
        ajustes.Set(ajuste.section(u'=', 0, 0), ajuste.section(u'=', 1));

    // QStandardPaths builds the folders used below from the application name, so the name must be
    // set before they are asked for.
    const bool local = ajustes.Site.isEmpty();
    // What is kept of one site is no use to the other.
    QGuiApplication::setApplicationName(local ? Titulo + u" (local)"_s : QString(Titulo));
    QGuiApplication::setApplicationDisplayName(Titulo);
    // Declared before fotografo and launcher so that it is destroyed after them, also when an
    // exception leaves this function.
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

// What goes wrong before the launcher shows has a screen of its own, to be closed by its button, Enter or Escape.
class TelaDeErro : public DisplayContainer {
public:
    // Lays the message out first, because the button's place follows from its height: the label
    // starts 40 below the wrapped text.
    void Construct(Stage& palco, const QString& erro) {
        Ref<TextField> texto = Escrever(erro);
        texto->SetWordWrap(true);
        texto->SetWidth(Stage::NominalWidth * 0.7);
        texto->Move((Stage::NominalWidth - texto->Width()) / 2, (Stage::NominalHeight - texto->Height()) / 2);
        const double y = texto->Y() + texto->Height() + 40;
        texto = Escrever(u"Fechar"_s);
        texto->Move((Stage::NominalWidth - texto->Width()) / 2, y);
        const Ref<DisplayContainer> botao = Create<DisplayContainer>();
        botao->Graphics().LineStyle(1, 0xF4B544);
        botao->Graphics().BeginFill(0x8F1317);
        // The box reaches 40 beyond the label on either side and 8 above and below, so a label of
        // 100 by 30 gets a box of 180 by 46.
        botao->Graphics().DrawRect(texto->X() - 40, y - 8, texto->Width() + 80, texto->Height() + 16);
        botao->SetButtonMode(true);
        botao->On<&TelaDeErro::Fechar>(Pointer::Click, this);
        // Index 0 puts the box behind both texts, which were added by Escrever. They don't take
        // the pointer, so a click on the label reaches the box.
        AddChildAt(botao, 0);
        palco.On<&TelaDeErro::PalcoOnTecla>(Key::Down, this);
        palco.AddChild(this);
    }

private:
    Ref<TextField> Escrever(const QString& texto) {
        const Ref<TextField> campo = Create<TextField>();
        campo->SetTakesPointer(false);
        campo->SetDefaultFormat({.Size = 24, .Color = Qt::white, .Align = TextFormat::Centre});
        campo->SetAutoSize(TextField::FromLeft);
        campo->SetText(texto);
        AddChild(campo);
        return campo;
    }
    void PalcoOnTecla(KeyEvent& tecla) {
        for (const quint32 cada : {KEY_ENTER, NUMPAD_ENTER, KEY_ESCAPE})
            if (quint32(tecla.KeyCode) == cada) Fechar();
    }
    void Fechar() { Device::Exit(); }
};

// Stands in for Qt's message handler while the application object is made. Other messages lose all
// but their first line; a fatal one ends the process here, before Qt would abort on return from
// the handler.
void SemTela(QtMsgType tipo, const QMessageLogContext&, const QString& texto) {
    fprintf(stderr, "%s\n", qUtf8Printable(texto.section(u'\n', 0, 0)));
    if (tipo != QtFatalMsg) return;
    fputs("There is no screen to play on. ./play --snapshot FILE.png needs none.\n", stderr);
    std::_Exit(1);
}
} // namespace

int main(int argc, char** argv) {
    const QList<QByteArray> palavras(argv + 1, argv + argc);
    // Compares beginnings, so that --snapshot=FILE is found as well as --snapshot FILE.
    const auto comeca = [&](const char* inicio) {
        return std::ranges::any_of(palavras, [=](const QByteArray& palavra) { return palavra.startsWith(inicio); });
    };
    // Qt picks its platform when QGuiApplication is constructed, which is before the parser can
    // run, so the words are looked through by hand.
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
    // Ends the program by itself for --help and for unknown options.
    argumentos.process(aplicativo);
    if (const QStringList sobras = argumentos.positionalArguments(); !sobras.isEmpty()) {
        fprintf(stderr, "%s means nothing here. A setting is changed with --set NAME=VALUE.\n",
                qUtf8Printable(sobras.join(u' ')));
        return EX_USAGE;
    }
    // A QPixmap needs a living QGuiApplication, so the icon can't be made earlier.
    QGuiApplication::setWindowIcon(QPixmap::fromImage(
        Create<VectorPicture>(
            PartDrawing{.Width = 128, .Height = 128, .Svg = QString::fromUtf8(LerDado(u"icone.svg"_s))})
            ->Image()));
    // Stays 1 when Jogar throws; the result of running the error screen is not taken over.
    int codigo = 1;
    try {
        codigo = Jogar(argumentos);
    } catch (...) {
        const QString erro = CurrentError();
        fprintf(stderr, "%s\n", qUtf8Printable(erro));
        if (!argumentos.isSet(u"snapshot"_s)) {
            const Ref<TelaDeErro> tela = Create<TelaDeErro>(Stage::Main(), erro);
            RunInWindow(Stage::Main(), Titulo);
        }
    }
    // Done while the application object still exists, as that is destroyed on return.
    Stage::EndMain();
    return codigo;
}
