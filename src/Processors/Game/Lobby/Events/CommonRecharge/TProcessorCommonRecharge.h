#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

class TCommonRecharge;

// What there is to get for buying gold: an introduction, and the rewards for one purchase and for all together. The
// server sends everything by itself, and gives the rewards as soon as they are earned.
class TProcessorCommonRecharge : public TProcessorEventWindow {
public:
    static constexpr qint32 COUNT_Tabs = 3;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    qint64 NextLoad() const override { return 0; }
    quint32 Bar() const override;

private:
    static TCommonRecharge& Event();
    void UpdateUI();
    void UpdateTabs();
    void ShowPage();
    void ShowRewards();
    void TabOnSwitch(qint32 index);
    void ButtonOnGoto();
    void PerformPacket_SC_OpenActivityRet(TPacket& packet);
    void PerformPacket_SC_ChangeStatusRet(TPacket& packet);

    Ref<TUITab> FTab;
    Ref<TUIList> FRewards;
    Ptr<TextField> FTitle, FTime, FDate, FRate, FGold;
    Ptr<DisplayContainer> FIntroduce, FSingle, FDateLine;
    Ptr<TimelineClip> FPicture;
    TUIButton FGoto;
};
