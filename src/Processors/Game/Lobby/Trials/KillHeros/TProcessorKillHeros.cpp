/*
 * Keeps the player's state in the daily trial and carries him through fights, resets and sweeps.
 * FKillHeroInfo comes whole from Enter() or a notification and is then amended in place after a
 * victory, reset or sweep, with the window redrawn from it. A mount before FIsInit is set only
 * asks the server for the state; later ones show it. BattleBegins() sets FIsInBattle, which
 * Unmount() reads. A sweep runs through Sweep(), Swept() and, when the countdown ends,
 * CountdownEnded().
 */
#include "Processors/Game/Lobby/Trials/KillHeros/TProcessorKillHeros.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BACKPACK.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_KILLHEROS.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 RESOURCESID_KillHero = 0x07000000 + CONST_MODULES::MODULE_KillHeros;
constexpr qint32 TIME_COOLDOWN_KillHeros = 230;
constexpr quint32 GUIDE_Shown = 1201, GUIDE_Closed = 1202;

bool IsGrownFor(Ptr<TRaidersDailyConfig> stage) {
    return stage && stage->Level <= qint32(SLogicsCore->Character()->GetMainLevel());
}
} // namespace

void TProcessorKillHeros::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_KillHeros);
    SetLooks(RESOURCESID_KillHero, u"MC_KillHeros"_s);
    EntersEachDay = true;
    SLobbyNews->Scene.Hear(this, [this](quint32 packet) { // the player stands before the enemies of a stage
        const auto lobby = Feature<TProcessorLobby>();
        // Without the check on the active window, any such packet would mark this one as in battle
        // and close it.
        if (packet == PACKETID_SC_Enter_Hurdle && lobby && lobby->ActiveWindow() == this) BattleBegins();
    });
}

void TProcessorKillHeros::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register(PACKETID_SC_LOBBY_KillHeros_Notify, [this](TPacket& packet) {
        FKillHeroInfo = packet.Read<TKillHero>();
        if (FIsInit) Updata();
    });
    FPacketRoutines.Register(PACKETID_SC_LOBBY_KillHeros_BestFirstNotify, [this](TPacket& packet) {
        const auto first = packet.Read<TKillHeroFirst>();
        // The record is amended even before the skin is there; only the drawing needs FClip, as
        // the window is made in SkinDispatch().
        if (auto* stage = FKillHeroInfo.GetSingleKillHeroById(first.Stage)) stage->First = first.First;
        if (FClip) FProcessorWindowKillHeros->Show(FKillHeroInfo);
    });
}

void TProcessorKillHeros::SkinDispatch(const Skin& skin) {
    using T = TProcessorKillHeros;
    FProcessorWindowKillHeros = Create<TProcessorWindowKillHeros>(this, FClip.Get());
    FProcessorWindowKillHeros->OnFight = Bind<&T::Fight>(this);
    FProcessorWindowKillHeros->OnReset = Bind<&T::Reset>(this);
    FProcessorWindowKillHeros->OnSweep = Bind<&T::Sweep>(this);
    FProcessorWindowKillHeros->OnClose = Bind<&T::ProcessorClose>(this);
    FProcessorWindowKillHeros->Cards().OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FProcessorWindowKillHeros->Cards().OnItemOut = [this] { UIComponentsHintOnOut(); };
    FProcessorWindowKillHeros->SetVisible(false);
    FCountdown = Create<TProcessorWindowCountdown>(this, skin.Clip(u"MC_Countdown"_s), TIME_COOLDOWN_KillHeros);
    FUIWindowNotify = Create<TUIWindowInformation>(this);
    TUtilityUIWindow::SetupWindowInformation(FUIWindowNotify);
    FUIWindowNotify->Centre();
    FUIWindowNotify->SetVisible(false);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_KillHeros);
}

void TProcessorKillHeros::Enter(ByteBuffer& reply) { FKillHeroInfo = ReadRecord<TKillHero>(reply); }

void TProcessorKillHeros::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FIsInBattle = false;
    // Without the state there is nothing to show yet, so this mount ends with the request.
    if (!FIsInit) return SNetworkCore->PacketSend(PACKETID_CS_Enter_KillHeros);
    // Comes before Show(), so that the window opens at the stage which a level gained since has
    // unlocked.
    LevelUpUpdateKillHero();
    FProcessorWindowKillHeros->Show(FKillHeroInfo);
    FProcessorWindowKillHeros->SetVisible(true);
    TutorialNextStep(GUIDE_Shown);
}

// Its pictures stay for the next time, unless there is a battle to make room for.
void TProcessorKillHeros::Unmount() {
    // The base class has to see the ID 0 during its own Unmount(); afterwards the real one is put
    // back for the next mount.
    if (!FIsInBattle) SetUIModuleID(0);
    TProcessorLobbyWindows::Unmount();
    SetUIModuleID(CONST_MODULES::MODULE_KillHeros);
    if (FProcessorWindowKillHeros) FProcessorWindowKillHeros->SetVisible(false);
    if (FUIWindowNotify) FUIWindowNotify->SetVisible(false);
    TutorialNextStep(GUIDE_Closed);
}

void TProcessorKillHeros::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (FCountdown) FCountdown->Update();
}

void TProcessorKillHeros::Updata() {
    if (FClip) FProcessorWindowKillHeros->Updata();
}

// --- The chain

