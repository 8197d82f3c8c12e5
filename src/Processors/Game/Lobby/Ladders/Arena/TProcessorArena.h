#pragma once

#include "Components/Standard/TUIHero.h"
#include "Logics/Arena/TArenaData.h"
#include "Logics/Streamization/Arena/TUnstreamizerArena.h"
#include "Logics/TimeCoolDown/TTimeCoolDown.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"

// The arena, the ranking of the server. The player fights those who are a little above him, a few times a day.
class TProcessorArena : public TProcessorLobbyPlate {
public:
    static constexpr int CONST_RING = 5, CAPACITY_HighFish = 10;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void UpdateCDTime(); // asks for it, so that it is known before he comes here
    void UpdateFreeCount() { UpdateUI(); }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    void Enter(ByteBuffer& reply) override;

private:
    struct TOpponent {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Ranking;
        Ptr<TimelineClip> Ring;
        Ref<TUIHero> Figure;
        TUIButton Fight;
    };
    struct TLine {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Ranking, Text;
    };

    void TakeArena(ByteBuffer& data);
    void SetColdDown();
    void Entrance();
    void UpdateUI();
    void UpdateHighFish();
    qint32 FightsLeft() const;
    void Fight(quint32 ranking); // if need be, once he has paid for it
    void AddOrder(std::function<void()> then = {});
    void Faster(std::function<void()> then = {});
    void ShowHeroList(bool shown);

    void ButtonOnFight(const Event& event);
    void ButtonOnAddOrder() { AddOrder(); }
    void ButtonOnFaster() { Faster(); }
    void ButtonOnReward();
    void ButtonOnShowPanel();
    void ButtonOnHidePanel();
    void ButtonOnHighFish(const Event& event);
    void ButtonOnClose();

    void PacketPerform_BigFish(TPacket& packet);
    void PacketPerform_Fight(TPacket& packet);
    void PacketPerform_Look(TPacket& packet) { Succeeded(packet); }
    void PacketPerform_Update(TPacket& packet);
    void PacketPerform_FightOk(TPacket& packet);
    void PacketPerform_ColdTime(TPacket& packet);

    TArenaData FArenaData;
    TUnstreamizerArena FUnstreamizerArena;
    Ref<TTimeCoolDown> FTimeCoolDown;
    bool FIsShown = false;        // he is in
    bool FIsShowHeroList = false; // the panel of the best has slid in

    TOpponent FOpponents[CONST_RING];
    Ref<TUIHero> FOwnFigure;
    TLine FHighFish[CAPACITY_HighFish];
    Ref<TUIFightReports> FReports;
    Ptr<TimelineClip> FTitle, FHeroPanel, FLeft, FRight;
    Ptr<TextField> FRanking, FHighRanking, FStreak, FTimes, FCooldown, FBox, FFirst;
    TUIButton FFaster, FReward, FShowPanel, FHidePanel;
};
