/*
 * Plays the server for the backpack and the warehouse, and checks both what they ask and what
 * becomes of the character's items. The fixture adds a few articles, builds item records from them
 * and opens a bag with known contents. The tests then click slots and dialog buttons, take the
 * request and send the reply. A successful sale takes nothing out of the bag by itself; that needs
 * a packet of its own. Messages to the player are read with TakeTold, some of them after the clock
 * has moved.
 */
#include "Externals/TExternalCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Warehouse/TWarehouse.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Processors/Game/Lobby/Items/Backpack/TProcessorBackpack.h"
#include "Processors/Game/Lobby/Items/Warehouse/TProcessorWarehouse.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Rows.h"

using namespace CONST_COMMON;
using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
class BagTest : public Lobby {
protected:
    BagTest() {
        for (const auto& [id, minor, name] : {std::tuple(Card, CATEGORYSECOND_SilverCard, u"Prata"_s),
                                              {Chest, CATEGORYSECOND_Treasure, u"Baú"_s},
                                              {Renames, CATEGORYSECOND_ChangeName, u"Selo"_s},
                                              {Skip, CATEGORYSECOND_BattleSkipCard, u"Passe"_s}}) {
            auto* article = AddRow<TArticle>(id);
            article->MajorType = CATEGORY_Normal;
            article->MinorType = qint32(minor);
            article->Name = name;
            article->FunctionValue = 500;
            article->SellPrice = 10;
            // The sort decides the slots: Card, Chest, Renames, then equipment at 200, in whatever
            // order the server sends them.
            article->Sort = qint32(id);
            article->Expands = {true, true, true, true};
        }
        for (const quint32 category : CATEGORY_Equipments) {
            auto* article = AddRow<TArticle>(Sword + category);
            article->MajorType = qint32(category);
            article->MinorType = CATEGORYSECOND_Weapon;
            article->SellPrice = 50;
            article->Sort = qint32(Sword);
            article->Expands = {false, true, true, true};
        }
        // These are raw strings, so \n is a backslash and a letter here, while the messages
        // expected below have a real line break in its place.
        AddRow<TSystemLanguage>(BACKPACK_FORMAT_01)->Desc = uR"(Vendido\n%0)"_s;
        AddRow<TSystemLanguage>(BACKPACK_FORMAT_02)->Desc = uR"(Recebeu\n%0 x%1)"_s;
    }

    static constexpr quint32 Card = 101, Chest = 102, Renames = 103, Skip = 104, Sword = 200;
    static TInventoryRecord Item(quint32 number, quint32 article, quint32 quantity = 1, quint32 level = 0) {
        TInventoryRecord record;
        // Anything below Sword is a normal item. From there on the category is the distance to it:
        // article 204 gives 4.
        record.Category = quint8(article < Sword ? CATEGORY_Normal : article - Sword);
        record.Item().Identifier1 = number;
        record.Item().IDTemplate = article;
        record.Item().Quantity = quantity;
        record.Equipment.UpgradingLevel = level;
        return record;
    }
    static QList<int> Counts(TBackpacks& backpacks) {
        QList<int> counts;
        // Entries are counted, not quantities: a stack of five cards is 1. List 0 holds the normal
        // items and the last one, list 7, the temporary bag.
        for (const TInventories& list : backpacks.Lists()) counts += list.Count();
        return counts;
    }

    // As a window.
    void OpenBag() {
        Bag = Open<TProcessorBackpack>(u"-Backpack"_s);
        // Code 0 means success. The packet's second list is the temporary bag, empty here.
        TheServer.Answer(*Bag, PACKETID_SC_Backpack_LoadBagResult, quint8(0),
                         TBagPacket{{{Item(1, Card, 5), Item(2, Chest), Item(3, Sword + 2), Item(4, Renames)}}, {}});
        Run();
    }
    // The bag shows its items by their sort, which is the order in which they came.
    void Choose(int slot) { Click(u"MC_UserAssets/MC_Slot_%1"_s.arg(slot)); }
    void Press(const QString& name) { // in a dialog
        Click(*Shown<TUIWindow>()->Scene()->Part(name));
    }
    void TwoSeconds() {
        // The clock moves first, then the timing core and the window get their turn, so that what
        // falls due in these two seconds is done on return.
        Clock::Advance(2000);
        STimingCore->Update();
        Run();
    }
    Ref<TProcessorBackpack> Bag;
    TCharacter& Character = *SLogicsCore->Character();
};

