#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorWindowFrogWallet.h"
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorWindowPackage.h"

class TActivitiesData;

// The wallet event: up to four parts under tabs. Each is asked for by itself, and one that the server refuses isn't on.
class TProcessorFrogWallet : public TProcessorEventWindow {
public:
    static constexpr qint32 TAB_COUNT = 4, MAX_TAB_COUNT = 8; // from the second number on there are arrows

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    qint64 NextLoad() const override { return 0; }

private:
    static TActivitiesData& Data();
    void UpdateTab();
    void UpdateUI();
    void CheckAwardStatus();
    void HelpOnOver();

    void GetAward(qint32 activity, qint32 reward);
    void StartPractice();
    void ShadowGetAward();
    void ShowPackage();

    template <qint32 Activity> void PerformPacket_SC_LoadRet(TPacket& packet);
    void PerformPacket_SC_OpenActivityRet(TPacket& packet);
    void PerformPacket_SC_StatusChangeRet(TPacket& packet);

    Ref<TUITab> FTab;
    Ref<TProcessorWindowFrogWallet> FContent;
    Ref<TProcessorWindowPackage> FPackage;
    Ptr<DisplayNode> FLeft, FRight;
    Ptr<TextField> FEnd;
};
