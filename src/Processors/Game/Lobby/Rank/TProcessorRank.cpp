/*
 * Shows a paged ranking for each tab and lets the player look at a ranked player or challenge one.
 * Opening the window or switching tabs sends a request through LoadRank; the reply replaces
 * FUserRankList, sets the page's total and redraws the rows. Rows and buttons both turn a row into
 * a list entry by adding FPage->First(), so the list and the pager must stay in step. A challenge
 * goes through a confirmation that names its cost, and the fight reply starts the battle.
 */
#include "Processors/Game/Lobby/Rank/TProcessorRank.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_RANK.h"
#include "Utilities/UI/TUtilityUIWindow.h"

using namespace CONST_NETWORK;
using namespace STRING_RANK;

namespace {
constexpr quint32 RESOURCEID_RANK = 0x070000A6, QIECUO_Costs = 91700003, TEXTID_Qiecuo = 80002312;
constexpr quint32 HELPTIPS_Rank = 70170115;
constexpr qint32 RANK_Last = 500; // further down a place doesn't count
} // namespace

void TProcessorRank::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCEID_RANK, u"MC_Rank"_s);
    // The confirmation is made under the parent, not under this window, and SkinDispatch sets it
    // up later.
    FConfirmation = Create<TUIWindowConfirmation>(parent);
}

void TProcessorRank::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorRank::PacketPerform_Rank>(PACKETID_SC_CrossRank_Ret, this);
    FPacketRoutines.Register<&TProcessorRank::PacketPerform_Fight>(PACKETID_SC_CrossFight_Ret, this);
}

void TProcessorRank::SkinDispatch(const Skin& skin) {
    using T = TProcessorRank;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < CAPACITY_MC_Tabs; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
        skin.Clip(u"wheel%1"_s.arg(i), FWheels[i]);
    }
    // The page goes back to the start before the request, so the new ranking isn't opened at the
    // place reached in the old one.
    FTab->OnSwitch = [this](qint32) {
        FPage->Reset();
        LoadRank();
    };
    FPage = Create<TUIPage>(this);
    const Skin pager = skin.In(u"MC_ChangePage"_s);
    FPage->SetButtons(pager.Button(u"MC_PageLeft"_s), pager.Button(u"MC_PageRight"_s));
    FPage->SetLabelPage(pager.Text(u"TF_Page"_s));
    FPage->SetPageSize(RANK_COUNT);
    FPage->OnChangePage = [this](qint32) { UpdateRows(); };
    // The buttons of all rows share two handlers, which ask PlayerOf for the row that was clicked.
    for (int i = 0; i < RANK_COUNT; ++i) {
        TRow& row = FRows[i];
        skin.Part(u"MC_INFO%1"_s.arg(i), row.Clip);
        const Skin part = skin.In(u"MC_INFO"_s, i);
        part.Text(u"TF_Rank"_s, row.Rank);
        part.Text(u"TF_Name"_s, row.Name);
        part.Text(u"TF_Server"_s, row.Server);
        part.Text(u"TF_Value"_s, row.Value);
        part.Button<&T::ButtonOnShow>(u"BTN_Show"_s);
        part.Button<&T::ButtonOnQiecuo>(u"BTN_Qiecuo"_s);
    }
    skin.Text(u"TF_Rank"_s, FOwnRank);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_Rank);
    // Cleared first, because the costs are appended and a second run would otherwise double the
    // list.
    FNeedCosts.clear();
    for (const Value& cost : ConfigValueOrNone(QIECUO_Costs).AsList()) FNeedCosts += cost.ToUInt();
    TUtilityUIWindow::SetupWindowConfirmation(FConfirmation);
    FConfirmation->Centre();
    UpdateRows();
}

void TProcessorRank::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    LoadRank();
}

