/*
 * The messages between the mystic window and the server. Each struct names its members for a
 * visitor in Fields, and each Exchange ties a request packet to its reply packet, with the types
 * that both carry. A plain quint32 serves where a message is one number, and TNothing where the
 * request has nothing to say.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TMysticNumbers {
    QList<quint32> Numbers;
    // The list travels with a qint16 count, which bounds its length.
    template <class V> void Fields(V& v) { v("Numbers", As<Counted<qint16>>(Numbers)); }
};
struct TMysticRaised {
    quint32 Id = 0; // its new level's
    TMysticNumbers Points;
    template <class V> void Fields(V& v) { v("Id", Id)("Points", Points); }
};
struct TMysticMade {
    quint32 Kind = 0;
    TMysticNumbers Materials, Boom; // and what came on top
    template <class V> void Fields(V& v) { v("Kind", Kind)("Materials", Materials)("Boom", Boom); }
};

// Asks with the mystic's key, its place among the cards, but is answered with the id of a row.
inline constexpr Exchange<quint32, TMysticRaised> MysticUpgrade{CONST_NETWORK::PACKETID_CS_NijiaMystic_UpgradeReq,
                                                                CONST_NETWORK::PACKETID_SC_NijiaMystic_UpgradeRet};
// Both numbers are row ids here, not keys.
inline constexpr Exchange<quint32, quint32> MysticInstall{CONST_NETWORK::PACKETID_CS_NijiaMystic_InstallReq,
                                                          CONST_NETWORK::PACKETID_SC_NijiaMystic_InstallRet};
// The request is a TMake value, from 1 to 3.
inline constexpr Exchange<quint32, TMysticMade> MysticMake{CONST_NETWORK::PACKETID_CS_NijiaMystic_MakeReq,
                                                           CONST_NETWORK::PACKETID_SC_NijiaMystic_MakeRet};
inline constexpr Exchange<TNothing, TMysticNumbers> MysticReset{// other materials
                                                                CONST_NETWORK::PACKETID_CS_NijiaMystic_CollectResetReq,
                                                                CONST_NETWORK::PACKETID_SC_NijiaMystic_CollectResetRet};
inline constexpr Exchange<TNothing, TMysticNumbers> MysticCollect{// points for them
                                                                  CONST_NETWORK::PACKETID_CS_NijiaMystic_CollectReq,
                                                                  CONST_NETWORK::PACKETID_SC_NijiaMystic_CollectRet};
