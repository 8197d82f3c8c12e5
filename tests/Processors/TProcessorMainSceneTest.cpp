#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Pet/TPet.h"
#include "Pictures.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Windows/TUIWindowDailyActivityNotify.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_NPC.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Strings/STRING_MAINSCENE.h"
#include "Rows.h"

using namespace CONST_MainScene;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_QUEST;

namespace {
// Row identifiers of the people the constructor adds. The same numbers find their figures through
// Npc() and name the giver or receiver of a quest.
constexpr quint32 IORI = 22100001, SAYO = 22100002, DOOR = 22100100, ABROAD = 22100007;

// The body of a Town_Move request as the tests read it: X, then Y, each 16 bits wide. The
// defaulted comparison lets one expectation check both numbers.
struct TPlace {
    qint16 X = 0, Y = 0;
    template <class V> void Fields(V& v) { v("X", X)("Y", Y); }
    bool operator==(const TPlace&) const = default;
};

// The rows are added in the constructor and the scene is opened later by OpenCity, so a test can
// still add rows or change the character in between. Iori's X of 700 is the base of most distances
// below: people stop 80 beside her, at 620 or 780.
struct TProcessorMainSceneTest : Lobby {
    TProcessorMainSceneTest() {
        Parameters->CoerceProperties(Root.Get(), Root.Get());
        const auto person = [](quint32 identifier, quint32 town, qint32 type, qint32 x) {
            TNPC* npc = AddRow<TNPC>(identifier);
            npc->Name = u"Alguém"_s;
            npc->Talk = u"Bom dia!"_s;
            npc->Cityid = qint32(town);
            npc->UserType = type;
            npc->X = x;
            npc->Y = 420;
        };
        person(IORI, TOWNID_First, 0, 700);
        person(SAYO, TOWNID_First, CONST_NPC::NPC_FUNCTION_PUB, 900);
        person(DOOR, TOWNID_First, CONST_NPC::NPC_FUNCTION_CityDoor, 1100);
        person(ABROAD, TOWNID_Second, 0, 500);
        TCharacter& character = *SLogicsCore->Character();
        AddRow<TConfigValue>(91100006)->Value = Value::Items{ABROAD, 5};
        character.TownID = TOWNID_First;
        character.Country = 2;
        character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11100001));
        character.Pet()->RelexBoo = false;
        character.Pet()->PetModelID = 18100001;
    }
    // Has to run before Player(), Npc() or an answer to City, since City is set here and the
    // player's figure is created here. The people come before InitNpcQuest, which deals with their
    // quests.
    void OpenCity() {
        City = Open<TProcessorMainScene>(u"-MainScene"_s, {}, MountArguments(TOWNID_First));
        City->InitAllNpc();
        City->CreateMainRole();
        City->InitNpcQuest();
        for (int i = 0; i < 9; ++i) City->LayerNpcDialog()->ResourcesProcess();
        Run();
    }
    TUIRoleCanMovePlayerRoleMainRole& Player() { return *City->MainRole(); }
    // Sets the place directly instead of walking there. StopMove comes last, so that an earlier
    // walk doesn't carry him on from the new spot. The walk test relies on this sending no
    // Town_Move of its own.
    void PutPlayer(double x, double y) {
        Player().SetMapX(x);
        Player().SetMapY(y);
        Player().StopMove();
    }
    // Does nothing if he is idle already, so the walk has to be set up before the call. The limit
    // of 600 rounds keeps a player who never arrives from hanging the test; it ends quietly then,
    // and the expectations that follow have to notice.
    void UntilArrived() {
        for (int i = 0; i < 600 && Player().RoleState() != INDEX_IDLE; ++i) Run();
    }
    TUIRoleNpc* Npc(quint32 identifier) { return City->LayerNpc()->GetNpcByIdentifier(identifier); }

    Ref<TProcessorMainScene> City;
};

