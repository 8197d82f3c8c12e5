/*
 * Follows the ranking window from a table of players to a duel with one of them. Ranks builds the
 * packet it is answered with. A tab asks for a table, paging picks the rows to show, and the
 * buttons of a row send its player back to the server. The number of duels already fought comes
 * with the packets and decides what the next one costs and whether there is one.
 */
#include "Processors/Game/Lobby/Social/Rank/TProcessorRank.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
// Players are numbered so that a row can be traced: index 16 is P16 with uid 116. High is set to 1
// as the upper half of a 64-bit value, which is why the window shows 4294967296.
TCrossRanks Ranks(int count, qint32 own) {
    TCrossRanks ranks;
    for (int i = 0; i < count; ++i) {
        UserRankInfo player;
        player.uid = 100 + i;
        player.name = u"P%1"_s.arg(i);
        player.serverid = 7;
        player.agent = 3;
        player.High = 1;
        ranks.Players += player;
    }
    ranks.OwnRank = own;
    ranks.QiecuoTms = 2;
    return ranks;
}

struct TProcessorRankTest : Lobby {};

TEST_F(TProcessorRankTest, APlayerIsFoundAndFought) {
    AddTable<TConfigValue>(u"ConfigValue"_s);
    AddTable<TSystemLanguage>(u"SystemLanguage"_s);
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 100);
    quint32 battle = 0;
    Parameters->SetStatusType = [&](auto*, const auto& status) { battle = status.BattleType; };
    const auto window = Open<TProcessorRank>(u"-Rank"_s);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_CrossRank_Req), 1);
    Click("MC_Tab0"); // it shows already
    EXPECT_TRUE(TheServer.Silent());
    // The number asked for is the tab's index plus one, so MC_Tab3 asks for 4.
    Click("MC_Tab3");
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_CrossRank_Req), 4);

    // Eight rows fit on a page, so 17 players take three, and two steps to the right leave P16
    // alone on the last. An own rank of 501 is shown as 500+.
    TheServer.Answer(*window, PACKETID_SC_CrossRank_Ret, Ranks(17, 501));
    EXPECT_EQ(Text("TF_Rank"), u"500+"_s);
    EXPECT_EQ(Text("MC_INFO0/TF_Value"), u"4294967296"_s);
    Click("MC_ChangePage/MC_PageRight");
    Click("MC_ChangePage/MC_PageRight");
    EXPECT_EQ(Text("MC_INFO0/TF_Name"), u"P16"_s);
    EXPECT_FALSE(Part("MC_INFO1").Visible());
    Click("MC_INFO0/BTN_Show");
    EXPECT_EQ(TheServer.Take<TCrossPlayer>(PACKETID_CS_CrossUser_Req).uid, 116);

    Click("MC_INFO0/BTN_Qiecuo");
    const QString question = Agree();
    EXPECT_TRUE(question.contains(u"20"_s)) << question.toStdString(); // the third of the day
    const auto opponent = TheServer.Take<TCrossPlayer>(PACKETID_CS_CrossFight_Req);
    EXPECT_EQ(opponent.uid, 116);
    // The answer raises the count from 2 to 3. That uses up the day, and the next click is met
    // with a message.
    TheServer.Answer(*window, PACKETID_SC_CrossFight_Ret, -1, TCrossFight{opponent, 3});
    EXPECT_EQ(battle, quint32(CONST_BATTLE::BattleType_Qiecuo));
    Click("MC_INFO0/BTN_Qiecuo");
    EXPECT_EQ(TakeTold(), u"~今日次数已用完"_s);
    Click("MC_Tab0");
    TheServer.Answer(*window, PACKETID_SC_CrossRank_Ret, Ranks(17, 501));
    EXPECT_EQ(Text("MC_INFO0/TF_Name"), u"P0"_s); // another table is read from its top
}
} // namespace
