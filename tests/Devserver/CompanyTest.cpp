/*
 * Runs the game server and several clients in one process and checks that what one player does
 * reaches the others, in the packets they get and in the state that World keeps. A Guest is such a
 * client: Ask sends a packet, and the Hear family waits for an answer or for news. Hear throws
 * away what came before the packet it wanted, so a test has to listen in the order in which the
 * server sends. Tests also change players directly through World::Here(), for instance to decide a
 * fight, and skip its clock instead of waiting.
 */
#include "Foundation/Network/TTransceiver.h"
#include "Logics/Awaken/AwakenPackets.h"
#include "Logics/Characters/FriendPackets.h"
#include "Logics/Mails/MailPackets.h"
#include "Logics/Mentorship/MentorshipPackets.h"
#include "Logics/Mentorship/TMentorship.h"
#include "Logics/NewActivity/TSystemActivities.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Platform/Session.h"
#include "Processors/Game/CreateCharNew/CreateCharPackets.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Processors/Game/Lobby/Daily/DailyWelfare/DailyWelfarePackets.h"
#include "Processors/Game/Lobby/Guild/FightPet/FightPetPackets.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildPackets.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/OrganizationalWarPackets.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Processors/Game/Lobby/Ladders/GlobalBattle/GlobalBattlePackets.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/GroupBattlePackets.h"
#include "Processors/Game/Lobby/Ladders/SummonBattle/SummonBattlePackets.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TopTeamPackets.h"
#include "Processors/Game/Lobby/Shell/Chat/ChatPackets.h"
#include "Processors/Game/Lobby/Social/Homeland/HomelandPackets.h"
#include "Processors/Game/Lobby/Social/MarryRank/MarryRankPackets.h"
#include "Processors/Game/Lobby/Social/Rank/RankPackets.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/MasterRoadPackets.h"
#include "Processors/Game/Login/LoginPackets.h"
#include "Resources/Constants/CONST_CHAT.h"
#include "Resources/Constants/CONST_MENTORSHIP.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "devserver/Counts.h"
#include "devserver/Friends.h"
#include "devserver/GuildCup.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/OwnGuild.h"
#include "devserver/Rooms.h"
#include "devserver/Titles.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameServers.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"
#include "tests/Wait.h"

#include <gmock/gmock.h>

using namespace CONST_NETWORK;
using CONST_MainScene::TOWNID_First;
using CONST_MainScene::TOWNID_Second;

namespace {
// A game that has come into the world, as far as the server can tell. Without an account it only knocks.
class Guest {
public:
    // Connects but sends no login. The timer calls Process every 5 ms, and a QTimer fires only
    // while an event loop runs, so the line moves on during the waits and not between two plain
    // statements.
    explicit Guest(GameServers& servers) : FLine(FPackets) {
        FFrames.callOnTimeout([this] { FLine.Process(); });
        FFrames.start(5);
        FLine.SetIsCipher(true);
        FLine.SetServerHost(u"127.0.0.1"_s);
        FLine.SetServerPort(servers.Gate.Port());
        FLine.Connect();
        EXPECT_TRUE(WaitUntil([&] { return FLine.ConnectionState() == TTransceiver::CONNECTIONSTATE_Connected; }));
    }
    // Logs in, enters the first town and takes the first list of roles, so that the next one
    // belongs to a real arrival; Meet counts on this. What the server sends before that list is
    // passed over here, so a test of the login packets has to use the other constructor and send
    // the token itself.
    Guest(GameServers& servers, const QString& account) : Guest(servers) {
        Ask(PACKETID_CS_Login_GateServerTransmitToken, TLoginToken{.OperatorUserID = account});
        Hear(PACKETID_SC_Account_CharInfoNtf);
        Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);
        Hear(PACKETID_SC_LOBBY_Town_NewRoleNtf); // the invented people
    }
    // The fold over the comma writes the fields from left to right, each in the wire form of its
    // own C++ type. The type of an argument therefore decides how it is sent: a plain 900 would go
    // out as an int where a qint16 is meant, so casts and suffixes in the calls matter.
    template <class... Fields> void Ask(quint32 identifier, const Fields&... fields) {
        const Ref<TPacket> packet = FPackets.Acquire(identifier);
        (Wire<Fields>::Write(packet->Data(), fields), ...);
        FLine.PacketTransmit(packet);
    }
    // The next packet of this kind: those before it are passed over.
    Ref<TPacket> Hear(quint32 identifier) {
        Ref<TPacket> packet;
        // The predicate runs repeatedly, so a packet found in an earlier round is kept and not
        // replaced by a later one. The inner loop drops for good what came before the first match.
        // When the wait runs out, the expectation fails but the test goes on, and the result is
        // null.
        EXPECT_TRUE(WaitUntil([&] {
            if (packet) return true;
            do packet = FLine.PacketReceive();
            while (packet && packet->Identifier() != identifier);
            return bool(packet);
        })) << identifier;
        return packet;
    }
    template <class T> T Hear(quint32 identifier) {
        // A packet that never came gives a default T, so the test can go on to its comparisons. T
        // is read from the start of the packet: where a result code stands in front, the caller
        // has to read that first.
        const Ref<TPacket> packet = Hear(identifier);
        return packet ? packet->Read<T>() : T();
    }
    // Looks for the UTF-8 text anywhere in the raw bytes, so it needs no knowledge of the packet's
    // fields and also finds other text, such as an amount. A null packet ends the loop, so a wait
    // that has run out isn't repeated for ever.
    void HearOf(const QString& name, quint32 identifier) { // the next one that names him
        Ref<TPacket> packet;
        do packet = Hear(identifier);
        while (packet && !packet->Data().Bytes().contains(name.toUtf8()));
    }
    TRolePacket Meet() { return Hear<TNewRolesPacket>(PACKETID_SC_LOBBY_Town_NewRoleNtf).Roles.value(0); }
    void Say(quint8 channel, quint32 to, const QByteArray& text) {
        Ask(PACKETID_CS_Chat_ChatInfo, TChatMessageRequest{channel, 0, to, {}, text});
    }
    // The packet starts with a result code, and && makes sure that it is read before the head.
    // Another code than 0 or a missing packet gives an empty head, which a caller can tell by its
    // empty name.
    TChatMessageHead Listen() {
        const Ref<TPacket> packet = Hear(PACKETID_SC_Chat_ChatInfoRet);
        return packet && packet->Read<quint32>() == 0 ? packet->Read<TChatMessageHead>() : TChatMessageHead();
    }

private:
    // The order matters: the line is built on the pool, so the pool comes first and goes last. The
    // timer stands at the end and is destroyed first, so it can't call Process on a line that is
    // gone.
    TPoolPacket FPackets;
    TTransceiver FLine;
    QTimer FFrames; // whatever the test is waiting for
};

struct CompanyTest : testing::Test {
    const Session TheSession;
    GameServers Servers;

    // Moves the clock to the next midnight, so that a whole day lies ahead: at 23:50 it skips 600
    // seconds.
    static void SkipNight() { // for what no midnight may come between
        World::Here().Skip(Today().addDays(1).startOfDay().toSecsSinceEpoch() - Now());
    }
    // Reads the mailbox out of the player's saved form and adds 1 for each letter whose text has
    // the prize mark, as the bool from contains counts as 0 or 1.
    static int Prizes(const QString& account) { // that letters tell of
        const Value all = World::Here().Named(account).All();
        int prizes = 0;
        for (const Value& letter : all[u"States"][u"Mail"][u"Content"][u"All"].AsList())
            prizes += letter[u"Detail"].ToText().contains(u"Prêmio: ");
        return prizes;
    }
    // Waits for the next guild info, which has no result code in front. It sends no request, so it
    // also catches what the server pushes after somebody else's act; where nothing is pushed, the
    // test has to ask first.
    static TBaseOrganization Guild(Guest& guest) {
        TBaseOrganization guild;
        ReadFields(guest.Hear(PACKETID_SC_Organization_GetGulidInfoRet)->Data(), guild);
        return guild;
    }
};

TEST_F(CompanyTest, TwoMeetTalkAndPart) {
    Guest ana(Servers, u"ana"_s);
    auto rui = std::make_unique<Guest>(Servers, u"rui"_s);
    // Each sees the other: first is ana as rui sees her, and second is rui as ana sees him. Many
    // of the later tests use the same names in the same way.
    const TRolePacket first = rui->Meet(), second = ana.Meet();
    EXPECT_NE(first.RoleName, second.RoleName);
    EXPECT_NE(first.Identifier1, second.Identifier1);

    rui->Ask(PACKETID_CS_LOBBY_Town_Move, qint16(900), qint16(530));
    const auto walk = ana.Hear<TRoleMovePacket>(PACKETID_SC_LOBBY_Town_RoleMove);
    EXPECT_EQ(std::tuple(walk.Identifier1, walk.MapX, walk.MapY), std::tuple(second.Identifier1, 900, 530));

    // World chat names no receiver, a whisper names ana by her number. Both times she must hear
    // the number and name of the sender, which rui's request doesn't contain, so the server has to
    // add them.
    for (const auto& [channel, to] :
         {std::pair(CONST_CHAT::CHANNEL_TYPE_World, 0u), {CONST_CHAT::CHANNEL_TYPE_Whisper, first.Identifier1}}) {
        rui->Say(quint8(channel), to, "Oi");
        const TChatMessageHead heard = ana.Listen();
        EXPECT_EQ(std::tuple(heard.Channel, heard.Sender1, heard.Name),
                  std::tuple(quint8(channel), second.Identifier1, second.RoleName));
    }
    rui->Ask(MailSend.Asks, TMailSend{first.RoleName, u"Treino"_s, u"Amanhã?"_s});
    const Ref<TPacket> letter = ana.Hear(PACKETID_SC_Mail_MailRecNtf);
    // The comma reads the result code, drops it and goes on to the letter behind it. Later tests
    // use the same idiom.
    EXPECT_EQ((letter->Read<quint32>(), letter->Read<TMailLetter>().Name), second.RoleName);

    // Entering the arena takes rui out of the town without closing his line, so ana is told that
    // he is gone. When he returns she must see him at 900, where he had walked before.
    rui->Ask(PACKETID_CS_Enter_Arena);
    EXPECT_EQ((ana.Hear<TFriendKey>(PACKETID_SC_LOBBY_Town_RemoveRole).Identifier1), second.Identifier1);
    rui->Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);
    EXPECT_EQ(ana.Meet().MapX, 900); // where he stood
    rui->Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_Second);
    EXPECT_EQ((ana.Hear<TFriendKey>(PACKETID_SC_LOBBY_Town_RemoveRole).Identifier1), second.Identifier1);
    rui->Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);
    EXPECT_EQ(ana.Meet().Identifier1, second.Identifier1);
    rui.reset();
    EXPECT_EQ((ana.Hear<TFriendKey>(PACKETID_SC_LOBBY_Town_RemoveRole).Identifier1), second.Identifier1);
    ana.Say(CONST_CHAT::CHANNEL_TYPE_Whisper, second.Identifier1, "Oi?");
    ana.Hear(PACKETID_SC_Chat_ChatNotReach);
}

