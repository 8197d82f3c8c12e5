#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "content/Tables.h"

#include <QDir>
#include <gmock/gmock.h>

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

// A cell that its row refuses would only be found in the running game.
TEST(TableForms, EveryTableOfTheGameIsSound) {
    QList<TableText> texts;
    const QDir folder(u"content/tables"_s);
    for (const QString& name : folder.entryList({u"*.txt"_s}, QDir::Files)) {
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        if (name != u"Maskword.txt") texts += {name, QString::fromUtf8(file.readAll())};
    }
    EXPECT_FALSE(texts.isEmpty());
    EXPECT_NO_THROW(MakeDatabase(texts, TableForms()));
}
} // namespace
