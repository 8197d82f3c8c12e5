/*
 * Builds the login screen and keeps its look in step with the state of the login. The background
 * is one drawing; the boxes in entrada.json say where its controls lie, and MontarTela puts text
 * fields, drawing layers and invisible click areas over them. MontarTela has to run before Estado,
 * Servidor, Ocupado or Realcar, since these write to nodes that it creates. Typing goes through
 * the native field: AbrirCampoDoLogin opens it, LoginOnMudar and LoginOnFechar copy its text into
 * FEditado, and confirming the password leads to EntrarOnClick.
 */
#include "launcher/Main.h"

#include "Platform/Device.h"
#include "Platform/Display/VectorNode.h"
#include "Platform/Secret.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "launcher/Dados.h"

namespace {
constexpr QRectF AVISO{431, 550, 388, 44};
constexpr double CORTE = 12; // of the login button's slanted ends
constexpr int MAXIMO_Usuario = 40, MAXIMO_Senha = 128;

constexpr QRgb COR_Texto = 0xF3EDE4, COR_Ouro = 0xF4B544, COR_Escura = 0x0C0A0B;
constexpr QRgb COR_Informa = 0xFFD688, COR_Erro = 0xFFC4C4, COR_QuadroDeErro = 0xEF4444;

// A control that the background shows, in stage pixels.
QRectF Retangulo(const QString& caixa) {
    // Read once, at the first call, and kept for the rest of the run.
    static const Value caixas = Value::FromJson(LerDado(u"entrada.json"_s));
    const Value& lugar = caixas[caixa];
    return {lugar[u"x"].ToReal(), lugar[u"y"].ToReal(), lugar[u"largura"].ToReal(), lugar[u"altura"].ToReal()};
}

Ref<DisplayNode> Fundo() {
    return Create<VectorNode>(Create<VectorPicture>(PartDrawing{.Width = Stage::NominalWidth,
                                                                .Height = Stage::NominalHeight,
                                                                .Svg = QString::fromUtf8(LerDado(u"entrada.svg"_s))}));
}

void DesenharMolduraDeErro(Drawing& desenho) {
    desenho.LineStyle(1, COR_QuadroDeErro, 0.45);
    desenho.BeginFill(COR_QuadroDeErro, 0.12);
    desenho.DrawRect(AVISO.x(), AVISO.y(), AVISO.width(), AVISO.height());
}
} // namespace

void Main::MontarTela() {
    // VoltarATela builds the screen again after a reload, so an earlier one has to go first.
    DesmontarTela();
    FTela = Create<DisplayContainer>();
    AddChildAt(FTela, 0);
    FTela->AddChild(Fundo());
    // Children draw in the order they are added: made before the fields, the highlight lies over
    // the background but under their text.
    FRealce = Camada();

    FUsuario = Campo(u"usuario"_s);
    FSenha = Campo(u"senha"_s);
    FSenha->SetMasked(true);
    Toque<&Main::UsuarioOnClick>(Retangulo(u"usuario"_s));
    Toque<&Main::SenhaOnClick>(Retangulo(u"senha"_s));

    FMarca = Camada();
    const QRectF caixinha = Retangulo(u"caixinha"_s);
    Drawing& marca = FMarca->Graphics();
    marca.LineStyle(3, COR_Ouro);
    marca.MoveTo(caixinha.x() + 4.5, caixinha.y() + 10.5);
    marca.LineTo(caixinha.x() + 8.5, caixinha.y() + 14.5);
    marca.LineTo(caixinha.x() + 15.5, caixinha.y() + 5.5);
    FMarca->SetVisible(FLembrar);
    Toque<&Main::TrocarLembrar>(
        {caixinha.x() - 8, caixinha.y() - 10, Retangulo(u"usuario"_s).width() + 8, 48}); // the whole row

    const Ref<TextField> soNome = Texto(u"Sem chaveiro neste computador: só o nome fica guardado."_s, 12, COR_Neutra);
    soNome->Move(caixinha.right() + 10, caixinha.bottom() + 3);
    soNome->SetVisible(false);
    // The content is ignored: the read only serves to have the keychain tried before AreKept is
    // asked, and the note stays hidden until then. With a password in the settings nothing is
    // kept, so there is nothing to note.
    if (!EntraSozinho()) Secrets::Get(CHAVE, this, [=](const QString&) { soNome->SetVisible(!Secrets::AreKept()); });

    FVeu = Camada();
    const QRectF botao = Retangulo(u"botao"_s);
    FVeu->Graphics().BeginFill(COR_Escura, 0.55);
    // The top left and bottom right corners move 12 pixels inwards, which gives the veil the
    // button's slanted ends.
    FVeu->Graphics().DrawPolygon({botao.topLeft() + QPointF(CORTE, 0), botao.topRight(),
                                  botao.bottomRight() - QPointF(CORTE, 0), botao.bottomLeft()});
    // Has to come after FVeu is made, whose visibility it sets.
    Ocupado(false);
    Toque<&Main::EntrarOnClick>(botao);
    Toque<&Main::CriarOnClick>(Retangulo(u"criar"_s));

    MontarAviso();

    FBolinha = Camada();
    FServidor = Texto({}, 15, COR_Neutra);
    Servidor(u"consultando…"_s, COR_Neutra);

    const Ref<TextField> rodape = Texto(u"S1 - Quendar  ·  app "_s + VERSAO, 13, COR_Neutra);
    rodape->Move((LARGURA - rodape->Width()) / 2, 616);
}

