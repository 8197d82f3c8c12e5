/*
 * Shows the items won, page by page, and for a boss the conditions with a star each. Setup has to
 * run first, as it builds the scene and the slots that the rest writes to; SetWindow then keeps
 * the reward, picks the frame and draws page and conditions. The arrows go back through ShowPage,
 * which refills the slots with ShowEntry. What ShowEntry leaves in a slot decides later which
 * callback the pointer sets off.
 */
#include "Processors/Game/Battle/TBattleWinWindow.h"

#include "Components/Standard/TUISlot.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Logics/Taboo/TTabooItem.h"
#include "Logics/Taboo/TabooDataCell.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/Skin.h"

using namespace CONST_BATTLE;

namespace {
constexpr int FRAME_Normal = 1, FRAME_GlobalBoss = 2;
constexpr qint32 TYPE_Taboo = 18; // of a reward

// The quality indexes the colour table directly, so it has to lie within it.
void ShowName(TextField* field, const QString& name, quint32 quality) {
    field->SetText(name);
    field->SetColor(QColor::fromRgb(CONST_COMMON::QUALITYCOLOR_INDEX[quality]));
}
} // namespace

TBattleWinWindow::TBattleWinWindow() = default;
TBattleWinWindow::~TBattleWinWindow() = default;

void TBattleWinWindow::Setup() {
    // A second call would create the slots and connect the buttons again.
    if (FScene) return;
    Build(RESOURCE_ClassName_Win, u"btn_get"_s, -440, -189);
    const Skin skin(FScene, this);
    skin.Button(u"btn_arrorUp"_s)->OnPress<&TBattleWinWindow::PageUp>(this);
    skin.Button(u"btn_arrorDown"_s)->OnPress<&TBattleWinWindow::PageDown>(this);
    for (int i = 0; i < MAX_COUNT; ++i) {
        TSlot& slot = FUISlots[size_t(i)];
        const Skin part = skin.In(u"mc_slot_"_s, i);
        slot.Clip = skin.Clip(u"mc_slot_%1"_s.arg(i));
        slot.Name = part.Text(u"tf_name"_s);
        slot.Slot = Create<TUISlot>(this, CONST_MODULES::MODULE_Battle);
        slot.Slot->OnQuerySubscript = [](const TInventory& item) { return QString::number(item.Quantity); };
        slot.Slot->OnOverlay = Bind<&TBattleWinWindow::SlotOnOver>(this);
        slot.Slot->OnOut = [this](auto&, auto*) {
            if (SlotsOnOut) SlotsOnOut();
        };
        slot.Slot->SetResource(part.Clip(u"mc_slot"_s));
    }
}

// The slot is found by its component, because only TSlot knows whether it holds a taboo reward:
// its cell then goes to TabooOnMove, and in other cases the item goes to SlotsOnMove.
void TBattleWinWindow::SlotOnOver(TInventory& item, TUISlot* over) {
    for (const TSlot& slot : FUISlots) {
        if (slot.Slot.Get() != over) continue;
        if (slot.Taboo && TabooOnMove) TabooOnMove(*slot.Taboo);
        if (!slot.Taboo && SlotsOnMove) SlotsOnMove(item);
    }
}

void TBattleWinWindow::SetWindow(const TItems& reward, qint32 battleType, bool showReplay, bool autoClose) {
    FReward = reward;
    // The frame has to be set before ShowPage, which reads it to decide whether reward and score
    // are shown or left empty.
    FScene->GoToAndStop(battleType == BattleType_GlobalBoss ? FRAME_GlobalBoss : FRAME_Normal);
    Fill(showReplay, autoClose);
    ShowPage(FCurPage);
    ShowConditions();
}

