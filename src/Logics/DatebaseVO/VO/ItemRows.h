#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// The template of an item.
struct TArticle : TRow<CONST_DATEBASEVO::RESOURCEID_Article> {
    QString Name;
    qint32 MajorType = 0, MinorType = 0; // CATEGORY_*, CATEGORYSECOND_* of CONST_INVENTORY
    qint32 Level = 0;                    // that the hero needs, with its reincarnations
    qint32 Quality = 0, CardType = 0, Sort = 0;
    qint32 OverlayNumber = 0; // how many lie in one place
    qint32 BindMode = 0, Obtain = 0;
    QString FunctionDesc;
    qint32 Picture = 0;
    qint32 CostPrice = 0, SellPrice = 0;
    qint32 ItemFunction = 0;
    qint32 FunctionValue = 0; // what one gives when it is used; rewards of type 4 name the item by it
    qint32 IsExchage = 0;     // 1: practice turns it into experience, as TPropSwitch says
    qint32 GoldNumberA = 0;
    void Fields(FieldVisitor& v) override;

    // May it be used, sold, thrown away, shown in the chat?
    QList<bool> Expands;
    bool ExpandUsable() const { return Expands.value(0); }
    bool ExpandIsCanSell() const { return Expands.value(1); }
    bool ExpandIsCanDiscard() const { return Expands.value(2); }
    bool ExpandIsCanReveal() const { return Expands.value(3); }
    void Derive() override;

private:
    QString FExpand; // `1_0_1_1`
};

struct TItemBox : TRow<CONST_DATEBASEVO::RESOURCEID_ItemBox> {
    qint32 ArticleId = 0, Reward = 0;
    void Fields(FieldVisitor& v) override;
};

// What a box of resources holds.
struct TItemAward : TRow<CONST_DATEBASEVO::RESOURCEID_ItemAward> {
    void Fields(FieldVisitor& v) override;

    qint32 RewardNum = 0;
    Value SperewardArr; // a list, or none
    void Derive() override;

private:
    QString FSperewards; // `{"3":[…]}`
};

// An exchange of items for points.
struct TItem2item : TRow<CONST_DATEBASEVO::RESOURCEID_Smelt> {
    quint32 Type = 0, RedeemPoint = 0, NeedPoint = 0, Itemid = 0, Maxbuy = 0, Amount = 0;
    void Fields(FieldVisitor& v) override;
};

// The experience that practice gives for an item, by the item's template.
struct TPropSwitch : TRow<CONST_DATEBASEVO::RESOURCEID_PropSwitch> {
    qint32 ExchageExp = 0;
    void Fields(FieldVisitor& v) override;
};

struct TBuyMoney : TRow<CONST_DATEBASEVO::RESOURCEID_BuyMoney> {
    qint32 CostGold = 0, Money = 0;
    void Fields(FieldVisitor& v) override;
};
