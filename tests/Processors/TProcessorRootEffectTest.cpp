/*
 * Checks the texts that float over the game: where they stand, how they move and fade, and when
 * their objects are used again. TTexts opens up the text layer of the effect processor so that
 * tests can read single texts and the rows they stand in. Pass moves the clock, updates the timing
 * core and then lets the effects perform, in that order, so the effects see the new time. Most
 * tests import texts, let time pass and compare positions.
 */
#include "Processors/Game/Effects/TProcessorRootEffect.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"

namespace {
using testing::ElementsAre;

struct TTexts : TProcessorRootEffect {
    // Gives null once the text at this index has ended, which the tests use to see that it is
    // over.
    TEffectTextLinearCrossfade* Text(int i) const {
        return dynamic_cast<TEffectTextLinearCrossfade*>(FLayerText->GetEffectByIndex(i).Get());
    }
    // How far each text's line lies above the usual place, the oldest first. One that was ended is left out.
    QList<int> Rows() const {
        QList<int> rows;
        for (int i = 0; i < FLayerText->Count(); ++i)
            if (Text(i)->Render()) rows += COORDINATE_TextY - int(Text(i)->SourceY());
        // A larger number means higher on the screen, and a negative one lies below the usual
        // place.
        return rows;
    }
};

struct TProcessorRootEffectTest : Game {
    void Pass(qint64 milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
        Texts->LogicsPerform();
    }
    void Import(int count) {
        for (int i = 0; i < count; ++i) Texts->ImportText(u"Ganhou %1"_s.arg(i));
    }
    void Refuse() { Texts->ImportText(Refusal); }
    Ref<TTexts> Texts = Create<TTexts>(nullptr);
    QString Refusal = u"Tire antes o anel"_s;
};

TEST_F(TProcessorRootEffectTest, ADoubleClickIsRefusedOnce) {
    const auto button = Create<DisplayContainer>();
    button->Graphics().BeginFill(Qt::red);
    button->Graphics().DrawRect(0, 0, 100, 30);
    button->On<&TProcessorRootEffectTest::Refuse>(Pointer::Click, this);
    TheStage().AddChild(button);
    // again marks the press as the second of a double click. A text is held back just when that
    // mark is set and the words are the same as before: a new single click shows it once more, and
    // so does a double click with other words.
    const auto rows = [&](bool again) {
        TheStage().PointerDown({50, 15}, Stage::NoModifiers, again);
        TheStage().PointerUp({50, 15});
        return Texts->Rows().size();
    };
    EXPECT_EQ(rows(false), 1);
    EXPECT_EQ(rows(true), 1);
    EXPECT_EQ(rows(false), 2) << "he asks once more";
    Refusal = u"Falta prata"_s;
    EXPECT_EQ(rows(true), 3) << "something else";
}

TEST_F(TProcessorRootEffectTest, EarlierTextsMakeRoom) {
    Import(6);
    EXPECT_THAT(Texts->Rows(), ElementsAre(150, 120, 90, 60, 30, 0));
    // The five newer texts move up by 30 each, from 120 to 150 and so on. The oldest would come to
    // 180 and is gone, and the empty text adds no row at 0.
    Texts->ImportText({}); // shows nothing, and moves the others all the same
    EXPECT_THAT(Texts->Rows(), ElementsAre(150, 120, 90, 60, 30));

    TEffectCoordinateParameters aside;
    // A text that isn't parallel keeps its own place: 300 - 355 gives -55. Later imports must
    // neither move it nor leave a gap for it.
    aside.SetIsParallelOutput(false);
    Texts->ImportText(u"Aviso"_s, nullptr, &aside);
    EXPECT_EQ(Texts->Rows().last(), -55); // its own place, 355
    Import(2);
    EXPECT_THAT(Texts->Rows().last(3), ElementsAre(-55, 30, 0));
    // With 0 as the last argument the other parallel texts make way and the new one stands alone
    // at 0. The text set aside stays.
    Texts->ImportText(u"Sozinho"_s, nullptr, nullptr, 0);
    EXPECT_THAT(Texts->Rows().last(2), ElementsAre(-55, 0));
}

TEST_F(TProcessorRootEffectTest, ListsDontCoverEachOther) {
    for (int i = 0; i < 3; ++i) Texts->ImportText(u"Recompensa recebida!\nPrata*500\nOuro*9"_s);
    // Texts of several lines are spaced by their measured height. The 30 used for single lines
    // would let them overlap.
    const int height = Texts->Text(0)->TextHeight();
    EXPECT_THAT(Texts->Rows(), ElementsAre(2 * height, height, 0));
}

TEST_F(TProcessorRootEffectTest, ATextStandsStillAndThenRises) {
    Import(1);
    TEffectTextLinearCrossfade* text = Texts->Text(0);
    struct {
        int After, Y;
        // Y falls by 0.15 per millisecond in motion, with a stop of 700 ms between 70 and 770. At
        // 1780 that makes 1080 ms of motion, or 162, and 300 - 162 = 138. Alpha grows over 80 ms,
        // so 70 gives 0.875.
        double Alpha;
    } cases[] = {{0, 300, 0}, {40, 294, 0.5}, {70, 289, 0.875}, {770, 289, 0.875}, {900, 270, 1}, {1780, 138, 0.5}};
    int now = 0;
    for (const auto& each : cases) {
        // After counts from the start, while Pass wants a step. exchange hands back the old time
        // as it stores the new one, so the step to 770 is 700.
        Pass(each.After - std::exchange(now, each.After));
        EXPECT_EQ(text->Y(), each.Y) << each.After;
        EXPECT_NEAR(text->Alpha(), each.Alpha, 0.01) << each.After;
        EXPECT_EQ(text->X(), 620);
        EXPECT_TRUE(text->Visible());
    }
    // The text leaves the layer in one pass and is hidden by the next. After that the object goes
    // back into use, and the following import gets the same pointer.
    Pass(2000);
    EXPECT_FALSE(Texts->Text(0));
    Pass(1);
    EXPECT_FALSE(text->Visible());
    Import(1);
    EXPECT_EQ(Texts->Text(0), text);
}

TEST_F(TProcessorRootEffectTest, ColouredRangesBelongToTheirTextAndEndWithIt) {
    TEffectTextParameters look;
    look.EffectTextFormats() = {{.Color = Qt::green}, {.Color = Qt::red}, {.Color = Qt::blue}};
    // The end of a range is not part of it: in Força +12, places 6 and 7 are green and 8 is red.
    // The limits of 4'000'000'000 are too large for a signed 32-bit number and must not turn
    // negative; the blue range starts far behind the text and colours nothing.
    look.FormatsBeginIndex() = {6, 8, 4'000'000'000};
    look.FormatsEndIndex() = {8, 4'000'000'000, 4'000'000'001};
    Texts->ImportText(u"Força +12"_s, &look);
    // Clearing the parameters must not take the colours from the first text, nor may the second
    // inherit them.
    look.Clear();
    Texts->ImportText(u"Agilidade"_s, &look);
    Import(1);
    Pass(0);
    const auto colors = [&](int i) {
        const auto* field = dynamic_cast<TPainterText&>(*Texts->Text(i)->ChildAt(0)).ChildAt(0);
        QStringList all;
        for (int at = 0; at < 9; ++at) all += dynamic_cast<const TextField*>(field)->Format(at).Color->name();
        all.removeDuplicates();
        return all;
    };
    EXPECT_THAT(colors(0), ElementsAre(u"#ffffff"_s, u"#00ff00"_s, u"#ff0000"_s));
    EXPECT_THAT(colors(1), ElementsAre(u"#ffffff"_s));
}

TEST_F(TProcessorRootEffectTest, TheShakeFollowsTheSpeedOfTheGame) {
    const auto blur = [&](int i) {
        const auto& filters = Texts->Text(i)->ChildAt(0)->Filters();
        return filters.isEmpty() ? 0 : dynamic_cast<const BlurFilter&>(*filters.first()).BlurX;
    };
    Tweens::SetSpeed(2);
    Import(1);
    Frames(1); // 33 of 40 ms
    EXPECT_GT(blur(0), 5);
    Frames(3);
    EXPECT_EQ(blur(0), 0);
    // The speed isn't bound to the fixture, so it is set back to 1 here; otherwise later tests
    // could run at double speed.
    Tweens::SetSpeed(1);
}
} // namespace
