/*
 * Runs the window in which a gift code is typed and redeemed. Typing enables the reward button, a
 * press checks the code's form here, and only a well-formed code goes to the server. After a
 * success the window is emptied and stays open for another code.
 */
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorCDK.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Resources/Constants/CONST_GIFTBAG.h"
#include "Resources/Strings/STRING_ACTIVITYINNER.h"

using namespace CONST_GIFTBAG;
using namespace CONST_NETWORK;

void TProcessorCDK::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_SWF_GIFTBAG, RESOURCE_ClassName_MC_CDK);
}

void TProcessorCDK::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorCDK::PerformPacket_SC_CDKAwardRet>(PACKETID_SC_CDK_CDKAwardRet, this);
}

void TProcessorCDK::SkinDispatch(const Skin& skin) {
    skin.Input<&TProcessorCDK::OnTextInput>(RESOURCE_Link_TF_CDK, FCode);
    skin.Clip(RESOURCE_Link_MC_IsMatch, FMismatch);
    skin.Button<&TProcessorCDK::ButtonOnGetReward>(RESOURCE_Link_BTN_Reward, FReward);
    skin.Button<&TProcessorCDK::ProcessorClose>(RESOURCE_Link_BTN_Close);
}

void TProcessorCDK::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    Init();
}

// Serves both the opening of the window and the time after a success, so each code starts from the
// same state.
void TProcessorCDK::Init() {
    FCode->SetText({});
    FMismatch->SetVisible(false);
    FReward.SetEnabled(false);
}

void TProcessorCDK::OnTextInput() {
    if (FCode->Length() > 0) FReward.SetEnabled(true);
}

void TProcessorCDK::ButtonOnGetReward() {
    // The mismatch clip also holds the result of the check: if it shows, nothing is sent.
    FMismatch->SetVisible(!CheckCDK());
    if (FMismatch->Visible()) return;
    // Disabled before sending, so that a second press can't send the same code twice.
    FReward.SetEnabled(false);
    SNetworkCore->PacketSend(PACKETID_CS_CDK_CDKAwardReq, FCode->Text());
}

bool TProcessorCDK::CheckCDK() const {
    const QString code = FCode->Text();
    // Every fifth place must be a hyphen and no other may be: in a full code these are 4, 9, 14
    // and 19. Which other characters are used is not checked.
    for (qsizetype i = 0; i < code.size(); ++i)
        if ((code[i] == u'-') != (i % 5 == 4)) return false;
    // The loop alone would let "AAAA-" or an empty text through; the length of 24 rules them out.
    return code.size() == CDK_LENGTH;
}

void TProcessorCDK::PerformPacket_SC_CDKAwardRet(TPacket& packet) {
    FReward.SetEnabled(false); // until the code is changed
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_ACTIVITYINNER::STREING_REWARD_SUCCEED);
    Init();
}
