/*
 * Runs the two ranking events with one window, which shows rankings on tabs 0 and 1 and score
 * rewards on tab 2. The derived classes supply the icon, the packet bases, the title, the event
 * data and the way the rankings are read. AskServer requests what the open tab needs, the replies
 * are stored in the event, and UpdateUI draws from there. FRows serves both kinds of tab, so its
 * row looks are set before each filling. Taking a reward marks it in the stored list without
 * loading the list again.
 */
#include "Processors/Game/Lobby/Events/RankEvents/TProcessorRankEvent.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/TBaseBox.h"
#include "Logics/Inventories/TInventories.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_RANKEVENT.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_RANKEVENT;

namespace {
constexpr quint32 RESOURCESID_Swf_RankEvent = 0x070000AA;
constexpr double HEIGHT_List = 330;
constexpr qint32 CAPACITY_Equips = 12;
constexpr Text PARTS_Tips[] = {u"MC_Pop0", u"MC_Pop1", u"BTN_Help"};
constexpr Text ROW_Player = u"MC_RankEventRow", ROW_Score = u"MC_RankEventScore";

// Puts into words what a reward gives back, one line for each condition. Numbers that are 0 are
// left out, so a reward without conditions gives an empty text and its row gets no hint.
QString About(const TEventRankReward& reward) {
    QStringList lines;
    if (reward.NeedSpend) lines += FORMAT_NeedsSpend.Arg(reward.NeedSpend);
    if (reward.BackRate) lines += FORMAT_BackRate.Arg(reward.BackRate);
    // Rates and thresholds belong together by index, and the shorter list sets the end: three
    // rates with two thresholds give two lines.
    for (qsizetype i = 0; i < std::min(reward.ReturnRate.size(), reward.NeedGold.size()); ++i)
        lines += FORMAT_BackFrom.Arg(reward.ReturnRate[i], reward.NeedGold[i]);
    return lines.join(u'\n');
}
} // namespace

void TProcessorRankEvent::Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 icon, quint32 requests,
                                    quint32 replies, const QString& title) {
    // Stored before the base class is constructed, so that the packet numbers are already right
    // for whatever it sets going.
    FRequests = requests;
    FReplies = replies;
    FTitle = title;
    TProcessorEventWindow::Construct(parent, parameters, icon);
    SetLooks(RESOURCESID_Swf_RankEvent, u"MC_RankEvent"_s);
}

// Each packet number is the event's base plus an offset, so REPLY_Score is FReplies + 4.
// REPLY_GetReward is not registered here, because Get hands it to FQuestions along with the
// request.
void TProcessorRankEvent::RegisterPackets() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorRankEvent;
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(FReplies + REPLY_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_LoadReward>(FReplies + REPLY_Rewards, this);
    FPacketRoutines.Register<&T::PacketPerform_Open>(FReplies + REPLY_Open, this);
    FPacketRoutines.Register<&T::PacketPerform_ChangeStatus>(FReplies + REPLY_Score, this);
}

