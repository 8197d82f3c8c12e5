#pragma once

#include "Platform/Display/SimpleButton.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

#include <deque>
#include <map>

class Value;

// Announces the features that open with a level or a quest: a panel shows the feature's icon, which then flies to its
// place in the lobby. Which feature, when and where says the table of configuration values. Each waits until
// TProcessorUnlock, which has such panels, too, gives it its turn.
//
// The lobby makes the one instance when the player enters the town for the first time. Until then nothing is announced.
class SlowMovingAnyResource : public TProcessorLobbyWindow {
public:
    static void EnterTown(TUIComponent* lobby); // on every entry
    static void LevelUp();                      // of the main hero
    static void HandleQuest(qint32 quest);      // the player has completed its action
    static void TakeTurn();                     // shows the one that waits
    static bool Shows();                        // one, or its icon on the way

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UILocations() override;

private:
    struct TAnnouncement {
        QString Desc;
        double X = 0, Y = 0, ToX = 0, ToY = 0;
        bool OfSecondKind = false;
        QString IconClass;
    };
    void ReadRows();
    void Announce(const TAnnouncement& announcement);
    void AnnounceNext();
    void ShowPanel();
    void FlyOff();
    void End();

    std::map<qint32, TAnnouncement> FLevels, FQuests;
    std::deque<qint32> FWaitingLevels, FWaitingQuests;
    qint32 FLevel = 0;                     // up to which features were announced
    bool FRunning = false, FWaits = false; // for its turn

    TAnnouncement FAnnouncement; // the one that runs
    Ref<DisplayContainer> FPanel;
    Ref<SimpleButton> FIcon;
    // Icons of the second kind stay where they have flown to, and there is only one: that of the first such feature.
    Ref<SimpleButton> FSecondIcon;
};
