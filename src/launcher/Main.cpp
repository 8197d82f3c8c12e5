/*
 * Sets the launcher going once it is on the stage: the handlers first, then the login screen, the
 * performance overlay above it and the first requests to the site.
 */
#include "launcher/Main.h"

#include "Platform/Device.h"
#include "Resources/Settings.h"
#include "launcher/Desempenho.h"
#include "launcher/Recarga.h"

// Defined here because Main.h only declares Desempenho and Recarga, while the Refs to them need
// the whole types.
Main::Main() = default;
Main::~Main() = default;

void Main::Construct(FabricaDeClientes fabrica) {
    FFabrica = std::move(fabrica);
    On<&Main::Iniciar>(Tree::OnStage, this);
}

void Main::Iniciar() {
    // Taken off so that coming onto the stage again doesn't set all of this up twice.
    Off<&Main::Iniciar>(Tree::OnStage, this);
    Device::KeepAwake(true);
    Stage& palco = *GetStage();
    palco.On<&Main::TeclaDoSistema>(Key::Down, this, {.Capture = true});
    palco.On<&Main::LoginOnTecla>(Key::Down, this, {.Capture = true});
    palco.On<&Main::AppOnFundo>(App::Background, this);
    palco.On<&Main::AppOnFrente>(App::Foreground, this);
    On<&Main::CadaQuadro>(Frame::Enter, this);
    if (Device::Describe().HasTouchScreen) palco.On<&Main::ToqueOnSoltar>(Pointer::Up, this, {.Capture = true});
    palco.On<&Main::ToqueOnCampo>(Pointer::Down, this, {.Capture = true});
    palco.On<&Main::TecladoOnPedir>(TextInput::KeyboardWanted, this, {.Capture = true});

    MontarTela();
    FDesempenho = Create<Desempenho>(palco);
    FDesempenho->Relatar = Bind<&Main::Relatar>(this);
    palco.AddChild(FDesempenho->Painel());
    Clock::After<&Main::MedirAparelho>(1500, this);
    ConsultarServidor();
    if (Settings::Current().User.isEmpty()) LerGuardado();
    else EntrarSozinho();
}
