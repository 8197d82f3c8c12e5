/*
 * Drives the mentorship window from the server's side, starting from a master with two disciples,
 * Ana (1) and Bia (2). The fixture opens the window and takes its first request, so each test
 * begins with a filled model and only its own clicks to account for. Tests then send answers and
 * compare the shared model, the messages told and the rows shown. Some change the model directly,
 * and the window notices that only when it is updated or clicked.
 */
#include "Processors/Game/Lobby/Social/Mentorship/TProcessorMentorship.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Mentorship/TMentorship.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Tables.h"

using namespace CONST_MENTORSHIP;
using namespace CONST_NETWORK;

namespace {
struct TProcessorMentorshipTest : Lobby {
    TProcessorMentorshipTest() {
        AddTable<TSlaveMessage>(u"SlaveMessage"_s);
        AddTable<TSlaveGainExp>(u"SlaveGainExp"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        Window = Open<TProcessorMentorship>(u"-Mentorship"_s);
        TheServer.Take<quint32>(PACKETID_CS_Mentorship_LoadBaseDataReq);
        TMentorship mentorship;
        mentorship.Identity = IDENTITY_Master;
        // The starting total for today. Later answers carry new totals, and the messages show the
        // difference to the last one.
        mentorship.TodayGetExp = 100;
        mentorship.DiscipleList = {Disciple(1, u"Ana"_s), Disciple(2, u"Bia"_s)};
        TheServer.Answer(*Window, PACKETID_SC_Mentorship_LoadBaseDataRet, mentorship);
    }
    static TDisciple Disciple(quint32 number, const QString& name) {
        TDisciple disciple;
        disciple.DiscipleID1 = number;
        disciple.DiscipleName = name;
        disciple.DiscipleLevel = 3;
        return disciple;
    }
    // The model that the window works on, not the packet built in the constructor, so that changes
    // made through it are seen by the window.
    TMentorship& Model() { return *SLogicsCore->Mentorship(); }
    Ref<TProcessorMentorship> Window;
    quint32 Battle = 0;
};

TEST_F(TProcessorMentorshipTest, ADiscipleIsWonInBattle) {
    Click("MC_Main/Btn_Arrest");
    TheServer.Take<quint32>(PACKETID_CS_Mentorship_CatchListReq);
    TMentorshipPlayers players;
    // The 7 is the number that the arrest command has to carry in ID1.
    players.Players = {{0, 7, u"Caio"_s, 9, u"Lua"_s, {}}};
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_CatchListRet, 0, players);
    Click("MC_Arrest/mc_list/0/Btn_Choose");
    const auto command = TheServer.Take<TMentorshipCommand>(PACKETID_CS_Mentorship_CommandReq);
    EXPECT_EQ(command.Command, COMMAND_Arrest);
    EXPECT_EQ(command.ID1, 7u);

    // He has lost.
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_ArrestDiscipleRet, 0, quint8(0), 4u);
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_Slave));
    EXPECT_EQ(Model().TodayArrestCount, 4u);
    EXPECT_EQ(Model().DiscipleList.size(), 2);
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_ArrestDiscipleRet, 0, quint8(1), 5u, Disciple(7, u"Caio"_s));
    Click("MC_Arrest/Btn_Close");
    // Caio is the third in the list, so he gets the slot with index 2.
    EXPECT_EQ(Text("MC_Main/MC_Disciple2/TF_Name"), u"Caio"_s);
}

TEST_F(TProcessorMentorshipTest, DisciplesBringExperience) {
    // Sends a new total for the day together with the disciple it came from; the 9 at the end is
    // what his row shows as experience.
    const auto gain = [this](quint32 command, quint32 id, quint32 total) {
        TheServer.Answer(*Window, PACKETID_SC_Mentorship_GetExpRet, 0,
                         TMentorshipExp{command, 0, id, 0, 0, total, 0, 9});
    };
    gain(COMMAND_Draw, 1, 130);
    // Nobody is told of this gain, as no disciple has the number 9, but its total still counts:
    // the next message says 40, which is 190 - 150 and not 190 - 130.
    gain(COMMAND_Squeeze, 9, 150); // nobody's
    // The draw before it was silent too, though Ana is in the list.
    EXPECT_EQ(Told, QStringList());
    gain(COMMAND_Squeeze, 2, 190);
    EXPECT_EQ(TakeTold(), u"~Bia deu 40 de experiência."_s);
    EXPECT_EQ(Text("MC_Main/MC_Disciple1/TF_Exp"), u"9 de exp."_s);

    Click("MC_Main/MC_Disciple1/Btn_Interaction");
    Click("MC_Interaction/Btn_Choice1");
    const auto command = TheServer.Take<TMentorshipCommand>(PACKETID_CS_Mentorship_CommandReq);
    // The second choice, index 1 on the screen, goes out as 2.
    EXPECT_EQ(command.Detail, 2);
    EXPECT_EQ(command.ID1, 2u);
    // The tick is the moment until which Bia rests, and the last number is the count of
    // interactions shown as 1/10.
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_IntercationRet, 0, 0u, 2u, STimingCore->GetServerTick() + 60, 1u);
    EXPECT_EQ(TakeTold(), u"~Bia trouxe 30 de experiência."_s);
    EXPECT_TRUE(Text("MC_Main/TF_Today").contains(u"interações 1/10"_s)) << Text("MC_Main/TF_Today").toStdString();
    Click("MC_Main/MC_Disciple1/Btn_Interaction"); // rests for a minute
    EXPECT_FALSE(Part("MC_Interaction").Visible());

    // Ana leaves 10, which is 200 - 190: the 30 from the interaction didn't move the remembered
    // total. With one disciple left, the second slot is hidden.
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_ReleaseRet, 0, 0u, 1u, IDENTITY_Master, 200u);
    EXPECT_EQ(TakeTold(), u"~Ana está livre e deixou 10 de experiência."_s);
    EXPECT_FALSE(Part("MC_Main/MC_Disciple1").Visible());
}

