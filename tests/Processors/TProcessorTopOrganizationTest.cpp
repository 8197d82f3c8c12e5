#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorTopOrganization.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TopOrganization/TTopOrganizationData.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TournamentReports.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Rows.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 GUILD = 7;
// Numbered like the weekdays of the timetable rows, where 3 is Wednesday and 0 is Sunday.
enum TDay { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday };

struct TProcessorTopOrganizationTest : Lobby {
    TProcessorTopOrganizationTest() {
        // Times are [weekday, hour, minute]; GVG_3nd_Time_node is a list of two such times.
        const std::pair<quint32, const char*> schedule[] = {{GVG_Fst_Enter_Time, "[3,18,0]"},
                                                            {GVG_Fst_Report_Start_Time, "[3,18,30]"},
                                                            {GVG_Fst_Ending_Report_Send_Time, "[3,19,30]"},
                                                            {GVG_2nd_Enter_Time, "[5,18,0]"},
                                                            {GVG_2nd_Report_Start_Time, "[5,18,30]"},
                                                            {GVG_2nd_Report_End_Time, "[5,19,0]"},
                                                            {GVG_3nd_Time_node, "[[5,19,30],[5,19,40]]"},
                                                            {GVG_Fst_Ending_Report_Clear_Time, "[0,23,50]"}};
        for (const auto& [key, time] : schedule) AddRow<TConfigValue>(key)->Value = Value::FromJson(QByteArray(time));
        SLogicsCore->Organization()->OrgId = GUILD;
        Root->SetVisible(true);
    }
    static void ItIs(TDay day, int hour, int minute = 0, int week = 0) {
        // With both offsets equal, the hour asked for is the hour the window sees, whatever the
        // time zone of the machine.
        STimingCore->SetServerTimezoneOffset(STimingCore->ClientTimezoneOffset());
        // A Monday, at midnight of the device.
        const qint64 monday = Calendar::Of(2026, 1, 5, 0, 0, 0, -STimingCore->ClientTimezoneOffset()).Seconds();
        // (day + 6) % 7 makes Monday 0 and Sunday 6, so Sunday closes the week although it is 0 in
        // TDay. Friday 18:30 is 4 * 86400 + 18 * 3600 + 30 * 60 = 412200 seconds after that
        // Monday, and each further week adds 604800.
        STimingCore->SetServerTime(quint32(monday + ((day + 6) % 7 + 7 * week) * 86400 + hour * 3600 + minute * 60));
    }
    void OpenOn(TDay day, int hour, int minute = 0) {
        ItIs(day, hour, minute);
        // Mounting again makes the window look at the new time, while the data in SLogicsCore
        // lives on from before.
        if (Window) Window->Unmount(), Window->Mount();
        else Window = Open<TProcessorTopOrganization>(u"-TopOrganization"_s);
        TheServer.Forget();
    }
    template <class... Fields> void Tell(quint32 packet, const Fields&... fields) {
        TheServer.Answer(*Window, packet, fields...);
    }
    void Second() { // of the game's clock; the server's stands still
        Clock::Advance(1000);
        Run();
    }
    bool Enabled(const QString& button) { return Part(button).ButtonMode(); }
    bool ShowsFirst() { return Part("MC_Local").Parent()->Visible(); }
    TTopOrganizationData& Data() { return *SLogicsCore->TopOrganizationData(); }
    Ref<TProcessorTopOrganization> Window;
};

QList<TBaseOrganizationMember> Members(quint32 count) {
    QList<TBaseOrganizationMember> members(count);
    for (quint32 i = 0; i < count; ++i) {
        members[i].Identifier0 = 1;
        members[i].Identifier1 = 100 + i;
        // Levels fall from 50 as the index grows, so the list is already in order of level and row
        // 4 is member 104.
        members[i].PlayerLevel = 50 - i;
    }
    return members;
}
TGVG3Top32Orgs Bracket(quint32 rounds) { // the first of each match has won
    TGVG3Top32Orgs orgs;
    for (quint32 i = 0; i < 32; ++i) {
        // A guild goes on winning while its index is divisible by 2 << won. With 3 rounds guild 4
        // wins two: 4 % 2 and 4 % 4 are 0, 4 % 8 is not. Guild 0 passes every such check, so for
        // it rounds alone ends the loop; 32 guilds have at most 5 rounds.
        quint32 won = 0;
        while (won < rounds && i % (2u << won) == 0) ++won;
        // The last field is 2 for a guild that is out and 0 for one still in: Bracket(1) gives 0
        // to the even indexes and 2 to the odd ones.
        orgs += {i, 200 + i, u"G%1"_s.arg(i), u"S"_s, won, won < rounds ? 2u : 0u};
    }
    return orgs;
}

