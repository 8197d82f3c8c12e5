#pragma once

#include "Foundation/Common/THint.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

class Skin;
class TItems;

// The base of the windows that close a battle. The screen makes one visible and then fills it with its SetWindow, whose
// last arguments are whether it can be played again, and whether it leaves by itself after five seconds.
class TBattleEndWindow : public TProcessorLobbyWindow {
public:
    // It is hidden by then.
    std::function<void(TBattleEndWindow*)> ClickCallBack;  // left, by the player or by itself
    std::function<void(TBattleEndWindow*)> ReplayCallBack; // the battle is to be played again
    std::function<void(const THint&)> HintOnMove;          // over a button
    std::function<void()> HintOnOut;

    void SetVisible(bool visible) override; // shown: its title moves, and its sound plays
    void SetShowReplay(bool show);
    DisplayNode* LeaveButton() const { return FLeave; }

protected:
    static constexpr qint32 MAX_COUNT = 3; // entries a page
    static constexpr qint32 PagesOf(qsizetype entries) {
        return std::max(1, (qint32(entries) + MAX_COUNT - 1) / MAX_COUNT);
    }

    // Its exported class, the button that leaves it, and where its cover begins.
    void Build(const QString& exported, const QString& leave, double maskX, double maskY);
    void Fill(bool showReplay, bool autoClose);
    virtual quint32 Sound() const = 0;
    virtual void Leaving() {} // what it showed is over

    // Experience, coins and the like. `full`: the lines of a window without item slots.
    void ShowRewards(const TItems& reward, qint32 score, bool full);

    Ref<TimelineClip> FScene;

private:
    void Leave();
    void Replay();
    void OverReplay();
    void OutOfButton();

    Ptr<TimelineClip> FReplay;
    Ptr<DisplayNode> FLeave;
    double FLeaveX = 0; // beside the replay
    THint FHintBtn;
    quint32 FAutoOutTimerId = 0;
};

// One that helps the loser: pages of tips, each a frame of the tip's picture.
class TBattleTipsWindow : public TBattleEndWindow {
public:
    void SetLostShowData(const QList<quint32>& frames);

protected:
    void BuildTips();

private:
    void TipsOnLeft() { ShowTips(FShowIndex - 1); }
    void TipsOnRight() { ShowTips(FShowIndex + 1); }
    void ShowTips(qint32 page);

    QList<quint32> FShowData;
    qint32 FShowIndex = 0; // the page, from 0
};
