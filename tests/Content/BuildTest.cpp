/*
 * Checks the way from a folder of tables, drawings and tunes to the files that are served. Most
 * tests write a small source folder or table text, run one step of the build, and read the
 * resulting bytes back with the records and the buffer that the game uses. The others feed it
 * mistakes and compare the whole message, since the file, the line and the wording are what the
 * writer of the content gets to see. Folders are temporary, one set for each test.
 */
#include "content/Build.h"

#include "Content/Folder.h"
#include "Foundation/Resources/ContentFiles.h"
#include "content/Links.h"
#include "content/Sound.h"
#include "content/Tables.h"
#include "content/Texture.h"

#include <gmock/gmock.h>

namespace {
TEST(Build, WhatChangedLiesInANewVersionFolder) {
    const Folder served;
    // The false keeps the tune out of the versions: it lies at its plain path and isn't in the
    // resource list.
    QList<ContentFile> files = {
        {u"Resources/a.bin"_s, "one"}, {u"Resources/b.bin"_s, "two"}, {u"sons/1.mp3"_s, "x", false}};
    // A file that isn't there reads as "none", which tells it apart from an empty one.
    const auto read = [&](const QString& path) {
        QFile file(served.Path() + u'/' + path);
        return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray("none");
    };
    EXPECT_EQ(Publish(files, served.Path()), 1u);
    EXPECT_EQ(read(u"1/Resources/a.bin"_s), "one");
    EXPECT_EQ(read(u"sons/1.mp3"_s), "x");
    // The same bytes again must not raise the version, or players would fetch everything anew.
    EXPECT_EQ(Publish(files, served.Path()), 1u);

    files[1].Bytes = "three";
    EXPECT_EQ(Publish(files, served.Path()), 2u);
    // What didn't change isn't copied along. The list is what leads to it: a.bin stays at version
    // 1, b.bin moves to version 2 with the 5 bytes of "three".
    EXPECT_EQ(read(u"2/Resources/a.bin"_s), "none");
    EXPECT_EQ(read(u"2/Resources/b.bin"_s), "three");
    // Breaks and spaces are taken out so that the check doesn't hang on the layout of the XML.
    const QString list = QString::fromUtf8(read(u"2/resource_2.xml"_s)).remove(u'\n').remove(u' ');
    EXPECT_THAT(
        list.toStdString(),
        testing::AllOf(testing::HasSubstr("<Data><key>Resources/a.bin</key><version>1</version><size>3</size></Data>"),
                       testing::HasSubstr("<Data><key>Resources/b.bin</key><version>2</version><size>5</size></Data>"),
                       testing::Not(testing::HasSubstr("sons"))));
}

TEST(Build, OnlyWhatWasTouchedSinceIsBuiltAgain) {
    const Folder files, served;
    const QString sound = files.Path() + u"/sounds/mapa.json"_s, made = served.Path() + u"/sons/mapa.json"_s;
    files.WriteSvg(u"skins.svg"_s, "");
    files.Write(u"sounds/mapa.json"_s, u"one"_s);
    // Removes the built file first, so its being there afterwards proves that this very run made
    // it. A run that finds nothing touched leaves it missing.
    const auto builds = [&] {
        QFile::remove(made);
        PublishChanges(files.Path(), served.Path());
        return QFile::exists(made);
    };
    EXPECT_TRUE(builds());
    EXPECT_FALSE(builds());

    const QDateTime before = QFileInfo(sound).lastModified();
    // "one" and "two" are both 3 bytes and the time is put back below, so neither size nor
    // modification time gives the change away.
    files.Write(u"sounds/mapa.json"_s, u"two"_s); // another branch's, with its old time
    QFile file(sound);
    // Append opens the file without emptying it; setFileTime needs it open.
    ASSERT_TRUE(file.open(QIODevice::Append) && file.setFileTime(before, QFileDevice::FileModificationTime));
    file.close();
    EXPECT_TRUE(builds());
    files.Write(u"tables/Swords.txt"_s, {});
    // The failed run must not count as a build of the present files, or the next one would find
    // nothing to do.
    EXPECT_EQ(ErrorOf(builds), "tables/Swords.txt: there is no such table");
    QFile::remove(files.Path() + u"/tables/Swords.txt"_s);
    EXPECT_TRUE(builds()); // all is as it was, but for the build that didn't end
    EXPECT_FALSE(builds());
}

TEST(Build, ATextureHoldsItsSequencesWithTheirAnchor) {
    const Folder files;
    files.WriteSvg(u"skins.svg"_s, "");
    files.WriteSvg(u"textures/Model/8-Cat.svg"_s, R"(
        <g data-name="3"><rect x="10" y="20" width="20" height="90"/></g>
        <g data-name="7" data-timing="once" data-duration="50">
            <rect data-kind="area" width="30" height="30"/>
            <rect data-frame="1,3" width="5" height="5"/><rect data-frame="2" x="-4" y="2" width="8" height="8"/>
        </g>
        <g data-name="9">
            <rect data-kind="area" x="2" width="6" height="20"/>
            <rect data-frame="1" width="5" height="5"/><rect data-frame="2" x="4" width="8" height="8"/>
        </g>
        <g data-name="13" data-timing="loop">
            <rect data-frame="1" y="-9" width="5" height="12"/><rect data-frame="2" width="8" height="8"/>
        </g>)");
    Skins skins(files.Path());
    ByteBuffer file(MakeTexture(skins, u"textures/Model/8-Cat.svg"_s, 8));
    file.SetLittleEndian(true);
    EXPECT_EQ(file.Read<quint32>(), 8u);
    // The second number is the length of the sequence records after it. With the 8 bytes of the
    // two numbers themselves it gives the place where the images start.
    const qsizetype images = file.Read<quint32>() + 8;
    const auto first = ReadRecord<TSequenceDigest>(file), second = ReadRecord<TSequenceDigest>(file),
               third = ReadRecord<TSequenceDigest>(file);
    // The fourth record is read just to move on to the end of the records.
    ReadRecord<TSequenceDigest>(file);
    EXPECT_EQ(file.Position(), images);
    EXPECT_EQ(first.Identifier, 3u);
    EXPECT_EQ(first.Timing, 0);
    // The pivot is the top left corner of the picture with its sign turned: a rect at (10, 20)
    // gives (-10, -20).
    EXPECT_EQ(QPoint(first.Frames[0].PivotX, first.Frames[0].PivotY), QPoint(-10, -20));
    EXPECT_EQ(second.Identifier, 7u);
    EXPECT_EQ(second.Timing, 1);
    ASSERT_EQ(second.Frames.size(), 3);
    EXPECT_EQ(second.Frames[2].Picture, 0); // the same picture as at first
    EXPECT_EQ(second.Frames[2].Duration, 50);
    EXPECT_EQ(QPoint(second.Frames[1].PivotX, second.Frames[1].PivotY), QPoint(4, -2)); // all that shows
    for (const TFrameDigest& frame : third.Frames) EXPECT_EQ(frame.PivotX, 0);          // all in one box

    ASSERT_EQ(file.Read<quint16>(), 4);
    // The rect of sequence 3 is 90 high from y 20, but the drawing ends at 50, which leaves 30.
    // Sequence 9 has no timing, so its frames share one box that takes in the area too: x from 0
    // to 4 + 8 = 12, y from 0 to 20. In the timed sequences 7 and 13 each picture has the size of
    // what it shows, and the area of 30 by 30 adds nothing.
    const QList<QSize> sizes[] = {
        {{20, 30}}, {{5, 5}, {8, 8}}, {{12, 20}, {12, 20}}, {{5, 12}, {8, 8}}}; // only the first ends with the file
    for (const QList<QSize>& expected : sizes) {
        const qsizetype end = file.Read<quint32>() + file.Position();
        QList<QSize> found;
        for (const QByteArray& png : ReadRecord<TImageFile>(file).Pictures) found += QImage::fromData(png).size();
        EXPECT_EQ(found, expected);
        EXPECT_EQ(file.Position(), end);
    }
    EXPECT_EQ(file.Read<quint16>(), 4);
    EXPECT_EQ(file.BytesAvailable(), 0);
}

struct TRow {
    QString Name;
    qint32 Level = 0;
    // Cells find their field by the column's name, so the table below may have Level before Name.
    // The bytes follow the order given here.
    template <class V> void Fields(V& v) { v("Name", Name)("Level", Level); }
};

TEST(Build, ATableIsReadByItsIndex) {
    const TableText text{u"tables/Article.txt"_s,
                         u"// weapons\nId | Level | Name\n7 | 3 | a\\|b\\nc\\\\n\n9 | -4 | Espada\n"_s};
    ByteBuffer file(MakeDatabase({text}, {{u"Article"_s, RowForm<TRow>()}}));
    const auto directory = ReadRecord<TTableDirectory>(file);
    ASSERT_EQ(directory.Tables.size(), 254);
    EXPECT_EQ(directory.Tables[0].Identifier, 0x01000000u);

    file.SetPosition(directory.Tables[0].Position);
    // A table starts with the place of its records, less 4 and counted from the start of the file,
    // then the number of rows, then an Id and a length for each. The records lie end to end, so
    // adding up the lengths leads from one to the next.
    qsizetype record = file.Read<quint32>() + 4;
    ASSERT_EQ(file.Read<quint32>(), 2u);
    const std::tuple<quint32, QString, int> rows[] = {{7, u"a|b\nc\\n"_s, 3}, {9, u"Espada"_s, -4}};
    for (const auto& [id, name, level] : rows) {
        EXPECT_EQ(file.Read<quint32>(), id);
        const quint32 length = file.Read<quint32>();
        ByteBuffer row(file.Bytes().mid(record, length));
        // The record repeats its Id before the fields.
        EXPECT_EQ(row.Read<quint32>(), id);
        const TRow read = ReadRecord<TRow>(row);
        EXPECT_EQ(read.Name, name);
        EXPECT_EQ(read.Level, level);
        EXPECT_EQ(row.BytesAvailable(), 0);
        record += length;
    }
    // A table without a text keeps its place in the directory, with a row count of 0 after its
    // first number.
    file.SetPosition(directory.Tables[253].Position + 4);
    EXPECT_EQ(file.Read<quint32>(), 0u);
}

TEST(Build, ARowCanBeLikeAnother) {
    // Raposa leaves Hp blank and takes the 30 of row 1, but keeps its own name. Id and Like steer
    // the reading and are no columns of the result.
    const TableContent read =
        ReadTable({u"Enemy.txt"_s, u"Id | Name | Like | Hp\n1 | Lobo | | 30\n2 | Raposa | 1 |"_s});
    EXPECT_EQ(read.Columns, QStringList({u"Name"_s, u"Hp"_s}));
    EXPECT_EQ(read.Rows[1].Cells, QStringList({u"Raposa"_s, u"30"_s}));
}

TEST(Build, FaultsInTablesAndTunesNameTheirLine) {
    const auto table = [](const QString& text) {
        return ErrorOf([&] { MakeTable({u"Article.txt"_s, text}, RowForm<TRow>(), 0); });
    };
    EXPECT_EQ(table(u"Id | Name\n1 | a | b"_s), "Article.txt:2: 3 cells for 2 columns");
    // Like looks upwards alone: row 2 exists, but comes after the row that names it.
    EXPECT_EQ(table(u"Id | Name | Like\n1 | a | 2\n2 | b |"_s), "Article.txt:2: no row above has the Id 2");
    EXPECT_EQ(table(u"Id | Nome\n1 | a"_s), "Article.txt:2: There is no column Nome");
    EXPECT_EQ(table(u"Id | Name\nx | a"_s), "Article.txt:2: the row needs an Id");
    // Blank lines count, so the number is the one an editor shows.
    EXPECT_EQ(table(u"Id | Name\n1 | a\n\n1 | b"_s), "Article.txt:4: line 2 has the Id 1 already");
    EXPECT_EQ(table(u"Id | Level\n1 | 2,4"_s),
              "Article.txt:2: Level is a number, like 12 or 2.5, and can't be \"2,4\"");
    EXPECT_EQ(table(u"Id | Name\n1 | {\"a\":[1,2}"_s),
              "Article.txt:2: Name: a bracket, comma or quote is wrong at the end of \"{\"a\":[1,2}\"");
    // The byte E7 is a letter in Latin-1 but broken UTF-8 here, so decoding puts a replacement
    // character in its place.
    EXPECT_EQ(table(u"Id | Name\n1 | "_s + QString::fromUtf8("A\xE7o")),
              "Article.txt:2: Name has letters that can't be read: save the file as UTF-8");
    // One has a fraction, the other is beyond the 2147483647 that a qint32 can hold.
    for (const QString& level : {u"2.4"_s, u"5000000000"_s})
        EXPECT_EQ(table(u"Id | Level\n1 | "_s + level),
                  "Article.txt:2: Level can't be " + level.toStdString() + ": it takes whole numbers, or smaller ones");
    EXPECT_EQ(ErrorOf([] {
                  MakeDatabase({{u"tables/Swords.txt"_s, {}}}, {});
              }),
              "tables/Swords.txt: there is no such table");
    EXPECT_EQ(ErrorOf([] { MakeSound(u"tempo 90\nkoto 0.5: a4 h4"_s, u"1.txt"_s); }), "1.txt:2: there is no note h4");
    const Folder copied;
    copied.Write(u"sounds/7-Gong.txt"_s, {});
    copied.Write(u"sounds/7-Sino.txt"_s, {});
    EXPECT_EQ(ErrorOf([&] { BuildContent(copied.Path()); }),
              "sounds/7-Gong.txt and sounds/7-Sino.txt have the same number");
    EXPECT_EQ(ErrorOf([] { MakeSound(u"kotto 0.5: a4"_s, u"1.txt"_s); }), "1.txt:1: there is no instrument kotto");
}

TEST(Build, WhatTheRowsNameMustBeThere) {
    const Folder files;
    files.WriteSvg(u"textures/Inventory/7-Sword.svg"_s, "");
    // Code 9 of type 0 has no row in Article and still passes, so a code is looked up there for
    // type 1 but not for type 0.
    const QString reward = uR"([{"type":1,"code":%1},{"type":0,"code":9}])"_s;
    // A Picture of 0 names no drawing, so it needs no file.
    const TableText things{u"Article.txt"_s, u"Id | Picture\n1 | 7\n2 | 0"_s};
    EXPECT_NO_THROW(CheckLinks(files.Path(), {things, {u"Award.txt"_s, u"Id | Fixed\n1 | "_s + reward.arg(2)}}));
    // Faults are gathered over the tables and told together, one on each line, instead of stopping
    // at the first.
    EXPECT_EQ(ErrorOf([&] {
                  CheckLinks(files.Path(), {{u"Article.txt"_s, u"Id | Picture\n1 | 8"_s},
                                            {u"Award.txt"_s, u"Id | Fixed\n1 | "_s + reward.arg(2)},
                                            {u"City.txt"_s, u"Id | Last\n1 | 3"_s}});
              }),
              "Article.txt:2: Picture names 8, but there is no textures/Inventory/8-NAME.svg\n"
              "Award.txt:2: Fixed names 2, which has no row in Article.txt\n"
              "City.txt:2: Last names 3, which has no row in BlockPoint.txt or Single.txt");
}

TEST(Build, AMistakeInARowIsTold) {
    // Each entry gives one row that builds and one that differs by a single mistake. The right one
    // proves that the fault comes from that mistake and not from the small folder around it.
    const struct {
        QString Table, Columns, Right, Wrong;
        std::string Fault;
    } mistakes[] = {
        {u"Task"_s, u"Type | PreTaskId"_s, u"1 | 0"_s, u"2 | 0"_s,
         "a side quest needs a PreTaskId: else it never comes, nor do those below it"},
        {u"Mall"_s, u"Gold"_s, u"5"_s, u"-5"_s, "Gold can't be below 0"},
        {u"Task"_s,
         u"Rewards"_s,
         {},
         uR"({"rewards":[{"type":0,"code":0,"amount":-5}]})"_s,
         "Rewards can't be below 0"},
        {u"EquipUpgrade"_s, u"Datum"_s, {}, u"1-5"_s, "Datum is like 14100102_5|14100105_1, and can't be \"1-5\""},
        {u"SkillEffectConfig"_s, u"Durations"_s, u"[50,50]"_s, u"[50]"_s,
         "1 durations for the 2 frames of effects/0-Cut.svg"},
        {u"BaseHero"_s, u"Profession | Active | AttackEffect"_s, uR"(1 | 6 | {"5":{}})"_s, uR"(1 | 7 | {"5":{}})"_s,
         "Active is 7, but AttackEffect has no \"7\""},
        {u"BaseHero"_s, u"Profession"_s, u"5"_s, u"6"_s, "Profession can't be 6: there are 1 to 5"},
        {u"Article"_s, u"Quality"_s, u"8"_s, u"9"_s, "Quality can't be 9: there are 0 to 8"},
        {u"Tavern_Warrior"_s, u"Awardsoul | Grade"_s, u"{} | 3"_s, u"{} | 2"_s,
         "Grade is 2, which no room in Tavern_Grade.txt has in its WineLv"},
    };
    for (const auto& [table, columns, right, wrong, fault] : mistakes) {
        const Folder files;
        files.WriteSvg(u"skins.svg"_s, "");
        // A rect on frame 2 makes the effect two frames long, so [50,50] fits and [50] is one
        // short. The file's 0 matches the Id that every row below is written with.
        files.WriteSvg(u"effects/0-Cut.svg"_s, R"(<rect data-frame="2" width="5" height="5"/>)");
        // Active names an Id here, and AttackEffect has to have the SkillId of that row as a key:
        // 6 leads to 5, which is there, and 7 leads to 7, which is not.
        files.Write(u"tables/SkillConfig.txt"_s, u"Id | SkillId\n6 | 5\n7 | 7"_s);
        // The rooms offer the grades 1 and 3, so a warrior of grade 2 could not turn up in any.
        files.Write(u"tables/Tavern_Grade.txt"_s, uR"(Id | WineLv
1 | {"wineLv":[1,3]})"_s);
        const QString path = u"tables/%1.txt"_s.arg(table);
        const auto build = [&](const QString& row) {
            files.Write(path, u"Id | %1\n0 | %2"_s.arg(columns, row));
            return ErrorOf([&] { BuildContent(files.Path()); });
        };
        EXPECT_EQ(build(right), "") << fault;
        EXPECT_EQ(build(wrong), path.toStdString() + ":2: " + fault);
    }
}

TEST(Build, ATuneThatLoopsIsAsLongAsItsNotes) {
    // The flute has 4 steps, as the bar is none, and x2 makes them 8. At 2 steps a beat and 60
    // beats a minute that is 4 seconds.
    const QString notes = u"tempo 60\nsteps 2\nflute 0.5 x2: a4 - | . c5+e5\nbell 0.5: a5"_s;
    EXPECT_EQ(MakeSound(u"loop\n"_s + notes, {}).size(), 4 * SampleRate);
    const QList<float> once = MakeSound(notes, {});
    EXPECT_GT(once.size(), 4 * SampleRate); // the last note rings out
    EXPECT_GT(ToMp3(once).size(), 20'000);
}
} // namespace
