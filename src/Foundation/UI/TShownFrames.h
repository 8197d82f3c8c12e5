#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Platform/Session.h"

// The frames of components that have something to do on each one, but only while they show. Those that don't, and most
// don't at any time, cost a look each.
//
//     SShownFrames->Hear<&TUISlot::FrameOnEnter>(this);
class TShownFrames : public Owner {
public:
    template <auto Method, class T> void Hear(T* component) {
        Add({component, [](TUIComponent& each) { (static_cast<T&>(each).*Method)(); }});
    }

private:
    struct TEntry {
        Weak<TUIComponent> Component;
        void (*Run)(TUIComponent&);
    };
    void Add(TEntry entry);
    void FrameOnEnter();

    std::vector<TEntry> FEntries;
};
inline constexpr Single<TShownFrames> SShownFrames;
