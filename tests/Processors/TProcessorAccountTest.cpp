/*
 * Feeds account packets to the processor and checks what comes of them: the data of the character,
 * the requests to the server, and the notices that other parts of the lobby hear. The fixture
 * gathers the notices in order in one list and runs the processor by hand, pass by pass, because
 * some notices wait while the data change at once. Start brings the login to its end and clears
 * both records, so the tests after the first begin with a settled lobby.
 */
#include "Processors/Game/Lobby/Account/Account/TProcessorAccount.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/Characters/CharacterPackets.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Pet/TPet.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Rows.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 MAIN = 11100001, FRIEND = 12100001, RESTING = 12100002;

struct TProcessorAccountTest : Lobby {
    TProcessorAccountTest() {
        AddRow<TBaseHero>(MAIN)->IsMain = true;
        AddRow<TBaseHero>(FRIEND);
        AddRow<TBaseHero>(RESTING);
        // Level 5 takes 1000 to leave: FRIEND starts 50 short of it, the other two 900.
        AddRow<THeroExp>(5)->NeedExp = UInt64(1000);
        AddRow<TStarPoint>(17000001);
        AddRow<TConfigValue>(91100004)->Value = u"4000"_s;
        Sent.Character.NickName = u"Ana"_s;
        Sent.Character.TownID = 3;
        Sent.Pet = {18100001, false};
        for (const quint32 hero : {MAIN, FRIEND, RESTING}) {
            THeroRecordPacket record;
            record.Hero.Identifier = hero;
            record.Hero.Level = 5;
            record.Hero.Mounted = hero != RESTING;
            record.Hero.Experience = UInt64(hero == FRIEND ? 950 : 100);
            Sent.Heros.append(record);
        }
        Parameters->OnFeature = [this](const QString& name) { // whom he wants something of
            if (name == u"TProcessorLobby"_s) Heard += u"lobby"_s;
            if (name == u"TProcessorMainScene"_s) Heard += u"city"_s;
            return nullptr;
        };
        SLobbyNews->Money.Hear([this] { Heard += u"money"_s; });
        SLobbyNews->Vip.Hear([this] { Heard += u"vip"_s; });
        SLobbyNews->Level.Hear([this] { Heard += u"level"_s; });
        SLobbyNews->Hero.Hear([this](quint32 hero) { Heard += u"hero %1"_s.arg(hero); });
    }
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            Account->LogicsPerform();
        }
    }
    void Start() {
        TheServer.Answer(*Account, PACKETID_SC_Account_CharInfoNtf, Sent);
        // Forty passes are enough: the first test hears nothing after 20 and everything after 30.
        Run(40);
        TheServer.Forget();
        Heard.clear();
    }
    void Update(const QList<TBaseInfoPacket>& entries) {
        TheServer.Answer(*Account, PACKETID_SC_Account_CharBaseInfoUpdate, TBaseInfosPacket{entries});
    }
    // The hero must be in the list, for the result is dereferenced.
    static THero& Hero(quint32 identifier) { return *SLogicsCore->Character()->Heros.GetHeroByIdentifier(identifier); }

    // Built before the constructor's body runs, so before the tables have their rows and the
    // callbacks are set.
    Ref<TProcessorAccount> Account = Create<TProcessorAccount>(Root.Get(), Parameters.Get());
    TCharInfoPacket Sent;
    QStringList Heard;
};

TEST_F(TProcessorAccountTest, TheStartWaitsAndThenAsksForEverythingOnce) {
    // The colon and the comma don't get into the name of the store: "a:b,c" becomes abc there,
    // behind the agent and the server.
    SParametersCore->CoerceProperties({{u"agent"_s, u"1"_s}, {u"server"_s, u"12"_s}, {u"username"_s, u"a:b,c"_s}});
    TheServer.Answer(*Account, PACKETID_SC_Account_CharInfoNtf, Sent);
    const TCharacter& character = *SLogicsCore->Character();
    EXPECT_EQ(character.MainHero()->Name, u"Ana"_s) << "not what the table calls it";
    EXPECT_EQ(character.EsotericPoints()->FPointsCount(), 1);
    EXPECT_EQ(character.Pet()->PetModelID, 18100001u);
    EXPECT_TRUE(SResourcesCore->TexturesLobby()->LoadingSecondary()) << "the ground of his town";
    Update({{BASEINFOINDEX_Gold, {5}}});
    EXPECT_EQ(character.CreditGold(), 5u) << "at once";
    Run(20);
    EXPECT_EQ(Heard, QStringList());
    EXPECT_TRUE(TheServer.Silent());
    Run(10);
    EXPECT_EQ(Heard, QStringList({u"lobby"_s, u"lobby"_s, u"city"_s, u"money"_s, u"money"_s, u"city"_s}));
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town), 3u);
    TheServer.Take(PACKETID_SC_Task_QuestInforReq);
    TheServer.Take(PACKETID_CS_Backpack_LoadBag);
    TheServer.Forget();
    EXPECT_EQ(SLogicsCore->AntiAddiction()->Data(), &Store::Named(u"KestorGame.1.12.abc"_s));

    // The same packet once more must not bring back the requests of the start, even after twice
    // the passes.
    TheServer.Answer(*Account, PACKETID_SC_Account_CharInfoNtf, Sent);
    Run(60);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorAccountTest, WhatCountsByTheDayIsAskedForOnANewOne) {
    Start();
    SLobbyNews->Day.Tell();
    TheServer.Take<quint32>(PACKETID_CS_Mentorship_LoadBaseDataReq); // and not the bag, the quests, the friends
    TheServer.Take(PACKETID_CS_Sign_Load);
}

