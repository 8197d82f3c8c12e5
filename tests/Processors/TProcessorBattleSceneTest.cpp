/*
 * Walks a group of heroes through campaign stages and camps and checks what happens when it
 * touches enemies or a door. A touch sends a request and the server's answer starts the battle;
 * BattleEnd then removes the beaten group, or keeps it after a defeat. Once no group is left, a
 * stage shows its result window and a camp shows a door to the next layer. Pictures load over
 * several frames, so Enter waits until the scene is visible before a test moves anybody. Battle
 * callbacks are collected in Heard, which is cleared at that point.
 */
#include "Processors/Game/Lobby/City/Campaign/TProcessorBattleScene.h"

#include "Lobby.h"
#include "Logics/Campaign/TNodal.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Pictures.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 CAVE = 15110001;
// Starting places on the map. Enemy groups stand about 600 apart, so the third is near 780 + 1200
// = 1980.
constexpr qint32 X_Own = 470, X_Enemy = 780;

struct TProcessorBattleSceneTest : Lobby {
    TProcessorBattleSceneTest() {
        AddTable<TCity>(u"City"_s);
        AddTable<TBlockPoint>(u"BlockPoint"_s);
        AddTable<TSingle>(u"Single"_s);
        AddTable<TSinglePointPath>(u"SinglePointPath"_s);
        AddTable<TEnemyArmy>(u"EnemyArmy"_s);
        AddTable<TEnemy>(u"Enemy"_s);
        AddTable<TBaseHero>(u"BaseHero"_s);
        AddTable<TRoleModel>(u"RoleModel"_s);
        AddTable<TSkillConfig>(u"SkillConfig"_s);
        TCharacter& character = *SLogicsCore->Character();
        character.TownID = 23100001;
        character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11100002));
        character.MainHero()->Name = u"Ana"_s;
        Parameters->OnInitBattle = [this](auto*) { Heard += u"battle"_s; };
        Parameters->SetMonsterCount = [this](quint32 count) { Heard += u"%1 left"_s.arg(count); };
    }
    static TNodalScenePacket Stage(qint32 type, quint32 mission, quint32 city, int groups) {
        TNodalScenePacket scene{type, mission, city, 24100001, {{11100002, 1, true}, {11100101, 2}}};
        // Each group is the same pair of enemies, at positions 1 and 6; only the number of groups
        // differs between tests.
        for (int i = 0; i < groups; ++i) scene.Monsters += {13200001, {{12101001, 1}, {12101002, 6}}};
        return scene;
    }
    void Enter(const TNodalScenePacket& stage) {
        LoadModules(u"-MainScene"_s);
        // The door's picture is requested ahead, so that a camp can show its door as soon as the
        // last group falls.
        SResourcesCore->TexturesModel()->LoadPrimary(CONST_BATTLE::CITY_DOOR);
        EXPECT_TRUE(WaitUntil([&] { return Textures.Loaded(); }));
        Scene = Open<TProcessorBattleScene>(u"-Campaign"_s, {}, MountArguments(stage));
        EXPECT_TRUE(WaitUntil([&] {
            // The group's parent stays hidden until the ground has loaded, so finished pictures
            // alone are not enough to start walking.
            Run();
            return Textures.Loaded() && Own().Parent()->Visible();
        }));
        Heard.clear();
    }
    void Run(int frames = 1) {
        // The qualified name matters: this method hides the one of Lobby and would otherwise call
        // itself.
        for (int i = 0; i < frames; ++i) Lobby::Run();
    }
    TGroupMonster& Own() { return *Scene->ControlGroupRole(); }
    // Looked up at each call, since a won battle removes the first group and a new layer replaces
    // them all. After a victory Enemy() is therefore the next group.
    TGroupMonster& Enemy(int index = 0) { return *Scene->GroupMonsters().at(index); }
    // Goes there until it touches somebody.
    void WalkTo(double x) {
        Own().SetupTargetPosition(x, Own().MapY(), 8);
        // Ends on arrival, when a touch hides the group, or after 300 frames, so a walk that gets
        // stuck can't hang the test.
        for (int i = 0; i < 300 && Own().Visible() && Own().MapX() != x; ++i) Run();
    }
    void Win(bool won = true) {
        WalkTo(Enemy().MapX());
        EXPECT_EQ(TheServer.Take<qint16>(PACKETID_CS_BattleStart), 0);
        TheServer.Answer(*Scene, PACKETID_SC_LOBBY_Hurdle_FightOk, quint32(0));
        // Leaving and returning imitates the switch to the battle and back. BattleEnd comes after
        // the mount, because the scene has to be there again to show the outcome.
        Scene->Unmount();
        Scene->Mount();
        Scene->BattleEnd({won, 0});
    }
    void ClickIn(DisplayContainer& window, const QString& path) {
        // The window's content is its first child; the cast to a reference throws if that child is
        // no container.
        auto& clip = dynamic_cast<DisplayContainer&>(*window.ChildAt(0));
        Click(*clip.Part(path));
    }

    Pictures Textures;
    Ref<TProcessorBattleScene> Scene;
    QStringList Heard;
};

