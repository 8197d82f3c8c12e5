/*
 * Tests the friend window: moving names between the white and the black list, looking up
 * strangers, gifts and suggestions. The fixture opens it with three known players, and each test
 * clicks, takes the request and answers as the server would. Lists change only with the answers,
 * not with the clicks. Several tests deal with what can happen in between: a row that moves up, an
 * entry that goes away, or two look-ups under way at once.
 */
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"
#include "Rendering/Overlayers/TOverlayerHint.h"
#include "Tables.h"

using namespace CONST_FRIEND;
using namespace CONST_NETWORK;

namespace {
// The number serves as both identifier and level, which is enough to tell the players apart in
// rows and requests.
TFriendEntry Player(quint32 number, const QString& name, quint32 type) {
    TFriendEntry entry;
    entry.Identifier1 = number;
    entry.Name = name;
    entry.Level = number;
    entry.Type = type;
    return entry;
}

struct TProcessorFriendTest : Lobby {
    TProcessorFriendTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        // Keeps only whether the icon glows and not which icon it is. It is set before the window
        // opens, so no call is missed.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorFriend>(u"-Friend"_s);
        // Two white and one black: the first tab shows Ana in row 0 and Caio in row 1, with Bia
        // left out between them.
        TheServer.Answer(*Window, PACKETID_SC_Friend_LoadFriendResult, 0,
                         TFriendEntries{{Player(1, u"Ana"_s, TYPE_White), Player(2, u"Bia"_s, TYPE_Black),
                                         Player(3, u"Caio"_s, TYPE_White)}});
        TheServer.Forget();
    }
    void Search(const QString& name) {
        Click("Btn_Inquiry");
        const auto editor = Shown<TUIWindowEditorString>();
        editor->SetValue(name);
        Click(*editor->ButtonOK());
    }
    Ref<TProcessorFriend> Window;
    bool Glows = false;
};

TEST_F(TProcessorFriendTest, ANameGoesToTheOtherList) {
    EXPECT_EQ(Text("MC_Listitem1/TF_Name"), u"Caio"_s);
    Click("Btn_Inquiry");
    Window->Unmount();
    EXPECT_FALSE(Shown<TUIWindowEditorString>()); // it goes with the window
    Window->Mount();
    // Mounting again may ask for the lists anew, which is of no interest here.
    TheServer.Forget();
    // The name is found whatever its case. As Ana is on the white list already, he is asked about
    // moving her to the black one, and no look-up is sent.
    Search(u"ana"_s);
    Agree();
    auto operation = TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq);
    EXPECT_EQ(operation.Operation, TYPE_Blacklist_Add);
    EXPECT_EQ(operation.Keys[0].Identifier1, 1u);
    // The entry comes back with its new type, which takes it out of one list and puts it into the
    // other.
    TheServer.Answer(*Window, PACKETID_SC_Friend_ProcessFriendRet, 0, quint8(TYPE_Blacklist_Add),
                     Player(1, u"Ana"_s, TYPE_Black));
    EXPECT_EQ(Text("MC_Listitem0/TF_Name"), u"Caio"_s);
    Click("MC_Tabs1");
    EXPECT_EQ(Text("MC_Listitem0/TF_Name"), u"Ana"_s);
    EXPECT_FALSE(Part("MC_Listitem0/Btn_Fight").Visible());

    Click("MC_Tabs0");
    Search(u"Davi"_s); // a stranger
    EXPECT_EQ(TheServer.Take<QString>(PACKETID_CS_Friend_InquiryFriendIDReq), u"Davi"_s);
    // The answer is a result and the two numbers of the player. The second of them becomes
    // Identifier1, 9, and the window adds him without another question.
    TheServer.Answer(*Window, PACKETID_SC_Friend_InquiryFriendIDRet, 0, 0u, 9u);
    operation = TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq);
    EXPECT_EQ(operation.Operation, TYPE_Whitelist_Add);
    EXPECT_EQ(operation.Keys[0].Identifier1, 9u);
}

TEST_F(TProcessorFriendTest, EachLookUpGetsItsOwnPlayer) {
    Search(u"Davi"_s);
    Window->ProcessorInquiryCharacterIDByNickname(u"Ana"_s); // for the chat
    TheServer.Forget();
    // The answers don't say which name they belong to, so they are matched by the order of asking:
    // 9 goes to the search and 1 to the chat.
    TheServer.Answer(*Window, FriendInquiry.Answers, 0, 0u, 9u);
    TheServer.Answer(*Window, FriendInquiry.Answers, 0, 0u, 1u);
    EXPECT_EQ(TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq).Keys[0].Identifier1, 9u);
    EXPECT_EQ(Missed, QStringList{u"TProcessorChat"_s}) << "which has asked for the other one";

    Window->ProcessorInquiryCharacterIDByNickname(u"Eva"_s);
    // A failed look-up must also go to whoever asked. The chat hears of it, and this window says
    // nothing.
    TheServer.Answer(*Window, FriendInquiry.Answers, 5);
    EXPECT_EQ(Missed.size(), 2);
    EXPECT_EQ(Told, QStringList());
}

