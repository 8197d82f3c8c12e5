#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPanel.h"
#include "Processors/Game/Lobby/Items/LostShenQi/MazeExchanges.h"

class TLostShenQiLogicData;

// The map of the maze: cells in the fog, events on some of them, and the player's character.
class TProcessoriShenQiMiGongDiTu : public TUIPanel {
public:
    static constexpr quint32 SIZE = 10; // cells a side
    enum TDirection { DIRECTION_Same, DIRECTION_Left, DIRECTION_Right, DIRECTION_Down, DIRECTION_Up };

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void UpdateView();
    void SetFangXiang(TDirection direction);
    void SetWalked(const QList<TMazeCell>& walked);
    void SetEvents(const QList<TMazePlace>& events);

    std::function<void(const TMazeCell&)> OnMove;
    std::function<void()> OnClose, OnEvent; // faces the event of his cell
    // He buys: a skip, a change, action points. Or he skips or changes the event.
    std::function<void(Maze::TPurchaseKind)> OnBuy;
    std::function<void(TMazeChoice)> OnAvoid;

private:
    static TLostShenQiLogicData& State();
    bool IsSeen(const TMazeCell& cell) const;
    bool IsNear(const TMazeCell& cell) const; // one step from the player
    void CellOnClick(const Event& event);
    void ButtonOnBuyActions() { OnBuy(Maze::BUY_Actions); }
    void ButtonOnBuySkip() { OnBuy(Maze::BUY_Skip); }
    void ButtonOnBuyChange() { OnBuy(Maze::BUY_Change); }
    void ButtonOnSkip() { OnAvoid(CHOICE_Skip); }
    void ButtonOnChange() { OnAvoid(CHOICE_Change); }
    void ButtonOnEvent() { OnEvent(); }
    void ButtonOnClose() { OnClose(); }

    QList<TimelineClip*> FCells;
    QList<TMazeCell> FWalked;
    QList<TMazePlace> FEvents;
    Ref<TUIHero> FRole;
    TUIButton FSkip, FChange, FEvent;
};
