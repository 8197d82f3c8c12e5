/*
 * Shows the rewards of up to three players, each in a panel with a face, texts and a row of item
 * slots. SetGroupBattleWinRewards fills a panel per record and hides the rest; Fill stores the
 * items in the panel, and ShowItems puts a stretch of them into the slots. The arrow clicks come
 * back through Turn to ShowItems, while LogicsPerform handles the faces on its own.
 */
#include "Processors/Game/Battle/Lines/TGroupBattleWindowWin.h"

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Display/TextField.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_MODULES;

void TGroupBattleWindowWin::Construct(TUIComponent* parent) {
    using T = TGroupBattleWindowWin;
    TBattleLinesEndWindow::Construct(parent, CONST_BATTLE::RESOURCE_ClassName_GroupBattle_Win);
    for (int i = 0; i < MAX_COUNT; ++i) {
        TPanel& panel = FPanels[size_t(i)];
        const Skin skin = Parts().In(u"MC_Player"_s, i);
        panel.Clip = Parts().Clip(u"MC_Player%1"_s.arg(i));
        panel.Head = AddHead(skin);
        skin.Button<&T::OnLeftClick>(u"btn_left"_s, panel.Left);
        skin.Button<&T::OnRightClick>(u"btn_right"_s, panel.Right);
        for (int k = 0; k < MAX_ITEM_COUNT; ++k) {
            const auto slot = Create<TUISlot>(this, MODULE_GroupBattle);
            // SlotsOnMove and SlotsOnOut are tested when the event comes, not here, so the owner
            // can set them after Construct.
            slot->OnOverlay = [this](TInventory& item, auto*) {
                if (SlotsOnMove) SlotsOnMove(item);
            };
            slot->OnOut = [this](auto&, auto*) {
                if (SlotsOnOut) SlotsOnOut();
            };
            slot->SetResource(skin.Clip(u"mc_slot_%1"_s.arg(k)));
            panel.Slots[size_t(k)] = slot;
        }
    }
}

void TGroupBattleWindowWin::SetGroupBattleWinRewards(const QList<TGroupBattleRewards>& records) {
    for (qsizetype i = 0; i < MAX_COUNT; ++i) {
        TPanel& panel = FPanels[size_t(i)];
        panel.Clip->SetVisible(i < records.size());
        if (i < records.size()) Fill(panel, records[i]);
    }
}

void TGroupBattleWindowWin::Fill(TPanel& panel, const TGroupBattleRewards& record) {
    using namespace STRING_COMMON;
    const auto model = FindRow<TRoleModel>(record.ModelId);
    // Only the id is kept here; LogicsPerform asks for the picture. An unknown model gives 0.
    panel.HeadId = model ? model->RoleHead : 0;
    const Skin skin(panel.Clip, this);
    const TItems& rewards = record.NormalRewards;
    skin.Text(u"TF_Name"_s)->SetText(record.UserName);
    skin.Text(u"TF_Level"_s)->SetText(THero::GetOnlyLevelStrByLevel(record.UserLevel));
    skin.Text(u"TF_Reward"_s)
        ->SetText(u"%1: %2\t%3: %4"_s.arg(ITEMNAME_Exp).arg(rewards.Exp()).arg(ITEMNAME_Coin).arg(rewards.Money()));
    const auto items = rewards.ItemIDWithOutExpMoney(), quantities = rewards.ItemQuantityWithOutExpMoney();
    // Ids and quantities are parallel lists: the quantity at an index belongs to the id at the
    // same index. Experience and money are left out, as the text above already tells them.
    panel.Items = RowItems::Make({items.begin(), items.end()}, {quantities.begin(), quantities.end()});
    ShowItems(panel, 0);
}

// Holds the first item within 0 and PageMax, so callers may pass a step too far. With seven items
// PageMax is 2: asking for 3 gives 2, the slots show items 2 to 6 and the right arrow disappears.
void TGroupBattleWindowWin::ShowItems(TPanel& panel, qint32 first) {
    panel.PageIndex = std::clamp(first, 0, panel.PageMax());
    for (qint32 k = 0; k < MAX_ITEM_COUNT; ++k)
        panel.Slots[size_t(k)]->SetContext(panel.Items.At(panel.PageIndex + k).Get());
    panel.Left->SetVisible(panel.PageIndex != 0);
    panel.Right->SetVisible(panel.PageIndex != panel.PageMax());
}

// All panels share the two click handlers, so the panel is found by comparing its arrows with the
// event's target.
void TGroupBattleWindowWin::Turn(const Event& event, qint32 step) {
    for (TPanel& panel : FPanels)
        if (panel.Left.Get() == event.CurrentTarget || panel.Right.Get() == event.CurrentTarget)
            ShowItems(panel, panel.PageIndex + step);
}

void TGroupBattleWindowWin::LogicsPerform() {
    TBattleLinesEndWindow::LogicsPerform();
    // A hidden window asks for no pictures.
    if (!Visible()) return;
    for (const TPanel& panel : FPanels)
        TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, panel.Head, MODULE_GroupBattle, panel.HeadId);
}
