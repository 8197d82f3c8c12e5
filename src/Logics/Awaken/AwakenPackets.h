/*
 * Lays out the messages of awakening. Each struct names its fields once, in Fields, and hands them
 * to the visitor in that order, so moving a call changes the order in which they are visited. The
 * Exchange constants at the end pair the id of a request with that of its reply, and name the
 * types that travel with them.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

#include <array>

// By tier, and by kind of exchange.
struct TAwakenStatePacket {
    using TThree = std::array<quint32, 3>;
    TThree NextTimes{}, Singles{}, Batches{}, Exchanged{}, ExchangesUsed{};
    template <class V> void Fields(V& v) {
        // Hands over three values under names that count from 1: NextTimes becomes NextTime1,
        // NextTime2 and NextTime3. The joined name is a temporary that is gone after the call, so
        // a visitor must not keep the pointer.
        const auto each = [&](const QByteArray& name, TThree& values) {
            int number = 0;
            for (quint32& value : values) v((name + QByteArray::number(++number)).constData(), value);
        };
        each("NextTime", NextTimes);
        each("Singles", Singles);
        each("Batches", Batches);
        each("Exchanged", Exchanged);
        each("ExchangesUsed", ExchangesUsed);
    }
};

// What lies in the bag, what has changed there, and what was found.
struct TAwakenItemsPacket {
    struct TItem {
        quint32 Identifier = 0;
        qint32 Count = 0;
        template <class V> void Fields(V& v) { v("Identifier", Identifier)("Count", Count); }
    };
    QList<TItem> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<qint16>>(Items)); }
};

// The skills that heroes use.
struct TAwakenSkillsPacket {
    struct THeroSkills {
        quint32 Hero = 0, Common = 0, Special = 0;
        template <class V> void Fields(V& v) { v("Hero", Hero)("Common", Common)("Special", Special); }
    };
    QList<THeroSkills> Heros;
    template <class V> void Fields(V& v) { v("Heros", As<Counted<qint16>>(Heros)); }
};

struct TAwakenSkillRequest {
    quint32 Hero = 0, Skill = 0, On = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Skill", Skill)("On", On); }
};
struct TAwakenSynthesisRequest {
    // Count starts at 1, so a request that sets just Type and Skill carries a count of one.
    // Reserved is visited like the others and is 0 unless set.
    quint32 Type = 0, Skill = 0, Count = 1, Reserved = 0;
    template <class V> void Fields(V& v) { v("Type", Type)("Skill", Skill)("Count", Count)("Reserved", Reserved); }
};

inline constexpr Exchange<quint32, TAwakenItemsPacket> AwakenSearch{
    CONST_NETWORK::PACKETID_C2S_Awaken_Search_Idolum_Info, CONST_NETWORK::PACKETID_S2C_Awaken_Search_Idolum_Info};
// Names a type for the request alone, unlike the search above, whose reply brings items.
inline constexpr Exchange<quint32> AwakenExchange{CONST_NETWORK::PACKETID_C2S_Awaken_Exchange_Idolum_Info, // 1 to 3
                                                  CONST_NETWORK::PACKETID_S2C_Awaken_Exchange_Idolum_Info};
inline constexpr Exchange<TAwakenSkillRequest> AwakenUseSkill{CONST_NETWORK::PACKETID_C2S_Awaken_OnOff_Skill_Info,
                                                              CONST_NETWORK::PACKETID_S2C_Awaken_OnOff_Skill_Info};
inline constexpr Exchange<TAwakenSynthesisRequest, quint32> AwakenSynthesis{
    CONST_NETWORK::PACKETID_C2S_Awaken_Synthesis_Skill_Info, CONST_NETWORK::PACKETID_S2C_Awaken_Synthesis_Skill_Info};
