/*
 * Drives the question window and the ramen shop through whole exchanges with a played server: the
 * window opens, a click sends a request, an answer changes the texts, buttons and shared data.
 * Both tests start from one hero of level 2, which decides which question is due. Messages pile up
 * until they are taken, so each step takes its own before the next one is checked.
 */
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VillageRows.h"
#include "Logics/KestorHelper/TKestorHelperData.h"
#include "Logics/Ramen/RamenPackets.h"
#include "Logics/Ramen/TRamenData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Ramen/TProcessorRamen.h"
#include "Processors/Game/Lobby/Daily/KestorHelper/TProcessorKestorHelper.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct RamenAndHelperTest : Lobby {
    RamenAndHelperTest() {
        const auto hero = Create<THero>();
        // The questions go by this level: with 2, those of levels 1 and 2 are due and that of
        // level 3 is not.
        hero->Level = 2;
        SLogicsCore->Character()->Heros.Add(hero);
    }
};

TEST_F(RamenAndHelperTest, AnAnswerIsRewarded) {
    AddTable<TNinjiaQuestions>(u"NinjiaQuestions"_s);
    AddTable<TNinjiaRecommend>(u"NinjiaRecommend"_s);
    AddTable<TNinjiaClassroom>(u"NinjiaClassroom"_s);
    bool glows = false;
    Parameters->CheckIconEffect = [&](quint32, quint32, bool on) { glows = on; };
    const auto window = Open<TProcessorKestorHelper>(u"-KestorHelper"_s);
    EXPECT_TRUE(Part("MC_SecretQAndA").Visible()) << "a question waits";
    // The buttons count from zero and the answers from one, so button 1 is sent as answer 2.
    Click("MC_SecretQAndA/BTN_Answer_1");
    const auto answer = TheServer.Take<TKestorAnswer>(PACKETID_CS_KestorHelper_Answer_Req);
    EXPECT_EQ(answer.Level, 1u);
    EXPECT_EQ(answer.Answer, 2u);
    TheServer.Answer(*window, PACKETID_SC_KestorHelper_Answer_Ret, 0, TKestorFeedback{2, 1, 1, 500, 0});
    EXPECT_EQ(TakeTold(), u"~Você ganhou 500 de prata! \nEle cairia no primeiro golpe."_s);
    // One answer is not enough: the hero has level 2 and only the question of level 1 is done, so
    // the mark stays.
    EXPECT_TRUE(glows);
    // Progress 2 makes level 3 the next one, which is above the hero's 2: the mark goes off, the
    // answers hide and the text names the level to wait for.
    TheServer.Answer(*window, PACKETID_SC_KestorHelper_Progress_Ret, 0, 2u, 0u);
    EXPECT_FALSE(glows);
    EXPECT_FALSE(Part("MC_SecretQAndA/BTN_Answer_0").Visible());
    EXPECT_EQ(Text("MC_SecretQAndA/TF_Question"), u"Não há perguntas agora. A próxima vem no nível 3."_s);
    window->Mount();
    EXPECT_TRUE(Part("MC_RecommendFunction").Visible());
}

TEST_F(RamenAndHelperTest, GoodsMakeAShopGrow) {
    AddTable<TTree>(u"Tree"_s);
    AddTable<TArticle>(u"Article"_s);
    AddTable<TConfigValue>(u"ConfigValue"_s);
    const auto window = Open<TProcessorRamen>(u"-Ramen"_s);
    TheServer.Take(PACKETID_CS_Ramen_QueryInfoReq);
    const auto ana = Create<TFriendDigest>(0u, 7u);
    ana->Name = u"Ana"_s;
    SLogicsCore->Friends()->Add(ana);
    // The quint16 counts the records behind it, five numbers each; the first two name the friend,
    // so 0 and 7 must match the digest added above.
    TheServer.Answer(*window, PACKETID_SC_Ramen_QueryInfoRet, 0, 3u, 250u, 0u, 0u, 0u, quint16(2), 0u, 7u, 1u, 2u, 30u,
                     0u, 8u, 0u, 5u, 60u);
    EXPECT_EQ(Text("TF_Level"), u"Nível 3"_s);

    // The shop goes from level 3 to 5, which makes two rewards to collect. Of the three goods two
    // are of the same kind, 2 and 3, and are told as one line of 5; with the 9 that makes two
    // lines under the heading, hence two line breaks.
    TheServer.Answer(*window, PACKETID_SC_Ramen_SendMaterialRet, 0, qint8(0), quint16(1), 0u, 0u, 1u, 5u, 20u,
                     TRamenRewards{{{0, 0, 2}, {2, 0, 9}, {0, 0, 3}}});
    EXPECT_EQ(SLogicsCore->RamenData()->SelfRamenRewardCount, 2u) << "one for each level";
    const QString told = TakeTold();
    EXPECT_EQ(told.count(u'\n'), 2);
    EXPECT_TRUE(told.contains(u" *5"_s) && told.contains(u" *9"_s)) << told.toStdString();

    Click("BT_Reward"); // he sees it first
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_GainRamen/BT_Gain");
    TheServer.Take(PACKETID_CS_Ramen_GiveNoodleReq);
    Click("MC_GainRamen/BT_Close");

    EXPECT_TRUE(Part("BT_Make").ButtonMode());
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COUNTER_MakeRamen_Ret, 0, 10);
    // Run gives the posted signal its turn; before that the button must still be live.
    Run();
    EXPECT_FALSE(Part("BT_Make").ButtonMode()) << "no more today";

    // A visit, and goods for those that are chosen.
    Click("MC_SendGoods/mc_list/TF_Name");
    EXPECT_EQ(Text("TF_Name"), u"Ana"_s);
    EXPECT_TRUE(Part("BT_SendFriend").Visible());
    Click("MC_SendGoods/mc_list/MC_Choice");
    Click("MC_SendGoods/BT_Send");
    const auto send = TheServer.Take<TRamenSend>(PACKETID_CS_Ramen_SendMaterialReq);
    EXPECT_EQ(send.Target, 1);
    // An ASSERT, since the next line reads the first element and an empty list would break the
    // run.
    ASSERT_EQ(send.Friends.size(), 1);
    EXPECT_EQ(send.Friends[0].Identifier1, 7u);
    // Empty rewards are a success too and get a message of their own instead of a heading with
    // nothing below it.
    TheServer.Answer(*window, PACKETID_SC_Ramen_SendMaterialRet, 0, qint8(1), quint16(1), 0u, 99u, 1u, 1u, 1u,
                     TRamenRewards{});
    EXPECT_EQ(TakeTold(), u"~Enviado. Desta vez não houve recompensa."_s);
}
} // namespace
