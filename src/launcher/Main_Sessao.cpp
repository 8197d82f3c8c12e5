/*
 * Logs the player in to the site over HTTP and turns the game page into the launch parameters. A
 * login by hand runs from EntrarOnClick through Pedir to EntrarOnResposta, which takes the session
 * cookie into FCookie and goes on to PedirJogo; a kept session starts at PedirJogo without a
 * password. JogoOnResposta ends the chain by filling FParametros and calling BaixarVersoes.
 * FPedido owns the login or game page request under way, while the server's status is asked apart
 * from it. LerGuardado and Guardar carry the name and the session from one run to the next.
 */
#include "launcher/Main.h"

#include "Platform/Secret.h"
#include "Platform/Store.h"
#include "Resources/Settings.h"

#include <QHostAddress>
#include <QRegularExpression>
#include <QUrl>
#include <QUrlQuery>

namespace {
constexpr Text COOKIE = u"sessao"; // of the site's session
// In milliseconds: the first bounds a silence and the second the whole request, so an answer that
// trickles in still ends after 20 s.
constexpr qint64 PRAZO_Silencio = 15'000, PRAZO_Total = 20'000;

// Scheme, host and port: a session belongs to these.
QString Origem(const QString& endereco) {
    return QUrl(endereco).adjusted(QUrl::RemovePath | QUrl::RemoveQuery | QUrl::RemoveFragment).toString();
}

Store& Guardados() { return Store::Named(u"kestor-super-app"_s); }

// A header may hold several cookies, joined by commas; a date in it has commas of its own.
QString CookieDaResposta(const Http::HeaderList& cabecalhos) {
    // Splits only where a name and "=" follow the comma. After the weekday of a date come a number
    // and a space, so the lookahead fails there and the date stays whole.
    static const QRegularExpression entre(u",(?=\\s*[A-Za-z0-9_-]+=)"_s);
    const QString comeco = COOKIE + u"="_s;
    for (const auto& [nome, valor] : cabecalhos) {
        if (nome.compare("set-cookie", Qt::CaseInsensitive) != 0) continue;
        for (const QString& parte : QString::fromUtf8(valor).split(entre)) {
            const QString cookie = parte.trimmed();
            // "sessao=abc; Path=/" gives "abc". The "=" in the prefix keeps a cookie whose name
            // merely starts the same from matching.
            if (cookie.startsWith(comeco)) return cookie.mid(comeco.size()).section(u';', 0, 0);
        }
    }
    return {};
}

// The plus signs go first: "a%2Bb+c" becomes "a+b c". In the other order the decoded plus would
// turn into a space too.
QString Decodificado(QString texto) { return QUrl::fromPercentEncoding(texto.replace(u'+', u' ').toUtf8()); }

// The launch parameters in the game page; empty when it has none.
Textos LerParametros(const QString& pagina) {
    // The value must follow the name directly, with only white space between them. Holder is
    // escaped, so punctuation in it matches literally.
    const QRegularExpression suporte(
        u"name=[\"']%1[\"']\\s+value=\"([^\"]*)\""_s.arg(QRegularExpression::escape(Settings::Current().Holder)));
    // Without a match this is empty, the loop below finds no "=", and the caller gets an empty
    // map.
    QString valor = suporte.match(pagina).captured(1);
    // "&amp;" comes last, so that "&amp;lt;" ends as "&lt;" and not as "<". All this has to happen
    // before the split, because the separators themselves may be written as "&amp;".
    for (const auto& [entidade, sinal] : {std::pair(u"&quot;"_s, u"\""_s),
                                          {u"&lt;"_s, u"<"_s},
                                          {u"&gt;"_s, u">"_s},
                                          {u"&#39;"_s, u"'"_s},
                                          {u"&amp;"_s, u"&"_s}})
        valor.replace(entidade, sinal);
    Textos parametros;
    for (const QString& par : valor.split(u'&')) {
        // The first "=" divides, so a value may contain more of them. A piece without a name is
        // dropped, and a repeated name keeps its last value.
        const qsizetype igual = par.indexOf(u'=');
        if (igual > 0) parametros[Decodificado(par.left(igual))] = Decodificado(par.mid(igual + 1));
    }
    return parametros;
}

// Only the values are encoded: "a&b" goes out as "a%26b". The names must therefore be plain
// already.
QByteArray Formulario(const QList<std::pair<QString, QString>>& campos) {
    QByteArray corpo;
    for (const auto& [nome, valor] : campos)
        corpo += (corpo.isEmpty() ? "" : "&") + nome.toUtf8() + '=' + QUrl::toPercentEncoding(valor);
    return corpo;
}
} // namespace

