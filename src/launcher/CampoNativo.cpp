/*
 * Builds the band with its label and text field, reports changes of the text, and ends through
 * Fechar, whether by key, lost focus, hidden keyboard or a touch outside. FTexto doubles as the
 * open state: it is set in Construct and null from the moment of closing.
 */
#include "launcher/CampoNativo.h"

#include "Platform/Device.h"
#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_KEYCODE.h"

namespace {
constexpr QRectF TEXTO{286, 27, 856, 40};
} // namespace

void CampoNativo::Construct(Stage& palco, Opcoes opcoes) {
    FPalco = &palco;
    FOpcoes = std::move(opcoes);
    Desenhar();
    palco.AddChild(this);

    FTexto = Create<TextField>();
    FTexto->SetDefaultFormat({.Size = 24, .Color = 0xF3EDE4});
    FTexto->SetEditable(true);
    FTexto->SetWantsSoftKeyboard(false); // the band asks for its own
    FTexto->SetMasked(FOpcoes.Senha);
    FTexto->SetMaxLength(FOpcoes.Max);
    FTexto->SetAllowedCharacters(FOpcoes.Restrito);
    FTexto->SetText(FOpcoes.Texto);
    FTexto->SetWidth(TEXTO.width());
    FTexto->SetHeight(TEXTO.height());
    // Centres the line of text on y 47, the middle of TEXTO. A text 30 high starts at 32, and the
    // field itself higher by its gutter.
    FTexto->Move(TEXTO.x(), TEXTO.center().y() - FTexto->TextHeight() / 2 - TextField::Gutter);
    AddChild(FTexto);

    // Connected after SetText, so the initial text isn't reported as a change.
    FTexto->On<&CampoNativo::TextoOnMudar>(TextInput::Change, this);
    FTexto->On<&CampoNativo::TextoOnTecla>(Key::Down, this);
    FTexto->On<&CampoNativo::TextoOnSair>(Focus::Out, this);
    FTexto->On<&CampoNativo::TextoOnSair>(TextInput::KeyboardHidden, this);
    palco.On<&CampoNativo::PalcoOnToque>(Pointer::Down, this, {.Capture = true});
    palco.SetFocus(FTexto);
    FTexto->Select(FOpcoes.Senha ? 0 : FTexto->Length(), FTexto->Length()); // who can't read it types it anew
    Device::Current().ShowSoftKeyboard({.Numeric = FOpcoes.Numerico, .EnterKey = FOpcoes.TeclaEnter});
}

void CampoNativo::Fechar(bool confirmado, bool fecharTeclado) {
    if (!FTexto) return;
    // Leaving the parent may drop the last reference to the band; this one keeps it alive until
    // the callback has returned.
    const Ref<CampoNativo> eu = this;
    // FTexto is emptied before the band leaves the stage. If that takes the focus away and leads
    // back here, the second call returns at once, so AoFechar is told only once.
    const QString texto = std::exchange(FTexto, nullptr)->Text();
    // The last argument matches the capture setting with which Construct added the listener.
    FPalco->Off<&CampoNativo::PalcoOnToque>(Pointer::Down, this, true);
    RemoveFromParent();
    // Comes last, when the band is closed and off the stage, so the callback may open another.
    if (FOpcoes.AoFechar) FOpcoes.AoFechar(texto, confirmado, fecharTeclado);
}

void CampoNativo::TextoOnMudar() {
    if (FOpcoes.AoMudar) FOpcoes.AoMudar(Texto());
}

void CampoNativo::TextoOnTecla(KeyEvent& tecla) {
    const auto codigo = quint32(tecla.KeyCode);
    const bool enter = codigo == CONST_KEYCODE::KEY_ENTER || codigo == CONST_KEYCODE::NUMPAD_ENTER;
    if (!enter && codigo != CONST_KEYCODE::KEY_ESCAPE) return;
    tecla.PreventDefault();
    // Return confirms and escape doesn't; both leave the soft keyboard for the caller to close.
    Fechar(enter, true);
}

// A touch takes the focus away before it is told: PalcoOnToque decides on it.
void CampoNativo::TextoOnSair() {
    if (!FPalco->PointerIsDown()) Fechar();
}

void CampoNativo::PalcoOnToque(PointerEvent& toque) {
    // The touch may have taken the focus from the field, so a touch within the band gives it back.
    if (FAIXA.contains(toque.StagePoint)) FPalco->SetFocus(FTexto);
    else Fechar(false, true);
}

void CampoNativo::Desenhar() {
    Drawing& desenho = Graphics();
    desenho.LineStyle(1, 0x3D3438, 0.98);
    desenho.BeginGradientFill(0x211B1F, 0x151215, FAIXA.top(), FAIXA.bottom(), 0.98, 0.98);
    desenho.DrawRect(FAIXA.x(), FAIXA.y(), FAIXA.width(), FAIXA.height());
    desenho.LineStyle(-1);
    desenho.BeginFill(0xD7191F);
    desenho.DrawRect(FAIXA.x(), FAIXA.y(), FAIXA.width(), 3);
    desenho.BeginFill(0xF4B544, 0.18);
    desenho.DrawRect(271, 19, 878, 51);
    desenho.LineStyle(1, 0xF4B544);
    desenho.BeginFill(0x0C0A0B);
    desenho.DrawRect(274, 22, 872, 45);

    const Ref<TextField> rotulo = Create<TextField>();
    rotulo->SetAutoSize(TextField::FromLeft);
    rotulo->SetTakesPointer(false);
    rotulo->SetDefaultFormat({.Size = 18, .Color = 0xCFC6BD, .Bold = true});
    rotulo->SetText(FOpcoes.Rotulo.toUpper());
    // The red strip covers the top 3 of the band, so the label is centred in the 63 below it, from
    // 13 to 76. A label 23 high lands at 33.
    rotulo->Move(110, 13 + (63 - rotulo->Height()) / 2);
    AddChild(rotulo);
}
