/*
 * Describes what the rankings and a sparring fight send and receive. Each exchange ties the number
 * of a request to that of its answer and names the types of both, so TProcessorRank asks through
 * it without handling packets itself. A ranking brings its players and the count of today's
 * fights, and the answer to a fight brings that count anew.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A player in the rankings of all servers.
struct UserRankInfo {
    double uid = 0; // sent back as it came
    QString name;
    qint32 serverid = 0, agent = 0, heroId = 0, rank = 0;
    qint32 High = 0; // of what he is ranked by
    quint32 Low = 0;
    template <class V> void Fields(V& v) {
        v("uid", uid)("name", name)("serverid", serverid)("agent", agent)("heroId", heroId)("rank", rank);
        v("High", High)("Low", Low);
    }
    // Widened before the shift, as a 32-bit number can't be shifted by 32. High 1 and Low 5 give
    // 4294967301.
    qint64 Value() const { return (qint64(High) << 32) + Low; }
};
struct TCrossRanks {
    qint32 Type = 0;
    QList<UserRankInfo> Players;
    qint32 OwnRank = 0, QiecuoTms = 0; // he has sparred so many times today
    template <class V> void Fields(V& v) {
        v("Type", Type)("Players", As<Counted<qint16>>(Players))("OwnRank", OwnRank)("QiecuoTms", QiecuoTms);
    }
};
struct TCrossPlayer {
    qint32 agent = 0, serverid = 0;
    double uid = 0;
    template <class V> void Fields(V& v) { v("agent", agent)("serverid", serverid)("uid", uid); }
};
struct TCrossFight {
    TCrossPlayer Player;
    qint32 QiecuoTms = 0;
    template <class V> void Fields(V& v) { v("Player", Player)("QiecuoTms", QiecuoTms); }
};

// Only what is above 0 refuses a fight.
struct TCrossFightResult {
    qint32 Code = 0;
    // Raised to 0 before the cast: -1 would turn into 4294967295 and count as a refusal.
    operator quint32() const { return quint32(std::max(0, Code)); }
    template <class V> void Fields(V& v) { v("Code", Code); }
};

inline constexpr Exchange<qint32, TCrossRanks, void> CrossRanks{CONST_NETWORK::PACKETID_CS_CrossRank_Req,
                                                                CONST_NETWORK::PACKETID_SC_CrossRank_Ret};
inline constexpr Exchange<TCrossPlayer, TCrossFight, TCrossFightResult> CrossFight{
    CONST_NETWORK::PACKETID_CS_CrossFight_Req, CONST_NETWORK::PACKETID_SC_CrossFight_Ret};
