/*
 * Keeps the tooltips made so far, at most one for each exact type and mounted flag, and shows the
 * fitting one at the pointer. The showing methods get it from Made, give it its context, then
 * render and show it, in that order. Nodes passed to Attach do the same through their pointer
 * events, with FHints telling which hint belongs to which node. Construct has to come first, since
 * Made builds on FParent and FModule.
 */
#include "Rendering/Overlayers/TOverlayers.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Rendering/Overlayers/TOverDizozJade.h"
#include "Rendering/Overlayers/TOverlayerAccessory.h"
#include "Rendering/Overlayers/TOverlayerAppliance.h"
#include "Rendering/Overlayers/TOverlayerDizozTreasure.h"
#include "Rendering/Overlayers/TOverlayerEquipment.h"
#include "Rendering/Overlayers/TOverlayerHint.h"
#include "Rendering/Overlayers/TOverlayerPetSoulFormation.h"
#include "Rendering/Overlayers/TOverlayerTreasure.h"
#include "Rendering/Overlayers/TTabooTip.h"
#include "Resources/Strings/STRING_OVERLAYER.h"
#include "Utilities/UI/TUtilityUIOverlayer.h"

namespace {
// Not as it was when the frame began: the pointer may have come a long way since.
TCoordinate PointerNow() {
    const QPointF pointer = Stage::Main().PointerPoint();
    return {Numbers::ToInt(pointer.x()), Numbers::ToInt(pointer.y())};
}
} // namespace

void TOverlayers::Construct(TUIComponent* parent, quint32 module) {
    FParent = parent;
    FModule = module;
    Stage::Main().On<&TOverlayers::Hide>(Pointer::Down, this); // it may not hold any more after the click
}

void TOverlayers::OnDiscard() {
    for (const TMade& made : FTooltips)
        if (!made.Tooltip->Discarded()) made.Tooltip->Discard();
}

template <class T> T& TOverlayers::Made(bool mounted) {
    // The exact type is compared, because TOverlayerHelpTips is also a TOverlayerHint and a
    // dynamic_cast could return it for a plain hint. The mounted flag lets two tooltips of one
    // type exist, so that two items can be compared.
    for (const TMade& made : FTooltips)
        if (made.Mounted == mounted && typeid(*made.Tooltip) == typeid(T)) return static_cast<T&>(*made.Tooltip);
    Ref<T> tooltip;
    // Item tooltips take the module as well, for the texture of their icon.
    if constexpr (std::derived_from<T, TOverlayerInventory>) tooltip = Create<T>(FParent, FModule);
    else tooltip = Create<T>(FParent);
    TUtilityUIOverlayer::ResourcesDispatch(tooltip);
    FTooltips.push_back({tooltip, mounted});
    return *tooltip;
}

void TOverlayers::Show(TOverlayer& tooltip) {
    tooltip.Render(PointerNow());
    tooltip.Show();
}

template <class... Kinds> void TOverlayers::HideKinds() {
    // Unlike the search in Made, this takes in derived types: HideHint also hides the help tips,
    // and HideItem the tooltip of the worn item.
    for (const TMade& made : FTooltips)
        if ((dynamic_cast<Kinds*>(made.Tooltip.Get()) || ...)) made.Tooltip->Hide();
}
void TOverlayers::Hide() { HideKinds<TOverlayer>(); }
void TOverlayers::HideHint() { HideKinds<TOverlayerHint>(); }
void TOverlayers::HideItem() { HideKinds<TOverlayerInventory>(); }

void TOverlayers::ShowHint(const THint& hint, qint32 whatColor) {
    if (hint.Caption().isEmpty()) return ShowHelp(hint);
    // Caption and content have separate tooltips, so the other one could stay visible beside this
    // one.
    HideHint();
    auto& tooltip = Made<TOverlayerHint>();
    tooltip.SetContext(hint, whatColor);
    Show(tooltip);
}

void TOverlayers::ShowHelp(const THint& hint) {
    HideHint();
    auto& tooltip = Made<TOverlayerHelpTips>();
    tooltip.SetContext(hint);
    Show(tooltip);
}

