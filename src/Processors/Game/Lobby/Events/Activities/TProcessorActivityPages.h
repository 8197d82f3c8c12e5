#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Events/Activities/TUIActivityStages.h"

class TActivityAtoms;
struct TActivityRank;

// A window for several of the activities that the tables configure: a tab for each that runs, its steps with what they
// give and, for the rankings, who leads. Its button of the event list glows while something can be claimed.
class TProcessorActivityPages : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Tabs = 10;

    void Unmount() override;
    void LogicsPerform() override;

protected:
    // The signal that tells of changes, the button, and the activities in the order of their tabs.
    void Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 signal, quint32 button,
                   const QList<quint32>& activities);
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    virtual void UpdatePage();
    virtual void OnReceiveAwards(quint32 atom);
    virtual void Changed(TActivityAtoms& /*group*/) {} // the server has said something new of it

    quint32 Selected() const { return FSelected; } // the activity that shows; 0: none
    void SetRanking(quint32 activity, const QList<TActivityRank>& ranking);
    void SetOwn(quint32 activity, const QString& text); // how far the player is
    QHash<quint32, QString> FRankings;                  // by activity

private:
    std::vector<TActivityAtoms*> ShownGroups() const;
    void TabOnSwitch(qint32 index);
    void Turn(qint32 tabs);
    void UpdateTabs();
    void CheckIcon();
    void ButtonOnLeft() { Turn(-CAPACITY_Tabs); }
    void ButtonOnRight() { Turn(CAPACITY_Tabs); }

    quint32 FSignal = 0, FButton = 0;
    QList<quint32> FActivities;
    Ref<TUITab> FTab;
    TUIButton FLeft, FRight;
    Ref<TUIActivityStages> FStages;
    Ptr<TextField> FTitle, FDescription, FRanking;
    Ptr<TimelineClip> FStanding;  // what lies under the ranking; without one there is a picture
    QHash<quint32, QString> FOwn; // by activity
    qint32 FFirst = 0;            // whose tab is the first
    quint32 FSelected = 0;
};
