/*
 * Drives the performance panel with a fake client and a clock moved by hand. Rodar advances the
 * clock by one frame length and runs that frame, so the measured rates are exact: 40 ms give 25
 * FPS. Reports arrive through Relatar in Relatos, and Com picks them by tag. Time adds up within a
 * test, so one more Rodar shifts the checks after it.
 */
#include "launcher/Desempenho.h"

#include "Launcher.h"
#include "Platform/Store.h"

namespace {
using testing::HasSubstr;
using testing::StartsWith;

struct DesempenhoTest : Game {
    DesempenhoTest() {
        Store::UseFolder(Pasta.path());
        Iniciar();
    }
    ~DesempenhoTest() override {
        Painel->Discard();
        TheStage().SetQuality(Stage::High);
    }

    // Also stands for a restart: the new panel takes its mode from the store, and has no client
    // until AbrirJogo sets one.
    void Iniciar() {
        if (Painel) Painel->Discard();
        Painel = Create<Desempenho>(TheStage());
        Painel->Relatar = [this](const QString& texto) { Relatos += texto; };
        TheStage().AddChild(Painel->Painel());
    }
    void AbrirJogo() {
        Notas.Raiz = Create<DisplayContainer>();
        TheStage().AddChildAt(Notas.Raiz, 0);
        Painel->SetCliente(Cliente.get());
    }
    // Frames of this length.
    void Rodar(qint64 milissegundos, qint64 quadro = 40) {
        for (qint64 agora = 0; agora < milissegundos; agora += quadro) {
            Clock::Advance(quadro);
            TheStage().RunFrame();
        }
    }
    QString Linha() { return dynamic_cast<TextField&>(*Painel->Painel()->ChildAt(0)).Text(); }
    QString Tabela() { return dynamic_cast<TextField&>(*Painel->Tabela()).Text(); }
    QStringList Com(const QString& marca) { return Relatos.filter(marca); }