TEST_F(CompanyTest, WhoHasNotComeInCanOnlyDoThat) {
    const auto create = [](Guest& guest, const QString& name) {
        guest.Ask(PACKETID_CS_CREATECHAR_CreateChar, TCreateCharRequest{name});
    };
    // These three only connect. One asks for a character and one for a town without any login; the
    // check on Intruso further down shows that no character came of it.
    Guest stranger(Servers), lost(Servers), rui(Servers);
    create(stranger, u"Intruso"_s);
    lost.Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);

    Servers.Gate.Answers.Newcomers.insert(u"rui"_s);
    rui.Ask(PACKETID_CS_Login_GateServerTransmitToken, TLoginToken{.OperatorUserID = u"rui"_s});
    rui.Hear(PACKETID_SC_CREATECHAR_CreateCharCmd);
    rui.Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);
    // A name with a # mark, one of 41 characters and an empty one get a code other than 0, and Rui
    // gets 0. They are tried on one connection, so a refusal must leave him free to try again.
    for (const QString& name : {u"#GM01"_s, QString(41, u'a'), QString(), u"Rui"_s}) {
        create(rui, name);
        EXPECT_EQ(rui.Hear<quint32>(PACKETID_SC_CREATECHAR_CreateCharRet) == 0, name == u"Rui") << name.toStdString();
    }
    rui.Hear(PACKETID_SC_Account_CharInfoNtf);
    EXPECT_FALSE(World::Here().Called(u"Intruso"_s));

    // A second login on a line that already belongs to rui must not bring ana into the world.
    // After the chat packet of 70,000 bytes two of the three connections are left, so one has been
    // closed.
    rui.Ask(PACKETID_CS_Login_GateServerTransmitToken, TLoginToken{.OperatorUserID = u"ana"_s}); // he is somebody
    rui.Ask(PACKETID_CS_Chat_ChatInfo, QByteArray(70'000, 'x'));
    EXPECT_TRUE(WaitUntil([&] { return Servers.Gate.Players().size() == 2; }));
    EXPECT_FALSE(World::Here().Knows(u"ana"_s));
}

TEST_F(CompanyTest, LettersAreAsLongAsTheirFormAndAFullMailboxKeepsGifts) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    rui.Ask(MailSend.Asks, TMailSend{rui.Meet().RoleName, QString(9'000, u's'), QString(50'000, u'd')});
    const Ref<TPacket> packet = ana.Hear(PACKETID_SC_Mail_MailRecNtf);
    const auto letter = (packet->Read<quint32>(), packet->Read<TMailLetter>());
    EXPECT_EQ(letter.Subject.size(), 30);
    EXPECT_EQ(letter.Detail.size(), 300);

    Player& reader = World::Here().Named(u"ana"_s);
    // The letter with the gift is older than the 300 without one that follow. A box that ends at
    // 200 has to drop more than a hundred letters, and by age the gift would be among them, yet it
    // must stay. The newest letter, 300, stands at the end.
    SendLetter(reader, u"Rui"_s, u"Presente"_s, {}, {{0, 0, 1}});
    for (int i = 1; i <= 300; ++i) SendLetter(reader, u"Rui"_s, QString::number(i), {});
    QStringList subjects;
    const Value all = reader.All();
    for (const Value& each : all[u"States"][u"Mail"][u"Content"][u"All"].AsList())
        subjects += each[u"Subject"].ToText();
    EXPECT_EQ(subjects.size(), 200);
    EXPECT_TRUE(subjects.contains(u"Presente"_s));
    EXPECT_EQ(subjects.last(), u"300"_s);
}

TEST_F(CompanyTest, WhatOthersDoWithHimIsWritten) {
    constexpr qint32 ring = 14211710;
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const TRolePacket first = rui.Meet(), second = ana.Meet();
    const auto letter = [](Guest& reader) {
        const Ref<TPacket> packet = reader.Hear(PACKETID_SC_Mail_MailRecNtf);
        return (packet->Read<quint32>(), packet->Read<TMailLetter>());
    };
    TFriendKey toRui;
    toRui.Identifier1 = second.Identifier1;

    const quint32 guild = OwnGuild(World::Here().Named(u"ana"_s)).OrgId;
    rui.Ask(PACKETID_CS_Organization_QuitGuildReq);
    // rui has left his guild, so he is free to apply. The two rounds are refusal and acceptance.
    // In both he gets a letter with ana's name, and his application goes back to 0 in a guild info
    // that he hasn't asked for; they are in one guild after the second round but not after the
    // first.
    for (const bool accept : {false, true}) {
        rui.Ask(PACKETID_CS_Organization_ApplyJoinGulidReq, guild);
        rui.Hear(PACKETID_SC_Organization_ApplyJoinGulidRet);
        rui.Ask(PACKETID_CS_Organization_GetGulidInfoReq);
        EXPECT_EQ(Guild(rui).OrgApplied, guild);
        TOrgConfirm confirm;
        confirm.Accept = accept;
        confirm.Keys = {toRui};
        ana.Ask(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, confirm);
        EXPECT_EQ(letter(rui).Name, first.RoleName);
        EXPECT_EQ(Guild(rui).OrgApplied, 0);
        EXPECT_EQ(AreInOneGuild(World::Here().Named(u"ana"_s), World::Here().Named(u"rui"_s)), accept);
    }
    ana.Ask(PACKETID_CS_Organization_KickMemberReq, toRui);
    EXPECT_THAT(letter(rui).Detail.toStdString(), testing::HasSubstr("Lua Nova"));

    // The ring has to be in her bag before the request that uses it. The proposal reaches rui as a
    // letter from her, his yes is announced to both in chat, and she gets a letter from him.
    World::Here().Named(u"ana"_s).Give(ring);
    ana.Ask(Marry.Asks, TMarryRequest{toRui, ring});
    EXPECT_EQ(letter(rui).Name, first.RoleName);
    rui.Ask(MarryAgree.Asks, true);
    for (Guest* each : {&ana, &rui}) each->HearOf(u"Felicidades"_s, PACKETID_SC_Chat_ChatInfoRet);
    EXPECT_EQ(letter(ana).Name, second.RoleName);
    // rui picks plot 0 and renames the home, and ana reads the result, so the home must be one for
    // both. Plot 1 is left alone and serves for comparison with the time of the picked one.
    rui.Ask(PickRoses.Asks, TPickRoses{{}, {0}});
    rui.Ask(HomeRename.Asks, u"Lar da Lua"_s);
    ana.HearOf(u"Lar da Lua"_s, MarriedInfo.Answers);
    ana.Ask(MarriedInfo.Asks);
    const auto home = ana.Hear<TMarriedInfo>(MarriedInfo.Answers);
    EXPECT_GT(home.Charm, 0); // it is the couple's
    EXPECT_NE(home.Lands[0].Time, home.Lands[1].Time);
    // Gives the answer code and the gold that was taken, from the balance before the request and
    // after its answer. The price is common to the couple: ana pays 50, which raises it to 100.
    // rui still goes by 50, so his first try is refused and costs nothing, and his second takes
    // 100.
    const auto paysForPlot = [](Guest& buyer, const QString& account) {
        const Player& player = World::Here().Named(account);
        const quint64 before = player.Amount(CONST_CHARACTER::BASEINFOINDEX_Gold);
        buyer.Ask(BuyLand.Asks);
        const auto result = buyer.Hear<quint32>(BuyLand.Answers);
        return std::pair(result, before - player.Amount(CONST_CHARACTER::BASEINFOINDEX_Gold));
    };
    EXPECT_EQ(paysForPlot(ana, u"ana"_s), std::pair(0u, quint64(50)));
    EXPECT_EQ(paysForPlot(rui, u"rui"_s), std::pair(Refusal::PriceHasRisen, quint64(0))) << "was asked for 50, too";
    EXPECT_EQ(paysForPlot(rui, u"rui"_s), std::pair(0u, quint64(100)));
    Guest guest(Servers, u"ivo"_s);
    // ivo looks up the home by rui's number and must find the same land name, with rui as hostess.
    // The ranking lists the couple once, under ana as host.
    guest.Ask(FriendHomes.Asks, TFriendKeys{{toRui}});
    const TFriendHome seen = guest.Hear<TFriendHomes>(FriendHomes.Answers).Homes.value(0);
    EXPECT_EQ(seen.LandName, home.LandName);
    EXPECT_EQ(seen.Hostess, second.RoleName);
    guest.Ask(MarryRanking.Asks);
    EXPECT_EQ(
        std::ranges::count(guest.Hear<TMarryRanks>(MarryRanking.Answers).MarryRanks, first.RoleName, &TMarryRank::Host),
        1);
}

