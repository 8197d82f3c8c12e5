#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Foundation/UI/TZoom9Grid.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"

class THint;
class TInventory;

// A tooltip: a text on a panel beside the pointer. Hidden at first.
//
//     overlayer->SetContext(*inventory);
//     overlayer->Render(UICore()->MouseCoordinate());
//     overlayer->Show();
class TOverlayer : public TUIComponent {
public:
    void Construct(TUIComponent* parent);

    // The panel's picture and the line between sections, from the common interface module (TUtilityUIOverlayer).
    void SetAnimationSubstrate(Ref<Picture> substrate) { FZoom9Grid.SetSource(std::move(substrate)); }
    void SetDividingLine(Ref<Picture> line) { FDividingLine = std::move(line); }

    void SetContext(const THint& hint); // its content, marked up, else its caption
    void SetContext(const TInventory& inventory);
    void SetMarkedUpText(const QString& text);

    void Render(const TCoordinate& point); // beside it, within the stage
    void Show() { SetVisible(true); }
    void Hide() { SetVisible(false); }

private:
    BitmapNode* FOverlaySubstrate = nullptr;
    TextField* FText = nullptr;
    TZoom9Grid FZoom9Grid{Create<Picture>(1, 1)};
    Ref<Picture> FDividingLine;
};