TEST_F(BagTest, FollowsTheServerBeforeItIsOpened) {
    // Created but not opened: packets must reach the character's lists even while no window shows
    // them.
    const auto bag = Create<TProcessorBackpack>(Root.Get(), Parameters.Get());
    QStringList heard;
    SLobbyNews->Tip.Hear([&](quint32 tip) { heard += QString::number(tip); });
    SLobbyNews->Items.Hear([&] { heard += u"update"_s; });
    const auto expectHeard = [&](const QStringList& expected) { EXPECT_EQ(std::exchange(heard, {}), expected); };
    const auto send = [&](quint8 type, const QList<TInventoryRecord>& items) {
        TheServer.Answer(*bag, PACKETID_SC_Backpack_SendThings, type, TInventoryRecords{items});
    };

    TheServer.Answer(*bag, PACKETID_SC_Backpack_LoadBagResult, quint8(0),
                     TBagPacket{{{Item(1, Card, 5), Item(2, Sword + 2), Item(3, Sword + 4)}}, {{Item(4, Card)}}});
    EXPECT_EQ(Counts(Character), QList<int>({1, 1, 0, 0, 1, 0, 0, 1}));
    // A failed load brings no packet and must leave the lists as they were.
    TheServer.Answer(*bag, PACKETID_SC_Backpack_LoadBagResult, quint8(7));
    EXPECT_EQ(Counts(Character), QList<int>({1, 1, 0, 0, 1, 0, 0, 1}));
    EXPECT_EQ(TakeTold(), u"!Error Code: 7"_s);

    // A card comes silently; the sword after it gives a tip.
    send(TYPE_BACKPACK, {Item(5, Card)});
    expectHeard({});
    send(TYPE_BACKPACK, {Item(6, Sword + 2)});
    expectHeard({QString::number(CONST_POPTIPS::POPTIP_ObtainedForbearance)});
    Character.BackpackCapacity = 15;
    // The delivery is empty, so neither tip can be about a new item.
    send(TYPE_TEMP_BACKPACK, {});
    expectHeard(
        {QString::number(CONST_POPTIPS::POPTIP_PacketFull), QString::number(CONST_POPTIPS::POPTIP_TBackBagCount)});

    // Item 5 lies in the bag proper and item 4 in the temporary one. As the packet names the
    // temporary bag, list 7 drops to 0 while list 0 keeps both its cards.
    TheServer.Answer(*bag, PACKETID_SC_Backpack_ReduceThings,
                     TReduceThingsPacket{TYPE_TEMP_BACKPACK, {{0, 5}, {0, 4}}});
    EXPECT_EQ(Counts(Character), QList<int>({2, 2, 0, 0, 1, 0, 0, 0})) << "only what lies in the temporary bag";
    expectHeard({u"update"_s});
    TheServer.Answer(*bag, PACKETID_SC_Backpack_InventoryExpire, quint16(1), TInventoryKey{0, 5}, quint16(0));
    EXPECT_EQ(Counts(Character)[0], 1);
    expectHeard({});

    // Changes reach what others hold, in the bag and on the heroes.
    const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(1);
    // The Ref keeps the sword alive after Delete has taken it out of the bag. From then on a
    // change has to reach it through the hero who wears it.
    const Ref<TInventory> worn = Character.Equipments().GetInventoryByIdentifier(0, 6).Get();
    hero->EquipmentsMounted().SetInventoryByIndex(0, worn);
    Character.Equipments().Delete(0, 6);
    Character.Heros.Add(hero);
    // Item 6 is worn, item 1 is in the bag and item 77 is nowhere. The first two are changed in
    // place; the unknown one isn't added, so the count stays 1.
    TheServer.Answer(*bag, PACKETID_SC_Backpack_InventoryNtf,
                     TInventoryRecords{{Item(6, Sword + 2, 1, 9), Item(1, Card, 3), Item(77, Card)}});
    EXPECT_EQ(worn->UpgradingLevel, 9u);
    EXPECT_EQ(Character.Appliances().At(0)->Quantity, 3u);
    EXPECT_EQ(Counts(Character)[0], 1);
    expectHeard({u"update"_s});
    TheServer.Answer(*bag, PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{});
    expectHeard({});
}

