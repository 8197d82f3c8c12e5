#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

class TSystemActivities;

// The contests between the guilds: what each is about, when it is, what there is to win and how it ended. The server
// opens and closes a period of them; only then can the window be opened.
class TProcessorSystemActivity : public TProcessorEventWindow {
public:
    static constexpr int TOTAL_ACTIVITY_COUNT = 4, CAPACITY_Rewards = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    static TSystemActivities& Activities();
    void UpdateUI();
    void ShowActivity(qint32 index);
    void ButtonOnGoto();
    void PacketPerform_LoadInfo(TPacket& packet);

    Ref<TUITab> FTab;
    Ptr<TextField> FName, FDesc, FPeriod;
    Ref<TUIShowItem> FRewards;
    Ref<TUIList> FResults;
};
