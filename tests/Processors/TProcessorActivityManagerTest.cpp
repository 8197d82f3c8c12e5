#include "Processors/Game/Lobby/ServerEvents/TProcessorActivityManager.h"

#include "Lobby.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/ServerEvents/TProcessorActivityLevelManager.h"
#include "Processors/Game/Lobby/ServerEvents/TProcessorBaseActivity.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Tables.h"
#include "devserver/EventPlay.h"
#include "devserver/ServerEvents.h"
#include "devserver/World.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
struct TProcessorActivityManagerTest : Lobby {
    TProcessorActivityManagerTest() {
        AddTable<TArticle>(u"Article"_s);
        SetLevel(30);
        LoadModules(u"-ServerEvents"_s);
        Parameters->CheckIconEffect = [this](quint32 position, quint32 type, bool on) { Glows[{position, type}] = on; };
        Manager = Create<TProcessorActivityManager>(Root.Get(), Parameters.Get());
        Module = Manager;
    }
    static void SetLevel(quint32 level) {
        TCharacter& character = *SLogicsCore->Character();
        if (!character.MainHero()) character.Heros.Add(Create<THero>());
        character.MainHero()->Level = level;
    }
    void Tell(quint32 type, bool open) {
        TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_OpenActivityRet, type, quint8(open), 4'000'000'000u);
    }
    static bool IsOpen(quint32 type) {
        return SLogicsCore->NewActivityModes()->getActivityStatus(type) ||
               SLogicsCore->ActivityThirdModes()->getActivityStatus(type);
    }
    TProcessorBaseActivity& OpenEvent(quint32 type) {
        Module = Manager;
        Manager->Mount(MountArguments(type));
        TProcessorBaseActivity& window = *Manager->GetWindowByIdentify(type);
        for (int i = 0; i < 10 && !(window.Visible() && window.IsResourcesLoadCompleted()); ++i) Run();
        Run();
        Module = &window;
        EXPECT_TRUE(window.Visible());
        return window;
    }

    Ref<TProcessorActivityManager> Manager;
    std::map<std::pair<quint32, quint32>, bool> Glows;
};

TEST_F(TProcessorActivityManagerTest, WhatIsOpenHasAButton) {
    SParametersCore->CoerceProperties({{u"agent"_s, u"99"_s}, {u"isopen"_s, u"0"_s}});
    const struct {
        quint32 Type;
        bool Counts;
    } cases[] = {{TYPE_NewActiveList_SeventhEvening, false},
                 {TYPE_NewActiveList_InviteFriend, false},
                 {TYPE_NewActiveList_AccountLock, false},
                 {TYPE_NewActiveList_Hallowmas, true},
                 {TYPE_ActiveListThird_MayActive, true}};
    for (const auto& [type, counts] : cases) {
        Tell(type, true);
        EXPECT_EQ(IsOpen(type), counts) << type;
        Tell(type, false);
        EXPECT_FALSE(IsOpen(type)) << type;
    }
    SParametersCore->CoerceProperties({{u"agent"_s, u"99"_s}, {u"isopen"_s, u"1"_s}});
    Tell(TYPE_NewActiveList_InviteFriend, true);
    EXPECT_TRUE(IsOpen(TYPE_NewActiveList_InviteFriend));

    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_ChangeStatusRet, 2005u);
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_ChangeStatusRet, 9999u); // has no window
    EXPECT_TRUE((Glows[{POSITION_ActiveListThird, 2005}]) && (Glows[{POSITION_NewActiveList, 9999}]));
}

TEST_F(TProcessorActivityManagerTest, EventsWaitForTheLevel) {
    SetLevel(29);
    Tell(TYPE_NewActiveList_Hallowmas, true);
    Tell(TYPE_ActiveListThird_Smelt, true); // for everybody
    Tell(TYPE_ActiveListThird_MayActive, true);
    EXPECT_TRUE(IsOpen(TYPE_ActiveListThird_Smelt));
    SNetworkCore->Update(); // the packets that wait are not used again
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_BuyBoxRet, 1u, 2u, 3u, 4u);
    TProcessorActivityLevelManager::levelChange();
    EXPECT_FALSE(IsOpen(TYPE_NewActiveList_Hallowmas));
    SetLevel(30);
    TProcessorActivityLevelManager::levelChange();
    EXPECT_TRUE(IsOpen(TYPE_NewActiveList_Hallowmas) && IsOpen(TYPE_ActiveListThird_MayActive));

    SetLevel(0); // the player's data haven't come yet
    Tell(TYPE_NewActiveList_Discount, true);
    SetLevel(50);
    SLobbyNews->Scene.Tell(PACKETID_SC_Enter_Town);
    EXPECT_TRUE(IsOpen(TYPE_NewActiveList_Discount));
}