TEST_F(BagTest, UsesItems) {
    OpenBag();
    Choose(0);
    Click(u"MC_UserAssets/BTN_Use"_s);
    // The dialog starts at one, so two additions ask for three of the five.
    Press(u"BTN_Add"_s);
    Press(u"BTN_Add"_s);
    Press(u"Btn_Ok"_s);
    auto request = TheServer.Take<TUseApplianceRequest>(PACKETID_CS_Backpack_UseAppliance);
    EXPECT_EQ(request.IDTemplate, Card);
    EXPECT_EQ(request.Quantity, 3);
    Click(u"MC_UserAssets/BTN_Use"_s);
    EXPECT_TRUE(TheServer.Silent()) << "one at a time";
    // Replies with success, waits until the message is due and returns it. The reply's article
    // decides what happens, and it need not lie in the bag: Skip never does.
    const auto used = [&](quint32 article, const QList<TRewardPacket>& gained = {}) {
        TheServer.Answer(*Bag, PACKETID_SC_Backpack_UseAppliance, quint32(0), TUseAppliancePacket{article, gained});
        TwoSeconds();
        return TakeTold();
    };
    // The reply lists no gains for the card, so the amount comes from the request and the
    // article's FunctionValue: 3 x 500 = 1500.
    EXPECT_EQ(used(Card), u"~Recebeu\nPrata x1500"_s);
    // Ten rewards are too many for one message. Eight line breaks mean eight rewards, one after
    // each break; the other two follow two seconds later under a heading of their own.
    EXPECT_EQ(used(Chest, QList<TRewardPacket>(10, {1, Chest, 2})).count(u'\n'), 8);
    TwoSeconds();
    EXPECT_EQ(TakeTold(), u"~Recebeu\nBaú x2\nBaú x2"_s);
    TheServer.Answer(*Bag, PACKETID_SC_Backpack_UseAppliance, quint32(5));
    EXPECT_EQ(TakeTold(), u"!Error Code: 5"_s);

    bool skipped = false, reloaded = false;
    Parameters->EndBattle = [&] { skipped = true; };
    used(Skip);
    EXPECT_TRUE(skipped);
    SExternalCore->RecarregarNoApp = [&] { reloaded = true; };
    // Slot 2 is Renames: its sort of 103 puts it before the sword, which stood ahead of it in the
    // packet.
    Choose(2);
    Click(u"MC_UserAssets/BTN_Use"_s);
    TheStage().Type(u"Ana"_s);
    Press(u"Btn_Ok"_s);
    EXPECT_EQ(TheServer.Take<TUseApplianceRequest>(PACKETID_CS_Backpack_UseAppliance).Text, u"Ana"_s);
    used(Renames);
    // The two seconds inside used aren't enough; the reload comes within the next two.
    EXPECT_FALSE(reloaded);
    TwoSeconds();
    EXPECT_TRUE(reloaded);
}

TEST_F(BagTest, OfManyContractsOneBringsTheHero) {
    // 500 is the chest's FunctionValue, so with this hero in the table the chest counts as a
    // contract.
    AddRow<TBaseHero>(500);
    OpenBag();
    TheServer.Answer(*Bag, PACKETID_SC_Backpack_InventoryNtf, TInventoryRecords{{Item(2, Chest, 5)}});
    Choose(1);
    Click(u"MC_UserAssets/BTN_Use"_s);
    // No dialog asks for a quantity: five are there, and one is used at once.
    EXPECT_EQ(TheServer.Take<TUseApplianceRequest>(PACKETID_CS_Backpack_UseAppliance).Quantity, 1);
    TheServer.Answer(*Bag, PACKETID_SC_Backpack_UseAppliance, quint32(0), TUseAppliancePacket{Chest});
    EXPECT_EQ(TakeTold(), u"~Um novo herói está com você!"_s);
}

