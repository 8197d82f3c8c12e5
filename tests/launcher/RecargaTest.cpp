/*
 * Goes through the top-up window against the test site: picking a package, accepting the terms,
 * paying by Pix, being credited, and the ways in which this can fail. The fixture logs in first,
 * because the window is opened by a request of the running client. Site->TopUp holds the orders
 * and can pay them or close the shop, while Site->Web spoils single answers. The tests use Mostra
 * for what has to be there at once and Espera for what needs the site's answer.
 */
#include "launcher/Recarga.h"
#include "Launcher.h"

namespace {
struct RecargaTest : Launcher {
    RecargaTest() {
        Iniciar();
        Entrar();
        EXPECT_TRUE(Espera([&] { return NoJogo(); }));
    }
    // The window opens before the site has answered, so the packages have to be waited for after
    // this.
    void Abrir() {
        Cliente.Pedidos.AbrirRecarga();
        EXPECT_TRUE(Mostra(u"Carregando…"_s));
    }
    // Fits only while the terms are still to be accepted. Without the mark, the button leaves the
    // player where he is.
    void AceitarEComprar(const QString& pacote) {
        Tocar(pacote);
        Tocar(u"Aceitar e comprar"_s); // not yet
        EXPECT_TRUE(Mostra(u"Antes da sua primeira recarga"_s));
        Tocar(Aceite);
        Tocar(u"Aceitar e comprar"_s);
        EXPECT_TRUE(Mostra(u"Gerando o Pix…"_s));
    }
    // Replaces the site's own answer with a fixed one. The body is captured by value, as the
    // handler is still called after this method has returned.
    void EstadoDoSite(const QByteArray& estado) {
        Site->Web.Get(u"recarga/estado"_s,
                      [estado](const QHttpServerRequest&, const QString&) { return WebAnswer{.Body = estado}; });
    }
    static constexpr Text Aceite = u"Li e aceito os Termos de Uso e de Compra.";
};

TEST_F(RecargaTest, SegueOPedidoAteOFim) {
    Abrir();
    EXPECT_TRUE(Espera(u"R$ 49,90"_s));
    AceitarEComprar(u"Saco"_s);
    EXPECT_TRUE(Espera(u"Pedido #1 — R$ 49,90 por 1.100 de ouro"_s));
    EXPECT_EQ(Site->TopUp.Orders()[0].Method, u"mercadopago"_s);
    Tocar(u"Copiar código"_s);
    EXPECT_EQ(Device::CopiedText(), u"PIX-DE-TESTE-000001"_s);
    EXPECT_TRUE(Mostra(u"Copiado!"_s));
    Passar(1500);
    EXPECT_TRUE(Mostra(u"Copiar código"_s));

    // It is found again, also from the packages.
    Tocar(u"×"_s);
    EXPECT_FALSE(Mostra(u"Recarga"_s));
    Abrir();
    EXPECT_TRUE(Espera(u"Copiar código"_s));
    Tocar(u"Outro pacote"_s);
    EXPECT_TRUE(Espera(u"Você tem o pedido #1 de R$ 49,90 aguardando pagamento."_s));
    Tocar(u"Ver o Pix"_s);
    EXPECT_TRUE(Espera(u"Copiar código"_s));

    // The payment is made at the site alone. The open window finds out by itself within the next
    // seconds.
    Site->TopUp.Pay(1);
    Passar(4000);
    EXPECT_TRUE(Espera(u"+1.100 de ouro"_s));
    EXPECT_TRUE(Espera(u"faltam 900 para o VIP 6"_s));
    Tocar(u"Recarregar de novo"_s);
    EXPECT_TRUE(Espera(u"Saco"_s));

    // The terms are asked for once.
    Tocar(u"Bolsa"_s);
    EXPECT_TRUE(Espera(u"Pedido #2 — R$ 25,00 por 525 de ouro"_s));
    Tocar(u"Cancelar pedido"_s);
    EXPECT_TRUE(Espera(u"Saco"_s));
    EXPECT_EQ(Site->TopUp.Orders()[1].Status, u"cancelado"_s);
}

TEST_F(RecargaTest, CreditaNaHoraNoBeta) {
    Site->TopUp.Free = true;
    Abrir();
    EXPECT_TRUE(Espera(u"Grátis no beta"_s));
    // Without a price there are neither terms nor a code: the touch on the package is enough to be
    // credited.
    Tocar(u"Bolsinha"_s);
    EXPECT_TRUE(Mostra(u"Creditando…"_s));
    EXPECT_TRUE(Espera(u"+100 de ouro"_s));
    Tocar(u"Voltar ao jogo"_s);
    EXPECT_FALSE(Mostra(u"Recarga"_s));

    Site->TopUp.ClosedBecause = u"Volte amanhã."_s;
    Abrir();
    EXPECT_TRUE(Espera(u"Volte amanhã."_s));
    Tocar(u"Bolsinha"_s);
    EXPECT_TRUE(Mostra(u"Volte amanhã."_s));
    // The one order is that of the first visit. Touching a package of a closed shop opens none.
    EXPECT_EQ(Site->TopUp.Orders().size(), 1);
}

TEST_F(RecargaTest, DizPorQueNaoVendeu) {
    struct {
        qint32 Falha;
        QString Mensagem;
    } const estados[] = {{401, u"Sua sessão terminou. Feche o app e entre de novo para recarregar."_s},
                         {404, u"A recarga não está disponível neste servidor."_s}};
    for (const auto& [falha, mensagem] : estados) {
        // One answer is spoiled at a time: the opening after this loop gets its packages again.
        Site->Web.Misbehave(u"recarga/estado"_s, falha);
        Abrir();
        EXPECT_TRUE(Espera(mensagem));
    }
    Abrir();
    EXPECT_TRUE(Espera(u"Bolsa"_s));
    // With 428 the site refuses the order, and the window goes back to the terms with the mark
    // cleared.
    Site->Web.Misbehave(u"recarga/pedidos"_s, 428);
    AceitarEComprar(u"Bolsa"_s);
    EXPECT_TRUE(Espera(Aceite));
    Tocar(u"Aceitar e comprar"_s); // the mark is gone
    EXPECT_TRUE(Mostra(Aceite));
    Tocar(u"Voltar"_s);
    Site->Web.Misbehave(u"recarga/pedidos"_s, 500);
    AceitarEComprar(u"Bolsa"_s);
    EXPECT_TRUE(Espera(u"Não foi possível abrir o pedido."_s));
    // The window has already loaded its packages when the shop closes, so it is the order that
    // gets refused.
    Site->TopUp.ClosedBecause = u"Volte amanhã."_s;
    AceitarEComprar(u"Bolsa"_s);
    EXPECT_TRUE(Espera(u"Volte amanhã."_s)); // the site's own words
}

TEST_F(RecargaTest, UmaRespostaCortadaNaoAbreOutroPedido) {
    Abrir();
    EXPECT_TRUE(Espera(u"Bolsa"_s));
    // The site has taken the order, but half of its answer is lost. Touching the package again
    // must lead to the same order #1 and not to a second one.
    Site->Web.Misbehave(u"recarga/pedidos"_s, WebServer::HalfABody);
    AceitarEComprar(u"Bolsa"_s);
    EXPECT_TRUE(Espera(u"Sem conexão com o servidor. Tente de novo."_s));
    Tocar(u"Bolsa"_s);
    EXPECT_TRUE(Espera(u"Pedido #1 — R$ 25,00 por 525 de ouro"_s));
    EXPECT_EQ(Site->TopUp.Orders().size(), 1);
}

TEST_F(RecargaTest, MostraOndeEstaoOsTermosSemNavegador) {
    // When no browser can be opened, the window shows the address of the terms itself.
    struct SemNavegador : Device::Machine {
        bool OpenInBrowser(const QUrl&) override { return false; }
    };
    Device::Use(std::make_unique<SemNavegador>());
    Abrir();
    EXPECT_TRUE(Espera(u"Bolsa"_s));
    Tocar(u"Bolsa"_s);
    Tocar(u"Ler os Termos de Uso e de Compra completos"_s);
    EXPECT_TRUE(Mostra(Site->Address() + u"termos"_s));
    Device::Use(nullptr);
}

// What was asked in one visit doesn't show in the next.
TEST_F(RecargaTest, EsqueceOQuePediuAntesDeFechar) {
    Site->TopUp.Free = true;
    Abrir();
    EXPECT_TRUE(Espera(u"Bolsa"_s));
    TheStage().ClickAt({1000, 580}); // inside the panel
    EXPECT_TRUE(Mostra(u"Bolsa"_s));
    Tocar(u"Bolsa"_s);
    // This point lies outside the panel, and a touch there closes the window while the order is
    // still under way.
    TheStage().ClickAt({100, 300});
    EXPECT_FALSE(Mostra(u"Recarga"_s));
    // The second visit never gets its own answer. If the order of the first one still reached the
    // window, "Carregando…" would go, so it is watched for 100 ms after the site has the order.
    Site->Web.Misbehave(u"recarga/estado"_s, WebServer::Silence);
    Abrir();
    EXPECT_TRUE(Espera([&] { return Site->TopUp.Orders().size() == 1; }));
    EXPECT_FALSE(WaitUntil([&] { return !Mostra(u"Carregando…"_s); }, 100));
}

TEST_F(RecargaTest, EscreveValores) {
    // Odd values must not stop the window: a balance that isn't a number shows as 0, a missing VIP
    // level as 0, and 12.9 of gold as 12. Gold gets a dot at the thousands, as in 1.000, but
    // prices don't, as in R$ 1234,50.
    EstadoDoSite(R"({"saldo":{"ouro":"muito"},"ativo":true,"pacotes":[
        {"id":1,"ouro":12.9,"reais":0},{"id":2,"ouro":950,"bonus":1000000,"reais":12.5},{"id":3,"ouro":1000,"reais":1234.5}],
        "termos":{"versao":0,"aceito":false}})");
    Abrir();
    EXPECT_TRUE(Espera(u"12 de ouro"_s));
    for (const QString& texto : {u"0"_s, u"VIP 0"_s, u"R$ 0,00"_s, u"950 de ouro"_s, u"+ 1.000.000 de bônus"_s,
                                 u"R$ 12,50"_s, u"1.000 de ouro"_s, u"R$ 1234,50"_s})
        EXPECT_TRUE(Mostra(texto)) << texto.toStdString();
    Tocar(u"950 de ouro"_s);
    EXPECT_TRUE(Mostra(u"Gerando o Pix…"_s)); // there are no terms to accept
}
} // namespace
