/*
 * Counts down to the next gift for time online and lets the player claim it. Mounting the window
 * asks the server, whose reply names the gift and the time already spent online; from these a
 * fixed end time is worked out. LogicsPerform compares that end with the server's clock, so the
 * countdown needs no further packets. A successful claim asks again, which brings in the next
 * gift.
 */
#include "Processors/Game/Lobby/Welfare/TProcessorOnLineLiBao.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 SWF_OnLineLiBao = 0x4E000000;
constexpr Text STRING_Ready = u"Pode receber!", FORMAT_Left = u"Faltam %1";
} // namespace

void TProcessorOnLineLiBao::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_OnLineLiBao);
    SetLooks(SWF_OnLineLiBao, u"MC_YouYiSiMang"_s);
}

void TProcessorOnLineLiBao::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorOnLineLiBao;
    FPacketRoutines.Register<&T::PacketPerform_InforMation>(PACKETID_S2C_OnLineLiBao_InforMation, this);
    FPacketRoutines.Register<&T::PacketPerform_Get_Award>(PACKETID_S2C_OnLineLiBao_Get_Award, this);
    FPacketRoutines.Register<&T::PacketPerform_IsOpen>(PACKETID_S2C_OnLineLiBao_IsOpen, this);
}

void TProcessorOnLineLiBao::SkinDispatch(const Skin& skin) {
    FItems = MakeShowItems(skin.Clip(u"MC_Reward"_s), 4);
    skin.Text(u"MC_Time/TF_Time"_s, FTime);
    skin.Part(u"MC_Over"_s, FOver);
    skin.Button<&TProcessorOnLineLiBao::ButtonOnGet>(u"MC_GetReward"_s, FGet);
    skin.Button<&TProcessorOnLineLiBao::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorOnLineLiBao::InfoReq() { SNetworkCore->PacketSend(PACKETID_C2S_OnLineLiBao_InforMation); }

void TProcessorOnLineLiBao::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    UpdateView();
    InfoReq();
}

void TProcessorOnLineLiBao::UpdateView() {
    if (!FClip) return;
    // A gift number without a row swaps the button for the end sign and clears the items with an
    // empty list.
    const auto gift = FindRow<TDailyOnlineReward>(FGift);
    FOver->SetVisible(!gift);
    FGet->SetVisible(bool(gift));
    FItems->UpdateUI(gift ? RowItems::Make(gift->RewardVector) : TInventories());
}

void TProcessorOnLineLiBao::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (!FClip || !Visible()) return;
    // Signed, so that a passed limit comes out negative: 1000 against a clock of 1030 gives -30
    // and counts as ready.
    const qint64 left = qint64(FLimitTime) - STimingCore->GetServerTick();
    if (FGet.Enabled() != (left <= 0)) FGet.SetEnabled(left <= 0);
    // The end sign is asked first, because without a gift the limit is 0 and would read as ready.
    FTime->SetText(FOver->Visible() ? QString()
                   : left <= 0      ? QString(STRING_Ready)
                                    : FORMAT_Left.Arg(TGameUtil::fomatTime(double(left))));
}

void TProcessorOnLineLiBao::ButtonOnGet() { SNetworkCore->PacketSend(PACKETID_C2S_OnLineLiBao_Get_Award); }

void TProcessorOnLineLiBao::PacketPerform_InforMation(TPacket& packet) {
    const bool shown = packet.Read<quint32>() != 0;
    FGift = packet.Read<quint32>();
    const auto online = packet.Read<quint32>(); // seconds
    const auto gift = FindRow<TDailyOnlineReward>(FGift);
    // A gift without a row hides the icon even when the server wants it shown.
    Show(shown && gift);
    // The time online is capped at the time needed, so the difference can't fall below zero. With
    // 600 needed and 200 online the end lies 400 ahead; with 900 online it is now.
    FLimitTime = gift ? STimingCore->GetServerTick() + gift->NeedTime - std::min(online, gift->NeedTime) : 0;
    UpdateView();
}

void TProcessorOnLineLiBao::PacketPerform_Get_Award(TPacket& packet) {
    if (Succeeded(packet)) InfoReq();
}
