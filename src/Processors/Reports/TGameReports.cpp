/*
 * Gathers figures over a window of frames and sends them as one line, and sends uncaught errors
 * through the same path. The caller runs MedirQuadro at the start of a frame, then AmostrarQuadro,
 * Medir and ContarPacote during it; the figures add up in FJanela until a window of at least
 * 60,000 ms is reported and cleared. Errors arrive through the reporter installed by the
 * constructor. Both kinds end in Enviar, which sends nothing while there is no content address.
 */
#include "Processors/Reports/TGameReports.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Device.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Platform/Random.h"
#include "Processors/Reports/ReportLine.h"
#include "Processors/Reports/StageCensus.h"
#include "Processors/TGameSpeed.h"
#include "Processors/TProcessor.h"

namespace {
constexpr qsizetype MAX_Resumo = 300, MAX_Detalhes = 1500;
constexpr qint32 UmaAmostraEm = 5;             // frames
constexpr qint64 MinutosEntreDetalhes = 5;     // of the largest layer
constexpr qsizetype CAMADAS = 12, CLASSES = 8; // that are named

constexpr FixedList REPOSITORIOS_Medidos{
    u"TexturesModel",     u"TexturesPet",       u"TexturesLobby",     u"TexturesVital",          u"TexturesPreview",
    u"TexturesLargeIcon", u"TexturesSmallIcon", u"TexturesHeadIcon",  u"TexturesMiddlePic",      u"TexturesSkillIcon",
    u"TexturesInventory", u"TexturesBuffIcon",  u"TexturesUserTitle", u"TexturesBackgroundIcon", u"TexturesTryout",
    u"TexturesAwaken",    u"TexturesSwfSkill",  u"TexturesSwfLobby",  u"TexturesSwfBattle",      u"TexturesSwfCommon",
    u"TexturesSwfVital",  u"TexturesSwfPlot"};

// Names lose their first eight letters, so TexturesPet is listed as Pet; a repository that isn't
// found is left out.
QString ContarCache() {
    QString text = u" | cache"_s;
    for (const QString name : REPOSITORIOS_Medidos)
        if (const auto repository = SResourcesCore->GetRepositoryByName(name))
            text += u" %1=%2"_s.arg(name.mid(8)).arg(repository->KnownIdentifiers().size());
    return text;
}

QString NameOf(Stage::Qualities quality) {
    // Indexed by the enum's value, so the order here has to match Stage::Qualities.
    static constexpr FixedList names{u"low", u"medium", u"high", u"best"};
    return names[quality];
}
} // namespace

TGameReports::TGameReports() {
    // The earlier reporter still gets each text first, so it also hears of errors that are not
    // sent on.
    FReporterBefore = SetReporter([this](const QString& text) {
        FReporterBefore(text);
        ApplicationOnUncaughtError(text);
    });
}

// Without this the reporter would still call into a destroyed object.
TGameReports::~TGameReports() { SetReporter(FReporterBefore); }

// What goes wrong while an error is being told of is only logged: else it might never end.
void TGameReports::ApplicationOnUncaughtError(const QString& text) {
    if (FRelatando || FErrosRelatados.size() >= MAX_ErrosRelatados || FErrosRelatados.contains(text)) return;
    FErrosRelatados += text;
    FRelatando = true;
    // The text is already in the set, so the number runs from 1 to 20; performance lines use 0.
    // Guarded also lets FRelatando be reset after a failure.
    Guarded("Error report", [&] { Enviar(qint32(FErrosRelatados.size()), text, {}); });
    FRelatando = false;
}

void TGameReports::Enviar(qint32 number, const QString& summary, const QString& details) {
    if (SParametersCore->CdnRoot().isEmpty()) return; // nobody to tell
    // The limits apply before encoding; the address itself can grow longer.
    SendReportLine(this, SParametersCore->CdnRoot(), number, summary.left(MAX_Resumo), details.left(MAX_Detalhes));
}

