/*
 * Keeps the fairy window, its server questions and its view in step through one FData.
 * SkinDispatch reads the prices, fills FData and then creates the view, which gets a pointer to
 * that same object and callbacks leading back here. A click runs through such a callback to a
 * question; the answer is written into FData first, and the view then redraws from it. The message
 * about the stages can come while there is no view yet, so its handler, like the frame and battle
 * hooks, tests FView.
 */
#include "Processors/Game/Lobby/Trials/SixFairy/TProcessorWindowSixFairyMain.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_INHERITPRACTICE.h"
#include "Resources/Strings/STRING_SIXFAIRYMAN.h"
#include "Resources/Strings/STRING_TONGLING.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_SHORTCUTS;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_SIXFAIRYMAN;
using namespace STRING_TONGLING;

namespace {
constexpr quint32 SixFairyMain_ResourceId = 0x07000000 + CONST_MODULES::MODULE_SixFairy;

// The list of waiting rewards and the messages after collecting share this text, so a reward reads
// the same in both.
QString LineOf(const TRewardPacket& reward) {
    return TUtilityString::Format(TONGLING_37, STRING_COMMON::GetItemNameByType(reward.Type, qint32(reward.ID)),
                                  reward.Count);
}
} // namespace

void TProcessorWindowSixFairyMain::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_SixFairy);
    SetLooks(SixFairyMain_ResourceId, u"MC_SixFairy"_s);
}

void TProcessorWindowSixFairyMain::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWindowSixFairyMain::PacketPerform_ZeroReset>(
        CONST_NETWORK::PACKETID_SC_SixFairyMan_ZeroReset_Ret, this);
    // The handler also takes the answer to the question in AskServer, so a pushed message and an
    // asked one leave the same state.
    FQuestions.Hear(SixFairy::Stages, [this](const TSixFairyStages& stages) { Staged(stages); }); // at the start
}

void TProcessorWindowSixFairyMain::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowSixFairyMain;
    // These three numbers count as 0 when the configuration has none. The two price lists below
    // are kept as they come instead, because a missing entry in them has its own meaning: see
    // GoldPrice and MaterialPrice.
    FBatchCount = ConfigValueOrNone(BLOODSOUL_SPIRIT_ADVGOLD).ToIntOrZero();
    FUnitPrice = ConfigValueOrNone(BLOODSOUL_SPIRIT_GOLD_PRICE).ToIntOrZero();
    FData.BatchCount = ConfigValueOrNone(BLOODSOUL_SPIRIT_ATTACK_COUNT).ToIntOrZero();
    FGOLDBREAKTHROUGH_PRICE = ConfigValueOrNone(BLOODSOUL_GOLDBREAKTHROUGH_PRICE);
    FBLOODSOUL_BreakthroughMaterial_PRICE = ConfigValueOrNone(BLOODSOUL_BreakthroughMaterial_PRICE);
    // The view below gets a pointer to FData, so the data is prepared before there is anything to
    // draw it.
    FData.initilizationData();
    FData.UpdateManual();

    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_SixFairy_SixFairy);
    FView = Create<TView>(this, FClip.Get(), &FData);
    FView->GoldPracticehFun = Bind<&T::GoldPracticehFun>(this);
    FView->BreakThroughFun = Bind<&T::BreakThroughFun>(this);
    FView->GetAwardFun = Bind<&T::GetAwardFun>(this);
    FView->Btn_enterFun = Bind<&T::Btn_enterFun>(this);
    FView->SixFairyManChangeStatue = Bind<&T::SixFairyManChangeStatue>(this);
    // Asked anew for each tooltip rather than handed over as text, because the price of a
    // breakthrough changes with the step.
    FView->OnQueryCost = [this](qint32 type) { return CostOf(type); };
    FView->OnHint = [this](DisplayNode* node, const QString& hint) { Overlayers().HintOn(node, hint); };
    FView->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FView->OnItemOut = [this] { UIComponentsHintOnOut(); };
}

void TProcessorWindowSixFairyMain::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The page to open is an optional argument; without one the window starts on the stages.
    FView->OpenPanelByIndex(arguments.BytesAvailable() ? arguments.Read<qint32>() : TView::PAGE_Stages);
}

void TProcessorWindowSixFairyMain::AskServer() {
    // The ladder and the practice are asked separately, and each answer sets its own fields.
    FQuestions.Ask(SixFairy::Stages, {}, [this](const TSixFairyStages& stages) { Staged(stages); });
    FQuestions.Ask(SixFairy::Attribute, {}, [this](const TSixFairyAttribute& attribute) {
        FData.CurPetId = attribute.Step;
        FData.currExp = attribute.Experience;
        FData.goldTimes = attribute.GoldTimes;
        FData.UpdateManual();
        FView->UpdateManual();
    });
}

