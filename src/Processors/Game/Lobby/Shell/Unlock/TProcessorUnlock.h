#pragma once

#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

class TUnlock;

// Opens the buttons of the bars as the player gets on. What he had already when he came opens silently; what he reaches
// while he plays is announced, one at a time: a panel shows the button, which then flies to its place. That waits until
// he stands in the main city and no story plays. A click ends it.
class TProcessorUnlock : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    void CheckUnlockShortcutsState(); // the player, his level and his quests are known

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ReadUnlocks();
    static bool IsMet(const TUnlock& unlock);
    void CheckShortcutsUnlockState();
    void AnnounceNext();
    DisplayNode* Open(TUnlock& unlock); // its button, if it is announced
    void StageOnClick();
    void Announce(const TUnlock& unlock, DisplayNode* button);
    void TakeOff();
    void Landed();

    bool FIsFirst = true, FIsUnlockResidual = false, FIsStartStep = false;
    Ptr<TextField> FDesc;
    Ptr<DisplayContainer> FMountPoint;
    quint32 FPosition = 0, FType = 0; // being announced
    qint64 FSince = 0;
    Ref<Motion> FMotion;
    Weak<DisplayNode> FButton;
    Ref<DisplayNode> FIcon;
};
