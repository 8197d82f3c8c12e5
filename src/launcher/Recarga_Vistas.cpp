/*
 * Draws the purchase screen: a fixed frame built once by Montar, a balance line repainted by
 * PintarSaldo, and a body that holds one view at a time. Each view begins with LimparCorpo, which
 * stops the clock and counts up FVez, and then places its texts and boxes from top to bottom,
 * mostly by the heights it has measured. Touching a box runs the action it was given, which calls
 * the order logic or another view. The small classes at the top hold no purchase state; what the
 * views show comes from FEstado or from the order passed in.
 */
#include "Platform/Device.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "launcher/Recarga.h"

#include <QRegularExpression>

#include <cmath>

namespace {
constexpr QRgb COR_FUNDO = 0x0E1523, COR_CARTAO = 0x131D31, COR_BORDA = 0x2F4163;
constexpr QRgb COR_TEXTO = 0xEFE8DA, COR_MUDO = 0x8D9BB0;
constexpr QRgb COR_OURO = 0xF5B94A, COR_OURO_ESCURO = 0x875C1F;
constexpr QRgb COR_AZUL = 0x1668D8, COR_AZUL_CLARO = 0x53D9FF;
constexpr QRgb COR_VERDE = 0x4ADE80, COR_ERRO = 0xEF4444, COR_TEXTO_DE_ERRO = 0xFFC4C4;

constexpr QRectF PAINEL{195, 45, 860, 560};
// Leaves 860 - 62 = 798 for the content. Six cards fill exactly that: five steps of 134 and a last
// card of 128.
constexpr double CABECALHO = 62, MARGEM = 31, LARGURA = PAINEL.width() - 2 * MARGEM;
constexpr QSizeF CARTAO{128, 154};
constexpr int POR_LINHA = 6;
constexpr double COLUNA = 134, LINHA = 166;
constexpr qint64 INTERVALO = 4000; // between two looks at an order
constexpr double QR = 230;

QString Ouro(const Value& valor) {
    const double numero = valor.ToReal();
    QString texto = std::isfinite(numero) ? QString::number(std::floor(numero), 'f', 0) : u"0"_s;
    // Puts in the points from the right: 1234567 becomes 1234.567 and then 1.234.567. The limit of
    // 1 for negative numbers keeps a point from landing right after the sign, so -123 stays as it
    // is.
    for (qsizetype i = texto.size() - 3; i > (texto.startsWith(u'-') ? 1 : 0); i -= 3) texto.insert(i, u'.');
    return texto;
}

QString Reais(const Value& valor) {
    const double numero = valor.ToReal();
    // A decimal comma and two places, without points for the thousands: 12.5 gives "R$ 12,50". A
    // value that is not finite is shown as zero.
    return u"R$ "_s + Numbers::ToFixed(std::isfinite(numero) ? numero : 0, 2).replace(u'.', u',');
}

// What the views are made of.

struct Letra {
    // The views fill this with designated initializers, which C++ accepts only in the order of
    // declaration. Moving a field breaks those calls.
    double tamanho = 16;
    QRgb cor = COR_TEXTO;
    bool negrito = false;
    double largura = 0; // it wraps at this one
    TextFormat::Aligns lado = TextFormat::Left;
};

TextField* Escrever(DisplayContainer& em, const QString& texto, QPointF lugar, const Letra& letra = {}) {
    const Ref<TextField> campo = Create<TextField>();
    // A text lies on top of boxes and rows that can be touched, and must not catch the touches
    // meant for them.
    campo->SetTakesPointer(false);
    campo->SetAutoSize(TextField::FromLeft);
    campo->SetDefaultFormat({.Size = letra.tamanho,
                             .Color = letra.cor,
                             .Bold = letra.negrito,
                             .Align = letra.lado,
                             .LineSpacing = letra.largura > 0 ? 3 : 0});
    campo->SetWordWrap(letra.largura > 0);
    // Without a width the field grows with its text on one line, and callers measure it afterwards
    // to centre it or to place what follows. With a width it grows downwards, and its height is
    // what they measure.
    if (letra.largura > 0) campo->SetWidth(letra.largura);
    campo->SetText(texto);
    campo->Move(lugar.x(), lugar.y());
    em.AddChild(campo);
    return campo;
}

void Moeda(Drawing& desenho, QPointF centro, double raio) {
    desenho.LineStyle(2, COR_OURO_ESCURO);
    desenho.BeginFill(COR_OURO);
    // The line is 2 wide and lies half outside the circle, so with a radius smaller by 1 the coin
    // ends exactly at raio.
    desenho.DrawCircle(centro.x(), centro.y(), raio - 1);
    desenho.LineStyle(-1);
    const double lado = raio * 0.56;
    desenho.BeginFill(COR_FUNDO);
    desenho.DrawRect(centro.x() - lado / 2, centro.y() - lado / 2, lado, lado);
    desenho.EndFill();
}

void Moedas(Drawing& desenho, QPointF centro, double raio, int quantas) {
    // Less than the diameter, so the coins overlap, the later over the earlier. The row is
    // centred: four coins of radius 13 stand 16.9 apart, at -25.35, -8.45, 8.45 and 25.35 from the
    // middle.
    const double passo = raio * 1.3;
    for (int i = 0; i < quantas; ++i) Moeda(desenho, centro + QPointF((i - (quantas - 1) / 2.0) * passo, 0), raio);
}

// A box that can be touched.
class Caixa : public DisplayContainer {
public:
    void Construct(QSizeF tamanho, QRgb fundo, QRgb borda, std::function<void()> acao) {
        // Size and fill have to be set before Contornar, which draws with both. Without an action
        // the box is a plain frame: no button mode and no listener.
        FTamanho = tamanho;
        FFundo = fundo;
        Contornar(borda);
        if (acao) AoTocar(std::move(acao));
    }
    // Apart from Construct for an action that needs the finished box itself, as the copy button
    // does.
    void AoTocar(std::function<void()> acao) {
        FAcao = std::move(acao);
        SetButtonMode(true);
        On<&Caixa::OnTocar>(Pointer::Click, this);
    }
    void Contornar(QRgb borda) {
        // Redraws the whole box, so a new border replaces the old one instead of lying over it.
        Drawing& desenho = Graphics();
        desenho.Clear();
        desenho.LineStyle(1, borda);
        desenho.BeginFill(FFundo);
        desenho.DrawRoundRect(0, 0, FTamanho.width(), FTamanho.height(), 10);
        desenho.EndFill();
    }

private:
    void OnTocar() {
        // The strings that the action captured must live on, too: Comprar receives them by
        // reference and clears the body before it sends them.
        const auto acao = FAcao; // it may end this box
        acao();
    }
    QSizeF FTamanho;
    QRgb FFundo = 0;
    std::function<void()> FAcao;
};

class Botao : public Caixa {
public:
    void Construct(const QString& texto, QSizeF tamanho, bool principal, std::function<void()> acao) {
        Caixa::Construct(tamanho, principal ? COR_AZUL : COR_CARTAO, principal ? COR_AZUL_CLARO : COR_BORDA,
                         std::move(acao));
        // Begins empty; Trocar then writes the first label, so the centring is done in one place.
        // It needs FMeio, which is why that is set before.
        FTexto = Escrever(*this, {}, {}, {.tamanho = tamanho.height() >= 42 ? 17.0 : 16.0, .negrito = true});
        FMeio = {tamanho.width() / 2, tamanho.height() / 2};
        Trocar(texto);
    }
    void Trocar(const QString& texto) {
        FTexto->SetText(texto);
        // The width changes with each label, so the place is worked out again after the text is
        // set.
        FTexto->Move(FMeio.x() - FTexto->Width() / 2, FMeio.y() - FTexto->Height() / 2);
    }

private:
    TextField* FTexto = nullptr;
    QPointF FMeio;
};

template <class T> T* Por(DisplayContainer& em, const Ref<T>& no, double x, double y) {
    no->Move(x, y);
    em.AddChild(no);
    return no;
}

// A sentence with a box to tick before it.
class Marca : public DisplayContainer {
public:
    static constexpr double LADO = 30;

