/*
 * Moves and draws a group of figures as one body with a single point on the map. ResetRole fills
 * the group and SaveRole empties it, keeping the figures for the next use. The owner calls
 * UpdataRole for a step and then UpdateRolePosition, which turns the map point into a place on the
 * screen. FMembers says how many of FActives, from the front, belong to the group now; those
 * behind are spare and must not be touched by the loops.
 */
#include "Processors/Game/Lobby/City/Campaign/TGroupMonster.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Display/TextField.h"
#include "Platform/Random.h"
#include "Processors/Game/Battle/SBattleConfig.h"

#include <ranges>

namespace {
constexpr double CLOSENESS = 0.75; // to the distances of a battle
// From a figure's foot point it reaches 40 to either side, 120 up and 6 down.
constexpr QRectF FIGURE(-40, -120, 80, 126);
constexpr qint32 FRAMES_Talk = 90, FRAMES_Silence = 210, FRAMES_Stroll = 120;
constexpr double DISTANCE_Stroll = 30, SPEED_Stroll = 1;
constexpr double WIDTH_Talk = 200, HEIGHT_Talk = 20, DISTANCE_Talk = 34; // their names lie between

// Offset of a slot from slot 1, drawn together: a slot that stands 100 to the side of slot 1 in a
// battle stands 75 to the side here, and slot 1 itself gives (0, 0).
QPointF PlaceOf(qint32 camp, qint32 slot) {
    const auto at = [&](qint32 each) {
        return QPointF(SBattleConfig::GetPostionByCamyPos(camp, each, SBattleConfig::Type_PostionX),
                       SBattleConfig::GetPostionByCamyPos(camp, each, SBattleConfig::Type_PostionY));
    };
    const QPointF distance = at(slot) - at(1);
    return {std::round(distance.x() * CLOSENESS), std::round(distance.y() * CLOSENESS)};
}
} // namespace

void TGroupMonster::Construct(TUIComponent* parent, quint32 module, qint32 camp, bool isDoor) {
    TUIComponent::Construct(parent);
    ModuleId = module;
    FCamp = camp;
    FIsDoor = isDoor;
    // The team gets no text field and no click handler, so FTalk stays null for it and Speak
    // returns at once.
    if (camp == CAMP_LEFT) { // the ground beneath it can be clicked
        SetTakesPointer(false);
        SetChildrenTakePointer(false);
        return;
    }
    const auto talk = Create<TextField>();
    talk->SetTakesPointer(false);
    talk->SetDefaultFormat({.Size = 13, .Color = QColor(0xff, 0xf0, 0xc0), .Align = TextFormat::Centre});
    talk->SetEffects({.Outline = QColor(0x3a, 0x1c, 0x10)});
    talk->SetWidth(WIDTH_Talk);
    talk->SetHeight(HEIGHT_Talk);
    talk->SetX(-WIDTH_Talk / 2);
    talk->SetVisible(false);
    AddChild(talk);
    FTalk = talk;
    On<&TGroupMonster::OnClick>(Pointer::Click, this);
}

void TGroupMonster::ResetRole(const TMonsters& members) {
    SaveRole();
    for (const TMonster* member : members) {
        // SaveRole has put FMembers to 0, so spare figures are used up first: with 3 kept and 5
        // members, 3 are reset and 2 created.
        if (size_t(FMembers) == FActives.size())
            FActives.push_back(Create<TActive>(this, member->Identifier(), ModuleId, false, true, !FIsDoor));
        else FActives[size_t(FMembers)]->ResetActive(this, member->Identifier(), ModuleId, false, true, !FIsDoor);
        TActive& active = *FActives[size_t(FMembers++)];
        const QPointF place = PlaceOf(FCamp, member->MonsterPos);
        active.Move(place.x(), place.y());
        active.SetDirection(FCamp == CAMP_LEFT);
    }
    // Who stands further down lies above the others.
    std::vector<TActive*> byDepth;
    // Sorted in a list of its own, because GetActiveByIndex needs FActives to keep the order of
    // the members.
    for (qint32 i = 0; i < FMembers; ++i) byDepth.push_back(FActives[size_t(i)]);
    std::ranges::stable_sort(byDepth, {}, &TActive::PosY);
    for (TActive* active : byDepth) AddChild(active);
    if (FTalk) AddChild(FTalk);
    // A random start, so that groups set up together don't all speak and stroll in the same
    // frames.
    FFrames = Random::Below(FRAMES_Silence);
    SetVisible(true);
    DrawGround();
}

// What can be clicked.
void TGroupMonster::DrawGround() {
    if (FCamp == CAMP_LEFT) return;
    Graphics().Clear();
    // Alpha 0 keeps the areas unseen. They are relative to the group, so they stay right while it
    // walks.
    Graphics().BeginFill(Qt::black, 0);
    for (qint32 i = 0; i < FMembers; ++i) {
        const QRectF area = FIGURE.translated(FActives[size_t(i)]->PosX(), FActives[size_t(i)]->PosY());
        Graphics().DrawRect(area.x(), area.y(), area.width(), area.height());
    }
    Graphics().EndFill();
}

