/*
 * Runs the Undertown window: boss fights, the practice layers and the fighting log, with a ranking
 * and a confirmation beside them. Construct registers the answers, so they reach the shared
 * Undertown data even while the window is closed or its panels are not made yet; that is why the
 * handlers test FClip before they touch a panel. Presses come back through the callbacks wired in
 * SkinDispatch, and Send passes most questions on without waiting. The panel to show is kept in
 * the data as NextWillOpenPanelIndex, so it outlasts both closing and a battle.
 */
#include "Processors/Game/Lobby/Trials/Undertown/TProcessorUndertown.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Undertown/TUndertownLogicData.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_UNDERTOWN.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr quint32 RESOURCE_SwfId = 0x07000000 + CONST_MODULES::MODULE_Undertown;

TUndertownLogicData& Data() { return *SLogicsCore->UndertownLogicData(); }
// Binds no handler of its own; the answer goes to whatever HearBosses and HearPractice have
// registered. The default question lets an exchange that asks nothing in particular be sent by its
// name alone.
template <class Q, class A, class R> void Send(const Exchange<Q, A, R>& exchange, const Q& question = {}) {
    SNetworkCore->PacketSend(exchange.Asks, question);
}
// The first price counts for the first two.
quint32 PriceOf(const QList<quint32>& prices, quint32 bought) { return AtOrLast(prices, qsizetype(bought) - 1); }
} // namespace

void TProcessorUndertown::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Undertown);
    SetLooks(RESOURCE_SwfId, u"MC_Undertown"_s);
    FRank = Create<TProcessorLadderRank>(this, parameters);
    HearBosses();
    HearPractice();
}

// The answers come whether it is open or not, and whoever has asked.
void TProcessorUndertown::HearBosses() {
    FQuestions.Hear(Undertown::BaseInfo, [this](const TUndertownBase& base) {
        // Has to be tested before SetLastCustomsId overwrites the old value: the step from some
        // stage to 0 is what clears the result.
        if (FClip && base.LastCustoms == 0 && Data().LastCustomsData()) // the bosses are back
            FProcessorUndertownFighting->SetResult(TProcessorUndertownFighting::RESULT_None);
        Data().SetLastCustomsId(base.LastCustoms);
        Data().SetHistoricHighsCustomsId(base.HistoricHighsCustoms);
        Data().RestCount = base.RestCount;
        Data().BuyCount = base.BuyCount;
        Data().CostCount = base.CostCount;
        SLogicsCore->Character()->AwakenGeneralsSoul = base.AwakenGeneralsSoul;
        CheckIcon();
        OpenPanelByIndex();
    });
    FQuestions.Hear(Undertown::FightBoss, Bind<&TProcessorUndertown::Fought>(this));
    FQuestions.Hear(Undertown::Ranking, [this](const TUndertownRanking& ranking) { ShowRanking(ranking); });
    const auto sweep = [this](const TUndertownSweep& came) {
        if (FClip) FProcessorUndertownFighting->SweepCame(came);
    };
    FQuestions.Hear(Undertown::Sweep, sweep);
    FQuestions.Hear(Undertown::SweepRecord, sweep);
    FQuestions.Hear(Undertown::Today, [this](const QList<TUndertownRewards>& today) {
        if (FClip) FProcessorUndertownFighting->TodayCame(today);
    });
}