    void Construct(const QString& texto, std::function<void(bool)> aoMudar) {
        FAoMudar = std::move(aoMudar);
        // The text gets what the tick box and a gap of 12 leave: 798 - 42 = 756. A long sentence
        // wraps, and the row grows with it; a short one is centred on the height of the box.
        TextField* campo = Escrever(*this, texto, {LADO + 12, 0}, {.largura = LARGURA - LADO - 12});
        FAltura = std::max(LADO, campo->Height());
        campo->SetY((FAltura - campo->Height()) / 2);
        SetButtonMode(true);
        On<&Marca::OnTocar>(Pointer::Click, this);
        Desenhar();
    }

private:
    void OnTocar() {
        // The callback hears of changes only, not of the unticked start. Whoever depends on the
        // mark has to set that first state himself, as MostrarAceite does.
        FMarcada = !FMarcada;
        Desenhar();
        FAoMudar(FMarcada);
    }
    void Desenhar() {
        Drawing& desenho = Graphics();
        desenho.Clear();
        desenho.BeginFill(COR_FUNDO, 0); // the whole row can be touched
        desenho.DrawRect(0, 0, LARGURA, FAltura);
        desenho.LineStyle(1, FMarcada ? COR_AZUL_CLARO : COR_BORDA);
        desenho.BeginFill(FMarcada ? COR_AZUL : COR_CARTAO);
        desenho.DrawRoundRect(0, 0, LADO, LADO, 8);
        desenho.EndFill();
        if (!FMarcada) return;
        desenho.LineStyle(3, COR_TEXTO);
        desenho.MoveTo(8, 15);
        desenho.LineTo(13, 21);
        desenho.LineTo(23, 9);
    }
    std::function<void(bool)> FAoMudar;
    double FAltura = 0;
    bool FMarcada = false;
};

// The site sends the picture, one piece of path for each dark module.
void Qr(Drawing& desenho, const QString& svg, QPointF lugar, double lado) {
    static const QRegularExpression caixa(u"viewBox=[\"']0 0 (\\d+) \\d+[\"']"_s), modulo(u"M(\\d+) (\\d+)h(\\d+)"_s);
    desenho.BeginFill(Qt::white);
    desenho.DrawRect(lugar.x(), lugar.y(), lado, lado);
    // A viewBox of "0 0 46 46" on a side of 230 gives a scale of 5, and the piece "M4 6h1" becomes
    // a square of 5 at (20, 30). Without a viewBox the scale is 1, and without any pieces just the
    // white square is left.
    const double largura = caixa.match(svg).captured(1).toDouble(), escala = largura > 0 ? lado / largura : 1;
    desenho.BeginFill(Qt::black);
    for (const QRegularExpressionMatch& cada : modulo.globalMatch(svg)) {
        // The run's length serves as its height too, which fits as long as a piece is a single
        // module.
        const double n = cada.captured(3).toDouble() * escala;
        desenho.DrawRect(lugar.x() + cada.captured(1).toDouble() * escala,
                         lugar.y() + cada.captured(2).toDouble() * escala, n, n);
    }
    desenho.EndFill();
}
} // namespace

