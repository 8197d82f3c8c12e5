#pragma once

#include "Platform/Display/Stage.h"

// Hands Enter and Escape to what lies on top, as a click on its button: to a question's OK and Cancel, to a window's X,
// to the way out of a battle that is over, to the start that greets a new player.
// What has none of these stays, as do fights, talks and whole scenes. The field that is typed into comes first, and who
// types where there is none (a question may have come over it) means no question by his Enter.
class TTopWindow : public Owner {
public:
    explicit TTopWindow(Stage& stage);

private:
    void StageOnKeyDown(KeyEvent& event);
    void StageOnTyped(Event& event) { FTyped = event.Target; }

    Stage& FStage;
    const EventTarget* FTyped = nullptr; // the field: what the game wrote into one is no reason to stay
    static constexpr qint64 TIME_Typing = 2000;
    qint64 FMissed = -TIME_Typing; // when he last typed where there is no field
};
