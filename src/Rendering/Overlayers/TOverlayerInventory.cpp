/*
 * Lays out the sections that item tooltips share and tells when they are out of date. SetContext
 * notices another item, while ContextModified compares snapshots to notice a change within the
 * same one. The order of the section calls matters: each text added moves FBoundsOffset, from
 * which the next section may be aligned. The sections read FContext unchecked, so they need an
 * item to be set.
 */
#include "Rendering/Overlayers/TOverlayerInventory.h"

#include "Components/Standard/TUIItemIcon.h"
#include "Foundation/UI/TShownFrames.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_OVERLAYER.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;
using namespace STRING_OVERLAYERINVENTORY;
using namespace STRING_OVERLAYEREQUIPMENT;

namespace {
constexpr qint32 SIZE_Context_00 = 15, SIZE_Prefix = 14;
constexpr quint32 COLOR_Prefix = 0xFFFFAA24;
constexpr quint32 SUITS_Epic = 2;

// The level that a hero has after its reincarnations, when it is counted on from the first life's last one.
QString ReincarnationLevel(qint32 level) {
    const qint32 above = level - Ninja_Reincarnation_Logic_;
    // With F for Ninja_Reincarnation_Logic_Footstone, above = F still counts from the first
    // footstone, F + 1 from the second and 2F + 1 from the third. The larger bound is tested
    // first, because what exceeds 2F exceeds F too.
    const qint32 footstone = above > 2 * Ninja_Reincarnation_Logic_Footstone ? Ninja_Three_Reincarnation_Footstone
                             : above > Ninja_Reincarnation_Logic_Footstone   ? Ninja_Two_Reincarnation_Footstone
                                                                             : Ninja_One_Reincarnation_Footstone;
    return THero::GetOnlyLevelStrByLevel(quint32(footstone + above));
}
} // namespace

void TOverlayerInventory::Construct(TUIComponent* parent, quint32 module) {
    TOverlayer::Construct(parent);
    FModule = module;
    FMargins = {15, 15, 1, 15};
    SShownFrames->Hear<&TOverlayerInventory::FrameOnEnter>(this);
}

void TOverlayerInventory::SetContext(TInventory* item) {
    // An item of the wrong kind clears the context instead of leaving the previous item in place,
    // so HasContext turns false.
    if (item && !ContextVerificate(*item)) item = nullptr;
    if (item == FContext.Get()) return;
    FContext = item;
    Modify();
}

void TOverlayerInventory::SetEquipedName(const QString& prefix) {
    if (std::exchange(FEquipedName, prefix) != prefix) Modify();
}

QList<quint32> TOverlayerInventory::ContextSnapshot() const {
    return {FContext->Identifier0(), FContext->Identifier1(), FContext->IDTemplate, FContext->TimingTime()};
}

bool TOverlayerInventory::ContextModified() {
    const QList<quint32> snapshot = ContextSnapshot();
    // Stores the new snapshot while comparing the old one, so a change is reported once and the
    // next call without a change returns false.
    return std::exchange(FSnapshot, snapshot) != snapshot;
}

void TOverlayerInventory::FrameOnEnter() {
    // The icon does not exist before the first evaluation with one, and the context may have been
    // cleared since; both are checked.
    if (FImage && FContext) FImage->Show(FContext->IDTexture);
}

void TOverlayerInventory::EvaluationPerform_Icon(qint32 x) {
    if (!FImage) FImage = Create<TUIItemIcon>(this, FModule);
    // The icon is placed past the margins by hand, whereas the bounds are given without them.
    FImage->Move(FMargins.left() + x, FMargins.top());
    FImage->Show(FContext->IDTexture);
    AddBounds({x, 0, TUIItemIcon::SIZE_Icon, TUIItemIcon::SIZE_Icon});
}

