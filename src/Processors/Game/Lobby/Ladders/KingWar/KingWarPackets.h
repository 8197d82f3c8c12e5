#pragma once

#include "Foundation/Network/Exchange.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Who he is on any of the servers.
struct TPVPKingName {
    quint32 Agent_Id = 0, Server_Id = 0, UserID = 0;
    QString Name;
    template <class V> void Fields(V& v) {
        v("Agent_Id", Agent_Id)("Server_Id", Server_Id)("UserID", UserID)("Name", Name);
    }
    bool Is(const TPVPKingName& other) const { // names change
        return Agent_Id == other.Agent_Id && Server_Id == other.Server_Id && UserID == other.UserID;
    }
};
struct TPVPKingReport {
    TPVPKingName Ack, Def; // the attacker and the defender
    quint32 IsWin = 0;     // 1: the defender has won
    quint32 Round = 0;
    QString ReportID;
    template <class V> void Fields(V& v) {
        v("Ack", Ack)("Def", Def)("IsWin", IsWin)("Round", Round)("ReportID", ReportID);
    }
};
struct TPVPKingPlayer {
    // How far he has come: an odd group fights on, an even one is out, and each round has two of them.
    enum : quint32 { GROUP_None = 0, GROUP_First = 1, GROUP_King = 10, GROUP_Second = 12 };

    TPVPKingName Who; // without a number he doesn't take part
    QString ServerName;
    quint32 HeroId = 0, Level = 0, FightPower = 0, Group = GROUP_None;
    QList<TPVPKingReport> PVPKingReports; // the first one first
    template <class V> void Fields(V& v) {
        v("Who", Who)("ServerName", ServerName)("HeroId", HeroId)("Level", Level)("FightPower", FightPower);
        v("Group", Group)("PVPKingReports", PVPKingReports);
    }
    quint32 Uid() const { return Who.UserID; }
    bool Fights() const { return Group % 2 == 1; }
    quint32 Victories() const {
        return Group == GROUP_None ? 0 : Group == GROUP_King ? 5 : Group == GROUP_Second ? 4 : (Group - 1) / 2;
    }
};
struct TPVPKingBet {
    enum : quint32 { BET_Open, BET_Won, BET_Lost };

    TPVPKingName Who;
    quint32 Round = 0, Outcome = BET_Open;
    template <class V> void Fields(V& v) { v("Who", Who)("Round", Round)("Outcome", Outcome); }
};
struct TPVPKingTop32 {
    TPVPKingPlayer Self;
    quint32 UseCount = 0;          // deployments that the player has sent
    QList<TPVPKingPlayer> Players; // neighbours meet in the first round; nobody before it has begun
    QList<TPVPKingBet> Bets;       // the player's own
    template <class V> void Fields(V& v) { v("Self", Self)("UseCount", UseCount)("Players", Players)("Bets", Bets); }
};

inline constexpr Exchange<TNothing> KingWarApply{CONST_NETWORK::PACKETID_CS_KingWar_Apply_Req,
                                                 CONST_NETWORK::PACKETID_SC_KingWar_Apply_Ret};
inline constexpr Exchange<TNothing, TPVPKingTop32> KingWarTop32{CONST_NETWORK::PACKETID_CS_KingWar_Top32_Req,
                                                                CONST_NETWORK::PACKETID_SC_KingWar_Top32_Ret};
inline constexpr Exchange<TPVPKingName> KingWarBet{CONST_NETWORK::PACKETID_CS_KingWar_Bet_Req,
                                                   CONST_NETWORK::PACKETID_SC_KingWar_Bet_Ret};
inline constexpr Exchange<TPointMallBuy, TNothing, qint32> KingWarBuy{CONST_NETWORK::PACKETID_CS_KingWar_Buy_Req,
                                                                      CONST_NETWORK::PACKETID_SC_KingWar_Buy_Ret};
