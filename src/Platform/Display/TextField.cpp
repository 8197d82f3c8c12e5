/*
 * Keeps a text with its formats, lays it out, paints it and lets keyboard and pointer edit it. New
 * text and its runs pass through SetContent, which hands them to the layout, fits the frame in
 * LayoutChanged and sets the sideways scroll in ShowCaret. Typing takes a longer way: Insert or
 * KeyPressed gets a TextEdit from the editor, and Edit applies it, restores the editor's state and
 * raises the change event. What few fields need lies in FRare, made by Needed; a selectable field
 * has it from UpdateFocus on, and the focus code relies on that.
 */
#include "Platform/Display/TextField.h"

#include "Platform/Clock.h"
#include "Platform/Display/EditableFields.h"
#include "Platform/Display/Markup.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextEditor.h"

#include <QPainter>

#include <cmath>

namespace {
constexpr int BlinkMilliseconds = 500;
constexpr qint64 DoubleClick = 400; // milliseconds between its presses, at most
// A place past the right end of a line, for which CaretAt gives the last caret place in it.
constexpr double FarRight = 1e6;
constexpr QColor SelectionColor(60, 130, 220, 130);

// Key codes.
enum {
    KeyBackspace = 8,
    KeyTab = 9,
    KeyEnter = 13,
    KeyEnd = 35,
    KeyHome = 36,
    KeyLeft = 37,
    KeyUp = 38,
    KeyRight = 39,
    KeyDown = 40,
    KeyInsert = 45,
    KeyDelete = 46,
    KeyA = 65,
    KeyC = 67,
    KeyV = 86,
    KeyX = 88,
    KeyY = 89,
    KeyZ = 90,
    KeypadEnter = 108
};

// The others are in the nearest part that has any, and nothing lies over them.
void FocusOnNext(const TextField& field, bool forward) {
    Stage& stage = *field.GetStage();
    std::vector<TextField*> fields;
    // Climbs until a part holds two fields or more, this one included. Each level is gathered
    // afresh, since the wider part also contains the fields of the narrower.
    for (const DisplayContainer* part = field.Parent(); part && fields.size() < 2; part = part->Parent()) {
        fields.clear();
        CollectEditable(*part, fields);
        std::erase_if(fields, [&](const TextField* each) {
            return each != &field && stage.NodeUnder(each->BoundsIn(&stage).center()) != each;
        });
    }
    const auto here = std::ranges::find(fields, &field);
    if (here == fields.end() || fields.size() < 2) return;
    // Going back adds one less than the count, so the sum can't fall below zero: of 3 fields, back
    // from 0 is (0 + 2) % 3 = 2.
    const size_t next = size_t(here - fields.begin()) + (forward ? 1 : fields.size() - 1);
    const Ref<TextField> other = fields[next % fields.size()];
    stage.SetFocus(other);
    // A field of one line is selected whole, so that typing replaces it; in one of several lines
    // the caret goes to the end.
    other->Select(other->Multiline() ? other->Length() : 0, other->Length());
}

// Where its words begin: stars are one, and tell nothing of what they hide.
QString WordsOf(const TextField& field) { return field.Masked() ? QString(field.Length(), u'a') : field.Text(); }
} // namespace

struct TextField::Rare {
    std::optional<TextFormat> Default; // when it differs from that of the text which is there
    QColor Background;
    InputRules Rules;
    TextEditor Editor;
    QString Hidden; // the text of a masked field
    // Counted from 0. It may lie too far down after the text has shrunk; ScrollLine limits it when
    // it is read.
    int FirstLine = 0;
    double ScrollX = 0;
    // 0 while no timer runs.
    Clock::Handle Blinking = 0;
    bool Masked = false, WantsKeyboard = true, CaretShown = false;
    bool WordChosen = false; // by the last press
    int Pressed = -1;        // the character under it
    qint64 PressedAt = 0;
};

TextField::TextField() = default;
TextField::~TextField() = default;

// The caret starts at the end, which is what Caret() answers without FRare, so making it changes
// nothing that callers see.
TextField::Rare& TextField::Needed() {
    if (!FRare) {
        FRare = std::make_unique<Rare>();
        FRare->Editor.MoveTo(Length(), false);
    }
    return *FRare;
}

// Text.

QString TextField::Text() const { return Masked() ? FRare->Hidden : FLayout.Text(); }
int TextField::Length() const { return int(FLayout.Text().size()); }

