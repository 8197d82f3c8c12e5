#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// How the player stands with an alien.
struct TAlienState {
    enum : quint32 { STATUS_Locked, STATUS_Defeated, STATUS_Waiting };
    quint32 Identifier = 0; // a TPlaneInvasionConfig row
    quint32 Status = STATUS_Locked;
    bool IsBattled = false; // he has beaten it before: it can be swept
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Status", Status)("IsBattled", IsBattled); }
};
struct TAlienFought {
    quint32 Identifier = 0, Won = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Won", Won); }
};

namespace Aliens {
using namespace CONST_NETWORK;
inline constexpr Exchange<TNothing, QList<TAlienState>, void> Load{PACKETID_CS_Plane_LoadReq,
                                                                   PACKETID_SC_Plane_LoadRet};
inline constexpr Exchange<TNothing, QList<TAlienState>, qint32> AllClean{PACKETID_CS_Plane_AllCleanReq,
                                                                         PACKETID_SC_Plane_AllCleanRet};
inline constexpr Exchange<qint32, TAlienFought, qint32> Fight{PACKETID_CS_Plane_FightReq, PACKETID_SC_Plane_FightRet};
inline constexpr Exchange<qint32, quint32, qint32> Clean{// a level
                                                         PACKETID_CS_Plane_CleanReq, PACKETID_SC_Plane_CleanRet};
inline constexpr Exchange<qint32, TNothing, qint32> Trade{// for the hero of that entry
                                                          PACKETID_CS_Plane_ExchangeReq, PACKETID_SC_Plane_ExchangeRet};
} // namespace Aliens
