/*
 * Drives the stage from the Qt event loop. Timed frames run the stage and mark what changed for
 * painting, while mouse, wheel, key and input method events are turned into stage coordinates and
 * calls on the stage. One matrix, computed anew from the window's size, serves both painting and
 * pointer positions, so the two can't drift apart. Full screen is a state of the window as well as
 * of the stage: either side changes the other only where they differ, which ends the echo between
 * them. The stage has to outlive the window, whose destructor still uses it.
 */
#include "Platform/Display/Window.h"

#include "Platform/Clock.h"
#include "Platform/Device.h"
#include "Platform/Display/KeyCodes.h"
#include "Platform/Display/MenuPanel.h"
#include "Platform/Display/Painter.h"
#include "Platform/Display/TextField.h"

#include <QGuiApplication>
#include <QInputMethod>
#include <QKeyEvent>
#include <QPainter>
#include <QScreen>
#include <QStyleHints>

#include <cmath>

namespace {
constexpr QSizeF StageSize(Stage::NominalWidth, Stage::NominalHeight);
constexpr int LinesPerNotch = 3, AnglePerNotch = 120;
constexpr qint64 MillisecondsToSettle = 200;

int ModifiersOf(const QInputEvent& event) {
    const Qt::KeyboardModifiers held = event.modifiers();
    return (held & Qt::ShiftModifier ? Stage::ShiftKey : 0) | (held & Qt::ControlModifier ? Stage::CtrlKey : 0) |
           (held & Qt::AltModifier ? Stage::AltKey : 0);
}

// Gives the first UTF-16 unit only, and 0 for keys without text, such as the arrows. Typing passes
// on the whole text of the event instead.
int CharacterOf(const QKeyEvent& event) { return event.text().isEmpty() ? 0 : event.text().front().unicode(); }

// Whether a key writes something, and no command. Control and alt together write the third sign of a key.
bool Writes(const QKeyEvent& event) {
    // Control with A comes as character 1 and falls below the space; 127 is the delete sign. The
    // last test lets through both modifiers or neither, so that alt alone is a command, too.
    const int character = CharacterOf(event), modifiers = ModifiersOf(event);
    return character >= ' ' && character != 127 && bool(modifiers & Stage::CtrlKey) == bool(modifiers & Stage::AltKey);
}

// Who holds down Escape, Enter or F11 means one thing, not all that lies behind it. Only lines may be broken again and
// again.
bool AnswersOnce(const QKeyEvent& event, const TextField* field) {
    const bool enter = event.key() == Qt::Key_Return || event.key() == Qt::Key_Enter;
    return event.key() == Qt::Key_Escape || event.key() == Qt::Key_F11 || (enter && !(field && field->Multiline()));
}

// In a full screen the game may show something around the stage.
bool InSight(const Stage& stage, QPointF point) {
    return stage.Display() != Stage::Normal || QRectF({}, StageSize).contains(point);
}

Qt::CursorShape ShapeOf(Stage::Cursors cursor) {
    switch (cursor) {
    case Stage::Hand:
    case Stage::Button:
        return Qt::PointingHandCursor;
    case Stage::Beam:
        return Qt::IBeamCursor;
    default:
        return Qt::ArrowCursor;
    }
}
} // namespace

Window::Window(Stage& stage) : FStage(stage) {
    // The matrix scales the stage to whatever size the window has, so it may start smaller than
    // the stage where the screen is small.
    setMinimumSize((StageSize / 2).toSize());
    resize(StageSize.toSize().boundedTo(screen()->availableSize()));
    stage.OnCursorChange = Bind<&Window::ShowCursor>(this);
    stage.OnDisplayWanted = [this](Stage::Displays display) {
        // The exclusive or flips the full screen bit alone and keeps others, such as maximized. It
        // would leave the full screen if it ran while the window was already there, hence the
        // comparison first.
        if (IsFullScreen() != (display != Stage::Normal)) setWindowStates(windowStates() ^ Qt::WindowFullScreen);
    };
    stage.On<&Window::FocusOnChange>(Focus::In, this);
    stage.On<&Window::FocusOnChange>(Focus::Out, this);
}

