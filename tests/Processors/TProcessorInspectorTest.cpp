/*
 * Covers the window that shows another player's heroes, the tooltip for an item behind a link, and
 * the server's clock, which this window keeps as well. Wishes arrive through callbacks in
 * Parameters, go out as requests to TheServer, and the replies fill the window or its tooltip.
 * Time replies spread further, into STimingCore, SMarriedModel and the day news of SLobbyNews,
 * which are shared objects beyond the window. The last test loads the window step by step instead
 * of opening it, to see what happens when its resources fail.
 */
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"

#include "Foundation/Painters/TPainterText.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/BeastRows.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Growth/BloodFete/BloodFetePackets.h"
#include "Processors/Game/Lobby/Heroes/TongLing/TongLingPackets.h"
#include "Processors/Game/Lobby/Social/Married/TMarriedModel.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_LOADING.h"
#include "Rows.h"

using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;

namespace {
struct TProcessorInspectorTest : Lobby {
    TProcessorInspectorTest() {
        for (const quint32 hero : {11, 12}) AddRow<TBaseHero>(hero)->Name = u"Herói %1"_s.arg(hero);
        AddItem(5, CATEGORY_Equipment, CATEGORYSECOND_Weapon, u"Espada"_s);
        AddRow<TBaseEquip>(5);
        AddItem(6, CATEGORY_Normal, 1, u"Pergaminho"_s);
        AddRow<TTitleConfig>(3)->Title = u"Campeão"_s;
        AddRow<THeroTalent>(4)->TalentName = u"Luz Fria"_s;
        AddRow<TMaskword>(1)->Name = u"bobo"_s;
        Inspector = Open<TProcessorInspector>(u"-Inspector"_s);
    }
    // The two types decide how a link to the item is handled: 5 is a piece of equipment, which the
    // server must describe, while 6 is a plain item that the tables cover.
    static void AddItem(quint32 identifier, quint32 category, quint32 second, const QString& name) {
        const auto row = AddRow<TArticle>(identifier);
        row->MajorType = qint32(category);
        row->MinorType = qint32(second);
        row->Name = name;
    }
    static TWornPacket Sword() {
        TWornPacket worn;
        worn.Category = CATEGORY_Equipment;
        worn.Piece.IDTemplate = 5;
        return worn;
    }
    // Hero 11 wears the sword and hero 12 wears nothing, so a tooltip over the first slot can come
    // from 11 alone.
    static TInspectedHerosPacket Somebody() {
        TInspectedHerosPacket packet;
        packet.Name = u"Akemi"_s;
        for (const quint32 hero : {11, 12}) packet.Heros.emplaceBack().Hero.Identifier = hero;
        packet.Heros[0].Worn = {Sword()};
        packet.Player = {.TitleID = 3, .TalentID = 4};
        return packet;
    }
    // The item's name, when its tooltip shows.
    QString Item() {
        // Tooltips hang directly below the root, so its children are searched for a visible
        // overlay, and the first text inside it is taken as the name. Without such an overlay the
        // result is empty, which the tests use to see that the tooltip has gone.
        for (int i = 0; i < Root->Count(); ++i)
            if (auto* tip = dynamic_cast<TOverlayer*>(Root->ChildAt(i)); tip && tip->Visible())
                for (const auto& child : tip->Children())
                    if (const auto* text = dynamic_cast<TPainterText*>(child.Get())) return text->Text();
        return {};
    }
    Ref<TProcessorInspector> Inspector;
};

TEST_F(TProcessorInspectorTest, ShowsAPlayersHeroes) {
    Parameters->OnRequestShowHero(7, 8);
    for (const quint32 request :
         {PACKETID_CS_Inspector_CharInfoReq, PACKETID_CS_TongLing_AllMsg_Rep, PACKETID_FBB_C2S_OthersHeros_Req})
        EXPECT_EQ(TheServer.Take<quint64>(request), 0x0000000700000008u);
    // A result other than 0 carries no heroes, and the window stays hidden.
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_CharInfoRet, quint32(1));
    EXPECT_FALSE(Inspector->ChildAt(0)->Visible());

    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_CharInfoRet, quint32(0), Somebody());
    // Hero 99 isn't among those shown. He comes first in the packet, so the values of 11 arrive
    // only if his entry is read to its end and then passed over.
    TInspectedAttributesPacket attributes{11, QList<double>(25)}, unknown{99, {1}};
    attributes.Values[3] = 80;
    attributes.Values[4] = 7.5;
    attributes.Values[10] = 12.34;
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_CharInfoPVPRet, qint16(2), unknown, attributes);
    Run();
    EXPECT_TRUE(Inspector->ChildAt(0)->Visible());
    EXPECT_EQ(Text(u"TF_Name"_s), u"Akemi"_s);
    EXPECT_EQ(Text(u"TF_Title"_s), u"Campeão"_s);
    EXPECT_EQ(Text(u"TF_Talent"_s), u"Luz Fria"_s);
    EXPECT_EQ(Text(u"TF_Attribute_3"_s), u"80"_s);
    // Attribute 4 is rounded to a whole number, 7.5 to 8, while attribute 10 keeps one decimal and
    // gets a percent sign, 12.34 to 12.3%.
    EXPECT_EQ(Text(u"TF_Attribute_4"_s), u"8"_s);
    EXPECT_EQ(Text(u"TF_Attribute_10"_s), u"12.3%"_s);
    TheStage().PointerMove(Part(u"MC_Equipment_0"_s).BoundsIn(&TheStage()).center());
    EXPECT_EQ(Item(), u"Espada"_s);

    Click(u"BTN_Hero_1"_s);
    // The first hero goes by the player's name, which is why Akemi stood here before. The second
    // one shows the name from the hero table.
    EXPECT_EQ(Text(u"TF_Name"_s), u"Herói 12"_s);
    Click(u"BTN_Close"_s);
    EXPECT_FALSE(Inspector->ChildAt(0)->Visible());

    // This reply brings heroes and attributes in one packet and opens the window again without a
    // request made here.
    TheServer.Answer(*Inspector, PACKETID_SC_CrossUser_Ret, 1, 2, 3.0, Somebody(), qint16(1), attributes);
    EXPECT_TRUE(Inspector->ChildAt(0)->Visible());
    EXPECT_EQ(Text(u"TF_Attribute_3"_s), u"80"_s);

    TInspectedHerosPacket other; // the next one has a single hero
    other.Name = u"Rui"_s;
    other.Heros.emplaceBack().Hero.Identifier = 12;
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_CharInfoRet, quint32(0), other);
    EXPECT_EQ(Text(u"TF_Name"_s), u"Rui"_s);
    // Two buttons were in use for the player before, so the second must be hidden when a player
    // with one hero follows.
    EXPECT_FALSE(Part(u"BTN_Hero_1"_s).Visible());
}

