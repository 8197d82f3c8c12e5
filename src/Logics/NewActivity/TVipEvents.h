/*
 * Describes two offers for VIPs and the exchanges that go with them: a shop of boxes, and boxes
 * that pay out an item a day. The load exchanges bring a whole TVipShop or TVipFreeBuy, whose
 * Fields goes down through the boxes to their items. Buying and taking send a single number. Each
 * exchange ties the packet number of a request to that of its reply.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Exercise/TDescription.h"
#include "Logics/NewActivity/TEventItem.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A box of the shop for VIPs.
struct TVipShopBox {
    qint32 Identify = 0;
    quint32 VipLevel = 0, BoxCount = 0, BuyCount = 0; // needed, for sale, bought
    quint32 Price = 0, DiscountPrice = 0;             // the second is what it costs
    QList<TEventItem> Items;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("VipLevel", VipLevel)("BoxCount", BoxCount)("BuyCount", BuyCount)("Price", Price);
        v("DiscountPrice", DiscountPrice)("Items", As<Counted<quint16>>(Items));
    }
};
class TVipShop {
public:
    quint32 Identify = 0, BeginTime = 0, EndTime = 0; // server time
    QList<TVipShopBox> BoxList;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime)("BoxList", As<Counted<quint16>>(BoxList));
    }
};

// A box that is bought once and gives an item a day.
struct TVipFreeBox {
    qint32 Identify = 0;
    quint32 Price = 0, VipLevel = 0;
    // The position is the day, so Items[0] belongs to day one, and with two items taken Items[2]
    // comes next.
    QList<TEventItem> Items; // of the first day, the second, …
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("Price", Price)("VipLevel", VipLevel)("Items", As<Counted<quint16>>(Items));
    }
};
class TVipFreeBuy {
public:
    // Since every other value means that the box isn't bought, test for these two by name; "not
    // STATUS_Taken" would also include boxes he doesn't own.
    enum : qint32 { STATUS_Waits = 0, STATUS_Taken = 1 }; // the item of today. Any other: the box isn't his.

    quint32 Identify = 0, BeginTime = 0, EndTime = 0, PayEndTime = 0; // server time
    TDescription ActivityName, ActivityTabName, ActivityDesc;
    // Neither this list nor GetBoxDay carries the number of a box, so an entry can be tied to a
    // box of VipBoxList by its position alone.
    QList<qint32> RewardStatus;
    QList<quint32> GetBoxDay; // items taken so far
    QList<TVipFreeBox> VipBoxList;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime)("PayEndTime", PayEndTime);
        v("ActivityName", ActivityName)("ActivityTabName", ActivityTabName)("ActivityDesc", ActivityDesc);
        v("RewardStatus", As<Counted<quint16>>(RewardStatus))("GetBoxDay", As<Counted<quint16>>(GetBoxDay));
        v("VipBoxList", As<Counted<quint16>>(VipBoxList));
    }
};

// The first type is what the request carries, here nothing, and the second is what the reply
// brings.
inline constexpr Exchange<TNothing, TVipShop> VipShopLoad{CONST_NETWORK::PACKETID_CS_VIPShop_LoadInfoReq,
                                                          CONST_NETWORK::PACKETID_SC_VIPShop_LoadInfoRet};
inline constexpr Exchange<qint32> VipShopBuy{CONST_NETWORK::PACKETID_CS_VIPShop_BuyBoxReq,
                                             CONST_NETWORK::PACKETID_SC_VIPShop_BuyBoxRet};
// Unlike the load of the shop, this one has to send a number along.
inline constexpr Exchange<qint32, TVipFreeBuy> VipFreeLoad{CONST_NETWORK::PACKETID_CS_VIPFreeBuy_LoadInfoReq,
                                                           CONST_NETWORK::PACKETID_SC_VIPFreeBuy_LoadInfoRet};
inline constexpr Exchange<qint32> VipFreeBuy{CONST_NETWORK::PACKETID_CS_VIPFreeBuy_BuyBoxReq,
                                             CONST_NETWORK::PACKETID_SC_VIPFreeBuy_BuyBoxRet};
inline constexpr Exchange<qint32> VipFreeTake{CONST_NETWORK::PACKETID_CS_VIPFreeBuy_GetRewardReq,
                                              CONST_NETWORK::PACKETID_SC_VIPFreeBuy_GetRewardRet};