    static constexpr QPointF LINHA{625, 10};
    QTemporaryDir Pasta;
    Anotacoes Notas;
    // Declared after Notas, because the client keeps a reference to it and still writes there in
    // its destructor.
    std::unique_ptr<ClienteDoJogo> Cliente = FazerCliente(Notas);
    Ref<Desempenho> Painel;
    QStringList Relatos;
};

TEST_F(DesempenhoTest, DaLugarAosBotoesDoJogo) {
    AbrirJogo();
    const DisplayNode* linha = Painel->Painel();
    Rodar(1000);
    const double meio = linha->X();
    const auto botao = Create<DisplayContainer>();
    botao->Graphics().BeginFill(Qt::red, 1);
    botao->Graphics().DrawRect(600, 0, 60, 60);
    botao->SetButtonMode(true);
    Notas.Raiz->AddChild(botao);
    Rodar(1000);
    EXPECT_LE(linha->BoundsIn(&TheStage()).right(), 600);
    const double livre = linha->X();
    const auto sombra = Create<DisplayContainer>(); // of a window: the line stays, and takes no clicks
    sombra->Graphics().BeginFill(Qt::black, 0.5);
    sombra->Graphics().DrawRect(0, 0, 1250, 650);
    Notas.Raiz->AddChild(sombra);
    // Escurece() of the fake client now answers true for this node, so it isn't taken for
    // something to make room for.
    Notas.Sombra = sombra;
    Rodar(1000);
    EXPECT_EQ(linha->X(), livre);
    const int modo = Painel->Modo();
    TheStage().ClickAt(linha->BoundsIn(&TheStage()).center());
    EXPECT_EQ(Painel->Modo(), modo);
    Notas.Sombra = nullptr;
    TheStage().AddChild(sombra); // the launcher's own, above the game
    Rodar(1000);
    EXPECT_EQ(linha->X(), livre);
    sombra->RemoveFromParent();
    // Both rectangles together cover x 100 to 660, so the line goes back to where it first was.
    botao->Graphics().DrawRect(100, 0, 500, 60); // no room there
    Rodar(1000);
    EXPECT_EQ(linha->X(), meio);
}

TEST_F(DesempenhoTest, TrocaOModoNumToque) {
    AbrirJogo();
    EXPECT_EQ(Painel->Modo(), 1);
    Rodar(1000);
    EXPECT_THAT(Linha().toStdString(), StartsWith("25 FPS  ·  lógica 0.0 ms  ·  "));
    TheStage().ClickAt(LINHA);
    EXPECT_EQ(Linha(), u"Baixa…"_s);
    Rodar(40);
    EXPECT_EQ(TheStage().Quality(), Stage::Low);
    const auto botao = Create<DisplayContainer>(); // of the game, below the line
    botao->Graphics().BeginFill(Qt::red, 1);
    botao->Graphics().DrawRect(600, 0, 60, 60);
    botao->SetButtonMode(true);
    Notas.Raiz->AddChild(botao);
    // No frame has run since the button came, so the line is still there, but the click belongs to
    // the game and the mode stays 2.
    TheStage().ClickAt(LINHA + QPointF(1, 0));
    EXPECT_EQ(Painel->Modo(), 2);
    botao->RemoveFromParent();
    TheStage().ClickAt(LINHA);
    Rodar(40);
    EXPECT_TRUE(Notas.Raiz->CachedAsPicture());
    TheStage().PointerDown(LINHA); // the pointer leaves: nothing happens
    TheStage().PointerMove({625, 300});
    TheStage().PointerUp({625, 300});
    Iniciar();
    EXPECT_EQ(Painel->Modo(), 3);
    for (const int vez : {4, 0}) {
        TheStage().ClickAt(LINHA);
        EXPECT_EQ(Painel->Modo(), vez);
    }
    AbrirJogo();
    Rodar(40);
    EXPECT_FALSE(Notas.Raiz->CachedAsPicture());
    // The modes run from 0 to 4, so a stored 5 counts for nothing and 0 is taken.
    Store::Named(u"kestor-super-desenho-2"_s).Set(u"modo"_s, 5);
    Iniciar();
    EXPECT_EQ(Painel->Modo(), 0);
}

TEST_F(DesempenhoTest, ComecaNoModoDoAparelho) {
    struct Tela : Device::Machine {
        QString Rendering() const override { return u"direct"_s; }
    };
    // No mode has been picked by touch here, so the device decides: direct rendering starts with
    // 4, where TrocaOModoNumToque starts with 1.
    Device::Use(std::make_unique<Tela>());
    Iniciar();
    Device::Use(nullptr);
    EXPECT_EQ(Painel->Modo(), 4);
}

TEST_F(DesempenhoTest, MedeComABancada) {
    AbrirJogo();
    const Ref<DisplayContainer> camadas[] = {Create<DisplayContainer>(), Create<DisplayContainer>()};
    for (const auto& camada : camadas) {
        for (int i = 0; i < 3; ++i) camada->AddChild(Create<TextField>());
        Notas.Raiz->AddChild(camada);
    }
    const FilterList filtros = {Create<BlurFilter>(4, 4)};
    camadas[0]->SetFilters(filtros);

    TheStage().PointerMove(LINHA);
    TheStage().PointerDown(LINHA);
    // 23 frames with the pointer held down start the measuring; a plain click would only change
    // the mode.
    Rodar(920);
    EXPECT_EQ(Tabela(), u"Medindo… (não toque na tela)"_s);
    TheStage().PointerUp(LINHA);
    EXPECT_EQ(TheStage().FrameRate(), 60);
    EXPECT_EQ(Com(u"[camadas] "_s).size(), 1);
    TheStage().ClickAt({625, 70});
    EXPECT_TRUE(Painel->Tabela()->GetStage());

    // Five modes of 6040 ms make 30200, the base of the layer check 4240 more, and the last 100 ms
    // reach into the first layer's turn.
    Rodar(5 * 6040 + 4240 + 100);
    EXPECT_FALSE(camadas[0]->Visible());
    camadas[0]->SetVisible(true); // the game shows it again
    Rodar(40);
    EXPECT_FALSE(camadas[0]->Visible());
    // Both layers have had their turn after this; now the game runs without filters, and the next
    // turn hides it whole.
    Rodar(2 * 4240);
    EXPECT_TRUE(camadas[0]->Visible());
    EXPECT_TRUE(camadas[0]->Filters().isEmpty());
    Rodar(4240);
    EXPECT_FALSE(Notas.Raiz->Visible());
    Rodar(4240);

    EXPECT_TRUE(Notas.Raiz->Visible());
    EXPECT_EQ(camadas[0]->Filters(), filtros);
    EXPECT_EQ(TheStage().FrameRate(), 30);
    EXPECT_EQ(Painel->Modo(), 1);
    EXPECT_THAT(Tabela().toStdString(), HasSubstr("\nMédia:  25.0 FPS,  lógica 0.0 ms\n"));
    EXPECT_EQ(Com(u"[bancada] "_s), QStringList{u"[bancada] fps/logica: Original 25.0/0.0; Média 25.0/0.0; Baixa "
                                                "25.0/0.0; 1250×650 25.0/0.0; 1250×650 baixa 25.0/0.0"_s});
    // The 4 counts a layer with its three text fields, the 1 the only node that has filters.
    EXPECT_EQ(
        Com(u"[raio-x] "_s),
        QStringList{u"[raio-x] Média: base 25.0/0.0; DisplayContainer@0{TextField}(4) 25.0/0.0; "
                    "DisplayContainer@1{TextField}(4) 25.0/0.0; sem filtros(1) 25.0/0.0; jogo escondido 25.0/0.0"_s});
    TheStage().ClickAt({625, 70});
    EXPECT_FALSE(Painel->Tabela()->GetStage());
}

TEST_F(DesempenhoTest, RelataDeTempoEmTempo) {
    const QString marca = u"[desempenho] "_s;
    Rodar(20'000);
    EXPECT_EQ(Relatos, QStringList()); // no client
    AbrirJogo();
    Rodar(30'000);
    ASSERT_EQ(Com(marca).size(), 3);
    EXPECT_THAT(Com(marca)[0].toStdString(),
                StartsWith("[desempenho] fps=25.0 quadro=40.0 logica=0.0 resto=40.0 pior=40 mem="));
    EXPECT_THAT(Com(marca)[2].toStdString(), HasSubstr(" modelos=0 skills=0 lobby=0 modo=Média proc=0  objs=1 "));
    EXPECT_EQ(Com(u"[classes] "_s).size(), 1);
    // 30 s gave 3 reports and 150 s more bring them to 18, one for every 10 s. After that 50 s
    // pass in silence, and the next frame brings the 19th.
    Rodar(150'000);
    EXPECT_EQ(Com(marca).size(), 18);
    Rodar(50'000);
    EXPECT_EQ(Com(marca).size(), 18);
    Rodar(40);
    EXPECT_EQ(Com(marca).size(), 19);
}

TEST_F(DesempenhoTest, RelataUmaQueda) {
    AbrirJogo();
    // These 40 s at 25 FPS set the melhor=25.0 that a drop is measured against.
    Rodar(40'000);
    Rodar(30'000, 500); // stalled altogether: no drop
    EXPECT_EQ(Com(u"[queda] "_s).size(), 0);
    Rodar(10'500, 100);
    EXPECT_EQ(Com(u"[queda] "_s).size(), 0);
    // 10 FPS for a single period told nothing; a second in a row makes it a drop.
    Rodar(10'000, 100);
    ASSERT_EQ(Com(u"[queda] "_s).size(), 1);
    EXPECT_THAT(Com(u"[queda] "_s)[0].toStdString(),
                StartsWith("[queda] fps=10.0 melhor=25.0 quadro=100.0 objs=1 mem="));
    EXPECT_EQ(Com(u"[camadas] "_s).size(), 1);
    // Ten more periods of the same drop bring just one more line.
    Rodar(100'000, 100);
    EXPECT_EQ(Com(u"[queda] "_s).size(), 2);
}
} // namespace
