#include "Utilities/TGameUtil.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Module.h"
#include "Rows.h"

namespace {
struct Buttons : Game {
    Buttons() {
        const auto timeline = Create<Timeline>();
        timeline->Frames = 4;
        Clip->SetTimeline(timeline.Get());
        Clip->Graphics().BeginFill(Qt::red);
        Clip->Graphics().DrawRect(0, 0, 20, 20);
        TheStage().AddChild(Clip);
    }
    void Ignore() {}
    Ref<TimelineClip> Clip = Create<TimelineClip>();
};
using TGameUtilTest = Buttons;

TEST_F(TGameUtilTest, AFrameButtonFollowsThePointerWhileEnabled) {
    TGameUtil::setButtonMode(Clip, true);
    TGameUtil::setButtonMode(Clip, true);
    TheStage().PointerMove({5, 5});
    EXPECT_EQ(Clip->CurrentFrame(), 2);
    TheStage().PointerDown({5, 5});
    EXPECT_EQ(Clip->CurrentFrame(), 3);
    TheStage().PointerUp({5, 5});
    EXPECT_EQ(Clip->CurrentFrame(), 1);
    TGameUtil::setButtonMode(Clip, false);
    TheStage().PointerDown({5, 5});
    EXPECT_EQ(Clip->CurrentFrame(), 4);
    EXPECT_FALSE(Clip->ButtonMode());
}

TEST_F(TGameUtilTest, AScreensOwnListenerKeepsItsEvent) {
    Clip->On<&Buttons::Ignore>(Pointer::Over, this);
    TGameUtil::setButtonMode(Clip, true);
    TheStage().PointerMove({5, 5});
    EXPECT_EQ(Clip->CurrentFrame(), 1);
    TheStage().PointerDown({5, 5});
    EXPECT_EQ(Clip->CurrentFrame(), 3);
}

TEST_F(TGameUtilTest, AFilterButtonGlowsAndTurnsGrey) {
    TGameUtil::setSpriteButton(Clip, true);
    TheStage().PointerMove({5, 5});
    EXPECT_THAT(Clip->Filters(), testing::ElementsAre(TGameUtil::GetFilter(TGameUtil::highLightFilters)));
    TGameUtil::setSpriteButton(Clip, false);
    TheStage().PointerLeave();
    EXPECT_THAT(Clip->Filters(), testing::ElementsAre(TGameUtil::GetFilter(TGameUtil::rBlackFilters)));
}

TEST_F(TGameUtilTest, TimesAsTexts) {
    struct {
        double Seconds;
        const char16_t *Time, *NoDay, *Copy, *DayAndTime, *Small;
    } const cases[] = {
        {-5, u"00:00:00", u"00:00:00", u"00:00:00", u"00:00:00", u"00:00"},
        {59.9, u"00:00:59", u"00:00:59", u"00:00:59", u"00:00:59", u"00:59"},
        {86399, u"23:59:59", u"23:59:59", u"23:59:59", u"23:59:59", u"59:59"},
        {86400, u"1Dia", u"24:00:00", u"1Dia", u"1Dia 00:00:00", u"00:00"},
        {90061, u"1Dia", u"25:01:01", u"1Dia01:01:01", u"1Dia 01:01:01", u"01:01"},
    };
    for (const auto& [seconds, time, noDay, copy, dayAndTime, small] : cases) {
        EXPECT_EQ(TGameUtil::fomatTime(seconds), QString::fromUtf16(time));
        EXPECT_EQ(TGameUtil::fomatTime_NoDay(seconds), QString::fromUtf16(noDay));
        EXPECT_EQ(TGameUtil::fomatTime_Copy(seconds), QString::fromUtf16(copy));
        EXPECT_EQ(TGameUtil::FomatDayAndTime(seconds), QString::fromUtf16(dayAndTime));
        EXPECT_EQ(TGameUtil::fomatSmallTime(seconds), QString::fromUtf16(small));
    }
}

TEST_F(TGameUtilTest, APieSectorIsClosedUnlessItIsFull) {
    TGameUtil::drawCirle(Clip, 100, 90);
    EXPECT_TRUE(Clip->GraphicsIfAny()->Contains({30, -30}));
    EXPECT_FALSE(Clip->GraphicsIfAny()->Contains({-30, -30}));
    TGameUtil::drawCirle(Clip, 100, -400);
    EXPECT_TRUE(Clip->GraphicsIfAny()->Contains({-30, -30}));
}

TEST_F(TGameUtilTest, ASkillsEffectShowsItsFramesOverAndOver) {
    const auto row = AddRow<TSkillEffectConfig>(7);
    row->DurationVect = {100, 100};
    row->TotleDuration = 200;
    row->PivotX = 3;
    ModuleFile file;
    for (const int frame : {0, 1}) {
        const QString svg = u"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 %1 4'/>"_s.arg(4 + frame);
        file.Drawings.append(PartDrawing{0, 0, float(4 + frame), 4, svg});
        ModulePart part;
        part.Name = u"GTRes_Skill_7_%1"_s.arg(frame);
        part.Kind = ModulePart::Picture;
        part.Look = frame;
        file.Classes.append(part);
    }
    SModules->Add(Create<Module>(Module::Pack(file)));

    const auto bitmap = Create<BitmapNode>();
    Clock::Advance(250 - STimingCore->TickCount());
    STimingCore->Update();
    TGameUtil::ShowEffectById(bitmap, 7);
    const Ref<Picture> first = bitmap->GetPicture();
    ASSERT_TRUE(first);
    EXPECT_EQ(first->Width(), 4);
    EXPECT_EQ(bitmap->X(), -3);
    TGameUtil::ShowEffectById(bitmap, 7);
    EXPECT_EQ(bitmap->GetPicture(), first); // nothing to paint anew
    Clock::Advance(100);
    STimingCore->Update();
    TGameUtil::ShowEffectById(bitmap, 7);
    EXPECT_EQ(bitmap->GetPicture()->Width(), 5);
}
} // namespace
