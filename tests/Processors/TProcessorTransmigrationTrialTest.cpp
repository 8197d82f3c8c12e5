/*
 * Checks the transmigration trial window from the click to the request, and from the server's
 * answer to points, messages and battles. The fixture gives the character a hero of level 60,
 * hooks the icon glow and the battle start, and answers the base info with two campaigns and two
 * kinds of points. The points in SLogicsCore tie the tests together: fights and sweeps raise them,
 * exchanges spend them.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TProcessorTransmigrationTrial.h"

#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorTransmigrationTrialTest : Lobby {
    TProcessorTransmigrationTrialTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TEpicConfig>(u"EpicConfig"_s);
        AddTable<TEpicEquip_battle>(u"EpicEquip_battle"_s);
        AddTable<TEpicExchange>(u"EpicExchange"_s);
        AddTable<TEquipGenerate>(u"EquipGenerate"_s);
        AddTable<TEquipUpgrade>(u"EquipUpgrade"_s);
        // Level 60 lies between the two campaigns' demands: the first can be entered, the second
        // opens at 80.
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        hero->Level = 60;
        SLogicsCore->Character()->Heros.Add(hero);
        Parameters->CheckIconEffect = [this](auto, auto, bool on) { Glows = on; };
        // Battles are merely counted here, so a test can go on at once with the next click.
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Window = Open<TProcessorTransmigrationTrial>(u"-TransmigrationTrial"_s);
        // Kind 32 starts with 20 points and kind 33 with none; the sums in the tests below build
        // on these.
        TheServer.Answer(*Window, PACKETID_SC_TransmigrationTrial_BaseInfo_Ret, 0,
                         TTrialInfo{{{1, 0, 0, 1001}, {2}}, {{32, 20}, {33, 0}}});
    }
    static TTransmigrationTrialData& Trial() { return *SLogicsCore->TransmigrationTrialData(); }
    Ref<TProcessorTransmigrationTrial> Window;
    bool Glows = false;
    int Battles = 0;
};

TEST_F(TProcessorTransmigrationTrialTest, FightsAndSweepsItsStages) {
    EXPECT_TRUE(Glows);
    Click("mc_Campaign/MC_Row_1/Btn_Enter"); // from level 80 on
    Click("mc_Campaign/MC_Row_0/Btn_Enter");
    EXPECT_TRUE(Topmost<TStageCards>(TheStage(), false)->BacktrackedVisible()) << "or no pictures come";
    // Btn_1 sweeps a stage that is already won, while Btn_0, used further down, fights for the
    // next one.
    Click("mc_Stage/MC_Stages/MC_Stage_0/Btn_1");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TransmigrationTrial_AutoFight_Req), 1001u);
    // Points of kind 32 come in two lots of 5. They are told as one entry of 10 and raise the 20
    // from the base info to 30.
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationTrial_AutoFight_Ret, 0,
                     TTrialSwept{0, 1001, {{17, 32, 5}, {1, 14100101, 2}, {17, 32, 5}}});
    EXPECT_EQ(Shown<TUIWindowInformation>()->Text(), u"Fase 1 varrida!\nPonto 1-RI *10,Minério de Ferro *2"_s);
    EXPECT_EQ(Trial().GetScoreByReincarnatonLevel(32), 30u);
    EXPECT_FALSE(Glows);
    Click("mc_Stage/MC_Stages/MC_Stage_1/Btn_0");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TransmigrationTrial_Challenge_Req), 1002u);
    // The 7 is a gain and not a new total: 30 + 7 = 37.
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationTrial_Challenge_Ret, 0, TTrialFought{1002, {32, 7}});
    EXPECT_EQ(Battles, 1);
    EXPECT_EQ(Trial().GetScoreByReincarnatonLevel(32), 37u);
    EXPECT_EQ(Trial().GetTrialCampaignByCampaignId(1)->CurStageId, 1002u);
    Window->Unmount(); // while they fight
    Window->Mount();
    EXPECT_TRUE(Part("mc_Stage").Visible()) << "the next stage is there";
    Window->Unmount();
    // The way back to the stages is good for one return after a fight. The next visit begins at
    // the campaigns.
    Window->Mount();
    EXPECT_FALSE(Part("mc_Stage").Visible());
}

TEST_F(TProcessorTransmigrationTrialTest, PointsBecomePiecesAndPiecesEquipment) {
    Click("mc_Campaign/Btn_Change");
    Click("mc_Change/MC_Row_1/Btn_Change"); // without points of that kind
    EXPECT_TRUE(TheServer.Silent());
    Click("mc_Change/MC_Row_0/Btn_Change");
    EXPECT_EQ(TheServer.Take<TTrialChange>(PACKETID_CS_TransmigrationTrial_ChangeFragment_Req).Offer, 1u);
    // The 20 points from the base info fall to 10 by the exchange.
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationTrial_ChangeFragment_Ret, 0, TTrialChanged{0, 0, {32, 10}});
    EXPECT_EQ(Trial().GetScoreByReincarnatonLevel(32), 10u);
    EXPECT_EQ(TakeTold(), u"~Troca feita!"_s);
    // The smithy's own casts are none of its business while it is closed.
    Window->SetVisible(false);
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationTrial_EquipGodCast_Ret, 0);
    EXPECT_EQ(TakeTold(), QString());
    Window->SetVisible(true);
    // The same answer as before, now with the window showing, is told.
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationTrial_EquipGodCast_Ret, 0);
    EXPECT_EQ(TakeTold(), u"~A peça agora é dos deuses!"_s);
}
} // namespace
