/*
 * Follows server events from the packet that opens them to the button that glows and the window in
 * which they are played. Some tests send packets made by hand; the others let a player act in a
 * small local world that keeps the state of the events. PlayEvent acts on that world, and the
 * manager learns of it when Show sends the state again or a test answers. The usual round is
 * therefore to open the window, show, click, take the request, play it and show or answer.
 */
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityManager.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/TTicketDraw.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityLevelManager.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorBaseActivity.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TShortcutBar.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Tables.h"
#include "devserver/EventPlay.h"
#include "devserver/ServerEvents.h"
#include "devserver/World.h"

#include <set>

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
struct TProcessorActivityManagerTest : Lobby {
    TProcessorActivityManagerTest() {
        AddTable<TArticle>(u"Article"_s);
        // Hallowmas and MayActive wait for this level, as the test of the levels shows with 29 and
        // 30.
        SetLevel(30);
        LoadModules(u"-ServerEvents"_s);
        Parameters->CheckIconEffect = [this](quint32 position, quint32 type, bool on) { Glows[{position, type}] = on; };
        Manager = Create<TProcessorActivityManager>(Root.Get(), Parameters.Get());
        Module = Manager;
    }
    static void SetLevel(quint32 level) {
        TCharacter& character = *SLogicsCore->Character();
        // The hero is added once; later calls only change the level and tell nobody, so a test
        // must call levelChange or tell of a scene itself.
        if (!character.MainHero()) character.Heros.Add(Create<THero>());
        character.MainHero()->Level = level;
    }
    void Tell(quint32 type, bool open) {
        TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_OpenActivityRet, type, quint8(open), 4'000'000'000u);
    }
    static bool IsOpen(quint32 type) {
        // The two groups are kept apart, and the event may be open in either.
        return SLogicsCore->NewActivityModes()->getActivityStatus(type) ||
               SLogicsCore->ActivityThirdModes()->getActivityStatus(type);
    }
    TProcessorBaseActivity& OpenEvent(quint32 type) {
        // Module goes back to the manager for the opening and then to the window, so the paths
        // used afterwards start at that window.
        Module = Manager;
        Manager->Mount(MountArguments(type));
        // The type must have a window, since the manager gives null for one it doesn't know.
        TProcessorBaseActivity& window = *Manager->GetWindowByIdentify(type);
        // A window can be visible before its resources are there, so both are awaited, for ten
        // passes at most. One that never shows fails the check below and doesn't hang the test.
        for (int i = 0; i < 10 && !(window.Visible() && window.IsResourcesLoadCompleted()); ++i) Run();
        Run();
        Module = &window;
        EXPECT_TRUE(window.Visible());
        return window;
    }