// Clears only FTela; the other members keep referring to the old nodes until MontarTela assigns
// them again.
void Main::DesmontarTela() {
    if (FTela) FTela->Discard();
    FTela = nullptr;
}

void Main::MontarAviso() {
    FSeguranca = Camada();
    const Ref<TextField> nota = Texto(u"A senha só viaja com conexão criptografada."_s, 14, COR_Neutra);
    constexpr double escudo = 20; // with the gap before the text
    // Shield and text are centred as one group, and x is the shield's left edge. For a note 260
    // wide, x = 625 - 140 = 485 and the text runs from 505 to 765, leaving 54 pixels at both ends
    // of AVISO.
    const double x = AVISO.center().x() - (nota->Width() + escudo) / 2, y = AVISO.center().y();
    nota->Move(x + escudo, y - nota->Height() / 2);
    // Texto had put it in FTela; under FSeguranca it is shown and hidden together with the shield.
    FSeguranca->AddChild(nota);
    Drawing& desenho = FSeguranca->Graphics();
    desenho.BeginFill(COR_Neutra);
    desenho.MoveTo(x + 7, y - 8);
    desenho.CurveTo(x + 10, y - 5.5, x + 14, y - 5.5);
    desenho.CurveTo(x + 14, y + 4, x + 7, y + 8);
    desenho.CurveTo(x, y + 4, x, y - 5.5);
    desenho.CurveTo(x + 4, y - 5.5, x + 7, y - 8);
    // Ends the shield's fill, so that the tick is drawn as a line only.
    desenho.EndFill();
    desenho.LineStyle(1.5, COR_Escura);
    desenho.MoveTo(x + 4, y - 0.5);
    desenho.LineTo(x + 6.3, y + 2);
    desenho.LineTo(x + 10.3, y - 2.5);

    FErro = Camada();
    DesenharMolduraDeErro(FErro->Graphics());
    FEstado = Texto({}, 15, COR_Informa);
    FEstado->SetWordWrap(true);
    FEstado->SetDefaultFormat({.Align = TextFormat::Centre});
    FEstado->SetWidth(AVISO.width() - 20);
    FEstado->SetX(AVISO.x() + 10);
    // Comes last, as it needs FSeguranca, FErro and FEstado. The empty text starts the screen with
    // the security note.
    Estado({});
}

// A layer that only shows something.
Ref<DisplayContainer> Main::Camada() {
    const Ref<DisplayContainer> camada = Create<DisplayContainer>();
    camada->SetTakesPointer(false);
    FTela->AddChild(camada);
    return camada;
}

Ref<TextField> Main::Texto(const QString& texto, double tamanho, QColor cor) {
    const Ref<TextField> campo = Create<TextField>();
    campo->SetTakesPointer(false);
    // The field grows with its text, so callers can read Width() straight away to centre or
    // right-align it.
    campo->SetAutoSize(TextField::FromLeft);
    campo->SetDefaultFormat({.Size = tamanho, .Color = cor});
    campo->SetText(texto);
    FTela->AddChild(campo);
    return campo;
}

// A login field only shows its text: it is typed in a band of its own.
Ref<TextField> Main::Campo(const QString& caixa) {
    const QRectF lugar = Retangulo(caixa);
    const Ref<TextField> campo = Texto({}, 19, COR_Texto);
    // Undoes the growth set by Texto: long input must not run out of the box. The margins are 14
    // pixels at each side, hence 28 off the width.
    campo->SetAutoSize(TextField::Fixed);
    campo->SetWidth(lugar.width() - 28);
    campo->SetHeight(28);
    campo->Move(lugar.x() + 14, lugar.center().y() - 14);
    return campo;
}

// An area without a look of its own.
template <auto Metodo> void Main::Toque(const QRectF& lugar) {
    const Ref<DisplayContainer> area = Create<DisplayContainer>();
    // Fully transparent, yet it gives the area a shape that a click can hit.
    area->Graphics().BeginFill(COR_Escura, 0);
    area->Graphics().DrawRect(lugar.x(), lugar.y(), lugar.width(), lugar.height());
    area->SetButtonMode(true);
    area->On<Metodo>(Pointer::Click, this);
    FTela->AddChild(area);
}

