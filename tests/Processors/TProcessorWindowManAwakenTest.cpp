/*
 * Tests the awakening window with its four tabs: searching, exchanging, making skills and using
 * them. Most answers give a result without repeating what was asked, so many steps click something
 * else before the answer and check that it still counts for the first request. The fixture loads
 * the tables, adds hero 7 and gold, opens the window and sends an empty search state; Bag and
 * State then play the server's updates.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManAwaken.h"

#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Resources/Strings/STRING_AWAKEN.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 SKILL = 11000101, CRYSTAL = 11000002;

struct TProcessorWindowManAwakenTest : Lobby {
    TProcessorWindowManAwakenTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TAwakenConfig>(u"AwakenConfig"_s);
        AddTable<TAwakenSkillConfig>(u"AwakenSkillConfig"_s);
        AddTable<TAwakenExploration>(u"AwakenExploration"_s);
        AddTable<TArticle>(u"Article"_s);
        Hero = SLogicsCore->PoolCharacter()->AcquireHero(7);
        SLogicsCore->Character()->Heros.Add(Hero);
        SetGold(1000);
        Plate = Open<TProcessorWindowManAwaken>(u"-Awaken"_s);
        TheServer.Forget();
        State(0);
    }
    static void SetGold(quint32 gold) {
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, gold);
    }
    // Gives the whole bag and not an addition: whatever isn't listed is gone afterwards.
    void Bag(const QList<TAwakenItemsPacket::TItem>& items) {
        TheServer.Answer(*Plate, PACKETID_S2C_Awaken_Get_Bag_Info, TAwakenItemsPacket{items});
    }
    // So many single searches of the first tier; no other is free before this time.
    void State(quint32 searches, quint32 free = 1'000'000) {
        // With free at 0 a search costs nothing now; the default time lies too far ahead for that.
        TAwakenStatePacket state;
        state.NextTimes = {free, free, free};
        state.Singles[0] = searches;
        TheServer.Answer(*Plate, PACKETID_S2C_Awaken_Get_Idolum_Info, state);
    }
    Ref<THero> Hero;
    Ref<TProcessorWindowManAwaken> Plate;
};

TEST_F(TProcessorWindowManAwakenTest, SearchesForGoldAreConfirmed) {
    const QString silver = u"MC_Panel0/Btn_Search0"_s, gold = u"MC_Panel0/Btn_Search2"_s;
    // Ends a search with success. The window tells it and then asks for the state anew, and that
    // request has to be taken before silence can be checked again.
    const auto found = [this] {
        TheServer.Answer(*Plate, AwakenSearch.Answers, quint32(0), TAwakenItemsPacket{{{CRYSTAL, 3}}});
        EXPECT_EQ(TakeTold(), u"~"_s + STRING_AWAKEN::Str6);
        TheServer.Take(PACKETID_C2S_Awaken_Get_Idolum_Info);
    };
    Click(silver);
    EXPECT_EQ(TheServer.Take<quint32>(AwakenSearch.Asks), 1);
    Click(silver);
    Click(gold);
    EXPECT_TRUE(TheServer.Silent() && !Question()) << "one at a time";
    found();
    EXPECT_FALSE(Part(u"MC_Panel0/MC_Tip"_s).Visible());
    State(1);
    EXPECT_TRUE(Part(u"MC_Panel0/MC_Tip"_s).Visible());
    EXPECT_EQ(Text(u"MC_Panel0/MC_Log/MC_Cell0/TF_Count"_s), u"3"_s);
    State(1);
    Run();

    // Whoever wants no more questions of this kind is asked about the others.
    Click(gold);
    EXPECT_TRUE(TheServer.Silent());
    // Ticks the box that stops further questions. It holds for this button only: the next click on
    // gold sends at once, while Btn_Search1 asks again.
    Click(*Question()->Scene()->Part(u"MC_CheckBox/Btn_CheckBox"_s));
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(AwakenSearch.Asks), 3);
    found();
    Clock::Advance(TUIWindow::TIME_Read);
    Click(gold);
    EXPECT_EQ(TheServer.Take<quint32>(AwakenSearch.Asks), 3);
    found();
    Click(u"MC_Panel0/Btn_Search1"_s);
    // The gold vanishes between question and consent, so it has to be counted once more on
    // agreeing. The offer to recharge comes instead of the request.
    SetGold(0);
    Agree();
    EXPECT_TRUE(TheServer.Silent() && CloseRecharge());
    // The purchase that failed must not leave the window waiting, and this search needs no gold.
    Click(silver);
    TheServer.Take<quint32>(AwakenSearch.Asks);
}

TEST_F(TProcessorWindowManAwakenTest, FreeSearchesComeFirstAndThenTickets) {
    // Refuses each search, so neither the free turn nor the tickets are used up and the next case
    // starts from the same state.
    const auto next = [this](const QString& button) {
        Click(u"MC_Panel0/Btn_Search"_s + button);
        const auto search = TheServer.Take<quint32>(AwakenSearch.Asks);
        TheServer.Answer(*Plate, AwakenSearch.Answers, quint32(7)); // refused
        return search;
    };
    const auto tickets = SLogicsCore->PoolInventory()->AcquireAppliance(0, 5);
    tickets->IDTemplate = 14100321;
    tickets->Quantity = 7;
    SLogicsCore->Character()->Appliances().Add(tickets);
    State(0, 0);
    // The number sent tells the way of paying as well as the kind: 11 is a free single search, 21
    // one for a ticket and 31 many for tickets, against 1 for a plain one.
    EXPECT_EQ(next(u"0"_s), 11);
    State(0);
    EXPECT_EQ(next(u"0"_s), 21);
    tickets->Quantity = 8;
    EXPECT_EQ(next(u"1"_s), 31) << "many at once take as many";
    State(10); // all that there are today
    Click(u"MC_Panel0/Btn_Search0"_s);
    // The limit of the day holds even though 8 tickets are left.
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorWindowManAwakenTest, ExchangesCountForTheirKind) {
    Bag({{11000001, 25}});
    Click(u"Btn_Tab_1"_s);
    // Kind 0 is clicked while kind 2 waits. The single answer must raise the count of kind 2 and
    // leave the others at 0.
    for (const QString& kind : {u"2"_s, u"0"_s}) Click(u"MC_Panel1/MC_Exchange%1/Btn_Exchange"_s.arg(kind));
    TheServer.Answer(*Plate, AwakenExchange.Answers, quint32(0));
    // The brackets keep the commas in the braces from splitting the macro's arguments.
    EXPECT_EQ(SLogicsCore->AwakenDate()->DangRiYiDuiHuanCount, (AwakenLogicDate::TThree{0, 0, 1}));
    TheServer.Forget();
    // One less than the 25 that were enough above.
    Bag({{11000001, 24}});
    Click(u"MC_Panel1/MC_Exchange2/Btn_Exchange"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it takes more";
}

TEST_F(TProcessorWindowManAwakenTest, SkillsAreMadeOfWhatTheyTake) {
    Click(u"Btn_Tab_2"_s);
    EXPECT_EQ(Text(u"MC_Panel2/MC_Needs/MC_Cell0/TF_Count"_s), u"0/3"_s);
    Click(u"MC_Panel2/Btn_Make"_s);
    EXPECT_TRUE(TheServer.Silent());
    Bag({{CRYSTAL, 3}, {SKILL, 2}});
    Click(u"MC_Panel2/Btn_Make"_s);
    Click(u"MC_Panel2/MC_Skills/MC_Cell1"_s); // another one, before the answer
    // The first round ends the request for SKILL although the cell beside it is chosen by now, so
    // the message has to name SKILL. The click at the end of that round then makes the newly
    // chosen one.
    for (const quint32 skill : {SKILL, SKILL + 1}) {
        EXPECT_EQ(TheServer.Take<TAwakenSynthesisRequest>(AwakenSynthesis.Asks).Skill, skill);
        TheServer.Answer(*Plate, AwakenSynthesis.Answers, quint32(0), quint32(9));
        EXPECT_EQ(TakeTold(), u"~"_s + STRING_AWAKEN::STRING_WeiTiShi.Arg(FindRow<TAwakenConfig>(skill)->Name, 1));
        if (skill == SKILL) Click(u"MC_Panel2/Btn_Make"_s);
    }
}

TEST_F(TProcessorWindowManAwakenTest, HerosUseSkills) {
    Bag({{CRYSTAL, 2}, {SKILL, 2}});
    Click(u"Btn_Tab_3"_s);
    // Two of the same skill fill two cells, and the crystals fill none, which leaves the third
    // cell hidden.
    EXPECT_TRUE(Part(u"MC_Panel3/MC_Bag/MC_Cell1"_s).Visible()) << "each lies alone";
    EXPECT_FALSE(Part(u"MC_Panel3/MC_Bag/MC_Cell2"_s).Visible()) << "fragments are no skills";
    Run();
    TheServer.Answer(*Plate, PACKETID_S2C_Awaken_Get_OnOff_Skill_Info, TAwakenSkillsPacket{{{7, SKILL, 0}}});
    // First the worn skill is taken off by its own cell (0), then put on again from the bag (1).
    // The hero's skill is checked after each answer.
    for (const auto& [cell, on] : {std::pair(u"MC_Common/MC_Cell0"_s, 0u), {u"MC_Bag/MC_Cell0"_s, 1u}}) {
        Click(u"MC_Panel3/"_s + cell);
        const auto request = TheServer.Take<TAwakenSkillRequest>(AwakenUseSkill.Asks);
        EXPECT_EQ(request.Skill, SKILL);
        EXPECT_EQ(request.On, on);
        TheServer.Answer(*Plate, AwakenUseSkill.Answers, quint32(0));
        EXPECT_EQ(Hero->AwakenCommonSkillId, on ? SKILL : 0);
    }
}
} // namespace
