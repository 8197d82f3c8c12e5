#pragma once

#include "Components/Standard/TUIButton.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// Suggestions for the player: a small panel slides in at the right, with a button that leads to the feature. Several
// can be leafed through; following one closes them all.
class TProcessorPopTips : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    void AddPopTips(quint32 identifier);      // of its row
    void CheckPopTipsByPanelId(qint32 panel); // this feature was opened: its tips are seen to
    void Hide();
    void SetAway(bool away); // he is in a room with buttons of its own there: what comes waits for his return
    void OnCheckLevelUp();
    void OnCheckAddFriends();

protected:
    void ResourcesPerform_UIDispatch() override;

private:
    void GoTo(qsizetype index);
    void ShowTip();
    void Step(qsizetype step);
    void ButtonLeftOnUp() { Step(-1); }
    void ButtonRightOnUp() { Step(1); }
    void ButtonGotoOnUp();
    void Slide(double x);
    void SlideOnEnd();

    Ref<DisplayContainer> FClip;
    Ptr<TextField> FDesc;
    TUIButton FGoto, FLeft, FRight;
    Ptr<TimelineClip> FEffect;
    BitmapNode* FImage = nullptr;
    Ref<Tween> FSlide;
    QList<const TPopTips*> FTips;
    qsizetype FIndex = -1; // of the one that shows
    bool FIsAway = false;
};
