/*
 * Moves heroes between the places of a formation, changes the ready skill and recalls saved
 * formations, with the test answering as the server. A click leads to a request, and the heroes
 * change when the answer arrives, so Placed can also bring about moves that nobody clicked. The
 * fixture starts with hero 1 at place 1, hero 2 at place 2 and three heroes without a place.
 */
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TProcessorTacticalDeployment.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Battle/SBattleConfig.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorTacticalDeploymentTest : Lobby {
    TProcessorTacticalDeploymentTest() {
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        for (quint32 i = 1; i <= 5; ++i) {
            const auto hero = Create<THero>(i);
            hero->Name = u"Herói %1"_s.arg(i);
            hero->IsMain = i == 1;
            hero->FightPosition = i <= 2 ? qint32(i) : 0;
            Heros += hero;
            SLogicsCore->Character()->Heros.Add(hero);
        }
        for (quint32 i = 11; i <= 12; ++i) {
            const auto skill = Create<TSkill>(i);
            skill->Name = u"Técnica %1"_s.arg(i);
            // Skill 11 starts as the ready one, so a change to 12 can be seen.
            skill->Mounted = i == 11;
            Heros[0]->Skills.Add(skill);
        }
        Window = Open<TProcessorTacticalDeployment>(u"-TacticalDeployment"_s);
        // Opening the window sends this by itself; left untaken, it would disturb the checks for
        // silence.
        EXPECT_EQ(TheServer.Take<TAutoChangeForm>(PACKETID_CS_TacticalDeployment_AutoChangeForm).Type, 5u);
    }
    void Placed(quint32 hero, quint8 place) {
        TheServer.Answer(*Window, PACKETID_SC_TacticalDeploymentChangePositonRet, quint8(0),
                         TChangePosition{hero, place});
    }
    QList<Ref<THero>> Heros;
    Ref<TProcessorTacticalDeployment> Window;
};

TEST_F(TProcessorTacticalDeploymentTest, ADoubleClickSendsNobodyAway) {
    Click("MC_Place1");
    // The second click of a double click is ignored, whereas a separate click on the place of the
    // chosen hero sends him away with Place 0, as the next test shows.
    ClickAgain(Part("MC_Place1"));
    EXPECT_TRUE(TheServer.Silent()) << "he is chosen, and stays";
    Click("MC_Place2");
    EXPECT_EQ(TheServer.Take<TChangePosition>(PACKETID_CS_TacticalDeployment_ChangePositionReq).Place, 2);
    Placed(1, 2);
    ClickAgain(Part("MC_Place2"));
    EXPECT_TRUE(TheServer.Silent()) << "he has come there";
}

TEST_F(TProcessorTacticalDeploymentTest, HeroesTakeTheirPlaces) {
    // The list counts from 0, so MC_Hero_2 is hero 3.
    Click("MC_HeroList/MC_Hero_2");
    Click("MC_Place2");
    const auto change = TheServer.Take<TChangePosition>(PACKETID_CS_TacticalDeployment_ChangePositionReq);
    EXPECT_EQ(change.Hero, 3u);
    EXPECT_EQ(change.Place, 2);
    Placed(3, 2); // the one who stood there leaves
    EXPECT_EQ(TakeTold(), u"~Os ninjas trocaram de lugar."_s);
    EXPECT_EQ(Heros[1]->FightPosition, 0);
    EXPECT_FALSE(Heros[1]->Mounted);
    // Hero 3 already has a place, so the two swap: hero 1 goes to 2. When he came from outside the
    // formation, the one he displaced was left with 0.
    Placed(3, 1);
    EXPECT_EQ(Heros[0]->FightPosition, 2);
    Placed(2, 12); // behind, at the top
    EXPECT_EQ(Text("MC_Place12/TF_Name"), u"Herói 2"_s);

    // Heroes 3, 1 and 2 now stand at 1, 2 and 12, and hero 4 finds the formation full.
    Click("MC_HeroList/MC_Hero_3"); // no room for a fourth
    Click("MC_Place7");
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_HeroList/MC_Hero_2");
    Click("MC_Place1"); // where he stands
    EXPECT_EQ(TheServer.Take<TChangePosition>(PACKETID_CS_TacticalDeployment_ChangePositionReq).Place, 0);
    Told.clear();
    Placed(3, 0);
    EXPECT_EQ(TakeTold(), u"~O ninja deixou a formação."_s);
    const QString stage = u"TProcessorBattleScene"_s; // where they would stand now
    // Unmounting after a change turns to the battle scene once. Mounting and unmounting again
    // without a change must not add to the count.
    Missed.clear();
    Window->Unmount();
    EXPECT_EQ(Missed.count(stage), 1);
    Window->Mount();
    Window->Unmount();
    EXPECT_EQ(Missed.count(stage), 1);
}

