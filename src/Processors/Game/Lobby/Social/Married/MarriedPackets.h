#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Characters/FriendPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A plot of a home. A rose grows there.
struct TLand {
    qint32 Index = 0, Time = 0; // since when, in server time
    TFriendKey Guest;           // who has picked this rose for himself
    template <class V> void Fields(V& v) { v("Index", Index)("Time", Time)("Guest", Guest); }
};
struct THome {
    QString Host, Hostess, LandName;
    qint32 Charm = 0;
    QList<TLand> Lands;
};

// The player's marriage, and the home that belongs to it.
struct TMarriedInfo : THome {
    qint32 Unused[2]{};
    qint32 RingId = 0, RingExp = 0;
    qint32 Status = 0;            // 1: married. Else a ring says that somebody has proposed
    TFriendKey User1, User2;      // who has proposed, and to whom
    qint32 Pick = 0, BuyLand = 0; // roses picked at friends' today; plots bought
    QList<qint32> SelectedTime;   // the wedding times that are taken; the couple's own below 0
    qint32 Receive = 0;           // 0: the reward of the couples' ranking waits
    qint32 Races[2]{};
    template <class V> void Fields(V& v) {
        v("Unused0", Unused[0])("Unused1", Unused[1])("RingId", RingId)("RingExp", RingExp)("Status", Status);
        v("User1", User1)("User2", User2)("Charm", Charm)("Pick", Pick)("BuyLand", BuyLand)("LandName", LandName);
        v("Lands", As<Counted<qint16>>(Lands))("SelectedTime", As<Counted<qint16>>(SelectedTime))("Receive", Receive);
        v("Race0", Races[0])("Race1", Races[1])("Host", Host)("Hostess", Hostess);
    }
};
struct TMarryRequest {
    TFriendKey Partner;
    qint32 Ring = 0;
    template <class V> void Fields(V& v) { v("Partner", Partner)("Ring", Ring); }
};

inline constexpr Exchange<TNothing, TMarriedInfo, void> MarriedInfo{CONST_NETWORK::PACKETID_CS_Married_InfoReq,
                                                                    CONST_NETWORK::PACKETID_SC_Married_InfoRet};
// 0: the proposal came to nothing.
inline constexpr Exchange<TMarryRequest, qint32> Marry{CONST_NETWORK::PACKETID_CS_Married_MarryReq,
                                                       CONST_NETWORK::PACKETID_SC_Married_MarryRet};
inline constexpr Exchange<bool> MarryAgree{CONST_NETWORK::PACKETID_CS_Married_AgreeReq,
                                           CONST_NETWORK::PACKETID_SC_Married_AgreeRet};
inline constexpr Exchange<qint32> MarrySettime{CONST_NETWORK::PACKETID_CS_Married_SettimeReq, // a TWeddingTime
                                               CONST_NETWORK::PACKETID_SC_Married_SettimeRet};
inline constexpr Exchange<TNothing> MarryDivorce{CONST_NETWORK::PACKETID_CS_Married_DivorceReq,
                                                 CONST_NETWORK::PACKETID_SC_Married_DivorceRet};