void Main::Servidor(const QString& texto, QColor cor) {
    FServidor->SetText(texto);
    FServidor->SetColor(cor);
    // Set after the text, whose width decides where it starts: the right edge stays 18 pixels from
    // the border.
    FServidor->Move(LARGURA - 18 - FServidor->Width(), 14);
    Drawing& bolinha = FBolinha->Graphics();
    bolinha.Clear();
    // The old dot is already cleared here, so an empty text removes both label and dot.
    if (texto.isEmpty()) return;
    // A faint halo of radius 7 goes first, then the solid dot of radius 4 over it.
    for (const auto& [raio, alfa] : {std::pair(7.0, 0.25), std::pair(4.0, 1.0)}) {
        bolinha.BeginFill(cor, alfa);
        bolinha.DrawCircle(FServidor->X() - 10, FServidor->Y() + FServidor->Height() / 2, raio);
    }
}

// An empty text brings back the security note and hides the error frame, even when erro is true.
void Main::Estado(const QString& texto, bool erro) {
    FSeguranca->SetVisible(texto.isEmpty());
    FErro->SetVisible(erro && !texto.isEmpty());
    FEstado->SetText(texto);
    FEstado->SetColor(erro ? COR_Erro : COR_Informa);
    // The text wraps, so its height is known only once it is set.
    FEstado->SetY(AVISO.center().y() - FEstado->Height() / 2);
}

// The veil only dims the button; it is FOcupado, checked by the handlers, that holds clicks back.
void Main::Ocupado(bool ocupado) {
    FOcupado = ocupado;
    FVeu->SetVisible(ocupado);
}

void Main::Falhou(const QString& mensagem) {
    if (FNoJogo) return;
    // Lets a later loss of connection start a reload again.
    FRecarregando = false;
    Ocupado(false);
    Estado(mensagem, true);
    ConsultarServidor(); // what it showed was true before the attempt
}

void Main::TrocarLembrar() {
    // EntrarOnResposta reads FLembrar when the answer comes, so it must not change between the
    // request and that answer.
    if (FOcupado) return;
    FLembrar = !FLembrar;
    FMarca->SetVisible(FLembrar);
}

void Main::CriarOnClick() {
    if (FOcupado) return;
    const QString pagina = Endereco(u"criar"_s);
    if (!Device::OpenInBrowser(pagina)) Estado(u"Crie a sua conta no navegador:\n"_s + pagina);
}

void Main::AbrirCampoDoLogin(TextField* campo) {
    if (FOcupado || FNoJogo) return;
    // LoginOnFechar writes to FEditado and clears the highlight, so the old field is closed before
    // both are set for the new one.
    FecharCampo();
    const bool senha = campo == FSenha;
    FSenhaErrada = false;
    FEditado = campo;
    Realcar(Retangulo(senha ? u"senha"_s : u"usuario"_s));
    AbrirCampo({.Rotulo = senha ? u"Senha"_s : u"Usuário"_s,
                .Texto = campo->Text(),
                .Senha = senha,
                .Max = senha ? MAXIMO_Senha : MAXIMO_Usuario,
                .TeclaEnter = senha ? u"go"_s : u"next"_s,
                .AoMudar = Bind<&Main::LoginOnMudar>(this),
                .AoFechar = Bind<&Main::LoginOnFechar>(this)});
}

// Tab goes from one field to the other. Enter is the button, and after a wrong password the way to another one.
void Main::LoginOnTecla(KeyEvent& tecla) {
    switch (quint32(tecla.KeyCode)) {
    case CONST_KEYCODE::KEY_TAB:
        // From the user name to the password; from the password, or with no field open, to the
        // user name.
        return AbrirCampoDoLogin(CampoAberto() && FEditado == FUsuario ? FSenha : FUsuario);
    case CONST_KEYCODE::KEY_ENTER:
    case CONST_KEYCODE::NUMPAD_ENTER:
        // The open native field reports its own Enter through LoginOnFechar; acting here as well
        // would handle it twice.
        if (CampoAberto()) return;
        if (FSenhaErrada) SenhaOnClick();
        else EntrarOnClick();
    }
}

void Main::LoginOnMudar(const QString& texto) { FEditado->SetText(texto); }

void Main::LoginOnFechar(const QString& texto, bool confirmado) {
    FEditado->SetText(texto);
    Realcar({});
    if (!confirmado) return;
    if (FEditado == FSenha) EntrarOnClick();
    else Clock::After<&Main::SenhaOnClick>(60, this);
}

// The box of the field that is being typed: none for no field.
void Main::Realcar(const QRectF& caixa) {
    Drawing& desenho = FRealce->Graphics();
    desenho.Clear();
    if (caixa.isEmpty()) return;
    // The glow reaches 3 pixels beyond the box; the dark fill drawn after it covers the middle and
    // leaves a golden rim.
    desenho.BeginFill(COR_Ouro, 0.35);
    desenho.DrawRoundRect(caixa.x() - 3, caixa.y() - 3, caixa.width() + 6, caixa.height() + 6, 10);
    desenho.LineStyle(1, COR_Ouro);
    desenho.BeginFill(COR_Escura);
    desenho.DrawRoundRect(caixa.x(), caixa.y(), caixa.width(), caixa.height(), 4);
}
