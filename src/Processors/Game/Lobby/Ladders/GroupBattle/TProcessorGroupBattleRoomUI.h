/*
 * Declares the league's room plate, which fills the hooks of TProcessorRoomPlate with the league's
 * data and requests. The room's state, countdown included, stays in the shared TGroupBattleData;
 * the class itself keeps only its windows, its skin parts, the reward page and the countdown's
 * length.
 */
#pragma once

#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TProcessorRoomPlate.h"

class TProcessorGroupBattle;
class TProcessorWindowBattleChoose;
class TProcessorWindowBattleReady;

// A room of the league: up to three players before a mission. Once all are ready a countdown runs, which everybody can
// stop; then the captain starts the fight.
class TProcessorGroupBattleRoomUI : public TProcessorRoomPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    TProcessorGroupBattleRoomUI();
    ~TProcessorGroupBattleRoomUI() override;
    void Unmount() override;
    void LogicsPerform() override;

    void Follow(TProcessorGroupBattle& league); // hears from then on what happens to the room
    // The qualified call passes over this class's own UpdateUI, so a new count neither redraws the
    // rewards nor tries the automatic start.
    void UpdatePlayCount() {
        if (IsShown()) TProcessorRoomPlate::UpdateUI();
    }

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void UpdateUI() override;

    TRoom Room() const override;
    // A reference into the shared data, so what is written through it outlasts an unmount.
    bool& IsAutoStartSign() const override;
    Ptr<TRoomPlayer> HeadAt(qint32 panel) const override;
    void RequestPassword(const QString& password) override;
    void RequestKick(const TRoomPlayer& player) override;
    void Transfer(TRoomPlayer& player) override;
    void RequestInviteList() override;
    void MCStartOnClick() override { Start(true); }
    void MCExitOnClick() override;
    void AutoStartMatch() override;

private:
    void OnRoomUpdata();
    void OnResetRoomAutoOnMatching(const bool& force);
    void OnShowWindowReady();
    void UpdateInviteShadows();
    void CloseBattleSelectWindow();

    static constexpr int CAPACITY_SLOTS = 4;

    static TGroupBattleData& Data();
    Ptr<TProcessorGroupBattle> League() const;
    void Operate(qint32 operation, quint32 target);
    // True comes from the button, false from the automatic start, which must not stop a running
    // countdown.
    void Start(bool clicked);
    void ProcessorOnReadyTime(bool clicked);
    bool IsMatching() const { return Data().ReadyTimeStatus != 0; }
    bool Matching(); // and the player is told so
    void MCBattleChooseOnClick();
    void UpdateStart();
    void UpdateMission();
    void UpdateRewardSlots();
    void UpdateCountdown();
    void MCSlotLeftOnClick() { Page(-1); }
    void MCSlotRightOnClick() { Page(1); }
    // Moves by single rewards, not by whole pages of CAPACITY_SLOTS.
    void Page(qint32 step);

    Ref<TProcessorWindowBattleChoose> FProcessorWindowBattleChoose;
    Ref<TProcessorWindowBattleReady> FProcessorWindowBattleReady;
    Ref<TUIShowItem> FRewards;
    Ptr<TextField> FTF_BattleName, FTF_BattleLevel, FTF_Difficulty, FTF_RecoomendPopulation, FTF_Expricence,
        FTF_SilverCoin, FTF_Matching;
    Ptr<DisplayContainer> FMC_Match;
    TUIButton FMC_BattleChoose, FMC_SlotLeft, FMC_SlotRight;
    qint32 FSlotIndex = 0; // the first reward that shows
    // In the unit of the server's tick, to which it is added; it is 0 until SkinDispatch reads the
    // configuration.
    quint32 FCountdown = 0;
};
