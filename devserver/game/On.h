#pragma once

#include "Foundation/Network/Exchange.h"
#include "devserver/game/GameAnswers.h"

// What the server answers when it grants a wish.
template <class Q, class A, class R, class F> void On(GameAnswers& answers, const Exchange<Q, A, R>& exchange, F grant) {
    answers.Answer<Q>(exchange.Asks, [exchange, grant](GamePlayer& player, const Q& question) {
        A answer{};
        if constexpr (std::is_void_v<std::invoke_result_t<F, const Q&>>) grant(question);
        else answer = grant(question);
        if constexpr (std::is_void_v<R>) player.Send(exchange.Answers, answer);
        else player.Send(exchange.Answers, R(0), answer);
    });
}
