/*
 * Describes what the tavern's requests and answers carry. Fields hands the members to a visitor
 * under their names, so one template serves whatever walks through the packet. TavernCardBuy ties
 * the card request to the packet numbers of its question and its answer.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TTavernGameRequest { // a kind of game, in a room: a Tavern_Grade row
    quint8 Mode = 0;
    quint32 Room = 0;
    template <class V> void Fields(V& v) { v("Mode", Mode)("Room", Room); }
};

struct TTavernRecruitPacket { // the hero as he comes
    quint32 Hero = 0, PotentialLv = 0, PotentialExp = 0, Level = 0;
    UInt64 Experience;
    template <class V> void Fields(V& v) {
        v("Hero", Hero)("PotentialLv", PotentialLv)("PotentialExp", PotentialExp)("Level", Level);
        v("Experience", Experience);
    }
};
struct TTavernCardRequest {
    quint32 Card = 0, Count = 0; // an Exchange_ExpCard row
    template <class V> void Fields(V& v) { v("Card", Card)("Count", Count); }
};
inline constexpr Exchange<TTavernCardRequest> TavernCardBuy{CONST_NETWORK::PACKETID_CS_TavernChangeCardReq,
                                                            CONST_NETWORK::PACKETID_SC_TavernChangeCardRet};
// The window for changing souls asks one step up at a time, so To is From + 1 there: 3 to 4, 4 to
// 5 or 5 to 6.
struct TTavernSoulRequest { // kinds of souls: 3 to 6
    quint32 From = 0, To = 0, Count = 0;
    template <class V> void Fields(V& v) { v("From", From)("To", To)("Count", Count); }
};
struct TTavernSoulPacket {
    quint32 From = 0, Paid = 0, To = 0, Gained = 0;
    template <class V> void Fields(V& v) { v("From", From)("Paid", Paid)("To", To)("Gained", Gained); }
};
