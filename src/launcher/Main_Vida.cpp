/*
 * Looks after a running game: its time in the background, the loss of its connection, the reload
 * and the system keys. AppOnFundo notes the time and the connection, AppOnFrente plans checks by
 * ConferirConexao, and a lost connection leads to RecarregarJogo. That removes the old client,
 * rebuilds the login screen and asks for the game page again with the session in FCookie.
 * FRecarregando keeps a second reload from starting meanwhile. FVelhos holds weak references to
 * what the old client had on the stage, so that ColetarVelho can later report what is still alive.
 */
#include "launcher/Main.h"

#include "Platform/Device.h"
#include "Platform/Sound.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Settings.h"
#include "launcher/Desempenho.h"
#include "launcher/Recarga.h"

namespace {
constexpr qint64 PRAZO_Sair = 2500; // between two presses of the back key; the notice shows as long
constexpr int PROFUNDIDADE = 40, CLASSES_NoResumo = 8;

using Contagem = QHash<QString, int>; // by class

// What still wants to hear of each frame.
void OuvintesDeQuadro(const DisplayNode& objeto, Contagem& contagem, int profundidade = 0) {
    // An object counts once, however many of the three events it listens to.
    if (objeto.HasListener(Frame::Enter) || objeto.HasListener(Frame::End) || objeto.HasListener(Frame::Start))
        ++contagem[ClassName(objeto).section(u':', -1)];
    const auto* caixa = dynamic_cast<const DisplayContainer*>(&objeto);
    // A node at depth 40 still visits its children, so the count reaches depth 41 and then stops.
    if (!caixa || profundidade > PROFUNDIDADE) return;
    for (const auto& filho : caixa->Children()) OuvintesDeQuadro(*filho, contagem, profundidade + 1);
}

QString ResumoDeContagem(const Contagem& contagem) {
    QList<std::pair<int, QString>> classes;
    // Negated so that an ascending sort puts the highest count first and equal counts in order of
    // name: A 3, B 5, C 3 gives "Bx5,Ax3,Cx3".
    for (const auto& [classe, vezes] : contagem.asKeyValueRange()) classes += {-vezes, classe};
    std::sort(classes.begin(), classes.end());
    QStringList resumo;
    for (const auto& [vezes, classe] : classes.first(std::min<qsizetype>(classes.size(), CLASSES_NoResumo)))
        resumo += u"%1x%2"_s.arg(classe).arg(-vezes);
    return resumo.join(u',');
}
} // namespace

// Background and foreground.

void Main::LigarServico() {
    // The outcome is reported at the first call only, while the service is started again at each
    // call.
    const bool primeira = !std::exchange(FServicoRelatado, true);
    if (!FServico.Disponivel()) {
        if (primeira) Relatar(u"[servico] sem a extensão: "_s + FServico.Erro());
        return;
    }
    if (!std::exchange(FNotificacoesPedidas, true)) FServico.PedirNotificacoes();
    const bool ligado = FServico.Iniciar(u"Kestor Dizoz"_s, u"O jogo continua conectado com o app minimizado."_s);
    if (primeira) Relatar(u"[servico] "_s + (ligado ? u"ligado"_s : u"não ligou: "_s + FServico.Erro()));
}

void Main::AppOnFundo() {
    Device::KeepAwake(false);
    FFundoDesde = Clock::Now();
    // Only a connection that was up on leaving is checked on return.
    FConectadoAoSair = FNoJogo && FCliente->Conexao() == ClienteDoJogo::Conectada;
}

void Main::AppOnFrente() {
    Device::KeepAwake(true);
    // Negative means that no AppOnFundo came before, so there is no absence to measure.
    if (FFundoDesde < 0) return;
    const qint64 fora = Clock::Now() - std::exchange(FFundoDesde, -1);
    if (FNoJogo) LigarServico();
    if (!FConectadoAoSair) return;
    // Tied to FConferencias, so that RecarregarJogo can cancel the second check when the first has
    // already started a reload.
    for (const qint64 espera : {1000, 4000}) // a connection takes its time to notice that it is lost
        Clock::After(espera, &FConferencias, [this, fora] { ConferirConexao(fora); });
}

void Main::ConferirConexao(qint64 fora) {
    // Asked again here, because the game may have ended or a reload begun during the wait.
    if (FNoJogo && !FRecarregando && FCliente->Conexao() == ClienteDoJogo::Caida)
        RecarregarJogo(u"fundo %1s"_s.arg(qRound64(double(fora) / 1000)));
}

// The reload: it always ends on a new login screen, whatever became of the old client.

void Main::RecarregarJogo(const QString& motivo) {
    if (!FNoJogo || FRecarregando) return;
    FRecarregando = true;
    FConferencias.EndTies();
    Relatar(u"[reconexao] "_s + motivo);
    // The native field may be writing into one of the client's text fields, so it closes while the
    // client still exists.
    FecharCampo();
    if (FRecarga) FRecarga->Fechar();
    DescarregarCliente();
    // Has to come before PedirJogo: Falhou does nothing while FNoJogo is true, and Estado needs
    // the new screen.
    VoltarATela();
    if (FCookie.isEmpty()) {
        FRecarregando = false;
        Ocupado(false);
        return Estado(u"A conexão caiu. Entre de novo."_s);
    }
    Estado(u"A conexão caiu. Reconectando…"_s);
    FTentativas = 8;
    PedirJogo(true);
}

void Main::VoltarATela() {
    FNoJogo = false;
    MontarTela();
    FUsuario->SetText(EntraSozinho() ? Settings::Current().User : UsuarioGuardado());
    ConsultarServidor();
}

