/*
 * Lays out what client and server tell each other about the hostel, and pairs each request with
 * its answer. Each struct hands its members to a visitor in Fields, and the order of those calls
 * is the order of the packet, so both ends must agree on it.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Characters/CharacterPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TNinjaHostelInit {
    struct TEntry {
        quint32 Hero = 0, Level = 0;
        template <class V> void Fields(V& v) { v("Hero", Hero)("Level", Level); }
    };
    // Places() adds this to the number of open places; the tabs of the window don't depend on it.
    quint32 MaxTabCount = 0;
    QList<TEntry> Heros;
    qint32 CommonItem = 0;
    template <class V> void Fields(V& v) {
        v("MaxTabCount", MaxTabCount)("Heros", As<Counted<quint16>>(Heros))("CommonItem", CommonItem);
    }
};
inline constexpr quint32 HOSTEL_In = 1, HOSTEL_Out = 2;
struct TNinjaHostelRequest {
    quint32 Hero = 0, Status = 0; // HOSTEL_*
    template <class V> void Fields(V& v) { v("Hero", Hero)("Status", Status); }
};
struct TNinjaHostelStatus {
    quint32 Result = 0;
    TNinjaHostelRequest Moved;
    qint32 CommonItem = 0;
    // Result has to be visited first, as it decides whether more follows. After a refusal, such as
    // Result 7, the packet ends there, and Moved and CommonItem keep their zeros.
    template <class V> void Fields(V& v) {
        v("Result", Result);
        if (Result == 0) v("Moved", Moved)("CommonItem", CommonItem);
    }
};

inline constexpr Exchange<TNothing, TNinjaHostelInit> HostelInit{CONST_NETWORK::PACKETID_CS_NinjaHostel_Init_Req,
                                                                 CONST_NETWORK::PACKETID_SC_NinjaHostel_Init_Ret};
inline constexpr Exchange<quint32, THeroRecordPacket> HostelHero{CONST_NETWORK::PACKETID_CS_NinjaHostel_HeroInfo_Req,
                                                                 CONST_NETWORK::PACKETID_SC_NinjaHostel_HeroInfo_Ret};
inline constexpr Exchange<TNinjaHostelRequest, TNinjaHostelStatus, void> HostelMove{
    CONST_NETWORK::PACKETID_CS_NinjaHostel_HeroStatus_Req, CONST_NETWORK::PACKETID_SC_NinjaHostel_HeroStatus_Ret};
inline constexpr Exchange<quint32, quint32> HostelDismiss{CONST_NETWORK::PACKETID_CS_NinjaHostel_DeleteHero_Req,
                                                          CONST_NETWORK::PACKETID_SC_NinjaHostel_DeleteHero_Ret};
