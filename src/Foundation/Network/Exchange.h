#pragma once

#include "Platform/Fields.h"

struct TNothing {
    template <class V> void Fields(V&) {}
};

// A question to the server and its answer: the result (unless Result is void), and what Answer holds if that is 0. The
// window, the local server and the tests use the same one.
//
//     inline constexpr Exchange<qint32> VipShopBuy{PACKETID_CS_VIPShop_BuyBoxReq, PACKETID_SC_VIPShop_BuyBoxRet};
template <class Question, class Answer = TNothing, class Result = quint32> struct Exchange { quint32 Asks, Answers; };
