/*
 * Delivers events to listeners, either along a chain of parents or as a broadcast. Raise fixes the
 * chain, then calls Hear on its targets for capture, target and bubbling. Broadcast uses one
 * shared register, which AddListener fills, and calls Hear on each registered target directly, at
 * the target phase. A listener is tied to its owner and ends with it. When one is taken off, its
 * Target is cleared, so that a delivery already under way passes it over.
 */
#include "Platform/Display/Events.h"

#include "Platform/Display/Node.h"

#include <QHash>

#include <algorithm>
#include <map>

struct EventTarget::Listener : Tie {
    Listener(const EventType& type, const void* method, Owner* owner, Order order, std::function<void(Event&)> call,
             EventTarget* target)
        : Tie(owner), Type(&type), Method(method), Order(order), Call(std::move(call)), Target(target) {}
    void OwnerEnded() override {
        // Target is copied first because the erase can destroy this listener while the vector is
        // still being worked on.
        EventTarget* target = Target;
        Target = nullptr;
        std::erase_if(target->FListeners, [this](const auto& each) { return each.get() == this; }); // may end this
    }

    const EventType* Type;
    const void* Method;
    EventTarget::Order Order;
    std::function<void(Event&)> Call;
    EventTarget* Target; // none once it has been taken off
};

// The targets that listen to a broadcast, in the order in which they began to.
class Broadcasts {
public:
    static Broadcasts& All() {
        static Broadcasts all;
        return all;
    }
    void Add(const EventType& type, EventTarget* target) {
        auto& targets = FTargets[&type];
        if (std::none_of(targets.begin(), targets.end(), [&](const auto& each) { return each.Get() == target; }))
            targets.emplace_back(target);
    }
    void Send(const EventType& type) {
        // Targets that have ended or no longer listen are dropped only here, since taking a
        // listener off leaves this list alone.
        std::erase_if(FTargets[&type], [&](const auto& each) { return !each || !each->HasListener(type); });
        // Handlers may attach listeners and so grow the vector or the hash, hence the loop runs
        // over a copy.
        const std::vector<Weak<EventTarget>> targets = FTargets[&type];
        for (const auto& each : targets) {
            if (!each) continue;
            const Ref<EventTarget> target = each.Get();
            // Each target gets an event of its own, so stopping it in one does not silence the
            // next.
            Event event(type);
            event.Target = target;
            target->Hear(event, Event::AtTarget);
        }
    }

private:
    QHash<const EventType*, std::vector<Weak<EventTarget>>> FTargets;
};

const EventType& NamedEvent(const QString& name, bool bubbles) {
    struct Named {
        // Text has to be declared before Type, which keeps a pointer into its bytes.
        Named(const QString& name, bool bubbles) : Text(name.toUtf8()), Type(Text.constData(), bubbles) {}
        QByteArray Text;
        EventType Type;
    };
    static std::map<std::pair<QString, bool>, Named> names;
    // Map entries never move, so the reference stays valid as more names arrive. One name with and
    // without bubbling gives two different events.
    return names.try_emplace({name, bubbles}, name, bubbles).first->second.Type;
}

void Broadcast(const EventType& type) { Broadcasts::All().Send(type); }

QPointF PointerEvent::LocalPoint() const {
    const auto* node = dynamic_cast<const DisplayNode*>(CurrentTarget);
    return node ? node->FromStage(StagePoint) : StagePoint;
}

EventTarget::EventTarget() = default;
EventTarget::~EventTarget() = default;

void EventTarget::OnDiscard() {
    // The list is emptied before the loop, so nothing that runs meanwhile can change what is being
    // walked over.
    for (const auto& listener : std::exchange(FListeners, {})) {
        listener->Target = nullptr;
        listener->Untie();
    }
}

void EventTarget::AddListener(const EventType& type, const void* method, Owner* owner, Order order,
                              std::function<void(Event&)> call) {
    // Priority is not compared: attaching the same method again with another priority changes
    // nothing.
    for (const auto& each : FListeners)
        if (each->Type == &type && each->Method == method && each->TiedTo() == owner &&
            each->Order.Capture == order.Capture)
            return;
    auto listener = std::make_shared<Listener>(type, method, owner, order, std::move(call), this);
    if (!listener->TiedTo() || Discarded()) return; // one of the two is ending
    // Inserting before the first lower priority keeps equal ones in order of attachment: with 5,
    // 0, 0 present, a 3 goes second and another 0 goes last.
    const auto place = std::find_if(FListeners.begin(), FListeners.end(),
                                    [&](const auto& each) { return each->Order.Priority < order.Priority; });
    FListeners.insert(place, std::move(listener));
    if (type.Broadcast) Broadcasts::All().Add(type, this);
}

void EventTarget::RemoveListener(const EventType& type, const void* method, Owner* owner, bool capture) {
    std::erase_if(FListeners, [&](const auto& each) {
        if (each->Type != &type || each->Method != method || each->TiedTo() != owner || each->Order.Capture != capture)
            return false;
        each->Target = nullptr;
        // A running Hear may still hold this listener, and OwnerEnded would then go through the
        // cleared Target, so the tie is cut too.
        each->Untie();
        return true;
    });
}

void EventTarget::OffAll(const EventType& type, Owner* owner) {
    std::erase_if(FListeners, [&](const auto& each) {
        if (each->Type != &type || each->TiedTo() != owner) return false;
        each->Target = nullptr;
        each->Untie();
        return true;
    });
}

bool EventTarget::HasListener(const EventType& type) const {
    return std::any_of(FListeners.begin(), FListeners.end(), [&](const auto& each) { return each->Type == &type; });
}

void EventTarget::Hear(Event& event, Event::Phases phase) {
    if (std::none_of(FListeners.begin(), FListeners.end(), [&](const auto& each) { return each->Type == &event.Type; }))
        return;
    event.CurrentTarget = this;
    event.Phase = phase;
    const auto listeners = FListeners; // a handler may change them
    for (const auto& listener : listeners) {
        if (event.Stopped == Event::Now) return;
        if (!listener->Target || listener->Type != &event.Type) continue;
        // At the target itself, capture and ordinary listeners both run, mixed by priority.
        if (phase != Event::AtTarget && listener->Order.Capture != (phase == Event::Capture)) continue;
        Guarded(event.Type.Name, [&] { listener->Call(event); });
    }
}

bool EventTarget::Raise(Event& event) {
    event.Target = this;
    // The way is fixed before anybody hears of it, and everybody on it lives until the event is over.
    std::vector<Ref<EventTarget>> way;
    // way[0] is this target and the last entry is the outermost parent. With three entries,
    // capture visits 2 then 1, and bubbling visits 1 then 2.
    for (EventTarget* each = this; each; each = each->EventParent()) way.emplace_back(each);
    for (size_t i = way.size(); i-- > 1 && event.Stopped == Event::Goes;) way[i]->Hear(event, Event::Capture);
    if (event.Stopped == Event::Goes) Hear(event, Event::AtTarget);
    if (event.Type.Bubbles)
        for (size_t i = 1; i < way.size() && event.Stopped == Event::Goes; ++i) way[i]->Hear(event, Event::Bubble);
    return !event.Prevented;
}
