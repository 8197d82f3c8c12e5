/*
 * Holds where a display node stands and how it looks, and tells its ancestors when something must
 * be painted anew. Setters that change placement or effects go through PlacementChanged to
 * ContentChanged, which stamps the newest revision up the parent chain; ContentLook mixes that
 * number into the look by which painters know old content. Matrix turns the placement into one
 * transform, and stage mapping, bounds, hit tests and dragging build on it.
 */
#include "Platform/Display/Node.h"

#include "Platform/Display/Look.h"
#include "Platform/Display/Stage.h"

#include <cmath>

namespace {
quint64 LastRevision = 1;

QRectF Normalised(const QRectF& rect) { return rect.isNull() ? QRectF() : rect.normalized(); }
} // namespace

quint64 DisplayNode::NextRevision() { return ++LastRevision; }

// A later node at the same address mixes another number into its look once NextRevision has run in
// between.
DisplayNode::DisplayNode() : FRevision(LastRevision) {}
DisplayNode::~DisplayNode() = default;

void DisplayNode::OnDiscard() {
    RemoveFromParent();
    // The mask counts its users and is hidden while it has one, so this node must take itself off
    // that count.
    SetMask(nullptr);
    EventTarget::OnDiscard();
}

EventTarget* DisplayNode::EventParent() const { return FParent; }

quint64 DisplayNode::ContentLook() const { return MixLooks(quint64(this), FRevision); }

void DisplayNode::ContentChanged() {
    // Ancestors that carry the newest revision were told already; so were all above them.
    for (DisplayNode* node = this; node && node->FRevision != LastRevision; node = node->FParent)
        node->FRevision = LastRevision;
}

// A node that moves looks the same in itself, so its parent's content is what changes. The place
// of a mask decides what shows of its users, so its own revision must change too.
void DisplayNode::PlacementChanged() {
    if (FMaskUsers > 0) ContentChanged();
    else if (FParent) FParent->ContentChanged();
}

void DisplayNode::SetX(double x) {
    // Set before the checks: a call with the same or a refused value still counts.
    FMovedByCode = true;
    if (FX == x || !std::isfinite(x)) return;
    FX = x;
    PlacementChanged();
}

void DisplayNode::SetY(double y) {
    FMovedByCode = true;
    if (FY == y || !std::isfinite(y)) return;
    FY = y;
    PlacementChanged();
}

// The box around the scaled and rotated node: 100 by 50 turned by 90 degrees is 50 wide.
double DisplayNode::Width() const { return Matrix().mapRect(OwnBounds()).width(); }
double DisplayNode::Height() const { return Matrix().mapRect(OwnBounds()).height(); }

void DisplayNode::SetWidth(double width) {
    const double own = OwnBounds().width();
    // Keeps the sign, so a mirrored node stays mirrored: 50 wide at scale -1, a width of 100 gives
    // -2. Negative widths count as 0.
    if (own > 0 && std::isfinite(width)) SetScaleX(std::copysign(std::max(width, 0.0) / own, FScaleX));
}

void DisplayNode::SetHeight(double height) {
    const double own = OwnBounds().height();
    if (own > 0 && std::isfinite(height)) SetScaleY(std::copysign(std::max(height, 0.0) / own, FScaleY));
}

void DisplayNode::SetVisible(bool visible) {
    if (FVisible == visible) return;
    FVisible = visible;
    PlacementChanged();
}

void DisplayNode::SetScaleX(double scale) {
    FMovedByCode = true;
    if (FScaleX == scale || !std::isfinite(scale)) return;
    FScaleX = scale;
    PlacementChanged();
}

void DisplayNode::SetScaleY(double scale) {
    FMovedByCode = true;
    if (FScaleY == scale || !std::isfinite(scale)) return;
    FScaleY = scale;
    PlacementChanged();
}

void DisplayNode::SetRotation(double degrees) {
    FMovedByCode = true;
    if (!std::isfinite(degrees)) return;
    // Comes before the comparison: 270 is stored as -90, and a full turn more is no change.
    degrees = std::remainder(degrees, 360);
    if (FRotation == degrees) return;
    FRotation = degrees;
    PlacementChanged();
}

void DisplayNode::SetAlpha(double alpha) {
    FMovedByCode = true;
    // clamp lets NaN through, so it becomes 0 first.
    alpha = std::isnan(alpha) ? 0 : std::clamp(alpha, 0.0, 1.0);
    if (FAlpha == alpha) return;
    FAlpha = alpha;
    PlacementChanged();
}

Stage* DisplayNode::GetStage() const { return FParent ? FParent->GetStage() : nullptr; }

void DisplayNode::RemoveFromParent() {
    if (FParent) FParent->RemoveChild(this);
}

bool DisplayNode::IsInside(const DisplayNode* ancestor) const {
    for (const DisplayNode* node = this; node; node = node->FParent)
        if (node == ancestor) return true;
    return false;
}