    static Player& Ana() {
        World::Here().Begin();
        Player& ana = World::Here().Named(u"ana"_s);
        ana.Join(11100001, 50, 1);
        ana.Set(CONST_CHARACTER::BASEINFOINDEX_Gold, 10'000'000);
        ana.Character.VipLevel = 5;
        ana.Recharged = 1'000;
        // Times such as NextTime are reckoned from Now(), so the client's server time is set by
        // the same clock.
        STimingCore->SetServerTime(Now());
        return ana;
    }
    // What can be read on a button.
    static QString Caption(const DisplayNode& look) {
        // A text field ends the descent. In a container the texts are joined in the order of the
        // parts, and a hidden part is left out with all that is in it.
        if (const auto* text = dynamic_cast<const TextField*>(&look)) return text->Text();
        QString caption;
        if (const auto* parts = dynamic_cast<const DisplayContainer*>(&look))
            for (const auto& part : parts->Children())
                if (part->Visible()) caption += Caption(*part);
        return caption;
    }
    // What the local server says of the event, and whether its button glows then.
    bool Show(Player& player, quint32 type) {
        if (!ServerEvents::Here().IsOpen(type)) ServerEvents::Here().SetOpen(type, true);
        const TPlayedEvent& event = PlayedEvent(player, type);
        const auto& activities = event.Content.Activities;
        // Packet i carries activity i, so the two lists must keep the same order.
        for (size_t i = 0; i < activities.size(); ++i)
            TheServer.Answer(*Manager, event.Event.Packets.at(qsizetype(i)), type, activities[i]);
        // The account lock glows among the avatar icons and not in the bars of the events.
        if (type == TYPE_NewActiveList_AccountLock) return Glows[{POSITION_AvatarIcons, TYPE_AvatarIcon_AccountLock}];
        // An icon that was never told anything reads as false, since the map adds it on the way.
        return Glows[{ACTIVELIST_THIRD_TYPE.Contains(type) ? POSITION_ActiveListThird : POSITION_NewActiveList, type}];
    }
    // All that waits for the player, once the window has heard of it.
    static QList<TEventDeed> Waiting(Player& player, quint32 type) {
        // Works out what waits from the client's side: each activity is written to a buffer and
        // read into this content, as if it came over the network, and gets its statuses there. The
        // world's own copy would not do, for its boxes can still say STATUS_CANNOTGET when the
        // points are enough.
        const TEventContent content(TServerEvent::Find(type)->Shared(), *SLogicsCore->ActivityTaskData());
        QList<TEventDeed> deeds;
        for (qint32 i = 0; i < qint32(content.Activities.size()); ++i) {
            ByteBuffer told;
            WriteFields(told, PlayedEvent(player, type).Content.Activities[size_t(i)]);
            // Reading starts at the position, which writing has left at the end.
            told.SetPosition(0);
            ReadFields(told, content.Activities[size_t(i)]);
            // Must come after the reading, whose fields it judges, and before the parts are asked
            // what waits.
            content.ChangeStatus(size_t(i));
            // Ends at the first index that has no part.
            for (qint32 j = 0; const auto part = content.Part(i, j); ++j) {
                const auto add = [&](qint32 box) { deeds += {type, i, j, box, 1, u"ABC"_s}; };
                if (!part->Waits()) continue;
                // A part falls under the first kind that fits, so the order of these checks
                // counts.
                if (part->Day) add(*part->Day);
                else if (part->Tickets) add(part->Tickets->AllTickets[0].Num);
                else if (part->Tasks) {
                    for (const auto& task : part->Tasks->TaskList)
                        if (task->Status == TBaseActivity::STATUS_CANGET) add(task->Identify);
                } else if (part->Kind == TEventPart::KIND_Board) {
                    // Finds the first cell without a prize: with prizes in cells 0 and 1 that is
                    // 2. The search has no limit of its own and relies on a waiting board having
                    // such a cell.
                    qint32 cell = 0;
                    while (part->PrizeIn(cell) > 0) ++cell;
                    add(cell);
                } else if (part->Kind == TEventPart::KIND_Draw || part->Kind == TEventPart::KIND_Fish) add(0);
                else
                    for (const auto& box : part->Boxes())
                        if (part->CanGet(*box)) add(box->Identify);
            }
        }
        return deeds;
    }

    Ref<TProcessorActivityManager> Manager;
    // The position belongs to the key because one number can stand for different events in
    // different bars.
    std::map<std::pair<quint32, quint32>, bool> Glows;
};

TEST_F(TProcessorActivityManagerTest, WhatIsOpenHasAButton) {
    SParametersCore->CoerceProperties({{u"agent"_s, u"99"_s}, {u"isopen"_s, u"0"_s}});
    // Counts says whether the packet alone makes the event count as open. For InviteFriend that
    // depends on isopen, which is 0 here and 1 further down, where the event does open.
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
    Tell(TYPE_ActiveListThird_NinjiaVillage, true); // the recharge's event has its number, too
    // Asks the one group alone, because IsOpen would also find the number in the other.
    EXPECT_FALSE(SLogicsCore->NewActivityModes()->getActivityStatus(TYPE_NewActiveList_DragonBoat));
    SParametersCore->CoerceProperties({{u"agent"_s, u"99"_s}, {u"isopen"_s, u"1"_s}});
    Tell(TYPE_NewActiveList_InviteFriend, true);
    EXPECT_TRUE(IsOpen(TYPE_NewActiveList_InviteFriend));

    TheServer.Forget();
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_ChangeStatusRet, 2005u);
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_ChangeStatusRet, 9999u); // has no window
    // A glow needs no window: 9999 lights up in the new list. The parentheses keep the commas
    // within the braces from splitting the macro's argument.
    EXPECT_TRUE((Glows[{POSITION_ActiveListThird, 2005}]) && (Glows[{POSITION_NewActiveList, 9999}]));
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_ChangeGoldRet, 2005u);
    EXPECT_TRUE(TheServer.Silent()) << "it is closed, and gold counts for nothing in it";
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_ChangeGoldRet, TYPE_NewActiveList_RechargeGive);
    // This event was not opened here either, yet a change of gold makes the manager load it again.
    EXPECT_EQ(TheServer.Take<TEventDeed>(PACKETID_CS_HappyTreasure_LoadInfoReq).Type, TYPE_NewActiveList_RechargeGive);
}

