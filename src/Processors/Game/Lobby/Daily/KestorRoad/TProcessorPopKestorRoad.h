#pragma once

#include "Components/Standard/TUIButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// The task of the growth road that the player should go on with, at the right edge of the main city.
class TProcessorPopKestorRoad : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    void Show(); // the task is another one
    void Hide();
    void SetViewVisible(bool visible); // the main city shows

protected:
    void ResourcesPerform_UIDispatch() override;

private:
    void UpdateUI();
    void SlideTo(double x);
    void ViewOnClick();
    void ViewOnOver() { FPanel->GoToAndStop(2); }
    void ViewOnOut() { FPanel->GoToAndStop(1); }

    Ref<TimelineClip> FPanel;
    Ptr<TimelineClip> FView, FEffect, FIcon;
    Ptr<TextField> FTitle, FContext;
    TUIButton FClose, FOpen;
    quint32 FMission = 0; // 0: none
    bool FViewVisible = false;
};
