/*
 * Runs the whole lobby on a real stage with a test server and checks which plate and which window
 * are open, where packets go, and how the player returns from battles. Recording plates are
 * registered under the class names of the real ones and write each call into one shared list,
 * which the tests compare in order. The fixture loads the modules, registers these features,
 * creates the lobby and lets it run. A test then sends packets or calls the lobby and usually
 * needs Run before the result can be seen.
 */
#include "Processors/Game/Lobby/TProcessorLobby.h"

#include "Foundation/TFeatures.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorCDK.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Shell/Inspector/InspectorPackets.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Rows.h"
#include "Server.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_BATTLE;
using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
// Shared by all tests of this file, so the fixture clears it and TakeHeard empties it between
// steps.
QStringList Heard; // what the features below were told, in order

// A plate that writes down what the lobby does with it, under its Number. Openings and replies
// also note the bytes handed over, which shows whether arguments got through: "open 2 4" is plate
// 2 opened with one 32-bit value.
template <int Number> struct TPlateOf : TProcessorLobbyPlate {
    void MountPerform(ByteBuffer& arguments) override {
        // The base goes first, so the count below is what remains for the plate itself to read.
        TProcessorLobbyPlate::MountPerform(arguments);
        Heard += u"open %1 %2"_s.arg(Number).arg(arguments.BytesAvailable());
    }
    void Enter(ByteBuffer& reply) override { Heard += u"enter %1 %2"_s.arg(Number).arg(reply.BytesAvailable()); }
    void Unmount() override {
        Heard += u"close %1"_s.arg(Number);
        TProcessorLobbyPlate::Unmount();
    }
    void PacketPerform(TPacket& packet) override {
        // Leaves the upper half of the identifier out and writes the rest in hexadecimal.
        Heard += u"%1 got %2"_s.arg(Number).arg(packet.Identifier() & 0xFFFF, 0, 16);
    }
    void ShortcutModesSetup(TLobbyShortcutModes& modes) override {
        // Plate 1 alone puts the mail button on the function bar; MailButton relies on it.
        if (Number == 1 && modes.Bar == POSITION_Function) modes.Set(1, {TYPE_Function_Mail});
        else TProcessorLobbyPlate::ShortcutModesSetup(modes);
    }
    void BattleEnd(const TBattleResult& result) override { Heard += result.Won ? u"won"_s : u"lost"_s; }
};
using TCity = TPlateOf<1>;
using TArena = TPlateOf<2>;
using TAccount = TPlateOf<3>;
using TCampaign = TPlateOf<4>;

// Shows when the lobby makes an open window ask the server again.
struct TCurious : TProcessorLobbyWindows {
    void AskServer() override { Heard += u"ask"_s; }
};

// Fails at closing, to test that the lobby copes with it.
struct TBroken : TProcessorLobbyWindows {
    void Unmount() override { throw Failure(u"A part is missing"_s); }
};

// Takes the feature description of T but registers it under another class name, the one by which
// the lobby looks it up.
template <class T> void Play(const QString& as) {
    TLobbyFeature feature = LobbyFeature<T>();
    feature.Class = as;
    SFeatures->Add(feature);
}

struct TProcessorLobbyTest : Game {
    TProcessorLobbyTest() {
        LoadLobbyModules();
        LoadModules(u"-GiftBag"_s);
        // The list outlives a test, so entries of an earlier one could still be in it.
        Heard.clear();
        // Registered before the lobby is created, so that it meets these features from the start.
        Play<TCity>(u"TProcessorMainScene"_s);
        Play<TArena>(u"TProcessorArena"_s);
        Play<TAccount>(u"TProcessorAccount"_s);
        Play<TCampaign>(u"TProcessorBattleScene"_s);
        Play<TBroken>(u"TProcessorMail"_s);
        Play<TCurious>(u"TProcessorRank"_s);
        Lobby = Create<TProcessorLobby>(Root.Get());
        // The lobby asks through these callbacks, so a test changes the state of the battle by
        // setting the two flags.
        Lobby->OnQueryBattleActive = [this] { return BattleActive; };
        Lobby->OnQueryBattleLoading = [this] { return BattleLoading; };
        Lobby->OnSetupBattle = [](TChatOptions& options) { options.ChatOptionsReset(); };
        Run();
    }
    ~TProcessorLobbyTest() override { Root->Discard(); }

