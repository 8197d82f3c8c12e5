/*
 * Checks what a Store keeps on disk and what it does with awkward names, broken files and a folder
 * it can't write to. Setting the folder again stands for a new start of the program: values that
 * weren't flushed are gone, and the rest is read from the files. Each test has a temporary folder
 * of its own.
 */
#include "Platform/Store.h"

#include "Game.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

namespace {
struct StoreTest : Game {
    StoreTest() { StartAnew(); }
    void StartAnew() { Store::UseFolder(Folder.filePath(u"stores"_s)); }
    QTemporaryDir Folder;
};

TEST_F(StoreTest, WhatWasFlushedIsThereAfterANewStart) {
    Store& store = Store::Named(u"speed"_s);
    EXPECT_TRUE(store.All().IsNone());
    store.Set(u"velocidade"_s, 3);
    EXPECT_EQ(Store::Named(u"speed"_s)[u"velocidade"].ToInt(), 3);
    EXPECT_TRUE(store.Flush());
    // Not flushed, so 3 has to come back and not 2.
    store.Set(u"velocidade"_s, 2);

    StartAnew();
    EXPECT_EQ(Store::Named(u"speed"_s)[u"velocidade"].ToInt(), 3);
    Store::Named(u"speed"_s).Clear();
    EXPECT_TRUE(Store::Named(u"speed"_s).Flush());
    StartAnew();
    EXPECT_TRUE(Store::Named(u"speed"_s).All().IsNone());
}

TEST_F(StoreTest, AnyNameGivesAFileOfItsOwnInTheFolder) {
    // Each store holds its own name, so two that shared a file would show it. "a/b" and "a%2Fb"
    // would meet if just the slash were escaped, and the two long ones if they were merely cut.
    const QStringList names{u"../../x"_s,
                            u"x"_s,
                            u".."_s,
                            u"."_s,
                            u""_s,
                            u"a/b"_s,
                            u"a%2Fb"_s,
                            u"/tmp/x"_s,
                            u"名"_s,
                            u"a\\b:c\n*"_s,
                            QString(300, u'名'),
                            QString(301, u'名')};
    for (const QString& name : names) {
        Store::Named(name).Set(u"name"_s, name);
        EXPECT_TRUE(Store::Named(name).Flush()) << name.toStdString();
    }
    StartAnew();
    for (const QString& name : names) EXPECT_EQ(Store::Named(name)[u"name"].ToText(), name);
    EXPECT_EQ(QDir(Folder.filePath(u"stores"_s)).entryList(QDir::Files | QDir::Hidden).size(), names.size());
    // Nothing may have climbed out of the stores folder.
    EXPECT_EQ(QDir(Folder.path()).entryList(QDir::AllEntries | QDir::NoDotAndDotDot), QStringList{u"stores"_s});
}

TEST_F(StoreTest, ABrokenFileIsAnEmptyStoreAndAFailedWriteIsTold) {
    Store::Named(u"a"_s).Set(u"key"_s, 1);
    EXPECT_TRUE(Store::Named(u"a"_s).Flush());
    QFile file(Folder.filePath(u"stores/a.json"_s));
    // The JSON breaks off after the key.
    EXPECT_TRUE(file.open(QFile::WriteOnly) && file.write("{\"key\":") && file.flush());
    StartAnew();
    EXPECT_TRUE(Store::Named(u"a"_s).All().IsNone());

    // /dev/null is no folder, so nothing can be created below it.
    Store::UseFolder(u"/dev/null/stores"_s);
    ExpectError(u"could not be written"_s);
    EXPECT_FALSE(Store::Named(u"a"_s).Flush());
}
} // namespace
