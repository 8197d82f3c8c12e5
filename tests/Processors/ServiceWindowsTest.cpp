/*
 * Tests the windows around the account: invitations, the bound address, problem reports, news,
 * moving the account, the community and joining activities by itself. They share one pattern: set
 * the state the window reads, open or create it, act as the player, then compare the request, the
 * messages and the count of closings. Windows that must react before they are opened are made with
 * Create and fed answers directly. State in the shared cores has to be set before the window
 * mounts, since that is when it is shown.
 */
#include "Lobby.h"
#include "Logics/Agent/TParametersNewCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/Mails/MailPackets.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Account/Service/ServicePackets.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorAccountSafe.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorAutoHangUp.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBindEmail.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugCommit.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugList.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorInviteCode.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorMarloSiMiDa.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorUpdateList.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"
#include "Resources/Constants/CONST_PLOT.h"

using namespace CONST_NETWORK;

namespace {
using ServiceWindowsTest = Lobby;

TEST_F(ServiceWindowsTest, InvitedFriendsAreListed) {
    const auto window = Open<TProcessorInviteCode>(u"-InviteCode"_s);
    TheServer.Take(PACKETID_CS_InviteCode_List_Req);
    TheServer.Answer(*window, PACKETID_SC_InviteCode_List_Ret, 0,
                     TInviteCodes{{{u"KAZE-1"_s, u"Ayame"_s, 30}, {u"KAZE-2"_s, u"Renji"_s, 0}}, 30});
    // Tabs count from zero and pages from one, so this tab shows MC_InviteCode_2.
    Click("MC_Tab1");
    EXPECT_FALSE(Part("MC_InviteCode_1").Visible());
    EXPECT_EQ(Text("MC_InviteCode_2/TF_TotalGold"), u"30"_s);
    Type("MC_InviteCode_2/TF_Code", u"KAZE-9"_s);
    Click("MC_InviteCode_2/Btn_Ok");
    EXPECT_EQ(TheServer.Take<QString>(PACKETID_CS_InviteCode_Use_Req), u"KAZE-9"_s);
    // The window is kept between openings, and so is the chosen page; a reset on mounting would
    // bring back the first one.
    window->Unmount();
    window->Mount();
    EXPECT_TRUE(Part("MC_InviteCode_2").Visible()) << "where he left it";
}

TEST_F(ServiceWindowsTest, AnAddressIsSentInItsFormOnly) {
    const auto window = Open<TProcessorBindEmail>(u"-BindEmail"_s);
    int refreshed = 0;
    SLobbyNews->Buttons.Hear([&] { ++refreshed; });
    // One has no at sign, one no dot after it and one nothing before it. The silence is checked
    // once after the loop and so covers all three.
    for (const QString& wrong : {u"ana"_s, u"ana@site"_s, u"@site.com"_s}) {
        Type("TF_UserName", wrong);
        Click("BTN_Ok");
    }
    EXPECT_TRUE(TheServer.Silent());
    Type("TF_UserName", u"ana.b@site.com"_s);
    Click("BTN_Ok");
    EXPECT_EQ(TheServer.Take<TBindEmail>(PACKETID_CS_Mail_Req).Address, u"ana.b@site.com"_s);
    const auto open = [] {
        return SLogicsCore->NewActivityModes()->getActivityStatus(CONST_SHORTCUTS::TYPE_NewActiveList_BindEmail);
    };
    // A success without an address binds nothing, so the shortcut stays; the next answer carries
    // one and ends it. Each answer refreshes the buttons, which gives the count of 2.
    TheServer.Answer(*window, PACKETID_SC_Mail_Ret, 0, TBoundEmail{0, 1, {}});
    EXPECT_TRUE(open());
    TheServer.Answer(*window, PACKETID_SC_Mail_Ret, 0, TBoundEmail{0, 1, u"ana.b@site.com"_s});
    EXPECT_FALSE(open());
    EXPECT_EQ(refreshed, 2);
    EXPECT_GT(Closed, 0);
}

TEST_F(ServiceWindowsTest, AProblemIsSentOnceWithItsKind) {
    const auto window = Open<TProcessorBugList>(u"-BugList"_s);
    // Tabs count from zero and the kinds sent from one: tab 2 becomes category 3.
    Click("MC_Tab2");
    Type("mc_list/TF_Report", u"O botão não responde."_s);
    Click("Btn_Commit");
    // The second click comes before the answer and must not send the report twice; the silence
    // after Take proves it.
    Click("Btn_Commit");
    const auto report = TheServer.Take<TBugReport>(PACKETID_CS_BugList_SendInfo_Req);
    EXPECT_EQ(report.Category, 3u);
    EXPECT_EQ(report.Text, u"O botão não responde."_s);
    EXPECT_TRUE(TheServer.Silent());
    // A result other than zero leaves the window open, so that he can send again; zero closes it.
    TheServer.Answer(*window, PACKETID_SC_BugList_SendInfo_Ret, 77);
    EXPECT_EQ(Closed, 0);
    Click("Btn_Commit");
    TheServer.Answer(*window, PACKETID_SC_BugList_SendInfo_Ret, 0);
    EXPECT_EQ(Closed, 1);
    // Mounted again after a success, the field must be empty, or the old report could be sent a
    // second time.
    window->Mount();
    EXPECT_EQ(Text("mc_list/TF_Report"), u""_s);
}

TEST_F(ServiceWindowsTest, AProblemAlsoGoesAsALetter) {
    const auto mail = Create<TProcessorMail>(Root.Get(), Parameters.Get());
    // The report travels through the mail window, which is found by its name; any other name gets
    // null.
    Parameters->OnFeature = [&](const QString& name) { return name == u"TProcessorMail" ? mail.Get() : nullptr; };
    Open<TProcessorBugCommit>(u"-BugCommit"_s);
    Click("Btn_Send");
    EXPECT_EQ(TakeTold(), u"~Conte o que aconteceu."_s);
    EXPECT_TRUE(TheServer.Silent());
    Type("TF_Detail", u"A ponte sumiu."_s);
    Click("Btn_Send");
    EXPECT_EQ(TheServer.Take<TMailSend>(MailSend.Asks).Detail, u"A ponte sumiu."_s);
    // The hint about the empty text was taken above, so the list holds just the thanks and the
    // word about the reply, in this order.
    EXPECT_EQ(Told, QStringList({u"~Obrigado pelo relato!"_s, u"~A resposta chega por carta."_s}));
    EXPECT_EQ(Closed, 1);
}

TEST_F(ServiceWindowsTest, NewsOpenByThemselvesAfterAWhile) {
    LoadModules(u"-UpdateList"_s);
    const auto window = Create<TProcessorUpdateList>(Root.Get(), Parameters.Get());
    Module = window;
    window->SetVisible(false);
    TheServer.Answer(*window, PACKETID_SC_UpdateList_LoadInfo_Ret, qint16(2), u"<b>Versão 2</b>"_s,
                     u"Uma <i>nova</i> cidade.<br>E mais."_s);
    // Too short a wait for the news to open, with nothing else in the way.
    for (int i = 0; i < 250; ++i) Run();
    EXPECT_EQ(Opened, QStringList());
    SLogicsCore->SetPlayPlotState(CONST_PLOT::PLOT_MODE_Talk);
    // Together with the 250 turns before, 370 have passed, which would be enough if no story were
    // playing.
    for (int i = 0; i < 120; ++i) Run();
    EXPECT_EQ(Opened, QStringList()) << "the story goes on";
    SLogicsCore->SetPlayPlotState(CONST_PLOT::PLOT_MODE_None);
    const auto message = Create<TextField>();
    message->SetEditable(true);
    Root->AddChild(message);
    // Focus in an editable field holds the news back, so that the window does not cut off his
    // typing.
    Stage::Main().SetFocus(message);
    message->Insert(u"Oi"_s);
    for (int i = 0; i < 370; ++i) Run();
    EXPECT_EQ(Opened, QStringList()) << "he writes";
    Stage::Main().SetFocus(nullptr);
    // With story and typing over, the same 370 turns now suffice.
    for (int i = 0; i < 370; ++i) Run();
    EXPECT_EQ(Opened, QStringList(u"TProcessorUpdateList"_s));
    window->Mount();
    for (int i = 0; i < 10; ++i) Run();
    // The title came with tags around it; they must shape the text and not appear in it.
    EXPECT_EQ(Text("TF_Title"), u"Versão 2"_s);
    Click("BTN_Close");
    EXPECT_FALSE(window->Visible());
}

TEST_F(ServiceWindowsTest, TheSafeAccountIsFilledIn) {
    // Both values are set before Open, since the window fills its fields on mounting; the name is
    // then shown but cannot be clicked.
    SParametersNewCore->SetCollectEmail(u"ana@site.com"_s);
    SParametersNewCore->SetCollectPswd(u"kaze"_s);
    Open<TProcessorAccountSafe>(u"-AccountSafe"_s);
    EXPECT_EQ(Text("TF_UserName"), u"ana@site.com"_s);
    EXPECT_FALSE(Part("TF_UserName").TakesPointer());
}

TEST_F(ServiceWindowsTest, TheAccountIsMadeSafeBeforeItMoves) {
    // MainHero is taken from the list of heroes, so one must be added before its level can be set.
    SLogicsCore->Character()->Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(1));
    SLogicsCore->Character()->MainHero()->Level = 25;
    SParametersNewCore->CoerceProperties({{u"isCollect"_s, u"1"_s}});
    QString opened;
    // Catches the name of the window that is asked for instead of opening it.
    Parameters->OnOpen = [&](const QString& name, const QByteArray&) { opened = name; };
    const auto window = Open<TProcessorAccountTransfer>(u"-AccountTransfer"_s);
    Click("BTN_Safe");
    EXPECT_EQ(opened, u"TProcessorAccountSafe"_s);
    SParametersNewCore->SetCollectEmail(u"ana@site.com"_s);
    SParametersNewCore->SetCollectPswd(u"kaze"_s);
    // The address and password set since then are picked up on mounting, and the button to make
    // the account safe has no more use.
    window->Mount();
    EXPECT_EQ(Text("TF_UserName"), u"ana@site.com"_s);
    EXPECT_FALSE(Part("BTN_Safe").Visible());
    Click("BTN_Ok");
    EXPECT_EQ(TakeTold(), u"~O site do parceiro ainda não recebe contas daqui."_s) << "no page hosts the game";
    Click("BTN_Close");
    EXPECT_EQ(Closed, 1) << "without a page there is no other way out";
}

