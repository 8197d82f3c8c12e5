/*
 * Keeps the awards for returning and new players, a daily reward, gold to collect, awards for a
 * code, a sale and gifts for recharging. CanCollect, in the source file, weighs statuses and
 * amounts, while Parts lays out the tabs; a new reward has to be added to both.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Platform/Value.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Welcomes players who were away for long, and new ones.
class TComeBack : public TBaseActivity {
public:
    static constexpr qint32 TYPE_NEW_PLAYER_IN_NEW_SERVER = 1;
    static constexpr qint32 TYPE_OLD_PLAYER_IN_OLD_SERVER = 2;
    static constexpr qint32 TYPE_OLD_PLAYER_IN_NEW_SERVER = 3;
    static constexpr qint32 TYPE_NONE = 4;

    qint32 IsOld = 0, IsNewServer = 0;
    QString ServerID = u""_s;
    qint32 ActivityBeginTime = 0, ActivityEndTime = 0; // server time
    Ref<TBaseBox> OldAward, NewAward;
    Ref<TBaseBox> CDKAward, CDKLotteryAward; // for a code
    qint32 LeftDays = 0;
    Value BackAwardList; // in the window's own form
    // Stands for the daily reward as a whole; CanCollect compares it with STATUS_CANGET.
    qint32 BackAwardStatus = 0;
    qint32 RechargeGold = 0, RewardGold = 0, Rate = 0;
    TBoxes SaleBox;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(OldAward, NewAward).Called(TAB_Welcome);
        parts.Reward(BackAwardStatus).Called(TAB_Daily);
        parts.Gold(RewardGold).Called(TAB_Offer);
        // Both awards for a code share this tab, and Asks names the request that goes with it.
        parts.Gifts(CDKAward, CDKLotteryAward)
            .Called(TAB_Code)
            .WithCode()
            .Asks(CONST_NETWORK::PACKETID_CS_ComeBack_CDKActiveReq);
        parts.Shop(SaleBox);
        // Here ConsumeGift goes by RechargeGold, the gold recharged, not by gold spent as in other
        // events.
        parts.Gifts(ConsumeGift).For(UNIT_Recharged, RechargeGold);
    }
};
