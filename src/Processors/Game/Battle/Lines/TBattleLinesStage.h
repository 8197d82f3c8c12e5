#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/TProcessorGame.h"

class TBattleLine;
class TBattleLinesEndWindow;
class TBattleLinesWindow;
class TChatOptions;
class TGroupBattleLoading;

// The screen of battles in which several fight on each side: up to three duels at once, wave after wave, each behind a
// curtain, and the result at the end. The server has fought it out before it shows.
class TBattleLinesStage : public TProcessorGame {
public:
    static constexpr qint32 MAX_COUNT = 3; // duels of a wave

    std::function<void()> OnQuit, TurnBack; // the player leaves it, and returns to where it began

    ~TBattleLinesStage() override;
    void SetVisible(bool visible) override;
    bool Active() const { return Visible(); }
    bool Loading() const;
    void ChatOptionsSetup(TChatOptions& options);
    void LogicsPerform() override;

protected:
    using TWave = QList<Ref<TBattleInfo>>;

    TBattleLinesStage();
    void Construct(TUIComponent* parent, quint32 module);

    // What each kind of battle has of its own.
    virtual Ref<TBattleLinesWindow> ConstructWindow() = 0;
    virtual QString SceneClass() const = 0;
    virtual void ConstructEnd() = 0; // once its looks are there
    virtual void ShowEnd() = 0;
    virtual quint32 BattleType() const = 0;               // CONST_GROUPBATTLE::BattleType_*
    virtual QList<quint32> Leaders() const { return {}; } // role ids of the enemies' leaders
    virtual void CheckResources(const TBattleInfo& /*duel*/) const {}
    virtual void LoadingBegins() {}

    void BeginBattle(); // unless one is played: then what has come follows it
    template <class Window> Ref<Window> MakeEnd() {
        const auto window = Create<Window>(this);
        window->OnClose = [this](auto*) { Leave(); };
        FEnds += window.Get();
        return window;
    }

    QList<TWave> FTurnReports;             // the first empty one ends the battle
    QStringList FPlayerNames, FEnemyNames; // by their seats; an empty one is nobody's

private:
    struct TLane {
        TBattleLine* Line = nullptr;
        qsizetype Player = -1, Enemy = -1; // the seats of those who fight in it; -1: none
    };

    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    void ResourcesPerform_Idle() override;

    void StartFight();
    void Deal(TLane& lane, TBattleInfo* duel);
    qsizetype SeatOf(const QString& name, const QStringList& names, qsizetype TLane::*taken) const;
    void LoadResources();
    void LoadResourcesEnd();
    void OnStartBattle();
    void OnSkipBattle();
    void CheckEndFight(TBattleLine* line);
    void EndFight();
    void Leave();

    std::array<TLane, MAX_COUNT> FBattleLineVect;
    QList<TBattleLinesEndWindow*> FEnds;
    Ref<TBattleLinesWindow> FWindow;
    Ref<TGroupBattleLoading> FProcessorBattleLoading;
    Ref<TimelineClip> FScene;
    quint32 FModule = 0;
    qsizetype FTurnReportIndex = 0; // the next wave
    quint32 FBattleTurn = 0;        // the one that is played, from 1
    bool FIsInFight = false, FInit = false;
};
