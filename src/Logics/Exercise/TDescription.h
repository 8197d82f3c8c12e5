#pragma once

#include "Platform/Fields.h"

#include <QStringList>

// A text of an event as the server gives it: itself, or only the number of a TActivityDesc, whose text it then becomes.
// One that has no row leaves the text as it was.
class TDescription {
public:
    TDescription& operator=(const QString& text);
    const QString& Text() const { return FText; }
    operator const QString&() const { return FText; }

    static bool IsRealNumber(const QString& text); // nothing but digits and points; also ""
    static QString GetStrByID(const QString& text);
    // Each text so, place by place; one that has no row stays its number. Further places keep what they hold.
    static void Resolve(const QStringList& texts, QStringList& resolved);

private:
    QString FText;
};

template <> struct Wire<TDescription> {
    static void Read(ByteBuffer& from, TDescription& field) {
        QString text;
        Wire<QString>::Read(from, text);
        field = text;
    }
    static void Write(ByteBuffer& to, const TDescription& field) { Wire<QString>::Write(to, field); }
    static Value ToValue(const TDescription& field) { return field.Text(); }
    static void FromValue(const Value& value, TDescription& field) { field = value.ToText(); }
};
