#pragma once

#include "Foundation/TFeatures.h"
#include "Platform/Errors.h"
#include "Platform/Object.h"

class TLobbyParameters;
class TProcessorGame;
class TProcessorLobby;
class TUIComponent;

// A plate, a window or another part of the lobby. Its place is in LobbyTables.cpp, by its class name.
//
//     void FeatureMail(TFeatures& features) { features.Add(LobbyFeature<TProcessorMail>()); }
//
// What it wants of its neighbours it calls itself (`Feature<T>()`), and what happens it is told (LobbyNews.h). A
// function of its own is for what it takes from others once, when all are there: parts that it shares, a place to show
// something.
struct TLobbyFeature {
    QString Class;
    std::function<Ref<TProcessorGame>(TUIComponent* parent, TLobbyParameters* parameters)> Make;
    std::function<void(TProcessorGame& made, TProcessorLobby& lobby)> Wire; // may be empty
};

template <class T> TLobbyFeature LobbyFeature(std::function<void(T&, TProcessorLobby&)> wire = nullptr) {
    TLobbyFeature feature{ClassName<T>(), {}, {}};
    feature.Make = [](TUIComponent* parent, TLobbyParameters* parameters) {
        if constexpr (requires(T & made) { made.Construct(parent, parameters); })
            return Ref<TProcessorGame>(Create<T>(parent, parameters).Get());
        else return Ref<TProcessorGame>(Create<T>(parent).Get());
    };
    if (wire)
        feature.Wire = [wire](TProcessorGame& made, TProcessorLobby& lobby) { wire(static_cast<T&>(made), lobby); };
    return feature;
}