    // One turn moves the stage, the timers, the loading and the logic, in this order. The default
    // of twelve is enough for a window in these tests to load and show.
    void Run(int frames = 12) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            Lobby->ResourcesProcess();
            Lobby->LogicsProcess();
        }
    }
    // Delivers a packet to the lobby as if from the server, with the fields written in the order
    // given.
    template <class... Fields> void Receive(quint32 identifier, const Fields&... fields) {
        TheServer.Answer(*Lobby, identifier, fields...);
    }
    bool ChatShows() const { return Lobby->Feature<TProcessorChat>()->Visible(); }
    DisplayNode* MailButton() const {
        return Lobby->Feature<TProcessorShortcuts>()->Button(POSITION_Function, TYPE_Function_Mail);
    }
    QStringList TakeHeard() { return std::exchange(Heard, {}); }
    // Everything that the stage shows as text.
    static bool Shows(const DisplayNode& node, const QString& text) {
        // What lies in a hidden node is not seen either, so the search stops here.
        if (!node.Visible()) return false;
        if (const auto* field = dynamic_cast<const TextField*>(&node)) return field->Text().contains(text);
        if (const auto* container = dynamic_cast<const DisplayContainer*>(&node))
            for (const auto& child : container->Children())
                if (Shows(*child, text)) return true;
        return false;
    }

    // Members are built in this order: the root needs the core that stands before it. The lobby
    // needs the root and is created in the constructor's body.
    Server TheServer;
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TProcessorLobby> Lobby;
    bool BattleActive = false, BattleLoading = false;
};

TEST_F(TProcessorLobbyTest, OnePlateAndOneWindowAreOpen) {
    // The town's reply has no error code in front: the 7 is no refusal but reaches the plate
    // whole, as the 4 bytes of "enter 1 4". The plate gets the reply before it is opened.
    Receive(PACKETID_SC_Enter_Town, 7);
    EXPECT_TRUE(std::ranges::any_of(Lobby->Components(), [](const auto& component) {
        return dynamic_cast<SlowMovingAnyResource*>(component.Get());
    })) << "who announces what opens with a level";
    Run();
    EXPECT_EQ(TakeHeard(), QStringList({u"enter 1 4"_s, u"open 1 0"_s}));
    EXPECT_TRUE(MailButton());
    EXPECT_TRUE(ChatShows());

    Lobby->OpenWindow(u"TProcessorCDK"_s);
    // Opening the same window a second time must not close it.
    Lobby->OpenWindow(u"TProcessorCDK"_s);
    Run();
    EXPECT_TRUE(Lobby->IsOpenWindows());
    // Switching to no window closes the one that is open.
    Lobby->ProcessorWindowsSwitch(nullptr);
    EXPECT_FALSE(Lobby->FeatureByName(u"TProcessorCDK"_s)->BacktrackedVisible());
    Receive(PACKETID_SC_Enter_CityDefend, 5); // refused
    // A refusal disturbs no plate: the player stays where he is and merely sees the message.
    EXPECT_EQ(TakeHeard(), QStringList());
    Run();
    EXPECT_TRUE(Shows(*Root, u"Error Code: 5"_s));
}

TEST_F(TProcessorLobbyTest, ADoubleClickOpensAWindowAndPressesNothingInIt) {
    Receive(PACKETID_SC_Enter_Town, 0);
    Run();
    Click(*MailButton());
    // The second press comes when the mail button has already done its work. It must not be held
    // by anything that now lies under the pointer.
    TheStage().PointerDown({480, 300}, Stage::NoModifiers, true);
    EXPECT_FALSE(TheStage().PointerIsDown());
}

TEST_F(TProcessorLobbyTest, WhatOpensIsNotCoveredByAnotherPlayersHeroes) {
    AddRow<TBaseHero>(11);
    AddRow<TMaskword>(1)->Name = u"bobo"_s;
    TInspectedHerosPacket player;
    player.Name = u"Akemi"_s;
    // Refers to the hero row added above.
    player.Heros.emplaceBack().Hero.Identifier = 11;
    // One name is a window's and the other a plate's. Both calls are made with each, so either
    // kind of opening is covered, and each round shows the player's heroes afresh.
    for (const auto& name : {u"TProcessorCDK"_s, u"TProcessorArena"_s}) {
        Receive(PACKETID_SC_Inspector_CharInfoRet, quint32(0), player);
        Run();
        EXPECT_TRUE(Shows(*Root, player.Name));
        Lobby->OpenWindow(name);
        Lobby->OpenPlate(name);
        Run();
        EXPECT_FALSE(Shows(*Root, player.Name));
    }
}

TEST_F(TProcessorLobbyTest, WhoseRequestIsUnansweredIsToldThatItMayCountAndSeesWhetherItDoes) {
    Lobby->OpenWindow(u"TProcessorRank"_s);
    Run();
    // Drops the request that the opening itself made, so that the one expected below is new.
    TakeHeard();
    SNetworkCore->PacketSendOnce(PACKETID_CS_Mall_Buy);
    // Moves the clock to the moment when the request counts as unanswered.
    Clock::Advance(TNetworkCore::TIME_Answer);
    Run();
    EXPECT_TRUE(Shows(*Root, u"O servidor ainda não respondeu"_s));
    // The open window asks for its data again, and the player sees there whether his purchase went
    // through.
    EXPECT_EQ(TakeHeard(), QStringList(u"ask"_s));
}

