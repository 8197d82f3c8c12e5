#pragma once

#include "Platform/Object.h"
#include "Platform/Value.h"

#include <QPointF>

#include <concepts>
#include <functional>
#include <vector>

class DisplayNode;
class EventTarget;

// What an event is. Compared by identity; each kind is one constant below, or a name that a module or screen chose.
struct EventType {
    constexpr explicit EventType(const char* name, bool bubbles = false, bool broadcast = false)
        : Name(name), Bubbles(bubbles), Broadcast(broadcast) {}
    EventType(const EventType&) = delete;
    const char* Name;
    bool Bubbles;
    bool Broadcast; // told to every listener, on the stage or off, without a way through the tree
};
const EventType& NamedEvent(const QString& name, bool bubbles = false); // the same name gives the same event

struct Event {
    explicit Event(const EventType& type, Value data = {}) : Type(type), Data(std::move(data)) {}
    virtual ~Event() = default;

    enum Phases { Capture, AtTarget, Bubble };
    const EventType& Type;
    Value Data; // what a custom event carries; the text behind "event:" of a link
    EventTarget* Target = nullptr;
    EventTarget* CurrentTarget = nullptr;
    Phases Phase = AtTarget;

    void Stop() { Stopped = std::max(Stopped, AfterThisNode); } // the other listeners of this node still hear it
    void StopNow() { Stopped = Now; }
    void PreventDefault() { Prevented = true; }

    enum Stops { Goes, AfterThisNode, Now };
    Stops Stopped = Goes;
    bool Prevented = false;
};

struct PointerEvent : Event {
    using Event::Event;
    QPointF StagePoint;
    bool ButtonDown = false;
    bool Shift = false, Ctrl = false, Alt = false;
    int Delta = 0;                  // wheel: lines, up is positive
    DisplayNode* Related = nullptr; // over and out: where the pointer came from or went to
    QPointF LocalPoint() const;     // in the current target's own coordinates
};

struct KeyEvent : Event {
    using Event::Event;
    int KeyCode = 0;  // the usual virtual-key number: 13 enter, 65 to 90 letters
    int CharCode = 0; // the 16-bit unit that it types, or 0
    bool Shift = false, Ctrl = false, Alt = false;
};

namespace Pointer {
inline constexpr EventType Down{"pointerDown", true};
inline constexpr EventType Up{"pointerUp", true};
inline constexpr EventType Click{"click", true}; // after Up; a double click is two
inline constexpr EventType Move{"pointerMove", true};
inline constexpr EventType Over{"pointerOver", true}; // each node by itself
inline constexpr EventType Out{"pointerOut", true};
inline constexpr EventType RollOver{"rollOver"}; // the node with all its children
inline constexpr EventType RollOut{"rollOut"};
inline constexpr EventType Wheel{"pointerWheel", true};
} // namespace Pointer

namespace Key {
inline constexpr EventType Down{"keyDown", true};
inline constexpr EventType Up{"keyUp", true};
} // namespace Key

namespace Tree {
inline constexpr EventType Added{"added", true};     // to a parent; from every descendant
inline constexpr EventType Removed{"removed", true}; // while it still has its parent
inline constexpr EventType OnStage{"addedToStage"};
inline constexpr EventType OffStage{"removedFromStage"}; // while it is still there
} // namespace Tree

namespace Frame {
inline constexpr EventType Start{"frameStart", false, true};
inline constexpr EventType Enter{"frame", false, true}; // clips have advanced
inline constexpr EventType End{"frameEnd", false, true};
} // namespace Frame

namespace Clip {
inline constexpr EventType Complete{"complete"}; // the last frame has been reached
} // namespace Clip

namespace TextInput {
inline constexpr EventType Change{"change", true};    // the user's edits only
inline constexpr EventType Typing{"textInput", true}; // before a typed text goes in; preventable
inline constexpr EventType Link{"link", true};        // Data: the text behind "event:"
inline constexpr EventType Scroll{"scroll"};
inline constexpr EventType KeyboardWanted{"softKeyboardActivating", true}; // preventable
inline constexpr EventType KeyboardShown{"softKeyboardActivate", true};
inline constexpr EventType KeyboardHidden{"softKeyboardDeactivate", true};
} // namespace TextInput

namespace Focus {
inline constexpr EventType In{"focusIn", true};
inline constexpr EventType Out{"focusOut", true};
} // namespace Focus

namespace App {
inline constexpr EventType Resize{"resize"};
inline constexpr EventType FullScreen{"fullScreen"};
inline constexpr EventType Background{"deactivate", false, true};
inline constexpr EventType Foreground{"activate", false, true};
} // namespace App

// Whatever listeners can be attached to.
//
//     button->On<&TProcessorCDK::ButtonOnGetReward>(Pointer::Click, this);
//
// The method takes the event by reference, as Event or as the kind that is raised, or nothing. It is the listener's
// identity: attached twice it counts once. A listener ends with its owner.
class EventTarget : public Object {
public:
    struct Order {
        int Priority = 0; // higher first, then in the order of attachment
        bool Capture = false;
    };

    template <auto Method, class T> void On(const EventType& type, T* owner, Order order = {}) {
        AddListener(type, MethodId<Method>, owner, order, [owner](Event& event) { Call<Method>(owner, event); });
    }
    template <auto Method, class T> void Off(const EventType& type, T* owner, bool capture = false) {
        RemoveListener(type, MethodId<Method>, owner, capture);
    }
    void OffAll(const EventType& type, Owner* owner); // whatever this owner attached
    bool HasListener(const EventType& type) const;    // whoever attached it

    // Sends the event on its way: capture, target, and bubble when it does. False when it was prevented.
    bool Raise(Event& event);
    bool Raise(const EventType& type, Value data = {}) {
        Event event(type, std::move(data));
        return Raise(event);
    }

    struct Listener;

protected:
    EventTarget();
    EventTarget(const EventTarget&) = delete;
    ~EventTarget() override;
    void OnDiscard() override;
    virtual EventTarget* EventParent() const { return nullptr; } // the next node on the way of an event

    template <auto Method> static constexpr char MethodMark = 0;
    template <auto Method> static constexpr const void* MethodId = &MethodMark<Method>;

    template <auto Method, class T> static void Call(T* owner, Event& event) {
        using M = Details::Method<decltype(Method)>;
        if constexpr (M::Count == 0) {
            (owner->*Method)();
        } else {
            using Wanted = std::remove_cvref_t<typename M::First>;
            if constexpr (std::same_as<Wanted, Event>) {
                (owner->*Method)(event);
            } else {
                auto* wanted = dynamic_cast<Wanted*>(&event);
                if (!wanted)
                    throw Failure(u"A listener of "_s + QString::fromLatin1(event.Type.Name) +
                                  u" wants another event"_s);
                (owner->*Method)(*wanted);
            }
        }
    }

    void AddListener(const EventType& type, const void* method, Owner* owner, Order order,
                     std::function<void(Event&)> call);

private:
    void RemoveListener(const EventType& type, const void* method, Owner* owner, bool capture);
    void Hear(Event& event, Event::Phases phase);

    std::vector<std::shared_ptr<Listener>> FListeners;
    friend class Broadcasts;
};

// Raises a broadcast event for every listener there is.
void Broadcast(const EventType& type);