TEST_F(TProcessorFriendTest, TheQuestionKnowsWhomItIsAbout) {
    Click("MC_Listitem1/Btn_Delete"); // Caio
    // Caio leaves the list while the question about him is still open.
    TheServer.Answer(*Window, PACKETID_SC_Friend_ProcessFriendRet, 0, quint8(TYPE_Whitelist_Delete),
                     Player(3, u"Caio"_s, TYPE_White));
    // The updates give the pool the chance to take back his entry, so the question has to keep his
    // key itself.
    for (int i = 0; i < 3; ++i) SLogicsCore->PoolCharacter()->Update();
    Agree();
    EXPECT_EQ(TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq).Keys[0].Identifier1, 3u);
}

TEST_F(TProcessorFriendTest, AGiftGlowsUntilItIsTaken) {
    TFriendGift gift;
    gift.Identifier1 = 3;
    gift.Name = u"Caio"_s;
    TheServer.Answer(*Window, PACKETID_SC_Friend_Share_Message_S2C, gift);
    EXPECT_TRUE(Glows);
    Click("MC_ShowOrHide/BTN_GetTiLi");
    EXPECT_EQ(Text("MC_Gifts/TF_Worth"), u"Cada presente: 5 de Vitalidade"_s);
    Click("MC_Gifts/Btn_TakeAll");
    EXPECT_EQ(TheServer.Take<TFriendShare>(PACKETID_CS_Friend_Get_Present_C2S).Mode, TFriendShare::MODE_All);
    // With a result other than 0 nothing was taken, so the gift stays and the icon glows on.
    TheServer.Answer(*Window, PACKETID_SC_Friend_Get_Present_S2C, 7);
    EXPECT_TRUE(Glows);
    Click("MC_Gifts/mc_list/0/Btn_Take");
    EXPECT_EQ(TheServer.Take<TFriendShare>(PACKETID_CS_Friend_Get_Present_C2S).Identifier1, 3u);
    TheServer.Answer(*Window, PACKETID_SC_Friend_Get_Present_S2C, 0);
    EXPECT_FALSE(Glows);
    Click("MC_Gifts/Btn_Close");

    Click("MC_Listitem0/Btn_Give");
    EXPECT_EQ(TheServer.Take<TFriendShare>(PACKETID_CS_Friend_Share_C2S).Identifier1, 1u);
    TFriendKey ana;
    ana.Identifier1 = 1;
    // The answer names who has got a gift. It counts as 1 of 10 for the day, and a second click on
    // Ana sends nothing.
    TheServer.Answer(*Window, PACKETID_SC_Friend_Share_S2C, 0, TFriendKeys{{ana}});
    EXPECT_EQ(Text("MC_ShowOrHide/TF_GiveOtheroTiLi"), u"Vitalidade enviada: 1/10"_s);
    Click("MC_Listitem0/Btn_Give");
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorFriendTest, SuggestionsOpenBesideTheList) {
    Click("Btn_Recommend");
    Click("MC_RecommendView/Btn_Refresh");
    EXPECT_TRUE(TheServer.Silent()) << "the opening has just asked";
    // Moves the server's clock past the wait between two refreshes; the run lets the window
    // notice.
    STimingCore->SetServerTime(100);
    Run();
    Click("MC_RecommendView/Btn_Refresh");
    TheServer.Take(PACKETID_CS_Friend_LoadRecommendFriend);
    Click("MC_RecommendView/Btn_Refresh"); // not again so soon
    Run();
    EXPECT_TRUE(Shown<TOverlayerHint>()) << "how long it takes";
    // The hint goes only when the pointer has left the button.
    TheStage().PointerMove({5, 5});
    for (int i = 0; i < 20; ++i) Run(); // it fades
    EXPECT_FALSE(Shown<TOverlayerHint>());
    TheServer.Answer(*Window, PACKETID_SC_Friend_LoadRecommendFriendResult, 0,
                     TFriendEntries{{Player(5, u"Eva"_s, TYPE_Recommend), Player(6, u"Gil"_s, TYPE_Recommend)}});
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_RecommendView/Btn_OnekeyAdd");
    // All suggestions go out in one request with two keys, not in one request each.
    EXPECT_EQ(TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq).Keys.size(), 2);
    // Only Eva is confirmed, so she alone leaves the suggestions and Gil moves up to row 0.
    TheServer.Answer(*Window, PACKETID_SC_Friend_ProcessFriendRet, 0, quint8(TYPE_Whitelist_Add),
                     Player(5, u"Eva"_s, TYPE_White));
    EXPECT_EQ(Text("MC_RecommendView/MC_Listitem0/TF_Name"), u"Gil"_s);
    EXPECT_EQ(TakeTold(), u"~Amigo adicionado!"_s);
    // Gil's button now lies where Eva's was. A second click of the same double click would land on
    // him and must not add him.
    ClickAgain(Part("MC_RecommendView/MC_Listitem0/Btn_Add"));
    EXPECT_TRUE(TheServer.Silent()) << "the double click was for Eva";
}
} // namespace