TEST_F(TProcessorActivityManagerTest, EventsWaitForTheLevel) {
    SetLevel(29);
    Tell(TYPE_NewActiveList_Hallowmas, true);
    Tell(TYPE_ActiveListThird_Smelt, true); // for everybody
    Tell(TYPE_ActiveListThird_MayActive, true);
    EXPECT_TRUE(IsOpen(TYPE_ActiveListThird_Smelt));
    SNetworkCore->Update(); // the packets that wait are not used again
    // Another packet passes through in between, so an opening that was held back must have kept
    // its own contents and can't be read later from a packet that is used again.
    TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_BuyBoxRet, 1u, 2u, 3u, 4u);
    // The level is still 29, and a change that isn't enough must open nothing.
    TProcessorActivityLevelManager::levelChange();
    EXPECT_FALSE(IsOpen(TYPE_NewActiveList_Hallowmas));
    SetLevel(30);
    TProcessorActivityLevelManager::levelChange();
    EXPECT_TRUE(IsOpen(TYPE_NewActiveList_Hallowmas) && IsOpen(TYPE_ActiveListThird_MayActive));

    SetLevel(0); // the player's data haven't come yet
    Tell(TYPE_NewActiveList_Discount, true);
    SetLevel(50);
    // There is no levelChange here: entering the town lets the held opening through once the level
    // is known.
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
    // Opened again so that Unmount has something to hide.
    OpenEvent(TYPE_NewActiveList_Discount);
    Manager->Unmount(); // another window
    EXPECT_FALSE(first.Visible());
    EXPECT_EQ(Manager->GetWindowByIdentify(9999), nullptr);
}

// The bars show what is open side by side, and the window repeats the picture.
TEST_F(TProcessorActivityManagerTest, EachButtonHasAPictureOfItsOwnAndTheNameOfItsWindow) {
    LoadModules(u"-Shortcut"_s);
    // Shared by the five checks below, so a name or a picture must be unique across all the bars
    // and not just within one.
    std::set<QString> names;
    std::map<QByteArray, QString> pictures;
    // types[i] and looks[i] belong together. From index events on, a name must also be that of the
    // server event with this type, if there is one; before it, only being unique counts.
    const auto check = [&](const auto& types, const auto& looks, int events = 0) {
        for (int i = 0; i < types.Count(); ++i) {
            const auto button = TShortcutBar::MakeLook(looks[i], types[i]);
            const QString name = Caption(*button);
            EXPECT_TRUE(names.insert(name).second) << qPrintable(name);
            const QImage picture = DrawToImage(button, {74, 52});
            // A copy of the pixels, since the picture is gone at the end of the pass while the
            // bytes stay as the key.
            const QByteArray bytes(reinterpret_cast<const char*>(picture.constBits()), picture.sizeInBytes());
            // On a repeat the map keeps the first entry, so other leads to the name of the button
            // that had this picture before.
            const auto [other, isNew] = pictures.emplace(bytes, name);
            EXPECT_TRUE(isNew) << qPrintable(name) << " looks like " << qPrintable(other->second);
            const auto event = TServerEvent::Find(types[i]);
            if (event && i >= events) {
                EXPECT_EQ(name, QString(event->Name));
            }
        }
    };
    check(ACTIVELIST_TYPE, RESOURCE_ClassName_ActiveList_Btns);
    check(ACTIVELIST_SECONDARY_TYPE, RESOURCE_ClassName_ActiveListSecondary_Btns);
    // The buttons up to and including TARGET_Index_New aren't held to the name of an event.
    check(NEW_ACTIVELIST_TYPE, RESOURCE_ClassName_NewActiveList_Btns, TARGET_Index_New + 1);
    check(NEW_ACTIVELIST_SECONDARY_TYPE, RESOURCE_ClassName_NewActiveList_Secondary_Btns);
    check(ACTIVELIST_THIRD_TYPE, RESOURCE_ClassName_ActiveListThird_Btns);
}

