/*
 * Asks the site for the state of the purchases, opens and cancels orders, and chooses the view
 * that fits each answer. All requests go through Pedir, which notes the number of the view they
 * were sent from and drops the answer if another view has come since. So a method that shows a
 * message must do it before it sends its request, or it would discard its own answer. FEstado
 * holds the last state loaded, and the decisions about terms, free mode and waiting orders are
 * read from it.
 */
#include "launcher/Recarga.h"

#include "Platform/Errors.h"

namespace {
bool Pendente(const Value& pedido) { return pedido[u"status"].ToText() == u"pendente"; }
QString Caminho(qint64 pedido) { return u"recarga/pedidos/"_s + QString::number(pedido); }
} // namespace

void Recarga::Construct(const QString& site, std::function<QString()> cookie) {
    // Paths are added straight to it, so it has to end with a slash.
    FSite = site;
    FCookie = std::move(cookie);
    Montar();
}

void Recarga::Abrir() {
    Mensagem(u"Carregando…"_s);
    CarregarEstado();
}

void Recarga::Fechar() {
    // Clearing the body also stops the clock and makes answers still on their way stale, so none
    // of them draws on a closed screen.
    LimparCorpo();
    RemoveFromParent();
}

void Recarga::Pedir(Http::Request::Verb verbo, const QString& caminho, Resposta depois, const Value& corpo) {
    // Status 0 stands for a request that could not be made. In that case it is called before Pedir
    // returns, so callers must have their own state ready before they call Pedir.
    const auto terminar = [this, vez = FVez, depois = std::move(depois)](qint32 status, const QByteArray& texto) {
        if (vez != FVez) return;
        const Value resposta = Value::FromJsonOrNone(QString::fromUtf8(texto));
        // Whatever is not a JSON record becomes an empty one, so that the callers can look up
        // fields without checking first.
        depois(status, resposta.Is() == Value::Record ? resposta : Value::NewRecord());
    };
    const QString cookie = FCookie();
    if (cookie.isEmpty()) return terminar(0, {});
    try {
        Http::Send(this,
                   {.Url = FSite + caminho,
                    .Method = verbo,
                    .Body = verbo == Http::Request::Post ? corpo.ToJson() : QByteArray(),
                    .ContentType = "application/json",
                    .Headers = {{"Cookie", "sessao=" + cookie.toUtf8()}},
                    .Cookies = false,
                    .Redirects = false,
                    .Cache = false,
                    .OnDone = [terminar](const Http::Answer& resposta) { terminar(resposta.Status, resposta.Body); },
                    .OnFailed =
                        [terminar](const Http::Answer& resposta) {
                            // An error answer keeps its body, since the site's "mensagem" in it is
                            // shown to the player. After a security error the body is dropped and
                            // the screen's own text is used.
                            terminar(resposta.Status,
                                     resposta.Failed == Http::SecurityError ? QByteArray() : resposta.Body);
                        }});
    } catch (const Failure&) {
        terminar(0, {});
    }
}

// The state.

void Recarga::CarregarEstado(std::function<void()> depois) {
    Pedir(Http::Request::Get, u"recarga/estado"_s, [this, depois](qint32 status, const Value& resposta) {
        if (status == 401)
            return Mensagem(u"Sua sessão terminou. Feche o app e entre de novo para recarregar."_s, true);
        if (status != 200) {
            const QString mensagem = resposta[u"mensagem"].ToText();
            return Mensagem(mensagem.isEmpty() ? u"A recarga não está disponível neste servidor."_s : mensagem, true);
        }
        FEstado = resposta;
        PintarSaldo();
        // Whoever passes a next step decides on the view alone; the jump to a waiting order is for
        // the plain call.
        if (depois) return depois();
        const Value pedido = PedidoPendente();
        if (pedido.IsNone()) MostrarPacotes();
        else MostrarPedido(pedido[u"id"].ToWhole());
    });
}

void Recarga::VoltarAosPacotes() {
    // Shows the packages even when an order is waiting, as the player has just come from it.
    // MostrarPacotes offers the way back to it.
    CarregarEstado([this] { MostrarPacotes(); });
}

Value Recarga::PedidoPendente() const {
    if (Livre()) return {};
    const Value::Items& pedidos = FEstado[u"pedidos"].AsList();
    const auto pendente = std::find_if(pedidos.begin(), pedidos.end(), Pendente);
    return pendente == pedidos.end() ? Value() : *pendente;
}

