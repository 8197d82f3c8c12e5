#pragma once

#include "Platform/Text.h"

#include <QList>

// What the lobby consists of, and where its packets go. A feature that doesn't exist yet is passed over.

enum TLobbyLayer {
    LAYER_Plate,   // full-screen scenes
    LAYER_Windows, // windows, above the barrier
    LAYER_Window,  // those above the others
};
struct TLobbyPlace {
    Text Class;
    TLobbyLayer Layer;
    bool Listed;     // hidden by the lobby when another one is opened
    bool Transition; // fades in
};
const QList<TLobbyPlace>& LobbyRoster();

struct TLobbyRoute {
    quint32 Lower, Upper;
    QList<Text> Targets; // one after the other, each reading on where the one before stopped
};
const QList<TLobbyRoute>& LobbyRoutes();
