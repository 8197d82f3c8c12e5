#include "Rendering/Overlayers/TOverlayer.h"

#include "Foundation/Common/THint.h"
#include "Logics/Inventories/TInventory.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
constexpr qint32 MarginX = 14, MarginY = 8, Gap = 12, SIZE_WordWrapWidthDefault = 256;
} // namespace

void TOverlayer::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    FZoom9Grid.SetGridRect({22, 22, 12, 12});
    const auto substrate = Create<BitmapNode>();
    const auto text = Create<TextField>();
    AddChild(FOverlaySubstrate = substrate);
    AddChild(FText = text);
    FText->SetDefaultFormat({.Size = 12, .Color = QColor(0xFFDC51), .LineSpacing = 3});
    FText->SetAutoSize(TextField::FromLeft);
    FText->Move(MarginX, MarginY);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    SetVisible(false);
}

void TOverlayer::SetContext(const THint& hint) {
    SetMarkedUpText(hint.Content().isEmpty() ? hint.Caption().toHtmlEscaped() : hint.Content());
}

void TOverlayer::SetContext(const TInventory& inventory) {
    SetMarkedUpText(u"<b>%1</b><br><font color='#FFFFFF'>%2</font>"_s.arg(inventory.Name.toHtmlEscaped(),
                                                                          inventory.Description.toHtmlEscaped()));
}

void TOverlayer::SetMarkedUpText(const QString& text) {
    FText->SetWordWrap(false);
    FText->SetMarkedUpText(text);
    if (FText->TextWidth() <= SIZE_WordWrapWidthDefault) return;
    FText->SetWidth(SIZE_WordWrapWidthDefault);
    FText->SetWordWrap(true);
}

void TOverlayer::Render(const TCoordinate& point) {
    const qint32 width = qint32(std::ceil(FText->Width())) + 2 * MarginX;
    const qint32 height = qint32(std::ceil(FText->Height())) + 2 * MarginY;
    FZoom9Grid.SetWidth(width);
    FZoom9Grid.SetHeight(height);
    FOverlaySubstrate->SetPicture(FZoom9Grid.ImageData());
    const bool left = point.X() + Gap + width > CONST_COMMON::STAGE_Width; // no room on the right
    Move(left ? std::max(point.X() - Gap - width, 0) : point.X() + Gap,
         std::clamp(point.Y() + Gap, 0, std::max(CONST_COMMON::STAGE_Height - height, 0)));
}
