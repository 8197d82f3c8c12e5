/*
 * Checks that text tables become the binary form that the row classes read back, and that the
 * tables of the game convert without an exception.
 */
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "content/Tables.h"

#include <gmock/gmock.h>

#include <QDir>

namespace {
TEST(TableForms, ATableIsWrittenByItsRowClass) {
    const auto write = [](const QString& salary) {
        const QString text = uR"(Id | Salary | Name | AddOther
3 | %1 | Genin | {"addOther":[]})"_s.arg(salary);
        return MakeTable({u"Military.txt"_s, text}, TableForms()[u"Military"_s], 0);
    };
    ByteBuffer table(write(uR"({"award":[{"amount":500},{"amount":20}]})"_s));
    table.SetPosition(20); // behind the index of one row, and its id
    TMilitary rank;
    rank.ReadDataByStream(table);
    EXPECT_EQ(rank.Name, u"Genin");
    EXPECT_EQ(rank.RewardSpirit, 20);
    try {
        write(u"[500"_s);
        ADD_FAILURE();
    } catch (const Failure& failure) {
        EXPECT_TRUE(failure.What().startsWith(u"Military.txt:2: ")) << failure.what();
    }
}

TEST(TableForms, TheTablesOfTheGameCanBeWritten) {
    QList<TableText> texts;
    for (const QFileInfo& table : QDir(u"content/tables"_s).entryInfoList({u"*.txt"_s})) {
        QFile file(table.filePath());
        ASSERT_TRUE(file.open(QIODevice::ReadOnly));
        if (table.fileName() != u"Maskword.txt") texts += {table.fileName(), QString::fromUtf8(file.readAll())};
    }
    // An empty list, as from another working directory, would otherwise pass with nothing
    // converted.
    EXPECT_FALSE(texts.isEmpty());
    EXPECT_NO_THROW(MakeDatabase(texts, TableForms()));
}
} // namespace
