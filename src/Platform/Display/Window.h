#pragma once

#include "Platform/Clock.h"
#include "Platform/Object.h"

#include <QRasterWindow>
#include <QTransform>

class DisplayNode;
class MenuPanel;
class Stage;
class TextField;
class QInputMethodEvent;
class QInputMethodQueryEvent;
class QSinglePointEvent;

// Shows the stage in a window, scaled in proportion on black, and hands it the user's input.
class Window : public QRasterWindow, public Owner {
public:
    explicit Window(Stage& stage);
    ~Window() override;

    // From here on the stage runs at its frame rate, and the window shows what changes.
    void RunFrames();
    // Where the stage shows, in the window's own coordinates.
    QTransform FromStage() const;

protected:
    bool event(QEvent* event) override;
    void paintEvent(QPaintEvent* event) override;
    void resizeEvent(QResizeEvent* event) override;
    void keyPressEvent(QKeyEvent* event) override;
    void keyReleaseEvent(QKeyEvent* event) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void wheelEvent(QWheelEvent* event) override;

private:
    void Frame();
    void Repaint(); // what has changed
    QSize PixelSize() const;
    QTransform ToDevice() const; // where the stage shows, in pixels
    QPointF StagePoint(const QSinglePointEvent& event) const;
    bool GoesAstray(const QMouseEvent& press);
    bool IsFullScreen() const { return windowStates() & Qt::WindowFullScreen; }
    void StateSettled();
    void CloseMenu();
    void ShowCursor();
    void FocusOnChange();
    const TextField* TypedInto() const; // none: nothing can be typed
    void Compose(const QInputMethodEvent& event);
    void Answer(QInputMethodQueryEvent& query) const;

    Stage& FStage;
    Weak<MenuPanel> FMenu;
    Weak<DisplayNode> FPressed; // the last thing that can be clicked, and where and when it was pressed
    QPointF FPressedPoint;
    quint64 FPressedTime = 0;
    int FPressedInRow = 0;    // so often, quickly
    Ref<TextField> FComposed; // shows what an input method has not handed over yet
    double FNextFrame = 0;    // when it is due
    Clock::Handle FSettling = 0;
    int FReleasedKey = 0;  // the last one
    quint64 FReleased = 0; // when it was
    int FWheel = 0;        // what the wheel has turned beyond whole lines
};

// Shows the stage in a window of this title and runs it until the application exits. Gives the exit code.
int RunInWindow(Stage& stage, const QString& title);
