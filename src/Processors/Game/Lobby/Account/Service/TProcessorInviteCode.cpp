/*
 * Shows the player's invite codes, a field for somebody else's code, and the users he has invited,
 * on three panels switched by tabs. A single list answer feeds them all: it is kept in
 * FInviteCodes and then drawn into both lists, the total and the notice for an empty list. Using a
 * code is a separate request with its own answer. The widgets exist from SkinDispatch on, while
 * packets may come earlier.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorInviteCode.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SERVICE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
// The list is eight lines high: 224 / 28 = 8.
constexpr double LIST_Height = 224, LINE_Height = 28;
} // namespace

void TProcessorInviteCode::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_InviteCode, u"MC_InviteCode"_s);
}

void TProcessorInviteCode::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorInviteCode::PerformPacket_SC_InviteCode_ListRet>(
        PACKETID_SC_InviteCode_List_Ret, this);
    FPacketRoutines.Register<&TProcessorInviteCode::PerformPacket_SC_InviteCode_UseRet>(PACKETID_SC_InviteCode_Use_Ret,
                                                                                        this);
}

void TProcessorInviteCode::SkinDispatch(const Skin& skin) {
    FTab = Create<TUITab>(this);
    for (int i = 0; i < PANEL_Count; ++i) {
        // Tabs are numbered from 0 and panels from 1: MC_Tab0 goes with MC_InviteCode_1. FPanels
        // takes the tab's index, so OnTabChange can compare the two directly.
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
        skin.Clip(u"MC_InviteCode_%1"_s.arg(i + 1), FPanels[i]);
    }
    // Bound once the tabs are in place. MountPerform calls OnTabChange itself, so the right panel
    // shows at opening even if nobody has switched.
    FTab->OnSwitch = Bind<&TProcessorInviteCode::OnTabChange>(this);
    FCodes = Create<TScrollBar>(skin.Clip(u"MC_InviteCode_1/mc_list"_s), LIST_Height);
    FUsers = Create<TScrollBar>(skin.Clip(u"MC_InviteCode_3/mc_list"_s), LIST_Height);
    skin.Clip(u"MC_InviteCode_3/MC_Empty"_s, FNobody);
    // Names looked up through bind are those inside the second panel.
    const Skin bind = skin.In(u"MC_InviteCode_2"_s);
    bind.Input(u"TF_Code"_s, FCode);
    bind.Text(u"TF_TotalGold"_s, FTotalGold);
    bind.Button<&TProcessorInviteCode::ButtonOnUse>(u"Btn_Ok"_s);
    FRewards = MakeShowItems(bind.Clip(u"MC_ShowItems"_s), 6);
    skin.Button<&TProcessorInviteCode::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorInviteCode::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    OnTabChange(FTab->TabIndex()); // where he left it
}

void TProcessorInviteCode::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_InviteCode_List_Req); }

// Shows the panel of that index and hides the others; an index outside 0 to 2 would hide all
// three.
void TProcessorInviteCode::OnTabChange(qint32 index) {
    for (int i = 0; i < PANEL_Count; ++i) FPanels[i]->SetVisible(i == index);
}

// The text goes out as typed, without a check of its form or of whether it is empty.
void TProcessorInviteCode::ButtonOnUse() { SNetworkCore->PacketSend(PACKETID_CS_InviteCode_Use_Req, FCode->Text()); }

void TProcessorInviteCode::PerformPacket_SC_InviteCode_ListRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FInviteCodes = packet.Read<TInviteCodes>();
    // FTab stands for the whole skin: SkinDispatch creates it along with the lists and fields used
    // below, which are null before that.
    if (!FTab) return; // it has never been opened
    FTotalGold->SetText(QString::number(FInviteCodes.TotalGold));
    // Both lists run over the same entries and differ just in the text of a line: here the code,
    // below the user and his gold.
    UpdateInviteCodeList(*FCodes, [](const InviteCodeVO& each) { return each.InviteCode; });
    UpdateInviteCodeList(*FUsers, [](const InviteCodeVO& each) {
        // Ana with 500 gives "Ana   500 de ouro". Both values go into one arg call, so a name that
        // contains %2 itself isn't filled in again.
        return u"%1   %2 de ouro"_s.arg(each.UserName, QString::number(each.Recharge_gold));
    });
    FNobody->SetVisible(FInviteCodes.Entries.isEmpty());
    FRewards->UpdateUI(RowItems::Make(Cells::ListOrEmpty<TFixedAward>(ConfigValueOrNone(InviteCode_Reward))));
}

void TProcessorInviteCode::UpdateInviteCodeList(TScrollBar& list,
                                                const std::function<QString(const InviteCodeVO&)>& line) {
    // Emptied first, since each list answer carries the entries anew and they would otherwise pile
    // up.
    list.Clear();
    for (const InviteCodeVO& each : FInviteCodes.Entries) {
        const auto text = Create<TextField>();
        text->SetDefaultFormat({.Size = 16, .Color = QColor(0xFFF3C4)});
        text->SetWidth(360);
        text->SetHeight(LINE_Height);
        text->SetText(line(each));
        list.AddItem(text);
    }
}

// Success brings a notice and nothing else; the lists and the total change with a list answer.
void TProcessorInviteCode::PerformPacket_SC_InviteCode_UseRet(TPacket& packet) {
    if (Succeeded(packet)) EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_yaoqingma_02));
}
