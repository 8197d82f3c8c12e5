/*
 * Runs two windows, the Christmas event with its presents and ranking, and Santa Claus with a
 * single gift. Each asks the server for its state in AskServer(), takes the answer in a packet
 * routine and draws it with UpdateUI(). The Christmas window keeps its state in the shared model,
 * so it can be read outside the window; Santa Claus keeps his in the window's own fields.
 * Presents, ranking and gift are asked for through FQuestions, whose handlers then change that
 * state and the display.
 */
#include "Processors/Game/Lobby/Events/FeastEvents/TProcessorChristmasDay.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/Exercise/TBaseActivity.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/FeastEvents/FeastPackets.h"
#include "Processors/Game/Lobby/Shops/Shop/TProcessorWindowShop.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_FEASTEVENTS.h"
#include "Utilities/Rewards.h"

using namespace CONST_NETWORK;
using namespace STRING_FEASTEVENTS;

namespace {
constexpr quint32 RESOURCE_Christmas = 0xF5000000, RESOURCE_SantaClaus = 0x95000000;
constexpr double HEIGHT_Ranking = 250;
constexpr quint32 COLOR_Glow = 0xF2C94D;

// Finds the reward for a place, with both limits included: with rewards for 1 to 1 and 2 to 5,
// place 3 gets the second and place 6 gets nullptr. If ranges overlap, the first in the list
// counts. The result points into the list passed in, so it must not outlive that list or a change
// to it.
const TEventRankReward* RewardOf(const QList<TEventRankReward>& rewards, quint32 place) {
    const auto reward = std::ranges::find_if(
        rewards, [place](const auto& each) { return place >= each.MinLimit && place <= each.MaxLimit; });
    return reward == rewards.end() ? nullptr : &*reward;
}
} // namespace

void TProcessorChristmasDay::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCE_Christmas, u"MC_ChristmasDay"_s);
}

TChristmasDay& TProcessorChristmasDay::Event() { return *SLogicsCore->ChristmasDay(); }

void TProcessorChristmasDay::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorChristmasDay;
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(PACKETID_SC_ChristmasDay_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActive>(PACKETID_SC_ChristmasDay_OpenActiveRet, this);
}

void TProcessorChristmasDay::SkinDispatch(const Skin& skin) {
    using T = TProcessorChristmasDay;
    skin.Button<&T::ButtonOnSock>(u"MC_Sock"_s, FSock);
    skin.Button<&T::ButtonOnBox>(u"MC_Box"_s, FBox);
    FSockGlow.SetParameters(FSock.Get(), COLOR_Glow, 1);
    FBoxGlow.SetParameters(FBox.Get(), COLOR_Glow, 1);
    skin.Text(u"TF_Date"_s, FDate);
    skin.Text(u"TF_Point"_s, FPoint);
    skin.Text(u"TF_BoxCount"_s, FBoxCount);
    skin.Text(u"TF_socks"_s, FSocks);
    skin.Text(u"TF_chongzhi"_s, FRecharge);
    skin.Text(u"TF_consume"_s, FConsume);
    skin.Text(u"TF_desc"_s, FDesc);
    skin.Button<&T::ButtonOnRank>(u"Btn_rank"_s);
    skin.Button<&T::ButtonOnDesc>(u"BTN_Desc"_s);
    skin.Button<&T::ButtonOnShop>(u"BTN_Mail"_s);
    skin.Button<&T::ButtonOnSanta>(u"BTN_Santa"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    skin.Part(u"MC_Rank"_s, FRank);
    FRank->SetVisible(false);
    skin.Text(u"MC_Rank/TF_Own"_s, FOwn);
    FRows = Create<TUIList>(this, skin.Clip(u"MC_Rank/mc_list"_s), u"MC_ChristmasRank"_s, HEIGHT_Ranking);
    FRows->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FRows->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::ButtonOnCloseRank>(u"MC_Rank/Btn_Close"_s);
}

void TProcessorChristmasDay::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The skin hides the ranking once when it is built; this hides it again each time the window
    // is mounted, in case it was left open.
    FRank->SetVisible(false);
}

// The answer comes to PacketPerform_LoadInfo(), which draws the window.
void TProcessorChristmasDay::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_ChristmasDay_LoadInfoReq); }