void Recarga::Montar() {
    // The veil goes in before the panel and so lies beneath it; a click on it closes the screen.
    const Ref<DisplayContainer> veu = Create<DisplayContainer>();
    veu->Graphics().BeginFill(Qt::black, 0.6);
    veu->Graphics().DrawRect(0, 0, Stage::NominalWidth, Stage::NominalHeight);
    veu->On<&Recarga::Fechar>(Pointer::Click, this);
    AddChild(veu);

    FPainel = Create<DisplayContainer>();
    FPainel->Move(PAINEL.x(), PAINEL.y());
    AddChild(FPainel);
    Drawing& desenho = FPainel->Graphics();
    desenho.LineStyle(1, COR_OURO);
    desenho.BeginFill(COR_FUNDO);
    desenho.DrawRoundRect(0, 0, PAINEL.width(), PAINEL.height(), 18);
    desenho.LineStyle(-1);
    desenho.BeginFill(COR_AZUL, 0.16);
    // Set in by 1 on each side, so that the tinted heading does not cover the golden border.
    desenho.DrawRoundRect(1, 1, PAINEL.width() - 2, CABECALHO, 16);
    desenho.EndFill();
    TextField* titulo = Escrever(*FPainel, u"Recarga"_s, {}, {.tamanho = 26, .cor = COR_OURO, .negrito = true});
    titulo->Move(MARGEM, (CABECALHO - titulo->Height()) / 2);
    constexpr double lado = 44;
    DisplayContainer* fechar =
        Por(*FPainel, Create<Caixa>(QSizeF(lado, lado), COR_CARTAO, COR_BORDA, [this] { Fechar(); }),
            PAINEL.width() - lado - 9, 9);
    TextField* vezes = Escrever(*fechar, u"×"_s, {}, {.tamanho = 30});
    vezes->Move((lado - vezes->Width()) / 2, (lado - vezes->Height()) / 2);

    // These two stay for the life of the screen, and the views change what is inside them. The
    // body starts at 112 of the panel's 560, so a view has 448 in height, counted from its own
    // top.
    FSaldo = Create<DisplayContainer>();
    FCorpo = Create<DisplayContainer>();
    Por(*FPainel, FSaldo, 0, 72);
    Por(*FPainel, FCorpo, 0, 112);
}

