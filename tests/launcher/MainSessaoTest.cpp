/*
 * Follows the player from the login screen into the game. A typed password goes to the page
 * entrar, which answers with a session cookie; the session opens the page jogar, whose parameters
 * reach the client. The session is kept in the keychain together with its site, the name and the
 * site in the store, and the next Iniciar starts from both. The tests make the local site fail or
 * answer as they like, and check the text on the screen, what is kept, and Cliente.
 */
#include "Launcher.h"
#include "Platform/Store.h"
#include "Resources/Settings.h"

namespace {
struct MainSessaoTest : Launcher {
    // Reads the file itself and not the Store, to see what was written to the disk; empty when the
    // file can't be opened.
    QByteArray Guardado() {
        QFile arquivo(Pasta.filePath(u"dados/kestor-super-app.json"_s));
        return arquivo.open(QFile::ReadOnly) ? arquivo.readAll() : QByteArray();
    }
};

TEST_F(MainSessaoTest, EntraPelaPrimeiraVez) {
    Iniciar();
    EXPECT_TRUE(Mostra(u"A senha só viaja com conexão criptografada."_s));
    EXPECT_TRUE(Mostra(u"S1 - Quendar  ·  app 0.1.18"_s));
    EXPECT_TRUE(Mostra(u"consultando…"_s));
    EXPECT_TRUE(Espera(u"0 on-line"_s));

    TheStage().ClickAt(BOTAO);
    EXPECT_TRUE(Mostra(u"Digite o usuário e a senha."_s));
    Entrar();
    EXPECT_TRUE(Mostra(u"Entrando…"_s));
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    EXPECT_EQ(Cliente.Parametros[u"username"_s], u"ana"_s);
    EXPECT_EQ(Cliente.Parametros[u"cdnRoot"_s], Site->Address() + u"conteudo/"_s);
    EXPECT_FALSE(Mostra(u"S1 - Quendar  ·  app 0.1.18"_s));

    // The session is in the keychain only.
    const QString sessao = Sessao();
    EXPECT_FALSE(sessao.isEmpty());
    EXPECT_THAT(Guardado().toStdString(), testing::HasSubstr(R"("usuario":"ana")"));
    EXPECT_FALSE(Guardado().contains(sessao.toUtf8()));
}

TEST_F(MainSessaoTest, EntraSoComOTeclado) {
    constexpr int TAB = 9, ENTER_DoTecladoNumerico = 108;
    Iniciar();
    TheStage().KeyDown(TAB, TAB);
    Digitar(u"ana"_s, false);
    TheStage().KeyDown(TAB, TAB);
    Digitar(u"segredo+1"_s, false);
    Site->Web.Misbehave(u"entrar"_s, 400);
    // Enter on the number pad has another key code, 108, but the same character, 13.
    TheStage().KeyDown(ENTER_DoTecladoNumerico, 13);
    EXPECT_TRUE(Espera(u"Usuário ou senha incorretos."_s));
    Site->Web.Misbehave(u"entrar"_s, 0);
    TheStage().KeyDown(13, 13);
    TheStage().Type(u"segredo+1"_s); // in place of the wrong one
    TheStage().KeyDown(27);
    TheStage().KeyDown(13, 13);
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
}

TEST_F(MainSessaoTest, EntraSozinho) {
    // The destructor of Launcher loads the settings anew, so this doesn't reach other tests.
    Settings::Current().User = u"ana"_s;
    Iniciar();
    EXPECT_FALSE(Mostra(u"Entrando…"_s)); // without a password only the name stands there
    Settings::Current().Password = u"segredo+1"_s;
    Iniciar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
}

TEST_F(MainSessaoTest, VoltaComASessaoGuardada) {
    Iniciar();
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));

    Iniciar();
    EXPECT_TRUE(Espera(u"Entrando com a sessão guardada…"_s));
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));

    // The site forgets the session while the keychain still has it. The refusal must wipe it
    // there, and leave the name on the screen.
    Site->Players.EndSessions();
    Iniciar();
    EXPECT_TRUE(Espera(u"A sessão guardada terminou. Entre de novo."_s));
    EXPECT_TRUE(Mostra(u"ana"_s));
    EXPECT_EQ(Segredos->Guardados[u"cookie"_s], QString());
}

