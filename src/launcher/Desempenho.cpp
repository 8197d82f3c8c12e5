/*
 * Shows a line with frame rate, logic time, memory and drawing mode on top of the game, and lets
 * the player change that mode. OnEntrar opens each frame and OnSair closes it; the time between
 * them is counted as logic. A short press moves on to the next mode and stores it, a long one
 * starts the benchmark. The mode is applied again each frame, and the line gives way to the game's
 * buttons and windows, both in its place and in taking clicks.
 */
#include "launcher/Desempenho.h"

#include "Platform/Device.h"
#include "Platform/Numbers.h"
#include "Platform/Store.h"

#include <limits>

namespace {
// Where the device paints each picture once and keeps it, smooth edges cost little.
const QStringList GUARDAM_IMAGENS = {u"gpu"_s, u"raster"_s};
constexpr int MODO_PADRAO_GPU = 1, MODO_PADRAO = 4;
// Milliseconds: how long a press must last to start the benchmark, and how often the line is
// renewed.
constexpr qint64 SEGURAR = 900, RENOVAR = 1000;
constexpr double ALTURA_Linha = 20, PASSO = 12;
constexpr QRectF PALCO{0, 0, Stage::NominalWidth, Stage::NominalHeight};

Store& Preferencias() { return Store::Named(u"kestor-super-desenho-2"_s); }
} // namespace

void Desempenho::Construct(Stage& palco) {
    FStage = &palco;
    FModo = ModoGuardado();

    FTexto = Create<TextField>();
    FTexto->SetTakesPointer(false);
    FTexto->SetAutoSize(TextField::FromLeft);
    FTexto->SetDefaultFormat({.Size = 13, .Color = Qt::white});
    FTexto->SetAlpha(0.6);
    FTexto->SetText(u"…"_s);
    FPainel = Create<DisplayContainer>();
    FPainel->AddChild(FTexto);
    FPainel->SetButtonMode(true);
    FPainel->On<&Desempenho::PainelOnApertar>(Pointer::Down, this);
    FPainel->On<&Desempenho::PainelOnSoltar>(Pointer::Up, this);
    FPainel->On<&Desempenho::PainelOnSair>(Pointer::Out, this);
    Posicionar();

    palco.On<&Desempenho::PalcoOnMover>(Pointer::Move, this);
    // First at the start of a frame and last at its end, so that the work of the game's own
    // listeners falls in between and is measured.
    palco.On<&Desempenho::OnEntrar>(Frame::Start, this, {.Priority = std::numeric_limits<int>::max()});
    palco.On<&Desempenho::OnSair>(Frame::End, this, {.Priority = std::numeric_limits<int>::min()});
    FUltimaMedida = Clock::Now();
}

// Each frame.

void Desempenho::OnEntrar() {
    const qint64 agora = FEntrada = Clock::Now();
    FNoQuadro = true;
    Aplicar();
    ++FMedida.quadros;
    AndarJanela(agora);
    if (FFase >= 0) AndarBancada(agora);
    // A finger that rests sends no event, so the hold is checked each frame. Resetting FApertou
    // makes the release that follows do nothing, and the mode stays.
    if (FApertou >= 0 && agora - FApertou >= SEGURAR) {
        FApertou = -1;
        RodarBancada();
    }
    if (agora - FUltimaMedida >= RENOVAR) MostrarMedida(agora);
}

void Desempenho::OnSair() {
    // An end without a start, as when the listeners were added in the middle of a frame, isn't
    // measured.
    if (!std::exchange(FNoQuadro, false)) return;
    const qint64 agora = Clock::Now(), logica = agora - FEntrada;
    FMedida.logica += logica;
    FJanela.logica += logica;
    if (FFase < 0) return;
    Esconder(); // the game may have shown it again
    // Frames within the warm-up time of a phase are left out of its figures.
    if (agora - FFaseDesde >= FFases[size_t(FFase)].Aquecer()) FFaseMedida.logica += logica;
}

DisplayContainer* Desempenho::Raiz() const {
    DisplayContainer* raiz = FCliente ? FCliente->RaizDaTela() : nullptr;
    // A root that isn't on a stage yet counts as no game.
    return raiz && raiz->GetStage() ? raiz : nullptr;
}

// The game may have set something else.
void Desempenho::Aplicar() {
    DisplayContainer* raiz = Raiz();
    if (!raiz) return;
    const ModoDeDesenho& modo = MODOS[FModo];
    FStage->SetQuality(modo.qualidade);
    // The quality is set each frame, but the cache and its scroll rectangle only when they differ
    // from the mode, and then together.
    if (raiz->CachedAsPicture() == modo.nativo) return;
    raiz->SetScrollRect(modo.nativo ? PALCO : QRectF());
    raiz->SetCachedAsPicture(modo.nativo);
}

// The line.

void Desempenho::MostrarMedida(qint64 agora) {
    // 59 frames in 1010 ms give 58.4, shown as 58. OnEntrar calls this only after RENOVAR has
    // passed, so the divisor isn't zero there.
    const double fps = FMedida.quadros * 1000.0 / double(agora - FUltimaMedida);
    FTexto->SetText(u"%1 FPS  ·  lógica %2 ms  ·  %3 MB  ·  %4"_s.arg(
        QString::number(qRound(fps)), Numbers::ToFixed(FMedida.Logica(), 1), Memoria(), MODOS[FModo].nome));
    FMedida = {};
    FUltimaMedida = agora;
    Posicionar();
}