// Three walks give two reports, because the third has no distance to cover. A walk that is broken
// off has to be reported as well, or the others would see him at a goal he never reached.
TEST_F(TProcessorMainSceneTest, TheServerLearnsWhereEachWalkEnds) {
    OpenCity();
    const auto walk = [&](double x, double y) {
        Player().SetupTargetPosition(x, y, 50);
        UntilArrived();
    };
    PutPlayer(0, 390);
    walk(0, 400);
    walk(10, 400);
    walk(10, 400); // he stands there already
    EXPECT_EQ(TheServer.Take<TPlace>(PACKETID_CS_LOBBY_Town_Move), (TPlace{0, 400}));
    EXPECT_EQ(TheServer.Take<TPlace>(PACKETID_CS_LOBBY_Town_Move), (TPlace{10, 400}));
    EXPECT_TRUE(TheServer.Silent());
    PutPlayer(400, 440);
    SUIRoleNpc->FOnNpcClicked(Npc(IORI));
    // No round has run since the click, so the goal is sent as he sets out: 700 - 80 = 620 across
    // and 420 + 20 = 440 down.
    EXPECT_EQ(TheServer.Take<TPlace>(PACKETID_CS_LOBBY_Town_Move), (TPlace{620, 440})) << "where others come, too";
    Run();
    // Marks the walk as one the game leads, so that the press and click on the stage call it off.
    SLogicsCore->SetAutoSearching(true);
    TheStage().Raise(Pointer::Down); // he calls it off
    TheStage().Raise(Pointer::Click);
    UntilArrived();
    // The packet holds whole 16-bit numbers, so his position is cut to the same type before the
    // two are compared.
    const auto x = qint16(Player().MapX()), y = qint16(Player().MapY());
    EXPECT_EQ(TheServer.Take<TPlace>(PACKETID_CS_LOBBY_Town_Move), (TPlace{x, y}));
    EXPECT_NE(x, 620);
}

// Ana has number 7. Against 5 she loses and the player keeps 620; against 9 he gives way and goes
// to the other side, 700 + 80 = 780. Both clients can work this out from the two numbers alone, so
// they don't both step aside.
TEST_F(TProcessorMainSceneTest, WhoeverFindsHisPlaceTakenStandsBesideIt) {
    OpenCity();
    TRolePacket ana;
    ana.Identifier1 = 7;
    ana.MapX = 300;
    ana.MapY = 440;
    // Both have set out: one of them gives way.
    for (const auto& [own, x] : {std::pair(5, 620), {9, 780}}) {
        SLogicsCore->Character()->Coerce(0, quint32(own));
        // Sent in each pass, which puts Ana back to 300 before she sets out again.
        TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{{ana}});
        PutPlayer(400, 440);
        SUIRoleNpc->FOnNpcClicked(Npc(IORI));
        EXPECT_EQ(Player().TargetMapX(), 620);
        Run();
        // Comes one round after the player's own start, so his goal was free when he chose it and
        // has to be changed on the way.
        TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, 7, 620, 440});
        UntilArrived();
        EXPECT_EQ(Player().MapX(), x);
        EXPECT_TRUE(City->LayerNpcDialog()->Visible());
        // Gives Ana time to finish her walk to 620; the part after the loop counts on her standing
        // there.
        for (int i = 0; i < 60; ++i) Run();
    }
    // With 5 he would win against Ana if both were walking, but a place where somebody already
    // stands is lost whatever the numbers are.
    SLogicsCore->Character()->Coerce(0, 5);
    PutPlayer(400, 440);
    SUIRoleNpc->FOnNpcClicked(Npc(IORI));
    EXPECT_EQ(Player().TargetMapX(), 780) << "she stands there";
    TRolePacket bruno = ana;
    bruno.Identifier1 = 8;
    bruno.MapX = 780;
    TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{{bruno}});
    // With 620 and 780 taken he stops 70 farther out on the side he comes from: 700 - 80 - 70 =
    // 550 from the left, 700 + 80 + 70 = 850 from the right.
    for (const auto& [from, x] : {std::pair(400, 550), {1000, 850}}) {
        PutPlayer(from, 440);
        SUIRoleNpc->FOnNpcClicked(Npc(IORI));
        EXPECT_EQ(Player().TargetMapX(), x) << "both sides are taken";
    }
    // Fills both sides outwards. Even numbers go left and odd ones right, and i / 2 drops the
    // remainder, so pairs share a distance: 620 and 780, 550 and 850, 480 and 920, 410 and 990.
    // With nothing free he falls back on the first choice, 620.
    for (quint32 i = 0; i < 8; ++i) {
        TRolePacket one = ana;
        one.Identifier1 = 10 + i;
        one.MapX = qint16(700 + (i % 2 ? 1 : -1) * int(80 + i / 2 * 70));
        TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{{one}});
    }
    PutPlayer(400, 440);
    SUIRoleNpc->FOnNpcClicked(Npc(IORI));
    UntilArrived();
    EXPECT_EQ(Player().MapX(), 620) << "no place is left in the crowd";
}

