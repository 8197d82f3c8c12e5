/*
 * Keeps the activity groups and their atoms in SLogicsCore->ActivityModes() in step with the
 * server, without a window of its own. A load reply creates or updates groups and atoms, then asks
 * for the status of those that are on. The status reply stores the values, posts a signal for each
 * changed group that has a destination, and tells the lobby's buttons. Claimed awards and server
 * notices ask for a group's status again, and LogicsPerform requests a new load when a group's
 * daily check is due.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityData.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Utilities/Rewards.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;

namespace {
constexpr quint32 DAY_Seconds = 24 * 60 * 60;

// The windows, by the activities that each shows.
constexpr FixedList GiftBags{1u, 2u, 3u, 4u, 27u, 30u, 31u};
constexpr FixedList Inner{10u, 11u, 12u, 13u, 14u, 15u, 16u, 17u, 18u, 19u, 20u, 21u, 25u, 26u, 28u, 32u};
constexpr FixedList Recharges{6u, 7u, 8u, 9u, 23u, 24u, 29u, 33u};
} // namespace

void TProcessorActivityData::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    // The module just handles data, so it stays hidden.
    SetVisible(false);
}

void TProcessorActivityData::PacketRegisterRoutines() {
    TProcessorLobbyModule::PacketRegisterRoutines();
    using T = TProcessorActivityData;
    FPacketRoutines.Register<&T::PacketPerform_SC_LoadActiviesInfoRet>(PACKETID_SC_Activity_LoadActivityInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ActivieStatusRet>(PACKETID_SC_Activity_ActivityStatusRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ReceiveAwardsRet>(PACKETID_SC_Activity_ReceiveAwardsRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ActivityNotify>(PACKETID_SC_Activity_ActivityNotify, this);
}

quint32 TProcessorActivityData::Destination(quint32 activity) {
    // The three lists have no number in common, so the order of these tests does not matter: 27
    // leads to the gift bag, 28 to the inner window and 29 to the recharges. An activity found
    // nowhere gives 0, for which no signal is posted.
    if (GiftBags.Contains(activity)) return SIGNALDESTINATION_ACTIVE_GiftBag_Ret;
    if (Inner.Contains(activity)) return SIGNALDESTINATION_ACTIVE_Inner_Ret;
    if (Recharges.Contains(activity)) return SIGNALDESTINATION_ACTIVE_Recharge_Ret;
    return activity == Activity_FirstRecharge ? SIGNALDESTINATION_ACTIVE_FirstRecharge_Ret : 0;
}

void TProcessorActivityData::ProcessorOnActiveInfoReq() {
    SNetworkCore->PacketSend(PACKETID_CS_Activity_LoadActivityInfoReq);
}

void TProcessorActivityData::ActivieStatusReq(const QList<quint32>& atoms) {
    // An empty list sends nothing, so callers need not test for it.
    if (!atoms.isEmpty())
        SNetworkCore->PacketSend(PACKETID_CS_Activity_ActivityStatusReq, TActivityStatusRequest{atoms});
}

void TProcessorActivityData::ActivieStatusReq(const TActivityAtoms& group) {
    QList<quint32> atoms;
    // This takes in the atoms of the group that are off too, whereas the request after a load
    // names just those that are on.
    for (qint32 i = 0; i < group.Count(); ++i) atoms += group.GetActivityAtomByIndex(i)->Identifier();
    ActivieStatusReq(atoms);
}

void TProcessorActivityData::Notify() {
    // Groups call this through ChgIconStatus. Until the first load reply has been handled the
    // buttons are not told, as the groups are still being built.
    if (FIsInit) SLobbyNews->Buttons.Tell();
}

// Each group is asked for anew once a day.
void TProcessorActivityData::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    const quint32 now = STimingCore->GetServerTime();
    const auto modes = SLogicsCore->ActivityModes();
    bool due = false;
    for (qint32 i = 0; i < modes->Count(); ++i) {
        const auto group = modes->GetActivityAtomsByIndex(i);
        if (now < group->CheckTime) continue;
        // The step starts from the old check time, not from now, so checks do not drift: a check
        // due at 1000 and made at 1005 is next due at 87400.
        group->CheckTime += DAY_Seconds;
        // An empty group has its time moved on but causes no request.
        due |= group->Count() > 0;
    }
    // One request covers all groups, however many of them are due.
    if (due) ProcessorOnActiveInfoReq();
}

void TProcessorActivityData::PacketPerform_SC_LoadActiviesInfoRet(TPacket& packet) {
    const auto modes = SLogicsCore->ActivityModes();
    QList<quint32> open;
    for (const TActivityAtomEntry& entry : packet.Read<TActivityInfo>().Atoms) {
        // Existing groups and atoms are updated in place and missing ones created. Those that the
        // reply leaves out stay as they are.
        Ptr<TActivityAtoms> group = modes->GetActivityAtomsByIdentifier(entry.Group);
        if (!group) {
            const auto made = Create<TActivityAtoms>(entry.Group);
            // The callback is set before the group joins the modes, so a change of its icon can
            // reach Notify from the start.
            made->ChgIconStatus = Bind<&TProcessorActivityData::Notify>(this);
            modes->Add(made);
            group = made;
        }
        Ptr<TActivityAtom> atom = group->GetActivityAtomByIdentifier(entry.Atom);
        if (!atom) {
            const auto made = Create<TActivityAtom>(entry.Atom);
            group->Add(made);
            atom = made;
        }
        atom->StartTime = entry.Start;
        atom->EndTime = entry.End;
        atom->IsOn = entry.IsOn;
        // Atoms that are off are left out of the status request below.
        if (entry.IsOn) open += entry.Atom;
    }
    modes->Sort();
    ActivieStatusReq(open);
    // Set at the end, so that Notify stays silent while the first load is building groups.
    FIsInit = true;
}

void TProcessorActivityData::PacketPerform_SC_ActivieStatusRet(TPacket& packet) {
    QList<TActivityAtoms*> changed;
    for (const TActivityStatus& status : packet.Read<TActivityStatuses>().Atoms) {
        const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(status.Group);
        const auto atom = group ? group->GetActivityAtomByIdentifier(status.Atom) : Ptr<TActivityAtom>();
        // A status for a group or atom that no load has brought is skipped, not created.
        if (!atom) continue;
        atom->ActiveStatus = status.Status;
        // Each group is noted once. Three statuses for group 6 lead to a single signal, to the
        // recharge window.
        if (!changed.contains(group.Get())) changed += group.Get();
    }
    // The signals wait until the whole reply is stored, so a receiver does not see a group that is
    // half updated.
    for (TActivityAtoms* group : changed)
        if (const quint32 destination = Destination(group->Identifier()))
            SLogicsCore->SignalPost(destination, group->Identifier(), 0, Ref<TActivityAtoms>(group));
    Notify();
}

void TProcessorActivityData::PacketPerform_SC_ReceiveAwardsRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The server names the award by a TActiveList row, whose Type is the number of the group it
    // belongs to.
    const auto row = FindRow<TActiveList>(packet.Read<quint32>());
    if (!row) return;
    // The row lists award ids, each of which may hold several fixed awards; they are joined so
    // that one message names them together. Ids without a row add nothing.
    QList<TFixedAward> rewards;
    for (const quint32 award : row->ClientAwardVect)
        if (const auto each = FindRow<TAward>(award)) rewards += each->FixedAwards;
    // Investment funds are bought, so they get a purchase message instead of the list of rewards.
    EffectGenerateText(row->Type == Activity_InvestmentFunds ? QString(STRING_BASEACTIVITY::FORMAT_BUY_SUCCESSED)
                                                             : Rewards::Received(rewards));
    // The claim changes no status here; the new one is fetched for the whole group.
    if (const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(row->Type))
        ActivieStatusReq(*group);
}

void TProcessorActivityData::PacketPerform_SC_ActivityNotify(TPacket& packet) {
    const auto row = FindRow<TActiveList>(packet.Read<quint32>());
    // The notice carries a row id and no status, so the group is found through the row and asked
    // about. An unknown row or group ends it without a request.
    const auto group =
        row ? SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(row->Type) : Ptr<TActivityAtoms>();
    if (group) ActivieStatusReq(*group);
}
