/*
 * Plays the league and top team stages from packets and checks the duels of leaders that
 * MakeFightReport makes of whole battles. The helpers fill a TBattleInfo, turn it into bytes and
 * put these behind counts and heads in a body, which goes straight to a method of the stage.
 * Frames then run until something can be seen: the curtain, the lanes, the seats or the end
 * window. Make has to come before the first frame, because the loop drives the stage kept in
 * Screen. The last two tests call MakeFightReport directly and need no stage.
 */
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/InstanceRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Battle/Lines/LeaderReport.h"
#include "Processors/Game/Battle/Lines/TBattleLine.h"
#include "Processors/Game/Battle/Lines/TBattleLinesEndWindow.h"
#include "Processors/Game/Battle/Lines/TGroupBattleStage.h"
#include "Processors/Game/Battle/Lines/TTopTeamStage.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"
#include "Resources/Strings/STRING_TOPTEAM.h"
#include "devserver/game/BattleReport.h"
#include "tests/Game.h"
#include "tests/Modules.h"
#include "tests/Rows.h"

using namespace CONST_GROUPBATTLE;

namespace {
constexpr qint32 MAIN = 11100001, OTHER = 12100001, ENEMY = 12101001, FOLLOWER = 12101002;

// The full health is the larger of `all` and `health`, so leaving `all` out gives an unhurt
// fighter: 100 becomes 100 of 100, while 300.75 with 330.75 lacks 30.
void Join(TGroupRoleInfo& side, qint32 role, qint32 place, double health, const QString& name = {}, double all = 0) {
    TRoleBattleInfo& one = side.AddRole();
    one.RoleId = role;
    one.Pos = place;
    one.RoleName = name;
    // This number comes back as the effect of a turn without blows, see "1:900 0" in
    // EachTurnIsABlowOfEitherSide.
    one.SkillId = 900;
    one.TotleHealth = std::max(health, all);
    one.SetCurHealth(health);
}
void Hit(TActiveInfo& active, qint32 camp, qint32 place, double hurt) {
    TTargetInfo& target = active.AddTarget();
    target.TargetCamp = camp;
    target.TargetPos = place;
    target.ResultInfo.HurtHp = hurt;
}
// The result refers to the action inside the turn, so Hit can be wrapped around it and its target
// lands in the report itself.
TActiveInfo& Act(TTurnInfo& turn, qint32 camp) {
    TActiveInfo& active = turn.AddActive();
    active.ActiveCamp = camp;
    return active;
}

// "0:7 -30" is a blow of camp 0 with the effect 7, which heals 30.
QStringList Blows(const TBattleInfo& report) {
    QStringList turns;
    for (const TTurnInfo& turn : report.TurnInfos) {
        QStringList blows;
        for (const TActiveInfo& active : turn.ActiveInfos) {
            QString blow = u"%1:%2"_s.arg(active.ActiveCamp).arg(active.SkillEffectId);
            for (const auto& target : active.TargetInfos) blow += u" %1"_s.arg(target->ResultInfo.HurtHp);
            blows += blow;
        }
        turns += blows.join(u", "_s);
    }
    return turns;
}

// Both kinds of battle with duels of one blow.
class TBattleLinesTest : public Game {
protected:
    TBattleLinesTest() {
        for (const QString& module : {u"-Battle"_s, u"-GroupBattle"_s, u"-Common"_s}) LoadModules(module);
        // With the server time of 1000 below, these 10 are what the end window counts down; a test
        // that sets the time to 2000 is far past them.
        AddRow<TConfigValue>(CONST_CONFIGVALUE::GROUPBATTLE_OutTime, R"({"ValueType":"int","Value":"10"})");
        STimingCore->SetServerTime(1000);
        for (const quint32 role : {MAIN, ENEMY, FOLLOWER}) AddRow<TRoleModel>(role)->RoleHead = role;
        // The ordinary blow of MAIN, expected as "0:5" wherever he leads camp 0 and a blow was
        // struck.
        AddRow<TBaseHero>(MAIN)->NormalAttack = 5;
    }
    // The body of a destructor runs before the members go, so the tree is taken down while Told,
    // which the callbacks of the stage write to, still exists.
    ~TBattleLinesTest() override { Root->Discard(); }