// The terms of purchase.

bool Recarga::PrecisaAceitar() const {
    const Value& termos = FEstado[u"termos"];
    return !Livre() && termos[u"versao"].Truth() && !termos[u"aceito"].Truth();
}

void Recarga::AnotarAceite(bool aceito) {
    Value termos = FEstado[u"termos"];
    // Keeps the loaded state in step with what the site has just shown, so that PrecisaAceitar is
    // right without loading it again.
    termos.Set(u"aceito"_s, aceito);
    FEstado.Set(u"termos"_s, termos);
}

// Orders.

// The answer to the last order got lost, and it may exist all the same: no second one is opened beside it.
void Recarga::Conferir(const QString& pacote, const QString& versaoAceita) {
    Mensagem(u"Conferindo o último pedido…"_s);
    CarregarEstado([=, this] {
        if (const Value pedido = PedidoPendente(); !pedido.IsNone()) return MostrarPedido(pedido[u"id"].ToWhole());
        if (Livre()) return MostrarPacotes(); // the balance tells whether it came
        Comprar(pacote, versaoAceita);
    });
}

void Recarga::Comprar(const QString& pacote, const QString& versaoAceita) {
    // The flag is cleared before the check, so when Conferir finds no order and calls Comprar
    // again, the order is sent instead of being checked once more.
    if (std::exchange(FSemResposta, false)) return Conferir(pacote, versaoAceita);
    if (versaoAceita.isEmpty() && PrecisaAceitar()) return MostrarAceite(pacote);
    Mensagem(Livre() ? u"Creditando…"_s : u"Gerando o Pix…"_s);
    Value corpo = Value::Entries{{u"pacote"_s, pacote}};
    if (!versaoAceita.isEmpty()) corpo.Set(u"aceiteTermos"_s, versaoAceita);
    if (const Value& metodos = FEstado[u"metodos"]; metodos.Count() > 0) corpo.Set(u"metodo"_s, metodos[0]);
    const auto tratar = [this, pacote, versaoAceita](qint32 status, const Value& resposta) {
        const bool comTermos = !FEstado[u"termos"].IsNone();
        // The site asks for acceptance that the loaded state did not call for. The same package
        // goes back to the terms, and the purchase goes on from there.
        if (status == 428 && comTermos) {
            AnotarAceite(false);
            return MostrarAceite(pacote);
        }
        if (status == 201 && comTermos && !versaoAceita.isEmpty()) AnotarAceite(true);
        const Value& pedido = resposta[u"pedido"];
        if (status == 201 && !pedido.IsNone()) return DesenharPedido(pedido);
        // In both cases the order may exist without its number being known here, so the next
        // purchase goes through Conferir first. A clear refusal leaves the flag down.
        FSemResposta = status == 0 || status == 201; // or its answer was cut
        const QString mensagem = resposta[u"mensagem"].ToText();
        MostrarPacotes(!mensagem.isEmpty() ? mensagem
                       : FSemResposta      ? u"Sem conexão com o servidor. Tente de novo."_s
                                           : u"Não foi possível abrir o pedido."_s);
    };
    Pedir(Http::Request::Post, u"recarga/pedidos"_s, tratar, corpo);
}

void Recarga::MostrarPedido(qint64 id) {
    Mensagem(u"Carregando o pedido…"_s);
    Pedir(Http::Request::Get, Caminho(id), [this](qint32 status, const Value& resposta) {
        const Value& pedido = resposta[u"pedido"];
        if (status == 200 && !pedido.IsNone()) DesenharPedido(pedido);
        else MostrarPacotes();
    });
}

void Recarga::RelogioOnTempo() {
    Pedir(Http::Request::Get, Caminho(FPedidoAberto), [this](qint32 status, const Value& resposta) {
        const Value& pedido = resposta[u"pedido"];
        // A failed look changes nothing; the next tick asks again. If several looks are under way,
        // the first one that changes the view makes the others stale.
        if (status != 200 || pedido.IsNone() || Pendente(pedido)) return;
        if (pedido[u"status"].ToText() == u"pago") Concluido(pedido);
        else VoltarAosPacotes();
    });
}

void Recarga::Cancelar() {
    // The answer is not read: the state loaded next tells what became of the order, even if the
    // cancelling failed.
    Pedir(Http::Request::Post, Caminho(FPedidoAberto) + u"/cancelar"_s,
          [this](qint32, const Value&) { VoltarAosPacotes(); });
}
