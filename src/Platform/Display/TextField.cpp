#include "Platform/Display/TextField.h"

#include <QFontMetricsF>
#include <QPainter>

// Plain text in one format: the rest of the field follows.
struct TextField::Rare {
    TextFormat Format;
    QSizeF Size{100, 20};
    AutoSizes Auto = Fixed;
    bool Wrap = false, Multiline = false, Selectable = true, Editable = false, Masked = false, WantsKeyboard = true;
    int MaxLength = 0;
    QString Allowed;
    QFont Font() const {
        QFont font(u"DejaVu Sans"_s);
        font.setPixelSize(int(Format.Size.value_or(12)));
        font.setBold(Format.Bold.value_or(false));
        return font;
    }
};

TextField::TextField() : FRare(std::make_unique<Rare>()) {}
TextField::~TextField() = default;
QString TextField::Text() const { return FText; }
void TextField::SetText(const QString& text) {
    if (FText == text) return;
    FText = text;
    ContentChanged();
}
QString TextField::MarkedUpText() const { return FText; }
void TextField::SetMarkedUpText(const QString& text) { SetText(text); }
void TextField::AppendText(const QString& text) { SetText(FText + text); }
void TextField::ReplaceText(int begin, int end, const QString& text) {
    SetText(FText.left(begin) + text + FText.mid(end));
}
int TextField::Length() const { return int(FText.size()); }
const TextFormat& TextField::DefaultFormat() const { return FRare->Format; }
void TextField::SetDefaultFormat(const TextFormat& format) { FRare->Format = format; }
TextFormat TextField::Format(int, int) const { return FRare->Format; }
void TextField::SetFormat(const TextFormat& format, int, int) { FRare->Format = format; }
QColor TextField::Color() const { return FRare->Format.Color.value_or(Qt::black); }
void TextField::SetColor(QColor color) { FRare->Format.Color = color; }
TextField::AutoSizes TextField::AutoSize() const { return FRare->Auto; }
void TextField::SetAutoSize(AutoSizes size) { FRare->Auto = size; }
bool TextField::WordWrap() const { return FRare->Wrap; }
void TextField::SetWordWrap(bool wrap) { FRare->Wrap = wrap; }
bool TextField::Multiline() const { return FRare->Multiline; }
void TextField::SetMultiline(bool multiline) { FRare->Multiline = multiline; }
double TextField::TextWidth() const { return QFontMetricsF(FRare->Font()).horizontalAdvance(FText); }
double TextField::TextHeight() const { return QFontMetricsF(FRare->Font()).height() * LineCount(); }
int TextField::LineCount() const { return int(FText.count(u'\n')) + 1; }
int TextField::LineOffset(int line) const {
    qsizetype offset = 0;
    while (line-- > 0) offset = FText.indexOf(u'\n', offset) + 1;
    return int(offset);
}
int TextField::LineLength(int line) const { return int(LineText(line).size()); }
QString TextField::LineText(int line) const { return FText.split(u'\n').value(line); }
QRectF TextField::CharacterBounds(int) const { return {}; }
int TextField::CharacterAt(QPointF) const { return -1; }
int TextField::ScrollLine() const { return 1; }
void TextField::SetScrollLine(int) {}
int TextField::MaxScrollLine() const { return 1; }
bool TextField::HasBackground() const { return false; }
void TextField::SetBackground(QColor) {}
void TextField::SetBorder(QColor) {}
void TextField::SetEffects(const TextEffects&) {}
bool TextField::Selectable() const { return FRare->Selectable; }
void TextField::SetSelectable(bool selectable) { FRare->Selectable = selectable; }
bool TextField::Editable() const { return FRare->Editable; }
void TextField::SetEditable(bool editable) { FRare->Editable = editable; }
bool TextField::Masked() const { return FRare->Masked; }
void TextField::SetMasked(bool masked) { FRare->Masked = masked; }
int TextField::MaxLength() const { return FRare->MaxLength; }
void TextField::SetMaxLength(int length) { FRare->MaxLength = length; }
QString TextField::AllowedCharacters() const { return FRare->Allowed; }
void TextField::SetAllowedCharacters(const QString& rule) { FRare->Allowed = rule; }
int TextField::Caret() const { return Length(); }
int TextField::SelectionBegin() const { return Length(); }
int TextField::SelectionEnd() const { return Length(); }
void TextField::Select(int, int) {}
void TextField::Insert(const QString& typed) { SetText(FText + typed); }
bool TextField::WantsSoftKeyboard() const { return FRare->WantsKeyboard; }
void TextField::SetWantsSoftKeyboard(bool wants) { FRare->WantsKeyboard = wants; }
double TextField::Width() const { return FRare->Size.width(); }
double TextField::Height() const { return FRare->Size.height(); }
void TextField::SetWidth(double width) { FRare->Size.setWidth(width); }
void TextField::SetHeight(double height) { FRare->Size.setHeight(height); }
QRectF TextField::ContentBounds() const { return {{}, FRare->Size}; }
void TextField::PaintContent(QPainter& painter) const {
    painter.setFont(FRare->Font());
    painter.setPen(Color());
    painter.drawText(ContentBounds(), FText);
}
void TextField::KeyPressed(KeyEvent&) {}
void TextField::PointerPressed(QPointF, bool) {}
void TextField::PointerMoved(QPointF) {}
void TextField::PointerClicked(QPointF) {}