void TextField::SetText(const QString& text) {
    // A waiting default takes effect now, and then even the same text must be laid out again.
    if (FRare && FRare->Default) FLayout.SetFormat(*std::exchange(FRare->Default, {}));
    else if (FLayout.Runs().IsEmpty() && text == Text()) return;
    if (FRare && text != Text()) FRare->FirstLine = 0; // another text is read from its beginning
    SetContent(text, {});
}

void TextField::SetMarkedUpText(const QString& text) {
    if (FRare && FRare->Default) FLayout.SetFormat(*std::exchange(FRare->Default, {}));
    const Markup::Parsed parsed = Markup::Parse(text);
    if (FRare && parsed.Text != Text()) FRare->FirstLine = 0;
    SetContent(parsed.Text, parsed.Runs);
}

void TextField::AppendText(const QString& text) { ReplaceText(Length(), Length(), text); }

// An end before the beginning is raised to it, which makes the call an insertion. Replaced text
// hands on the format of its first character; inserted text takes the waiting default, if there is
// one.
void TextField::ReplaceText(int begin, int end, const QString& text) {
    begin = std::clamp(begin, 0, Length());
    end = std::clamp(end, begin, Length());
    TextFormat format;
    if (end > begin) format = FLayout.Runs().At(begin);
    else if (FRare && FRare->Default) format = *FRare->Default;
    Replace(begin, end, text, format);
}

void TextField::Replace(int begin, int end, const QString& text, const TextFormat& format) {
    TextRuns runs = FLayout.Runs();
    // Leaves the new text without a format and moves the runs behind it; Apply then fills just
    // that gap. Applied first, the format would land on old places.
    runs.Replace(begin, end, int(text.size()));
    runs.Apply(format, begin, begin + int(text.size()));
    SetContent(Text().replace(begin, end - begin, text), runs);
}

void TextField::SetContent(const QString& text, const TextRuns& runs) {
    // Must come before the layout is set, while Length() and Text() still tell of the old text. It
    // empties the undo list, but not when only formats change.
    if (FRare && text != Text()) FRare->Editor.TextReplaced(Length(), int(text.size()));
    if (Masked()) FRare->Hidden = text;
    FLayout.Set(Masked() ? QString(text.size(), u'*') : text, runs);
    LayoutChanged();
    if (FRare) ShowCaret();
}

// Formats.

const TextFormat& TextField::DefaultFormat() const {
    return FRare && FRare->Default ? *FRare->Default : FLayout.Format();
}

void TextField::SetDefaultFormat(const TextFormat& format) {
    const TextFormat all = format.Over(DefaultFormat());
    if (all == DefaultFormat()) return;
    // Text that is there keeps its look: the new default waits in FRare until text is set. An
    // empty field takes it at once.
    if (Length() > 0) {
        Needed().Default = all;
    } else {
        FLayout.SetFormat(all);
        LayoutChanged();
    }
}

TextFormat TextField::Format(int begin, int) const {
    return FLayout.Runs().At(std::max(begin, 0)).Over(FLayout.Format());
}

void TextField::SetFormat(const TextFormat& format, int begin, int end) {
    if (Length() == 0) return SetDefaultFormat(format);
    TextRuns runs = FLayout.Runs();
    runs.Apply(format, std::max(begin, 0), end < 0 ? Length() : std::min(end, Length()));
    if (runs != FLayout.Runs()) SetContent(Text(), runs);
}

QColor TextField::Color() const { return DefaultFormat().Color.value_or(QColor(Qt::black)); }

// Colours three places: the waiting default, which would else bring the old colour back with the
// next text, the layout's own format, and the runs, whose colours win over it. For the layout's
// format a repaint is enough, as a colour moves no characters.
void TextField::SetColor(QColor color) {
    const TextFormat colored{.Color = color};
    if (FRare && FRare->Default) FRare->Default->Color = color;
    if (FLayout.Format().Color != color) {
        FLayout.SetFormat(colored.Over(FLayout.Format()));
        ContentChanged();
    }
    if (!FLayout.Runs().IsEmpty()) SetFormat(colored);
}

// Layout.

TextField::AutoSizes TextField::AutoSize() const { return FAutoSize; }
bool TextField::WordWrap() const { return FWordWrap; }
bool TextField::Multiline() const { return FMultiline; }
void TextField::SetMultiline(bool multiline) { FMultiline = multiline; }

