/*
 * Drives a window with hand-made Qt events and checks what reaches the stage behind it. Pointer
 * positions, keys, composed text and changes of window state go in through sendEvent, which
 * delivers before it returns. The fixture's listeners write what they hear into one list, and Take
 * empties it between the steps. Where time matters it comes from Clock or from timestamps on the
 * events, except in the last test, which runs in real time.
 */
#include "Platform/Display/Window.h"

#include "Game.h"
#include "Platform/Device.h"
#include "Platform/Display/TextField.h"

#include <QCoreApplication>
#include <QKeyEvent>
#include <QScreen>

namespace {
struct WindowTest : Game {
    Ref<TextField> Field = [this] {
        const auto field = Create<TextField>();
        field->SetEditable(true);
        field->Move(100, 100);
        TheStage().AddChild(field);
        return field;
    }();
    QStringList Heard;

    void Note(Event& event) {
        Heard += QString::fromLatin1(event.Type.Name);
        // A click that the stage takes for the second of a double click leaves two entries, which
        // are joined further down as "click again".
        if (TheStage().IsClickedAgain()) Heard += u"again"_s;
    }
    void NoteKey(KeyEvent& event) {
        Heard += QString::number(event.KeyCode) + u' ' + QString::number(event.CharCode);
        // The key is noted before it is prevented, so '!' shows up in Heard but not in the field.
        if (event.CharCode == u'!') event.PreventDefault();
    }
    QStringList Take() { return std::exchange(Heard, {}); }
};

void Press(Window& window, Qt::Key key, const QString& text = {}, Qt::KeyboardModifiers modifiers = {},
           bool held = false) {
    QKeyEvent press(QEvent::KeyPress, key, modifiers, text, held);
    QCoreApplication::sendEvent(&window, &press);
}

TEST_F(WindowTest, ShowsTheStageInProportionAndRunsItsFrames) {
    // The stage measures 1250 by 650. In a window of 800 by 800 the scale is 800 / 1250 = 0.64,
    // the picture is 416 high, and (800 - 416) / 2 = 192 rows stay black above and below, so red
    // runs from row 192 to row 607.
    TheStage().Graphics().BeginFill(Qt::red);
    TheStage().Graphics().DrawRect(0, 0, 1250, 650);
    Window window(TheStage());
    window.resize(800, 800);
    window.show();
    int frames = 0;
    TheStage().OnGameFrame = [&] { ++frames; };
    window.RunFrames();
    ASSERT_TRUE(WaitUntil([&] { return window.isExposed(); }));
    Clock::Advance(1000);
    EXPECT_NEAR(frames, 31, 1);
    EXPECT_EQ(TheStage().ShownSize(), QSize(800, 800));
    QCoreApplication::processEvents();
    const QImage shown = window.screen()->grabWindow(window.winId()).toImage();
    EXPECT_EQ(shown.pixelColor(400, 191), Qt::black);
    EXPECT_EQ(shown.pixelColor(400, 193), Qt::red);
    EXPECT_EQ(shown.pixelColor(799, 606), Qt::red);
    EXPECT_EQ(shown.pixelColor(400, 609), Qt::black);
}

TEST_F(WindowTest, KeysAndTextGoToTheField) {
    Window window(TheStage());
    window.show();
    TheStage().SetFocus(Field);
    TheStage().On<&WindowTest::NoteKey>(Key::Down, this);
    Press(window, Qt::Key_A, u"a"_s);
    Press(window, Qt::Key_Exclam, u"!"_s, Qt::ShiftModifier); // prevented
    Press(window, Qt::Key_C, u"\x3"_s, Qt::ControlModifier);
    Press(window, Qt::Key_Return, u"\r"_s);
    Press(window, Qt::Key_Enter, u"\r"_s, Qt::KeypadModifier);
    Press(window, Qt::Key_7, u"7"_s, Qt::KeypadModifier);
    Press(window, Qt::Key_QuoteDbl, u"\""_s, Qt::ShiftModifier);
    Press(window, Qt::Key_F5);
    // Key code, then character code. The key for '!' comes out as 49, the code of the digit 1, and
    // the quote as 222. The keypad's Enter and 7 have codes of their own, 108 and 103. F5 has no
    // text, hence the 0.
    EXPECT_THAT(Take(), testing::ElementsAre(u"65 97"_s, u"49 33"_s, u"67 3"_s, u"13 13"_s, u"108 13"_s, u"103 55"_s,
                                             u"222 34"_s, u"116 0"_s));
    // The prevented '!', the control character of Ctrl+C and Return, with the field not yet
    // multiline, add nothing.
    EXPECT_EQ(Field->Text(), u"a7\""_s);

    Press(window, Qt::Key_A, u"a"_s, {}, true); // held down
    Press(window, Qt::Key_Return, u"\r"_s, {}, true);
    Field->SetMultiline(true);
    Press(window, Qt::Key_Return, u"\r"_s, {}, true);
    Press(window, Qt::Key_Escape, {}, {}, true);
    // Four held presses leave two entries: the letter, and just one of the two Returns, between
    // which the field became multiline. The held Escape isn't heard.
    EXPECT_THAT(Take(), testing::ElementsAre(u"65 97"_s, u"13 13"_s));
    // Drops what the held keys typed, so the composed text joins a known beginning.
    Field->SetText(u"a7\""_s);

    QInputMethodEvent composed(u""_s, {});
    composed.setCommitString(u"ção"_s);
    QCoreApplication::sendEvent(&window, &composed);
    EXPECT_EQ(Field->Text(), u"a7\"ção"_s);
    QInputMethodQueryEvent enabled(Qt::ImEnabled);
    QCoreApplication::sendEvent(&window, &enabled);
    EXPECT_TRUE(enabled.value(Qt::ImEnabled).toBool());
    TheStage().SetFocus(nullptr);
    // The event is used again and still holds true from before, so the window has to overwrite the
    // answer.
    QCoreApplication::sendEvent(&window, &enabled);
    EXPECT_FALSE(enabled.value(Qt::ImEnabled).toBool());
}

TEST_F(WindowTest, ThePointerReachesTheStageAndItsMenus) {
    Window window(TheStage());
    window.resize(2500, 1500); // twice the size, a hundred black rows above and below
    window.show();
    const auto mouse = [&](QEvent::Type type, QPointF at, Qt::MouseButton button) {
        QMouseEvent event(type, at, window.mapToGlobal(at), button, button, {});
        QCoreApplication::sendEvent(&window, &event);
    };
    const auto click = [&](QPointF at, Qt::MouseButton button) {
        mouse(QEvent::MouseButtonPress, at, button);
        mouse(QEvent::MouseButtonRelease, at, button);
    };
    TheStage().On<&WindowTest::Note>(Pointer::Click, this);
    // Half of 220 is 110, and (320 - 100) / 2 is 110 too, a point on the field, which stands at
    // (100, 100).
    click({220, 320}, Qt::LeftButton);
    EXPECT_EQ(TheStage().PointerPoint(), QPointF(110, 110));
    EXPECT_EQ(TheStage().Focus(), Field.Get());
    // Row 90 is in the black margin, so the two clicks together leave one entry.
    click({220, 90}, Qt::LeftButton);
    EXPECT_EQ(Take().size(), 1);

    Field->SetMarkedUpText(u"<a href='event:x'>aqui</a> não"_s);
    mouse(QEvent::MouseMove, {220, 320}, Qt::NoButton);
    EXPECT_EQ(window.cursor().shape(), Qt::PointingHandCursor);
    // Stage x goes from 110, on the link, to 145, on the plain text behind it.
    mouse(QEvent::MouseMove, {290, 320}, Qt::NoButton);
    EXPECT_EQ(window.cursor().shape(), Qt::IBeamCursor);

    const auto menu = Create<ContextMenu>();
    QString chosen;
    menu->OnOpen = [&] {
        menu->Items = {{u"Tela cheia"_s, true, false, [&] { chosen += u'a'; }},
                       {u"Versão 1"_s, false, true, [&] { chosen += u'b'; }}};
    };
    Field->SetContextMenu(menu);
    // An open menu is one more child of the stage, so the count tells whether it is there.
    const int before = TheStage().Count();
    const auto choose = [&](double y) {
        click({220, 320}, Qt::RightButton);
        EXPECT_EQ(TheStage().Count(), before + 1);
        // Offsets are in window pixels, two to a stage unit: 20 is 10 units below the point where
        // the menu was opened.
        click({240, 320 + y}, Qt::LeftButton);
        // Escape puts away a menu that the click may have left open, so the next round starts
        // without one.
        Press(window, Qt::Key_Escape);
        EXPECT_EQ(TheStage().Count(), before);
    };
    choose(20);  // the first item
    choose(70);  // the second can't be chosen
    choose(-50); // beside the menu
    EXPECT_EQ(chosen, u"a"_s);
}

TEST_F(WindowTest, ADoubleClickIsForWhatItBeganOn) {
    Window window(TheStage());
    window.resize(1250, 650);
    window.show();
    // New buttons cover the same spot and lie above the earlier ones. The window has the stage's
    // own size, so (350, 315) needs no scaling.
    const auto add = [this] {
        const auto button = Create<DisplayContainer>();
        button->Graphics().BeginFill(Qt::red);
        button->Graphics().DrawRect(300, 300, 100, 30);
        button->SetButtonMode(true);
        button->On<&WindowTest::Note>(Pointer::Click, this);
        TheStage().AddChild(button);
        return button;
    };
    const auto click = [&](quint64 time) {
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, {350, 315}, window.mapToGlobal(QPointF(350, 315)), Qt::LeftButton, Qt::LeftButton,
                              {});
            // The time between clicks is read from the events, so the test sets it: 150 ms is near
            // enough for a second click, while 400 ms starts afresh.
            event.setTimestamp(time);
            QCoreApplication::sendEvent(&window, &event);
        }
        return Take().join(u' ');
    };
    const auto below = add();
    EXPECT_EQ(click(1000), u"click"_s);
    EXPECT_EQ(click(1150), u"click again"_s);
    for (const quint64 time : {1300, 1450}) EXPECT_EQ(click(time), u"click"_s) << "who clicks on wants each of them";
    const auto question = add(); // which the click has opened
    // 150 ms after a click on the button below, this one lands on the question that has come up
    // over it and is swallowed, so hasty clicking can't answer it.
    EXPECT_EQ(click(1600), u""_s);
    EXPECT_EQ(click(2000), u"click"_s);
    question->SetVisible(false);
    // The same the other way round: with the question hidden, what lies beneath mustn't get its
    // second click.
    EXPECT_EQ(click(2150), u""_s);
    EXPECT_EQ(click(3000), u"click"_s);
    // The button clicked at 3000 leaves the stage, so its successor gets the second click instead
    // of nothing.
    below->RemoveFromParent(); // a list that is made anew goes on
    add();
    EXPECT_EQ(click(3150), u"click again"_s);
}

