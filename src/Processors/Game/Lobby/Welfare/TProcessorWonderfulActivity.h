#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Welfare/TUIActivityStages.h"

class TActivityAtoms;

// The activities of the server, a tab each, with their steps and, for the rankings, who leads.
class TProcessorWonderfulActivity : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Tabs = 10;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

    std::function<void(TPacket&)> NotifyFNotifyPayRank; // the ranking of top-ups is shown elsewhere

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    static std::vector<TActivityAtoms*> ShownGroups();
    void TabOnSwitch(qint32 index);
    void Turn(qint32 tabs);
    void UpdateTabs();
    void UpdatePage();
    void CheckIcon();
    void ButtonOnLeft() { Turn(-CAPACITY_Tabs); }
    void ButtonOnRight() { Turn(CAPACITY_Tabs); }
    void ButtonOnGoto();
    void OnReceiveAwards(quint32 atom);
    void PerformPacket_PowerRankRet(TPacket& packet);
    void PerformPacket_RechageRankRet(TPacket& packet);

    Ref<TUITab> FTab;
    TUIButton FLeft, FRight, FGoto;
    Ref<TUIActivityStages> FStages;
    Ptr<TextField> FTitle, FDescription, FRanking;
    qint32 FFirst = 0;     // whose tab is the first
    quint32 FSelected = 0; // the activity that shows
    QHash<quint32, QString> FRankings;
};
