/*
 * Checks the display helpers of TGameUtil on a real stage: button states, time texts, pie sectors,
 * skill effects, pictures loaded on demand, and announcements as HTML. The tests share a fixture
 * with one clip, which they drive through pointer events. Where time matters they advance the
 * clock and then call Update on the timing core, since the helpers are to see the new time.
 * Pictures arrive later than they are asked for, so those tests wait and let frames pass before
 * they look.
 */
#include "Utilities/TGameUtil.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Pictures.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Module.h"
#include "Rows.h"

namespace {
// The clip has four frames because a frame button uses 1 to 4, and a red square of 20 by 20 so
// that the pointer at (5, 5) hits it.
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

// Frame 2 is for the pointer over the button, 3 for pressed, 4 for disabled. Releasing goes to 1
// and not to 2, although the pointer is still over the clip. Once disabled, a press leaves it on
// 4.
TEST_F(TGameUtilTest, AFrameButtonFollowsThePointerWhileEnabled) {
    TGameUtil::setButtonMode(Clip, true);
    // Setting the same mode twice must not disturb the frames that follow.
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

// The screen listens for Over itself, so the button leaves that event alone and the clip stays on
// frame 1. Nobody has taken the press, so that still leads to frame 3.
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
    // The pointer's leaving must not take the grey filter away from a disabled button.
    TheStage().PointerLeave();
    EXPECT_THAT(Clip->Filters(), testing::ElementsAre(TGameUtil::GetFilter(TGameUtil::rBlackFilters)));
}

// 90061 is 86400 + 3600 + 60 + 1, a day and 01:01:01. Negative times count as 0 and fractions are
// cut off. From a day on, fomatTime shows days alone, and fomatTime_Copy adds the clock only if
// something is left over. fomatSmallTime drops the hours, so 86399 gives 59:59.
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
        {172800, u"2Dia", u"48:00:00", u"2Dia", u"2Dia 00:00:00", u"00:00"},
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
    // The quarter runs from the top to the right: y grows downwards, so (30, -30) lies in it and
    // (-30, -30) doesn't.
    TGameUtil::drawCirle(Clip, 100, 90);
    EXPECT_TRUE(Clip->GraphicsIfAny()->Contains({30, -30}));
    EXPECT_FALSE(Clip->GraphicsIfAny()->Contains({-30, -30}));
    // An angle beyond a whole turn, in either direction, gives the full circle, which holds the
    // other point too.
    TGameUtil::drawCirle(Clip, 100, -400);
    EXPECT_TRUE(Clip->GraphicsIfAny()->Contains({-30, -30}));
}

TEST_F(TGameUtilTest, ASkillsEffectShowsItsFramesOverAndOver) {
    const auto row = AddRow<TSkillEffectConfig>(7);
    // Two frames of 100 each make a round of 200.
    row->DurationVect = {100, 100};
    row->TotleDuration = 200;
    row->PivotX = 3;
    ModuleFile file;
    for (const int frame : {0, 1}) {
        const QString svg = u"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 %1 4'/>"_s.arg(4 + frame);
        // The pictures are 4 and 5 wide, so the width tells which frame is shown.
        file.Drawings.append(PartDrawing{0, 0, float(4 + frame), 4, svg});
        ModulePart part;
        part.Name = u"GTRes_Skill_7_%1"_s.arg(frame);
        part.Kind = ModulePart::Picture;
        part.Look = frame;
        file.Classes.append(part);
    }
    SModules->Add(Create<Module>(Module::Pack(file)));

    const auto bitmap = Create<BitmapNode>();
    // This brings the tick count to 250 whatever it was before. 250 is 50 into the second round,
    // so the first frame shows; 100 later it is 150 into it, and the second one does.
    Clock::Advance(250 - STimingCore->TickCount());
    STimingCore->Update();
    TGameUtil::ShowEffectById(bitmap, 7);
    const Ref<Picture> first = bitmap->GetPicture();
    ASSERT_TRUE(first);
    EXPECT_EQ(first->Width(), 4);
    // The bitmap moves against the pivot, so a PivotX of 3 puts it at -3.
    EXPECT_EQ(bitmap->X(), -3);
    TGameUtil::ShowEffectById(bitmap, 7);
    EXPECT_EQ(bitmap->GetPicture(), first); // nothing to paint anew
    Clock::Advance(100);
    STimingCore->Update();
    TGameUtil::ShowEffectById(bitmap, 7);
    EXPECT_EQ(bitmap->GetPicture()->Width(), 5);
}

