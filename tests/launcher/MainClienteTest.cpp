/*
 * Plays the game client's part towards the launcher: which maps and hooks it is given after the
 * login, what it may ask through them, and what the player and the site are told when something
 * fails. A test enters, waits for the client's document to be on the stage, then acts through
 * Cliente, whose Pedidos the launcher answers and whose Falhas it watches. The reports about
 * failed textures come once a minute of the clock, so they need Passar.
 */
#include "Launcher.h"
#include "launcher/Recarga.h"

namespace {
using testing::ElementsAre;

struct MainClienteTest : Launcher {
    static constexpr Text Lista = u"7/resource_7.xml", Textura = u"[textura] ";
};

TEST_F(MainClienteTest, EntregaOsMapasAoCliente) {
    // Of the two entries for a.bin the last wins, whatever the order of the elements inside it.
    // Outro is passed over. Version and size of 00000FA2 are exchanged for the launcher's own,
    // which trocadas=1 counts, while 0000271B goes through unchanged.
    Conteudo(Lista, R"(<?xml version="1.0"?><lista><!-- --><Outro><key>x</key></Outro>
        <Data><key>Resources/a.bin</key><version>1</version><size>10</size></Data>
        <Data><size>20</size><version>2</version><key>Resources/a.bin</key></Data>
        <Data><key>Resources/Textures/Emblem/00000FA2.TexClient</key><version>2022042816</version><size>1</size></Data>
        <Data><key>Resources/Textures/Emblem/0000271B.TexClient</key><version>2025010101</version><size>2</size></Data>
        </lista>)");
    Iniciar();
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    EXPECT_EQ(Cliente.Versoes, (Textos{{u"Resources/a.bin"_s, u"2"_s},
                                       {u"Resources/Textures/Emblem/00000FA2.TexClient"_s, u"4961642538"_s},
                                       {u"Resources/Textures/Emblem/0000271B.TexClient"_s, u"2025010101"_s}}));
    EXPECT_EQ(Cliente.Tamanhos, (Textos{{u"Resources/a.bin"_s, u"20"_s},
                                        {u"Resources/Textures/Emblem/00000FA2.TexClient"_s, u"253955"_s},
                                        {u"Resources/Textures/Emblem/0000271B.TexClient"_s, u"2"_s}}));
    EXPECT_THAT(Cliente.Chamadas, ElementsAre(u"CoerceProperties"_s, u"CoerceResourceConfig"_s, u"LigarGanchos"_s));

    // The watch tells what changed, once a minute.
    EXPECT_TRUE(Espera([&] { return Relatos(Textura) == QStringList{u"trocadas=1"_s}; }));
    Passar(60'000);
    EXPECT_TRUE(Espera([&] { return Relatos(Textura).last() == u"falhas=0 ultima="_s; }));
    Passar(60'000);
    Cliente.Falhas = {3, u"0000271B"_s};
    Passar(60'000);
    EXPECT_TRUE(Espera([&] { return Relatos(Textura).last() == u"falhas=3 ultima=0000271B"_s; }));
    // These are trocadas, falhas=0 and falhas=3: the minute in which nothing changed sent no line.
    EXPECT_EQ(Relatos(Textura).size(), 3);
}

TEST_F(MainClienteTest, DizPorQueOJogoNaoAbriu) {
    Iniciar();
    struct {
        QByteArray Lista;
        QString FalhaEm, Mensagem;
    } const casos[] = {
        {"", {}, u"A lista de recursos veio quebrada (Premature end of document.)."_s},
        {"<r><Data></r>", {}, u"A lista de recursos veio quebrada (Opening and ending tag mismatch.)."_s},
        {"<r/>", u"Fabrica"_s, u"O cliente do jogo não abriu (não há)."_s},
        {"<r/>", u"CoerceResourceConfig"_s, u"Não foi possível preparar o cliente (não quero)."_s},
    };
    for (const auto& [lista, falhaEm, mensagem] : casos) {
        Conteudo(Lista, lista);
        Cliente.FalhaEm = falhaEm;
        Entrar();
        EXPECT_TRUE(Espera(mensagem)) << mensagem.toStdString();
        EXPECT_EQ(Cliente.Vivos, 0);
    }
    // Holds for one request: the next entry gets its list without this being taken back.
    Site->Web.Misbehave(u"conteudo/"_s, 404);
    Entrar();
    EXPECT_TRUE(Espera(u"Não foi possível baixar a lista de recursos (HTTP 404)."_s));

    Cliente.FalhaEm = u"LigarGanchos"_s; // the game works without them
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    EXPECT_TRUE(Espera([&] { return !Relatos(u"[app] "_s).isEmpty(); }));
    EXPECT_EQ(Relatos(u"[app] "_s),
              QStringList{u"o cliente veio sem os ganchos da recarga e da reconexão: não quero"_s});
}

// The client tells of it in the middle of a frame.
TEST_F(MainClienteTest, VoltaATelaQuandoOJogoNaoInicia) {
    Iniciar();
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    Cliente.Pedidos.NaoIniciou(u"faltou algo"_s);
    // It is still alive right after its own call, as destroying it there would pull it from under
    // the code that is running; that happens later, during Espera.
    EXPECT_EQ(Cliente.Vivos, 1);
    EXPECT_TRUE(Espera(u"O cliente do jogo não abriu (faltou algo)."_s));
    EXPECT_EQ(Cliente.Vivos, 0);
    EXPECT_FALSE(NoJogo());
    EXPECT_TRUE(Mostra(u"ana"_s));
}

TEST_F(MainClienteTest, OJogadorSaiParaATelaDeEntrada) {
    Iniciar();
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    const QString site = Site->Address(); // nobody else gets the session
    EXPECT_TRUE(Cliente.Pedidos.Sessao(site + u"emblema/imagem/1.png"_s).startsWith(u"sessao="_s));
    EXPECT_EQ(Cliente.Pedidos.Sessao(u"http://outro.example/emblema/imagem/1.png"_s), QString());
    Cliente.Pedidos.Sair();
    EXPECT_TRUE(Espera(u"ana"_s));
    EXPECT_FALSE(NoJogo());
}

TEST_F(MainClienteTest, AbreARecargaSobreOJogo) {
    Iniciar();
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    Cliente.Pedidos.AbrirRecarga();
    const int jogo = TheStage().IndexOf(Cliente.Documento);
    // From the document upwards there are three nodes: the game, the Recarga right above it, and
    // one more.
    ASSERT_EQ(TheStage().Count(), jogo + 3);
    EXPECT_TRUE(dynamic_cast<Recarga*>(TheStage().ChildAt(jogo + 1)));
}

// A line for the site has 290 characters at most, and is cut between its parts.
TEST_F(MainClienteTest, CortaRelatosLongos) {
    Iniciar();
    Entrar();
    Passar(1500);
    EXPECT_TRUE(Espera([&] { return Relatos().size() == 3; })); // of the start
    const auto relatar = [&](const QString& texto) {
        Site->Diagnostics.Lines.clear();
        // One failure more each time, since the watch is silent when nothing changed.
        Cliente.Falhas = {Cliente.Falhas.Falhas + 1, texto};
        Passar(60'000);
        EXPECT_TRUE(Espera([&] { return !Relatos().isEmpty() && Relatos().last().endsWith(texto.right(9)); }));
        return Relatos();
    };
    const QString parte(130, u'é'), comeco = u"[textura] falhas=%1 ultima="_s;
    // The start is 26 characters long: 26 + 130 + 2 + 130 = 288 fits in one line. With 11 more it
    // would be 299, so the next text is cut at its last "; " and the rest gets the tag again. An é
    // counts as one character.
    EXPECT_EQ(relatar(parte + u"; "_s + parte), QStringList{comeco.arg(1) + parte + u"; "_s + parte});
    EXPECT_EQ(relatar(parte + u"; "_s + parte + u"; a+b&c fim"_s),
              (QStringList{comeco.arg(2) + parte + u"; "_s + parte, u"[textura] a+b&c fim"_s}));
    // 3 lines at the start, 1 and 2 since: the numbers go on over a cleared list.
    EXPECT_EQ(Site->Diagnostics.Lines.last().Number, 6);
    EXPECT_EQ(Site->Diagnostics.Lines.last().Detail, u"app 0.1.18"_s);
}
} // namespace