void TBattleWinWindow::ShowPage(qint32 page) {
    if (!FReward) return;
    const auto entries = FReward->ItemIDs();
    const qint32 pages = PagesOf(entries.size());
    // The arrows pass one page more or less without a check, and the clamp brings it back into
    // range; it needs at least one page, even for an empty reward. With three slots, page 2 holds
    // the entries from (2 - 1) * 3 = 3 to 5, counted from 0. Past the end value() gives an empty
    // entry, which hides its slot.
    FCurPage = std::clamp(page, 1, pages);
    const Skin skin(FScene, this);
    skin.Clip(u"btn_arrorUp"_s)->SetVisible(FCurPage > 1);
    skin.Clip(u"btn_arrorDown"_s)->SetVisible(FCurPage < pages);
    if (FScene->CurrentFrame() == FRAME_Normal) ShowRewards(*FReward, FScore, false);
    else ShowRewards({}, 0, false);
    for (qint32 i = 0; i < MAX_COUNT; ++i)
        ShowEntry(FUISlots[size_t(i)], entries.value((FCurPage - 1) * MAX_COUNT + i).Get());
}

void TBattleWinWindow::ShowEntry(TSlot& slot, const TItem* entry) {
    slot.Clip->SetVisible(entry);
    // Cleared before the first return, so that an entry whose row isn't found leaves a slot
    // without an item instead of the one from the page before.
    slot.Taboo = nullptr;
    slot.Slot->SetContext(nullptr);
    if (!entry) return;
    slot.Name->SetText({});
    if (entry->Type == TYPE_Taboo) {
        const auto cell = Create<TabooDataCell>();
        cell->SetValueById(quint32(entry->ID));
        cell->Count = entry->Count;
        const auto row = cell->ConfigureConfig();
        if (!row) return;
        // Kept only once the row is found, so TabooOnMove doesn't get a cell without one.
        slot.Taboo = cell;
        ShowName(slot.Name, row->Name, quint32(row->Quality));
        slot.Slot->SetContext(Create<TTabooItem>(cell.Get()));
        return;
    }
    const auto articles = SResourcesCore->ResourceBin()->GetBinsByResourceID(CONST_DATEBASEVO::RESOURCEID_Article);
    const quint32 id = CONST_COMMON::GetItemIDByType(entry->Type, entry->ID, articles);
    const auto article = FindRow<TArticle>(id);
    if (!article) return;
    ShowName(slot.Name, article->Name, quint32(article->Quality));
    slot.Slot->SetContext(RowItems::Make({id}, {quint32(entry->Count)}).At(0));
}

void TBattleWinWindow::SetGlobalboss(TGlobalboss* stage) {
    FGlobalboss = stage;
    ShowConditions();
}

// Both SetWindow and SetGlobalboss end here, so they may come in either order: nothing is drawn
// until the window is visible and there is a boss with a row.
void TBattleWinWindow::ShowConditions() {
    const auto row = Visible() && FGlobalboss ? FGlobalboss->Dafuben() : nullptr;
    if (!row) return;
    for (qsizetype i = 0; i < row->ConditionList.size(); ++i) {
        const auto text = FScene->PartAs<TextField>(u"mc_desc_%1/TF_Desc"_s.arg(i));
        const auto star = FScene->PartAs<TimelineClip>(u"star_%1"_s.arg(i));
        // The scene limits the list: the first condition without a text or star of its own ends
        // it.
        if (!text || !star) return;
        const quint32 condition = row->ConditionList[i];
        const auto words = FindRow<TDafubenCondition>(condition);
        text->SetText(words ? words->Dec : QString());
        star->GoToAndStop(FGlobalboss->PassIds.contains(condition) ? 1 : 2);
    }
}

// Without a reward ShowPage does nothing until the next SetWindow. The score has to be set again
// for each window, before SetWindow draws it.
void TBattleWinWindow::Leaving() {
    FScore = 0;
    FCurPage = 1;
    FReward.reset();
}

quint32 TBattleWinWindow::Sound() const { return SOUNDID_BATTLE_Win; }
