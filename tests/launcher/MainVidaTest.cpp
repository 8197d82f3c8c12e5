/*
 * Checks how the launcher looks after a running game: it replaces a client whose connection
 * dropped in the background, gives up after nine failed attempts, asks for a new login when the
 * session has ended, answers the back key and drives the phone's service. The tests set the fake
 * client's state directly and raise Background and Foreground on the stage, while Passar moves
 * time so that limits can be met to the millisecond. What the launcher reports is read back by its
 * prefix through Relatos.
 */
#include "Launcher.h"

namespace {
using testing::ElementsAre;
using testing::HasSubstr;

// A phone whose system can keep the game connected.
struct Telefone : Device::Machine {
    explicit Telefone(QStringList& notas) : Notas(notas) {}
    void Exit() override { Notas += u"sair"_s; }
    bool HasExtension(const QString&) const override { return true; }
    std::shared_ptr<Device::Extension> OpenExtension(const QString&) override {
        struct Biblioteca : Device::Extension {
            explicit Biblioteca(QStringList& notas) : Notas(notas) {}
            Value Call(const QString& funcao, const Value::Items&) override {
                Notas += funcao;
                // The call is noted before it fails. A refusal must not keep the service from
                // starting, as LigaOServicoDoTelefone expects "iniciar" right after it.
                if (funcao == u"pedirNotificacoes") throw Failure(u"não pode"_s);
                return true;
            }
            QStringList& Notas;
        };
        // Fails a single time: the flag is cleared as it is read, so the next opening gets a
        // library.
        if (std::exchange(SemContexto, false)) return {};
        return std::make_shared<Biblioteca>(Notas);
    }
    QStringList& Notas;
    bool SemContexto = false;
};

struct MainVidaTest : Launcher {
    // The device in use may write into Notas, which is destroyed after this body.
    ~MainVidaTest() override { Device::Use(nullptr); }