TEST_F(BagTest, SellsItems) {
    OpenBag();
    const auto sold = [&] {
        // The reply is a bare code, so the sum in the message comes from what the window remembers
        // of its request.
        TheServer.Answer(*Bag, PACKETID_SC_Backpack_SellItem, quint32(0));
        return TakeTold();
    };
    Choose(0);
    Click(u"MC_UserAssets/BTN_SellOne"_s);
    // One addition makes two, which are sold for 2 x 10 = 20.
    Press(u"BTN_Add"_s);
    Press(u"Btn_Ok"_s);
    auto request = TheServer.Take<TSellItemRequest>(PACKETID_CS_Backpack_SellItem);
    ASSERT_EQ(request.Items.size(), 1);
    EXPECT_EQ(request.Items[0].Quantity, 2);
    EXPECT_EQ(sold(), u"~Vendido\n20"_s);

    // Several at once: it asks when something precious is among them, until it shall not any more.
    Click(u"MC_UserAssets/BTN_Sell"_s);
    Choose(0);
    Choose(1);
    // Five cards and a chest: 5 x 10 + 10 = 60. The two cards sold before still count, as no
    // packet has taken them out.
    EXPECT_EQ(Text(u"MC_Sell/TF_Price"_s), u"60"_s);
    Click(u"MC_Sell/BTN_AllSell"_s);
    EXPECT_EQ(TheServer.Take<TSellItemRequest>(PACKETID_CS_Backpack_SellItem).Items.size(), 2);
    // While the reply is awaited, a second click sends nothing.
    Click(u"MC_Sell/BTN_AllSell"_s);
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_EQ(sold(), u"~Vendido\n60"_s);
    // Items 1 and 2 leave by this packet. Renames moves up to slot 0 and the sword, item 3, to
    // slot 1.
    TheServer.Answer(*Bag, PACKETID_SC_Backpack_ReduceThings, TReduceThingsPacket{TYPE_BACKPACK, {{0, 1}, {0, 2}}});
    Choose(1);
    Click(u"MC_Sell/BTN_AllSell"_s);
    EXPECT_TRUE(TheServer.Silent());
    Press(u"Btn_Ok"_s);
    EXPECT_EQ(TheServer.Take<TSellItemRequest>(PACKETID_CS_Backpack_SellItem).Items[0].Identifier1, 3u);
    EXPECT_EQ(sold(), u"~Vendido\n50"_s);
}

TEST_F(BagTest, TheWarehouseTakesItemsAndGivesThemBack) {
    // Item 1 comes straight from the pool, with no packet to load the bag.
    Character.Lists()[INVENTORIESINDEX_Appliances].Add(SLogicsCore->PoolInventory()->AcquireAppliance(0, 1));
    const auto window = Open<TProcessorWarehouse>(u"-Backpack"_s);
    TheServer.Take(PACKETID_CS_Warehouse_List_Req);
    TheServer.Answer(*window, PACKETID_SC_Warehouse_List_Ret, TInventoryRecords{{Item(2, Card), Item(3, Sword + 2)}});
    TWarehouse& warehouse = *SLogicsCore->Warehouse();
    EXPECT_EQ(Text(u"MC_Warehouse/TF_Places"_s), u"2/60"_s);

    Click(u"MC_Bag/MC_Slot_0"_s);
    const auto key = TheServer.Take<TInventoryKey>(PACKETID_CS_Warehouse_Save_Req);
    EXPECT_EQ(key.Identifier1, 1u);
    // A refusal leaves the item where it was, so the same slot can be clicked again.
    TheServer.Answer(*window, PACKETID_SC_Warehouse_Save_Ret, qint32(-1));
    EXPECT_EQ(warehouse.Appliances().Count(), 1);
    Click(u"MC_Bag/MC_Slot_0"_s);
    TheServer.Answer(*window, PACKETID_SC_Warehouse_Save_Ret, qint32(0), key);
    Run(); // nobody but the list holds it meanwhile
    EXPECT_EQ(warehouse.Appliances().Count(), 2);
    EXPECT_EQ(Character.Appliances().Count(), 0);
    // Two cards with sort 101 stand before the sword with 200, so the sword is in slot 2.
    Click(u"MC_Warehouse/MC_Slot_2"_s);
    TheServer.Answer(*window, PACKETID_SC_Warehouse_Take_Ret, qint32(0), TInventoryKey{0, 3});
    EXPECT_EQ(Character.Equipments().Count(), 1);
    // A new list replaces the old contents, so an empty one clears all eight lists.
    TheServer.Answer(*window, PACKETID_SC_Warehouse_List_Ret, TInventoryRecords{});
    EXPECT_EQ(Counts(warehouse), QList<int>(8, 0));
}
} // namespace
