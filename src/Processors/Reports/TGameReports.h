#pragma once

#include "Platform/Clock.h"
#include "Platform/Errors.h"
#include "Platform/Owner.h"

#include <QSet>

class DisplayContainer;
class Stage;

// Tells the site, under the content's address, of each error that the client survives, and once a minute how it
// performs. Nobody waits for an answer.
class TGameReports : public Owner {
public:
    static constexpr qint32 MAX_ErrosRelatados = 20;
    static constexpr qint64 MIN_IntervaloDesempenho = 60'000;

    TGameReports(); // listens to errors from here on
    ~TGameReports() override;

    // At the start of each frame, with what it reports on: the stage, and the game's layers.
    void MedirQuadro(Stage& stage, const DisplayContainer* layers);
    // Whether the frame's logic is to be timed by class.
    bool AmostrarQuadro();
    void ContarPacote() { ++FJanela.Pacotes; }

    // The phases of a frame, each of which is timed.
    enum TFases { Recursos, Rede, Logica, Desenho, Coleta, FASES };
    template <class F> void Medir(TFases fase, F&& run) {
        const qint64 start = Clock::Now();
        run();
        FJanela.Tempos[fase] += Clock::Now() - start;
    }

private:
    void ApplicationOnUncaughtError(const QString& text);
    void RelatarDesempenho(qint64 now, Stage& stage, const DisplayContainer* layers);
    void Enviar(qint32 number, const QString& summary, const QString& details);
    QString PerfilDaLogica();

    TReporter FReporterBefore;
    QSet<QString> FErrosRelatados;
    bool FRelatando = false;

    QString FSessaoDesempenho; // tells one run from another
    qint64 FDesempenhoInicio = 0, FQuadroAnterior = 0;
    struct TJanela { // since the last report
        qint64 Inicio = 0, PiorQuadro = 0, Tempos[FASES] = {};
        qint32 Quadros = 0, Pacotes = 0;
    } FJanela;
    qint32 FQuadrosAmostrados = 0;
};
