#pragma once

#include "Platform/Text.h"

#include <QList>

#include <optional>

// What the lobby consists of, and where its packets go. A feature that doesn't exist yet is passed over.

enum TLobbyLayer { // from back to front
    LAYER_Plate,   // full-screen scenes
    LAYER_FreshGuideNpc,
    LAYER_Shortcuts, // the bars
    LAYER_Chat,
    LAYER_Icons,
    LAYER_FreshGuideSearchWay,
    LAYER_ShortcutsSpecial,
    LAYER_Barrier,
    LAYER_Windows,
    LAYER_Overview,
    LAYER_WindowsAbove, // windows above the others
    LAYER_LogicModule,  // what shows nothing
    LAYER_FreshGuide,
    LAYER_FreshGuideAllUp,
    LAYER_Count,
};
struct TLobbyPlace {
    Text Class;
    TLobbyLayer Layer;
    bool Transition; // fades in
};
const QList<TLobbyPlace>& LobbyRoster();

struct TLobbyRoute {
    quint32 Lower, Upper;
    QList<Text> Targets; // one after the other, each reading all of it
};
const QList<TLobbyRoute>& LobbyRoutes();

// The feature behind a button of the bars, by its class; empty: none.
Text LobbyTarget(quint32 position, quint32 type);

// Where a panel number leads (CONST_POPTIPS).
struct TLobbyLink {
    quint32 Position, Type;
    qint32 SubValue;
};
std::optional<TLobbyLink> LobbyPanel(quint32 panel);