void Recarga::PintarSaldo() {
    FSaldo->RemoveChildren();
    Drawing& desenho = FSaldo->Graphics();
    desenho.Clear();
    constexpr double meio = 16;
    // Returns the right edge of what it wrote, so that the next piece can follow a number of any
    // length.
    const auto escrever = [&](const QString& texto, double x, const Letra& letra) {
        TextField* campo = Escrever(*FSaldo, texto, {x, 0}, letra);
        campo->SetY(meio - campo->Height() / 2);
        return x + campo->Width();
    };
    Moeda(desenho, {MARGEM + 12, meio}, 12);
    double x =
        escrever(Ouro(FEstado[u"saldo"][u"ouro"]), MARGEM + 30, {.tamanho = 22, .cor = COR_OURO, .negrito = true});
    const Value &vip = FEstado[u"vip"], &proximo = vip[u"proximo"];
    x = escrever(u"VIP %1"_s.arg(vip[u"nivel"].ToWhole()), x + 28, {.negrito = true});
    // Without a next level there is nothing to fill, and the line ends with the level reached.
    if (proximo.IsNone()) return;

    // Both amounts are counted from where this step begins: with desde 1000, alvo 3000 and
    // experiencia 1500, it is the share of 500 in 2000 that fills the bar.
    const double desde = proximo[u"desde"].ToReal(), passo = proximo[u"alvo"].ToReal() - desde;
    const double parte = Numbers::Share(vip[u"experiencia"].ToReal() - desde, passo);
    constexpr double largura = 200, altura = 10;
    x += 14;
    desenho.BeginFill(COR_BORDA);
    desenho.DrawRoundRect(x, meio - altura / 2, largura, altura, altura);
    desenho.BeginFill(COR_OURO);
    // At least as wide as it is high, since a narrower bar could not hold its round ends: a share
    // of 0.02 would be 4 wide and is drawn as 10.
    desenho.DrawRoundRect(x, meio - altura / 2, std::max(largura * parte, altura), altura, altura);
    desenho.EndFill();
    escrever(u"faltam %1 para o VIP %2"_s.arg(Ouro(proximo[u"faltam"]), proximo[u"nivel"].ToText()), x + largura + 14,
             {.tamanho = 15, .cor = COR_MUDO});
}

