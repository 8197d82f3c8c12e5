#pragma once

#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

// A movie of the story.
class TProcessorViewWindow : public TProcessorLobbyWindow {
public:
    std::function<void()> OnEndView;
    void SetViewPlot(quint32 identifier); // its module has been loaded; a movie that isn't there ends at once

private:
    void PlayMovie() { FMovie->GoToAndPlay(1); }
    void ButtonSkipOnClick();
    void MovieOnEnd();

    Ref<TimelineClip> FMovie;
};
