/*
 * Draws one item as a fixed block: a background sequence, the item's icon and its caption.
 * SetInventory clears the cached texture and caption, and both are filled again on demand, the
 * texture by FindTexture and the text by Caption, while RenderingPerform paints. Construct sets
 * the look of the caption, and Reset drops the item, background and repository.
 */
#include "Logics/HyperStrings/THyperStringElementInventory.h"

#include "Foundation/Resources/TResourceRepositoryTexture.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityCartisian.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"

#include <QPainter>

namespace {
// The frame's pivot lands on the anchor: with anchor (40, 50) and pivot (16, 16) the image starts
// at (24, 34). Nothing is drawn without a sequence, a frame or a surface.
void Draw(QPainter& painter, Ptr<TAnimationSequence> sequence, const QPoint& anchor) {
    const auto frame = sequence ? sequence->GetAnimationFrameByTick(STimingCore->TickCount()) : nullptr;
    if (!frame || !frame->Surface()) return;
    painter.drawImage(anchor - QPoint(frame->Pivot().X(), frame->Pivot().Y()), frame->Surface()->Image());
}
} // namespace

void THyperStringElementInventory::Construct() {
    FPainterName.SetFormat({.Color = Qt::white, .Align = TextFormat::Centre});
    FPainterName.SetEffects({.Outline = Qt::black, .OutlineWidth = 2});
}

void THyperStringElementInventory::Reset() {
    THyperStringElementMonolithic::Reset();
    // Goes through the setter so that the cached texture and caption go with the item.
    SetInventory(nullptr);
    FSequenceSubstrate = nullptr;
    FRepositoryTexture = nullptr;
}

void THyperStringElementInventory::Evaluate(TBounds& bounds) const {
    TUtilityCartisian::BoundsSetSize(bounds, SIZE_ElementWidth, SIZE_ElementHeight);
}

void THyperStringElementInventory::SetInventory(TInventory* inventory) {
    // Setting the same item again keeps the cached texture and caption.
    if (FInventory == inventory) return;
    FInventory = inventory;
    FTextureInventory = nullptr;
    FPainterName.Set({}, {});
}

const QString& THyperStringElementInventory::Caption() {
    // An empty text means the caption isn't built yet. With no item the empty text is returned as
    // it is.
    if (FInventory && FPainterName.Text().isEmpty()) {
        QString caption = FInventory->Name;
        if (FInventory->Quantity > 1) caption += TUtilityString::Format(u"\n*%0"_s, FInventory->Quantity);
        FPainterName.Set(caption, {});
    }
    return FPainterName.Text();
}

void THyperStringElementInventory::FindTexture() {
    // Reads FInventory unchecked, so the caller must make sure that there is an item.
    if (FTextureInventory || !FRepositoryTexture) return;
    const quint32 texture = FInventory->IDTexture;
    FTextureInventory = FRepositoryTexture->GetTextureByIdentifier(texture).Get();
    // The member stays empty here, so the next painting looks again; until then the item is shown
    // without its icon.
    if (!FTextureInventory) FRepositoryTexture->LoadSecondary(texture, CONST_MODULES::MODULE_InventoryInfor);
}

void THyperStringElementInventory::RenderingPerform(QPainter& painter, const TBounds& bounds) {
    const QPoint corner(bounds.X(), bounds.Y());
    Draw(painter, FSequenceSubstrate, corner);
    if (!FInventory) return;
    FindTexture();
    if (FTextureInventory)
        Draw(painter, FTextureInventory->GetAnimationSequenceByIdentifier(CONST_COMMON::SEQUENCEID_Default),
             corner + QPoint(COORDINATE_IconPivotX, COORDINATE_IconPivotY));
    if (Caption().isEmpty()) return;
    // The name pivot is the centre of the text: a caption of 80 by 20 starts at (65, 20) from the
    // corner.
    const QPointF half(FPainterName.Width() / 2, FPainterName.Height() / 2);
    const QPointF place = corner + QPointF(COORDINATE_NamePivotX, COORDINATE_NamePivotY) - half;
    painter.translate(place);
    FPainterName.Paint(painter);
    // Undoes the shift, as the caller goes on using the same painter.
    painter.translate(-place);
}
