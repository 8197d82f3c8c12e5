#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Processors/Game/Lobby/Common/Widgets/TStageCards.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Trials/Undertown/UndertownExchanges.h"

class TUndertownLogicData;

// A page of the undertown. It draws from the state, and asks the window for what the player wants.
class TUndertownPanel : public TUIPanel {
public:
    std::function<void()> OnBack; // to the bosses

protected:
    static TUndertownLogicData& Undertown();
    void ButtonOnBack() { OnBack(); }
};

// The ladder of bosses.
class TProcessorUndertownFighting : public TUndertownPanel {
public:
    enum TResult { RESULT_None, RESULT_Won, RESULT_Lost };

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel();
    void LogicsPerform(); // each frame
    void SetResult(TResult result);

    std::function<void()> OnFight, OnSweep, OnReset, OnLog, OnPractice, OnStopPractice, OnClose;
    std::function<void()> OnSweepEnded; // what has it brought?
    std::function<void(quint32 stage)> OnRanking;
    TStageCards& Cards() { return *FCards; }

    void SweepCame(const TUndertownSweep& sweep);
    void TodayCame(const QList<TUndertownRewards>& today);
    void UpdateMainRoleInformation(); // the player's own layer

private:
    TStageCard CardOf(const struct TDungeonsBattle& stage);
    void ButtonOnSweep() { OnSweep(); }
    void ButtonOnReset() { OnReset(); }
    void ButtonOnLog() { OnLog(); }
    void ButtonOnPractice() { OnPractice(); }
    void ButtonOnStopPractice() { OnStopPractice(); }
    void ButtonOnClose() { OnClose(); }

    quint32 FSweepEnd = 0; // server time
    QList<TUndertownRewards> FToday;
    Ref<TStageCards> FCards;
    TUIButton FSweep, FReset, FStopPractice;
};

// The layers to practise on, and what has dropped there.
class TProcessorUndertownPractice : public TUndertownPanel {
public:
    enum TAction { ACTION_Occupy, ACTION_Stop, ACTION_Attack };

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel();
    void LogicsPerform(); // times run out
    void UpdateRewardList();
    void UpdateCount();

    std::function<void(quint32 layer, TAction action)> OnLayer;
    std::function<void(quint32 time)> OnTake;
    std::function<void()> OnBuy;
    std::function<void(const QString& hint)> OnHint;
    std::function<void()> OnHintOut;

private:
    void ShowLayers();
    void ShowLayer(const TUIList::Row& row, const TUndertownPracticeListData& practice);
    void ButtonOnOver(const Event& event);
    void ButtonOnOut() { OnHintOut(); }
    void ButtonOnBuy() { OnBuy(); }

    quint32 FShownAt = 0; // server time
    Ref<TUIList> FLayers, FDrops;
    QHash<const EventTarget*, QString> FHints;
};

// Fights for layers.
class TProcessorUndertownFightingLog : public TUndertownPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetData(const QList<TUndertownLog>& log);

private:
    Ref<TUIFightReports> FReports;
};
