/*
 * Declares two windows that add no state of their own to the lobby window: each chooses its skin
 * in Construct and wires the buttons in SkinDispatch.
 */
#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// What a top-up gives back.
class TProcessorRechargeCashback : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ButtonOnGotoRecharge();
};

// What the VIP levels offer.
class TProcessorVipWelfare : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
};