// The place belongs to the town. The first entry finds none kept and gives 620, the second finds
// the 900 left by the pass before, and the second town gives 620 again although he last stood at
// 900.
TEST_F(TProcessorMainSceneTest, WhoComesBackStandsWhereHeStood) {
    constexpr double entry = 620;
    OpenCity();
    for (const auto& [town, x] : {std::pair(TOWNID_First, entry), {TOWNID_First, 900.0}, {TOWNID_Second, entry}}) {
        SLogicsCore->Character()->TownID = town;
        LetIn(*City);
        EXPECT_EQ(Player().MapX(), x);
        PutPlayer(900, 500);
    }
}

// Follows one talk from the click to the request: walk, dialog, quest, consent. The barrier count
// has to return to 0 when the dialog closes, as a count left behind would keep telling the rest of
// the game that he is busy.
TEST_F(TProcessorMainSceneTest, PeopleTalkToWhoeverComes) {
    OpenCity();
    Neighbour<TProcessorQuest>();
    const auto quest = Create<TQuest>(1001);
    quest->Name = u"Chá"_s;
    quest->TaskState = STATE_ACCEPT;
    quest->AcceptTaskNpc = SAYO;
    // The quest is entered in the character's list and also announced to the city, which is
    // already open and has gone through its quests in OpenCity.
    SLogicsCore->Character()->MainQuestsCanAccept.Add(quest);
    City->AddNewQuest(quest);

    SUIRoleNpc->FOnNpcClicked(Npc(SAYO));
    UntilArrived();
    EXPECT_EQ(Player().MapY(), 440) << "in front of her";
    TLayerNpcDialog& dialog = *City->LayerNpcDialog();
    ASSERT_TRUE(dialog.Visible());
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 1);
    const auto click = [&](const QString& part) {
        auto& clip = dynamic_cast<DisplayContainer&>(*dialog.ChildAt(0));
        Click(*clip.Part(part));
    };
    // Drops the report of the walk to Sayo, so that what is taken later comes from the talk.
    TheServer.Forget();
    click(u"MC_Row_0/BTN_Answer"_s); // her quest
    click(u"MC_Row_0/BTN_Answer"_s); // yes
    EXPECT_FALSE(dialog.Visible());
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 0);
    SUIRoleNpc->FOnNpcClicked(Npc(SAYO));
    UntilArrived();
    // Sayo was added with the pub function, which gives her a row for the tavern below the quest.
    // He stands before her already, so this second talk needs no walk.
    click(u"MC_Row_1/BTN_Answer"_s);
    EXPECT_EQ(TheServer.Take<TQuestActionRequest>(PACKETID_CS_Task_QuestActionReq).QuestID, 1001);
    EXPECT_EQ(Opened, QStringList{u"TProcessorTavern"_s});
}

