#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TVip;
struct TVipConfig;

// The player's VIP level, what each level offers, and its daily reward. It also keeps what follows from the level up to
// date for the whole game, whether it is open or not.
class TProcessorVIP : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    bool AsksEachDay() const override { return true; } // its button glows while the reward waits

private:
    enum : qint32 { STATE_ForbidReceive = -1, STATE_UnReceive = 0, STATE_Received = 1 };

    TVip& Vip() const;
    void ProcessorUpdateVipInfo();
    void AddDataBars();
    void UpdateVipActivating();
    void UpdateTopPanel();
    void UpdateProgressBarExp(double value, double total);
    QString RewardHint() const;
    void SetReceiveState(qint32 state);
    void ReceiveAwardsOnClick();
    void RechargeOnClick();
    void ConsumeVipOnClick();
    void PerformPacket_SC_Vip_ReceiveRet(TPacket& packet);

    qint32 FReceiveState = STATE_ForbidReceive;
    qint64 FVipLevel = -1;      // that the rest was derived for
    qint64 FTF_CurrentExp = -1; // that the bar shows
    Ref<TScrollBar> FList;
    std::vector<Ref<DisplayContainer>> FUIDataBars;
    Ptr<TextField> FLevel, FLevelRight, FNextLevel, FPayMoney, FExp;
    Ptr<TimelineClip> FExpBar;
    TUIButton FReceive;
};