void TGameReports::MedirQuadro(Stage& stage, const DisplayContainer* layers) {
    const qint64 now = Clock::Now();
    // Measured from start to start, so the time between frames is in it; the first frame has
    // nothing to compare with.
    if (FQuadroAnterior > 0) FJanela.PiorQuadro = std::max(FJanela.PiorQuadro, now - FQuadroAnterior);
    FQuadroAnterior = now;
    ++FJanela.Quadros;
    if (FSessaoDesempenho.isEmpty()) {
        FDesempenhoInicio = FJanela.Inicio = now;
        FSessaoDesempenho = Numbers::ToRadix(Random::Below(2'000'000'000), 36);
        return;
    }
    if (now - FJanela.Inicio < MIN_IntervaloDesempenho) return;
    Guarded("Performance report", [&] { RelatarDesempenho(now, stage, layers); });
    // A failed report clears the window as well, so the next try is a full window away.
    FJanela = {.Inicio = now};
}

bool TGameReports::AmostrarQuadro() {
    // MedirQuadro has counted the frame before this is asked: samples fall on 5, 10, 15, and on 0
    // in the frame that has just reported.
    if (FJanela.Quadros % UmaAmostraEm != 0) return false;
    ++FQuadrosAmostrados;
    return true;
}

void TGameReports::RelatarDesempenho(qint64 now, Stage& stage, const DisplayContainer* layers) {
    const double span = double(now - FJanela.Inicio), frames = std::max(FJanela.Quadros, 1);
    const qint64 minutes = (now - FDesempenhoInicio) / 60'000;
    const auto memory = Device::MeasureMemory();
    const StageCensus::TCount count = StageCensus::Count(stage);

    QString summary = u"[jogo]"_s;
    const auto add = [&](const char* name, const QString& value) { summary += u' ' + QLatin1String(name) + value; };
    const auto whole = [&](const char* name, qint64 value) { add(name, QString::number(value)); };
    const auto real = [&](const char* name, double value) { add(name, Numbers::ToFixed(value, 1)); };
    add("s=", FSessaoDesempenho);
    whole("min=", minutes);
    // For 1800 frames in 60,000 ms this gives fps=30.0 and quadro=33.3; the phase times below are
    // averages per frame too.
    real("fps=", FJanela.Quadros * 1000 / span);
    real("quadro=", span / frames);
    whole("pior=", FJanela.PiorQuadro);
    real("rec=", double(FJanela.Tempos[Recursos]) / frames);
    real("rede=", double(FJanela.Tempos[Rede]) / frames);
    real("log=", double(FJanela.Tempos[Logica]) / frames);
    real("des=", double(FJanela.Tempos[Desenho]) / frames);
    real("gc=", double(FJanela.Tempos[Coleta]) / frames);
    whole("pac=", FJanela.Pacotes);
    whole("mem=", memory.InUse >> 20);
    whole("priv=", memory.Private >> 20);
    whole("livre=", memory.Free() >> 20);
    whole("obj=", count.Objects);
    whole("vis=", count.Visible);
    whole("anim=", count.Playing);
    whole("anesc=", count.PlayingHidden);
    add("qual=", NameOf(stage.Quality()));
    whole("vel=", SGameSpeed->Velocidade());
    whole("tab=", SBinsCounters->TabelasAbertas);
    whole("lin=", SBinsCounters->LinhasMontadas);

    const auto largest = layers ? StageCensus::ChildrenBySize(*layers) : StageCensus::TEntries();
    QString details = u"camadas"_s;
    for (const auto& layer : largest.first(std::min(largest.size(), CAMADAS)))
        details += u" %1=%2"_s.arg(layer.Name).arg(layer.Objects);
    details += ContarCache() + PerfilDaLogica();
    if (minutes % MinutosEntreDetalhes == 0 && !largest.isEmpty()) details += StageCensus::Describe(largest.first());
    Enviar(0, summary, details);
}

// Where the logic's time has gone since the last report, by class.
QString TGameReports::PerfilDaLogica() {
    // Both are emptied even when no frame was sampled, so that times and frame count cover the
    // same stretch.
    const qint32 frames = std::exchange(FQuadrosAmostrados, 0);
    const auto times = std::exchange(SProcessors->Perfil, {});
    if (frames == 0) return {};
    QList<std::pair<double, QString>> classes;
    // Negated times sort the slowest class first, with equal ones by name. 30 ms over 12 sampled
    // frames is stored as -30 and printed as 2.5.
    for (const auto& [name, milliseconds] : times.asKeyValueRange()) classes.emplaceBack(-milliseconds, name);
    std::sort(classes.begin(), classes.end());
    QString text = u" | perfil(amostras=%1)"_s.arg(frames);
    for (const auto& [milliseconds, name] : classes.first(std::min(classes.size(), CLASSES)))
        text += u" %1=%2"_s.arg(name, Numbers::ToFixed(-milliseconds / frames, 1));
    return text;
}