TEST_F(TProcessorLobbyTest, AWindowThatCannotCloseKeepsNoOtherFromOpening) {
    Lobby->OpenWindow(u"TProcessorMail"_s);
    // Has to be announced before the next opening, which closes the broken window and so causes
    // the failure.
    ExpectError(u"A part is missing"_s);
    Lobby->OpenWindow(u"TProcessorCDK"_s);
    EXPECT_EQ(Lobby->ActiveWindow(), Lobby->FeatureByName(u"TProcessorCDK"_s).Get());
}

TEST_F(TProcessorLobbyTest, WhoIsRefusedGoesHomeUnlessHeWasInBefore) {
    Lobby->OpenPlate(u"TProcessorArena"_s, MountArguments(0)); // from the bars
    Run();
    Receive(PACKETID_SC_Enter_Arena, 5);
    Run();
    // The plate was opened before the server had agreed. The refusal closes it again and opens the
    // town, since the server has let him in nowhere yet.
    EXPECT_EQ(TakeHeard(), QStringList({u"open 2 4"_s, u"close 2"_s, u"open 1 0"_s}));
    // The first field is the error code and is taken off: of 0 and 9 the plate gets the 9, hence
    // "enter 2 4". The refusal after it changes nothing, because he is already in.
    Receive(PACKETID_SC_Enter_Arena, 0, 9);
    Receive(PACKETID_SC_Enter_Arena, 5);
    Run();
    EXPECT_EQ(TakeHeard(), QStringList({u"enter 2 4"_s, u"close 1"_s, u"open 2 0"_s}));
}

TEST_F(TProcessorLobbyTest, WhoComesBackToTheTownHearsAnewWhoIsThere) {
    Receive(PACKETID_SC_Enter_Arena, 0);
    Run();
    TakeHeard();
    TheServer.Forget();
    // Places the character in the arena, so that going home is a move the server has to hear of.
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_ARENA;
    Lobby->ProcessorOnReturnMainScene();
    TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town);
    Run();
    Lobby->OpenPlate(u"TProcessorArena"_s);
    Receive(PACKETID_SC_Enter_Town); // he has gone on before it came
    // The town opens at once, without waiting for the reply. When that comes late, the town's
    // plate still receives it, but the player is not pulled out of the arena.
    EXPECT_EQ(TakeHeard(), QStringList({u"close 2"_s, u"open 1 0"_s, u"close 1"_s, u"open 2 0"_s, u"enter 1 0"_s}));
    // His request has been answered by now, so this reply does take him to the town.
    Receive(PACKETID_SC_Enter_Town);
    Run();
    EXPECT_EQ(TakeHeard(), QStringList({u"enter 1 0"_s, u"close 2"_s, u"open 1 0"_s}));
}

// Uses the real window, from typing the code to closing it, where the other tests have recording
// plates.
TEST_F(TProcessorLobbyTest, RedeemsAGiftCodeAtTheServer) {
    Receive(PACKETID_SC_Enter_Town);
    Lobby->OpenWindow(u"TProcessorCDK"_s);
    Run();
    auto& window = *Lobby->ActiveWindow();
    auto& clip = dynamic_cast<DisplayContainer&>(*window.ChildAt(0));
    const auto click = [&](const QString& part) { Click(*clip.Part(part)); };
    // The click gives the field the focus; without it the typed text would not get there.
    click(u"TF_CDK"_s);
    TheStage().Type(u"OKOK-1234-1234-1234-1234"_s);
    // Clears earlier packets, so that the request taken below comes from the button.
    TheServer.Forget();
    click(u"BTN_Reward"_s);
    GameAnswers answers;
    answers.AddFeatures();
    const auto request = TheServer.Take<QString>(PACKETID_CS_CDK_CDKAwardReq);
    EXPECT_EQ(request, u"OKOK-1234-1234-1234-1234"_s);
    // Code 0 means success, upon which the window tells the player of his reward.
    Receive(PACKETID_SC_CDK_CDKAwardRet, 0);
    Run(3);
    EXPECT_TRUE(Shows(*Root, u"Recompensa recebida"_s));
    click(u"BTN_Close"_s);
    EXPECT_FALSE(Lobby->IsOpenWindows());
}