// Throws Failure unless the site uses HTTPS, or plain HTTP on a loopback address. QHostAddress
// reads numeric addresses only, so "localhost" over HTTP is refused as well.
QString Main::Endereco(const QString& caminho) {
    const QUrl site(Settings::Current().Site);
    const bool seguro =
        site.scheme() == u"https" || (site.scheme() == u"http" && QHostAddress(site.host()).isLoopback());
    if (!seguro) throw Failure(u"o endereço do site não usa HTTPS"_s);
    return site.toString() + (site.path().endsWith(u'/') ? u""_s : u"/"_s) + caminho;
}

QString Main::CookiePara(const QString& endereco) {
    return Origem(endereco) == Origem(Endereco({})) && !FCookie.isEmpty() ? COOKIE + u"="_s + FCookie : QString();
}

// Sends one POST and hands its outcome to tratar. The request and its deadline are both tied to
// FPedido, and a new call replaces the one before.
void Main::Pedir(const QString& caminho, Http::Request pedido, Resposta tratar) {
    FPedido = std::make_unique<Owner>();
    const auto terminar = [this, tratar = std::move(tratar)](const Http::Answer& resposta) {
        // Released before tratar runs, because tratar may call Pedir again, as EntrarOnResposta
        // does through PedirJogo. Releasing it afterwards would destroy that new request.
        FPedido.reset();
        tratar(resposta);
    };
    pedido.Method = Http::Request::Post;
    // Redirects stay off because EntrarOnResposta needs the 302 or 303 itself, with its cookie
    // header. The session is sent by hand in PedirJogo.
    pedido.Cookies = pedido.Redirects = pedido.Cache = false;
    pedido.IdleTimeout = PRAZO_Silencio;
    pedido.OnDone = pedido.OnFailed = terminar;
    try {
        pedido.Url = Endereco(caminho);
        Http::Send(FPedido.get(), std::move(pedido));
    } catch (const Failure& erro) {
        return Falhou(u"Pedido recusado pelo app: "_s + erro.What());
    }
    // The empty answer carries no HTTP status, which the handlers report as a missing connection.
    Clock::After(PRAZO_Total, FPedido.get(), [terminar] { terminar({}); });
}

// The server's status.

void Main::ConsultarServidor() {
    // Does not go through Pedir, so asking for the status leaves a login under way alone.
    try {
        Http::Send(this, {.Url = Endereco(u"api/status"_s),
                          .OnDone = Bind<&Main::ServidorOnResposta>(this),
                          .OnFailed = [this](const Http::Answer&) { Servidor(u"sem conexão"_s, COR_Neutra); }});
    } catch (const Failure& erro) {
        Servidor(erro.What(), COR_Manutencao);
    }
}

void Main::ServidorOnResposta(const Http::Answer& resposta) {
    const Value servidor = Value::FromJsonOrNone(QString::fromUtf8(resposta.Body));
    // An answer that is not JSON blanks the label; one without "online" counts as maintenance.
    if (servidor.IsNone()) return Servidor({}, COR_Neutra);
    const Value& online = servidor[u"online"];
    if (servidor[u"jogo"].ToText() == u"manutencao" || online.IsNone())
        return Servidor(u"em manutenção"_s, COR_Manutencao);
    Servidor(QString::number(online.ToWhole()) + u" on-line"_s, COR_Aberto);
}

