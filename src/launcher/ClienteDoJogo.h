#pragma once

#include "Platform/Display/Container.h"

#include <QHash>

using Textos = QHash<QString, QString>;

// One run of the game client, as the launcher sees it: all that the launcher may ask of the client, and the client of
// the launcher. Any call may throw; the launcher survives it.
class ClienteDoJogo {
public:
    virtual ~ClienteDoJogo() = default; // ends the session, and with it all that the run had

    // Before the client's first frame.
    virtual void CoerceProperties(const Textos& parametros) = 0;
    virtual void CoerceResourceConfig(const Textos& versoes, const Textos& tamanhos) = 0; // by the content's paths
    // The client's root object. It starts on its first frame on the stage.
    virtual Ref<DisplayNode> Documento() = 0;
    // What the game asks of the launcher.
    struct Ganchos {
        std::function<void()> AbrirRecarga, Recarregar;
        std::function<void(const QString& motivo)> NaoIniciou;  // on its first frame; it won't try again
        std::function<void()> Sair;                             // back to the login screen
        std::function<QString(const QString& endereco)> Sessao; // the cookie that goes there, if any
    };
    virtual void LigarGanchos(const Ganchos& ganchos) = 0;

    // While it runs.
    enum Conexoes { Indefinida, Conectada, Caida }; // Indefinida: none yet, connecting, or the server kicked the player
    virtual Conexoes Conexao() const = 0;
    struct FalhasDeTextura {
        qint32 Falhas = 0;
        QString UltimaFalha;
    };
    virtual FalhasDeTextura LerFalhasDeTextura() const = 0;

    // For the performance overlay.
    virtual DisplayContainer* RaizDaTela() const = 0;       // the UI root; none before the first frame
    virtual bool Escurece(const DisplayNode& no) const = 0; // it keeps clicks from the bars while a window is open
    struct Processadores {
        qint32 Geracao = 0;
        QString Resumo, Diagnostico, Classes;
    };
    virtual Processadores LerProcessadores() const = 0;
    struct Texturas { // how many the repositories know
        qsizetype Modelos = 0, Skills = 0, Lobby = 0;
    };
    virtual Texturas ContarTexturas() const = 0;

    // Its end: these two, then the destructor. What it has put on the stage the launcher takes off.
    virtual void DescartarNoApp(Stage* palco) = 0;
    virtual void Desconectar() = 0;
};

// Makes a client, to which the launch parameters are also given as its own. Throws when it can't.
using FabricaDeClientes = std::function<std::unique_ptr<ClienteDoJogo>(const Textos& parametros)>;

// The game itself.
std::unique_ptr<ClienteDoJogo> AbrirCliente(const Textos& parametros);