void Recarga::LimparCorpo() {
    // The clock belongs to the order that was on view, and would go on asking about it. A request
    // meant for the new view must be sent after this method, because counting up FVez turns away
    // the answers to all earlier ones.
    Clock::Cancel(FRelogio);
    ++FVez;
    FCorpo->RemoveChildren();
    // Notices, the QR picture and the coins are drawn on the body itself, not on children, so
    // removing the children alone would leave them behind.
    FCorpo->Graphics().Clear();
}

double Recarga::Aviso(const QString& texto, bool erro, double y) {
    const TextField* campo =
        Escrever(*FCorpo, texto, {MARGEM + 14, y + 7},
                 {.cor = erro ? COR_TEXTO_DE_ERRO : COR_OURO, .largura = LARGURA - 28, .lado = TextFormat::Centre});
    // The text is written first because the frame takes its height from it, with 7 above and
    // below. The drawing lies on the body, under its children, so the frame does not cover the
    // text.
    const double altura = campo->Height() + 14;
    const QRgb cor = erro ? COR_ERRO : COR_OURO;
    Drawing& desenho = FCorpo->Graphics();
    desenho.LineStyle(1, cor, 0.45);
    desenho.BeginFill(cor, 0.1);
    desenho.DrawRoundRect(MARGEM, y, LARGURA, altura, 10);
    desenho.EndFill();
    return y + altura;
}

void Recarga::Mensagem(const QString& texto, bool erro) {
    LimparCorpo();
    Aviso(texto, erro, 140);
}

// The packages.

void Recarga::MostrarPacotes(const QString& aviso) {
    LimparCorpo();
    double y = 4;
    // One notice at most: what the caller has to report comes first, then that buying is switched
    // off, then the free mode. The cards start below it, wherever it ends.
    const QString motivo = FEstado[u"motivo"].ToText();
    if (!aviso.isEmpty()) {
        y = Aviso(aviso, true, y) + 10;
    } else if (!FEstado[u"ativo"].Truth()) {
        y = Aviso(motivo.isEmpty() ? u"A recarga ainda não está disponível."_s : motivo, true, y) + 10;
    } else if (Livre()) {
        y = Aviso(u"Beta: a recarga está liberada. Toque num pacote e o ouro entra na hora, sem pagamento."_s, false,
                  y) +
            10;
    }
    const Value::Items& pacotes = FEstado[u"pacotes"].AsList();
    // Row by row: with six to a row, the eighth package (i = 7) stands in the second column of the
    // second row.
    for (qsizetype i = 0; i < pacotes.size(); ++i)
        Por(*FCorpo, Pacote(pacotes[i]), MARGEM + double(i % POR_LINHA) * COLUNA, y + double(i / POR_LINHA) * LINHA);

    const Value pedido = PedidoPendente();
    if (pedido.IsNone()) return;
    // Rounds up to whole rows: 6 packages give 11 / 6 = 1, and 8 give 13 / 6 = 2.
    y += double((pacotes.size() + POR_LINHA - 1) / POR_LINHA) * LINHA;
    const qint64 id = pedido[u"id"].ToWhole();
    const TextField* linha =
        Escrever(*FCorpo, u"Você tem o pedido #%1 de %2 aguardando pagamento."_s.arg(id).arg(Reais(pedido[u"reais"])),
                 {MARGEM, y + 6}, {.cor = COR_MUDO});
    Por(*FCorpo, Create<Botao>(u"Ver o Pix"_s, QSizeF(140, 34), false, [this, id] { MostrarPedido(id); }),
        MARGEM + linha->Width() + 14, y);
}

