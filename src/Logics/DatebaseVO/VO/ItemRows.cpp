/*
 * Binds item templates, boxes and exchanges to their rows and registers them. TArticle and
 * TItemAward keep one raw cell private, and readers use what Derive makes of it.
 */
#include "Logics/DatebaseVO/VO/ItemRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TArticle::Fields(FieldVisitor& v) {
    v("Name", Name)("MajorType", MajorType)("MinorType", MinorType)("Level", Level)("Quality", Quality);
    v("CardType", CardType)("Sort", Sort)("OverlayNumber", OverlayNumber)("BindMode", BindMode)("Obtain", Obtain);
    v("FunctionDesc", FunctionDesc)("Picture", Picture)("Expand", FExpand)("CostPrice", CostPrice);
    v("SellPrice", SellPrice)("ItemFunction", ItemFunction)("FunctionValue", FunctionValue)("IsExchage", IsExchage);
    v("GoldNumberA", GoldNumberA);
}

void TArticle::Derive() {
    // The loop appends, so without this a second Derive would leave the old flags in front, where
    // the accessors read them.
    Expands.clear();
    // `1_0_1_1` gives an item that can be used, thrown away and shown, but not sold. Anything
    // other than `1` counts as false, and so does a missing flag, through value().
    for (const QString& flag : FExpand.split(u'_')) Expands += flag == u"1";
}

void TItemBox::Fields(FieldVisitor& v) { v("ArticleId", ArticleId)("Reward", Reward); }

void TItemAward::Fields(FieldVisitor& v) { v("Sperewards", FSperewards); }

void TItemAward::Derive() {
    const Value award = Cells::Json(FSperewards);
    // An empty record has no first entry to read. A new row then keeps RewardNum 0 and no list.
    if (award.AsRecord().isEmpty()) return;
    // Only the first entry counts. Its key is text, so `{"3":[…]}` needs the conversion below to
    // give RewardNum 3.
    const auto& [number, rewards] = award.AsRecord().first();
    RewardNum = Cells::To<qint32>(number);
    SperewardArr = rewards;
}

void TItem2item::Fields(FieldVisitor& v) {
    v("Type", Type)("RedeemPoint", RedeemPoint)("NeedPoint", NeedPoint)("Itemid", Itemid);
    v("Maxbuy", Maxbuy)("Amount", Amount);
}

void TPropSwitch::Fields(FieldVisitor& v) { v("ExchageExp", ExchageExp); }

void TBuyMoney::Fields(FieldVisitor& v) { v("CostGold", CostGold)("Money", Money); }

void FeatureItemRows(TFeatures& features) {
    AddRows<TArticle, TItemBox, TItemAward, TItem2item, TPropSwitch, TBuyMoney>(features);
}
