/*
 * Checks what the game asks of the device, and what the device tells the game. A fake machine
 * takes the place of the real one, so that opened addresses and exits are only noted down. Window
 * events sent through Qt come back as events of the stage, where a listener can hold them up.
 * Memory, the clipboard and the facts about the device are read from the running system.
 */
#include "Platform/Device.h"

#include "Game.h"

#include <QGuiApplication>
#include <QKeyEvent>
#include <QWindow>

namespace {
struct FakeMachine : Device::Machine {
    bool OpenInBrowser(const QUrl& address) override {
        Opened += address.toString();
        return true;
    }
    void Exit() override { ++Exits; }
    QStringList Opened;
    int Exits = 0;
};

struct DeviceTest : Game {
    // The device takes ownership of the fake; the plain pointer stays for the tests to look into.
    // It is set before this body runs, as members are initialized first.
    DeviceTest() { Device::Use(std::unique_ptr<Device::Machine>(Machine)); }
    ~DeviceTest() override { Device::Use(nullptr); }
    FakeMachine* Machine = new FakeMachine;
};

TEST_F(DeviceTest, OnlyWebAddressesOpen) {
    // Refused are addresses with another scheme or none, those without a host, and those that can
    // not be parsed.
    for (const char* no : {"", "#", "criar", "file:///etc/passwd", "javascript:alert(1)", "http:", "http://",
                           "mailto:a@b.c", "--help", "httpx://a", "/usr/bin/x http://a", "http://[x"})
        EXPECT_FALSE(Device::OpenInBrowser(QString::fromLatin1(no))) << no;
    EXPECT_TRUE(Machine->Opened.isEmpty());
    EXPECT_TRUE(Device::OpenInBrowser(u"HTTPS://site.example/criar?a=1&b=ç"_s));
    // The scheme comes out in small letters, while the query keeps its ç unescaped.
    EXPECT_EQ(Machine->Opened, QStringList{u"https://site.example/criar?a=1&b=ç"_s});
}

struct TListener : Owner {
    void OnBackground() { Heard += u'b'; }
    void OnForeground() { Heard += u'f'; }
    void OnKey(KeyEvent& event) {
        if (event.KeyCode != Device::BackKey) return;
        Heard += u'k';
        // Marks the key as dealt with; otherwise the device would go on to exit.
        event.PreventDefault();
    }
    QString Heard;
};

TEST_F(DeviceTest, TheStageHearsOfBackgroundAndBackKey) {
    Device::Serve(TheStage());
    QWindow window;
    window.show();
    const auto pressBack = [&] {
        QKeyEvent back(QEvent::KeyPress, Qt::Key_Back, Qt::NoModifier);
        QCoreApplication::sendEvent(&window, &back);
    };
    {
        // The listener lives only in this block. Its ties to the stage end with it, so the second
        // press finds nobody to prevent the exit.
        TListener listener;
        TheStage().On<&TListener::OnBackground>(App::Background, &listener);
        TheStage().On<&TListener::OnForeground>(App::Foreground, &listener);
        TheStage().On<&TListener::OnKey>(Key::Down, &listener);
        window.setWindowStates(Qt::WindowMinimized);
        EXPECT_TRUE(WaitUntil([&] { return listener.Heard == u"b"; }));
        window.setWindowStates(Qt::WindowNoState);
        EXPECT_TRUE(WaitUntil([&] { return listener.Heard == u"bf"; }));
        pressBack();
        EXPECT_EQ(listener.Heard, u"bfk");
    }
    EXPECT_EQ(Machine->Exits, 0);
    pressBack();
    EXPECT_EQ(Machine->Exits, 1);
}

TEST_F(DeviceTest, MemoryIsMeasuredAndCachesLetGo) {
    const qint64 before = Device::MeasureMemory().InUse;
    // Filled with a value, so that the 64 MiB are really in use; the check below asks for 60,
    // which leaves room for memory freed meanwhile.
    auto cache = std::make_unique<QByteArray>(64 << 20, 'x');
    Owner mine;
    Device::OnTrimMemory(&mine, [&] { cache.reset(); });
    const Device::Memory full = Device::MeasureMemory();
    EXPECT_GT(full.InUse, before + (60 << 20));
    EXPECT_GE(full.Private, full.InUse);
    Device::TrimMemory();
    EXPECT_FALSE(cache);
}

TEST_F(DeviceTest, TheClipboardAndWhatTheDeviceIs) {
    EXPECT_TRUE(Device::CopyText(u"código"_s));
    EXPECT_EQ(Device::CopiedText(), u"código");
    const Device::Facts facts = Device::Describe();
    EXPECT_FALSE(facts.Processor.isEmpty() || facts.System.isEmpty() || facts.Runtime.isEmpty());
    EXPECT_GT(facts.Screen.width(), 0);
    EXPECT_GT(facts.Dpi, 0);
}
} // namespace