void TProcessorUndertown::HearPractice() {
    FQuestions.Hear(Undertown::Layers, [this](const TUndertownLayers& layers) {
        for (const TUndertownLayer& layer : layers.Layers)
            if (const auto practice = Data().GetTUndertownPracticeListDataByLayer(layer.Layer)) {
                // The assignment below would overwrite the link to the table row, so it is saved
                // and put back. StopOwn reads the layer's id through it.
                const auto row = practice->DungeonsPractiseData;
                *practice = layer;
                practice->DungeonsPractiseData = row;
            }
        if (!FClip) return;
        if (FProcessorUndertownPractice->Visible()) FProcessorUndertownPractice->OpenThisPanel();
        if (FProcessorUndertownFighting->Visible()) FProcessorUndertownFighting->UpdateMainRoleInformation();
    });
    FQuestions.Hear(Undertown::Drops, [this](const TUndertownDrops& drops) {
        Data().UndertownRewardListDataVector = drops.Drops;
        if (FClip && FProcessorUndertownPractice->Visible()) FProcessorUndertownPractice->UpdateRewardList();
    });
    FQuestions.Hear(Undertown::Stop, [] {});
    FQuestions.Hear(Undertown::FightLog, [this](const QList<TUndertownLog>& log) {
        if (!FClip || !Visible()) return;
        OpenPanel(2);
        FProcessorUndertownFightingLog->SetData(log);
    });
}

void TProcessorUndertown::SkinDispatch(const Skin& skin) {
    FProcessorUndertownFighting = Create<TProcessorUndertownFighting>(this, skin.Clip(u"MC_Fighting"_s));
    FProcessorUndertownPractice = Create<TProcessorUndertownPractice>(this, skin.Clip(u"MC_Practice"_s));
    FProcessorUndertownFightingLog = Create<TProcessorUndertownFightingLog>(this, skin.Clip(u"MC_Log"_s));
    // The list's type is spelled out because three different panel classes give no common type to
    // deduce.
    for (TUndertownPanel* panel : std::initializer_list<TUndertownPanel*>{
             FProcessorUndertownFighting, FProcessorUndertownPractice, FProcessorUndertownFightingLog})
        panel->OnBack = [this] { OpenPanel(0); };
    WireFighting();
    WirePractice();
    // Created on the parent and not on this window, so Unmount has to hide it separately.
    FConfirm = Create<TUIConfirmOnce>(Parent());
    FConfirm->Perform_UIDispatch();
}

void TProcessorUndertown::WireFighting() {
    TProcessorUndertownFighting& panel = *FProcessorUndertownFighting;
    panel.Cards().OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    panel.Cards().OnItemOut = [this] { UIComponentsHintOnOut(); };
    panel.OnFight = [this] {
        FQuestions.Once(Undertown::FightBoss, {}, Bind<&TProcessorUndertown::Fought>(this));
        // Fought moves the stages but not the counts, so BaseInfo is asked right behind the fight
        // to bring them.
        Send(Undertown::BaseInfo);
    };
    panel.OnSweep = [] {
        Send(Undertown::Sweep);
        Send(Undertown::BaseInfo);
    };
    panel.OnSweepEnded = [] {
        Send(Undertown::SweepRecord);
        Send(Undertown::BaseInfo);
    };
    panel.OnReset = [this] { Reset(); };
    panel.OnRanking = [](quint32 stage) { Send(Undertown::Ranking, stage); };
    panel.OnLog = [] { Send(Undertown::FightLog); };
    panel.OnPractice = [this] {
        Send(Undertown::Drops);
        OpenPanel(1);
    };
    panel.OnStopPractice = [this] { StopOwn(); };
    panel.OnClose = [this] { ProcessorClose(); };
}

void TProcessorUndertown::WirePractice() {
    TProcessorUndertownPractice& panel = *FProcessorUndertownPractice;
    panel.OnLayer = [this](quint32 layer, TProcessorUndertownPractice::TAction action) {
        if (action == TProcessorUndertownPractice::ACTION_Stop) return Stop(layer);
        // One tower battle at a time: an answer starts a battle and raises CostCount, so a further
        // press is dropped while either question is out. Stop is dealt with above and isn't held
        // back by this.
        if (FQuestions.Waits(Undertown::Occupy) || FQuestions.Waits(Undertown::Attack)) return;
        const bool attacks = action == TProcessorUndertownPractice::ACTION_Attack;
        FQuestions.Once(attacks ? Undertown::Attack : Undertown::Occupy, layer,
                        [=, this] { StartTowerBattle(attacks ? CONST_MUSIC::ID_SCENE_Arena : 0); });
    };
    panel.OnTake = [this](quint32 time) {
        // The time is what tells one drop from another. The entry leaves the list only when the
        // answer has come.
        FQuestions.Ask(Undertown::TakeDrop, time, [this, time] {
            Data().UndertownRewardListDeleteDataByTime(time);
            FProcessorUndertownPractice->UpdateRewardList();
        });
        Send(Undertown::BaseInfo);
    };
    panel.OnBuy = [this] { Buy(); };
    panel.OnHint = [this](const QString& text) {
        THint hint;
        hint.SetCaption(text);
        ProcessorTipOnOver(hint);
    };
    panel.OnHintOut = [this] { ProcessorTipOnOut(); };
}

