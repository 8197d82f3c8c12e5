/*
 * Plays the server to two membership windows and checks what they show, what they ask for and what
 * they tell the rest of the lobby. Each test feeds answers by hand, clicks parts by name and then
 * takes the request that should have left, so the order of answer, click and take matters. Answers
 * begin with a result, zero for success. The fixture fills the tables and sets the player's
 * operator number before a window is made.
 */
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/Prerogative/TPlatformPrerogative.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Device.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shops/Memberships/MembershipsPackets.h"
#include "Processors/Game/Lobby/Shops/Memberships/TProcessorOstrelMM.h"
#include "Processors/Game/Lobby/Shops/Memberships/TProcessorPrerogative.h"
#include "Tables.h"

namespace {
struct PrivilegesTest : Lobby {
    PrivilegesTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TPlatformID>(u"PlatformID"_s);
        AddTable<TPlatformReward>(u"PlatformReward"_s);
        AddTable<TOstrelMM>(u"OstrelShowGirl"_s);
        SLogicsCore->Character()->AgentOperatorId = 1;
    }
    void ClickReward(int row) { Click(u"mc_list/%1/Btn_Get"_s.arg(row)); }
};

TEST_F(PrivilegesTest, AMemberTakesWhatHisLevelPays) {
    const auto window = Open<TProcessorPrerogative>(u"-Prerogative"_s);
    // It starts as true, so the first expectation holds only if the window really reports that
    // nothing waits.
    bool waits = true;
    Parameters->CheckIconEffect = [&](quint32, quint32, bool on) { waits = on; };
    TheServer.Take(PrerogativeData.Asks);
    // The yearly value comes before the ordinary one in both pairs; swapped arguments would still
    // compile, for all are quint32.
    const auto answer = [&](quint32 year, quint32 level, quint32 yearTaken, quint32 taken) {
        TheServer.Answer(*window, PrerogativeData.Answers, 0u, 1u, year, level, 1u, yearTaken, taken);
    };
    answer(0, 0, 0, 0);
    EXPECT_FALSE(waits);
    answer(0, 3, 0, 0);
    EXPECT_TRUE(waits);
    EXPECT_EQ(Text("TF_Level"), u"Membro de nível 3 (ao entrar: 1)"_s);
    // Rows count from zero and a member of level 3 is paid by row 2, so this click must send
    // nothing.
    ClickReward(1); // of the second level
    EXPECT_TRUE(TheServer.Silent());
    ClickReward(2);
    EXPECT_EQ(TheServer.Take<quint32>(PrerogativeReward.Asks), TPrerogativeReward::TYPE_Common);
    ClickReward(2); // a double click
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, PrerogativeReward.Answers, 0u, 1u, 1u);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nPrata*80000\nPergaminho de EXP*10\nCupom*50"_s);
    // A received reward makes the window ask for its data anew; the mark goes off with the answer
    // that says the reward is taken.
    TheServer.Take(PrerogativeData.Asks);
    answer(0, 3, 0, 1);
    EXPECT_FALSE(waits);

    // The other kind names the ordinary reward first.
    TheServer.Answer(*window, PrerogativeData2.Answers, 0u, 2u, 1u, 3u, 3u, 1u, 0u);
    EXPECT_TRUE(waits);
    // The answer named 2 while the player's own operator is 1: the status is filed under the
    // number in the answer.
    EXPECT_EQ(SLogicsCore->PlatformPrerogative()->Statuses.value(2), (TPlatformPrerogative::TStatus{true, false}));
    Click("MC_Tab_1");
    ClickReward(3);
    EXPECT_EQ(TheServer.Take<quint32>(PrerogativeReward2.Asks), TPrerogativeReward::TYPE_Year);
}

TEST_F(PrivilegesTest, ThePartnersMembersGetOneThing) {
    // Created without being opened: its modules are loaded further down, after two answers have
    // come, and it must still show their outcome once mounted.
    const auto window = Create<TProcessorOstrelMM>(Root.Get(), Parameters.Get());
    QList<bool> told;
    SLobbyNews->AvatarIcon.Hear([&](quint32, bool on) { told += on; });
    TheServer.Answer(*window, OstrelMember.Answers, 0u, 1u); // before it was ever opened
    TheServer.Answer(*window, OstrelReward.Answers, 0u, quint32(OSTREL_CanGet));
    LoadModules(u"-OstrelMM"_s);
    Module = window;
    window->Mount();
    for (int i = 0; i < 10; ++i) Run();
    EXPECT_TRUE(Part("MC_Pendra").Visible());
    TheServer.Forget();
    Click("MC_Pendra/Btn_Record");
    EXPECT_EQ(Device::CopiedText(), u"clube-dos-ninjas"_s);
    TakeTold();

    Click("BTN_GetReward");
    TheServer.Take(OstrelGet.Asks);
    TheServer.Answer(*window, OstrelGet.Answers, 0u);
    EXPECT_EQ(TakeTold(), u"~Presente de membro recebido!\nBaú de Boas-vindas*1"_s);
    Click("BTN_GetReward");
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, OstrelReward.Answers, 0u, quint32(OSTREL_Waits));
    TheServer.Answer(*window, OstrelMember.Answers, 1u); // not for this account
    TheServer.Answer(*window, OstrelReward.Answers, 0u, quint32(OSTREL_CanGet));
    // The last answer says the gift can be had, yet the list ends in false, since result 1 just
    // before it refused the account. A list keeps order and repeats, so one call too many would
    // show as well.
    EXPECT_EQ(told, QList<bool>({true, false, true, false, false}));
}
} // namespace
