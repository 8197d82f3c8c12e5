/*
 * Checks the windows about marriage: the proposal and party window, the homeland with its rose
 * plots, and the ranking. The server's answers go to a window, which passes the couple's state on
 * to the shared SHomelandModel; other windows read it there or are told of a change. The player
 * has number 1 throughout, so the order of the two numbers in Info decides whether he has proposed
 * or been asked. Most tests clear the earlier requests with Forget and then look at what a click
 * or an answer sets off.
 */
#include "Processors/Game/Lobby/Social/Married/TProcessorMarried.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Social/Homeland/THomelandModel.h"
#include "Processors/Game/Lobby/Social/Homeland/TProcessorHomeland.h"
#include "Processors/Game/Lobby/Social/Married/TMarriedModel.h"
#include "Processors/Game/Lobby/Social/MarryRank/TProcessorMarryRank.h"
#include "Resources/Strings/STRING_HOMELAND.h"
#include "Tables.h"

#include <gmock/gmock.h>

using namespace CONST_NETWORK;
using testing::ElementsAre;

namespace {
// The ring given in most of the records below; a ring of 0 stands for none in them.
constexpr qint32 RING = 14211709;

TFriendKey Key(quint32 number) {
    TFriendKey key;
    key.Identifier1 = number;
    return key;
}
// from is the one who proposes and to the one who is asked. Status 0 with a ring is an open
// proposal and 1 a marriage. Two plots without a guest come with it.
TMarriedInfo Info(qint32 status, qint32 ring, quint32 from, quint32 to) {
    TMarriedInfo info;
    info.Status = status;
    info.RingId = ring;
    info.User1 = Key(from);
    info.User2 = Key(to);
    info.Host = u"Ana"_s;
    info.Hostess = u"Rui"_s;
    info.Lands = {{0, 0, {}}, {1, 0, {}}};
    return info;
}

// Loads the tables before a window opens and makes the player number 1, on which the meaning of
// Info(…, 1, 2) and Info(…, 2, 1) depends.
struct TProcessorMarriedTest : Lobby {
    TProcessorMarriedTest() {
        AddTable<TMarryClass>(u"MarryClass"_s);
        AddTable<TRingValue>(u"RingValue"_s);
        AddTable<TMarryRankgift>(u"MarryRankgift"_s);
        AddTable<TWeddingTime>(u"WeddingTime"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TErrorCode>(u"ErrorCode"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        SLogicsCore->Character()->Coerce(0, 1);
    }
    bool Shows(const QString& part) { return Part(part).Visible(); }
};

// One answer decides which panel shows: waiting for the one who proposed, a choice for the one who
// was asked, divorce for a couple.
TEST_F(TProcessorMarriedTest, ThePanelFollowsWhatTheServerSays) {
    const auto window = Open<TProcessorMarried>(u"-Married"_s);
    TheServer.Take(PACKETID_CS_Married_InfoReq);
    const auto panel = [&](const TMarriedInfo& info) {
        TheServer.Answer(*window, PACKETID_SC_Married_InfoRet, info);
        // The waiting part lies within MC_Apply, so it is asked for first; the other way round the
        // search would stop at its parent.
        for (const auto& name : {u"MC_Apply/MC_Wait"_s, u"MC_Treatment"_s, u"MC_Divorce"_s, u"MC_Apply"_s})
            if (Shows(name)) return name;
        return QString();
    };
    EXPECT_EQ(panel(Info(0, RING, 1, 2)), u"MC_Apply/MC_Wait");
    EXPECT_EQ(panel(Info(0, RING, 2, 1)), u"MC_Treatment");
    EXPECT_EQ(Text("MC_Treatment/TF_Name"), u"Ana");
    EXPECT_EQ(panel(Info(1, RING, 2, 1)), u"MC_Divorce");
    EXPECT_EQ(panel(Info(7, 0, 1, 2)), u"MC_Divorce"); // unknown: as it was

    window->SetVisible(false);
    // The hidden window keeps its panel, although this answer says that he is alone.
    EXPECT_EQ(panel(Info(0, 0, 0, 0)), u"MC_Divorce");
    EXPECT_EQ(SHomelandModel->SelfHome->Status, 0); // the home hears of it all the same
}

// Agreeing takes two steps: the consent goes out, and after the server's 0 the window asks for the
// couple's state anew and closes.
TEST_F(TProcessorMarriedTest, AnswersAProposal) {
    const auto window = Open<TProcessorMarried>(u"-Married"_s);
    TheServer.Answer(*window, PACKETID_SC_Married_InfoRet, Info(0, RING, 2, 1));
    TheServer.Forget();
    Click("MC_Treatment/BTN_Agree");
    EXPECT_TRUE(TheServer.Take<bool>(PACKETID_CS_Married_AgreeReq));
    TheServer.Answer(*window, PACKETID_SC_Married_AgreeRet, 0);
    TheServer.Take(PACKETID_CS_Married_InfoReq);
    EXPECT_EQ(Closed, 1);
}

TEST_F(TProcessorMarriedTest, TheHourOfThePartyIsTold) {
    const auto window = Open<TProcessorMarried>(u"-Married"_s);
    TheServer.Answer(*window, PACKETID_SC_Married_InfoRet, Info(1, RING, 1, 2));
    TheServer.Forget();
    // Set before the choice is opened, so that the evening's hours still lie ahead and can be
    // booked.
    STimingCore->SetServerTime(1'699'963'200); // before the evening
    Click("MC_Divorce/BTN_Time");
    Click("MC_Check/MC_Time_1/BTN_Choose");
    // Rows count from 0 and the server's hours from 1, so MC_Time_1 is sent as 2.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Married_SettimeReq), 2);
    TheServer.Answer(*window, PACKETID_SC_Married_SettimeRet, 0);
    EXPECT_EQ(TakeTold(), u"~Festa marcada: hoje, das 20:00 às 20:30!"_s);

    window->Mount(); // again
    TMarriedInfo booked = Info(1, RING, 1, 2);
    // A positive number is an hour booked by somebody, a negative one his own: 1 marks the first
    // row as reserved, -2 the second as his party.
    booked.SelectedTime = {1, -2};
    TheServer.Answer(*window, PACKETID_SC_Married_InfoRet, booked);
    Click("MC_Divorce/BTN_Time");
    EXPECT_EQ(Text("MC_Check/MC_Time_0/TF_State"), u"Reservado"_s);
    EXPECT_EQ(Text("MC_Check/MC_Time_1/TF_State"), u"A sua festa"_s);
}

// Until a time is set the model uses the timing core's. From then on it adds what the clock has
// run since, in seconds: 5000 + 3000 / 1000 = 5003.
TEST_F(TProcessorMarriedTest, TimeGoesOnFromWhatTheWorldTreeSays) {
    EXPECT_EQ(SMarriedModel->CurrentServerTime(), qint32(STimingCore->GetServerTick()));
    SMarriedModel->SetServerTime(5000);
    Clock::Advance(3000);
    EXPECT_EQ(SMarriedModel->CurrentServerTime(), 5003);
}

// Pins the edges of the level tables. Charm 99 is still level 1 and 100 is level 2; more than the
// table holds gives the last level, while a negative charm gives no row, which a caller has to
// check.
TEST_F(TProcessorMarriedTest, LevelsOfACoupleAndItsRing) {
    const auto stars = [](qint32 charm) { return THomelandModel::getMarryVOByExp(charm)->Stars; };
    EXPECT_FALSE(THomelandModel::getMarryVOByExp(-1));
    EXPECT_THAT((QList<qint32>{stars(0), stars(99), stars(100), stars(99999)}), ElementsAre(1, 1, 2, 4));
    EXPECT_EQ(THomelandModel::getMarryVOByLevel(77)->Stars, 4);
    const auto last = THomelandModel::getMarryVOByLevel(4);
    // The last level is its own successor, so there is a row to read even at the top.
    EXPECT_EQ(THomelandModel::getNextMarry(*last).Get(), last.Get());

    const auto level = THomelandModel::getRingVOByExp(0, 10); // ring 0 is the usual one
    EXPECT_EQ(level->BuildLevel, 1);
    EXPECT_EQ(THomelandModel::getRingTotalExp(*level), 10);
    // Looking up a ring by experience finds nothing beyond the table, whereas RingLevel falls back
    // on the last level, 4.
    EXPECT_FALSE(THomelandModel::getRingVOByExp(RING, 99999));
    EXPECT_EQ(THomelandModel::RingLevel(RING, 99999)->BuildLevel, 4);
}

// Adds three friends. Number 2 is also the partner in Info(1, RING, 1, 2), which matters for whose
// homes are asked for.
struct TProcessorHomelandTest : TProcessorMarriedTest {
    TProcessorHomelandTest() {
        for (const quint32 number : {2, 5, 6}) {
            const auto digest = Create<TFriendDigest>();
            digest->Coerce(0, number);
            SLogicsCore->Friends()->Add(digest.Get());
        }
    }
    static TFriendHome Home(const QString& host, const QString& hostess) {
        TFriendHome home;
        home.Host = host;
        home.Hostess = hostess;
        // Of the two plots just number 3 is left for the player, because 4 already names a guest.
        // Hence the count of 1 ripe plot and the single plot in the request.
        home.Lands = {{3, 0, {}}, {4, 0, Key(9)}}; // another guest has been there
        return home;
    }
};

TEST_F(TProcessorHomelandTest, FriendsAreAskedForOnceTheOwnHomeIsKnown) {
    const auto window = Open<TProcessorHomeland>(u"-Homeland"_s);
    window->Mount();
    SMarriedModel->SetServerTime(10000);
    TheServer.Forget();
    SHomelandModel->SetSelfHome(Info(1, RING, 1, 2));
    // Friend 2 is missing because she is his own partner. This can't be known before his own home
    // has come, so the request waits for it.
    EXPECT_THAT(TheServer.Take<TFriendKeys>(PACKETID_CS_Married_FriendReq).Keys, ElementsAre(Key(5), Key(6)));
    EXPECT_TRUE(TheServer.Silent());

    TFriendHomes homes;
    homes.Friends = {Key(5), Key(6)};
    // The first two homes name the same couple, once for each friend, and become one entry. The
    // third names no partner and has no key of its own in Friends.
    homes.Homes = {Home(u"Eva"_s, u"Leo"_s), Home(u"Eva"_s, u"Leo"_s), Home(u"Ivo"_s, {})};
    TheServer.Answer(*window, PACKETID_SC_Married_FriendRet, homes);
    ASSERT_EQ(SHomelandModel->FriendInfos.size(), 1); // they are married to each other
    EXPECT_EQ(Text("MC_FriendInfo/MC_Friend_0/TF_Ripe"), STRING_HOMELAND::FORMAT_Ripe.Arg(1));

    Click("MC_FriendInfo/MC_Friend_0/BTN_Visit");
    EXPECT_EQ(SHomelandModel->Status(), THomelandModel::STATUS_Friend);
    Click("BTN_Pick");
    const auto roses = TheServer.Take<TPickRoses>(PACKETID_CS_Married_PickRoseReq);
    // The merged entry goes by the first friend's key, 5.
    EXPECT_EQ(roses.Home, Key(5));
    EXPECT_THAT(roses.Plots, ElementsAre(3));
    TheServer.Answer(*window, PACKETID_SC_Married_PickRoseRet, 0, TPickedRoses{Key(5), 1, 4});
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_HOMELAND::FORMAT_Picked.Arg(1, 4));
    TheServer.Take(PACKETID_CS_Married_InfoReq); // his own charm has grown
    TheServer.Take<TFriendKeys>(PACKETID_CS_Married_FriendReq);

    // Mounting the window again leads from the friend's home back to his own.
    window->Mount();
    EXPECT_EQ(SHomelandModel->Status(), THomelandModel::STATUS_Own);
    EXPECT_EQ(Text("MC_HomelandInfo/TF_Couple"), STRING_HOMELAND::FORMAT_Couple.Arg(u"Ana"_s, u"Rui"_s));
    SHomelandModel->SetSelfHome(Info(0, RING, 2, 1)); // who has been asked isn't married yet
    EXPECT_EQ(Text("MC_HomelandInfo/TF_Couple"), STRING_HOMELAND::STRING_Alone);
}

// The partner can buy in the meantime, so the price he agreed to may be out of date. No request
// may go out at a price he hasn't seen; he is asked again with the new one. With 0, 1 and 2 plots
// bought the next costs 50, 100 and 200.
TEST_F(TProcessorHomelandTest, WhoeverBuysAPlotSecondIsToldWhatItCostsByNow) {
    const auto window = Open<TProcessorHomeland>(u"-Homeland"_s);
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    TMarriedInfo home = Info(1, RING, 1, 2);
    SHomelandModel->SetSelfHome(home);
    Click("MC_HomelandInfo/BTN_Extend");
    home.BuyLand = 1; // the other one has bought it
    SHomelandModel->SetSelfHome(home);
    TheServer.Forget();
    // Agree returns the text of the question it answers. This is still the old one for 50, so
    // consenting sends nothing and brings up the question for 100.
    EXPECT_EQ(Agree(), STRING_HOMELAND::FORMAT_Extend.Arg(50));
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_EQ(Agree(), STRING_HOMELAND::FORMAT_Extend.Arg(100));
    TheServer.Take(PACKETID_CS_Married_BuyLandReq);
    home.BuyLand = 2; // in the same moment
    SHomelandModel->SetSelfHome(home);
    // Here the price was right when he agreed, but the partner's purchase came first and the
    // server refuses. The window stays open and asks with the price that holds now.
    TheServer.Answer(*window, PACKETID_SC_Married_BuyLandRet, 104);
    EXPECT_EQ(Closed, 0);
    EXPECT_EQ(Agree(), STRING_HOMELAND::FORMAT_Extend.Arg(200));
    TheServer.Take(PACKETID_CS_Married_BuyLandReq);
}

struct TProcessorMarryRankTest : TProcessorMarriedTest {
    // Ranks run from 1 and the names carry them, A1, A2 and so on, so a text shows which couple
    // stands in a row. An own rank of 0 means that he isn't listed.
    static TMarryRanks Ranks(qint32 count, qint32 own) {
        TMarryRanks ranks;
        for (qint32 i = 1; i <= count; ++i) ranks.MarryRanks += {i, u"A%1"_s.arg(i), u"B"_s, 100, 10, 0, 1, 1, RING};
        ranks.MyRank = own;
        return ranks;
    }
};

// A page holds six couples, so 13 make three pages, and the last has A13 alone. The third click to
// the right finds no further page and changes nothing.
TEST_F(TProcessorMarryRankTest, PagesAndReward) {
    const auto window = Open<TProcessorMarryRank>(u"-MarryRank"_s);
    TheServer.Answer(*window, PACKETID_SC_Married_RankRet, Ranks(13, 2));
    EXPECT_EQ(Text("TF_Page"), u"1/3");
    EXPECT_TRUE(Shows(u"MC_ExhibitList_9"_s));
    EXPECT_EQ(Text("MC_RankList_0/Text_Host_Ring"), u"1");
    EXPECT_EQ(Text("MC_MyRank/Text_Host"), u"A2");
    Click("MC_PageRight");
    Click("MC_PageRight");
    Click("MC_PageRight");
    EXPECT_EQ(Text("TF_Page"), u"3/3");
    EXPECT_EQ(Text("MC_RankList_0/Text_Host"), u"A13");
    EXPECT_FALSE(Shows(u"MC_RankList_1"_s));

    TheServer.Forget();
    Click("BTN_Receive"); // nobody knows yet whether he has taken it
    EXPECT_TRUE(TheServer.Silent());
    // The reward button depends on the shared home. Before it is known nothing may be sent; after
    // a successful answer Receive is 1 and the button stays silent.
    SHomelandModel->SetSelfHome(Info(1, RING, 1, 2));
    Click("BTN_Receive");
    TheServer.Take(PACKETID_CS_Married_ReceiveReq);
    TheServer.Answer(*window, PACKETID_SC_Married_ReceiveRet, 0);
    EXPECT_EQ(SHomelandModel->SelfHome->Receive, 1);
    Click("BTN_Receive");
    EXPECT_TRUE(TheServer.Silent());
}

// The first answer settles the number of pages. The nine couples that come afterwards don't change
// it, so the list stays empty, and the own rank of 0 hides his row.
TEST_F(TProcessorMarryRankTest, AnEmptyFirstAnswerHasNoPages) {
    const auto window = Open<TProcessorMarryRank>(u"-MarryRank"_s);
    TheServer.Answer(*window, PACKETID_SC_Married_RankRet, Ranks(0, 0));
    TheServer.Answer(*window, PACKETID_SC_Married_RankRet, Ranks(9, 0));
    EXPECT_EQ(Text("TF_Page"), u"0/0");
    EXPECT_FALSE(Shows(u"MC_RankList_0"_s));
    EXPECT_FALSE(Shows(u"MC_MyRank"_s));
}
} // namespace
