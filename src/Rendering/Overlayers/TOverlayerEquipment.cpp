/*
 * Lays out the tooltip of a piece of equipment: head, properties, added attributes, weapon skill,
 * stones, suit and price. A section is shown only if the item's own counts call for it, and it
 * continues from the reference left by the section before. Some sections leave that reference in a
 * column further right, so what follows must return to the left edge by itself or through a
 * dividing line. The snapshot gathers values that can change while the item remains the same.
 */
#include "Rendering/Overlayers/TOverlayerEquipment.h"

#include "Platform/Numbers.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_INVENTORY.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace CONST_INVENTORY;
using namespace STRING_INVENTORY;
using namespace STRING_OVERLAYEREQUIPMENT;

namespace {
constexpr quint32 CAPACITY_AppendAttributes = 3;
constexpr qint32 CAPACITY_GiftedStoneItems = 8, CAPACITY_SuitEffects = 3;

// Medals count from CATEGORYSECOND_FormerArmy and other equipment from 1, so the first of either
// kind takes entry 0 of its own table.
Text CategoryName(const TEquipment& item) {
    return item.Category == CATEGORY_Medals ? STRINGS_MedalType[qint64(item.CategorySecond) - CATEGORYSECOND_FormerArmy]
                                            : STRINGS_EquipmensCaption[qint64(item.CategorySecond) - 1];
}

QString CareerNames(const TEquipment& item) {
    QString names;
    // Careers beyond the table are skipped. Two blanks follow each name, the last one too.
    for (const quint32 career : item.RequirementCareer)
        if (qint64(career) < STRING_COMMON::TYPE_PROFESSIONS.Count())
            names += STRING_COMMON::TYPE_PROFESSIONS[career] + u"  "_s;
    return names;
}

QString AttributeText(const Json::TSuitEffect& effect) {
    QString text;
    // Attributes share one line, parted by tabs, and the descriptions follow on lines of their
    // own. A percentage is a fraction and is shown without decimals, so "0.05" becomes 5%; other
    // values appear just as the row has them.
    for (qsizetype i = 0; i < effect.Category.size(); ++i) {
        const QString value = effect.Value.value(i);
        text += STRING_COMMON::GetBaseAttributeNameByType(qint32(effect.Category[i])) + u"+"_s +
                (effect.Percentage.value(i) == 1 ? Numbers::ToFixed(value.toDouble() * 100, 0) + u"%"_s : value) +
                u"\t"_s;
    }
    for (const QString& line : effect.EffectDesc) text += u'\n' + line;
    return text;
}
} // namespace

QList<quint32> TOverlayerEquipment::ContextSnapshot() const {
    const TEquipment& item = Equipment();
    QList<quint32> snapshot = TOverlayerWorn::ContextSnapshot();
    snapshot << item.UpgradingLevel << item.WeaponSkillID << quint32(item.SuitCount);
    // Stones are listed one by one, so that exchanging one for another changes the snapshot even
    // though their number stays the same. Each index below Count() must have a stone, as it is
    // used unchecked.
    for (qint32 i = 0; i < item.GiftedStoneItems.Count(); ++i)
        snapshot << item.GiftedStoneItems.GetGiftedStoneByIndex(quint32(i))->IDTemplate;
    return snapshot;
}

void TOverlayerEquipment::EvaluationPerform_Context() {
    const TEquipment& item = Equipment();
    EvaluationPerform_Icon(1);
    EvaluationPerform_Caption({FBoundsOffset.XEnd() + GAP_Caption, -5});
    EvaluationPerform_UpgradingLevel(GAP_Least);
    EvaluationPerform_RequirementLevel(BoundsAlignDown());
    AddText(BoundsAlignDown(-1), Labelled(FORMAT_CategorySecond, QString(CategoryName(item))));
    AddText(BoundsAlignDown(-1), Labelled(FORMAT_RequirementCareer, CareerNames(item)));

    AddDividingLine(GAP_Small);
    if (item.EnchantCoefficient > 0)
        for (const QString& text : {FORMAT_EnchantLevel.Arg(item.EnchantLevel), FORMAT_Enchant.Arg(item.EnchantValue)})
            AddText(BoundsAlignDown(GAP_Small), {.Text = text, .Color = COLOR_Context_Blue});
    AddText(BoundsAlignDown(GAP_Small), BasisProperty(item));
    if (item.MaxAdditionalCount != 0) EvaluationPerform_AppendAttributes(item);
    if (item.WeaponSkillID > 0) {
        TOverlayerText text = Labelled(FORMAT_WeaponSkillCaption, item.WeaponSkillName, item.WeaponSkillDesc);
        text.WordWrapWidth = 130;
        // The added attributes may have left the reference in their column, so x is given as 0
        // here instead of coming from BoundsAlignDown.
        AddText({0, FBoundsOffset.YEnd() + GAP_Small}, text);
    }

    if (item.HoleCount != 0) EvaluationPerform_GiftedStoneItems(item);
    if (item.DigHoleNum != 0)
        AddText(BoundsAlignDown(),
                {.Text = FORMAT_ExpendHole_01.Arg(item.ExpandHoleCount, item.DigHoleNum), .Color = COLOR_Context_04});

    AddDividingLine(GAP_Small);
    if (item.SuitData.MaxCount != 0) EvaluationPerform_SuitAttributes(item);
    EvaluationPerform_SalePrice(5, item.SellValue + item.SellingValue);
    EvaluationPerform_TimingTime();
}

