/*
 * Shows one recharge gift at a time and lets the player claim it. Its data comes by signals that
 * LogicsPerform collects: the group of gifts goes to Take, the gold bought so far into a field.
 * Both lead to UpdateActiveProgress, which picks the gift, and ShowPage, which draws it. A claim
 * only sends a packet; what shows changes when new data arrives.
 */
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorFirstRecharge.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_RECHARGE.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_CONFIGVALUE;
using namespace CONST_SHORTCUTS;
using namespace CONST_SIGNAL;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr quint32 RESOURCESID_Swf_FirstRecharge = 0x07000000 + CONST_MODULES::MODULE_FirstRecharge;
constexpr quint32 VIPEXP_Few = 90;
// Indexes into FPages. The clip names in SkinDispatch have to stand in the same order.
constexpr int PAGE_First = 0, PAGE_Others = 1;
} // namespace

void TProcessorFirstRecharge::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_FirstRecharge);
    SetLooks(RESOURCESID_Swf_FirstRecharge, u"MC_FirstRecharge"_s);
}

void TProcessorFirstRecharge::SkinDispatch(const Skin& skin) {
    using T = TProcessorFirstRecharge;
    const QString names[] = {u"MC_FirstRechargeGift"_s, u"MC_Recharge"_s};
    for (int i = 0; i < 2; ++i) {
        skin.Part(names[i], FPages[i].Clip);
        skin.In(names[i]).Text(u"TF_GiftValue"_s, FPages[i].GiftValue);
    }
    // The value of the gift stands on the window and again on both pages, so ShowPage writes it
    // twice.
    skin.Text(u"TF_GiftValue"_s, FGiftValue);
    skin.Text(u"MC_Recharge/TF_CurRecharge"_s, FCurRecharge);
    skin.Text(u"MC_Recharge/TF_NeedRecharge"_s, FNeedRecharge);
    skin.Clip(u"MC_Effect"_s, FEffect);
    FItems = MakeShowItems(FClip.Get(), CAPACITY_Slots);
    FGetReward = skin.Button(u"BTN_GetReward"_s);
    FGetReward->On<&T::GetRewardOnClick>(Pointer::Click, this); // also while it is off: then it says why
    skin.Button<&T::RechargeOnClick>(u"BTN_Recharge"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Clip(u"MC_FirstRechargeGift/MC_Tip"_s), SYSTEMLANGUAGE_FIRST_RECHARGE_NINJA_TIP);
    // Nothing shows and nothing can be claimed until UpdateActiveProgress has found a gift.
    for (int page : {PAGE_First, PAGE_Others}) FPages[page].Clip->SetVisible(false);
    FGetReward.SetEnabled(false);
}

void TProcessorFirstRecharge::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The group may have come while the window was closed, so what is known already shows without
    // waiting for the answer.
    UpdateActiveProgress();
}

void TProcessorFirstRecharge::AskServer() { PerformPacket_CS_UpdateCounterReq(); }

void TProcessorFirstRecharge::PerformPacket_CS_UpdateCounterReq() {
    SLogicsCore->SignalPost(SIGNALDESTINATION_ACTIVE_RechargeDetail_Req, 0, 0,
                            QList<quint32>{CONST_COUNTER::KEY_FirstRecharge});
}

void TProcessorFirstRecharge::Unmount() {
    TProcessorLobbyWindows::Unmount();
    if (FClip) PlayEffects(true);
}

void TProcessorFirstRecharge::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // The group is taken even when the window is hidden, because Take also sets the state of the
    // shortcut. The counter below matters just to what shows, so it waits behind the check.
    if (const auto signal = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_ACTIVE_FirstRecharge_Ret))
        if (const auto group = signal->UserData<Ref<TActivityAtoms>>()) Take(*group);
    if (!Visible()) return;
    if (const auto counter = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_ACTIVE_RechargeDetail_Ret)) {
        // A counter with another key leaves the sum as it is.
        if (counter->Identifier() == CONST_COUNTER::KEY_FirstRecharge) FRechargeValue = quint32(counter->Value());
        UpdateActiveProgress();
    }
}

