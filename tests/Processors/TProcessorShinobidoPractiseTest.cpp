/*
 * Opens the practise window, which asks for the ranking of all and for the player's own place, and
 * answers both only after the ranking was opened. It then follows one of the ways on, which must
 * name its panel and close the window.
 */
#include "Processors/Game/Lobby/Daily/ShinobidoPractise/TProcessorShinobidoPractise.h"

#include "Lobby.h"
#include "Resources/Constants/CONST_POPTIPS.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorShinobidoPractiseTest : Lobby {};

TEST_F(TProcessorShinobidoPractiseTest, RanksThePlayersAndLeadsOn) {
    const auto window = Open<TProcessorShinobidoPractise>(u"-ShinobidoPractise"_s);
    TheServer.Take<quint32>(PACKETID_CS_FightingShow_ALLFightRankReq);
    TheServer.Take<quint32>(PACKETID_CS_FightingShow_SingleFightRankReq);
    Click(u"Btn_Rank"_s);
    // Ana is sent second but belongs in row 0. Her power has 5 as low and 1 as high half: 1 *
    // 4294967296 + 5 = 4294967301, so a text made from the low half alone would fail.
    TheServer.Answer(*window, PACKETID_SC_FightingShow_ALLFightRankRet,
                     TFightingCapacityRanks{0, {{2, 1, u"Bia"_s, 9, UInt64(5)}, {1, 2, u"Ana"_s, 9, UInt64(5, 1)}}});
    TheServer.Answer(*window, PACKETID_SC_FightingShow_SingleFightRankRet, 7);
    EXPECT_EQ(Text(u"MC_Ranking/MC_Row_0/TF_Name"_s), u"Ana"_s);
    EXPECT_EQ(Text(u"MC_Ranking/MC_Row_0/TF_Power"_s), u"4294967301"_s);
    EXPECT_EQ(Text(u"MC_Ranking/TF_Own"_s), u"Sua posição: 7"_s);

    quint32 panel = 0;
    Parameters->OnOpenModel = [&](quint32 number) { panel = number; };
    Click(u"MC_Ranking/Btn_Close"_s);
    Click(u"Btn_Way_5"_s);
    EXPECT_EQ(panel, CONST_POPTIPS::POPTIP_Goto_Heros);
    EXPECT_EQ(Closed, 1);
}
} // namespace
