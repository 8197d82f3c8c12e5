#include "launcher/Main.h"

#include "Platform/Device.h"
#include "Processors/Game/Lobby/Shell/Chat/THyperEditor.h"

namespace {
constexpr int TECLA_Enter = 13;

TextField* CampoEditavel(EventTarget* objeto) {
    auto* campo = dynamic_cast<TextField*>(objeto);
    return campo && campo->Editable() ? campo : nullptr;
}

bool DoChat(const TextField& campo) {
    for (DisplayNode* objeto = campo.Parent(); objeto; objeto = objeto->Parent())
        if (dynamic_cast<THyperEditor*>(objeto)) return true;
    return false;
}

void Escrever(TextField& campo, const QString& texto) {
    campo.SetText(texto);
    campo.Select(campo.Length(), campo.Length());
    campo.Raise(TextInput::Change);
}

void TeclarEnter(TextField& campo) {
    KeyEvent tecla(Key::Down);
    tecla.KeyCode = tecla.CharCode = TECLA_Enter;
    campo.Raise(tecla);
}
} // namespace

// A finger that is lifted leaves no pointer behind, so the look of what it touched would stay as under a pointer.

void Main::ToqueOnSoltar(PointerEvent& toque) {
    if (!Device::PointsWithFinger()) return;
    auto* alvo = dynamic_cast<DisplayNode*>(toque.Target);
    Clock::Cancel(FSaidaDoToque);
    FSaidaDoToque = Clock::After(250, this, [this, alvo = Weak<DisplayNode>(alvo)] { SairDoAlvo(alvo.Get()); });
}

void Main::SairDoAlvo(DisplayNode* alvo) {
    if (!alvo || !alvo->GetStage()) return;
    std::vector<Ref<DisplayNode>> caminho;
    for (DisplayNode* objeto = alvo; objeto && objeto != objeto->GetStage(); objeto = objeto->Parent())
        caminho.emplace_back(objeto);
    PointerEvent saida(Pointer::Out);
    alvo->Raise(saida);
    for (const auto& objeto : caminho) {
        PointerEvent saidaDeTodo(Pointer::RollOut);
        objeto->Raise(saidaDeTodo);
    }
}

// Where there is no keyboard, the client's text fields are typed in the native text field.

void Main::ToqueOnCampo(PointerEvent& toque) {
    if (!FNoJogo || !Device::Current().HasSoftKeyboard()) return;
    Clock::After(120, this, [this, ponto = toque.StagePoint] { // the client has handled the touch by then
        TextField* campo = CampoEditavel(GetStage()->Focus());
        if (!campo) return;
        const bool tudo = DoChat(*campo) || !campo->TakesPointer(); // also beside the text
        if (campo->HitTest(ponto) || (tudo && campo->Parent()->HitTest(ponto))) AbrirCampoDoJogo(campo);
    });
}

void Main::TecladoOnPedir(Event& pedido) {
    TextField* campo = CampoEditavel(pedido.Target);
    if (!campo || !Device::Current().HasSoftKeyboard()) return;
    pedido.PreventDefault();
    // The touch that asks is still on its way, and would close the field again.
    Clock::After(0, this, [this, campo = Weak<TextField>(campo)] {
        if (campo) AbrirCampoDoJogo(campo.Get());
    });
}

void Main::AbrirCampoDoJogo(TextField* campo) {
    if (!FNoJogo || CampoAberto()) return;
    const bool chat = DoChat(*campo);
    CampoNativo::Opcoes opcoes;
    if (chat) {
        opcoes.Rotulo = u"Chat"_s;
        opcoes.TeclaEnter = u"go"_s;
    } else {
        opcoes.Texto = campo->Text();
        opcoes.Senha = campo->Masked();
        opcoes.Max = campo->MaxLength();
        opcoes.Restrito = campo->AllowedCharacters();
        opcoes.Numerico = opcoes.Restrito == u"0-9" || opcoes.Restrito == u"0123456789";
        opcoes.AoMudar = [campo = Weak<TextField>(campo)](const QString& texto) {
            if (campo) Escrever(*campo.Get(), texto);
        };
    }
    opcoes.AoFechar = [campo = Weak<TextField>(campo), chat](const QString& texto, bool confirmado, bool) {
        const Ref<TextField> alvo = campo.Get();
        if (!alvo || !alvo->GetStage()) return;
        if (chat ? !texto.isEmpty() : texto != alvo->Text()) Escrever(*alvo, texto);
        if (confirmado) TeclarEnter(*alvo);
    };
    AbrirCampo(std::move(opcoes));
}

// The native text field: one at a time, for the login and for the client.

void Main::AbrirCampo(CampoNativo::Opcoes opcoes) {
    FecharCampo();
    opcoes.AoFechar = [eu = Weak<Main>(this), aoFechar = std::move(opcoes.AoFechar)](
                          const QString& texto, bool confirmado, bool fecharTeclado) {
        if (aoFechar) aoFechar(texto, confirmado, fecharTeclado);
        if (fecharTeclado && eu) Clock::After<&Main::FecharTeclado>(150, eu.Get());
    };
    FCampo = Create<CampoNativo>(*GetStage(), std::move(opcoes));
}

void Main::FecharCampo() {
    if (CampoAberto()) FCampo->Fechar();
}

void Main::FecharTeclado() {
    if (CampoAberto()) return;
    Device::Current().HideSoftKeyboard();
    if (CampoEditavel(GetStage()->Focus())) GetStage()->SetFocus(nullptr);
}