Ref<DisplayNode> Recarga::Pacote(const Value& pacote) {
    class Cartao : public Caixa {
    public:
        void Construct(std::function<void()> acao) {
            Caixa::Construct(CARTAO, COR_CARTAO, COR_BORDA, std::move(acao));
            // A card without an action does not light up when pressed either. The bright border
            // lasts until the pointer leaves the card or the view is replaced.
            if (!ButtonMode()) return;
            On<&Cartao::OnApertar>(Pointer::Down, this);
            On<&Cartao::OnSair>(Pointer::RollOut, this);
        }
        void OnApertar() { Contornar(COR_AZUL_CLARO); }
        void OnSair() { Contornar(COR_BORDA); }
    };
    const bool ativo = FEstado[u"ativo"].Truth();
    const auto comprar = [this, id = pacote[u"id"].ToText()] { Comprar(id); };
    // While buying is switched off the cards can still be read, but they are pale and carry no
    // action.
    const Ref<Cartao> cartao = Create<Cartao>(ativo ? std::function<void()>(comprar) : nullptr);
    if (!ativo) cartao->SetAlpha(0.45);

    const double ouro = pacote[u"ouro"].ToReal();
    const Ref<DisplayContainer> moedas = Create<DisplayContainer>();
    moedas->SetTakesPointer(false);
    // One coin up to 500, two up to 2000, three up to 10000 and four above; the bonus is not
    // counted.
    Moedas(moedas->Graphics(), {CARTAO.width() / 2, 27}, 13,
           ouro <= 500     ? 1
           : ouro <= 2000  ? 2
           : ouro <= 10000 ? 3
                           : 4);
    cartao->AddChild(moedas);
    const auto escrever = [&](const QString& texto, double y, Letra letra) {
        TextField* campo = Escrever(*cartao, texto, {0, y}, letra);
        constexpr double cabe = CARTAO.width() - 8;
        // Shrinks the letters of a text that is too wide: 150 wide at size 15 becomes 15 * 120 /
        // 150 = 12. The centring comes afterwards, as it needs the new width.
        if (campo->Width() > cabe) campo->SetFormat({.Size = letra.tamanho * cabe / campo->Width()});
        campo->SetX((CARTAO.width() - campo->Width()) / 2);
    };
    escrever(pacote[u"nome"].ToText(), 46, {.tamanho = 14});
    escrever(Ouro(pacote[u"ouro"]) + u" de ouro"_s, 68, {.tamanho = 15, .cor = COR_OURO, .negrito = true});
    if (pacote[u"bonus"].ToReal() > 0)
        escrever(u"+ %1 de bônus"_s.arg(Ouro(pacote[u"bonus"])), 92, {.tamanho = 13, .cor = COR_VERDE});
    escrever(Livre() ? u"Grátis no beta"_s : Reais(pacote[u"reais"]), 120,
             {.tamanho = 16, .cor = COR_AZUL_CLARO, .negrito = true});
    return cartao;
}

// The terms, before the first purchase.

