/*
 * What is asked and answered about copying a hero's look: the list of heroes, a copy, and the
 * purchase of one more. The answer to CopyHero carries the card and its end, from which the window
 * counts the time left.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TCopyHero {
    quint32 Card = 0; // a HeroReplacement row
    // The window takes BRecruit 1 as recruited and State 1 as being copied at present.
    quint8 BRecruit = 0, State = 0;
    template <class V> void Fields(V& v) { v("Card", Card)("BRecruit", BRecruit)("State", State); }
};
struct TCopyHeroRet {
    quint32 EndTime = 0; // server time
    quint32 Card = 0;    // 0: the own look is back
    template <class V> void Fields(V& v) { v("EndTime", EndTime)("Card", Card); }
};

inline constexpr Exchange<TNothing, QList<TCopyHero>, void> CopyHeros{
    CONST_NETWORK::PACKETID_CS_CopyHero_LoadingHeroReq, CONST_NETWORK::PACKETID_SC_CopyHero_LoadingHeroRet};
inline constexpr Exchange<quint32, TCopyHeroRet> CopyHero{CONST_NETWORK::PACKETID_CS_CopyHero_CopyingHeroReq,
                                                          CONST_NETWORK::PACKETID_SC_CopyHero_CopyingHeroRet};
inline constexpr Exchange<TNothing> CopyBuy{CONST_NETWORK::PACKETID_CS_CopyHero_BuyCopyTimesReq,
                                            CONST_NETWORK::PACKETID_SC_CopyHero_BuyCopyTimesRet};
