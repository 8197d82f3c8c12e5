/*
 * Checks how quests move between the lists kept in the character: on offer, accepted and complete,
 * for the main line and for side quests. The fixture joins a guide panel to the quest processor;
 * Begin feeds the opening packets and Reply the server's result for an action. Clicks on an NPC or
 * on a line of the guide then end in a request, an automatic search or a target on the world map.
 * Begin has to come before anything that needs a quest, since its packets fill the lists.
 */
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TaskRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowQuestGuide.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Tables.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace CONST_QUEST;

namespace {
// The main line runs from WALK over FIGHT and ORE to STONE, while ROPES and PATROL are side
// quests. The tests lean on that order: completing WALK must put FIGHT on offer.
constexpr quint32 WALK = 16100001, FIGHT = 16100002, ORE = 16100003, STONE = 16100004, ROPES = 16200000,
                  PATROL = 16200001;
constexpr quint32 IORI = 22100001, SAYO = 22100002, VALLEY = 15120001;

// The starting point is a hero of level 1 in the main city. Tests change Level and
// RoleSencePosition later on, so the processor has to read both afresh at each click and not keep
// what it saw at the start.
struct TProcessorQuestTest : Lobby {
    TProcessorQuestTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TNPC>(u"NPC"_s);
        AddTable<TBlockPoint>(u"BlockPoint"_s);
        AddTable<TTask>(u"Task"_s);
        LoadModules(u"-Shortcut"_s);
        Character().Heros.Add(Create<THero>());
        Character().MainHero()->Level = 1;
        Character().RoleSencePosition = SCENEPOSITION_MAINCITY;

        Panel = Create<TWindowQuestGuide>(Root.Get());
        TLobbyShortcutModes modes(TLobbyShortcutModes::BAR_QuestGuide);
        modes.ShortcutModesReset(TLobbyShortcutModes::SHORTCUTMODE_Show);
        Panel->ShortcutsSetup(modes);
        Panel->Perform_UIDispatch();
        Panel->SetVisible(true);

        Quests = Create<TProcessorQuest>(Root.Get(), Parameters.Get());
        Module = Quests;
        // The panel is handed over and the story listener set before InitQuests runs, so whatever
        // that call shows or tells already has a receiver.
        Quests->SetQuestGuide(Panel);
        // The quest must still be on the accepted list when its moment is told. Told after the
        // quest has moved to the complete list, the lookup finds nothing and the check fails.
        SLobbyNews->Story.Hear([this](const TStoryMoment& moment) {
            // The scene is found among the quests that were accepted.
            EXPECT_TRUE(Character().MainQuestsAlreadyAccept.GetQuestByIdentifier(moment.Identifier));
            Plots += moment.Position;
        });
        Quests->InitQuests();
    }
    static TCharacter& Character() { return *SLogicsCore->Character(); }

    // Accepted quests go first, then the finished ones, and the third packet ends the sequence.
    // What is on offer follows from both lists: with WALK finished and FIGHT accepted, the main
    // line offers nothing.
    void Begin(const QList<TAcceptedQuestPacket>& accepted, const QList<quint32>& finished) {
        TheServer.Answer(*Quests, PACKETID_SC_Task_AlreadyAcceptTaskRet, accepted);
        TheServer.Answer(*Quests, PACKETID_SC_Task_AlreadyFinishTaskRet, finished);
        TheServer.Answer(*Quests, PACKETID_SC_Task_CompleteSendInfor);
    }
    // A result other than 0 is a refusal. With 7 the player is told an error code and the quest
    // stays in the state it had.
    void Reply(quint8 action, quint32 quest, quint32 result = 0) {
        TheServer.Answer(*Quests, PACKETID_SC_Task_QuestActionRet, TTaskAction{result, action, qint32(quest)});
    }
    // Gives the name of the quest being searched for, or an empty string when no search runs, in
    // which case AutoSearchQuest isn't touched.
    static QString Searched() {
        return SLogicsCore->AutoSearching() ? SLogicsCore->AutoSearchQuest()->Name : QString();
    }
    static QList<quint32> Ids(const TQuests& quests) {
        QList<quint32> ids;
        for (const TQuest* quest : quests) ids += quest->Identifier();
        return ids;
    }

    Ref<TWindowQuestGuide> Panel;
    Ref<TProcessorQuest> Quests;
    QList<qint32> Plots;
};

