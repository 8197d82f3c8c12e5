#pragma once

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Platform/Http.h"

// The menu of the right mouse button: the full screen, the links to support and office, the versions. In the full
// screen a picture fills what lies around the game.
class TRightMenu : public Object {
public:
    void Construct(Stage& stage);
    std::function<void(TRightMenu*)> OnCopyDebugInfo; // offered while the launch parameters ask for debugging

protected:
    void OnDiscard() override;

private:
    void AddItems();
    void MenuOnOpen();
    void MenuFullScreenHandler();
    void StageOnDisplay();
    void LoadBackground();
    void BackgroundOnLoaded(const Http::Answer& answer);
    void FitBackground();

    Weak<Stage> FStage;
    Ref<ContextMenu> FContextMenu;
    Ref<BitmapNode> FBackground; // none before the first full screen
};
