/*
 * Gives the bodies of the wallet event's packets and pairs request ids with answer ids. Each
 * struct names its fields to a visitor through Fields, and each Exchange carries the type of the
 * request and, where the answer has a body, the type of that too.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TWalletAward {
    qint32 Activity = 0, Reward = 0; // the second is 0 where there is only one
    template <class V> void Fields(V& v) { v("Activity", Activity)("Reward", Reward); }
};
// Comes from the server without a request of its own: it tells the new status and value of one
// reward of a part.
struct TWalletStatus {
    qint32 Activity = 0, Reward = 0;
    qint8 Status = 0;
    qint32 Value = 0;
    template <class V> void Fields(V& v) {
        v("Activity", Activity)("Reward", Reward)("Status", Status)("Value", Value);
    }
};
struct TWalletPractice { // an item of the bag
    quint32 Identifier0 = 0, Identifier1 = 0, IDTemplate = 0;
    qint32 PutCount = 0, PutGold = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("IDTemplate", IDTemplate)("PutCount", PutCount);
        v("PutGold", PutGold);
    }
};

// The number in the answer is the id of the part; the reward isn't sent back, so the asker has to
// remember it.
inline constexpr Exchange<TWalletAward, qint32> WalletGetAward{CONST_NETWORK::PACKETID_CS_FrogWallet_GetAwardReq,
                                                               CONST_NETWORK::PACKETID_SC_FrogWallet_GetAwardRet};
// The number in the answer is the result of the game.
inline constexpr Exchange<TWalletPractice, qint32> WalletStartPractice{
    CONST_NETWORK::PACKETID_CS_FrogWallet_StartPracticeReq, CONST_NETWORK::PACKETID_SC_FrogWallet_StartPracticeRet};
inline constexpr Exchange<TNothing> WalletShadowAward{CONST_NETWORK::PACKETID_CS_FrogWallet_ShadowGetAwardReq,
                                                      CONST_NETWORK::PACKETID_SC_FrogWallet_ShadowGetAwardRet};
