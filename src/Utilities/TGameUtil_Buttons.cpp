/*
 * Makes clips look and act like buttons, and offers shared filters, colour shifts, simple shapes
 * and hit tests. One TLooks per session owns the listeners of all these buttons and the table of
 * filters; its handlers learn from the event which clip is meant. The button functions attach or
 * detach those handlers, set the button flag and give the clip its resting look. A button has to
 * be disabled with the same function and glow as it was enabled with, because only that handler is
 * detached.
 */
#include "Utilities/TGameUtil.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Session.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <array>
#include <cmath>
#include <numbers>

namespace {
enum { RENDERINGSTATE_Normal = 1, RENDERINGSTATE_Hovering, RENDERINGSTATE_Pressed, RENDERINGSTATE_Disabled };

// Event types are told apart by their address, so the table holds pointers to the originals and
// not copies.
constexpr const EventType* ButtonEvents[] = {&Pointer::Over, &Pointer::Out, &Pointer::Down, &Pointer::Up};

// Four rows of five numbers, for red, green, blue and alpha; the fifth is added to the channel.
// With 80 a red of 100 becomes 180, and alpha stays as it is.
ColorMatrixFilter::Rows Offset(double offset) {
    return {1, 0, 0, 0, offset, 0, 1, 0, 0, offset, 0, 0, 1, 0, offset, 0, 0, 0, 1, 0};
}

// The same grey on red, green and blue.
ColorMatrixFilter::Rows Grey(double red, double green, double blue) {
    // With the weights 1, 0, 0 the colour 200, 50, 10 becomes 200, 200, 200.
    return {red, green, blue, 0, 0, red, green, blue, 0, 0, red, green, blue, 0, 0, 0, 0, 0, 1, 0};
}

Ref<const Filter> Matrix(const ColorMatrixFilter::Rows& rows) { return Create<ColorMatrixFilter>(rows).Get(); }

// The listeners of all buttons of a session, and the filters that they put on.
struct TLooks : Owner {
    // GetFilter uses the enumerator as index, so the entries have to keep the order of TFilter.
    // The length comes from GoldFilters, the last one; an enumerator added behind it needs a new
    // length here too.
    const std::array<Ref<const Filter>, TGameUtil::GoldFilters + 1> Filters = {
        Matrix(Offset(80)),
        Matrix(Offset(-50)),
        Create<BlurFilter>(3, 15).Get(),
        Matrix(Grey(1, 0, 0)),
        Matrix(Grey(0, 1, 0)),
        Matrix(Grey(0, 0, 1)),
        Matrix({1, 0.5, 255, 255, 255, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0}),
        Matrix({-0.5, 0, 0, 0, 150, 0, -1, 0, 0, 13, 0, 0, -1, 0, 0, 0, 0, 0, 1, 0}),
        Matrix({-1, 0, 0, 0, 255, 0, -1, 0, 0, 255, 0, 0, -1, 0, 255, 0, 0, 0, 1, 0}),
        Matrix(Grey(0.3086, 0.6094, 0.082)),
        Create<DropShadowFilter>(10, 0, QColor(0, 0, 0, 77), 0, 0).Get(),
        Create<DropShadowFilter>(-10, 0, QColor(0, 0, 0, 77), 0, 0).Get(),
        Create<GlowFilter>(QColor(0x062C55), 2, 2, 5).Get(),
        Create<GlowFilter>(QColor(0xFFCC00), 3, 3, 10).Get(),
    };

