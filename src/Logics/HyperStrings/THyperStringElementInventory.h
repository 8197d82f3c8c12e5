#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Common/TCoordinate.h"
#include "Foundation/Resources/TTexture.h"
#include "Logics/HyperStrings/THyperStringElement.h"
#include "Logics/Inventories/TInventory.h"
#include "Platform/Display/TextLayout.h"

class QPainter;
class TResourceRepositoryTexture;

// A block that draws itself, laid out as one rectangle.
class THyperStringElementMonolithic : public THyperStringElement {
public:
    virtual void Evaluate(TBounds&) const {} // sets its size
    void Render(QPainter& painter, const TBounds& bounds) { RenderingPerform(painter, bounds); }

protected:
    virtual void RenderingPerform(QPainter&, const TBounds&) {}
};

// Shows an item: its icon, name and quantity.
class THyperStringElementInventory : public THyperStringElementMonolithic {
public:
    static constexpr qint32 SIZE_ElementWidth = 160, SIZE_ElementHeight = 60;
    static constexpr qint32 COORDINATE_IconPivotX = 30, COORDINATE_IconPivotY = 30;
    static constexpr qint32 COORDINATE_NamePivotX = 105, COORDINATE_NamePivotY = 30;

    void Construct();
    void Reset() override;
    void Evaluate(TBounds& bounds) const override;

    TInventory* Inventory() const { return FInventory; }
    void SetInventory(TInventory* inventory);
    TResourceRepositoryTexture* RepositoryTexture() const { return FRepositoryTexture; }
    void SetRepositoryTexture(TResourceRepositoryTexture* repository) { FRepositoryTexture = repository; }
    TAnimationSequence* SequenceSubstrate() const { return FSequenceSubstrate; } // the background
    void SetSequenceSubstrate(TAnimationSequence* sequence) { FSequenceSubstrate = sequence; }
    const QString& Caption(); // the name, and below it the quantity when there are several

protected:
    void RenderingPerform(QPainter& painter, const TBounds& bounds) override;

private:
    void FindTexture();

    Held<TInventory> FInventory;
    TResourceRepositoryTexture* FRepositoryTexture = nullptr;
    Ref<TTexture> FTextureInventory; // once it is there
    Ref<TAnimationSequence> FSequenceSubstrate;
    TextLayout FPainterName;
};
