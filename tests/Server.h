#pragma once

#include "Foundation/Network/TNetworkCore.h"

#include <gtest/gtest.h>

// The game server's place in a test of a screen. The client is connected to it, without a socket.
//
//     Server server;
//     Click(button);
//     EXPECT_EQ(server.Take<TMailSend>(PACKETID_CS_Mail_SendMailReq).Detail, u"Olá!"_s);
//     server.Answer(*window, PACKETID_SC_Mail_SendMailRep, 1); // refused
//     EXPECT_TRUE(server.Silent());
class Server : public Owner {
public:
    Server() { SNetworkCore->Transceiver().ConnectLocally(Bind<&Server::Receive>(this)); }

    // The content of the oldest packet that the client has sent and nobody has taken.
    template <class Request> Request Take(quint32 identifier) {
        Request request{};
        if (Silent()) {
            ADD_FAILURE() << "Nothing was sent";
            return request;
        }
        ByteBuffer packet(FSent.takeFirst());
        EXPECT_EQ(packet.Read<quint32>(), identifier);
        Wire<Request>::Read(packet, request);
        EXPECT_EQ(packet.BytesAvailable(), 0) << "Bytes after the request";
        return request;
    }
    void Take(quint32 identifier) { // one without content
        struct TNothing {
            void Fields(FieldVisitor&) {}
        };
        Take<TNothing>(identifier);
    }
    void Forget() { FSent.clear(); } // what features have sent by themselves until now
    bool Silent() const { return FSent.isEmpty(); }

    // Hands a packet with these fields to a processor.
    template <class Processor, class... Fields>
    void Answer(Processor& processor, quint32 identifier, const Fields&... fields) {
        const Ref<TPacket> packet = SNetworkCore->PacketAcquire(identifier);
        (Wire<Fields>::Write(packet->Data(), fields), ...);
        packet->Data().SetPosition(0);
        SNetworkCore->Answered(identifier);
        processor.PacketProcess(packet);
    }

private:
    void Receive(const QByteArray& frame) { FSent.append(frame.mid(4)); }
    QList<QByteArray> FSent;
};