// Both callbacks hold a pointer to this window, and the composed text is a child of the stage, so
// each would stay behind on a stage that lives on.
Window::~Window() {
    CloseMenu();
    if (FComposed) FComposed->Discard();
    FStage.OnCursorChange = nullptr;
    FStage.OnDisplayWanted = nullptr;
}

// Frames.

void Window::RunFrames() {
    // The first frame runs at once, and the schedule counts from this moment.
    FNextFrame = double(Clock::Now());
    Frame();
}

void Window::Frame() {
    const double now = double(Clock::Now()), period = 1000 / FStage.FrameRate();
    // Counting from the time the frame was due, not from now, keeps lateness and fractions from
    // adding up. At 30 frames a second the period is 33.3 ms: a frame due at 100 that runs at 105
    // puts the next one at 133.3, 28 ms away. One that runs at 180 puts it at 180, without a
    // delay.
    FNextFrame = std::max(FNextFrame + period, now); // frames that were missed are not made up for
    // Booked before the stage runs, so that an exception from the frame doesn't end the chain of
    // frames.
    Clock::After<&Window::Frame>(std::llround(FNextFrame - now), this);
    FStage.RunFrame();
    Repaint();
}

void Window::Repaint() {
    // A hidden window paints nothing, but the stage's frames go on all the same.
    if (!isExposed()) return;
    const std::vector<QRect> changed = FStage.GetPainter().Update(PixelSize(), ToDevice());
    const double scale = 1 / devicePixelRatio();
    for (const QRect& rect : changed)
        update(QRectF(rect.topLeft() * scale, QSizeF(rect.size()) * scale).toAlignedRect());
}

QSize Window::PixelSize() const { return (QSizeF(size()) * devicePixelRatio()).toSize(); }

QTransform Window::ToDevice() const {
    const QSizeF device = PixelSize();
    // The smaller ratio wins, so that the whole stage fits. Where the width allows a scale of 2
    // and the height only 1.5, the scale is 1.5 and the rest of the width is split between left
    // and right. The offsets are whole pixels, so that the stage's edge isn't smeared over two.
    const double scale = std::min(device.width() / StageSize.width(), device.height() / StageSize.height());
    const QSizeF left = (device - StageSize * scale) / 2;
    return {scale, 0, 0, scale, std::floor(left.width()), std::floor(left.height())};
}

QTransform Window::FromStage() const {
    // Qt applies the left matrix first: from the stage to device pixels, then from those to the
    // window's units.
    return ToDevice() * QTransform::fromScale(1 / devicePixelRatio(), 1 / devicePixelRatio());
}

void Window::paintEvent(QPaintEvent* event) {
    // A reference, so the drawing below uses the image as it is after a Repaint.
    const Painter& stage = FStage.GetPainter();
    if (stage.Image().size() != PixelSize()) Repaint(); // asks for another event where this one doesn't reach
    QPainter painter(this);
    // Copies the pixels as they are instead of blending them with what stood there.
    painter.setCompositionMode(QPainter::CompositionMode_Source);
    // Makes one painter unit one device pixel. The same rectangle then names both the source and
    // the target, and the image isn't scaled again.
    painter.scale(1 / devicePixelRatio(), 1 / devicePixelRatio());
    for (const QRect& rect : event->region()) {
        const QRect pixels =
            QRectF(rect.topLeft() * devicePixelRatio(), QSizeF(rect.size()) * devicePixelRatio()).toAlignedRect();
        painter.drawImage(pixels, stage.Image(), pixels);
    }
}

void Window::resizeEvent(QResizeEvent*) {
    FStage.SetShownSize(PixelSize());
    // Another size moves and scales the whole stage, so no part of the old picture holds.
    update();
}

// Input.

bool Window::event(QEvent* event) {
    bool done = false;
    // The base class calls the mouse, wheel, key and paint handlers from here, so this one guard
    // keeps their exceptions, too, from passing through Qt's event loop. After an exception the
    // event counts as not handled.
    Guarded("Window", [&] {
        switch (event->type()) {
        case QEvent::Leave:
            FStage.PointerLeave();
            break;
        case QEvent::WindowStateChange: // the system has its own ways into the full screen and out of it
            // Each change of state starts the wait anew, so StateSettled looks only once the
            // states have been quiet for 200 ms.
            Clock::Cancel(FSettling);
            FSettling = Clock::After<&Window::StateSettled>(MillisecondsToSettle, this);
            break;
        case QEvent::InputMethod:
            Compose(static_cast<const QInputMethodEvent&>(*event));
            done = true;
            return;
        case QEvent::InputMethodQuery:
            Answer(static_cast<QInputMethodQueryEvent&>(*event));
            done = true;
            return;
        default:
            break;
        }
        done = QRasterWindow::event(event);
    });
    return done;
}

