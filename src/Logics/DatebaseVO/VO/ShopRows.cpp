/*
 * Binds the columns of the shop tables to members and turns conditions, limits and item cells into
 * usable values. Most shops are plain columns; a few parse their text in Derive after Fields has
 * filled it. The master road shop has no Derive and reads its cells when a getter is called.
 * FeatureShopRows hands the concrete row types to the feature set.
 */
#include "Logics/DatebaseVO/VO/ShopRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/TRowClasses.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Resources/Strings/STRING_MASTERROAD.h"

void TMall::Fields(FieldVisitor& v) {
    v("Model", Model)("Name", Name)("MajorType", MajorType)("Itemid", Itemid)("Type", Type)("Integration", Integration);
    v("Level", Level)("Isvip", Isvip)("Display", Display)("Amount", Amount)("Gold", Gold)("Discount", Discount);
    v("Hotprice", Hotprice)("Page", Page)("Vip", Vip)("Ishot", Ishot)("Isnew", Isnew)("Times", Times);
}

void TPvpMall::Fields(FieldVisitor& v) {
    v("Name", Name)("MajorType", MajorType)("Itemid", Itemid)("Integration", Integration)("Level", Level);
    v("Isvip", Isvip)("Amount", Amount)("Page", Page)("Times", Times);
}

void TChallengeMall::Fields(FieldVisitor& v) {
    v("Name", Name)("Itemid", Itemid)("Integration", Integration)("Amount", Amount)("Page", Page)("Times", Times);
}

// The shops of the six modes inherit this one mapping and differ only in the table that they name.
void TPointMall::Fields(FieldVisitor& v) {
    v("Itemid", Itemid)("Integration", Integration)("Amount", Amount)("Page", Page)("Heroid", Heroid);
}

void TNewMall::Fields(FieldVisitor& v) {
    v("Type", Type)("Name", Name)("Itemid", Itemid)("Amount", Amount)("Currencytype", Currencytype)("Price", Price);
    v("OriginalPrice", OriginalPrice)("VipPrice", VipPrice)("IsHot", IsHot)("Sort", Sort)("Condition", Condition);
    v("BuyLimit", BuyLimit)("Title", Title)("LimitDisplay", LimitDisplay)("IsSpecialEffects", IsSpecialEffects);
    v("DisplayType", DisplayType)("Heroid", Heroid)("DisplayValue", DisplayValue);
}

void TNewMall::Derive() {
    ConditionArr = Cells::List(Condition);
    BuyLimitArr = Cells::List(BuyLimit);
    DisplayValueArray = Cells::List(DisplayValue);
}

void TItemMall::Fields(FieldVisitor& v) {
    // The column Itemid is bound to FItemid, because its text holds both an item and a quantity;
    // the public Itemid is filled by Derive.
    v("Itemid", FItemid)("Needid", Needid)("Tpye", Tpye)("Heroid", Heroid)("Daybuy", Daybuy)("Maxbuy", Maxbuy);
}

// A cell `1001_5` gives Itemid 1001 and Quantity 5; without the second part, Quantity is 0. The
// materials `2001_3|2002_10` become two parallel lists, 2001 and 2002 beside 3 and 10, so an index
// into one is valid for the other and both must be kept in the same order.
void TItemMall::Derive() {
    const auto item = Cells::Split<quint32>(FItemid, u'_');
    Itemid = item.value(0);
    Quantity = qint32(item.value(1));
    std::tie(Materials, Quantitys) = Cells::Pairs(Needid);
}

void TMasterRoadMall::Fields(FieldVisitor& v) {
    v("venueCondition", venueCondition)("dailyLimit", dailyLimit)("consume", consume)("itemid", itemid);
    v("sort", sort)("type", type);
}

const TInventories& TMasterRoadMall::Inventories() const {
    // The item is made from the cell inside the lazy member, which lets the method return a
    // reference instead of a temporary. For `[1001,5]` the template is 1001 and the quantity 5; a
    // missing number counts as 0.
    return FInventories([&] {
        const auto item = Cells::List<quint32>(itemid);
        return RowItems::Make({item.value(0)}, {item.value(1)});
    });
}

QString TMasterRoadMall::VenueName() const {
    // For `[3,500]` this looks up venue 3. A cell without numbers asks for row 0, and an
    // identifier that finds no row ends in an empty name.
    const auto venue = FindRow<TMasterRoadVenue>(Cells::List<quint32>(venueCondition).value(0));
    return venue ? venue->name : u""_s;
}

qint32 TMasterRoadMall::VenueCount() const { return Cells::List<qint32>(venueCondition).value(1); }

QString TMasterRoadMall::Desc() const {
    const QString venue = VenueName();
    // An empty name means that there is no venue to ask for, so the text is left out altogether
    // rather than formatted with a gap.
    if (venue.isEmpty()) return venue;
    return TUtilityString::Format(ConsumeFrameCopy(STRING_MASTERROAD::STRING_007).DescribeString(), venue,
                                  VenueCount());
}

void VO::TDouble11Mall::Fields(FieldVisitor& v) {
    v("Type", Type)("Itemtype", Itemtype)("Heroid", Heroid)("Itemid", Itemid)("Maxbuy", Maxbuy)("Amount", Amount);
    v("Currencytype", Currencytype)("Price", Price);
}

// TPointMall itself is not listed, since it names no table; the six types derived from it are.
void FeatureShopRows(TFeatures& features) {
    AddRows<TMall, TPvpMall, TChallengeMall, TNewMall, TItemMall, TMasterRoadMall, VO::TDouble11Mall>(features);
    AddRows<TKingBattleMall, TGlobalBattleMall, TGlobalArenaMall>(features);
    AddRows<TSummonBattleMall, TDafubenMall, TDrawNinjaMall>(features);
}
