/*
 * Checks the two banners that carry messages across the screen: announcements, which run in two
 * rows, and broadcasts, of which the newest stands for a while. Start creates a banner and waits
 * for its resources, Message wraps a text, and Run moves the clock and lets the banner work. The
 * tests then read which rows are in use.
 */
#include "Processors/Game/Marquee/TProcessorMarquee.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Marquee/TProcessorTyphon.h"

namespace {
struct TProcessorMarqueeTest : Game {
    TProcessorMarqueeTest() { LoadModules(u"-Common"_s); }
    // Runs before the members are destroyed, so the root is discarded while it and the core it was
    // built on still exist.
    ~TProcessorMarqueeTest() override { Root->Discard(); }

    template <class T> Ref<T> Start() {
        const auto banner = Create<T>(Root.Get());
        // Set before waiting, because Run works on Screen. A second Start replaces it, and the
        // earlier banner gets no more rounds.
        Screen = banner;
        EXPECT_TRUE(WaitUntil([&] {
            SResourcesCore->Update();
            Run();
            return banner->IsResourcesLoadCompleted();
        }));
        return banner;
    }
    void Run(int milliseconds = 0) {
        // The clock moves first, so that the timing core, the logic and the banner all see the new
        // time in this round.
        Clock::Advance(milliseconds);
        Frames();
        STimingCore->Update();
        SLogicsCore->Update();
        Screen->ResourcesProcess();
        Screen->LogicsProcess();
    }
    static Ref<THyperString> Message(const QString& text) {
        const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
        const auto element = SLogicsCore->PoolHyperString()->AcquireElementText();
        element->SetText(text);
        message->Add(element);
        return message;
    }
    // The rows in which a message runs.
    QList<int> Running() {
        // A bar's Y divided by its height gives the row, with fractions dropped. Hidden bars are
        // left out.
        QList<int> rows;
        for (const auto& component : Screen->Components())
            if (const auto* bar = dynamic_cast<TUIHyperStringMarquee*>(component.Get()); bar && bar->Visible())
                rows += qint32(bar->Y()) / TUIHyperStringMarquee::SIZE_Height;
        return rows;
    }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TProcessorGame> Screen;
};

TEST_F(TProcessorMarqueeTest, AnnouncementsPassTwoAtATime) {
    const auto marquee = Start<TProcessorMarquee>();
    marquee->StartMarquee(Message(u"Uma mensagem que é mais longa do que a outra"_s));
    marquee->StartMarquee(Message(u"Curta"_s));
    marquee->StartMarquee(Message(u"E a terceira"_s));
    Run();
    EXPECT_EQ(Running(), QList({0, 1}));
    Run(8'000); // at 100 pixels a second
    // A bare round after the jump, so that a message that ended in it can make way before the rows
    // are read.
    Run();
    EXPECT_EQ(Running(), QList({0, 1}));
    Run(400); // both have passed, and leave no empty bar
    Run();
    EXPECT_EQ(Running(), QList{0});

    Click(*Shown<TimelineClip>()); // the close button
    EXPECT_FALSE(marquee->Visible());
    marquee->StartMarquee(Message(u"Mais uma"_s));
    Run();
    EXPECT_TRUE(marquee->Visible());
    // One row, so the third message, which was running when he closed the banner, hasn't come back
    // with the new one.
    EXPECT_EQ(Running(), QList{0});
}

TEST_F(TProcessorMarqueeTest, BelowAWindowEachHasItsRow) {
    QList<double> tops;
    const auto run = [&](auto banner, double y, const QStringList& texts) {
        banner->SetY(y);
        for (const QString& text : texts) banner->StartMarquee(Message(text));
        banner->SetBelow(true);
        Run();
        Run();
        for (const auto& part : banner->Children()) // announcements have a close button each
            if (part->Visible()) tops += y + part->Y();
    };
    run(Start<TProcessorMarquee>(), 130, {u"Uma"_s, u"Duas"_s});
    run(Start<TProcessorTyphon>(), 180, {u"Vendo pergaminhos"_s});
    // Announcements lie at 530 and 610 and the broadcast at 570 between them, so the rows are 40
    // apart and none covers another.
    EXPECT_EQ(tops, QList<double>({610, 530, 610, 530, 570}));
}

TEST_F(TProcessorMarqueeTest, TheNewestBroadcastStandsForFiveSeconds) {
    const auto typhon = Start<TProcessorTyphon>();
    typhon->StartMarquee(Message(u"Vendo pergaminhos"_s));
    Run(2'000);
    typhon->StartMarquee(Message(u"Compro pergaminhos"_s));
    // 6900 after the first message but 4900 after the second, so the time counts from the newest.
    // Another 100 completes its five seconds.
    Run(4'900);
    EXPECT_EQ(Running().size(), 1);
    Run(100);
    EXPECT_EQ(Running().size(), 0);
}
} // namespace
