/*
 * Feeds made-up server answers to the palace window and its explanation window, then checks the
 * packets they send, the texts they show and the hooks they call. The fixture loads tables and
 * modules before it opens the window, and forgets the requests that opening made, so a test starts
 * with nothing waiting. Answers go in through TheServer; their effects come back in Calls and
 * Battle, or are read off the clip by path.
 */
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorPalace.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorExplanation.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace CONST_PALACE;

namespace {
struct TProcessorPalaceTest : Lobby {
    TProcessorPalaceTest() {
        AddTable<TBaseHero>(u"BaseHero"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TTitleConfig>(u"TitleConfig"_s);
        // These hooks take the place of the rest of the game: what the window asks of it lands in
        // Battle and, in the order of the calls, in Calls.
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        Parameters->OnOpen = [this](const QString& name, const QByteArray&) { Calls += name; };
        Parameters->OnReturnMainScene = [this](auto*) { Calls += u"main"_s; };
        LoadModules(u"-Ladders"_s);
        Plate = Open<TProcessorPalace>(u"-Palace"_s);
        TheServer.Forget();
    }
    void Enter(quint32 status) { TheServer.Answer(*Plate, PACKETID_SC_DragonHall_EnterRet, 0, status); }
    // Empties the list as it reads it, so each check sees just what was called since the one
    // before.
    QString TakeCalls() { return std::exchange(Calls, {}).join(u' '); }
    Ref<TProcessorPalace> Plate;
    QStringList Calls;
    quint32 Battle = 0;
};

TEST_F(TProcessorPalaceTest, TheServerSaysWhoEnters) {
    Plate->ShortcutOpens(nullptr);
    TheServer.Take(PACKETID_CS_DragonHall_EnterReq);
    Enter(TYPE_EnterPalace);
    EXPECT_EQ(TakeCalls(), u"TProcessorPalace"_s);
    Plate->Mount();
    for (const quint32 request : {PACKETID_CS_DragonHall_UserRecordReq, PACKETID_CS_DragonHall_AllFightersReq,
                                  PACKETID_CS_DragonHall_ReportListReq})
        TheServer.Take(request);
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_StatusNotify, STATUS_Open);
    EXPECT_EQ(TakeCalls(), QString());
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_StatusNotify, STATUS_Close);
    EXPECT_EQ(TakeCalls(), u"main"_s);

    SLogicsCore->Character()->RoleSencePosition = 0; // in the city nobody is led out
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_StatusNotify, STATUS_Close);
    Enter(TYPE_UnEnterPalace);
    // Had the second closing led him out, this would read "main TProcessorExplanation".
    EXPECT_EQ(TakeCalls(), u"TProcessorExplanation"_s);
    TheServer.Take(PACKETID_CS_DragonHall_SelfRankReq);
    // A status that is neither of the two above opens nothing and sends nothing.
    Enter(9);
    EXPECT_EQ(TakeCalls(), QString());
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorPalaceTest, ChallengesTheRankThatShows) {
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_UserRecordRet, 0u, 9u, 100u, 2u, 1u, 0u);
    // A fighter whose hero is 0 ends right there, three values shorter than the others; reading on
    // would take Rui's rank for one of Bia's values. The closing 9 is the player's own rank.
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_AllFightersRet, qint16(3), 1u, u"Ana"_s, u"S1"_s, 11100002u, 90u,
                     0u, 0u, 7u, u"Bia"_s, u"S2"_s, 0u, 8u, u"Rui"_s, u"S3"_s, 11100002u, 50u, 0u, 0u, 9u);
    EXPECT_EQ(Text("MC_Fighter_1/TF_Name"), u"Rui"_s); // Bia has no hero
    EXPECT_FALSE(Part("MC_Fighter_2").Visible());
    // Rui stands in the second place because Bia is left out. The request must carry his rank, 8,
    // and neither the place nor Bia's 7.
    Click("MC_Fighter_1/BTN_Fight");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_DragonHall_FightReq), 8u);
    // A result other than 0 is a refusal, so no battle starts.
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_FightRet, 5);
    EXPECT_EQ(Battle, 0u);
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_FightRet, 0, 1u);
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_Palace));
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_AddFightTimesRet, 0);
    EXPECT_EQ(Text("TF_Times"), u"3"_s);

    Click("MC_Fighter_0/BTN_Look");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_DragonHall_ObserveReq), 1u);
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_ObserveRet, 5);
    EXPECT_FALSE(Part("MC_HeroInfo").Visible());
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_ObserveRet, 0, 1u, u"Ana"_s, u"S1"_s, 90u, 700u, 0u, qint16(1),
                     11100002u);
    EXPECT_TRUE(Part("MC_HeroInfo").Visible());
    EXPECT_EQ(Text("MC_HeroInfo/TF_Name"), u"Ana"_s);
    TheServer.Answer(*Plate, PACKETID_SC_DragonHall_FightReportUpdate, u"<b>Ana"_s, 5u, u"r"_s, 1u, 1u);
    EXPECT_TRUE(Text("MC_Report/TF_Report_0").contains(u"<b>Ana"_s));
}

TEST_F(TProcessorPalaceTest, WhoHasFallenBehindIsNoOpponent) {
    // The answers tell of ranks 3, 2 and 1 while he himself goes from 4 to 2. At the end just rank
    // 1 is still ahead of him, so the two told of before must not fill a second place.
    for (const quint32 own : {4u, 3u, 2u}) // he climbs, and is told of who is the next one
        TheServer.Answer(*Plate, PACKETID_SC_DragonHall_AllFightersRet, qint16(1), own - 1, u"Ana"_s, u"S1"_s,
                         11100002u, 90u, 0u, 0u, own);
    EXPECT_TRUE(Part("MC_Fighter_0").Visible());
    EXPECT_FALSE(Part("MC_Fighter_1").Visible());
}

TEST_F(TProcessorPalaceTest, RankingsAloneCloseTheWindow) {
    const auto window = Open<TProcessorExplanation>(u"-Palace"_s);
    EXPECT_EQ(Text("MC_Title_0/TF_Title"), u"Regente do Palácio"_s);
    EXPECT_FALSE(Shown<TProcessorLadderRank>());
    // Mounting the same window again with this mode brings up the ranking, which the plain opening
    // left out.
    window->Mount(MountArguments(TProcessorExplanation::MODE_Rankings));
    EXPECT_TRUE(Follow<TProcessorLadderRank>().Visible());
    Click("BTN_Close");
    EXPECT_EQ(Closed, 1);
}
} // namespace