TEST_F(TGameUtilTest, APictureIsAskedForUntilItHasCome) {
    Pictures pictures;
    const auto bitmap = Create<BitmapNode>();
    const auto show = [&](quint32 texture) {
        return TGameUtil::ShowImageByID(TGameUtil::Type_SkillPic, bitmap, 7, texture);
    };
    // The picture isn't there yet, so the answer is null, and asking again while it loads changes
    // nothing.
    EXPECT_FALSE(show(1));
    EXPECT_FALSE(show(1));
    EXPECT_FALSE(bitmap->GetPicture());
    const auto hidden = Create<BitmapNode>();
    hidden->SetVisible(false);
    // A hidden bitmap doesn't have its picture fetched: below, only texture 1 is known until this
    // one becomes visible.
    TGameUtil::ShowImageByID(TGameUtil::Type_SkillPic, hidden, 7, 2);
    ASSERT_TRUE(WaitUntil([&] { return pictures.Loaded(); }));
    Frames();
    EXPECT_TRUE(bitmap->GetPicture()); // by itself
    EXPECT_EQ(SResourcesCore->TexturesSkillIcon()->KnownIdentifiers(), QList<quint32>{1});
    hidden->SetVisible(true);
    Frames();
    EXPECT_EQ(SResourcesCore->TexturesSkillIcon()->KnownIdentifiers().size(), 2);

    const auto pivot = show(1);
    EXPECT_TRUE(bitmap->GetPicture());
    EXPECT_EQ(bitmap->X(), -pivot->X());
    bitmap->Move(500, 0);
    show(1);
    // The place is set only when the picture changes, so a screen may move the bitmap afterwards
    // and keep calling.
    EXPECT_EQ(bitmap->X(), 500); // it shows already
    // Texture 0 means no picture and clears the bitmap.
    EXPECT_FALSE(show(0));
    EXPECT_FALSE(bitmap->GetPicture());
}

TEST_F(TGameUtilTest, EachTypeOfPictureHasItsFolder) {
    struct {
        qint32 Type;
        QString Still, Animated;
    } const cases[] = {{TGameUtil::Type_None, {}, {}},
                       {TGameUtil::Type_HeadIcon, u"TexturesHeadIcon"_s, {}},
                       {TGameUtil::Type_Model, u"TexturesModel"_s, u"TexturesModel"_s},
                       {TGameUtil::Type_LittlePet, {}, u"TexturesUserTitle"_s},
                       {TGameUtil::Type_Wing, u"TexturesWing"_s, u"TexturesWing"_s},
                       {TGameUtil::Type_Emblem, {}, u"TexturesEmblem"_s},
                       {TGameUtil::Type_Dafuben, u"TexturesDafuben"_s, {}},
                       {TGameUtil::Type_Dafuben + 1, {}, {}}};
    // The names are joined, so a texture asked for in two folders doesn't match a single name.
    const auto asked = [](quint32 texture) {
        QString names;
        for (const QString& name : {u"TexturesHeadIcon"_s, u"TexturesModel"_s, u"TexturesUserTitle"_s,
                                    u"TexturesWing"_s, u"TexturesEmblem"_s, u"TexturesDafuben"_s})
            if (SResourcesCore->GetRepositoryByName(name)->KnownIdentifiers().contains(texture)) names += name;
        return names;
    };
    quint32 texture = 0;
    for (const auto& [type, still, animated] : cases) {
        // Each call gets a new number, so what an earlier call asked for can't be mistaken for its
        // own. The request is made even without a bitmap; types without a folder ask nowhere.
        TGameUtil::ShowImageByID(type, nullptr, 0, ++texture);
        EXPECT_EQ(asked(texture), still) << type;
        TGameUtil::ShowAnimationByID(type, nullptr, 0, ++texture);
        EXPECT_EQ(asked(texture), animated) << type;
    }
}

TEST_F(TGameUtilTest, AnnouncementsNameWhatTheyTellOf) {
    // An entry holds a colour, a text and further numbers. 16711680 is ff0000, and 255 gives ff
    // without leading zeros. The item's colour 0 gives way to the default ffffff.
    const Value data = Value::FromJson(QByteArray(R"({"player_1":[16711680,"<b>Rui",7,9],"item":[0,"Espada",12],
        "reward_2":[255,"Ouro",50],"other":[1,"?"]})"));
    const auto text = [&](const QString& pattern) {
        return TGameUtil::MakeHtmlTextStr(data, 0xFFFFFF, pattern, u"post"_s);
    };
    const QString link = u"<font color='#%1'><a href='event:post,%2'><u>%3</u></a></font>"_s;
    // The link carries the entry's third value and the player's fourth, so the item has 12 of its
    // own and 9 from player_1. The player's name is escaped, so its <b> shows as text.
    EXPECT_EQ(text(u"$player_1$ achou $item$"_s), link.arg(u"ff0000"_s, u"7,9"_s, u"&lt;b&gt;Rui"_s) +
                                                      u"<font color='#ffffff'> achou </font>"_s +
                                                      link.arg(u"ffffff"_s, u"12,9"_s, u"Espada"_s));
    EXPECT_EQ(text(u"reward_2$other"_s), link.arg(u"ff"_s, u"0,0"_s, u"Ouro*50"_s).repeated(2));
    EXPECT_EQ(text(u"$$"_s), QString());
    EXPECT_EQ(TGameUtil::MakeHtmlTextStr({}, 0, u"item"_s), QString());
}
} // namespace