TEST_F(MainSessaoTest, SemLembrarASessaoDuraEstaVez) {
    Iniciar();
    // Put there after the start, so it isn't used to enter; a login that isn't to be remembered
    // must wipe it.
    Segredos->Guardados[u"cookie"_s] = u"velho"_s;
    TheStage().ClickAt(LEMBRAR);
    // The login itself works and just the game page fails, which leaves a session in memory for
    // the click below.
    Site->Web.Misbehave(u"jogar"_s, 404);
    Entrar();
    EXPECT_TRUE(Espera(u"O servidor não abriu o jogo (HTTP 404)."_s));
    EXPECT_EQ(Segredos->Guardados[u"cookie"_s], QString());
    TheStage().ClickAt(BOTAO); // the password has gone, the session has not
    EXPECT_TRUE(Mostra(u"Entrando com a sessão guardada…"_s));
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
}

TEST_F(MainSessaoTest, GuardaASessaoSoParaOSeuSite) {
    Iniciar();
    Entrar();
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    const QString sessao = Sessao();

    // Another server over the same content, but with an address of its own: neither the session
    // nor the name may show up there.
    DevServer outro(Pasta.filePath(u"conteudo"_s));
    Settings::Current().Site = outro.Address();
    Iniciar();
    EXPECT_TRUE(Espera(u"0 on-line"_s));
    EXPECT_TRUE(Mostra(u"A senha só viaja com conexão criptografada."_s)); // it waits for the player
    EXPECT_FALSE(Mostra(u"ana"_s));

    // The keychain has refused the session of this one.
    Store::Named(u"kestor-super-app"_s).Set(u"site"_s, outro.Address().chopped(1));
    Store::Named(u"kestor-super-app"_s).Flush();
    Iniciar();
    EXPECT_TRUE(Mostra(u"ana"_s));
    EXPECT_TRUE(Espera(u"0 on-line"_s));
    EXPECT_TRUE(Mostra(u"A senha só viaja com conexão criptografada."_s));

    Settings::Current().Site = Site->Address();
    Store::Named(u"kestor-super-app"_s).Set(u"site"_s, Site->Address().chopped(1));
    Store::Named(u"kestor-super-app"_s).Flush();
    // The first round has the site and the session in the entry, the second the bare session. In
    // both the store names the right site, and both enter.
    for (const QString& segredo : {Segredos->Guardados[u"cookie"_s], sessao}) { // it once stood there alone
        Segredos->Guardados[u"cookie"_s] = segredo;
        Iniciar();
        EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    }

    // Earlier versions kept no site, and the session in clear.
    Store& guardados = Store::Named(u"kestor-super-app"_s);
    guardados.Clear();
    guardados.Set(u"usuario"_s, u"ana"_s);
    // With no site beside it nothing tells whose session this is, so it isn't used; the launcher
    // also takes it out of the file.
    guardados.Set(u"cookie"_s, sessao);
    guardados.Flush();
    Iniciar();
    EXPECT_TRUE(Espera(u"1 on-line"_s));
    EXPECT_TRUE(Mostra(u"A senha só viaja com conexão criptografada."_s));
    EXPECT_FALSE(Guardado().contains("cookie"));
}

