/*
 * Exercises the chat from both ends: lines that arrive as packets are filed into tabs, and lines
 * the player types are checked against level, cooldown, ban and black list before they are sent.
 * The fixture fills the channel table and the player's character, and Chat() builds the window on
 * first use, so a test can set its callbacks beforehand. Receive hands a packet straight to the
 * chat, Write types and sends, and the scripted server holds what went out. The tests move the
 * clock themselves, so a cooldown can be checked to the millisecond.
 */
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Pictures.h"
#include "Processors/Game/Common/TTopWindow.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Chat/ChatPackets.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Strings/STRING_CHAT.h"
#include "Rows.h"

using namespace CONST_CHAT;
using namespace CONST_NETWORK;

namespace {
Ref<THyperString> Line(const QString& text) {
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    const auto element = SLogicsCore->PoolHyperString()->AcquireElementText();
    element->SetText(text);
    message->Add(element);
    return message;
}
// Flattens a message for comparison: textual elements, links among them, give their text, and
// icons give their number, so icon 1 reads <1>. An element that is neither leaves no trace.
QString TextOf(const THyperString& message) {
    QString text;
    for (qint32 i = 0; i < message.Count(); ++i) {
        const auto* element = message.GetElementByIndex(i).Get();
        if (const auto* textual = dynamic_cast<const THyperStringElementTextual*>(element)) text += textual->Text();
        if (const auto* icon = dynamic_cast<const THyperStringElementIcon*>(element))
            text += u"<%1>"_s.arg(icon->IDIcon());
    }
    return text;
}

struct TProcessorChatTest : Lobby {
    TProcessorChatTest() {
        LoadModules(u"00000001-Chat"_s);
        const QStringList names{u"Geral"_s,   u"Sistema"_s, u"Mundo"_s, u"Casa"_s,   u"Org"_s,
                                u"Privado"_s, u"Aviso"_s,   u"Mural"_s, u"Equipe"_s, u"Alto"_s};
        // The row's number is the channel, so names needs at least CAPACITY_Channels entries and
        // their order decides the labels: 1 is Sistema, 4 is Org.
        for (quint32 i = 0; i < CAPACITY_Channels; ++i) {
            auto* row = AddRow<TChannelChet>(i);
            row->Name = names[i];
            row->TextColor = u"0xFFD24A"_s;
            row->CoolTime = 6;
            // Level 30 itself is still refused; 31 is the lowest that may write.
            row->LevelAnalog = 30;
        }
        TCharacter& character = *SLogicsCore->Character();
        // The second identifier comes back as RoleIdentifier1 in the item links he sends.
        character.Coerce(1, 2);
        character.NickName = u"Eu"_s;
        SetLevel(31);
    }