void TProcessorWindowSixFairyMain::LogicsPerform() {
    // Frames also pass before SkinDispatch has made the view.
    if (FView) FView->UpdateLogic();
    TProcessorLobbyWindows::LogicsPerform();
}

// Btn_enterFun can change the count of challenges without telling the view, so the glow of the
// entrance is judged again after the battle.
void TProcessorWindowSixFairyMain::BattleEnd(const TBattleResult&) {
    if (FView) FView->JudgeCanPlayerEffectByCondition();
}

// --- Practice

QString TProcessorWindowSixFairyMain::ItemName(qint32 index) const {
    return STRING_COMMON::GetItemNameByType(1, qint32(FData.ItemId(index)));
}

// Text for a tooltip. A breakthrough without a price for the current step gets TONGLING_47 in
// place of the costs; both kinds of practice fall to the default.
QString TProcessorWindowSixFairyMain::CostOf(qint32 type) const {
    const Value gold = GoldPrice(), material = MaterialPrice();
    switch (type) {
    case TView::BREAKTHROUGH_Forced:
        return gold.IsNone() || material.IsNone()
                   ? QString(TONGLING_47)
                   : TUtilityString::Format(ConsumerConfirm_SixFairy_breakthrough, gold, material, ItemName(1));
    case TView::BREAKTHROUGH_Ordinary:
        return material.IsNone() ? QString(TONGLING_47)
                                 : TUtilityString::Format(ConsumerConfirm_OrdinaryBreakthrough, material, ItemName(1));
    default:
        // This names the full price and ignores the items owned: at a unit price of 5 and a batch
        // of 10 it says 50 gold, even if GoldPracticehFun would then take less.
        const qint32 count = type == TView::PRACTICE_Once ? 1 : FBatchCount;
        return TUtilityString::Format(TONGLING_50, FUnitPrice * count, STRING_INHERITPRACTICE::INHERIT_GOLD, count,
                                      ItemName(0), count);
    }
}

// The items go first, then gold.
void TProcessorWindowSixFairyMain::GoldPracticehFun(qint32 type) {
    const auto owned = qint32(SLogicsCore->Character()->Appliances().GetAllCountByTempletID(FData.ItemId(0)));
    const qint32 count = type == TView::PRACTICE_Once ? 1 : FBatchCount;
    if (owned >= count) return Practice(type);
    // Gold pays just for the missing items: with 3 owned, a batch of 10 and a unit price of 5 it
    // is 7 * 5 = 35. A single practice gets here with no item owned, so its gold equals
    // FUnitPrice, which its text uses directly.
    const qint32 gold = (count - owned) * FUnitPrice;
    Pay({.Cost = gold,
         .Text = type == TView::PRACTICE_Once
                     ? TUtilityString::Format(ConsumerConfirm_GoldPractice, FUnitPrice)
                     : TUtilityString::Format(ConsumerConfirm_BatchCultivation, gold, owned, ItemName(0), count)},
        [=, this] { Practice(type); });
}

// Sends the practice once its cost is settled. The waiting state of the question is copied into
// MaxTempValue of the character, which the same callback sets and clears.
void TProcessorWindowSixFairyMain::Practice(qint32 type) {
    const auto count = quint32(type == TView::PRACTICE_Once ? 1 : FBatchCount);
    FQuestions
        .Once(SixFairy::Practice, {quint32(type), count},
              [this](const TSixFairyPracticed& practiced) { Practiced(practiced); })
        .Locks([](bool waits) { SLogicsCore->Character()->MaxTempValue = waits; });
}

// Step and experience come as new totals and replace the old ones, while the number of practices
// is added to PracticeTimes.
void TProcessorWindowSixFairyMain::Practiced(const TSixFairyPracticed& practiced) {
    FData.CurPetId = practiced.Step;
    FData.addExp = practiced.Gained;
    FData.currExp = practiced.Experience;
    FData.PracticeTimes += practiced.Times;
    FData.UpdateManual();
    FView->UpdateManual();
    const auto tell = [&](const QString& text, const auto&... numbers) {
        EffectGenerateText(TUtilityString::Format(text, numbers...));
    };
    // The names bind by position, so they must stay in the order of the fields of
    // TSixFairyPracticed.
    const auto& [type, doubled, tripled, step, gained, experience, times] = practiced;
    const QString practices = times == 1 ? QString(STRING_PracticedOnce) : FORMAT_Practiced.Arg(times);
    // The text depends on which bonuses occurred: doubled 2 and tripled 0 takes PracticeTip3.
    // Without either, just the gain is told and the number of practices left out.
    if (doubled > 0 && tripled > 0) tell(PracticeTip1, practices, doubled, tripled, gained);
    else if (doubled > 0) tell(PracticeTip3, practices, doubled, gained);
    else if (tripled > 0) tell(PracticeTip4, practices, tripled, gained);
    else tell(PracticeTip2, gained);
}

