/*
 * Words the result of a throw on the board, and works out prices that fall with the gold
 * recharged. The texts are templates from DescList, chosen by the kind of cell and by whether all
 * counts twice.
 */
#include "Logics/Exercise/NationalDay2015/TNationalDayDatas_2015.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Exercise/Boxes.h"

QString TNationalDay2_2015::GameFlowText() const {
    const auto cell = ItemList.value(TargetIndex);
    return cell ? TextOfCell(*cell).replace(u"%n%"_s, u"\n"_s) : QString();
}

QString TNationalDay2_2015::TextOfCell(const TBaseBox& cell) const {
    const bool twice = DoubleStatus != 0;
    // Works in 64 bits, so that a doubled 32-bit count still fits; 30 becomes 60.
    const auto counted = [&](qint64 count) { return twice ? 2 * count : count; };

    if (cell.Type == TYPE_HURT) {
        const qint64 hurt = counted(cell.Count);
        return TUtilityString::Format(DescList.value(twice ? 8 : 4), hurt, hurt);
    }
    // Other kinds, TYPE_DOUBLE among them, get a fixed text without a count.
    if (cell.Type != TYPE_ITEM && cell.Type != TYPE_HOME) return DescList.value(6);
    const auto item = cell.Inventories.GetInventoryByIndex(0);
    // Three of an item named Map read "Map*3", or "Map*6" when doubled. A cell without an item
    // still gets its template, with an empty text.
    const QString text = item ? item->Name + u"*"_s + QString::number(counted(item->Quantity)) : u""_s;
    return TUtilityString::Format(DescList.value(cell.Type == TYPE_ITEM ? (twice ? 9 : 5) : (twice ? 10 : 7)), text);
}

qint32 TNationalDay3_2015::PriceAt(const Ref<TBaseBox>& box, const QList<qint32>& gold,
                                   const QList<qint32>& score) const {
    // With gold {100, 500}, score {10, 30} and 300 recharged, the level is 0 and the price drops
    // by 10. Below 100 the level is -1, for which value gives 0, so the full Price stands. A
    // missing box costs 0.
    return box ? box->Price - score.value(Boxes::Reached(gold, TotalRechargeGold)) : 0;
}

qint32 TNationalDay3_2015::GetCurHeroLevel() const { return Boxes::Reached(HeroGold, TotalRechargeGold); }
qint32 TNationalDay3_2015::GetCurHeroPrice() const { return PriceAt(Hero, HeroGold, HeroScore); }
qint32 TNationalDay3_2015::GetCurGiftLevelByIndex() const { return Boxes::Reached(ItemGold, TotalRechargeGold); }
qint32 TNationalDay3_2015::GetCurItemPriceByIndex(qint32 index) const {
    return PriceAt(ItemList.value(index), ItemGold, ItemScore);
}
