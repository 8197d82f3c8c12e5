/*
 * Builds a message out of a pattern and a record of values. The public methods read the record
 * from the stream and settle the pattern and the default colour; Fill then cuts the pattern into
 * pieces, and MakeElement turns those that are keys of the record into links or text. The elements
 * come from the pool of SLogicsCore and are added in the order of the pattern.
 */
#include "Processors/Game/Lobby/Shell/Post/TUnstreamizerPost.h"

#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_POST.h"

using namespace CONST_POST;

namespace {
constexpr quint32 COLOR_Default = 0xFFFFFF;

Value ReadData(ByteBuffer& stream) {
    Value data;
    // A packet may end before the record; data then stays a default Value instead of being read
    // from an empty stream.
    if (stream.BytesAvailable() > 0) Wire<Value>::Read(stream, data);
    return data;
}

// Its value is a list: colour and name, then numbers by its kind.
Ref<THyperStringElementTextual> MakeElement(const QString& key, const Value& record, quint32 color) {
    TPoolHyperString& pool = *SLogicsCore->PoolHyperString();
    Ref<THyperStringElementTextual> element;
    QString name = record[1].ToText();
    // The part of the key before the first underscore gives the kind, so "X_1" and "X_2" are both
    // of kind X. Its index in one list picks the entry of the other, so the two must keep the same
    // order.
    const auto kind = std::ranges::find(CLASSNAMECOMBAT_VEC, key.section(u'_', 0, 0)) - CLASSNAMECOMBAT_VEC.begin();
    switch (CLASSNAME_VEC[kind]) {
    case THeroNameQualityUnderline: {
        const auto hero = pool.AcquireElementLinkHero();
        hero->SetIDTemplate(record[2].ToUInt());
        element = hero;
        break;
    }
    case TItemUnderline: {
        const auto item = pool.AcquireElementLinkItem();
        item->SetIDTemplate(record[2].ToUInt());
        name = u'[' + name + u']';
        element = item;
        break;
    }
    case TPlayerQualityUnderline: {
        const auto player = pool.AcquireElementLinkCharacter();
        player->SetIdentifier0(record[2].ToUInt());
        player->SetIdentifier1(record[3].ToUInt());
        element = player;
        break;
    }
    case TEvent: {
        const auto event = pool.AcquireElementLinkEvent();
        event->SetEventID(record[2].ToUInt());
        event->SetTag(record[3].ToUInt());
        element = event;
        break;
    }
    case TReward:
        // A reward shows its amount behind the name, "Gold" with 5 as "Gold*5", and is otherwise
        // ordinary text.
        name += u'*' + record[2].ToText();
        [[fallthrough]];
    default:
        element = pool.AcquireElementText();
    }
    element->SetText(name);
    const quint32 own = record[0].ToUInt();
    // An own colour of 0 means none, so black can't be asked for this way. The colours carry no
    // alpha; the upper byte makes them opaque, 0xFFFFFF becoming 0xFFFFFFFF.
    element->ColorOverride(0xFF000000 | (own ? own : color));
    return element;
}
} // namespace

void TUnstreamizerPost::Unstreamize(ByteBuffer& stream, THyperString& message, const TPost* post) const {
    const Value data = ReadData(stream);
    // Without a row the body is the pattern, and the empty record leaves Fill nothing to replace.
    if (post) Fill(message, data, post->TemplateTaskFront, post->TextColor);
    else Fill(message, {}, data.ToText(), COLOR_Default);
}

void TUnstreamizerPost::UnstreamizeOnlyOnMarQueen(ByteBuffer& stream, THyperString& message,
                                                  const QString& text) const {
    Fill(message, ReadData(stream), text, COLOR_Default);
}

void TUnstreamizerPost::Fill(THyperString& message, const Value& data, const QString& pattern, quint32 color) const {
    // "Hi $X_1$!" gives "Hi ", "X_1" and "!". Whether a piece is a key is settled by the record
    // alone, so a key that it lacks is added as text. Skipping empty parts lets two keys stand
    // side by side.
    for (const QString& piece : pattern.split(u'$', Qt::SkipEmptyParts)) {
        if (data.Has(piece)) {
            message.Add(MakeElement(piece, data[piece], color));
            continue;
        }
        const auto text = SLogicsCore->PoolHyperString()->AcquireElementText();
        text->SetText(piece);
        text->ColorOverride(0xFF000000 | color);
        message.Add(text);
    }
}
