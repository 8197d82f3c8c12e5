#pragma once

#include "Platform/Clock.h"
#include "Platform/Display/Container.h"
#include "Platform/Display/TextField.h"
#include "Platform/Http.h"

// The launcher's own screen in which the player buys gold. The site makes the orders and credits them; the game learns
// of it by itself.
class Recarga : public DisplayContainer {
public:
    // The cookie is the site's session at the moment of the call; "" for none.
    void Construct(const QString& site, std::function<QString()> cookie);
    void Abrir(); // starts a visit; whoever calls has put the screen on the stage
    void Fechar();
    bool Aberta() const { return GetStage(); }

private:
    using Resposta = std::function<void(qint32 status, const Value& resposta)>; // always a record

    void Pedir(Http::Request::Verb verbo, const QString& caminho, Resposta depois,
               const Value& corpo = Value::NewRecord());
    void CarregarEstado(std::function<void()> depois = {}); // at first: to the order that waits, or to the packages
    void VoltarAosPacotes();
    Value PedidoPendente() const; // none in free mode
    bool Livre() const { return FEstado[u"livre"].Truth(); }
    bool PrecisaAceitar() const;
    void AnotarAceite(bool aceito);
    void Comprar(const QString& pacote, const QString& versaoAceita = {});
    void Conferir(const QString& pacote, const QString& versaoAceita);
    void MostrarPedido(qint64 id);
    void RelogioOnTempo();
    void Cancelar();

    // Recarga_Vistas.cpp: what the player sees. Each view takes the place of the one before, and what was asked there
    // is no longer awaited.
    void Montar();
    void PintarSaldo();
    void LimparCorpo();
    double Aviso(const QString& texto, bool erro, double y); // where it ends
    void Mensagem(const QString& texto, bool erro = false);
    void MostrarPacotes(const QString& aviso = {});
    Ref<DisplayNode> Pacote(const Value& pacote);
    void MostrarAceite(const QString& pacote);
    void LerTermos();
    void DesenharPedido(const Value& pedido);
    void Concluido(const Value& pedido);

    QString FSite;
    std::function<QString()> FCookie;
    Ref<DisplayContainer> FPainel, FSaldo, FCorpo;
    Ptr<TextField> FTermos;     // leads to them
    bool FSemResposta = false;  // the last order's answer got lost
    Value FEstado;              // as the site last told it
    Clock::Handle FRelogio = 0; // looks at the order that is shown
    qint64 FPedidoAberto = 0;
    int FVez = 0; // counts the views
};