TEST_F(CompanyTest, LettersFindWhoHasAnotherNameAndNobodyElseAnswersThem) {
    constexpr quint32 seal = 14100005;
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const QString before = rui.Meet().RoleName;
    // The seal gives ana the name Kaede. Its answer is awaited, so the letter to her old name is
    // written after the change and must still find her.
    World::Here().Named(u"ana"_s).Give(seal);
    ana.Ask(BagUse.Asks, TUseApplianceRequest{.IDTemplate = seal, .Quantity = 1, .Text = u"Kaede"_s});
    ana.Hear(BagUse.Answers);
    rui.Ask(MailSend.Asks, TMailSend{before, u"Treino"_s, u"Amanhã?"_s});
    ana.Hear(PACKETID_SC_Mail_MailRecNtf);
    rui.Hear(MailSend.Answers);
    rui.Ask(MailSend.Asks, TMailSend{u"Ninguém"_s, u"Treino"_s, u"Amanhã?"_s});
    EXPECT_EQ(rui.Hear<quint32>(MailSend.Answers), Refusal::NobodyCalledSo);
}

TEST_F(CompanyTest, ARingWithoutAYesComesBack) {
    constexpr quint32 ring = 14211710;
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    TFriendKey toRui;
    toRui.Identifier1 = ana.Meet().Identifier1;
    Player& suitor = World::Here().Named(u"ana"_s);
    suitor.Give(ring);
    // In the first round answers is true and rui sends false, a no in time. In the second three
    // days pass and he sends true, which no longer counts. While the proposal is open the ring is
    // out of her bag, with a count of 0; both ways it comes back with a letter, to a count of 1.
    for (const bool answers : {true, false}) {
        ana.Ask(Marry.Asks, TMarryRequest{toRui, ring});
        EXPECT_EQ(rui.Hear<TMarriedInfo>(MarriedInfo.Answers).RingId, ring);
        EXPECT_EQ(suitor.Items.Count(ring), 0);
        if (!answers) World::Here().SkipDays(3);
        rui.Ask(MarryAgree.Asks, !answers); // too late
        ana.Hear(PACKETID_SC_Mail_MailRecNtf);
        EXPECT_EQ(suitor.Items.Count(ring), 1);
    }
}

TEST_F(CompanyTest, WhoBeginsAnewTakesLeave) {
    using namespace CONST_MENTORSHIP;
    constexpr quint32 ring = 14211710;
    Guest ana(Servers, u"ana"_s);
    auto rui = std::make_unique<Guest>(Servers, u"rui"_s);
    const quint32 first = rui->Meet().Identifier1, second = ana.Meet().Identifier1;
    Player &stays = World::Here().Named(u"ana"_s), &comes = World::Here().Named(u"eva"_s); // without a character yet
    // Reads the duty of the first entry in the guild as ana sees it. It is member once she has
    // handed over the lead, and leader again when rui has begun anew.
    const auto duty = [&] { return OwnGuild(stays).Members.value(0).OrgDuties; };

    // With a single hero left she can be made rui's disciple. This is the first of the ties set up
    // here; friendship, the lead of the guild, a proposal with a ring and a field in the summon
    // battle follow. Each has to be undone when he begins anew.
    stays.Heros.resize(1); // she will lose
    rui->Ask(PACKETID_CS_Mentorship_CommandReq, TMentorshipCommand{quint8(COMMAND_Arrest), 0, 0, first});
    EXPECT_EQ(ana.Hear<TMentorship>(PACKETID_SC_Mentorship_LoadBaseDataRet).Identity, IDENTITY_Disciple);
    TFriendOperation adds;
    adds.Operation = CONST_FRIEND::TYPE_Whitelist_Add;
    adds.Keys.emplaceBack().Identifier1 = second;
    ana.Ask(PACKETID_CS_Friend_ProcessFriendReq, adds);
    TOrgSwitchPower leads;
    leads.Identifier1 = second;
    leads.Duty = DUTY_Leader;
    ana.Ask(GuildSwitchPower.Asks, leads);
    stays.Give(ring);
    ana.Ask(Marry.Asks, TMarryRequest{adds.Keys[0], ring});
    rui->Hear(MarriedInfo.Answers);
    rui->Ask(SummonBattleOccupy.Asks, TSummonBattleOccupy{0, 1, 2});
    ana.Hear(SummonBattleField.Answers);
    EXPECT_TRUE(FriendsOf(stays).contains(second));
    // Reads the next friend list that ana gets and picks rui's entry by his number, so he has to
    // be among her friends when this is called.
    const auto listed = [&] {
        const Ref<TPacket> list = ana.Hear(PACKETID_SC_Friend_LoadFriendResult);
        EXPECT_EQ(list->Read<quint32>(), 0);
        const auto entries = list->Read<TFriendEntries>().Entries;
        return *std::ranges::find(entries, second, &TFriendEntry::Identifier1);
    };
    // The level is changed in the world without a packet, so a list that shows 77 was built from
    // his present state. The list comes before the answer to the state request, and the two have
    // to be heard in this order.
    World::Here().Named(u"rui"_s).Heros[0].Hero.Level = 77;
    ana.Ask(PACKETID_CS_Friend_FriendState, TFriendKeys{adds.Keys});
    EXPECT_EQ(listed().Level, 77);
    ana.Hear(PACKETID_SC_Friend_FriendState);
    EXPECT_EQ(duty(), DUTY_Member);

    World::Here().Named(u"rui"_s).Character.NickName = u"Outro nome"_s;
    rui.reset();
    const TFriendEntry gone = listed();
    EXPECT_FALSE(gone.IsOnline);
    EXPECT_EQ(gone.Name, u"Outro nome");
    World::Here().BeginAnew(u"rui"_s);
    EXPECT_EQ(ana.Hear<TMentorship>(PACKETID_SC_Mentorship_LoadBaseDataRet).Identity, IDENTITY_Freedom);
    EXPECT_FALSE(ana.Hear(SummonBattleField.Answers)->Data().Bytes().contains("Outro nome")) << "his field is free";
    EXPECT_FALSE(FriendsOf(stays).contains(second));
    EXPECT_EQ(duty(), DUTY_Leader);
    EXPECT_EQ(stays.Items.Count(ring), 1);
    comes.Beginner = true;
    EXPECT_TRUE(FriendsOf(comes).isEmpty());
    EXPECT_GT(World::Here().NewNumber(), second); // which is nobody else's
}

