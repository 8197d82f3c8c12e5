/*
 * Tests the lobby's shortcut bars together with the announcements of what has been unlocked. The
 * fixture puts unlock rows and the player's level into SLogicsCore, which Bars and Unlock both
 * work from, and its Run drives the two frame by frame. Buttons come only after
 * CheckUnlockShortcutsState has been called once; what is unlocked later is announced first.
 * Opened collects what the bars open, and Closed counts the windows that gave way to a link.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"

#include "Lobby.h"
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/Streamization/Unlocks/TUnstreamizerUnlocks.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Unlocks/TUnlocks.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"
#include "Processors/Game/Lobby/Shell/Unlock/TProcessorUnlock.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Rows.h"

#include <QTemporaryDir>

using namespace CONST_SHORTCUTS;

namespace {
struct TProcessorShortcutsTest : Lobby {
    TProcessorShortcutsTest() {
        LoadLobbyModules();
        TUnstreamizerUnlocks().Unstreamize(*SLogicsCore->Unlocks()); // what nothing locks
        // Mail is free from the start, Arena and Strengthen need level 12, and Tower waits for
        // quest 1001. The player starts at level 3, so the last three are locked at first.
        Row(POSITION_Function, TYPE_Function_Mail, TUnlock::UNLOCK_Condition_Unlocked, 0);
        Row(POSITION_Activity, TYPE_Activity_Arena, TUnlock::UNLOCK_Condition_Level, 12);
        Row(POSITION_Function, TYPE_Function_Strengthen, TUnlock::UNLOCK_Condition_Level, 12);
        Row(POSITION_Activity, TYPE_Activity_Tower, TUnlock::UNLOCK_Condition_Quest, 1001);
        SLogicsCore->Character()->Heros.Add(Create<THero>());
        SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
        Level(3);

        Bars = Create<TProcessorShortcuts>(Root.Get(), Parameters.Get());
        // Bars gets itself under its own class name, null for an empty name and Window for all
        // others, so each feature has something to stand for it.
        Parameters->OnFeature = [this](const QString& name) -> TProcessorGame* { // there is one behind each button
            if (name == ClassName<TProcessorShortcuts>()) return Bars;
            return name.isEmpty() ? nullptr : Window.Get();
        };
        // Writes down position, type and sub: mail opened by a link with 4 becomes "1.7(4)", and
        // by its button "1.7(0)".
        Bars->OnOpen = [this](quint32 position, quint32 type, qint32 sub, Object*) {
            Opened += u"%1.%2(%3)"_s.arg(position).arg(type).arg(sub);
            return true;
        };
        Unlock = Create<TProcessorUnlock>(Root.Get(), Parameters.Get());
        Show(POSITION_Function);
        Show(POSITION_Activity);
        Run(8);
    }
    void Row(quint32 position, quint32 type, quint32 condition, quint32 value) {
        const auto unlock = Create<TUnlock>();
        unlock->Position = position;
        unlock->Localtion = type;
        unlock->UnlockCondition = condition;
        unlock->UnlockValue = value;
        SLogicsCore->Unlocks()->Add(unlock);
    }
    // Only sets the value. Tests that need the news of it to go round call
    // SLobbyNews->Level.Tell() themselves.
    void Level(quint32 level) { SLogicsCore->Character()->MainHero()->Level = level; }
    void Show(quint32 bar) {
        TLobbyShortcutModes modes(bar);
        modes.ShortcutModesReset(TLobbyShortcutModes::SHORTCUTMODE_Show);
        Bars->ShortcutsSetup(modes);
    }
    // In each round both processors do their resources and then their logic, Bars before Unlock.
    // Without this loop neither would move on, as no game drives them here.
    void Run(int frames) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            for (TProcessor* each : std::initializer_list<TProcessor*>{Bars, Unlock}) {
                each->ResourcesProcess();
                each->LogicsProcess();
            }
        }
    }

    Ref<TProcessorShortcuts> Bars;
    Ref<TProcessorUnlock> Unlock;
    Ref<TProcessorLobbyWindows> Window = Create<TProcessorLobbyWindows>(Root.Get(), Parameters.Get());
    QStringList Opened;
};

// A link to something unlocked opens it and closes the window it was in. A link to something
// locked does neither and tells what is missing.
TEST_F(TProcessorShortcutsTest, ALinkOpensWhatIsUnlocked) {
    Unlock->CheckUnlockShortcutsState();
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Function, TYPE_Function_Mail, 4);
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Activity, TYPE_Activity_CopyHero); // always
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Avatar, TYPE_Avatar_Military, 1);
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Map, TYPE_Map_Friend);
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Additional, TYPE_Additional_Tavern);
    EXPECT_EQ(Opened, QStringList({u"1.7(4)"_s, u"2.4(0)"_s, u"6.1(1)"_s, u"8.3(0)"_s, u"9.0(0)"_s}));
    EXPECT_EQ(Closed, 5);
    Opened.clear();
    // Each is refused for another reason: Arena by its level, Tower by its quest, and Mall, for
    // which the fixture adds no row, with level 0 in the text.
    for (const quint32 type : {TYPE_Activity_Arena, TYPE_Activity_Tower, TYPE_Activity_Mall})
        Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Activity, type);
    EXPECT_EQ(Opened, QStringList());
    EXPECT_EQ(Closed, 5);
    EXPECT_EQ(TakeTold(), u"~No nível 12 você libera: Arena."_s);
    EXPECT_EQ(TakeTold(), u"~Com o avanço da história principal você libera: Torre."_s);
    EXPECT_EQ(TakeTold(), u"~No nível 0 você libera: Loja."_s);
}

// What is open at the first check gets its button quietly; what opens later is announced, and its
// button stays unseen until then.
TEST_F(TProcessorShortcutsTest, AButtonComesWithItsLevel) {
    EXPECT_EQ(Bars->Button(POSITION_Function, TYPE_Function_Mail), nullptr); // nothing is known of the player
    Unlock->CheckUnlockShortcutsState();
    Run(1);
    DisplayNode* mail = Bars->Button(POSITION_Function, TYPE_Function_Mail);
    ASSERT_NE(mail, nullptr);
    EXPECT_FALSE(Unlock->Visible()); // he had it before
    Click(*mail);
    EXPECT_EQ(Opened, QStringList{u"1.7(0)"_s});

    Level(12);
    Run(2);
    EXPECT_TRUE(Unlock->Visible());
    DisplayNode* arena = Bars->Button(POSITION_Activity, TYPE_Activity_Arena);
    ASSERT_NE(arena, nullptr);
    // The button has its place in the bar already but is fully transparent. It gets its alpha of 1
    // by the time the announcement is over.
    EXPECT_EQ(arena->Alpha(), 0);
    Run(60);
    Snapshot();
    Run(120);
    EXPECT_EQ(arena->Alpha(), 1);
    EXPECT_FALSE(Unlock->Visible());

    // Adds ten rows, types 2 to 11, that all open at level 20. At 180 frames each they would take
    // 1800, but after 6 * 180 = 1080 the announcements must be over.
    for (quint32 type = 2; type < 12; ++type) Row(POSITION_Activity, type, TUnlock::UNLOCK_Condition_Level, 20);
    Level(20);
    SLobbyNews->Level.Tell();
    Run(6 * 180); // as long as six take
    EXPECT_FALSE(Unlock->Visible()) << "nobody watches ten of them";
    // An entry whose announcement was passed over still counts as unlocked.
    EXPECT_TRUE(SLogicsCore->Unlocks()->IsUnlocked(POSITION_Activity, 11));
}

// The unlock announcement and the SlowMovingAnyResource panel both want to show at level 12. They
// must wait for the end of a fight and then come one after the other.
TEST_F(TProcessorShortcutsTest, OnePanelAtATimeTellsWhatHasOpened) {
    AddRow<TConfigValue>(70130000)->Value =
        Value::FromJson(uR"([2, 12, "Forja", 400, 200, 700, 585, 0, "MC_UnlockSmithy"])"_s);
    Unlock->CheckUnlockShortcutsState();
    SlowMovingAnyResource::EnterTown(Root.Get());
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_BATTLESENCE;
    Level(12);
    SlowMovingAnyResource::LevelUp();
    Run(60);
    EXPECT_FALSE(Unlock->Visible() || SlowMovingAnyResource::Shows()) << "he fights";
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
    int shown = 0;
    // Goes frame by frame until the second panel shows, 600 frames at most, and checks each time
    // that the two aren't visible together. The count in shown proves that the announcement did
    // come first.
    for (int i = 0; i < 600 && !SlowMovingAnyResource::Shows(); ++i) {
        Run(1);
        shown += Unlock->Visible();
        EXPECT_FALSE(Unlock->Visible() && SlowMovingAnyResource::Shows());
    }
    EXPECT_GT(shown, 0);
    EXPECT_TRUE(SlowMovingAnyResource::Shows());
}

// Arena and Strengthen both open at level 12, and one click must end the announcements of both and
// leave their buttons usable.
TEST_F(TProcessorShortcutsTest, AClickEndsTheAnnouncementsOfAllThatHasOpened) {
    Unlock->CheckUnlockShortcutsState();
    Level(12);
    Run(2);
    Stage::Main().ClickAt({600, 600}); // meant for something else: he can't have read it yet
    EXPECT_TRUE(Unlock->Visible());
    // A click counts only after the announcement has been up for TIME_Read, so the same click that
    // did nothing before ends it now.
    Clock::Advance(TUIWindow::TIME_Read);
    Stage::Main().ClickAt({600, 600});
    Run(2);
    EXPECT_FALSE(Unlock->Visible());
    EXPECT_EQ(Bars->Button(POSITION_Activity, TYPE_Activity_Arena)->Alpha(), 1);
    EXPECT_TRUE(Bars->Button(POSITION_Function, TYPE_Function_Strengthen));
}

TEST_F(TProcessorShortcutsTest, GiftsAndEventsWaitForNewPlayers) {
    // The button's level comes from this row: it must be missing at level 9 and there at 10, the
    // number in the first pair.
    AddRow<TConfigValue>(60130090)->Value = Value::FromJson(u"[[3,10],[4,12]]"_s);
    for (const quint32 level : {9, 10}) {
        Level(level);
        SLobbyNews->Level.Tell();
        const bool shows = Bars->Button(POSITION_Active_Special, TYPE_Active_Special_Discord) != nullptr;
        EXPECT_EQ(shows, level == 10);
    }
}

// The bar's Strengthen has no row of its own in the fixture. Its lock, and the level 12 in the
// refusal, come from the row of the same button in the function bar.
TEST_F(TProcessorShortcutsTest, TheAlwaysOnBarFollowsTheButtonsItStandsFor) {
    Show(POSITION_Constantly);
    Unlock->CheckUnlockShortcutsState();
    Run(1);
    EXPECT_EQ(Bars->Button(POSITION_Constantly, TYPE_Constantly_Strengthen), nullptr);
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Constantly, TYPE_Constantly_Strengthen);
    EXPECT_EQ(TakeTold(), u"~No nível 12 você libera: Forja."_s);
    Level(12);
    // Long enough for the announcements to pass, so that the button is there to be clicked.
    Run(600);
    DisplayNode* smithy = Bars->Button(POSITION_Constantly, TYPE_Constantly_Strengthen);
    ASSERT_NE(smithy, nullptr);
    Click(*smithy);
    EXPECT_EQ(Opened, QStringList{u"7.0(0)"_s});
    const auto told = SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_LobbyTutorial);
    ASSERT_TRUE(told);
    EXPECT_EQ(told->Identifier(), 1806u); // as the one of the function bar
}

// No unlock row is added for this button and no check is called, so its limit of level 20 holds
// apart from the others: 19 is refused, 20 opens.
TEST_F(TProcessorShortcutsTest, TheWayToBecomeStrongerHasItsLevel) {
    TLobbyShortcutModes modes(POSITION_Avatar);
    modes.ShortcutModesReset(TLobbyShortcutModes::SHORTCUTMODE_Show);
    Bars->ShortcutsSetup(modes);
    Run(1);
    const auto press = [this] { Click(*FindPart(Bars.Get(), u"MC_Promote"_s)); };
    Level(19);
    press();
    EXPECT_EQ(TakeTold(), u"~Disponível a partir do nível 20."_s);
    Level(20);
    press();
    EXPECT_EQ(Opened, QStringList{u"6.4(0)"_s});
}

TEST_F(TProcessorShortcutsTest, WhomHeHidStaysHidden) {
    // Keeps the settings of this test out of the real ones; the folder is deleted when the test
    // ends.
    QTemporaryDir folder;
    Store::UseFolder(folder.path());
    QList<bool> shown;
    // Collects each telling. One true and then one false are expected, so neither setup may tell
    // twice and the switch must not add a third.
    SLobbyNews->Others.Hear([&](bool show) { shown += show; });
    SLogicsCore->AntiAddiction()->Coerce(&Store::Named(u"Ana"_s));
    Bars->InitSystemSetup();
    SLogicsCore->AntiAddiction()->SetSwitchDisplay(false);
    // Using the same folder again stands for a restart, so the false has to come back from what
    // was stored there.
    Store::UseFolder(folder.path()); // the next start
    SLogicsCore->AntiAddiction()->Coerce(&Store::Named(u"Ana"_s));
    Bars->InitSystemSetup();
    EXPECT_EQ(shown, QList<bool>({true, false}));
}

TEST_F(TProcessorShortcutsTest, WhatFindsNoRoomIsFoldedAway) {
    Unlock->CheckUnlockShortcutsState();
    Run(1);
    DisplayNode* more = Bars->Button(POSITION_Activity, TYPE_Activity_More);
    ASSERT_NE(more, nullptr);
    // The bar shows no more than seven buttons' width. What doesn't fit is reached through More,
    // and Button returns More for such a type.
    EXPECT_EQ(Bars->Bar(TProcessorShortcuts::BAR_Activity)->ShortcutWidth(), 7 * TShortcutBar::BUTTON_Width);
    EXPECT_EQ(Bars->Button(POSITION_Activity, TYPE_Activity_CrossSlave), more); // there the player finds it
    // A folded button can't be seen glowing, so More takes the filter in its place and loses it
    // when nothing waits any longer.
    for (const bool waits : {true, false}) {
        Bars->ShowEffectNotification(POSITION_Activity, TYPE_Activity_CrossSlave, waits);
        Run(1);
        EXPECT_EQ(more->Filters().isEmpty(), !waits);
    }
    const auto click = [&](DisplayNode* button) { Click(*button); };
    // Opens the fold. The link on the next line closes it again, which is why CrossSlave leads
    // back to More and a second click is needed.
    click(more);
    Bars->PerformShortcutHyperlinks(Window.Get(), POSITION_Function, TYPE_Function_Mail); // lies behind it otherwise
    EXPECT_EQ(Bars->Button(POSITION_Activity, TYPE_Activity_CrossSlave), more);
    // The link has opened the mail, which would otherwise stand in the list before the entry
    // checked at the end.
    Opened.clear();
    click(more);
    DisplayNode* last = Bars->Button(POSITION_Activity, TYPE_Activity_CrossSlave);
    ASSERT_NE(last, nullptr);
    click(last);
    EXPECT_EQ(Opened, QStringList{u"2.59(0)"_s});
}
} // namespace
