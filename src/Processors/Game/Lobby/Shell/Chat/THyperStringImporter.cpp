/*
 * Makes one chat line of a message: the body is read first, then the channel's label and the
 * sender are inserted before it. The three Import methods differ in whether the body is filtered
 * as a player's and in what joins the sender to it. Names and colours come from arrays indexed by
 * channel, so a channel has to be below CAPACITY_Channels and be set up beforehand.
 */
#include "Processors/Game/Lobby/Shell/Chat/THyperStringImporter.h"

#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_CHAT.h"

namespace {
constexpr quint32 COLOR_Sender = 0xFFFFE08A;

// On one line, and no longer than an honest client lets it be.
QString Trimmed(QString text, qint32 most) {
    text.truncate(most);
    for (QChar& each : text)
        if (each.category() == QChar::Other_Control || each.category() == QChar::Separator_Line ||
            each.category() == QChar::Separator_Paragraph)
            each = u' ';
    return text;
}

// Of players only what the editor makes is taken: text, expressions and items. Colours, and links that lead to players
// or out of the game, are the system's.
void KeepWhatPlayersWrite(THyperString& message) {
    // A budget of characters for the whole message: a text or an item costs its length, an
    // expression 1. With 5 left, "hello!" is cut to "hello", and what follows is deleted.
    qint32 room = STRING_CHAT::SIZE_MAX_ChatViewChars;
    for (qint32 i = 0; i < message.Count();) {
        THyperStringElement* element = message.GetElementByIndex(i);
        auto* textual = dynamic_cast<THyperStringElementTextual*>(element);
        const bool item = dynamic_cast<THyperStringElementLinkItem*>(element);
        // An exact comparison of types, since a cast would also let through classes derived from
        // plain text.
        const bool text = textual && typeid(*element) == typeid(THyperStringElementText);
        if (room <= 0 || !(item || text || dynamic_cast<THyperStringElementIcon*>(element))) {
            // The next element moves up to this index, so i stays.
            message.Delete(i);
            continue;
        }
        if (textual) textual->SetText(Trimmed(textual->Text(), room));
        if (text) textual->SetColorOverridden(false);
        room -= textual ? qint32(textual->Text().size()) : 1;
        ++i;
    }
}
} // namespace

// Plain text is white, also on a banner; web links have a colour of their own. An item that somebody shows has the name
// that the tables give it, not one of his own.
void THyperStringImporter::ReadBody(ByteBuffer* stream, THyperString& message, bool ofPlayer) {
    if (!stream) return;
    // The reader is kept between calls. Were the limit not set both ways, a system message would
    // be read under the one that a player's left behind.
    FUnstreamizer.MaxElements = ofPlayer ? STRING_CHAT::SIZE_MAX_ChatViewChars : std::numeric_limits<qint32>::max();
    FUnstreamizer.Unstreamize(*stream, message);
    if (ofPlayer) KeepWhatPlayersWrite(message);
    for (qint32 i = 0; i < message.Count(); ++i) {
        THyperStringElement* element = message.GetElementByIndex(i);
        auto* text = dynamic_cast<THyperStringElementTextual*>(element);
        if (text && !text->ColorOverridden() && !dynamic_cast<THyperStringElementLinkURL*>(element))
            text->ColorOverride(CONST_CHAT::FONT_DefaultColor);
        auto* link = dynamic_cast<THyperStringElementLinkItem*>(element);
        if (!link) continue;
        const auto article = FindRow<TArticle>(link->IDTemplate());
        link->SetText(u'[' + (article ? article->Name : link->Text()) + u']');
    }
}

// Moves the index past what it inserts, so that successive pieces stand in the order of the calls,
// ahead of the body.
void THyperStringImporter::AddText(THyperString& message, qint32& index, const QString& text, quint32 channel) {
    const auto element = SLogicsCore->PoolHyperString()->AcquireElementText();
    element->SetText(text);
    element->ColorOverride(FColors[channel]);
    message.Insert(index++, element);
}

qint32 THyperStringImporter::AddLabel(THyperString& message, quint32 channel) {
    qint32 index = 0;
    AddText(message, index, u'[' + FNames[channel] + u"] "_s, channel);
    return index;
}

void THyperStringImporter::AddSender(THyperString& message, qint32& index, const TSender& sender) {
    if (sender.Name.isEmpty()) return;
    const auto link = SLogicsCore->PoolHyperString()->AcquireElementLinkCharacter();
    link->SetText(Trimmed(sender.Name, STRING_CHAT::SIZE_MAX_SenderChars));
    link->ColorOverride(COLOR_Sender);
    link->SetIdentifier0(sender.Identifier0);
    link->SetIdentifier1(sender.Identifier1);
    message.Insert(index++, link);
}

void THyperStringImporter::ImportAsUniversalChannel(ByteBuffer* stream, THyperString& message, quint32 channel,
                                                    const TSender& sender) {
    // The body has to come first: the filter and the default colour go over the whole message, and
    // would delete the sender's link if it were there already.
    ReadBody(stream, message, true);
    qint32 index = AddLabel(message, channel);
    AddSender(message, index, sender);
    if (!sender.Name.isEmpty()) AddText(message, index, u": "_s, channel);
}

void THyperStringImporter::ImportAsWhisperChannel(ByteBuffer* stream, THyperString& message, quint32 channel,
                                                  const TSender& sender, qint32 whisperMode) {
    ReadBody(stream, message, true);
    // An echo is the player's own whisper coming back, so the name is that of the one it went to,
    // and other words stand around it.
    const bool sent = whisperMode == CONST_CHAT::WHISPER_Echoplex;
    qint32 index = AddLabel(message, channel);
    if (sender.Name.isEmpty()) return;
    if (sent) AddText(message, index, STRING_CHAT::FORMAT_WhisperSent, channel);
    AddSender(message, index, sender);
    AddText(message, index, sent ? u": "_s : QString(STRING_CHAT::FORMAT_WhisperReceived), channel);
}

void THyperStringImporter::ImportAsSystemChannel(ByteBuffer* stream, THyperString& message, quint32 channel) {
    // Not filtered, so colours and links of every kind survive.
    ReadBody(stream, message, false);
    AddLabel(message, channel);
}
