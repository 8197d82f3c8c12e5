/*
 * Checks the talent window of a hero: the figures of the current and the next level, putting a
 * talent to use, and paying an item to swap one for another. The fixture loads the tables, adds
 * one hero and answers the window's first request with level 2, 80 experience, one open slot and
 * one locked slot. The tests go on from that state, and changes count once the server has
 * confirmed them.
 */
#include "Processors/Game/Lobby/Growth/Talent/TProcessorNinjaTalent.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TRequest {
    qint32 First = 0, Second = 0;
    void Fields(FieldVisitor& v) { v("First", First)("Second", Second); }
};

struct TProcessorNinjaTalentTest : Lobby {
    TProcessorNinjaTalentTest() {
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<THeroTalent>(u"HeroTalent"_s);
        AddTable<TRefreshTalent>(u"RefreshTalent"_s);
        AddTable<TRefreshTalentConfig>(u"RefreshTalentConfig"_s);
        SLogicsCore->Character()->Heros.Add(Create<THero>(11000001));
        Window = Open<TProcessorNinjaTalent>(u"-NinjaTalent"_s);
        TheServer.Take(PACKETID_CS_NinjaTalent_Info_Req);
        TNinjaTalentData data;
        data.Add({1, 1, 6, true});
        data.Add({});
        // Starts as true so that the end of the swap can show it cleared.
        data.RefreshStatus = true;
        TheServer.Answer(*Window, PACKETID_SC_NinjaTalent_Info_Ret, 2, 80, data);
    }
    Ref<TProcessorNinjaTalent> Window;
};

TEST_F(TProcessorNinjaTalentTest, TheLevelAndTheNextOne) {
    // 30 of the 80 experience count towards the next level; the other 50 went into the level
    // reached.
    EXPECT_EQ(Text("TF_Exp"), u"30/100"_s);
    EXPECT_EQ(Text("TF_Cur_Value_0"), u"10"_s);
    EXPECT_EQ(Text("TF_Next_Value_0"), u"15"_s);
    EXPECT_EQ(Text("TF_AttriValue_0"), u"2%"_s);
    // Levels have one row each, so the number of rows is also the highest level. There the next
    // value has nothing to rise to and repeats the current one.
    const quint32 last = quint32(AllRows<TRefreshTalentConfig>().size());
    TheServer.Answer(*Window, PACKETID_SC_NinjaTalent_Upgrade_Ret, 0, last, 9999);
    EXPECT_EQ(Text("TF_Next_Value_0"), Text("TF_Cur_Value_0"));
}

TEST_F(TProcessorNinjaTalentTest, ATalentIsChosenForASlot) {
    Click("mc_tab_1");
    Click("TalentWindow/BTN_Preview");
    EXPECT_EQ(TakeTold(), u"~Escolha um espaço primeiro."_s);
    Click("TalentWindow/MC_Box1"); // locked
    Click("TalentWindow/BTN_Set");
    EXPECT_TRUE(TheServer.Silent());
    // Drops whatever the locked box may have told, so that the next check hears of the refresh
    // alone.
    Told.clear();
    Click("TalentWindow/MC_Box0");
    Click("TalentWindow/BTN_Refresh"); // he has nothing to pay with
    EXPECT_EQ(TakeTold(), u"~Falta o item para trocar o talento."_s);
    Click("TalentWindow/BTN_Set");
    EXPECT_EQ(TheServer.Take<TRequest>(PACKETID_CS_NinjaTalent_Set_Req).First, 1);
    // The mark waits for the answer; the request alone must not show it.
    EXPECT_FALSE(Part("TalentWindow/MC_Box0/MC_Used").Visible());
    TheServer.Answer(*Window, PACKETID_SC_NinjaTalent_Set_Ret, 0, 11000001u);
    EXPECT_TRUE(Part("TalentWindow/MC_Box0/MC_Used").Visible());
    EXPECT_EQ(TakeTold(), u"~Luz Fria: agora em uso!"_s);

    const auto brushes = Create<TInventory>();
    brushes->IDTemplate = 14100116;
    brushes->Quantity = 3;
    SLogicsCore->Character()->Appliances().Add(brushes);
    Click("TalentWindow/BTN_Preview");
    Click("MC_Preview/MC_Talent1");
    EXPECT_TRUE(TheServer.Silent()) << "he is asked first";
    Agree();
    const auto force = TheServer.Take<TRequest>(PACKETID_CS_RefreshTalent_Force);
    EXPECT_EQ(force.First, 2);
    // Slots count from 1 in the packets, so MC_Box0 travels as 1. The first number is the new
    // talent.
    EXPECT_EQ(force.Second, 1);
    EXPECT_FALSE(Part("MC_Preview").Visible());
    TheServer.Answer(*Window, PACKETID_SC_RefreshTalent_Force, 0, 2, 9); // no such slot
    TheServer.Answer(*Window, PACKETID_SC_RefreshTalent_Force, 0, 2, 1);
    EXPECT_EQ(Text("TalentWindow/MC_Box0/TF_Name"), u"Pele de Pedra"_s);
    EXPECT_FALSE(SLogicsCore->NinjaTalentData()->RefreshStatus);
    EXPECT_FALSE(SLogicsCore->NinjaTalentData()->GetNinjaTalentVOByIndex(0)->RefreshStatus);
}
} // namespace
