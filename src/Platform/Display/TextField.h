#pragma once

#include "Platform/Display/Node.h"
#include "Platform/Display/TextLayout.h"

struct TextEdit;

// Text: plain or marked up, to read or to type. Metrics are right at once, on the stage or off. Characters are 16-bit
// units, ranges are [begin, end).
class TextField : public DisplayNode {
public:
    static constexpr double Gutter = 2; // between the frame and the text on every side

    // Text. Plain text is never parsed; marked-up text never fails (Markup.h).
    QString Text() const;
    void SetText(const QString& text);
    void SetMarkedUpText(const QString& text);
    void AppendText(const QString& text);
    void ReplaceText(int begin, int end, const QString& text);
    int Length() const;

    // Formats.
    const TextFormat& DefaultFormat() const;
    void SetDefaultFormat(const TextFormat& format);                        // for what is set later
    TextFormat Format(int begin = -1, int end = -1) const;                  // of the first character
    void SetFormat(const TextFormat& format, int begin = -1, int end = -1); // of the text that is there; -1: all of it
    QColor Color() const;
    void SetColor(QColor color); // of all text, also of what is set later

    // Layout.
    enum AutoSizes { Fixed, FromLeft, FromCentre, FromRight };
    AutoSizes AutoSize() const;
    void SetAutoSize(AutoSizes size);
    bool WordWrap() const;
    void SetWordWrap(bool wrap);
    bool Multiline() const; // whether breaks can be typed; text that is set shows those it has
    void SetMultiline(bool multiline);
    double TextWidth() const;
    double TextHeight() const;
    int LineCount() const;
    int LineOffset(int line) const; // the first character
    int LineLength(int line) const; // with the blank or line break at its end
    QString LineText(int line) const;
    QRectF CharacterBounds(int index) const;
    int CharacterAt(QPointF own) const; // -1: none
    bool HasLinkAt(QPointF own) const;
    int ScrollLine() const; // the first line shown, from 1
    void SetScrollLine(int line);
    int MaxScrollLine() const;

    // Looks.
    bool HasBackground() const;
    void SetBackground(QColor color); // an invalid colour: none
    void SetEffects(const TextEffects& effects);

    // Input.
    bool Selectable() const;
    void SetSelectable(bool selectable);
    bool Editable() const;
    void SetEditable(bool editable);
    bool Masked() const; // shown as stars
    void SetMasked(bool masked);
    int MaxLength() const; // 0: none; for typing only, like the allowed characters
    void SetMaxLength(int length);
    QString AllowedCharacters() const; // "0-9", "a-zA-Z0-9\-"; empty: all
    void SetAllowedCharacters(const QString& rule);
    int Caret() const;
    int SelectionBegin() const;
    int SelectionEnd() const;
    void Select(int begin, int end);
    void Insert(const QString& typed); // as if typed: rules, events
    bool WantsSoftKeyboard() const;
    void SetWantsSoftKeyboard(bool wants);

    // The width and height of a field are its frame: setting them scales nothing.
    double Width() const override;
    double Height() const override;
    void SetWidth(double width) override;
    void SetHeight(double height) override;
    QRectF ContentBounds() const override;
    void PaintContent(QPainter& painter) const override;
    QRectF PaintedBounds() const override;

    // From the stage, for the field that has the focus.
    void KeyPressed(KeyEvent& event);
    void PointerPressed(QPointF own, bool extend);
    void PointerMoved(QPointF own);
    void PointerClicked(QPointF own);

    TextField();
    ~TextField() override;

private:
    struct Rare; // what only a few fields have: input, selection, background, scrolling

    Rare& Needed();
    void SetContent(const QString& text, const TextRuns& runs);
    void Replace(int begin, int end, const QString& text, const TextFormat& format);
    void LayoutChanged();

    void Edit(const TextEdit& edit);
    void MoveCaret(int caret, bool extend);
    void CaretMoved();
    void ShowCaret();
    int CaretBeside(int lines) const;
    void UpdateFocus();
    void FocusOnIn();
    void FocusOnOut();
    void Blink();
    bool HasFocus() const;
    QRectF Frame() const;
    QPointF Origin() const; // of the text in the frame

    TextLayout FLayout; // what shows: stars in a masked field
    std::unique_ptr<Rare> FRare;
    double FWidth = 100, FHeight = 20;
    AutoSizes FAutoSize = Fixed;
    bool FWordWrap = false, FMultiline = false, FSelectable = false, FEditable = false;
};
