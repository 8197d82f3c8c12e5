/*
 * Lays out the tooltip of goods from top to bottom: caption, required level, description and sale
 * price, then the part for timed items. Level and price are left out together for plain goods. The
 * derived kinds call this first and add their own sections below.
 */
#include "Rendering/Overlayers/TOverlayerAppliance.h"

#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace STRING_OVERLAYERAPPLIANCE;

namespace {
constexpr quint32 TEMPNUMBER = 18100000; // above it the level is one of a beast: its rank and its star
} // namespace

void TOverlayerAppliance::Construct(TUIComponent* parent, quint32 module) {
    TOverlayerInventory::Construct(parent, module);
    FMargins.setRight(15);
}

void TOverlayerAppliance::EvaluationPerform_Context() {
    const TInventory& item = *FContext;
    EvaluationPerform_Caption({0, 0});
    // The subtraction is unsigned and wraps for ordinary levels, so beast may be used only from
    // TEMPNUMBER on. A level of 18100203 gives 203: rank 203 / 100 + 1 = 3 and star 203 % 100 - 1
    // = 2.
    const quint32 level = item.RequirementLevel, beast = level - TEMPNUMBER;
    const bool plain = level <= 1 && item.SellValue == 0; // money and the like: for everybody, and not for sale
    if (!plain)
        AddText(BoundsAlignDown(GAP_Medium),
                level >= TEMPNUMBER ? Labelled(FORMAT_RequirementPetLevel, beast / 100 + 1, qint32(beast % 100) - 1)
                                    : Labelled(STRING_OVERLAYERINVENTORY::FORMAT_RequirementLevel,
                                               level < quint32(CONST_COMMON::Ninja_One_Reincarnation_Footstone)
                                                   ? QString::number(level)
                                                   : STRING_COMMON::GetLevelStrByLevelLineFeed(level)));
    AddText(BoundsAlignDown(GAP_Medium), {.Text = FORMAT_DescCaption, .Color = COLOR_Context_White});
    AddText(BoundsAlignRight(GAP_Medium), {.Text = QString(item.Description).replace(u"%n"_s, u"\n"_s),
                                           .Color = COLOR_Context_01,
                                           .WordWrapWidth = 95,
                                           .Leading = 2});
    // The description stands to the right of its caption. BoundsAlignDown takes its x from the
    // reference, so without this the price would begin in the description's column.
    FBoundsOffset.SetX(0);
    if (!plain) EvaluationPerform_SalePrice(GAP_Medium, item.SellValue);
    EvaluationPerform_TimingTime();
}
