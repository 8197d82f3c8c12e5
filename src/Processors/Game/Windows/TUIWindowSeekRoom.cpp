/*
 * Takes a room number of up to three digits and a password of up to four, each with a default
 * text. The owner reads both straight from the fields, which are emptied after either answer.
 */
#include "Processors/Game/Windows/TUIWindowSeekRoom.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindowSeekRoom::Construct(TUIComponent* parent) {
    TUIWindow::Construct(parent, 310, 190);
    DrawCover(0.6, COVER_Stage);
}

void TUIWindowSeekRoom::ConstruceComponentTextfield() {
    Skin skin(FScene, this);
    skin.Input(RESOURCE_Link_TF_InputRoomID, FTF_InputRoomID);
    skin.Input(RESOURCE_Link_TF_InputPassword, FTF_InputPassword);
    for (TextField* field : {FTF_InputRoomID.Get(), FTF_InputPassword.Get()}) field->SetAllowedCharacters(u"0-9"_s);
    FTF_InputRoomID->SetMaxLength(3);
    FTF_InputPassword->SetMaxLength(4);
    // The default texts are kept apart from the fields, which don't exist before this step.
    FRoomID.Attach(FTF_InputRoomID);
    FPassword.Attach(FTF_InputPassword);
}

void TUIWindowSeekRoom::Reset() {
    FTF_InputRoomID->SetText({});
    FTF_InputPassword->SetText({});
}

void TUIWindowSeekRoom::Accepted() {
    // Answered before Reset, so that the owner still finds the number and the password in the
    // fields.
    Accept();
    Reset();
}

void TUIWindowSeekRoom::Refused() {
    TUIWindowOf::Refused();
    Reset();
}
