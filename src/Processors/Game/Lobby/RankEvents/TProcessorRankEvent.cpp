/*
 * Runs the window shared by two ranking events, which differ in their packet bases, title and
 * data. The tabs show either a ranking with the prizes for its places or the rewards for the
 * player's own score. Switching a tab draws what is already stored and then asks the server for
 * fresh data. Replies write into the object returned by Event() and then call UpdateUI, so the
 * window itself keeps hardly any state. The subclasses supply Event() and their constants, and the
 * consume event reads a second ranking as well.
 */
#include "Processors/Game/Lobby/RankEvents/TProcessorRankEvent.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_RANKEVENT.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_RANKEVENT;

namespace {
constexpr quint32 RESOURCESID_Swf_RankEvent = 0x070000AA;
constexpr double HEIGHT_List = 330;
constexpr Text ROW_Player = u"MC_RankEventRow", ROW_Score = u"MC_RankEventScore";
} // namespace

void TProcessorRankEvent::Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 icon, quint32 requests,
                                    quint32 replies, const QString& title) {
    // RegisterPackets and SkinDispatch rely on these values, so they are set before the base class
    // takes over.
    FRequests = requests;
    FReplies = replies;
    FTitle = title;
    TProcessorEventWindow::Construct(parent, parameters, icon);
    SetLooks(RESOURCESID_Swf_RankEvent, u"MC_RankEvent"_s);
}

