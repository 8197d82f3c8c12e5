/*
 * Drives the launcher by simulated touches to check two things: text is typed in an entry of the
 * launcher's own when the device has a soft keyboard, and what lies under the pointer is left a
 * quarter of a second after a touch. The fixture puts its fake device in place before the game
 * starts, logs in, and drops what was noted until then. Teclado collects what is asked of the
 * device's keyboard, and Notas the events that reach the listeners. The tests move time with
 * Passar and then compare these lists.
 */
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Launcher.h"
#include "Processors/Game/Lobby/Shell/Chat/THyperEditor.h"

namespace {
// Writes into a list that the fixture owns, so it has to be taken out of use before that list is
// destroyed.
struct TelefoneComTeclado : Device::Machine {
    explicit TelefoneComTeclado(QStringList& notas) : Notas(notas) {}
    bool HasTouchScreen() const override { return true; }
    bool HasSoftKeyboard() const override { return true; }
    void ShowSoftKeyboard(const Keyboard& teclado) override {
        Notas += (teclado.Numeric ? u"0-9 "_s : u"abc "_s) + teclado.EnterKey;
    }
    void HideSoftKeyboard() override { Notas += u"-"_s; }
    QStringList& Notas;
};

struct MainToqueTest : Launcher {
    MainToqueTest() {
        Device::Use(std::make_unique<TelefoneComTeclado>(Teclado));
        Device::SetPointsWithFinger(true);
        Iniciar();
        Entrar();
        EXPECT_TRUE(Espera([&] { return NoJogo(); }));
        Passar(500);
        Teclado.clear();
    }
    // Members are destroyed after this body, so the device goes while the list it writes to still
    // exists.
    ~MainToqueTest() override { Device::Use(nullptr); }

    void Ouvir(TextField& campo) {
        campo.On<&MainToqueTest::CampoOnMudar>(TextInput::Change, this);
        campo.On<&MainToqueTest::CampoOnTecla>(Key::Down, this);
    }
    void CampoOnMudar(Event& evento) { Notas += u"muda "_s + dynamic_cast<TextField&>(*evento.Target).Text(); }
    void CampoOnTecla(KeyEvent& tecla) { Notas += u"tecla %1 %2"_s.arg(tecla.KeyCode).arg(tecla.CharCode); }
    void OnSair(Event& evento) { Notas += dynamic_cast<DisplayNode&>(*evento.CurrentTarget).Name(); }
    // Reading empties the list, so each comparison covers just the events since the one before.
    QStringList Lidas() { return std::exchange(Notas, {}); }