TEST_F(WindowTest, EntersAndLeavesTheFullScreen) {
    Window window(TheStage());
    window.show();
    TheStage().On<&WindowTest::NoteKey>(Key::Down, this);
    TheStage().SetDisplay(Stage::FullScreen);
    EXPECT_TRUE(window.windowStates() & Qt::WindowFullScreen);
    Press(window, Qt::Key_A, u"a"_s);
    // Plain FullScreen keeps keys from the stage; the mode set next lets them through.
    EXPECT_EQ(Take().size(), 0);
    TheStage().SetDisplay(Stage::FullScreenWithKeys);
    Press(window, Qt::Key_A, u"a"_s);
    EXPECT_EQ(Take().size(), 1);
    Press(window, Qt::Key_Escape);
    EXPECT_EQ(TheStage().Display(), Stage::Normal);
    EXPECT_FALSE(window.windowStates() & Qt::WindowFullScreen);
    for (const Stage::Displays display : {Stage::FullScreenWithKeys, Stage::Normal}) {
        Press(window, Qt::Key_F11);
        EXPECT_EQ(TheStage().Display(), display);
    }
    const auto settle = [&](Qt::WindowStates states) { // by the system's own means, which then tells of it
        window.setWindowStates(states);
        QWindowStateChangeEvent told({});
        QCoreApplication::sendEvent(&window, &told);
    };
    TheStage().SetDisplay(Stage::FullScreen);
    // A state that is gone again before the clock moves must not end the full screen. One that
    // lasts does count once the clock has moved by a second.
    settle(Qt::WindowMaximized); // on the way
    settle(Qt::WindowFullScreen);
    Clock::Advance(1000);
    EXPECT_EQ(TheStage().Display(), Stage::FullScreen);
    settle(Qt::WindowNoState);
    Clock::Advance(1000);
    EXPECT_EQ(TheStage().Display(), Stage::Normal);
    // Full screen that begins outside the stage becomes the mode with keys.
    settle(Qt::WindowFullScreen);
    Clock::Advance(1000);
    EXPECT_EQ(TheStage().Display(), Stage::FullScreenWithKeys);
}

TEST_F(WindowTest, RunsUntilTheApplicationExits) {
    // RunInWindow stays in the event loop, where nobody advances the test's clock, so time has to
    // flow by itself.
    Clock::FollowRealTime();
    TheStage().SetFrameRate(120);
    int frames = 0;
    TheStage().OnGameFrame = [&] {
        if (++frames == 3) Device::Exit();
    };
    EXPECT_EQ(RunInWindow(TheStage(), u"Jogo"_s), 0);
    // Exactly 3 means that no further frame ran after the exit.
    EXPECT_EQ(frames, 3);
}
} // namespace
