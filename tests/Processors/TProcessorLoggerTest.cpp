/*
 * Exercises the debug console from the outside, by key presses and by calls to the shared logger.
 * Keys go to the stage, log entries go through SLogger, and Publish runs timing and the console
 * until the entries have been worked off. Export then reads the whole log back from the clipboard,
 * while the last test also looks at the text field on screen.
 */
#include "Processors/Debug/TProcessorLogger.h"

#include "../Foundation/FakeAdapter.h"
#include "Foundation/Crypto/TAES.h"
#include "Foundation/Network/TPacket.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Platform/Device.h"
#include "Resources/Constants/CONST_KEYCODE.h"

using namespace CONST_KEYCODE;

namespace {
struct TProcessorLoggerTest : Game {
    TProcessorLoggerTest() { Console->SetVisible(false); }
    ~TProcessorLoggerTest() override { Root->Discard(); }

    void Press(quint32 key, bool ctrlAlt = true) {
        TheStage().KeyDown(int(key), 0, ctrlAlt ? Stage::CtrlKey | Stage::AltKey : 0);
    }
    void Unlock(const QString& code) {
        Press(KEY_SEMICOLON);
        // Letters are sent by their upper-case character codes, which are also their key codes,
        // and without Ctrl and Alt, unlike the semicolon and Enter around them.
        for (const QChar c : code.toUpper()) Press(c.unicode(), false);
        Press(KEY_ENTER);
    }
    // Until nothing waits.
    void Publish() {
        for (int i = 0; i < 20; ++i) {
            Clock::Advance(31);
            STimingCore->Update();
            Console->LogicsPerform();
        }
    }
    // What has been logged, as whoever has the code reads it.
    QString Export() {
        // The key makes the console copy its log in encrypted form, so the clipboard has to be
        // decrypted before a test can compare text.
        Press(KEY_C);
        return TAES::Decrypt(Device::CopiedText(), u"pelican52"_s, TAES::BIT_KEY_256);
    }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core);
    Ref<TProcessorLogger> Console = Create<TProcessorLogger>(Root);
};

TEST_F(TProcessorLoggerTest, OpensToTheCodeWithTheVersion) {
    Press(KEY_ENTER);
    // The word that Export decrypts with doesn't open the console by itself; the code needs one
    // more digit.
    Unlock(u"pelican52"_s);
    EXPECT_FALSE(Console->Visible());
    Unlock(u"pelican520"_s);
    EXPECT_TRUE(Console->Visible());
    // Once the code has been accepted, the semicolon alone hides and shows the console.
    Press(KEY_SEMICOLON);
    EXPECT_FALSE(Console->Visible());
    Press(KEY_SEMICOLON);
    EXPECT_TRUE(Console->Visible());
}

TEST_F(TProcessorLoggerTest, LogsDownloadsAndPackets) {
    const auto adapter = Create<FakeAdapter>(1, u"a.bin"_s);
    adapter->SetIdentifier(7);
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadStart, *adapter); // it is off
    Press(KEY_E);
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadEnd, *adapter); // began unseen

    Clock::Advance(750);
    STimingCore->Update();
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadStart, *adapter);
    // A cached load gets a number of its own, 2, although the adapter is the same.
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadStart, *adapter, true);
    adapter->Start();
    adapter->TransferProgress(1500, 2048);
    Clock::Advance(500);
    STimingCore->Update();
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadTimeOutRetry, *adapter);
    Clock::Advance(500);
    STimingCore->Update();
    SLogger->TraceLoadRequest(TLogger::LEVEL_LoadEnd, *adapter);
    Press(KEY_D);
    const auto packet = Create<TPacket>(0x1A);
    packet->Data().WriteBytes(QByteArray(20, '\xAB'));
    SLogger->TraceTransceiver(TLogger::LEVEL_PacketTransmit, *packet);
    SLogger->TraceTransceiver(TLogger::LEVEL_Login, u"Connected"_s, u"\tServerID: 3"_s);
    Publish();

    const QString text = Export();
    // Numbering starts at 1, so neither the start logged before KEY_E nor the end without a start
    // used up a number. The times come from the clock: 750, then 1250 and 1750 after two steps of
    // 500.
    EXPECT_THAT(text.toStdString(), testing::HasSubstr("◇: [开始]\t[1]\ta.bin\t@0.750\n"
                                                       "◇: [开始]\t[2]\ta.bin\t\t[Cached]\t@0.750\n"
                                                       "※: [准备]\t[1]\ta.bin\t[超时重试: 0/5]\t@1.250\n"
                                                       "◆: [完成]\t[1]\ta.bin\t[2KB/2KB 500ms 3KB/S] @1.750\n"));
    EXPECT_THAT(text.toStdString(),
                testing::HasSubstr("↑: [发送]\tPacket: 0x0000001A\tLength: 20\t@1.750\n\tDetail: "));
    // A row of the dump holds 19 bytes, so the twentieth goes to a second row.
    EXPECT_TRUE(text.contains(u"\n\t"_s + u"AB "_s.repeated(19) + u"\n\tAB \n"_s));
    EXPECT_TRUE(text.contains(u"→: [登录]\tConnected\t@1.750\n\tServerID: 3\n"_s));
    EXPECT_TRUE(text.contains(u"BytesLoaded:0.00MB"_s));
    // The full size counts, not the 1500 bytes last reported as progress. In megabytes it rounds
    // to the 0.00 above.
    EXPECT_EQ(SLogger->State().BytesLoaded, 2048);
}

TEST_F(TProcessorLoggerTest, APaneKeepsTheLastLinesAndTheExportAll) {
    Press(KEY_E);
    for (int i = 0; i < 20; ++i) {
        SLogger->TraceInformation(TLogger::LEVEL_UnLoad, QString::number(i));
        Publish();
    }
    const auto pane = dynamic_cast<TextField*>(Console->ChildAt(0));
    EXPECT_LE(pane->LineCount(), 15);
    // Of the entries 0 to 19 the pane has dropped 0 to 5, which leaves 14 within the limit of 15
    // lines.
    EXPECT_TRUE(pane->Text().startsWith(u"●: [卸载]\t6  @"_s)) << qUtf8Printable(pane->Text());
    EXPECT_EQ(pane->Format(0).Color, QColor(0, 128, 255));
    // The entry that has left the pane is still in the export.
    EXPECT_TRUE(Export().contains(u"[卸载]\t0  @"_s));
}
} // namespace