    // Out and Up both lead to the normal frame, so after a click the hovering frame returns only
    // with the next Over.
    void ShowFrame(Event& event) {
        auto* clip = dynamic_cast<TimelineClip*>(event.CurrentTarget);
        if (!clip) return;
        if (&event.Type == &Pointer::Over) clip->GoToAndStop(RENDERINGSTATE_Hovering);
        else if (&event.Type == &Pointer::Down) clip->GoToAndStop(RENDERINGSTATE_Pressed);
        else clip->GoToAndStop(RENDERINGSTATE_Normal);
    }
    // The flag is read at each event, so a clip whose flag was cleared elsewhere keeps its frame.
    void ShowFrameWhenEnabled(Event& event) {
        if (const auto* clip = dynamic_cast<TimelineClip*>(event.CurrentTarget); clip && clip->ButtonMode())
            ShowFrame(event);
    }
    // Each step replaces the whole filter list, so filters that the node had from elsewhere don't
    // come back on Out.
    void ShowFilter(Event& event) {
        auto* node = dynamic_cast<DisplayNode*>(event.CurrentTarget);
        if (&event.Type == &Pointer::Over) node->SetFilters({Filters[TGameUtil::highLightFilters]});
        else if (&event.Type == &Pointer::Down) node->SetFilters({Filters[TGameUtil::darkFilters]});
        else node->SetFilters({});
    }

    template <auto Method> void Attach(DisplayNode* node, EventTarget::Order order = {}) {
        for (const EventType* type : ButtonEvents) node->On<Method>(*type, this, order);
    }
    template <auto Method> void Detach(DisplayNode* node) {
        for (const EventType* type : ButtonEvents) node->Off<Method>(*type, this);
    }
};
constexpr Single<TLooks> SLooks;

// The container then receives the pointer itself, and not a text or picture inside it.
void TakeAllInput(DisplayContainer* container) {
    container->SetChildrenTakePointer(false);
    container->SetTakesFocus(false);
}
} // namespace

Ref<const Filter> TGameUtil::GetFilter(TFilter filter) { return SLooks->Filters[filter]; }

void TGameUtil::setButtonMode(TimelineClip* clip, bool enabled) {
    if (!clip) return;
    clip->SetButtonMode(enabled);
    if (enabled) {
        for (const EventType* type : ButtonEvents)
            if (!clip->HasListener(*type)) clip->On<&TLooks::ShowFrameWhenEnabled>(*type, &*SLooks);
    } else {
        SLooks->Detach<&TLooks::ShowFrameWhenEnabled>(clip);
    }
    clip->GoToAndStop(enabled ? RENDERINGSTATE_Normal : RENDERINGSTATE_Disabled);
    TakeAllInput(clip);
}

void TGameUtil::setTimelineButton(TimelineClip* clip, bool enabled, bool glow) {
    if (!clip) return;
    clip->SetButtonMode(enabled);
    if (enabled) {
        // Over stands for all four types. A clip that already listens to it gets no new handlers,
        // so another glow value has no effect while the button stays enabled.
        if (!clip->HasListener(Pointer::Over)) {
            if (glow) SLooks->Attach<&TLooks::ShowFilter>(clip, {.Priority = 10});
            else SLooks->Attach<&TLooks::ShowFrame>(clip, {.Priority = 10});
        }
        // Takes off the grey that disabling with glow has put on.
        clip->SetFilters({});
    } else if (glow) {
        SLooks->Detach<&TLooks::ShowFilter>(clip);
        clip->SetFilters({GetFilter(rBlackFilters)});
    } else {
        SLooks->Detach<&TLooks::ShowFrame>(clip);
    }
    TakeAllInput(clip);
}

// Works by filters alone, since a plain container has no frames. Its children still take the
// pointer.
void TGameUtil::setSpriteButton(DisplayContainer* container, bool enabled) {
    if (!container) return;
    container->SetButtonMode(enabled);
    if (enabled) {
        if (!container->HasListener(Pointer::Over)) SLooks->Attach<&TLooks::ShowFilter>(container);
        container->SetFilters({});
    } else {
        SLooks->Detach<&TLooks::ShowFilter>(container);
        container->SetFilters({GetFilter(rBlackFilters)});
    }
}

void TGameUtil::LockOrUnlockButton(TimelineClip* clip, bool unlocked) {
    clip->SetFilters(unlocked ? FilterList() : FilterList{GetFilter(gBlackFilters)});
    // A locked clip takes no pointer at all, so it can't answer clicks even with listeners
    // attached.
    clip->SetTakesPointer(unlocked);
}

