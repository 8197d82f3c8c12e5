#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/Network/Exchange.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Registries/TRegistryRoutine.h"
#include "Platform/Clock.h"

#include <deque>
#include <map>

// The questions that a window has put to the server. Answers of a kind come in the order of the questions, and each
// goes to the one who asked. After ten seconds the player waits no longer; an answer that comes later is read all the
// same.
//
//     FQuestions.Ask(VipShopBuy, box.Identify, [=, this] { … }).Rests(FBuy);
class TQuestions : public Owner {
public:
    static constexpr qint64 TIME_Longest = TNetworkCore::TIME_Answer, TIME_Late = 60'000; // the second after the first

    std::function<void(quint32 code)> OnRefused; // tells the player why
    std::function<void()> OnLost; // an answer never came, and others may have been taken for it: ask for the state

    // What else belongs to a question.
    class TAsked {
    public:
        TAsked& Rests(const TUIButton& button); // disabled until it is over
        // Answered, refused or given up: whatever the answer then does comes after this.
        TAsked& Over(std::function<void()> then) { return FOver = std::move(then), *this; }
        // Now, and until it is over. If nothing was sent, not at all.
        TAsked& Locks(const std::function<void(bool waits)>& lock);
        // In time, beside what the player is told.
        TAsked& Refused(std::function<void(quint32 code)> then) { return FRefused = std::move(then), *this; }

    private:
        friend class TQuestions;
        void End();
        qint64 Age() const { return Clock::Now() - FTime; }
        qint64 FTime = 0;
        quint32 FBefore = 0; // answers of its kind that had come by then
        bool FEnded = false;
        std::function<void(TPacket&, const TAsked&)> FThen;
        std::function<void()> FOver;
        std::function<void(quint32)> FRefused;
        Weak<DisplayNode> FResting;
    };

    explicit TQuestions(TRegistryRoutineRange<void(TPacket&)>& routines) : FRoutines(routines) {}

    template <class Q, class A, class R, class F>
    TAsked& Ask(const Exchange<Q, A, R>& exchange, const std::type_identity_t<Q>& question, F then) {
        TAsked& asked = Put(exchange.Answers, Reader<A, R>(std::move(then)));
        SNetworkCore->PacketSend(exchange.Asks, question);
        return asked;
    }
    // For what costs something: nothing is sent while the last one of the kind is waited for, by whichever window. If
    // nothing comes, he is told.
    template <class Q, class A, class R, class F>
    TAsked& Once(const Exchange<Q, A, R>& exchange, const std::type_identity_t<Q>& question, F then) {
        if (!Waits(exchange) && SNetworkCore->Expect(exchange.Answers)) return Ask(exchange, question, std::move(then));
        FUnsent = {};
        FUnsent.FEnded = true;
        return FUnsent;
    }
    // For answers that come unasked.
    template <class Q, class A, class R, class F> void Hear(const Exchange<Q, A, R>& exchange, F then) {
        Kind(exchange.Answers).Unasked = Reader<A, R>(std::move(then));
    }
    template <class Q, class A, class R> bool Waits(const Exchange<Q, A, R>& exchange) const {
        return Out().contains(exchange.Answers);
    }
    // The answer that is being read was given up: the player does something else by now.
    bool Late() const { return FLate; }

    QList<quint32> Out() const; // the answers that are waited for

private:
    using TRead = std::function<void(TPacket&, const TAsked&)>;
    struct TKind {
        std::deque<TAsked> Out; // also those that were given up
        quint32 Answers = 0;    // that have come
        TRead Unasked;
    };
    TKind& Kind(quint32 answer);
    TAsked& Put(quint32 answer, TRead then);
    void Take(TKind& kind, TPacket& packet);
    void GiveUp();
    void Refuse(quint32 code, const TAsked& asked) const;

    template <class A, class R, class F> TRead Reader(F then) {
        return [this, then = std::move(then)](TPacket& packet, const TAsked& asked) mutable {
            if constexpr (!std::is_void_v<R>)
                if (const auto result = quint32(packet.Read<R>()); result != 0) return Refuse(result, asked);
            if constexpr (std::is_invocable_v<F, const A&>) then(packet.Read<A>());
            else then();
        };
    }
    std::map<quint32, TKind> FKinds; // by the answer's number
    TAsked FUnsent;
    bool FLate = false;
    TRegistryRoutineRange<void(TPacket&)>& FRoutines;
};