// Each event of the local world: what glows can be taken or played, and after that it glows only if its rule says so.
TEST_F(TProcessorActivityManagerTest, EveryEventCanBePlayed) {
    Player& ana = Ana();
    for (const TServerEvent& event : TServerEvent::All()) {
        // Adds the type to each failure below, which would otherwise not say which event it was.
        SCOPED_TRACE(event.Type);
        OpenEvent(event.Type);
        bool glows = Show(ana, event.Type);
        int tabs = 0;
        // The tabs are numbered without gaps, so the count ends at the first one that isn't
        // visible.
        for (int i = 0; i < 12 && Part(u"MC_Tab_%1"_s.arg(i)).Visible(); ++i, ++tabs) {
            Click(u"MC_Tab_%1/BTN_Tab"_s.arg(i));
            Run();
        }
        EXPECT_GT(tabs, 0);

        int rounds = 0;
        // The deeds are gathered anew in each round, because playing one can make another
        // possible. The limit of 50 turns an event that never runs dry into a failure and not an
        // endless loop.
        for (QList<TEventDeed> deeds; !(deeds = Waiting(ana, event.Type)).isEmpty() && rounds < 50; ++rounds)
            for (const TEventDeed& deed : deeds) PlayEvent(ana, deed);
        EXPECT_LT(rounds, 50);
        // If nothing waited, the first glow is the one that is judged, so a button that glows
        // without a deed behind it fails below.
        if (rounds > 0) glows = Show(ana, event.Type);
        if (event.Type == TYPE_NewActiveList_AlchemyStudio) { // a board on which nothing is open yet
            EXPECT_TRUE(glows);
            // Waiting doesn't list this first play, so the deed carries only the type.
            PlayEvent(ana, {event.Type});
            glows = Show(ana, event.Type);
        }
        EXPECT_FALSE(glows);
    }
}

// The server tells of the points, and the window opens what they have reached.
TEST_F(TProcessorActivityManagerTest, AGiftIsTaken) {
    constexpr quint32 type = TYPE_NewActiveList_BlackMarket;
    Player& ana = Ana();
    OpenEvent(type);
    Show(ana, type);
    *PlayedEvent(ana, type).Content.Part(0, 2)->Total = 80;
    // The world leaves the status alone. That 80 points are enough for the first two boxes is
    // worked out by the client, and the glow after Show proves it.
    EXPECT_EQ(PlayedEvent(ana, type).Content.Part(0, 2)->Boxes()[0]->Status, TBaseActivity::STATUS_CANNOTGET);
    EXPECT_TRUE(Show(ana, type));
    Click(u"MC_Tab_2/BTN_Tab"_s);
    TheServer.Forget();
    Click(u"MC_Panel/MC_EventGifts/MC_Row_2/BTN_Get"_s); // for more points
    EXPECT_TRUE(TheServer.Silent());
    for (const int row : {0, 1}) {
        Click(u"MC_Panel/MC_EventGifts/MC_Row_%1/BTN_Get"_s.arg(row));
        const auto deed = TheServer.Take<TEventDeed>(PACKETID_CS_BaseActivity_GetRewardReq);
        // Boxes count from 1 and rows from 0.
        EXPECT_EQ(std::tuple(deed.Type, deed.Activity, deed.Part, deed.Box), std::tuple(type, 0, 2, row + 1));
        const TEventGain gain = PlayEvent(ana, deed);
        // After row 0 the second gift still waits; after row 1 none does.
        EXPECT_EQ(Show(ana, type), row == 0);
        TheServer.Answer(*Manager, PACKETID_SC_BaseActivity_GetRewardRet, deed.Type, 0u, gain);
        EXPECT_TRUE(TakeTold().startsWith(u"~Você recebeu:"_s));
    }
}

