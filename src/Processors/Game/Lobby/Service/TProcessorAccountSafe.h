#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// A second name and code that keep the player's account safe. The hosting page keeps them, and answers.
class TProcessorAccountSafe : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    bool ShortcutOpens(Object* context) override; // the page offers it, to players who have come some way

    std::function<void()> OnLickProcessorAccountTransfer; // it is safe now

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ProcessorOnOkUp();
    void RegisterAccountCallBack(const Value& answer);

    Ptr<TextField> FName, FCode;
};

// Takes the account over to a partner's site, with the same name and code.
class TProcessorAccountTransfer : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ProcessorOnOkUp();
    void RegisterSuccessCallBack(const Value& answer);
    void UpdateText();

    Ptr<TextField> FAddress, FPassword;
};
