/*
 * Writes each line into a text field with the prefix and colour of its level, and keeps the same
 * text in a cache. Publish appends the entry, finds the line it begins on to colour it, and then
 * cuts the field at the top. Construct has to set the field before Publish or Clear is called.
 */
#include "Logging/TTextFieldPublisher.h"

#include "Logging/TLogger.h"

namespace {
constexpr qsizetype STR_MAX_CHARS = 5'000'000;
constexpr int LINE_MIN_LEN = 15;

struct TLook {
    char16_t Prefix;
    QRgb Color;
};
// Indexed by level, so the rows must stay in the order of TLogger's LEVEL_ values, and a new level
// needs its row here.
constexpr TLook Looks[] = {
    {u'_', qRgb(72, 160, 255)},  // LEVEL_DEBUG
    {u'◇', qRgb(128, 255, 0)},   // LEVEL_LoadStart
    {u'◎', qRgb(255, 0, 0)},     // LEVEL_LoadFailed
    {u'※', qRgb(218, 252, 99)},  // LEVEL_LoadFailureRetry
    {u'※', qRgb(128, 255, 255)}, // LEVEL_LoadTimeOutRetry
    {u'※', qRgb(168, 0, 0)},     // LEVEL_LoadBlockRetry
    {u'◎', qRgb(218, 252, 99)},  // LEVEL_LoadAbort
    {u'◆', qRgb(255, 128, 0)},   // LEVEL_LoadEnd
    {u'●', qRgb(0, 128, 255)},   // LEVEL_UnLoad
    {u'→', qRgb(128, 255, 0)},   // LEVEL_Login
    {u'↑', qRgb(255, 83, 255)},  // LEVEL_PacketTransmit
    {u'↓', qRgb(0, 255, 255)},   // LEVEL_PacketReceive
    {u'-', qRgb(210, 169, 70)},  // LEVEL_INFORMATION
    {u'!', qRgb(255, 153, 52)},  // LEVEL_WARNING
    {u'#', qRgb(255, 19, 19)},   // LEVEL_ERROR
    {u'µ', qRgb(217, 3, 3)},     // LEVEL_FATAL
};
} // namespace

void TTextFieldPublisher::Construct(Ref<TextField> field, quint32 outputType) {
    FField = std::move(field);
    FOutputType = outputType;
}

Ref<TextField> TTextFieldPublisher::GetLoggerField(double width, double height) {
    const auto field = Create<TextField>();
    field->SetDefaultFormat({.Font = u"Arial"_s, .Size = 12, .Color = QColor(200, 200, 200)});
    field->SetWidth(width);
    field->SetHeight(height);
    field->SetWordWrap(true);
    field->SetMultiline(true);
    field->SetTakesPointer(false);
    field->SetCachedAsPicture(true);
    field->SetAlpha(0.6);
    return field;
}

void TTextFieldPublisher::Publish(quint32, quint32 level, const QString& content) {
    const TLook look = level < std::size(Looks) ? Looks[level] : TLook{0, qRgb(0, 0, 0)};
    const QString entry = (look.Prefix ? QString(QChar(look.Prefix)) : QString()) + u": "_s + content + u'\n';
    FContextCached += entry;
    // Emptied as a whole, the entry just added included; the field keeps its text.
    if (FContextCached.size() > STR_MAX_CHARS) FContextCached.clear();

    const int begin = FField->Length();
    FField->AppendText(entry);
    // Word wrap can spread an entry over several lines, so the search goes back from the last one
    // to the line that holds the entry's first character.
    int line = FField->LineCount() - 1;
    while (line > 0 && FField->LineOffset(line) > begin) --line;
    FField->SetFormat({.Color = QColor(look.Color)}, begin, begin + FField->LineLength(line)); // its first line only
    // Comes after the colouring, because cutting at the top shifts the offsets that begin counts
    // by.
    if (FField->LineCount() > LINE_MIN_LEN) FField->ReplaceText(0, FField->LineOffset(1), {});
    if (AutoScrollV) FField->SetScrollLine(FField->MaxScrollLine());
}
