#pragma once

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"

// What shops sell. Itemid is the item's template, Amount how many of it one gets, Integration the price in points.

struct TMall : TRow<CONST_DATEBASEVO::RESOURCEID_Mall> {
    qint32 Model = 0; // what a purchase changes: 1 points and money, 2 money
    QString Name;
    qint32 MajorType = 0, Itemid = 0;
    QString Type;
    qint32 Integration = 0;
    qint32 Level = 0; // that unlocks it
    qint32 Isvip = 0, Display = 0, Amount = 0;
    qint32 Gold = 0; // the price
    qint32 Discount = 0, Hotprice = 0;
    qint32 Page = 0, Vip = 0, Ishot = 0, Isnew = 0;
    qint32 Times = 0; // that one may buy it
    void Fields(FieldVisitor& v) override;
};

// For points of the top teams.
struct TPvpMall : TRow<CONST_DATEBASEVO::RESOURCEID_PvpMall> {
    QString Name;
    qint32 MajorType = 0, Itemid = 0, Integration = 0, Level = 0, Isvip = 0, Amount = 0, Page = 0, Times = 0;
    void Fields(FieldVisitor& v) override;
};

// For points of the boss challenge.
struct TChallengeMall : TRow<CONST_DATEBASEVO::RESOURCEID_ChallengeMall> {
    QString Name;
    qint32 Itemid = 0, Integration = 0, Amount = 0, Page = 0, Times = 0;
    void Fields(FieldVisitor& v) override;
};

// For points of a mode. Heroid is a hero that can be looked at.
struct TPointMall : TDatebaseVO {
    quint32 Itemid = 0, Integration = 0, Amount = 0, Page = 0, Heroid = 0;
    void Fields(FieldVisitor& v) override;
};
template <quint32 TableIdentifier> struct TPointMallOf : TPointMall {
    static constexpr quint32 Table = TableIdentifier;
};
struct TKingBattleMall : TPointMallOf<CONST_DATEBASEVO::RESOURCEID_KingBattleMall> {};
struct TGlobalBattleMall : TPointMallOf<CONST_DATEBASEVO::RESOURCEID_GlobalBattleMall> {};
struct TGlobalArenaMall : TPointMallOf<CONST_DATEBASEVO::RESOURCEID_GlobalArenaMall> {};
struct TSummonBattleMall : TPointMallOf<CONST_DATEBASEVO::RESOURCEID_SummonBattleMall> {};
struct TDafubenMall : TPointMallOf<CONST_DATEBASEVO::RESOURCEID_DafubenMall> {};
struct TDrawNinjaMall : TPointMallOf<CONST_DATEBASEVO::RESOURCEID_DrawNinjaMall> {};

struct TNewMall : TRow<CONST_DATEBASEVO::RESOURCEID_NewMall> {
    qint32 Type = 0; // the tab
    QString Name;
    qint32 Itemid = 0, Amount = 0;
    qint32 Currencytype = 0, Price = 0, OriginalPrice = 0, VipPrice = 0;
    qint32 IsHot = 0, Sort = 0;
    QString Condition;
    QString BuyLimit; // `[1,5]`: the kind of limit, and the limit
    qint32 Title = 0, LimitDisplay = 0, IsSpecialEffects = 0;
    qint32 DisplayType = 0, Heroid = 0;
    // When it is for sale. DisplayType 1: `[[1],[7]]`, the first and the last day since the server's opening, which is
    // day 1; 2: `[[2026,1,1],[2026,1,31]]`.
    QString DisplayValue;
    void Fields(FieldVisitor& v) override;

    QList<Value> ConditionArr, BuyLimitArr, DisplayValueArray;
    void Derive() override;
};

// Equipment for other items.
struct TItemMall : TRow<CONST_DATEBASEVO::RESOURCEID_ItemMall> {
    QString Needid;                // `2001_3|2002_10`
    qint32 Tpye = 0;               // the tab, from 1
    qint32 Heroid = 0;             // a hero that can be looked at
    qint32 Daybuy = 0, Maxbuy = 0; // how many times in a day, and at all; 0: without limit
    void Fields(FieldVisitor& v) override;

    quint32 Itemid = 0;
    qint32 Quantity = 0;
    QList<quint32> Materials, Quantitys;
    void Derive() override;

private:
    QString FItemid; // `1001_5`
};

// For the player's score on the master road, once it has enough points in a venue there.
struct TMasterRoadMall : TRow<CONST_DATEBASEVO::RESOURCEID_MasterRoadMall> {
    QString venueCondition; // `[3,500]`: a TMasterRoadVenue, and the points; `[0,0]`: none
    QString dailyLimit;
    qint32 consume = 0; // the price
    QString itemid;     // `[1001,5]`
    qint32 sort = 0, type = 0;
    void Fields(FieldVisitor& v) override;

    const TInventories& Inventories() const; // the one item. Screens write its limit.
    QString VenueName() const;               // "" for none, like Desc
    qint32 VenueCount() const;
    qint32 Status() const; // 1: it can be had, 0: the points are missing
    QString Desc() const;

private:
    Lazy<TInventories> FInventories;
};

namespace VO {
// The sale of the shopping festival.
struct TDouble11Mall : TRow<CONST_DATEBASEVO::RESOURCEID_Double11> {
    quint32 Type = 0, Itemtype = 0, Heroid = 0, Itemid = 0, Maxbuy = 0, Amount = 0, Currencytype = 0;
    qint32 Price = 0;
    void Fields(FieldVisitor& v) override;
};
} // namespace VO
