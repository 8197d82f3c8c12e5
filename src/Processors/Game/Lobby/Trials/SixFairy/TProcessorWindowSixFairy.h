#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Trials/SixFairy/SixFaryAllDataBase.h"

// Shows the ladders of the six fairies, and tells its window what the player does there.
class TProcessorWindowSixFairy : public TUIPanel {
public:
    enum TPage : qint32 { PAGE_Stages, PAGE_Practice };
    // What costs something, as the buttons name it.
    enum TPractice : qint32 { PRACTICE_Once = 1, PRACTICE_Batch, BREAKTHROUGH_Ordinary = 7, BREAKTHROUGH_Forced };

    std::function<void(qint32 type)> GoldPracticehFun, BreakThroughFun;
    std::function<void()> GetAwardFun, Btn_enterFun;
    std::function<void(quint32 statue)> SixFairyManChangeStatue;
    std::function<QString(qint32 type)> OnQueryCost; // of a practice or a breakthrough, for its tooltip
    std::function<void(DisplayNode* node, const QString& hint)> OnHint;
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    void Construct(TUIComponent* window, DisplayContainer* clip, SixFaryAllDataBase* data);
    void OpenPanelByIndex(qint32 page);
    void UpdateManual();
    void UpdateLogic();                     // once a frame
    void ScrollBarClear() { SetLines({}); } // of the rewards
    void AddItem(const QString& line) { SetLines(FLines + QStringList(line)); }
    void JudgeCanPlayerEffectByCondition(); // the way into battle glows while there are challenges

private:
    static constexpr int CAPACITY_Fairies = 6, CAPACITY_Prizes = 4;

    Ref<TUIShowItem> ShowItems(qint32 count, DisplayContainer* clip);
    void SetLines(const QStringList& lines);
    void UpdateStages();
    void UpdateStage(int place);
    void UpdatePractice();
    void ButtonOnLayer(qint32 layers);
    void ButtonOnLower() { ButtonOnLayer(-1); }
    void ButtonOnHigher() { ButtonOnLayer(1); }
    void ButtonOnEnter() { Btn_enterFun(); }
    void ButtonOnReward() { GetAwardFun(); }
    void ButtonOnAgain() { SixFairyManChangeStatue(SixFaryAllDataBase::STATUE_Climbing); }
    void ButtonOnPractice(const Event& event);

    SixFaryAllDataBase* FData = nullptr;
    Ref<TUITab> FTab;
    Ref<TUIList> FRewards;
    QStringList FLines;
    Ref<TUIShowItem> FItems, FPrizes; // what a practice takes, what the next victory brings
    TEffectBaseGlow FGlow;
};