void Desempenho::Posicionar() {
    const double largura = FTexto->Width();
    Drawing& toque = FPainel->Graphics();
    toque.Clear();
    toque.BeginFill(Qt::black, 0);
    // The text takes no pointer, so this transparent rectangle is what can be pressed. It reaches
    // 12 beyond the text on both sides: a text 200 wide gives -12 to 212.
    toque.DrawRect(-12, 0, largura + 24, FTexto->Height() + 10);
    FPainel->Move(LugarLivre(largura), 0);
    // Added again to their own parent, the panel and then the table come to lie above what has
    // been added since.
    for (DisplayNode* cada : {static_cast<DisplayNode*>(FPainel), Tabela()})
        if (cada && cada->Parent()) cada->Parent()->AddChild(cada);
}

// In the middle, unless buttons of the game are there: then left of them, if it finds room.
int Desempenho::LugarLivre(double largura) const {
    const double meio = std::round((PALCO.width() - largura) / 2);
    if (JanelaAberta({meio, ALTURA_Linha / 2})) return int(FPainel->X()); // the buttons are still there, in its shade
    const auto botaoEntre = [&](double x) {
        while (x < PALCO.width() && !BotaoDoJogo({x, ALTURA_Linha / 2})) x += PASSO;
        return x;
    };
    const double livre = std::floor(botaoEntre(meio) - largura - 2 * PASSO);
    return int(livre < meio && livre > 0 && botaoEntre(livre) > livre + largura ? livre : meio);
}

// Below the line, while there is a game.
const DisplayNode* Desempenho::NoAbaixo(QPointF lugar) const {
    if (!Raiz()) return nullptr;
    const bool tocavel = FPainel->TakesPointer();
    // Without this the search would find the panel itself. The earlier setting is put back
    // afterwards, since PalcoOnMover may have switched it off.
    FPainel->SetTakesPointer(false);
    const DisplayNode* no = FStage->NodeUnder(lugar);
    FPainel->SetTakesPointer(tocavel);
    return no;
}

// The game's, or one of the launcher above it.
bool Desempenho::JanelaAberta(QPointF lugar) const {
    const DisplayNode* no = NoAbaixo(lugar);
    // A node outside the game's root belongs to the launcher and counts as a window. FCliente is
    // set here, because NoAbaixo finds nothing without a root.
    return no && (!no->IsInside(Raiz()) || FCliente->Escurece(*no));
}

bool Desempenho::BotaoDoJogo(QPointF lugar) const {
    const DisplayNode* no = NoAbaixo(lugar);
    while (no && !no->ButtonMode()) no = no->Parent();
    return no;
}

// The game comes first: a click on one of its buttons, or beside its window, must not change the mode.
void Desempenho::PalcoOnMover(PointerEvent& evento) {
    // Decided while the pointer moves, so that it is settled before the press. Away from the panel
    // the last setting stays.
    if (Raiz() && FPainel->BoundsIn(FStage).contains(evento.StagePoint))
        FPainel->SetTakesPointer(!BotaoDoJogo(evento.StagePoint) && !JanelaAberta(evento.StagePoint));
}

void Desempenho::PainelOnSoltar() {
    // Nothing was pressed, the hold has already been used up, or the benchmark is running.
    if (FApertou < 0 || FFase >= 0) return;
    FApertou = -1;
    FModo = (FModo + 1) % int(std::size(MODOS));
    GuardarModo();
    FTexto->SetText(MODOS[FModo].nome + u"…"_s);
    // Starts measuring anew, so the next figures hold no frames of the old mode.
    FMedida = {};
    FUltimaMedida = Clock::Now();
}

int Desempenho::ModoGuardado() {
    const Value& modo = Preferencias()[u"modo"];
    // With nothing stored, the default depends on how the device renders. A stored number outside
    // the table falls back to mode 0.
    if (modo.IsNone()) return GUARDAM_IMAGENS.contains(Renderizacao()) ? MODO_PADRAO_GPU : MODO_PADRAO;
    const qint64 numero = modo.ToWhole();
    return numero >= 0 && numero < qint64(std::size(MODOS)) ? int(numero) : 0;
}

void Desempenho::GuardarModo() const {
    Preferencias().Set(u"modo"_s, FModo);
    Preferencias().Flush();
}

// The device.

QString Desempenho::Renderizacao() {
    const QString modo = Device::Current().Rendering();
    return modo.isEmpty() ? u"?"_s : modo;
}

QString Desempenho::Aparelho() {
    const Device::Facts fatos = Device::Describe();
    return u"render=%1 cpu=%2 64bits=%3 os=%4 qt=%5 tela=%6x%7 dpi=%8"_s.arg(
        Renderizacao(), fatos.Processor, fatos.Has64Bits ? u"true"_s : u"false"_s, fatos.System, fatos.Runtime,
        QString::number(fatos.Screen.width()), QString::number(fatos.Screen.height()), QString::number(fatos.Dpi));
}

// Kept from being inlined, as the second loop is there to time calls.
[[gnu::noinline]] static double Somar(int i) { return i * 0.5 + 1; }

QString Desempenho::MedirCpu() {
    qint64 inicio = Clock::Now();
    // Gives the milliseconds since the last lap and starts the next one.
    const auto passou = [&] { return QString::number(Clock::Now() - std::exchange(inicio, Clock::Now())); };
    qint32 valor = 0;
    for (qint32 i = 0; i < 5'000'000; ++i) valor = (valor + i * 3) ^ (i >> 2);
    const QString laco = passou();
    double soma = 0;
    for (int i = 0; i < 1'000'000; ++i) soma += Somar(i);
    const QString chamadas = passou();
    // Both results go into the text, so the compiler can't drop the loops as unused work.
    return u"laco=%1ms chamadas=%2ms (%3%4)"_s.arg(laco, chamadas, QString::number(valor & 1),
                                                   soma > 0 ? u""_s : u"!"_s);
}
