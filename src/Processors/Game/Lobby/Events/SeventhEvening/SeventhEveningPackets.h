/*
 * Describes what is sent to the server for the feast and what comes back. Each exchange ties a
 * request's packet to the packet that answers it and to the types of their contents. A Fields
 * method lists the values in the order in which they stand in the packet, so moving one there
 * changes the format.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Exercise/SeventhEvening/TSeventhEvening.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What a balloon gave.
struct TSeventhEveningBought {
    quint32 Magpie = 0, Heart = 0, Item = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Magpie", Magpie)("Heart", Heart)("Item", Item)("Count", Count); }
};
inline constexpr Exchange<qint32, TSeventhEveningBought> SeventhEveningBuy{
    // a balloon
    CONST_NETWORK::PACKETID_CS_SeventhEvening_BuyBoxReq, CONST_NETWORK::PACKETID_SC_SeventhEvening_BuyBoxRet};
inline constexpr Exchange<TNothing> SeventhEveningTake{// the box on the bridge
                                                       CONST_NETWORK::PACKETID_CS_SeventhEvening_GetRewardReq,
                                                       CONST_NETWORK::PACKETID_SC_SeventhEvening_GetRewardRet};

// The ranking.
struct TSeventhEveningGift { // of the places from Min to Max
    // Both ends count: a gift for the first place alone has 1 and 1, one for the places 4 to 10
    // has 4 and 10.
    qint32 Min = 0, Max = 0;
    quint32 TitleID = 0, Item = 0;
    template <class V> void Fields(V& v) { v("Min", Min)("Max", Max)("TitleID", TitleID)("Item", Item); }
};
struct TSeventhEveningRanking {
    QList<TSeventhEveningGift> Gifts;
    QList<Ref<TConsumeRankInfo>> Players;
    // Named lists a player's values here, behind a count of 16 bits. The order of its four members
    // is the order in the packet and must stay.
    template <class V> void Fields(V& v) {
        using Named = CountedFields<quint16, &TConsumeRankInfo::UserName, &TConsumeRankInfo::ServerName,
                                    &TConsumeRankInfo::Rank, &TConsumeRankInfo::Score>;
        v("Gifts", As<Counted<quint16>>(Gifts))("Players", As<Named>(Players));
    }
};
inline constexpr Exchange<qint32, TSeventhEveningRanking> SeventhEveningLoadRank{
    // asks with 1
    CONST_NETWORK::PACKETID_CS_SeventhEvening_LoadRankReq, CONST_NETWORK::PACKETID_SC_SeventhEvening_LoadRankRet};

// What the player has found in his balloons.
struct TSeventhEveningFound {
    quint32 Item = 0, Count = 0;
    qint32 Time = 0; // server time
    template <class V> void Fields(V& v) { v("Item", Item)("Count", Count)("Time", Time); }
};
struct TSeventhEveningLog {
    QList<TSeventhEveningFound> Lines;
    template <class V> void Fields(V& v) { v("Lines", As<Counted<quint16>>(Lines)); }
};
inline constexpr Exchange<TNothing, TSeventhEveningLog> SeventhEveningLoadLog{
    CONST_NETWORK::PACKETID_CS_SeventhEvening_LoadLogReq, CONST_NETWORK::PACKETID_SC_SeventhEvening_LoadLogRet};

// The shop. Its items come once: to whoever asks with 1.
struct TSeventhEveningShop {
    bool WithItems = false;
    qint32 Magpie = 0;
    TInventories Items;
    quint16 Count = 0; // of them
    QList<Ref<TExchangeItem>> Entries;
    // WithItems is not in the packet and must be set before reading. Without the items their count
    // still stands in the same place and has to be read, or the entries would begin two bytes too
    // early.
    template <class V> void Fields(V& v) {
        v("Magpie", Magpie);
        if (WithItems) v("Items", As<CountedItems<quint16>>(Items));
        else v("Count", Count);
        v("Entries", As<Counted<quint16>>(Entries));
    }
};
// Sets the flag as it is made, so choosing this type as the answer is enough to get the layout
// with items.
struct TSeventhEveningFirstShop : TSeventhEveningShop {
    TSeventhEveningFirstShop() { WithItems = true; }
};
inline constexpr Exchange<quint32, TSeventhEveningFirstShop> SeventhEveningLoadFirstShop{
    CONST_NETWORK::PACKETID_CS_SeventhEvening_LoadExchangeReq,
    CONST_NETWORK::PACKETID_SC_SeventhEvening_LoadExchangeRet};
// Shares both packets with the exchange above, so nothing in the packet's identifier tells the
// layouts apart: the number sent and the type of the answer must be picked together.
inline constexpr Exchange<quint32, TSeventhEveningShop> SeventhEveningLoadShop{
    CONST_NETWORK::PACKETID_CS_SeventhEvening_LoadExchangeReq,
    CONST_NETWORK::PACKETID_SC_SeventhEvening_LoadExchangeRet};
inline constexpr Exchange<qint32> SeventhEveningExchange{CONST_NETWORK::PACKETID_CS_SeventhEvening_ExchangeReq,
                                                         CONST_NETWORK::PACKETID_SC_SeventhEvening_ExchangeRet};
