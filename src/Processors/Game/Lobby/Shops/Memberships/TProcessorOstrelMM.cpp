/*
 * Offers the members of a partner portal their reward and keeps the icon in the lobby in step with
 * it. Two answers feed it: the first says whether the account applies and is a member, the second
 * how the reward stands. Both may arrive while the window has no clip, so they are kept in fields,
 * which SkinDispatch() applies when the window is built. The icon is told at once in either case.
 */
#include "Processors/Game/Lobby/Shops/Memberships/TProcessorOstrelMM.h"

#include "Externals/TExternalCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Platform/Device.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shops/Memberships/MembershipsPackets.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_OSTRELMM.h"
#include "Utilities/Rewards.h"

using namespace STRING_OSTRELMM;

namespace {
// ROW_Reward is the row of TOstrelMM that names the reward, used for the picture in the window and
// again for the text after claiming.
constexpr quint32 Resource_Id = 0x07000000 + CONST_MODULES::MODULE_OstrelMM, ROW_Reward = 10000001;
} // namespace

void TProcessorOstrelMM::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_OstrelMM);
    SetLooks(Resource_Id, u"MC_OstrelMM"_s);
}

void TProcessorOstrelMM::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorOstrelMM;
    FPacketRoutines.Register<&T::PacketPerform_Member>(OstrelMember.Answers, this);
    FPacketRoutines.Register<&T::PacketPerform_Reward>(OstrelReward.Answers, this);
}

void TProcessorOstrelMM::SkinDispatch(const Skin& skin) {
    using T = TProcessorOstrelMM;
    skin.Part(u"MC_Pendra"_s, FMember);
    skin.Button<&T::RecordClick>(u"MC_Pendra/Btn_Record"_s);
    skin.Button<&T::GetRewardClick>(u"BTN_GetReward"_s, FGet);
    skin.Button<&T::GoMoneyClick>(u"BTN_GoMoney"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    if (const auto row = FindRow<TOstrelMM>(ROW_Reward))
        MakeShowItems(skin.Clip(u"MC_Reward"_s), 1)->UpdateUI(RowItems::Make({row->RewardID}, {1}));
    // Catches up with answers that came before there was a clip to show them on.
    FMember->SetVisible(FIsMM_Pendra);
    FGet.SetEnabled(FIsCanClick);
}

// Membership is asked first because PacketPerform_Reward() relies on FApplies, which the
// membership answer sets.
void TProcessorOstrelMM::AskServer() {
    SNetworkCore->PacketSend(OstrelMember.Asks);
    SNetworkCore->PacketSend(OstrelReward.Asks);
}

// Sets the remembered flag, the icon's status and the button together. The icon lives outside this
// window, so it is updated even without a clip; the button is not.
void TProcessorOstrelMM::setGetRewardBtn(bool enabled) {
    FIsCanClick = enabled;
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_AvatarIcons, CONST_SHORTCUTS::TYPE_AvatarIcon_OstrelMeimei,
                               enabled);
    if (FClip) FGet.SetEnabled(enabled);
}

void TProcessorOstrelMM::Tell(bool on) {
    SLobbyNews->AvatarIcon.Tell(CONST_SHORTCUTS::TYPE_AvatarIcon_OstrelMeimei, on);
}

void TProcessorOstrelMM::GetRewardClick() {
    // Once the reward is given, the button and the icon are switched off here, without asking the
    // server for the state again. If the row is missing, the text is shown without the item.
    FQuestions.Ask(OstrelGet, {}, [this] {
        const auto row = FindRow<TOstrelMM>(ROW_Reward);
        EffectGenerateText(row ? Rewards::Received(MM_Dec, {{1, row->RewardID, 1}}) : MM_Dec);
        setGetRewardBtn(false);
        Tell(false);
    });
}

void TProcessorOstrelMM::GoMoneyClick() { SExternalCore->NavigateToRecharge(); }

void TProcessorOstrelMM::RecordClick() {
    if (Device::CopyText(MM_Pendra)) EffectGenerateText(MM_TIP);
}

// A refusal isn't the player's business: the button goes.
void TProcessorOstrelMM::PacketPerform_Member(TPacket& packet) {
    // The packet opens with a result, where 0 is success. Only then is the second number, the
    // membership itself, read.
    FApplies = packet.Read<quint32>() == 0;
    if (!FApplies) return Tell(false);
    FIsMM_Pendra = packet.Read<quint32>() != 0;
    if (FClip) FMember->SetVisible(FIsMM_Pendra);
}

// The icon outlasts the button: for an account that applies, OSTREL_Waits keeps the icon but
// disables the button, OSTREL_CanGet turns both on, and OSTREL_Taken turns both off. A refusal
// removes the icon and leaves the button's flag as it was.
void TProcessorOstrelMM::PacketPerform_Reward(TPacket& packet) {
    if (packet.Read<quint32>() != 0) return Tell(false);
    const auto state = packet.Read<quint32>();
    setGetRewardBtn(state == OSTREL_CanGet);
    Tell(FApplies && state != OSTREL_Taken);
}
