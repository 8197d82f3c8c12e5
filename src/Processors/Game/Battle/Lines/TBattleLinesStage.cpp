/*
 * Plays a queue of waves, each of up to three duels side by side. BeginBattle loads the looks if
 * need be, then StartFight takes the next wave, deals its duels to the lanes and loads their
 * resources behind the curtain, whose callbacks start the lines. Each finished line reports to
 * CheckEndFight; after the last one, EndFight goes on to the next wave or shows the result. A lane
 * belongs to the current wave if its line is visible, and FTurnReportIndex points to the wave that
 * comes next.
 */
#include "Processors/Game/Battle/Lines/TBattleLinesStage.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"
#include "Processors/Game/Battle/Lines/TBattleLine.h"
#include "Processors/Game/Battle/Lines/TBattleLinesEndWindow.h"
#include "Processors/Game/Battle/Lines/TBattleLinesWindow.h"
#include "Processors/Game/Battle/Lines/TGroupBattleLoading.h"
#include "Processors/Game/Battle/TBattleResources.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_BATTLE;
using namespace CONST_GROUPBATTLE;

namespace {
constexpr qint64 WAIT_Wave = 2000; // of real time, behind the last duel

// Where the duels of a wave stand, by how many there are.
constexpr QPoint CONST_STAGE_Point[][3] = {{}, {{0, 0}}, {{0, -100}, {0, 70}}, {{-87, -85}, {0, 0}, {82, 89}}};
} // namespace

TBattleLinesStage::TBattleLinesStage() = default;
TBattleLinesStage::~TBattleLinesStage() = default;

void TBattleLinesStage::Construct(TUIComponent* parent, quint32 module) {
    TProcessorGame::Construct(parent);
    FModule = module;
    Graphics().BeginFill(Qt::black); // until there is a picture
    Graphics().DrawRect(0, 0, CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    Graphics().EndFill();
    FWindow = ConstructWindow();
    FWindow->OnSkipBattle = Bind<&TBattleLinesStage::OnSkipBattle>(this);
    // The lines are made once and used again for each wave; StartFight hides those a wave doesn't
    // need.
    for (TLane& lane : FBattleLineVect) {
        lane.Line = Create<TBattleLine>(this);
        lane.Line->EndFight = Bind<&TBattleLinesStage::CheckEndFight>(this);
    }
    SetResourcesState(RESOURCESSTATE_Ready); // the first battle brings in its looks
}

bool TBattleLinesStage::Loading() const { return FProcessorBattleLoading && FProcessorBattleLoading->Visible(); }

void TBattleLinesStage::ChatOptionsSetup(TChatOptions& options) { options.ChatStatus = CONST_CHAT::MODE_None; }

void TBattleLinesStage::SetVisible(bool visible) {
    TProcessorGame::SetVisible(visible);
    if (visible) return;
    for (const TLane& lane : FBattleLineVect)
        if (lane.Line) lane.Line->SetVisible(false);
}

void TBattleLinesStage::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    if (!Visible()) return;
    // The effects are shared by all lanes, so they are stepped here once for the whole screen.
    TEffectControl::UpdataRoleEffect();
    TEffectControl::UpdataPublicEffect();
    FWindow->UpdataPlayerHead();
}

// Its looks.