TEST_F(TProcessorAccountTest, EachPacketTellsOneGroup) {
    Start();
    // SilverCoin comes in two parts, the high one first, while UInt64 takes the low one first.
    // Entry 99 has no values and must not stop the others.
    Update({{BASEINFOINDEX_Gold, {500}}, {BASEINFOINDEX_VipLevel, {3}}, {BASEINFOINDEX_SilverCoin, {1, 2}}, {99, {}}});
    Run(5);
    EXPECT_EQ(SLogicsCore->Character()->VipLevel(), 3u);
    EXPECT_EQ(SLogicsCore->Character()->CreditSilverCoin, UInt64(2, 1));
    // The VIP level is stored already, but its notice isn't heard in these passes. It comes with
    // the next packet, ahead of that packet's money.
    EXPECT_EQ(Heard, QStringList({u"money"_s}));
    TheServer.Take<quint32>(PACKETID_CS_TongLingZhenXingOpen_Rep);
    TheServer.Take<quint32>(PACKETID_CS_TongLingOpenLocation_Rep);
    TheServer.Take(PACKETID_CS_KestorRoad_ObligatoryCoursesReq);
    Update({{BASEINFOINDEX_Integral, {7}}});
    Run(5);
    EXPECT_EQ(Heard, QStringList({u"money"_s, u"vip"_s, u"money"_s}));
}

TEST_F(TProcessorAccountTest, HeroesAskForTheirNextLevel) {
    Start();
    Update({{BASEINFOINDEX_Experience, {60}}});
    // FRIEND would have 950 + 60 = 1010 of the 1000 needed, so the upgrade is asked for and
    // nothing is added yet. MAIN goes to 160, and RESTING gets nothing because it isn't mounted.
    EXPECT_EQ(TheServer.Take<TUpgradeRequest>(PACKETID_CS_Account_CharUpgradeReq).Heros, QList<quint32>({FRIEND}));
    EXPECT_EQ(Hero(MAIN).Experience, UInt64(160));
    EXPECT_EQ(Hero(FRIEND).Experience, UInt64(950)) << "until the server answers";
    EXPECT_EQ(Hero(RESTING).Experience, UInt64(100));

    Hero(RESTING).Level = 3050; // takes what all last levels take
    // Level 3050 has no row here, so the 4000 of the ConfigValue row are needed: 100 + 3899 = 3999
    // is one short, and the 1 sent below reaches it. Hero 5 isn't in the list, so that entry is
    // passed over.
    Update({{BASEINFOINDEX_ExperienceTarget, {0, 3899, RESTING}}, {BASEINFOINDEX_ExperienceTarget, {0, 1, 5}}});
    EXPECT_TRUE(TheServer.Silent());
    Update({{BASEINFOINDEX_ExperienceTarget, {0, 1, RESTING}}});
    EXPECT_EQ(TheServer.Take<TUpgradeRequest>(PACKETID_CS_Account_CharUpgradeReq).Heros, QList<quint32>({RESTING}));
}

TEST_F(TProcessorAccountTest, ANewLevelIsCelebratedInTheCity) {
    Start();
    const auto upgrade = [&](quint32 hero, quint32 level) {
        Heard.clear();
        // No pass is run between the answer and the result, so these notices come while the packet
        // is handled.
        TheServer.Answer(*Account, PACKETID_SC_Account_CharUpgradeNtf, TUpgradesPacket{{{hero, level, UInt64(7)}}});
        return Heard.join(u", "_s);
    };
    EXPECT_EQ(upgrade(FRIEND, 6), u"money, hero 12100001"_s);
    EXPECT_EQ(Hero(FRIEND).Level, 6u);
    EXPECT_EQ(upgrade(MAIN, 6), u"money, hero 11100001, level"_s) << "nobody sees him";
    // From here on the city hears of MAIN's next level, though not of the jump to 3050 below.
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
    EXPECT_EQ(upgrade(MAIN, 7), u"money, hero 11100001, city, level"_s);
    // The level is 7 already, so there is no word of the hero; the money is told all the same.
    EXPECT_EQ(upgrade(MAIN, 7), u"money"_s) << "he must be reborn first";
    EXPECT_EQ(upgrade(MAIN, 3050), u"money, hero 11100001, level"_s);
    EXPECT_EQ(upgrade(1, 7), u""_s) << "a stranger";
}
} // namespace