void TextField::SetAutoSize(AutoSizes size) {
    if (std::exchange(FAutoSize, size) != size) LayoutChanged();
}

void TextField::SetWordWrap(bool wrap) {
    if (std::exchange(FWordWrap, wrap) != wrap) LayoutChanged();
}

// A frame that fits without wrapping takes both sizes from the text, whatever SetWidth has set;
// with wrapping it keeps its width and only the height follows.
void TextField::LayoutChanged() {
    const bool fits = FAutoSize != Fixed, widens = fits && !FWordWrap;
    FLayout.SetWidth(widens ? 0 : std::max(FWidth - 2 * Gutter, 1.0), FWordWrap);
    if (fits) FHeight = std::ceil(FLayout.Height()) + 2 * Gutter;
    if (widens) {
        const double before = std::exchange(FWidth, std::ceil(FLayout.Width()) + 2 * Gutter);
        // X counts in the parent's units, hence the scale. Growing from 55 to 65 at scale 1 moves
        // X left by 5 from the centre and by 10 from the right, so that the centre or the right
        // edge stays where it was.
        const double grown = (FWidth - before) * ScaleX();
        if (grown == 0) return ContentChanged();
        if (FAutoSize == FromCentre) SetX(X() - grown / 2);
        if (FAutoSize == FromRight) SetX(X() - grown);
    }
    ContentChanged();
}

double TextField::TextWidth() const { return FLayout.Width(); }
double TextField::TextHeight() const { return FLayout.Height(); }
int TextField::LineCount() const { return int(FLayout.Lines().size()); }
int TextField::LineOffset(int line) const { return FLayout.Lines().value(line).Begin; }
int TextField::LineLength(int line) const { return FLayout.Lines().value(line).Length; }
QString TextField::LineText(int line) const { return Text().mid(LineOffset(line), LineLength(line)); }

QRectF TextField::CharacterBounds(int index) const { return FLayout.CharacterBounds(index).translated(Origin()); }
int TextField::CharacterAt(QPointF own) const { return FLayout.CharacterAt(own - Origin()); }

bool TextField::HasLinkAt(QPointF own) const { return !FLayout.LinkAt(own - Origin()).isNull(); }

int TextField::ScrollLine() const { return FRare ? std::min(FRare->FirstLine + 1, MaxScrollLine()) : 1; }

// Finds the first line from which the rest fits. Ten lines of 12 in a frame of 64 hide 120 + 4 -
// 64 = 60; the line at Y 60 has index 5, so the answer is 6.
int TextField::MaxScrollLine() const {
    const auto& lines = FLayout.Lines();
    const double hidden = FLayout.Height() + 2 * Gutter - FHeight;
    int first = 0;
    while (first + 1 < lines.size() && lines[first].Y < hidden) ++first;
    return first + 1;
}

void TextField::SetScrollLine(int line) {
    line = std::clamp(line, 1, MaxScrollLine());
    // Checked before Needed(), so that a field that stays where it is takes no room and raises no
    // event.
    if (line == ScrollLine()) return;
    Needed().FirstLine = line - 1;
    ContentChanged();
    Raise(TextInput::Scroll);
}

double TextField::Width() const { return DisplayNode::Width(); }
double TextField::Height() const { return DisplayNode::Height(); }

// The width comes in the parent's units and is kept in the field's own: 200 at scale 2 gives 100.
// At scale 0 there is no such width, and the call is dropped.
void TextField::SetWidth(double width) {
    if (!std::isfinite(width) || ScaleX() == 0) return;
    FWidth = std::max(width / std::abs(ScaleX()), 0.0);
    LayoutChanged();
}

void TextField::SetHeight(double height) {
    if (!std::isfinite(height) || ScaleY() == 0) return;
    FHeight = std::max(height / std::abs(ScaleY()), 0.0);
    LayoutChanged();
}

// Looks.

bool TextField::HasBackground() const { return FRare && FRare->Background.isValid(); }

void TextField::SetBackground(QColor color) {
    if (!FRare && !color.isValid()) return;
    Needed().Background = color;
    ContentChanged();
}

void TextField::SetEffects(const TextEffects& effects) {
    if (effects == FLayout.Effects()) return;
    FLayout.SetEffects(effects);
    LayoutChanged();
}

QRectF TextField::ContentBounds() const { return {0, 0, FWidth, FHeight}; }

