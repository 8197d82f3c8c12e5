/*
 * Puts the dice game together in one lobby window: a bar of boxes, a ranking, the table with the
 * throws, a log window and the questions to the player. The bar, the ranking and the table read
 * the game from the shared dice model when they are updated, so a change to the model is seen only
 * after their UpdateUI(). What the player does comes back from them through callbacks.
 */
#pragma once

#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"
#include "Processors/Game/Lobby/Events/Dice/DicePackets.h"
#include "Processors/Game/Lobby/Events/Dice/TProcessorWindowDiceLog.h"
#include "Processors/Game/Lobby/Events/Dice/TUIBar.h"
#include "Processors/Game/Lobby/Events/Dice/TUIRank.h"
#include "Processors/Game/Lobby/Events/Dice/TUITable.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"

// Asks whether a lost round is bought back, until the player wants that each time.
class TUIWindowConfirmationBuyWrong : public TUIWindowConfirmation {
protected:
    void Accepted() override;
};

// The event with the dice.
class TProcessorDice : public TProcessorEventWindow {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    qint64 NextLoad() const override { return 0; }

private:
    enum : qint32 { KIND_Start, KIND_WinStart }; // of questions

    static TDice& Dice();
    void UpdateUI();

    void TableOnStart();
    void Start();
    void TableOnChoice();
    void TableOnLose();
    void AskBuyWrong();
    void BuyWrong();
    void SendBuyWrong(qint32 type);
    void BarOnGetReward();
    void RechargeOnCancel();

    void ButtonOnSelectWin();
    void SetStartType(qint32 type);
    void ButtonOnSelectMovie();
    // FLog is used without a check, so the log window has to exist before this button can be
    // pressed.
    void ButtonOnLog() { FLog->Mount(); }
    void PerformPacket_SC_LoadInfoRet(TPacket& packet);

    // Holds one of the TYPE_ values of TDiceChoice, with a normal start as the default.
    qint32 FStartType = TDiceChoice::TYPE_NORMAL_START;
    bool FIsMoviePlay = true;

    Ref<TUIWindowConfirmationBuyWrong> FBuyWrong;
    Ref<TUIConfirmOnce> FConfirm;
    Ref<TProcessorWindowDiceLog> FLog;
    Ref<TUIBar> FBar;
    Ref<TUIRank> FRank;
    Ref<TUITable> FTable;
    Ptr<TimelineClip> FEffects[2], FSelectWin, FSelectMovie;
    Ptr<DisplayNode> FEnd; // may be missing
    Ptr<TextField> FTime;
};
