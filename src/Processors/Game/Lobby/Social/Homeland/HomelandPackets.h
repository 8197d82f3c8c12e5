/*
 * Describes the messages about homes and which packet answers which request. The order of the
 * values in a Fields method is their order on the wire, and the lists go with a qint16 count, so
 * both must agree with the server. An Exchange joins the ids with the types of content, and
 * TProcessorHomeland hands it to FQuestions to ask or to listen.
 */
#pragma once

#include "Processors/Game/Lobby/Social/Married/MarriedPackets.h"

struct TFriendHome : THome {
    // Fields leaves this out: SetFriendInfos fills it in from TFriendHomes::Friends.
    TFriendKey Friend; // whose home it is
    quint32 Unused[4]{};
    template <class V> void Fields(V& v) {
        // These four numbers come before the home; without them Host would be read from the wrong
        // place.
        for (quint32& each : Unused) v("Unused", each);
        v("Host", Host)("Hostess", Hostess)("LandName", LandName)("Charm", Charm)("Lands", As<Counted<qint16>>(Lands));
    }
};
struct TFriendHomes {
    QList<TFriendKey> Friends; // in the order of their homes
    QList<TFriendHome> Homes;
    template <class V> void Fields(V& v) {
        v("Friends", As<Counted<qint16>>(Friends))("Homes", As<Counted<qint16>>(Homes));
    }
};

struct TPickRoses {
    TFriendKey Home; // 0, 0: the own one
    QList<qint32> Plots;
    template <class V> void Fields(V& v) { v("Home", Home)("Plots", As<Counted<qint16>>(Plots)); }
};
struct TPickedRoses {
    TFriendKey Home;
    // Gains and not totals, so Pick asks for the home again afterwards.
    qint32 Roses = 0, Charm = 0; // that he has gained
    template <class V> void Fields(V& v) { v("Home", Home)("Roses", Roses)("Charm", Charm); }
};

inline constexpr Exchange<TFriendKeys, TFriendHomes, void> FriendHomes{CONST_NETWORK::PACKETID_CS_Married_FriendReq,
                                                                       CONST_NETWORK::PACKETID_SC_Married_FriendRet};
inline constexpr Exchange<QString> HomeRename{CONST_NETWORK::PACKETID_CS_Married_ChangeNameReq,
                                              CONST_NETWORK::PACKETID_SC_Married_ChangeNameRet};
inline constexpr Exchange<TPickRoses, TPickedRoses> PickRoses{CONST_NETWORK::PACKETID_CS_Married_PickRoseReq,
                                                              CONST_NETWORK::PACKETID_SC_Married_PickRoseRet};
inline constexpr Exchange<TNothing> BuyLand{CONST_NETWORK::PACKETID_CS_Married_BuyLandReq,
                                            CONST_NETWORK::PACKETID_SC_Married_BuyLandRet};
// The server tells it: nobody asks.
inline constexpr Exchange<TNothing, qint32, void> RingChange{0, CONST_NETWORK::PACKETID_SC_Married_RingChangeRet};
