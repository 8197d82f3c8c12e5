#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// A second name and code that keep the player's account safe. The hosting page keeps them, and answers.
class TProcessorAccountSafe : public TProcessorLobbyWindows {
public:
    static bool IsOffered(); // by the page, to players who have come some way

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    bool ShortcutOpens(Object* /*context*/) override { return IsOffered(); }

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ProcessorOnOkUp();
    void RegisterAccountCallBack(const Value& answer);

    Ptr<TextField> FName, FCode;
};

// Takes the account over to a partner's site, with the same name and code. Who has none yet is led to where he gets
// them.
class TProcessorAccountTransfer : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnSafe() { Open<TProcessorAccountSafe>(); }
    void ProcessorOnOkUp();
    void RegisterSuccessCallBack(const Value& answer);
    void UpdateText();

    Ptr<TextField> FAddress, FPassword;
    TUIButton FSafe;
};