// A window manager may pass through other states on the way to the one that was asked for.
void Window::StateSettled() {
    // When the stage asked for the change itself, both agree by now and nothing happens. Otherwise
    // the user went through the system, and the stage follows the window.
    if (IsFullScreen() != (FStage.Display() != Stage::Normal))
        FStage.SetDisplay(IsFullScreen() ? Stage::FullScreenWithKeys : Stage::Normal);
}

QPointF Window::StagePoint(const QSinglePointEvent& event) const {
    return FromStage().inverted().map(event.position());
}

void Window::mouseMoveEvent(QMouseEvent* event) {
    const QPointF point = StagePoint(*event);
    // While the pointer is down, moves beyond the stage are passed on as well, so that a drag goes
    // on past the edge.
    if (FStage.PointerIsDown() || InSight(FStage, point)) FStage.PointerMove(point, ModifiersOf(*event));
    else FStage.PointerLeave();
    ShowCursor();
}

// Who clicks twice means one thing, not what has opened over it or stands in its place since: that may cost something.
bool Window::GoesAstray(const QMouseEvent& press) {
    const QStyleHints& habits = *QGuiApplication::styleHints();
    DisplayNode* under = FStage.NodeUnder(StagePoint(press));
    if (!under) under = &FStage;
    // The times are unsigned: a timestamp before the last press wraps round to a huge difference
    // and counts as no quick press.
    const bool twice = press.timestamp() - FPressedTime < quint64(habits.mouseDoubleClickInterval()) &&
                       (press.position() - FPressedPoint).manhattanLength() <= habits.mouseDoubleClickDistance();
    if (twice && FPressed && FPressed->GetStage() && !under->IsInside(FPressed.Get())) return true;
    while (under && !under->ButtonMode() && !under->HasListener(Pointer::Click)) under = under->Parent();
    // The nearest clickable node from the one under the pointer upwards, or null. A press held
    // back has returned above and changes none of these fields, so the interval still runs from
    // the last press that went through.
    FPressed = under;
    FPressedPoint = press.position();
    FPressedTime = press.timestamp();
    FPressedInRow = twice ? FPressedInRow + 1 : 1;
    return false;
}

void Window::mousePressEvent(QMouseEvent* event) {
    const QPointF point = StagePoint(*event);
    if (!InSight(FStage, point)) return;
    // Set before the stage hears of the press, so that its handlers already find it.
    Device::SetPointsWithFinger(event->deviceType() == QInputDevice::DeviceType::TouchScreen);
    // Exactly 2 makes a double click: a third quick press counts 3 and goes on as a single one.
    if (event->button() == Qt::LeftButton && !GoesAstray(*event)) // who clicks on wants each of them
        FStage.PointerDown(point, ModifiersOf(*event), FPressedInRow == 2);
    if (event->button() != Qt::RightButton) return;
    CloseMenu();
    FMenu = MenuPanel::Open(FStage, point).Get();
}

void Window::mouseReleaseEvent(QMouseEvent* event) {
    // A press that was held back or fell beside the stage put no pointer down, so its release is
    // dropped as well. After a drag, a release beside the stage still counts.
    if (event->button() == Qt::LeftButton && FStage.PointerIsDown())
        FStage.PointerUp(StagePoint(*event), ModifiersOf(*event));
}

void Window::CloseMenu() {
    if (FMenu) FMenu->Close();
}

void Window::wheelEvent(QWheelEvent* event) {
    // Small turns add up until they make a line. A delta of 30 gives 90 and no line; the next 30
    // gives 180, which is one line with 60 left over. Division rounds towards zero, so turning the
    // other way works alike.
    FWheel += event->angleDelta().y() * LinesPerNotch;
    const int lines = FWheel / AnglePerNotch;
    FWheel -= lines * AnglePerNotch;
    if (lines) FStage.PointerWheel(StagePoint(*event), lines, ModifiersOf(*event));
}

