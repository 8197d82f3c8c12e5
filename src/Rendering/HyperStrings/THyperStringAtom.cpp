/*
 * Builds the reusable pieces that show text, pictures and self-drawn blocks of a message. Each
 * creates its inner painter, image or block once, and Reset clears only what belongs to the last
 * use, so that a pooled piece can serve again. A layout fills in element and bounds before it
 * calls Render.
 */
#include "Rendering/HyperStrings/THyperStringAtom.h"

#include "Foundation/Fonts/TFontCore.h"
#include "Logics/HyperStrings/THyperStringElementInventory.h"
#include "Resources/Constants/CONST_OVERLAYER.h"

using namespace CONST_OVERLAYER;

void THyperStringAtom::Construct() {
    // It starts without a parent, since whoever takes it from the pool adds it to its own.
    TUIComponent::Construct(nullptr);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
}

void THyperStringAtom::Reset() {
    RemoveFromParent();
    FElement = nullptr;
    FBounds.Reset();
    FLineIndex = -1;
}

void THyperStringAtomTextual::Construct() {
    THyperStringAtom::Construct();
    FRenderingPainterText = Create<TPainterTextEffect>(this);
    SFontCore->FontSelect(Font(), TEXT_ANTIALIAS_FontSetName, TEXT_ANTIALIAS_FontSetSize, TEXT_ANTIALIAS_FontSetBold);
}

void THyperStringAtomTextual::Reset() {
    THyperStringAtom::Reset();
    SetText({});
}

void THyperStringAtomGraphical::Construct() {
    THyperStringAtom::Construct();
    FUIImage = Create<TUIImage>(this);
}

void THyperStringAtomGraphical::Reset() {
    THyperStringAtom::Reset();
    FPivot.Reset();
    SetSequence(nullptr);
}

void THyperStringAtomGraphical::Render() {
    // The frame is chosen first because frames may differ in pivot. Subtracting its pivot keeps
    // the anchor still: with FPivot at 10, a frame pivot of 4 gives 6 and one of 7 gives 3.
    FUIImage->SetAnimationFrameByTick();
    if (auto* frame = FUIImage->Frame())
        FUIImage->SetRegistrationPoint(FPivot.X() - frame->Pivot().X(), FPivot.Y() - frame->Pivot().Y());
}

// Reads size and element from its atom whenever it paints, so a reused atom needs no new block.
class THyperStringAtomMonolithic::TBlock : public DisplayNode {
public:
    void Construct(const THyperStringAtom* atom) { FAtom = atom; }
    using DisplayNode::ContentChanged;
    // Starts at 0, 0 because the atom itself is moved to its place in the layout.
    QRectF ContentBounds() const override {
        return {0, 0, double(FAtom->Bounds().Width()), double(FAtom->Bounds().Height())};
    }
    void PaintContent(QPainter& painter) const override {
        // The cast yields null for an atom without an element as well, and then nothing is drawn.
        if (auto* element = dynamic_cast<THyperStringElementMonolithic*>(FAtom->Element()))
            element->Render(painter, {0, 0, FAtom->Bounds().Width(), FAtom->Bounds().Height()});
    }

private:
    const THyperStringAtom* FAtom = nullptr;
};

void THyperStringAtomMonolithic::Construct() {
    THyperStringAtom::Construct();
    const auto block = Create<TBlock>(this);
    AddChild(block);
    FBlock = block;
}

// The element or size may have changed since the last painting, so the block is marked as changed.
void THyperStringAtomMonolithic::Render() { FBlock->ContentChanged(); }