// Called from the PacketRegisterRoutines of the subclasses. The base version is named in full,
// because a plain virtual call would lead back here without end. Each packet id is the event's
// reply base plus an offset, so both events must number their replies alike.
void TProcessorRankEvent::RegisterPackets() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorRankEvent;
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(FReplies + REPLY_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_LoadReward>(FReplies + REPLY_Rewards, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(FReplies + REPLY_Open, this);
    FPacketRoutines.Register<&T::PacketPerform_GetReward>(FReplies + REPLY_GetReward, this);
    FPacketRoutines.Register<&T::PacketPerform_ChangeStatus>(FReplies + REPLY_Score, this);
}

void TProcessorRankEvent::SkinDispatch(const Skin& skin) {
    using T = TProcessorRankEvent;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < 3; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    // An event with a single ranking has nothing for the middle tab.
    if (Rankings().size() < 2) FTab->SetTabHideByIndex(1);
    // Both lists scroll back to the top, as they are reused for every tab. UpdateUI comes before
    // Load so that stored data fills the window until the reply arrives.
    FTab->OnSwitch = [this](qint32) {
        FRows->ToTop();
        FRankRewards->ToTop();
        UpdateUI();
        Load();
    };
    skin.Text(u"TF_Title"_s)->SetText(FTitle);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_Time"_s, FTime);
    skin.Text(u"TF_Own"_s, FOwn);
    FRows = Create<TUIList>(this, skin.Clip(u"mc_list"_s), ROW_Player, HEIGHT_List);
    FRankRewards = Create<TUIList>(this, skin.Clip(u"mc_rewards"_s), u"MC_RankEventReward"_s, HEIGHT_List);
    for (const auto& list : {FRows, FRankRewards}) {
        list->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
        list->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    }
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorRankEvent::Load() {
    if (OnRewards()) SNetworkCore->PacketSend(FRequests + REQUEST_Rewards);
    else SNetworkCore->PacketSend(FRequests + REQUEST_Info, 1); // with the rewards
}

// Writes the remaining time again on each run, measured against the server tick. It does nothing
// until there is a clip, because FTime comes from the skin.
void TProcessorRankEvent::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (!FClip || !Visible()) return;
    FTime->SetText(TGameUtil::fomatTime(double(qint64(Event().PayEndTime) - STimingCore->GetServerTick())));
}

// Does nothing before the skin is there, so packet routines may call it at any time.
void TProcessorRankEvent::UpdateUI() {
    if (!FClip) return;
    FDesc->SetText(Event().ActivityDesc);
    if (OnRewards()) ShowRewards();
    else ShowRanking(*Rankings()[std::min<qsizetype>(FTab->TabIndex(), Rankings().size() - 1)]);
}

void TProcessorRankEvent::ShowRanking(const TEventRanking& ranking) {
    FOwn->SetText(FORMAT_Own.Arg(ranking.PerRank, ranking.PerScore, ranking.DiffScore));
    // FRows also serves the score rewards with another row clip, so the looks are set before each
    // filling.
    FRows->SetLooks(ROW_Player);
    FRows->Show(ranking.RankInfoList, [](const TUIList::Row& row, qsizetype, const TEventRankInfo& player) {
        row.Show(u"TF_Rank"_s, player.Rank);
        row.Show(u"TF_Name"_s, player.Name);
        row.Show(u"TF_Score"_s, player.Score);
    });
    FRankRewards->Show(ranking.RankRewardList, [](const TUIList::Row& row, qsizetype, const TEventRankReward& reward) {
        // Limits 1 and 1 give the text for a single place, 4 and 10 the text for a range.
        row.Show(u"TF_Rank"_s, reward.MinLimit == reward.MaxLimit ? FORMAT_Place.Arg(reward.MinLimit)
                                                                  : FORMAT_Places.Arg(reward.MinLimit, reward.MaxLimit));
        row.Items(u"MC_ShowItems"_s, RowItems::Make({reward.Item}, {reward.Quantity}));
    });
}

void TProcessorRankEvent::ShowRewards() {
    FOwn->SetText(FORMAT_Score.Arg(Event().Rewards.PerScore));
    // Prizes for places don't belong on this tab, so an empty list clears those left from a
    // ranking.
    FRankRewards->Show(QList<TEventRankReward>(), [](const TUIList::Row&, qsizetype, const auto&) {});
    FRows->SetLooks(ROW_Score);
    FRows->Show(Event().Rewards.PerRewardList, [this](const TUIList::Row& row, qsizetype, const TPerReward& reward) {
        row.Show(u"TF_Score"_s, FORMAT_Needs.Arg(reward.Score));
        QList<quint32> items, quantities;
        for (const auto& item : reward.Items) {
            items += item.Item;
            quantities += item.Quantity;
        }
        row.Items(u"MC_ShowItems"_s, RowItems::Make(items, quantities));
        // The callback holds its own copy of the reward, so it doesn't depend on a list that a
        // later packet replaces. The condition holds for STATUS_CanGet alone.
        row.Button(u"Btn_Get"_s, reward.Status == TPerReward::STATUS_CanGet, [=, this] { Get(reward.Identify); });
    });
}

void TProcessorRankEvent::Get(qint32 identify) {
    // Remembered because PacketPerform_GetReward looks up the taken reward by this value, not by
    // one from the reply.
    FIdentify = identify;
    SNetworkCore->PacketSend(FRequests + REQUEST_GetReward, identify);
}

// Works out the effect from the present score and then redraws. The effect is set even when there
// is no skin, in which case UpdateUI returns at once.
void TProcessorRankEvent::CheckAwardStatus() {
    ProcessorCheckEffect(Event().CheckAwardStatus(Event().Rewards.PerScore));
    UpdateUI();
}

void TProcessorRankEvent::PacketPerform_LoadInfo(TPacket& packet) {
    if (!Succeeded(packet)) return;
    ReadRankings(packet);
    UpdateUI();
}

void TProcessorRankEvent::PacketPerform_LoadReward(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Event().Rewards = packet.Read<TPerRewards>();
    UpdateUI();
}

void TProcessorRankEvent::PacketPerform_GetReward(TPacket& packet) {
    if (!Succeeded(packet)) return;
    auto& rewards = Event().Rewards.PerRewardList;
    const auto taken = std::ranges::find(rewards, FIdentify, &TPerReward::Identify);
    if (taken != rewards.end()) {
        // The stored reward is marked as taken here, so its button changes with the redraw below
        // without asking for the whole list again.
        taken->Status = TPerReward::STATUS_Taken;
        QString text = FORMAT_GET_SUCCESSED;
        for (const auto& each : taken->Items) {
            // Items are made one at a time to pair each name with its quantity. One that yields no
            // inventory is left out of the text, as there would be no entry 0 to take the name
            // from.
            const TInventories made = RowItems::Make({each.Item}, {each.Quantity});
            if (made.Count()) text += FORMAT_Got.Arg(made.GetInventoryByIndex(0)->Name, each.Quantity);
        }
        EffectGenerateText(text);
    }
    CheckAwardStatus();
}

// Before the rewards are known, there may be one for him.
void TProcessorRankEvent::PacketPerform_ChangeStatus(TPacket& packet) {
    // The packet carries only the new score; the reward list stays as it was last loaded.
    Event().Rewards.PerScore = packet.Read<quint32>();
    if (Event().Rewards.PerRewardList.isEmpty()) ProcessorCheckEffect(true);
    else CheckAwardStatus();
}

void TProcessorRechargeRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorRankEvent::Construct(parent, parameters, TYPE_NewActiveList_RechargeRank, PACKETID_CS_RechargeRank_Base,
                                   PACKETID_SC_RechargeRank_Base, STRING_Recharge);
}
void TProcessorRechargeRank::PacketRegisterRoutines() { RegisterPackets(); }
// Returns the object held by SLogicsCore itself, so what the packet routines write lands in the
// shared data.
TRechargeRank& TProcessorRechargeRank::Event() const { return *SLogicsCore->RechargeRank(); }

void TProcessorConsumeRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorRankEvent::Construct(parent, parameters, TYPE_NewActiveList_ConsumeRank, PACKETID_CS_ConsumeRank_Base,
                                   PACKETID_SC_ConsumeRank_Base, STRING_Consume);
}
void TProcessorConsumeRank::PacketRegisterRoutines() { RegisterPackets(); }
TConsumeRank& TProcessorConsumeRank::Event() const { return *SLogicsCore->ConsumeRank(); }
// The second ranking follows the base's data in the packet, so the base must read first.
void TProcessorConsumeRank::ReadRankings(TPacket& packet) {
    TProcessorRankEvent::ReadRankings(packet);
    Event().Ranking2 = packet.Read<TEventRanking>();
}