TEST_F(TProcessorTopOrganizationTest, FollowsTheWeek) {
    struct TCase {
        TDay Day;
        int Hour, Minute;
        bool Join, Reports, GVG2Reports, Final;
    };
    // The cases sit on the edges of the timetable: at 17:59 on Wednesday signing up is open, a
    // minute later it is shut and the reports begin. Sunday at 23:49 is the last minute before the
    // clearing time.
    for (const TCase& each : {TCase{Monday, 0, 0, true, false, false, false},
                              {Wednesday, 17, 59, true, false, false, false},
                              {Wednesday, 18, 0, false, true, false, false},
                              {Thursday, 12, 0, false, true, false, false},
                              {Friday, 18, 0, false, true, true, false},
                              {Friday, 19, 0, false, true, true, true},
                              {Sunday, 23, 49, false, true, true, true}}) {
        OpenOn(each.Day, each.Hour, each.Minute);
        // The same window serves all the cases. Sunday follows a case in which this button was on,
        // so mounting has to put it out again.
        EXPECT_FALSE(Enabled("MC_GVG3/BTN_Report")); // the final's place follows a second later
        Second();
        const std::string when = std::to_string(each.Day) + ", " + std::to_string(each.Hour);
        EXPECT_EQ(Enabled("MC_Local/BTN_Join"), each.Join) << when;
        EXPECT_EQ(Enabled("MC_Local/BTN_Report"), each.Reports) << when;
        EXPECT_EQ(Enabled("MC_GVG2/BTN_Report"), each.GVG2Reports) << when;
        EXPECT_EQ(Enabled("MC_GVG3/BTN_Report"), each.Final) << when;
    }
}

TEST_F(TProcessorTopOrganizationTest, EachWeekBeginsAnew) {
    OpenOn(Wednesday, 18, 30);
    Tell(PACKETID_SC_TopOrganization_IsNotifyReport_Ret, 1u);
    EXPECT_TRUE(Data().IsBattling);
    Window->Unmount(); // it need not be open on Monday at midnight
    // Eight days after the first Monday. The new week began while the window was unmounted, so
    // mounting has to notice it.
    ItIs(Tuesday, 10, 0, 1);
    Window->Mount();
    EXPECT_FALSE(Data().IsBattling);
    EXPECT_TRUE(Enabled("MC_Local/BTN_Join"));

    TheServer.Forget();
    // Now the window stays mounted over the start of the week, so the check made each second has
    // to find it and ask about the guild again.
    ItIs(Monday, 0, 0, 2);
    Data().IsBattling = true;
    Second();
    EXPECT_FALSE(Data().IsBattling);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GetGuildApply_Req), GUILD); // is it in this week's?
}

