/*
 * Takes the launcher from the parameters of the game page to a running client, and looks after the
 * client's requests from then on. BaixarVersoes fetches the resource list, VersoesOnCompleto reads
 * it into FVersoes and FTamanhos, and ClienteOnInit makes the client and hands both to it.
 * ClienteOnCompleto then swaps the login screen for the game and connects the hooks through which
 * the client asks for a reload or an end. A failure before that point goes to Falhou.
 */
#include "launcher/Main.h"

#include "launcher/Dados.h"
#include "launcher/Desempenho.h"
#include "launcher/Recarga.h"

#include <QXmlStreamReader>

namespace {
constexpr qint64 VIGIA_Intervalo = 60'000;
constexpr int VIGIA_Vezes = 120;
} // namespace

// The resource list: where each content file lies, and how large it is.

void Main::BaixarVersoes() {
    static const QString aviso = u"Baixando a lista de recursos…"_s;
    Estado(aviso);
    const QString versao = FParametros.value(u"version"_s);
    const auto naoBaixou = [this](const QString& motivo) {
        Falhou(u"Não foi possível baixar a lista de recursos (%1)."_s.arg(motivo));
    };
    try {
        // The version stands in the address twice: version 12 gives "12/resource_12.xml" right
        // after cdnRoot. No slash is put between them, so cdnRoot has to bring its own.
        Http::Send(this, {.Url = u"%1%2/resource_%2.xml"_s.arg(FParametros.value(u"cdnRoot"_s), versao),
                          .OnProgress =
                              [this](qint64 recebidos, qint64) {
                                  Estado(u"%1 %2 KB"_s.arg(aviso, QString::number(qRound(double(recebidos) / 1024))));
                              },
                          .OnDone =
                              [this, naoBaixou](const Http::Answer& resposta) {
                                  if (resposta.Ok()) VersoesOnCompleto(resposta.Body);
                                  else naoBaixou(u"HTTP %1"_s.arg(resposta.Status));
                              },
                          .OnFailed = [naoBaixou](const Http::Answer& resposta) { naoBaixou(resposta.Message); }});
    } catch (const Failure& erro) {
        // Send can also throw before a request is under way; the player then gets the same message
        // as for a later failure.
        naoBaixou(erro.What());
    }
}

void Main::VersoesOnCompleto(const QByteArray& texto) {
    // Emptied first, so that a list read after a reload keeps no paths of the one before.
    FVersoes.clear();
    FTamanhos.clear();
    QXmlStreamReader xml(texto);
    xml.readNextStartElement(); // of any name
    while (xml.readNextStartElement()) {
        if (xml.name() != u"Data") {
            xml.skipCurrentElement();
            continue;
        }
        // The children of a Data element are gathered by name, in whatever order they come. Of two
        // entries with the same key the later one counts, and a missing version or size becomes an
        // empty text.
        Textos arquivo;
        while (xml.readNextStartElement()) {
            const QString nome = xml.name().toString();
            arquivo[nome] = xml.readElementText(QXmlStreamReader::IncludeChildElements);
        }
        const QString caminho = arquivo.value(u"key"_s);
        FVersoes[caminho] = arquivo.value(u"version"_s);
        FTamanhos[caminho] = arquivo.value(u"size"_s);
    }
    while (!xml.atEnd()) xml.readNext(); // what follows must be in order too
    // A broken list may have filled part of the maps by now, but no client is made from them and
    // the next reading clears them.
    if (xml.hasError()) return Falhou(u"A lista de recursos veio quebrada (%1)."_s.arg(xml.errorString()));
    TrocarTexturasDoCelular();
    CarregarCliente();
}

// The content server also holds textures made for phones. Each takes the place of the one version that it was made
// from; the site may have a newer one by now.
void Main::TrocarTexturasDoCelular() {
    FTexturasTrocadas = 0;
    // The swap is optional: on a failure the game starts with the versions as they stand,
    // including those already swapped.
    try {
        const Value lista = Value::FromJson(LerDado(u"texturas-do-celular.json"_s));
        for (const auto& [caminho, textura] : lista[u"arquivos"].AsRecord()) {
            const auto versao = FVersoes.find(caminho);
            // An entry is a list of the version it replaces and its own size. With ["7", "5120"],
            // a path at version 7 gets the list's common version and the size 5120, while a path
            // at version 8 keeps both of its values.
            if (versao == FVersoes.end() || textura.Is() != Value::List || *versao != textura[0].ToText()) continue;
            *versao = lista[u"versao"].ToText();
            FTamanhos[caminho] = textura[1].ToText();
            ++FTexturasTrocadas;
        }
    } catch (const Failure& erro) {
        Relatar(u"[textura] a lista das texturas do celular falhou: "_s + erro.What());
    }
}

