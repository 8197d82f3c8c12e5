/*
 * Runs the shop for gold on a test server: nothing is charged, but a paid order does give its gold
 * to the player in the game, through Recharge. All routes except the terms first turn the cookie
 * into a user name, and orders are found by that name together with their number. Only an order
 * that is pendente can be paid or cancelled, so neither can happen after the other. When the shop
 * is free, Buy pays the order itself before it answers.
 */
#include "devserver/site/TopUpPages.h"

#include "devserver/Recharge.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"

#include <QCryptographicHash>

namespace {
struct Package {
    QString Id;
    QString Name;
    qint64 Gold = 0;
    qint64 Bonus = 0;
    double Reais = 0;
    // The quoted names are the keys in the JSON that the client gets.
    template <class V> void Fields(V& v) { v("id", Id)("nome", Name)("ouro", Gold)("bonus", Bonus)("reais", Reais); }
};
// Buy finds a package by its Id. Bonus comes on top of Gold: p3 gives 1000 + 100 = 1100.
const QList<Package>& Packages() {
    static const QList<Package> packages = {
        {u"p1"_s, u"Bolsinha"_s, 100, 0, 5},
        {u"p2"_s, u"Bolsa"_s, 500, 25, 25},
        {u"p3"_s, u"Saco"_s, 1000, 100, 49.9},
        {u"p4"_s, u"Baú de ferro"_s, 5000, 1000, 249},
        {u"p5"_s, u"Baú de prata"_s, 10000, 2500, 499},
        {u"p6"_s, u"Tesouro"_s, 20000, 6000, 999},
    };
    return packages;
}

Value VipOf(const Player& player) {
    const auto& levels = TableCells(u"VipConfig"_s);
    const auto need = [&](quint32 level) { return levels[level][u"ChargeCount"_s].toUInt(); };
    const quint32 level = player.Character.VipLevel, experience = player.Character.VipExp;
    Value vip = Value::Entries{{u"nivel"_s, level}, {u"experiencia"_s, experience}};
    // At the table's highest level there is no next row, and proximo is left out. The experience
    // is capped at the goal before it is subtracted: 300 of 500 leaves 200, while 600 leaves 0,
    // where the unsigned numbers would otherwise wrap round.
    if (levels.contains(level + 1))
        vip.Set(u"proximo"_s, Value::Entries{{u"nivel"_s, level + 1},
                                             {u"desde"_s, need(level)},
                                             {u"alvo"_s, need(level + 1)},
                                             {u"faltam"_s, need(level + 1) - std::min(experience, need(level + 1))}});
    return vip;
}

// Looks like the picture that a bank's app reads, one piece of path for each dark module. No app can pay by it.
QString QrPicture(const QString& code) {
    constexpr int Side = 25, Margin = 2;
    // The 25 * 25 = 625 modules need 79 bytes, and the hash has 64, so it is used twice. One code
    // always gives the same picture.
    const QByteArray noise = QCryptographicHash::hash(code.toUtf8(), QCryptographicHash::Sha512).repeated(2);
    const auto dark = [&](int x, int y) {
        for (const auto& [left, top] : {std::pair(0, 0), std::pair(Side - 7, 0), std::pair(0, Side - 7)}) {
            // The distance from the mark's centre, counted in square rings: 0 and 1 are the dark
            // core, 2 is light, 3 the dark frame, 4 the light gap around it. In the upper left
            // mark, 0,0 is on ring 3 and dark, 1,1 on ring 2 and light. Modules further out belong
            // to no mark and take their colour from the noise.
            const int ring = std::max(std::abs(x - left - 3), std::abs(y - top - 3)); // of a corner mark
            if (ring <= 4) return ring != 4 && ring != 2;
        }
        // Counted row by row: x 4, y 2 is bit 54, which is bit 6 of byte 6.
        const int bit = y * Side + x;
        return (noise[bit / 8] >> (bit % 8) & 1) != 0;
    };
    QString path;
    for (int y = 0; y < Side; ++y)
        for (int x = 0; x < Side; ++x)
            if (dark(x, y)) path += u"M%1 %2h1v1h-1z"_s.arg(x + Margin).arg(y + Margin);
    // The margin is on both sides, so the picture is 25 + 4 = 29 units wide and the first module
    // sits at 2,2.
    return u"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 %1 %1\"><path d=\"%2\"/></svg>"_s
        .arg(Side + 2 * Margin)
        .arg(path);
}

Value Described(const TopUpPages::Order& order) {
    Value described = FieldsToValue(order);
    // A closed order has nothing left to pay, so it goes out without a code.
    if (order.Status == u"pendente") {
        // The number is filled up to six digits: order 12 gives PIX-DE-TESTE-000012.
        const QString code = u"PIX-DE-TESTE-%1"_s.arg(order.Id, 6, 10, QChar(u'0'));
        described.Set(u"pix"_s, Value::Entries{{u"qrSvg"_s, QrPicture(code)}, {u"copiaECola"_s, code}});
    }
    return described;
}

WebAnswer Refused(qint32 status, const QString& message) {
    return JsonAnswer(status, Value::Entries{{u"mensagem"_s, message}});
}
} // namespace