TEST_F(TProcessorTopOrganizationTest, SignsUpForBothRounds) {
    OpenOn(Monday, 12);
    Window->SetOrgMemberListData(Members(6));
    Click("MC_Local/BTN_Join");
    // Confirmed first with nobody chosen and then with one member, which gives the two different
    // refusals.
    Click("BTN_Confirm");
    Click("MC_Row_0/MC_Back");
    Click("BTN_Confirm");
    EXPECT_EQ(Told, QStringList({u"~Escolha os companheiros de batalha!"_s,
                                 u"~São precisos pelo menos 5 companheiros de batalha!!!"_s}));
    Told.clear();
    // Row 0 is still chosen from above, so rows 1 to 4 bring the choice to exactly the 5 that are
    // needed.
    for (int i = 1; i < 5; ++i) Click(u"MC_Row_%1/MC_Back"_s.arg(i));
    Click("MC_GVG3/BTN_LastWeek"); // he looks at something else before he confirms
    TheServer.Take(PACKETID_CS_TopOrganization_GVG3_GetLastWeekCan_Req);
    Click("BTN_Confirm");
    Agree();
    const auto chosen = TheServer.Take<TFriendKeys>(PACKETID_CS_TopOrganization_Apply_Req).Keys;
    ASSERT_EQ(chosen.size(), 5);
    EXPECT_EQ(chosen[4].Identifier1, 104u);
    EXPECT_FALSE(Enabled("MC_Local/BTN_Join")); // while it is on its way
    Tell(PACKETID_SC_TopOrganization_Apply_Ret, 0u);
    EXPECT_EQ(TakeTold(), u"~Inscrição feita! "_s);
    // Once the guild is signed up the same button asks for the members who were entered, and
    // BTN_Apply then sends the battle data.
    Click("MC_Local/BTN_Join");
    TheServer.Take(PACKETID_CS_TopOrganization_GetApplyMember_Req);
    Click("MC_Local/BTN_Apply");
    Agree();
    TheServer.Take(PACKETID_CS_TopOrganization_SubmitBtlData_Req);
    Tell(PACKETID_SC_TopOrganization_SubmitBtlData_Ret, 0u);
    EXPECT_FALSE(Enabled("MC_Local/BTN_Apply"));

    OpenOn(Thursday, 12);
    // The guild stands in the list with status 1, which a refused application must leave as it is.
    Tell(PACKETID_SC_TopOrganization_GVG2_GetApplyGuildInfo_Ret, 0u, QList<TJoinGVG2MatchOrg>{{GUILD, {}, {}, 1}});
    Click("MC_GVG2/BTN_Join");
    Click("BTN_All");
    Click("BTN_Confirm");
    Agree();
    TheServer.Take<TFriendKeys>(PACKETID_CS_TopOrganization_GVG2_Apply_Req);
    AddRow<TErrorCode>(6, R"({"Type":1,"Desc":"later"})");
    Tell(PACKETID_SC_TopOrganization_GVG2_Apply_Ret, 6u);
    EXPECT_TRUE(Enabled("MC_GVG2/BTN_Join")); // he can try again
    EXPECT_EQ(Data().JoinGVG2MatchOrgs[0].GVG2Status, 1u);
    TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GetGuildApply_Req); // unless another member has signed it up
}

TEST_F(TProcessorTopOrganizationTest, TellsOfTheLocalBattles) {
    OpenOn(Wednesday, 18, 29);
    const TTopOrganizationReport report{u"<b>Ana"_s, u"A"_s, u"Ren"_s, u"B"_s, 3, 40};
    Tell(PACKETID_SC_TopOrganization_Report_Notify_Ret, report); // too early
    EXPECT_TRUE(Data().TopOrganizationReports.isEmpty());
    // Wednesday 18:30 is the start of the reports in the timetable: the same report is dropped a
    // minute earlier and kept from here on.
    ItIs(Wednesday, 18, 30);
    Tell(PACKETID_SC_TopOrganization_Report_Notify_Ret, report);

    Click("MC_Local/BTN_Report");
    TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GetBtlRet_Req);
    Tell(PACKETID_SC_TopOrganization_GetBtlRet_Ret, 0u);
    EXPECT_FALSE(ShowsFirst());
    ASSERT_EQ(Data().TopOrganizationReports.size(), 1);
    // Ana's name holds a tag, which must come out of the parsing as plain letters and not as
    // markup.
    EXPECT_TRUE(Markup::Parse(TournamentReports::Told(report).Text)
                    .Text.startsWith(u"<b>Ana(A) derrotou Ren(B), fez 3 vitórias seguidas com 40%"_s));
    TheServer.Forget();

    // This old entry has to vanish. The answer below replaces the list, so the size is 2 and not
    // 3, and it is put in order, since A with 1 was sent after B with 2.
    Data().OrganizationTop3Rankings.Add({3, u"Last week's"_s});
    // The 0 ends the reporting, and that sets off the three requests for the standings.
    Tell(PACKETID_SC_TopOrganization_IsNotifyReport_Ret, 0u);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GetGuildNo_Req), GUILD);
    TheServer.Take(PACKETID_CS_TopOrganization_GetGuildNo3_Req);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GetGuildTop_Req), 1000u); // it has them before
    Tell(PACKETID_SC_TopOrganization_GetGuildNo3_Ret, 0u, TOrganizationTop3{{{2, u"B"_s}, {1, u"A"_s}}});
    ASSERT_EQ(Data().OrganizationTop3Rankings.size(), 2);
    EXPECT_EQ(Data().OrganizationTop3Rankings[0].OrganizaitonName, u"A"_s);

    // An answer that brings guild reports must empty the personal list too, or the old entry would
    // stay on show.
    Data().PersonalReports = {report};
    Click("BTN_Tab_1");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GetBtlReport_Req), 0u);
    Tell(PACKETID_SC_TopOrganization_GetBtlReport_Ret, 0u, TOrganizationReports{{report}});
    EXPECT_EQ(Data().OrganizationReports.size(), 1);
    EXPECT_TRUE(Data().PersonalReports.isEmpty());
    Click("BTN_Return");
    EXPECT_TRUE(ShowsFirst());
}

