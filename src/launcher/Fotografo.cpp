/*
 * Watches the game until it has settled, saves the stage to a file and ends the event loop with an
 * exit code. CadaQuadro counts quiet frames and calls Fotografar once there are enough; an error
 * reported on the way and the deadline are the other ways to the end. They all meet in Terminar,
 * where the first outcome wins.
 */
#include "launcher/Fotografo.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logging/TLogger.h"
#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/TProcessorGameRoot.h"
#include "Processors/Reports/StageCensus.h"
#include "Processors/TApplication.h"

#include <QCoreApplication>

namespace {
constexpr qint64 PRAZO_Jogo = 120'000;
constexpr int QUADROS = 90; // in which nothing more is loaded

// The game's layers, once it shows; none before.
const TProcessorGameRoot* Jogo() {
    if (!Session::Running()) return nullptr;
    // Another kind of root, or one whose interface isn't there yet, counts as no game.
    const auto* raiz = dynamic_cast<TApplication*>(Session::Current().Root().Get());
    if (!raiz || !raiz->UIRoot()) return nullptr;
    for (const auto& camada : raiz->UIRoot()->Children())
        if (const auto* jogo = dynamic_cast<TProcessorGameRoot*>(camada.Get()); jogo && jogo->Visible()) return jogo;
    return nullptr;
}

// Keep-alive is on from the login on.
bool LogadoESemPressa() {
    const TTransceiver& conexao = SNetworkCore->Transceiver();
    return conexao.ConnectionState() == TTransceiver::CONNECTIONSTATE_Connected && conexao.SilenceDetection() &&
           !SResourcesCore->Loading();
}

QStringList TextosVisiveis(const DisplayNode& no) {
    if (!no.Shows()) return {};
    // A masked field gives an empty text, which the container above it drops along with the other
    // empty ones.
    if (const auto* campo = dynamic_cast<const TextField*>(&no)) return {campo->Masked() ? QString() : campo->Text()};
    QStringList textos;
    if (const auto* caixa = dynamic_cast<const DisplayContainer*>(&no))
        for (const auto& filho : caixa->Children()) textos += TextosVisiveis(*filho);
    textos.removeAll(QString());
    return textos;
}
} // namespace

Fotografo::Fotografo(Stage& palco, const QString& arquivo) : FPalco(palco), FArquivo(arquivo) {
    // The reporter that was there before still hears of the error, ahead of the end of the
    // program.
    FAntes = SetReporter([this](const QString& erro) {
        FAntes(erro);
        Terminar(erro);
    });
    palco.On<&Fotografo::CadaQuadro>(Frame::End, this);
    Clock::After<&Fotografo::Demorou>(PRAZO_Jogo, this);
}

// The lambda given to SetReporter holds this object, so it must not stay installed once the object
// is gone.
Fotografo::~Fotografo() { SetReporter(FAntes); }

void Fotografo::CadaQuadro() {
    const bool parado = Jogo() && LogadoESemPressa();
    // A single frame with loading under way or the connection lost starts the count over.
    FQuadrosParado = parado ? FQuadrosParado + 1 : 0;
    // Equal, not "at least": one unbroken quiet stretch leads to one picture.
    if (FQuadrosParado == QUADROS) Fotografar();
}

void Fotografo::Fotografar() {
    // A resource that failed to load ends the run with an error before a picture is written.
    if (const TState& estado = SLogger->State(); estado.Fail > 0) return Terminar(u"Falta "_s + estado.Failed);
    if (!FPalco.Snapshot().save(FArquivo)) return Terminar(FArquivo + u" não pôde ser gravado"_s);
    // CadaQuadro found the game in this same call, so the pointer can be followed. The first
    // visible layer in the order of the census gives the name on standard output.
    for (const auto& camada : StageCensus::ChildrenBySize(*Jogo())) {
        if (!camada.Node->Visible()) continue;
        printf("%s\n", qUtf8Printable(camada.Name));
        break;
    }
    Terminar();
}

void Fotografo::Demorou() {
    Terminar(u"O jogo não chegou a tempo. A tela diz: "_s + TextosVisiveis(FPalco).join(u" | "_s));
}

void Fotografo::Terminar(const QString& erro) {
    // exit() only asks the event loop to stop, so a frame, the deadline or an error can still lead
    // here; the first exit code must stand.
    if (std::exchange(FTerminou, true)) return;
    if (!erro.isEmpty()) fprintf(stderr, "%s\n", qUtf8Printable(erro));
    QCoreApplication::exit(erro.isEmpty() ? 0 : 1);
}