void TOverlayerEquipment::EvaluationPerform_AppendAttributes(const TEquipment& item) {
    AddText(BoundsAlignDown(GAP_Least),
            {.Text = STRING_OVERLAYEREQUIPMENT::FORMAT_AppendAttributeCaption, .Color = COLOR_Context_White});
    // The first attribute stands beside the caption and each later one below its predecessor,
    // which makes a column. At most three are shown; a place whose attribute isn't there gets the
    // text for unknown ones.
    TCoordinate corner = BoundsAlignRight(GAP_Least);
    for (quint32 i = 0; i < std::min(item.MaxAdditionalCount, CAPACITY_AppendAttributes); ++i) {
        TOverlayerText text{.Text = FORMAT_AppendAttributesUnknown, .Color = COLOR_Context_Unknown};
        if (const auto attribute = item.AppendAttributes.GetAttributeByIndex(i)) {
            const QString name = STRING_COMMON::GetBaseAttributeNameByType(qint32(attribute->Category));
            text.Color = COLOR_Context_AppendAttributes;
            // A value of 150 with a divisor of 1000 shows as 15.0 percent. A divisor of 0 can't be
            // divided by, so the bare value is shown then.
            text.Text = attribute->Percentage == 1 && attribute->Divisor
                            ? FORMAT_AppendAttributesPercentage.Arg(
                                  name, Numbers::ToFixed(attribute->Value * 100.0 / attribute->Divisor, 1))
                            : FORMAT_AppendAttributes.Arg(name, attribute->Value);
        }
        AddText(corner, text);
        corner = BoundsAlignDown();
    }
}

// Two holes share a line. The lines that a piece has no holes for stay free.
void TOverlayerEquipment::EvaluationPerform_GiftedStoneItems(const TEquipment& item) {
    AddDividingLine(GAP_Small);
    AddText(BoundsAlignDown(GAP_Small), {.Text = FORMAT_GiftedStoneItemCaption, .Color = COLOR_Context_White});
    // Holes added by expansion come after the item's own and are numbered on from them.
    const qint32 holes = qint32(item.HoleCount) + item.ExpandHoleCount;
    const auto hole = [&](qint32 i) -> QString {
        const auto gem = i < holes ? item.GiftedStoneItems.GetGiftedStoneByIndex(quint32(i)) : nullptr;
        return gem ? FORMAT_GiftedStoneItems.Arg(gem->Name, gem->Description) : QString(FORMAT_GiftedStoneItemNull);
    };
    // There are always four lines, so the section doesn't change its number of lines with the
    // holes. With three holes the second line pairs hole 2 with the text for an empty one, and the
    // last two lines hold just a blank.
    for (qint32 i = 0; i < CAPACITY_GiftedStoneItems; i += 2) {
        AddText(BoundsAlignDown(),
                {.Text = i < holes ? hole(i) + u" | "_s + hole(i + 1) : u" "_s, .Color = COLOR_Context_03});
    }
}

void TOverlayerEquipment::EvaluationPerform_SuitAttributes(const TEquipment& item) {
    const TSuitData& suit = item.SuitData;
    AddText(BoundsAlignDown(GAP_Small),
            {.Text = FORMAT_SuitCaption.Arg(suit.Name, item.SuitCount, suit.MaxCount), .Color = COLOR_Context_White});
    // The effects are read up to the first gap. The colour goes by an effect's place, at 2, 4 and
    // 6 pieces, while the number in the text is its own SuitQuantity; the order of the effects
    // therefore matters.
    for (qint32 i = 0; i < CAPACITY_SuitEffects; ++i) {
        const auto effect = suit.SuitEffects.GetSuitEffectByIndex(i);
        if (!effect) break;
        AddText(BoundsAlignDown(),
                {.Text = FORMAT_Suit_01.Arg(effect->SuitQuantity, AttributeText(*effect)),
                 .Color = SuitReached(item, 2 * (i + 1)) ? COLOR_Context_03 : COLOR_Context_Invalid});
    }
}
