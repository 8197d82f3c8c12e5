/*
 * Moves a row between stream, XML and named values, all by the column list of its class. The
 * identifier is not in that list, so each path handles it separately.
 */
#include "Logics/DatebaseVO/TDatebaseVO.h"

#include <QXmlStreamReader>

Value TDatebaseVO::ValueByName(QStringView name) const {
    return name == u"Identifier" ? Value(FIdentifier) : FieldByName(*this, name);
}

// Coerce has to come first, or the message for a failed Derive names row 0. Errors from reading
// the columns pass through without this prefix.
void TDatebaseVO::ReadDataByStream(ByteBuffer& from) {
    ReadFields(from, *this);
    try {
        Derive();
    } catch (const Failure& failure) {
        throw Failure(u"%1 %2: %3"_s.arg(ClassName(*this), QString::number(FIdentifier), failure.What()));
    }
}

void TDatebaseVO::WriteDataToStream(ByteBuffer& to) const {
    to.Write<quint32>(quint32(FIdentifier));
    WriteFields(to, *this);
}

void TDatebaseVO::ReadDataByXml(QXmlStreamReader& row) {
    while (row.readNextStartElement()) {
        QString name = row.name().toString();
        const Value text = FromXml(row.readElementText(QXmlStreamReader::IncludeChildElements));
        // The name is tried as spelled, then with a capital: `desc` finds Desc. An element that
        // fits neither is passed over.
        if (name == u"id" || name == u"AgentId") Coerce(text.ToUInt());
        else if (!SetFieldByName(*this, name, text)) SetFieldByName(*this, name.replace(0, 1, name[0].toUpper()), text);
    }
}