    // Both callbacks write into one list, so a test can check that they came and also in which
    // order. Screen keeps the stage for Run, Scene and Lanes, which would otherwise have nothing
    // to work on.
    template <class Stage> Ref<Stage> Make() {
        const auto stage = Create<Stage>(Root.Get());
        stage->OnQuit = [this] { Told += u"quit"_s; };
        stage->TurnBack = [this] { Told += u"back"_s; };
        Screen = stage;
        return stage;
    }
    // The clock and the resources move on before the stage looks at them, so what arrives in a
    // frame can be used in the same one.
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            SResourcesCore->Update();
            Screen->ResourcesProcess();
            Screen->LogicsProcess();
        }
    }
    // The condition is asked before a frame is run, so one that already holds costs no time. After
    // 900 frames it gives up, and the caller's ASSERT stops the test instead of letting it hang.
    bool Until(const std::function<bool()>& so) {
        for (int frames = 0; frames < 900; ++frames) {
            if (so()) return true;
            Run();
        }
        return false;
    }
    // A single turn in which camp 0 takes 100 from an enemy with 100, so by its blows the player
    // wins whatever the names are. `leader` is the role on the enemy's side.
    static QByteArray Duel(const QString& player, const QString& enemy, qint32 leader) {
        const auto report = Create<TBattleInfo>();
        Join(report->PlayerInfo_1, MAIN, 1, 100, player);
        Join(report->PlayerInfo_2, leader, 1, 100, enemy);
        Hit(Act(report->AddTurn(), 0), 1, 1, 100);
        return BattleReport(*report);
    }
    // The fold writes the fields in the order of the arguments. Going back to position 0 lets the
    // stage read from the start and not from behind the last field.
    template <class... Fields> static ByteBuffer Body(const Fields&... fields) {
        ByteBuffer body;
        (Wire<Fields>::Write(body, fields), ...);
        body.SetPosition(0);
        return body;
    }
    // Looks for the scene by a part it must contain, not by its place among the children. The
    // exception fails the test with a message where a null reference would crash it.
    DisplayContainer& Scene(const QString& part) {
        for (const auto& child : Screen->Children())
            if (auto* scene = dynamic_cast<DisplayContainer*>(child.Get()); scene && scene->Child(part)) return *scene;
        throw Failure(u"No scene"_s);
    }
    // The frame of the seat's status clip is its state, which is why the tests compare it with the
    // FightStatus constants.
    int State(const QString& seat) {
        return Scene(u"BTN_Skip"_s).PartAs<TimelineClip>(seat + u"/MC_Status"_s)->CurrentFrame();
    }
    QList<QPointF> Lanes() { // where they stand
        QList<QPointF> lanes;
        for (const auto& component : Screen->Components())
            if (auto* line = dynamic_cast<TBattleLine*>(component.Get()); line && line->Visible())
                lanes += QPointF(line->X(), line->Y());
        return lanes;
    }
    TBattleLinesEndWindow* End() { return Shown<TBattleLinesEndWindow>(); }
    // Needs the end window to be up, since End() is dereferenced unchecked; wait for it with Until
    // first. The parts are looked up in the window's first child.
    DisplayNode& EndPart(const QString& path) {
        return *dynamic_cast<DisplayContainer&>(*End()->ChildAt(0)).Part(path);
    }
    QString EndText(const QString& path) { return dynamic_cast<TextField&>(EndPart(path)).Text(); }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TBattleLinesStage> Screen;
    QStringList Told;
};

// Lets a finished report stand as a field in Body. Reading takes whatever is left, so a reader
// could have it only as its last field, but writing may put another head behind it.
struct TBytes { // as they are
    QByteArray Bytes;
    template <class V> void Fields(V& v) { v("Bytes", As<TBytes>(Bytes)); }
    static void Read(ByteBuffer& from, QByteArray& bytes) { bytes = from.ReadRest(); }
    static void Write(ByteBuffer& to, const QByteArray& bytes) { to.WriteBytes(bytes); }
};