TEST_F(TProcessorQuestTest, FromTheOfferToTheNextOne) {
    Begin({}, {});
    TQuest* quest = Character().MainQuestsCanAccept.GetQuestByIdentifier(WALK);
    ASSERT_EQ(Ids(Character().MainQuestsCanAccept), QList<quint32>{WALK});

    // IORI gives the quest and SAYO takes it back. Clicking SAYO too early starts a search and
    // sends nothing; the same click after acceptance asks for completion.
    Quests->NotifyNpcTaskClick(quest, SAYO); // somebody else gives it
    EXPECT_EQ(Searched(), u"Primeiros passos"_s);
    EXPECT_TRUE(TheServer.Silent());
    Quests->NotifyNpcTaskClick(quest, IORI);
    EXPECT_EQ(TheServer.Take<TQuestActionRequest>(PACKETID_CS_Task_QuestActionReq).ActionID, ACTIONID_ACCEPT);
    Reply(ACTIONID_ACCEPT, WALK, 7);
    EXPECT_EQ(TakeTold(), u"!Error Code: 7"_s);
    EXPECT_EQ(quest->TaskState, STATE_ACCEPT);

    Reply(ACTIONID_ACCEPT, WALK);
    EXPECT_EQ(quest->TaskState, STATE_TASKBACK); // there is nothing to do but to go there
    EXPECT_EQ(Ids(Character().MainQuestsAlreadyAccept), QList<quint32>{WALK});
    Quests->NotifyNpcTaskClick(quest, SAYO);
    EXPECT_EQ(TheServer.Take<TQuestActionRequest>(PACKETID_CS_Task_QuestActionReq).ActionID, ACTIONID_COMPLETE);
    Reply(ACTIONID_COMPLETE, WALK);
    EXPECT_EQ(Ids(Character().MainQuestComplete), QList<quint32>{WALK});
    EXPECT_EQ(Ids(Character().MainQuestsCanAccept), QList<quint32>{FIGHT});
    // One acceptance and one completion leave two scenes, in this order. The refused attempt has
    // added none.
    EXPECT_EQ(Plots, (QList<qint32>{1, 2}));
}

TEST_F(TProcessorQuestTest, ASideQuestDoesNotEndTheStory) {
    Begin({{FIGHT, 0}, {PATROL, 1}}, {WALK});
    // PATROL is completed while FIGHT is still open, so a scene told here would belong to the
    // wrong line.
    Reply(ACTIONID_COMPLETE, PATROL);
    EXPECT_EQ(Ids(Character().SubQuestComplete), QList<quint32>{PATROL});
    EXPECT_TRUE(Plots.isEmpty());
}

TEST_F(TProcessorQuestTest, GoesOnWhereThePlayerWas) {
    Begin({{FIGHT, 0}, {PATROL, 1}}, {WALK});
    EXPECT_EQ(Ids(Character().MainQuestsAlreadyAccept), QList<quint32>{FIGHT});
    EXPECT_EQ(Ids(Character().SubQuestsAlreadyAccept), QList<quint32>{PATROL});
    EXPECT_EQ(Ids(Character().MainQuestsCanAccept), QList<quint32>());

    TQuest* fight = Character().MainQuestsAlreadyAccept.At(0);
    Character().RoleSencePosition = SCENEPOSITION_WORLDMAP;
    const auto map = Neighbour<TProcessorWorldMap>();
    // While the fight is open, a click aims the map at VALLEY. Once it is won, the same click aims
    // at SELECT_HOME with 0 for the point, because the quest now waits to be handed in.
    Quests->HandleTextClick(QString::number(FIGHT));
    EXPECT_EQ(map->GotoTarget(), std::tuple(qint32(TProcessorWorldMap::SELECT_CITY), 15100001u, VALLEY));
    // A win at the neighbouring point must not count, so the state stays STATE_TASKING until
    // VALLEY itself is reported.
    SLobbyNews->Won.Tell(VALLEY + 1, 1);
    EXPECT_EQ(fight->TaskState, STATE_TASKING);
    SLobbyNews->Won.Tell(VALLEY, 1);
    EXPECT_EQ(fight->TaskState, STATE_TASKBACK);
    Quests->HandleTextClick(QString::number(FIGHT));
    EXPECT_EQ(map->GotoTarget(), std::tuple(qint32(TProcessorWorldMap::SELECT_HOME), 23100001u, 0u));
}

