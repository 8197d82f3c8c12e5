#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of August: darts,
class TAugustActive1 : public TBaseActivity {
public:
    qint32 FreeCount = 0;
    qint32 MyPower = 0, PowerPrice = 0;
    qint32 Round = 0;
    quint32 ItemID = 0, DartID = 0;
    Ref<TBaseBox> Pet;
    Ref<TBaseBox> BigBox; // for rank points
    TBoxes BoxList;

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(TAB_Darts).Free(FreeCount).Costs(PowerPrice, PlayTenPrice).Gives(RankPoint);
        parts.Gifts(BoxList).For(UNIT_Points, RankPoint);
        parts.Heroes(Pet).Called(TAB_Pets).For(UNIT_Points, RankPoint);
        parts.Gifts(BigBox).Called(TAB_Hot).For(UNIT_Points, RankPoint);
        parts.SharedTasks();
    }

protected:
    bool HasUnlocked() const; // here, or among the shared tasks
};

// cards,
class TCardGame : public TBaseActivity {
public:
    static constexpr qint32 CARD_COUNT = 40;

    qint32 FreeCount = 0;
    qint32 AgainPrice = 0, CardPrice = 0, AllOpenPrice = 0;
    QList<qint32> CardList; // 0: still to open
    QList<qint32> Card2List = QList<qint32>(CARD_COUNT);
    qint32 BoxScore = 0;
    TBoxes BoxList; // for the score
    Ref<TBaseBox> Hero;
    TInventories EquipList;

    void ChangeStatus() override;
    qint32 OpenAllCount() const;  // cards to be paid for when all are opened
    qint32 NextAwardDiff() const; // score up to the next box; 0: none is left
    bool IsBoxAllGet() const;     // is nothing waiting to be collected?

    void Parts(TEventParts& parts) override {
        parts.Board(EquipList)
            .Called(TAB_Cards)
            .Cells(CardList)
            .Free(FreeCount)
            .Costs(CardPrice, AllOpenPrice)
            .Gives(BoxScore);
        parts.Gifts(BoxList).For(UNIT_Points, BoxScore);
        parts.Heroes(Hero).For(UNIT_Points, BoxScore);
    }
};

// and goods for the cards' score.
class TAugustActive2 : public TCardGame {
public:
    TBoxes ExchangeItems;

    void Parts(TEventParts& parts) override {
        TCardGame::Parts(parts);
        parts.Shop(ExchangeItems).For(UNIT_Points, BoxScore);
    }
};

class TAugustActiveDatas : public TActiveDatas<TAugustActive1, TAugustActive2> {};