TEST_F(TProcessorInspectorTest, ShowsTheBeastsAndEachHerosRelics) {
    AddRow<TFollowBloodBound>(7)->Name = u"Lágrima"_s;
    AddRow<TBB_Status>(8)->Name = u"Raposa"_s;
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_CharInfoRet, quint32(0), Somebody());
    TTongLingRecord fox;
    fox.Id = 8;
    Inspector->UpdataWindowHeroInfor({0, {fox, fox, {}}}); // one of them is of no known kind
    EXPECT_EQ(Text(u"TF_Beasts"_s), u"2"_s);
    // The relics come in one list for the whole player and are sorted out by hero. The one of 11
    // counts, the one of 99 belongs to nobody shown, and 12 is left with none.
    TOthersRelics relics{0, {{TRelic::PLACE_Hero, 11, UInt64(1), 7}, {TRelic::PLACE_Hero, 99, UInt64(2), 7}}};
    Inspector->UpdateOtheroPanel(relics);
    EXPECT_EQ(Text(u"TF_Relics"_s), u"1"_s);
    Click(u"BTN_Hero_1"_s);
    EXPECT_EQ(Text(u"TF_Relics"_s), STRING_COMMON::COMMON_NONE);
    Click(u"BTN_Hero_0"_s);
    // A result other than 0 also clears what was known before: hero 11 had one relic and now shows
    // none.
    Inspector->UpdateOtheroPanel({1, {}});
    EXPECT_EQ(Text(u"TF_Relics"_s), STRING_COMMON::COMMON_NONE) << "the server doesn't tell";
}

