/*
 * Draws one fighter of a guild from the TOrgMemberDigest in its context. The objects are pooled,
 * so UIDispatch throws out the old clip before it takes the new one, and Reset hides the icon
 * between uses.
 */
#include "Processors/Game/Lobby/Guild/TopOrganization/Componets/TUISingleMember.h"

#include "Logics/Characters/THero.h"
#include "Logics/TopOrganization/TopOrganizationPackets.h"
#include "Utilities/GreyLook.h"
#include "Utilities/Skin.h"

void TUISingleMember::Reset() {
    // The pool may reset one that never got a clip, and then there is nothing to clear.
    if (!Resource()) return;
    TProcessorUIResourceTemplate::Reset();
    if (FMC_Icon) FMC_Icon->SetVisible(false);
}

void TUISingleMember::UIDispatch() {
    if (!Resource()) return;
    RemoveChildren(); // the clip that it had in another window
    AddChild(Resource());
    const Skin skin(Resource(), this);
    skin.Text("TF_Name", FTF_Name);
    skin.Text("TF_Level", FTF_Level);
    skin.Clip("MC_Icon", FMC_Icon);
    skin.Clip("MC_Pass", FMC_Pass);
}

void TUISingleMember::UpdateUI() {
    const auto* member = dynamic_cast<TOrgMemberDigest*>(Context());
    // No context, or one of another type, leaves the place empty.
    if (!member) {
        Reset();
        return;
    }
    FTF_Name->SetText(member->Name);
    FTF_Level->SetText(THero::GetLevelStrByLevel(member->Level));
    // The remainder of the template's number is the hero's frame.
    FMC_Icon->GoToAndStop(qint32(member->TemplateID % CONST_CHARACTER::CHARACTER_BaseModeID));
    FMC_Icon->SetVisible(true);
    // False gives frame 1 and true gives frame 2. A fighter who is still in the match also lands
    // on frame 1, but there the clip is hidden below.
    FMC_Pass->GoToAndStop(qint32(member->IsThreeWins) + 1);
    const bool over = member->IsThreeWins || member->IsDead;
    SetGrey(FMC_Icon, over);
    FMC_Pass->SetVisible(over);
}
