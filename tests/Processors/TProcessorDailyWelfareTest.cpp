/*
 * Tests the two pages of the daily welfare: the rewards of the day and those that were missed and
 * can be fetched back. The hero of level 20 from the constructor is the base of the amounts, which
 * the window works out itself and tells once the server has agreed. The server's records decide
 * whether the icon glows, which page opens first and whether a dialog greets a player who was
 * away.
 */
#include "Processors/Game/Lobby/Daily/DailyWelfare/TProcessorDailyWelfare.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorDailyWelfareTest : Lobby {
    TProcessorDailyWelfareTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TDailyWelfareVO>(u"DailyWelfare"_s);
        AddTable<TDailyWelfare_GetBack>(u"DailyWelfare_GetBack"_s);
        const auto hero = Create<THero>();
        hero->Level = 20;
        SLogicsCore->Character()->Heros.Add(hero);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorDailyWelfare>(u"-DailyWelfare"_s);
    }
    Ref<TProcessorDailyWelfare> Window;
    bool Glows = false;
};

TEST_F(TProcessorDailyWelfareTest, WhatWasMissedComesBack) {
    // With the four rewards of the day taken, only something missed can make the icon glow.
    TheServer.Answer(*Window, PACKETID_SC_DailyWelfare_LoadInfo_Ret, 0, TDailyWelfareTaken{{1, 2, 3, 4}});
    EXPECT_FALSE(Glows);
    // The traitors; then an activity that nobody knows.
    TheServer.Answer(*Window, PACKETID_SC_DailyGetBackRecordRet, TDailyGetBackRecord{{{2, 4, 0}, {9, 77, 0}}, 0, 2});
    EXPECT_TRUE(Glows);
    // Two days away bring no dialog; a later test gets it with three.
    EXPECT_FALSE(Shown<TUIWindowInformationNew>());
    Window->Unmount();
    Window->Mount(); // on the page that made it glow
    // The first number of an entry is how often it was missed: 2 of the fourth kind, shown in row
    // 3.
    EXPECT_EQ(Text("MC_ResourceFound/MC_Row3/TF_State"), u"perdidas: 2"_s);
    EXPECT_EQ(Text("MC_ResourceFound/MC_Row0/TF_State"), u"nada perdido"_s);
    Click("MC_ResourceFound/MC_Row3/Btn_Get");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_DailyWelfare_DailyGetBackRewardReq), 3u);
    TheServer.Answer(*Window, PACKETID_SC_DailyGetBackRewardRet, 0, 3u, 0u);
    EXPECT_FALSE(Glows);
    // Works out as 2 missed times level 20 times 20.
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nPrata*800\nEXP*800"_s);

    // The monsters and the team battle, in double for gold. He rose before the server paid.
    TheServer.Answer(*Window, PACKETID_SC_DailyGetBackRecordRet, TDailyGetBackRecord{{{1, 1, 0}, {1, 5, 0}}});
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    Click("MC_ResourceFound/Btn_Buy");
    Agree();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_DailyGetBackBuyRewardReq), GETBACK_Buy);
    // The level changes between request and answer, and the amounts have to follow the new one.
    SLogicsCore->Character()->Heros.GetHeroByIndex(0)->Level = 21;
    TheServer.Answer(*Window, PACKETID_SC_DailyGetBackBuyRewardRet, 0, TDailyGetBackBought{GETBACK_Buy});
    // Multiples of 21: 21 * 100, 21 * 160 and 21 * 4. Level 20 would give 2000, 3200 and 80.
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nPrata*2100\nEXP*3360\nEmblema Ninja*84"_s);
    EXPECT_FALSE(Glows);
}

TEST_F(TProcessorDailyWelfareTest, ThreeDaysAwayAreRewarded) {
    TheServer.Answer(*Window, PACKETID_SC_DailyGetBackRecordRet, TDailyGetBackRecord{{}, 0, 3});
    const auto dialog = Shown<TUIWindowInformationNew>();
    // Three days at level 20 with 240 from the five activities: 3 * 20 * 240 = 14400.
    EXPECT_TRUE(dialog->Text().contains(QString::number(3 * 20 * (50 + 60 + 60 + 40 + 30))))
        << qPrintable(dialog->Text());
    EXPECT_TRUE(dialog->Text().contains(u"120 Emblemas Ninja"_s)) << qPrintable(dialog->Text());
    Click(*dialog->ButtonOK());
    // Shares its request with the purchase for gold and is told apart by the 2. Its answer brings
    // no message.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_DailyGetBackBuyRewardReq), 2);
    TheServer.Answer(*Window, PACKETID_SC_DailyGetBackBuyRewardRet, 0, 2, 0, 0);
    EXPECT_EQ(Told, QStringList());
}

TEST_F(TProcessorDailyWelfareTest, TheDaysRewardsOnce) {
    Click("MC_Tab2");
    EXPECT_EQ(TakeTold(), u"~Indisponivel"_s);
    EXPECT_TRUE(Part("MC_DailyWelfare").Visible()) << "something waits here, and nothing was missed";
    // Read before the reward is fetched, to be compared with the message afterwards.
    const QString amount = Text("MC_DailyWelfare/MC_Row0/TF_Amount");
    Click("MC_DailyWelfare/MC_Row0/Btn_Get");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_DailyWelfare_GetReward_Req), WELFARE_Exp);
    Click("MC_DailyWelfare/MC_Row0/Btn_Get"); // a double click
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, PACKETID_SC_DailyWelfare_GetReward_Ret, 0, WELFARE_Exp);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nEXP*"_s + amount);
    // The earlier second click was held back while the answer was pending; this one is because the
    // reward has been taken.
    Click("MC_DailyWelfare/MC_Row0/Btn_Get");
    Click("MC_DailyWelfare/MC_Row2/Btn_Get"); // needs a VIP level
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
