/*
 * Draws the maze as a square of cells with the fog, the events, the exit and the player's figure,
 * and turns clicks into calls to its owner. Walked cells and events are kept here; position,
 * points and the waiting event are read from the shared maze state at each drawing. UpdateView
 * draws everything anew, so it can be called after any change and in any order.
 */
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessoriShenQiMiGongDiTu.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_LOSTSHENQI.h"

using namespace STRING_LOSTSHENQI;

namespace {
// Frames of a cell's clip, counted from 1.
enum { FRAME_Fog = 1, FRAME_Floor, FRAME_Walked, FRAME_Near };
// An event of type 8 thus shows frame 9, and type 0 would look like no event.
constexpr int FRAME_NoEvent = 1; // behind it one for each kind of event

bool Touch(const TMazeCell& a, const TMazeCell& b) {
    // Counts steps along the sides, and a cell touches itself. (2,3) and (3,3) are 1 apart and
    // touch; (2,3) and (3,4) are 2 apart and do not. The casts keep 2 - 3 at -1, where unsigned
    // numbers would wrap.
    return std::abs(qint32(a.X) - qint32(b.X)) + std::abs(qint32(a.Y) - qint32(b.Y)) <= 1;
}
// A missing coordinate is read as 0.
TMazeCell CellOf(const QList<quint32>& place) { return {place.value(0), place.value(1)}; }
} // namespace

TLostShenQiLogicData& TProcessoriShenQiMiGongDiTu::State() { return *SLogicsCore->LostShenQiLogicData(); }

void TProcessoriShenQiMiGongDiTu::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessoriShenQiMiGongDiTu;
    TUIPanel::Construct(window, clip);
    for (quint32 i = 0; i < SIZE * SIZE; ++i) {
        // Row by row: index 0 is the cell (0,0) and index SIZE is (0,1). UpdateView and
        // CellOnClick count on this order.
        FCells += In().Clip(u"MC_Cell_%1"_s.arg(i));
        FCells.last()->On<&T::CellOnClick>(Pointer::Click, this);
    }
    FRole = Create<TUIHero>(this);
    // The figure lies inside the clip MC_Role: drawing moves the clip, turning flips only the
    // figure.
    In().Clip(u"MC_Role"_s)->AddChild(FRole);
    In().Button<&T::ButtonOnBuyActions>(u"Btn_BuyActions"_s);
    In().Button<&T::ButtonOnBuySkip>(u"Btn_BuySkip"_s);
    In().Button<&T::ButtonOnBuyChange>(u"Btn_BuyChange"_s);
    In().Button<&T::ButtonOnSkip>(u"Btn_Skip"_s, FSkip);
    In().Button<&T::ButtonOnChange>(u"Btn_Change"_s, FChange);
    In().Button<&T::ButtonOnEvent>(u"Btn_Event"_s, FEvent);
    In().Button<&T::ButtonOnClose>(u"Btn_Close"_s);
}

void TProcessoriShenQiMiGongDiTu::SetWalked(const QList<TMazeCell>& walked) {
    FWalked = walked;
    UpdateView();
}
void TProcessoriShenQiMiGongDiTu::SetEvents(const QList<TMazePlace>& events) {
    FEvents = events;
    UpdateView();
}
void TProcessoriShenQiMiGongDiTu::SetFangXiang(TDirection direction) {
    // Up, down and no move leave him facing as before.
    if (direction == DIRECTION_Left || direction == DIRECTION_Right)
        FRole->SetScaleX(direction == DIRECTION_Left ? -1 : 1);
}

bool TProcessoriShenQiMiGongDiTu::IsNear(const TMazeCell& cell) const {
    const TMazeCell own{State().CurPosition_X, State().CurPosition_Y};
    // His own cell touches itself, so it has to be ruled out.
    return cell != own && Touch(cell, own);
}

// The fog stays off what he has walked, and off what lies beside it.
bool TProcessoriShenQiMiGongDiTu::IsSeen(const TMazeCell& cell) const {
    // Once the fog is cleared everything is seen. The exit is seen from the start, so the player
    // knows where to go.
    return State().ShiFouYiQingChuMiWu || cell == CellOf(State().OverPosition()) ||
           Touch(cell, {State().CurPosition_X, State().CurPosition_Y}) ||
           std::ranges::any_of(FWalked, [&](const TMazeCell& walked) { return Touch(cell, walked); });
}