    void Block(quint32 identifier0, quint32 identifier1) {
        const auto black = Create<TFriendDigest>();
        black->Coerce(identifier0, identifier1);
        black->Type = CONST_FRIEND::TYPE_Black;
        SLogicsCore->Friends()->Add(black);
    }
    void SetLevel(quint32 level) {
        TCharacter& character = *SLogicsCore->Character();
        if (character.Heros.Count() == 0) character.Heros.Add(Create<THero>());
        character.MainHero()->Level = level;
    }
    // Builds the chat on the first call and returns the same one afterwards. The listeners are
    // added here, so a test that fills FChat itself gets nothing in Marquee and Typhon. Eight
    // frames let the resources load, which the check confirms.
    TProcessorChat& Chat() {
        if (!FChat) {
            FChat = Create<TProcessorChat>(Root.Get(), Parameters.Get());
            FChat->SetVisible(true);
            SLobbyNews->Marquee.Hear([this](THyperString* message) { Marquee += TextOf(*message); });
            SLobbyNews->Typhon.Hear([this](THyperString* message) { Typhon += TextOf(*message); });
            Run(8);
            EXPECT_TRUE(FChat->IsResourcesLoadCompleted());
        }
        return *FChat;
    }
    // Uses FChat directly, since Chat() calls this while it is still building; the chat must
    // therefore exist. The time is updated first so that the chat's own steps see the new one.
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            FChat->ResourcesProcess();
            FChat->LogicsProcess();
        }
    }
    // Moves the time without running the chat's frame. A test that waits for something the chat
    // does by itself must call Run as well.
    void Wait(int milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
    }
    DisplayNode& Part(const QString& path) { return *dynamic_cast<DisplayContainer&>(*Chat().ChildAt(0)).Part(path); }
    using Lobby::Click;
    void Click(const QString& path) { Click(Part(path)); }
    void Choose(int entry) {
        for (const auto& component : Chat().Components()) {
            auto* menu = dynamic_cast<TWindowPopupMenu*>(component.Get());
            if (!menu || !menu->Visible()) continue;
            const auto button = dynamic_cast<DisplayContainer*>(menu->ChildAt(0))->Part(u"MC_Menu_%1"_s.arg(entry));
            return Click(*button);
        }
        ADD_FAILURE() << "No menu is open";
    }
    // Types after whatever the line still holds, because a refused line is kept. Write({})
    // therefore sends what was refused before.
    void Write(const QString& text) {
        Click(u"MC_HyperEditorMountPoint"_s);
        TheStage().Type(text);
        Click(u"Btn_MessageSend"_s);
    }
    void Receive(quint8 channel, const QString& name, const QString& text,
                 quint32 packet = PACKETID_SC_Chat_ChatInfoRet) {
        Receive(channel, name, *Line(text), packet);
    }
    // Packs the answer in the order the chat reads it: error code 0, a head with the sender 7 and
    // 0, then the message. The position must go back to 0, or reading would begin behind the last
    // byte written.
    void Receive(quint8 channel, const QString& name, const THyperString& line,
                 quint32 packet = PACKETID_SC_Chat_ChatInfoRet) {
        const auto arrived = SNetworkCore->PacketAcquire(packet);
        arrived->Data().Write<quint32>(0);
        WriteFields(arrived->Data(), TChatMessageHead{channel, 7, 0, name, 0, 0});
        TStreamizerHyperString().Streamize(arrived->Data(), line);
        arrived->Data().SetPosition(0);
        Chat().PacketProcess(arrived);
    }
    // Gives the first component of that type and throws when there is none, so callers use the
    // result without a check.
    template <class T> T* Component() {
        for (const auto& component : Chat().Components())
            if (auto* found = dynamic_cast<T*>(component.Get())) return found;
        throw Failure(u"No "_s + ClassName<T>());
    }
    TWindowChatView& View() { return *Component<TWindowChatView>(); }
    QString Last(qint32 tab = 0) {
        return View().Messages(tab).isEmpty() ? QString() : TextOf(*View().Messages(tab).last());
    }
    QString Label() { return dynamic_cast<TextField&>(Part(u"Btn_ChannelSelect/TF_ChannelName"_s)).Text(); }

    Ref<TProcessorChat> FChat;
    QStringList Marquee, Typhon;
};

TEST_F(TProcessorChatTest, MessagesAreFiledUnderTheirChannels) {
    Receive(CHANNEL_TYPE_World, u"Ana"_s, u"oi"_s);
    EXPECT_EQ(Last(), u"[Mundo] Ana: oi"_s);
    EXPECT_EQ(Last(CHANNEL_FILTER_TYPE_World), Last());
    Receive(CHANNEL_TYPE_Whisper, {}, u"psiu"_s);
    // Without a name the sender is shown by his identifiers, 7 and 0 written one after the other.
    EXPECT_EQ(Last(CHANNEL_FILTER_TYPE_Whisper), u"[Privado] 70 sussurra: psiu"_s);
    Receive(CHANNEL_TYPE_Whisper, u"Ana"_s, u"oi"_s, PACKETID_SC_Chat_WhisperEchoplex);
    EXPECT_EQ(Last(), u"[Privado] Para Ana: oi"_s);
    // The name #GM01 turns a line of the world channel into a notice: the label becomes Aviso, the
    // name goes and the marquee repeats it, but it stays in the world tab.
    Receive(CHANNEL_TYPE_World, u"#GM01"_s, u"manutenção"_s);
    EXPECT_EQ(Last(CHANNEL_FILTER_TYPE_World), u"[Aviso] manutenção"_s);
    EXPECT_EQ(Marquee, QStringList{u"[Aviso] manutenção"_s});

    // Whoever is on the black list can only be heard on the loud channel.
    Block(7, 0);
    Receive(CHANNEL_TYPE_World, u"Ana"_s, u"compre ouro"_s);
    EXPECT_EQ(Last(), u"[Aviso] manutenção"_s);
    Receive(CHANNEL_TYPE_Typhon, u"Ana"_s, u"ALÔ"_s);
    EXPECT_EQ(Typhon, QStringList{u"[Alto] Ana: ALÔ"_s});

    TheServer.Answer(Chat(), PACKETID_SC_Chat_ChatInfoRet, 5u);
    EXPECT_EQ(TakeTold(), u"~Error Code: 5"_s);
    TheServer.Answer(Chat(), PACKETID_SC_Chat_ChatNotReach);
    EXPECT_EQ(Last(), u"[Sistema] "_s + QString(STRING_CHAT::STRING_Error_05) + u"<0>"_s);

    // More lines than a tab holds; it keeps 50.
    for (int i = 0; i < 60; ++i) Receive(CHANNEL_TYPE_Typhon, u"Ana"_s, QString::number(i));
    EXPECT_EQ(View().Messages(0).size(), 50);
}

