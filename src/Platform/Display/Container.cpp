/*
 * Keeps child nodes in order, bottom first, above a drawing of its own, and answers for both when
 * asked for bounds, hits and the target of a pointer. AddChildAt and RemoveChild change the list
 * and the child's parent together and then report the change. Listeners are called along the way
 * and may alter the tree themselves, so a child is held by a Ref while it moves, and its state is
 * asked for again afterwards.
 */
#include "Platform/Display/Container.h"

#include "Platform/Display/Stage.h"

void DisplayContainer::OnDiscard() {
    DisplayNode::OnDiscard();
    RemoveChildren();
}

void DisplayContainer::AddChildAt(DisplayNode* child, int index) {
    if (!child || child->Discarded()) throw Failure(u"Nothing to add to "_s + ClassName(*this));
    if (IsInside(child)) throw Failure(ClassName(*child) + u" can't be a child of its own descendant"_s);
    // A child that is here already only changes its layer: it is neither removed nor added, and no
    // listener hears of it.
    if (child->FParent == this) {
        SetIndex(child, std::min(index, Count() - 1));
        return;
    }
    // The earlier parent may be the only one that holds the child.
    const Ref<DisplayNode> alive(child);
    child->RemoveFromParent();
    // Clamped after the removal, whose listeners may have changed the number of children.
    index = std::clamp(index, 0, Count());
    FChildren.insert(FChildren.begin() + index, alive);
    child->FParent = this;
    child->FOnFrame = true;
    child->ContentChanged();
    ContentChanged();
    child->Raise(Tree::Added);
    if (Stage* stage = child->GetStage()) child->SetOnStage(stage, true);
}

void DisplayContainer::RemoveChild(DisplayNode* child) {
    if (!child || child->FParent != this) return;
    const Ref<DisplayNode> alive(child);
    // Raised while the child is still in its place, so that listeners find its parent.
    child->Raise(Tree::Removed);
    if (Stage* stage = child->GetStage()) child->SetOnStage(stage, false);
    if (child->FParent != this) return; // a listener was faster
    FChildren.erase(FChildren.begin() + IndexOf(child));
    child->FParent = nullptr;
    ContentChanged();
}

void DisplayContainer::RemoveChildren(int from) {
    // A copy, from the top down, because each removal changes the list. A child that a listener
    // has removed meanwhile is passed over by RemoveChild.
    const std::vector<Ref<DisplayNode>> leaving(FChildren.begin() + std::clamp(from, 0, Count()), FChildren.end());
    for (size_t i = leaving.size(); i-- > 0;) RemoveChild(leaving[i]);
}

int DisplayContainer::IndexOf(const DisplayNode* child) const {
    if (!child || child->FParent != this) return -1;
    return int(std::find(FChildren.begin(), FChildren.end(), child) - FChildren.begin());
}

void DisplayContainer::SetIndex(DisplayNode* child, int index) {
    const int before = IndexOf(child);
    if (before < 0) throw Failure(ClassName(*this) + u" has no such child"_s);
    index = std::clamp(index, 0, Count() - 1);
    if (index == before) return;
    const auto begin = FChildren.begin();
    // Those in between move down by one: in A B C D, taking index 0 to 2 gives B C A D.
    if (before < index) std::rotate(begin + before, begin + before + 1, begin + index + 1);
    else std::rotate(begin + index, begin + before, begin + before + 1);
    ContentChanged();
}

Ptr<DisplayNode> DisplayContainer::Child(QStringView name) const {
    for (const auto& child : FChildren)
        if (child->Name() == name) return child.Get();
    return nullptr;
}

Ptr<DisplayNode> DisplayContainer::Part(QStringView path) const {
    const qsizetype slash = path.indexOf(u'/');
    if (slash < 0) return Child(path);
    // The cast gives null for an absent child as well as for one that isn't a container, so the
    // path ends there without an error.
    const auto* inner = dynamic_cast<const DisplayContainer*>(Child(path.left(slash)).Get());
    return inner ? inner->Part(path.mid(slash + 1)) : nullptr;
}

Drawing& DisplayContainer::Graphics() {
    if (!FGraphics) FGraphics = std::make_unique<Drawing>();
    // Reported when the surface is handed out, since the drawing itself doesn't know its node.
    ContentChanged();
    return *FGraphics;
}

QRectF DisplayContainer::ContentBounds() const {
    QRectF bounds = FGraphics ? FGraphics->Bounds() : QRectF();
    for (const auto& child : FChildren)
        if (child->OnFrame()) bounds |= child->Matrix().mapRect(child->OwnBounds());
    return bounds;
}

bool DisplayContainer::ContentContains(QPointF own) const {
    if (FGraphics && FGraphics->Contains(own)) return true;
    for (const auto& child : FChildren)
        if (child->Shows()) {
            const QPointF inner = child->Matrix().inverted().map(own);
            if (child->ContentContains(inner) && !child->ClipsAway(inner)) return true;
        }
    return false;
}

void DisplayContainer::PaintContent(QPainter& painter) const {
    if (FGraphics) FGraphics->Paint(painter);
}

// The children are left out, because the composer paints each of them on its own.
QRectF DisplayContainer::PaintedBounds() const { return FGraphics ? FGraphics->Bounds() : QRectF(); }
quint64 DisplayContainer::ContentLook() const { return FGraphics && !FGraphics->IsEmpty() ? FGraphics->Revision() : 0; }

// Besides the target it tells by `surface` whether the point met something here, even if this node
// doesn't take the pointer. The parent needs that to claim the hit for itself.
DisplayNode* DisplayContainer::PointerTarget(QPointF parent, bool& surface) {
    surface = false;
    if (!Shows() || (!TakesPointer() && !FChildrenTakePointer)) return nullptr;
    const QPointF own = Matrix().inverted().map(parent);
    if (ClipsAway(own)) return nullptr;
    // The children then count as mere surface, and a hit on one of them is a hit on this node.
    if (!FChildrenTakePointer) {
        surface = ContentContains(own);
        return surface ? this : nullptr;
    }
    for (size_t i = FChildren.size(); i-- > 0;) {
        DisplayNode& child = *FChildren[i];
        bool onChild = false;
        DisplayNode* target = child.PointerTarget(own, onChild);
        if (target) return target;
        // A bitmap, for example, is part of its parent: a hit on it goes to this container, and
        // children further below aren't asked.
        if (onChild && child.PartOfParent() && TakesPointer()) {
            surface = true;
            return this;
        }
    }
    surface = FGraphics && FGraphics->Contains(own);
    return surface && TakesPointer() ? this : nullptr;
}

void DisplayContainer::SetOnStage(Stage* stage, bool on) {
    DisplayNode::SetOnStage(stage, on);
    // A copy, with parent and stage checked before each child, as the tree may change while the
    // children are told.
    const auto children = FChildren;
    for (const auto& child : children)
        if (child->FParent == this && (GetStage() == stage)) child->SetOnStage(stage, on);
}