TEST_F(CompanyTest, AnOlderSaveIsMendedAsItsPlayerComesIn) {
    constexpr quint32 ring = 14211710;
    auto ana = std::make_unique<Guest>(Servers, u"ana"_s), rui = std::make_unique<Guest>(Servers, u"rui"_s);
    Player& stays = World::Here().Named(u"ana"_s);
    TFriendOperation adds;
    adds.Operation = CONST_FRIEND::TYPE_Whitelist_Add;
    const quint32 second = adds.Keys.emplaceBack().Identifier1 = ana->Meet().Identifier1;
    ana->Ask(PACKETID_CS_Friend_ProcessFriendReq, adds);
    stays.Give(ring);
    ana->Ask(Marry.Asks, TMarryRequest{adds.Keys[0], ring});
    rui->Hear(MarriedInfo.Answers);
    rui->Ask(MarryAgree.Asks, true);
    EXPECT_EQ(ana->Hear<TMarriedInfo>(MarriedInfo.Answers).Status, 1);
    ana.reset();
    rui.reset();
    Player& left = World::Here().Named(u"rui"_s);
    // The save is touched only after the world has let go of rui's connection. Clearing his heroes
    // by hand skips what BeginAnew tells the others, so ana's friend list and marriage still point
    // to somebody without a character.
    ASSERT_TRUE(WaitUntil([&] { return !left.Connection; }));
    left.Heros.clear(); // of which nobody was told
    for (int i = 0; i < 20; ++i) SendLetter(stays, u"Rui"_s, u"Oi"_s, QString(900'000, u'a'));

    // The mending happens as she logs in: rui is off her friend list before she asks about it, and
    // the marriage status, which was 1 above, reads 0.
    ana = std::make_unique<Guest>(Servers, u"ana"_s);
    EXPECT_FALSE(FriendsOf(stays).contains(second));
    ana->Ask(MarriedInfo.Asks);
    EXPECT_EQ(ana->Hear<TMarriedInfo>(MarriedInfo.Answers).Status, 0);
    ana->Ask(PACKETID_CS_Mail_InitDataReq);
    ana->Hear(PACKETID_SC_Mail_InitDataRep);
}

TEST_F(CompanyTest, WhoIsAwayHearsOfHisPartyWhenHeIsBack) {
    constexpr quint32 ring = 14211710;
    Guest ana(Servers, u"ana"_s);
    auto rui = std::make_unique<Guest>(Servers, u"rui"_s);
    const Player& away = World::Here().Named(u"rui"_s);
    TFriendKey toRui;
    toRui.Identifier1 = ana.Meet().Identifier1;
    World::Here().Named(u"ana"_s).Give(ring);
    ana.Ask(Marry.Asks, TMarryRequest{toRui, ring});
    rui->Hear(MarriedInfo.Answers);
    rui->Ask(MarryAgree.Asks, true);
    ana.Hear(MarriedInfo.Answers);
    ana.Ask(MarrySettime.Asks, 1);
    ana.Hear(MarrySettime.Answers);
    for (quint32 number = FRIEND_First; number < FRIEND_First + 5; ++number) {
        TFriendKey other;
        other.Identifier1 = number;
        ana.Ask(PickRoses.Asks, TPickRoses{other, {0, 1, 2}});
        ana.Hear(PickRoses.Answers);
    }
    rui.reset();
    ASSERT_TRUE(WaitUntil([&] { return !away.Connection; }));
    // Two days pass with rui away, and ana's request is answered in that time. His save must still
    // hold a party time other than 0, so that there is something to tell him later.
    World::Here().SkipDays(2);
    ana.Ask(HomeRename.Asks, u"Lar da Lua"_s);
    ana.Hear(HomeRename.Answers);
    EXPECT_NE(away.All()[u"States"][u"Married"][u"Content"][u"PartyAt"].ToInt(), 0);

    const auto plots = [] {
        return World::Here()
            .Named(u"ana"_s)
            .All()[u"States"][u"Married"][u"Content"][u"Home"][u"Lands"]
            .AsList()
            .size();
    };
    // Her own request settles the party, and the home has 4 plots. ivo then comes to the same home
    // through rui, whose save had still kept the party. The count has to stay at 4, or one party
    // would bring two plots.
    ana.Ask(MarriedInfo.Asks);
    ana.Hear(MarriedInfo.Answers);
    EXPECT_EQ(plots(), 4); // the party has brought one
    Guest ivo(Servers, u"ivo"_s);
    ivo.Ask(PickRoses.Asks, TPickRoses{toRui, {0}});
    ivo.Hear(PickRoses.Answers);
    EXPECT_EQ(plots(), 4);
}

TEST_F(CompanyTest, AMasterAndHisDiscipleBothKnowIt) {
    using namespace CONST_MENTORSHIP;
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const TRolePacket first = rui.Meet(), second = ana.Meet();
    World::Here().Named(u"rui"_s).Heros.resize(1); // he will lose
    // The first round makes rui a disciple and puts ana's name into his data; the second sets him
    // free and must clear the name again. The command is hers, so he gets his data unasked.
    for (const auto& [command, identity] :
         {std::pair(COMMAND_Arrest, IDENTITY_Disciple), {COMMAND_Release, IDENTITY_Freedom}}) {
        ana.Ask(PACKETID_CS_Mentorship_CommandReq, TMentorshipCommand{quint8(command), 0, 0, second.Identifier1});
        const auto mentorship = rui.Hear<TMentorship>(PACKETID_SC_Mentorship_LoadBaseDataRet);
        EXPECT_EQ(mentorship.Identity, identity);
        EXPECT_EQ(mentorship.MasterName, identity == IDENTITY_Disciple ? first.RoleName : QString());
    }
    ana.Ask(PACKETID_CS_Mentorship_CommandReq, TMentorshipCommand{quint8(COMMAND_Arrest), 0, 0, second.Identifier1});
    rui.Ask(PACKETID_CS_Mentorship_CommandReq, TMentorshipCommand{quint8(COMMAND_Interaction), 1});
    rui.Hear(PACKETID_SC_Mentorship_IntercationRet);
    const Ref<TPacket> log = rui.Hear(PACKETID_SC_Mentorship_InteractionLogRet);
    EXPECT_EQ((log->Read<quint32>(), log->Read<TInteractionLog>().Entries[0].Who), second.RoleName);
    rui.Ask(PACKETID_CS_Mentorship_CommandReq, TMentorshipCommand{quint8(COMMAND_Redeem)});
    EXPECT_TRUE(ana.Hear<TMentorship>(PACKETID_SC_Mentorship_LoadBaseDataRet).DiscipleList.isEmpty());
}

TEST_F(CompanyTest, AGuildIsTheSameForAllWhoAreInIt) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const quint32 second = ana.Meet().Identifier1;
    rui.Ask(PACKETID_CS_Organization_GetGulidInfoReq);
    const TBaseOrganization before = Guild(rui);
    EXPECT_EQ(before.OrgPower, DUTY_Member);

    // ana changes money, notice and technique, and rui reads them from infos that he hasn't asked
    // for. The log entry with the 1000 is heard before the info with the new sum, so the calls
    // keep that order.
    ana.Ask(PACKETID_CS_Organization_DonateReq, 1000u);
    rui.HearOf(u"1000"_s, PACKETID_SC_Organization_GuildLogRet);
    EXPECT_EQ(Guild(rui).OrgMoney, before.OrgMoney + 1000);
    ana.Ask(PACKETID_CS_Organization_BoardModifyReq, u"Treino às oito"_s);
    EXPECT_EQ(Guild(rui).OrgNotice(), u"Treino às oito");
    ana.Ask(PACKETID_CS_Organization_UpGradeGuildTechReq, 1u);
    EXPECT_EQ(Guild(rui).OrgAddition[0].level, before.OrgAddition[0].level + 1);
    // Her upgrade has raised the price that he last saw. His request is refused, so he can't spend
    // more than he meant to.
    rui.Ask(PACKETID_CS_Organization_UpGradeGuildTechReq, 1u); // sent when it cost less
    EXPECT_EQ(rui.Hear<quint32>(PACKETID_SC_Organization_UpGradeGuildTechRet), Refusal::PriceHasRisen);
    ana.Ask(PACKETID_CS_Organization_AddExpReq);
    ana.Hear(PACKETID_SC_Organization_AddExpRet);
    const auto seen = [&] {
        const Ref<TPacket> packet = rui.Hear(PACKETID_SC_Organization_ShowRet);
        return (packet->Read<quint32>(), packet->Read<TBasicTreasureTree>());
    };
    const auto tree = [&] {
        rui.Ask(PACKETID_CS_Organization_ShowReq, 0u);
        return seen();
    };
    const TBasicTreasureTree grown = seen();
    EXPECT_EQ(grown.TreeCurrentExp, 210);
    EXPECT_EQ(grown.OperatingShowInfos[0].AddExp, 60);
    ana.Ask(PACKETID_CS_Organization_WateringUserFruitReq, 0u, second);
    EXPECT_EQ(seen().UserFruitInfos[1].FruitMatureTime, grown.UserFruitInfos[1].FruitMatureTime - 120);
    rui.Ask(PACKETID_CS_AutoWatering_User_Fruit_Req);
    EXPECT_EQ(std::ranges::count(tree().UserWaterInfos, 0u, &TUserWaterInfo::NextWaterTime), 1); // six times a day

    TOrgAssign gift;
    gift.Entry = UInt64(1);
    gift.Identifier1 = second;
    ana.Ask(PACKETID_CS_Organization_AssignGulidDepotReq, gift);
    const Ref<TPacket> depot = rui.Hear(PACKETID_SC_Organization_LoadGulidDepotRet);
    EXPECT_EQ((depot->Read<quint32>(), depot->Read<TOrgDepot>().Entries.size()), 1);

    ana.Ask(GuildSealPanel.Asks);
    const TSealPanel seal = ana.Hear<TSealPanel>(GuildSealPanel.Answers);
    rui.Ask(GuildSealApply.Asks);
    EXPECT_EQ(ana.Hear<TSealPanel>(GuildSealPanel.Answers).CurApplyCount, seal.CurApplyCount + 1);
    ana.Ask(GuildSealCall.Asks);
    rui.HearOf(World::Here().Named(u"ana"_s).Character.NickName, PACKETID_SC_Post_NotifyInfo);

    Player &her = World::Here().Named(u"ana"_s), &him = World::Here().Named(u"rui"_s);
    const auto isCalled = [&] {
        using namespace CONST_ORGANIZATION;
        return Schedule::Of(him).Status(TYPE_ORGACTIVITY_AnimalSeal) == STATUS_ORGACTIVITY_Battle;
    };
    // He gives 500 and leaves. The call to the sealed beast belongs to the guild and must end for
    // him with it. When he has joined again, the call is back, but the 500 must no longer count as
    // his contribution of the day.
    rui.Ask(PACKETID_CS_Organization_DonateReq, 500u);
    rui.Ask(PACKETID_CS_Organization_QuitGuildReq);
    rui.Hear(PACKETID_SC_Organization_QuitGuildRet);
    EXPECT_FALSE(isCalled());
    // The exchange sets his level to 30 and keeps the old one, which is put back after the loop.
    // Outside the guild the villagers must be measured by him alone, so their level is what
    // LevelBeside gives for him and their strength.
    const quint32 level = std::exchange(him.Heros[0].Hero.Level, 30u);
    for (const TRivalPlayer& rival : Villagers(him))
        EXPECT_EQ(rival.Level, LevelBeside(him, rival.Strength)) << "they grow with her, but he isn't of her guild";
    him.Heros[0].Hero.Level = level;
    rui.Ask(PACKETID_CS_Organization_ApplyJoinGulidReq, OwnGuild(her).OrgId);
    rui.Hear(PACKETID_SC_Organization_ApplyJoinGulidRet);
    TOrgConfirm accepts;
    accepts.Keys.emplaceBack().Identifier1 = second;
    accepts.Accept = true;
    ana.Ask(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, accepts);
    ana.Hear(PACKETID_SC_Organization_ConfirmApplyJoinGuildRet);
    EXPECT_TRUE(isCalled());
    EXPECT_EQ(OwnGuild(him).Members[0].TodayContribution, 0) << "he has given nothing since he is in it";
    EXPECT_EQ(tree().UserWaterCount, 0) << "a day has no more in it for who leaves and comes back";
    him.Heros[0].Hero.Level = her.Level() + 20;
    for (const auto& member : OwnGuild(her).Members)
        EXPECT_EQ(Acquaintance(him, member.Identifier1).Level, member.PlayerLevel) << member.PlayerName.toStdString();

    // As vice leader he is sent the number of waiting applications. ana refuses the first one on
    // her list, read from behind the result code, and his number must fall by one.
    TOrgSwitchPower leads;
    leads.Identifier1 = second;
    leads.Duty = DUTY_Vice;
    ana.Ask(GuildSwitchPower.Asks, leads);
    const auto applicants = [&] { return rui.Hear<qint32>(PACKETID_SC_Organization_NewApplyListRet); };
    const qint32 waiting = applicants();
    ana.Ask(PACKETID_CS_Organization_LoadApplyListReq);
    const Ref<TPacket> apply = ana.Hear(PACKETID_SC_Organization_LoadApplyListRet);
    TOrgConfirm refuses;
    refuses.Keys.emplaceBack().Identifier1 =
        (apply->Read<quint32>(), apply->Read<QList<TBaseOrganizationMember>>()[0].Identifier1);
    ana.Ask(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq, refuses);
    EXPECT_EQ(applicants(), waiting - 1);

    leads.Duty = DUTY_Leader;
    ana.Ask(GuildSwitchPower.Asks, leads);
    EXPECT_EQ(Guild(rui).OrgPower, DUTY_Leader);
    rui.Ask(PACKETID_CS_Organization_UpGradeReq, CONST_ORGANIZATION::TYPE_ORGACTIVITY_CAMP);
    EXPECT_EQ(Guild(ana).OrgLevel, before.OrgLevel + 1);

    TGatesFell::Of(her) = {{{before.OrgName(), 1}}, {}, Now()};
    // The two get different countries, and rui is the leader by now. Both must be shown 2, so the
    // contest goes by the guild's leader and not by who asks.
    her.Character.Country = 1; // its leader is of another clan
    him.Character.Country = 2;
    for (Guest* player : {&ana, &rui}) {
        player->Ask(PACKETID_CS_SystemActivity_LoadInfoReq);
        const Ref<TPacket> contests = player->Hear(PACKETID_SC_SystemActivity_LoadInfoRet);
        EXPECT_EQ((contests->Read<quint32>(), contests->Read<TSystemActivities>().SystemActivity[0].ActivityData[0])
                      .FamilyType,
                  2);
    }
}

TEST_F(CompanyTest, WhoFoundsAGuildNoLongerWaitsForAnother) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    // Takes the next number of applications that ana is sent, without asking. rui's leaving brings
    // one, which is the start value; his application adds one, and founding his own guild takes it
    // away again.
    const auto waiting = [&] { return ana.Hear<qint32>(PACKETID_SC_Organization_NewApplyListRet); };
    rui.Ask(PACKETID_CS_Organization_QuitGuildReq);
    const qint32 before = waiting();
    rui.Ask(PACKETID_CS_Organization_ApplyJoinGulidReq, OwnGuild(World::Here().Named(u"ana"_s)).OrgId);
    EXPECT_EQ(waiting(), before + 1);
    rui.Ask(PACKETID_CS_Organization_CreateGulidReq, u"Alta"_s);
    EXPECT_EQ(waiting(), before);
}

