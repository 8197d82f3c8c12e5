/*
 * Holds the state of the four parts and describes their tabs. The board of boxes and that of eggs
 * each keep a list with one number per cell, which their resets fill with 0. Titles and pet depend
 * on running totals, so their state follows from those. The draw of sweets extends its National
 * Day base and has to call it in each method that it overrides.
 */
#pragma once

#include "Logics/Exercise/NationalDay2015/TNationalDayDatas_2015.h"

// Christmas of 2016: a calendar,
class TChristmas1_2016 : public TBaseActivity {
public:
    TBoxes DayList;
    qint32 CurDay = 0, CurStatus = 0;
    qint32 BuySignDay = 0, SignCost = 0;
    qint32 TotalSign = 0;
    TBoxes GiftList;
    Ref<TBaseBox> TotalSignGift = Create<TBaseBox>();

    void Parts(TEventParts& parts) override {
        // TotalSign is what signing adds to, and both kinds of gifts below are measured by it.
        parts.Signs(DayList, CurDay, CurStatus).Costs(SignCost).Gives(TotalSign);
        parts.Gifts(GiftList).For(UNIT_Days, TotalSign);
        parts.Gifts(TotalSignGift).Called(TAB_Hot).For(UNIT_Days, TotalSign);
    }
};

// boxes to open, with titles for the score,
class TChristmas2_2016 : public TBaseActivity {
public:
    // The titles go by TotalScore, not by Score.
    qint32 Score = 0, TotalScore = 0;
    qint32 FreeCount = 0;
    quint32 BoxPrice = 0, TotalBoxPrice = 0, ResetPrice = 0;
    Ref<TBaseBox> RechargeGift;
    QList<qint32> RewardsIndex; // what each box held; 0: still closed
    TBoxes TitleList;           // for the total score
    quint32 PetID = 0;

    void ChangeStatus() override;
    bool CanOpenAll() const; // is every box closed?
    // Keeps the number of boxes, so CanOpenAll holds afterwards unless the list is empty.
    void ResetPoint() { RewardsIndex.fill(0); }

    void Parts(TEventParts& parts) override {
        parts.Board(Inventories).Cells(RewardsIndex).Free(FreeCount).Costs(BoxPrice, TotalBoxPrice).Gives(TotalScore);
        parts.Gifts(TitleList).Called(TAB_Titles).For(UNIT_Points, TotalScore);
        parts.Gifts(RechargeGift).For(UNIT_Recharged, TotalRechargeGold);
    }
};

// a draw of sweets as on National Day, with a pet besides,
class TChristmas3_2016 : public TNationalDay3_2015 {
public:
    Ref<TBaseBox> Pet;
    // PetGold holds the steps of recharged gold that GetCurPetLevel searches; GetCurPetPrice hands
    // both lists to PriceAt.
    QList<qint32> PetGold, PetScore;
    QList<qint32> AmountList2;

    qint32 GetCurPetLevel() const;
    qint32 GetCurPetPrice() const { return PriceAt(Pet, PetGold, PetScore); }

    void Parts(TEventParts& parts) override {
        // Without this call the tabs of the sweets would be gone, as this override replaces them.
        TNationalDay3_2015::Parts(parts);
        // Asked for through a function, so the price is worked out from the gold at that moment.
        // The index is ignored, since there is one pet. The function holds this part, which must
        // outlive it.
        parts.Heroes(Pet).Called(TAB_Pets).For(UNIT_Points, Score).PricedBy([this](qint32) {
            return GetCurPetPrice();
        });
    }
    void Values(FieldVisitor& v) override {
        // The base visits its own values first; the pet's two lists follow.
        TNationalDay3_2015::Values(v);
        v("PetGold", PetGold)("PetScore", PetScore);
    }
};

// and a fund with eggs.
class TChristmas4_2016 : public TBaseActivity {
public:
    static constexpr qint32 TYPE_GOLD = 3;
    static constexpr qint32 TYPE_GIFT = 1;

    qint32 LimitCount = 0, Price = 0;
    qint32 CurFund = 0;
    TBoxes FundList;
    QList<qint32> EggList; // 0: still closed
    QList<Ref<TLotteryNews>> LuckyList, NewsList;
    qint32 IsEnd = 0; // of the eggs

    // Filling instead of clearing keeps the number of eggs on the board. IsEnd belongs to the same
    // round and goes back with them.
    void ResetEgg() {
        EggList.fill(0);
        IsEnd = 0;
    }

    void Parts(TEventParts& parts) override {
        // PlayPrice is inherited, Price is this part's own.
        parts.Board(Inventories).Called(TAB_Eggs).Cells(EggList).Costs(PlayPrice, Price);
        parts.Shop(FundList).Called(TAB_Fund);
        parts.News(LuckyList);
    }
};

class TChristmasDatas_2016
    : public TActiveDatas<TChristmas1_2016, TChristmas2_2016, TChristmas3_2016, TChristmas4_2016> {};
