/*
 * Plays and recruits in the tavern against a fake server and checks when results are told and
 * souls are counted. A batch is answered at once, but its results appear one by one as Pass moves
 * the clock, and the souls shown grow with them. The character may learn of the same souls earlier
 * or later through the Money news, so the window has to bring both sources together. The fixture
 * takes the opening requests and lets the player in with no game running.
 */
#include "Processors/Game/Lobby/Heroes/Tavern/TProcessorTavern.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TavernRequests.h"
#include "Resources/Strings/STRING_TAVERN.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
struct TMorasPacket {
    quint8 Mode = 0;
    QList<TMoraPacket> Moras;
    // The order on the wire: Mode first, then the list with a quint16 count.
    template <class V> void Fields(V& v) { v("Mode", Mode)("Moras", As<Counted<quint16>>(Moras)); }
};

struct TProcessorTavernTest : Lobby {
    TProcessorTavernTest() {
        for (const quint32 guest : {1, 2}) {
            const auto row = AddRow<TTavernWarrior>(guest);
            row->RecruitName = u"Freguês %1"_s.arg(guest);
            row->AwardId = qint32(10 + guest);
            row->RecruitSoul = 30;
            // The first number is the kind of soul, the second how many: guest 1 gives {4, 5},
            // five for TF_Soul_1, and guest 2 {5, 5}, five for TF_Soul_2.
            row->Awardsouls = {3 + guest, 5};
            const auto hero = AddRow<TBaseHero>(10 + guest);
            hero->Name = row->RecruitName;
            hero->Active = 21;
        }
        AddRow<TSkillConfig>(21);
        const auto room = AddRow<TTavernGrade>(8);
        room->IsTavern = room->IsViolent = room->Page = 1;
        room->WineLvs = {0};
        // Every mode points at pay row 3, whose 500 becomes the price on the button.
        room->PayConfigsVect = Value::FromJsonOrNone(u"[3,3,3,3,3]"_s);
        AddRow<TTavernPayConfig>(3)->Value = 500;
        // Set before the window opens, so 40 is what the tests count from.
        Character.SetHeroSoulByIndex(1, 40);
        Tavern = Open<TProcessorTavern>(u"-Tavern"_s);
        TheServer.Take(PACKETID_CS_Enter_Tavern);
        TheServer.Take(PACKETID_CS_TavernReportListReq);
        Enter({});
    }
    void Enter(const TMorasPacket& game) { LetIn(*Tavern, game); }
    // Moves the clock, then the timers, then the window, so a result that falls due is told and
    // drawn within one call.
    void Pass(int milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
        Run();
    }
    TCharacter& Character = *SLogicsCore->Character();
    Ref<TProcessorTavern> Tavern;
};

TEST_F(TProcessorTavernTest, TellsTheResultsOfABatchOneByOne) {
    Click(u"mc_generalBox/Btn_Mode_2"_s);
    EXPECT_EQ(Text(u"mc_generalBox/TF_Price_2"_s), u"500 de prata"_s);
    const auto game = TheServer.Take<TTavernGameRequest>(PACKETID_CS_TavernMoraReq);
    EXPECT_EQ(game.Mode, 2);
    EXPECT_EQ(game.Room, 8);
    // While the first request is unanswered, a second click buys nothing.
    Click(u"mc_generalBox/Btn_Mode_2"_s);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Tavern, PACKETID_SC_TavernMoraRet, quint32(0),
                     TMorasPacket{2, {{1, true, 0}, {2, false, 70}, {1, true, 0}, {2, true, 0}}});
    Pass(400);
    EXPECT_EQ(TakeTold(), QString());
    const QString won = u"~Ganhou 5 almas!"_s;
    for (const QString& told : {won, u"~Perdeu... 70 de prata de volta"_s, won, won}) {
        // The log waits for the whole batch and is still empty before the last result. It then
        // adds up by kind: two wins over guest 1 make 10, one over guest 2 makes 5.
        EXPECT_EQ(Text(u"mc_publicBox/mc_moraLog/TF_Log_0"_s), QString());
        Pass(500);
        EXPECT_EQ(TakeTold(), told);
    }
    // 40 at the start and two wins of 5.
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_1"_s), u"50"_s);
    EXPECT_THAT(Text(u"mc_publicBox/mc_moraLog/TF_Log_0"_s).toStdString(),
                testing::EndsWith("Dez partidas: 5 almas douradas"));
    EXPECT_THAT(Text(u"mc_publicBox/mc_moraLog/TF_Log_1"_s).toStdString(),
                testing::EndsWith("Dez partidas: 10 almas roxas"));
    Click(u"mc_generalBox/Btn_Mode_4"_s);
    EXPECT_EQ(TheServer.Take<TTavernGameRequest>(PACKETID_CS_TavernOneKeyViolentReq).Mode, 4);
}