// Login.

void Main::EntrarSozinho() {
    FUsuario->SetText(Settings::Current().User);
    FSenha->SetText(Settings::Current().Password);
    if (EntraSozinho()) EntrarOnClick();
}

bool Main::EntraSozinho() { return !Settings::Current().Password.isEmpty(); }

void Main::EntrarOnClick() {
    if (FOcupado || FNoJogo) return;
    const QString usuario = FUsuario->Text(), senha = FSenha->Text();
    // With no password typed, a session already in hand is enough; this comes before the check for
    // empty fields, which would refuse it.
    if (senha.isEmpty() && !FCookie.isEmpty()) return EntrarComCookie();
    if (usuario.isEmpty() || senha.isEmpty()) return Estado(u"Digite o usuário e a senha."_s, true);
    GetStage()->SetFocus(nullptr);
    Ocupado(true);
    Estado(u"Entrando…"_s);
    Pedir(u"entrar"_s,
          {.Body =
               Formulario({{u"usuario"_s, usuario}, {u"senha"_s, senha}, {u"lembrar"_s, FLembrar ? u"on"_s : u""_s}})},
          Bind<&Main::EntrarOnResposta>(this));
}

void Main::EntrarComCookie() {
    Estado(u"Entrando com a sessão guardada…"_s);
    PedirJogo(true);
}

void Main::EntrarOnResposta(const Http::Answer& resposta) {
    switch (resposta.Status) {
    case 302:
    case 303:
        break;
    case 400:
        // Makes the next Enter open the password field instead of sending the form again; see
        // LoginOnTecla.
        FSenhaErrada = true;
        return Falhou(u"Usuário ou senha incorretos."_s);
    case 429:
        return Falhou(u"Muitas tentativas. Espere alguns minutos e tente de novo."_s);
    default:
        return Falhou(u"Não foi possível entrar (%1)."_s.arg(resposta.Status > 0 ? u"HTTP %1"_s.arg(resposta.Status)
                                                                                 : u"sem conexão com o site"_s));
    }
    const QString cookie = CookieDaResposta(resposta.Headers);
    if (cookie.isEmpty()) return Falhou(u"O servidor aceitou o login, mas a sessão não chegou ao app. (sem cookie)"_s);
    FCookie = cookie;
    FSenha->SetText({});
    // FCookie serves this run in either case. Without FLembrar an empty session is stored, which
    // replaces one kept earlier.
    Guardar(FUsuario->Text(), FLembrar ? cookie : QString());
    Estado(u"Abrindo o servidor…"_s);
    PedirJogo(false);
}

// The game page.

void Main::PedirJogo(bool guardado) {
    // Needed here too: a login with the kept session arrives without having passed through
    // EntrarOnClick's own call.
    Ocupado(true);
    Pedir(u"jogar"_s, {.Body = "servidor=0", .Headers = {{"Cookie", (COOKIE + u"="_s + FCookie).toUtf8()}}},
          guardado ? Resposta(Bind<&Main::JogoGuardadoOnResposta>(this)) : Bind<&Main::JogoOnResposta>(this));
}

void Main::JogoGuardadoOnResposta(const Http::Answer& resposta) {
    // Here 401 and 303 mean that the kept session is no longer accepted. Other answers are treated
    // as after a login by hand.
    if (resposta.Status != 401 && resposta.Status != 303) return JogoOnResposta(resposta);
    FCookie.clear();
    FTentativas = 0;
    // UsuarioGuardado is read before Guardar clears the store, so the name survives while the
    // session is dropped.
    Guardar(UsuarioGuardado());
    Ocupado(false);
    Estado(u"A sessão guardada terminou. Entre de novo."_s);
    ConsultarServidor();
}

