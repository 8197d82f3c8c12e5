/*
 * Carries out the launcher's interface for one run of the game. It owns the session and its root
 * object, and passes most calls on to the shared cores or to that root. State is read afresh on
 * each call and nothing is cached here, so the answers follow the game as it runs.
 */
#include "launcher/ClienteDoJogo.h"

#include "Components/Standard/TUIBarrier.h"
#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TPakDecoder.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Session.h"
#include "Processors/Game/Windows/TUIWindow.h"
#include "Processors/TApplication.h"
#include "Processors/TProcessor.h"

namespace {
// The client of this program: one session, whose root object drives it.
class Cliente : public ClienteDoJogo {
public:
    // The root is made first and then given to the session, which is constructed before it as the
    // first member.
    explicit Cliente(const Textos& parametros) : FRaiz(Create<TApplication>(parametros)) { FSessao.SetRoot(FRaiz); }

    void CoerceProperties(const Textos& parametros) override { SParametersCore->CoerceProperties(parametros); }
    void CoerceResourceConfig(const Textos& versoes, const Textos& tamanhos) override {
        SParametersCore->CoerceResourceConfig(versoes, tamanhos);
    }
    Ref<DisplayNode> Documento() override { return FRaiz; }
    void LigarGanchos(const Ganchos& ganchos) override {
        // Each hook is copied over the one before, an empty one too, so a second call has to bring
        // the full set again.
        FRaiz->OnStartFailed = ganchos.NaoIniciou;
        SExternalCore->AbrirRecargaNoApp = ganchos.AbrirRecarga;
        SExternalCore->RecarregarNoApp = ganchos.Recarregar;
        SExternalCore->SairNoApp = ganchos.Sair;
        SExternalCore->SessaoDoApp = ganchos.Sessao;
    }

    Conexoes Conexao() const override {
        const qint32 estado = SNetworkCore->Transceiver().ConnectionState();
        if (estado == TTransceiver::CONNECTIONSTATE_Connected) return Conectada;
        // Reached only when not connected. A kicked player gets Indefinida here, which keeps Caida
        // for a connection that ended without a kick; while the connection still stands, even a
        // kicked player reads as Conectada.
        if (estado == TTransceiver::CONNECTIONSTATE_Connecting || SLogicsCore->IsKicked()) return Indefinida;
        return Caida;
    }
    FalhasDeTextura LerFalhasDeTextura() const override { return {SPakDecoder->Falhas(), SPakDecoder->UltimaFalha()}; }

    DisplayContainer* RaizDaTela() const override { return FRaiz->UIRoot(); }
    bool Escurece(const DisplayNode& no) const override {
        // Questions bring a shade of their own.
        return dynamic_cast<const TUIBarrier*>(&no) || dynamic_cast<const TUIWindow*>(&no) ||
               dynamic_cast<const TUIWindow*>(no.Parent());
    }
    Processadores LerProcessadores() const override {
        // Filled by position, so the order has to follow the fields of Processadores.
        return {SProcessors->FGeracao, SProcessors->Resumo, SProcessors->Diagnostico(), SProcessors->Classes};
    }
    Texturas ContarTexturas() const override {
        const auto quantas = [](const TResourceRepository* pasta) { return pasta->KnownIdentifiers().size(); };
        // Also by position: models, skills, lobby.
        return {quantas(SResourcesCore->TexturesModel()), quantas(SResourcesCore->TexturesSwfSkill()),
                quantas(SResourcesCore->TexturesLobby())};
    }

    void DescartarNoApp(Stage* palco) override { FRaiz->DescartarNoApp(palco); }
    void Desconectar() override { SNetworkCore->Transceiver().Disconnect(); }

private:
    // The order of these two matters. The session is there before the root is created, and on
    // destruction the reference to the root goes first.
    Session FSessao;
    Ref<TApplication> FRaiz;
};
} // namespace

// An exception from the constructor passes through to the caller, and no client is left behind.
std::unique_ptr<ClienteDoJogo> AbrirCliente(const Textos& parametros) { return std::make_unique<Cliente>(parametros); }