void TProcessorRankEvent::SkinDispatch(const Skin& skin) {
    using T = TProcessorRankEvent;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < 3; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    // With a single ranking, tab 1 is hidden and the rewards tab moves into its place. It keeps
    // index 2, which is what OnRewards looks for.
    if (Rankings().size() < 2) {
        FTab->SetTabHideByIndex(1);
        FTab->GetTabByIndex(2)->SetX(FTab->GetTabByIndex(1)->X());
    }
    // Shows at once what is already known, then asks for fresh data, whose reply draws again. Both
    // lists go back to the top, since a place in the old list means nothing in the new one.
    FTab->OnSwitch = [this](qint32) {
        FRows->ToTop();
        FRankRewards->ToTop();
        UpdateUI();
        AskServer();
    };
    skin.Text(u"TF_Title"_s)->SetText(FTitle);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_Time"_s, FTime);
    skin.Part(u"MC_Standing"_s, FStanding);
    skin.Part(u"MC_Return"_s, FReturn);
    for (int i = 0; i < COUNT_Tips; ++i) {
        // Follows the order of PARTS_Tips, which has to match the texts that Tip returns for the
        // same index.
        skin.Part(u"MC_Standing/"_s + PARTS_Tips[i], FTips[i]);
        FTips[i]->On<&T::TipOnOver>(Pointer::Move, this);
        FTips[i]->On<&T::ProcessorOnHideHtmlText>(Pointer::Out, this);
    }
    skin.Part(u"MC_Equips"_s, FEquips);
    FEquips->SetVisible(false);
    FEquipItems = MakeShowItems(skin.Clip(u"MC_Equips/MC_ShowItems"_s), CAPACITY_Equips);
    skin.Button<&T::ButtonOnCloseEquips>(u"MC_Equips/Btn_Close"_s);
    FRows = Create<TUIList>(this, skin.Clip(u"mc_list"_s), ROW_Player, HEIGHT_List);
    FRankRewards = Create<TUIList>(this, skin.Clip(u"MC_Standing/mc_rewards"_s), u"MC_RankEventReward"_s, HEIGHT_List);
    for (const auto& list : {FRows, FRankRewards}) {
        list->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
        list->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    }
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
}

const QString& TProcessorRankEvent::Tip(int index) const {
    return index == 0 ? Event().Desc5 : index == 1 ? Event().Desc6 : Event().Desc7;
}

void TProcessorRankEvent::TipOnOver(const ::Event& event) {
    // All tips share this handler, so the one under the pointer is found by comparing it with the
    // event's target.
    for (int i = 0; i < COUNT_Tips; ++i)
        if (FTips[i].Get() == event.CurrentTarget) ProcessorOnShowHtmlText(Tip(i));
}

void TProcessorRankEvent::MountPerform(ByteBuffer& arguments) {
    TProcessorEventWindow::MountPerform(arguments);
    // A list of items left open the last time must not greet the player again.
    FEquips->SetVisible(false);
}

void TProcessorRankEvent::AskServer() {
    // The info request also carries NeedConfig as a number: 1 after an opening has set it, and 0
    // once TProcessorConsumeRank has read the configuration.
    if (OnRewards()) SNetworkCore->PacketSend(FRequests + REQUEST_Rewards);
    else SNetworkCore->PacketSend(FRequests + REQUEST_Info, qint32(Event().NeedConfig));
}

void TProcessorRankEvent::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (!FClip || !Visible()) return;
    FTime->SetText(TGameUtil::fomatTime(double(qint64(Event().PayEndTime) - STimingCore->GetServerTick())));
}

void TProcessorRankEvent::UpdateUI() {
    if (!FClip) return;
    FDesc->SetMarkedUpText(Event().ActivityDesc);
    // A tip without a text is hidden, so there is nothing to hover over.
    for (int i = 0; i < COUNT_Tips; ++i) FTips[i]->SetVisible(!Tip(i).isEmpty());
    // The index is held to the last ranking: tab 1 with one ranking gives min(1, 0) = 0. Rankings
    // must therefore never be empty.
    if (OnRewards()) ShowRewards();
    else ShowRanking(*Rankings()[std::min<qsizetype>(FTab->TabIndex(), Rankings().size() - 1)]);
}

// What a number tells of himself, if there is anything to tell.
void TProcessorRankEvent::ShowOwn(const QString& part, qint64 number, const QString& unit) {
    // Zero stands for nothing to tell and gives a dash without the unit, while 3 with "º" gives
    // "3º".
    Skin(FClip, this).Text(part)->SetText(number ? QString::number(number) + unit : u"–"_s);
}

