/*
 * Runs the whole client, from login to lobby and battle, against game servers on the local machine
 * and plays it through clicks. Start sets up the hosting page, modules, login parameters and a few
 * tables before it builds the root, so a test changes the servers' answers before Start and looks
 * for parts after it. Frame moves the client on, mostly through Until, and hands resources,
 * packets and logic to the root in turn. Small features of the tests' own note what reaches them
 * in Heard, and calls to the hosting page end up in Reports.
 */
#include "Processors/Game/TProcessorGameRoot.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Pictures.h"
#include "Platform/Device.h"
#include "Processors/Game/Battle/TBattleHandle.h"
#include "Processors/Game/Battle/TBattleWinWindow.h"
#include "Processors/Game/CreateCharNew/TProcessorCreateRole.h"
#include "Processors/Game/Lobby/City/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Login/TProcessorLogin.h"
#include "Processors/Game/SocketLoading/TProcessorWindowSocketLoading.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Settings.h"
#include "Rows.h"
#include "Tables.h"
#include "content/Effects.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameServers.h"

using namespace CONST_BATTLE;
using namespace CONST_NETWORK;

namespace {
// Shared by the whole file and not tied to a fixture, so it outlives a test and Start has to clear
// it.
QStringList Heard; // what the features below were told, in order

struct TAccount : TProcessorLobbyPlate {
    // Notes the identifier in hexadecimal, so a test has to format the expected one with base 16
    // too.
    void PacketPerform(TPacket& packet) override { Heard += QString::number(packet.Identifier(), 16); }
};
struct TTown : TProcessorLobbyPlate {};
// Begins a battle as number 5 and notes how it ended. The number comes back in the result, so a
// won fight is heard as "won 5".
struct TFriend : TProcessorLobbyWindows {
    void Fight() { BattleStart({.BattleType = BattleType_Friend, .Identifier = 5}); }
    void BattleEnd(const TBattleResult& result) override {
        Heard += u"%1 %2"_s.arg(result.Won ? u"won"_s : u"lost"_s).arg(result.Identifier);
    }
};
// Registers T under the class name that the lobby looks for. TFriend, for example, is then opened
// as TProcessorFriend.
template <class T> void Play(const QString& as) {
    TLobbyFeature feature = LobbyFeature<T>();
    feature.Class = as;
    SFeatures->Add(feature);
}

// The page that hosts the game takes down what it is told.
struct Hosting : Device::Machine, Device::Page {
    // Keeps a reference to the fixture's list, so this object must be gone before the list is.
    explicit Hosting(QStringList& told) : Told(told) {}
    Page* HostingPage() override { return this; }
    Value Call(const QString& function, const Value::Items& arguments) override {
        // Answers to the name that Start writes into DropLog; calls to other functions are
        // ignored.
        if (function == u"dropped") Told += arguments.at(0).ToText();
        return {};
    }
    void Offer(const QString&, std::function<Value(const Value&)>) override {}
    QStringList& Told;
};

// The whole game with the game servers.
struct TProcessorGameRootTest : Game {
    // Brings the game up to its first load. isNew is passed on as the login parameter of that
    // name, "1" for a new player and "0" for one who has a character.
    void Start(const QString& isNew) {
        Device::Use(std::make_unique<Hosting>(Reports));
        Settings::Current().DropLog = u"dropped"_s;
        Heard.clear();
        LoadLobbyModules();
        for (const QString& module : {u"-CreateRole"_s, u"-SocketLoading"_s}) LoadModules(module);
        AddRow<TRandomName>(1);
        AddTable<TArticle>(u"Article"_s);
        Play<TAccount>(u"TProcessorAccount"_s);
        Play<TTown>(u"TProcessorMainScene"_s);
        Play<TFriend>(u"TProcessorFriend"_s);
        // The port is that of the status server, although the parameter speaks of a gateway. The
        // tests later find the player on Servers.Gate, which has a port of its own.
        SParametersCore->CoerceProperties({{u"gatewayIP"_s, u"127.0.0.1"_s},
                                           {u"gatewayPort"_s, QString::number(Servers.Status.Port())},
                                           {u"username"_s, u"ana"_s},
                                           {u"agent"_s, u"1"_s},
                                           {u"server"_s, u"1"_s},
                                           {u"ServerVersion"_s, u"1"_s},
                                           {u"time"_s, u"1507794640"_s},
                                           {u"token"_s, u"secret"_s},
                                           {u"isNew"_s, isNew}});
        // Counts the reloads, so a test can see that one was asked for without losing the running
        // game.
        SExternalCore->RecarregarNoApp = [this] { ++Reloads; };
        Root = Create<TProcessorGameRoot>(UIRoot.Get());
        Root->Load();
    }
    // The body runs before the members are destroyed, so the device that refers to Reports is
    // replaced while that list still exists. The settings are loaded afresh because Start changed
    // DropLog in the shared ones.
    ~TProcessorGameRootTest() override {
        UIRoot->Discard();
        Device::Use(nullptr);
        Settings::Current() = Settings::Load();
    }

