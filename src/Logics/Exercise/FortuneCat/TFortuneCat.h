/*
 * Offers a draw at the price NeedGold, with CurCount and MaxCount as its bounds, and gives LogList
 * as its news.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TFortuneCat : public TBaseActivity {
public:
    static constexpr qint32 GAME_STATUS_NOT_BEGIN = 0;
    static constexpr qint32 GAME_STATUS_NORMAL = 1;
    static constexpr qint32 GAME_STATUS_END = 2;

    qint32 GameStatus = GAME_STATUS_NOT_BEGIN;
    qint32 CurCount = 0, MaxCount = 0;
    QList<qint32> GoldList;
    TBoxes AllLogs;
    qint32 NeedGold = 0, RechargeGold = 0;
    qint32 NeedVip = 0;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        // The single price is NeedGold here, where TGoldDigger and TGoldTree give PlayPrice.
        parts.Draw(Inventories).Free(PlayFree).Costs(NeedGold, PlayTenPrice).Until(CurCount, MaxCount);
        parts.News(LogList);
    }
};
