/*
 * Checks what those who ask for a secret hear, and when, both with a keychain and without one.
 * Reads and writes wait in the fake's queue until Answer runs them, and Clock::Advance then passes
 * the results on. A test can therefore place a change between a request and its answer.
 */
#include "Platform/Secret.h"

#include "Game.h"

#include <QDir>
#include <QDirIterator>
#include <QFile>
#include <QStandardPaths>

namespace {
// Keeps what it is told, and answers when it is let.
struct FakeKeychain : Secrets::Keychain {
    void Read(const QString& key, std::function<void(const QString&)> done) override {
        Answers.push_back([this, key, done] { done(Kept.value(key)); });
    }
    void Write(const QString& key, const QString& secret, std::function<void()> done) override {
        Answers.push_back([this, key, secret, done] {
            Kept[key] = secret;
            ++Writes;
            done();
        });
    }
    void Answer() {
        while (!Answers.empty()) {
            // Copied and taken off the queue before it runs, since an answer may add another; the
            // loop goes on until none is left.
            const auto answer = Answers.front();
            Answers.erase(Answers.begin());
            answer();
        }
    }
    QHash<QString, QString> Kept;
    std::vector<std::function<void()>> Answers;
    int Writes = 0;
};

struct SecretTest : Game {
    // Detaches the fake, so that it doesn't carry over into the next test.
    ~SecretTest() override { Secrets::Use(nullptr); }
    void Ask(Owner* owner) {
        Secrets::Get(u"cookie"_s, owner, [this](const QString& secret) { Heard += secret; });
    }
    std::shared_ptr<FakeKeychain> Keychain = std::make_shared<FakeKeychain>();
    QStringList Heard;
};

TEST_F(SecretTest, TheKeychainKeepsItAndNobodyWaits) {
    Secrets::Use(Keychain);
    Keychain->Kept[u"cookie"_s] = u"old"_s;
    Ask(this);
    {
        // Gone before the answer comes, so its callback must not add a second entry.
        Owner gone;
        Ask(&gone);
    }
    Clock::Advance(0);
    EXPECT_TRUE(Heard.isEmpty());
    Keychain->Answer();
    Clock::Advance(0);
    EXPECT_EQ(Heard, QStringList{u"old"_s});

    // The first write is under way when b and c arrive, and c replaces b before its turn, hence
    // two writes. Whoever asks meanwhile hears c without waiting for the keychain.
    for (const QString& each : {u"a"_s, u"b"_s, u"c"_s}) Secrets::Set(u"cookie"_s, each);
    Ask(this);
    Clock::Advance(0);
    EXPECT_EQ(Heard.last(), u"c");
    Keychain->Answer();
    EXPECT_EQ(Keychain->Kept[u"cookie"_s], u"c");
    EXPECT_EQ(Keychain->Writes, 2);

    Secrets::Use(Keychain);
    Ask(this);
    Secrets::Remove(u"cookie"_s); // what is set meanwhile counts, not the late answer
    Keychain->Answer();
    Clock::Advance(0);
    EXPECT_EQ(Heard.last(), u"");
    EXPECT_EQ(Keychain->Kept[u"cookie"_s], u"");
}

TEST_F(SecretTest, WithoutAKeychainItLastsForTheRunAndIsNowhereOnDisk) {
    Secrets::Use(nullptr);
    Secrets::Set(u"cookie"_s, u"VerySecret"_s);
    Ask(this);
    Clock::Advance(0);
    EXPECT_EQ(Heard, QStringList{u"VerySecret"_s});

    // Starting over without a keychain forgets what was set.
    Secrets::Use(nullptr);
    Ask(this);
    ASSERT_TRUE(WaitUntil([&] {
        Clock::Advance(0);
        return Heard.size() == 2;
    }));
    EXPECT_EQ(Heard.last(), u"");
    for (const auto place : {QStandardPaths::GenericDataLocation, QStandardPaths::GenericConfigLocation}) {
        QDirIterator files(QStandardPaths::writableLocation(place), QDir::Files | QDir::Hidden,
                           QDirIterator::Subdirectories);
        while (files.hasNext()) {
            QFile file(files.next());
            ASSERT_TRUE(file.open(QFile::ReadOnly));
            EXPECT_FALSE(file.readAll().contains("VerySecret")) << file.fileName().toStdString();
        }
    }
}
} // namespace
