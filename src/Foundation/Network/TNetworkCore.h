#pragma once

#include "Foundation/Network/TTransceiver.h"
#include "Platform/Clock.h"
#include "Platform/Fields.h"
#include "Platform/Session.h"

// The client's way to the game server. One request:
//
//     SNetworkCore->PacketSend(PACKETID_CS_Friend_LoadRecommendFriend);
class TNetworkCore : public Owner {
public:
    static constexpr qint64 TIME_Answer = 10'000; // longer nobody waits for one
    std::function<void()> OnUnanswered;           // something that costs, for so long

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
        Transmit(packet);
    }
    // For what costs something: nothing is sent while the last one is unanswered. The answer has the same number in its
    // range. Before a request whose answer has another one, ask Expect.
    template <class... Fields> void PacketSendOnce(quint32 identifier, const Fields&... fields) {
        if (Expect(AnswerTo(identifier))) PacketSend(identifier, fields...);
    }
    bool Expect(quint32 answer);   // false: it is expected already
    void Answered(quint32 answer); // any that has come

private:
    static quint32 AnswerTo(quint32 request);
    void Transmit(TPacket* packet);

    QHash<quint32, Clock::Handle> FExpected; // answers, and how long
    Ref<TPoolPacket> FPoolPacket = Create<TPoolPacket>();
    TTransceiver FTransceiver{*FPoolPacket};
};
inline constexpr Single<TNetworkCore> SNetworkCore;
