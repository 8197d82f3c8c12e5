/*
 * Arranges the tooltip of a treasure from the shared item sections and its own attribute and
 * description. The calls run from top to bottom and each aligns itself to the one before, so
 * moving one shifts those that follow.
 */
#include "Rendering/Overlayers/TOverlayerTreasure.h"

#include "Resources/Strings/STRING_INVENTORY.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace STRING_OVERLAYERTREASURE;

void TOverlayerTreasure::Construct(TUIComponent* parent, quint32 module) {
    TOverlayerWorn::Construct(parent, module);
    FDividingLineWidth = 280;
}

QList<quint32> TOverlayerTreasure::ContextSnapshot() const {
    // The base snapshot lacks the upgrading level; without it here, an upgrade while the tooltip
    // shows would go unnoticed by ContextModified.
    return TOverlayerWorn::ContextSnapshot() << FContext->UpgradingLevel;
}

void TOverlayerTreasure::EvaluationPerform_Context() {
    const TEquipment& item = Equipment();
    // The kinds are numbered on from CATEGORYSECOND_TreasurePower, which gives index 0; that
    // number plus 2 gives index 2. A lower category would fall before the table.
    const QString kind =
        STRING_INVENTORY::STRINGS_TreasuresAttributeCaption[qint64(item.CategorySecond) -
                                                            CONST_INVENTORY::CATEGORYSECOND_TreasurePower];
    EvaluationPerform_Icon(0);
    EvaluationPerform_Caption({FBoundsOffset.XEnd() + GAP_Caption, -5});
    EvaluationPerform_UpgradingLevel(GAP_Medium);
    EvaluationPerform_RequirementLevel(BoundsAlignDown(1));
    AddText(BoundsAlignDown(GAP_Small), Labelled(STRING_OVERLAYEREQUIPMENT::FORMAT_CategorySecond, kind));

    AddDividingLine(GAP_Wide);
    AddText(BoundsAlignDown(GAP_Small),
            {.Text = STRING_OVERLAYERTREASURE::FORMAT_AppendAttributeCaption.Arg(kind), .Color = COLOR_Context_White});
    // Stands to the right of the kind's caption, on the same line.
    AddText(BoundsAlignRight(GAP_Medium),
            {.Text = item.UpgradingBasisProperty
                         ? FORMAT_AppendAttributes_01.Arg(item.BasisProperty, item.UpgradingBasisProperty)
                         : FORMAT_AppendAttributes_02.Arg(item.BasisProperty),
             .Color = COLOR_Context_01});

    AddDividingLine(GAP_Medium);
    AddText(BoundsAlignDown(GAP_Medium),
            {.Text = item.Description, .Color = COLOR_Context_White, .WordWrapWidth = 130, .Leading = 2});

    AddDividingLine(GAP_Medium);
    EvaluationPerform_SalePrice(GAP_Medium, item.SellValue + item.SellingValue);
    EvaluationPerform_TimingTime();
}