// Scrolling moves the text, not the frame: up by the Y of the first line shown, left by ScrollX.
// The layout must have at least one line, even for an empty text.
QPointF TextField::Origin() const {
    if (!FRare) return {Gutter, Gutter};
    return {Gutter - FRare->ScrollX, Gutter - FLayout.Lines()[ScrollLine() - 1].Y};
}

// A line that is a little too high for its frame shows all the same.
QRectF TextField::Frame() const {
    return {0, 0, FWidth, std::max(FHeight, FLayout.Lines().first().Height + 2 * Gutter)};
}

QRectF TextField::PaintedBounds() const {
    const double margin = FLayout.Margin();
    return Frame().adjusted(-margin, -margin, margin, margin);
}

void TextField::PaintContent(QPainter& painter) const {
    painter.save();
    if (HasBackground()) painter.fillRect(ContentBounds(), FRare->Background);
    const QPointF origin = Origin();
    const QRectF text(origin, QSizeF(FLayout.Width(), FLayout.Height()));
    const QRectF frame = Frame();
    const double margin = FLayout.Margin();
    // Clips only when the text leaves the frame, and then to the same area that PaintedBounds
    // reports.
    if (!frame.contains(text)) painter.setClipRect(frame.adjusted(-margin, -margin, margin, margin), Qt::IntersectClip);
    painter.translate(origin);
    // True also means that FRare is there, which the lines below use unchecked. The selection is
    // painted beneath the text and the caret above it.
    const bool focus = HasFocus();
    if (focus && FRare->Editor.HasSelection())
        for (const QRectF& part : FLayout.Bounds(FRare->Editor.Begin(), FRare->Editor.End()))
            painter.fillRect(part, SelectionColor);
    FLayout.Paint(painter);
    if (focus && FEditable && FRare->CaretShown) {
        const QRectF caret = FLayout.CharacterBounds(FRare->Editor.Caret());
        painter.fillRect(QRectF(std::floor(caret.left()), caret.top(), 1, caret.height()), Color());
    }
    painter.restore();
}

// Input.

bool TextField::Selectable() const { return FSelectable || FEditable; }
bool TextField::Editable() const { return FEditable; }
bool TextField::Masked() const { return FRare && FRare->Masked; }
int TextField::MaxLength() const { return FRare ? FRare->Rules.MaxLength : 0; }
QString TextField::AllowedCharacters() const { return FRare ? FRare->Rules.Allowed : QString(); }
bool TextField::WantsSoftKeyboard() const { return !FRare || FRare->WantsKeyboard; }

// Modules set all of these on every field: what says nothing new must take no room.
void TextField::SetMaxLength(int length) {
    if (length != MaxLength()) Needed().Rules.MaxLength = length;
}

void TextField::SetAllowedCharacters(const QString& rule) {
    if (rule != AllowedCharacters()) Needed().Rules.Allowed = rule;
}

void TextField::SetWantsSoftKeyboard(bool wants) {
    if (wants != WantsSoftKeyboard()) Needed().WantsKeyboard = wants;
}

void TextField::SetSelectable(bool selectable) {
    FSelectable = selectable;
    UpdateFocus();
}

void TextField::SetEditable(bool editable) {
    FEditable = editable;
    UpdateFocus();
}

void TextField::UpdateFocus() {
    SetTakesFocus(Selectable());
    if (!Selectable()) return;
    // Comes before the handlers are set, as they use FRare unchecked.
    Needed();
    On<&TextField::FocusOnIn>(Focus::In, this, {.Priority = std::numeric_limits<int>::max()});
    On<&TextField::FocusOnOut>(Focus::Out, this, {.Priority = std::numeric_limits<int>::max()});
}

void TextField::SetMasked(bool masked) {
    if (masked == Masked()) return;
    // Read before the flag changes, since Text() goes by it. Afterwards Text() gives the emptied
    // Hidden or the stars, so SetContent sees another text and empties the undo list; the caret
    // stays, as the length is the same.
    const QString text = Text();
    Needed().Masked = masked;
    FRare->Hidden.clear();
    SetContent(text, FLayout.Runs());
}

int TextField::Caret() const { return FRare ? FRare->Editor.Caret() : Length(); }
int TextField::SelectionBegin() const { return FRare ? FRare->Editor.Begin() : Length(); }
int TextField::SelectionEnd() const { return FRare ? FRare->Editor.End() : Length(); }

