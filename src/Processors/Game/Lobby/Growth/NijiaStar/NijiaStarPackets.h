/*
 * Lays out what the star plate and the server tell each other. A struct leads a visitor through
 * its members in Fields, so the order there is the order in the packet and must not be changed on
 * its own. The constants at the end tie a question's packet number to that of its answer.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_NIJIASTAR.h"

#include <array>

struct TNijiaStarLevelUp {
    quint32 Hero = 0, Point = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Point", Point); }
};
struct TNijiaStarExchange {
    quint32 First = 0, Second = 0; // heroes
    template <class V> void Fields(V& v) { v("First", First)("Second", Second); }
};
struct TKingSoulCounts {
    // Starts at zero, and Fields puts no count before the elements: both sides must agree on the
    // capacity.
    std::array<quint32, CONST_COMMON::CAPACITY_KingSouls> Counts{}; // by KINGSOULINDEX_*
    template <class V> void Fields(V& v) {
        for (quint32& count : Counts) v("Count", count);
    }
};
// A hero's stars: the point that each has reached.
struct THeroNijiaStars {
    // A star without a point. SetStars turns it into 0.
    static constexpr qint32 NONE = -1;

    quint32 Hero = 0;
    std::array<qint32, CONST_NIJIASTAR::CAPACITY_NijiaStar> Stars{};
    template <class V> void Fields(V& v) {
        v("Hero", Hero);
        for (qint32& star : Stars) v("Star", star);
    }
};
struct TNijiaStarUpdate {
    QList<THeroNijiaStars> Heros;
    // The hero count goes ahead as a qint16. PacketPerform_NijiaStarUpdate reads this count and
    // the heroes one by one, so it must follow a change here.
    template <class V> void Fields(V& v) { v("Heros", As<Counted<qint16>>(Heros)); }
};

// The updates come unasked, too. Their questions hold a 0.
inline constexpr Exchange<quint32, TKingSoulCounts, void> NijiaSoulUpdate{
    CONST_NETWORK::PACKETID_CS_NijiaStar_NijiaSoulUpdateReq, CONST_NETWORK::PACKETID_SC_NijiaStar_NijiaSoulUpdate};
inline constexpr Exchange<quint32, TNijiaStarUpdate, void> NijiaStarUpdate{
    CONST_NETWORK::PACKETID_CS_NijiaStar_NijiaStarUpdateReq, CONST_NETWORK::PACKETID_SC_NijiaStar_NijiaStarUpdate};
inline constexpr Exchange<TNijiaStarLevelUp> NijiaStarLevelUp{CONST_NETWORK::PACKETID_CS_NijiaStar_LevelUpReq,
                                                              CONST_NETWORK::PACKETID_SC_NijiaStar_LevelUpRet};
inline constexpr Exchange<TNijiaStarExchange> NijiaStarExchange{CONST_NETWORK::PACKETID_CS_NijiaStar_ExchangeReq,
                                                                CONST_NETWORK::PACKETID_SC_NijiaStar_ExchangeRet};
