#pragma once

#include "Foundation/Network/Exchange.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Registries/TRegistryRoutine.h"
#include "Platform/Clock.h"

#include <deque>

// The questions that a window has put to the server. Answers of a kind come in the order of the questions, and each goes
// to the one who asked. One that doesn't come is given up after ten seconds.
//
//     FQuestions.Ask(VipShopBuy, box.Identify, [=, this] { … });
class TQuestions : public Owner {
public:
    static constexpr qint64 TIME_Longest = 10'000;

    std::function<void(quint32 code)> OnRefused; // tells the player why

    explicit TQuestions(TRegistryRoutineRange<void(TPacket&)>& routines) : FRoutines(routines) {}

    template <class Q, class A, class R, class F>
    void Ask(const Exchange<Q, A, R>& exchange, const std::type_identity_t<Q>& question, F then) {
        TKind& kind = Kind(exchange.Answers);
        kind.Out.push_back({Clock::Now() + TIME_Longest, Reader<A, R>(then)});
        SNetworkCore->PacketSend(exchange.Asks, question);
    }
    // For answers that come unasked.
    template <class Q, class A, class R, class F> void Hear(const Exchange<Q, A, R>& exchange, F then) {
        Kind(exchange.Answers).Unasked = Reader<A, R>(then);
    }
    template <class Q, class A, class R> bool Waits(const Exchange<Q, A, R>& exchange) { // its button can be disabled
        return !Kind(exchange.Answers).Current().empty();
    }

private:
    using TRead = std::function<void(TPacket&)>;
    struct TQuestion {
        qint64 End;
        TRead Then;
    };
    struct TKind {
        std::deque<TQuestion> Out;
        TRead Unasked;
        std::deque<TQuestion>& Current() {
            while (!Out.empty() && Out.front().End < Clock::Now()) Out.pop_front();
            return Out;
        }
    };
    TKind& Kind(quint32 answer) {
        const auto [place, first] = FKinds.try_emplace(answer);
        if (first)
            FRoutines.Register(answer, [&kind = place->second](TPacket& packet) {
                TRead read = kind.Unasked;
                if (auto& out = kind.Current(); !out.empty()) {
                    read = std::move(out.front().Then);
                    out.pop_front();
                }
                if (read) read(packet);
            });
        return place->second;
    }
    template <class A, class R, class F> TRead Reader(F then) {
        return [this, then](TPacket& packet) {
            if constexpr (!std::is_void_v<R>)
                if (const auto result = quint32(packet.Read<R>()); result != 0) return OnRefused(result);
            if constexpr (std::is_invocable_v<F, const A&>) then(packet.Read<A>());
            else then();
        };
    }
    std::map<quint32, TKind> FKinds; // by the answer's number
    TRegistryRoutineRange<void(TPacket&)>& FRoutines;
};
