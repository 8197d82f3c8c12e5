/*
 * Describes the packets about bonds between heroes, and the table of what can be given to one. The
 * client asks for all bonds that have experience, or sends a gift and gets the bond back as it has
 * become. The table serves both sides of this: the offers are built from it, and a position in it
 * goes out as the Kind of a gift.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A bond that has been given something. The others have no experience yet.
struct TNinjaBond {
    quint32 TeamID = 0, Exp = 0;
    template <class V> void Fields(V& v) { v("TeamID", TeamID)("Exp", Exp); }
};
struct TNinjaBonds {
    QList<TNinjaBond> Bonds;
    // The list is preceded by its length as a qint16. The hostel counts its heroes in a quint16,
    // so the two aren't interchangeable as types.
    template <class V> void Fields(V& v) { v("Bonds", As<Counted<qint16>>(Bonds)); }
};
struct TNinjaRelationGift {
    quint32 TeamID = 0;
    quint32 Kind = 0, Count = 0; // of NinjaRelationGifts, and how many times
    template <class V> void Fields(V& v) { v("TeamID", TeamID)("Kind", Kind)("Count", Count); }
};

inline constexpr Exchange<TNothing, TNinjaBonds, void> NinjaRelationGetHero{
    CONST_NETWORK::PACKETID_CS_NinjaRelation_Get_Hero_Req, CONST_NETWORK::PACKETID_SC_NinjaRelation_Get_Hero_Ret};
inline constexpr Exchange<TNinjaRelationGift, TNinjaBond> NinjaRelationAddExp{
    CONST_NETWORK::PACKETID_CS_NinjaRelation_Add_Exp_Req, CONST_NETWORK::PACKETID_SC_NinjaRelation_Add_Exp_Ret};

// What a bond takes. The first three are keys of the configuration: whether it does, the price, the experience.
struct TNinjaRelationGiftKind {
    // Money tells gold from souls in TNinjaRelationOffer::IsGold.
    quint32 Open, Expend, GetExp, Money; // by BASEINFOINDEX_*
};
// The order matters: the position is the Kind sent to the server, the index of the name in
// TNinjaRelationOffer.cpp and, for souls, the index of the character's stock. Gold souls are kind
// 2, for instance, in all three.
inline constexpr TNinjaRelationGiftKind NinjaRelationGifts[] = {
    {CONST_CONFIGVALUE::Fetters_BlueSoul_Open, CONST_CONFIGVALUE::Fetters_BlueSoul_Expend,
     CONST_CONFIGVALUE::Fetters_BlueSoul_GetExp, CONST_CHARACTER::BASEINFOINDEX_BlueSoul},
    {CONST_CONFIGVALUE::Fetters_PurpleSoul_Open, CONST_CONFIGVALUE::Fetters_PurpleSoul_Expend,
     CONST_CONFIGVALUE::Fetters_PurpleSoul_GetExp, CONST_CHARACTER::BASEINFOINDEX_PurpleSoul},
    {CONST_CONFIGVALUE::Fetters_GoldSoul_Open, CONST_CONFIGVALUE::Fetters_GoldSoul_Expend,
     CONST_CONFIGVALUE::Fetters_GoldSoul_GetExp, CONST_CHARACTER::BASEINFOINDEX_GoldSoul},
    {CONST_CONFIGVALUE::Fetters_RedSoul_Open, CONST_CONFIGVALUE::Fetters_RedSoul_Expend,
     CONST_CONFIGVALUE::Fetters_RedSoul_GetExp, CONST_CHARACTER::BASEINFOINDEX_OrangeSoul},
    {CONST_CONFIGVALUE::Fetters_GoldCoin_Open, CONST_CONFIGVALUE::Fetters_GoldCoin_Expend,
     CONST_CONFIGVALUE::Fetters_GoldCoin_GetExp, CONST_CHARACTER::BASEINFOINDEX_Gold},
};
