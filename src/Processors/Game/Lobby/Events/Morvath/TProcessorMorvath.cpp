/*
 * Runs the Morvath event window: it registers the packets, builds two panels and switches between
 * them by tab. The state lives in the one TMorvath of the logics core, which the packets fill and
 * the panels draw from. A loaded reply or a collected reward goes through CheckAwardStatus, which
 * sets the effect and redraws. The panels exist only after SkinDispatch, so methods that touch
 * them first look for FClip.
 */
#include "Processors/Game/Lobby/Events/Morvath/TProcessorMorvath.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/Morvath/MorvathPackets.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_FROGWALLET.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace STRING_FROGWALLET;

namespace {
constexpr quint32 RESOURCESID_Swf_Morvath = 0x07003E00;
// The values are the tab indices, which UpdateUI compares with TabIndex.
enum : qint32 { TAB_Felgrim, TAB_Morvath };
} // namespace

void TProcessorMorvath::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_Morvath);
    SetLooks(RESOURCESID_Swf_Morvath, u"MC_MorvathMain"_s);
}

TMorvath& TProcessorMorvath::Practice() { return *SLogicsCore->Morvath(); }

void TProcessorMorvath::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorMorvath;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_Morvath_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ChangeStatusRet>(PACKETID_SC_Morvath_ChangeStatusRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_OpenActivityRet>(PACKETID_SC_Morvath_OpenActivityRet, this);
}

void TProcessorMorvath::SkinDispatch(const Skin& skin) {
    using T = TProcessorMorvath;
    FFelgrim = Create<TProcessorWindowFelgrim>(this, skin.Clip(u"MC_Felgrim"_s));
    FMorvath = Create<TProcessorWindowMorvath>(this, skin.Clip(u"MC_Morvath"_s), u"MC_MorvathReward"_s);
    FMorvath->OnGetReward = Bind<&T::PerformPacket_CS_GetRewardReq>(this);
    FMorvath->OnOverlay = Bind<&T::UIComponentsHintOnOver>(this);
    FMorvath->OnOut = Bind<&T::UIComponentsHintOnOut>(this);
    // Both stay hidden until UpdateUI has filled the panel of the chosen tab and shows it.
    FFelgrim->SetVisible(false);
    FMorvath->SetVisible(false);
    FTab = Create<TUITab>(this);
    FTab->SetTabByIndex(skin.Clip(u"Btn_TabFelgrim"_s), TAB_Felgrim);
    FTab->SetTabByIndex(skin.Clip(u"Btn_TabMorvath"_s), TAB_Morvath);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    skin.Text(u"TF_Time"_s, FTime);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorMorvath::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Morvath_LoadInfoReq); }

void TProcessorMorvath::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (!FClip || !Visible()) return;
    // EndTime is widened first, so that the subtraction cannot overflow 32 bits.
    FTime->SetText(TGameUtil::fomatTime(double(qint64(Practice().EndTime) - STimingCore->GetServerTick())));
}

void TProcessorMorvath::UpdateUI() {
    if (!FClip) return;
    const bool felgrim = FTab->TabIndex() == TAB_Felgrim;
    if (felgrim) FFelgrim->UpdateUI(Practice());
    else FMorvath->UpdateUI(Practice());
    FFelgrim->SetVisible(felgrim);
    FMorvath->SetVisible(!felgrim);
}

void TProcessorMorvath::TabOnSwitch(qint32 index) {
    // The exchange stores the new index and gives back the old one: going from 0 to 1 redraws,
    // choosing 1 again does not.
    if (std::exchange(Practice().ChangeTabIndex, index) != index) UpdateUI();
}

void TProcessorMorvath::PerformPacket_CS_GetRewardReq(qint32 reward) {
    // The id is captured by value, because the reply comes after this method has returned.
    FQuestions.Once(MorvathGetReward, reward, [this, reward] {
        QString text = FORMAT_GET_SUCCESSED;
        // Collect comes before CheckAwardStatus, so that CanCollect is asked about the state after
        // the taking.
        for (const auto& item : Practice().Collect(reward)) text += FORMAT_Item.Arg(item->Name, item->Quantity);
        EffectGenerateText(text);
        CheckAwardStatus();
    });
}

void TProcessorMorvath::CheckAwardStatus() {
    ProcessorCheckEffect(Practice().CanCollect());
    UpdateUI();
}

void TProcessorMorvath::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    // A refused reply ends here and leaves the practice as it was.
    if (!Succeeded(packet)) return;
    ReadFields(packet.Data(), TMorvathAlone{&Practice()});
    CheckAwardStatus(); // what waited last week has been given
}

void TProcessorMorvath::PerformPacket_SC_OpenActivityRet(TPacket& packet) {
    const bool open = packet.Read<quint8>() != 0;
    // Read after the flag, in the order of the packet, and kept because LogicsPerform counts down
    // to it.
    Practice().EndTime = packet.Read<qint32>();
    SetOpenUntil(open, Practice().EndTime);
}