TEST_F(CompanyTest, WhatOneGivesOrCallsReachesTheOther) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const TRolePacket first = rui.Meet(), second = ana.Meet();
    const auto befriend = [](Guest& player, quint32 other) {
        TFriendOperation adds;
        adds.Operation = CONST_FRIEND::TYPE_Whitelist_Add;
        adds.Keys.emplaceBack().Identifier1 = other;
        player.Ask(PACKETID_CS_Friend_ProcessFriendReq, adds);
    };
    befriend(ana, second.Identifier1);
    rui.HearOf(first.RoleName, PACKETID_SC_Chat_ChatInfoRet);
    befriend(rui, first.Identifier1);
    TFriendShare toRui;
    toRui.Mode = TFriendShare::MODE_One;
    toRui.Identifier1 = second.Identifier1;
    ana.Ask(PACKETID_CS_Friend_Share_C2S, toRui);
    EXPECT_EQ(rui.Hear<TFriendGift>(PACKETID_SC_Friend_Share_Message_S2C).Name, first.RoleName);
    // The gift has to outlast the change of day. The tuples say who should find one: rui has
    // exactly one from ana and ana none from rui, so a gift doesn't show among what its giver has
    // received.
    World::Here().SkipDays(1); // it waits for him
    for (const auto& [player, other, gives] : {std::tuple(&rui, &first, true), {&ana, &second, false}}) {
        player->Ask(PACKETID_CS_Friend_Get_Share_Info_C2S);
        const auto gifts = player->Hear<TFriendGifts>(PACKETID_SC_Friend_Get_Share_Info_S2C).Received;
        EXPECT_EQ(std::ranges::count(gifts, other->Identifier1, &TFriendGift::Identifier1), gives ? 1 : 0);
    }

    rui.Ask(League::CreateRoom.Asks, League::TRoomRequest{.Mission = 1});
    rui.Ask(League::Shadows.Asks);
    EXPECT_EQ(rui.Hear<TInviteShadows>(League::Shadows.Answers).Entries.value(0).Name, first.RoleName);
    TFriendKey toAna;
    toAna.Identifier1 = first.Identifier1;
    for (const bool all : {false, true}) {
        if (all) rui.Ask(PACKETID_CS_GroupBattlt_InviteAllPlayer_Req, quint8(0));
        else rui.Ask(League::InviteShadow.Asks, toAna);
        Ref<TPacket> call;
        do call = ana.Hear(PACKETID_SC_Post_NotifyInfo); // there are other announcements
        while (call && !call->Data().Bytes().contains(second.RoleName.toUtf8()));
        EXPECT_TRUE(call);
    }
}

TEST_F(CompanyTest, WhoComesInAgainSeesWhatWaitsAndWhatHeWears) {
    {
        // The first visit adds an invented friend and puts on the wings. The wing answer is
        // awaited because the guest goes at the end of the block, and a request still on its way
        // could be lost with her.
        Guest ana(Servers, u"ana"_s);
        TFriendOperation adds;
        adds.Operation = CONST_FRIEND::TYPE_Whitelist_Add;
        adds.Keys.emplaceBack().Identifier1 = FRIEND_First;
        ana.Ask(PACKETID_CS_Friend_ProcessFriendReq, adds);
        ana.Ask(PACKETID_CS_Wing_CommonReq, 4u, quint16(1), 1u); // her wings take the first look
        ana.Hear(PACKETID_SC_Wing_CommonRet);
    }
    constexpr quint32 title = 101; // of the palace's first, who she is no more
    World::Here().Named(u"ana"_s).Character.TitleId = title;
    // Sends the token by hand, because the other constructor would listen up to the town and throw
    // away the very packets that are checked here. They come unasked after the login, and the Hear
    // calls below follow the order in which the server sends them.
    Guest ana(Servers);
    ana.Ask(PACKETID_CS_Login_GateServerTransmitToken, TLoginToken{.OperatorUserID = u"ana"_s});
    ana.Hear(PACKETID_S2C_Awaken_Get_Idolum_Info); // for its button, like some of the next ones
    EXPECT_EQ(ana.Hear<TFriendGift>(PACKETID_SC_Friend_Share_Message_S2C).Identifier1, FRIEND_First);
    ana.Hear(PACKETID_SC_Title_EquipTitle_Ret);
    EXPECT_EQ(World::Here().Named(u"ana"_s).Character.TitleId, 0);
    for (const quint32 button :
         {PACKETID_S2C_Jorvane_Mission, PACKETID_SC_Magic_EnergyResetNotify, PACKETID_SC_SevenKing_ResetNotify})
        ana.Hear(button);
    const Ref<TPacket> wings = ana.Hear(PACKETID_SC_Wing_CommonRet);
    EXPECT_EQ(wings->Read<quint32>(), 0);
    EXPECT_EQ(wings->Read<quint32>(), 5) << "the look comes unasked";
}

TEST_F(CompanyTest, WhoWasAwayHearsOfANewTitle) {
    constexpr quint32 champion = 3;
    { const Guest ana(Servers, u"ana"_s); }
    // The title is written into her save while she is away, to last one day. The second visit must
    // bring the news by itself: first 0 for success, then the number of the title.
    GivenTitles::Of(World::Here().Named(u"ana"_s)).Until[champion] = Now() + DAY;
    Guest ana(Servers, u"ana"_s);
    const Ref<TPacket> title = ana.Hear(PACKETID_SC_Title_AddTitle_Ret);
    EXPECT_EQ(title->Read<quint32>(), 0);
    EXPECT_EQ(title->Read<quint32>(), champion);
}

TEST_F(CompanyTest, WhereTheDaysSearchesAreUsedUpNoneIsFreeBeforeTomorrow) {
    Guest ana(Servers, u"ana"_s);
    World::Here().Named(u"ana"_s).Set(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, 100'000);
    // Ten searches of kind 1 use up the day for that kind. Its time is the first in the list and
    // must lie ahead, while the second kind wasn't used and stays free, with a time no later than
    // now.
    for (int i = 0; i < 10; ++i) ana.Ask(AwakenSearch.Asks, 1u);
    ana.Ask(PACKETID_C2S_Awaken_Get_Idolum_Info);
    const auto next = ana.Hear<TAwakenStatePacket>(PACKETID_S2C_Awaken_Get_Idolum_Info).NextTimes;
    EXPECT_GT(next[0], Now());
    EXPECT_LE(next[1], Now());
}

TEST_F(CompanyTest, WhoGrowsUpIsToldOfTheEliteTeams) {
    Guest(Servers, u"ana"_s);
    quint32& level = World::Here().Named(u"ana"_s).Heros[0].Hero.Level;
    level = 39;
    Guest ana(Servers, u"ana"_s);
    // The reference leads into her list of heroes, so the server finds the new level there without
    // any packet. It goes from 39 to 41 in one step, so the news must not depend on a moment at
    // 40.
    level = 41; // at once
    EXPECT_EQ(ana.Hear<quint32>(Teams::Open.Answers), TTopTeamData::STATE_Open);
}

TEST_F(CompanyTest, TwoFightTogetherAndOneLeavesTheRoom) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    rui.Ask(League::CreateRoom.Asks, League::TRoomRequest{.Mission = 1});
    const auto listed = ana.Hear<League::TRoomChanges>(League::Rooms.Answers).Changes.value(0).Room;
    ana.Ask(League::JoinRoom.Asks, League::TJoinRequest{.RoomID = listed.RoomID});
    EXPECT_EQ(ana.Hear<League::TRoomDetail>(League::Room.Answers).Members.size(), 2);
    const auto present = rui.Hear<League::TMembers>(League::MemberCame.Answers).Members;
    EXPECT_TRUE(present[0]->OrganizationBuff) << "now he isn't the only one of his guild";
    rui.Ask(League::StartFight.Asks);
    // The first start is refused because ana isn't ready. Once both have heard that she is, the
    // same request leads to a battle whose result reaches her too.
    EXPECT_NE(rui.Hear<quint32>(League::StartFight.Answers), 0) << "she has just come";
    ana.Ask(League::Operate.Asks, League::TOperation{CONST_GROUPBATTLE::RoomOperateReq_Ready, 1, 1});
    for (Guest* player : {&ana, &rui}) player->Hear(League::Operate.Answers);
    rui.Ask(League::StartFight.Asks);
    ana.Hear(PACKETID_SC_GroupBattlt_BatttleResult_Ret);
    // The second number is a place in the room. With 0 rui would put out himself, which is
    // refused; further down ana, who is captain by then, uses 1 for rui after he has come back.
    rui.Ask(League::Operate.Asks, League::TOperation{CONST_GROUPBATTLE::RoomOperateReq_Kick, 0, 0}); // himself
    EXPECT_NE(rui.Hear<quint32>(League::Operate.Answers), 0);
    rui.Ask(League::Operate.Asks, League::TOperation{CONST_GROUPBATTLE::RoomOperateReq_Leave, 0, 0});
    ana.Hear(League::Operate.Answers);
    // Two packets of this kind reach her, his leaving and then the transfer of the lead. The line
    // before takes the first off.
    const Ref<TPacket> change = ana.Hear(League::Operate.Answers); // she is captain now
    EXPECT_EQ(change->Read<quint32>(), 0);
    EXPECT_EQ(change->Read<League::TOperation>().Operation, CONST_GROUPBATTLE::RoomOperateReq_Transfer);
    rui.Ask(League::JoinRoom.Asks, League::TJoinRequest{.RoomID = listed.RoomID});
    League::TMembers left;
    // Lists with one member date from the time when she was alone, and are passed over until he is
    // in one again. A wait that runs out gives an empty list and ends the loop too. Without this
    // the check after the kick could take an old list for the new one.
    do left = ana.Hear<League::TMembers>(League::MemberCame.Answers); // she is alone since he left
    while (left.Members.size() == 1);
    ana.Ask(League::Operate.Asks, League::TOperation{CONST_GROUPBATTLE::RoomOperateReq_Kick, 1, 0});
    left = ana.Hear<League::TMembers>(League::MemberCame.Answers);
    ASSERT_EQ(left.Members.size(), 1);
    EXPECT_FALSE(left.Members[0]->OrganizationBuff) << "the mark goes with who is put out";
}

