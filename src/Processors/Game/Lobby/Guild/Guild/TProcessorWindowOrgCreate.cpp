/*
 * Lets the player type a name for a new guild and sends it to the server. The button and the Enter
 * key in the field both end in ButtonCreateOnClick, which trims the name and refuses an empty one
 * before anything is sent.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrgCreate.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/UI/TUICore.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

void TProcessorWindowOrgCreate::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Input(u"TF_OrgName"_s, FName);
    FName->On<&TProcessorWindowOrgCreate::NameOnKey>(Key::Down, this);
    skin.Button<&TProcessorWindowOrgCreate::ButtonCreateOnClick>(u"Btn_Found"_s);
    skin.Button<&TProcessorWindowOrgCreate::ButtonCloseOnClick>(u"Btn_Close"_s);
}

void TProcessorWindowOrgCreate::SetVisible(bool visible) {
    TGuildWindow::SetVisible(visible);
    // FName is unset until the skin has been dispatched, so a window shown before that must not
    // reach for the focus.
    if (visible && FName) FUICore->UIStage()->SetFocus(FName.Get());
}

void TProcessorWindowOrgCreate::NameOnKey(KeyEvent& event) {
    const auto key = quint32(event.KeyCode);
    if (key == CONST_KEYCODE::KEY_ENTER || key == CONST_KEYCODE::NUMPAD_ENTER) ButtonCreateOnClick();
}

void TProcessorWindowOrgCreate::ButtonCreateOnClick() {
    // A name of blanks alone is empty after trimming and gets the message instead of a packet.
    const QString name = FName->Text().trimmed();
    if (name.isEmpty()) return OnEffectText(STRING_ORGANIZATION::STRING_NameMissing);
    SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_Organization_CreateGulidReq, name);
}