void TProcessorRankEvent::ShowRanking(const TEventRanking& ranking) {
    FStanding->SetVisible(true);
    ShowOwn(u"MC_Standing/TF_Place"_s, ranking.PerRank, u"º"_s);
    ShowOwn(u"TF_Score"_s, ranking.PerScore);
    ShowOwn(u"MC_Standing/TF_Missing"_s, ranking.DiffScore);
    // Either number is enough to show the part; the other then appears as a dash.
    FReturn->SetVisible(ranking.CurReturn || ranking.NextReturn);
    ShowOwn(u"MC_Return/TF_Now"_s, ranking.CurReturn, u"%"_s);
    ShowOwn(u"MC_Return/TF_Next"_s, ranking.NextReturn, u"%"_s);
    ShowOwn(u"MC_Return/TF_Missing"_s, ranking.DiffGold);
    // ShowRewards uses the same list with other rows, so the looks have to be set back before
    // filling it.
    FRows->SetLooks(ROW_Player);
    FRows->Show(ranking.RankInfoList, [](const TUIList::Row& row, qsizetype, const TEventRankInfo& player) {
        row.Show(u"TF_Rank"_s, player.Rank);
        row.Show(u"TF_Name"_s, player.Name);
        row.Show(u"TF_Score"_s, player.Score);
    });
    FRankRewards->Show(ranking.RankRewardList,
                       [this](const TUIList::Row& row, qsizetype, const TEventRankReward& reward) {
                           // Equal limits make a single place: 1 to 1 reads as one place, 4 to 10
                           // as a range.
                           row.Show(u"TF_Rank"_s, reward.MinLimit == reward.MaxLimit
                                                      ? FORMAT_Place.Arg(reward.MinLimit)
                                                      : FORMAT_Places.Arg(reward.MinLimit, reward.MaxLimit));
                           row.Items(u"MC_ShowItems"_s, TEventItem::Made(reward.Items));
                           row.Show(u"TF_Back"_s, reward.BackRate ? FORMAT_BackRate.Arg(reward.BackRate) : QString());
                           if (const QString about = About(reward); !about.isEmpty())
                               Overlayers().HintOn(row.Clip(u"MC_Tip"_s), about);
                           // The reward is captured by value, since the click comes long after the
                           // reference given to this row function has ended.
                           row.Button(u"Btn_Show"_s, true, [=, this] { Preview(reward); });
                           // A negative kind has nothing to preview.
                           row.SetVisible(u"Btn_Show"_s, reward.Kind >= 0);
                       });
}

// Heroes, pets and titles get a preview over the parent, while equipment opens the item list
// inside this window. Other kinds do nothing, even though their button is shown.
void TProcessorRankEvent::Preview(const TEventRankReward& reward) {
    switch (reward.Kind) {
    case TBaseBox::TYPE_IS_HERO:
        return FPreviews.ShowHero(Parent(), reward.Shown);
    case TBaseBox::TYPE_IS_PET:
        return FPreviews.ShowPet(Parent(), reward.Shown);
    case TBaseBox::TYPE_IS_TITLE:
        return FPreviews.ShowTitle(Parent(), reward.Shown);
    case TBaseBox::TYPE_IS_EQUIP:
        FEquipItems->UpdateUI(TEventItem::Made(reward.Items));
        FEquips->SetVisible(true);
    }
}

// The standing and the return belong to a ranking and are hidden here; ShowRanking brings them
// back.
void TProcessorRankEvent::ShowRewards() {
    FStanding->SetVisible(false);
    FReturn->SetVisible(false);
    ShowOwn(u"TF_Score"_s, Event().Rewards.PerScore);
    FRows->SetLooks(ROW_Score);
    FRows->Show(Event().Rewards.PerRewardList, [this](const TUIList::Row& row, qsizetype, const TPerReward& reward) {
        row.Show(u"TF_Score"_s, FORMAT_Points.Arg(reward.Score));
        row.Items(u"MC_ShowItems"_s, TEventItem::Made(reward.Items));
        // The button works only while CanGet allows it, and its label tells a reward already taken
        // from one still to come.
        row.Button(
            u"Btn_Get"_s, reward.CanGet(), [=, this] { Get(reward.Identify); },
            reward.Status == TPerReward::STATUS_Taken ? STRING_Taken : STRING_Get);
    });
}