TEST_F(CompanyTest, WhoIsBlockedCallsInVain) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s), eva(Servers, u"eva"_s);
    const TRolePacket second = ana.Meet(), third = ana.Meet();
    TFriendOperation blocks;
    blocks.Operation = CONST_FRIEND::TYPE_Blacklist_Add;
    blocks.Keys.emplaceBack().Identifier1 = second.Identifier1;
    ana.Ask(PACKETID_CS_Friend_ProcessFriendReq, blocks);
    ana.Hear(PACKETID_SC_Friend_ProcessFriendRet);
    // rui, who is blocked, makes the same requests as eva and makes them first. Had his call or
    // letter come through, it would be expected before hers, so the next packet of each kind has
    // to name eva.
    for (Guest* caller : {&rui, &eva}) {
        caller->Ask(League::CreateRoom.Asks, League::TRoomRequest{.Mission = 1});
        caller->Hear(League::Room.Answers);
        caller->Ask(PACKETID_CS_GroupBattlt_InviteAllPlayer_Req, quint8(0));
        caller->Ask(MailSend.Asks, TMailSend{World::Here().Named(u"ana"_s).Character.NickName, u"Oi"_s, u"Oi"_s});
    }
    for (const quint32 news : {PACKETID_SC_Post_NotifyInfo, PACKETID_SC_Mail_MailRecNtf})
        EXPECT_TRUE(ana.Hear(news)->Data().Bytes().contains(third.RoleName.toUtf8()));
}

TEST_F(CompanyTest, WhoIsInvitedIntoATeamFightsInItAndLeadsItLater) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const TRolePacket first = rui.Meet(), second = ana.Meet();
    const auto answer = [](Guest& player, quint32 packet) { // behind the code that says it went well
        const Ref<TPacket> came = player.Hear(packet);
        EXPECT_EQ(came->Read<quint32>(), 0);
        return came;
    };
    ana.Ask(Teams::InHall.Asks, 1u);
    ana.Hear(Teams::InHall.Answers);
    rui.Ask(Teams::InHall.Asks, 1u);
    EXPECT_EQ(ana.Hear<Teams::THallChange>(Teams::HallChange.Answers).Player.Name, second.RoleName);
    rui.Ask(Teams::HallPlayers.Asks);
    EXPECT_EQ(answer(rui, Teams::HallPlayers.Answers)->Read<THallPlayers>().Entries.value(0).Name, first.RoleName);
    rui.Ask(Teams::CreateRoom.Asks);
    const auto room = answer(rui, Teams::CreateRoom.Answers)->Read<quint32>();
    rui.Ask(Teams::InviteList.Asks);
    const auto players = answer(rui, Teams::InviteList.Answers)->Read<Teams::TInvitations>().Players.Entries;
    ASSERT_GT(players.size(), 1);
    EXPECT_EQ(players[0].Name, first.RoleName);
    // The conversion is needed for the wire: Ask takes the form from the type of its argument, and
    // without it the whole entry would be sent instead of its key.
    rui.Ask(Teams::Invite.Asks, TFriendKey(players[0]));
    Ref<TPacket> call;
    do call = ana.Hear(PACKETID_SC_Post_NotifyInfo); // there are other announcements
    while (call && !call->Data().Bytes().contains(second.RoleName.toUtf8()));

    ana.Ask(Teams::JoinRoom.Asks, Teams::TJoinRequest{.RoomID = room});
    EXPECT_EQ(rui.Hear<Teams::TRoomDetail>(Teams::Room.Answers).Members.size(), 2);
    rui.Say(CONST_CHAT::CHANNEL_TYPE_Team, 0, "Oi");
    TChatMessageHead heard;
    do heard = ana.Listen(); // others talk, too
    while (!heard.Name.isEmpty() && heard.Channel != CONST_CHAT::CHANNEL_TYPE_Team);
    EXPECT_EQ(heard.Name, second.RoleName);
    rui.Ask(Teams::Invite.Asks, TFriendKey(players.last())); // one of the invented people
    EXPECT_EQ(ana.Hear<Teams::TRoomDetail>(Teams::Room.Answers).Members.size(), 3);
    ana.Ask(Teams::ChangeReady.Asks, 1u);
    // Two changes of readiness are expected here and in the rounds below. Both are taken before
    // the match is asked for, so it isn't asked too early and none is left over for the next
    // round.
    for (int ready = 0; ready < 2; ++ready) rui.Hear(Teams::ReadyChanged.Answers);
    rui.Ask(Teams::Match.Asks);
    for (Guest* player : {&ana, &rui}) {
        answer(*player, Teams::Match.Answers);
        player->Hear(PACKETID_SC_TopTeam_BattleInfo_Ret);
        player->Hear(PACKETID_SC_TopTeam_BattleReward_Ret);
    }
    rui.Ask(Teams::Room.Asks, room); // back from the battle
    ana.Ask(Teams::ChangeReady.Asks, 1u);
    for (int ready = 0; ready < 2; ++ready) rui.Hear(Teams::ReadyChanged.Answers);
    rui.Ask(Teams::Match.Asks);
    answer(ana, Teams::Match.Answers);
    // A search stops when a member is no longer ready, and both are told. The next search stops
    // because rui leaves; ana then hears of the stop, of who has gone and of her own captaincy, in
    // this order.
    ana.Ask(Teams::ChangeReady.Asks, 0u); // she thinks again
    for (Guest* player : {&ana, &rui}) answer(*player, Teams::CancelMatch.Answers);
    ana.Ask(Teams::ChangeReady.Asks, 1u);
    for (int ready = 0; ready < 2; ++ready) rui.Hear(Teams::ReadyChanged.Answers);
    rui.Ask(Teams::Match.Asks);
    answer(ana, Teams::Match.Answers);
    rui.Ask(Teams::LeaveRoom.Asks);
    answer(ana, Teams::CancelMatch.Answers); // else she would search for ever
    EXPECT_EQ(ana.Hear<TFriendKey>(Teams::MemberGone.Answers).Identifier1, second.Identifier1);
    EXPECT_EQ(answer(ana, Teams::SetCaptain.Answers)->Read<TFriendKey>().Identifier1, first.Identifier1);
    ana.Ask(Teams::Room.Asks, room);
    EXPECT_FALSE(ana.Hear<Teams::TRoomDetail>(Teams::Room.Answers).Members[0]->OrganizationBuff);

    rui.Ask(Teams::JoinRoom.Asks, Teams::TJoinRequest{.RoomID = room});
    // Two answers come under the same identifier: one with 0 when the request is taken, and a
    // later one with the refusal that ana has decided on.
    rui.Ask(Teams::ApplyCaptain.Asks);
    answer(rui, Teams::ApplyCaptain.Answers);
    Teams::TMemberNote refusal{{}, Teams::TMemberNote::DECISION_Refuse};
    refusal.Identifier1 = second.Identifier1;
    ana.Ask(Teams::Approve.Asks, refusal);
    EXPECT_EQ(rui.Hear<quint32>(Teams::ApplyCaptain.Answers), Rooms::REFUSAL_Captaincy);
    ana.Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First); // without a word, as after the last fight of the day
    EXPECT_EQ(rui.Hear<TFriendKey>(Teams::MemberGone.Answers).Identifier1, first.Identifier1);

    World::Here().SkipDays(1);
    rui.Ask(PACKETID_CS_DailyWelfare_DailyGetBackRecordReq);
    EXPECT_EQ(rui.Hear<TDailyGetBackRecord>(PACKETID_SC_DailyGetBackRecordRet).Entries.last().Missed, 0);
}

TEST_F(CompanyTest, ACaptainStaysWhenWhoFollowsHimIsLeaving) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const quint32 first = rui.Meet().Identifier1;
    ana.Ask(Teams::CreateRoom.Asks);
    const auto room = ana.Hear<std::pair<quint32, quint32>>(Teams::CreateRoom.Answers).second;
    rui.Ask(Teams::JoinRoom.Asks, Teams::TJoinRequest{.RoomID = room});
    ana.Hear(Teams::Room.Answers);
    // Hands a request straight to the server as if it had come over the player's connection. Two
    // calls in a row are then handled in that order, which two separate sockets couldn't promise.
    // Writing leaves the position behind the data, so it is set back to 0 for the reader.
    const auto ask = [&](const QString& account, quint32 identifier, const Teams::TMemberNote& note) {
        ByteBuffer data;
        WriteFields(data, note);
        data.SetPosition(0);
        Servers.Gate.Answers.Reply(*World::Here().Named(account).Connection, identifier, data);
    };
    Teams::TMemberNote agrees{{}, Teams::TMemberNote::DECISION_Approve};
    agrees.Identifier1 = World::Here().Named(u"rui"_s).Character.Identifier1;
    ask(u"ana"_s, Teams::Approve.Asks, agrees); // both had waited for the server
    ask(u"rui"_s, Teams::LeaveRoom.Asks, {});
    // The captaincy goes to rui by ana's consent and returns to her when he leaves right after it;
    // she must hear of both.
    for (const quint32 expected : {agrees.Identifier1, first}) {
        const Ref<TPacket> captain = ana.Hear(Teams::SetCaptain.Answers);
        EXPECT_EQ((captain->Read<quint32>(), captain->Read<TFriendKey>().Identifier1), expected);
    }
}

