/*
 * Declares the main window of the feast, which owns its skin parts, the balloon tooltip and four
 * side windows. The feast's data is not kept here: Feast() reaches the shared TSeventhEvening, and
 * the Update methods draw from it. The parts and windows below stay empty until SkinDispatch has
 * run, so code that may run earlier has to test FClip or the reference itself. Balloons and side
 * windows are handled in separate source files of this one class.
 */
#pragma once

#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningWindows.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/TOverlayerBallon.h"
#include "Utilities/TCountdown.h"

class TSeventhEvening;
struct TSeventhEveningShop;

// The feast of the seventh evening: four balloons to burst, and the bridge that grows with them.
class TProcessorSeventhEvening : public TProcessorEventWindow {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;
    qint64 NextLoad() const override { return 0; }

private:
    static constexpr int BALLONS = 4, NAMES = 6;
    // The place in FBallons is also the place in the feast's BallonList, and place 0 is the free
    // balloon.
    struct TBallon {
        Ptr<DisplayNode> Tip; // where it is pointed at
        Ptr<TimelineClip> Clip, Effect;
        Ptr<TextField> Desc, Price; // the free one has none
    };
    static TSeventhEvening& Feast();

    void UpdateUI();
    void UpdateText();
    void UpdateBalloon();
    void UpdateBridge();

    bool Busy() const; // a balloon is being bought, or bursts
    void ProcessorOnBuyUp(const Event& event);
    void Buy(int index);
    void Burst(int index, const QString& gain);
    void ProcessorOnBallonOver(const Event& event);
    void ProcessorOnBallonOut() { FOverlayerBallon->Hide(); }

    void ProcessorOnBoxUp();
    void ProcessorOnBoxOver(const Event& event);

    void PerformPacket_SC_LoadInfoRet(TPacket& packet);
    void PerformPacket_SC_ChangeStatusRet(TPacket& packet);
    void PerformPacket_SC_ChangeScoreRet(TPacket& packet);

    // What opens beside it.
    void MakeWindows();
    void CloseWindows();
    // Does nothing while this window is hidden, so a late answer opens nothing.
    void OpenWindow(TSeventhEveningWindow& window); // in place of another one
    void ProcessorOnLogUp();
    void ProcessorOnDescUp() { FDesc->Mount(); }
    void ProcessorOnRankUp();
    void ProcessorOnExchangeUp();
    void ProcessorOnShowRecruit();
    void PerformPacket_CS_ExchangeReq(const Ref<TExchangeItem>& goods);
    void ShowShop(const TSeventhEveningShop& shop);

    Ref<TProcessorSeventhEveningRank> FRank;
    Ref<TProcessorWindowSeventhEveningExchange> FExchange;
    Ref<TProcessorWindowSeventhEveningDesc> FDesc;
    Ref<TProcessorWindowSeventhEveningLog> FLog;
    TPreviews FPreviews;

    TCountdown FCurDayZeroClock; // to the next day of the feast
    Ref<TOverlayerBallon> FOverlayerBallon;
    // Holds the wait that Burst starts; Busy asks it whether the last burst is still running.
    Ref<Motion> FBursting;

    TBallon FBallons[BALLONS];
    // FFree lies inside a balloon's clip and stays null when the skin has no such button.
    Ptr<TimelineClip> FBox, FFree;
    Ptr<DisplayNode> FBigBox, FSmallBox, FBridges[2];
    // Full width of the bridge mask, taken once in SkinDispatch before any scaling; UpdateBridge
    // divides by it.
    double FMaxMaskWidth = 0;
    Ptr<TextField> FTime, FPerPoint, FTotalPoint, FCount, FNames[NAMES];
};
