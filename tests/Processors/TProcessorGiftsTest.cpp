/*
 * Checks the windows for talent, lead level and hero level gifts against a played server. A test
 * opens or creates a window, answers with a list of gifts, then clicks or answers a claim and
 * looks at texts, requests and the glow of the button. A gift is claimed in two kinds, normal and
 * top-up, each taken on its own, and a stage counts as done when both are taken. The tables a test
 * needs beyond the common two have to be filled before its window is made.
 */
#include "Processors/Game/Lobby/Growth/Talent/TProcessorGifts.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/LevelGiftRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorGiftsTest : Lobby {
    TProcessorGiftsTest() {
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TArticle>(u"Article"_s);
    }
};

TEST_F(TProcessorGiftsTest, AGiftIsTakenOnce) {
    AddTable<TRefreshTalentGifts>(u"RefreshTalentGifts"_s);
    const auto window = Open<TProcessorTalentGifts>(u"-TalentGifts"_s);
    TheServer.Take(PACKETID_CS_RefreshTalent_Info);
    TheServer.Answer(*window, PACKETID_SC_RefreshTalent_Info, QList<TLevelGifts>{{1, 0, 0}, {2, 0, 0}}, 12u);
    EXPECT_EQ(Text("label_num"), u"12"_s);
    Run();
    // Both clicks come before any answer, and just one claim may leave.
    for (int i = 0; i < 2; ++i) Click("MC_List/BTN_TopReward");
    const auto claim = TheServer.Take<TGiftClaim>(PACKETID_CS_RefreshTalent_Reward);
    EXPECT_TRUE(TheServer.Silent()) << "the second half of a double click";
    EXPECT_EQ(claim.Identifier, 1);
    EXPECT_EQ(claim.Kind, TGiftClaim::GIFTS_TOPUP);
    // The claim goes back as it came. It marks only the top-up half of gift 1 as taken, so the
    // normal half can still be asked for below.
    TheServer.Answer(*window, PACKETID_SC_RefreshTalent_Reward, 0, claim);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nOuro*20"_s);
    Click("MC_List/BTN_TopReward");
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_List/BTN_Reward");
    EXPECT_EQ(TheServer.Take<TGiftClaim>(PACKETID_CS_RefreshTalent_Reward).Kind, TGiftClaim::GIFTS_NORMAL);
    TheServer.Answer(*window, PACKETID_SC_RefreshTalent_Info, QList<TLevelGifts>{{1, 0, 0, false, true}}, 12u);
    Click("MC_List/BTN_Reward"); // not earned yet
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorGiftsTest, TheNextStageOpensWithTheLastGift) {
    // One gift to a stage, with top-ups of 100, 200 and 300, so the number in the description
    // tells which page is shown.
    for (const auto& [gift, stage] : {std::pair(1, 1), {2, 2}, {3, 3}}) {
        auto* const row = AddRow<TLeadLevelGifts>(quint32(gift));
        row->Stage = stage;
        row->Topupnum = stage * 100;
    }
    const auto window = Open<TProcessorLeadLevelGifts>(u"-LeadLevelGifts"_s);
    // The second and third fields say whether the normal and the top-up half are taken. Stage 1 is
    // complete and opens stage 2, which still lacks its top-up: 2 pages, shown from the first.
    TheServer.Answer(*window, PACKETID_SC_LeadLevelGifts_Info, QList<TLevelGifts>{{1, 1, 1}, {2, 1, 0}, {3, 0, 0}});
    EXPECT_EQ(Text("MC_Page/TF_Page"), u"1/2"_s);
    Click("MC_Page/MC_PageRight");
    EXPECT_TRUE(Text("TF_desc").contains(u"200"));
    TheServer.Answer(*window, PACKETID_SC_LeadLevelGifts_Reward, 0, TGiftClaim{2, TGiftClaim::GIFTS_TOPUP});
    EXPECT_EQ(Text("MC_Page/TF_Page"), u"2/3"_s);
}

// Also while its window has never been open.
TEST_F(TProcessorGiftsTest, TheButtonGlowsWhileAGiftWaits) {
    for (const auto& [gift, stage] : {std::pair(1, 1), {2, 2}}) AddRow<TLeadLevelGifts>(quint32(gift))->Stage = stage;
    bool glows = false;
    Parameters->CheckIconEffect = [&](quint32, quint32, bool on) { glows = on; };
    // Never opened: the glow has to follow the answers even so.
    const auto window = Create<TProcessorLeadLevelGifts>(Root.Get(), Parameters.Get());
    TheServer.Answer(*window, PACKETID_SC_LeadLevelGifts_Open, 1u, 0u);
    TheServer.Take(PACKETID_CS_LeadLevelGifts_Info);
    const auto tell = [&](const QList<TLevelGifts>& gifts) {
        TheServer.Answer(*window, PACKETID_SC_LeadLevelGifts_Info, gifts);
        return glows;
    };
    // The fourth and fifth fields say whether each half is earned. Here only the normal halves
    // are, so once that of gift 1 is taken nothing waits in stage 1, and gift 2 doesn't count yet.
    EXPECT_TRUE(tell({{1, 0, 0, true, false}, {2, 0, 0, true, false}}));
    TheServer.Answer(*window, PACKETID_SC_LeadLevelGifts_Reward, 0, TGiftClaim{1, TGiftClaim::GIFTS_NORMAL});
    EXPECT_FALSE(glows) << "the second stage is closed";
    // Now the top-up half of gift 1 is earned but not taken, which is enough to glow.
    EXPECT_TRUE(tell({{1, 1, 0, true, true}, {2, 0, 0, true, true}}));
    // News of the VIP level or of a hero makes the window ask for the list anew.
    SLobbyNews->Vip.Tell();
    TheServer.Take(PACKETID_CS_LeadLevelGifts_Info);
    SLobbyNews->Hero.Tell(12100001);
    TheServer.Take(PACKETID_CS_LeadLevelGifts_Info);
}

TEST_F(TProcessorGiftsTest, TheEventCloses) {
    const auto window = Open<TProcessorHeroLevelGifts>(u"-HeroLevelGifts"_s);
    TheServer.Answer(*window, PACKETID_SC_LevelGifts_HeroInfo, QList<TLevelGifts>(), 0u, 86400u);
    // 86400 is a whole number of minutes, yet the text ends in 59: it names a moment just before
    // the end.
    EXPECT_TRUE(Text("TF_Date").endsWith(u":59"));
    const auto open = [] {
        return SLogicsCore->NewActivityModes()->getActivityStatus(CONST_SHORTCUTS::TYPE_NewActiveList_LevelGifts);
    };
    // A first number above zero opens the activity and leaves the window alone; 0 ends it and
    // closes the window.
    TheServer.Answer(*window, PACKETID_SC_LevelGifts_OpenActiveRet, 5u, 0u);
    EXPECT_TRUE(open());
    EXPECT_EQ(Closed, 0);
    TheServer.Answer(*window, PACKETID_SC_LevelGifts_OpenActiveRet, 0u, 0u);
    EXPECT_FALSE(open());
    EXPECT_EQ(Closed, 1);
}
} // namespace