void Recarga::MostrarAceite(const QString& pacote) {
    LimparCorpo();
    const Value& termos = FEstado[u"termos"];
    const TextField* titulo = Escrever(*FCorpo, u"Antes da sua primeira recarga"_s, {MARGEM, 6},
                                       {.tamanho = 20, .cor = COR_OURO, .negrito = true});
    double y = 6 + titulo->Height() + 10;
    QStringList resumo;
    for (const Value& linha : termos[u"resumo"].AsList()) resumo += u"•  "_s + linha.ToText();
    if (!resumo.isEmpty()) y += Escrever(*FCorpo, resumo.join(u'\n'), {MARGEM, y}, {.largura = LARGURA})->Height() + 10;

    const Ref<DisplayContainer> ligacao = Create<DisplayContainer>();
    // Kept in FTermos because LerTermos writes the address into this very text when no browser
    // opens.
    TextField* const completos = FTermos =
        Escrever(*ligacao, u"Ler os Termos de Uso e de Compra completos"_s, {}, {.cor = COR_AZUL_CLARO});
    completos->SetFormat({.Underline = true});
    ligacao->Graphics().BeginFill(COR_FUNDO, 0);
    // An invisible area that reaches 6 above and below the line makes the link easier to hit.
    ligacao->Graphics().DrawRect(0, -6, completos->Width(), completos->Height() + 12);
    ligacao->SetButtonMode(true);
    ligacao->On<&Recarga::LerTermos>(Pointer::Click, this);
    Por(*FCorpo, ligacao, MARGEM, y);
    y += completos->Height() + 18;

    const QString aceite = termos[u"aceite"].ToText(), versao = termos[u"versao"].ToText();
    constexpr double desligado = 0.4;
    // The version is taken from the terms on view, so Comprar reports the one the player accepted.
    // As it is passed along, Comprar does not ask for acceptance again. The button is made before
    // the mark, whose callback needs it, and is added to the body at the end.
    const Ref<Botao> comprar = Create<Botao>(u"Aceitar e comprar"_s, QSizeF(300, 46), true,
                                             [this, pacote, versao] { Comprar(pacote, versao); });
    const auto ligar = [botao = comprar.Get()](bool ligado) {
        botao->SetAlpha(ligado ? 1 : desligado);
        botao->SetTakesPointer(ligado);
    };
    // The mark starts unticked and reports changes only, so the button has to be switched off
    // here.
    ligar(false);
    const auto* marca =
        Por(*FCorpo, Create<Marca>(aceite.isEmpty() ? u"Li e aceito os Termos de Uso e de Compra."_s : aceite, ligar),
            MARGEM, y);
    // The buttons follow the text but start at 388 at the latest. With their height of 46 they end
    // at 434, still within the 448 of the body.
    y = std::min(y + marca->Height() + 18, 388.0);
    Por(*FCorpo, Create<Botao>(u"Voltar"_s, QSizeF(150, 46), false, [this] { MostrarPacotes(); }), MARGEM, y);
    Por(*FCorpo, comprar, MARGEM + 164, y);
}

void Recarga::LerTermos() {
    const QString pagina = FSite + u"termos"_s;
    if (!Device::OpenInBrowser(pagina)) FTermos->SetText(pagina);
}

// An order.

