/*
 * Fills a window with two lists from the shared dice model: rewards won and results of rounds,
 * both with the last entry first. Mounting the window calls UpdateUI(), which builds both lists
 * anew. The reward rows are made by the list itself, while the lines of the rounds come from a
 * pool and stay held here for the next update.
 */
#include "Processors/Game/Lobby/Events/Dice/TProcessorWindowDiceLog.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/TLogicsCore.h"

namespace {
constexpr double HEIGHT_Log = 270;

template <class L> L Latest(L list) { // first
    // The list came by value, so the model keeps its own order: 1, 2, 3 there is 3, 2, 1 here.
    std::ranges::reverse(list);
    return list;
}
} // namespace

void TProcessorWindowDiceLog::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_SWF_DICE, u"MC_DiceLogs"_s);
}

void TProcessorWindowDiceLog::SkinDispatch(const Skin& skin) {
    FRewards = Create<TUIList>(this, skin.Clip(u"mc_rewards"_s), u"MC_DiceReward"_s, HEIGHT_Log);
    FRewards->OnItemOver = Bind<&TProcessorWindowDiceLog::UIComponentsHintOnOver>(this);
    FRewards->OnItemOut = Bind<&TProcessorWindowDiceLog::UIComponentsHintOnOut>(this);
    FRounds = Create<TScrollBar>(skin.Clip(u"mc_rounds"_s), HEIGHT_Log);
    skin.Button<&TProcessorWindowDiceLog::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWindowDiceLog::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    UpdateUI();
}

void TProcessorWindowDiceLog::UpdateUI() {
    // The two lists are created with the skin, so without a clip there is nothing to fill.
    if (!FClip) return;
    const TDice& dice = *SLogicsCore->Dice();
    FRewards->Show(Latest(dice.DiceLogList), [](const TUIList::Row& row, qsizetype, const TDiceLog& log) {
        const auto date = STimingCore->ClientDate(STimingCore->GetClientShowTime(log.GetTime));
        row.Show(u"TF_Time"_s, TUtilityDate::ShortDate(date));
        row.Items(u"MC_ShowItems"_s, log.Inventories);
    });
    FRounds->Clear();
    size_t used = 0;
    for (const TDiceResult& result : Latest(dice.AutoDiceLog)) {
        // Lines are reused before new ones are acquired: with three held and five results, three
        // are refilled and two are added. With fewer results the surplus lines stay in FLines but
        // are not put into the scroll bar.
        if (used == FLines.size()) FLines.push_back(SLogicsCore->PoolUIDiceLog()->AcquireUITaskItem(this));
        TUIAutoLog& line = *FLines[used++];
        line.DiceResult = result;
        line.Update();
        line.Move(0, 0); // the list finds its place
        FRounds->AddItem(&line);
    }
}
