#pragma once

#include "Foundation/Queries/Queries.h"
#include "Foundation/System/TGarbageCollector.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Reports/TGameReports.h"

class TProcessorGameRoot;
class TProcessorLoading;
class TProcessorLogger;
class TProcessorPerformance;
class TProcessorResourcesVital;
class TRightMenu;
class TUICore;
class TUIRoot;

// The client's root object. On its first frame on a stage it starts the client, and from then on it drives it: in each
// frame first the cores, then the processors. It shows nothing of its own.
class TApplication : public DisplayNode {
public:
    // Its own launch parameters count when nobody has given others to SParametersCore by the first frame.
    void Construct(const TParametersCore::TTexts& parameters);
    TApplication();
    ~TApplication() override;

    // Instead of a start that failed: it isn't tried again.
    std::function<void(const QString& reason)> OnStartFailed;

    void DescartarNoApp(Stage* stage); // from here on nothing runs; the stage may be none
    TUIRoot* UIRoot() const { return FUIRoot; }

protected:
    void OnDiscard() override;

private:
    void ApplicationOnStage();
    void StageOnEnterFrame();
    void StageOnResize();

    void Start();
    void StartFailed(const QString& reason);
    void ShowOpening();
    void Initialize();
    void Initialize_Parameters();
    void Initialize_Display();
    void Initialize_Processors();
    void Initialize_Mask();

    void Update();
    void Process();
    void Process_Resources();
    void Process_Network();
    void Process_Logics();

    void ResourcesTimerOnTimer();
    void ProcessorOnLoadingCompleted();
    static QString Missing();
    void ProcessorLoadingDispose();
    void ProcessorOnGarbageCollector();
    void ProcessorOnCopyDebugInfo();
    void UIRootOnQuerySequenceCursor(TUIRoot* root, quint32 texture, quint32 cursor, TQueryAnimationSequence& answer);

    TParametersCore::TTexts FParameters;
    bool FApplicationInitialized = false, FStopped = false;
    TGameReports FReports;

    Ref<TextField> FOpening; // until the loading screen has its looks
    Ref<TRightMenu> FRightMenu;
    Ref<TUICore> FUICore;
    Ref<TUIRoot> FUIRoot;
    Ref<TProcessorResourcesVital> FProcessorResourcesVital;
    Ref<TProcessorLoading> FProcessorLoading; // none once the game shows
    Ref<TProcessorGameRoot> FProcessorGameRoot;
    Ref<TProcessorPerformance> FProcessorPerformance;
    Ref<TProcessorLogger> FProcessorLogger;
    Clock::Handle FResourcesTimer = 0, FTimeID = 0;
    std::unique_ptr<TGarbageCollector> FGarbageCollector;
};
