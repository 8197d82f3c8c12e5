/*
 * Collects the counter keys that are asked for by signal and hands the server's answers back as
 * signals. LogicsPerform takes at most one signal from each counter destination and sends its key
 * list as one request. PacketPerform_SC_CounterRet stores each value that comes back and then
 * posts it to the destination that the Destinations table gives for its key. Nothing ties a reply
 * to its request: the key alone decides where the value goes.
 */
#include "Processors/Game/Lobby/Shell/Counter/TProcessorCounter.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_COUNTER;
using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;

namespace {
// Whom a counter is for.
constexpr struct {
    // Several keys may share a destination; the signal carries the key, so the receiver can tell
    // them apart. A key belongs here once, since the search stops at the first match.
    quint32 Key, Destination;
} Destinations[] = {
    {KEY_CopyNum, SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret},
    {KEY_BuyCopyNum, SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret},
    {KEY_CanCopyCount, SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret},
    {KEY_CopyEndTime, SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret},
    {KEY_EFL_CopyHereID, SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret},
    {KEY_CopyHeroCardID, SIGNALDESTINATION_COUNTER_CopyClassRoom_Ret},
    {KEY_VIP_ReceiveState, SIGNALDESTINATION_COUNTER_VIP_Ret},
    {KEY_COUNTER_MilitaryOrdersLimit, SIGNALDESTINATION_COUNTER_MilitaryOrdersLimit_Ret},
    {KEY_MAKE_RAMEN, SIGNALDESTINATION_COUNTER_MakeRamen_Ret},
    {KEY_PurpleNinja_lv30, SIGNALDESTINATION_ACTIVE_PurpleNinja_Ret},
    {KEY_PurpleNinja_lv50, SIGNALDESTINATION_ACTIVE_PurpleNinja_Ret},
    {KEY_GoldNinja, SIGNALDESTINATION_ACTIVE_GoldNinja_Ret},
    {KEY_AdvanceGoldNinja, SIGNALDESTINATION_ACTIVE_DizozNinja_Ret},
    {KEY_AdvancePurpleNinja, SIGNALDESTINATION_ACTIVE_DizozNinja_Ret},
    {KEY_Equipment_Lv30, SIGNALDESTINATION_ACTIVE_Equipment_Ret},
    {KEY_Equipment_Lv50, SIGNALDESTINATION_ACTIVE_Equipment_Ret},
    {KEY_Talisman_Power, SIGNALDESTINATION_ACTIVE_Talisman_Ret},
    {KEY_Talisman_Intellect, SIGNALDESTINATION_ACTIVE_Talisman_Ret},
    {KEY_Talisman_Life, SIGNALDESTINATION_ACTIVE_Talisman_Ret},
    {KEY_Talisman_Agility, SIGNALDESTINATION_ACTIVE_Talisman_Ret},
    {KEY_Jade_Lv3, SIGNALDESTINATION_ACTIVE_Jade_Ret},
    {KEY_Jade_Lv4, SIGNALDESTINATION_ACTIVE_Jade_Ret},
    {KEY_Jade_Lv5, SIGNALDESTINATION_ACTIVE_Jade_Ret},
    {KEY_Jade_Lv6, SIGNALDESTINATION_ACTIVE_Jade_Ret},
    {KEY_Jade_Lv12_Lift, SIGNALDESTINATION_ACTIVE_JadeHF_Ret},
    {KEY_Jade_Lv12_Power, SIGNALDESTINATION_ACTIVE_JadeHF_Ret},
    {KEY_Jade_Lv12_Agile, SIGNALDESTINATION_ACTIVE_JadeHF_Ret},
    {KEY_Jade_Lv12_Intelligence, SIGNALDESTINATION_ACTIVE_JadeHF_Ret},
    {KEY_Recharge, SIGNALDESTINATION_ACTIVE_RechargeDetail_Ret},
    {KEY_AddConsume, SIGNALDESTINATION_ACTIVE_AddConsume_Ret},
    {KEY_FirstRecharge, SIGNALDESTINATION_ACTIVE_RechargeDetail_Ret},
    {KEY_OrgDailyDonate, SIGNALDESTINATION_COUNTER_OrgDailyDonate_Ret},
    {KEY_GodEquipBuyStatus, SIGNALDESTINATION_COMMON_GodEquip_Ret},
    {KEY_FriendFightTimes, SIGNALDESTINATION_COMMON_FriendFightTimes_Ret},
};
} // namespace

void TProcessorCounter::PacketRegisterRoutines() {
    TProcessorGame::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorCounter::PacketPerform_SC_CounterRet>(PACKETID_SC_Counter_CounterRet, this);
}

void TProcessorCounter::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    // A second signal at the same destination waits for the next call, so its keys go out in a
    // packet of their own.
    for (const quint32 destination : SIGNALDESTINATIONS_COUNTER)
        if (const auto signal = SLogicsCore->SignalRetrieve(destination))
            SNetworkCore->PacketSend(PACKETID_CS_Counter_CounterReq,
                                     TCounterRequest{signal->UserData<QList<quint32>>()});
}

void TProcessorCounter::PacketPerform_SC_CounterRet(TPacket& packet) {
    ByteBuffer& data = packet.Data();
    const auto count = data.Read<quint16>();
    // Stops at the announced count or when the data runs out, whichever comes first: a count of 3
    // with two records behind it handles two.
    for (quint32 i = 0; i < count && data.BytesAvailable() > 0; ++i) {
        const auto [key, value] = ReadRecord<TCounterValue>(data);
        // Stored before the signal is posted, so that a receiver can already find it in
        // CounterLimit. A key without a row in Destinations is stored too, but posts nothing.
        SLogicsCore->CounterLimit().Put(key, value);
        const auto found = std::ranges::find(Destinations, key, [](const auto& each) { return each.Key; });
        // The signal carries a signed number: 4294967295 arrives as -1, while CounterLimit was
        // given the unsigned value.
        if (found != std::end(Destinations)) SLogicsCore->SignalPost(found->Destination, key, qint32(value));
    }
}
