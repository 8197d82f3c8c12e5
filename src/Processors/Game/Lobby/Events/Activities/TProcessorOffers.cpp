/*
 * Two plain windows that inform about offers. For each, Construct lets the base set itself up and
 * then names the skin, and SkinDispatch ties the skin's buttons to methods. Only the cashback
 * window has an action besides closing.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorOffers.h"

#include "Externals/TExternalCore.h"

namespace {
constexpr quint32 RESOURCE_SWF_RECHARGECASHBACK = 0x070000A3, SWF_VipWelfare = 0x98000173;
} // namespace

void TProcessorRechargeCashback::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCE_SWF_RECHARGECASHBACK, u"MC_RechargeCashback"_s);
}

void TProcessorRechargeCashback::SkinDispatch(const Skin& skin) {
    skin.Button<&TProcessorRechargeCashback::ButtonOnGotoRecharge>(u"BTN_GotoRecharge"_s);
    skin.Button<&TProcessorRechargeCashback::ProcessorClose>(u"BTN_Close"_s);
}

// This only leads to the recharge page through the external core. It doesn't close the window.
void TProcessorRechargeCashback::ButtonOnGotoRecharge() { SExternalCore->NavigateToRecharge(); }

void TProcessorVipWelfare::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(SWF_VipWelfare, u"MC_vipWelfare"_s);
}

void TProcessorVipWelfare::SkinDispatch(const Skin& skin) {
    skin.Button<&TProcessorVipWelfare::ProcessorClose>(u"BTN_Close"_s);
}
