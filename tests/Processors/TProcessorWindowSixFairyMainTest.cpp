/*
 * Opens the SixFairy window with a hero of level 60 and checks its two pages, the practice and the
 * ladder of stages. The fixture answers both initial requests and forgets what was sent, so the
 * tests begin with known figures: grade 2 with 40 experience, one challenge lost and two rewards
 * waiting. After that each step is a click, the request it causes and the server's answer, whose
 * effect is read from texts, parts and the character.
 */
#include "Processors/Game/Lobby/Trials/SixFairy/TProcessorWindowSixFairyMain.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorWindowSixFairyMainTest : Lobby {
    TProcessorWindowSixFairyMainTest() {
        AddTable<TSpiritEnergy>(u"SpiritEnergy"_s);
        AddTable<TSpiritStage>(u"SpiritStage"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        hero->Level = 60;
        SLogicsCore->Character()->Heros.Add(hero);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorWindowSixFairyMain>(u"-SixFairy"_s);
        // The two lots of 500 silver are alike on purpose: the list must show them apart, as x500,
        // and not as x1000.
        TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_CustomsInitili_Ret, 0,
                         TSixFairyStages{3, 0, 1, {{{0, 0, 500}, {0, 0, 500}}}, 0});
        TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_AttributeInitili_Ret, 0, TSixFairyAttribute{2, 40, 0});
        TheServer.Forget();
    }
    bool Glows = false;
    Ref<TProcessorWindowSixFairyMain> Window;
};

TEST_F(TProcessorWindowSixFairyMainTest, PracticesWithItemsAndAsksBeforeItTakesGold) {
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    Click(u"MC_Tab_1"_s);
    // Three drops are enough for a single practice, but not for the ten of a batch.
    const auto items = RowItems::Make({14110004}, {3});
    SLogicsCore->Character()->Appliances().Add(items.GetInventoryByIndex(0));
    Click(u"MC_Practice/Btn_Practice"_s);
    EXPECT_EQ(TheServer.Take<TSixFairyPractice>(PACKETID_CS_SixFairyMan_Practice_Req).Count, 1u);
    // 30 experience on top of the 40 from the fixture makes the 70 in this packet.
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_Practice_Ret, 0, TSixFairyPracticed{1, 0, 1, 2, 30, 70, 1});
    EXPECT_EQ(TakeTold(), u"~1 prática, 1 em triplo: 30 de experiência."_s);

    Click(u"MC_Practice/Btn_Batch"_s);
    // Seven of the ten drops are missing and cost 5 gold apiece, which makes 35. The practice
    // before didn't lower the 3, as no answer here has changed the bag. Declining must send
    // nothing.
    EXPECT_EQ(Decline(), u"Faltam materiais. Pagar até 35 de ouro? Você tem 3 de 10: Gota de Orvalho."_s);
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Practice/Btn_Batch"_s);
    Agree();
    EXPECT_EQ(TheServer.Take<TSixFairyPractice>(PACKETID_CS_SixFairyMan_Practice_Req).Count, 10u);
    // Goes to 1 with the request, and the refusal below has to set it back to 0, or it would stay
    // behind after a practice that didn't take place.
    EXPECT_EQ(SLogicsCore->Character()->MaxTempValue, 1u);
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_Practice_Ret, 3); // refused
    EXPECT_EQ(SLogicsCore->Character()->MaxTempValue, 0u);
    TakeTold();

    // The experience is raised to 200 and answered once more after mounting; Forget then drops
    // what the mounting has sent, so that the next request is the breakthrough.
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_AttributeInitili_Ret, 0, TSixFairyAttribute{2, 200, 0});
    Window->Mount();
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_AttributeInitili_Ret, 0, TSixFairyAttribute{2, 200, 0});
    TheServer.Forget();
    Click(u"MC_Tab_1"_s);
    Click(u"MC_Practice/Btn_Force"_s);
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_SixFairyMan_Breakthrough_Req), 1u);
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_Breakthrough_Ret, 0, TSixFairyBreakthrough{1, 1});
    EXPECT_EQ(Text(u"MC_Practice/TF_Name"_s), u"Fada do Orvalho · grau 3"_s);
}

TEST_F(TProcessorWindowSixFairyMainTest, ClimbsAndCollects) {
    EXPECT_TRUE(Glows);
    EXPECT_EQ(Text(u"MC_Stages/MC_Row_1/TF_Text"_s), u"Prêmio: Prata x500"_s) << "what waits isn't merged";
    Click(u"MC_Stages/Btn_Reward"_s);
    TheServer.Take(PACKETID_CS_SixFairyMan_GetReward_Req);
    // Four rewards give three messages with the silver second: the neighbours 10 and 4 are told as
    // one, and the 2 after the silver stands alone.
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_GetReward_Ret,
                     0, // the same number of another kind is another thing
                     TSixFairyRewards{{{1, 0, 10}, {1, 0, 4}, {0, 0, 1}, {1, 0, 2}}});
    EXPECT_EQ(Told.size(), 3);
    EXPECT_EQ(Told.value(1), u"~Prêmio: Prata x1"_s);
    EXPECT_FALSE(Glows);

    Click(u"MC_Stages/Btn_Enter"_s);
    Click(u"MC_Stages/Btn_Enter"_s);
    TheServer.Take(PACKETID_CS_SixFairyMan_Combat_Req);
    EXPECT_TRUE(TheServer.Silent()) << "one fight at a time";
    // The fight is lost, so the one lost challenge of the fixture becomes two of five.
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_Combat_Ret, 0, TSixFairyFought{3, 0});
    Window->Mount();
    EXPECT_EQ(Text(u"MC_Stages/TF_Challenges"_s), u"Desafios perdidos hoje: 2/5"_s);
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_CustomsInitili_Ret, 0, TSixFairyStages{7, 0, 1, {}, 0});
    EXPECT_TRUE(Part(u"MC_Stages/MC_Stage_1/MC_Here"_s).Visible()) << "the ladder opens where he stands";
    TheServer.Answer(*Window, PACKETID_SC_SixFairyMan_ZeroReset_Ret); // a new day
    EXPECT_EQ(Closed, 1);
}
} // namespace
