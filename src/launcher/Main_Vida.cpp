#include "launcher/Main.h"

#include "Platform/Device.h"
#include "Platform/Sound.h"
#include "launcher/Desempenho.h"

// The end of a client.

// Each step is taken whatever became of the one before.
void Main::EncerrarCliente() {
    Sound::StopAll();
    try {
        FCliente->DescartarNoApp(GetStage());
    } catch (...) {
        Relatar(u"[reconexao] o cliente não se descartou: "_s + CurrentError());
    }
    Guarded("Desconectar", [&] { FCliente->Desconectar(); });
}

void Main::DescarregarCliente() {
    if (!FCliente) return;
    EncerrarCliente();
    FCliente->Documento()->RemoveFromParent();
    FDesempenho->SetCliente(nullptr);
    FCliente.reset();
    GetStage()->SetFocus(nullptr);
    Device::TrimMemory();
}

void Main::VoltarATela() {
    FNoJogo = false;
    MontarTela();
    FUsuario->SetText(UsuarioGuardado());
    ConsultarServidor();
}

// Still to be written.
void Main::LigarServico() {}
void Main::AppOnFundo() {}
void Main::AppOnFrente() {}
void Main::RecarregarJogo(const QString&) {}
void Main::ColetarVelho() {}
void Main::CadaQuadro() {}
void Main::TeclaDoSistema(KeyEvent&) {}
void Main::MedirAparelho() {}
