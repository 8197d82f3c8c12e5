#pragma once

#include "Platform/Display/Node.h"

// A clickable thing with an up, an over and a down look, and no frames.
class SimpleButton : public DisplayNode {
public:
    enum Look { Up, Over, Down, HitArea }; // the hit area is never shown; without one the up look serves

    void SetLook(Look look, Ref<DisplayNode> node);
    DisplayNode* LookNode(Look look) const { return FLooks[look].Get(); }
    DisplayNode* ShownNode() const { return ShownLookNode().Get(); }
    bool Enabled() const { return FEnabled; } // a disabled one keeps its up look; its listeners still hear
    void SetEnabled(bool enabled);

    QRectF ContentBounds() const override;
    bool ContentContains(QPointF own) const override;
    quint64 ContentLook() const override { return 0; }
    std::span<const Ref<DisplayNode>> PaintedChildren() const override { return {&ShownLookNode(), 1}; }

    void Construct();

protected:
    void OnDiscard() override;

private:
    void PointerOnOver();
    void PointerOnOut();
    void PointerOnDown();
    void PointerOnUp();
    void Show(Look look);
    const Ref<DisplayNode>& ShownLookNode() const { return FLooks[FShown] ? FLooks[FShown] : FLooks[Up]; }

    Ref<DisplayNode> FLooks[4];
    Look FShown = Up;
    bool FEnabled = true;
};