    void EntrarNoJogo() {
        Iniciar();
        Entrar();
        EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    }
    void CadaQuadro() {}
    void Sair(qint64 milissegundos) {
        TheStage().Raise(App::Background);
        Passar(milissegundos);
        TheStage().Raise(App::Foreground);
    }
    bool Voltar() { return TheStage().KeyDown(Device::BackKey); } // false when it was taken care of
    // Waits for enough reports and then compares the whole list, so one too many or another order
    // fails as well.
    void Ate(const QString& marca, const QStringList& linhas) {
        EXPECT_TRUE(Espera([&] { return Relatos(marca).size() >= linhas.size(); }));
        EXPECT_EQ(Relatos(marca), linhas);
    }
    QStringList Notas;
};

TEST_F(MainVidaTest, RecarregaDepoisDeCairNoFundo) {
    EntrarNoJogo();
    Sair(60'000); // still connected
    Passar(5000);
    EXPECT_EQ(Cliente.Vivos, 1);

    const Ref<DisplayContainer> solto = Create<DisplayContainer>(); // the client has put it on the stage
    TheStage().AddChild(solto);
    solto->On<&MainVidaTest::CadaQuadro>(Frame::Enter, this);
    Cliente.Chamadas.clear();
    TheStage().Raise(App::Background);
    // The time away is rounded in the report: 89.6 seconds become "fundo 90s".
    Passar(89'600);
    Cliente.Conexao = ClienteDoJogo::Caida;
    TheStage().Raise(App::Foreground);
    // The reload comes exactly one second after the return: at 999 ms the old game is still there,
    // at 1000 ms it has gone.
    Passar(999);
    EXPECT_TRUE(NoJogo());
    Passar(1);
    EXPECT_FALSE(NoJogo());
    EXPECT_FALSE(solto->GetStage());
    EXPECT_EQ(Cliente.Vivos, 0);
    // The client discards itself first and is disconnected afterwards.
    EXPECT_THAT(Cliente.Chamadas, ElementsAre(u"DescartarNoApp"_s, u"Desconectar"_s));
    EXPECT_TRUE(Mostra(u"A conexão caiu. Reconectando…"_s));
    EXPECT_TRUE(Mostra(u"ana"_s));
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    Passar(3000); // the new client isn't connected yet: that is no drop
    EXPECT_TRUE(NoJogo());

    // This test still holds solto, which also keeps its frame listener. The report finds it among
    // the old nodes alive and as the one in quadro=DisplayContainerx1.
    Passar(9000);
    EXPECT_TRUE(Espera([&] { return Relatos(u"[reconexao] "_s).size() == 2; }));
    EXPECT_THAT(Relatos(u"[reconexao] "_s)[0].toStdString(), "fundo 90s");
    EXPECT_THAT(Relatos(u"[reconexao] "_s)[1].toStdString(),
                AllOf(HasSubstr("cliente novo aberto; velhos vivos=2 (DisplayContainer,DisplayContainer) mem="),
                      HasSubstr(" quadro=DisplayContainerx1")));
}

TEST_F(MainVidaTest, NaoRecarregaQuemNaoEstavaConectado) {
    EntrarNoJogo();
    // A reload takes a connection when the app is left and a drop on return. The first pair lacks
    // the former, the second the latter.
    for (const auto& [antes, depois] : {std::pair(ClienteDoJogo::Caida, ClienteDoJogo::Caida),
                                        {ClienteDoJogo::Conectada, ClienteDoJogo::Indefinida}}) { // kicked
        Cliente.Conexao = antes;
        TheStage().Raise(App::Background);
        Cliente.Conexao = depois;
        TheStage().Raise(App::Foreground);
        Passar(5000);
        EXPECT_EQ(Cliente.Vivos, 1);
    }
}

TEST_F(MainVidaTest, DesisteDepoisDeNoveTentativas) {
    EntrarNoJogo();
    int pedidos = 0;
    Site->Web.Post(u"jogar"_s, [&](const QHttpServerRequest&, const QString&) {
        ++pedidos;
        return WebAnswer{.Status = 502};
    });
    Cliente.FalhaEm = u"DescartarNoApp"_s; // it goes all the same
    Cliente.Pedidos.Recarregar();
    EXPECT_EQ(Cliente.Vivos, 1); // it is in the middle of something
    // Recarregar only asks for the reload, which happens in the next turn and not inside the
    // client's own call.
    Passar(0);
    EXPECT_EQ(Cliente.Vivos, 0);
    const qint64 inicio = Clock::Now();
    EXPECT_TRUE(Espera([&] {
        Passar(1);
        return Mostra(u"O servidor não abriu o jogo (HTTP 502)."_s);
    }));
    EXPECT_EQ(pedidos, 9);
    // Nine attempts have eight pauses between them, of 5 seconds each, so 40 seconds at least.
    EXPECT_GE(Clock::Now() - inicio, 8 * 5000);
    Ate(u"[reconexao] "_s, {u"aviso"_s, u"o cliente não se descartou: não quero"_s});
}

TEST_F(MainVidaTest, DizQueHaManutencaoAQuemEntraDeNovo) {
    EntrarNoJogo();
    // The reload can't use the stored session any more and has to lead to the login instead of
    // trying again.
    Site->Players.EndSessions();
    Cliente.Pedidos.Recarregar();
    EXPECT_TRUE(Espera(u"A sessão guardada terminou. Entre de novo."_s));
    Site->Login.Maintenance = true;
    Entrar();
    EXPECT_TRUE(Espera(u"O jogo está em manutenção. Tente de novo em instantes."_s));
}

TEST_F(MainVidaTest, VoltarFechaOQueEstaAberto) {
    Device::Use(std::make_unique<Telefone>(Notas));
    EntrarNoJogo();
    Passar(20'000);
    Notas.clear();
    Cliente.Pedidos.AbrirRecarga();
    // The first press closes the top-up window and is used up by that: it doesn't yet warn about
    // leaving.
    EXPECT_FALSE(Voltar());
    EXPECT_FALSE(Mostra(u"Recarga"_s));
    const QString aviso = u"  Toque em voltar de novo para sair do jogo  "_s;
    EXPECT_FALSE(Mostra(aviso));
    // The warning lasts less than 2500 ms. A press after that only warns again, so neither round
    // leaves the game.
    for (int vez = 0; vez < 2; ++vez) {
        EXPECT_FALSE(Voltar());
        EXPECT_TRUE(Mostra(aviso));
        Passar(2500);
        EXPECT_FALSE(Mostra(aviso));
    }
    Voltar();
    // One millisecond before the warning ends, a second press still counts. The service is stopped
    // before the app exits.
    Passar(2499);
    EXPECT_EQ(Notas, QStringList());
    Voltar();
    EXPECT_EQ(Notas, (QStringList{u"parar"_s, u"sair"_s}));
    EXPECT_TRUE(TheStage().KeyDown('A', 'a'));
}

TEST_F(MainVidaTest, LigaOServicoDoTelefone) {
    auto telefone = std::make_unique<Telefone>(Notas);
    telefone->SemContexto = true;
    Device::Use(std::move(telefone));
    EntrarNoJogo();
    Ate(u"[servico] "_s, {u"sem a extensão: sem contexto"_s});
    Sair(1000);
    Sair(1000);
    // The first opening has failed, so these notes come from the two pauses: permission is asked
    // for once, but the service is started each time.
    EXPECT_EQ(Notas, (QStringList{u"pedirNotificacoes"_s, u"iniciar"_s, u"iniciar"_s}));

    Device::Use(nullptr); // a device without it
    EntrarNoJogo();
    // The reports of both logins are still in the list, hence the first message again before the
    // new one.
    Ate(u"[servico] "_s, {u"sem a extensão: sem contexto"_s, u"sem a extensão: sem a biblioteca da extensão"_s});
}

// Nothing that opens an account goes into a report.
TEST_F(MainVidaTest, NaoContaSegredos) {
    EntrarNoJogo();
    Passar(1500);
    // Waits until the device has been described, since without any report the loop below would
    // check nothing.
    EXPECT_TRUE(Espera([&] { return Relatos(u"[aparelho] app=0.1.18 render=raster cpu="_s).size() == 1; }));
    for (const QString& linha : Relatos())
        for (const QString& segredo : {u"segredo"_s, Sessao()})
            EXPECT_FALSE(linha.contains(segredo)) << linha.toStdString();
}
} // namespace
