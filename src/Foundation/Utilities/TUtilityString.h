#pragma once

#include "Platform/ByteBuffer.h"
#include "Platform/Value.h"

// Texts, and how they travel.
class TUtilityString {
public:
    TUtilityString() = delete;

    // The pattern with each %0, %1, %10 replaced by the argument of that number; one that is absent or none is "null".
    template <class... Args> static QString Format(const QString& pattern, const Args&... args) {
        return FormatWith(pattern, Value::Items{Value(args)...});
    }
    static QString FormatWith(const QString& pattern, const Value::Items& args);

    // The system text of that number; empty when there is none.
    static QString GetText(quint32 id);
    template <class... Args> static QString Format(quint32 text, const Args&... args) {
        return Format(GetText(text), args...);
    }

    // UTF-8 with its byte count before it, as in packets and tables.
    static QString FetchUTF(ByteBuffer& from);
    static void FlushUTF(ByteBuffer& to, const QString& text);
    // 16-bit units with their count before them. What Flush writes has a u32 count, and Fetch doesn't read it back.
    static QString Fetch(ByteBuffer& from);
    static void Flush(ByteBuffer& to, const QString& text);
    // The same at a fixed width in units: filled up with zeros, cut when written, read whole when longer.
    static QString FetchFixed(ByteBuffer& from, qint32 width);
    static void FlushFixed(ByteBuffer& to, const QString& text, qint32 width);

    static bool Empty(const QString& text) { return text.isEmpty(); }
    static bool StringsAreEquals(const QString& a, const QString& b, bool caseSensitive = false);
    // Blanks are all characters up to the space, control characters too.
    static QString Trim(const QString& text) { return LTrim(RTrim(text)); }
    static QString LTrim(const QString& text);
    static QString RTrim(const QString& text);
    static QString Replace(const QString& text, const QString& search, const QString& replacement);
    static QString Remove(const QString& text, const QString& search) { return Replace(text, search, {}); }
    static QString HtmlTextConvertText(const QString& markup); // what stands outside tags
    // Does every character of the longer text occur in the shorter?
    static bool CompareArray(const QString& a, const QString& b);
};
