#pragma once

#include "Components/Standard/TUITab.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Daily/DailyWelfare/DailyWelfarePackets.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"

#include <span>

struct TDailyWelfare_GetBack;

// What every player gets each day, and what he can have back of the activities that he missed. After three days away
// there is something for those, too.
class TProcessorDailyWelfare : public TProcessorLobbyWindows {
public:
    enum { TAB_INDEX_ResourceFound, TAB_INDEX_DailyWelfare, TAB_INDEX_SupremeFound, TAB_NUM };
    static constexpr int CAPACITY_Activities = 5, CAPACITY_Rewards = 4;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LevelUpCheckRewardType(); // the main hero's level or the VIP level has changed

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    struct TRow {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Amount, Exp, State;
        TUIButton Get;
    };
    struct TFound {
        quint32 Missed = 0, Taken = 0;
        bool Waits() const { return Missed > Taken; }
    };

    static Ptr<TDailyWelfare_GetBack> Amounts(); // at the main hero's level
    static quint32 GetOfflineResourceback(const QString& type);
    quint32 RewardOf(quint32 kind) const; // 0: not for him
    bool CanGet(quint32 kind) const;
    bool CanGetAny() const;
    bool CanFind() const; // what was missed

    void TabClick(qint32 index);
    void UpdateUI();
    void CheckEffectSign(); // the button's glow
    void ShowOfflineReward();
    void ButtonOnFound(const Event& event);
    void ButtonOnFoundAll();
    void ButtonOnBuy();
    void ButtonOnReward(const Event& event);
    QList<TFixedAward> TakeBack(quint32 activity);
    QList<TFixedAward> TakeAllBack();
    void Got(const QList<TFixedAward>& rewards);
    static int IndexOf(std::span<const TRow> rows, const Event& event);

    void PacketPerform_LoadInfo(TPacket& packet);
    void PacketPerform_GetBackRecord(TPacket& packet);

    Ref<TUITab> FTab;
    Ptr<DisplayNode> FPages[TAB_NUM];
    qint32 FPage = TAB_INDEX_ResourceFound;
    TRow FFoundRows[CAPACITY_Activities], FRewardRows[CAPACITY_Rewards];
    TUIButton FFoundAll, FBuy;
    Ref<TUIWindowInformationNew> FUIWindowInformation;

    TFound FFound[CAPACITY_Activities];
    QList<quint32> FTaken;
    qint32 FOffdays = 0;
};