TEST_F(TProcessorTopOrganizationTest, ReportsBetweenServersAreLiveOrHistory) {
    // Friday 18:30 is when the reports of the second round start, so opening them asks for no
    // history yet.
    OpenOn(Friday, 18, 30);
    Click("MC_GVG2/BTN_Report");
    TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GVG2_OpenReportWindows_Req);
    Tell(PACKETID_SC_TopOrganization_GVG2_OpenReportWindows_Ret);
    EXPECT_TRUE(TheServer.Silent()); // as long as it may be fought
    // The same report is told twice. While the battle is live it reads as being fought; after the
    // 0 below it reads as a result in the losers' bracket.
    TGVG2BattleReport last{.Circle = 3, .OrgStatus = 1};
    Tell(PACKETID_SC_TopOrganization_GVG2_NotifyReport_Ret, TGVG2BattleReports{last});
    EXPECT_EQ(Text("MC_GVG2Report/TF_Message"), u"Em batalha"_s);
    Tell(PACKETID_SC_TopOrganization_GVG2_IsNotifyReport_Ret, 0u);
    TheServer.Take(PACKETID_CS_TopOrganization_GVG2_HistoryReport_Req);
    TheServer.Take(PACKETID_CS_TopOrganization_GVG2_GetApplyGuildInfo_Req);
    Tell(PACKETID_SC_TopOrganization_GVG2_NotifyReport_Ret, TGVG2BattleReports{last});
    EXPECT_TRUE(Text("MC_GVG2Report/TF_Message").contains(u"Chave dos Perdedores"_s));
}

