/*
 * Runs the lobby with its city, quests and bars together, from a click to the reply of a scripted
 * server. The fixture prepares the character, builds the lobby and then sends the packets with
 * which a player enters the town. After that, Run turns frames, timers, resources and logic in
 * small rounds, while the helpers click panels and dialogs as a player would. One test follows a
 * quest from the tracker to its completion; the other deals with another player met in the town.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Characters/FriendPackets.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TaskRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Server.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace CONST_QUEST;

namespace {
constexpr quint32 WALK = 16100001, FIGHT = 16100002;

// The city, the quests and the bars, tied together as the lobby does it.
struct CityTest : Game {
    CityTest() {
        LoadLobbyModules();
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TNPC>(u"NPC"_s);
        AddTable<TBlockPoint>(u"BlockPoint"_s);
        AddTable<TTask>(u"Task"_s);
        TCharacter& character = *SLogicsCore->Character();
        // Town, hero and level are set before the lobby is made, so that its features start from a
        // complete character.
        character.TownID = CONST_MainScene::TOWNID_First;
        character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11100001));
        character.MainHero()->Level = 1;
        Lobby = Create<TProcessorLobby>(Root.Get());
        City = Lobby->Feature<TProcessorMainScene>();
        City->CreateMainRole();
        City->InitAllNpc();
        Lobby->Feature<TProcessorQuest>()->InitQuests();
        Run();
        // Nothing accepted and nothing finished: a beginner, for whom WALK is the first quest to
        // be had. The packets come after the first Run, once the features are in place.
        TheServer.Answer(*Lobby, PACKETID_SC_Task_AlreadyAcceptTaskRet, QList<TAcceptedQuestPacket>{});
        TheServer.Answer(*Lobby, PACKETID_SC_Task_AlreadyFinishTaskRet, QList<quint32>{});
        TheServer.Answer(*Lobby, PACKETID_SC_Task_CompleteSendInfor);
        TheServer.Answer(*Lobby, PACKETID_SC_Enter_Town);
        Run();
    }
    // A destructor's body runs before the members are destroyed, so the root is discarded while
    // the lobby, the core and the server still exist.
    ~CityTest() override { Root->Discard(); }

    void Run(int frames = 12) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            Lobby->ResourcesProcess();
            Lobby->LogicsProcess();
        }
    }
    // What there is to do, on the right.
    void ClickTracker() {
        TWindowQuestGuide& panel = *Lobby->Feature<TProcessorShortcuts>()->WindowQuest();
        auto& clip = dynamic_cast<DisplayContainer&>(*panel.ChildAt(0));
        // The point is local to the text field and has to be turned into stage coordinates for
        // ClickAt.
        TheStage().ClickAt(clip.Part(u"TF_Quests"_s)->ToStage({170, 28})); // beside its letters
    }
    void UntilSomebodyTalks() {
        // At most 60 x 12 = 720 rounds, so a search that leads nowhere fails instead of going on
        // for ever. ASSERT_TRUE leaves just this helper, not the test that calls it.
        for (int i = 0; i < 60 && !City->LayerNpcDialog()->Visible(); ++i) Run();
        ASSERT_TRUE(City->LayerNpcDialog()->Visible());
    }
    void Click(DisplayContainer& owner, const QString& part) {
        // The cast is to a reference, so a first child of another kind throws instead of giving
        // null.
        auto& clip = dynamic_cast<DisplayContainer&>(*owner.ChildAt(0));
        Game::Click(*clip.Part(part));
    }
    void TakeTheQuest() {
        TheServer.Forget(); // it has heard where he went
        // Two answers are needed, and both stand in the first row.
        for (int i = 0; i < 2; ++i) Click(*City->LayerNpcDialog(), u"MC_Row_0/BTN_Answer"_s);
    }
    // The client's request, and the server's agreement.
    void Agree(quint8 action, quint32 quest) {
        const auto request = TheServer.Take<TQuestActionRequest>(PACKETID_CS_Task_QuestActionReq);
        EXPECT_EQ(request.ActionID, action);
        TheServer.Answer(*Lobby, PACKETID_SC_Task_QuestActionRet, TTaskAction{0, action, qint32(quest)});
    }

    Server TheServer;
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    // Members are initialized in the order of their declaration, and the root needs the core,
    // which therefore stands above it. The lobby stays empty until the constructor has filled the
    // tables.
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TProcessorLobby> Lobby;
    Ptr<TProcessorMainScene> City;
};

TEST_F(CityTest, TheTrackerLeadsToWhoeverHasTheQuest) {
    ClickTracker();
    EXPECT_TRUE(SLogicsCore->AutoSearching()) << "the click that began the search doesn't end it";
    UntilSomebodyTalks(); // who gives it
    TakeTheQuest();
    Agree(ACTIONID_ACCEPT, WALK);
    ClickTracker();
    UntilSomebodyTalks(); // who takes it back
    TakeTheQuest();
    Agree(ACTIONID_COMPLETE, WALK);
    // Completing WALK is what opens FIGHT.
    EXPECT_TRUE(SLogicsCore->Character()->MainQuestsCanAccept.GetQuestByIdentifier(FIGHT));
}

TEST_F(CityTest, WhoeverIsMetCanBecomeAFriend) {
    TRolePacket ana;
    ana.Identifier1 = 7;
    ana.Level = 12;
    ana.RoleName = u"Ana"_s;
    ana.MapX = 600;
    ana.MapY = 500;
    TheServer.Answer(*Lobby, PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{{ana}});
    TWindowHeroInfor& panel = *Lobby->Feature<TProcessorShortcuts>()->WindowHeroInfor();
    const auto meet = [&] {
        // The click is raised on her figure itself, found by her key (0, 7), so it doesn't matter
        // where she stands or what covers her.
        City->LayerCanMove()->RolesUI().GetRoleByIdentifier(0, 7)->Raise(Pointer::Click);
        Run();
        EXPECT_TRUE(panel.Visible());
    };
    meet();
    TheServer.Forget();
    Click(panel, u"Btn_Command_3"_s);
    EXPECT_FALSE(panel.Visible());
    const auto request = TheServer.Take<TFriendOperation>(PACKETID_CS_Friend_ProcessFriendReq);
    EXPECT_EQ(request.Operation, CONST_FRIEND::TYPE_Whitelist_Add);
    // value(0) gives a default key for an empty list, so the check fails instead of reading past
    // the end.
    EXPECT_EQ(request.Keys.value(0).Identifier1, 7u);

    meet();
    Click(panel, u"Btn_Command_2"_s);
    EXPECT_EQ(Lobby->ActiveWindow(), Lobby->FeatureByName(u"TProcessorMail"_s)) << "with a letter to her";
    // Puts the letter away before she is met again.
    Lobby->ProcessorWindowsSwitch(nullptr);
    meet();
    // The panel has to close at once, as no Run lies between this call and the check.
    SUIRoleNpc->FOnNpcClicked(City->FreshGuideNpc()); // somebody else
    EXPECT_FALSE(panel.Visible());
}
} // namespace
