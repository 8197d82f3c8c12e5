#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"
#include "Logics/Exercise/TSignTrack.h"
#include "Platform/Value.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The event of May: a sign-in track,
class TMayActive1 : public TDailySignTrack {
public:
    TDescription GetEvyDay; // what every day gives
};

// a hunt with treasure maps,
class TMayActive2 : public TBaseActivity {
public:
    static constexpr qint32 BUY_COUNT = 3;
    static constexpr qint32 SEEK_COUNT = 30;
    static constexpr qint32 GAME_STATUS_NORMAL = 0;
    static constexpr qint32 GAME_STATUS_END = 1;
    void Construct();

    QList<Value> MsgTreasure = QList<Value>(BUY_COUNT);            // in the window's own form
    QList<Value> SeekTreasureMapBoxList = QList<Value>(BUY_COUNT); // likewise
    TBoxes BuyTreasureMapBoxList;                                  // on offer
    TBoxes TreasureMapBoxList;                                     // what can be found
    qint32 FreeTreasureMap = 0;
    QList<qint32> TreasureMapCount = QList<qint32>(BUY_COUNT);
    qint32 SeekTreasureCount = 0, SeekTreasureStatue = 0;
    qint32 RefreshBuyTime = 0, RefreshPrize = 0;
    quint32 LogPacket = CONST_NETWORK::PACKETID_MayActive2_RewardLog_Req;

    void Parts(TEventParts& parts) override {
        parts.Draw(TreasureMapBoxList)
            .Called(TAB_Maps)
            .Free(FreeTreasureMap)
            .Costs(RefreshPrize, PlayTenPrice)
            .Gives(SeekTreasureCount);
        parts.Shop(BuyTreasureMapBoxList);
        parts.News(LogList).Loads(LogPacket);
    }
};

// a fight with monsters and their boss,
class TMayActive3 : public TBaseActivity {
public:
    static constexpr qint32 SOLDIER_COUNT = 3;

    qint32 RefreshTime = 0, RefreshCost = 0;
    qint32 MyPower = 0;
    qint32 APValue = 0, MaxAP = 0, AddAPCost = 0;
    qint32 MPValue = 0, MaxMP = 0, AddMPCost = 0;
    qint32 KillCount = 0, Score = 0;
    qint32 BossAppearTime = 0, BossIsAppear = 0;
    qint32 RewardRound = 0;
    Ref<TBaseBox> CurMonster, CurBoss = Create<TBaseBox>(), MySoldier;
    TBoxes SoldierList;
    QList<qint32> SoldierIndex = QList<qint32>(SOLDIER_COUNT);
    TBoxes GiftList;      // to be collected while their Count is above 0
    TBoxes SpecialReward; // the first one, for rank points
    TBoxes KillReward;    // to be collected once their Count has reached their Price
    TBoxes BoxList;

    QStringList MonsterDescNew, MonsterDesc; // as the server sent them, and to show
    void InitMonsterDescNew() {              // once
        if (MonsterDesc.value(0).isEmpty()) TDescription::Resolve(MonsterDescNew, MonsterDesc);
    }

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories)
            .Called(TAB_Boss)
            .Free(APValue)
            .Costs(AddAPCost, PlayTenPrice)
            .Gives(KillCount, Score, RankPoint);
        parts.Gifts(BoxList).For(UNIT_Times, KillCount);
        parts.Gifts(SpecialReward).For(UNIT_Points, RankPoint);
        parts.Gifts(GiftList).Counted().Called(TAB_Offer);
        parts.Gifts(KillReward).Gathers(&TBaseBox::Count, &TBaseBox::Price);
        parts.Shop(ShopExchangeItems).For(UNIT_Points, Score);
    }
};

// and a draw of sweets, with a hero for the score.
class TMayActive4 : public TBaseActivity {
public:
    qint32 Score = 0, Count = 0, TenPrice = 0;
    TBoxes SweetList, BoxList;
    TBoxes HeroList; // the first one, for the score
    QList<qint32> StatusList, IndexList, Amount1List, Amount2List;

    void ChangeStatus() override;
    bool CanCollect() override { return Count > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(SweetList).Called(TAB_Sweets).Free(Count).Costs(PlayPrice, TenPrice).Gives(Score);
        parts.Gifts(BoxList).For(UNIT_Points, Score);
        parts.Heroes(HeroList).For(UNIT_Points, Score);
    }
};

class TMayActiveDatas : public TActiveDatas<TMayActive1, TMayActive2, TMayActive3, TMayActive4> {};
