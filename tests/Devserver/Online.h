#pragma once

#include "Platform/Session.h"
#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"

#include <QTimer>

#include <gmock/gmock.h>

// Ana is online: what she asks the local server is answered, and the answers go nowhere.
struct Online : testing::Test {
    Online() {
        World::Here().Begin();
        Answers.AddFeatures();
        Connection.Login.OperatorUserID = u"ana"_s;
        Ana().Connection = &Connection;
    }
    ~Online() override { World::Here().Begin(); }
    static Player& Ana() { return World::Here().Named(u"ana"_s); }

    template <class... Fields> void Ask(quint32 identifier, const Fields&... fields) {
        ByteBuffer question;
        (Wire<Fields>::Write(question, fields), ...);
        ByteBuffer data(question.Bytes());
        Answers.Reply(Connection, identifier, data);
    }
    // What happens to whoever is online now and then, happens at once, again and again.
    void Hurry(const QString& name) {
        Answers.Greet(Connection);
        Socket.findChild<QTimer*>(name)->setInterval(0);
    }

    const Session TheSession;
    GameAnswers Answers;

private:
    struct TNowhere : QTcpSocket {
        TNowhere() { setOpenMode(ReadWrite); }
        qint64 writeData(const char*, qint64 size) override { return size; }
    };
    TNowhere Socket;
    GamePlayer Connection{&Socket, TPacketCipherServer(TPacketCipherKeys::Load())};
};
