#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Daily/SignIn/SignInPackets.h"

struct TSignReward;

// The sign-in: a day of the month each day, those that he missed for gold, and rewards for the days together.
class TProcessorDailySign : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Days = 31, CAPACITY_New = 7;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void UpdateIntegralInfo(); // he has spent points

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static int Today(); // of the month, by the server's clock
    static int Month(); // from 0
    bool IsSigned(int day) const { return FSign.Days.value(day - 1) != 0; }
    void UpdateUI();
    void UpdateReward();
    void UpdateNewRewards();
    void PlayEffectNewSign();
    void UpdateGoods();
    void ButtonOnGoods();
    void DayOnClick(const Event& event);
    void ButtonOnGetReward();
    void ButtonOnNewReward(const Event& event);

    void PacketPerform_SC_Load(TPacket& packet);
    void PacketPerform_SC_Commit(TPacket& packet);
    void PacketPerform_SC_Reward(TPacket& packet);
    void PacketPerform_SC_LoadCircleRet(TPacket& packet);
    void PacketPerform_SC_RewardCircleRet(TPacket& packet);
    void PacketPerform_SC_NewInfo(TPacket& packet);

    TDailySignState FSign;
    int FDay = 0; // the one that the icon speaks of
    TCircleState FCircle;
    QList<TSignNewReward> FNewRewards;

    struct TDay {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Number;
        Ptr<DisplayNode> Signed, Missed, Today;
    };
    struct TNew {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Caption;
        Ref<TUIShowItem> Items;
        TUIButton Get;
    };
    TDay FDays[CAPACITY_Days];
    TNew FNew[CAPACITY_New];
    Ptr<TextField> FTotal, FNeeded, FIntegral;
    Ref<TUIShowItem> FReward;
    Ptr<DisplayNode> FGoodsPanel; // over the days
    Ref<TUIList> FGoods;          // for points
    TUIButton FGetReward;
};
