#pragma once

#include "Foundation/Network/TTransceiver.h"
#include "Platform/Fields.h"
#include "Platform/Session.h"

// The client's way to the game server. One request:
//
//     SNetworkCore->PacketSend(PACKETID_CS_Friend_LoadRecommendFriend);
class TNetworkCore {
public:
    TTransceiver& Transceiver() { return FTransceiver; }
    bool ConnectionVerify() const { return FTransceiver.ConnectionState() == TTransceiver::CONNECTIONSTATE_Connected; }
    void Update(); // once a frame

    // A packet to fill and send. The pool takes it back at the next update unless somebody holds it.
    Ref<TPacket> PacketAcquire(quint32 identifier) { return FPoolPacket->Acquire(identifier); }

    // Sends the fields in their order, each by its type: numbers, texts, lists, records with a field list. Dropped
    // without a word while there is no connection.
    template <class... Fields> void PacketSend(quint32 identifier, const Fields&... fields) {
        const Ref<TPacket> packet = PacketAcquire(identifier);
        (Wire<Fields>::Write(packet->Data(), fields), ...);
        FTransceiver.PacketTransmit(packet);
    }

private:
    Ref<TPoolPacket> FPoolPacket = Create<TPoolPacket>();
    TTransceiver FTransceiver{*FPoolPacket};
};
inline constexpr Single<TNetworkCore> SNetworkCore;
