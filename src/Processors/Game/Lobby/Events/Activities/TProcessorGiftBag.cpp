/*
 * Runs seven gift bags, each addressed by the type of its button, which is also its index in
 * Activities, Titles and FMarked. News of a group arrives by signal and goes through Take, which
 * sorts it, decides whether the bag stays and sets the marks. The bag for the time online also has
 * a cool-down: SelectOnlineStage starts it and LogicsPerform marks the button when it runs out.
 * Claims from the window and from a click on a button both leave through OnGetGiftBagAward.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorGiftBag.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 RESOURCESID_GiftBags = 0x070000A4;

// By the types of their buttons.
constexpr quint32 Activities[] = {Activity_FirstDayGiftBag, Activity_OnLineGiftBag, Activity_GoldGiftBag,
                                  Activity_7DayGiftBag,     Activity_HFReward,      ACTIVITY_LEVELGIFT,
                                  ACTIVITY_COLLECTGAME};
// The order and length must match Activities, as one type indexes both. A new bag needs an entry
// in each and a higher GIFT_BAG_COUNT.
constexpr Text Titles[] = {u"Primeiro dia", u"", u"", u"Sete dias", u"Fusão", u"Níveis", u"Favoritos"};

bool HasStatus(const TActivityAtoms& group, qint32 status) {
    for (qint32 i = 0; i < group.Count(); ++i)
        if (group.GetActivityAtomByIndex(i)->ActiveStatus == status) return true;
    return false;
}
// First means first in the group's present order, which Take settles by sorting. The result is
// empty if no step has the status.
Ptr<TActivityAtom> FirstWith(const TActivityAtoms& group, qint32 status) {
    for (qint32 i = 0; i < group.Count(); ++i)
        if (const auto atom = group.GetActivityAtomByIndex(i); atom->ActiveStatus == status) return atom;
    return {};
}
} // namespace

void TProcessorGiftBag::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_GiftBag);
    SetLooks(RESOURCESID_GiftBags, u"MC_GiftBags"_s);
    // LogicsPerform reads the cool-down without testing it, so it has to be made here and not with
    // the skin.
    FOnlineCoolingDown = Create<TTimeCoolDown>(CONST_COMMON::TIME_COOLDOWN_Activity_OnlineGiftBag);
    SLogicsCore->Character()->TimeCoolDowns.Add(FOnlineCoolingDown);
}

void TProcessorGiftBag::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Title"_s, FTitle);
    FStages = Create<TUIActivityStages>(this, skin.Clip(u"mc_list"_s), 324);
    FStages->OnReceiveAwards = Bind<&TProcessorGiftBag::OnGetGiftBagAward>(this);
    FStages->OnItemOver = Bind<&TProcessorGiftBag::UIComponentsHintOnOver>(this);
    FStages->OnItemOut = Bind<&TProcessorGiftBag::UIComponentsHintOnOut>(this);
    skin.Button<&TProcessorGiftBag::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorGiftBag::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Without an argument the bag shown last stays. A type that is too high becomes the last bag,
    // for example 9 becomes 6, which keeps the array lookups in range.
    if (arguments.BytesAvailable()) FShown = std::min(arguments.Read<quint32>(), quint32(GIFT_BAG_COUNT - 1));
    UpdateUI();
}

Ptr<TActivityAtoms> TProcessorGiftBag::Group(quint32 type) {
    // The type indexes the array directly, so callers must pass one below 7.
    return SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(Activities[type]);
}

bool TProcessorGiftBag::IsOpen(quint32 type) {
    const auto group = Group(type);
    return group && group->IsOn();
}

void TProcessorGiftBag::UpdateUI() {
    // Take gets here on news as well, when the window may not have been built yet.
    if (!FClip) return;
    FTitle->SetText(Titles[FShown]);
    FStages->Show(Group(FShown).Get());
}

void TProcessorGiftBag::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // The flag is read and cleared only once the time is 0, so it survives the countdown and the
    // button is marked a single time at its end.
    if (FOnlineCoolingDown->TimingTime() == 0 && std::exchange(FChangedOnlineStatus, false))
        Mark(TYPE_ActiveListSecondary_OnLineGiftBag, true);
    UpdateOnlineTip();
    if (const auto signal = SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_ACTIVE_GiftBag_Ret))
        if (const auto group = signal->UserData<Ref<TActivityAtoms>>()) Take(*group);
}

// Not the one that unfolds them.
DisplayNode* TProcessorGiftBag::ButtonOf(quint32 type) const {
    const auto bars = Feature<TProcessorShortcuts>();
    DisplayNode* button = bars ? bars->Button(POSITION_ActiveListSecondary, type) : nullptr;
    // If both lookups give the same node, the bag has no button of its own at the moment, and the
    // tip must not hang on the one that unfolds the row.
    return button && button != bars->Button(POSITION_ActiveList, TYPE_ActiveList_ReceivePacks) ? button : nullptr;
}

// The bag for the time online has no window: its button's tip tells what comes next.
void TProcessorGiftBag::UpdateOnlineTip() {
    const auto group = Group(TYPE_ActiveListSecondary_OnLineGiftBag);
    DisplayNode* button = ButtonOf(TYPE_ActiveListSecondary_OnLineGiftBag);
    if (!group || !button) return;
    Ptr<TActivityAtom> gift = FirstWith(*group, 1);
    if (!gift) gift = FirstWith(*group, Activity_CantReceive);
    if (!gift) return;
    const bool ready = FOnlineCoolingDown->TimingTime() == 0;
    const TOnlineTip now{button, quint32(gift->Identifier()), ready};
    // This runs with every LogicsPerform, so the tip is built again only when the button, the gift
    // or its readiness differs from last time. The button counts too, because a new node has no
    // tip yet.
    if (std::exchange(FOnlineTip, now) == now) return;
    QString tip = ready ? STRING_COMMON::STRING_CanReward : STRING_COMMON::STRING_NextCanReward;
    // If the gift has no list of items this is empty, and the tip is just its headline. Otherwise
    // each item adds a line such as Name*3.
    const TInventories items = gift->InventoriesVect.value(0);
    for (qint32 i = 0; i < items.Count(); ++i) {
        const TInventory& item = *items.At(i);
        tip += u'\n' + item.Name + u'*' + QString::number(item.Quantity);
    }
    Overlayers().HintOn(button, tip);
}

void TProcessorGiftBag::Take(TActivityAtoms& group) {
    const auto* found = std::ranges::find(Activities, group.Identifier());
    if (found == std::end(Activities)) return;
    // The distance from the start of the array is the button's type: Activity_7DayGiftBag is found
    // at 3, so its type is 3.
    const auto type = quint32(found - Activities);
    // Sorting comes before the rest, since SelectOnlineStage and later clicks take the first step
    // that fits.
    group.SortActivityAtoms();
    // Set by a click on the gold bag. The first news of that bag afterwards opens the VIP
    // shortcut, and the exchange keeps later news from doing so again.
    if (type == TYPE_ActiveListSecondary_GoldGiftBag && std::exchange(FGoldISGotoVip, false))
        GotoShortcut(POSITION_Avatar, TYPE_Avatar_VIP);
    // This can switch the group off, so it must come before the test of IsOn below.
    CheckGiftBag(type, group);
    if (type == TYPE_ActiveListSecondary_OnLineGiftBag && group.IsOn()) SelectOnlineStage(group);
    if (type == FShown) UpdateUI();
}

// A bag with nothing left goes. The button of one with something to claim is marked, and so is that which unfolds them.
void TProcessorGiftBag::CheckGiftBag(quint32 type, TActivityAtoms& group) {
    if (!group.IsOn()) return;
    const bool claimable = HasStatus(group, 1);
    // Steps that still wait keep a bag alive, except for gold, which goes as soon as nothing in it
    // can be claimed.
    const bool waits = type != TYPE_ActiveListSecondary_GoldGiftBag && HasStatus(group, Activity_CantReceive);
    if (!claimable && !waits) group.SetIsOn(false);
    // This bag is marked until one of its steps has been received, even while nothing can be
    // claimed. The others are marked only for a claimable step.
    if (type == TYPE_ActiveListSecondary_CollectGame) Mark(type, !HasStatus(group, Activity_AlreadyReceive));
    else Mark(type, claimable);
}

void TProcessorGiftBag::Mark(quint32 type, bool on) {
    // Each mark is remembered so that the unfolding button can be worked out from all of them: if
    // types 1 and 3 are marked and 1 is cleared, one remains and that button stays lit.
    FMarked[type] = on;
    ProcessorOnCheckIconStatus(POSITION_ActiveListSecondary, type, on);
    ProcessorOnCheckIconStatus(POSITION_ActiveList, TYPE_ActiveList_ReceivePacks,
                               std::ranges::count(FMarked, true) > 0);
}

// The first that can be claimed, else the first that waits for its time.
void TProcessorGiftBag::SelectOnlineStage(const TActivityAtoms& group) {
    // Time 0 stands for ready. The flag isn't needed here, as CheckGiftBag has already marked the
    // button.
    if (FirstWith(group, 1)) return FOnlineCoolingDown->SetTimingTime(0);
    const auto waiting = FirstWith(group, Activity_CantReceive);
    if (!waiting) return;
    FOnlineCoolingDown->SetTimingTime(waiting->ConditionValue.value(0).ToUInt());
    // Tells LogicsPerform to mark the button when the countdown ends.
    FChangedOnlineStatus = true;
}

bool TProcessorGiftBag::OnGiftBagClick(quint32 type) {
    const bool online = type == TYPE_ActiveListSecondary_OnLineGiftBag;
    if (!online && type != TYPE_ActiveListSecondary_GoldGiftBag) return false;
    const auto group = Group(type);
    // True means that the click is dealt with, even if nothing is sent, as here while the time
    // still runs. The caller then has no window to open.
    if (!group || (online && FOnlineCoolingDown->TimingTime() > 0)) return true;
    Ptr<TActivityAtom> gift = FirstWith(*group, 1);
    if (!gift && online) gift = FirstWith(*group, Activity_CantReceive); // its time is over: the server decides
    if (!gift) return true;
    // Set before the request, so that Take finds it when the news arrives. A claim for the time
    // online clears it.
    FGoldISGotoVip = !online;
    OnGetGiftBagAward(gift->Identifier());
    ProcessorClose();
    return true;
}

void TProcessorGiftBag::OnGetGiftBagAward(quint32 atom) {
    // An atom of 0 names no step, so nothing is sent.
    if (atom) SNetworkCore->PacketSendOnce(PACKETID_CS_Activity_ReceiveAwardsReq, atom);
}
