/*
 * Runs a curtain animation that hides the screen while resources load. StartLoading plays the
 * closing, LogicsPerform watches the download count and tells the owner when it is zero, and the
 * owner answers with EndLoading, which plays the opening once FCloseOk is set. The clip's own
 * events closeOk and openOk move the sequence on, so without closeOk the curtain never opens.
 */
#include "Processors/Game/Battle/Lines/TGroupBattleLoading.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

namespace {
constexpr double X_Scene = -650; // of a curtain that hangs over the edges of the screen
constexpr qint64 WAIT_Closing = 500;
} // namespace

void TGroupBattleLoading::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    SetVisible(false);
    const auto middle = Create<DisplayContainer>();
    middle->Graphics().BeginFill(Qt::black);
    // Drawn around its own zero point, so the x of half a stage width set in StartLoading makes it
    // cover the stage from edge to edge.
    middle->Graphics().DrawRect(-STAGE_Width / 2, 0, STAGE_Width, STAGE_Height);
    middle->Graphics().EndFill();
    AddChild(middle);
    FBattleBackgroud = middle;

    const auto scene =
        TUtilityReflection::CreateDisplayObjectInstance(CONST_BATTLE::RESOURCE_ClassName_GroupBattle_BattleLoad);
    FBattleScene = dynamic_cast<TimelineClip*>(scene.Get());
    middle->AddChild(scene);
    scene->SetX(X_Scene);
    FBattleScene->GoToAndStop(1);
    FBattleScene->On<&TGroupBattleLoading::SceneOnClosed>(NamedEvent(u"closeOk"_s), this);
    FBattleScene->On<&TGroupBattleLoading::SceneOnOpened>(NamedEvent(u"openOk"_s), this);
    const Skin skin(FBattleScene, this);
    for (const QString& part : {u"MC_Left"_s, u"MC_Right"_s, u"MC_Turn"_s}) skin.Clip(part)->GoToAndStop(1);
    skin.Clip(u"MC_Turn"_s)->SetVisible(false);
    SetResourcesState(RESOURCESSTATE_Ready);
}

void TGroupBattleLoading::StartLoading(quint32 wave) {
    FBattleTurn = wave;
    SetVisible(true);
    FStartLoading = true;
    FCloseOk = false;
    FBattleBackgroud->SetX(STAGE_Width / 2);
    FBattleScene->GoToAndPlay(u"close"_s);
}

void TGroupBattleLoading::LogicsPerform() {
    TProcessor::LogicsPerform();
    // Calls the owner again on each pass until EndLoading clears FStartLoading. Downloads must be
    // queued before the next pass, or the count of 0 passes for a finished load.
    if (FStartLoading && SResourcesCore->PrimaryCount() == 0 && OnLoadingCompleted) OnLoadingCompleted(this);
}

// It doesn't open before it has closed.
void TGroupBattleLoading::EndLoading() {
    FStartLoading = false;
    // Clears the handle along with the timer, so a repeated call replaces the pending wait and
    // doesn't add a second one. If closeOk comes 700 after the first call, the look at 500 fails
    // and the one at 1000 opens.
    Clock::Cancel(std::exchange(FTimeCloseOk, 0));
    if (FCloseOk) FBattleScene->GoToAndPlay(u"open"_s);
    else FTimeCloseOk = Clock::After<&TGroupBattleLoading::EndLoading>(WAIT_Closing, this);
}

void TGroupBattleLoading::SceneOnClosed() {
    const Skin skin(FBattleScene, this);
    TimelineClip* turn = skin.Clip(u"MC_Turn"_s);
    turn->SetVisible(true);
    turn->GoToAndPlay(1);
    // The wave number picks the frame: wave 2 stops on frame 2.
    skin.Clip(u"MC_Turn/MC_Turn/MC_Turn"_s)->GoToAndStop(int(FBattleTurn));
    FCloseOk = true;
}

void TGroupBattleLoading::SceneOnOpened() {
    SetVisible(false);
    if (OnStartBattle) OnStartBattle(this);
}
