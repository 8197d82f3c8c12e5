#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Rank/RankPackets.h"

// The rankings of the players of all servers. Whoever is in them can be looked at, and fought for sport a few times a
// day.
class TProcessorRank : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_MC_Tabs = 5, RANK_COUNT = 8;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    struct TRow {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Rank, Name, Server, Value;
    };

    void LoadRank();
    void UpdateRows();
    const UserRankInfo* PlayerOf(const Event& event) const; // none: an empty row
    void ButtonOnShow(const Event& event);
    void ButtonOnQiecuo(const Event& event);
    void PacketPerform_Rank(TPacket& packet);
    void PacketPerform_Fight(TPacket& packet);

    Ref<TUITab> FTab;
    Ptr<TimelineClip> FWheels[CAPACITY_MC_Tabs];
    Ref<TUIPage> FPage;
    TRow FRows[RANK_COUNT];
    Ptr<TextField> FOwnRank;
    Ref<TUIWindowConfirmation> FConfirmation;

    QList<UserRankInfo> FUserRankList;
    QList<quint32> FNeedCosts; // of each fight of a day
    qint32 FQiecuoTms = 0;
};