// --- Opening and closing

void TProcessorUndertown::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    OpenPanelByIndex();
}

// BaseInfo is asked last because its answer redraws the open panel. If the answers keep the order
// of the questions, it is drawn with what the others have brought.
void TProcessorUndertown::AskServer() {
    Send(Undertown::Enter);
    Send(Undertown::Today);
    Send(Undertown::Layers);
    Send(Undertown::Drops);
    Send(Undertown::SweepRecord);
    SNetworkCore->PacketSend(PACKETID_C2S_Dungeons_Clean_End);
    Send(Undertown::BaseInfo);
}

// Quit is the counterpart of the Enter in AskServer. The panel index is left as it is, so the next
// opening returns to the same panel.
void TProcessorUndertown::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FRank->Unmount();
    if (FConfirm) FConfirm->SetVisible(false);
    Send(Undertown::Quit);
}

void TProcessorUndertown::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (!FClip) return;
    // Runs whether the window shows or not, whereas the practice panel is only run while it does.
    FProcessorUndertownFighting->LogicsPerform();
    if (Visible()) FProcessorUndertownPractice->LogicsPerform();
}

void TProcessorUndertown::OpenPanel(quint32 panel) {
    Data().NextWillOpenPanelIndex = panel;
    OpenPanelByIndex();
}

// Index 0 shows the fighting panel alone, 1 adds practice and 2 adds the log, both with the
// fighting panel still visible; from 3 on none of them shows. Calling it again with the same index
// redraws, which the BaseInfo answer makes use of.
void TProcessorUndertown::OpenPanelByIndex() {
    if (!FClip) return;
    const quint32 panel = Data().NextWillOpenPanelIndex;
    FProcessorUndertownFighting->SetVisible(panel <= 2);
    FProcessorUndertownPractice->SetVisible(panel == 1);
    FProcessorUndertownFightingLog->SetVisible(panel == 2);
    if (panel == 1) FProcessorUndertownPractice->OpenThisPanel();
    if (panel <= 2) FProcessorUndertownFighting->OpenThisPanel();
}

void TProcessorUndertown::CheckIcon() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Undertown,
                               Data().CheckLimitTimes());
}

// --- Battles. Their reports come by themselves.

void TProcessorUndertown::Fought(const TUndertownFought& fought) {
    if (FClip)
        FProcessorUndertownFighting->SetResult(fought.Won ? TProcessorUndertownFighting::RESULT_Won
                                                          : TProcessorUndertownFighting::RESULT_Lost);
    BattleStart({.BattleType = CONST_BATTLE::BattleType_UnderTown});
    if (!fought.Won) return;
    const auto highest = Data().HistoricHighsCustomsData();
    Data().SetLastCustomsId(fought.Stage);
    // The last stage follows any win, but the highest only moves up: with 12 as the highest, a win
    // at 9 leaves 12 and a win at 13 makes it 13. If there is no highest yet, any win sets it. A
    // loss has returned above and changes neither.
    if (!highest || fought.Stage > quint32(highest->Identifier())) Data().SetHistoricHighsCustomsId(fought.Stage);
}

