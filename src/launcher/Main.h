#pragma once

#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Platform/Http.h"
#include "launcher/CampoNativo.h"
#include "launcher/ClienteDoJogo.h"
#include "launcher/ServicoEmPrimeiroPlano.h"

class Desempenho;
class Recarga;

// The launcher: the first of the program on the stage, and there until it ends. It logs the player in to the site,
// reads the launch parameters out of the game page, makes the client and stays beneath it. A reload ends the client and
// brings the login screen back.
class Main : public DisplayContainer {
public:
    static constexpr Text VERSAO = u"0.1.18";
    static constexpr double LARGURA = Stage::NominalWidth, ALTURA = Stage::NominalHeight;

    void Construct(FabricaDeClientes fabrica); // starts when it is on the stage

    Main();
    ~Main() override;

private:
    using Resposta = std::function<void(const Http::Answer& resposta)>;

    void Iniciar();

    // Main_Tela.cpp: the login screen.
    static constexpr QRgb COR_Aberto = 0x4ADE80, COR_Manutencao = 0xFF4A3D, COR_Neutra = 0xA3988F; // of the server
    void MontarTela(); // in place of the one there is
    void DesmontarTela();
    void MontarAviso();
    Ref<DisplayContainer> Camada();
    Ref<TextField> Texto(const QString& texto, double tamanho, QColor cor);
    Ref<TextField> Campo(const QString& caixa);
    template <auto Metodo> void Toque(const QRectF& lugar);
    void Servidor(const QString& texto, QColor cor);
    void Estado(const QString& texto, bool erro = false);
    void Ocupado(bool ocupado);
    void Falhou(const QString& mensagem); // ends an attempt to get into the game
    void TrocarLembrar();
    void CriarOnClick();
    void UsuarioOnClick() { AbrirCampoDoLogin(FUsuario); }
    void SenhaOnClick() { AbrirCampoDoLogin(FSenha); }
    void AbrirCampoDoLogin(TextField* campo);
    void LoginOnTecla(KeyEvent& tecla);
    void LoginOnMudar(const QString& texto);
    void LoginOnFechar(const QString& texto, bool confirmado);
    void Realcar(const QRectF& caixa);

    // Main_Sessao.cpp: the conversation with the site.
    static QString Endereco(const QString& caminho); // throws when the site isn't reached safely
    void Pedir(const QString& caminho, Http::Request pedido, Resposta tratar);
    void ConsultarServidor();
    void ServidorOnResposta(const Http::Answer& resposta);
    static bool EntraSozinho(); // the settings have the password
    void EntrarSozinho();       // as they say
    void EntrarOnClick();
    void EntrarComCookie();
    void EntrarOnResposta(const Http::Answer& resposta);
    void PedirJogo(bool guardado); // with a session that may have ended since
    void JogoGuardadoOnResposta(const Http::Answer& resposta);
    void JogoOnResposta(const Http::Answer& resposta);
    static constexpr Text CHAVE = u"cookie"; // under which the session is kept
    static QString UsuarioGuardado();
    void LerGuardado();
    void CookieOnLido(const QString& guardado);
    void Guardar(const QString& usuario, const QString& cookie = {}); // without a cookie none is kept
    QString Cookie() { return FCookie; }
    QString CookiePara(const QString& endereco); // as a header: only the site itself gets it

    // Main_Cliente.cpp: the resource list and the client.
    void BaixarVersoes();
    void VersoesOnCompleto(const QByteArray& texto);
    void TrocarTexturasDoCelular();
    void CarregarCliente();
    void ClienteOnInit();
    void ClienteOnCompleto();
    void ClienteOnRecarregar();
    void ClienteOnSair();
    void ClienteOnNaoIniciou(const QString& motivo);
    void AbrirRecarga();
    void VigiarTexturas();
    void VigiaOnTempo();

    // Main_Toque.cpp: touches, and typing for the client.
    void ToqueOnSoltar(PointerEvent& toque);
    void SairDoAlvo(DisplayNode* alvo);
    void ToqueOnCampo(PointerEvent& toque);
    void TecladoOnPedir(Event& pedido);
    void AbrirCampoDoJogo(TextField* campo);
    void AbrirCampo(CampoNativo::Opcoes opcoes); // closes the one before
    bool CampoAberto() const { return FCampo && FCampo->Aberto(); }
    void FecharCampo();
    void FecharTeclado();

    // Main_Relatos.cpp: lines for the site.
    void Relatar(const QString& texto);
    void RelatarPedaco(const QString& texto);

    // Main_Vida.cpp: background, reload and the back key.
    void LigarServico();
    void AppOnFundo();
    void AppOnFrente();
    void ConferirConexao(qint64 fora);
    void RecarregarJogo(const QString& motivo = u"aviso"_s);
    void DescarregarCliente();
    void EncerrarCliente();
    void VoltarATela(); // to the login, when there is no client any more
    bool EhDoApp(const DisplayNode* objeto) const;
    void ColetarVelho();
    void CadaQuadro();
    void TeclaDoSistema(KeyEvent& tecla);
    void Avisar(const QString& texto);
    void MedirAparelho();

    FabricaDeClientes FFabrica;

    // The login screen; its parts outlive it, so that late answers find them.
    Ref<DisplayContainer> FTela, FRealce, FMarca, FVeu, FSeguranca, FErro, FBolinha;
    Ref<TextField> FUsuario, FSenha, FEditado, FServidor, FEstado;
    bool FLembrar = true, FOcupado = false, FSenhaErrada = false;
    Ref<CampoNativo> FCampo; // the last one opened

    // The session with the site.
    std::unique_ptr<Owner> FPedido; // of the login or game-page request under way, and of its deadline
    QString FCookie;
    Textos FParametros;
    int FTentativas = 0; // how many times the game page is still asked again

    // The client.
    Textos FVersoes, FTamanhos; // by the content's paths
    std::unique_ptr<ClienteDoJogo> FCliente;
    bool FNoJogo = false; // the client is on the stage
    int FTexturasTrocadas = 0;
    qint32 FFalhasDeTextura = -1; // as last reported
    Clock::Handle FVigia = 0;
    int FVigiasRestantes = 0;
    Ref<Recarga> FRecarga;
    Clock::Handle FSaidaDoToque = 0;

    // Its life.
    bool FRecarregando = false;
    qint64 FFundoDesde = -1;
    bool FConectadoAoSair = false;
    bool FNotificacoesPedidas = false, FServicoRelatado = false;
    Owner FConferencias; // of the connection, after a while in the background
    ServicoEmPrimeiroPlano FServico;
    std::vector<std::pair<Weak<DisplayNode>, QString>> FVelhos; // what earlier clients had on the stage, by class
    Ref<Desempenho> FDesempenho;
    qint32 FRelatoN = 0; // the last line sent
    Ref<TextField> FAviso;
    qint64 FUltimoVoltar = -10'000;
};