TEST_F(TProcessorActivityManagerTest, ItAsksAgainWhenNewGoodsAreDue) {
    constexpr quint32 type = TYPE_NewActiveList_BlackMarket;
    Player& ana = Ana();
    Show(ana, type);
    // A reference into the world's state, so what is assigned here is what the next Show sends.
    qint32& next = *PlayedEvent(ana, type).Content.Part(0, 0)->NextTime;
    next = qint32(Now() + 100);
    EXPECT_FALSE(Show(ana, type));
    TheServer.Forget();
    // Counted in milliseconds: 99 of the 100 seconds pass in silence, and the next step leads to
    // 104, past the due time.
    Clock::Advance(99'000);
    EXPECT_TRUE(TheServer.Silent());
    Clock::Advance(5'000);
    EXPECT_EQ(TheServer.Take<TEventDeed>(PACKETID_CS_HappyTreasure_LoadInfoReq).Type, type);
    next = qint32(Now());
    EXPECT_TRUE(Show(ana, type));
}

TEST_F(TProcessorActivityManagerTest, PetsAreExchangedOneAfterTheOther) {
    constexpr quint32 type = TYPE_NewActiveList_MidAutumn;
    Player& ana = Ana();
    OpenEvent(type);
    Show(ana, type);
    Click(u"MC_Tab_2/BTN_Tab"_s);
    const QString pet = u"MC_Panel/MC_EventHeroes/MC_Row_%1/"_s;
    EXPECT_EQ(Text(pet.arg(1) + u"TF_Need"_s), u"Você tem: 0/6 · 0/2"_s);
    // Just enough for both rows: row 1 takes 6 and 2, which leaves 4 of the first item for row 0.
    ana.Give(14110004, 10);
    ana.Give(14110005, 2);
    for (const int row : {0, 1}) {
        // Sends the new counts, by which the window decides whether a button may ask.
        Show(ana, type);
        TheServer.Forget();
        Click(pet.arg(1 - row) + u"BTN_Get"_s); // not yet, or no more
        EXPECT_TRUE(TheServer.Silent());
        Click(pet.arg(row) + u"BTN_Get"_s);
        const auto deed = TheServer.Take<TEventDeed>(PACKETID_CS_MidAutumn_ExchangePetReq);
        TheServer.Answer(*Manager, PACKETID_SC_MidAutumn_ExchangePetRet, type, 0u, PlayEvent(ana, deed));
    }
    EXPECT_EQ(ana.Items.Count(14110004), 0u);
}

TEST_F(TProcessorActivityManagerTest, RechargingMakesGoodsCheaper) {
    constexpr quint32 type = TYPE_ActiveListThird_NationDay_2015;
    Player& ana = Ana();
    OpenEvent(type);
    Show(ana, type);
    EXPECT_TRUE(Part(u"MC_Panel/MC_EventGifts"_s).Visible()) << "the first tab";
    // The tab is looked up by its name, and the loop counts on there being one.
    int tab = 0;
    while (Text(u"MC_Tab_%1/TF_Name"_s.arg(tab)) != u"Trocas"_s) ++tab;
    Click(u"MC_Tab_%1/BTN_Tab"_s.arg(tab));
    for (const auto& [recharged, price] : {std::pair(0u, u"10"_s), {2'000u, u"5"_s}}) {
        ana.Recharged = recharged;
        Show(ana, type);
        EXPECT_EQ(Text(u"MC_Panel/MC_EventShop/MC_Row_0/TF_Price"_s), price);
    }
    qint32& points = *PlayedEvent(ana, type).Content.Part(2, 1)->Total;
    // The 2000 from the last round still hold, so 5 points pay the lower price exactly; at 10 they
    // would not be enough.
    points = 5;
    PlayEvent(ana, {type, 2, 1, 1});
    EXPECT_EQ(points, 0);
}

TEST_F(TProcessorActivityManagerTest, GoldMakesUpForMissingPoints) {
    Player& ana = Ana();
    Show(ana, TYPE_NewActiveList_NinjaMeeting);
    qint32& points = *PlayedEvent(ana, TYPE_NewActiveList_NinjaMeeting).Content.Part(0, 2)->Total;
    // The 4 points are used up first, and 6 gold covers the rest.
    points = 4;
    PlayEvent(ana, {TYPE_NewActiveList_NinjaMeeting, 0, 2, 1});
    EXPECT_EQ(points, 0);
    EXPECT_EQ(ana.Amount(CONST_CHARACTER::BASEINFOINDEX_Gold), 10'000'000u - 6);
}

TEST_F(TProcessorActivityManagerTest, DessertsAreMadeOfIngredients) {
    constexpr quint32 type = TYPE_NewActiveList_DessertHouse;
    Player& ana = Ana();
    OpenEvent(type);
    Show(ana, type);
    const QString dessert = u"MC_Panel/MC_EventGifts/MC_Row_0/"_s;
    TheServer.Forget();
    Click(dessert + u"BTN_Get"_s);
    EXPECT_TRUE(TheServer.Silent());
    // Part 1 of the same activity gives the ingredients, after which the row shows 4 where 2 are
    // needed.
    PlayEvent(ana, {type, 0, 1, 1});
    Show(ana, type);
    EXPECT_TRUE(Text(dessert + u"TF_Need"_s).contains(u"4/2"_s));
    Click(dessert + u"BTN_Get"_s);
    const auto deed = TheServer.Take<TEventDeed>(PACKETID_CS_BaseActivity_GetRewardReq);
    PlayEvent(ana, deed);
    EXPECT_EQ(ana.Items.Count(14110021), 2u);
    EXPECT_GT(*PlayedEvent(ana, type).Content.Part(0, 0)->Gains[0], 0);
    // The same deed goes straight to the world, which refuses by throwing, whatever the window
    // would have let through.
    EXPECT_THROW(PlayEvent(ana, deed), Refusal) << "the honey is gone";
}

TEST_F(TProcessorActivityManagerTest, WateringHastensTheFruits) {
    Player& ana = Ana();
    Show(ana, TYPE_ActiveListThird_MoonFestival);
    // A reference, so it follows what is played, while the copy below keeps the old time.
    const qint32& ripe = *PlayedEvent(ana, TYPE_ActiveListThird_MoonFestival).Content.Part(0, 1)->NextTime;
    const qint32 before = ripe;
    PlayEvent(ana, {TYPE_ActiveListThird_MoonFestival});
    EXPECT_EQ(ripe, before - 600);
}

// What is free costs no gold, and what is over for today is refused.
TEST_F(TProcessorActivityManagerTest, FreeGoesAreCounted) {
    Player& ana = Ana();
    const auto gold = [&] { return ana.Amount(CONST_CHARACTER::BASEINFOINDEX_Gold); };
    // Compared only after the tickets and the first two waterings, so neither may have cost
    // anything.
    const auto before = gold();
    OpenEvent(TYPE_NewActiveList_Cornucopia);
    Show(ana, TYPE_NewActiveList_Cornucopia);
    TheServer.Forget();
    Click(u"MC_Panel/MC_EventTickets/MC_Row_2/BTN_Buy"_s); // at once: there is nothing to agree to
    // Which packet carries the request depends on the part, so it is looked up from the part
    // itself.
    PlayEvent(ana, TheServer.Take<TEventDeed>(
                       EventRequest(*PlayedEvent(ana, TYPE_NewActiveList_Cornucopia).Content.Part(0, 0))));

    Show(ana, TYPE_NewActiveList_Christmas2015);
    const TEventDeed water{TYPE_NewActiveList_Christmas2015, 1, 0, 2};
    for (int i = 0; i < 2; ++i) PlayEvent(ana, water);
    EXPECT_EQ(gold(), before);
    // The third watering is no longer free.
    PlayEvent(ana, water);
    EXPECT_LT(gold(), before);

    Show(ana, TYPE_NewActiveList_FerrisWheel);
    const TEventDeed ride{TYPE_NewActiveList_FerrisWheel, 0, 1};
    // Three rides are the limit, and a fourth can't be bought even with gold left.
    for (int i = 0; i < 3; ++i) PlayEvent(ana, ride);
    EXPECT_THROW(PlayEvent(ana, ride), Refusal);
}

TEST_F(TProcessorActivityManagerTest, AClickCatchesAFish) {
    constexpr quint32 type = TYPE_ActiveListThird_SpringFestival;
    Player& ana = Ana();
    OpenEvent(type);
    Show(ana, type);
    int tab = 0;
    while (Text(u"MC_Tab_%1/TF_Name"_s.arg(tab)) != u"Pesca"_s) ++tab;
    Click(u"MC_Tab_%1/BTN_Tab"_s.arg(tab));
    auto& water = dynamic_cast<DisplayContainer&>(Part(u"MC_Panel/MC_EventFish/MC_Water"_s));
    // Counts what is in the water before any fish come. They are added behind it, so the first
    // fish has this number as its index.
    const int still = water.Count();
    const auto fish = [&] { return water.Count() - still; };
    for (int frame = 0; frame < 100; ++frame) Run();
    ASSERT_GT(fish(), 0);
    TheServer.Forget();
    const auto& sprite = dynamic_cast<DisplayContainer&>(*water.ChildAt(still));
    // The point is measured from the sprite's first child, whose own offset must be added, and
    // then turned into the stage coordinates that a click needs.
    TheStage().ClickAt(sprite.ToStage(QPointF(sprite.ChildAt(0)->X() + 60, sprite.ChildAt(0)->Y() + 36)));
    const auto deed = TheServer.Take<TEventDeed>(PACKETID_CS_AllActivity_Req);
    const int before = fish();
    TheServer.Answer(*Manager, PACKETID_SC_AllActivity_Ret, type, 0u, PlayEvent(ana, deed));
    Run();
    // Holds as long as there are no more fish than before the answer.
    EXPECT_LT(fish(), before + 1);
}
} // namespace