TEST_F(TProcessorInspectorTest, ShowsTheItemBehindALinkUntilTheNextClick) {
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_CharInfoRet, quint32(0), Somebody());
    // The fourth and fifth arguments return in the request as Identifier1 and IDTemplate. Nothing
    // is shown until the reply, because the table row alone doesn't describe a piece of equipment.
    Parameters->OnRequestInventoryInfor(1, 2, 3, 4, 5);
    EXPECT_EQ(Item(), QString());
    const auto request = TheServer.Take<TInspectInventoryRequest>(PACKETID_CS_Inspector_InventoryReq);
    EXPECT_EQ(request.IDTemplate, 5);
    EXPECT_EQ(request.Identifier1, 4);
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_InventoryRet, quint32(0), qint16(1), Sword());
    EXPECT_EQ(Item(), u"Espada"_s);
    EXPECT_TRUE(Inspector->ChildAt(0)->Visible());
    TheStage().ClickAt({1, 1});
    // The click starts the tooltip's leaving, and it takes some frames until it is gone.
    Frames(11);
    EXPECT_EQ(Item(), QString());

    Parameters->OnRequestInventoryInfor(1, 2, 3, 4, 6); // the tables know it
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_EQ(Item(), u"Pergaminho"_s);
    EXPECT_FALSE(Inspector->ChildAt(0)->Visible());
    // It is gone: what is left of it is its kind.
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_InventoryRet, quint32(1), quint16(0), quint8(0), 0, 0, 5);
    Frames(11);
    EXPECT_EQ(Item(), u"Espada"_s);
}

TEST_F(TProcessorInspectorTest, KeepsTheServersTime) {
    SMarriedModel->SetServerTime(4000); // told on the day before
    Inspector->UpdataServerTime();
    Inspector->UpdateCharacterCheckAntiAddiction();
    TheServer.Take(PACKETID_CS_Inspector_QuertServerTimeReq);
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_QuertServerTimeRet, quint32(0),
                     TServerTimePacket{-3600, 5000, 9});
    EXPECT_EQ(STimingCore->GetServerTick(), 5000);
    EXPECT_EQ(SMarriedModel->CurrentServerTime(), 5000);
    EXPECT_EQ(STimingCore->TimezoneOffset(), -3600);
    // A failed reply must leave the clock as the last good one set it.
    TheServer.Answer(*Inspector, PACKETID_SC_Inspector_QuertServerTimeRet, quint32(1));
    EXPECT_EQ(STimingCore->GetServerTick(), 5000);
    Run();
    EXPECT_TRUE(TheServer.Silent());
    // The clock alone does nothing here: STimingCore has to be updated after the advance so that
    // its timers can notice the time, and then the window asks again.
    Clock::Advance(300'000);
    STimingCore->Update();
    Run();
    TheServer.Take(PACKETID_CS_Inspector_QuertServerTimeReq);
}

