/*
 * Draws one list window in two modes, as applicants to accept or refuse, or as members whose
 * duties can be changed. Perform_UIDispatch binds the skin's parts, SetMode picks the mode, and
 * UpdateUI fills the rows. Answers to applications are sent from here, while changes of duty go
 * out through OnSwitchPower.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgApplyAndPower.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/THero.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

void TProcessorWindowOrgApplyAndPower::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Button<&TProcessorWindowOrgApplyAndPower::ButtonCloseOnClick>(u"Btn_Close"_s);
    FRows = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
}

void TProcessorWindowOrgApplyAndPower::SetMode(TMode mode) {
    // FMode is stored in either case. The list goes back to its top only on a real change of mode,
    // and only once the rows exist.
    if (mode != std::exchange(FMode, mode) && FRows) FRows->ToTop();
}

void TProcessorWindowOrgApplyAndPower::UpdateUI() {
    FTitle->SetText(FMode == MODE_Applicants ? STRING_Applicants : STRING_DutiesTitle);
    FRows->Show(Players(), [this](const TUIList::Row& row, qsizetype, const auto& player) { ShowPlayer(row, player); });
}

void TProcessorWindowOrgApplyAndPower::ShowPlayer(const TUIList::Row& row, const TBaseOrganizationMember& player) {
    const bool applies = FMode == MODE_Applicants;
    row.Show(u"TF_Name"_s, player.PlayerName);
    row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(player.PlayerLevel));
    row.Show(u"TF_Info"_s, applies ? player.PlayerOrgPower.ToString() : QString(STRING_Duties[player.OrgDuties]));
    const auto key = KeyOf(player);
    // Sets each button's click and visibility on every draw, because a row may have shown another
    // player or mode before.
    const auto button = [&row](const QString& part, bool shown, std::function<void()> click) {
        row.Button(part, true, std::move(click));
        row.SetVisible(part, shown);
    };
    button(u"Btn_Accept"_s, applies, [=, this] { Confirm(key, true); });
    button(u"Btn_Refuse"_s, applies, [=, this] { Confirm(key, false); });
    button(u"Btn_Raise"_s, !applies && player.OrgDuties == DUTY_Member, [=, this] { OnSwitchPower(key, DUTY_Vice); });
    button(u"Btn_Lower"_s, !applies && player.OrgDuties == DUTY_Vice, [=, this] { OnSwitchPower(key, DUTY_Member); });
    // Handing over the lead asks for confirmation first, unlike raising and lowering. The key is
    // copied into the callback, which may run after this row has been redrawn.
    button(u"Btn_Leader"_s, !applies && player.OrgDuties != DUTY_Leader, [=, this] {
        OnAsk(FORMAT_AskLeader.Arg(player.PlayerName), [=, this] { OnSwitchPower(key, DUTY_Leader); });
    });
}

void TProcessorWindowOrgApplyAndPower::Confirm(const TFriendKey& player, bool accept) {
    TOrgConfirm confirm;
    confirm.Accept = accept;
    // The request takes a list of keys, and this window answers one player at a time.
    confirm.Keys = {player};
    SNetworkCore->PacketSend(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, confirm);
}