// Goes down through all children. A simple button has its looks instead, and each of the three
// gets the text, or it would change back on hovering or pressing.
void TGameUtil::ChangeBtnContent(DisplayNode* node, const QString& text) {
    if (auto* field = dynamic_cast<TextField*>(node)) field->SetText(text);
    else if (const auto* container = dynamic_cast<DisplayContainer*>(node))
        for (const auto& child : container->Children()) ChangeBtnContent(child, text);
    else if (const auto* button = dynamic_cast<SimpleButton*>(node))
        for (const auto look : {SimpleButton::Up, SimpleButton::Over, SimpleButton::Down})
            ChangeBtnContent(button->LookNode(look), text);
}

void TGameUtil::SetBrightness(DisplayNode* node, double percent) {
    // Turns percent into a channel offset: 40 gives 102, 100 gives 255.
    if (percent >= 0) SetColorTransform(node, 2.55 * percent);
}

void TGameUtil::SetColorTransform(DisplayNode* node, double offset) {
    // Starting from the present transform keeps its other values. The offset is set, not added, so
    // repeated calls don't pile up.
    ColorTransform transform = node->GetColorTransform();
    transform.RedOffset = transform.GreenOffset = transform.BlueOffset = offset;
    node->SetColorTransform(transform);
}

void TGameUtil::AddWindowMask(DisplayContainer* container, double x, double y) {
    Drawing& drawing = container->Graphics();
    // Clearing first keeps a second call from darkening the cover further, but also removes
    // whatever else was drawn on this container.
    drawing.Clear();
    drawing.BeginFill(Qt::black, 0.2);
    drawing.DrawRect(x, y, CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    drawing.EndFill();
}

void TGameUtil::drawCirle(DisplayContainer* shape, qint32 radius, qint32 angle, double start) {
    Drawing& drawing = shape->Graphics();
    drawing.Clear();
    drawing.BeginFill(Qt::black, 0.1);
    drawing.MoveTo(0, 0);
    // Beyond a full turn the direction no longer matters, so -400 becomes 360 too. The conversion
    // to double comes first because the lowest qint32 has no positive counterpart.
    if (std::abs(double(angle)) > 360) angle = 360;
    // One curve follows only a short arc closely, so each covers at most 45 degrees: 100 degrees
    // make 3 pieces of about 33.3. An angle of 0 makes none, which is why the step below avoids
    // the division.
    const int segments = int(std::ceil(std::abs(angle) / 45.0));
    const double degree = std::numbers::pi / 180;
    const double step = segments > 0 ? angle * degree / segments : 0;
    double at = start * degree;
    drawing.LineTo(radius * std::cos(at), radius * std::sin(at));
    for (int i = 0; i < segments; ++i) {
        at += step;
        // The control point lies where the tangents at both ends of the piece meet, on the ray
        // through its middle. For radius 100 and 45 degrees that is 100 / cos 22.5°, about 108.2
        // from the centre.
        const double reach = radius / std::cos(step / 2), middle = at - step / 2;
        drawing.CurveTo(reach * std::cos(middle), reach * std::sin(middle), radius * std::cos(at),
                        radius * std::sin(at));
    }
    if (angle != 360) drawing.LineTo(0, 0);
    drawing.EndFill();
}

double TGameUtil::GetDistance(double x1, double y1, double x2, double y2) { return std::hypot(x2 - x1, y2 - y1); }

bool TGameUtil::CheckInArea(const DisplayNode* node, qint32 x, qint32 y) {
    // The figure's origin is in the middle of its width: at 60 wide, x has to lie between -30 and
    // 30, and both edges count as outside.
    const double half = node->Width() / 2;
    return x > -half && x < half && y > -node->Height() && y < node->Y();
}

bool TGameUtil::CheckIsApha(const BitmapNode* bitmap, qint32 x, qint32 y) {
    // No bitmap, or one without a picture, is a miss; both are tested before the pixel is read.
    return bitmap && bitmap->GetPicture() && bitmap->GetPicture()->Pixel(x, y) != 0;
}