// The client.

void Main::CarregarCliente() {
    Estado(u"Abrindo o jogo…"_s);
    // Lets the handler of the download return before the client is made.
    Clock::After<&Main::ClienteOnInit>(0, this);
}

void Main::ClienteOnInit() {
    try {
        FCliente = FFabrica(FParametros);
    } catch (...) {
        return Falhou(u"O cliente do jogo não abriu (%1)."_s.arg(CurrentError()));
    }
    try {
        FCliente->CoerceProperties(FParametros);
        FCliente->CoerceResourceConfig(FVersoes, FTamanhos);
    } catch (...) {
        const QString motivo = CurrentError();
        // A client that didn't take its settings is dropped, since elsewhere a set FCliente means
        // there is one to work with. The reason is read before that.
        FCliente.reset();
        return Falhou(u"Não foi possível preparar o cliente (%1)."_s.arg(motivo));
    }
    ClienteOnCompleto();
}

void Main::ClienteOnCompleto() {
    FecharCampo();
    DesmontarTela();
    FNoJogo = true;
    FTentativas = 0;
    // Only a start that follows a reload looks at what the earlier client left.
    if (std::exchange(FRecarregando, false)) ColetarVelho();
    FDesempenho->SetCliente(FCliente.get());
    GetStage()->AddChild(FCliente->Documento());
    // Added again after the game, which would otherwise lie over it.
    GetStage()->AddChild(FDesempenho->Painel());
    try {
        FCliente->LigarGanchos({Bind<&Main::AbrirRecarga>(this), Bind<&Main::ClienteOnRecarregar>(this),
                                Bind<&Main::ClienteOnNaoIniciou>(this), Bind<&Main::ClienteOnSair>(this),
                                Bind<&Main::CookiePara>(this)});
    } catch (...) {
        // The game goes on without its hooks; the site is only told.
        Relatar(u"[app] o cliente veio sem os ganchos da recarga e da reconexão: "_s + CurrentError());
    }
    LigarServico();
    VigiarTexturas();
}

// The client is in the middle of something: it may end only after that.
void Main::ClienteOnRecarregar() {
    Clock::After(0, this, [this] { RecarregarJogo(); });
}

void Main::ClienteOnSair() {
    Clock::After(0, this, [this] {
        // The client goes first, because VoltarATela brings back the login screen only when there
        // is none.
        DescarregarCliente();
        VoltarATela();
        Ocupado(false);
    });
}

void Main::ClienteOnNaoIniciou(const QString& motivo) {
    // The reason is copied into the lambda, as the caller's text may be gone when it runs. The
    // message comes last, once the login screen is there to show it.
    Clock::After(0, this, [this, motivo] {
        DescarregarCliente();
        VoltarATela();
        Falhou(u"O cliente do jogo não abriu (%1)."_s.arg(motivo));
    });
}

void Main::AbrirRecarga() {
    // Made at the first opening and kept for the later ones.
    if (!FRecarga) FRecarga = Create<Recarga>(Endereco({}), Bind<&Main::Cookie>(this));
    FecharCampo();
    Stage& palco = *GetStage();
    // Takes the keyboard away from the game beneath.
    palco.SetFocus(nullptr);
    palco.AddChild(FRecarga);
    // The overlay goes back on top of the reload window, but only if it is on the stage already.
    if (FDesempenho->Painel()->GetStage()) palco.AddChild(FDesempenho->Painel());
    FRecarga->Abrir();
}

// Tells the site of textures that could not be decoded.

void Main::VigiarTexturas() {
    // This runs for each client that starts, so the watch of the one before has to end first.
    Clock::Cancel(FVigia);
    // No real count is -1, so the first reading is reported even when it is 0.
    FFalhasDeTextura = -1;
    // 120 readings, one a minute, make two hours.
    FVigiasRestantes = VIGIA_Vezes;
    Relatar(u"[textura] trocadas=%1"_s.arg(FTexturasTrocadas));
    FVigia = Clock::Every<&Main::VigiaOnTempo>(VIGIA_Intervalo, this);
}

void Main::VigiaOnTempo() {
    // The last tick stops the timer but is still read below. Ticks without a client use up the
    // count too.
    if (--FVigiasRestantes == 0) Clock::Cancel(FVigia);
    if (!FCliente) return;
    const auto [falhas, ultima] = FCliente->LerFalhasDeTextura();
    // Only a changed count is told; the new one is stored in the same step.
    if (std::exchange(FFalhasDeTextura, falhas) == falhas) return;
    Relatar(u"[textura] falhas=%1 ultima=%2"_s.arg(QString::number(falhas), ultima));
}
