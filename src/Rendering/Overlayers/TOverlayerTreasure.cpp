#include "Rendering/Overlayers/TOverlayerTreasure.h"

#include "Resources/Strings/STRING_INVENTORY.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace STRING_OVERLAYERTREASURE;

namespace {
constexpr qint32 SIZE_WordWrapWidth = 130;
constexpr quint32 SIZE_TextFormat_leading = 2;
constexpr qint32 SIZE_Padding_01 = 3, SIZE_Padding_02 = 5, SIZE_Padding_03 = 10, SIZE_Padding_Caption = 15;
} // namespace

void TOverlayerTreasure::Construct(TUIComponent* parent, quint32 module) {
    TOverlayerWorn::Construct(parent, module);
    FDividingLineWidth = 280;
}

QList<quint32> TOverlayerTreasure::ContextSnapshot() const {
    return TOverlayerWorn::ContextSnapshot() << FContext->UpgradingLevel;
}

void TOverlayerTreasure::EvaluationPerform_Context() {
    const TEquipment& item = Equipment();
    const QString kind =
        STRING_INVENTORY::STRINGS_TreasuresAttributeCaption[qint64(item.CategorySecond) -
                                                            CONST_INVENTORY::CATEGORYSECOND_TreasurePower];
    EvaluationPerform_Icon(0);
    EvaluationPerform_Caption({FBoundsOffset.XEnd() + SIZE_Padding_Caption, -5});
    EvaluationPerform_UpgradingLevel(SIZE_Padding_02);
    EvaluationPerform_RequirementLevel(BoundsAlignDown(1));
    AddText(BoundsAlignDown(SIZE_Padding_01), Labelled(STRING_OVERLAYEREQUIPMENT::FORMAT_CategorySecond, kind));

    AddDividingLine(SIZE_Padding_03);
    AddText(BoundsAlignDown(SIZE_Padding_01),
            {.Text = FORMAT_AppendAttributeCaption.Arg(kind), .Color = COLOR_Context_White});
    AddText(BoundsAlignRight(SIZE_Padding_02),
            {.Text = item.UpgradingBasisProperty
                         ? FORMAT_AppendAttributes_01.Arg(item.BasisProperty, item.UpgradingBasisProperty)
                         : FORMAT_AppendAttributes_02.Arg(item.BasisProperty),
             .Color = COLOR_Context_01});

    AddDividingLine(SIZE_Padding_02);
    AddText(BoundsAlignDown(SIZE_Padding_02), {.Text = item.Description,
                                               .Color = COLOR_Context_White,
                                               .WordWrapWidth = SIZE_WordWrapWidth,
                                               .Leading = SIZE_TextFormat_leading});

    AddDividingLine(SIZE_Padding_02);
    EvaluationPerform_SalePrice(SIZE_Padding_02, item.SellValue + item.SellingValue);
    EvaluationPerform_TimingTime();
}
