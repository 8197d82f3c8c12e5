/*
 * Plays through the scenes in which a player walks among others: fights with a beast, waves of
 * traitors, the defence of a city gate and the war of the guilds. A test enters a scene, feeds it
 * packets through TheServer, lets time run with Wait, and then checks which requests the scene has
 * sent and what it shows. Battles are not fought; the fixture only records their types, and Return
 * stands in for coming back from one. As TheServer remembers requests until they are taken or
 * forgotten, Silent means something only after that has been done.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Processors/Game/Battle/TBattleHandle.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Processors/Game/Lobby/Guild/CityDefend/TProcessorCityDefend.h"
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPet.h"
#include "Processors/Game/Lobby/Guild/FightPet/TProcessorFightPetCopy.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/TProcessorOrganizationalWar.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TProcessorCelebrate.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TProcessorTraitorAttack.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TraitorAttackPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "Resources/Strings/STRING_ORGANIZATIONALWAR.h"
#include "Rows.h"

using namespace CONST_COMMON;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
struct WalkableScenesTest : Lobby {
    WalkableScenesTest() {
        TCharacter& character = *SLogicsCore->Character();
        // This makes the player number 1, which is why packets about 1 concern him and those about
        // other numbers concern somebody else.
        character.Coerce(0, 1);
        character.TownID = CONST_MainScene::TOWNID_First;
        character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11100001));
        character.RoleSencePosition = SCENEPOSITION_MAINCITY;
        LoadModules(u"-MainScene"_s);
        LoadModules(u"-FightPet"_s);
        for (const quint32 enemy : {12400001u, 12500101u, 12600001u, 12610001u}) AddRow<TEnemy>(enemy)->Hp = 1000;
        Set(FIGHTPET_DIECD, 20);
        // The prices of revival in order; the first one, 5, is exactly the gold that the beast
        // test gives him.
        Set(FIGHTPET_REVIVECOST, Value::Items{5, 10});
        Set(TraitorAttack_Appearcd, 5);
        Set(CityDefend_Defend_OutMonsterId, 12600000);
        Set(CityDefend_Defend_InMonsterId, 12610000);
        Set(CityDefend_Defend_Allman, 50);
        Set(CityDefend_Defend_Countdown, 60);
        Set(CityDefend_Defend_Deathtime, 20);
        STimingCore->SetServerTime(1'000'000);
        // Notes the battle type where a battle would begin, so the tests can count how many were
        // started.
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battles += status.BattleType; };
    }
    static void Set(quint32 key, const Value& value) { AddRow<TConfigValue>(key)->Value = value; }

    template <class Scene, class... Fields> Ref<Scene> Enter(const QString& module, const Fields&... entry) {
        const auto scene = Open<Scene>(module, {}, MountArguments(entry...));
        EXPECT_TRUE(scene->IsHere());
        // Drops what the scene asked for on entering, so that later checks see only the requests
        // caused by the test itself.
        TheServer.Forget();
        return scene;
    }
    void Wait(int seconds) {
        // Thirty frames make one second. Timers, game logic and the stage advance together in each
        // frame, so walking and countdowns keep the same pace.
        for (int i = 0; i < seconds * 30; ++i) {
            STimingCore->Update();
            SLogicsCore->Update();
            Run();
        }
    }
    void Put(TWalkableScene& scene, double x, double y) {
        scene.MainRole()->SetMapX(x);
        scene.MainRole()->SetMapY(y);
        // Without this an unfinished walk would carry him away from the place just set.
        scene.MainRole()->StopMove();
    }
    // The scene hears of the result before it is mounted again and once more afterwards. The flag
    // for being in a battle is cleared only then, and the last Run lets the scene act on it.
    void Return(TWalkableScene& scene, bool won) { // from a battle
        scene.BattleBack({won});
        scene.Mount();
        scene.BattleEnd({won});
        TBattleHandle::SetIsInBattle(false);
        Run();
    }
    QList<quint32> Battles;
};

TEST_F(WalkableScenesTest, WhoeverTouchesTheBeastFightsItOnceAndFallsOrGoesOn) {
    const auto scene = Enter<TProcessorFightPet>(u"-FightPet"_s, TFightPetEntry{});
    TheServer.Answer(*scene, PACKETID_SC_FightPet_MonsterInfo, TFightPetMonster{12400001, 500, u"Fera"_s});
    // Works out the place from the beast's position and direction at every call, so each touch
    // counts wherever it stands by then.
    const auto touch = [&] {
        Put(*scene, scene->Monster()->MapX() + 100 * -scene->Monster()->Direction(), scene->Monster()->MapY());
        Run();
    };
    touch();
    TheServer.Take(PACKETID_CS_FightPet_FightReq);
    touch();
    EXPECT_TRUE(TheServer.Silent()) << "one at a time";
    // A result other than 0 is a refusal and starts no battle, but it frees him to challenge the
    // beast again at the next touch.
    TheServer.Answer(*scene, PACKETID_SC_FightPet_FightRet, 1u);
    touch();
    TheServer.Take(PACKETID_CS_FightPet_FightReq);
    // An unanswered request blocks further ones only for a while; after 11 seconds a touch sends a
    // new one.
    Wait(11); // the answer is lost
    TheServer.Forget();
    touch();
    TheServer.Take(PACKETID_CS_FightPet_FightReq);
    TheServer.Answer(*scene, PACKETID_SC_FightPet_FightRet, 0u);
    EXPECT_EQ(Battles, QList<quint32>{CONST_BATTLE::BattleType_FightPet});
    Wait(11); // until it is sure which answer was lost

    // Arrives while he is still in the battle, and it has to hold after he returns: he is dead,
    // and touching the beast does nothing.
    TheServer.Answer(*scene, PACKETID_SC_FightPet_IsDie);
    Return(*scene, false);
    EXPECT_TRUE(scene->IsDead());
    touch();
    EXPECT_TRUE(TheServer.Silent());
    // Too little gold opens the recharge window instead of sending a request that could only be
    // refused.
    Click("mc_Resurrection/Btn_Resurrection"); // he has no gold
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(CloseRecharge());
    SLogicsCore->Character()->SetCreditByIndex(CREDITINDEX_Gold, 5);
    Click("mc_Resurrection/Btn_Resurrection");
    TheServer.Take(PACKETID_CS_FightPet_ResurrectionReq);
    TheServer.Answer(*scene, PACKETID_SC_FightPet_ResurrectionRet, 0u);
    EXPECT_FALSE(scene->IsDead());
    touch();
    TheServer.Take(PACKETID_CS_FightPet_FightReq);
    TheServer.Answer(*scene, PACKETID_SC_FightPet_FightRet, 0u);

    // The countdown for going home waits for the battle. It begins at the return, so nothing is
    // sent in the first 4 seconds, and the request for the town goes out within the next 2.
    TheServer.Answer(*scene, PACKETID_SC_FightPet_GameOver); // meanwhile
    Wait(6);
    EXPECT_TRUE(TheServer.Silent()) << "he sees his battle to its end";
    Return(*scene, true);
    Wait(4);
    EXPECT_TRUE(TheServer.Silent());
    Wait(2);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town), CONST_MainScene::TOWNID_First);
    EXPECT_TRUE(scene->MainRole()) << "until the town is there he sees where he was";
    scene->Unmount();
    EXPECT_FALSE(scene->MainRole());
}

TEST_F(WalkableScenesTest, OnlyWhoHasBeatenTheSealedBeastStaysForTheHonours) {
    const auto scene = Enter<TProcessorFightPetCopy>(u"-FightPetCopy"_s, TAnimalSealEntry{});
    TheServer.Answer(*scene, PACKETID_SC_AnimalSeall_BossState_Ret, TAnimalSealBoss{12400001, 500});
    // The 2 names another player, so this one must not be treated as revived or dead himself.
    TheServer.Answer(*scene, PACKETID_SC_AnimalSeall_Revive_Ret, 0u, 2u); // somebody else
    EXPECT_FALSE(scene->IsDead());
    Return(*scene, true);
    // Whoever has won is not sent home by the countdown. The reward panel keeps him here, and
    // closing it is what asks for the town.
    TheServer.Answer(*scene, PACKETID_SC_AnimalSeall_BossKill_Ret);
    Wait(6);
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(Part(u"mc_EndReward"_s).Visible());
    // With the beast gone, automatic fighting has no target and must get through a frame without
    // one.
    scene->SetAutoBattle({true, false, false}); // there is nobody left to run at
    Run();
    Click("mc_EndReward/Btn_Close");
    TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town);
}

TEST_F(WalkableScenesTest, TraitorsComeInWavesAndOnlyWhoIsThereIsTakenHome) {
    const auto scene = Enter<TProcessorTraitorAttack>(u"-TraitorAttack"_s, 5u, 100u, 1u, 0u);
    // Reports how much health is left to the first traitor of the first wave. Zero before he has
    // appeared means that he never does, while the second one still comes.
    const auto health = [&](float left) {
        TheServer.Answer(*scene, PACKETID_SC_TraitorAttack_MonsterInfo, TTraitorHealths{{{12500101, left}}});
    };
    health(0);
    Wait(2);
    EXPECT_EQ(scene->Monster(0), nullptr) << "beaten before he came";
    ASSERT_NE(scene->Monster(1), nullptr);
    // A new round clears the field at once. Its traitors follow after the configured 5 seconds,
    // with IDs of their own: 12500201 where the first wave had 12500101.
    TheServer.Answer(*scene, PACKETID_SC_TraitorAttack_RoundUpdate, 2u);
    EXPECT_EQ(scene->Monster(1), nullptr);
    Wait(6);
    ASSERT_NE(scene->Monster(0), nullptr);
    EXPECT_EQ(scene->Monster(0)->Id(), 12500201u);

    // Marks him as already back in the city, so the end of the event must not send a second
    // request for the town.
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_MAINCITY;
    TheServer.Forget();
    scene->TraitorAttackEnd();
    Wait(6);
    EXPECT_TRUE(TheServer.Silent()) << "he is in the city";
    // Entering again drops the health left over from the last event and counts him as present, so
    // that this time the end does take him home.
    LetIn(*scene, 5u, 100u, 1u, 0u); // the next event
    Wait(2);
    EXPECT_NE(scene->Monster(0), nullptr) << "what was left at the last one doesn't count";
    TheServer.Forget();
    scene->TraitorAttackEnd();
    Wait(6);
    TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town);
}

TEST_F(WalkableScenesTest, NobodyStandsOnAnother) {
    const auto scene = Enter<TProcessorTraitorAttack>(u"-TraitorAttack"_s, 5u, 100u, 1u, 0u);
    // True if the player and all eight others are there and no two are closer than both 70 across
    // and 60 down. Being apart in one direction is enough, since a name then stays readable.
    const auto readable = [&] {
        QList<QPointF> places{{scene->MainRole()->MapX(), scene->MainRole()->MapY()}};
        const TRolesUI& others = scene->LayerCanMove()->RolesUI();
        for (qint32 i = 0; i < others.Count(); ++i) {
            const auto role = others.GetRoleByIndex(i);
            const QPointF place(role->MapX(), role->MapY());
            for (const QPointF& other : places)
                if (std::abs(other.x() - place.x()) < 70 && std::abs(other.y() - place.y()) < 60) return false;
            places += place;
        }
        return places.size() == 9;
    };
    TNewRolesPacket crowd;
    // All eight arrive at the very same point, so the scene itself has to spread them out.
    for (quint32 number = 10; number < 18; ++number) {
        TRolePacket& role = crowd.Roles.emplaceBack();
        role.Identifier1 = number;
        role.MapX = 630;
        role.MapY = 500;
    }
    TheServer.Answer(*scene, PACKETID_SC_LOBBY_Town_NewRoleNtf, crowd);
    EXPECT_TRUE(readable()) << "they come in";
    // The two targets are only 10 apart in each direction, far less than the distance required, so
    // at least one walker has to end up beside its goal.
    TheServer.Answer(*scene, PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, 10, 900, 500});
    TheServer.Answer(*scene, PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, 11, 910, 510});
    Wait(5);
    EXPECT_TRUE(readable()) << "they walk about";
    // Four go to one point near the left edge. They must make room for each other without being
    // pushed out of the map, hence the check for at least 40.
    for (const quint32 number : {10, 11, 12, 13})
        TheServer.Answer(*scene, PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, number, 50, 500});
    Wait(5);
    EXPECT_TRUE(readable()) << "they walk to the map's edge";
    for (const quint32 number : {10, 11, 12, 13})
        EXPECT_GE(scene->LayerCanMove()->RolesUI().GetRoleByIdentifier(0, number)->MapX(), 40);
    TheServer.Answer(*scene, PACKETID_SC_TraitorAttack_RoundUpdate, 2u);
    EXPECT_TRUE(readable()) << "they wait for the next wave";
}

TEST_F(WalkableScenesTest, AtTheGateOneChallengesTheOtherSide) {
    TCityDefendData data;
    data.CityDefendType = TCityDefendData::TYPE_Attack;
    data.WorldLevel = 1;
    // The gate is damaged at first, which makes the full 1000 of the next gate easy to tell from
    // it.
    data.CityDoorCurHp = 800;
    const auto scene = Enter<TProcessorCityDefend>(u"-CityDefend"_s, data, quint16(0), quint16(0), quint16(0));
    const auto joins = [&](quint32 number, quint8 side) {
        TCityDefendPlayer player;
        player.UserType = side;
        player.PetModelId = 18100001;
        TheServer.Answer(*scene, PACKETID_SC_CityDefend_UpdataHeros, 0u, number, qint8(0), player);
    };
    const auto status = [&](quint32 number, qint8 now) {
        TheServer.Answer(*scene, PACKETID_SC_CityDefend_UpdataHeroStatus, 0u, number, now);
    };
    const TCityDefendHeros& door = scene->Data().DoorHeroList;
    joins(7, TCityDefendData::TYPE_Defend);
    joins(8, TCityDefendData::TYPE_Attack);
    EXPECT_TRUE(scene->Data().HeroList.At(0)->PetStatus) << "told the other way round";
    // Number 8 is on the player's own side and so is no opponent at the gate. Number 7 is one, but
    // appears in the list only with status 1, and telling it twice must not list him twice.
    status(8, 1);
    status(7, 2);
    EXPECT_EQ(door.Count(), 0);
    status(7, 1);
    status(7, 1);
    ASSERT_EQ(door.Count(), 1);

    scene->OnDoorClick();
    // He has to walk to the gate first; the request goes out only once he has arrived.
    Wait(8);
    EXPECT_EQ(TheServer.Take<quint8>(PACKETID_CS_CityDefend_CityDoorReq), 1);
    Click("mc_heroList/MC_Row_0/Btn_Fight");
    EXPECT_EQ(TheServer.Take<TScenePlayer>(PACKETID_CS_CityDefend_FightReq), (TScenePlayer{0, 7}));
    TheServer.Answer(*scene, PACKETID_SC_CityDefend_FightRet, 0u);
    // The second answer must not start another battle while the first one is going on.
    TheServer.Answer(*scene, PACKETID_SC_CityDefend_FightRet, 0u); // he is challenged as well
    EXPECT_EQ(Battles.size(), 1);
    // This is his own number, and it comes during the battle; he is dead when he returns.
    status(1, 0);
    Return(*scene, false);
    EXPECT_TRUE(scene->IsDead());
    // A fallen gate revives everybody at once, but the change takes a few seconds. After it the
    // index is 1, the health is full, the list is empty and a new countdown of 60 seconds runs;
    // the tolerance of 2 covers the time already gone.
    TheServer.Answer(*scene, PACKETID_SC_CityDefend_UpdataDoorHp, 0.0f);
    EXPECT_FALSE(scene->IsDead()) << "all meet at the next gate";
    Wait(11);
    EXPECT_EQ(scene->Data().CityDoorIndex, 1);
    EXPECT_EQ(scene->Data().CityDoorCurHp, 1000);
    EXPECT_NEAR(scene->Data().ActivityColdDown, STimingCore->GetServerTime() + 60, 2);
    EXPECT_EQ(door.Count(), 0);
}

// It has no panel, and hears of automatic battles like all others.
TEST_F(WalkableScenesTest, ThePlaceForAFeastDisturbsNobody) {
    const auto feast = Create<TProcessorCelebrate>(Root.Get(), Parameters.Get());
    Module = feast;
    feast->Mount();
    Run();
    // There is no expectation here: the test passes if the news reaches a scene without a panel
    // and nothing breaks.
    SLobbyNews->AutoBattle.Tell({true, false, false});
}

TEST_F(WalkableScenesTest, AnAnswerOfTheWarBelongsToItsCommand) {
    using namespace CONST_ORGANIZATIONALWAR;
    const auto war = Create<TProcessorOrganizationalWar>(Root.Get(), Parameters.Get());
    QStringList heard;
    // Three commands are under way at once, and the last one has no callback. Each answer has to
    // find its own request.
    war->CommandRequest(CommandID_SignUpInfor, 0, [&](quint32 value) { heard += u"state %1"_s.arg(value); });
    war->CommandRequest(CommandID_Queue, 1, [&](quint32 value) { heard += u"queue %1"_s.arg(value); });
    war->CommandRequest(CommandID_RequestInfor, 0);
    // A refusal names no command and calls no callback. The next answer names CommandID_Queue and
    // reaches only that callback, so "state" is never heard.
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_CommandRet, 1u); // refused
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_CommandRet, 0u, TWarCommand{CommandID_Queue, 1});
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_CommandRet, 0u, TWarCommand{CommandID_RequestInfor, 5});
    EXPECT_EQ(heard, QStringList{u"queue 1"_s});
}

TEST_F(WalkableScenesTest, NamesCanBeReadInAFullCamp) {
    const auto war = Enter<TProcessorOrganizationalWar>(u"-OrganizationalWar"_s, 0u);
    QList<TWarRole> enemies(12);
    // Twelve strangers of another guild arrive in one packet without places of their own.
    for (quint32 i = 0; i < 12; ++i) {
        enemies[i].Identifier1 = 10 + i;
        enemies[i].GuildId = 99;
    }
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_AddNewRoleRet, enemies);
    const TRolesUI& roles = war->LayerCanMove()->RolesUI();
    ASSERT_EQ(roles.Count(), 12);
    for (qint32 i = 0; i < 12; ++i)
        for (qint32 other = 0; other < i; ++other) {
            const auto a = roles.GetRoleByIndex(i), b = roles.GetRoleByIndex(other);
            // Compares all 66 pairs. Two names may share a column or a row, but not both: they
            // need more than 35 across or more than 9 down.
            EXPECT_TRUE(std::abs(a->MapX() - b->MapX()) > 35 || std::abs(a->MapY() - b->MapY()) > 9);
        }
}

TEST_F(WalkableScenesTest, WhoWaitsWhenTheWarEndsIsToldThatItIsOver) {
    using namespace CONST_ORGANIZATIONALWAR;
    const auto war = Enter<TProcessorOrganizationalWar>(u"-OrganizationalWar"_s, 0u);
    // Puts the war into a known state before he queues; the button's answer then confirms his
    // place in the queue.
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_CommandRet, 0u, TWarCommand{CommandID_RequestInfor, 0});
    Click("mc_State/Btn_Queue");
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_CommandRet, 0u, TWarCommand{CommandID_Queue, 1});
    EXPECT_EQ(Text("mc_State/TF_State"), QString(STRING_ORGANIZATIONALWAR::STRING_InQueue));
    TheServer.Answer(*war, PACKETID_SC_OrganizationWar_BattleReportRet, u"Ana venceu Rui."_s);
    // The state turns to over even though he was still waiting, but the reports stay so that he
    // can read them. Only entering the next war replaces them with its opening line.
    war->WarEnd();
    EXPECT_EQ(Text("mc_State/TF_State"), QString(STRING_ORGANIZATIONALWAR::STRING_IsOver));
    EXPECT_EQ(Text("mc_Reports/TF_Report_0"), u"Ana venceu Rui."_s);
    LetIn(*war, 0u); // the next one has its own fights
    EXPECT_EQ(Text("mc_Reports/TF_Report_0"), QString(STRING_ORGANIZATIONALWAR::STRING_Begins));
}
} // namespace