TEST_F(TProcessorQuestTest, LevelsHoldTheMainLineUp) {
    Begin({}, {WALK, FIGHT});
    // There is always something to do: the first one comes all the same.
    EXPECT_EQ(Ids(Character().MainQuestsCanAccept), QList<quint32>{ORE});
    EXPECT_EQ(Ids(Character().SubQuestsCanAccept), QList<quint32>{ROPES}); // side lines ask for no level
    Reply(ACTIONID_ACCEPT, ORE);
    Reply(ACTIONID_COMPLETE, ORE);
    Reply(ACTIONID_ACCEPT, STONE);
    Reply(ACTIONID_COMPLETE, STONE);
    // At level 1 the line still offers one main quest after STONE, so the list doesn't run dry
    // however low the hero's level is.
    EXPECT_EQ(Character().MainQuestsCanAccept.Count(), 1);
}

TEST_F(TProcessorQuestTest, WhileAQuestWaitsForHisLevelItsLineLeadsToASideQuest) {
    Begin({}, {WALK, FIGHT});
    // Traced by level: at 1 no side quest suits him and the click searches for ORE itself, at 3 it
    // turns to the quest about the ropes, and at 4 it goes to ORE again. ROPES is listed as on
    // offer even at level 1, so being listed isn't enough for the click to lead there.
    Quests->HandleTextClick(QString::number(ORE));
    EXPECT_EQ(Searched(), u"Aço para o ferreiro"_s) << "there is none for him yet";
    Character().MainHero()->Level = 3;
    Quests->HandleTextClick(QString::number(ORE));
    EXPECT_EQ(Searched(), u"Quem cortou as cordas"_s);
    Character().MainHero()->Level = 4;
    Quests->HandleTextClick(QString::number(ORE));
    EXPECT_EQ(Searched(), u"Aço para o ferreiro"_s);
}

TEST_F(TProcessorQuestTest, TheMainLineStaysAboveWhatWasAccepted) {
    // Both side quests are accepted while the main quest is merely on offer. Sorting by acceptance
    // alone would put a side quest on top.
    Begin({{PATROL, 0}, {ROPES, 0}}, {WALK, FIGHT});
    const QString lines = dynamic_cast<TextField&>(*FindPart(Panel, u"TF_Quests")).Text();
    EXPECT_TRUE(lines.startsWith(Character().MainQuestsCanAccept.At(0)->Name)) << lines.toStdString();
}

TEST_F(TProcessorQuestTest, TheWindowShowsAndLeadsThere) {
    Character().MainHero()->Level = 30;
    Begin({{FIGHT, 0}}, {WALK});
    LoadModules(u"-Quest"_s);
    Quests->Mount();
    for (int i = 0; i < 10; ++i) Run();
    EXPECT_EQ(Text("MC_Details/TF_Goal"), u"Vença os bandidos na Entrada do Vale (0/1)"_s);
    Click("MC_Details/Btn_Goto");
    EXPECT_EQ(Closed, 1);
    EXPECT_EQ(Searched(), u"Ladrões no bambuzal"_s);

    const auto map = Neighbour<TProcessorWorldMap>();
    Character().RoleSencePosition = SCENEPOSITION_BATTLESENCE_AUTO; // a sweep runs, but he can walk
    // A running sweep must not count as a battle that holds him. The click still has to give the
    // map its target, whose third value is the point.
    Quests->HandleTextClick(QString::number(FIGHT));
    EXPECT_EQ(std::get<2>(map->GotoTarget()), VALLEY);
}
TEST_F(TProcessorQuestTest, AfterTheStoryATipTellsOfTheDaysWork) {
    QList<quint32> tips, all;
    SLobbyNews->Tip.Hear([&](quint32 tip) { tips += tip; });
    for (const TTask* row : AllRows<TTask>())
        if (quint32(row->Type) == QuestCategory_Main) all += quint32(row->Identifier());
    // The main quests are gathered from the table and not written out, so added rows don't break
    // the test. It does rely on the table listing the story's final quest after the others.
    const quint32 last = all.takeLast();
    // All main quests but the final one are finished here. The first Tips news therefore gives
    // nothing, and after the completion the same news gives tip 113.
    Begin({{last, 1}}, all);
    SLobbyNews->Tips.Tell();
    EXPECT_TRUE(tips.isEmpty());
    Reply(ACTIONID_COMPLETE, last);
    SLobbyNews->Tips.Tell(); // once a day
    EXPECT_EQ(tips, QList<quint32>{113});
}
} // namespace