    QStringList Teclado, Notas;
};

TEST_F(MainToqueTest, DigitaNosCamposDoJogo) {
    const Ref<TextField> campo = Create<TextField>();
    campo->SetEditable(true);
    campo->SetAllowedCharacters(u"0-9"_s);
    campo->SetMaxLength(3);
    campo->SetText(u"1"_s);
    campo->Move(500, 300);
    Cliente.Documento->AddChild(campo);
    Ouvir(*campo);

    TheStage().SetFocus(campo); // a screen prepares it
    // A whole second opens nothing after focus set by code, while a touch needs no more than 120
    // ms below.
    Passar(1000);
    EXPECT_FALSE(Mostra(u"DIGITE"_s));
    TheStage().SetFocus(nullptr);

    TheStage().ClickAt({510, 310});
    Passar(120);
    EXPECT_TRUE(Mostra(u"DIGITE"_s));
    EXPECT_EQ(Teclado, QStringList{u"0-9 done"_s});
    // The field holds "1" and takes three characters: x isn't allowed, 2 and 3 fill it, and 4
    // finds no room, which leaves "123".
    TheStage().Type(u"2x34"_s);
    EXPECT_EQ(campo->Text(), u"123"_s);
    TheStage().KeyDown(13, 13);
    // One change stands for the whole text, and it comes before the key, so a listener to Enter
    // already finds the new text.
    EXPECT_EQ(Lidas(), (QStringList{u"muda 123"_s, u"tecla 13 13"_s}));
    EXPECT_FALSE(Mostra(u"DIGITE"_s));
    Passar(150);
    EXPECT_EQ(Teclado.last(), u"-"_s);

    // A window that closes takes its field with it.
    TheStage().ClickAt({510, 310});
    Passar(0);
    EXPECT_TRUE(Mostra(u"DIGITE"_s));
    campo->RemoveFromParent();
    TheStage().KeyDown(13, 13);
    // Once the field has left the stage, Enter brings it neither a change nor a key.
    EXPECT_EQ(Lidas(), QStringList());
}

TEST_F(MainToqueTest, DigitaNoChat) {
    const Ref<TextField> campo = Create<TextField>();
    campo->SetName(u"TF_Editor"_s);
    campo->SetEditable(true);
    campo->SetWidth(300);
    const Ref<DisplayContainer> fundo = Create<DisplayContainer>();
    fundo->AddChild(campo);
    const auto nucleo = Create<TUICore>(&TheStage());
    const auto raiz = Create<TUIRoot>(nucleo.Get());
    const auto editor = Create<THyperEditor>(raiz.Get(), fundo.Get());
    editor->OnKeyDown = [this] { Notas += u"envia"_s; };
    editor->Move(0, 600);
    Cliente.Documento->AddChild(editor);
    // The old text isn't carried into the entry: typing "oi" below gives "oi" and not "antesoi".
    campo->SetText(u"antes"_s);
    campo->On<&MainToqueTest::CampoOnMudar>(TextInput::Change, this);
    const auto abrir = [&] {
        TheStage().ClickAt({280, 610});
        Passar(120);
        EXPECT_TRUE(Mostra(u"CHAT"_s));
    };
    abrir();
    TheStage().ClickAt({700, 300}); // nothing typed
    EXPECT_EQ(Lidas(), QStringList());
    abrir();
    TheStage().Type(u"oi"_s);
    EXPECT_EQ(Lidas(), QStringList());
    // A touch beside the entry hands the text over without calling OnKeyDown, so nothing is sent.
    TheStage().ClickAt({700, 300});
    EXPECT_EQ(Lidas(), QStringList{u"muda oi"_s});
    abrir();
    Digitar(u"tudo bem?"_s);
    // The field changes before OnKeyDown is called, so that a handler which sends the text would
    // read the new one.
    EXPECT_EQ(Lidas(), (QStringList{u"muda tudo bem?"_s, u"envia"_s}));
    raiz->Discard();
}

TEST_F(MainToqueTest, QuemTemTecladoDigitaNoProprioCampo) {
    Device::Use(nullptr);
    const Ref<TextField> campo = Create<TextField>();
    campo->SetEditable(true);
    campo->Move(500, 300);
    Cliente.Documento->AddChild(campo);
    TheStage().ClickAt({510, 310});
    Passar(120);
    EXPECT_FALSE(Mostra(u"DIGITE"_s));
    TheStage().Type(u"oi"_s);
    EXPECT_EQ(campo->Text(), u"oi"_s);
}

// The look under a pointer ends soon after the finger is lifted.
TEST_F(MainToqueTest, TiraOPonteiroDepoisDoToque) {
    const auto montar = [&](const Ref<DisplayContainer>& janela, const QString& nome, double y) {
        const Ref<DisplayContainer> botao = Create<DisplayContainer>();
        botao->Graphics().BeginFill(Qt::black);
        botao->Graphics().DrawRect(0, y, 50, 50);
        janela->SetName(u"janela "_s + nome);
        botao->SetName(u"botão "_s + nome);
        janela->AddChild(botao);
        Cliente.Documento->AddChild(janela);
        // Out is heard on the window alone and reaches it from the button inside, while RollOut is
        // heard on both. That is why one leaving gives window, button, window.
        janela->On<&MainToqueTest::OnSair>(Pointer::Out, this);
        for (const auto& cada : {janela, botao}) cada->On<&MainToqueTest::OnSair>(Pointer::RollOut, this);
    };
    montar(Create<DisplayContainer>(), u"A"_s, 300);
    montar(Create<DisplayContainer>(), u"B"_s, 400);

    TheStage().ClickAt({10, 310});
    Passar(249);
    EXPECT_EQ(Lidas(), QStringList());
    Passar(1);
    EXPECT_EQ(Lidas(), (QStringList{u"janela A"_s, u"botão A"_s, u"janela A"_s}));

    TheStage().ClickAt({10, 310});
    // The second touch comes before the first has run out. Lidas drops what moving from A to B has
    // told, and only leaving B remains to be seen.
    TheStage().ClickAt({10, 410});
    Lidas();
    Passar(250);
    EXPECT_EQ(Lidas(), (QStringList{u"janela B"_s, u"botão B"_s, u"janela B"_s}));

    Device::SetPointsWithFinger(false); // the mouse is still there
    TheStage().ClickAt({10, 310});
    Lidas();
    Passar(250);
    EXPECT_EQ(Lidas(), QStringList());
}
} // namespace
