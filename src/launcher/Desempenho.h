#pragma once

#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "launcher/ClienteDoJogo.h"

// The performance overlay: a line at the top of the stage, which a tap takes to the next drawing mode; the bench, which
// starts when the line is held; and the reports of both. It works on whatever client there is.
class Desempenho : public Object {
public:
    static QString Megabytes(qint64 bytes);

    struct ModoDeDesenho {
        Text nome;
        Stage::Qualities qualidade;
        bool nativo; // the game is clipped to the stage and kept as one picture
    };
    static constexpr ModoDeDesenho MODOS[] = {{u"Original", Stage::High, false},
                                              {u"Média", Stage::Medium, false},
                                              {u"Baixa", Stage::Low, false},
                                              {u"1250×650", Stage::High, true},
                                              {u"1250×650 baixa", Stage::Low, true}};

    void Construct(Stage& palco);

    DisplayContainer* Painel() const { return FPainel; } // the launcher keeps it on top of the stage
    DisplayNode* Tabela() const { return FTabela; }      // of the bench; none before the first
    int Modo() const { return FModo; }
    void SetCliente(ClienteDoJogo* cliente) { FCliente = cliente; } // none once it is unloaded
    std::function<void(const QString& texto)> Relatar;

    // What the site is told of this device.
    static QString Renderizacao();
    static QString Aparelho();
    static QString MedirCpu();

private:
    struct Medida {
        int quadros = 0;
        qint64 logica = 0; // milliseconds between the start and the end of a frame
        double Logica() const { return double(logica) / std::max(1, quadros); }
    };
    struct Fase {
        QString nome;
        int modo = 0;
        bool raiox = false; // only the layers differ
        std::vector<Weak<DisplayNode>> esconder, filtros;
        qint64 Aquecer() const { return raiox ? 1200 : 2000; }
        qint64 Medir() const { return raiox ? 3000 : 4000; }
    };
    struct Resultado {
        QString nome;
        bool raiox = false;
        double fps = 0, logica = 0;
    };

    void OnEntrar();
    void OnSair();
    DisplayContainer* Raiz() const; // the client's; none while it doesn't show
    void Aplicar();
    void MostrarMedida(qint64 agora);
    void Posicionar();
    int LugarLivre(double largura) const;
    const DisplayNode* NoAbaixo(QPointF lugar) const;
    bool JanelaAberta(QPointF lugar) const;
    bool BotaoDoJogo(QPointF lugar) const;
    void PainelOnApertar() { FApertou = Clock::Now(); }
    void PalcoOnMover(PointerEvent& evento);
    void PainelOnSoltar();
    void PainelOnSair() { FApertou = -1; }
    static int ModoGuardado();
    void GuardarModo() const;

    // Desempenho_Bancada.cpp
    void RodarBancada();
    void AcrescentarRaioX(DisplayContainer& raiz);
    void ComecarFase(size_t fase);
    void AndarBancada(qint64 agora);
    void TerminarBancada();
    void Esconder();
    void Restaurar();
    void MostrarResultado();
    void MostrarTabela(const QString& texto);
    void TabelaOnTocar();

    // Desempenho_Relatos.cpp
    void AndarJanela(qint64 agora);
    void RelatarJanela(const DisplayContainer& raiz, qint64 duracao);
    void VigiarQueda(double fps, double quadro);
    QString Processadores(const QString& extra) const;
    QString Classes() const;
    QString Cache() const;
    static QString Memoria();

    Stage* FStage = nullptr;
    ClienteDoJogo* FCliente = nullptr;
    int FModo = 0;

    Ref<DisplayContainer> FPainel;
    Ref<TextField> FTexto;
    Medida FMedida; // since the line was last written
    qint64 FUltimaMedida = 0;
    qint64 FEntrada = 0; // the start of this frame
    bool FNoQuadro = false;
    qint64 FApertou = -1;

    Medida FJanela; // since the last report
    qint64 FJanelaDesde = -1, FJanelaPior = 0, FQuadroAnterior = -1;
    int FRelatos = 0, FPesados = 0;
    double FMelhorFps = 0;
    int FMinutosBaixos = 0, FQuedas = 0;

    std::vector<Fase> FFases;
    int FFase = -1; // none: no bench runs
    Medida FFaseMedida;
    qint64 FFaseDesde = 0;
    QList<Resultado> FBancada;
    std::vector<std::pair<Weak<DisplayNode>, bool>> FEscondidos; // with what was before
    std::vector<std::pair<Weak<DisplayNode>, FilterList>> FFiltrosGuardados;
    int FModoAntes = 0;
    double FRitmoAntes = 0;
    Ref<TextField> FTabela;
};