void TProcessorChristmasDay::UpdateUI() {
    // Also reached from packets, which may come while the window has no clip; the model keeps the
    // values until then.
    if (!FClip) return;
    const TChristmasDay& event = Event();
    // Puts a number into one of the server's description lines. Entry 0 is the text behind the
    // description button, and 1 to 3 are the lines filled in below; a missing entry gives an empty
    // string.
    const auto line = [&](int index, qint32 value) {
        return TUtilityString::Format(event.DescListNew.value(index), value);
    };
    // The end is not part of the event any more, so the moment before it is shown: an event that
    // ends at midnight has the day before as its last date.
    FDate->SetText(
        FORMAT_OnlyTime.Arg(TUtilityDate::AtServer(event.BeginTime), TUtilityDate::AtServer(event.EndTime - 1)));
    FRecharge->SetMarkedUpText(line(1, event.Recharge));
    FConsume->SetMarkedUpText(line(2, event.Consume));
    FDesc->SetMarkedUpText(line(3, event.UseSocks));
    FPoint->SetText(QString::number(event.Score));
    FBoxCount->SetText(QString::number(event.BoxNum));
    FSocks->SetText(QString::number(event.SocksNum));
}

void TProcessorChristmasDay::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (!FClip || !Visible()) return;
    // The glow follows the counts in the model on each pass, so it goes out by itself once the
    // last present is opened.
    FSockGlow.Show(Event().SocksNum > 0);
    FBoxGlow.Show(Event().BoxNum > 0);
}

void TProcessorChristmasDay::ButtonOnSock() { OpenPresent(ChristmasSock, FSock, Event().SocksNum); }
void TProcessorChristmasDay::ButtonOnBox() { OpenPresent(ChristmasBox, FBox, Event().BoxNum); }
void TProcessorChristmasDay::ButtonOnRank() {
    FQuestions.Ask(ChristmasRanking, {}, Bind<&TProcessorChristmasDay::ShowRanking>(this));
}
// The parser takes the markup out, and the dialog gets just the plain text.
void TProcessorChristmasDay::ButtonOnDesc() { DialogMsgGenerateText(Markup::Parse(Event().DescListNew.value(0)).Text); }
void TProcessorChristmasDay::ButtonOnShop() { Open<TProcessorWindowShop>(); }
void TProcessorChristmasDay::ButtonOnSanta() { Open<TProcessorSantaClaus>(); }

// Opens a sock or a box, whichever exchange is passed. "left" refers to the count in the shared
// model and is used again when the answer arrives, so it must not be given a local variable.
void TProcessorChristmasDay::OpenPresent(const Exchange<TNothing, quint32>& what, const TUIButton& button,
                                         qint32& left) {
    FQuestions
        .Ask(what, {},
             [this, &left](quint32 now) {
                 // The server's count replaces the old one instead of being worked out here by
                 // subtracting one.
                 left = qint32(now);
                 EffectGenerateText(STRING_BASEACTIVITY::FORMAT_GET);
                 UpdateUI();
                 AskServer(); // it has brought points, too
             })
        .Rests(button);
}

void TProcessorChristmasDay::ShowRanking(const TChristmasRanking& ranking) {
    // Stored before the rows are built, because they look up their rewards in the model.
    // PacketPerform_LoadInfo() keeps both lists when it loads the event anew.
    Event().Ranking = ranking.Ranking;
    Event().RankSpecialList = ranking.RankSpecialList;
    FOwn->SetText(FORMAT_Own.Arg(Event().Ranking.PerRank));
    FRows->Show(Event().Ranking.RankInfoList, [](const TUIList::Row& row, qsizetype, const TEventRankInfo& player) {
        // A player can have a normal reward, a special one, both or neither; without one the row
        // gets an empty list of items, and without a normal reward no amount to spend either.
        const auto* reward = RewardOf(Event().Ranking.RankRewardList, player.Rank);
        const auto* special = RewardOf(Event().RankSpecialList, player.Rank);
        row.Show(u"TF_Rank"_s, player.Rank);
        row.Show(u"TF_Name"_s, player.Name);
        row.Show(u"TF_Score"_s, FORMAT_Points.Arg(player.Score));
        row.Show(u"TF_Need"_s, reward ? FORMAT_Needs.Arg(reward->NeedSpend) : QString());
        row.Items(u"MC_Rewards"_s, TEventItem::Made(reward ? reward->Items : QList<TEventItem>()));
        row.Items(u"MC_Special"_s, TEventItem::Made(special ? special->Items : QList<TEventItem>()));
    });
    // The panel appears only now, with its rows already filled.
    FRank->SetVisible(true);
}