void TBattleLinesStage::ResourcesPerform_UIRequest() {
    for (const quint32 module : {RESOURCE_Battle, RESOURCE_GroupBattle})
        SResourcesCore->TexturesSwfBattle()->LoadPrimary(module);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TBattleLinesStage::ResourcesPerform_UIDispatch() {
    // The scene and the curtain are built only the first time, as they need the loaded looks.
    if (!FInit) {
        FProcessorBattleLoading = Create<TGroupBattleLoading>(this);
        FProcessorBattleLoading->OnLoadingCompleted = [this](auto*) { LoadResourcesEnd(); };
        FProcessorBattleLoading->OnStartBattle = [this](auto*) { OnStartBattle(); };
        FScene = dynamic_cast<TimelineClip*>(TUtilityReflection::CreateDisplayObjectInstance(SceneClass()).Get());
        FScene->SetVisible(false);
        AddChild(FScene);
        FWindow->SetScene(FScene);
        ConstructEnd();
        FInit = true;
    }
    TProcessorGame::ResourcesPerform_UIDispatch();
    // A battle that had to wait for its looks begins here.
    if (FIsInFight) StartFight();
}

// They can't be had: the player is where he was.
void TBattleLinesStage::ResourcesPerform_Idle() {
    // Leaves only if a battle was waiting, and the flag is cleared first so that the next
    // BeginBattle isn't turned away.
    if (std::exchange(FIsInFight, false)) Leave();
}

// A wave.

void TBattleLinesStage::BeginBattle() {
    // While a battle runs, new waves only join the queue, and EndFight finds them there.
    if (std::exchange(FIsInFight, true)) return;
    for (TBattleLinesEndWindow* end : FEnds) end->SetVisible(false);
    FWindow->Reset();
    FBattleTurn = 0;
    if (FInit) StartFight();
    else Load();
}

void TBattleLinesStage::StartFight() {
    // Past the end of the queue, value gives an empty wave instead of failing.
    const TWave wave = FTurnReports.value(FTurnReportIndex);
    for (TLane& lane : FBattleLineVect) {
        // All seats are given up before the first duel is dealt, as SeatOf takes any seat still
        // noted in a lane for occupied.
        lane.Player = lane.Enemy = -1;
        lane.Line->SetVisible(false);
    }
    if (wave.isEmpty()) { // there was nothing in it that can be shown
        LoadingBegins();
        // The index hasn't moved, so EndFight looks at the same place again: a wave that is there
        // by then is played, otherwise the battle ends.
        Clock::After<&TBattleLinesStage::EndFight>(WAIT_Wave, this);
        return;
    }
    ++FTurnReportIndex;
    ++FBattleTurn;
    // There are only three lanes; of four duels the last would not be shown.
    const qsizetype duels = std::min<qsizetype>(wave.size(), MAX_COUNT);
    for (qsizetype i = 0; i < duels; ++i) {
        // The row is the number of duels, the column the lane: of two duels, the first stands at
        // (0, -100) and the second at (0, 70).
        const QPoint place = CONST_STAGE_Point[duels][i];
        FBattleLineVect[size_t(i)].Line->Move(place.x(), place.y());
        Deal(FBattleLineVect[size_t(i)], wave[i]);
    }
    LoadResources();
}

void TBattleLinesStage::Deal(TLane& lane, TBattleInfo* duel) {
    // This must come first: the report and the names read below are made by it. It also marks the
    // line as fighting, long before it starts.
    lane.Line->SetBattleInfo(duel, BattleType(), Leaders());
    lane.Line->SetVisible(true);
    CheckResources(lane.Line->FightReport());
    const QString player = lane.Line->LeaderName(0), enemy = lane.Line->LeaderName(1);
    FWindow->AddFightReport(player, enemy, duel->GroupBattleData.FightResult != 0, duel->GroupBattleData.FightReportId);
    // Noted in the lane at once, so that the next duel of the wave finds this seat taken.
    lane.Player = SeatOf(player, FPlayerNames, &TLane::Player);
    lane.Enemy = SeatOf(enemy, FEnemyNames, &TLane::Enemy);
    FWindow->SetPlayerStatus(qint32(lane.Player), FightStatus_Fighting, qint32(lane.Enemy), FightStatus_Fighting);
}

// Two may have the same name, and fight at the same time.
qsizetype TBattleLinesStage::SeatOf(const QString& name, const QStringList& names, qsizetype TLane::*taken) const {
    // With the names A, B, A, the first duel of an A gets seat 0 and a second one at the same time
    // seat 2. The member pointer tells whether players' or enemies' seats are compared; an empty
    // name gets -1.
    for (qsizetype seat = 0; seat < names.size() && !name.isEmpty(); ++seat)
        if (names[seat] == name && std::ranges::find(FBattleLineVect, seat, taken) == FBattleLineVect.end())
            return seat;
    return -1;
}

void TBattleLinesStage::LoadResources() {
    LoadingBegins();
    FProcessorBattleLoading->StartLoading(FBattleTurn);
    FScene->SetVisible(false);
    const auto effects = SResourcesCore->TexturesSwfSkill();
    for (const quint32 effect : {EFFECT_BIGBLACK_ID, BATTLE_BIGBLACK_ID}) effects->LoadPrimary(effect);
    for (const quint32 effect : COMMON_EffectVect) effects->LoadPrimary(effect);
    for (const TLane& lane : FBattleLineVect)
        if (lane.Line->Visible()) TBattleResources::Of(lane.Line->FightReport()).Load(FModule);
}

void TBattleLinesStage::LoadResourcesEnd() {
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SCENE_Arena, 0, true);
    FProcessorBattleLoading->EndLoading();
}

void TBattleLinesStage::OnStartBattle() {
    FScene->SetVisible(true);
    FWindow->UpdataReport();
    // A line without leaders ends within this call. The wave still doesn't end too early, because
    // the lines not yet started have counted as fighting since Deal.
    for (const TLane& lane : FBattleLineVect)
        if (lane.Line->Visible()) lane.Line->StartBattle();
}

void TBattleLinesStage::OnSkipBattle() {
    for (const TLane& lane : FBattleLineVect)
        if (lane.Line->Visible()) lane.Line->SkipBattle();
}

// The end of a duel, of a wave, and of the battle.

void TBattleLinesStage::CheckEndFight(TBattleLine* line) {
    // Only lines of the lanes have this callback, so the search finds one.
    const TLane& lane = *std::ranges::find(FBattleLineVect, line, &TLane::Line);
    // Any result but 0 means that the player's side lost.
    const bool lost = line->FightReport().GroupBattleData.FightResult != 0;
    FWindow->SetPlayerStatus(qint32(lane.Player), lost ? FightStatus_Lost : FightStatus_Waiting, qint32(lane.Enemy),
                             lost ? FightStatus_Waiting : FightStatus_Lost);
    // The next army may have a leader of the same name.
    if (!lost && lane.Enemy >= 0 && BattleType() == BattleType_PVE) FEnemyNames[lane.Enemy].clear();
    // The reporting line has already cleared its own flag, so only the last one to finish gets
    // past this and sets the timer, once a wave.
    if (std::ranges::any_of(FBattleLineVect, [](const TLane& each) { return each.Line->InFight(); })) return;
    Clock::After<&TBattleLinesStage::EndFight>(WAIT_Wave, this);
}

void TBattleLinesStage::EndFight() {
    // Another wave keeps FIsInFight set, so a BeginBattle in between can't start a second run.
    if (!FTurnReports.value(FTurnReportIndex).isEmpty()) return StartFight();
    FIsInFight = false;
    FWindow->End();
    ShowEnd();
}

void TBattleLinesStage::Leave() {
    // The queue and its index go back together, as the index counts from the front of the queue.
    FTurnReports.clear();
    FTurnReportIndex = 0;
    if (OnQuit) OnQuit();
    SResourcesCore->PerformAutoReleaseResources(FModule);
    if (TurnBack) TurnBack();
    TEffectControl::RemoveAllEffect();
    FWindow->UnLoadBackGround();
}
