#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Monsters leave sweets, which buy items and heroes.
class THallowmas : public TBaseActivity {
public:
    // Of what the window shows.
    static constexpr qint32 TYPE_KNIGHT = 20;
    static constexpr qint32 TYPE_BASE_SWEET = 21;

    qint32 FreeTimes = 0;                     // left
    qint32 KilledTimes = 0, CanKillTimes = 0; // so far, and still allowed
    qint32 CurRank = 0;
    qint32 HallowmasBoxStatus = 0;
    qint32 CallGold = 0, SweetGold = 0;                   // prices
    QList<qint32> SweetVect = QList<qint32>(SWEET_COUNT); // how many of each kind
    QList<Ref<TConsumeRankInfo>> RankList;
    TBoxes ExchangeItemVect = TBoxes(EXCHANGE_BOX_COUNT); // each for the sweets in its ExchangeVect
    TBoxes NinjiaVect = TBoxes(HERO_COUNT);               // likewise
    TBoxes KillBox = TBoxes(KILL_BOX_COUNT);              // for the kills
    TBoxes KillRank;

    void ChangeStatus() override { CheckBoxStatus(); }
    bool CanCollect() override { return CheckEffect(); }
    void CheckBoxStatus(); // brings all boxes up to date
    bool CheckEffect();    // what sweets could buy doesn't count

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories)
            .Called(TAB_Boss)
            .Free(FreeTimes)
            .Costs(CallGold, PlayTenPrice)
            .Gives(KilledTimes, RankPoint)
            .Asks(CONST_NETWORK::PACKETID_CS_Hallowmas_OtherReq);
        parts.Gifts(KillBox).For(UNIT_Times, KilledTimes);
        parts.Shop(ExchangeItemVect).For(UNIT_Points, RankPoint);
        parts.Heroes(NinjiaVect).For(UNIT_Points, RankPoint);
        parts.Reward(HallowmasBoxStatus).Called(TAB_Daily);
        parts.Ranking(RankList, CurRank);
    }
    void Values(FieldVisitor& v) override { v("SweetVect", SweetVect); }

private:
    static constexpr qint32 SWEET_COUNT = 3; // kinds
    static constexpr qint32 HERO_COUNT = 2;
    static constexpr qint32 KILL_BOX_COUNT = 3;
    static constexpr qint32 EXCHANGE_BOX_COUNT = 4;
    qint32 StatusBySweets(const TBaseBox& box) const;
};
