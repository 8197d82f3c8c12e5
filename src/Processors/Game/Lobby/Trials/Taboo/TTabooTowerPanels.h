#pragma once

#include "Processors/Game/Lobby/Trials/Taboo/TTabooPanels.h"
#include "Processors/Game/Lobby/Trials/Taboo/TabooPackets.h"

// The panels of the taboo tower: its chapters, the stages of one, the guardians of a stage, and what fights that ran by
// themselves have brought.

class TProcessorWindowTa : public TTabooPanel {
public:
    std::function<void()> GoTo_TabooFun, AddTimesCS, ClosThisPanel;
    std::function<void(qint32 index, const TTabooBattleConfig& chapter)> SevenScreenClick;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel() override;

private:
    void ButtonOnBack() { GoTo_TabooFun(); }
    void ButtonOnAdd() { AddTimesCS(); }
    void ButtonOnClose() { ClosThisPanel(); }

    Ref<TUIList> FChapters;
};

class TProcessorWindowCustoms : public TTabooPanel {
public:
    std::function<void(quint32 stage)> FirebtnBack, GetTongGuanReward;
    std::function<void()> CloseBackFun;
    std::function<void(const QList<TTabooBattle*>& guardians, qint32 index)> ChangeBtn; // of a stage
    std::function<void(quint32 chapter)> AutoFightFun;
    std::function<QString(const QList<TDailyTaskReward>& rewards)> OnQueryRewards; // their hint

    qint32 CurScreenindex = 0; // the chapter's place; its stages show

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel() override;
    void UpdateByIndex(qint32 choice, qint32 index); // the guardian of a stage
    void UpdateAutoBtn();

private:
    TTabooBattleConfig* Chapter() const { return AllRows<TTabooBattleConfig>().value(CurScreenindex); }
    qint32 Next() const; // the stage that he can fight; 0: none
    void UpdateStage(const TUIList::Row& row, qint32 index, const QList<TTabooBattle*>& guardians);
    void ButtonOnBack() { CloseBackFun(); }
    void ButtonOnAuto() { AutoFightFun(quint32(Chapter()->Identifier())); }

    Ref<TUIList> FStages;
};

class TProcessorWindowChange : public TTabooPanel {
public:
    std::function<void(qint32 choice)> BtnBackFun;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetDate(const QList<TTabooBattle*>& guardians) { FGuardians = guardians; }
    void OpenThisPanel() override;

private:
    void ButtonOnBack(); // it stays as it was

    Ref<TUIList> FList;
    QList<TTabooBattle*> FGuardians;
};

class TProcessorSeventhEveningLog : public TTabooPanel {
public:
    std::function<void()> BackFun;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void SetValue(const QList<TTabooCleared>& cleared) { FCleared = cleared; }
    void OpenThisPanel() override;

private:
    void ButtonOnBack() { BackFun(); }

    Ref<TUIList> FLines;
    QList<TTabooCleared> FCleared;
};