TEST_F(TProcessorMentorshipTest, ADoubleClickDrawsOnce) {
    STimingCore->SetServerTime(1'000'000); // they have worked for long
    Run();
    // A refusal can come in either of two packets, and carries nothing but its code. The click in
    // the second round gets through only because the first refusal has ended the wait; without
    // that the button would stay dead.
    for (const quint32 answer : {PACKETID_SC_Mentorship_CommandRet, PACKETID_SC_Mentorship_GetExpRet}) {
        Click("MC_Main/MC_Disciple0/Btn_Draw");
        Click("MC_Main/MC_Disciple0/Btn_Draw");
        EXPECT_EQ(TheServer.Take<TMentorshipCommand>(PACKETID_CS_Mentorship_CommandReq).Command, COMMAND_Draw);
        EXPECT_TRUE(TheServer.Silent());
        TheServer.Answer(*Window, answer, 9u); // refused
    }
}

TEST_F(TProcessorMentorshipTest, AListServesOnePurpose) {
    Model().Identity = IDENTITY_Disciple;
    SLogicsCore->Organization()->OrgId = 1;
    // The identity and the guild were set behind the window's back, so it has to be told to draw
    // itself again.
    Window->UpdateUI();
    const auto answer = [this](quint32 packet, const QString& name) {
        TheServer.Answer(*Window, packet, 0, TMentorshipPlayers{{{0, 7, name, 9, u"Lua"_s, {}}}});
    };
    Click("MC_Main/Btn_Rescue");
    answer(PACKETID_SC_Mentorship_RescueMembersListRet, u"Caio"_s);
    EXPECT_EQ(Text("MC_Rescue/mc_list/0/TF_Name"), u"Caio"_s);
    Click("MC_Rescue/Btn_Close");
    Click("MC_Main/Btn_SOS");
    // Rescue and SOS share one panel. The rows of the former list must be gone as soon as the
    // panel opens for the other purpose, or a click could pick a player from the wrong list;
    // asking for a row that doesn't exist throws.
    EXPECT_ANY_THROW(Part("MC_Rescue/mc_list/0"));
    answer(PACKETID_SC_Mentorship_SOSListRet, u"Davi"_s);
    // Drops the list requests of both openings, which this test doesn't look at.
    TheServer.Forget();
    Click("MC_Rescue/mc_list/0/Btn_Choose");
    // The command follows the purpose the panel was last opened for, not the first one.
    EXPECT_EQ(TheServer.Take<TMentorshipCommand>(PACKETID_CS_Mentorship_CommandReq).Command, COMMAND_SOS);
}

TEST_F(TProcessorMentorshipTest, OnlyAGuildHelps) {
    Click("MC_Main/Btn_Rescue");
    EXPECT_EQ(TakeTold(), u"~Entre numa guilda primeiro."_s);
    // Without a guild the click ends in a message and no list is asked for.
    EXPECT_TRUE(TheServer.Silent());
    Model().Identity = IDENTITY_Disciple;
    // A lost fight leaves him a disciple; only the won one below, with a 1 in the same place, sets
    // him free.
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_ResistRet, 0, quint8(0), 1u);
    EXPECT_EQ(Model().Identity, IDENTITY_Disciple);
    TheServer.Answer(*Window, PACKETID_SC_Mentorship_SOSRet, 0, quint8(1), 0u, 5u, 1u);
    EXPECT_EQ(Model().Identity, IDENTITY_Freedom);
}
} // namespace