void Main::JogoOnResposta(const Http::Answer& resposta) {
    const qint32 status = resposta.Status;
    if (status != 200 || resposta.Body.isEmpty()) {
        // RecarregarJogo sets FTentativas to 8, which allows up to eight repeats, 5 s apart. Only
        // a missing connection or a 5xx is repeated, since other answers would hardly change by
        // waiting.
        if (FTentativas > 0 && (status == 0 || status >= 500)) {
            --FTentativas;
            Estado(u"O servidor não respondeu. Tentando de novo em 5 s…"_s);
            Clock::After(5000, this, [this] { PedirJogo(true); });
            return;
        }
        FTentativas = 0;
        return Falhou(status == 401   ? u"A sessão terminou. Entre de novo."_s
                      : status == 503 ? u"O jogo está em manutenção. Tente de novo em instantes."_s
                      : status > 0    ? u"O servidor não abriu o jogo (HTTP %1)."_s.arg(status)
                                      : u"Sem conexão com o servidor. Toque em Entrar, ou feche e abra o jogo."_s);
    }
    Textos parametros = LerParametros(QString::fromUtf8(resposta.Body));
    // The index creates the entry when the page has none, so one isEmpty covers both a missing and
    // an empty root.
    QString& raiz = parametros[u"cdnRoot"_s];
    if (parametros.value(u"token"_s).isEmpty() || raiz.isEmpty())
        return Falhou(u"A página do jogo veio sem os dados de entrada."_s);
    // "/cdn" becomes the site's address followed by "cdn"; the leading slash is cut because
    // Endereco supplies one.
    if (raiz.startsWith(u'/')) raiz = Endereco(raiz.mid(1));
    FParametros = parametros;
    BaixarVersoes();
}

// What is kept on the device: the name in a store, the session in the keychain. Each says of which site it is: the
// keychain may refuse what the store has taken.

QString Main::UsuarioGuardado() {
    const bool daqui = Guardados()[u"site"].ToText() == Origem(Settings::Current().Site);
    return daqui ? Guardados()[u"usuario"].ToText() : QString();
}

void Main::LerGuardado() {
    if (Guardados().All().Has(CHAVE.View())) { // earlier versions kept it there in clear, and not of which site it was
        Guardados().Remove(CHAVE.View());
        Guardados().Flush();
    }
    FUsuario->SetText(UsuarioGuardado());
    if (!FUsuario->Text().isEmpty()) Secrets::Get(CHAVE, this, Bind<&Main::CookieOnLido>(this));
}

// The keychain may take its time: by now the player may be logging in by hand.
void Main::CookieOnLido(const QString& guardado) {
    if (guardado.isEmpty() || !FCookie.isEmpty() || FOcupado) return;
    const qsizetype fim = guardado.indexOf(u' '); // of the site; earlier versions kept the session alone
    if (fim >= 0 && guardado.first(fim) != Origem(Settings::Current().Site)) return;
    // Without a space fim is -1, so mid(0) takes the whole text, as the older form needs.
    FCookie = guardado.mid(fim + 1);
    // While the player is typing, the session is only held; EntrarOnClick uses it if the password
    // stays empty.
    if (!CampoAberto()) EntrarComCookie();
}

void Main::Guardar(const QString& usuario, const QString& cookie) {
    if (EntraSozinho()) return; // and will again: no need to ask for the keychain
    Guardados().Clear();
    Guardados().Set(u"site"_s, Origem(Settings::Current().Site));
    Guardados().Set(u"usuario"_s, usuario);
    Guardados().Flush();
    // Stored as origin, space, session, the form that CookieOnLido takes apart. An empty session
    // goes without the origin, or it would be read back as something to log in with.
    Secrets::Set(CHAVE, cookie.isEmpty() ? cookie : Origem(Settings::Current().Site) + u' ' + cookie);
}