void TOverlayerInventory::EvaluationPerform_Caption(const TCoordinate& corner) {
    // The label is as long as the prefix, so an empty prefix leaves no label and the whole caption
    // takes the colour of the quality. Quality is used as an index and has to lie within the
    // table.
    AddText(corner, {.Text = FORMAT_Caption.Arg(FEquipedName + FContext->Name),
                     .Color = QUALITYCOLOR_INDEX[FContext->Quality],
                     .Label = FEquipedName.size(),
                     .Size = SIZE_Context_00,
                     .Bold = true,
                     .LabelColor = COLOR_Prefix,
                     .LabelSize = SIZE_Prefix});
}

void TOverlayerInventory::EvaluationPerform_UpgradingLevel(qint32 gap) {
    if (FContext->UpgradingLevel == 0) return;
    // The level stands to the right of the caption. Putting the caption's bounds back afterwards
    // makes the next section align below the caption and not below the level.
    const TBounds caption = FBoundsOffset;
    AddText({caption.XEnd() + gap, caption.Y() + 1}, {.Text = FORMAT_UpgradingLevel.Arg(FContext->UpgradingLevel),
                                                      .Color = COLOR_Context_01,
                                                      .Size = SIZE_Context_00 - 1,
                                                      .Bold = true});
    FBoundsOffset = caption;
}

void TOverlayerInventory::EvaluationPerform_RequirementLevel(const TCoordinate& corner) {
    const auto level = qint32(FContext->RequirementLevel);
    // Each bound belongs to the lower case: up to the first the bare number shows, up to the
    // second the number with its reincarnation level, and beyond that the text from STRING_COMMON
    // alone.
    if (level <= Ninja_Reincarnation_Logic_) AddText(corner, Labelled(FORMAT_RequirementLevel, level));
    else if (level <= Ninja_One_Reincarnation_Footstone)
        AddText(corner, Labelled(FORMAT_RequirementLevelCopy, level, ReincarnationLevel(level)));
    else AddText(corner, Labelled(FORMAT_RequirementLevel, STRING_COMMON::GetLevelStrByLevelLineFeed(quint32(level))));
}

void TOverlayerInventory::EvaluationPerform_SalePrice(qint32 gap, double price) {
    TOverlayerText text = Labelled(FORMAT_SalePrice, Numbers::ToUInt(price));
    text.Color = COLOR_Context_02;
    AddText(BoundsAlignDown(gap), text);
}

void TOverlayerInventory::EvaluationPerform_TimingTime() {
    // Zero means no time to show, and then the dividing line is left out as well.
    if (FContext->TimingTime() == 0) return;
    AddDividingLine(GAP_Medium);
    AddText(BoundsAlignDown(GAP_Medium),
            {.Text = FORMAT_TimingTime.Arg(TGameUtil::FomatDayAndTime(FContext->TimingTime())),
             .Color = COLOR_Context_White});
}

TOverlayerText TOverlayerWorn::BasisProperty(const TEquipment& item) {
    const QString name = STRING_COMMON::GetBaseAttributeNameByType(qint32(item.BasisPropertyCategory));
    return {.Text = item.UpgradingBasisProperty
                        ? FORMAT_BasisProperty_01.Arg(name, item.BasisProperty, item.UpgradingBasisProperty)
                        : FORMAT_BasisProperty_02.Arg(name, item.BasisProperty),
            .Color = COLOR_Context_01,
            .Label = name.size()};
}

// A suit of several grades counts by the grade of the pieces, any other by their number.
bool TOverlayerWorn::SuitReached(const TEquipment& item, qint32 pieces) {
    const auto base = FindRow<TBaseEquip>(item.IDTemplate);
    const QList<qint32> suits = base ? base->SuitIdArr() : QList<qint32>();
    const auto upgrade = FindRow<TEquipUpgrade>(item.IDTemplate);
    // Here the worn pieces have to give exactly this item's grade, its position in the list. With
    // suits 11, 12, 13 and SuitID 12 the position is 1, so SuitObject must hold 1 for this number
    // of pieces. The entry's presence is tested first, since a missing one would read as 0 and
    // match the first grade.
    if (suits.size() > 1 || (suits.size() == 1 && upgrade && upgrade->IsEpic == SUITS_Epic))
        return item.SuitObject.contains(pieces) && item.SuitObject.value(pieces) == suits.indexOf(item.SuitID);
    return item.SuitCount >= pieces;
}
