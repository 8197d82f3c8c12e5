#pragma once

#include "Processors/Game/Windows/TUIDefaultText.h"
#include "Processors/Game/Windows/TUIWindow.h"

// Asks for the number of a room and its password. Both are forgotten once the dialog is answered.
class TUIWindowSeekRoom : public TUIWindowOf<TUIWindowSeekRoom> {
public:
    void Construct(TUIComponent* parent);

    // What stands in the fields; set: what they show until the player types.
    QString RoomID() const { return FTF_InputRoomID->Text(); }
    void SetRoomID(const QString& room) { FRoomID.SetText(room); }
    QString Password() const { return FTF_InputPassword->Text(); }
    void SetPassword(const QString& password) { FPassword.SetText(password); }
    void Reset();

protected:
    void ConstruceComponentTextfield() override;
    void Accepted() override;
    void Refused() override;

private:
    Ptr<TextField> FTF_InputRoomID, FTF_InputPassword;
    TUIDefaultText FRoomID, FPassword;
};