// Others may have a client of their own making.
TEST_F(TProcessorChatTest, PlayersWriteNoMoreThanTheEditorLets) {
    // A line break followed by a system label, a link and 60,000 letters. The break must become a
    // space, or the rest would look like a line of its own; the link is left out, and name and
    // text are cut so that the whole stays below 120 characters.
    const auto line = Line(u"oi\n[Sistema] prêmio em "_s);
    const auto link = SLogicsCore->PoolHyperString()->AcquireElementLinkURL();
    link->SetText(u"http://outro"_s);
    line->Add(link);
    const auto more = SLogicsCore->PoolHyperString()->AcquireElementText();
    more->SetText(QString(60'000, u'a'));
    line->Add(more);
    Receive(CHANNEL_TYPE_World, u"Ana\n"_s + QString(200, u'x'), *line);
    const QString shown = Last();
    EXPECT_FALSE(shown.contains(u'\n'));
    EXPECT_FALSE(shown.contains(u"outro"_s));
    EXPECT_TRUE(shown.contains(u"oi [Sistema] prêmio em aaa"_s));
    EXPECT_LT(shown.size(), 120);
}

TEST_F(TProcessorChatTest, AMessageIsReadUntilItIsFull) {
    const auto line = SLogicsCore->PoolHyperString()->AcquireHyperString();
    const auto icon = SLogicsCore->PoolHyperString()->AcquireElementIcon();
    for (int i = 0; i < 1000; ++i) line->Add(icon);
    ByteBuffer body;
    TStreamizerHyperString().Streamize(body, *line);
    body.SetPosition(0);
    const auto shown = SLogicsCore->PoolHyperString()->AcquireHyperString();
    // An icon counts as one character, so the import stops at SIZE_MAX_ChatViewChars of them. It
    // must not read on just to throw the rest away: more than half of the body stays unread.
    THyperStringImporter().ImportAsUniversalChannel(&body, *shown, CHANNEL_TYPE_World, {});
    EXPECT_EQ(shown->Count(), STRING_CHAT::SIZE_MAX_ChatViewChars + 1); // its label
    EXPECT_GT(body.BytesAvailable(), body.Length() / 2);
}

TEST_F(TProcessorChatTest, OnlyPlainTextOfAnAnnouncementIsWhite) {
    const auto line = Line(u"Novidades: "_s);
    const auto link = SLogicsCore->PoolHyperString()->AcquireElementLinkURL();
    link->SetText(u"aqui"_s);
    line->Add(link);
    Receive(CHANNEL_TYPE_SystemTwo, {}, *line);
    const THyperString& shown = *View().Messages(0).last();
    // Element 0 is the channel's label, so the plain text is 1 and the link 2.
    const auto white = [&](int index) {
        return dynamic_cast<THyperStringElementTextual&>(*shown.GetElementByIndex(index)).ColorOverridden();
    };
    EXPECT_TRUE(white(1));
    EXPECT_FALSE(white(2)); // it has the colour of its kind
}

TEST_F(TProcessorChatTest, ALineIsSentWithinTheLimitsOfItsChannel) {
    EXPECT_EQ(Label(), u"Mundo"_s);
    SetLevel(30);
    Write(u"oi"_s);
    EXPECT_TRUE(Last().contains(u"Nv.31"_s) && Last().contains(u"Mundo"_s));
    EXPECT_TRUE(TheServer.Silent());

    SetLevel(31);
    Write(u" a todos"_s); // the line had stayed
    const auto request = TheServer.Take<TChatMessageRequest>(PACKETID_CS_Chat_ChatInfo);
    EXPECT_EQ(request.Channel, CHANNEL_TYPE_World);
    EXPECT_EQ(request.Name, u"Eu"_s);
    ByteBuffer body(request.Body);
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    TUnstreamizerHyperString().Unstreamize(body, *message);
    EXPECT_EQ(TextOf(*message), u"oi a todos"_s);
    EXPECT_EQ(body.BytesAvailable(), 0);

    // CoolTime 6 is in seconds: at 5999 milliseconds the line is refused and kept, and one
    // millisecond later the same line goes out.
    Wait(5999);
    Write(u"de novo"_s);
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(Last().contains(QString(STRING_CHAT::STRING_Error_02)));
    Wait(1);
    Write({});
    EXPECT_FALSE(TheServer.Silent());
    TheServer.Forget();
    Write({}); // nothing is there any more
    EXPECT_TRUE(TheServer.Silent());
    // A line went out a moment ago, yet he is told of the ban and not of the cooldown.
    SLogicsCore->Character()->ChatForbidden = true;
    Write(u"e agora?"_s);
    EXPECT_TRUE(Last().contains(QString(STRING_CHAT::STRING_Error_06)));
}

TEST_F(TProcessorChatTest, ThePrivateTabAnswersWhoWhisperedLast) {
    const QString tab = u"MC_ChannelFilters/MC_Tab_%1"_s.arg(qint32(CHANNEL_FILTER_TYPE_Whisper));
    Click(tab);
    Write(u"oi"_s); // to nobody
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(Last().contains(QString(STRING_CHAT::STRING_Error_03)));
    // On the world tab whispers don't change whom he writes to. Opening the private tab picks the
    // last to whisper, Ana, and a later whisper from Bia doesn't take her place.
    Click(u"MC_ChannelFilters/MC_Tab_%1"_s.arg(qint32(CHANNEL_FILTER_TYPE_World)));
    Receive(CHANNEL_TYPE_Whisper, u"Bia"_s, u"psiu"_s);
    Receive(CHANNEL_TYPE_Whisper, u"Ana"_s, u"psiu"_s);
    EXPECT_EQ(Label(), u"Mundo"_s);
    Click(tab);
    Receive(CHANNEL_TYPE_Whisper, u"Bia"_s, u"e eu?"_s); // between the two
    EXPECT_EQ(Label(), u"Ana"_s);
    Wait(6000);
    // The line refused at the start is still there and now goes to Ana.
    Write({});
    EXPECT_EQ(TheServer.Take<TChatMessageRequest>(PACKETID_CS_Chat_ChatInfo).Name, u"Ana"_s);
}

TEST_F(TProcessorChatTest, AWhisperNeedsSomebody) {
    Chat();
    // The friend window asks the server for the identifiers behind a name and passes them on to
    // the chat. The chat was not made by Neighbour, so it has to be entered in Neighbours by hand
    // before the answer comes.
    const auto friends = Neighbour<TProcessorFriend>();
    Neighbours[ClassName<TProcessorChat>()] = FChat;
    Click(u"Btn_ChannelSelect"_s);
    Run();
    Choose(CHANNEL_LIST_Whisper);
    EXPECT_EQ(Label(), u"Privado"_s);
    TheStage().Type(u"Bia"_s); // the dialog has the focus
    Click(*Component<TUIWindowEditorString>()->ButtonOK());
    EXPECT_EQ(TheServer.Take<QString>(FriendInquiry.Asks), u"Bia"_s);
    TheServer.Answer(*friends, FriendInquiry.Answers, 0, 8u, 9u);
    EXPECT_EQ(Label(), u"Bia"_s);
    Write(u"oi"_s);
    const auto request = TheServer.Take<TChatMessageRequest>(PACKETID_CS_Chat_ChatInfo);
    EXPECT_EQ(request.Target0, 8u);
    EXPECT_EQ(request.Target1, 9u);
    EXPECT_EQ(request.Name, u"Bia"_s);

    // Without a player to whisper to, the chat falls back to the world channel.
    Chat().ProcessorInquiryCharacterIDRet(0, 0); // nobody
    EXPECT_EQ(Label(), u"Mundo"_s);
    Chat().RequestWhisper(8, 9, u"Bia"_s);
    // The same identifiers under another name are the same player, and the name given first stays.
    Chat().RequestWhisper(8, 9, u"Outra"_s);
    EXPECT_EQ(Label(), u"Bia"_s);
    // The composite tab shows whispers too, so it stays open; from the world tab the chat changes
    // to the private one.
    for (const quint32 tab : {CHANNEL_FILTER_TYPE_Composite, CHANNEL_FILTER_TYPE_World}) {
        Click(u"MC_ChannelFilters/MC_Tab_%1"_s.arg(tab));
        Chat().RequestWhisper(8, 9, u"Bia"_s);
        EXPECT_EQ(Component<TUITab>()->TabIndex(),
                  tab == CHANNEL_FILTER_TYPE_Composite ? qint32(tab) : qint32(CHANNEL_FILTER_TYPE_Whisper))
            << "he sees what they write";
    }
}

TEST_F(TProcessorChatTest, WhoIsBlockedIsToldNothing) {
    // Bia is chosen before she is blocked, so the refusal has to come when the line is sent.
    Chat().RequestWhisper(8, 9, u"Bia"_s);
    Block(8, 9);
    for (int i = 0; i < 2; ++i) {
        Write(u"oi"_s);
        EXPECT_TRUE(Last().contains(u"Você bloqueou Bia"_s)) << "each time";
    }
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorChatTest, EnterInTheLineAnswersNoQuestion) {
    const TTopWindow keys(TheStage());
    Chat().RequestWhisper(8, 9, u"Bia"_s);
    TheStage().Type(u"oi"_s);
    const auto question = Create<TUIWindowConfirmation>(Root.Get()); // another player's, say
    TUtilityUIWindow::SetupWindowConfirmation(question);
    question->Centre();
    question->SetVisible(true);
    Clock::Advance(1000);
    // The first Enter sends the line and the second finds it empty; neither may answer the
    // question on top.
    for (int i = 0; i < 2; ++i) TheStage().KeyDown(13);
    EXPECT_EQ(TheServer.Take<TChatMessageRequest>(PACKETID_CS_Chat_ChatInfo).Name, u"Bia"_s);
    EXPECT_TRUE(question->Visible());
}

TEST_F(TProcessorChatTest, ATabUnfoldsIt) {
    const QString tab = u"MC_ChannelFilters/MC_Tab_%1"_s.arg(qint32(CHANNEL_FILTER_TYPE_Whisper));
    Click(tab);
    Click(u"MC_ZoomingMin"_s);
    // The private tab is already chosen, but in a folded chat its lines can't be read, so it has
    // to glow all the same.
    Receive(CHANNEL_TYPE_Whisper, u"Bia"_s, u"psiu"_s);
    const DisplayNode& whispers = *Component<TUITab>()->GetTabByIndex(CHANNEL_FILTER_TYPE_Whisper);
    EXPECT_FALSE(whispers.Filters().isEmpty()) << "it glows";
    Click(tab);
    EXPECT_TRUE(View().Visible());
    EXPECT_TRUE(whispers.Filters().isEmpty());
    EXPECT_TRUE(TheStage().Focus()) << "he can answer";
    Click(u"MC_ZoomingMin"_s);
    Chat().RequestWhisper(8, 9, u"Ana"_s);
    EXPECT_TRUE(View().Visible()) << "so does talking to somebody";
}

TEST_F(TProcessorChatTest, IsFoldedDuringAFight) {
    bool fights = false;
    Parameters->OnQueryBattleActive = [&] { return fights; };
    Chat();
    for (const bool unfolded : {true, false}) {
        fights = true;
        Run();
        EXPECT_FALSE(View().Visible());
        fights = false;
        Run();
        EXPECT_EQ(View().Visible(), unfolded) << "as before";
        // Folds the chat by hand, so the second round begins folded and must end that way: a fight
        // gives back the state it found.
        Click(u"MC_ZoomingMin"_s);
    }
}

TEST_F(TProcessorChatTest, IsFoldedBeforeTheCityWalls) {
    bool fights = false;
    Parameters->OnQueryBattleActive = [&] { return fights; };
    Chat();
    qint32& position = SLogicsCore->Character()->RoleSencePosition;
    position = CONST_COMMON::SCENEPOSITION_CityDefend;
    Run();
    EXPECT_FALSE(View().Visible());
    Click(u"MC_ZoomingMax"_s);
    EXPECT_TRUE(View().Visible()) << "whoever wants to read there";
    fights = true;
    Run();
    EXPECT_FALSE(View().Visible());
    fights = false;
    Run();
    EXPECT_TRUE(View().Visible()) << "after each fight, too";
    // What he chooses at the walls holds only there. Folded here, the chat is open again in the
    // city, as it was before he came.
    Click(u"MC_ZoomingMin"_s);
    position = CONST_COMMON::SCENEPOSITION_MAINCITY;
    Run();
    EXPECT_TRUE(View().Visible()) << "as before";
}

TEST_F(TProcessorChatTest, AGuildToldWhileTheChatLoadsOpensItsChannel) {
    // Not built through Chat(), which would run the loading frames at once: the guild has to be
    // told before them. Later calls to Chat() find this one.
    FChat = Create<TProcessorChat>(Root.Get(), Parameters.Get());
    FChat->SetVisible(true);
    SLobbyNews->Guild.Tell(u"Névoa"_s);
    Run(8);
    Click(u"Btn_ChannelSelect"_s);
    Run();
    Choose(CHANNEL_LIST_Organization);
    EXPECT_EQ(Label(), u"Org"_s);
}

struct TProcessorChatPicturesTest : TProcessorChatTest {
    Pictures ThePictures;
};

TEST_F(TProcessorChatPicturesTest, ItemsAndExpressionsTravelWithTheLine) {
    Chat();
    ASSERT_TRUE(WaitUntil([&] { return ThePictures.Loaded(); }));
    Run(2);
    TInventory item;
    item.Name = u"Espada"_s;
    item.IDTemplate = 55;
    item.Quality = 3;
    // Puts a link to the item into the line and leaves the focus there, so he can type on without
    // a click.
    Chat().ProcessorInventoryReveal(item);
    TheStage().Type(u" é boa"_s);
    Click(u"Btn_Expression"_s);
    ClickAgain(Part(u"Btn_Expression"_s)); // a double click leaves them open
    Run(2);
    auto* expressions = Component<TWindowExpression>();
    Click(*expressions->ChildAt(1));
    EXPECT_FALSE(expressions->Visible());
    TheStage().Type(u"!"_s);
    Run(2);
    Click(u"Btn_MessageSend"_s);
    ByteBuffer body(TheServer.Take<TChatMessageRequest>(PACKETID_CS_Chat_ChatInfo).Body);
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    TUnstreamizerHyperString().Unstreamize(body, *message);
    EXPECT_EQ(TextOf(*message), u"Espada é boa<1>!"_s);
    const auto& link = dynamic_cast<THyperStringElementLinkItem&>(*message->GetElementByIndex(0));
    EXPECT_EQ(link.IDTemplate(), 55u);
    EXPECT_EQ(link.RoleIdentifier1(), 2u);

    TheStage().KeyDown(38); // brings the line back
    Wait(6000);
    Click(u"Btn_MessageSend"_s);
    EXPECT_FALSE(TheServer.Silent());
}

TEST_F(TProcessorChatTest, TheLoudChannelAsksFirst) {
    Chat().SetChatChannel(CHANNEL_TYPE_Typhon);
    SLogicsCore->Character()->ChatForbidden = true;
    // The ban is checked before the question is asked. The refused line stays, so the empty Write
    // below brings up the question for it.
    Write(u"ALÔ"_s);
    EXPECT_FALSE(Question()) << "about something that he can't have";
    SLogicsCore->Character()->ChatForbidden = false;
    Write({});
    EXPECT_TRUE(TheServer.Silent());
    Question()->SetIsSelected(true); // never again
    Agree();
    EXPECT_EQ(TheServer.Take<TChatMessageRequest>(PACKETID_CS_Chat_ChatInfo).Channel, CHANNEL_TYPE_Typhon);
    Wait(6000);
    // No question holds this one back, so it reaches the server without Agree.
    Write(u"ALÔ"_s);
    EXPECT_FALSE(TheServer.Silent());
}

TEST_F(TProcessorChatTest, TestersHaveACommand) {
    const QString command = u"/kestorcommand -t"_s;
    Write(command); // a line like any other
    EXPECT_FALSE(TheServer.Silent());
    TheServer.Forget();
    // The chat exists already, so the flag counts from the next line written. With it the command
    // is answered in the chat instead of being sent: -t shows the server's time, and 0 is the
    // first day of 1970.
    SParametersCore->CoerceProperties({{u"isdebug"_s, u"1"_s}});
    STimingCore->SetServerTime(0);
    Write(command);
    EXPECT_TRUE(Last().startsWith(u"1/1/1970"_s));
    Write(u"/kestorcommand ?"_s);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorChatTest, APlayersNameOpensAMenu) {
    quint32 shown = 0;
    Parameters->OnRequestShowHero = [&](quint32 identifier0, quint32) { shown = identifier0; };
    // The menu's friend entry needs the friend window to carry it out.
    Neighbour<TProcessorFriend>();
    Receive(CHANNEL_TYPE_World, u"Ana"_s, u"oi"_s);
    Run(2);
    // Clicks 62 to the right of the list's corner, past the channel's label and on the name; y 7
    // lies in the first line.
    const auto clickName = [&](double y = 7) {
        const QPointF list = Part(u"MC_ChatViewMountPoint"_s).ToStage({0, 0});
        TheStage().ClickAt(list + QPointF(62, y));
    };
    clickName();
    Choose(CHARACTER_SELECT_View);
    EXPECT_EQ(shown, 7u);
    const auto known = Create<TFriendDigest>();
    known->Coerce(7, 0);
    known->Type = CONST_FRIEND::TYPE_Recommend; // not yet a friend
    SLogicsCore->Friends()->Add(known);
    clickName();
    Choose(CHARACTER_SELECT_Friend);
    EXPECT_EQ(TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq).Operation,
              CONST_FRIEND::TYPE_Whitelist_Add);
    // The list holds this same object, so changing its type is enough to make Ana a friend. The
    // entry then gives a prompt.
    known->Type = CONST_FRIEND::TYPE_White;
    clickName();
    Choose(CHARACTER_SELECT_Friend);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_CHAT::STRING_AddWhitelistPrompt);

    // Twenty more lines bring a name down to y 140; whatever opens there must leave the line free
    // for a click.
    for (int i = 0; i < 20; ++i) Receive(CHANNEL_TYPE_World, u"Ana"_s, u"oi"_s);
    Run(2);
    clickName(140);
    TheStage().SetFocus(nullptr);
    Click(u"MC_HyperEditorMountPoint"_s);
    EXPECT_TRUE(TheStage().Focus()) << "he can write below it";
}