// Needs the tabs and wheels from SkinDispatch. Only the wheel of the chosen tab turns, and the
// request counts tabs from 1: tab 0 asks for 1, tab 4 for 5.
void TProcessorRank::LoadRank() {
    for (int i = 0; i < CAPACITY_MC_Tabs; ++i)
        if (i == FTab->TabIndex()) FWheels[i]->Play();
        else FWheels[i]->Stop();
    SNetworkCore->PacketSend(PACKETID_CS_CrossRank_Req, FTab->TabIndex() + 1);
}

void TProcessorRank::UpdateRows() {
    for (int i = 0; i < RANK_COUNT; ++i) {
        const TRow& row = FRows[i];
        const qint32 index = FPage->First() + i;
        // Last() is exclusive. With First() at 16 and Last() at 20, rows 0 to 3 show entries 16 to
        // 19 and rows 4 to 7 are hidden.
        row.Clip->SetVisible(index < FPage->Last());
        if (index >= FPage->Last()) continue;
        const UserRankInfo& player = FUserRankList[index];
        row.Rank->SetText(QString::number(player.rank));
        row.Name->SetText(player.name);
        row.Server->SetText(FORMAT_Server.Arg(player.serverid));
        row.Value->SetText(QString::number(player.Value()));
    }
}

// Finds the row whose clip contains the clicked button and adds its position to the page's first
// entry. The pointer leads into FUserRankList, so it must not be kept once a new ranking can
// arrive.
const UserRankInfo* TProcessorRank::PlayerOf(const Event& event) const {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto row = std::ranges::find_if(FRows, [&](const auto& each) { return each.Clip->Contains(button); });
    const qint32 index = FPage->First() + qint32(row - FRows);
    return index < FPage->Last() ? &FUserRankList[index] : nullptr;
}

void TProcessorRank::ButtonOnShow(const Event& event) {
    if (const UserRankInfo* player = PlayerOf(event))
        SNetworkCore->PacketSend(PACKETID_CS_CrossUser_Req, TCrossPlayer{player->agent, player->serverid, player->uid});
}

void TProcessorRank::ButtonOnQiecuo(const Event& event) {
    const UserRankInfo* player = PlayerOf(event);
    if (!player) return;
    // FQiecuoTms is the index of the next fight's cost, so the number of costs is also the limit.
    // With three costs, 0 to 2 go on to the confirmation and 3 ends here with the message.
    if (FQiecuoTms < 0 || FQiecuoTms >= FNeedCosts.size()) return EffectGenerateText(STRING_NoMoreToday);
    FConfirmation->SetText(
        TUtilityString::Format(ConsumeFrameCopy(TEXTID_Qiecuo).DescribeString(), FNeedCosts[FQiecuoTms]));
    // The ids are copied into the callback, since the list may have been replaced by the time the
    // player confirms.
    FConfirmation->OnOK = [who = TCrossPlayer{player->agent, player->serverid, player->uid}](auto*) {
        SNetworkCore->PacketSend(PACKETID_CS_CrossFight_Req, who);
    };
    FConfirmation->SetVisible(true);
}

void TProcessorRank::PacketPerform_Rank(TPacket& packet) {
    const auto ranks = packet.Read<TCrossRanks>();
    FUserRankList = ranks.Players;
    FQiecuoTms = ranks.QiecuoTms;
    // Without a skin there are no fields to fill yet, but the list and the fight count have
    // already been stored.
    if (!FPage) return;
    // Place 500 is still shown as a number; from 501 on the text only says that it is beyond 500.
    FOwnRank->SetText(ranks.OwnRank > RANK_Last ? FORMAT_Beyond.Arg(RANK_Last) : QString::number(ranks.OwnRank));
    // The total must be set before UpdateRows, which takes its bounds from the pager.
    FPage->SetTotalQuantity(qint32(FUserRankList.size()));
    UpdateRows();
}

void TProcessorRank::PacketPerform_Fight(TPacket& packet) {
    // A positive result is an error code and ends the reading; otherwise the new fight count
    // follows in the packet.
    if (const auto result = packet.Read<qint32>(); result > 0) return EffectGenerateTextByErrorCode(quint32(result));
    FQiecuoTms = packet.Read<TCrossFight>().QiecuoTms;
    BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_Qiecuo)});
}