// The ordinary breakthrough is sent at once, as it takes material but no gold. The forced one
// needs both prices for the current step and goes through Pay first.
void TProcessorWindowSixFairyMain::BreakThroughFun(qint32 type) {
    if (type == TView::BREAKTHROUGH_Ordinary) return Breakthrough(type);
    const Value gold = GoldPrice(), material = MaterialPrice();
    if (gold.IsNone() || material.IsNone()) return EffectGenerateText(TONGLING_47);
    Pay({.Cost = gold.ToInt(),
         .Text = TUtilityString::Format(ConsumerConfirm_Mandatorybreakthrough, gold, material, ItemName(1))},
        [=, this] { Breakthrough(type); });
}

void TProcessorWindowSixFairyMain::Breakthrough(qint32 type) {
    // The server gets 0 for the ordinary breakthrough (7 - 7) and 1 for the forced one (8 - 7), so
    // the two enum values must stay neighbours.
    FQuestions.Once(SixFairy::Breakthrough, quint32(type - TView::BREAKTHROUGH_Ordinary),
                    [this](const TSixFairyBreakthrough& result) {
                        // The new step isn't read from the answer: success moves one step on and
                        // empties the experience here, while failure leaves both as they were.
                        if (result.Success != 0) {
                            ++FData.CurPetId;
                            FData.currExp = 0;
                        } else {
                            EffectGenerateText(TONGLING_46);
                        }
                        FData.UpdateManual();
                        FView->UpdateManual();
                    });
}

// --- Battles

void TProcessorWindowSixFairyMain::CheckIcon() {
    // The icon is marked while the reward state is 0, so whatever changes GetRewardBtnState must
    // call this afterwards, as Staged and Collected do.
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_SixFairy, FData.GetRewardBtnState == 0);
}

void TProcessorWindowSixFairyMain::Staged(const TSixFairyStages& stages) {
    FData.CurCustomsId = stages.Stage;
    FData.GetRewardBtnState = stages.RewardTaken;
    FData.ThisDayCanChallengeCount = stages.Challenges;
    FData.StageStatue = stages.Statue;
    FData.ToCurrentLayer();
    CheckIcon();
    // Data and icon are up to date by now even if the window was never opened; the lines of the
    // rewards live in the view alone.
    if (!FView) return;
    // AddItem appends, so without clearing, a second message would list the rewards twice.
    FView->ScrollBarClear();
    for (const TRewardPacket& reward : stages.Waiting.Rewards) FView->AddItem(LineOf(reward));
    FView->UpdateManual();
}

void TProcessorWindowSixFairyMain::GetAwardFun() {
    FQuestions.Once(SixFairy::Collect, {}, [this](const TSixFairyRewards& collected) { Collected(collected.Rewards); });
}

void TProcessorWindowSixFairyMain::Collected(const QList<TRewardPacket>& rewards) {
    FData.GetRewardBtnState = 1;
    CheckIcon();
    // Just adjacent entries are joined: 2 and 3 of item A, 1 of B, then 1 of A become 5 A, 1 B, 1
    // A.
    QList<TRewardPacket> merged; // neighbours of a kind
    for (const TRewardPacket& reward : rewards)
        if (!merged.isEmpty() && merged.last().Type == reward.Type && merged.last().ID == reward.ID)
            merged.last().Count += reward.Count;
        else merged += reward;
    FView->ScrollBarClear(); // they don't wait any more
    // The list now shows what was collected, and each line also appears as a message.
    for (const TRewardPacket& reward : merged) {
        EffectGenerateText(LineOf(reward));
        FView->AddItem(LineOf(reward));
    }
    FView->UpdateManual();
}

// The state kept is the one the server answers with, not the one asked for.
void TProcessorWindowSixFairyMain::SixFairyManChangeStatue(quint32 statue) {
    FQuestions.Once(SixFairy::ChangeStatue, statue, [this](quint32 now) {
        FData.StageStatue = now;
        FData.NextCustomsLayer = SixFaryAllDataBase::CAPACITY_Layer;
        FData.UpdateManual();
        FView->OpenPanelByIndex(TView::PAGE_Stages);
    });
}

// The battle starts when the server has agreed. The count of challenges goes up by one just when
// the answer has 0 in Free.
void TProcessorWindowSixFairyMain::Btn_enterFun() {
    FQuestions.Once(SixFairy::Combat, {}, [this](const TSixFairyFought& fought) {
        BattleStart({CONST_BATTLE::BattleType_SixFairy});
        FData.CurCustomsId = fought.Stage;
        if (fought.Free == 0) ++FData.ThisDayCanChallengeCount;
    });
}

// A visible window is closed before its data is reset. The lines of the rewards are held by the
// view and not by FData, so they need clearing of their own.
void TProcessorWindowSixFairyMain::PacketPerform_ZeroReset(TPacket&) {
    if (Visible()) ProcessorClose();
    if (FView) FView->ScrollBarClear();
    FData.DataReset();
}
