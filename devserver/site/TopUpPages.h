#pragma once

#include "Platform/Fields.h"
#include "devserver/WebServer.h"
#include "devserver/site/Accounts.h"

// The top-up: packages of gold, their orders, and the terms. Nothing is charged here. What is bought is the
// character's.
class TopUpPages {
public:
    struct Order {
        qint32 Id = 0;
        QString Status = u"pendente"_s; // or pago, cancelado
        double Reais = 0;
        qint64 Total = 0;
        QString Method;
        template <class V> void Fields(V& v) {
            v("id", Id)("status", Status)("reais", Reais)("total", Total)("metodo", Method);
        }
        QString User;
    };

    TopUpPages(WebServer& web, const Accounts& accounts);

    QString ClosedBecause; // top-up is closed while this says why
    bool Free = false;     // packages cost nothing, and are credited at once
    QString TermsVersion = u"1"_s;
    const QList<Order>& Orders() const { return FOrders; }
    void Pay(qint32 order); // as the bank would report it; only a pending one

private:
    WebAnswer State(const QString& user, const QHttpServerRequest& request, const QString& below);
    WebAnswer Buy(const QString& user, const QHttpServerRequest& request, const QString& below);
    WebAnswer ShowOrder(const QString& user, const QHttpServerRequest& request, const QString& id);
    WebAnswer CancelOrder(const QString& user, const QHttpServerRequest& request, const QString& below);
    Order* Find(const QString& user, const QString& id);

    const Accounts& FAccounts;
    QHash<QString, QString> FAcceptedTerms; // by player
    QList<Order> FOrders;
};