TEST_F(TBattleLinesTest, WavesOfTheLeagueLeadToItsWindowAndBack) {
    // The armies 1 and 3 are led by an Oni and army 2 by a Tengu, so the name Oni alone doesn't
    // tell which enemy seat is meant.
    for (const quint32 army : {1, 2, 3}) AddRow<TEnemyArmy>(army)->IsLeader = army == 2 ? FOLLOWER : ENEMY;
    for (const qint32 role : {ENEMY, FOLLOWER})
        AddRow<TEnemy>(quint32(role))->Name = role == ENEMY ? u"Oni"_s : u"Tengu"_s;
    AddRow<TLeaguePointPath>(4, R"({"Army":"{\"army\":[1,2,3]}"})");
    TRoomPlayers& room = SLogicsCore->GroupBattleData()->RoomDetailInfo.RoomPlayers;
    // Seat 1 stays empty and has to be hidden later. The name with a tag in it must come out
    // letter for letter in the report.
    for (const auto& [seat, name] : {std::pair(0, u"Ana"_s), {2, u"<b>Rui"_s}}) {
        const auto player = Create<TRoomPlayer>(0u, quint32(seat));
        player->PlayerName = name;
        player->PlayerHeadID = MAIN;
        room.Seat(seat, player);
    }
    const auto stage = Make<TGroupBattleStage>();
    // The body is a parameter of its own, so a temporary can be handed in and still reach the
    // method as something it can read from and move along.
    const auto send = [&](auto method, ByteBuffer body) { (stage.Get()->*method)(body); };
    send(&TGroupBattleStage::SetGroupBattleType, Body(TLeagueBattle{BattleType_PVE, 4}));
    // Two enemies of one name at the same time.
    send(&TGroupBattleStage::SetGroupBattleInfor,
         Body(qint16(2), TLeagueDuel{1, 0, 0, 0, u"r1"_s}, TBytes{Duel(u"Ana"_s, u"Oni"_s, ENEMY)}, TLeagueDuel{},
              TBytes{Duel(u"<b>Rui"_s, u"Oni"_s, ENEMY)}));
    // The second wave arrives before the first has been shown and has to wait for its turn.
    send(&TGroupBattleStage::SetGroupBattleInfor,
         Body(qint16(1), TLeagueDuel{}, TBytes{Duel(u"<b>Rui"_s, u"Oni"_s, ENEMY)}));
    // Two waits are needed: the curtain isn't up at first either, so waiting only for its end
    // would succeed at once.
    ASSERT_TRUE(Until([&] { return stage->Loading(); }));
    ASSERT_TRUE(Until([&] { return !stage->Loading(); }));
    EXPECT_EQ(Lanes(), (QList<QPointF>{{0, -100}, {0, 70}}));
    Run();
    const DisplayContainer& scene = Scene(u"BTN_Skip"_s);
    EXPECT_FALSE(scene.Child(u"MC_Player1"_s)->Visible());
    EXPECT_GT(scene.Child(u"MC_Player2"_s)->X(), 0);
    EXPECT_EQ(scene.PartAs<TextField>(u"MC_Report/TF_FightReport_1"_s)->Text(),
              STRING_GROUPBATTLE::STRING_REPORT.Arg(u"<b>Rui"_s, u"Oni"_s, u"<b>Rui"_s));
    // Of the two Oni who fight at once, the second duel gets the one in seat 2, while the Tengu in
    // seat 1 has no duel.
    EXPECT_EQ(State(u"MC_Enemy2"_s), FightStatus_Fighting);
    EXPECT_EQ(State(u"MC_Enemy1"_s), FightStatus_Waiting);

    Click(*scene.Child(u"BTN_Skip"_s));
    // Both duels hold the same blow, yet Ana has lost and Rui has won. What differs is the head:
    // the first one begins with 1, the other is left at its defaults.
    EXPECT_EQ(State(u"MC_Player0"_s), FightStatus_Lost);
    EXPECT_EQ(State(u"MC_Enemy0"_s), FightStatus_Waiting);
    EXPECT_EQ(State(u"MC_Enemy2"_s), FightStatus_Lost);
    ASSERT_TRUE(Until([&] { return stage->Loading(); }));
    ASSERT_TRUE(Until([&] { return !stage->Loading(); }));
    EXPECT_EQ(Lanes(), (QList<QPointF>{{0, 0}}));
    // Rui's next Oni is the one in seat 0, since the one in seat 2 has already fallen.
    EXPECT_EQ(State(u"MC_Enemy0"_s), FightStatus_Fighting);

    // Seven items beside experience and silver.
    QList<TRewardPacket> rewards{{2, 0, 1200}, {0, 0, 5000}};
    // Enough items that the list must be moved on: it begins without a left button, and two clicks
    // to the right reach its end.
    for (quint32 item = 101; item <= 107; ++item) {
        AddRow<TArticle>(item)->Name = QString::number(item);
        rewards += TRewardPacket{1, item, 2};
    }
    TGroupBattleResultPacket result;
    result.UserName = u"Ana"_s;
    result.UserLevel = 62;
    result.Rewards = rewards;
    // The result comes while the last duel is still running and must not cut it short.
    send(&TGroupBattleStage::SetGroupBattleReward, Body(qint8(0), qint16(1), result));
    ASSERT_TRUE(Until([&] { return End(); })); // the duel is played to its end
    Run();
    EXPECT_FALSE(scene.Child(u"BTN_Skip"_s)->Visible());
    EXPECT_EQ(EndText(u"MC_Player0/TF_Reward"_s), u"EXP: 1200\tPrata: 5000"_s);
    EXPECT_FALSE(EndPart(u"MC_Player1"_s).Visible());
    EXPECT_FALSE(EndPart(u"MC_Player0/btn_left"_s).Visible());
    for (int i = 0; i < 2; ++i) Click(EndPart(u"MC_Player0/btn_right"_s));
    EXPECT_FALSE(EndPart(u"MC_Player0/btn_right"_s).Visible());
    EXPECT_EQ(EndText(u"BTN_OK/TF_Sure"_s), STRING_GROUPBATTLE::STRING_SURE_BACK.Arg(10));
    EXPECT_TRUE(Told.isEmpty());
    // Nobody clicks here: the time limit alone closes the window and calls both callbacks, first
    // quit, then back.
    STimingCore->SetServerTime(2000);
    Run();
    EXPECT_EQ(Told, (QStringList{u"quit"_s, u"back"_s}));
    EXPECT_FALSE(End());

    // A wave that can't be read leaves the result, and so does one without leaders.
    ExpectError(u"Battle report"_s);
    send(&TGroupBattleStage::SetGroupBattleInfor, Body(qint16(900)));
    // OTHER leads none of the three armies, so no enemy can be found for this duel, but its report
    // line is still written.
    send(&TGroupBattleStage::SetGroupBattleInfor,
         Body(qint16(1), TLeagueDuel{}, TBytes{Duel(u"Ana"_s, u"Kappa"_s, OTHER)}));
    EXPECT_TRUE(scene.Child(u"BTN_Skip"_s)->Visible());
    send(&TGroupBattleStage::SetGroupBattleReward, Body(qint8(1), qint16(0)));
    ASSERT_TRUE(Until([&] { return End(); }));
    EXPECT_EQ(scene.PartAs<TextField>(u"MC_Report/TF_FightReport_0"_s)->Text(),
              STRING_GROUPBATTLE::STRING_REPORT.Arg(u"Ana"_s, u"Kappa"_s, u"Ana"_s));
    EXPECT_FALSE(dynamic_cast<DisplayContainer&>(*End()->ChildAt(0)).Child(u"MC_Player0"_s));
    Click(EndPart(u"BTN_OK"_s));
    // Two more entries than before: this battle also ended with quit and back.
    EXPECT_EQ(Told.size(), 4);
}

