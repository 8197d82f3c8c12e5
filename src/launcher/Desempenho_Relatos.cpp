/*
 * Turns frame times into lines of text for Relatar. AndarJanela gathers frames into windows of
 * time; at the end of one, RelatarJanela writes its averages and VigiarQueda compares its rate
 * with the best so far. FRelatos counts the reports, and on it depend the length of the windows,
 * what a report holds and when the watch for slowdowns begins. The readers of the client at the
 * end turn its exceptions into a question mark, so that a line still goes out.
 */
#include "Platform/Device.h"
#include "Platform/Numbers.h"
#include "launcher/Desempenho.h"
#include "launcher/Radiografia.h"

// What the site is told of how the game runs.

namespace {
constexpr int RELATOS_POR_SESSAO = 140, RELATOS_RAPIDOS = 18;
// Milliseconds. The first 18 reports come from the short windows, some three minutes of play;
// after them a window lasts a minute, except during a bench.
constexpr qint64 JANELA_Rapida = 10'000, JANELA_Lenta = 60'000;
constexpr int PESADO = 40'000, PESADOS_POR_SESSAO = 4;       // nodes; reports of them
constexpr qsizetype PESADO_Comeco = 270, PESADO_Resto = 280; // characters of a line
constexpr double QUEDA_Minimo = 15, QUEDA_Parte = 0.55, QUEDA_QuadroParado = 400;
constexpr int QUEDA_Janelas = 2, QUEDAS_POR_SESSAO = 2;

QString Decimal(double valor) { return Numbers::ToFixed(valor, 1); }
} // namespace

// Rounded to whole units of 1024 * 1024 bytes: 157,286,400 gives 150.
QString Desempenho::Megabytes(qint64 bytes) { return QString::number(qRound(double(bytes) / 1'048'576)); }
QString Desempenho::Memoria() { return Megabytes(Device::MeasureMemory().InUse); }

void Desempenho::AndarJanela(qint64 agora) {
    if (FQuadroAnterior >= 0) FJanelaPior = std::max(FJanelaPior, agora - FQuadroAnterior);
    FQuadroAnterior = agora;
    // The first frame only opens the window, so that FJanela.quadros counts the gaps between
    // frames and not the frames themselves.
    if (FJanelaDesde < 0) {
        FJanelaDesde = agora;
        return;
    }
    ++FJanela.quadros;
    const qint64 duracao = agora - FJanelaDesde;
    if (duracao < (FRelatos < RELATOS_RAPIDOS || FFase >= 0 ? JANELA_Rapida : JANELA_Lenta)) return;
    // A window without the game on the stage sends nothing and doesn't use up a report, but the
    // next one starts all the same.
    if (const DisplayContainer* raiz = Raiz(); raiz && Relatar && FRelatos < RELATOS_POR_SESSAO)
        RelatarJanela(*raiz, duracao);
    VigiarQueda(FJanela.quadros * 1000.0 / double(duracao), double(duracao) / FJanela.quadros);
    FJanelaDesde = agora;
    FJanela = {};
    FJanelaPior = 0;
}

void Desempenho::RelatarJanela(const DisplayContainer& raiz, qint64 duracao) {
    ++FRelatos;
    const bool comObjetos = FRelatos == 3 || FRelatos >= RELATOS_RAPIDOS;
    // Zero also stands for "not counted", and then the check for heavy scenes further down ends
    // the method.
    const int objetos = comObjetos ? Radiografia::Objetos(&raiz) : 0;
    // 300 frames in 10,000 ms make 33.3 ms a frame; if 12 of them are logic, resto is 21.3.
    const double quadro = double(duracao) / FJanela.quadros, logica = FJanela.Logica();
    Relatar(u"[desempenho] fps=%1 quadro=%2 logica=%3 resto=%4 pior=%5 mem=%6%7 modo=%8%9 proc="_s.arg(
                Decimal(FJanela.quadros * 1000.0 / double(duracao)), Decimal(quadro), Decimal(logica),
                Decimal(quadro - logica), QString::number(FJanelaPior), Memoria(), Cache(), MODOS[FModo].nome,
                FFase >= 0 ? u" (bancada)"_s : u""_s) +
            Processadores(comObjetos ? u" objs=%1"_s.arg(objetos) : QString()));
    if (FRelatos == 3) Relatar(u"[classes] "_s + Classes());
    if (objetos <= PESADO || FPesados >= PESADOS_POR_SESSAO) return;
    ++FPesados;
    const QString pesadas = Radiografia::Pesadas(raiz);
    Relatar(u"[pesado] mem=%1 "_s.arg(Memoria()) + pesadas.left(PESADO_Comeco));
    // A list of 600 characters goes out as 270 and 280; the last 50 are dropped.
    if (pesadas.size() > PESADO_Comeco) Relatar(u"[pesado2] "_s + pesadas.mid(PESADO_Comeco, PESADO_Resto));
}

// The site is told when the game gets much slower than it was.
void Desempenho::VigiarQueda(double fps, double quadro) {
    // Windows during a bench, before the third report or with frames of over 400 ms on average
    // neither raise the best rate nor touch the count of low ones.
    if (FFase >= 0 || FRelatos < 3 || quadro > QUEDA_QuadroParado) return;
    FMelhorFps = std::max(FMelhorFps, fps);
    // With a best of 40 the limit is 22, so a window at 20 FPS is low. While the best is under 15,
    // none is.
    const bool baixa = FMelhorFps >= QUEDA_Minimo && fps < FMelhorFps * QUEDA_Parte;
    // Counts windows in a row, whether they last ten seconds or a minute; one good window starts
    // it over.
    FMinutosBaixos = baixa ? FMinutosBaixos + 1 : 0;
    const DisplayContainer* raiz = Raiz();
    if (FMinutosBaixos < QUEDA_Janelas || FQuedas >= QUEDAS_POR_SESSAO || !raiz || !Relatar) return;
    ++FQuedas;
    FMinutosBaixos = 0;
    Relatar(u"[queda] fps=%1 melhor=%2 quadro=%3 objs=%4 mem=%5%6"_s.arg(
        Decimal(fps), Decimal(FMelhorFps), Decimal(quadro), QString::number(Radiografia::Objetos(raiz)), Memoria(),
        Cache()));
    Relatar(u"[camadas] "_s + Radiografia::Contar(*raiz));
}

// What the client knows of itself. It may not tell.

QString Desempenho::Processadores(const QString& extra) const {
    try {
        const auto processadores = FCliente->LerProcessadores();
        return u"%1 %2%3 %4"_s.arg(QString::number(processadores.Geracao), processadores.Resumo, extra,
                                   processadores.Diagnostico);
    } catch (...) {
        return u"?"_s + extra;
    }
}

QString Desempenho::Classes() const {
    try {
        return FCliente->LerProcessadores().Classes;
    } catch (...) {
        return u"?"_s;
    }
}

QString Desempenho::Cache() const {
    // Read outside the try, so the memory is told even when the client's counts fail.
    const QString memoria = u" priv="_s + Megabytes(Device::MeasureMemory().Private);
    try {
        const auto [modelos, skills, lobby] = FCliente->ContarTexturas();
        return memoria + u" modelos=%1 skills=%2 lobby=%3"_s.arg(modelos).arg(skills).arg(lobby);
    } catch (...) {
        return memoria + u" cache=?"_s;
    }
}
