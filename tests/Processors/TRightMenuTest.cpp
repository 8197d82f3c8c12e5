/*
 * Tests the context menu of the stage and the picture that fills the full screen. A local web
 * server delivers the picture and counts the requests, which shows when it is fetched and when it
 * is reused. Open replaces the menu by one with fresh properties, and Shown opens the context menu
 * so that its items reflect the present state.
 */
#include "Processors/Menu/TRightMenu.h"

#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "devserver/WebServer.h"

#include <QBuffer>

namespace {
struct TRightMenuTest : Game {
    TRightMenuTest() {
        Web.Get(u"fundo/fundo.jpg"_s, [this](const QHttpServerRequest&, const QString&) {
            ++Requests;
            QBuffer file;
            // Format is read at each request, so a test can change what the same address delivers.
            QImage(1000, 500, QImage::Format_RGB32).save(&file, Format);
            return WebAnswer{.Body = file.data()};
        });
        Open(u"0"_s);
    }
    // The first test has discarded its menu already, so a second Discard must do no harm.
    ~TRightMenuTest() override { Menu->Discard(); }

    void Open(const QString& debug) {
        // Set before the menu is created, which then finds the address, version and debug flag in
        // place.
        SParametersCore->CoerceProperties(
            {{u"cdnRoot"_s, Web.Address()}, {u"version"_s, u"12"_s}, {u"isdebug"_s, debug}});
        if (Menu) Menu->Discard();
        Menu = Create<TRightMenu>(TheStage());
    }
    ContextMenu& Shown() {
        TheStage().GetContextMenu()->OnOpen();
        return *TheStage().GetContextMenu();
    }

    WebServer Web;
    int Requests = 0;
    const char* Format = "JPG";
    Ref<TRightMenu> Menu;
};

TEST_F(TRightMenuTest, OffersTheDebugInformationOnDemand) {
    EXPECT_EQ(Shown().Items.size(), 5);
    EXPECT_EQ(Shown().Items[2].Caption, u"Version: 12"_s);
    Open(u"1"_s);
    // Index 5 is the sixth item, which exists only with the debug flag; without a listener the
    // choice must simply do nothing.
    Shown().Items[5].OnSelect(); // nobody listens
    bool copied = false;
    Menu->OnCopyDebugInfo = [&](TRightMenu*) { copied = true; };
    Shown().Items[5].OnSelect();
    EXPECT_TRUE(copied);
    Menu->Discard();
    EXPECT_FALSE(TheStage().GetContextMenu());
}

// The stage is 1.536 times its size then, and has 26 of its own pixels above and below it.
TEST_F(TRightMenuTest, APictureFillsTheFullScreen) {
    EXPECT_EQ(Shown().Items[0].Caption, u"Tela cheia"_s);
    Shown().Items[0].OnSelect();
    EXPECT_EQ(Shown().Items[0].Caption, u"Sair da tela cheia"_s);
    TheStage().SetShownSize({1920, 1080});
    auto& picture = dynamic_cast<BitmapNode&>(*TheStage().ChildAt(0));
    EXPECT_TRUE(WaitUntil([&] { return bool(picture.GetPicture()); }));
    // 1080 / 1.536 = 703.1, so the picture of 1000 x 500 grows by 1.406 to a width of 1406.25.
    // That is more than the 1250 of the stage, and X = -78.1 cuts both sides equally.
    EXPECT_NEAR(picture.Height(), 703.1, 0.1);
    EXPECT_NEAR(picture.Y(), -26.6, 0.1);
    EXPECT_NEAR(picture.X(), (1250 - 1406.25) / 2, 0.1);

    TheStage().SetDisplay(Stage::Normal); // by the system's own means
    EXPECT_FALSE(picture.Visible());
    Shown().Items[0].OnSelect();
    EXPECT_TRUE(picture.Visible());
    // Leaving and entering again reuses the picture already loaded.
    EXPECT_EQ(Requests, 1);

    Open(u"0"_s); // the full screen began at the login
    EXPECT_TRUE(WaitUntil([&] { return Requests == 2; }));
}

TEST_F(TRightMenuTest, ThePictureHasAFormatOfTheWeb) {
    for (const auto& [format, shows] : {std::pair{"PNG", true}, {"BMP", false}}) {
        Format = format;
        Open(u"0"_s);
        TheStage().SetDisplay(Stage::FullScreenWithKeys);
        const auto& picture = dynamic_cast<BitmapNode&>(*TheStage().ChildAt(0));
        // A picture that should come gets plenty of time; one that should not can only be waited
        // for, so that wait is kept short.
        EXPECT_EQ(WaitUntil([&] { return bool(picture.GetPicture()); }, shows ? 60'000 : 300), shows) << format;
        // The next menu has to start outside the full screen, or it would fetch its picture at
        // once.
        TheStage().SetDisplay(Stage::Normal);
    }
    EXPECT_EQ(Requests, 2);
}
} // namespace
