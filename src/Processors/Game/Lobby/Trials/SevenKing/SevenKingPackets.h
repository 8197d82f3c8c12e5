#pragma once

#include "Foundation/Network/Exchange.h"
#include "Platform/Fields.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TSevenKingInfo {
    quint16 CurBattleTimes = 0;
    quint32 CurProgressFlag = 0;
    QList<quint8> Respects;   // of each king
    QList<quint32> KingSouls; // by KINGSOULINDEX_*
    template <class V> void Fields(V& v) {
        v("CurBattleTimes", CurBattleTimes)("CurProgressFlag", CurProgressFlag);
        v("Respects", As<Counted<quint16>>(Respects))("KingSouls", As<Counted<quint16>>(KingSouls));
    }
};

struct TSevenKingFight {
    quint32 Army = 0, Hero = 0; // one hero alone; 0: the whole team
    template <class V> void Fields(V& v) { v("Army", Army)("Hero", Hero); }
};
struct TSevenKingFought {
    bool IsWin = false, IsSingle = false;
    template <class V> void Fields(V& v) { v("IsWin", IsWin)("IsSingle", IsSingle); }
};

struct TSevenKingRespect {
    quint32 King = 0, Count = 0; // a row of TSevenHeroDailyAward
    template <class V> void Fields(V& v) { v("King", King)("Count", Count); }
};
struct TSevenKingRespected {
    quint32 SoulCode = 0; // its last two digits are the soul's
    quint32 Gained = 0;
    quint32 Critical = 0;  // how many times it was more than usual
    bool IsOneKey = false; // many at once
    template <class V> void Fields(V& v) {
        v("SoulCode", SoulCode)("Gained", Gained)("Critical", Critical)("IsOneKey", IsOneKey);
    }
};

// Somebody else's fight against the army.
struct TSevenKingReport {
    QString UserName, ID;
    template <class V> void Fields(V& v) { v("UserName", UserName)("ID", ID); }
};
struct TSevenKingReports {
    QList<TSevenKingReport> Reports;
    template <class V> void Fields(V& v) { v("Reports", As<Counted<quint16>>(Reports)); }
};
struct TSevenKingReportNotify {
    quint8 Place = 0; // in the list, from 1
    TSevenKingReport Report;
    template <class V> void Fields(V& v) { v("Place", Place)("Report", Report); }
};

inline constexpr Exchange<TNothing, TSevenKingInfo, void> SevenKingEnter{CONST_NETWORK::PACKETID_CS_Enter_SevenKing,
                                                                         CONST_NETWORK::PACKETID_SC_Enter_SevenKing};
inline constexpr Exchange<TSevenKingFight, TSevenKingFought> SevenKingFight{
    CONST_NETWORK::PACKETID_CS_SevenKing_FightReq, CONST_NETWORK::PACKETID_SC_SevenKing_FightRet};
inline constexpr Exchange<TSevenKingRespect, TSevenKingRespected> SevenKingRespect{
    CONST_NETWORK::PACKETID_CS_SevenKing_RespectReq, CONST_NETWORK::PACKETID_SC_SevenKing_RespectRet};
inline constexpr Exchange<quint32, TSevenKingReports, void> SevenKingReport{
    // on an army
    CONST_NETWORK::PACKETID_CS_SevenKing_ReportReq, CONST_NETWORK::PACKETID_SC_SevenKing_ReportRet};
// Asks for a rule, by its place in the list.
inline constexpr Exchange<quint32, quint32> SevenKingExchange{CONST_NETWORK::PACKETID_CS_SevenKing_ExchangeReq,
                                                              CONST_NETWORK::PACKETID_SC_SevenKing_ExchangeRet};
// These come unasked.
inline constexpr Exchange<TNothing, TNothing, void> SevenKingReset{0, CONST_NETWORK::PACKETID_SC_SevenKing_ResetNotify};
inline constexpr Exchange<TNothing, TSevenKingReportNotify, void> SevenKingNewReport{
    0, CONST_NETWORK::PACKETID_SC_SevenKing_ReportNotify};

// A way to make one kind of soul into another, of CONST_CONFIGVALUE::SERVEN_HERO_EXCHANGE_RULE.
struct TSevenKingRule {
    quint32 FromType = 0, FromCount = 0, ToType = 0, ToCount = 0; // types 8 to 15
    template <class V> void Fields(V& v) {
        v("fr_soultype", FromType)("fr_itemcnt", FromCount)("to_soultype", ToType)("to_itemcnt", ToCount);
    }
};
