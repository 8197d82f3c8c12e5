/*
 * Keeps an arrow with its message on a point of the stage or of another display node.
 * SetArrowInfor stores where and what, and Place does the rest: at once if the clip is there, when
 * the looks arrive, and again with each LogicsPerform while the arrow is visible, so that it
 * follows a target that moves. The clip has a frame for each side with a text and an arrow of its
 * own, so Place first picks the side and then fills in that side only.
 */
#include "Processors/Game/Lobby/Shell/FreshGuide/TUIArrow.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TWindowFreshGuide.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
constexpr double WIDTH_Message = 260;          // with less room to the left it stands to the right
constexpr double X_First = -70, X_Last = 1290; // the message is whole
constexpr double Y_Low = 480;                  // from here on it stands above, or it would leave the stage
constexpr double Y_High = 60;                  // and down to here below, or it would cover the buttons beside it

bool IsSeen(const DisplayNode* node) {
    if (!node->GetStage()) return false;
    for (; node; node = node->Parent())
        if (!node->Shows()) return false;
    return true;
}
} // namespace

void TUIArrow::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    SetVisible(false);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
}

void TUIArrow::ResourcesPerform_UIRequest() {
    TWindowFreshGuide::RequestLooks();
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TUIArrow::ResourcesPerform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(u"MC_GuideArrow"_s);
    FClip = &dynamic_cast<TimelineClip&>(*clip);
    const Skin skin(FClip, this);
    for (int side = 0; side < COUNT_Sides; ++side) {
        const Skin parts = skin.In(u"MC_Side_"_s, side);
        parts.Text(u"TF_Message"_s, FTexts[side]);
        FTextPlaces[side] = FTexts[side]->Y();
        parts.Clip(u"MC_Arrow"_s, FArrows[side]);
        FArrows[side]->Play();
    }
    AddChild(FClip);
    Place();
    TProcessorGame::ResourcesPerform_UIDispatch();
}

void TUIArrow::SetArrowInfor(DisplayNode* target, const TCoordinate& point, const QString& message) {
    FTarget = target;
    // FTarget is weak. This flag tells a target that has gone, which hides the arrow, from none at
    // all, which means the stage.
    FHasTarget = target != nullptr;
    FPoint = point;
    FMessage = message;
    if (FClip) Place();
}

// Frames count from 1, sides from 0.
bool TUIArrow::PointsDown() const { return FClip && IsSeen(FClip) && FClip->CurrentFrame() == SIDE_Down + 1; }

void TUIArrow::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    if (Visible() && FClip) Place();
}

void TUIArrow::Place() {
    const DisplayNode* target = FTarget.Get();
    const bool shows = !FHasTarget || (target && IsSeen(target));
    // Only the clip is hidden, not the component: LogicsPerform places nothing while that is
    // invisible, and the arrow would never come back.
    if (FClip->Visible() != shows) FClip->SetVisible(shows);
    if (!shows) return;
    const QPointF point(FPoint.X(), FPoint.Y());
    QPointF onStage = target ? target->ToStage(point) : point;
    const bool points = onStage.x() >= 0 && onStage.x() <= CONST_COMMON::STAGE_Width; // else it is only a message
    // Comes after the test above: a point at x = -100 has lost its arrow, and its message stands
    // at -70.
    onStage.setX(std::clamp(onStage.x(), X_First, X_Last));
    const QPointF place = FromStage(onStage);
    // The first match wins: x = 100, y = 500 gives Left, x = 600, y = 500 gives Down.
    const int side = place.x() < WIDTH_Message        ? SIDE_Left
                     : onStage.y() > Y_Low            ? SIDE_Down
                     : points && onStage.y() < Y_High ? SIDE_Up
                                                      : SIDE_Right;
    FClip->Move(place.x(), place.y());
    FClip->GoToAndStop(side + 1);
    FArrows[side]->SetVisible(points);
    TextField& text = *FTexts[side];
    // Compared for each side, since a side not used for a while still has an older message.
    if (text.Text() == FMessage) return;
    text.SetText(FMessage);
    // Counted from the stored place, or the shifts would add up. A field 60 high with 20 of text
    // moves down by 20; a text that is too high stays at the top.
    text.SetY(FTextPlaces[side] + std::max(0.0, (text.Height() - text.TextHeight()) / 2)); // in the middle of its paper
}