// Six quests don't fit beside the other rows, so they are shown two at a time. The row that turns
// the page and the tavern keep their places on each page, and after 6 / 2 = 3 pages the first one
// returns.
TEST_F(TProcessorMainSceneTest, ManyQuestsHideNothing) {
    OpenCity();
    for (quint32 i = 0; i < 6; ++i) {
        const auto quest = Create<TQuest>(1001 + i);
        quest->Name = QString::number(i);
        quest->TaskState = STATE_ACCEPT;
        quest->AcceptTaskNpc = SAYO;
        SLogicsCore->Character()->MainQuestsCanAccept.Add(quest);
    }
    TLayerNpcDialog& dialog = *City->LayerNpcDialog();
    // The person is set before the dialog is shown, which replaces the click and the walk of the
    // other tests.
    dialog.SetUINpc(Npc(SAYO));
    dialog.ShowDialog();
    auto& clip = dynamic_cast<DisplayContainer&>(*dialog.ChildAt(0));
    // Gathers the captions of the visible buttons from top to bottom. Hidden rows are left out, so
    // comparing the lists also checks how many rows there are.
    const auto rows = [&] {
        QStringList captions;
        for (int i = 0; i < TLayerNpcDialog::ROWS; ++i) {
            const auto& button = dynamic_cast<DisplayContainer&>(*clip.Part(u"MC_Row_%1/BTN_Answer"_s.arg(i)));
            for (const auto& child : button.Children())
                if (const auto* caption = dynamic_cast<const TextField*>(child.Get()); caption && button.Visible())
                    captions += caption->Text();
        }
        return captions;
    };
    const QString more = STRING_MAINSCENE::STRING_OtherQuests, tavern = u"Ir à taverna"_s;
    for (const QStringList& page : {QStringList{u"0"_s, u"1"_s, more, tavern},
                                    {u"2"_s, u"3"_s, more, tavern},
                                    {u"4"_s, u"5"_s, more, tavern},
                                    {u"0"_s, u"1"_s, more, tavern}}) {
        EXPECT_EQ(rows(), page);
        // Row 2 holds the page turner on each page, so the same click works throughout; the last
        // one turns past the final comparison.
        Click(*clip.Part(u"MC_Row_2/BTN_Answer"_s));
    }
}

// Walks the player to a quest in another town, then to a monster's camp, and then checks which
// clicks end the search. A search goes on after the city door if somebody in the other town has to
// be found, and ends there if the map leads straight to a fight.
TEST_F(TProcessorMainSceneTest, TheGameLeadsToQuestsUntilTheNextClick) {
    OpenCity();
    const auto map = Neighbour<TProcessorWorldMap>();
    // Empties Opened while comparing it, so each call sees what was opened since the one before,
    // and the check at the end can ask for an empty list.
    const auto expectWay = [&](qint32 kind, quint32 city, quint32 stage) {
        EXPECT_EQ(map->GotoTarget(), std::tuple(kind, city, stage));
        EXPECT_EQ(std::exchange(Opened, {}), QStringList{u"TProcessorWorldMap"_s});
    };
    const auto quest = Create<TQuest>(1002);
    quest->TaskState = STATE_TASKBACK;
    quest->BackTaskNpc = ABROAD;
    City->AutoSearchWay(quest);
    // The receiver lives in the second town, so the way leads to the door there, whose X is 1100.
    // He walks right onto it and not 80 beside it as with a person.
    EXPECT_EQ(Player().TargetMapX(), 1100) << "to the city door";
    UntilArrived();
    EXPECT_TRUE(SLogicsCore->AutoSearching()) << "it goes on in the other town";
    expectWay(TProcessorWorldMap::SELECT_HOME, 23200001, 0);

    quest->TaskState = STATE_TASKING;
    quest->EventType = QuestEventTypeKillMonster;
    quest->CityID = 15100001;
    quest->CampId = 15120001;
    City->AutoSearchWay(quest);
    UntilArrived();
    EXPECT_FALSE(SLogicsCore->AutoSearching());
    expectWay(TProcessorWorldMap::SELECT_CITY, 15100001, 15120001);

    // The search starts between press and release, as it does when a quest is clicked. The click
    // that completes the gesture must not cancel what the same gesture has begun, even if a search
    // was running when the button went down.
    PutPlayer(300, 500);
    TheStage().Raise(Pointer::Down);
    City->AutoSearchWay(quest);
    TheStage().Raise(Pointer::Click); // the one on the quest
    EXPECT_TRUE(SLogicsCore->AutoSearching());
    TheStage().Raise(Pointer::Down); // an impatient second one
    City->AutoSearchWay(quest);
    TheStage().Raise(Pointer::Click);
    EXPECT_TRUE(SLogicsCore->AutoSearching());
    Run();
    // Taken before the press. That he still has this X afterwards shows that he stops on the spot
    // and doesn't walk to the end of his step or to where the click fell.
    const double x = Player().MapX();
    TheStage().Raise(Pointer::Down); // anywhere
    TheStage().Raise(Pointer::Click);
    UntilArrived();
    EXPECT_FALSE(SLogicsCore->AutoSearching());
    EXPECT_EQ(Player().MapX(), x);
    EXPECT_TRUE(Opened.isEmpty());
}

