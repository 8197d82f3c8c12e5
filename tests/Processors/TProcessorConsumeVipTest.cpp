/*
 * Checks that a level gives its reward and sells its goods only once it has been reached. One test
 * walks through the window, where a click must lead to a request, a message or silence. The level
 * on show carries over from step to step, so the order of the clicks matters.
 */
#include "Processors/Game/Lobby/Shops/Vip/TProcessorConsumeVip.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Vip/TConsumeVipData.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorConsumeVipTest : Lobby {
    // The award and the purchase are read back in this same form, the kind before the level.
    struct TChoice {
        quint32 Kind = 0, Level = 0;
        void Fields(FieldVisitor& v) { v("Kind", Kind)("Level", Level); }
    };
    TProcessorConsumeVipTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConsumeVip>(u"ConsumeVip"_s);
    }
};

TEST_F(TProcessorConsumeVipTest, OnlyReachedLevelsGiveAndSell) {
    const auto window = Open<TProcessorConsumeVip>(u"-ConsumeVip"_s);
    TheServer.Take(PACKETID_CS_ConsumeVip_InfoReq);
    TheServer.Answer(*window, PACKETID_SC_ConsumeVip_InfoRet,
                     TConsumeVipPacket{2000, 0, {{1, 0, 1}, {2, 1, 1}, {3, 1, 1}}});
    Run();
    EXPECT_EQ(Text("TF_EXP"), u"2000/4500"_s) << "exactly reached";
    Click("BTN_DailyAward");
    EXPECT_TRUE(TheServer.Silent()) << "taken today";
    Click("BTN_Reward");
    EXPECT_EQ(TheServer.Take<TChoice>(PACKETID_CS_ConsumeVip_AwardReq).Level, 2u);
    TheServer.Answer(*window, PACKETID_SC_ConsumeVip_AwardRet, 0);
    TheServer.Take(PACKETID_CS_ConsumeVip_InfoReq);
    TakeTold();

    // Without the gold the click ends in a message and sends nothing; with 40 it becomes a
    // request.
    Click("BTN_Buy");
    EXPECT_EQ(TakeTold(), u"~Ouro insuficiente"_s);
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 40);
    Click("BTN_Buy");
    EXPECT_EQ(TheServer.Take<TChoice>(PACKETID_CS_ConsumeVip_BuyReq).Level, 2u);

    // Moves on to level 3, which 2000 points don't reach.
    Click("BTN_Right");
    Click("BTN_Reward");
    Click("BTN_Buy");
    EXPECT_TRUE(TheServer.Silent()) << "not reached";
}
} // namespace