void TOverlayers::HintOn(DisplayNode* node, const QString& caption) {
    THint hint;
    hint.SetCaption(caption);
    Attach(node, hint);
}

void TOverlayers::Tools_Help(DisplayNode* button, quint32 text) {
    THint hint;
    hint.SetContent(TUtilityString::GetText(text));
    Attach(button, hint);
}

void TOverlayers::Attach(DisplayNode* node, const THint& hint) {
    // NodeOnOver finds the hint by the event's CurrentTarget, the node itself, whichever child the
    // pointer is on. Attaching a node again replaces its hint.
    FHints[node] = hint;
    node->On<&TOverlayers::NodeOnOver>(Pointer::RollOver, this);
    node->On<&TOverlayers::NodeOnMove>(Pointer::Move, this);
    node->On<&TOverlayers::HideHint>(Pointer::RollOut, this);
}

void TOverlayers::NodeOnMove() {
    // Hints alone follow the pointer; an item's tooltip stays where ShowItem put it.
    for (const TMade& made : FTooltips)
        if (dynamic_cast<TOverlayerHint*>(made.Tooltip.Get())) made.Tooltip->Render(PointerNow());
}

TOverlayerInventory& TOverlayers::ItemTooltip(TInventory& item, bool mounted) {
    if (!dynamic_cast<TEquipment*>(&item)) {
        if (TLostShenQiLogicData::GetBooJade(item.IDTemplate)) return Made<TOverDizozJade>();
        return Made<TOverlayerAppliance>();
    }
    // Tested before the category, so these items get their own tooltip whatever category they
    // carry.
    if (TLostShenQiLogicData::GetIsDizozFaQiById(item.IDTemplate)) return Made<TOverlayerDizozTreasure>(mounted);
    if (item.Category == CONST_INVENTORY::CATEGORY_Treasure) return Made<TOverlayerTreasure>(mounted);
    if (item.Category != CONST_INVENTORY::CATEGORY_Accessories) return Made<TOverlayerEquipment>(mounted);
    auto& tooltip = Made<TOverlayerAccessory>(mounted);
    // A mounted piece counts as the player's own even when IsMeOrOthers is false, as it is the
    // hero's.
    tooltip.SetIsMeOrOthers(IsMeOrOthers || mounted);
    return tooltip;
}

void TOverlayers::ShowItem(TInventory& item, TInventory* mounted) {
    // Clears a tooltip of another kind and the worn item's from the last call, which would
    // otherwise stay when this item has nothing to compare with.
    HideItem();
    TOverlayerInventory& tooltip = ItemTooltip(item, false);
    tooltip.SetContext(&item);
    Show(tooltip);
    if (!mounted) return;

    TOverlayerInventory& worn = ItemTooltip(*mounted, true);
    worn.SetContext(mounted);
    worn.SetEquipedName(STRING_OVERLAYERINVENTORY::STRING_AlreadyEquipment);
    Show(worn);
    // Both sizes are read after Show, which has rendered the tooltips for their present items.
    const TBounds &first = tooltip.BoundsSubstrate(), &second = worn.BoundsSubstrate();
    // The worn item goes to the left if it fits: with the first at x 300 and a width of 200 it
    // lands at 100. With the first at 150 the result is -50, so it goes to the right edge instead.
    // Its top is level with the first, or higher where its bottom would pass the stage's.
    const qint32 left = first.X() - second.Width();
    worn.Move(left >= 0 ? left : first.XEnd(), std::min(first.Y(), CONST_COMMON::STAGE_Height - second.Height()));
}

void TOverlayers::ShowTaboo(TabooDataCell* cell) {
    auto& tooltip = Made<TTabooTip>();
    tooltip.SetContext(cell);
    Show(tooltip);
}

void TOverlayers::ShowSoulFormation(TSoulArray* formation, const QString& petName) {
    auto& tooltip = Made<TOverlayerPetSoulFormation>();
    tooltip.SetContext(formation, petName);
    Show(tooltip);
}