TEST_F(TProcessorTacticalDeploymentTest, ShowsEverybodyWhereHeFights) {
    using Config = SBattleConfig;
    // Gives -1, 0 or 1, so that the window and the battlefield can be compared although their
    // scales differ.
    const auto order = [](double one, double other) { return (one > other) - (one < other); };
    for (const qint32 one : PLACES_Formation)
        for (const qint32 other : PLACES_Formation) {
            const DisplayNode &here = Part(u"MC_Place%1"_s.arg(one)), &there = Part(u"MC_Place%1"_s.arg(other));
            const auto onField = [=](Config::TAxis axis) {
                return order(Config::GetPostionByCamyPos(0, one, axis), Config::GetPostionByCamyPos(0, other, axis));
            };
            const int lane = onField(Config::Type_PostionY);
            EXPECT_EQ(order(here.Y(), there.Y()), lane) << one << ' ' << other;
            // Left and right are compared within a lane only; between lanes the order of height is
            // enough.
            if (lane == 0) {
                EXPECT_EQ(order(here.X(), there.X()), onField(Config::Type_PostionX)) << one << ' ' << other;
            }
        }
}

TEST_F(TProcessorTacticalDeploymentTest, OneSkillIsReady) {
    Click("MC_Skill1");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TacticalDeployment_ChangeSkillReq), 12u);
    TheServer.Answer(*Window, PACKETID_SC_TacticalDeploymentChangeSkillRet, quint8(0), 12u);
    EXPECT_EQ(Heros[0]->Skills.GetMountSkillId(), 12u);
    // The same answer twice must not switch the skill off again.
    TheServer.Answer(*Window, PACKETID_SC_TacticalDeploymentChangeSkillRet, quint8(0), 12u);
    EXPECT_EQ(Heros[0]->Skills.GetMountSkillId(), 12u);
    TheServer.Answer(*Window, PACKETID_SC_TacticalDeploymentChangeSkillRet, quint8(0), 99u); // he hasn't got it
    EXPECT_EQ(Heros[0]->Skills.GetMountSkillId(), 12u);
}

TEST_F(TProcessorTacticalDeploymentTest, AFormationIsUsedAgain) {
    Click("MC_Form0/Btn_Use"); // there is none
    EXPECT_TRUE(TheServer.Silent());
    TAutoChangeForms forms;
    forms.Forms.resize(1);
    // A formation goes to the slot of its FormId, not of its position in the list: 2 fills
    // MC_Form1 and leaves MC_Form0 empty.
    forms.Forms[0].FormId = 2; // the first one is still empty
    TheServer.Answer(*Window, PACKETID_SC_TacticalDeployment_AutoChangeFormInfo, forms);
    Click("MC_Form0/Btn_Use");
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Form1/Btn_Use");
    EXPECT_EQ(TheServer.Take<TAutoChangeForm>(PACKETID_CS_TacticalDeployment_AutoChangeForm).Value, 2u);
    // The request holds the barrier until its answer; without the release the count would stay at
    // 1.
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 1);
    TheServer.Answer(*Window, PACKETID_SC_TacticalDeployment_AutoChangeForm, 4, TAutoChangeForm{1, 2});
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 0);
    TheServer.Take(PACKETID_CS_Backpack_LoadBag);
}
} // namespace
