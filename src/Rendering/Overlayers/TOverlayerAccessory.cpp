/*
 * Lays out the tooltip of an accessory: head, basic property with its upgrade bonus, the suits,
 * and the sale price. Each step starts from the reference that the one before it left, so steps
 * can't be swapped without moving the text. The suit effects are read from the tables, and their
 * colour tells whether enough pieces are worn. As the context always counts as modified, all this
 * runs again at each Render, including the searches through whole tables.
 */
#include "Rendering/Overlayers/TOverlayerAccessory.h"

#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Platform/Numbers.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_INVENTORY.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace CONST_INVENTORY;
using namespace STRING_INVENTORY;
using namespace STRING_OVERLAYEREQUIPMENT;

namespace {
constexpr qsizetype CAPACITY_SmallSuit = 2;                       // pieces
constexpr qsizetype EFFECT_TwoPieces = 0, EFFECT_EightPieces = 3; // of a suit's row

QString EffectText(const Json::TSuitEffect& effect) {
    QString text;
    // Category leads; a shorter Value or Percentage list yields 0 or a plain number for the rest.
    // Percentages are stored as fractions and show a decimal only if they need it: 0.25 becomes
    // 25%, 0.125 becomes 12.5%. Plain values lose their fraction.
    for (qsizetype i = 0; i < effect.Category.size(); ++i) {
        const double value = effect.Value.value(i).toDouble(), percent = value * 100;
        text += u"\n"_s + STRING_COMMON::GetBaseAttributeNameByType(qint32(effect.Category[i])) + u"+"_s;
        if (!effect.Percentage.value(i)) text += Numbers::ToText(std::trunc(value));
        else text += Numbers::ToFixed(percent, percent == std::trunc(percent) ? 0 : 1) + u"%"_s;
    }
    if (!effect.EffectDesc.isEmpty()) text += u"\n"_s + effect.EffectDesc.join(QString());
    return text;
}

// The bonus belongs to a pair of accessory and exact level, and the first matching row wins.
// Without one the text is empty, and the basic property stays as it is.
QString BuildBonus(const TEquipment& item) {
    for (const TOrnamentBuildConsume* row : AllRows<TOrnamentBuildConsume>())
        if (row->AccessoryId == item.IDTemplate && row->AccessoryLevel == item.UpgradingLevel)
            return FORMAT_BasisProperty_Build.Arg(row->AddValue);
    return {};
}
} // namespace

void TOverlayerAccessory::EvaluationPerform_Context() {
    const TEquipment& item = Equipment();
    EvaluationPerform_Icon(GAP_Small);
    EvaluationPerform_Caption({FBoundsOffset.XEnd() + GAP_Caption, -5});
    EvaluationPerform_UpgradingLevel(GAP_Small);
    EvaluationPerform_RequirementLevel(BoundsAlignDown(2));
    // The names are counted from CATEGORYSECOND_Headwear, which takes entry 0.
    const Text type = STRINGS_AccessoryType[qint64(item.CategorySecond) - CATEGORYSECOND_Headwear];
    AddText(BoundsAlignDown(-1), Labelled(FORMAT_CategorySecond, QString(type)));

    AddDividingLine(GAP_Medium);
    TOverlayerText basis = BasisProperty(item);
    if (item.UpgradingLevel > 0) basis.Text += BuildBonus(item);
    AddText(BoundsAlignDown(GAP_Medium), basis);

    AddDividingLine(GAP_Medium);
    if (item.SuitData.MaxCount != 0) EvaluationPerform_SuitAttributes(item);
    AddEffect(BoundsAlignDown(GAP_Medium), FORMAT_AccessorySuitEffect, quint32(item.SuitID), EFFECT_TwoPieces,
              SuitReached(item, 2));
    if (const auto base = FindRow<TBaseEquip>(item.IDTemplate)) {
        const qint32 suit = base->EightsuitId();
        // Entry 8 of EightSuitObject is compared with a position in the row's EightsuitIdArr, not
        // with a suit's number, so the suit is first turned into its position.
        const bool reached = item.EightSuitObject.value(8, -1) == base->EightsuitIdArr().indexOf(suit);
        AddEffect(BoundsAlignDown(), FORMAT_AccessoryEightSuitEffect, quint32(suit), EFFECT_EightPieces, reached);
    }
    EvaluationPerform_SalePrice(GAP_Medium, item.SellValue + item.SellingValue);
}

QList<quint32> TOverlayerAccessory::GetSourceTargetId(qint32 suit, quint32 piece) {
    QList<quint32> pieces;
    for (const TBaseEquip* row : AllRows<TBaseEquip>())
        if (row->SuitId() == suit) pieces << quint32(row->Identifier());
    // Pairs are neighbours in the order of their identifiers, so the list must be sorted before it
    // is cut. With 101, 102, 205 and 206, piece 206 is at place 3; 3 - 3 % 2 gives 2, and the
    // result is 205 and 206. A piece that isn't found gets the first pair.
    std::ranges::sort(pieces);
    const qsizetype place = std::max<qsizetype>(pieces.indexOf(piece), 0);
    return pieces.mid(place - place % CAPACITY_SmallSuit, CAPACITY_SmallSuit);
}

void TOverlayerAccessory::EvaluationPerform_SuitAttributes(const TEquipment& item) {
    const TSuitData& suit = item.SuitData;
    AddText(BoundsAlignDown(GAP_Medium),
            {.Text = FORMAT_SuitCaption.Arg(suit.Name, item.SuitCount, suit.MaxCount), .Color = COLOR_Context_White});
    const auto base = FindRow<TBaseEquip>(item.IDTemplate);
    // Without a row for the item only the caption is shown, and a piece without an article is left
    // out.
    for (const quint32 piece : base ? GetSourceTargetId(base->SuitId(), item.IDTemplate) : QList<quint32>()) {
        const auto article = FindRow<TArticle>(piece);
        const bool worn = FIsMeOrOthers && item.SuitMemberId.contains(piece);
        if (article)
            AddText(BoundsAlignDown(),
                    {.Text = article->Name, .Color = worn ? COLOR_Context_03 : COLOR_Context_Invalid});
    }
}

void TOverlayerAccessory::AddEffect(const TCoordinate& corner, Text heading, quint32 suit, qsizetype effect,
                                    bool reached) {
    const auto row = FindRow<TSuit>(suit);
    // Nothing is added for an unknown suit or one with too few effects. The reference then stays
    // put, and the next text takes this place.
    if (!row || row->SuitEffects.size() <= effect) return;
    AddText(corner, {.Text = heading + EffectText(row->SuitEffects[effect]),
                     .Color = reached ? COLOR_Context_03 : COLOR_Context_Invalid});
}