void TextField::Select(int begin, int end) {
    // The editor takes places as they come, so the limits are kept here.
    Needed().Editor.Select(std::clamp(begin, 0, Length()), std::clamp(end, 0, Length()));
    CaretMoved();
}

// Limits nothing: the place must already lie in the text.
void TextField::MoveCaret(int caret, bool extend) {
    Needed().Editor.MoveTo(caret, extend);
    CaretMoved();
}

// A line that is too long follows the caret while it is edited, else it shows from its beginning.
void TextField::ShowCaret() {
    // One unit less, for the width of the caret itself.
    const double room = FWidth - 2 * Gutter - 1;
    if (FWordWrap || !FEditable || !HasFocus() || FLayout.Width() <= room) {
        FRare->ScrollX = 0;
        return;
    }
    const double caret = FLayout.CharacterBounds(Caret()).left();
    // Scrolls no further than needed. With room for 95, a caret at 200 moves the scroll from 0 to
    // 105; when the caret then goes to 50, the scroll goes back to 50.
    FRare->ScrollX = std::clamp(FRare->ScrollX, std::max(caret - room, 0.0), caret);
}

void TextField::CaretMoved() {
    // The caret shows at once after a move, wherever the blinking was.
    FRare->CaretShown = true;
    ShowCaret();

    const auto& lines = FLayout.Lines();
    const int line = FLayout.LineOf(Caret());
    int first = std::min(ScrollLine() - 1, line);
    while (first < line && lines[line].Y + lines[line].Height - lines[first].Y > FHeight - 2 * Gutter) ++first;
    // Needed on its own, because SetScrollLine does not repaint when the line stays the same.
    ContentChanged();
    SetScrollLine(first + 1);
}

void TextField::Insert(const QString& typed) {
    if (!FEditable) return;
    const Ref<TextField> self = this;
    // False ends the insertion. Rules and text are read only afterwards, as a handler may have
    // changed them.
    if (!Raise(TextInput::Typing, typed)) return;
    InputRules rules = FRare->Rules;
    rules.Multiline = FMultiline;
    Edit(FRare->Editor.Insert(Text(), typed, rules, Masked()));
}

void TextField::Edit(const TextEdit& edit) {
    if (edit.IsNothing()) return;
    const Ref<TextField> self = this;
    // Replace ends in SetContent, where the editor loses its undo list and has its caret moved as
    // for a foreign text. The copy, taken when the editor has already recorded this edit, brings
    // both back; the scroll is kept for the same reason.
    const TextEditor editor = FRare->Editor;
    const double scrolled = FRare->ScrollX;
    // Typed text goes on in the format of the character before it. At the very beginning there is
    // none, so it takes that of the character behind what is replaced.
    Replace(edit.Begin, edit.End, edit.Put, FLayout.Runs().At(edit.Begin > 0 ? edit.Begin - 1 : edit.End));
    FRare->Editor = editor;
    FRare->ScrollX = scrolled;
    CaretMoved();
    Raise(TextInput::Change);
}

// The place above or below the caret, so many lines away.
int TextField::CaretBeside(int lines) const {
    const int line = FLayout.LineOf(Caret()) + lines;
    if (line < 0) return 0;
    if (line >= LineCount()) return Length();
    // Keeps the caret's horizontal place; one unit below the line's top is surely inside that
    // line.
    return FLayout.CaretAt({FLayout.CharacterBounds(Caret()).left(), FLayout.Lines()[line].Y + 1});
}