// Runs through the life of another player's figure: appearing, moving, changing the pet, leaving.
// A number that comes twice replaces the figure, so the count stays 1.
TEST_F(TProcessorMainSceneTest, OtherPlayersComeWalkAndGo) {
    OpenCity();
    TRolePacket ana;
    ana.Identifier1 = 7;
    ana.RoleName = u"Ana"_s;
    ana.RoleTemplateID = 11100005;
    ana.MapX = 900;
    ana.MapY = 500;
    // Takes ana by reference, so changes made to her before a call go out with it.
    const auto add = [&] { TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{{ana}}); };
    const TRolesUI& roles = City->LayerCanMove()->RolesUI();
    add();
    ana.MapX = 920;
    add(); // again: she starts anew
    ASSERT_EQ(roles.Count(), 1);
    // Fetched after the second arrival, because a figure from the first may have been replaced.
    const auto role = roles.GetRoleByIdentifier(0, 7);
    EXPECT_EQ(role->MapX(), 920);
    TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, 7, 1000, 510});
    TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, 8, 1, 1}); // a stranger
    EXPECT_EQ(role->TargetMapX(), 1000);
    TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_UpdateRole,
                     TRoleUpdatePacket{0, 7, qint8(UpdateType_MountPet), 18100002});
    EXPECT_EQ(role->Pet()->TextrueID(), 18100002u);
    TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_RemoveRole, 0u, 7u);
    EXPECT_EQ(roles.Count(), 0);
    add();
    // Entering a town has to clear the figures by itself, since no RemoveRole comes for those left
    // behind.
    LetIn(*City); // the server says no more
    EXPECT_EQ(roles.Count(), 0) << "in a new town";
}

// Two people arrive on the very spot where the player first stood, while he is 70 to the right.
// All three need an X of their own, and his figure has to stay in front of the others.
TEST_F(TProcessorMainSceneTest, WhoComesInHidesNobody) {
    OpenCity();
    TNewRolesPacket others;
    for (const quint32 number : {7, 13}) {
        TRolePacket& other = others.Roles.emplaceBack();
        other.Identifier1 = number;
        other.MapX = qint16(Player().MapX());
        other.MapY = qint16(Player().MapY());
    }
    PutPlayer(Player().MapX() + 70, Player().MapY()); // he has made room
    TheServer.Answer(*City, PACKETID_SC_LOBBY_Town_NewRoleNtf, others);
    City->LogicsPerform();
    const TRolesUI& roles = City->LayerCanMove()->RolesUI();
    // A set keeps equal numbers once, so a size of 3 means that no two of them share an X.
    QSet<double> places{Player().MapX()};
    for (qint32 i = 0; i < roles.Count(); ++i) {
        places += roles.GetRoleByIndex(i)->MapX();
        // A child with a higher index is drawn later, which puts the player above the two.
        EXPECT_GT(Player().Parent()->IndexOf(&Player()), Player().Parent()->IndexOf(roles.GetRoleByIndex(i).Get()));
    }
    EXPECT_EQ(places.size(), 3);
}