void TProcessoriShenQiMiGongDiTu::UpdateView() {
    const TLostShenQiLogicData& maze = State();
    const TMazeCell own{maze.CurPosition_X, maze.CurPosition_Y};
    const TMazeCell exit = CellOf(maze.OverPosition());
    for (quint32 i = 0; i < SIZE * SIZE; ++i) {
        const TMazeCell cell{i % SIZE, i / SIZE};
        const bool seen = IsSeen(cell);
        // He can go on only with no event waiting and with action points left; otherwise no
        // neighbour is marked.
        const bool free = maze.CurShiJianId == 0 && maze.XingDongDianShu > 0;
        // The first that fits wins: a neighbour already walked shows as near while he can step
        // there, and as walked when he cannot.
        FCells[i]->GoToAndStop(!seen                    ? FRAME_Fog
                               : free && IsNear(cell)   ? FRAME_Near
                               : FWalked.contains(cell) ? FRAME_Walked
                                                        : FRAME_Floor);
        FCells[i]->SetButtonMode(free && IsNear(cell));
        const auto place = std::ranges::find(FEvents, cell, &TMazePlace::Cell);
        // On his own cell the waiting event counts rather than the list, which may still hold one
        // that is done with.
        const quint32 there = cell == own ? maze.CurShiJianId : place == FEvents.end() ? 0 : place->Event;
        // Events under the fog stay hidden, though the list already knows them.
        const auto event = seen ? FindRow<TMazeconfig>(there) : nullptr;
        const Skin parts(FCells[i], this);
        parts.Clip(u"MC_Event"_s)->GoToAndStop(event ? FRAME_NoEvent + int(event->EventType) : FRAME_NoEvent);
        parts.Part<DisplayNode>(u"MC_Exit"_s).SetVisible(cell == exit);
        if (cell == own) {
            TimelineClip* role = In().Clip(u"MC_Role"_s);
            // Centred across, and low in the cell: with Y 100 and a height of 40 he stands at 134.
            role->Move(FCells[i]->X() + FCells[i]->Width() / 2, FCells[i]->Y() + FCells[i]->Height() * 0.85);
        }
    }
    const auto main = SLogicsCore->Character()->MainHero();
    // Without a main hero the context is 0.
    FRole->SetContext(main ? main->Identifier() : 0);
    const auto tier = maze.GetXiaDangJiFen();
    Show(u"TF_Actions"_s, QString::number(maze.XingDongDianShu));
    Show(u"TF_Points"_s, QString::number(maze.MiGongJiFen));
    Show(u"TF_Skips"_s, QString::number(maze.ShengYuTiaoGuoCiShu()));
    Show(u"TF_Changes"_s, QString::number(maze.ShengYuBianGengCiShu()));
    // Without such a row both of its numbers show as 0.
    Show(u"TF_Award"_s, FORMAT_Award.Arg(maze.DangQianMiGongKeHuoDeiJadeNum(), tier ? tier->EventPoint : 0,
                                         tier ? tier->AwardLostpiece : 0));
    const auto waiting = FindRow<TMazeconfig>(maze.CurShiJianId);
    const bool asked = maze.CurQuestionID != 0;
    // An open question goes before the event it came from, in the same order in which the owner
    // shows them again.
    Show(u"TF_Event"_s, asked ? QString(STRING_Quiz) : waiting ? waiting->EventName : QString(STRING_NoEvent));
    FSkip.SetEnabled(waiting && waiting->IsSkip);
    FChange.SetEnabled(waiting && waiting->IsChange);
    // Brings back a panel that was closed without an answer.
    FEvent.SetEnabled(asked || waiting);
}

void TProcessoriShenQiMiGongDiTu::CellOnClick(const Event& event) {
    // Only the cells carry this handler, so the target is found among them. Its index splits into
    // X and Y as in UpdateView.
    const auto index = quint32(std::ranges::find(FCells, event.CurrentTarget) - FCells.begin());
    const TMazeCell cell{index % SIZE, index / SIZE};
    // The event is tested here too, because a cell gets its clicks whether or not it is drawn as a
    // button.
    if (IsNear(cell) && State().CurShiJianId == 0) OnMove(cell);
}