TopUpPages::TopUpPages(WebServer& web, const Accounts& accounts) : FAccounts(accounts) {
    // Makes a handler of a page that needs a player: without a session it answers 401 and the page
    // isn't called. The page and this are captured by value, as the outer function has long
    // returned when a request comes.
    const auto forPlayers =
        [this](WebAnswer (TopUpPages::*page)(const QString&, const QHttpServerRequest&, const QString&)) {
            return [this, page](const QHttpServerRequest& request, const QString& below) {
                const QString user = FAccounts.UserOf(request);
                return user.isEmpty() ? Refused(401, u"Sua sessão terminou."_s) : (this->*page)(user, request, below);
            };
        };
    web.Get(u"recarga/estado"_s, forPlayers(&TopUpPages::State));
    web.Post(u"recarga/pedidos"_s, forPlayers(&TopUpPages::Buy));
    // With the slash at its end the path takes what stands below it, here the order's number.
    web.Get(u"recarga/pedidos/"_s, forPlayers(&TopUpPages::ShowOrder));
    web.Post(u"recarga/pedidos/"_s, forPlayers(&TopUpPages::CancelOrder));
    web.Get(u"termos"_s, [](const QHttpServerRequest&, const QString&) {
        return PageAnswer(u"Termos de Uso e de Compra"_s,
                          u"Servidor de testes: nada é cobrado, e o ouro não vale nada."_s);
    });
}

WebAnswer TopUpPages::State(const QString& user, const QHttpServerRequest&, const QString&) {
    const Player& player = World::Here().Named(user); // what he has is in the game
    Value orders = Value::NewList();
    for (const Order& order : FOrders)
        if (order.User == user) orders.Append(FieldsToValue(order));
    // The terms count as accepted only in their present version, so a new TermsVersion makes
    // everybody accept again. An empty ClosedBecause means that the shop is open; else the text is
    // sent as the reason.
    Value state = Value::Entries{
        {u"saldo"_s, Value::Entries{{u"ouro"_s, player.Character.Gold}}},
        {u"vip"_s, VipOf(player)},
        {u"ativo"_s, ClosedBecause.isEmpty()},
        {u"livre"_s, Free},
        {u"pacotes"_s, Wire<QList<Package>>::ToValue(Packages())},
        {u"pedidos"_s, orders},
        {u"termos"_s,
         Value::Entries{{u"versao"_s, TermsVersion},
                        {u"aceito"_s, FAcceptedTerms.value(user) == TermsVersion},
                        {u"resumo"_s, Value::Items{u"O ouro só vale neste jogo."_s, u"Nada é cobrado aqui."_s}},
                        {u"aceite"_s, u"Li e aceito os Termos de Uso e de Compra."_s}}},
        {u"metodos"_s, Value::Items{u"mercadopago"_s}},
    };
    if (!ClosedBecause.isEmpty()) state.Set(u"motivo"_s, ClosedBecause);
    return JsonAnswer(200, state);
}

WebAnswer TopUpPages::Buy(const QString& user, const QHttpServerRequest& request, const QString&) {
    if (!ClosedBecause.isEmpty()) return Refused(409, ClosedBecause);
    const Value wanted = Value::FromJsonOrNone(QString::fromUtf8(request.body()));
    const auto package = std::find_if(Packages().begin(), Packages().end(),
                                      [&](const Package& each) { return each.Id == wanted[u"pacote"].ToText(); });
    if (package == Packages().end()) return Refused(400, u"Este pacote não existe."_s);
    // Noted before the check below, so one request can accept and buy. Acceptance of another
    // version, as from a page opened earlier, doesn't count.
    if (wanted[u"aceiteTermos"].ToText() == TermsVersion) FAcceptedTerms[user] = TermsVersion;
    if (!Free && FAcceptedTerms.value(user) != TermsVersion) return Refused(428, u"Aceite os termos primeiro."_s);

    // Numbers go up from 1 with the list's length, so they stay unique only while no order is
    // taken out; a cancelled one remains in the list. For p2 the total is 500 + 25 = 525.
    FOrders += {.Id = qint32(FOrders.size()) + 1,
                .Reais = Free ? 0 : package->Reais,
                .Total = package->Gold + package->Bonus,
                .Method = wanted[u"metodo"].ToText(),
                .User = user};
    // Before the answer is made, so that it shows the order as paid and without a code.
    if (Free) Pay(FOrders.last().Id);
    return JsonAnswer(201, Value::Entries{{u"pedido"_s, Described(FOrders.last())}});
}

void TopUpPages::Pay(qint32 order) {
    for (Order& each : FOrders) {
        // An order that is paid, cancelled or unknown is passed over, so a second call for the
        // same one gives no more gold.
        if (each.Id != order || each.Status != u"pendente") continue;
        // Set before the gold is given, so that the order is closed already if anything in
        // Recharge leads back here.
        each.Status = u"pago"_s;
        Recharge(World::Here().Named(each.User), quint32(each.Total));
    }
}

// Somebody else's order is as good as none. Numbers are compared as text, so 07 doesn't find order
// 7. The pointer goes into FOrders and must not be kept until another order is added.
TopUpPages::Order* TopUpPages::Find(const QString& user, const QString& id) {
    for (Order& order : FOrders)
        if (order.User == user && QString::number(order.Id) == id) return &order;
    return nullptr;
}

WebAnswer TopUpPages::ShowOrder(const QString& user, const QHttpServerRequest&, const QString& id) {
    const Order* order = Find(user, id);
    if (!order) return Refused(404, u"Este pedido não existe."_s);
    return JsonAnswer(200, Value::Entries{{u"pedido"_s, Described(*order)}});
}

WebAnswer TopUpPages::CancelOrder(const QString& user, const QHttpServerRequest&, const QString& below) {
    // For 7/cancelar the first part is the number and all the rest the action. A bare 7, or
    // anything more after cancelar, gets the 404.
    Order* order = Find(user, below.section(u'/', 0, 0));
    if (!order || below.section(u'/', 1) != u"cancelar") return Refused(404, u"Este pedido não existe."_s);
    // Comes after the search, so that 409 is said only to the order's owner.
    if (order->Status != u"pendente") return Refused(409, u"Este pedido já foi fechado."_s);
    order->Status = u"cancelado"_s;
    return JsonAnswer(200, Value::Entries{{u"pedido"_s, Described(*order)}});
}
