#pragma once

#include "Foundation/Network/Exchange.h"
#include "devserver/Player.h"
#include "devserver/game/GameAnswers.h"

// What the server answers to a question of a window. The function works on the player's state and gives the answer's
// content, if it has any; what it refuses (Refusal) arrives as the answer's result.
//
//     On(answers, CopyHero, [](Player& player, quint32 card) { … return TCopyHeroRet{end, card}; });
template <class Q, class A, class R, class F>
void On(GameAnswers& answers, const Exchange<Q, A, R>& exchange, F grant) {
    answers.Answer<Q>(exchange.Asks, [exchange, grant](GamePlayer& connection, const Q& question) {
        const auto result = [&] {
            if constexpr (std::is_invocable_v<F, Player&, const Q&>) return grant(Player::Of(connection), question);
            else return grant(Player::Of(connection));
        };
        const auto send = [&](const auto&... answer) {
            if constexpr (std::is_void_v<R>) connection.Send(exchange.Answers, answer...);
            else connection.Send(exchange.Answers, R(0), answer...);
        };
        try {
            if constexpr (std::is_void_v<decltype(result())>) {
                result();
                send(A{});
            } else {
                send(A(result()));
            }
        } catch (const Refusal& refusal) {
            if constexpr (!std::is_void_v<R>) connection.Send(exchange.Answers, R(refusal.Code));
        }
    });
}

// For answers of an older form: 0, or why the server says no.
template <class F> quint32 Granted(F grant) {
    try {
        grant();
        return 0;
    } catch (const Refusal& refusal) {
        return refusal.Code;
    }
}
