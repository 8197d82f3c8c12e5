/*
 * Runs the window for the Discord gift code, which also leads to the community's page. The code is
 * sent as typed, without a check of its form, and the server's answer decides: a success closes
 * the window, a failure gives the button back.
 */
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorDiscord.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Resources/Constants/CONST_GIFTBAG.h"
#include "Resources/Settings.h"
#include "Resources/Strings/STRING_ACTIVITYINNER.h"

using namespace CONST_GIFTBAG;
using namespace CONST_NETWORK;

void TProcessorDiscord::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_SWF_GIFTBAG, RESOURCE_ClassName_Discord);
}

void TProcessorDiscord::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorDiscord::PerformPacket_SC_CDKAwardRet>(PACKETID_SC_Discord_CDKAwardRet, this);
}

void TProcessorDiscord::SkinDispatch(const Skin& skin) {
    skin.Input<&TProcessorDiscord::OnTextInput>(RESOURCE_Link_TF_Discord, FCode);
    skin.Button<&TProcessorDiscord::ButtonOnGetReward>(RESOURCE_Link_BTN_Reward, FReward);
    skin.Button<&TProcessorDiscord::OnGotoDiscord>(RESOURCE_Link_BTN_Discord);
    skin.Button<&TProcessorDiscord::ProcessorClose>(RESOURCE_Link_BTN_Close);
}

void TProcessorDiscord::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Clears what an earlier opening left behind; the button stays disabled until something is
    // typed.
    FCode->SetText({});
    FReward.SetEnabled(false);
}

void TProcessorDiscord::OnTextInput() {
    // Only ever enables. Disabling is left to the mounting and to the press of the button.
    if (FCode->Length() > 0) FReward.SetEnabled(true);
}

void TProcessorDiscord::ButtonOnGetReward() {
    // Stays disabled until the answer comes or the text changes, so one press sends one request.
    FReward.SetEnabled(false);
    SNetworkCore->PacketSend(PACKETID_CS_Discord_CDKAwardReq, FCode->Text());
}

void TProcessorDiscord::PerformPacket_SC_CDKAwardRet(TPacket& packet) {
    // After a failure the same text can be sent again without retyping it.
    if (!Succeeded(packet)) return FReward.SetEnabled(true);
    EffectGenerateText(STRING_ACTIVITYINNER::STREING_REWARD_SUCCEED);
    ProcessorClose();
}

void TProcessorDiscord::OnGotoDiscord() {
    const QString& invitation = SParametersNewCore->Discord();
    // The invitation from the parameters goes first; if it is empty, the community address from
    // the settings is opened.
    SExternalCore->NavigateToUrl(invitation.isEmpty() ? Settings::Current().Community : invitation);
    ProcessorClose();
}