TEST_F(TProcessorBattleSceneTest, ATouchWithTheNearestGroupIsABattle) {
    Enter(Stage(TProcessorBattleScene::ENTER_TYPE_NODAL, 15120002, 15100001, 3));
    EXPECT_EQ(SLogicsCore->Character()->RoleSencePosition, CONST_COMMON::SCENEPOSITION_BATTLESENCE);
    EXPECT_EQ(Own().MapX(), X_Own);
    EXPECT_NEAR(Enemy(2).MapX(), X_Enemy + 1200, 30);
    Snapshot();

    // The second group is no reason to fight.
    Own().SetMapX(Enemy(1).MapX());
    Run();
    EXPECT_TRUE(TheServer.Silent());
    Own().SetMapX(X_Own);
    Ref<Picture> ground;
    Parameters->SetSceneBitmapData = [&](const Ref<Picture>& picture) { ground = picture; };
    WalkTo(X_Enemy);
    EXPECT_EQ(TheServer.Take<qint16>(PACKETID_CS_BattleStart), 0);
    // Both sides hide as soon as the request is sent, before the server has agreed.
    EXPECT_FALSE(Own().Visible() || Enemy().Visible());
    EXPECT_EQ(ground->Width(), 1274); // it may shake
    // The touch comes while the groups are still more than 250 apart, so the heroes stop below 780
    // - 250 = 530.
    EXPECT_LT(Own().MapX(), X_Enemy - 250);
    Run(10);
    EXPECT_TRUE(TheServer.Silent()) << "once";

    // Any code but 0 is a refusal: both groups come back, no battle starts, and the same walk can
    // be tried again in Win.
    TheServer.Answer(*Scene, PACKETID_SC_LOBBY_Hurdle_FightOk, quint32(77));
    EXPECT_EQ(TakeTold(), u"!Error Code: 77"_s);
    EXPECT_TRUE(Own().Visible() && Enemy().Visible());
    EXPECT_TRUE(Heard.isEmpty());
    Win();
    // Three groups less the beaten one leave two, and the next stands about 600 further on.
    EXPECT_EQ(Heard, (QStringList{u"battle"_s, u"2 left"_s}));
    EXPECT_NEAR(Enemy().MapX(), X_Enemy + 600, 30);
}

TEST_F(TProcessorBattleSceneTest, APassedStageShowsItsStarsAndLeadsHome) {
    TNodal& nodal = *SLogicsCore->Nodal();
    nodal.SetMissionStarByID(15120002, 3);
    Enter(Stage(TProcessorBattleScene::ENTER_TYPE_NODAL, 15120002, 15100001, 1));
    QStringList plots;
    SLobbyNews->Story.Hear([&](const TStoryMoment& moment) {
        plots += u"%1 %2"_s.arg(moment.Position).arg(moment.Identifier);
        // A story moment may wait for its end, so it is ended at once to let the scene go on.
        if (moment.End) moment.End();
    });
    QList<quint32> tips;
    SLobbyNews->Tip.Hear([&](quint32 tip) { tips += tip; });
    // A defeat gives the tip and keeps the group, so the same enemy can be met again below.
    Win(false);
    EXPECT_EQ(tips, QList<quint32>{2}) << "of the last group";
    EXPECT_TRUE(Enemy().Visible());

    WalkTo(Enemy().MapX());
    TheServer.Forget();
    TheServer.Answer(*Scene, PACKETID_SC_LOBBY_Hurdle_FightOk, quint32(0));
    // The assessment arrives before the battle has been shown. Its two stars must not replace the
    // three already earned, and the result window waits for BattleEnd.
    TheServer.Answer(*Scene, PACKETID_SC_LOBBY_Hurdle_Assessment, quint32(0), TAssessmentPacket{15100001, 15120002, 2});
    EXPECT_EQ(nodal.GetMissionStarByID(15120002), 3);
    // Passing 15120002 moves the current mission on to the next one, 15120003.
    EXPECT_EQ(nodal.CurMissionID, 15120003);
    EXPECT_FALSE(Scene->PassNodalWindow()->Visible());
    TheServer.Take<TChestRequest>(PACKETID_CS_LOBBY_Hurdle_QueryChest);
    Scene->Unmount();
    Scene->Mount();
    Scene->BattleEnd({true, 0});
    EXPECT_EQ(plots.last(), u"2 15100001"_s);
    ASSERT_TRUE(Scene->PassNodalWindow()->Visible());
    ClickIn(*Scene->PassNodalWindow(), u"BTN_Return"_s);
    // The way home leads to the town set in the fixture, not to the city of the stage.
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town), 23100001u);
}

