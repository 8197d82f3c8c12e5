/*
 * Draws the tower trial in two panels: a list of towers and the view of one tower with its guard,
 * awards and buttons. The list takes its rows from the tables and matches them with the open
 * towers to tell what can be entered. The tower view works on its own copy of the tower, and its
 * floor number is derived from the climbed count. After a win it first shows the beaten floor; the
 * guard's fade then leads on to the next one.
 */
#include "Processors/Game/Lobby/Trials/Tower/TTowerPanels.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Platform/Tween.h"
#include "Resources/Strings/STRING_TOWER.h"

using namespace STRING_TOWER;

namespace {
constexpr double TIME_Disappear = 500, TIME_Explored = 1500;

// QList::value gives null for a number below 0 or past the top, and the callers take null as "no
// such floor".
const TEnchantBattle* FloorAt(const TTower& tower, qint32 number) { return tower.Floors().value(number); }
} // namespace

// --- The towers

void TProcessorWindowTower::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FTowers = Create<TUIList>(this, In(), u"MC_Tower_"_s, u"MC_Page"_s);
}

void TProcessorWindowTower::Update(const TTowerData& towers) {
    FTowers->Show(towers.Towers(), [this, open = towers.OpenTowers](const auto& row, qsizetype, const TTower& each) {
        // The row's own tower comes from the tables and carries no progress, so climbed floors
        // must be read from the open entry.
        const auto tower = std::ranges::find(open, each.Number, &TTower::Number);
        const bool closed = tower == open.end();
        // A tower is listed because a row names it, so it has a ground floor and this is not null.
        const TEnchantBattle* ground = FloorAt(each, 0);
        row.Show(u"TF_Name"_s, FORMAT_Tower.Arg(each.Number));
        row.Show(u"TF_Floor"_s, closed ? FORMAT_OpensAt.Arg(ground->Level)
                                       : FORMAT_Floors.Arg(tower->Climbed(), tower->Floors().size()));
        row.SetVisible(u"MC_Lock"_s, closed);
        // For a closed tower the index equals the count of open ones, which is no valid place; the
        // button is disabled then.
        row.Button(u"BTN_Enter"_s, !closed, [this, index = tower - open.begin()] { EnterLevelOnClick(qint32(index)); });
    });
}

// --- One of them

void TProcessorWindowTowerLevel::Construct(TUIComponent* window, DisplayContainer* clip, Ref<TUIShowItem> awards) {
    TUIPanel::Construct(window, clip);
    using T = TProcessorWindowTowerLevel;
    FAwards = std::move(awards);
    FGuard = Create<TUIHero>(this);
    In().Clip(u"MC_Guard"_s)->AddChild(FGuard);
    In().Part(u"MC_Explored"_s, FExplored);
    FExplored->SetVisible(false);
    In().Button<&T::ButtonOnClose>(u"BTN_Back"_s);
    In().Button<&T::ButtonOnChallenge>(u"BTN_Fight"_s, FChallenge);
    In().Button<&T::ButtonOnExplore>(u"BTN_Explore"_s, FExplore);
    In().Button<&T::ButtonOnBuy>(u"BTN_Add"_s);
}

void TProcessorWindowTowerLevel::Update(TTowerData& towers, qint32 index, bool won) {
    const auto tower = towers.GetTowerByIndex(index);
    if (!tower) return;
    // A copy: later changes to the data show only after another Update.
    FTower = *tower;
    FFreeExploreTimes = towers.FreeExploreTimes;
    Show(u"TF_Name"_s, FORMAT_Tower.Arg(FTower.Number));
    Show(u"TF_Explore"_s, QString::number(FFreeExploreTimes));
    ShowGauge(u"MC_Progress"_s, FTower.Climbed(), FTower.Floors().size());
    // Must be set before ShowFloor, which reads it for the fight button.
    FPlayerHP = towers.PlayerHP;
    // The won floor is already counted. With 3 floors climbed, number 2 is the one just beaten and
    // number 3 comes next.
    if (won) ShowFloor(FTower.Climbed() - 1);
    else ShowNext();
    // Runs last so that its test of the climbed count decides the fight button: with 10 of 10 won,
    // ShowFloor(9) alone would leave it enabled.
    UpdateHP(towers);
}

// The top is reached when there is no floor of that number.
void TProcessorWindowTowerLevel::ShowFloor(qint32 number) {
    const TEnchantBattle* floor = FloorAt(FTower, number);
    const auto army = FindRow<TEnemyArmy>(floor ? floor->Armyid : 0);
    // A fade still running would go on changing the alpha that is set next.
    Tweens::End(FGuard.Get());
    FGuard->SetAlpha(1);
    FGuard->SetContext(army ? army->IsLeader : 0);
    Show(u"TF_Floor"_s, floor ? floor->Name : QString(STRING_Top));
    In().Clip(u"MC_Labels"_s)->SetVisible(floor != nullptr);
    Show(u"TF_Guard"_s, army ? army->Name : QString());
    FAwards->UpdateUI(floor ? RowItems::Make(floor->Awards + floor->Awardexs) : TInventories());
    FExplore.SetEnabled(floor && FFreeExploreTimes > 0);
    FChallenge.SetEnabled(floor && FPlayerHP > 0);
}

void TProcessorWindowTowerLevel::UpdateHP(const TTowerData& towers) {
    FPlayerHP = towers.PlayerHP;
    Show(u"TF_HP"_s, QString::number(FPlayerHP));
    FChallenge.SetEnabled(FPlayerHP > 0 && FTower.Climbed() < FTower.Floors().size());
}

void TProcessorWindowTowerLevel::PlayAutoTime() {
    FExplored->SetVisible(true);
    // The last fade left the alpha at 0.
    FExplored->SetAlpha(1);
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(FExplored.Get(), 0, TIME_Explored, Curves::CubicIn);
}

void TProcessorWindowTowerLevel::PlayeEffectRoleDisappear() {
    // ShowNext reads the climbed count when the fade ends, and ShowFloor makes the guard opaque
    // again.
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(static_cast<DisplayNode*>(FGuard.Get()), 0, TIME_Disappear)
        ->OnEnd = Bind<&TProcessorWindowTowerLevel::ShowNext>(this);
}