TEST_F(TProcessorInspectorTest, TellsANewDayOnceTheServerHasIt) {
    int days = 0;
    SLobbyNews->Day.Hear([&days] { ++days; });
    // Takes an hour of the server's own day, counted on from 5 December, so 24 is midnight and 47
    // is 23 o'clock on the 6th. The offset is positive to the west and is added to get the common
    // time: 23:59:50 there is 02:59:50 on the next day. The result is the running total of days
    // told.
    const auto at = [&](qint32 hour, qint32 minute, qint32 second) { // at a server three hours to the west
        constexpr qint32 offset = 3 * 3600;
        const auto time = quint32(Calendar::Of(2026, 12, 5, hour, minute, second).Seconds()) + offset;
        TheServer.Answer(*Inspector, PACKETID_SC_Inspector_QuertServerTimeRet, quint32(0),
                         TServerTimePacket{offset, time, 9});
        Run();
        return days;
    };
    EXPECT_EQ(at(23, 59, 50), 0);
    // Five seconds after midnight the day isn't told yet, eleven seconds after it is. The delay
    // leaves the server time to change its own day first.
    EXPECT_EQ(at(24, 0, 5), 0);
    EXPECT_EQ(at(24, 0, 11), 1);
    EXPECT_EQ(at(47, 59, 0), 1);
    // From 23:59 on the 6th to 00:30 on the 8th two midnights go by, but the news is told once and
    // the total rises from 1 to 2.
    EXPECT_EQ(at(72, 30, 0), 2) << "however many have passed";
}

using TProcessorInspectorLoadingTest = Lobby;
TEST_F(TProcessorInspectorLoadingTest, IsLoadedAgainWhenAPlayerIsLookedAt) {
    const auto inspector = Create<TProcessorInspector>(Root.Get(), Parameters.Get());
    Module = inspector;
    // Runs the loading until it has either succeeded or logged an error. The errors are counted
    // beforehand, because those of earlier attempts stay in the list and would end the wait at
    // once. The result tells which of the two happened.
    const auto load = [&] {
        const qsizetype errors = Errors().size();
        EXPECT_TRUE(WaitUntil([&] {
            SResourcesCore->Update();
            Run();
            return inspector->IsResourcesLoadCompleted() || Errors().size() > errors;
        }));
        Run();
        return inspector->IsResourcesLoadCompleted();
    };
    ExpectError(u"MC_HeroInfor"_s);
    inspector->Load();
    EXPECT_FALSE(load());
    EXPECT_EQ(TakeTold(), QString()) << "nobody has asked for it";

    ExpectError(u"MC_HeroInfor"_s);
    // Now a player has asked, so the failure is told to him, and just once. The failed attempt
    // before doesn't stop this new one.
    Parameters->OnRequestShowHero(7, 8);
    EXPECT_FALSE(load());
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_LOADING::STRING_NotLoaded);
    EXPECT_EQ(TakeTold(), QString());
    EXPECT_EQ(Closed, 0) << "what is open beside it stays";

    AddRow<TBaseHero>(11);
    TInspectedHerosPacket somebody; // of whom the ranking has asked
    somebody.Name = u"Akemi"_s;
    somebody.Heros.emplaceBack().Hero.Identifier = 11;
    ExpectError(u"MC_HeroInfor"_s);
    // A reply that has to be shown starts the loading too, and its failure is told in the same
    // way.
    TheServer.Answer(*inspector, PACKETID_SC_CrossUser_Ret, 1, 2, 3.0, somebody, qint16(0));
    EXPECT_FALSE(load());
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_LOADING::STRING_NotLoaded);

    // With the module there, the same reply loads the window and fills it, so three failures
    // before it do no lasting harm.
    LoadModules(u"-Inspector"_s); // it can be had again
    TheServer.Answer(*inspector, PACKETID_SC_CrossUser_Ret, 1, 2, 3.0, somebody, qint16(0));
    EXPECT_TRUE(load());
    EXPECT_EQ(Text(u"TF_Name"_s), u"Akemi"_s);
    TheServer.Forget();
    Parameters->OnRequestShowHero(7, 8);
    EXPECT_TRUE(load());
    EXPECT_EQ(TheServer.Take<quint64>(PACKETID_CS_Inspector_CharInfoReq), 0x0000000700000008u);
}
} // namespace
