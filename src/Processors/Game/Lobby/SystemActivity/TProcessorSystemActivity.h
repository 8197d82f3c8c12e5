#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUITab.h"
#include "Platform/Clock.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TSystemActivities;

// The contests between the guilds: what each is about, when it is, what there is to win and how it ended. The server
// opens and closes a period of them; only then can the window be opened.
class TProcessorSystemActivity : public TProcessorLobbyWindows {
public:
    static constexpr int TOTAL_ACTIVITY_COUNT = 4, CAPACITY_Rewards = 6;

    std::function<void()> OnOpenActivity; // the period has opened or closed

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    static TSystemActivities& Activities();
    void Load();
    void UpdateUI();
    void ShowActivity(qint32 index);
    void SetOpen(bool open);
    void WatchEnd();
    void ButtonOnGoto();
    void PacketPerform_LoadInfo(TPacket& packet);
    void PacketPerform_OpenActivity(TPacket& packet);

    Clock::Handle FRefresh = 0, FDelay = 0, FEnd = 0;
    Ref<TUITab> FTab;
    Ptr<TextField> FName, FDesc, FPeriod;
    Ref<TUIShowItem> FRewards;
    Ref<TScrollBar> FResults;
};
