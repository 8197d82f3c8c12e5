#pragma once

#include "Platform/Display/Drawing.h"
#include "Platform/Display/Node.h"

// A node with children, and a drawing surface of its own beneath them.
class DisplayContainer : public DisplayNode {
public:
    // Adding moves a child over from its earlier parent, and to the top when it is here already.
    void AddChild(DisplayNode* child) { AddChildAt(child, Count()); }
    void AddChildAt(DisplayNode* child, int index); // clamped
    void RemoveChild(DisplayNode* child);           // harmless for a stranger
    void RemoveChildren(int from = 0);              // and all above
    int Count() const { return int(FChildren.size()); }
    DisplayNode* ChildAt(int index) const { return index >= 0 && index < Count() ? FChildren[index].Get() : nullptr; }
    int IndexOf(const DisplayNode* child) const; // -1: none of ours
    void SetIndex(DisplayNode* child, int index);
    const std::vector<Ref<DisplayNode>>& Children() const { return FChildren; }
    bool Contains(const DisplayNode* node) const { return node && node->IsInside(this); }

    // A direct child by its name: none when absent, since many parts are optional.
    Ptr<DisplayNode> Child(QStringView name) const;
    // A part by its path, `Btn_Ok/TF_BtnOkCaption`, as the given class: none when it is absent or of another kind.
    Ptr<DisplayNode> Part(QStringView path) const;
    template <class T> Ptr<T> PartAs(QStringView path) const { return dynamic_cast<T*>(Part(path).Get()); }

    void SetChildrenTakePointer(bool take) { FChildrenTakePointer = take; }

    // The surface beneath the children. Changing it repaints; asking for it by reading does not make one.
    Drawing& Graphics();
    const Drawing* GraphicsIfAny() const { return FGraphics.get(); }

    QRectF ContentBounds() const override;
    bool ContentContains(QPointF own) const override;
    void PaintContent(QPainter& painter) const override; // the surface; the painter goes on to the children
    QRectF PaintedBounds() const override;
    quint64 ContentLook() const override;
    std::span<const Ref<DisplayNode>> PaintedChildren() const override { return FChildren; }
    DisplayNode* PointerTarget(QPointF parent, bool& surface) override;

protected:
    void OnDiscard() override; // children leave, and end unless somebody else holds them
    void SetOnStage(Stage* stage, bool on) override;

private:
    friend class DisplayNode;
    std::vector<Ref<DisplayNode>> FChildren; // bottom first
    std::unique_ptr<Drawing> FGraphics;
    bool FChildrenTakePointer = true;
};