TEST_F(TProcessorLobbyTest, PacketsGoToTheFirstRouteThatHoldsThem) {
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_MAINCITY;
    Receive(PACKETID_SC_LOBBY_ACCOUNT_Base + 5);
    Receive(PACKETID_SC_LOBBY_TOWN_Base + 1);
    // The same town packet as above is now dropped, because routing depends on where the character
    // stands.
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_CityDefend;
    Receive(PACKETID_SC_LOBBY_TOWN_Base + 1); // nobody there walks about
    Receive(PACKETID_SC_Arena_Base + 2);
    Receive(PACKETID_SC_SevenKing_Base); // no such feature yet
    // Three of the five packets reach a plate: one each for the account, the town and the arena.
    EXPECT_EQ(TakeHeard(), QStringList({u"3 got 107"_s, u"1 got 301"_s, u"2 got 1902"_s}));

    // The list is written as its length, 1, followed by the counter 9999 and its value 7.
    Receive(PACKETID_SC_Counter_CounterRet, quint16(1), 9999u, 7u);
    EXPECT_EQ(*SLogicsCore->CounterLimit().Get(9999), 7u);

    // The glow of buttons.
    Receive(PACKETID_SC_Enter_Town);
    Run();
    ASSERT_TRUE(MailButton());
    // The glow is a filter on the button, so an empty list means that it does not glow.
    EXPECT_TRUE(MailButton()->Filters().isEmpty());
    Receive(PACKETID_SC_COMMON_Base, qint16(3), 2u, 3u, 2, POSITION_Function, TYPE_Function_Mail,
            1); // promises one more
    Run(1);
    // What was read before the packet ran out still takes effect.
    EXPECT_FALSE(MailButton()->Filters().isEmpty());
}

TEST_F(TProcessorLobbyTest, ABattleComesBackToWhereItBegan) {
    Receive(PACKETID_SC_Enter_Arena, 0);
    Run();
    TakeHeard();
    Lobby->ProcessorLobbyOnInitBattle();
    // While the battle loads, both the lobby's first child and the chat are hidden. Once it has
    // loaded, the chat returns, though the fight goes on.
    BattleActive = BattleLoading = true;
    Run();
    EXPECT_FALSE(ChatShows());
    EXPECT_FALSE(Lobby->ChildAt(0)->Visible());
    BattleLoading = false;
    Run();
    EXPECT_TRUE(ChatShows());

    // Coming back takes two calls: this one chooses the place, and TurnBack below delivers the
    // result.
    Lobby->ProcessorOnSwitchLobbyFromBattle(BattleType_Arena, true);
    BattleActive = false;
    Lobby->TurnBack(BattleType_Arena, true);
    Run();
    EXPECT_TRUE(Lobby->ChildAt(0)->Visible());
    // The result comes last, when the plate that shall show it is open again.
    EXPECT_EQ(TakeHeard(), QStringList({u"close 2"_s, u"open 2 0"_s, u"close 2"_s, u"open 2 0"_s, u"won"_s}));

    // The campaign goes on where it was.
    Lobby->ProcessorOnSwitchLobbyFromBattle(BattleType_Camp, false);
    Run();
    Lobby->TurnBack(BattleType_Camp, false);
    Run();
    // This time plate 4 is opened instead of the arena, and it is the one that hears of the
    // defeat.
    EXPECT_EQ(TakeHeard(), QStringList({u"close 2"_s, u"open 4 0"_s, u"lost"_s}));

    // The daily trial is fought on a stage: the town hears that he is back.
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_BATTLESENCE;
    TheServer.Forget();
    Lobby->ProcessorOnSwitchLobbyFromBattle(BattleType_KillHero, true);
    TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town);
    Run();
    EXPECT_EQ(TakeHeard(), QStringList({u"close 4"_s, u"open 1 0"_s}));
    // Leaves the town again, so that the return below has a plate to close.
    Lobby->OpenPlate(u"TProcessorBattleScene"_s);
    TakeHeard();

    // The guild's war is over for him: he has left it.
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_MAINCITY;
    Lobby->TurnBack(BattleType_OrganizationWar, false);
    Run();
    // The defeat is told to no plate here; he is just brought home.
    EXPECT_EQ(TakeHeard(), QStringList({u"close 4"_s, u"open 1 0"_s}));
}

TEST_F(TProcessorLobbyTest, WhoHasLostIsToldWhatHelps) {
    qsizetype tips = 0;
    // Counts the tips and ignores which they are, so the test does not depend on their choice.
    SLobbyNews->Tip.Hear([&](quint32) { ++tips; });
    Lobby->TurnBack(BattleType_Camp, true);
    Lobby->TurnBack(BattleType_Replay, false); // of somebody's fight
    Lobby->TurnBack(BattleType_Nodal, false);  // a stage has tips of its own
    // A victory, a replay and a lost stage bring no tip.
    EXPECT_EQ(tips, 0);
    for (const qint32 fight : {BattleType_Camp, BattleType_Arena}) {
        Lobby->TurnBack(fight, false);
        // Reading the count also resets it, so each kind of fight has to bring a tip of its own.
        EXPECT_GT(std::exchange(tips, 0), 0) << fight;
    }
}
} // namespace
