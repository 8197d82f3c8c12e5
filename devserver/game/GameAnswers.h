#pragma once

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/game/GamePlayer.h"

#include <QSet>

#include <map>

// What a game server replies, by the packet that asks. Each feature has a file of its own, devserver/features/Mail.cpp:
//
//     void AnswersMail(GameAnswers& answers) {
//         answers.Answer<TMailDelete>(PACKETID_CS_Mail_DelMailReq, [](GamePlayer& player, const TMailDelete& mails) {
//             player.Send(PACKETID_SC_Mail_DelMailRep, 0u, mails);
//         });
//     }
class GameAnswers {
public:
    // The last one that is given for a packet counts: a test can put its own in the place of the usual one.
    template <class Request, class Handler> void Answer(quint32 identifier, Handler handler) {
        FHandlers[identifier] = [handler](GamePlayer& player, ByteBuffer& data) {
            Request request{};
            Wire<Request>::Read(data, request);
            handler(player, std::as_const(request));
        };
    }
    template <class Handler> void Answer(quint32 identifier, Handler handler) { // a request without content
        FHandlers[identifier] = [handler](GamePlayer& player, ByteBuffer&) { handler(player); };
    }
    // What the server sends of itself when a player comes in.
    void Enter(std::function<void(GamePlayer&)> greeting) { FGreetings.push_back(std::move(greeting)); }

    QSet<QString> Newcomers; // accounts without a character: they make one before they come in

    void AddFeatures(); // those of all files; the build writes the list

    void Reply(GamePlayer& player, quint32 identifier, ByteBuffer& data) const { // passes over what it doesn't know
        const auto handler = FHandlers.find(identifier);
        if (handler != FHandlers.end()) handler->second(player, data);
    }
    void Greet(GamePlayer& player) const {
        for (const auto& greeting : FGreetings) greeting(player);
    }

private:
    std::map<quint32, std::function<void(GamePlayer&, ByteBuffer&)>> FHandlers;
    std::vector<std::function<void(GamePlayer&)>> FGreetings;
};