void Window::keyPressEvent(QKeyEvent* event) {
    // Not every repetition is said to be one: it comes in the same moment as a release of that key.
    const bool held =
        event->isAutoRepeat() || (FReleased && event->timestamp() == FReleased && event->key() == FReleasedKey);
    if (held && AnswersOnce(*event, TypedInto())) return;
    // Escape undoes one thing at a time: first the menu, then the full screen, and only then does
    // the stage get the key.
    if (event->key() == Qt::Key_Escape) {
        if (FMenu) return CloseMenu();
        if (FStage.Display() != Stage::Normal) return FStage.SetDisplay(Stage::Normal);
    }
    if (event->key() == Qt::Key_F11)
        return FStage.SetDisplay(FStage.Display() == Stage::Normal ? Stage::FullScreenWithKeys : Stage::Normal);
    // Stands after Escape and F11, so that the user can leave a full screen in which the stage
    // gets no keys.
    if (FStage.Display() == Stage::FullScreen) return;
    // The stage hears of the key first, and its answer decides whether the text is typed.
    if (FStage.KeyDown(KeyCodeOf(*event), CharacterOf(*event), ModifiersOf(*event)) && Writes(*event))
        FStage.Type(event->text());
}

void Window::keyReleaseEvent(QKeyEvent* event) {
    // Noted before the return below, because the releases of a repeating key are the very ones
    // that keyPressEvent compares with.
    FReleased = event->timestamp();
    FReleasedKey = event->key();
    if (event->isAutoRepeat() || FStage.Display() == Stage::FullScreen) return;
    FStage.KeyUp(KeyCodeOf(*event), CharacterOf(*event), ModifiersOf(*event));
}

void Window::ShowCursor() {
    const Qt::CursorShape shape = FStage.CursorShown() ? ShapeOf(FStage.CursorNow()) : Qt::BlankCursor;
    // Runs at every mouse move, so the system is only called when the shape differs.
    if (cursor().shape() != shape) setCursor(shape);
}

// Input methods: signs that take several keys.

const TextField* Window::TypedInto() const {
    const auto* field = dynamic_cast<const TextField*>(FStage.Focus());
    return field && field->Editable() ? field : nullptr;
}

// Makes Qt ask again for everything that Answer tells, since another field may have the focus, or
// none.
void Window::FocusOnChange() { QGuiApplication::inputMethod()->update(Qt::ImQueryAll); }

void Window::Compose(const QInputMethodEvent& event) {
    // The finished text goes in first: typing it can move the caret and, through handlers, the
    // focus, and both are read below.
    if (!event.commitString().isEmpty()) FStage.Type(event.commitString());
    const TextField* field = TypedInto();
    // A masked field gets no preview, which would show in plain what the field hides.
    const QString composed = field && !field->Masked() ? event.preeditString() : QString();
    if (FComposed) FComposed->Discard();
    FComposed = nullptr;
    if (composed.isEmpty()) return;
    FComposed = Create<TextField>();
    FComposed->SetAutoSize(TextField::FromLeft);
    FComposed->SetBackground(Qt::white);
    FComposed->SetText(composed);
    const QPointF caret = field->ToStage(field->CharacterBounds(field->Caret()).topLeft());
    FComposed->Move(caret.x(), caret.y() - TextField::Gutter);
    FStage.AddChild(FComposed);
}

void Window::Answer(QInputMethodQueryEvent& query) const {
    const TextField* field = TypedInto();
    query.setValue(Qt::ImEnabled, field != nullptr);
    if (!field) return;
    query.setValue(Qt::ImHints, int(field->Masked() ? Qt::ImhHiddenText | Qt::ImhSensitiveData : Qt::ImhNone));
    // From the field to the stage to the window, so that the input method can place its list of
    // candidates at the caret.
    query.setValue(Qt::ImCursorRectangle,
                   (field->ToStageMatrix() * FromStage()).mapRect(field->CharacterBounds(field->Caret())));
}

int RunInWindow(Stage& stage, const QString& title) {
    Device::Serve(stage);
    // Lives until the event loop has ended, and then detaches itself from the stage.
    Window window(stage);
    window.setTitle(title);
    window.show();
    window.RunFrames();
    return QGuiApplication::exec();
}
