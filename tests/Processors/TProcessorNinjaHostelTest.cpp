/*
 * Plays through the hostel where heroes rest: one is sent there and called back for gold, another
 * is dismissed for souls. The fixture fills the tables, puts two heroes in the team and opens the
 * window. The tests then click, agree to the question, take the packet the window sends and feed
 * it the server's answer, after which the team and the hostel's own data must show the change.
 */
#include "Processors/Game/Lobby/Heroes/NinjaHostel/TProcessorNinjaHostel.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorNinjaHostelTest : Lobby {
    TProcessorNinjaHostelTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        for (quint32 hero = 1; hero <= 3; ++hero) {
            TBaseHero* row = AddRow<TBaseHero>(hero);
            row->Name = u"Herói %1"_s.arg(hero);
            row->Quality = qint32(hero) + 2;
            row->HeroSoul = u"4_20"_s;
            const auto joined = Create<THero>(hero);
            joined->Name = row->Name;
            joined->Level = 40;
            // Heroes 1 and 2 make up the team, 1 being the player himself. Hero 3 has a row but
            // stays out, so that the dismissal test can put him in the hostel by a packet alone.
            if (hero < 3) Team().Add(joined);
        }
        Window = Open<TProcessorNinjaHostel>(u"-NinjaHostel"_s);
    }
    THeros& Team() { return SLogicsCore->Character()->Heros; }
    TNinjaHostelData& Data() { return *SLogicsCore->NinjaHostelData(); }
    Ref<TProcessorNinjaHostel> Window;
};

TEST_F(TProcessorNinjaHostelTest, AHeroRestsAndComesBack) {
    EXPECT_EQ(Text("TF_Places"), u"Lugares: 0/10"_s);
    // Places count from 0, so with ten of them open MC_Place_10 is the eleventh.
    EXPECT_EQ(Text("MC_HostelHeroList/MC_Place_10/TF_State"), u"Abre no nível 50"_s);
    Click("MC_HeroList/MC_Hero_0"); // the player's own character
    Click("Btn_Leave");
    EXPECT_EQ(TakeTold(), u"~Escolha um dos seus companheiros."_s);
    Team().GetHeroByIdentifier(2)->FightPosition = 3;
    // Set here so that his return can show it cleared.
    Team().GetHeroByIdentifier(2)->Mounted = true;
    Click("MC_HeroList/MC_Hero_1");
    Click("Btn_Leave");
    EXPECT_EQ(Agree(), u"Herói 2 vai descansar na hospedaria? Chamar de volta custa 60 de ouro."_s);
    const auto request = TheServer.Take<TNinjaHostelRequest>(PACKETID_CS_NinjaHostel_HeroStatus_Req);
    EXPECT_EQ(request.Hero, 2u);
    TheServer.Answer(*Window, PACKETID_SC_NinjaHostel_HeroStatus_Ret, 0, request, 0);
    EXPECT_EQ(Team().Count(), 1);
    EXPECT_TRUE(Missed.contains(u"TProcessorHeros"_s)) << "who shows him";

    Click("MC_HostelHeroList/MC_Place_0/MC_Hero/Btn_Return");
    EXPECT_EQ(Agree(), u"Pagar 60 de ouro para chamar Herói 2 de volta?"_s);
    EXPECT_TRUE(CloseRecharge()); // not enough gold
    EXPECT_TRUE(TheServer.Silent());
    // No request went out this time, yet the answer alone must bring him back.
    TheServer.Answer(*Window, PACKETID_SC_NinjaHostel_HeroStatus_Ret, 0, TNinjaHostelRequest{2, HOSTEL_Out}, 0);
    EXPECT_EQ(Team().Count(), 2);
    EXPECT_FALSE(Team().GetHeroByIdentifier(2)->Mounted) << "he has left the field";
    EXPECT_EQ(Data().HerosBase().size(), 0);
}

TEST_F(TProcessorNinjaHostelTest, ADismissedHeroLeavesSouls) {
    // Hero 3 is listed twice but may take up one place.
    TheServer.Answer(*Window, PACKETID_SC_NinjaHostel_Init_Ret, 0, TNinjaHostelInit{0, {{3, 7}, {3, 9}}, 1});
    EXPECT_EQ(Data().HerosBase().size(), 1);
    Click("MC_HostelHeroList/MC_Place_0/MC_Hero/Btn_Dismiss");
    EXPECT_EQ(Agree(), u"Dispensar Herói 3 para sempre? Você recebe Alma Ninja Roxa x20."_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NinjaHostel_HeroInfo_Req), 3u); // he was under the pointer
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NinjaHostel_DeleteHero_Req), 3u);
    TheServer.Answer(*Window, PACKETID_SC_NinjaHostel_DeleteHero_Ret, 0, 3u);
    EXPECT_EQ(Data().HerosBase().size(), 0);
}
} // namespace