// A guild battle takes the player along after about half a minute, unless he is busy. Time spent
// with a window open doesn't count: after it closes, 28 seconds are too few and 28 + 3 = 31 are
// enough.
TEST_F(TProcessorMainSceneTest, TheGuildTakesThePlayerAlong) {
    for (const quint32 row : {70200002, 70200006}) AddRow<TDailyActivity>(row)->ActivityName = u"Fera"_s;
    OpenCity();
    // Drops the names gathered while the city opened, so the count at the end belongs to this
    // test.
    Missed.clear();
    const QString schedule = u"TProcessorDailyActivity"_s; // which takes him along
    STimingCore->SetServerTime(1'000'000);
    // Treats thirty rounds as a second. The timing core is updated before the city, which then
    // works with the time of the same round.
    const auto wait = [&](int seconds) {
        for (int i = 0; i < seconds * 30; ++i) {
            Frames();
            STimingCore->Update();
            City->LogicsPerform();
        }
    };
    City->SetActivityStatus(TYPE_ORGACTIVITY_PELMOR, STATUS_ORGACTIVITY_Battle); // another clan's
    City->SetActivityStatus(TYPE_ORGACTIVITY_BRINDELGUARD, STATUS_ORGACTIVITY_Battle);
    wait(31);
    EXPECT_FALSE(Missed.contains(schedule));
    City->SetActivityStatus(TYPE_ORGACTIVITY_PETBATTLE, STATUS_ORGACTIVITY_Battle);
    // Stands for an open window by raising the barrier directly. The same key has to be given to
    // Deactuate.
    Parameters->ActuatorBarrier().Actuate(Parameters.Get()); // a window is open
    wait(31);
    Parameters->ActuatorBarrier().Deactuate(Parameters.Get());
    wait(28);
    EXPECT_FALSE(Missed.contains(schedule)) << "what he does comes first";
    wait(3);
    EXPECT_EQ(Missed.count(schedule), 1);

    // Told while he is there himself, and he comes home before it ends.
    City->SetActivityStatus(TYPE_ORGACTIVITY_PETBATTLE, STATUS_ORGACTIVITY_Battle);
    // He returns from the pet fight while its status still says battle. The count stays at 1, as
    // he isn't to be sent back to where he has just been.
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_FightPet;
    City->Mount({});
    wait(31);
    EXPECT_EQ(Missed.count(schedule), 1);
}

// The activity is announced while he walks to the door, and the map then replaces the city. An
// invitation raised in the round in which he leaves would appear over the wrong screen.
TEST_F(TProcessorMainSceneTest, WhoHasLeftTheTownIsNotInvited) {
    AddRow<TDailyActivity>(70200002)->ActivityName = u"Fera"_s;
    STimingCore->SetServerTime(1'000'000); // he hasn't declined lately
    OpenCity();
    Neighbour<TProcessorWorldMap>();
    Parameters->OnOpen = [this](const QString&, const QByteArray&) { City->Unmount(); }; // the map takes its place
    const auto quest = Create<TQuest>(1002);
    quest->TaskState = STATE_TASKING;
    quest->EventType = QuestEventTypeKillMonster;
    quest->CityID = 15100001;
    quest->CampId = 15120001;
    City->AutoSearchWay(quest);
    City->SetActivityStatus(TYPE_ORGACTIVITY_PETBATTLE, STATUS_ORGACTIVITY_Battle);
    // Stops as soon as the city is hidden, so the check for the window follows directly on the
    // round of the departure.
    for (int i = 0; i < 600 && City->Visible(); ++i) {
        Frames();
        City->LogicsPerform();
    }
    EXPECT_FALSE(City->Visible());
    EXPECT_FALSE(Shown<TUIWindowDailyActivityNotify>());
}

