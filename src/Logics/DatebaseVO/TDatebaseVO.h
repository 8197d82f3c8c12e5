#pragma once

#include "Platform/Fields.h"
#include "Platform/Session.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"

#include <optional>

class QXmlStreamReader;

// One row of a configuration table. A row class is its columns and one list of them, in the order of the file; reading,
// writing, XML, text cells and look-up by name follow from that list.
//
//     struct TMusicConfig : TRow<CONST_DATEBASEVO::RESOURCEID_MusicConfig> {
//         quint32 Fighting = 0, Background = 0;
//         void Fields(FieldVisitor& v) override;
//     };
//
//     void TMusicConfig::Fields(FieldVisitor& v) { v("Fighting", Fighting)("Background", Background); }
//
// The classes of one theme share a header and a source, VO/SoundRows.h and .cpp. The source ends with the function that
// says what rows there are:
//
//     void FeatureSoundRows(TFeatures& features) { AddRows<TMusicConfig>(features); }
//
// What the lists and the derived fields need besides stands in Cells.h.
class TDatebaseVO : public Object {
public:
    qint32 Identifier() const { return FIdentifier; }
    void Coerce(quint32 identifier) { FIdentifier = qint32(identifier); }

    virtual void Fields(FieldVisitor& v) = 0;
    // Forms what is derived from the columns, once these are read, and from nothing else: what needs other tables is
    // formed when it is asked for (Lazy). An error says that the row is broken.
    virtual void Derive() {}
    // A column by its name, or "Identifier". A row may know more names, for tables that are searched by them.
    virtual Value ValueByName(QStringView name) const;

    // The identifier stands before the columns; whoever reads a row has taken it already.
    void ReadDataByStream(ByteBuffer& from);
    void WriteDataToStream(ByteBuffer& to) const;
    // For tools: one element for each column, named like it or with a small first letter, and `id`. Derives nothing.
    void ReadDataByXml(QXmlStreamReader& row);

protected:
    // A text as it stands in XML, where some tables have signs spelled otherwise than in their file.
    virtual QString FromXml(const QString& text) const { return text; }
    static QString WithBrackets(QString text) { return text.replace(u"&lt;"_s, u"<"_s).replace(u"&gt;"_s, u">"_s); }

private:
    qint32 FIdentifier = 0;
};

// The base of a row class, which thus knows its table.
template <quint32 TableIdentifier> class TRow : public TDatebaseVO {
public:
    static constexpr quint32 Table = TableIdentifier;
};

// Where rows are found: whoever has loaded the tables answers.
struct TRowSource {
    std::function<Ptr<TDatebaseVO>(quint32 table, quint32 identifier)> GetDatebase;
    std::function<QList<TDatebaseVO*>(quint32 table)> GetRows;
};
inline constexpr Single<TRowSource> SRowSource;

// `FindRow<TSkillConfig>(id)->Desc`. None when the table has no such row, or is not there.
template <class T> Ptr<T> FindRow(quint32 identifier, quint32 table = T::Table) {
    return SRowSource->GetDatebase ? static_cast<T*>(SRowSource->GetDatebase(table, identifier).Get()) : nullptr;
}
// The whole table, in the order of its file: `for (const TTask* task : AllRows<TTask>())`. Nothing when it is not
// there.
template <class T> QList<T*> AllRows(quint32 table = T::Table) {
    QList<T*> rows;
    if (!SRowSource->GetRows) return rows;
    for (TDatebaseVO* row : SRowSource->GetRows(table)) rows.append(static_cast<T*>(row));
    return rows;
}
// The next level, stage or step, where these are numbered one after the other. None after the last.
template <class T> Ptr<T> NextRow(const T& row) { return FindRow<T>(quint32(row.Identifier()) + 1); }

// A value that a row forms when it is first asked for. When that fails nothing is kept, and the next one tries again.
//
//     const Value& SuitIdVector() const { return FSuitIds([&] { return Cells::Json(SuitId); }); }
template <class T> class Lazy {
public:
    template <class F> const T& operator()(F&& form) const {
        if (!FValue) FValue = form();
        return *FValue;
    }

private:
    mutable std::optional<T> FValue;
};
