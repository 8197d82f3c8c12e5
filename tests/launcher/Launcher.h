#pragma once

#include "Game.h"
#include "Platform/Device.h"
#include "Platform/Display/TextField.h"
#include "Platform/Secret.h"
#include "devserver/DevServer.h"
#include "launcher/Main.h"

#include <QTemporaryDir>

// What the launcher did with its clients.
struct Anotacoes {
    Textos Parametros, Versoes, Tamanhos;
    Ref<DisplayContainer> Documento = Create<DisplayContainer>();
    Ref<DisplayContainer> Raiz;          // of what it shows
    const DisplayNode* Sombra = nullptr; // beneath its open window
    ClienteDoJogo::Ganchos Pedidos;      // what it may ask of the launcher
    ClienteDoJogo::FalhasDeTextura Falhas;
    ClienteDoJogo::Conexoes Conexao = ClienteDoJogo::Conectada;
    QStringList Chamadas;
    QString FalhaEm; // the call that throws
    int Vivos = 0;
};

std::unique_ptr<ClienteDoJogo> FazerCliente(Anotacoes& notas);

// The launcher on the stage, with a site of its own, a keychain in memory, and a client that only takes notes.
class Launcher : public Game {
protected:
    Launcher();
    ~Launcher() override;

    void Iniciar(); // the launcher starts; a second time: as in the next run of the program

    void AbrirSite(quint16 porta = 0); // again, once it has gone
    bool Mostra(const QString& texto); // whether a text on the stage says so
    void Tocar(const QString& texto);  // that shows
    bool Espera(const std::function<bool()>& ate);
    bool Espera(const QString& texto) {
        return Espera([&] { return Mostra(texto); });
    }
    void Passar(qint64 milissegundos) { Clock::Advance(milissegundos); }
    void Digitar(const QString& texto, bool enter = true);
    void Entrar(const QString& usuario = u"ana"_s, const QString& senha = u"segredo+1"_s); // types both, and Enter
    QString Sessao() const; // in the keychain, without its site
    bool NoJogo() { return Cliente.Documento->GetStage(); }
    QStringList Relatos(const QString& marca = {}) const; // what the site was told, without this tag of theirs

    void Conteudo(const QString& caminho, const QByteArray& bytes) const; // of the content server

    static constexpr QPointF USUARIO{600, 310}, SENHA{600, 390}, LEMBRAR{600, 445}, BOTAO{600, 510}, CRIAR{700, 230};

    struct Chaveiro;
    QTemporaryDir Pasta;
    std::unique_ptr<DevServer> Site;
    std::shared_ptr<Chaveiro> Segredos;
    Anotacoes Cliente;
    Ref<Main> App;
};

struct Launcher::Chaveiro : Secrets::Keychain {
    void Read(const QString& chave, std::function<void(const QString&)> pronto) override {
        pronto(Guardados.value(chave));
    }
    void Write(const QString& chave, const QString& segredo, std::function<void()> pronto) override {
        Guardados[chave] = segredo;
        pronto();
    }
    Textos Guardados;
};