void TGroupMonster::ReloadRole() {
    for (qint32 i = 0; i < FMembers; ++i) FActives[size_t(i)]->ReloadRole();
}

void TGroupMonster::SaveRole() {
    for (const auto& active : FActives) {
        active->Releasing();
        active->SetShowHighLight(false);
        active->RemoveFromParent();
    }
    // Comes before StopMove, whose loops then find no members and leave the released figures
    // alone.
    FMembers = 0;
    StopMove();
    SetVisible(false);
}

void TGroupMonster::SetPos(double x, double y) {
    // Sets the home that Stroll returns to as well. A walk under way isn't ended; that takes
    // StopMove.
    FMap = FHome = {x, y};
    UpdateRolePosition();
}

void TGroupMonster::SetupTargetPosition(double x, double y, double speed, bool, qint32) {
    FTarget = {x, y};
    FSpeed = speed;
    // A walk straight up or down keeps the direction the figures already have.
    if (x != FMap.x()) Face(x > FMap.x());
    ActivePlay(TActive::TYPE_ACTIVE_RUN);
}

// Guards look at whoever comes.
void TGroupMonster::StopMove() {
    // A group that stands is left as it is, so repeated calls neither restart its idle action nor
    // turn it.
    if (FSpeed == 0) return;
    FSpeed = 0;
    if (FCamp != CAMP_LEFT) Face(false);
    ActivePlay(TActive::TYPE_ACTIVE_IDLE);
}

void TGroupMonster::Face(bool right) {
    for (qint32 i = 0; i < FMembers; ++i) FActives[size_t(i)]->SetDirection(right);
}

void TGroupMonster::ActivePlay(qint32 action) {
    for (qint32 i = 0; i < FMembers; ++i) FActives[size_t(i)]->ActivePlay(action);
}

void TGroupMonster::UpdataRole() {
    ++FFrames;
    if (FSpeed > 0) {
        const QPointF way = FTarget - FMap;
        const double distance = std::hypot(way.x(), way.y());
        // Lands exactly on the target instead of stepping past it: 10 away at speed 4 takes steps
        // to 6 and 2, then arrives. A distance of 0 ends here too, so the division below never
        // meets it.
        if (distance <= FSpeed) {
            FMap = FTarget;
            StopMove();
        } else FMap += way * (FSpeed / distance);
    } else if (AutoMove && FFrames % FRAMES_Stroll == 0) Stroll();
    Speak();
    for (qint32 i = 0; i < FMembers; ++i) FActives[size_t(i)]->UpdateActive();
}

void TGroupMonster::UpdateRolePosition() {
    // The screen scrolls sideways only. A standing group needs this as well whenever the map has
    // moved.
    SetX(FMap.x() - SLogicsCore->ScreenMapX());
    SetY(FMap.y());
}

// To and fro, behind the place that it guards.
void TGroupMonster::Stroll() {
    // Arrival copies the target exactly, so the comparison tells the two ends apart. From home it
    // goes 30 to the right in 30 frames, and at a later multiple of 120 frames it goes back.
    const bool away = FMap != FHome;
    SetupTargetPosition(FHome.x() + (away ? 0 : DISTANCE_Stroll), FHome.y(), SPEED_Stroll);
}

void TGroupMonster::Speak() {
    if (!FTalk) return;
    // One round is 90 + 210 = 300 frames: it speaks at counts 0 to 89 and is silent from 90 to
    // 299.
    const bool speaks = !TalkInfo.isEmpty() && FFrames % (FRAMES_Talk + FRAMES_Silence) < FRAMES_Talk;
    FTalk->SetVisible(speaks);
    if (!speaks) return;
    if (FTalk->Text() != TalkInfo) FTalk->SetText(TalkInfo);
    double top = 0; // of the tallest, whose picture may only just have come
    for (qint32 i = 0; i < FMembers; ++i)
        top = std::min(top, FActives[size_t(i)]->Y() - FActives[size_t(i)]->RoleHeight());
    FTalk->SetY(top - DISTANCE_Talk);
}

Ptr<TActive> TGroupMonster::CheckMouseIn() const {
    // The cast skips the text field, which is a child as well.
    for (const auto& child : Children() | std::views::reverse) // the foremost first
        if (auto* active = dynamic_cast<TActive*>(child.Get()); active && active->CheckMouseInColor()) return active;
    return nullptr;
}

void TGroupMonster::SetShowHighLight(bool show) {
    for (qint32 i = 0; i < FMembers; ++i) FActives[size_t(i)]->SetShowHighLight(show);
}

void TGroupMonster::OnClick() {
    if (SetControlGroupRole) SetControlGroupRole(FMap.x(), FMap.y());
}