void Main::DescarregarCliente() {
    if (!FCliente) return;
    Stage& palco = *GetStage();
    // Forgets the nodes of earlier reloads that have died since; the survivors stay listed.
    std::erase_if(FVelhos, [](const auto& velho) { return !velho.first; });
    // Listed before EncerrarCliente, which may take nodes off the stage.
    for (const auto& objeto : palco.Children())
        if (!EhDoApp(objeto)) FVelhos.emplace_back(objeto.Get(), ClassName(*objeto).section(u':', -1));
    EncerrarCliente();
    // Comes before the reset, so that FDesempenho is not left pointing at a destroyed client.
    FDesempenho->SetCliente(nullptr);
    FCliente.reset();
    for (const auto& [objeto, _] : FVelhos)
        if (objeto) objeto->RemoveFromParent();
    palco.SetFocus(nullptr);
    palco.SetQuality(Stage::High); // for the login screen, and with a pointer
    palco.SetCursor(Stage::Auto);
    palco.ShowCursor(true);
    Device::TrimMemory();
}

// Each step is taken whatever became of the one before.
void Main::EncerrarCliente() {
    Sound::StopAll();
    try {
        FCliente->DescartarNoApp(GetStage());
    } catch (...) {
        Relatar(u"[reconexao] o cliente não se descartou: "_s + CurrentError());
    }
    Guarded("Desconectar", [&] { FCliente->Desconectar(); });
}

// Tells the app's own nodes from the client's. A new kind of node that the app puts directly on
// the stage has to be added here, or DescarregarCliente removes it along with the client.
bool Main::EhDoApp(const DisplayNode* objeto) const {
    return objeto == this || objeto == FDesempenho->Painel() || objeto == FDesempenho->Tabela() || objeto == FAviso ||
           dynamic_cast<const Recarga*>(objeto) || dynamic_cast<const CampoNativo*>(objeto);
}

// Tells what of the old client is still there when the new one has run for a while.
void Main::ColetarVelho() {
    for (const qint64 espera : {2000, 6000}) Clock::After(espera, this, Device::TrimMemory);
    Clock::After(12'000, this, [this] {
        // Memory is trimmed once more just before measuring, after the passes at 2 s and 6 s.
        Device::TrimMemory();
        QStringList vivos;
        Contagem contagem;
        for (const auto& [objeto, nome] : FVelhos) {
            if (!objeto) continue;
            vivos += nome;
            OuvintesDeQuadro(*objeto.Get(), contagem);
        }
        const Device::Memory memoria = Device::MeasureMemory();
        Relatar(u"[reconexao] cliente novo aberto; velhos vivos=%1 (%2) mem=%3 priv=%4 quadro=%5"_s.arg(
            QString::number(vivos.size()), vivos.join(u','), Desempenho::Megabytes(memoria.InUse),
            Desempenho::Megabytes(memoria.Private), ResumoDeContagem(contagem)));
    });
}

void Main::CadaQuadro() {
    Stage& palco = *GetStage();
    DisplayNode* painel = FDesempenho->Painel();
    // The client may add nodes above the panel; adding the panel again moves it to the top. A
    // panel that is not on the stage is left off.
    if (painel->GetStage() && palco.ChildAt(palco.Count() - 1) != painel) palco.AddChild(painel);
}

// The phone's back key, and Escape, which closes the top-up before anything of the game.

void Main::TeclaDoSistema(KeyEvent& tecla) {
    if (quint32(tecla.KeyCode) == CONST_KEYCODE::KEY_ESCAPE && FRecarga && FRecarga->Aberta()) {
        // Keeps this Escape from reaching the game as well.
        tecla.StopNow();
        return FRecarga->Fechar();
    }
    if (tecla.KeyCode != Device::BackKey) return;
    tecla.PreventDefault();
    // One press undoes one thing: the open field first, then the top-up, and only then does it
    // count towards leaving.
    if (CampoAberto()) return FecharCampo();
    if (FRecarga && FRecarga->Aberta()) return FRecarga->Fechar();
    // With presses at 10,000 and 12,400 ms the gap is 2,400 and the app exits; at 12,500 the
    // second press counts as a new first one.
    if (Clock::Now() - FUltimoVoltar < PRAZO_Sair) {
        FServico.Parar();
        return Device::Exit();
    }
    FUltimoVoltar = Clock::Now();
    Avisar(u"Toque em voltar de novo para sair do jogo"_s);
}

void Main::Avisar(const QString& texto) {
    if (!FAviso) {
        FAviso = Create<TextField>();
        FAviso->SetTakesPointer(false);
        FAviso->SetAutoSize(TextField::FromLeft);
        FAviso->SetDefaultFormat({.Size = 22, .Color = Qt::white});
        FAviso->SetBackground(Qt::black);
    }
    FAviso->SetText(u"  %1  "_s.arg(texto));
    FAviso->Move((LARGURA - FAviso->Width()) / 2, ALTURA - 90);
    // Added again at each notice, which puts it above what the client has added since.
    GetStage()->AddChild(FAviso);
    Clock::After(PRAZO_Sair, this, [this] { FAviso->RemoveFromParent(); });
}

// Modo() serves as an index into Desempenho::MODOS, so each mode needs its entry at that position.
void Main::MedirAparelho() {
    Relatar(u"[aparelho] app=%1 %2 %3 modo=%4"_s.arg(VERSAO, FDesempenho->Aparelho(), Desempenho::MedirCpu(),
                                                     Desempenho::MODOS[FDesempenho->Modo()].nome));
}
