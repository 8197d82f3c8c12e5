/*
 * Reforms one skill of a hero in the ZhenAoYi window and then meets the highest level. The window
 * asks for its information on opening and again after a successful reform, so the test has to
 * answer that request twice. The hero's own skill list changes with the answer to the reform.
 */
#include "Processors/Game/Lobby/Growth/ZhenAoYi/TProcessorZhenAoYi.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
// The body of the information answer: a list preceded by a 16-bit count, then the souls. The order
// in Fields is the order of the bytes.
struct TInfo {
    QList<quint32> Reforms;
    quint32 Souls = 0;
    void Fields(FieldVisitor& v) { v("Reforms", As<Counted<qint16>>(Reforms))("Souls", Souls); }
};
struct TProcessorZhenAoYiTest : Lobby {};

TEST_F(TProcessorZhenAoYiTest, ASkillBecomesAnotherOne) {
    AddTable<TSkillConfig>(u"SkillConfig"_s);
    AddTable<TSkillReform>(u"SkillReform"_s);
    AddTable<TArticle>(u"Article"_s);
    const auto hero = Create<THero>(1);
    hero->Profession = 3;
    hero->IsMain = true;
    const auto skill = Create<TSkill>(13100103);
    hero->Skills.Add(skill);
    SLogicsCore->Character()->Heros.Add(hero);
    const auto window = Open<TProcessorZhenAoYi>(u"-ZhenAoYi"_s, MountArguments(1));
    TheServer.Take(PACKETID_C2S_ZhenAoYi_Reform_Get_Info);
    // A reform of another profession must neither mark nor block anything here; the click below
    // still asks for 3021.
    TheServer.Answer(*window, PACKETID_S2C_ZhenAoYi_Reform_Get_Info, TInfo{{1011}, 40}); // another profession's
    EXPECT_EQ(Text("TF_Point"), u"40"_s);
    EXPECT_EQ(Text("MC_Skill0/MC_0/TF_Name"), u"Fúria"_s);
    EXPECT_FALSE(Part("MC_Skill0/MC_Skill/MC_Lock").Visible());
    EXPECT_FALSE(Part("MC_Skill0/MC_3").Visible());

    Click("MC_Skill0/MC_0");
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_ZhenAoYi_Reform_Skill), 3021u);
    // Result 0 comes with the new skill, which must be in the hero's list before fresh information
    // arrives.
    TheServer.Answer(*window, PACKETID_S2C_ZhenAoYi_Reform_Skill, 0, 13101321u);
    EXPECT_TRUE(hero->Skills.GetSkillByIdentifier(13101321));
    TheServer.Take(PACKETID_C2S_ZhenAoYi_Reform_Get_Info);
    TheServer.Answer(*window, PACKETID_S2C_ZhenAoYi_Reform_Get_Info, TInfo{{3022}, 20});
    EXPECT_TRUE(Part("MC_Skill0/MC_0/MC_Current").Visible());
    // With 3022 reached there is nothing further to buy, so a message comes at once and no
    // question.
    Click("MC_Skill0/MC_0");
    EXPECT_EQ(TakeTold(), u"~Este caminho já está no nível máximo."_s);
}
} // namespace
