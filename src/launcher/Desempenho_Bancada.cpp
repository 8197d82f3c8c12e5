/*
 * Measures how fast the game draws, phase by phase. RodarBancada fills FFases and starts the
 * first; AndarBancada, given the time of a frame, counts frames and moves on to the next phase or
 * to TerminarBancada. FFase is both the place in the list and the sign that a bench runs, so it
 * goes back to -1 before the results are shown. What a phase hides is kept in FEscondidos and
 * FFiltrosGuardados, and Restaurar must run before the next phase notes its own.
 */
#include "Platform/Device.h"
#include "Platform/Numbers.h"
#include "launcher/Desempenho.h"
#include "launcher/Radiografia.h"

// The bench: a few seconds in each drawing mode, then with each heavy layer of the game hidden in its turn.

namespace {
constexpr double RITMO = 60; // frames a second, while the modes are compared

// Only its look: the game doesn't hear of it.
void Mostrar(DisplayNode& no, bool visivel) { no.DisplayNode::SetVisible(visivel); }
} // namespace

// A call while a bench runs changes nothing; otherwise FModoAntes and FRitmoAntes would take over
// the bench's own mode and rate.
void Desempenho::RodarBancada() {
    if (FFase >= 0) return;
    FBancada.clear();
    FFases.clear();
    FModoAntes = FModo;
    FRitmoAntes = FStage->FrameRate();
    FStage->SetFrameRate(RITMO);
    for (int modo = 0; modo < int(std::size(MODOS)); ++modo) FFases.push_back({.nome = MODOS[modo].nome, .modo = modo});
    if (DisplayContainer* raiz = Raiz()) AcrescentarRaioX(*raiz);
    MostrarTabela(u"Medindo… (não toque na tela)"_s);
    ComecarFase(0);
}

void Desempenho::AcrescentarRaioX(DisplayContainer& raiz) {
    if (Relatar) Relatar(u"[camadas] "_s + Radiografia::Contar(raiz));
    const auto acrescentar = [this](const QString& nome, std::vector<Weak<DisplayNode>> esconder,
                                    std::vector<Weak<DisplayNode>> filtros = {}) {
        // Layers are measured in the mode that was on before the bench, so their numbers compare
        // with that mode and not with the last one tried.
        FFases.push_back({nome, FModoAntes, true, std::move(esconder), std::move(filtros)});
    };
    // Hides nothing: the rate that the layer phases are held against.
    acrescentar(u"base"_s, {});
    for (const auto& camada : Radiografia::Camadas(raiz))
        acrescentar(u"%1(%2)"_s.arg(camada.nome, QString::number(camada.visiveis)), {camada.obj});
    const QList<DisplayNode*> comFiltros = Radiografia::ComFiltros(raiz);
    if (!comFiltros.isEmpty())
        acrescentar(u"sem filtros(%1)"_s.arg(comFiltros.size()), {}, {comFiltros.begin(), comFiltros.end()});
    acrescentar(u"jogo escondido"_s, {&raiz});
}

void Desempenho::ComecarFase(size_t fase) {
    // This comes first, or the hiding of the phase before would be noted below as the nodes' own
    // state.
    Restaurar();
    FFase = int(fase);
    FModo = FFases[fase].modo;
    FFaseDesde = Clock::Now();
    FFaseMedida = {};
    for (const auto& no : FFases[fase].esconder)
        if (no) FEscondidos.emplace_back(no, no->Visible());
    for (const auto& no : FFases[fase].filtros)
        if (no) FFiltrosGuardados.emplace_back(no, no->Filters());
    Esconder();
}

// Works from the saved lists without changing them, so it can be repeated within a phase if the
// game has shown a node again.
void Desempenho::Esconder() {
    for (const auto& [no, _] : FEscondidos)
        if (no) Mostrar(*no.Get(), false);
    for (const auto& [no, _] : FFiltrosGuardados)
        if (no && !no->Filters().isEmpty()) no->SetFilters({});
}

void Desempenho::Restaurar() {
    // The lists are emptied as they are read, so a second call finds nothing to put back. Nodes
    // that are gone by then are skipped.
    for (const auto& [no, visivel] : std::exchange(FEscondidos, {}))
        if (no) Mostrar(*no.Get(), visivel);
    for (const auto& [no, filtros] : std::exchange(FFiltrosGuardados, {}))
        if (no && no->Filters().isEmpty()) no->SetFilters(filtros); // else the game has set others meanwhile
}

void Desempenho::AndarBancada(qint64 agora) {
    const Fase& fase = FFases[size_t(FFase)];
    const qint64 passado = agora - FFaseDesde;
    // Frames of the warm-up aren't counted. A mode gets 2000 ms of it and then 4000 ms of
    // counting: 180 frames in that time make 180 * 1000 / 4000 = 45 FPS.
    if (passado < fase.Aquecer()) return;
    if (passado < fase.Aquecer() + fase.Medir()) {
        ++FFaseMedida.quadros;
        return;
    }
    FBancada += {fase.nome, fase.raiox, FFaseMedida.quadros * 1000.0 / double(fase.Medir()), FFaseMedida.Logica()};
    if (size_t(FFase) + 1 < FFases.size()) ComecarFase(size_t(FFase) + 1);
    else TerminarBancada();
}

void Desempenho::TerminarBancada() {
    Restaurar();
    FFase = -1;
    FModo = FModoAntes;
    FStage->SetFrameRate(FRitmoAntes);
    MostrarResultado();
}

void Desempenho::MostrarResultado() {
    const QSize tela = Device::Describe().Screen;
    QStringList linhas = {u"Bancada  (%1×%2, até 60 FPS)"_s.arg(tela.width()).arg(tela.height())};
    QStringList modos, raiox; // for the site
    for (const Resultado& cada : FBancada) {
        const QString fps = Numbers::ToFixed(cada.fps, 1), logica = Numbers::ToFixed(cada.logica, 1);
        // The modes come first in FBancada, so the heading lands once, just before the first
        // layer.
        if (cada.raiox && raiox.isEmpty()) linhas += u"Radiografia (FPS sem cada camada):"_s;
        linhas +=
            cada.raiox ? u"%1 %2"_s.arg(cada.nome, fps) : u"%1:  %2 FPS,  lógica %3 ms"_s.arg(cada.nome, fps, logica);
        (cada.raiox ? raiox : modos) += u"%1 %2/%3"_s.arg(cada.nome, fps, logica);
    }
    linhas += u"(toque para fechar)"_s;
    MostrarTabela(linhas.join(u'\n'));
    if (!Relatar) return;
    Relatar(u"[bancada] fps/logica: "_s + modos.join(u"; "_s));
    if (!raiox.isEmpty()) Relatar(u"[raio-x] "_s + MODOS[FModoAntes].nome + u": "_s + raiox.join(u"; "_s));
}

void Desempenho::MostrarTabela(const QString& texto) {
    if (!FTabela) {
        FTabela = Create<TextField>();
        FTabela->SetAutoSize(TextField::FromLeft);
        FTabela->SetDefaultFormat({.Size = 16, .Color = Qt::white, .LineSpacing = 4});
        FTabela->SetBackground(Qt::black);
        FTabela->On<&Desempenho::TabelaOnTocar>(Pointer::Click, this);
    }
    FTabela->SetText(texto);
    // Centred only after the text is set, since the width follows from it.
    FTabela->Move((Stage::NominalWidth - FTabela->Width()) / 2, 60);
    FStage->AddChild(FTabela);
}

void Desempenho::TabelaOnTocar() {
    // While a bench runs, a tap leaves the table where it is.
    if (FFase < 0) FTabela->RemoveFromParent();
}