TEST_F(CompanyTest, AnInventedCaptainWaitsForAllWhoPlayHere) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    ana.Ask(Teams::CreateRoom.Asks);
    const auto room = ana.Hear<std::pair<quint32, quint32>>(Teams::CreateRoom.Answers).second;
    rui.Ask(Teams::JoinRoom.Asks, Teams::TJoinRequest{.RoomID = room});
    ana.Hear(Teams::Room.Answers);
    const TFriendKey captain = Rooms::KeyOf(*Rooms::Companion(World::Here().Named(u"ana"_s), 0));
    ana.Ask(Teams::Invite.Asks, captain);
    ana.Hear(Teams::Room.Answers);
    ana.Ask(Teams::SetCaptain.Asks, captain);
    ana.Ask(Teams::ChangeReady.Asks, 1u);
    // The captain is an invented companion with no game behind him, so nobody asks for the match:
    // it has to begin once both players are ready. ana stays ready throughout, and the second
    // round shows that a stopped search can start again.
    for (int time = 0; time < 2; ++time) {
        rui.Ask(Teams::ChangeReady.Asks, 1u);
        for (Guest* player : {&ana, &rui}) player->Hear(Teams::Match.Answers);
        rui.Ask(Teams::ChangeReady.Asks, 0u); // he thinks again
        for (Guest* player : {&ana, &rui}) player->Hear(Teams::CancelMatch.Answers);
    }
}

TEST_F(CompanyTest, ABeastIsOneForAllAndPaysAlsoWhoHasLeft) {
    Guest ana(Servers, u"ana"_s);
    auto rui = std::make_unique<Guest>(Servers, u"rui"_s), eva = std::make_unique<Guest>(Servers, u"eva"_s),
         lia = std::make_unique<Guest>(Servers, u"lia"_s);
    const TRolePacket second = ana.Meet(), third = ana.Meet(), fourth = ana.Meet();
    const auto enter = [](Guest& player) {
        player.Ask(PACKETID_CS_Enter_FightPet, quint8(1));
        player.Hear(PACKETID_SC_Enter_FightPet);
        player.Meet(); // the invented people
    };
    const auto fight = [](Guest& player) {
        player.Ask(FightPetFight.Asks);
        return player.Hear<quint32>(FightPetFight.Answers) == 0;
    };
    const auto goToSealedBeast = [](Guest& guest, Player& player) {
        using namespace CONST_ORGANIZATION;
        Schedule::Of(player).Set(player, TYPE_ORGACTIVITY_AnimalSeal, STATUS_ORGACTIVITY_Battle);
        guest.Ask(PACKETID_CS_Enter_OrganizeBossStage);
        EXPECT_EQ(guest.Hear<quint32>(PACKETID_SC_Enter_OrganizeBossStage), 0);
    };
    enter(ana);
    // Three ways to leave after one fight: rui's line is cut, eva begins anew and lia goes to
    // another stage. To ana each must look the same, as a role that is removed. The pairs hold the
    // address of the pointer, so that guests can be compared and rui's can be reset.
    for (const auto& [guest, role] : {std::pair(&rui, second), {&eva, third}, {&lia, fourth}}) {
        enter(**guest);
        EXPECT_EQ(ana.Meet().Identifier1, role.Identifier1);
        EXPECT_TRUE(fight(**guest));
        ana.HearOf(role.RoleName, PACKETID_SC_FightPet_RankUpdate);
        if (guest == &rui) rui.reset(); // his game is killed
        else if (guest == &eva) World::Here().BeginAnew(u"eva"_s);
        else goToSealedBeast(*lia, World::Here().Named(u"lia"_s));
        EXPECT_EQ(ana.Hear<TFriendKey>(PACKETID_SC_LOBBY_Town_RemoveRole).Identifier1, role.Identifier1);
    }
    while (fight(ana)) World::Here().Skip(MINUTE); // she may have fallen
    // ana has fought on until a request was refused, and now the end is announced. The prize must
    // also reach rui and lia, who had fought and gone. eva isn't checked, as she has begun anew.
    ana.Hear(PACKETID_SC_FightPet_GameOver);
    for (const QString& account : {u"ana"_s, u"rui"_s, u"lia"_s})
        EXPECT_EQ(Prizes(account), 1) << account.toStdString();
}

TEST_F(CompanyTest, OtherGuildsSendWhomHeBeatsEverySecondTime) {
    const Guest guest(Servers, u"ana"_s);
    Player& ana = World::Here().Named(u"ana"_s);
    // At three levels the team meets the rivals from other guilds with ten seeds, 100 to 109. The
    // share of wins must lie between 0.3 and 0.7, so the rivals have to grow with the player. With
    // no rivals it would be zero divided by zero, which is not a number and fails the check too.
    for (const quint32 level : {45u, 80u, 120u}) {
        for (THeroRecordPacket& hero : ana.Heros) hero.Hero.Level = level;
        ana.WorkOut();
        int won = 0, fights = 0;
        for (const auto& guild : OtherGuilds(ana))
            for (const TRivalPlayer& one : MatchesIn(ana, guild.OrgID, 4))
                for (quint32 seed = 100; seed < 110; ++seed, ++fights)
                    won += BattleWon(*FightBattle(TeamOf(ana), TeamOf(one), seed));
        EXPECT_NEAR(double(won) / fights, 0.5, 0.2) << level;
    }
}

TEST_F(CompanyTest, AllAreCalledTogetherButNotToWhatHasPaidToday) {
    using namespace CONST_ORGANIZATION;
    SkipNight();
    // The clock is a day ahead during her short visit, so her save has seen a tomorrow that is
    // then taken back. She must still be called today. The start at midnight leaves room for the
    // skips that follow.
    World::Here().SkipDays(1);
    Guest(Servers, u"ana"_s); // while the clock was wrong
    World::Here().SkipDays(-1);
    const Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    Player &first = World::Here().Named(u"ana"_s), &second = World::Here().Named(u"rui"_s);
    const quint32 beast = TYPE_ORGACTIVITY_PELMOR + first.Character.Country - 1;
    const auto isCalled = [](Player& player, quint32 activity) {
        return Schedule::Of(player).Status(activity) == STATUS_ORGACTIVITY_Battle;
    };
    EndEvent(second, FallOf(ENEMY_Pelmor + second.Character.Country - 1), {}, {{second.Character.NickName, 1}}, {});
    // Ten minutes pass before each call. ana is called to the beast, to the traitors and to the
    // beast again, since she never attends. rui is called to the traitors but not to the beast,
    // whose fall was just ended in his name.
    for (const quint32 activity : {beast, TYPE_ORGACTIVITY_TRAITORATTACK, beast}) { // she doesn't come
        EXPECT_FALSE(isCalled(first, activity));
        World::Here().Skip(10 * MINUTE);
        EXPECT_TRUE(WaitUntil([&] { return isCalled(first, activity); }));
        EXPECT_EQ(isCalled(second, activity), activity != beast);
    }
}

TEST_F(CompanyTest, LastWeeksFinalOfTheGuildsIsTheOneThatTheyFought) {
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    TFriendKeys members;
    for (const auto& member : OwnGuild(World::Here().Named(u"ana"_s)).Members)
        members.Keys.emplaceBack().Identifier1 = member.Identifier1;
    // Turns a point in time into a skip from now. The conversion comes before the subtraction, so
    // that a moment already past can give a negative number.
    const auto goTo = [](quint32 time) { World::Here().Skip(qint64(time) - Now()); };
    const auto names = [](const TGVG3Top32Orgs& guilds) {
        QStringList names;
        for (const TGVG3Top32Org& guild : guilds) names += guild.OrgName;
        return names;
    };
    QStringList fought;
    // One round is a cup week: sign up, go to the end of the first stage, sign up for the second,
    // go to the last time of the third and read the top list. The guild may drop out on the way,
    // so up to 20 weeks are tried until Lua Nova is in it.
    for (int weeks = 0; weeks < 20 && !fought.contains(u"Lua Nova"_s); ++weeks) { // hers may be beaten before
        World::Here().SkipWeek();
        ana.Ask(GVG1Apply.Asks, members);
        ana.Hear(GVG1Apply.Answers);
        rui.Ask(GVG1GetGuildApply.Asks, 0u);
        EXPECT_EQ(rui.Hear<quint32>(GVG1GetGuildApply.Answers), 1) << "his guild has signed up";
        goTo(CupWeek().GVGFirstEndingTimes);
        ana.Ask(GVG2Apply.Asks, members);
        ana.Hear(GVG2Apply.Answers);
        goTo(CupWeek().GVG3ndTimes.last());
        ana.Ask(GVG3GetTop.Asks, 0u);
        fought = names(ana.Hear<TGVG3Top>(GVG3GetTop.Answers).Orgs);
    }
    ASSERT_TRUE(fought.contains(u"Lua Nova"_s));
    World::Here().SkipWeek();
    for (Guest* player : {&ana, &rui}) {
        player->Ask(GVG3GetLastWeek.Asks, 0u);
        EXPECT_EQ(names(player->Hear<TGVG3Top32Orgs>(GVG3GetLastWeek.Answers)), fought);
    }
    EXPECT_GT(quint32(OwnGuild(World::Here().Named(u"ana"_s)).Members.last().LastLogginTime), Now() - WEEK)
        << "the others come each week, too";
}

