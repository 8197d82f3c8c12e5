/*
 * Describes the messages of the dice game and ties each request to its reply. DiceStart brings the
 * first throw and DiceChoose the second; DiceBuyWrong settles a lost round and DiceGetReward
 * fetches what a box gives. Fields() goes through the members in the order they are in the packet,
 * so they can't be rearranged on one side alone.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Exercise/Dice/TDice.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TDiceThrow { // the first one of a round
    QList<qint32> Numbers;
    qint32 Life = 0; // free rounds that are left
    template <class V> void Fields(V& v) { v("Numbers", As<Counted<quint16>>(Numbers))("Life", Life); }
};
struct TDiceChoice {
    // These go to the server as 0 and 1, so their order matters.
    enum : qint32 { TYPE_NORMAL_START, TYPE_WIN_START };
    qint32 ChoiceType = TDice::CHOICE_NONE, StartType = TYPE_NORMAL_START;
    template <class V> void Fields(V& v) { v("ChoiceType", ChoiceType)("StartType", StartType); }
};
struct TDiceOutcome { // the second throw
    QList<qint32> Numbers;
    qint32 Result = TDice::RESULT_NONE;
    template <class V> void Fields(V& v) { v("Numbers", As<Counted<quint16>>(Numbers))("Result", Result); }
};
struct TDiceRewards {
    QList<TDiceLog> Logs;
    template <class V> void Fields(V& v) { v("Logs", As<Counted<quint16>>(Logs)); }
};

inline constexpr Exchange<TNothing, TDiceThrow> DiceStart{CONST_NETWORK::PACKETID_CS_Dice_StartReq,
                                                          CONST_NETWORK::PACKETID_SC_Dice_StartRet};
inline constexpr Exchange<TDiceChoice, TDiceOutcome> DiceChoose{CONST_NETWORK::PACKETID_CS_Dice_ChoiceReq,
                                                                CONST_NETWORK::PACKETID_SC_Dice_ChoiceRet};
// The reply is used without any data: whoever asks has to remember which of the two types was
// sent.
inline constexpr Exchange<qint32> DiceBuyWrong{CONST_NETWORK::PACKETID_CS_Dice_BuyWrongReq, // TYPE_BUY, TYPE_NO_BUY
                                               CONST_NETWORK::PACKETID_SC_Dice_BuyWrongRet};
inline constexpr Exchange<TNothing, TDiceRewards> DiceGetReward{CONST_NETWORK::PACKETID_CS_Dice_GetRewardReq,
                                                                CONST_NETWORK::PACKETID_SC_Dice_GetRewardRet};
