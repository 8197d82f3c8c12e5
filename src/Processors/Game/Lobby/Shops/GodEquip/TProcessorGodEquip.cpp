/*
 * Shows the equipment set of the main hero's profession with its old and new price, and sells it
 * for gold. SkinDispatch fills the window from the configuration and leaves the buy button off;
 * LogicsPerform turns it on once the count that AskServer requested has come and lies below the
 * limit. ButtonOnBuy checks the gold and hands the purchase to Pay, whose callback sends the
 * request. A successful answer turns the button off again.
 */
#include "Processors/Game/Lobby/Shops/GodEquip/TProcessorGodEquip.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_NEWMALL.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_COUNTER;
using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;

namespace {
constexpr quint32 RESOURCESID_SWF_GODEQUIP = 0x0700003A;

// The templates of the set for this profession; none when there is no such set.
QList<quint32> SetFor(quint32 profession) {
    QList<quint32> pieces;
    const Value sets = ConfigValueOrNone(GODEQUIP_CREDITSUIT);
    // Once a matching set has filled the list, isEmpty() shuts out later sets for the same
    // profession, so the first one with pieces wins and two are never mixed.
    for (const Value& set : sets.AsList())
        if (set[u"pro"].ToUInt() == profession && pieces.isEmpty())
            for (const Value& piece : set[u"value"].AsList()) pieces += piece.ToUInt();
    return pieces;
}
} // namespace

void TProcessorGodEquip::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_GodEquip);
    SetLooks(RESOURCESID_SWF_GODEQUIP, u"MC_GodEquip"_s);
}

void TProcessorGodEquip::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorGodEquip::PerformPacket_SC_BuyGodEquip>(PACKETID_SC_Common_BuyGodEquip_Ret,
                                                                                this);
}

void TProcessorGodEquip::SkinDispatch(const Skin& skin) {
    FItems = MakeShowItems(FClip, MAX_COUNT);
    const auto hero = SLogicsCore->Character()->MainHero();
    // Without a main hero the lookup uses profession 0.
    FItems->UpdateUI(RowItems::Make(SetFor(hero ? hero->Profession : 0), {}));
    const Value prices = ConfigValueOrNone(GODEQUIP_PRICE);
    // The first price row holds the old price and the second the one that is charged; in both the
    // amount is the second element. FPrice must come from the same row as TF_New, or the player
    // pays something other than what he reads.
    FPrice = prices[1][1].ToInt();
    skin.Text(u"MC_SpecialPrice/TF_Old"_s)->SetText(prices[0][1].ToText());
    skin.Text(u"MC_SpecialPrice/TF_New"_s)->SetText(prices[1][1].ToText());
    skin.Button<&TProcessorGodEquip::ButtonOnBuy>(u"MC_SpecialPrice/BTN_BecomeVIP"_s, FBuy);
    FBuy.SetEnabled(false); // until it is known how many times he has bought it
    skin.Button<&TProcessorGodEquip::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorGodEquip::AskServer() {
    SLogicsCore->SignalPost(SIGNALDESTINATION_COMMON_GodEquip_Req, 0, 0, QList<quint32>{KEY_GodEquipBuyStatus});
}

void TProcessorGodEquip::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // FBuy is filled by SkinDispatch, so nothing may touch it before the clip exists.
    if (!FClip || !Visible()) return;
    const auto bought = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COMMON_GodEquip_Ret);
    // The signal carries other keys too, hence the check of the identifier. With a limit of 1, a
    // count of 0 turns the button on and a count of 1 turns it off.
    if (bought && bought->Identifier() == KEY_GodEquipBuyStatus)
        FBuy.SetEnabled(bought->Value() < ConfigValueOrNone(GODEQUIP_BUYLIMIT).ToInt());
}

void TProcessorGodEquip::ButtonOnBuy() {
    // Too little gold leads to the recharge offer, and no purchase is asked for.
    if (qint64(SLogicsCore->Character()->CreditGold()) < FPrice) return ShowRecharge();
    TPurchase purchase;
    purchase.Cost = FPrice;
    purchase.AskAlways = true;
    purchase.Text = TUtilityString::Format(CONST_SYSTEMLANGUAGE::ConsumerConfirm_GodEquip, FPrice);
    Pay(purchase, [] { SNetworkCore->PacketSendOnce(PACKETID_CS_Common_BuyGodEquip_Req, quint32(0)); });
}

void TProcessorGodEquip::PerformPacket_SC_BuyGodEquip(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The answer may find the skin not yet made, and then there is no button to turn off.
    if (FBuy) FBuy.SetEnabled(false);
    EffectGenerateText(STRING_NEWMALL::S6);
}
