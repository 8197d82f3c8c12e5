/*
 * Tests the mailbox: reading, taking attachments, choosing and deleting, answering and writing.
 * Each test starts with two letters, one from Ana with key 1 and one from Mestre with key 2 and an
 * item, and the newest stands in row 0. Further letters arrive as server notices and push the
 * older ones down, so a row number means another letter afterwards. Requests are checked by key,
 * and answers change the list only when the server has sent them.
 */
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"

#include "Lobby.h"
#include "Logics/Characters/TDigest.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Mails/MailPackets.h"
#include "Logics/Mails/TMails.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
TMailText Mail(quint32 key, const QString& name) {
    TMailText made;
    made.Type = TMail::TYPE_Inbox;
    // The key serves as the sort index and, below, as the time of writing, so a greater key is a
    // newer letter.
    made.SortIndex = UInt64(key);
    made.Name = name;
    made.Subject = u"Olá"_s;
    made.Detail = u"Texto de "_s + name;
    made.CreatTime = key;
    return made;
}

struct TProcessorMailTest : Lobby {
    TProcessorMailTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        // The last call wins, so Glows holds the state most recently asked for.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorMail>(u"-Mail"_s);
        // The second one has an item.
        TheServer.Answer(*Window, PACKETID_SC_Mail_InitDataRep, 0, quint16(2), Mail(1, u"Ana"_s), QList<TMailItem>{},
                         Mail(2, u"Mestre"_s), QList<TMailItem>{{14100001, 5}});
    }
    Ref<TProcessorMail> Window;
    bool Glows = false;
};

TEST_F(TProcessorMailTest, ReadingTheLastOnePutsTheGlowOut) {
    EXPECT_TRUE(Glows);
    EXPECT_EQ(Text("MC_Row_0/TF_Name"), u"Mestre"_s) << "the newest first";
    Click("MC_Row_0/TF_Name");
    EXPECT_EQ(TheServer.Take<TMailRead>(PACKETID_CS_Mail_FirstReadMailReq).Key.Low(), 2u);
    EXPECT_EQ(Text("MC_Detail/MC_Read/TF_Text"), u"Texto de Mestre"_s);
    EXPECT_TRUE(Glows);
    for (int i = 0; i < 12; ++i) Run();
    Click("MC_Row_1/TF_Name");
    // Both letters have been read, and the glow goes out although Mestre's item hasn't been taken.
    EXPECT_FALSE(Glows);
    TheServer.Forget();
    Click("MC_Row_1/TF_Name");
    // Reading a letter again sends no second request.
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorMailTest, AttachmentsAreTakenOnce) {
    // Row 1 is Ana's letter, which has no item, so there is nothing to ask the server for.
    Click("MC_Row_1/MC_Choice");
    Click("BTN_Receive");
    EXPECT_EQ(TakeTold(), u"~Não há anexos para receber."_s);
    // A second click takes the choice back.
    Click("MC_Row_1/MC_Choice");
    Click("BTN_Receive"); // without a choice: all
    EXPECT_EQ(TheServer.Take<TMailKeys>(MailTake.Asks).Keys, QList<UInt64>{UInt64(2)}) << "the one that has some";
    Click("BTN_Receive"); // waits
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, MailTake.Answers, 0);
    EXPECT_EQ(TakeTold(), u"~Anexos recebidos.\nSaco de Prata*5"_s);
    EXPECT_FALSE(Part("MC_Row_0/MC_Attachment").Visible());
    // Taking the item also removes the mark for new, though the letter was never opened.
    EXPECT_FALSE(Part("MC_Row_0/MC_New").Visible());
    Click("MC_Row_0/MC_Choice");
    Click("BTN_Receive");
    EXPECT_EQ(TakeTold(), u"~Não há anexos para receber."_s);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorMailTest, AWeeksLettersDontCoverTheStage) {
    QList<TMailItem> items;
    // Seven articles, 14100022 to 14100028, join the one in Mestre's letter. Of these eight kinds
    // five are listed and the other three become a count.
    for (quint32 id = 14100022; id < 14100029; ++id) items += {id, 1};
    TheServer.Answer(*Window, PACKETID_SC_Mail_MailRecNtf, 0, Mail(3, u"Ana"_s), items);
    Click("BTN_Receive");
    TheServer.Answer(*Window, MailTake.Answers, 0);
    EXPECT_THAT(TakeTold().split(u'\n'), testing::ElementsAre(u"~Anexos recebidos."_s, u"Cupom*1"_s, u"EXP*1"_s,
                                                             u"Hab. S*1"_s, u"Ouro*1"_s, u"Prata*1"_s, u"e mais 3"_s));
}

