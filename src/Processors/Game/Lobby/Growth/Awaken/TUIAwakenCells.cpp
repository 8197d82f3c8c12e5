/*
 * Fills the numbered cells of a clip with awakening items, a page at a time, and answers clicks
 * and the pointer passing over them. Show stores the items and tells the page how many there are;
 * Update, which also runs on each change of page, gives every cell its item or hides it. The event
 * handlers belong to the whole component, so CellOf finds the cell again by the clip that was hit.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TUIAwakenCells.h"

#include "Platform/Display/BitmapNode.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_AWAKEN.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_AWAKEN;

namespace {
constexpr qint32 TYPE_CommonSkill = 3; // what comes before are fragments
}

void TUIAwakenCells::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TUIComponent::Construct(owner);
    using T = TUIAwakenCells;
    FTooltips = &tooltips;
    const Skin skin(clip, this);
    // The skin decides how many cells there are, and counting ends at the first gap: with
    // MC_Cell0, MC_Cell1 and MC_Cell3 there are two.
    for (int i = 0; skin.Has(u"MC_Cell%1"_s.arg(i)); ++i) {
        const Skin part = skin.In(u"MC_Cell"_s, i);
        // This reference holds only for this pass, as the next emplace_back may move the cells.
        // That is why the handlers are bound to the component and not to a cell.
        TCell& cell = FCells.emplace_back();
        skin.Clip(u"MC_Cell%1"_s.arg(i), cell.Clip);
        part.Clip(u"Slot"_s, cell.Slot);
        part.Text(u"TF_Count"_s, cell.Count);
        const auto icon = Create<BitmapNode>();
        part.Clip(u"MC_Icon"_s)->AddChild(icon);
        cell.Icon = icon;
        cell.Clip->SetChildrenTakePointer(false);
        cell.Clip->On<&T::CellOnClick>(Pointer::Click, this);
        cell.Clip->On<&T::CellOnOver>(Pointer::RollOver, this);
        cell.Clip->On<&TOverlayers::HideHint>(Pointer::RollOut, FTooltips);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetPageSize(qint32(FCells.size()));
    if (skin.Has(u"Left"_s)) {
        FPage->SetButtons(skin.Button(u"Left"_s), skin.Button(u"Right"_s));
        FPage->SetLabelPage(skin.Text(u"Page"_s));
    }
    FPage->OnChangePage = [this](qint32) { Update(); };
    // With no items yet, this hides the cells until the first Show.
    Update();
}

void TUIAwakenCells::Show(const QList<TItem>& items) {
    FItems = items;
    FPage->SetTotalQuantity(qint32(items.size()));
    Update();
}

void TUIAwakenCells::Update() {
    qsizetype i = FPage->First();
    for (TCell& cell : FCells) {
        // Past the end of the list value() gives a default item with identifier 0, and a cell
        // without a row is hidden. From first index 8 with 10 items, two cells get items and the
        // rest defaults.
        const TItem item = FItems.value(i++);
        cell.Item = FindRow<TAwakenConfig>(item.Identifier);
        cell.Clip->SetVisible(bool(cell.Item));
        cell.Clip->SetButtonMode(bool(OnClick));
        if (!cell.Item) continue;
        // Frames count from 1, so quality 0 stands on frame 1.
        cell.Slot->GoToAndStop(cell.Item->Quality + 1);
        cell.Count->SetText(item.Count);
        TGameUtil::ShowImageByID(TGameUtil::Type_Awaken, cell.Icon, CONST_MODULES::MODULE_Awaken,
                                 quint32(cell.Item->Icon));
        // Set even when empty, since the cell may still carry the filters of the item it showed
        // before.
        FilterList looks;
        if (item.Marked) looks += TGameUtil::GetFilter(TGameUtil::GoldFilters);
        if (item.Spent) looks += TGameUtil::GetFilter(TGameUtil::GaryColorFilters);
        cell.Clip->SetFilters(looks);
    }
}

const TUIAwakenCells::TCell& TUIAwakenCells::CellOf(const Event& event) const {
    // There is no test for a miss: the event has to come from the clip of a cell, and only those
    // have these handlers.
    return *std::ranges::find(FCells, event.CurrentTarget, [](const TCell& cell) { return cell.Clip.Get(); });
}

void TUIAwakenCells::CellOnClick(const Event& event) {
    if (OnClick) OnClick(CellOf(event).Item->Identifier());
}

void TUIAwakenCells::CellOnOver(const Event& event) {
    THint hint;
    hint.SetContent(Hint(*CellOf(event).Item));
    FTooltips->ShowHelp(hint);
}

QString TUIAwakenCells::ColorOf(qint32 quality) {
    const auto& colors = CONST_COMMON::QUALITYCOLOR_INDEX_1;
    // Out of range qualities take the nearest colour: -1 the first, one too high the last.
    return colors[size_t(std::clamp<qint32>(quality, 0, qint32(std::size(colors.Items)) - 1))];
}

QString TUIAwakenCells::Hint(const TAwakenConfig& item) {
    const QString color = ColorOf(item.Quality);
    if (item.Type < TYPE_CommonSkill) return AWKEN_SUIPIANTIP.Arg(color, item.Name, item.Description);
    const QString kind = item.Type == TYPE_CommonSkill ? Str666 : Str555;
    const auto skill = FindRow<TAwakenSkillConfig>(item.Identifier());
    // A NextSkillID of 0 means there is no next skill, and the shorter hint is used.
    const auto next = skill && skill->NextSkillID ? FindRow<TAwakenConfig>(quint32(skill->NextSkillID)) : nullptr;
    if (!next) return AWKEN_SKILLTIP1.Arg(color, item.Name, kind, ColorOf(2), item.Description);
    return AWKEN_SKILLTIP0.Arg(color, item.Name, kind, ColorOf(2), item.Description, next->Description);
}