void TProcessorChristmasDay::PacketPerform_LoadInfo(TPacket& packet) {
    auto event = packet.Read<TChristmasDay>();
    // The whole model is overwritten below, so the ranking lists, which come with another answer,
    // are carried over first.
    event.Ranking = Event().Ranking;
    event.RankSpecialList = Event().RankSpecialList;
    // The source is a copy, because the result is written into the same list that is being read.
    TDescription::Resolve(QStringList(event.DescListNew), event.DescListNew);
    Event() = event;
    UpdateUI();
}

void TProcessorChristmasDay::PacketPerform_OpenActive(TPacket& packet) {
    const bool open = packet.Read<quint32>() != 0;
    // The status is set before the buttons are told, so that they find the new one. This happens
    // whether the window is open or not; only closing depends on its being visible.
    SLogicsCore->ActivityThirdModes()->SetActivityStatus(CONST_SHORTCUTS::TYPE_ActiveListThird_ChristmasDay, open);
    if (!open && Visible()) ProcessorClose();
    SLobbyNews->Buttons.Tell();
}

// --- Santa Claus

void TProcessorSantaClaus::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCE_SantaClaus, u"MC_SantaClaus"_s);
}

void TProcessorSantaClaus::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorSantaClaus;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_SantaClaus_LoadInfo_Ret, this);
}

void TProcessorSantaClaus::SkinDispatch(const Skin& skin) {
    using T = TProcessorSantaClaus;
    skin.Text(u"TF_Dialog"_s, FText);
    skin.Part(u"MC_Got"_s, FGot);
    FGift = MakeShowItems(skin.Clip(u"MC_Tip"_s), 1);
    FGift->OnOverlay = [this](TInventory& item, auto*) { // no word of it before he may have it
        if (FStatus != TBaseActivity::STATUS_CANNOTGET) UIComponentsHintOnOver(item);
    };
    skin.Button<&T::ButtonOnReward>(u"BTN_Reward"_s, FReward);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    // An answer may already be in the fields by the time the widgets are made.
    UpdateUI();
}

void TProcessorSantaClaus::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_SantaClaus_LoadInfo_Req); }

void TProcessorSantaClaus::UpdateUI() {
    if (!FClip) return;
    FText->SetText(FDialog);
    // Of the three cases, a gift that can be taken shows the button, one that cannot be taken yet
    // shows neither, and any other status shows the mark that it has been received.
    FReward->SetVisible(FStatus == TBaseActivity::STATUS_CANGET);
    FGot->SetVisible(FStatus != TBaseActivity::STATUS_CANGET && FStatus != TBaseActivity::STATUS_CANNOTGET);
    // Item 0 means there is no gift to show, and the slot is emptied.
    FGift->UpdateUI(FItem ? RowItems::Make({FItem}, {1}) : TInventories());
}

void TProcessorSantaClaus::ButtonOnReward() {
    // On success the window stays open and changes to the received state; if the server refuses,
    // it closes.
    FQuestions
        .Ask(SantaClausGift, {},
             [this] {
                 // The answer has no item in it, so the message uses the one from the last load.
                 EffectGenerateText(Rewards::Received({{1, FItem, 1}}));
                 // Set here without loading again; UpdateUI() then swaps the button for the mark.
                 FStatus = TBaseActivity::STATUS_GETED;
                 UpdateUI();
             })
        .Rests(FReward)
        .Refused([this](quint32) { ProcessorClose(); });
}

void TProcessorSantaClaus::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    // A failed load closes the window and leaves the fields as they were.
    if (!Succeeded(packet)) return ProcessorClose();
    // The value is not used, but it has to be read: otherwise the item, status and text after it
    // would be taken from the wrong place.
    packet.Read<qint32>(); // how he looks
    FItem = packet.Read<quint32>();
    FStatus = packet.Read<qint32>();
    FDialog = packet.Read<QString>();
    UpdateUI();
}