TEST_F(TProcessorBattleSceneTest, ADoorLeadsToTheNextLayerOfACamp) {
    TNodal& nodal = *SLogicsCore->Nodal();
    // Taken before entering, so that the test holds the same camp record that the scene changes.
    const auto camp = nodal.MakeCampData(CAVE);
    Enter(Stage(TProcessorBattleScene::ENTER_TYPE_CAMP, 15130001, CAVE, 1));
    EXPECT_EQ(camp->EnterCount, 1);
    Win();
    EXPECT_EQ(camp->EnemyIndex, 1);
    ASSERT_TRUE(Scene->PassDoor() && Scene->PassDoor()->Visible());
    // The door is placed relative to where the heroes stand after the battle, not at a fixed spot.
    EXPECT_EQ(Scene->PassDoor()->MapX(), Own().MapX() + 250);
    WaitUntil([&] {
        Run();
        return Textures.Loaded();
    });
    Snapshot();
    Scene->SetGotoTarget(); // a click on his quest
    // The heroes walk to the door by themselves, and reaching it hides it. One request must
    // follow, not one for each frame.
    for (int i = 0; i < 300 && Scene->PassDoor()->Visible(); ++i) Run();
    TheServer.Take(PACKETID_CS_LOBBY_Hurdle_EnterNextLayer);
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(Scene->PassDoor()->Visible());

    TNodalScenePacket next = Stage(TProcessorBattleScene::ENTER_TYPE_CAMP, 15130001, CAVE, 2);
    // An empty list means that the heroes stay as they are, which is why two are still counted
    // below. The other background forces a new picture to load, so the scene is hidden again.
    next.Heros.clear();
    next.ResourceBgId = 24100004;
    TheServer.Answer(*Scene, PACKETID_SC_LOBBY_Hurdle_MoveToNextLayerRet, quint32(0), next);
    EXPECT_EQ(Scene->GroupMonsters().size(), 2);
    EXPECT_EQ(Own().Count(), 2);
    EXPECT_FALSE(Own().Parent()->Visible()) << "until the ground is there";
    EXPECT_EQ(camp->LayerIndex, 1);
}

TEST_F(TProcessorBattleSceneTest, ThePointerTellsWhoSomebodyIs) {
    Enter(Stage(TProcessorBattleScene::ENTER_TYPE_NODAL, 15120002, 15100001, 1));
    const auto tip = [&]() -> QString {
        // The tip is recognised by its tf_talent part and counts only while visible; without one
        // the result is an empty string.
        for (const auto& child : Scene->Children())
            if (auto* clip = dynamic_cast<DisplayContainer*>(child.Get());
                clip && clip->Part(u"tf_talent") && clip->Visible())
                return clip->PartAs<TextField>(u"tf_name")->Text() + u' ' +
                       clip->PartAs<TextField>(u"tf_health")->Text();
        return {};
    };
    // Each frame brings another pose, so a point can fall beside an arm.
    const auto tells = [&](const TGroupMonster& group, const QString& who) {
        // Tries points from 30% to just under 80% of the body's height in steps of 5%, and stops
        // at the first that brings the expected name. The bounds are read anew each time because
        // the pose changes.
        for (double part = 0.3; part < 0.8 && !tip().startsWith(who); part += 0.05) {
            const QRectF body = group.GetActiveByIndex(0)->Display()->BoundsIn(&TheStage());
            TheStage().PointerMove({body.center().x(), body.top() + part * body.height()});
            Run();
        }
        return tip().startsWith(who);
    };
    EXPECT_EQ(tip(), QString());
    EXPECT_TRUE(tells(Enemy(), u"Bandido"_s)) << tip().toStdString();
    Snapshot();
    EXPECT_TRUE(tells(Own(), u"Ana 0"_s)) << tip().toStdString();
    // A corner where nobody stands must make the tip disappear.
    TheStage().PointerMove({5, 5});
    Run();
    EXPECT_EQ(tip(), QString());
}
} // namespace