TEST_F(TProcessorActivityManagerTest, AnotherEventTakesItsPlace) {
    TProcessorBaseActivity& first = OpenEvent(TYPE_NewActiveList_Discount);
    TProcessorBaseActivity& second = OpenEvent(TYPE_NewActiveList_NinjaFund);
    EXPECT_FALSE(first.Visible());
    EXPECT_EQ(Closed, 0) << "the lobby isn't told of it";
    Click(u"BTN_Close"_s);
    EXPECT_FALSE(second.Visible());
    EXPECT_EQ(Closed, 1);
    OpenEvent(TYPE_NewActiveList_Discount);
    Manager->Unmount(); // another window
    EXPECT_FALSE(first.Visible());
    EXPECT_EQ(Manager->GetWindowByIdentify(9999), nullptr);
}

// Each event of the local world: what can be done first in each of its parts, and then the looks of all of them.
TEST_F(TProcessorActivityManagerTest, EveryEventCanBePlayed) {
    World::Here().Begin();
    Player& ana = World::Here().Named(u"ana"_s);
    ana.Join(11100001, 50, 1);
    ana.Set(CONST_CHARACTER::BASEINFOINDEX_Gold, 10'000'000);
    ana.Character.VipLevel = 5;
    ana.Recharged = 1'000;
    for (const TServerEvent& event : TServerEvent::All()) {
        ServerEvents::Here().SetOpen(event.Type, true);
        const auto& activities = PlayedEvent(ana, event.Type).Content.Activities;
        int played = 0;
        for (qint32 i = 0; i < qint32(activities.size()); ++i)
            for (qint32 j = 0; j < qint32(activities[size_t(i)].Parts.All().size()); ++j) {
                const auto* today = activities[size_t(i)].Parts.All()[size_t(j)].Day;
                try {
                    PlayEvent(ana, {event.Type, i, j, today ? *today : 1, 1, u"ABC"_s});
                    ++played;
                } catch (const Refusal&) { // not yet
                }
            }
        EXPECT_GT(played, 0) << event.Type;

        OpenEvent(event.Type);
        for (size_t i = 0; i < activities.size(); ++i)
            TheServer.Answer(*Manager, event.Packets.at(qsizetype(i)), event.Type, activities[i]);
        int tabs = 0;
        for (int i = 0; i < 12 && Part(u"MC_Tab_%1"_s.arg(i)).Visible(); ++i, ++tabs) {
            Click(u"MC_Tab_%1/BTN_Tab"_s.arg(i));
            Run();
        }
        EXPECT_GT(tabs, 0) << event.Type;
    }
    World::Here().Begin();
}

TEST_F(TProcessorActivityManagerTest, AGiftIsTaken) {
    OpenEvent(TYPE_NewActiveList_BlackMarket);
    World::Here().Begin();
    Player& ana = World::Here().Named(u"ana"_s);
    ana.Join(11100001, 50, 1);
    ServerEvents::Here().SetOpen(TYPE_NewActiveList_BlackMarket, true);
    TEventContent& market = PlayedEvent(ana, TYPE_NewActiveList_BlackMarket).Content;
    *market.Part(0, 2)->Total = 80; // points, for which there are gifts
    const auto show = [&] {
        PlayedEvent(ana, TYPE_NewActiveList_BlackMarket);
        TheServer.Answer(*Manager, PACKETID_SC_BlackMarket_LoadInfoRet, TYPE_NewActiveList_BlackMarket,
                         market.Activities[0]);
    };
    show();
    EXPECT_TRUE((Glows[{POSITION_NewActiveList, TYPE_NewActiveList_BlackMarket}]));
    Click(u"MC_Tab_2/BTN_Tab"_s);
    TheServer.Forget();
    Click(u"MC_Panel/MC_EventGifts/MC_Row_2/BTN_Get"_s); // for more points
    EXPECT_TRUE(TheServer.Silent());
    for (const int row : {0, 1}) {
        Click(u"MC_Panel/MC_EventGifts/MC_Row_%1/BTN_Get"_s.arg(row));
        const auto deed = TheServer.Take<TEventDeed>(PACKETID_CS_BaseActivity_GetRewardReq);
        EXPECT_EQ(std::tuple(deed.Type, deed.Activity, deed.Part, deed.Box), std::tuple(37u, 0, 2, row + 1));
        const TEventGain gain = PlayEvent(ana, deed);
        show();
        TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_GetRewardRet, deed.Type, 0u, gain);
        EXPECT_TRUE(TakeTold().startsWith(u"~Você recebeu:"_s));
    }
    EXPECT_FALSE((Glows[{POSITION_NewActiveList, TYPE_NewActiveList_BlackMarket}]));
    World::Here().Begin();
}
} // namespace
