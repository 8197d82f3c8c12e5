#include "Foundation/Resources/TResourcesCore.h"
#include "Launcher.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Modules.h"
#include "Processors/Game/Windows/TUIWindow.h"
#include "Rows.h"

#include <QElapsedTimer>

namespace {
// The launcher with the game itself, and servers that go and come back.
struct ReconexaoTest : Launcher {
    ReconexaoTest() {
        EndSession(); // the game brings its own
        App = Create<Main>([](const Textos& parametros) {
            auto cliente = AbrirCliente(parametros);
            LoadLobbyModules(); // the content server has none, and no tables
            AddRow<TArticle>(1);
            return cliente;
        });
        TheStage().AddChild(App);
        SemConteudo();
    }
    // The game servers tell of nothing that would have to be in the tables.
    void SemConteudo() {
        Site->Game.Gate.Answers.Answer<TLoginToken>(
            CONST_NETWORK::PACKETID_CS_Login_GateServerTransmitToken,
            [](GamePlayer& jogador, const TLoginToken& login) { jogador.Login = login; });
    }
    // Time runs fast, but not in leaps, which no server could follow.
    bool Ate(const std::function<bool()>& ate) {
        const qint64 inicio = Clock::Now();
        QElapsedTimer relogio;
        relogio.start();
        return WaitUntil([&] {
            Clock::Advance(std::min<qint64>(inicio + 8 * relogio.elapsed() - Clock::Now(), 200));
            TheStage().RunFrame();
            return ate();
        });
    }
    bool Ate(const QString& texto) {
        return Ate([&] { return Mostra(texto); });
    }
    bool Jogando() {
        return Ate([&] {
            const auto& jogadores = Site->Game.Gate.Players();
            return !jogadores.empty() && jogadores[0]->Login.OperatorUserID == u"ana";
        });
    }
    // The servers go while he plays: he is told, and agrees to reload.
    void Cair() {
        ASSERT_TRUE(Jogando());
        // else the game would not have opened
        ASSERT_TRUE(Ate([] { return Session::Running() && !SResourcesCore->LoadingPrimary(); }));
        Porta = quint16(QUrl(Site->Address()).port());
        Site = nullptr;
        ASSERT_TRUE(Ate(u"Você foi desconectado...\nClique em Ok para recarregar a página."_s));
        Clock::Advance(TUIWindow::TIME_Read);
        Tocar(u"OK"_s);
        ASSERT_TRUE(Ate(u"A conexão caiu. Reconectando…"_s));
    }
    quint16 Porta = 0;
};

TEST_F(ReconexaoTest, VoltaAoJogoQuandoOsServidoresVoltam) {
    Entrar();
    Cair();
    AbrirSite(Porta);
    SemConteudo();
    ASSERT_TRUE(Jogando());
}

TEST_F(ReconexaoTest, NotaAQuedaSeguinteDepoisDeEntrarDeNovo) {
    Entrar();
    Cair();
    AbrirSite(Porta);
    SemConteudo();
    Site->Players.EndSessions();
    ASSERT_TRUE(Ate(u"A sessão guardada terminou. Entre de novo."_s));
    Entrar();
    Cair();
}
} // namespace