// A refusal at 1 000 000 still holds 500 later. At 900 000 the clock is behind the refusal, and
// this must not count as recent, or he would go without invitations until the clock had caught up.
TEST_F(TProcessorMainSceneTest, WhoDeclinesIsntInvitedAgainSoon) {
    AddRow<TDailyActivity>(70200006)->ActivityName = u"Traidores"_s;
    OpenCity();
    // Sets the time before the status, as the decision to invite depends on it. The result is
    // empty if no window has come up.
    const auto invitation = [&](quint32 now) {
        STimingCore->SetServerTime(now);
        City->SetActivityStatus(TYPE_ORGACTIVITY_TRAITORATTACK, STATUS_ORGACTIVITY_Battle);
        Run();
        return Shown<TUIWindowDailyActivityNotify>();
    };
    const auto first = invitation(1'000'000);
    ASSERT_TRUE(first);
    Click(*first->ButtonCancel());
    EXPECT_FALSE(invitation(1'000'500));
    EXPECT_TRUE(invitation(900'000)) << "the clock was set back";
}

// Needs the real pictures, because it measures the figure's bounds and compares painted images.
// The view keeps the player at 625 from its left edge until it reaches the end of the town.
TEST_F(TProcessorMainSceneTest, TheViewFollowsThePlayer) {
    Pictures pictures;
    OpenCity();
    // Waits for the pictures and for the figure's own running state, since the bounds below depend
    // on both.
    ASSERT_TRUE(WaitUntil(
        [&] {
            Run();
            return pictures.Loaded() && City->LayerCanMove()->MainRole()->CurrentState() == TUI::STATE_RUNING;
        },
        60'000)); // the town is large
    PutPlayer(1600, 500);
    Run();
    // 1600 - 625 = 975. At 2700 the same sum gives 2075, which lies beyond the last position, so
    // the view stops at 1550.
    EXPECT_EQ(SLogicsCore->ScreenMapX(), 975);
    const QRectF right = Player().BoundsIn(&TheStage());
    // He stands at Y 500, so the point one pixel above his feet has to lie within the figure.
    // Turning him round must not shift it off that point.
    EXPECT_TRUE(right.contains(625, 499)) << "on his feet";
    Player().ChangeDirection(DIRECTION_Left);
    EXPECT_TRUE(Player().BoundsIn(&TheStage()).contains(625, 499)) << "looking back too";
    PutPlayer(2700, 500);
    Run();
    EXPECT_EQ(SLogicsCore->ScreenMapX(), 1550) << "the end of the town";

    TheStage().ClickAt({500, 470});
    // The view starts at 1550, so a click at 500 on the screen means 1550 + 500 = 2050 in the
    // town. Y is taken as it is, but not above the upper edge of the ground.
    EXPECT_EQ(QPointF(Player().TargetMapX(), Player().TargetMapY()), QPointF(2050, 470));
    TheStage().ClickAt({500, 60}); // into the sky
    EXPECT_EQ(Player().TargetMapY(), TLayerBackGround::GROUND_Top);

    SUIRoleNpc->FOnNpcClicked(Npc(SAYO));
    UntilArrived();
    ASSERT_TRUE(WaitUntil([&] {
        City->LayerNpcDialog()->LogicsPerform();
        return pictures.Loaded();
    }));
    // One more round once the pictures have arrived, so that the dialog also runs with them
    // loaded.
    City->LayerNpcDialog()->LogicsPerform();

    const auto ground = Create<TLayerBackGround>(City.Get(), CONST_MODULES::MODULE_MainScene);
    ground->SwitchScene(TOWNID_First);
    ground->LogicsPerform();
    const QImage before = ground->Snapshot()->Image();
    // The clock moves first and the timing core passes it on; without the update the ground would
    // be drawn for the same moment twice.
    Clock::Advance(500);
    STimingCore->Update();
    ground->LogicsPerform();
    EXPECT_NE(ground->Snapshot()->Image(), before) << "the town lives";
    EXPECT_EQ(before.size(), QSize(1274, 674)) << "a battle may shake it";
    // The test made this ground beside the city's own, so it also has to discard it.
    ground->Discard();
}
} // namespace
