/*
 * Checks the boss stages: the map of a chapter, the fight, the reward boxes, the list of chapters
 * and the entry with its ranking. The fixture counts battles and records which window would be
 * opened and with what arguments, instead of going there. Stages builds the server's list, and
 * tests answer the window with it, click and read parts, requests and the shared boss data. Clicks
 * in pairs and rewards in batches depend on time, so those tests let frames go by with Pass.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBoss.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBossMain.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalbossChapter.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorGlobalBossTest : Lobby {
    TProcessorGlobalBossTest() {
        AddTable<TDafuben>(u"Dafuben"_s);
        AddTable<TDafubenCondition>(u"DafubenCondition"_s);
        AddTable<TDafubenAward>(u"DafubenAward"_s);
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Parameters->OnOpen = [this](const QString& name, const QByteArray& arguments) {
            Opened = name;
            Arguments = arguments;
        };
        LoadModules(u"-Ladders"_s);
    }
    void OpenStages(qint32 chapter = 1, qint32 level = 1) {
        Window = Open<TProcessorGlobalBoss>(u"-GlobalBoss"_s, MountArguments(chapter, level));
        // The windows look each other up by name through this. It reads Window when it is called,
        // so a test that doesn't call OpenStages gets no such lookup.
        Parameters->OnFeature = [this](const QString& name) -> TProcessorGame* {
            return name == u"TProcessorGlobalBoss"_s ? Window.Get() : nullptr;
        };
    }
    // Stages from the first on, with these stars; -1: locked.
    static TGlobalbossStages Stages(qint32 first, const QList<qint32>& stars) {
        TGlobalbossStages stages{first, {}};
        for (const qint32 each : stars) {
            const auto stage = Create<TGlobalboss>();
            // The number is taken before the stage is appended, so the first gets first + 0:
            // Stages(1001, {3, 1}) gives 1001 and 1002.
            stage->stageId = first + qint32(stages.Stages.size());
            stage->starNum = std::max(0, each);
            // A 0 is an open stage without stars. Only -1 locks it, and its stars are then raised
            // to 0.
            stage->SetStatus(each >= 0);
            stages.Stages += stage;
        }
        return stages;
    }
    // Counts the places shown among the eleven a map has; each visible one adds 1.
    int Places() {
        int places = 0;
        for (int i = 1; i <= 11; ++i) places += Part(u"MC_stage_%1"_s.arg(i)).Visible();
        return places;
    }
    // One frame runs the window and then the timers, so whatever waits for time moves on only
    // here.
    void Pass(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Run();
            STimingCore->Update();
        }
    }
    Ref<TProcessorGlobalBoss> Window;
    int Battles = 0;
    QString Opened;
    QByteArray Arguments;
};

TEST_F(TProcessorGlobalBossTest, ShowsTheMapOfEachChapter) {
    OpenStages();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_GlobalBoss_Info_Req), 1);
    TheServer.Take(PACKETID_CS_GlobalBoss_Chapter_Req);
    TheServer.Take(PACKETID_CS_GlobalBoss_Rank_Req);
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Info_Ret, 0,
                     Stages(1001, {3, 3, 2, 0, -1, -1, -1, -1, -1, -1, -1}));
    EXPECT_EQ(Places(), 4);
    // 3 + 3 + 2 + 0 = 8 stars of the 30 that the third box asks for, which makes the bar about
    // 149.3 wide out of 560. Locked stages add nothing.
    EXPECT_DOUBLE_EQ(Part(u"MC_Progress/MC_Bar"_s).Width(), 560.0 * 8 / 30);
    EXPECT_EQ(Text(u"MC_Box_2/TF_Count"_s), u"30"_s);
    EXPECT_EQ(Text(u"TF_stage"_s), u"Portão Sul"_s);

    // A chapter whose stages lie elsewhere.
    AddRow<TDafuben>(7001, R"({"Chapterid":7,"Name":"Covil","Condition":"[1]","Iconzy":"9"})");
    // Mounted again without closing, so the places of the chapter before have to vanish by
    // themselves.
    Window->Mount(MountArguments(7, 1));
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Info_Ret, 0, Stages(7001, {1}));
    EXPECT_EQ(Places(), 1);
    EXPECT_TRUE(Part(u"MC_stage_9"_s).Visible());
    EXPECT_EQ(Text(u"MC_stage_9/TF_Chapter"_s), u"Covil"_s);
    // No table row belongs to chapter 8, and the answer is empty as well: the map is cleared.
    Window->Mount(MountArguments(8, 1));
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Info_Ret, 0, TGlobalbossStages{});
    EXPECT_EQ(Places(), 0);
}

TEST_F(TProcessorGlobalBossTest, TwoQuickClicksFight) {
    OpenStages();
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Info_Ret, 0, Stages(1001, {3, 1, 0}));
    TheServer.Forget();
    Pass();
    // A single click only chooses the stage and shows its name.
    Click(u"MC_stage_2"_s);
    EXPECT_EQ(Text(u"TF_stage"_s), u"Pátio das Armas"_s);
    // The pause breaks the pair, so the next click counts as a first one. The one after it
    // completes the pair and asks for the fight, and the fourth stands alone again.
    Pass(20); // more than 300 ms
    Click(u"MC_stage_2"_s);
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_stage_2"_s);
    Click(u"MC_stage_2"_s); // begins a new pair
    EXPECT_EQ(TheServer.Take<TGlobalbossFight>(PACKETID_CS_GlobalBoss_Fight_Req).Stage, 1002);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Fight_Ret, 1);
    EXPECT_EQ(Battles, 0);

    // The button needs no pair: it fights the chosen stage, 1002.
    Click(u"Btn_fight"_s);
    const auto fought = Stages(1002, {2}).Stages[0];
    fought->PassIds = {1, 4};
    Ref<TGlobalboss> shown;
    // Holds a reference to the stage handed over for the battle, so it can be looked at after the
    // answer is done with.
    Parameters->SetGlobalboss = [&](TGlobalboss* stage) { shown = stage; };
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Fight_Ret, 0, fought);
    EXPECT_EQ(Battles, 1);
    EXPECT_EQ(shown->PassIds, (QList<quint32>{1, 4}));
    // The result replaces what was known of the stage: it had 1 star and now has 2.
    EXPECT_EQ(SLogicsCore->Globalboss()->Next->starNum, 2);

    AddRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::STRING_Globalboss)->Desc = u"Perfeito"_s;
    TheServer.Forget();
    Told.clear();
    Click(u"MC_stage_1"_s);
    // Stage 1 has all 3 stars, so the fight is turned down with the text of the row and never
    // reaches the server.
    Click(u"Btn_fight"_s);
    EXPECT_EQ(TakeTold(), u"~Perfeito"_s);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorGlobalBossTest, TheChaptersTellWhichBoxesWait) {
    OpenStages(101, 3);
    const auto chapters = Create<TProcessorGlobalbossChapter>(Root.Get(), Parameters.Get());
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Info_Ret, 0, Stages(101001, {3}));
    const auto chapter = Create<TGlobalbossChapter>();
    chapter->Identity = 101;
    // Pairs of an award and its state. State 0 waits to be fetched and makes the first box glow;
    // state 2 doesn't.
    chapter->rewardInfo = {{1, 0}, {2, 2}, {3, 2}};
    // The answer goes to the list of chapters, while the boxes checked belong to the stage window,
    // which shows the change after the next frame.
    TheServer.Answer(*chapters, PACKETID_SC_GlobalBoss_Chapter_Ret, TGlobalbossChapters{{}, {chapter}, 1, 101});
    Run();
    EXPECT_FALSE(Part(u"MC_Box_0"_s).Filters().isEmpty());
    EXPECT_TRUE(Part(u"MC_Box_1"_s).Filters().isEmpty());

    const auto frame = [this] { return dynamic_cast<TimelineClip&>(Part(u"MC_Box_0"_s)).CurrentFrame(); };
    TheServer.Forget();
    Click(u"MC_Box_0"_s);
    const auto box = TheServer.Take<TGlobalbossBox>(PACKETID_CS_GlobalBoss_Reward_Req);
    // The claim carries the award's number from rewardInfo, 1, and not the index of the box, 0.
    EXPECT_EQ(std::pair(box.Chapter, box.Award), std::pair(101, 1));
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Reward_Ret, 1);
    // A refusal leaves the box closed and open to another click; only status 0 turns it to frame 2
    // and ends the glow.
    EXPECT_EQ(frame(), 1);
    Click(u"MC_Box_0"_s);
    TheServer.Answer(*Window, PACKETID_SC_GlobalBoss_Reward_Ret, 0, box);
    EXPECT_EQ(frame(), 2);
    EXPECT_TRUE(Part(u"MC_Box_0"_s).Filters().isEmpty());
}

TEST_F(TProcessorGlobalBossTest, TheListOfChaptersLeadsBack) {
    const auto chapters = Open<TProcessorGlobalbossChapter>(u"-GlobalBoss"_s, MountArguments(3));
    const auto first = Create<TGlobalbossChapter>(), second = Create<TGlobalbossChapter>();
    first->Identity = 101;
    second->Identity = 102;
    first->unlock = 1;
    // The first list is left empty and the chapters 101 and 102 go into the second. The numbers at
    // the end are the current chapters of the two tracks, 1 and 101.
    TheServer.Answer(*chapters, PACKETID_SC_GlobalBoss_Chapter_Ret, TGlobalbossChapters{{}, {first, second}, 1, 101});
    EXPECT_EQ(SUnstreamizerGlobalboss->CurNewChapterId, 101);
    const auto& list = dynamic_cast<DisplayContainer&>(Part(u"mc_list"_s));
    EXPECT_GT(list.Height(), 0);
    Click(u"btn_close"_s);
    EXPECT_EQ(Opened, u"TProcessorGlobalBoss"_s);
    // Without arguments the stage window isn't told which chapter to show.
    EXPECT_TRUE(Arguments.isEmpty());
    EXPECT_EQ(Closed, 1);
}

TEST_F(TProcessorGlobalBossTest, TheEntryKnowsBothTracksAndTheRanking) {
    // Both tracks are read from shared state, so they are set before the entry opens.
    SUnstreamizerGlobalboss->CurChapterId = 2;
    SUnstreamizerGlobalboss->CurNewChapterId = 101;
    const auto entry = Open<TProcessorGlobalBossMain>(u"-GlobalBoss"_s);
    Click(u"Btn_chapter"_s);
    EXPECT_EQ(Arguments, MountArguments(2, 1));
    Opened.clear();
    // A current chapter of 101 isn't enough for the new track: the click tells that it is locked
    // and opens nothing.
    Click(u"Btn_chapterNew"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_SHORTCUTS::STRING_FunctionLock);
    EXPECT_EQ(Opened, QString());

    QList<bool> glows;
    Parameters->CheckIconEffect = [&](quint32, quint32, bool on) { glows += on; };
    // The last number of the ranking says whether its reward was fetched: 0 makes the icon glow, 1
    // puts the glow out.
    for (const qint32 status : {0, 1})
        TheServer.Answer(*entry, PACKETID_SC_GlobalBoss_Rank_Ret, 0, TGlobalbossRanking{{}, 5, 7, status});
    EXPECT_EQ(glows, (QList<bool>{true, false}));
}

TEST_F(TProcessorGlobalBossTest, RewardsOfTheRankingComeTenAtATime) {
    const auto entry = Open<TProcessorGlobalBossMain>(u"-GlobalBoss"_s);
    entry->ShowRank();
    Pass(5);
    TheServer.Answer(*entry, PACKETID_SC_GlobalBoss_Rank_Ret, 0, TGlobalbossRanking{{}, 5, 7, 0});
    TheServer.Forget();
    Part(u"Btn_rank"_s).Parent()->SetVisible(false); // in the game the ranking lies above it
    Follow<TProcessorLadderRank>();
    Click(u"BTN_Reward"_s);
    Module = entry;
    TheServer.Take(PACKETID_CS_GlobalBoss_Rank_Reward_Req);
    TGlobalbossRankReward reward;
    for (quint32 i = 1; i <= 12; ++i) reward.Rewards += TFixedAward{0, 0, i};
    TheServer.Answer(*entry, PACKETID_SC_GlobalBoss_Rank_Reward_Ret, 0, reward);
    // After the reward the ranking is asked for again.
    TheServer.Take(PACKETID_CS_GlobalBoss_Rank_Req);
    // Waits for the first batch, but for 100 frames at most, so a missing text fails the test
    // instead of hanging it. TakeTold empties the list, and the second loop can wait in the same
    // way: 12 rewards come as 10 and 2.
    for (int i = 0; i < 100 && Told.isEmpty(); ++i) Pass();
    EXPECT_EQ(TakeTold().count(u'\n'), 10);
    for (int i = 0; i < 100 && Told.isEmpty(); ++i) Pass();
    EXPECT_EQ(TakeTold().count(u'\n'), 2);
}
} // namespace
