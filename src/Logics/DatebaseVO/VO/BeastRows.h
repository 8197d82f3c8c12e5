#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A kind of summoned beast.
struct TBB_Status : TRow<CONST_DATEBASEVO::RESOURCEID_BB_Status> {
    QString Name, Desc;
    qint32 Rarity = 0; // with the way of training it gives the row of TBB_Train
    qint32 SmPic = 0, MidPic = 0, BigPic = 0, OriginLevel = 0, EvoLevel = 0, ExtraLevel = 0;
    QString ExtraAttr, EvoTarget;
    qint32 GetPoint = 0;
    void Fields(FieldVisitor& v) override;
};

// The attributes of a beast at each level, as texts. Those of levels 1, 20 and 40 are lists of numbers.
struct TBB_AttriBute : TRow<CONST_DATEBASEVO::RESOURCEID_BB_AttriBute> {
    QString Name;
    std::array<QString, 40> LvArr{}; // for each level
    void Fields(FieldVisitor& v) override;

    QList<qint32> Lv1AddValues, Lv20AddValues, Lv40AddValues;
    void Derive() override;
};

// The experience that a beast needs at each level.
struct TBB_Exp : TRow<CONST_DATEBASEVO::RESOURCEID_BB_Exp> {
    QString Name;
    std::array<qint32, 40> LvArr{}; // for each level
    qint32 PRE_EXP = 0;
    void Fields(FieldVisitor& v) override;
};

// What a beast adds to the attributes of the heroes.
struct TBB_Additional : TRow<CONST_DATEBASEVO::RESOURCEID_BB_Additional> {
    QString BaseAdditional;
    double NearattackRate = 0, StrategyattackRate = 0, NeardefenseRate = 0, StrategydefenseRate = 0;
    double SpeedRate = 0, HpRate = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> Additional;
    void Derive() override;
};

// The points that a beast gives when it evolves to the target.
struct TBB_EvoPoint : TRow<CONST_DATEBASEVO::RESOURCEID_BB_EvoPoint> {
    qint32 TargetId = 0, GetPoint = 0;
    void Fields(FieldVisitor& v) override;
};

// A way to train beasts of one rarity. ExtraExp1 to 3 are lists like `[2,10]`, whose first number multiplies GetExp.
struct TBB_Train : TRow<CONST_DATEBASEVO::RESOURCEID_BB_Train> {
    QString Name;
    qint32 Rarity = 0, TrainTime = 0, GetExp = 0, Cost = 0;
    QString ExtraExp1, ExtraExp2, ExtraExp3;
    void Fields(FieldVisitor& v) override;

    // The way is 1 to 3.
    static constexpr quint32 RowOf(qint32 rarity, qint32 way) { return quint32(10000 + 10 * rarity + way); }
};

// What a beast drops at each level.
struct TBB_Drop : TRow<CONST_DATEBASEVO::RESOURCEID_BB_Drop> {
    QString Name;
    std::array<qint32, 40> LvArr{}; // for each level
    void Fields(FieldVisitor& v) override;
};

// An offer of the evolution shop.
struct TBB_EvoShope : TRow<CONST_DATEBASEVO::RESOURCEID_BB_EvoShope> {
    qint32 Bbid = 0;
    qint32 Cost = 0; // in evolution points
    void Fields(FieldVisitor& v) override;
};

// An offer of stones for rapid training.
struct TBB_BuyRapid : TRow<CONST_DATEBASEVO::RESOURCEID_BB_BuyRapid> {
    QString Name, Description, Price, Award;
    void Fields(FieldVisitor& v) override;

    QList<double> PriceArr; // the second is the price
    QList<TFixedAward> Awards;
    void Derive() override;
};

// How much likelier evolution is with a lucky card.
struct TBB_LuckyCard : TRow<CONST_DATEBASEVO::RESOURCEID_BB_LuckyCard> {
    QString EvoRate;
    void Fields(FieldVisitor& v) override;
};

// A level of the contract with the beasts.
struct TBB_Contract : TRow<CONST_DATEBASEVO::RESOURCEID_BB_Contract> {
    qint32 Level = 0, Exp = 0, Add = 0;
    void Fields(FieldVisitor& v) override;
};
