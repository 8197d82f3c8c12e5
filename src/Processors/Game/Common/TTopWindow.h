#pragma once

#include "Platform/Display/Stage.h"

// Hands Enter and Escape to what lies on top, as a click on its button: to a question's OK and Cancel, to a window's X.
// What has none of these stays, as do fights, talks and whole scenes. The field that is typed into comes first.
class TTopWindow : public Owner {
public:
    explicit TTopWindow(Stage& stage);

private:
    void StageOnKeyDown(KeyEvent& event);
    void StageOnKeyUp() { FHeld = 0; }

    Stage& FStage;
    int FHeld = 0; // a key that is held down answers only once
};
