#pragma once

#include "Logics/DatebaseVO/VO/TaskRows.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TUIArrow.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TWindowFamily.h"

#include <array>

class TQuest;

// Leads a new player through his first hours, step by step as the table NewGuide says. A step points to something with
// a message, or does something for the player, and goes on with the events that the features tell of
// (TutorialNextStep). Beside that a quest's end, a new button of the bars and the first use of a feature each lead to a
// step of their own. The server keeps how far he is.
class TProcessorFreshGuide : public TProcessorLobbyWindows {
public:
    static constexpr int COUNT_Layers = 3; // of the lobby, in which the arrows lie: low, middle, above everything

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void ConstructArrows(std::array<TUIComponent*, COUNT_Layers> layers);
    void LogicsPerform() override;

    void StartFreshGuide(); // where he left off
    // What the arrows point to, each by its class; and the classes that there are.
    void SetRelationModule(DisplayNode* target);
    static QStringList RelationClasses();
    void FreshGuideCompleteQuest(TQuest* quest);
    void UnlockNewFunction(quint32 position, quint32 type); // its button is in place
    bool FunctionFirstUseGuide(quint32 code);               // whether the event began such a guide
    void NotifyFreshGuideEventHappen(quint32 code);
    void EnterOtherScene() { ShowLayer(-1); } // where he has nothing to say
    void UpdateFamily();

    quint32 CurrentStep() const { return FCurrentFreshSetep; }
    bool Greets() const;           // in a window, which waits for his answer
    bool PointsToLowerBar() const; // across what lies above it

protected:
    void PacketRegisterRoutines() override;

private:
    enum : qint32 { // what a step does
        HandleIndex_ShowWelcomeView = 1,
        HandleIndex_AutoSearchWay,
        HandleIndex_AutoSetDeployment,
        HandleIndex_ShowFamilyView,
        HandleIndex_CompleteFreshGuide,
    };
    struct TFreshStep {
        const TNewGuide* Row = nullptr;
        TCoordinate ArrowPosition;
        bool AtButton = false; // of the bars, which moves when others come
        quint32 Position = 0, Type = 0;
    };
    void LeadToChief();
    void SkipToQuest(const TQuest& accepted);
    TFreshStep* Step(); // the current one; none where the table has none
    void Enter(quint32 step);
    void EnterStep();
    void EndStep(const TFreshStep& step);
    void Perform(qint32 action);
    void OpenFamilyChannel();
    void ShowDialog(TWindowFreshGuide* dialog);
    void CompleteFreshGuide();
    bool PointTo(TFreshStep& step, quint32 position, quint32 type); // whether it shows
    bool Point(const TFreshStep& step);                             // its arrow, if it has one
    void ShowLayer(int layer);                                      // none: -1
    void SendProgress(quint32 step);

    void PacketPerform_SC_PunyFamilyRet(TPacket& packet);
    void PacketPerform_SC_Step2ReadRet(TPacket& packet);

    std::vector<TFreshStep> FFreshSteps; // by their numbers from FRESHGUIDE_BASEID on
    quint32 FCurrentFreshSetep = 0;
    quint32 FCurrentFreshSetepStore = 0; // as the server has it
    QString FFunctionGuideJudgeStr;      // the first uses; empty before the start
    bool FStartFreshStep = false;

    std::array<TUIComponent*, COUNT_Layers> FMountPoints{};
    Ref<TUIArrow> FArrows[COUNT_Layers];
    std::array<Weak<DisplayNode>, 26> FArrowRelationModule;
    Ref<TWindowWelcome> FWindowWelcome;
    Ref<TWindowFamily> FWindowFamily;
};
