/*
 * Queues the story's scenes and plays them one at a time. CheckPlot() looks for a fitting scene in
 * the accepted main quests and passes it to SetPlot(), which queues it. Prepare() loads what the
 * first scene needs, Open() gives it to the movie or the talk window, and End() cleans up, runs
 * the caller's callback and prepares the next one. The scene being played stays at the head of
 * FScenes until End() removes it.
 */
#include "Processors/Game/Plot/TProcessorPlot.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_PLOT.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_PLOT;

namespace {
constexpr quint32 SCENEID_MainCity = 23200001; // its music follows a movie

// When a quest's scenes play, as its text says: `type_position_mode_scene_stage` for each, separated by commas.
enum { PLOT_Type, PLOT_Position, PLOT_Mode, PLOT_Scene, PLOT_Stage };
// An entry needs at least type, position and mode, and shorter ones are dropped. Scene and stage
// may be missing, so callers read them with value(), which then gives 0: `1_2_1` has scene 0 and
// stage 0.
QList<QList<quint32>> PlotEntries(const TQuest& quest) {
    QList<QList<quint32>> entries;
    for (const QString& entry : quest.Plot.split(u','))
        if (const auto fields = Cells::Split<quint32>(entry, u'_'); fields.size() > PLOT_Mode) entries += fields;
    return entries;
}
} // namespace

void TProcessorPlot::Construct(TUIComponent* parent) {
    TProcessorLobbyPlate::Construct(parent, nullptr);
    SetUIModuleID(CONST_MODULES::MODULE_Plot);
    SLogicsCore->SetPlayPlotState(PLOT_MODE_None);
    Graphics().BeginFill(Qt::black, 0); // nothing else can be clicked meanwhile
    Graphics().DrawRect(0, 0, CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    SetVisible(false);
}

bool TProcessorPlot::IsPlaying() const { return SLogicsCore->PlayPlotState() != PLOT_MODE_None; }

// The first match wins, in the order of the quests and then of their entries. The identifier
// counts just for PLOT_TYPE_Nodal; for other types it is ignored.
void TProcessorPlot::CheckPlot(quint32 type, quint32 position, quint32 identifier, TOnEnd onEnd) {
    const TQuests& quests = SLogicsCore->Character()->MainQuestsAlreadyAccept;
    for (const TQuest* quest : quests)
        for (const QList<quint32>& entry : PlotEntries(*quest))
            if (entry[PLOT_Type] == type && entry[PLOT_Position] == position &&
                (type != PLOT_TYPE_Nodal || entry.value(PLOT_Stage) == identifier))
                return SetPlot(qint32(entry[PLOT_Mode]), entry.value(PLOT_Scene), std::move(onEnd));
    if (onEnd) onEnd();
}

// A scene is marked as played when it is queued, not when it ends. A second request for it
// therefore runs its callback at once, even if the scene is still waiting or on screen. The mode
// isn't compared, so a movie and a talk with the same identifier count as one scene.
void TProcessorPlot::SetPlot(qint32 mode, quint32 identifier, TOnEnd onEnd) {
    if (FPlayedPlot.contains(identifier)) {
        if (onEnd) onEnd();
        return;
    }
    FPlayedPlot.append(identifier);
    FScenes.append({mode, identifier, std::move(onEnd)});
    // With more than one in the queue a scene is already playing, and End() will prepare this one
    // in its turn.
    if (FScenes.size() == 1) Prepare();
}

// The scene opens when all that it shows is there.
void TProcessorPlot::Prepare() {
    const auto& [mode, identifier, onEnd] = FScenes.first();
    SLogicsCore->SetPlayPlotState(mode);
    SetVisible(true);
    // Both kinds of scene load under ModuleID(), the same one that End() passes on for the
    // release.
    if (mode == PLOT_MODE_Movie) SResourcesCore->TexturesSwfPlot()->LoadPrimary(identifier, ModuleID());
    if (mode == PLOT_MODE_Talk) Guarded("Story", [&] { PrepareTalk(identifier); });
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorPlot::PrepareTalk(quint32 identifier) {
    const auto script = FindRow<TDialogueScript>(identifier);
    // An unknown script leaves no lines; the talk window then ends at once, which brings the queue
    // forward.
    FScriptVect = script ? script->GetDecode() : QList<TDialogueLine>();
    for (const TDialogueLine& line : FScriptVect)
        for (const qint32 icon : {line.LeftIcon, line.RightIcon})
            if (const quint32 portrait = TProcessorTalkWindow::PortraitOf(icon))
                SResourcesCore->TexturesLargeIcon()->LoadPrimary(portrait, ModuleID());
}

void TProcessorPlot::ResourcesPerform_UIDispatch() {
    TProcessorLobbyPlate::ResourcesPerform_UIDispatch();
    if (!Guarded("Story", [this] { Open(); })) End();
}

// Whoever asked for a scene waits for its end, so one that can't be shown ends, too.
void TProcessorPlot::Open() {
    switch (FScenes.first().Mode) {
    case PLOT_MODE_Movie:
        if (!FProcessorViewWindow) {
            FProcessorViewWindow = Create<TProcessorViewWindow>(this);
            FProcessorViewWindow->OnEndView = Bind<&TProcessorPlot::End>(this);
        }
        FProcessorViewWindow->SetVisible(true);
        return FProcessorViewWindow->SetViewPlot(FScenes.first().Identifier);
    case PLOT_MODE_Talk:
        if (!FProcessorTalkWindow) {
            FProcessorTalkWindow = Create<TProcessorTalkWindow>(this);
            FProcessorTalkWindow->OnEndTalk = Bind<&TProcessorPlot::End>(this);
        }
        FProcessorTalkWindow->SetVisible(true);
        return FProcessorTalkWindow->SetTalkInfo(FScriptVect);
    default:
        // An unknown mode ends straight away, so that its callback still runs and the scenes
        // behind it aren't held up.
        End();
    }
}

void TProcessorPlot::End() {
    SResourcesCore->PerformAutoReleaseResources(ModuleID());
    SetVisible(false);
    // Reset before the callback runs, so that IsPlaying() is already false in there.
    SLogicsCore->SetPlayPlotState(PLOT_MODE_None);
    if (FProcessorViewWindow) FProcessorViewWindow->SetVisible(false);
    if (FProcessorTalkWindow) {
        FProcessorTalkWindow->SetVisible(false);
        FProcessorTalkWindow->Dispose();
    }
    if (FScenes.first().Mode == PLOT_MODE_Movie)
        MusicPlayNext(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SCENE_MainCity, SCENEID_MainCity);

    // What is asked for from in there comes after those that wait already.
    if (const TOnEnd onEnd = FScenes.first().OnEnd) Guarded("End of a story scene", onEnd);
    // Removed after the callback on purpose. A SetPlot() from inside it finds the queue occupied
    // and just appends; with the scene gone already, it would call Prepare() itself and the line
    // below would do so a second time.
    FScenes.removeFirst();
    if (!FScenes.isEmpty()) Prepare();
}