TEST_F(TBattleLinesTest, TheNextLeagueBattleHasItsOwnCurtainAndRewards) {
    const auto stage = Make<TGroupBattleStage>();
    const auto send = [&](auto method, ByteBuffer body) { (stage.Get()->*method)(body); };
    // The longer battle comes first. If its count of waves were carried over, the only wave of the
    // second would show 3 instead of 1, and 5000 silver would stand where 70 belongs.
    struct {
        int Waves;
        quint32 Silver;
    } const battles[] = {{2, 5000}, {1, 70}};
    for (const auto& [waves, silver] : battles) {
        send(&TGroupBattleStage::SetGroupBattleType, Body(TLeagueBattle{BattleType_PVP, 0}));
        // Everything is sent before a single frame runs, so the stage has to keep the waves and
        // the result in order by itself.
        for (int wave = 0; wave < waves; ++wave)
            send(&TGroupBattleStage::SetGroupBattleInfor,
                 Body(qint16(1), TLeagueDuel{}, TBytes{Duel(u"Ana"_s, u"Oto"_s, OTHER)}));
        TGroupBattleResultPacket result;
        result.Rewards = {{0, 0, silver}};
        send(&TGroupBattleStage::SetGroupBattleReward, Body(qint8(0), qint16(1), result));
        for (int wave = 1; wave <= waves; ++wave) {
            ASSERT_TRUE(Until([&] { return stage->Loading(); }));
            ASSERT_TRUE(Until([&] { return !stage->Loading(); }));
            const auto* number = dynamic_cast<TimelineClip*>(FindPart(stage.Get(), u"MC_Turn/MC_Turn/MC_Turn"));
            EXPECT_EQ(number->CurrentFrame(), wave) << silver;
        }
        ASSERT_TRUE(Until([&] { return End(); }));
        EXPECT_EQ(EndText(u"MC_Player0/TF_Reward"_s), u"EXP: 0\tPrata: %1"_s.arg(silver));
        EXPECT_FALSE(EndPart(u"MC_Player1"_s).Visible());
        // Closes the window, so that the next round waits for its own and doesn't find this one.
        Click(EndPart(u"BTN_OK"_s));
    }
}