    // One turn of the client's main loop. The network is updated before the packets are fetched,
    // and the queue is emptied before the logic runs, so the logic sees the effect of what has
    // just arrived.
    void Frame() {
        Frames();
        STimingCore->Update();
        SResourcesCore->Update();
        SNetworkCore->Update();
        Root->ResourcesProcess();
        while (const Ref<TPacket> packet = SNetworkCore->Transceiver().PacketReceive()) Root->PacketProcess(packet);
        Root->LogicsProcess();
    }
    // Runs a frame before it looks, so even a condition that already holds is checked after at
    // least one frame.
    bool Until(const std::function<bool()>& so) {
        return WaitUntil([&] {
            Frame();
            return so();
        });
    }
    // Finds the first of the root's components that is a T. It throws when there is none, so
    // callers may use the reference without a check.
    template <class T> T& Part() {
        for (const auto& component : Root->Components())
            if (auto* part = dynamic_cast<T*>(component.Get())) return *part;
        throw Failure(u"No "_s + ClassName<T>());
    }
    using Game::Click;
    void Click(const DisplayContainer& within, const QString& path) { Click(*within.Part(path)); }

    GameServers Servers;
    // Has to stay above UIRoot, whose initialiser uses it; members are initialised in the order of
    // their declaration.
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> UIRoot = Create<TUIRoot>(Core.Get());
    // Null until Start has run, so Frame, Until and Part can't be used before that.
    Ref<TProcessorGameRoot> Root;
    QStringList Reports;
    int Reloads = 0;
};

TEST_F(TProcessorGameRootTest, ANewPlayerMakesACharacterAndComesIn) {
    // Set before Start, so that the gate already takes this username for a new player at login.
    Servers.Gate.Answers.Newcomers.insert(u"ana"_s);
    Start(u"1"_s);
    auto& creation = Part<TProcessorCreateRole>();
    ASSERT_TRUE(Until([&] { return creation.Visible(); }));
    EXPECT_TRUE(Heard.isEmpty());
    // Looks at what lies on top at one point of the screen. A visible creation window is not
    // enough, since a notice above it would take the clicks.
    const auto isCovered = [&] { return !TheStage().NodeUnder(QPointF(625, 325))->IsInside(&creation); };
    EXPECT_FALSE(isCovered());
    SNetworkCore->OnUnanswered();
    EXPECT_TRUE(Until(isCovered)) << "by what the player is told";
    auto& screen = dynamic_cast<DisplayContainer&>(*creation.ChildAt(0));
    dynamic_cast<TextField&>(*screen.Part(u"NameBox/TF_UserName"_s)).SetText(u"Ana"_s);
    Click(screen, u"Btn_CreateRole"_s);
    ASSERT_TRUE(Until([&] { return !creation.Visible(); }));
    // value(0) gives an empty string for an empty list, so the test fails here instead of reading
    // past the end.
    EXPECT_EQ(Heard.value(0), QString::number(PACKETID_SC_Account_CharInfoNtf, 16)); // the rest comes after it
    EXPECT_FALSE(Part<TProcessorWindowSocketLoading>().Visible());
}

TEST_F(TProcessorGameRootTest, ANewPlayerWhoIsRefusedCanTryAgain) {
    // Replaces the status server's answer to the login token with code 7, which leads to a
    // confirmation window and not to the creation screen.
    Servers.Status.Answers.Answer<TLoginToken>(PACKETID_CS_Login_StatusServerTransmitToken,
                                               [](GamePlayer& player, const TLoginToken&) {
                                                   player.Send(PACKETID_SC_Login_StatusServerTransmitTokenRet, 7u);
                                               });
    Start(u"1"_s);
    ASSERT_TRUE(Until([&] { return Shown<TUIWindowConfirmation>(); }));
    Clock::Advance(TUIWindow::TIME_Read);
    Click(*Shown<TUIWindowConfirmation>()->ButtonOK());
    EXPECT_EQ(Reloads, 1);
}

TEST_F(TProcessorGameRootTest, ALostConnectionAsksForAReload) {
    Start(u"0"_s);
    ASSERT_TRUE(Until([&] { return !Heard.isEmpty(); }));
    auto& waiting = Part<TProcessorWindowSocketLoading>();
    EXPECT_TRUE(waiting.Visible()); // for the start of the lobby
    // The server's side ends the connection. The client has to notice it, put up the notice and
    // take down the waiting screen.
    Servers.Gate.Players().at(0)->Leave();
    auto& notice = Part<TUIWindowInformation>();
    ASSERT_TRUE(Until([&] { return notice.Visible(); }));
    EXPECT_FALSE(waiting.Visible());
    EXPECT_TRUE(notice.Text().contains(u"desconectado"_s));
    // Two far corners, well away from the notice's button. They must still hit the notice, or the
    // player could click on a game that is cut off.
    for (const QPointF beside : {QPointF(1, 1), QPointF(1249, 649)}) {
        const auto* const node = TheStage().NodeUnder(beside);
        EXPECT_TRUE(node && node->IsInside(&notice)) << "nothing else takes clicks";
    }
    Clock::Advance(TUIWindow::TIME_Read);
    Click(*notice.Scene(), u"Btn_Ok"_s);
    EXPECT_EQ(Reloads, 1);
    EXPECT_FALSE(notice.Visible());
    ASSERT_TRUE(Until([&] { return !Reports.isEmpty(); })); // when it is known how long a connection takes
    // The report gives the gate's address and port, not those of the status server that the login
    // began with. Eight semicolons make nine fields.
    EXPECT_TRUE(Reports[0].startsWith(u"1;1;ana;-1;127.0.0.1;%1;"_s.arg(Servers.Gate.Port())));
    EXPECT_EQ(Reports[0].count(u';'), 8);
}

TEST_F(TProcessorGameRootTest, WhoeverIsPutOutIsToldWhy) {
    AddRow<TErrorCode>(9)->Desc = u"Manutenção"_s;
    Start(u"0"_s);
    ASSERT_TRUE(Until([&] { return !Heard.isEmpty(); }));
    Servers.Gate.Players().at(0)->Send(PACKETID_KickErrorCodeRet, 9u);
    auto& notice = Part<TUIWindowInformation>(); // above every screen
    ASSERT_TRUE(Until([&] { return notice.Visible(); }));
    Servers.Gate.Players().at(0)->Leave();
    // The report shows that the loss of the connection has been dealt with. Checking the text
    // earlier would prove nothing, as the notice could still be overwritten.
    ASSERT_TRUE(Until([&] { return !Reports.isEmpty(); }));
    // Fields count from 0, so this is the seventh, right after the port.
    EXPECT_EQ(Reports[0].section(u';', 6, 6), u"0"_s);
    EXPECT_TRUE(notice.Text().startsWith(u"Manutenção\n"_s)) << "the loss of the connection says nothing more";
}

TEST_F(TProcessorGameRootTest, ABattleLeadsBackToTheWindowThatItBeganIn) {
    Start(u"0"_s);
    for (const QString& module : {u"-Battle"_s, u"-Campaign"_s}) LoadModules(module);
    Skins skins(u"content"_s);
    // The effect's number is the part of the file name before the first hyphen, so "123-x.svg"
    // would become 123. The path is relative, so the test has to run where content can be found.
    for (const QString& name : QDir(u"content/effects"_s).entryList({u"1*.svg"_s}))
        SModules->Add(
            Create<Module>(Module::Pack(MakeEffect(skins, u"effects/"_s + name, name.section(u'-', 0, 0).toUInt()))));
    AddTable<TRoleModel>(u"RoleModel"_s);
    AddTable<TBaseHero>(u"BaseHero"_s);
    AddTable<TEnemy>(u"Enemy"_s);
    AddTable<TSkillConfig>(u"SkillConfig"_s);
    AddTable<TSkillEffectConfig>(u"SkillEffectConfig"_s);
    AddTable<TEmblem>(u"Emblem"_s);
    ASSERT_TRUE(Until([&] { return !Heard.isEmpty() && Root->IsResourcesLoadCompleted(); }));
    std::optional<Pictures> pictures;
    if (KeepsSnapshots()) pictures.emplace();
    // Forgets the packets of the login, so that the comparison at the end sees battle results
    // alone.
    Heard.clear();
    auto& lobby = Part<TProcessorLobby>();
    auto& battle = Part<TBattleHandle>();
    lobby.OpenPlate(u"TProcessorMainScene"_s);
    lobby.OpenWindow(u"TProcessorFriend"_s);
    dynamic_cast<TFriend&>(*lobby.FeatureByName(u"TProcessorFriend"_s)).Fight();
    EXPECT_TRUE(battle.Loading());
    EXPECT_FALSE(lobby.IsOpenWindows());
    // The battle keeps loading until the server has sent its course, so this comes after Fight().
    SendBattle(*Servers.Gate.Players().at(0), *FightBattle(), {{1, 14111299, 2}, {2, 0, 120}});
    ASSERT_TRUE(Until([&] { return !battle.Loading(); }));
    EXPECT_TRUE(battle.Active());
    if (pictures) {
        Part<TProcessorWindowSocketLoading>().HideLoading();
        for (int i = 0; i < 3; ++i) Frame(); // some are asked for when they show
        EXPECT_TRUE(WaitUntil([&] { return pictures->Loaded(); }, 60'000));
    }

    // Gives up after 5400 frames, so a battle that never ends fails the test at the check below
    // instead of hanging it.
    for (int frames = 0; !Shown<TBattleEndWindow>() && frames < 30 * 180; ++frames) {
        Frame();
        if (frames % 10 == 0) Snapshot();
    }
    for (int i = 0; i < 40; ++i) Frame();
    // The end window also comes up after a defeat; this one shows that the fight was won.
    ASSERT_TRUE(Shown<TBattleWinWindow>());
    Click(*dynamic_cast<DisplayContainer*>(Shown<TBattleEndWindow>()->ChildAt(0)), u"btn_get"_s);
    EXPECT_FALSE(battle.Active());
    // The test hasn't opened the window again: the lobby brought it back when the battle was left.
    EXPECT_TRUE(lobby.IsOpenWindows());
    EXPECT_EQ(Heard, QStringList{u"won 5"_s});

    // An unknown hero must leave the lobby in view, or the player would be stuck before an empty
    // stage.
    lobby.BeginSkillShowF(7); // nobody has this number
    EXPECT_TRUE(lobby.Visible());
    EXPECT_FALSE(battle.Active());
    lobby.BeginSkillShowF(11100002);
    EXPECT_FALSE(lobby.Visible()); // it is only out of sight
    ASSERT_TRUE(Until([&] { return !battle.Loading(); }));
    for (int i = 0; i < 200; ++i) Frame();
    // The button to leave is a direct child of the battle, so it is looked up by name among the
    // children.
    for (const auto& child : battle.Children())
        if (auto* leave = dynamic_cast<TimelineClip*>(child.Get()); leave && leave->Name() == u"BTN_SkipCopy")
            Click(*leave);
    EXPECT_TRUE(lobby.Visible() && lobby.IsOpenWindows());
    EXPECT_FALSE(SLogicsCore->Character()->IsSkillShowTime);
    // Still the one result from before: a skill show is not reported to the friend window as a
    // battle.
    EXPECT_EQ(Heard.size(), 1);
}

TEST_F(TProcessorGameRootTest, AStageIsPassedOnTheWayFromTheMapToTheCity) {
    Start(u"0"_s);
    for (const QString& module : {u"-Battle"_s, u"-WorldMap"_s, u"-Campaign"_s, u"-MainScene"_s}) LoadModules(module);
    AddTable<TCity>(u"City"_s);
    AddTable<TBlockPoint>(u"BlockPoint"_s);
    AddTable<TSingle>(u"Single"_s);
    AddTable<TEnemyArmy>(u"EnemyArmy"_s);
    AddTable<TEnemy>(u"Enemy"_s);
    AddTable<TBaseHero>(u"BaseHero"_s);
    AddTable<TRoleModel>(u"RoleModel"_s);
    AddTable<TSkillConfig>(u"SkillConfig"_s);
    AddTable<TConfigValue>(u"ConfigValue"_s);
    ASSERT_TRUE(Until([&] { return !Heard.isEmpty() && Root->IsResourcesLoadCompleted(); }));
    Part<TProcessorWindowSocketLoading>().HideLoading();
    const Pictures pictures;
    // A window keeps its screen as its first child, and the paths start from there.
    const auto click = [&](const DisplayContainer& window, const QString& path) {
        Click(dynamic_cast<DisplayContainer&>(*window.ChildAt(0)), path);
    };
    TCharacter& character = *SLogicsCore->Character();
    character.TownID = 23100001;
    character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11100002));
    character.MainHero()->Level = 30;

    auto& lobby = Part<TProcessorLobby>();
    auto& battle = Part<TBattleHandle>();
    const auto map = lobby.Feature<TProcessorWorldMap>();
    const auto stage = lobby.Feature<TProcessorBattleScene>();
    // The way in is a shortcut, as a player would use. The target can be set once the map reports
    // IsInit().
    ASSERT_TRUE(lobby.OpenShortcut(CONST_SHORTCUTS::POSITION_Map, CONST_SHORTCUTS::TYPE_Map_EnterWorldMap));
    ASSERT_TRUE(Until([&] { return map->IsInit(); }));
    map->SetGotoTarget(TProcessorWorldMap::SELECT_CITY, 15100001, 15120001, true);
    ASSERT_TRUE(Until([&] { return map->NodalChoose()->Visible(); }));
    click(*map->NodalChoose(), u"BTN_Enter"_s);
    // The map's new request crosses with the stage's answer, and the stage must open all the same.
    SLobbyNews->Day.Tell(); // the map asks anew before the stage's answer comes
    ASSERT_TRUE(Until([&] { return lobby.ActivePlate() == stage && stage->IsResourcesLoadCompleted(); }));

    // A fight may be lost or may not be the last, so up to five are tried. The window is tested
    // for null first because it may not exist yet.
    for (int fights = 0; fights < 5 && !(stage->PassNodalWindow() && stage->PassNodalWindow()->Visible()); ++fights) {
        ASSERT_TRUE(Until([&] { return stage->ControlGroupRole()->Parent()->Visible(); })) << "the ground";
        Snapshot();
        stage->SetGotoTarget();
        ASSERT_TRUE(Until([&] { return battle.Active() && !battle.Loading(); }));
        Snapshot();
        // Cuts the battle short, so the end window appears without playing it through.
        battle.EndBattle();
        ASSERT_TRUE(Until([&] { return Shown<TBattleEndWindow>(); }));
        // A victory is closed with a different button from a defeat, and after both the stage must
        // be the active plate again.
        click(*Shown<TBattleEndWindow>(), Shown<TBattleWinWindow>() ? u"btn_get"_s : u"btn_ok"_s);
        Frame();
        EXPECT_EQ(lobby.ActivePlate(), stage.Get());
    }
    // Also fails when five fights were not enough to pass the stage.
    ASSERT_TRUE(stage->PassNodalWindow() && stage->PassNodalWindow()->Visible());
    click(*stage->PassNodalWindow(), u"BTN_Return"_s);
    EXPECT_TRUE(Until([&] { return lobby.ActivePlate() == lobby.FeatureByName(u"TProcessorMainScene"_s); }));
}
} // namespace