TEST_F(TProcessorTopOrganizationTest, BetsOnTheFinal) {
    // Enough to cover the stake of 200 placed below.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    OpenOn(Friday, 19, 35);
    // The button of the final is off right after mounting and comes on with the check made each
    // second.
    Second();
    Click("MC_GVG3/BTN_Report");
    TheServer.Forget();
    Tell(PACKETID_SC_TopOrganization_GVG3_OpenReportWindows_Ret);
    TheServer.Forget();
    // Counted in seconds from the start of Sunday, so Friday is day 5 and the time 19:40:59. Seen
    // from 19:35 the countdown reads 00:05:00 and not 00:05:59, because the odd seconds are
    // dropped.
    constexpr quint32 nextBattle = 5 * 86400 + 19 * 3600 + 40 * 60 + 59; // whole minutes count
    Tell(PACKETID_SC_TopOrganization_GVG3_GetTop_Ret, TGVG3Top{1, 1, Bracket(1), nextBattle});
    Run();
    EXPECT_EQ(Text("MC_GVGFinalMatchList/TF_Time"), u"00:05:00"_s);
    // Places are numbered on through the rounds: 0 to 31 for the 32 guilds, 32 to 47 for the
    // winners of the first round, and from 48 for those of the second. G2 has won once, so it
    // stands at 32 + 2 / 2 = 33. Place 48 waits for the winner of G0 and G2 and offers the bet
    // until then.
    EXPECT_EQ(Text("MC_GVGFinalMatchList/MC_Place_33/MC_Back/TF_Name"), u"G2"_s);
    EXPECT_EQ(Text("MC_GVGFinalMatchList/MC_Place_48/MC_Back/TF_Name"), u"Apostar"_s);
    TheServer.Forget();

    Click("MC_GVGFinalMatchList/MC_Place_48/MC_Back");
    const auto match = TheServer.Take<TGVG3Match>(PACKETID_CS_TopOrganization_GVG3_GetBetShow_Req);
    EXPECT_EQ(match.AttackOrgID, 200u);
    EXPECT_EQ(match.DefendOrgID, 202u);
    Tell(PACKETID_SC_TopOrganization_GVG3_GetBetShow_Ret, TGVG3BetOrgs{{200, u"G0"_s, {}, 3}, {202, u"G2"_s, {}, 4}});
    TheServer.Forget();
    // The side goes out as it is numbered here, 1, but the stake is counted from 1, so button 2 is
    // sent as 3.
    Click("MC_Side_1/BTN_Stake_2");
    Agree();
    const auto bet = TheServer.Take<TGVG3BetAsk>(PACKETID_CS_TopOrganization_GVG3_Bet_Req);
    EXPECT_EQ(bet.BetOrg, 1u);
    EXPECT_EQ(bet.BetType, 3u);
    TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GVG3_GetBetState_Req);
    // The bet names the match of 200 and 202 and the backed guild 202, which ties it to side 1 and
    // to place 48.
    Tell(PACKETID_SC_TopOrganization_GVG3_Bet_Ret, 0u, TGVG3Bets{1, {{2, 200, 202, 202, 3}}});
    EXPECT_EQ(Text("MC_Side_1/TF_HasBet"), u"Aposta feita \n200 de Ouro"_s);
    EXPECT_EQ(Text("MC_GVGFinalMatchList/MC_Place_48/MC_Back/TF_Name"), u"Aposta feita"_s);
    EXPECT_EQ(Text("MC_GVGFinalMatchList/MC_Place_49/MC_Back/TF_Name"), u""_s); // one in each round

    // This closes the bet alone; the list of matches stays open, so the first page is still
    // hidden.
    Click("MC_GVGBet/BTN_Close");
    EXPECT_FALSE(ShowsFirst());
    TGVG3Top32Org winner = Bracket(1)[2];
    // G2 wins its second round and moves from place 33 on to 48, which also ends the bet on that
    // match.
    winner.Round = 2;
    Tell(PACKETID_SC_TopOrganization_GVG3_GetTopNotify_Ret, TGVG3TopNotify{1, 2, winner, nextBattle, 0});
    EXPECT_EQ(Data().CurrentBetCircle, 0u);
    EXPECT_EQ(Text("MC_GVGFinalMatchList/MC_Place_48/MC_Back/TF_Name"), u"G2"_s);
    TheServer.Forget();

    // With the winner known, the place leads to the report of the fight and no longer to a bet.
    Click("MC_GVGFinalMatchList/MC_Place_48/MC_Back"); // he looks at it
    TheServer.Take<TGVG3Match>(PACKETID_CS_TopOrganization_GVG3_GetReport_Req);
    Tell(PACKETID_SC_TopOrganization_GVG3_GetReport_Ret, 1u);
    EXPECT_EQ(TakeTold(), u"~Esta luta não existe"_s);
    // Closing has to reach the server as well, through the request for the report window with 0.
    Click("MC_GVGFinalMatchList/BTN_Close");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TopOrganization_GVG3_OpenReportWindows_Req), 0u);
    EXPECT_TRUE(ShowsFirst());
}

// Three ways to be turned away: no final last week, none begun yet, and a player without a guild.
TEST_F(TProcessorTopOrganizationTest, WhatThereIsNoFinalOf) {
    OpenOn(Friday, 19, 35);
    Click("MC_GVG3/BTN_LastWeek");
    TheServer.Take(PACKETID_CS_TopOrganization_GVG3_GetLastWeekCan_Req);
    Tell(PACKETID_SC_TopOrganization_GVG3_GetLastWeekCan_Ret, 1u);
    EXPECT_EQ(TakeTold(), u"~Não houve partida na semana passada!"_s);
    Second();
    Click("MC_GVG3/BTN_Report");
    Tell(PACKETID_SC_TopOrganization_GVG3_OpenReportWindows_Ret);
    Tell(PACKETID_SC_TopOrganization_GVG3_GetTop_Ret, 1u, -1);
    EXPECT_EQ(TakeTold(), u"~A partida não começou"_s);

    // Takes away the guild that the fixture gave; the shortcut has to refuse and say why.
    SLogicsCore->Organization()->OrgId = 0;
    EXPECT_FALSE(Window->ShortcutOpens(nullptr));
    EXPECT_EQ(TakeTold(), u"~Entre numa guilda primeiro"_s);
}
} // namespace
