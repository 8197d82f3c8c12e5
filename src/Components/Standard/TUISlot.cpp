/*
 * Draws one item into a clip and passes the clip's pointer events on together with that item.
 * Construct makes the icon and the two texts, and SetResource places them and attaches the slot to
 * the clip. From then on SetContext and the frame event both lead to Update, which reads the item
 * afresh, so changes within the same item show without another call.
 */
#include "Components/Standard/TUISlot.h"

#include "Foundation/UI/TShownFrames.h"
#include "Logics/Inventories/TAppliance.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"

namespace {
constexpr int FRAMES_Quality = 9; // of a clip that shows qualities
constexpr int SIZE_Icon = TUIItemIcon::SIZE_Icon;

template <class T> T* Add(TUISlot* slot) {
    const Ref<T> node = Create<T>();
    slot->AddChild(node);
    return node;
}

void SetCorner(TextField* field, TextFormat::Aligns align, const QRectF& place) {
    TextFormat format;
    format.Size = 12;
    format.Color = Qt::white;
    format.Align = align;
    field->SetDefaultFormat(format);
    field->SetEffects({.Outline = Qt::black, .OutlineWidth = 1.5});
    field->Move(place.x(), place.y());
    field->SetWidth(place.width());
    field->SetHeight(place.height());
}

void SetText(TextField* field, const QString& text) {
    // Update runs again and again, so a text that is the same is not set anew.
    if (field->Text() != text) field->SetText(text);
}
} // namespace

void TUISlot::Construct(TUIComponent* owner, quint32 module) {
    TUIComponent::Construct(owner);
    // The clip around the slot hears the pointer, so the slot and its children stay out of the
    // way.
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    FIcon = Create<TUIItemIcon>(this, module);
    FSubscript = Add<TextField>(this);
    FEuqipLevel = Add<TextField>(this);
    SShownFrames->Hear<&TUISlot::FrameOnEnter>(this);
}

void TUISlot::SetResource(TimelineClip* clip) {
    FResource = clip;
    QRectF bounds = clip->OwnBounds();
    Move(bounds.center().x() - SIZE_Icon / 2, bounds.center().y() - SIZE_Icon / 2);
    // From the clip's coordinates to the slot's, as the texts are children of the slot: with the
    // slot at x 10, a left edge of 0 becomes -10.
    bounds.translate(-X(), -Y());
    SetCorner(FSubscript, TextFormat::Right, {bounds.x(), bounds.bottom() - 20, bounds.width() - 3, 18});
    SetCorner(FEuqipLevel, TextFormat::Left, {bounds.x() + 2, bounds.y() + 1, bounds.width(), 18});
    clip->AddChild(this);
    clip->On<&TUISlot::ClipOnOver>(Pointer::RollOver, this);
    clip->On<&TUISlot::ClipOnOut>(Pointer::RollOut, this);
    clip->On<&TUISlot::ClipOnClick>(Pointer::Click, this);
    Update();
}

void TUISlot::SetContext(TInventory* item) {
    if (item != FContext.Get()) {
        // Before FContext changes, so that OnOut still gets the old item and OnOverlay then the
        // new one.
        if (FOver) Tell(OnOut);
        FContext = item;
        FChanged = true;
        if (FOver) Tell(OnOverlay);
    }
    Update();
}

// Not in a window that is closed: it would bring the textures back that the window has just let go of.
void TUISlot::FrameOnEnter() { Update(); }

void TUISlot::Update() {
    // An item may be set before the clip; SetResource calls Update itself.
    if (!FResource) return;
    const TInventory* item = FContext.Get();
    // Quality 2 goes to frame 3, while quality 0 and an empty slot share frame 1. A clip with
    // another number of frames keeps the one it is on.
    if (FResource->TotalFrames() == FRAMES_Quality) FResource->GoToAndStop(item ? int(item->Quality) + 1 : 1);
    FIcon->Show(item ? item->IDTexture : 0);
    QString subscript, level;
    if (item && OnQuerySubscript) subscript = OnQuerySubscript(*item);
    else if (dynamic_cast<const TAppliance*>(item)) subscript = QString::number(item->Quantity);
    if (item && OnQueryEuqipLevel) level = OnQueryEuqipLevel(*item);
    SetText(FSubscript, subscript);
    SetText(FEuqipLevel, level);
}

QString TUISlot::EuqipLevel(const TInventory& item) {
    return item.UpgradingLevel > 0 ? u"Nv.%1"_s.arg(item.UpgradingLevel) : QString();
}

void TUISlot::Tell(const std::function<void(TInventory&, TUISlot*)>& callback) {
    // Takes the item first, so a callback that sets another context doesn't change which item it
    // was given.
    if (const Held<TInventory> item = FContext; item && callback) callback(*item, this);
}

void TUISlot::ClipOnOver() {
    FOver = true;
    Tell(OnOverlay);
}

void TUISlot::ClipOnOut() {
    FOver = false;
    Tell(OnOut);
}

// A double click is for the item that was there, not for the one that has moved up since.
void TUISlot::ClipOnClick() {
    if (Stage::Main().IsClickedAgain() && FChanged) return;
    // Cleared before the callback, which may itself bring in another item and set it again. Then
    // the second click of a double click is dropped, and the next single click acts on the new
    // item.
    FChanged = false;
    Tell(OnClick);
}
