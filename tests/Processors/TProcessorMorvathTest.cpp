/*
 * Checks the Morvath event in three steps: the arithmetic of its thresholds on the bare model, the
 * window with its rewards, and the reading of lists that are too long or too short. The data come
 * from TMorvathPractice, whose With gives an event with a certain number of souls. Load wraps it
 * in a packet for the open module, so a window has to be opened before it is called.
 */
#include "Processors/Game/Lobby/Events/Morvath/TProcessorMorvath.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"
#include "devserver/MorvathPractice.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorMorvathTest : Lobby {
    TProcessorMorvathTest() {
        AddTable<TArticle>(u"Article"_s);
        // Keeps only whether the icon glows; which icon it is doesn't matter here.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
    }
    void Load(const Ref<TMorvath>& practice) {
        TheServer.Answer(*Module, PACKETID_SC_Morvath_LoadInfoRet, 0, TMorvathAlone{practice});
    }
    void Get(int tail) { Click(u"MC_Morvath/mc_list/%1/Btn_Get"_s.arg(tail)); }
    bool Glows = false;
};

TEST_F(TProcessorMorvathTest, CountsThresholdsThatAreReached) {
    TMorvathPractice practice;
    const auto at = [&](qint32 souls) { return practice.With(quint32(souls)); };
    // A threshold counts as soon as it is equalled: 49 souls are one short of the first, at 50,
    // and 1999 are one short of the last.
    EXPECT_EQ(at(49)->GetCurSoulIndex(), 0);
    EXPECT_EQ(at(49)->GetNextSoulDesc(), u"Faltam 1 almas para a próxima chama."_s);
    EXPECT_EQ(at(50)->GetCurSoulIndex(), 1);
    EXPECT_EQ(at(50)->GetCurTailIndex(), 1);
    EXPECT_FALSE(at(1999)->IsFinish());
    EXPECT_TRUE(at(2000)->IsFinish());
    EXPECT_EQ(at(2000)->GetNextTailDesc(), u"O Morvath tem todas as suas caudas!"_s);
}

TEST_F(TProcessorMorvathTest, EachTailHasAReward) {
    const auto window = Open<TProcessorMorvath>(u"-Morvath"_s);
    TheServer.Take(PACKETID_CS_Morvath_LoadInfoReq);
    TMorvathPractice practice;
    // With 100 souls the flames and tails 0 and 1 are reached, and number 2 isn't.
    Load(practice.With(100));
    EXPECT_TRUE(Part("MC_Felgrim/MC_Flame_1/MC_Fire").Visible());
    EXPECT_FALSE(Part("MC_Felgrim/MC_Flame_2/MC_Fire").Visible());
    Click("Btn_TabMorvath");
    TheServer.Answer(*window, PACKETID_SC_Morvath_ChangeStatusRet);
    EXPECT_TRUE(Glows);
    TheServer.Answer(*window, PACKETID_SC_Morvath_OpenActivityRet, quint8(1), 0);
    EXPECT_FALSE(Glows) << "another week";
    Get(2); // not grown yet
    EXPECT_TRUE(TheServer.Silent());
    Get(1);
    Get(0); // one after the other
    // The reward's number is 100 plus the tail in this data, so 101 is tail 1. The click on tail 0
    // was dropped, not kept for later, and has to be repeated after the answer.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Morvath_GetRewardReq), 101);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, PACKETID_SC_Morvath_GetRewardRet, 0);
    EXPECT_EQ(TakeTold(), u"~Você recebeu:\nAlma Ninja Azul*10\n"_s);
    // Tail 0 still has its reward, so taking one must not put out the icon.
    EXPECT_TRUE(Glows);
    Get(0);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Morvath_GetRewardReq), 100);
    // Before the answer comes, there are other rewards.
    const auto others = practice.With(0);
    others->RewardID.fill(7);
    others->RewardStatus.fill(TMorvath::REWARD_Waits);
    Load(others);
    // The answer doesn't name its reward. The one asked for, 100, is no longer in the list, where
    // all are now 7, so no status may change; marking by position would spoil the first.
    TheServer.Answer(*window, PACKETID_SC_Morvath_GetRewardRet, 0);
    EXPECT_EQ(SLogicsCore->Morvath()->RewardStatus, others->RewardStatus);
}

TEST_F(TProcessorMorvathTest, ReadsAsManyLevelsAsThereAre) {
    const auto window = Open<TProcessorMorvath>(u"-Morvath"_s);
    const auto longer = TMorvathPractice().With(100);
    longer->RewardID += 999;
    longer->RealSoulConfig += 9999;
    // The lists with one entry more are cut and the one with an entry less is filled up, so that
    // code going through them by the fixed counts stays within them.
    longer->CertificateConfig.removeLast();
    longer->Rewards += TInventories();
    Load(longer);
    const TMorvath& read = *SLogicsCore->Morvath();
    EXPECT_EQ(read.RewardID.size(), TMorvath::TAIL_COUNT);
    EXPECT_EQ(read.RealSoulConfig.last(), 2000);
    EXPECT_EQ(read.CertificateConfig.size(), TMorvath::SOUL_COUNT);
    EXPECT_EQ(read.Rewards.last().Count(), 2);
}
} // namespace
