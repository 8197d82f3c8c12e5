/*
 * Shows one star's points and reports which of them is clicked. The window keeps the hero's
 * identifier and not the hero, and looks him up at each use, so a hero who has left leads to no
 * drawing and no click. UpdateSubPoint stores hero and star, then mounts, and mounting draws.
 * Clips and points belong together by their place: clip 3 stands for the fourth point of the list
 * that Of returns.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TProcessorWindowMainPoint.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_NIJIASTAR.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NIJIASTAR.h"

namespace {
// Frames of a point's picture, counted from 1 as timelines do.
enum : int { FRAME_Dark = 1, FRAME_Next, FRAME_Active };
}

void TProcessorWindowMainPoint::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(CONST_NIJIASTAR::RESOURCESID_Swf_NjiaStar, u"MC_NijiaStarPoint"_s);
}

void TProcessorWindowMainPoint::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowMainPoint;
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Text(u"TF_Desc"_s, FDesc);
    // Emptied first, so that another dispatch doesn't append to the clips of an earlier skin.
    FPoints.clear();
    // The skin decides how many points can be shown. Numbering must run from 0 without a gap, as
    // the first missing number ends the search.
    for (int i = 0; skin.Has(u"MC_SubPoint_%1"_s.arg(i)); ++i) {
        const Skin part = skin.In(u"MC_SubPoint_"_s, i);
        const TPoint point{skin.Clip(u"MC_SubPoint_%1"_s.arg(i)), part.Clip(u"MC_Star"_s), part.Text(u"TF_Name"_s),
                           part.Text(u"TF_Cost"_s)};
        // The parts inside take no pointer, so the clip behaves as one button.
        point.Clip->SetChildrenTakePointer(false);
        point.Clip->SetButtonMode(true);
        point.Clip->On<&T::PointOnClick>(Pointer::Click, this);
        point.Clip->On<&T::PointOnOver>(Pointer::RollOver, this);
        point.Clip->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
        FPoints += point;
    }
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWindowMainPoint::UpdateSubPoint(THero& hero, qint32 star) {
    // Both must be set before Mount, which draws with them.
    FHero = hero.Identifier();
    FStar = star;
    Mount();
}

void TProcessorWindowMainPoint::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    UpdateUI();
}

Ptr<THero> TProcessorWindowMainPoint::Hero() const {
    return SLogicsCore->Character()->Heros.GetHeroByIdentifier(FHero);
}

void TProcessorWindowMainPoint::UpdateUI() {
    const auto hero = Hero();
    // Callers may come before there is a skin or after the hero has left; the window then stays as
    // it is.
    if (!FClip || !hero) return;
    const auto row = FindRow<TSevenHeroStar>(quint32(FStar) + 1);
    FTitle->SetText(STRING_COMMON::STRING_NijiaStars[FStar]);
    FDesc->SetText(row ? row->Desc : QString());
    const auto points = TNijiaStarAtom::Of(*hero, FStar);
    // The number of lit points is also the place of the first dark one. With 3 lit, places 0 to 2
    // are active, 3 is the next, and the rest is dark.
    const auto next = TNijiaStarAtom::CountActive(*hero, FStar);
    for (qsizetype i = 0; i < FPoints.size(); ++i) {
        // Clips beyond the star's points are hidden, as the points list has nothing at their
        // place.
        FPoints[i].Clip->SetVisible(i < points.size());
        if (i >= points.size()) continue;
        FPoints[i].Look->GoToAndStop(i < next ? FRAME_Active : i == next ? FRAME_Next : FRAME_Dark);
        FPoints[i].Name->SetText(points[i].Row->LittleStarName);
        FPoints[i].Cost->SetText(points[i].IsActivate ? QString(STRING_NIJIASTAR::STRING_Activated)
                                                      : QString::number(points[i].Row->CostSoul));
    }
}

// Turns the clip into its place and reads the point there from a fresh list, so its lit state is
// current. A missing hero, an unknown clip or a place past the end gives a point without a row,
// which the callers must check.
TNijiaStarAtom TProcessorWindowMainPoint::PointOf(const Event& event) const {
    const auto at = std::ranges::find(FPoints, event.CurrentTarget,
                                      [](const TPoint& point) -> const EventTarget* { return point.Clip.Get(); });
    const auto hero = Hero();
    return hero ? TNijiaStarAtom::Of(*hero, FStar).value(at - FPoints.begin()) : TNijiaStarAtom();
}

void TProcessorWindowMainPoint::PointOnClick(Event& event) {
    if (const TNijiaStarAtom point = PointOf(event); point.Row && OnClick) OnClick(point);
}

void TProcessorWindowMainPoint::PointOnOver(Event& event) {
    const TNijiaStarAtom point = PointOf(event);
    if (!point.Row) return;
    THint hint;
    // SubPoint dereferences the row, hence the check above.
    hint.SetContent(NijiaStarTips::SubPoint(point));
    UIHelpTipsHintOnOver(hint);
}
