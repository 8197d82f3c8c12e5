#pragma once

#include "Foundation/UI/TUIComponent.h"

// A coloured panel that keeps the pointer from whatever lies under it. Hidden at first. Size and colour are set before
// Init, which paints it once.
class TUIBarrier : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void SetWidth(double width) override; // without scaling
    void SetHeight(double height) override;
    quint32 Color() const { return FColor; } // 0xAARRGGBB
    void SetColor(quint32 color) { FColor = color; }
    void Init();

    // Holes are only noted: the panel stays whole.
    void OrificeAdd(const TBounds& bounds) { FOrifices.append(bounds); }
    void OrificesClear() { FOrifices.clear(); }

private:
    QList<TBounds> FOrifices;
    quint32 FColor = 0;
};