TEST_F(MainSessaoTest, DizPorQueNaoEntrou) {
    Iniciar();
    struct {
        QString Pagina;
        // An HTTP status, or Silence for no answer at all. 302 from entrar means an accepted
        // login, but here it brings no cookie.
        qint32 Falha;
        QString Mensagem;
    } const casos[] = {
        {u"entrar"_s, 400, u"Usuário ou senha incorretos."_s},
        {u"entrar"_s, 429, u"Muitas tentativas. Espere alguns minutos e tente de novo."_s},
        {u"entrar"_s, 200, u"Não foi possível entrar (HTTP 200)."_s},
        {u"entrar"_s, 500, u"Não foi possível entrar (HTTP 500)."_s},
        {u"entrar"_s, 302, u"O servidor aceitou o login, mas a sessão não chegou ao app. (sem cookie)"_s},
        {u"entrar"_s, WebServer::Silence, u"Não foi possível entrar (sem conexão com o site)."_s},
        {u"jogar"_s, 401, u"A sessão terminou. Entre de novo."_s},
        {u"jogar"_s, 503, u"O jogo está em manutenção. Tente de novo em instantes."_s},
        {u"jogar"_s, 500, u"O servidor não abriu o jogo (HTTP 500)."_s},
        {u"jogar"_s, WebServer::Silence, u"Sem conexão com o servidor. Toque em Entrar, ou feche e abra o jogo."_s},
    };
    for (const auto& [pagina, falha, mensagem] : casos) {
        Site->Web.Misbehave(pagina, falha);
        Entrar();
        if (falha == WebServer::Silence) { // once it is this page that it waits for
            EXPECT_TRUE(Espera(pagina == u"entrar"_s ? u"Entrando…"_s : u"Abrindo o servidor…"_s));
            // 15 s without an answer end the request. Passed too early they would hit entrar, and
            // the message for jogar would not come.
            Passar(15'000);
        }
        EXPECT_TRUE(Espera(mensagem)) << mensagem.toStdString();
        Site->Web.Misbehave(pagina, 0); // a request that was given up may not have got there
    }
    EXPECT_TRUE(Mostra(u"ana"_s));
    Entrar(); // the screen is free again
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
}

TEST_F(MainSessaoTest, AchaOCookieEntreOutros) {
    // The comma in the date of Expires doesn't end a cookie. nova_sessao is another name, and an
    // empty sessao counts as none, even with a full one after it. The value starts after the first
    // =, so a=b stays whole.
    struct {
        QByteArray Cabecalho;
        QString Cookie;
    } const casos[] = {
        {"idioma=pt; Expires=Wed, 01 Jan 2099 00:00:00 GMT, sessao=abc; Path=/, b=1", u"abc"_s},
        {"nova_sessao=x, sessao=; Path=/, sessao=abc", {}},
        {"sessao=a=b", u"a=b"_s},
    };
    for (const auto& [cabecalho, cookie] : casos) {
        Site->Web.Post(u"entrar"_s, [cabecalho = cabecalho](const QHttpServerRequest&, const QString&) {
            return WebAnswer{.Status = 302, .Headers = {{"Set-Cookie", cabecalho}}};
        });
        Segredos->Guardados.clear();
        Iniciar();
        Entrar();
        // The site doesn't know these made-up sessions, so a cookie that was found shows by being
        // refused at jogar.
        EXPECT_TRUE(Espera(cookie.isEmpty()
                               ? u"O servidor aceitou o login, mas a sessão não chegou ao app. (sem cookie)"_s
                               : u"A sessão terminou. Entre de novo."_s));
        EXPECT_EQ(Sessao(), cookie);
    }
}

TEST_F(MainSessaoTest, LeOsParametrosDaPagina) {
    QByteArray valor;
    Site->Web.Post(u"jogar"_s, [&](const QHttpServerRequest&, const QString&) {
        // The first tag has the wrong name, so its token must not be read; in the second a line
        // break stands before value. valor is captured by reference and changes from case to case.
        return WebAnswer{.Body =
                             "<p name=\"outro\" value=\"token=x\"><p name=\"parametros\"\n value=\"" + valor + "\">"};
    });
    Iniciar();
    // No token at all, a token without cdnRoot, and an empty token beside a cdnRoot are each too
    // little to enter with.
    for (const QByteArray semDados : {"", "token=t", "token=&amp;cdnRoot=/c/"}) {
        valor = semDados;
        Entrar();
        EXPECT_TRUE(Espera(u"A página do jogo veio sem os dados de entrada."_s)) << valor.toStdString();
        TheStage().ClickAt(BOTAO);
        EXPECT_TRUE(Mostra(u"Entrando com a sessão guardada…"_s));
        EXPECT_TRUE(Espera(u"A página do jogo veio sem os dados de entrada."_s));
    }
    // Entities are resolved first and just once, then the text is split at & and at the first =,
    // and percent-decoded. So a%20b=c+d%26e gives "a b" with "c d&e", and &amp;lt;=5 gives the
    // name "lt;". =x has no name and y no =, so both are dropped. Of the two v the last wins, with
    // 2=3.
    valor = "token=t&amp;cdnRoot=" + Site->Address().toUtf8() +
            "conteudo/&amp;version=7&amp;a%20b=c+d%26e&amp;=x&amp;y&amp;q=&quot;&lt;&amp;lt;=5&amp;v=1&amp;v=2=3";
    TheStage().ClickAt(BOTAO);
    EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    EXPECT_EQ(Cliente.Parametros, (Textos{{u"token"_s, u"t"_s},
                                          {u"cdnRoot"_s, Site->Address() + u"conteudo/"_s},
                                          {u"version"_s, u"7"_s},
                                          {u"a b"_s, u"c d&e"_s},
                                          {u"q"_s, u"\"<"_s},
                                          {u"lt;"_s, u"5"_s},
                                          {u"v"_s, u"2=3"_s}}));
}

TEST_F(MainSessaoTest, MostraComoEstaOServidor) {
    // 12.7 is cut, not rounded. Without a number the server counts as closed, even if jogo says
    // aberto.
    struct {
        QByteArray Resposta;
        QString Texto;
    } const casos[] = {
        {R"({"jogo":"aberto","online":12.7})", u"12 on-line"_s},
        {R"({"jogo":"manutencao","online":3})", u"em manutenção"_s},
        {R"({"jogo":"aberto","online":null})", u"em manutenção"_s},
    };
    QByteArray resposta;
    Site->Web.Get(u"api/status"_s,
                  [&](const QHttpServerRequest&, const QString&) { return WebAnswer{.Body = resposta}; });
    for (const auto& caso : casos) {
        resposta = caso.Resposta;
        Iniciar();
        EXPECT_TRUE(Espera(caso.Texto)) << caso.Resposta.toStdString();
    }
    resposta = "<html>";
    Iniciar();
    EXPECT_TRUE(Espera([&] { return !Mostra(u"consultando…"_s); }));
    Settings::Current().Site = u"https://127.0.0.1:1/"_s;
    Iniciar();
    EXPECT_TRUE(Espera(u"sem conexão"_s));
    // No restart here: trying to enter asks for the status again, even with a wrong password.
    Settings::Current().Site = Site->Address(); // it has come back
    resposta = casos[0].Resposta;
    Entrar(u"ana"_s, u"errada"_s);
    EXPECT_TRUE(Espera(casos[0].Texto));
}

TEST_F(MainSessaoTest, LevaAoCadastroNoNavegador) {
    struct Navegador : Device::Machine {
        explicit Navegador(QStringList& paginas) : Paginas(paginas) {}
        bool OpenInBrowser(const QUrl& endereco) override {
            Paginas += endereco.toString();
            // The first page opens, the second doesn't and has to be shown as text. A third click,
            // during the login, must not get here.
            return Paginas.size() == 1; // then there is none any more
        }
        QStringList& Paginas;
    };
    QStringList paginas;
    Device::Use(std::make_unique<Navegador>(paginas));
    Iniciar();
    TheStage().ClickAt(CRIAR);
    const QString pagina = Site->Address() + u"criar"_s, aviso = u"Crie a sua conta no navegador:\n"_s + pagina;
    EXPECT_FALSE(Mostra(aviso));
    TheStage().ClickAt(CRIAR);
    EXPECT_TRUE(Mostra(aviso));
    Entrar();
    TheStage().ClickAt(CRIAR); // busy
    Device::Use(nullptr);
    EXPECT_EQ(paginas, QStringList(2, pagina));
}

// The password goes nowhere without encryption, except on this machine.
TEST_F(MainSessaoTest, RecusaUmSiteSemHttps) {
    Settings::Current().Site = u"http://exemplo.invalid/"_s;
    Iniciar();
    Entrar();
    // Mostra without Espera: the refusal stands there at once, with no answer to wait for.
    EXPECT_TRUE(Mostra(u"Pedido recusado pelo app: o endereço do site não usa HTTPS"_s));
}
} // namespace
