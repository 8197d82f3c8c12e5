/*
 * Adds to a talisman's tooltip the attributes that an artifact gives at certain levels, with those
 * already reached in another colour.
 */
#include "Rendering/Overlayers/TOverlayerDizozTreasure.h"

#include "Logics/DatebaseVO/VO/ArtifactRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace STRING_OVERLAYERTREASURE;

void TOverlayerDizozTreasure::EvaluationPerform_Context() {
    TOverlayerTreasure::EvaluationPerform_Context();
    const auto levels = AllRows<TLostsacredUpgrade>();
    const auto row = std::ranges::find(levels, FContext->IDTemplate, &TLostsacredUpgrade::Itemid);
    // Any row of the item will do, since each gift list covers all levels; an item without one
    // keeps the talisman's text alone.
    if (row == levels.end()) return;
    const TJieXiObject& gifts = (*row)->JieXiObject; // of all its levels
    AddDividingLine(GAP_Medium);
    AddText(BoundsAlignDown(GAP_Medium), {.Text = STRING_Artifact, .Color = COLOR_Context_Blue});
    // The three lists run in parallel and LevelVector sets the count. At upgrading level 5, gifts
    // of levels 3 and 5 show as reached and one of level 8 does not.
    for (qsizetype i = 0; i < gifts.LevelVector.size(); ++i) {
        const QString name = STRING_COMMON::GetBaseAttributeNameByType(qint32(gifts.Value0Vector.value(i)));
        AddText(BoundsAlignDown(),
                {.Text = FORMAT_ArtifactLevel.Arg(gifts.LevelVector[i], name, gifts.Value1Vector.value(i)),
                 .Color = gifts.LevelVector[i] <= FContext->UpgradingLevel ? COLOR_Context_03 : COLOR_Context_Invalid});
    }
}
