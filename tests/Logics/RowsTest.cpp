#include "Logics/DatebaseVO/TRowClasses.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"

#include <gmock/gmock.h>

namespace {
// The bytes that each column takes.
struct Widths : FieldVisitor {
    void Visit(const char* name, void* field, const FieldType& type) override {
        ByteBuffer bytes;
        type.Write(bytes, field);
        Of[QString::fromLatin1(name)] = bytes.Length();
    }
    QHash<QString, qsizetype> Of;
};

Value Sample(const Value& like, int number) {
    if (like.Is() == Value::Boolean) return true;
    if (like.Is() == Value::Real) return number + 0.5;
    if (like.Is() == Value::Words) return QString::number(number);
    return number;
}

// What is easily written wrong in a list of columns: one field under two names, one name twice, a real of 8 bytes.
TEST(Rows, EveryRowClassReadsWhatItWrites) {
    TFeatures features;
    const TRowClasses classes(features);
    ASSERT_FALSE(classes.Tables().empty());
    for (const quint32 table : classes.Tables()) {
        const Ref<TDatebaseVO> row = classes.Make(table), copy = classes.Make(table);
        SCOPED_TRACE(ClassName(*row).toStdString());
        EXPECT_TRUE(table == CONST_DATEBASEVO::RESOURCEID_Maskword || CONST_DATEBASEVO::TableByIdentifier(table));
        for (int round = 0; round < 2; ++round) { // a column may say whether more of them follow
            int number = 1;
            for (const QString& name : FieldNames(*row))
                SetFieldByName(*row, name, Sample(row->ValueByName(name), number++));
        }
        const QStringList names = FieldNames(*row);
        EXPECT_EQ(QStringList(names).removeDuplicates(), 0);

        ByteBuffer file;
        WriteFields(file, *row);
        file.SetPosition(0);
        ReadFields(file, *copy);
        Widths widths;
        row->Fields(widths);
        int number = 1;
        for (const QString& name : names) {
            if (name == u"Unused") { // a column that the row doesn't keep
                ++number;
                continue;
            }
            const Value value = FieldByName(*copy, name);
            EXPECT_EQ(value, Sample(value, number++)) << name.toStdString();
            EXPECT_FALSE(value.Is() == Value::Real && widths.Of[name] != 4) << name.toStdString();
        }
    }
}
} // namespace