TEST_F(TProcessorTavernTest, PlaysAgainstOneGuestAtATime) {
    Click(u"mc_generalBox/MC_Guests/MC_Card_0/Btn_Choose"_s);
    EXPECT_TRUE(Part(u"MC_HeroPreview"_s).Parent()->Visible());
    TheServer.Answer(*Tavern, PACKETID_SC_TavernMoraRet, quint32(0), TMorasPacket{0, {{2, false, 0}}});
    Run();
    EXPECT_FALSE(Part(u"MC_HeroPreview"_s).Parent()->Visible()) << "it would cover the game";
    Click(u"mc_moraBox/MC_Guests/MC_Card_0/Btn_Choose"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TavernNormalMoraReq), 2);
    Pass(0);
    TheServer.Answer(*Tavern, PACKETID_SC_TavernNormalMoraRet, quint32(0), TMoraPacket{2, true, 0});
    // A single game is told after a full second: nothing at 900 ms, the result at 1000.
    Pass(900);
    EXPECT_EQ(TakeTold(), QString());
    Pass(100);
    EXPECT_EQ(TakeTold(), u"~Ganhou 5 almas!"_s);
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_2"_s), u"5"_s);

    Tavern->Unmount(); // the game goes on later, without a word to the server
    Tavern->Mount();
    EXPECT_TRUE(Part(u"mc_moraBox"_s).Visible());
    Click(u"mc_moraBox/MC_Guests/MC_Card_0/Btn_Choose"_s);
    EXPECT_TRUE(TheServer.Silent()) << "this guest has played";
    // The sole guest has played, so this leaves at once. With a guest still to play, the same
    // button asks first, and the box stays until Agree.
    Click(u"mc_moraBox/Btn_Back"_s);
    EXPECT_TRUE(Part(u"mc_generalBox"_s).Visible());

    TheServer.Answer(*Tavern, PACKETID_SC_TavernMoraRet, quint32(0), TMorasPacket{0, {{2, false, 0}}});
    Click(u"mc_moraBox/Btn_Back"_s);
    EXPECT_TRUE(Part(u"mc_moraBox"_s).Visible()) << "he has paid for the game";
    Agree();
    EXPECT_TRUE(Part(u"mc_generalBox"_s).Visible());
}

TEST_F(TProcessorTavernTest, GuestsJoinForSouls) {
    quint32 asked = 0;
    SLobbyNews->Hero.Hear([&](quint32 hero) { asked = hero; });
    Click(u"mc_generalBox/MC_Guests/MC_Card_0/Btn_Choose"_s);
    Run();
    Click(u"mc_generalBox/Btn_Mode_2"_s);
    EXPECT_TRUE(TheServer.Silent()) << "the game lies below the guest";
    Click(u"MC_HeroPreview/MC_Recruit/Btn_Recruit"_s);
    // The preview closes with the first click, so the second half of a double click lands on the
    // game below and has to be ignored.
    ClickAgain(Part(u"mc_generalBox/Btn_Mode_3"_s));
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TavernRecruitReq), 11);
    EXPECT_TRUE(TheServer.Silent()) << "a double click buys no game";
    TheServer.Answer(*Tavern, PACKETID_SC_TavernRecruitRet, quint32(0), TTavernRecruitPacket{11, 2, 3, 9, UInt64(4)});
    EXPECT_EQ(asked, 11);
    EXPECT_EQ(Character.Heros.GetHeroByIdentifier(11)->Level, 9);
    EXPECT_EQ(Character.Heros.GetHeroByIdentifier(11)->Skills.GetMountSkillId(), 21) << "he fights with it at once";
    // 40 less the price of 30, taken off by the window itself, since the character has not been
    // told yet.
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_1"_s), u"10"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_TAVERN::RecruitOk);
    Character.Heros.Delete(11);
    // Hero 11 is gone, but 21 goes back to him through OrigionId, so the guest still counts as
    // known.
    AddRow<TBaseHero>(21)->OrigionId = 11;
    SLogicsCore->NinjaHostelData()->AddHeroBase(21, 1);
    Click(u"mc_generalBox/MC_Guests/MC_Card_0/Btn_Choose"_s);
    EXPECT_EQ(Text(u"MC_HeroPreview/MC_Recruit/TF_Cost"_s), STRING_TAVERN::STRING_Known) << "reborn, in the hostel";

    Character.SetHeroSoulByIndex(0, 7);
    // The amounts in the packet, 100 and 10, are not shown; it makes the window read the character
    // again, where 7 and 40 stand.
    TheServer.Answer(*Tavern, PACKETID_SC_Common_TavernChangeSoul_Ret, quint32(0), TTavernSoulPacket{3, 100, 4, 10});
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_0"_s), u"7"_s);
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_1"_s), u"40"_s) << "the character's";
}

TEST_F(TProcessorTavernTest, ShowsSoulsFromElsewhereAtOnceAndCountsNoneTwice) {
    const auto told = [&](quint32 souls) {
        Character.SetHeroSoulByIndex(1, souls);
        SLobbyNews->Money.Tell();
        return Text(u"mc_publicBox/TF_Soul_1"_s);
    };
    const TMorasPacket game{2, {{1, true, 0}, {1, true, 0}}};
    Character.CreditSilverCoin = UInt64(700);
    EXPECT_EQ(told(60), u"60"_s);
    EXPECT_EQ(Text(u"mc_publicBox/TF_Silver"_s), u"700"_s);
    TheServer.Answer(*Tavern, PACKETID_SC_TavernMoraRet, quint32(0), game);
    // The character's 70 already holds both wins of 5. The window keeps back those not yet told,
    // 70 - 10 = 60, and adds them as they appear.
    EXPECT_EQ(told(70), u"60"_s) << "they come one by one";
    for (const QString& shown : {u"65"_s, u"70"_s}) {
        Pass(500);
        EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_1"_s), shown);
    }
    // Here the souls come first and are shown at once, so the two results that follow must not
    // raise 80 to 90.
    EXPECT_EQ(told(80), u"80"_s) << "before the answer";
    TheServer.Answer(*Tavern, PACKETID_SC_TavernMoraRet, quint32(0), game);
    Pass(500);
    Pass(500);
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_1"_s), u"80"_s);

    // 50 is already the amount after the price of 30, so the answer must not take it off again and
    // show 20.
    EXPECT_EQ(told(50), u"50"_s);
    TheServer.Answer(*Tavern, PACKETID_SC_TavernRecruitRet, quint32(0), TTavernRecruitPacket{11, 2, 3, 9, UInt64(4)});
    EXPECT_EQ(Text(u"mc_publicBox/TF_Soul_1"_s), u"50"_s);
}
} // namespace
