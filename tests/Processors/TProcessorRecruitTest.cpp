/*
 * Walks through the recruiting window in one long test: drawing heroes, raising them, claiming
 * gifts and buying goods. The rows are made by hand, and the window finds them by the numbers in
 * the server's packets. Each step builds on the totals and heroes left by the one before, so the
 * order of the blocks matters. Btn_Close leads from a page back to the first one and closes the
 * window from there.
 */
#include "Processors/Game/Lobby/Heroes/Recruit/TProcessorRecruit.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/DatebaseVO/VO/TavernRows.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorRecruitTest : Lobby {};

TEST_F(TProcessorRecruitTest, DrawsHeroesAndRaisesThem) {
    // Archive rows are numbered 7 - hero, so hero 2 has row 5. The draw further down brings {5,
    // 6}, and its first card must read Herói 2; taking 5 for a hero's number would find no row.
    for (const quint32 hero : {1, 2}) {
        const auto row = AddRow<TDrawNinja>(hero);
        row->Name = u"Herói %1"_s.arg(hero);
        row->Ninjaid = qint32(10 + hero);
        // The pair is a property type and an amount. The archive page turns it into the words for
        // star 2, Ataque Físico +20.
        row->StarVec2 = Value::FromJsonOrNone(u"[[16,20]]"_s).AsList();
        AddRow<TDrawNinjaArchive>(7 - hero)->Name = row->Name; // under a number of its own
    }
    AddRow<TDrawNinjaConfig>(4)->ActivationNum = 5;
    AddRow<TArticle>(5)->MajorType = 1;
    const auto goods = AddRow<TDrawNinjaMall>(9);
    goods->Integration = 20;
    goods->Itemid = 5;
    const auto recruit = Open<TProcessorRecruit>(u"-Recruit"_s);
    TheServer.Take(PACKETID_CS_Recruit_Info_Req);
    TheServer.Take(PACKETID_CS_Recruit_WarOrder_Info_Req);
    TheServer.Answer(*recruit, PACKETID_SC_Recruit_Info_Ret, 0, TRecruitPacket{{{1, 0, 1}}, {}}, TRecruitTotals{3, 10});

    Click(u"MC_Page_0/Btn_Draw_1"_s);
    EXPECT_EQ(TheServer.Take<TRecruitDrawRequest>(PACKETID_CS_Recruit_Draw_Req).Count, 10);
    // The first total rises from 3 to 13 and so passes the 5 set in config row 4, which leaves a
    // gift to claim.
    TheServer.Answer(*recruit, PACKETID_SC_Recruit_Draw_Ret, 0, TRecruitTotals{13, 30},
                     TRecruitPacket{{{1, 1, 1}, {2, 1, 0}}, {5, 6}});
    EXPECT_EQ(Text(u"MC_Page_0/MC_Cards/MC_Card_0/TF_Name"_s), u"Herói 2"_s);

    EXPECT_TRUE(Part(u"MC_Page_0/MC_Glow"_s).Visible()) << "a gift waits";
    // The glow must let the pointer through to the button, or this second draw would never be
    // sent.
    Click(u"MC_Page_0/Btn_Draw_1"_s); // not under the glow
    EXPECT_EQ(TheServer.Take<TRecruitDrawRequest>(PACKETID_CS_Recruit_Draw_Req).Count, 10);

    Click(u"MC_Page_0/Btn_Page_1"_s);
    EXPECT_TRUE(Text(u"MC_Page_1/MC_Cards/MC_Card_0/TF_Words"_s).contains(u"Estrela 2: Ataque Físico +20"_s));
    EXPECT_FALSE(Part(u"MC_Page_1/MC_Empty"_s).Visible());
    // The entries of the two heroes differ in their last number: hero 1 has 1 and can gain a star,
    // hero 2 has 0 and is activated first. Both requests carry the hero's number, the card's index
    // plus one.
    for (const auto& [card, request] :
         {std::pair(0, PACKETID_CS_Recruit_UpStar_Req), std::pair(1, PACKETID_CS_Recruit_Activate_Req)}) {
        Click(u"MC_Page_1/MC_Cards/MC_Card_%1/Btn_Choose"_s.arg(card));
        EXPECT_EQ(TheServer.Take<qint32>(request), card + 1);
    }
    Click(u"Btn_Close"_s); // back
    Click(u"MC_Page_0/Btn_Page_3"_s);
    Click(u"MC_Page_3/MC_Row_0/Btn_TakeTop"_s);
    EXPECT_TRUE(TheServer.Silent()) << "he hasn't topped up";
    Click(u"MC_Page_3/MC_Row_0/Btn_Take"_s);
    EXPECT_EQ(TheServer.Take<TGiftClaim>(PACKETID_CS_Recruit_WarOrder_Reward_Req).Identifier, 4);
    TheServer.Answer(*recruit, PACKETID_SC_Recruit_WarOrder_Reward_Ret, 0, TGiftClaim{4, TGiftClaim::GIFTS_NORMAL});
    EXPECT_FALSE(Part(u"MC_Page_0/MC_Glow"_s).Visible());
    // The claim is confirmed by now, so the same button must stay silent and the gift can't be
    // asked for twice.
    Click(u"MC_Page_3/MC_Row_0/Btn_Take"_s);
    EXPECT_TRUE(TheServer.Silent());

    Click(u"Btn_Close"_s);
    Click(u"MC_Page_0/Btn_Page_4"_s);
    Click(u"MC_Page_4/MC_Row_0/MC_Goods/Btn_Take"_s);
    // Two numbers share one 64-bit value: the goods row, 9, fills the lower half, and the upper
    // half holds 1.
    EXPECT_EQ(TheServer.Take<quint64>(PACKETID_CS_Recruit_Buy_Req), 0x0000000100000009u);
    Click(u"Btn_Close"_s);
    TheServer.Answer(*recruit, PACKETID_SC_Recruit_Open_Ret, 0, 0);
    EXPECT_FALSE(Part(u"MC_Page_0/Btn_Page_4"_s).Visible());
    EXPECT_EQ(Closed, 0);
    Click(u"Btn_Close"_s);
    EXPECT_EQ(Closed, 1);
}
} // namespace