// Once the last gift is taken, there is no button any more.
void TProcessorFirstRecharge::Take(TActivityAtoms& group) {
    FActivityAtoms = &group;
    // Sorting comes first, because positions have a meaning from here on: index 0 gets the page of
    // its own, and the last gift decides whether all is done.
    group.SortActivityAtoms();
    // This reads FActivityAtoms, so the group has to be stored before.
    PlayEffectFirstRecharge();
    const auto last = group.GetActivityAtomByIndex(group.Count() - 1);
    if (!last || last->ActiveStatus != Activity_AlreadyReceive) {
        if (FClip && Visible()) PerformPacket_CS_UpdateCounterReq(); // he may have bought gold meanwhile
        return UpdateActiveProgress();
    }
    ProcessorClose();
    group.SetIsOn(false);
}

// Its button draws the eye of who has never bought gold.
void TProcessorFirstRecharge::PlayEffectFirstRecharge() {
    const TVip& vip = SLogicsCore->Character()->VipData;
    // All three must hold: the configured value isn't 0, the level is 0, and the experience is at
    // most 90. At level 0, 90 still counts and 91 doesn't.
    const bool special =
        ConfigValueOrNone(CONFIGVALUE_ID_FIRST_RECHARGE).ToInt() != 0 && vip.VipExp <= VIPEXP_Few && vip.VipLevel == 0;
    if (const auto bars = Feature<TProcessorShortcuts>())
        bars->ShowSpecialNotification(POSITION_ActiveList, TYPE_ActiveList_FirstRecharge, special);
    // The special notice takes the place of the usual sign, so that one is left alone here.
    if (special) return;
    bool claimable = false;
    // A status above 0 can be claimed, 0 can't yet, and those below 0 are passed over by
    // UpdateActiveProgress.
    for (qint32 i = 0; i < FActivityAtoms->Count(); ++i)
        claimable |= FActivityAtoms->GetActivityAtomByIndex(i)->ActiveStatus > 0;
    ProcessorOnCheckIconStatus(POSITION_ActiveList, TYPE_ActiveList_FirstRecharge, claimable);
}

void TProcessorFirstRecharge::PlayEffects(bool on) {
    if (on) FEffect->Play();
    else FEffect->Stop();
    FEffect->SetVisible(on);
}

// The first gift that isn't taken yet.
void TProcessorFirstRecharge::UpdateActiveProgress() {
    // The skin and the group come in either order; whichever is second gets past this.
    if (!FClip || !FActivityAtoms) return;
    // With the statuses -1, 1, 0 the gift at index 1 is chosen, on the page for the others, and
    // the button is enabled. If all are below 0, the gift chosen before stays.
    for (qint32 i = 0; i < FActivityAtoms->Count(); ++i) {
        const auto atom = FActivityAtoms->GetActivityAtomByIndex(i);
        if (atom->ActiveStatus < 0) continue;
        FActivityAtom = atom.Get();
        ShowPage(i == 0 ? PAGE_First : PAGE_Others);
        break;
    }
    if (FActivityAtom) FGetReward.SetEnabled(FActivityAtom->ActiveStatus > 0);
}

void TProcessorFirstRecharge::ShowPage(int page) {
    for (int i : {PAGE_First, PAGE_Others}) FPages[i].Clip->SetVisible(i == page);
    // The effect belongs to the first gift; on the other page it is stopped and hidden.
    PlayEffects(page == PAGE_First);
    const QString value = QString::number(FActivityAtom->Price);
    FGiftValue->SetText(value);
    FPages[page].GiftValue->SetText(value);
    FCurRecharge->SetText(QString::number(FRechargeValue));
    FNeedRecharge->SetText(FActivityAtom->ConditionValue.value(0).ToText());
    FItems->UpdateUI(FActivityAtom->InventoriesVect.value(0));
}

void TProcessorFirstRecharge::GetRewardOnClick() {
    // Until a group has come there is no gift to claim.
    if (!FActivityAtom) return;
    if (FActivityAtom->ActiveStatus <= 0) return EffectGenerateText(STRING_RECHARGE::STRING_Recharge);
    // Nothing is marked as taken here. The gift moves on when the next group reaches Take.
    SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_Activity_ReceiveAwardsReq,
                                 quint32(FActivityAtom->Identifier()));
}

void TProcessorFirstRecharge::RechargeOnClick() { SExternalCore->NavigateToRecharge(); }
