/*
 * Checks the announcements of new features: a panel appears on the lobby, turns into an icon that
 * flies to its place and then goes or stays. Level rises and quests put announcements in line, and
 * TakeTurn brings up the next. The fixture writes the announcements as table rows, sets the hero
 * at level 10 and enters the town, so later rises count from there. Time moves only through the
 * mocked clock, which lets the tests check single milliseconds.
 */
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Tween.h"
#include "Rows.h"

namespace {
struct SlowMovingAnyResourceTest : Game {
    SlowMovingAnyResourceTest() {
        Session::Current().SetRoot(Root);
        LoadModules(u"-Unlock"_s);
        SLogicsCore->Character()->Heros.Add(Hero);
        // A row holds its kind, the level (2) or quest (1) that triggers it, a name, the panel's
        // place, the icon's goal, whether the icon stays, and the icon itself. The row for level
        // 20 stops after its name on purpose, to test one that cannot be shown.
        for (const char16_t* cells : {u"2, 11, 'Forja', 400, 200, 700, 585, 0, 'MC_UnlockSmithy'",
                                      u"2, 13, 'Chakra', 400, 200, 760, 585, 0, 'MC_UnlockChakra'",
                                      u"1, 7, 'Mapa', 400, 200, 820, 585, 1, 'MC_UnlockTreasure'",
                                      u"1, 8, 'Torre', 400, 200, 880, 585, 1, 'MC_UnlockSmithy'", u"2, 20, 'Nada'",
                                      u"3, 21, 'Outra', 400, 200, 880, 585, 0, 'MC_UnlockSmithy'"})
            AddAnnouncement(QString::fromUtf16(cells));
        Rise(10);
        SlowMovingAnyResource::EnterTown(Lobby);
    }

    void AddAnnouncement(const QString& cells) {
        auto* row = AddRow<TConfigValue>(70130000 + FRows++);
        // The rows are written with single quotes for easy reading, but JSON needs double ones.
        row->Value = Value::FromJson(u'[' + QString(cells).replace(u'\'', u'"') + u']');
    }
    void Rise(quint32 level) {
        Hero->Level = level;
        SlowMovingAnyResource::LevelUp();
    }
    // What lies on the lobby: a panel's text, or an icon's place.
    QStringList Shown() {
        QStringList all;
        for (const auto& child : Lobby->Children()) {
            if (auto* panel = dynamic_cast<TimelineClip*>(child.Get()))
                all += panel->PartAs<TextField>(u"TF_Desc"_s)->Text();
            else if (dynamic_cast<SimpleButton*>(child.Get())) all += u"%1,%2"_s.arg(child->X()).arg(child->Y());
        }
        return all;
    }
    // Once the modules have been looked for.
    QStringList ShownNext() {
        SlowMovingAnyResource::TakeTurn();
        WaitUntil([&] {
            // The clock moves only while something loads, so that the waits measured afterwards
            // begin when the panel appears.
            if (SResourcesCore->Loading()) Clock::Advance(10);
            SResourcesCore->Update();
            Lobby->ResourcesProcess();
            return !SResourcesCore->Loading();
        });
        return Shown();
    }
    QStringList After(int milliseconds) {
        Clock::Advance(milliseconds);
        Tweens::RunFrame();
        return Shown();
    }

    // Each is made from the one above it, and members are set up in the order of their
    // declaration, before the constructor's body uses them.
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TProcessor> Lobby = Create<TProcessor>(Root.Get());
    Ref<THero> Hero = SLogicsCore->PoolCharacter()->AcquireHero();
    quint32 FRows = 0;
};
using testing::ElementsAre;
using testing::IsEmpty;

TEST_F(SlowMovingAnyResourceTest, AFeaturesIconFliesFromItsPanelToItsPlace) {
    Rise(11);
    EXPECT_THAT(ShownNext(), ElementsAre(u"Forja"_s));
    // The panel stands for 1300 ms, the flight takes 900 and the icon rests for 500 more. The
    // checks sit a millisecond before and right at the two ends.
    EXPECT_THAT(After(1299), ElementsAre(u"Forja"_s));
    EXPECT_THAT(After(1), ElementsAre(u"534,214"_s));
    EXPECT_THAT(After(900), ElementsAre(u"700,585"_s));
    EXPECT_THAT(After(499), ElementsAre(u"700,585"_s));
    EXPECT_THAT(After(1), IsEmpty());
}

TEST_F(SlowMovingAnyResourceTest, LevelsComeFirstAndOneWithoutAFeatureEndsThePass) {
    Rise(13);
    EXPECT_THAT(ShownNext(), ElementsAre(u"Chakra"_s));
    // The quest joins the line at once but must wait until the levels are through.
    SlowMovingAnyResource::HandleQuest(7);
    After(1300);
    After(1400);
    // The levels are taken from the highest down. Level 12 has no feature, which ends the pass;
    // the next Rise starts it again and reaches 11.
    EXPECT_THAT(ShownNext(), IsEmpty()); // level 12
    Rise(13);
    EXPECT_THAT(ShownNext(), ElementsAre(u"Forja"_s)); // 11
    After(1300);
    After(1400);
    EXPECT_THAT(ShownNext(), ElementsAre(u"Mapa"_s));
}

TEST_F(SlowMovingAnyResourceTest, TheIconOfTheSecondKindStaysUntilTheNextOne) {
    SlowMovingAnyResource::HandleQuest(99); // opens nothing
    SlowMovingAnyResource::HandleQuest(7);
    SlowMovingAnyResource::HandleQuest(8);
    ShownNext();
    After(1300);
    After(900);
    // After the usual 500 ms this icon is still there; the next announcement then clears it away,
    // so that Torre stands alone.
    EXPECT_THAT(After(500), ElementsAre(u"820,585"_s));
    EXPECT_THAT(ShownNext(), ElementsAre(u"Torre"_s));
    After(1300);
    EXPECT_THAT(After(900), ElementsAre(u"880,585"_s));
}

TEST_F(SlowMovingAnyResourceTest, OneThatCannotBeShownMakesRoomForTheNext) {
    // Entering the town anew takes 19 as the starting level, so the rise to 20 brings one
    // announcement and not ten.
    Hero->Level = 19;
    SlowMovingAnyResource::EnterTown(Lobby);
    ExpectError(u"No icon"_s);
    Rise(20);
    SlowMovingAnyResource::HandleQuest(7);
    // The broken one uses up its turn and reports the error; the next turn goes on to the quest.
    EXPECT_THAT(ShownNext(), IsEmpty());
    EXPECT_THAT(ShownNext(), ElementsAre(u"Mapa"_s));
}
} // namespace
