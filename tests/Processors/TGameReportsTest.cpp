/*
 * Sends error and performance reports to a web server inside the test and reads what arrives
 * there. The CDN root points at that server, the clock is moved by hand, and the reports come in
 * asynchronously, so each check first waits for the number of lines it expects.
 */
#include "Processors/Reports/TGameReports.h"

#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/TProcessor.h"
#include "devserver/ContentPages.h"
#include "devserver/Reports.h"

#include <QCoreApplication>

namespace {
using testing::HasSubstr;
using testing::Not;

struct TGameReportsTest : Game {
    TGameReportsTest() { SParametersCore->SetCdnRoot(Web.Address() + ContentPages::Root); }
    bool Arrive(int count) {
        return WaitUntil([&] { return Site.Lines.size() >= count; });
    }
    // Frames until this moment; the report, when there is one.
    std::pair<std::string, std::string> RunUntil(qint64 time, int frames) {
        const qsizetype before = Site.Lines.size();
        const qint64 start = Clock::Now();
        for (int i = 1; i <= frames; ++i) {
            // Each moment is worked out from the start, so rounding doesn't add up. With 60'000
            // over 1799 frames the steps are 33 or 34, hence the worst frame of 34 below.
            Clock::Advance(start + (time - start) * i / frames - Clock::Now());
            Sent.MedirQuadro(TheStage(), Layers);
            SProcessors->PerfilAtivo = Sent.AmostrarQuadro();
        }
        // A pair of empty strings means that no report came in time.
        if (!Arrive(int(before) + 1)) return {};
        return {Site.Lines.last().Text.toStdString(), Site.Lines.last().Detail.toStdString()};
    }

    WebServer Web;
    ::Reports Site{Web};
    TGameReports Sent;
    Ref<DisplayContainer> Layers = Create<DisplayContainer>();
};

TEST_F(TGameReportsTest, TellsOfEachErrorOnce) {
    // Four errors, two different texts: only the first of each is sent.
    for (const int i : {1, 1, 2, 1}) {
        const QString text = u"Erro %1: ação & reação"_s.arg(i);
        ExpectError(text);
        Report(text);
    }
    EXPECT_TRUE(Arrive(2));
    EXPECT_EQ(Site.Lines[1].Number, 2);
    EXPECT_EQ(Site.Lines[1].Text, u"Erro 2: ação & reação"_s);

    // With the two above, 18 of these 25 fill the limit of 20. They differ only behind the 300
    // letters that are sent, so they are told apart before the text is cut.
    for (int i = 0; i < 25; ++i) {
        ExpectError(u"mais"_s);
        Report(QString(300, u'é') + u"mais %1"_s.arg(i));
    }
    EXPECT_TRUE(Arrive(20));
    EXPECT_EQ(Site.Lines.last().Text, QString(300, u'é'));
    // Gives a line too many the chance to arrive before the final count.
    QCoreApplication::processEvents();
    EXPECT_EQ(Site.Lines.size(), 20);
}

TEST_F(TGameReportsTest, TellsHowTheGamePerforms) {
    const auto clip = Create<TimelineClip>();
    clip->SetName(u"Fogo"_s);
    clip->SetVisible(false);
    Layers->AddChild(clip);
    TheStage().AddChild(Layers);

    Clock::Advance(1000);
    Sent.MedirQuadro(TheStage(), Layers);
    // The details give the average over the samples: 720 / 359 is 2.0. Of 1799 frames every fifth
    // is sampled.
    SProcessors->Perfil[u"TSlow"_s] = 720;
    const auto [first, firstDetails] = RunUntil(61'000, 1799);
    EXPECT_THAT(first, HasSubstr(" min=1 fps=30.0 quadro=33.3 pior=34 "));
    EXPECT_THAT(first, HasSubstr(" obj=3 vis=2 anim=0 anesc=0 qual=high vel=1 "));
    EXPECT_THAT(firstDetails, HasSubstr("camadas TimelineClip(Fogo)~=1 | cache Model=0 "));
    EXPECT_THAT(firstDetails, HasSubstr(" | perfil(amostras=359) TSlow=2.0"));
    EXPECT_THAT(firstDetails, Not(HasSubstr("dentro")));

    // One single frame of 240'000 milliseconds, so the rate rounds to 0.0. The fifth minute also
    // adds what is inside the layers, which the first leaves out.
    const auto [fifth, fifthDetails] = RunUntil(301'000, 1);
    EXPECT_THAT(fifth, HasSubstr(" min=5 fps=0.0 quadro=240000.0 "));
    EXPECT_THAT(fifthDetails, HasSubstr(" | dentro TimelineClip(Fogo)~:"));
}
} // namespace