void TProcessorRankEvent::Get(qint32 identify) {
    // The exchange is put together at the time of asking, because both numbers depend on which
    // event this is. The list changes only in Taken, once the answer is there.
    FQuestions.Ask(Exchange<qint32>{FRequests + REQUEST_GetReward, FReplies + REPLY_GetReward}, identify,
                   [=, this] { Taken(identify); });
}

// Keeps the effect on the event's icon in step with the score and the rewards, then redraws.
// Whatever changes either of them has to end up here.
void TProcessorRankEvent::CheckAwardStatus() {
    ProcessorCheckEffect(Event().CheckAwardStatus(Event().Rewards.PerScore));
    UpdateUI();
}

void TProcessorRankEvent::PacketPerform_LoadInfo(TPacket& packet) {
    if (!Succeeded(packet)) return;
    ReadRankings(packet.Data());
    UpdateUI();
}

void TProcessorRankEvent::PacketPerform_LoadReward(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The whole list is replaced, so references into the old one must not be kept across packets.
    Event().Rewards = packet.Read<TPerRewards>();
    CheckAwardStatus();
}

void TProcessorRankEvent::Taken(qint32 identify) {
    auto& rewards = Event().Rewards.PerRewardList;
    // Searched by id and not by a remembered position, because the list may have been loaded anew
    // since the question. If the id is gone, no message appears, but the status is still checked.
    const auto taken = std::ranges::find(rewards, identify, &TPerReward::Identify);
    if (taken != rewards.end()) {
        taken->Status = TPerReward::STATUS_Taken;
        EffectGenerateText(FORMAT_GET_SUCCESSED + TEventItem::Names(taken->Items));
    }
    CheckAwardStatus();
}

void TProcessorRankEvent::PacketPerform_Open(TPacket& packet) {
    Event().NeedConfig = true; // another event, other rewards
    // The empty list also tells PacketPerform_ChangeStatus that the new rewards are not known yet.
    Event().Rewards = {};
    PacketPerform_OpenActivity(packet);
}

// Before the rewards are known, there may be one for him.
void TProcessorRankEvent::PacketPerform_ChangeStatus(TPacket& packet) {
    Event().Rewards.PerScore = packet.Read<quint32>();
    if (Event().Rewards.PerRewardList.isEmpty()) ProcessorCheckEffect(true);
    else CheckAwardStatus();
}

void TProcessorRechargeRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorRankEvent::Construct(parent, parameters, TYPE_NewActiveList_RechargeRank, PACKETID_CS_RechargeRank_Base,
                                   PACKETID_SC_RechargeRank_Base, STRING_Recharge);
}
void TProcessorRechargeRank::PacketRegisterRoutines() { RegisterPackets(); }
TRechargeRank& TProcessorRechargeRank::Event() const { return *SLogicsCore->RechargeRank(); }

void TProcessorConsumeRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorRankEvent::Construct(parent, parameters, TYPE_NewActiveList_ConsumeRank, PACKETID_CS_ConsumeRank_Base,
                                   PACKETID_SC_ConsumeRank_Base, STRING_Consume);
}
void TProcessorConsumeRank::PacketRegisterRoutines() { RegisterPackets(); }
TConsumeRank& TProcessorConsumeRank::Event() const { return *SLogicsCore->ConsumeRank(); }
// The reply has a part that is always read, then a flag, and the configuration only if the flag is
// set. Without it NeedConfig stays as it is, so a configuration still needed is asked for again
// with the next request.
void TProcessorConsumeRank::ReadRankings(ByteBuffer& from) {
    ReadFields(from, Event());
    if (!from.Read<bool>()) return;
    ReadFields(from, TConsumeRankConfig{&Event()});
    // Cleared only after the configuration has been read, so that later requests leave it out.
    Event().NeedConfig = false;
}