// Where it stopped because the player was too weak, it goes on once he has grown.
void TProcessorKillHeros::LevelUpUpdateKillHero() {
    const auto* current = FKillHeroInfo.GetSingleKillHeroById(FKillHeroInfo.CurHeroId);
    const auto row = FindRow<TRaidersDailyConfig>(FKillHeroInfo.CurHeroId);
    // Only a passed stage can lead on, so one that is still to be won stays current.
    if (!current || !current->IsPassed || !row) return;
    // One step at a time: with stage 4 passed and current, and 5 needing level 30, a player of
    // level 30 moves to 5 and one of level 29 stays.
    if (IsGrownFor(FindRow<TRaidersDailyConfig>(row->NextHard))) FKillHeroInfo.CurHeroId = row->NextHard;
}

void TProcessorKillHeros::BattleBack(const TBattleResult& result) {
    if (result.Won) UpdateKillHero(quint32(result.Identifier));
}

void TProcessorKillHeros::UpdateKillHero(quint32 id) {
    auto* stage = FKillHeroInfo.GetSingleKillHeroById(id);
    const auto row = FindRow<TRaidersDailyConfig>(id);
    // The comparison relies on IDs rising along the chain: with 5 current, a victory in 6 is
    // ignored.
    if (!stage || !row || id > FKillHeroInfo.CurHeroId) return;
    ++stage->EnterCount;
    stage->IsPassed = true;
    // The last stage has no next one, so CurHeroId stays.
    if (qint32(row->NextHard) <= 0) return Updata();
    const auto* next = FKillHeroInfo.GetSingleKillHeroById(row->NextHard);
    const bool known = next && next->IsPassed;
    // After a victory in 5, with 6 not yet passed and the player grown for it, 6 becomes current.
    // Winning 3 again when 4 is passed leaves CurHeroId alone and merely shows 4. If he is too
    // weak, the current stage remains, and LevelUpUpdateKillHero() moves on later.
    if (!known && IsGrownFor(FindRow<TRaidersDailyConfig>(row->NextHard))) FKillHeroInfo.CurHeroId = row->NextHard;
    if (FClip) FProcessorWindowKillHeros->Show(FKillHeroInfo, known ? row->NextHard : FKillHeroInfo.CurHeroId);
}

// --- What the player does

void TProcessorKillHeros::Fight(quint32 stage) {
    // Nothing closes here; that happens when the answer reaches the listener set in Construct().
    SNetworkCore->PacketSendOnce(PACKETID_CS_Enter_Hurdle,
                                 TEnterHurdleRequest{CONST_BATTLE::BattleType_KillHero, stage});
}

void TProcessorKillHeros::BattleBegins() {
    // Set before closing, because Unmount() reads it.
    FIsInBattle = true;
    ProcessorClose();
}

void TProcessorKillHeros::Reset(quint32 stage) {
    // Only stages already entered are paid for, and 0 stands for all of them. With three entered
    // and a price of 20 each, resetting all costs 60.
    const auto fought = std::ranges::count_if(FKillHeroInfo.Stages, [=](const TSingleKillHero& each) {
        return each.EnterCount > 0 && (stage == 0 || each.Id == stage);
    });
    const qint32 price = ConfigValueOrNone(CONST_CONFIGVALUE::KILL_RESET_GOLD).ToInt() * qint32(fought);
    const quint32 question = stage == 0 ? CONST_SYSTEMLANGUAGE::ConsumerConfirm_KillHero_Reset_All
                                        : CONST_SYSTEMLANGUAGE::ConsumerConfirm_KillHero_Reset;
    const QString text = TUtilityString::Format(question, price);
    Pay({.Cost = price, .Text = text}, [this, stage] {
        FQuestions.Once(KillHeros::Reset, stage, [this](const TKillHeroStages& reset) {
            // The server names the stages it has reset, and only these are opened again. However
            // many they are, one reset is used up; the test below keeps the unsigned count from
            // wrapping below 0.
            for (const quint32 id : reset.Stages)
                if (auto* each = FKillHeroInfo.GetSingleKillHeroById(id)) each->EnterCount = 0;
            if (FKillHeroInfo.ResetsLeft > 0) --FKillHeroInfo.ResetsLeft;
            Updata();
        });
    });
}

void TProcessorKillHeros::Sweep() {
    FQuestions.Once(KillHeros::Sweep, {}, [this](const TKillHeroSwept& swept) { Swept(swept); });
}

// What they have brought is told when the countdown has run out.
void TProcessorKillHeros::Swept(const TKillHeroSwept& swept) {
    // Both lists outlive this call, as CountdownEnded() uses them, so what the last sweep left has
    // to go first.
    FSweptStages.clear();
    FRewards.clear();
    QList<TRewardPacket> rewards;
    for (const auto& stage : swept.Stages) {
        FSweptStages += stage.Id;
        rewards += stage.Rewards;
    }
    for (const TRewardPacket& reward : MergedRewards(rewards))
        FRewards +=
            TUtilityString::Format(STRING_BACKPACK::STRING_CaoA,
                                   STRING_COMMON::GetItemNameByType(reward.Type, qint32(reward.ID)), reward.Count);
    FProcessorWindowKillHeros->SetSweeping(true);
    FCountdown->StartCountdown(SECONDS_Sweep, STRING_KILLHEROS::STRING_Sweeping, [this] { CountdownEnded(); });
}

void TProcessorKillHeros::CountdownEnded() {
    // One entry closes a stage, so the count is set to 1 and not raised; a later Reset() charges
    // for these stages too.
    for (const quint32 id : FSweptStages)
        if (auto* stage = FKillHeroInfo.GetSingleKillHeroById(id)) stage->EnterCount = 1;
    FProcessorWindowKillHeros->SetSweeping(false);
    FRewards.prepend(STRING_BACKPACK::STRING_Cao);
    FUIWindowNotify->SetText(FRewards);
    FUIWindowNotify->SetVisible(true);
}
