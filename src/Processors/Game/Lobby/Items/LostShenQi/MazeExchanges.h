/*
 * Declares what client and server tell each other about the maze: the packet bodies and, in
 * namespace Maze, the request and answer ids that carry them. A run goes from Start through Move,
 * which may meet an event, to Deal and perhaps Answer, and ends with Over. Info, Walked and Events
 * bring what the map is drawn from. The awards have no exchange here, they are read straight from
 * their own packet.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Items/RewardPacket.h"
#include "Logics/LostShenQi/LostShenQiPackets.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// The comparison covers both members; the lookups among walked cells and placed events rely on it.
struct TMazeCell {
    quint32 X = 0, Y = 0;
    bool operator==(const TMazeCell&) const = default;
    template <class V> void Fields(V& v) { v("X", X)("Y", Y); }
};
struct TMazePlace {
    TMazeCell Cell;
    quint32 Event = 0; // TMazeconfig
    template <class V> void Fields(V& v) { v("Cell", Cell)("Event", Event); }
};
// What the player does about an event. The games have their own choices behind these.
enum TMazeChoice : quint32 { CHOICE_Skip, CHOICE_Change, CHOICE_Take, CHOICE_Game };
// Kind decides how Next is read: for KIND_GoesAhead it is a question, or 0 for none, for
// KIND_Changed it is the event that replaces the old one.
struct TMazeDealt {
    enum TKind : quint32 { KIND_Done, KIND_Changed, KIND_GoesAhead };
    quint32 Next = 0;    // a question, or the event in its place
    quint32 Outcome = 0; // of a game: the dice, or the other one's hand
    quint32 Kind = KIND_Done;
    quint32 Reward = 0; // points
    template <class V> void Fields(V& v) { v("Next", Next)("Outcome", Outcome)("Kind", Kind)("Reward", Reward); }
};
// Right is a flag, not a count: anything but 0 picks the text for a right answer. Reward is shown
// either way.
struct TMazeAnswered {
    quint32 Right = 0, Reward = 0;
    template <class V> void Fields(V& v) { v("Right", Right)("Reward", Reward); }
};
struct TMazeForge {
    TInventoryKey Item;
    quint32 Value = 0; // the artifact that it becomes
    template <class V> void Fields(V& v) { v("Item", Item)("Value", Value); }
};
struct TMazeAwards {
    QList<TRewardPacket> Awards;
    template <class V> void Fields(V& v) { v("Awards", As<Counted<qint16>>(Awards)); }
};

namespace Maze {
using namespace CONST_NETWORK;
// Info, Events and Walked are asked for by their bare packet id, and their answers are heard by
// standing listeners, whoever asked.
inline constexpr Exchange<TNothing, TLostShenQiState, void> Info{PACKETID_C2S_MAZE_Get_Info,
                                                                 PACKETID_S2C_MAZE_Get_Info};
inline constexpr Exchange<TNothing, QList<TMazePlace>, void> Events{PACKETID_C2S_MAZE_Get_Event_Info,
                                                                    PACKETID_S2C_MAZE_Get_Event_Info};
inline constexpr Exchange<TNothing, QList<TMazeCell>, void> Walked{PACKETID_C2S_MAZE_Moved_Position,
                                                                   PACKETID_S2C_MAZE_Moved_Position};
inline constexpr Exchange<TMazeCell, quint32> Move{PACKETID_C2S_MAZE_Move_Position,
                                                   PACKETID_S2C_MAZE_Move_Position}; // meets an event, or 0
inline constexpr Exchange<quint32, TMazeDealt> Deal{PACKETID_C2S_MAZE_Deal_Event, PACKETID_S2C_MAZE_Deal_Event};
inline constexpr Exchange<quint32, TMazeAnswered> Answer{PACKETID_C2S_MAZE_Answer_Question,
                                                         PACKETID_S2C_MAZE_Answer_Question};
inline constexpr Exchange<TNothing, TNothing, quint8> Start{PACKETID_C2S_MAZE_Start_Game, PACKETID_S2C_MAZE_Start_Game};
inline constexpr Exchange<TNothing> Over{PACKETID_C2S_MAZE_Over_Game, PACKETID_S2C_MAZE_Over_Game};
inline constexpr Exchange<TMazeForge> Forge{PACKETID_C2S_MAZE_Forge_Sacre, PACKETID_S2C_MAZE_Forge_Sacre};
// Shares its body with Forge, but Value goes out as 0, as the item already says which artifact is
// meant.
inline constexpr Exchange<TMazeForge> LevelUp{PACKETID_C2S_MAZE_Sacre_Level_Up, PACKETID_S2C_MAZE_Sacre_Level_Up};
enum TPurchaseKind : quint32 { BUY_Skip, BUY_Change, BUY_Actions };
// Carries all three kinds of purchase, not just skips. The answer names the kind that was bought.
inline constexpr Exchange<quint32, quint32> Buy{PACKETID_C2S_MAZE_Buy_Skip, PACKETID_S2C_MAZE_Buy_Skip};
inline constexpr Exchange<TNothing> Reset{PACKETID_C2S_MAZE_Buy_Reset, PACKETID_S2C_MAZE_Buy_Reset};
} // namespace Maze