QTransform DisplayNode::Matrix(const QTransform& parent) const {
    QTransform matrix = parent;
    // Qt applies the last call to a point first: scroll offset, scale, rotation, then position.
    // With scale 2, 90 degrees and a place of (100, 50), the point (10, 0) goes to (20, 0), (0,
    // 20) and (100, 70).
    matrix.translate(FX, FY);
    if (FRotation != 0) matrix.rotate(FRotation);
    if (FScaleX != 1 || FScaleY != 1) matrix.scale(FScaleX, FScaleY);
    if (!FScrollRect.isEmpty()) matrix.translate(-FScrollRect.x(), -FScrollRect.y());
    return matrix;
}

QTransform DisplayNode::ToStageMatrix() const {
    QTransform matrix = Matrix();
    for (const DisplayNode* node = FParent; node; node = node->FParent) matrix *= node->Matrix();
    return matrix;
}

QPointF DisplayNode::FromStage(QPointF stage) const { return ToStageMatrix().inverted().map(stage); }

QPointF DisplayNode::PointerPosition() const {
    const Stage* stage = GetStage();
    return FromStage((stage ? stage : &Stage::Main())->PointerPoint());
}

QRectF DisplayNode::OwnBounds() const {
    if (!FScrollRect.isEmpty()) return FScrollRect;
    return FNominal.isEmpty() ? ContentBounds() : FNominal;
}

QRectF DisplayNode::BoundsIn(const DisplayNode* space) const {
    QTransform matrix;
    // Goes by way of the stage, as the two nodes may stand in different branches. Without a space,
    // the result stays in stage coordinates.
    if (space != this) matrix = space ? ToStageMatrix() * space->ToStageMatrix().inverted() : ToStageMatrix();
    return Normalised(matrix.mapRect(OwnBounds()));
}

bool DisplayNode::Overlaps(const DisplayNode* other) const {
    return other && BoundsIn(nullptr).intersects(other->BoundsIn(nullptr));
}

bool DisplayNode::HitTest(QPointF stage, bool byShape) const {
    const QPointF own = FromStage(stage);
    return byShape ? ContentContains(own) : OwnBounds().contains(own);
}

void DisplayNode::SetNominalBounds(const QRectF& bounds) { FNominal = bounds; }

void DisplayNode::StartDrag(bool lockCentre, const QRectF& limits) {
    Stage* stage = GetStage();
    if (!stage) return;
    const QPointF parentPoint = FParent->FromStage(stage->FPointer);
    // The offset from pointer to node, in the parent's space: a node at (30, 40) taken at (35, 42)
    // keeps (-5, -2).
    stage->FDrag = {this, lockCentre ? QPointF() : QPointF(X(), Y()) - parentPoint, limits};
    if (lockCentre) stage->CarryDragged();
}

void DisplayNode::StopDrag() {
    Stage* stage = GetStage();
    // The stage holds one drag, which may belong to another node by now.
    if (stage && stage->FDrag.Node.Get() == this) stage->FDrag = {};
}

void DisplayNode::SetFilters(FilterList filters) {
    // Lists are not compared: setting equal filters again counts as a change.
    if (FFilters.isEmpty() && filters.isEmpty()) return;
    FFilters = std::move(filters);
    PlacementChanged();
}

void DisplayNode::SetColorTransform(const ColorTransform& transform) {
    if (FColorTransform == transform) return;
    FColorTransform = transform;
    PlacementChanged();
}

void DisplayNode::SetMask(DisplayNode* mask) {
    DisplayNode* before = FMask.Get();
    if (before == mask || mask == this) return;
    if (before) --before->FMaskUsers;
    FMask = mask;
    if (mask) ++mask->FMaskUsers;
    // Becoming a mask hides a node and ceasing to be one can show it again, so the parents of both
    // change too.
    for (DisplayNode* node : {before, mask})
        if (node && node->FParent) node->FParent->ContentChanged();
    PlacementChanged();
}

void DisplayNode::SetCachedAsPicture(bool cached) { FCachedAsPicture = cached; }

void DisplayNode::SetScrollRect(const QRectF& rect) {
    if (FScrollRect == rect) return;
    FScrollRect = rect;
    PlacementChanged();
}

bool DisplayNode::ClipsAway(QPointF own) const {
    if (!FScrollRect.isEmpty() && !FScrollRect.contains(own)) return true;
    const DisplayNode* mask = FMask.Get();
    // The mask may stand elsewhere in the tree, so the point reaches its coordinates over the
    // stage.
    return mask && !mask->ContentContains(mask->FromStage(ToStage(own)));
}

DisplayNode* DisplayNode::PointerTarget(QPointF parent, bool& surface) {
    surface = false;
    if (!Shows()) return nullptr;
    const QPointF own = Matrix().inverted().map(parent);
    surface = ContentContains(own) && !ClipsAway(own);
    // `surface` stays true when the node passes the pointer on, so the caller still learns that it
    // was hit.
    return surface && FTakesPointer && !PartOfParent() ? this : nullptr;
}

void DisplayNode::SetOnStage(Stage* stage, bool on) {
    // Focus goes before the event is raised. When `on` is false, `stage` must not be null.
    if (!on && stage->FFocus.Get() == this) stage->SetFocus(nullptr);
    Raise(on ? Tree::OnStage : Tree::OffStage);
}