void TextField::KeyPressed(KeyEvent& event) {
    if (!Selectable()) return;
    TextEditor& editor = Needed().Editor;
    const QString text = Text();
    const auto& line = FLayout.Lines()[FLayout.LineOf(Caret())];
    // On Windows AltGr reports Ctrl and Alt together, and characters typed with it must not act as
    // shortcuts.
    const bool ctrl = event.Ctrl && !event.Alt;
    const auto by = ctrl ? TextEditor::Word : TextEditor::Character;
    const auto step = [&](bool forward, bool extend) {
        editor.Step(ctrl ? WordsOf(*this) : text, by, forward, extend);
    };
    switch (event.KeyCode) {
    case KeyLeft:
    case KeyRight:
        step(event.KeyCode == KeyRight, event.Shift);
        return CaretMoved();
    case KeyHome:
        return MoveCaret(ctrl ? 0 : line.Begin, event.Shift);
    case KeyEnd:
        return MoveCaret(ctrl ? Length() : FLayout.CaretAt({FarRight, line.Y + 1}), event.Shift);
    case KeyBackspace:
    case KeyDelete:
        if (!FEditable) return;
        // Selects what is to go: a character, or with Ctrl up to the next word start. At the edge
        // of the text the selection stays empty, and Edit gets nothing to do.
        if (!editor.HasSelection()) step(event.KeyCode == KeyDelete, true);
        return Edit(editor.Erase(text));
    case KeyInsert:
        if (event.Shift) Insert(TextEditor::Clipboard());
        return;
    }
    if (ctrl) {
        if (event.KeyCode == KeyA) Select(0, Length());
        // Copying comes before erasing, which drops the selection. Masked text is neither copied
        // nor cut.
        if ((event.KeyCode == KeyC || event.KeyCode == KeyX) && !Masked()) editor.Copy(text);
        if (event.KeyCode == KeyX && !Masked() && FEditable && editor.HasSelection()) Edit(editor.Erase(text));
        if (event.KeyCode == KeyV) Insert(TextEditor::Clipboard());
        if (event.KeyCode == KeyZ && FEditable) Edit(event.Shift ? editor.Redo(text) : editor.Undo(text));
        if (event.KeyCode == KeyY && FEditable) Edit(editor.Redo(text));
        // Other keys with Ctrl end here too, so Ctrl+Enter breaks no line and Ctrl+Tab leaves the
        // focus.
        return;
    }
    switch (event.KeyCode) {
    case KeyUp:
        return MoveCaret(CaretBeside(-1), event.Shift);
    case KeyDown:
        return MoveCaret(CaretBeside(1), event.Shift);
    case KeyEnter:
    case KeypadEnter:
        if (FMultiline) Insert(u"\n"_s);
        return;
    case KeyTab:
        return FocusOnNext(*this, !event.Shift);
    }
}

// The second press of a double click takes the whole word, and a hand that isn't steady leaves it so.
void TextField::PointerPressed(QPointF own, bool extend) {
    if (!Selectable()) return;
    int index = CharacterAt(own);
    if (index < 0 && FEditable && !FMultiline) index = Length() - 1; // beside a line lies its last word
    const int before = std::exchange(Needed().Pressed, index);
    // Two presses on one character at 1000 and 1399 are 399 apart and take the word; at 1400 they
    // would be two single ones.
    const qint64 passed = Clock::Now() - std::exchange(FRare->PressedAt, Clock::Now());
    FRare->WordChosen = !extend && index >= 0 && index == before && passed < DoubleClick;
    if (!FRare->WordChosen) return MoveCaret(FLayout.CaretAt(own - Origin()), extend);
    FRare->Editor.SelectWord(WordsOf(*this), index);
    CaretMoved();
}

void TextField::PointerMoved(QPointF own) {
    // The anchor stays where the press put it, and the caret follows the pointer.
    if (Selectable() && !Needed().WordChosen) MoveCaret(FLayout.CaretAt(own - Origin()), true);
}

void TextField::PointerClicked(QPointF own) {
    const QString link = FLayout.LinkAt(own - Origin());
    if (!link.isNull()) Raise(TextInput::Link, link);
}

// Focus.

bool TextField::HasFocus() const {
    const Stage* stage = Selectable() ? GetStage() : nullptr;
    return stage && stage->Focus() == this;
}

void TextField::FocusOnIn() {
    if (!Selectable()) return;
    CaretMoved();
    // The check keeps a repeated focus event from starting a second timer, whose handle would
    // overwrite the first.
    if (FEditable && !FRare->Blinking) FRare->Blinking = Clock::Every<&TextField::Blink>(BlinkMilliseconds, this);
    // Who touches a field wants to type; a screen that only prepares it does not ask for the keyboard.
    if (FEditable && FRare->WantsKeyboard && GetStage()->PointerIsDown()) Raise(TextInput::KeyboardWanted);
}

void TextField::FocusOnOut() {
    // The handle goes back to 0, so that the next FocusOnIn starts a timer again.
    Clock::Cancel(std::exchange(FRare->Blinking, 0));
    ShowCaret();
    ContentChanged();
}

void TextField::Blink() {
    // If the focus has gone without FocusOnOut, the timer ends itself here.
    if (!HasFocus()) return FocusOnOut();
    FRare->CaretShown = !FRare->CaretShown;
    ContentChanged();
}
