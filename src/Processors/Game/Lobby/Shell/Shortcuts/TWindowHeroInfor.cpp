/*
 * Shows a small panel about another player and passes on the command chosen there.
 * Perform_UIDispatch makes the looks and the buttons, and ShowHeroInforPanle fills them from a
 * role and keeps a digest of that player. A click hides the panel and hands its command with the
 * digest to OnClick. Until the looks are made, a request to show does nothing.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowHeroInfor.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/THero.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMovePlayerRole.h"
#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"
#include "Utilities/Skin.h"

using namespace STRING_SHORTCUTS;

namespace {
// In the order of Btn_Command_0 to Btn_Command_3. JoinFriend must stay last, since
// ShowHeroInforPanle changes the last button.
constexpr FixedList Commands{Command_LookInfor, Command_StartChat, Command_SendEmail, Command_JoinFriend};
}

void TWindowHeroInfor::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetVisible(false);
}

void TWindowHeroInfor::Perform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(u"Shortcuts_HeroInfor"_s);
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(FClip);
    const Skin skin(FClip, this);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Level"_s, FLevel);
    for (int i = 0; i < COMMANDS; ++i) {
        skin.Button<&TWindowHeroInfor::ButtonOnClick>(u"Btn_Command_%1"_s.arg(i), FButtons[i]);
        FButtons[i].SetCaption(Commands[i]);
    }
}

void TWindowHeroInfor::ShowHeroInforPanle(const TUIRoleCanMovePlayerRole& role) {
    if (!FClip) return;
    const TRoleCanControl& record = *role.RoleData();
    // Made anew at each showing, so that a click needs nothing more from the role.
    FPlayer = Create<TFriendDigest>(record.Identifier0(), record.Identifier1());
    FPlayer->Name = record.RoleName;
    FPlayer->Level = record.Level;
    FName->SetText(record.RoleName);
    FLevel->SetText(THero::GetLevelStrByLevel(quint32(record.Level)));
    const bool listed = bool(SLogicsCore->Friends()->GetListedByIdentifier(record.Identifier0(), record.Identifier1()));
    // The one panel serves all players, so caption and state are set both ways each time.
    TUIButton& join = FButtons[COMMANDS - 1];
    join.SetCaption(listed ? STRING_Listed : Command_JoinFriend);
    join.SetEnabled(!listed);
    SetVisible(true);
}

void TWindowHeroInfor::HideHeroInforPanle() {
    if (Visible()) SetVisible(false);
}

void TWindowHeroInfor::ButtonOnClick(const Event& event) {
    // The place of the button is that of its command: the third gives 2, Command_SendEmail.
    const auto* button =
        std::ranges::find_if(FButtons, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    HideHeroInforPanle();
    if (OnClick) OnClick(Commands[button - FButtons], *FPlayer);
}