void TProcessorUndertown::StartTowerBattle(quint32 music) {
    // Set before the battle starts, so that the window shows the practice panel when it opens
    // again.
    Data().NextWillOpenPanelIndex = 1;
    BattleStart({.BattleType = CONST_BATTLE::BattleType_UnderTown, .Identifier = music});
    // Counted here without asking again; the next BaseInfo overwrites it with the server's number.
    ++Data().CostCount;
    if (FClip) FProcessorUndertownPractice->UpdateCount();
    CheckIcon();
}

// --- What the player does

void TProcessorUndertown::Reset() {
    if (FQuestions.Waits(Undertown::Reset)) return; // the next one costs more
    // With RestCount at 3 the index into the prices is 2. The count rises only when the answer
    // comes, so a price worked out before that would still be the old one.
    const quint32 price = PriceOf(Data().Dungeons_Reset_Cost(), Data().RestCount);
    Pay({.Cost = qint32(price), .Text = TUtilityString::Format(Undertown_Reset, price)}, [this] {
        FQuestions.Once(Undertown::Reset, {}, [this] {
            Data().SetLastCustomsId(0);
            ++Data().RestCount;
            FProcessorUndertownFighting->SetResult(TProcessorUndertownFighting::RESULT_None);
            FProcessorUndertownFighting->OpenThisPanel();
        });
    });
}

void TProcessorUndertown::Buy() {
    // BuyCount also rises only with the answer, so a second purchase in between would be offered
    // at the old price.
    if (FQuestions.Waits(Undertown::Buy)) return;
    const quint32 price = PriceOf(Data().CountAndCost(), Data().BuyCount);
    Pay({.Cost = qint32(price), .Text = TUtilityString::Format(Undertown_Buy, price)}, [this] {
        FQuestions.Once(Undertown::Buy, {}, [this] {
            ++Data().BuyCount;
            FProcessorUndertownPractice->UpdateCount();
        });
    });
}

void TProcessorUndertown::Stop(quint32 layer) {
    FConfirm->Ask(0, TUtilityString::GetText(Undertown_Stop), [layer] { Send(Undertown::Stop, layer); });
}

void TProcessorUndertown::StopOwn() {
    const TCharacter& player = *SLogicsCore->Character();
    // Looks for the layer that carries the player's two-part id; a player who holds none is asked
    // nothing. The layer's number is the id of its row.
    const auto own = Data().GetTUndertownPracticeListDataById64(player.Identifier0(), player.Identifier1());
    if (own) Stop(quint32(own->DungeonsPractiseData->Identifier()));
}

void TProcessorUndertown::ShowRanking(const TUndertownRanking& ranking) {
    const auto stage = FindRow<TDungeonsBattle>(ranking.Stage);
    // The answer may come after the window was closed, and the ranking must not open by itself
    // then.
    if (!stage || !Visible()) return;
    TLadderRanking shown{.Title = stage->BossName, .Value = STRING_UNDERTOWN::STRING_PlayerLevel};
    // The places are numbered in the order in which they come: the list's size is 0 before the
    // first is added, which makes it 1.
    for (const auto& place : ranking.Places)
        shown.Places += {qint32(shown.Places.size()) + 1, place.Name, {}, THero::GetOnlyLevelStrByLevel(place.Level)};
    shown.OwnRank = ranking.Own;
    shown.RewardWaits = ranking.Reward == TUndertownRanking::REWARD_Waits;
    // The callback is set for a reward in any state but REWARD_None; RewardWaits tells whether it
    // is still to be fetched.
    if (ranking.Reward != TUndertownRanking::REWARD_None)
        shown.OnFetchReward = [id = ranking.Stage] {
            // The ranking is asked for again behind the fetch, so that ShowRanking opens it anew
            // with the reward's present state.
            SNetworkCore->PacketSend(PACKETID_C2S_Dungeons_Get_Ranking_Award, id);
            Send(Undertown::Ranking, id);
        };
    FRank->Open(shown);
}
