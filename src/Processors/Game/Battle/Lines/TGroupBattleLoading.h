#pragma once

#include "Platform/Clock.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/TProcessor.h"

// The curtain between the waves of a battle. It closes, says which wave comes, and opens once that has loaded:
//
//     curtain->StartLoading(2);    // then it queues its downloads
//     curtain->OnLoadingCompleted  // none is left: the screen calls EndLoading
//     curtain->OnStartBattle       // it has opened
class TGroupBattleLoading : public TProcessor {
public:
    std::function<void(TGroupBattleLoading*)> OnLoadingCompleted, OnStartBattle;

    void Construct(TUIComponent* parent); // the battle's modules are there
    void StartLoading(quint32 wave);
    void EndLoading();
    void LogicsPerform() override;

private:
    void SceneOnClosed();
    void SceneOnOpened();

    DisplayContainer* FBattleBackgroud = nullptr;
    Ref<TimelineClip> FBattleScene;
    bool FStartLoading = false, FCloseOk = false;
    Clock::Handle FTimeCloseOk = 0;
    quint32 FBattleTurn = 0;
};