void Recarga::DesenharPedido(const Value& pedido) {
    const QString status = pedido[u"status"].ToText();
    const Value& pix = pedido[u"pix"];
    // Orders come here from a new purchase or from loading one, so any status is possible. Only
    // one that is pending and has its payment data is drawn; a paid one goes to the closing view,
    // the rest to the packages.
    if (status == u"pago") return Concluido(pedido);
    if (status != u"pendente" || pix.IsNone()) return MostrarPacotes();
    LimparCorpo();
    FPedidoAberto = pedido[u"id"].ToWhole();

    // The right column begins at 31 + 230 + 28 = 289 and ends at 829, which leaves the same margin
    // of 31 on the right.
    constexpr double topo = 34, x = MARGEM + QR + 28, largura = 540;
    Qr(FCorpo->Graphics(), pix[u"qrSvg"].ToText(), {MARGEM, topo}, QR);
    Escrever(*FCorpo,
             u"Pedido #%1 — %2 por %3 de ouro"_s.arg(QString::number(FPedidoAberto), Reais(pedido[u"reais"]),
                                                     Ouro(pedido[u"total"])),
             {x, topo - 4}, {.tamanho = 20, .cor = COR_OURO, .negrito = true});
    Escrever(
        *FCorpo,
        u"Copie o código abaixo e cole em Pix Copia e Cola no aplicativo do banco (ou leia o QR de outro aparelho). Pague o valor exato."_s,
        {x, topo + 32}, {.tamanho = 15, .cor = COR_MUDO, .largura = largura});

    const QString codigo = pix[u"copiaECola"].ToText();
    const QSizeF caixa(largura, 76);
    DisplayContainer* quadro = Por(*FCorpo, Create<Caixa>(caixa, COR_CARTAO, COR_BORDA, nullptr), x, topo + 88);
    TextField* escrito = Escrever(*quadro, codigo, {8, 6}, {.tamanho = 14, .largura = caixa.width() - 16});
    // First the width wraps the code, then the height is fixed at 64, so that a long code does not
    // push the field out of its frame. The copy button uses the whole string, not what is visible.
    escrito->SetAutoSize(TextField::Fixed);
    escrito->SetHeight(caixa.height() - 12);

    // The lower edge of the buttons meets that of the QR picture, at 264. Side by side, with gaps
    // of 10, the three fill the column: 180 + 10 + 160 + 10 + 180 = 540.
    const double botoes = topo + QR - 46;
    const Ref<Botao> copiar = Create<Botao>(u"Copiar código"_s, QSizeF(180, 46), true, nullptr);
    // The action changes the label of its own button, so it can be set only once the button
    // exists. It captures a plain pointer, since a Ref kept inside the button would have the
    // button hold on to itself.
    copiar->AoTocar([botao = copiar.Get(), codigo] {
        botao->Trocar(Device::CopyText(codigo) ? u"Copiado!"_s : u"Não copiou"_s);
        Clock::After(1500, botao, [botao] { botao->Trocar(u"Copiar código"_s); });
    });
    Por(*FCorpo, copiar, x, botoes);
    Por(*FCorpo, Create<Botao>(u"Outro pacote"_s, QSizeF(160, 46), false, [this] { VoltarAosPacotes(); }), x + 190,
        botoes);
    Por(*FCorpo, Create<Botao>(u"Cancelar pedido"_s, QSizeF(180, 46), false, [this] { Cancelar(); }), x + 360, botoes);

    const QString quem = pedido[u"metodo"].ToText() == u"mercadopago"
                             ? u"Assim que o banco confirmar, o ouro"_s
                             : u"Depois de pagar, o administrador confirma e o ouro"_s;
    Escrever(*FCorpo,
             u"Aguardando o pagamento. %1 entra sozinho — pode fechar esta janela e continuar jogando."_s.arg(quem),
             {MARGEM, topo + QR + 28}, {.cor = COR_OURO, .largura = LARGURA, .lado = TextFormat::Centre});
    // Comes after LimparCorpo, which would cancel it, and after FPedidoAberto is set, which each
    // tick reads.
    FRelogio = Clock::Every<&Recarga::RelogioOnTempo>(INTERVALO, this);
}

void Recarga::Concluido(const Value& pedido) {
    LimparCorpo();
    Moedas(FCorpo->Graphics(), {PAINEL.width() / 2, 90}, 30, 4);
    const auto escrever = [&](const QString& texto, double y, Letra letra) {
        // The style arrives by value, so width and alignment can be filled in here for all lines
        // without touching the caller's.
        letra.largura = LARGURA;
        letra.lado = TextFormat::Centre;
        Escrever(*FCorpo, texto, {MARGEM, y}, letra);
    };
    escrever(u"+%1 de ouro"_s.arg(Ouro(pedido[u"total"])), 140, {.tamanho = 40, .cor = COR_OURO, .negrito = true});
    escrever(u"Recarga confirmada. O saldo já está no jogo."_s, 206, {.tamanho = 18});
    const QSizeF tamanho(220, 46);
    const double x = PAINEL.width() / 2;
    // The two buttons stand 7 to either side of the middle at 430: one from 203 to 423, the other
    // from 437 to 657.
    Por(*FCorpo, Create<Botao>(u"Voltar ao jogo"_s, tamanho, true, [this] { Fechar(); }), x - tamanho.width() - 7, 264);
    Por(*FCorpo, Create<Botao>(u"Recarregar de novo"_s, tamanho, false, [this] { VoltarAosPacotes(); }), x + 7, 264);
    // Refreshes the balance behind the good news. CarregarEstado would not do, since on a failure
    // it puts a message in place of this view; here a failure leaves the old balance standing.
    Pedir(Http::Request::Get, u"recarga/estado"_s, [this](qint32 status, const Value& resposta) {
        if (status != 200) return;
        FEstado = resposta;
        PintarSaldo();
    });
}
