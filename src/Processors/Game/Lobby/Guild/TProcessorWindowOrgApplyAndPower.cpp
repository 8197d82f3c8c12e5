/*
 * Serves two purposes with one list: applicants can be accepted or refused, and members can be
 * given another duty. FMode decides the title, the text and the buttons of each row, while
 * Players() supplies the people for both. A click ends in one of two requests, and nothing is
 * changed locally when they are sent, so the rows stay as they are until UpdateUI is called again.
 */
#include "Processors/Game/Lobby/Guild/TProcessorWindowOrgApplyAndPower.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
// These numbers are compared with OrgDuties, sent to the server and used as indexes into
// STRING_Duties, so the three uses have to change together.
constexpr quint8 DUTY_Member = 0, DUTY_Vice = 1, DUTY_Leader = 2;
} // namespace

void TProcessorWindowOrgApplyAndPower::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Button<&TProcessorWindowOrgApplyAndPower::ButtonCloseOnClick>(u"Btn_Close"_s);
    FRows = Create<TUIRows>(this);
    FRows->OnShow = Bind<&TProcessorWindowOrgApplyAndPower::ShowPlayer>(this);
    FRows->OnButton = Bind<&TProcessorWindowOrgApplyAndPower::RowOnButton>(this);
    FRows->Perform_UIDispatch(clip);
}

void TProcessorWindowOrgApplyAndPower::UpdateUI() {
    FTitle->SetText(FMode == MODE_Applicants ? STRING_Applicants : STRING_DutiesTitle);
    FRows->UpdateUI(qint32(Players().size()));
}

void TProcessorWindowOrgApplyAndPower::ShowPlayer(const Skin& row, qint32 index) {
    const TBaseOrganizationMember& player = Players()[index];
    const bool applies = FMode == MODE_Applicants;
    row.Text(u"TF_Name"_s)->SetText(player.PlayerName);
    row.Text(u"TF_Level"_s)->SetText(FORMAT_Level.Arg(player.PlayerLevel));
    // The same text field shows an applicant's power or a member's duty.
    row.Text(u"TF_Info"_s)
        ->SetText(applies ? player.PlayerOrgPower.ToString() : QString(STRING_Duties[player.OrgDuties]));
    const auto show = [&row](const QString& button, bool on) { row.Part<DisplayNode>(button).SetVisible(on); };
    show(u"Btn_Accept"_s, applies);
    show(u"Btn_Refuse"_s, applies);
    // For members the duty decides: duty 0 gets Raise and Leader, duty 1 gets Lower and Leader,
    // and duty 2 gets no button. Rows are set in full each time, so hidden buttons must be written
    // as well as shown ones.
    show(u"Btn_Raise"_s, !applies && player.OrgDuties == DUTY_Member);
    show(u"Btn_Lower"_s, !applies && player.OrgDuties == DUTY_Vice);
    show(u"Btn_Leader"_s, !applies && player.OrgDuties != DUTY_Leader);
}

void TProcessorWindowOrgApplyAndPower::RowOnButton(const QString& button, qint32 index) {
    const TBaseOrganizationMember& player = Players()[index];
    TFriendKey key;
    key.Identifier0 = player.Identifier0;
    key.Identifier1 = player.Identifier1;
    if (button == u"Btn_Raise") return SwitchPower(DUTY_Vice, key);
    if (button == u"Btn_Lower") return SwitchPower(DUTY_Member, key);
    // Handing over the leadership is asked about first, unlike raising and lowering. The key is
    // captured by value because the player reference may not outlive the wait for the answer.
    if (button == u"Btn_Leader")
        return OnAsk(FORMAT_AskLeader.Arg(player.PlayerName), [this, key] { SwitchPower(DUTY_Leader, key); });
    // The remaining buttons are Accept and Refuse, and both send the same packet: whatever isn't
    // Btn_Accept refuses. Keys is a list, here with a single applicant.
    TOrgConfirm confirm;
    confirm.Accept = button == u"Btn_Accept";
    confirm.Keys = {key};
    SNetworkCore->PacketSend(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, confirm);
}

void TProcessorWindowOrgApplyAndPower::SwitchPower(quint8 duty, const TFriendKey& member) {
    // Holds the duty that was asked for last; a further request overwrites it.
    FCargoPedido = duty;
    TOrgSwitchPower request;
    // The assignment fills just the key part of the request, so the duty has to be set separately.
    static_cast<TFriendKey&>(request) = member;
    request.Duty = duty;
    SNetworkCore->PacketSend(PACKETID_CS_Organization_SwitchPowerReq, request);
}
