#pragma once

#include "Platform/Display/Container.h"

class TextField;
class Painter;

// The root of the display tree: 1250 x 650, 30 frames a second. It belongs to the process and outlives the sessions.
// A window (Window.h) hands it the user's input and shows what it paints; tests do both by hand.
class Stage : public DisplayContainer {
public:
    static constexpr int NominalWidth = 1250, NominalHeight = 650;

    static Stage& Main(); // the process's stage, made on first use
    static void EndMain();

    Stage();
    ~Stage() override;
    Stage* GetStage() const override { return const_cast<Stage*>(this); }

    // One frame: Frame::Start, clips advance, Frame::Enter, the game's frame, Frame::End; then the node under the
    // pointer is looked for anew.
    void RunFrame();
    std::function<void()> OnGameFrame; // the game's frame
    double FrameRate() const { return FFrameRate; }
    void SetFrameRate(double rate); // 1 to 120
    enum Qualities { Low, Medium, High, Best };
    Qualities Quality() const { return FQuality; }
    void SetQuality(Qualities quality);

    // The size in pixels that it is shown at. The window sets it, and App::Resize follows.
    QSize ShownSize() const { return FShownSize; }
    void SetShownSize(QSize size);
    enum Displays { Normal, FullScreen, FullScreenWithKeys };
    Displays Display() const { return FDisplay; }
    void SetDisplay(Displays display); // asks the window; App::FullScreen tells that it happened
    std::function<void(Displays)> OnDisplayWanted;

    // Input, in stage coordinates.
    enum Modifiers { NoModifiers = 0, ShiftKey = 1, CtrlKey = 2, AltKey = 4 };
    void PointerMove(QPointF point, int modifiers = 0);
    void PointerDown(QPointF point, int modifiers = 0, bool again = false); // again: a double click's second half
    void PointerUp(QPointF point, int modifiers = 0);
    void PointerWheel(QPointF point, int lines, int modifiers = 0);
    void PointerLeave();
    void ClickAt(QPointF point);                                    // move, down and up: for tests and tools
    bool KeyDown(int keyCode, int charCode = 0, int modifiers = 0); // false when it was prevented
    bool KeyUp(int keyCode, int charCode = 0, int modifiers = 0);
    void Type(const QString& text); // into the field that has the focus

    QPointF PointerPoint() const { return FPointer; }
    bool PointerIsDown() const { return FPointerDown; }
    bool IsClickedAgain() const { return FTellsClick && FPressedAgain; } // it tells of a double click's second half
    // What comes of the click that it tells of is done once: the second half of a double click would do it again, or
    // undo it, and isn't told. Whatever asks the server says so, and what is on and off by turns.
    void ClickCounts(bool counts = true) {
        if (FTellsClick) FClickCounts = counts;
    }
    void Toggle(DisplayNode& node);        // by its button: shows it, or hides it
    DisplayNode* NodeUnder(QPointF point); // who would get the pointer; none: the stage itself
    DisplayNode* Focus() const { return FFocus.Get(); }
    void SetFocus(DisplayNode* node);

    enum Cursors { Auto, Hand, Button, Arrow, Beam };
    Cursors Cursor() const { return FCursor; }
    void SetCursor(Cursors cursor);
    bool CursorShown() const { return FCursorShown; }
    void ShowCursor(bool shown);
    Cursors CursorNow() const; // what `Auto` means over the present node
    std::function<void()> OnCursorChange;

    // The stage as a picture, with or without a window.
    QImage Snapshot(double scale = 1);
    Painter& GetPainter();

private:
    friend class DisplayNode;
    struct Drag {
        Weak<DisplayNode> Node;
        QPointF Offset;
        QRectF Limits;
    };

    void UpdateHover(int modifiers);
    void RaisePointer(const EventType& type, DisplayNode* target, int modifiers, int delta = 0,
                      DisplayNode* related = nullptr);
    void CarryDragged();

    std::vector<Weak<DisplayNode>> FHover; // the node under the pointer and its parents, innermost first
    Weak<DisplayNode> FPressed, FFocus;
    Drag FDrag;
    QPointF FPointer{-1, -1};
    QSize FShownSize{NominalWidth, NominalHeight};
    std::unique_ptr<Painter> FPainter;
    double FFrameRate = 30;
    Qualities FQuality = High;
    Displays FDisplay = Normal;
    Cursors FCursor = Auto;
    bool FPointerDown = false, FPointerInside = false, FCursorShown = true;
    bool FPressedAgain = false, FTellsClick = false, FClickCounts = false;
};

// Draws any node or subtree into a picture at once, also a detached one.
QImage DrawToImage(DisplayNode* node, QSize size, const QTransform& matrix = {}, QColor background = Qt::transparent);