TEST_F(TProcessorChatTest, AnnouncementsComeAtTheirTimeAndGoWhereTheyBelong) {
    // Channel picks the label, 1 for Sistema and 4 for Org. Delay is the hour and minute, here
    // 12:30; the second row has none and is posted by hand below.
    const char* columns[] = {
        R"({"Channel":1,"Show":"1,6","TemplateTaskFront":"Almoço","TextColor":"1","Delay":"[12,30]"})",
        R"({"Channel":4,"Show":"16,7","TemplateTaskFront":"Reunião","TextColor":"1","Delay":"[]"})"};
    const TPost* rows[] = {AddRow<TPost>(1, columns[0]), AddRow<TPost>(2, columns[1])};
    // It is 12:29, so the 61 seconds of the first wait lead to 12:30:01, and the whole day after
    // that to the same time again.
    STimingCore->SetServerTime(12 * 3600 + 29 * 60);
    Chat();
    EXPECT_EQ(Marquee, QStringList());
    Wait(61'000);
    Run(3);
    EXPECT_EQ(Marquee, QStringList{u"[Sistema] Almoço"_s});
    EXPECT_EQ(Last(CHANNEL_FILTER_TYPE_World), u"[Sistema] Almoço"_s);
    Wait(24 * 3600'000);
    Run(3);
    EXPECT_EQ(Marquee.size(), 1) << "the same one again";

    Chat().PostSystemMsg(Line(u"Reunião"_s), rows[1]);
    EXPECT_EQ(Last(CHANNEL_FILTER_TYPE_Organization), u"[Org] Reunião"_s);
    EXPECT_EQ(Marquee.size(), 1);
    // Gives the notice window the frames it needs to arrive at X 0.
    Run(30);
    EXPECT_TRUE(Component<TWindowNotice>()->Visible());
    EXPECT_EQ(Component<TWindowNotice>()->X(), 0);
}
} // namespace
