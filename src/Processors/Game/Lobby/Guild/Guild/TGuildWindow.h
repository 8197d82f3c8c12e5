#pragma once

#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildLists.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"
#include "Processors/Game/Windows/TUIPurchase.h"
#include "Utilities/Skin.h"

// The base of the guild's windows and of the pages in them. They show what the player's guild and the lists say when
// UpdateUI is called, send the requests of their own buttons, and ask the controller for the rest.
class TGuildWindow : public TUIBaseWindow {
public:
    std::function<void()> OnClose;
    std::function<void(const QString& text)> OnEffectText;
    std::function<void(const QString& question, std::function<void()> yes)> OnAsk;
    std::function<void(const TPurchase&, std::function<void()> paid)> OnPay; // with gold
    std::function<void(DisplayNode* node, const QString& hint)> OnHint; // for a node that tells more under the pointer

    void Construct(TUIComponent* parent, const TGuildLists* lists);
    virtual void AskServer() {} // for what only its open page shows

protected:
    static TBaseOrganization& Guild(); // the player's own
    const TGuildLists& Lists() const { return *FLists; }
    void ButtonCloseOnClick() { OnClose(); }

private:
    const TGuildLists* FLists = nullptr;
};