TEST_F(TBattleLinesTest, TopTeamsBeginWithTheResult) {
    const auto stage = Make<TTopTeamStage>();
    const auto send = [&](auto method, ByteBuffer body) { (stage.Get()->*method)(body); };
    const auto fighter = [](quint32 id, const QString& name) {
        TTeamFighter one{{}, 62, MAIN, name};
        one.Identifier1 = id;
        return one;
    };
    AddRow<TRoleModel>(MAIN)->Model = 7;
    send(&TTopTeamStage::SetTopTeamBattleType,
         Body(TTeamSide{u"P"_s,
                        u"S1"_s,
                        {fighter(1, u"Ana"_s), fighter(2, u"Rui"_s), fighter(3, u"Eva"_s), fighter(9, u"?"_s)}},
              TTeamSide{u"Q"_s, u"S2"_s, {fighter(4, u"Oto"_s)}}));
    // A packet carries one duel. The winner is named in the head by his identifier, independently
    // of the blow in the report, which the first side wins.
    const auto duel = [&](quint32 wave, quint32 winner, const QString& name) {
        TTeamDuel head;
        head.Wave = wave;
        head.Winner.Identifier1 = winner;
        send(&TTopTeamStage::SetTopTeamBattleInfor, Body(head, TBytes{Duel(name, u"Oto"_s, MAIN)}));
    };
    // Oto, with the identifier 4, wins, so Ana's seat ends as lost although her blow struck him
    // down.
    duel(1, 4, u"Ana"_s);
    duel(3, 1, u"Rui"_s); // behind a gap
    duel(0, 1, u"Rui"_s);
    // Of these four only wave 1 is played: 3 has no 2 before it, and 0 and 77 don't follow on
    // either. That is why Rui, whom the other three name, is still waiting at the end.
    duel(77, 1, u"Rui"_s);
    // Duels alone start nothing; the curtain comes once the result is there.
    Run(5);
    EXPECT_FALSE(stage->Loading());
    TTeamResult result{2, {{0, 0, MAIN, u"Ana"_s, 20, 5, 3, 62}}};
    send(&TTopTeamStage::SetTopTeamBattleReward, Body(result));
    ASSERT_TRUE(Until([&] { return stage->Loading(); }));
    ASSERT_TRUE(Until([&] { return !stage->Loading(); }));
    Run();
    const DisplayContainer& scene = Scene(u"BTN_Skip"_s);
    EXPECT_EQ(scene.PartAs<TextField>(u"MC_EnemyInfo/TF_ServerName"_s)->Text(), u"S2"_s);
    EXPECT_EQ(scene.PartAs<TextField>(u"MC_Player2/MC_Head/TF_Name"_s)->Text(), u"Eva"_s);
    EXPECT_FALSE(scene.Child(u"MC_Enemy1"_s)->Visible());
    ASSERT_TRUE(Until([&] { return End(); }));
    EXPECT_EQ(State(u"MC_Player0"_s), FightStatus_Lost);
    EXPECT_EQ(State(u"MC_Player1"_s), FightStatus_Waiting);
    EXPECT_EQ(dynamic_cast<TimelineClip&>(EndPart(u"MC_Title"_s)).CurrentFrame(), 2);
    EXPECT_EQ(EndText(u"MC_Player0/TF_Score"_s), STRING_TOPTEAM::STRING_Score.Arg(20, 5));
    Click(EndPart(u"BTN_OK"_s));
    EXPECT_EQ(Told, (QStringList{u"quit"_s, u"back"_s}));

    send(&TTopTeamStage::SetTopTeamBattleReward, Body(result)); // without any duel
    EXPECT_TRUE(Until([&] { return End(); }));
}
TEST_F(TBattleLinesTest, EachTurnIsABlowOfEitherSide) {
    AddRow<TEnemy>(ENEMY)->Normal = 6;
    const auto report = Create<TBattleInfo>();
    // The parts after the point are dropped for each fighter before adding: 300 + 200 gives 500
    // and 330 + 200 gives 530. Adding first would give 501 and 531.
    Join(report->PlayerInfo_1, OTHER, 2, 300.75, {}, 330.75);
    Join(report->PlayerInfo_1, MAIN, 7, 200.5);
    Join(report->PlayerInfo_2, ENEMY, 3, 120);
    Join(report->PlayerInfo_2, FOLLOWER, 4, 400);
    TTurnInfo& first = report->AddTurn();
    TActiveInfo& blow = Act(first, 1);
    Hit(blow, 0, 2, 100);
    Hit(blow, 0, 100, 50); // a mount
    TActiveInfo& answer = Act(first, 0);
    // He has 120, so 120 are counted of the 500 and nothing of the 10 after it.
    Hit(answer, 1, 3, 500); // more than he has
    Hit(answer, 1, 3, 10);
    // Of 300 he lost 100 in the blow before and now lacks 130 to his full 330, so the healing
    // counts as -130. The 50 that hit the mount are left out.
    Hit(answer, 0, 2, -200); // more than he lacks
    // A turn in which nobody acts still becomes one blow from either side, each of 0.
    report->AddTurn();
    // Takes the last 400 of the enemies' 520, after which camp 1 has no blow in this turn.
    Hit(Act(report->AddTurn(), 0), 1, 4, 400);

    const auto made = MakeFightReport(*report, BattleType_PVE, {ENEMY});
    const TRoleBattleInfo& leader = *made->PlayerInfo_1.RoleBattleInfos.first();
    EXPECT_EQ(leader.RoleId, MAIN);
    EXPECT_EQ(leader.Pos, 1);
    EXPECT_EQ(leader.CurHealth(), 500);
    EXPECT_EQ(leader.TotleHealth, 530);
    EXPECT_EQ(Blows(*made), (QStringList{u"1:6 100, 0:5 120 -130"_s, u"1:900 0, 0:900 0"_s, u"0:5 400"_s}));
}

// Against an army the leader is the one the list names; between players the list is passed over.
// With an empty list the enemy side has nobody, which the test writes as 0.
TEST_F(TBattleLinesTest, WhoLeads) {
    struct TCase {
        quint32 Type;
        QList<quint32> Leaders;
        qint32 Role;
    };
    for (const TCase& one :
         {TCase{BattleType_PVE, {FOLLOWER}, FOLLOWER}, {BattleType_PVP, {FOLLOWER}, MAIN}, {BattleType_PVE, {}, 0}}) {
        const auto report = Create<TBattleInfo>();
        Join(report->PlayerInfo_1, MAIN, 1, 100);
        // The last digit of the role is its place, so ENEMY and MAIN both stand at 1 and the place
        // alone can't decide.
        for (const qint32 role : {ENEMY, FOLLOWER, MAIN}) Join(report->PlayerInfo_2, role, role % 10, 100);
        const auto made = MakeFightReport(*report, one.Type, one.Leaders);
        const auto& side = made->PlayerInfo_2.RoleBattleInfos;
        EXPECT_EQ(side.isEmpty() ? 0 : side[0]->RoleId, one.Role);
    }
}
} // namespace