TEST_F(ServiceWindowsTest, TheCommunityWaitsForTheMainCity) {
    LoadModules(u"-MarloSiMiDa"_s);
    const auto window = Create<TProcessorMarloSiMiDa>(Root.Get(), Parameters.Get());
    // Anywhere but in the main city the shortcut must refuse.
    SLogicsCore->Character()->RoleSencePosition = 3;
    EXPECT_FALSE(window->ShortcutOpens(nullptr));
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
    // The town is entered twice, but the window opens once and asks once; the silence after Take
    // shows that no second request left.
    for (int i = 0; i < 2; ++i) SLobbyNews->Scene.Tell(PACKETID_SC_Enter_Town);
    EXPECT_EQ(Opened, QStringList{u"TProcessorMarloSiMiDa"_s});
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_MARLO_1), 1u);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(ServiceWindowsTest, TheServerSaysWhichActivitiesHeJoins) {
    const auto module = Create<TProcessorAutoHangUp>(Root.Get(), Parameters.Get());
    QList<bool> joined;
    SLobbyNews->AutoJoin.Hear([&](const QList<bool>& status) { joined = status; });
    // The status is a set of bits, lowest first: 5 is 101 in binary, so the first and third
    // activities are joined.
    TheServer.Answer(*module, PACKETID_SC_Automate_StatusRet, 5u);
    EXPECT_EQ(joined, QList<bool>({true, false, true}));
    // Numbers count from one here. The reply for 2 turns the second on, the update for 1 turns the
    // first off, and 9 lies beyond the three and changes nothing.
    TheServer.Answer(*module, PACKETID_SC_Automate_OperateRet, 0, quint8(2));
    TheServer.Answer(*module, PACKETID_SC_Automate_StatusUpdate, quint8(1));
    TheServer.Answer(*module, PACKETID_SC_Automate_StatusUpdate, quint8(9));
    EXPECT_EQ(joined, QList<bool>({false, true, true}));
}
} // namespace