TEST_F(TProcessorMailTest, DeletingAsksFirst) {
    Click("MC_Row_0/MC_Choice");
    Click("BTN_Delete");
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_EQ(Agree(), u"Apagar as cartas escolhidas?\nOs anexos que você não recebeu se perdem."_s);
    auto request = TheServer.Take<TMailDelete>(MailDelete.Asks);
    ASSERT_EQ(request.Keys.size(), 1);
    request.Keys += UInt64(77); // one that he doesn't have
    TheServer.Answer(*Window, MailDelete.Answers, 0, request);
    // The unknown key 77 does no harm: one of the two letters goes and one stays.
    EXPECT_EQ(SLogicsCore->Mails()->Count(), 1);
    EXPECT_FALSE(Part("MC_Row_1").Visible());
}

TEST_F(TProcessorMailTest, WhatIsOutOfSightIsNotChosen) {
    Click("MC_Row_1/MC_Choice");
    // Seven newer letters push Ana's first one from second to ninth place and off the page. Its
    // choice goes with it, so deleting can't hit a letter that he no longer sees.
    for (quint32 key = 3; key < 10; ++key)
        TheServer.Answer(*Window, PACKETID_SC_Mail_MailRecNtf, 0, Mail(key, u"Ana"_s), QList<TMailItem>{});
    Click("BTN_Delete");
    EXPECT_EQ(TakeTold(), u"~Nenhuma carta escolhida."_s);
}

TEST_F(TProcessorMailTest, AllThatIsAttachedCanBeSeen) {
    // Equal articles aren't merged in the view: seven entries fill five slots and leave two for
    // the second page.
    QList<TMailItem> items(7, {14100001, 1});
    items.last().Quantity = 9;
    TheServer.Answer(*Window, PACKETID_SC_Mail_MailRecNtf, 0, Mail(3, u"Ana"_s), items);
    Click("MC_Row_0/TF_Name");
    Click("MC_Detail/MC_Read/MC_Page/BTN_Right");
    EXPECT_EQ(Text("MC_Detail/MC_Read/MC_Page/TF_Page"), u"2/2"_s);
    EXPECT_TRUE(Part("MC_Detail/MC_Read/MC_ShowItems/MC_Slot_1").Visible());
    EXPECT_FALSE(Part("MC_Detail/MC_Read/MC_ShowItems/MC_Slot_2").Visible());
    // Row 1 is Mestre's letter now, whose single item needs no page buttons.
    Click("MC_Row_1/TF_Name");
    EXPECT_FALSE(Part("MC_Detail/MC_Read/MC_Page").Visible());
}

TEST_F(TProcessorMailTest, AnAnswerIsCalledSoOnce) {
    const auto subject = [this] {
        Click("MC_Row_0/TF_Name");
        Click("MC_Detail/MC_Read/BTN_Answer");
        return Text("MC_Detail/MC_Write/TF_Subject");
    };
    EXPECT_EQ(subject(), u"Re: Olá"_s);
    TMailText answer = Mail(3, u"Ana"_s);
    // A subject that already begins with the prefix keeps it once instead of gaining another.
    answer.Subject = u"Re: Olá"_s;
    TheServer.Answer(*Window, PACKETID_SC_Mail_MailRecNtf, 0, answer, QList<TMailItem>{});
    EXPECT_EQ(subject(), u"Re: Olá"_s);
}

TEST_F(TProcessorMailTest, ALetterToAnotherPlayer) {
    const auto renji = Create<TDigest>();
    renji->Name = u"Renji"_s;
    // The receiver is set before the window is mounted and must still be there afterwards.
    Window->SetWriteMail(*renji);
    Window->Mount();
    EXPECT_EQ(Text("MC_Detail/MC_Write/TF_To"), u"Renji"_s);
    Type("MC_Detail/MC_Write/TF_Text", u"Vamos treinar?"_s);
    Click("MC_Detail/MC_Write/BTN_Send");
    EXPECT_EQ(TheServer.Take<TMailSend>(PACKETID_CS_Mail_SendMailReq).Detail, u"Vamos treinar?"_s);
    TheServer.Answer(*Window, PACKETID_SC_Mail_SendMailRep, 0, Mail(5, u"Renji"_s), QList<TMailItem>{});
    EXPECT_FALSE(Part("MC_Detail").Visible());
    // The sent letter stands alone under the second tab; the two received ones don't appear there.
    Click("MC_Tab_1");
    EXPECT_TRUE(Part("MC_Row_0").Visible());
    EXPECT_FALSE(Part("MC_Row_1").Visible());
}
} // namespace