TEST_F(CompanyTest, InEventsOthersComeAndGoAndTwoGuildsMeet) {
    using CONST_ORGANIZATIONALWAR::CommandID_Queue;
    constexpr quint32 WAR = CONST_ORGANIZATION::TYPE_ORGACTIVITY_BRINDELBATTLE;
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const TRolePacket first = rui.Meet(), second = ana.Meet();
    rui.Ask(PACKETID_CS_Organization_QuitGuildReq);
    rui.Ask(PACKETID_CS_Organization_CreateGulidReq, u"Alta"_s);
    rui.Hear(PACKETID_SC_Organization_CreateGulidRet);
    for (const QString& account : {u"ana"_s, u"rui"_s})
        Schedule::Of(World::Here().Named(account))
            .Set(World::Here().Named(account), WAR, CONST_ORGANIZATION::STATUS_ORGACTIVITY_Battle);
    // Each row has the request to enter, the packet that shows ana who came and the one that shows
    // who left. For the city defence one kind of packet does both.
    for (const auto& [enter, came, left] :
         {std::tuple(PACKETID_CS_Enter_TraitorAttack, PACKETID_SC_LOBBY_Town_NewRoleNtf,
                     PACKETID_SC_LOBBY_Town_RemoveRole),
          {PACKETID_CS_Enter_CityDefend, PACKETID_SC_CityDefend_UpdataHeros, PACKETID_SC_CityDefend_UpdataHeros},
          {PACKETID_CS_Enter_OrganizationWar, PACKETID_SC_OrganizationWar_AddNewRoleRet,
           PACKETID_SC_OrganizationWar_RoleQuit}}) {
        ana.Ask(enter);
        // A request and its answer stand at the same distance from their bases, so a request at
        // its base + 7 is answered by the other base + 7.
        ana.Hear(enter - PACKETID_CS_LOBBY_Base + PACKETID_SC_LOBBY_Base);
        rui.Ask(enter);
        ana.HearOf(second.RoleName, came);
        if (enter == PACKETID_CS_Enter_OrganizationWar) {
            for (Guest* player : {&ana, &rui}) {
                player->Ask(WarCommand.Asks, TWarCommand{CommandID_Queue, 1});
                player->Hear(WarCommand.Answers);
            }
            World::Here().Skip(10);
            const auto fight = ana.Hear<TWarFight>(PACKETID_SC_OrganizationWar_FightDataRet);
            EXPECT_EQ(std::pair(fight.First.Identifier1, fight.Second.Identifier1),
                      std::pair(first.Identifier1, second.Identifier1));
        }
        rui.Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);
        EXPECT_EQ(ana.Hear<TFriendKey>(left).Identifier1, second.Identifier1);
    }
    ana.Ask(PACKETID_CS_LOBBY_Enter_Town, TOWNID_First);
    ana.Hear(PACKETID_SC_Enter_Town);
    // The war runs to its end with both outside. The letters may take a moment, hence the wait,
    // and each player must have exactly one prize.
    World::Here().Skip(2 * MINUTE);                     // the war ends without them
    for (const QString& account : {u"ana"_s, u"rui"_s}) // also who has lost
        EXPECT_TRUE(WaitUntil([&] { return Prizes(account) == 1; })) << account.toStdString();
    EXPECT_GT(WarRanking(World::Here().Named(u"eva"_s))[0].Score, 0) << "who wasn't there hears of it";
}

TEST_F(CompanyTest, TheyMeetInTheArenaAndInTheRankings) {
    SkipNight();
    Guest ana(Servers, u"ana"_s), rui(Servers, u"rui"_s);
    const TRolePacket first = rui.Meet(), second = ana.Meet();
    Player &her = World::Here().Named(u"ana"_s), &him = World::Here().Named(u"rui"_s);
    const quint32 last = ArenaPlace(her);
    ana.Ask(PACKETID_CS_Arena_Fight_Req, 0u, 0u, last - 1);
    ana.Hear(PACKETID_SC_Arena_FightOk);
    ASSERT_EQ(ArenaPlace(her), last - 1);
    // ana has just won the place last - 1. Now she is made weak, and rui attacks that place: he
    // takes it, and she falls back to last.
    her.Heros.resize(1);
    rui.Ask(PACKETID_CS_Enter_Arena);
    rui.HearOf(first.RoleName, PACKETID_SC_Enter_Arena);
    rui.Ask(PACKETID_CS_Arena_Fight_Req, 0u, 0u, last - 1);
    ana.HearOf(second.RoleName, PACKETID_SC_Arena_Update);
    rui.Hear(PACKETID_SC_Arena_FightOk);
    EXPECT_EQ(std::pair(ArenaPlace(her), ArenaPlace(him)), std::pair(last, last - 1));
    rui.Ask(CrossRanks.Asks, 1);
    rui.HearOf(first.RoleName, CrossRanks.Answers);
    ana.Ask(GlobalBattleApply.Asks);
    ana.Hear(GlobalBattleApply.Answers);
    rui.Ask(GlobalBattleRank.Asks);
    rui.HearOf(first.RoleName, GlobalBattleRank.Answers);
    ana.Ask(MasterRoadCommon.Asks, TMasterRoadRequest{.Type = REQ_TYPE_EDIT_INFO, .Words = u"Calma."_s});
    ana.Hear(MasterRoadCommon.Answers);
    rui.Ask(MasterRoadTemple.Asks);
    rui.HearOf(u"Calma."_s, MasterRoadTemple.Answers);
    ana.Ask(SummonBattleOccupy.Asks, TSummonBattleOccupy{0, 1, 2}); // which is free
    rui.HearOf(first.RoleName, SummonBattleField.Answers);          // unasked

    for (const auto& [guest, player] : {std::pair(&ana, &her), {&rui, &him}}) {
        player->Heros[0].Hero.Level = 20; // with friends of another kind
        for (const auto& [hero, place] : {std::pair(12100001u, 2), {12100002u, 6}, {11100102u, 7}})
            player->Join(hero, 120, place);
        for (int fights = 0; fights < 8; ++fights) {
            World::Here().Skip(2 * MINUTE);
            // Attacks five places up but stops at place 1: from 30 the target is 25, from 4 it is
            // 6 - 5 = 1. Without the max the unsigned difference would wrap round for places below
            // 5.
            guest->Ask(PACKETID_CS_Arena_Fight_Req, 0u, 0u, std::max(6u, ArenaPlace(*player)) - 5);
            guest->Hear(PACKETID_SC_Arena_FightOk);
        }
        EXPECT_LT(ArenaPlace(*player), 21u);
    }
    World::Here().SkipDays(1);
    // Both had climbed above place 21 and must stand at 21 and 22 on the next day. The sets leave
    // open who has which, but two equal places would give a set of one and fail.
    EXPECT_EQ((QSet{ArenaPlace(her), ArenaPlace(him)}), (QSet{21u, 22u})) << "nobody shares his place";
    for (const auto& [guest, player] : {std::pair(&ana, &her), {&rui, &him}}) {
        guest->Ask(CrossRanks.Asks, 4); // the arena's
        EXPECT_EQ(quint32(guest->Hear<TCrossRanks>(CrossRanks.Answers).OwnRank), ArenaPlace(*player));
    }
}

TEST_F(CompanyTest, ABeginnerStandsAmongTheOthersInTheRankingByLevel) {
    // The player is prepared before the game connects, as a beginner with one hero of level 6. Her
    // rank must be above 1 and below the number of players listed, so she is neither first nor
    // last.
    Player& player = World::Here().Named(u"eva"_s);
    player.Beginner = true;
    player.Join(11100002, 6, 1);
    Guest eva(Servers, u"eva"_s);
    eva.Ask(CrossRanks.Asks, 1);
    const auto ranks = eva.Hear<TCrossRanks>(CrossRanks.Answers);
    EXPECT_GT(ranks.OwnRank, 1);
    EXPECT_LT(ranks.OwnRank, ranks.Players.size());
}

TEST_F(CompanyTest, WhoSharedAPlaceInTheArenaHasHisOwnWhenHeComesIn) {
    const QString accounts[] = {u"ana"_s, u"rui"_s};
    for (const QString& account : accounts) {
        Guest(Servers, account);
        Player& player = World::Here().Named(account);
        const Value arena = Value::Entries{{u"Data"_s, Value::Entries{{u"CurRanking"_s, 5}}}};
        // The old arena data is dropped, and both saves get the same place 5 under today's date.
        player.Forget(u"Arena"_s);
        player.Remember(Value::Entries{
            {u"OnField"_s, true},
            {u"States"_s, Value::Entries{{u"Arena"_s, Value::Entries{{u"Day"_s, qint32(Today().toJulianDay())},
                                                                     {u"Content"_s, arena}}}}}});
    }
    // On this visit the double place has to be resolved: one keeps 5 and the other moves to 6, and
    // the set leaves open which of them it is.
    for (const QString& account : accounts) Guest(Servers, account);
    EXPECT_EQ((QSet{ArenaPlace(World::Here().Named(accounts[0])), ArenaPlace(World::Here().Named(accounts[1]))}),
              (QSet{5u, 6u}));
}

TEST_F(CompanyTest, WhoComesInAgainPutsOutWhoWasThere) {
    Guest before(Servers, u"ana"_s), other(Servers, u"rui"_s);
    const quint32 number = other.Meet().Identifier1;
    // The second login for ana puts out the first with code 7. To rui it looks as if she had left
    // and come back under the same number.
    Guest now(Servers, u"ana"_s);
    EXPECT_EQ(before.Hear<quint32>(PACKETID_KickErrorCodeRet), 7);
    EXPECT_EQ(other.Hear<TFriendKey>(PACKETID_SC_LOBBY_Town_RemoveRole).Identifier1, number);
    EXPECT_EQ(other.Meet().Identifier1, number);
    // Three lines were opened and two may stay. The check after this one makes sure that the
    // closing of the old line hasn't cleared the connection that the new one has put into the
    // player.
    EXPECT_TRUE(WaitUntil([&] { return Servers.Gate.Players().size() == 2; }));
    EXPECT_TRUE(World::Here().Named(u"ana"_s).Connection);
}
} // namespace
