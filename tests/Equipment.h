/*
 * Gives a test a player with a hero and lets it hand out items and work a window by clicks. Make
 * takes each item from the inventory pool and fills it from the tables; Give and Wear then put it
 * where its category belongs. Pick, Do and Tick look up parts by name, so the window has to be
 * open first, and after their click they go through Run so that the test looks at the result.
 */
#pragma once

#include "Components/Equipment/TSingleEquip.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Inventories/InventoryTables.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

// A lobby whose player has a hero, and things that the test gives him:
//
//     const auto sword = Wear(14200001, 7);
//     const auto window = Open<TProcessorSmithy>(u"-Smithy"_s);
//     Pick(*sword);
//     Do("Fortalecer");
class EquipmentWindow : public Lobby {
protected:
    EquipmentWindow() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TBaseEquip>(u"BaseEquip"_s);
        Hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        Hero->Name = u"Kai"_s;
        Hero->Level = 60;
        Player().Heros.Add(Hero);
        Player().CreditSilverCoin = UInt64(1'000'000);
        Player().SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    }
    static TCharacter& Player() { return *SLogicsCore->Character(); }

    // An item of content/tables/Article.txt, in the bag or on the hero.
    TInventory* Give(quint32 article, quint32 identifier, quint32 quantity = 1) {
        using namespace CONST_INVENTORY;
        TInventory* const item = Make(article, identifier, quantity);
        // The categories are tried in this order and whatever none of them names ends up with the
        // materials, so a new kind of bag needs its own branch here.
        TInventories& bag = item->Category == CATEGORY_Equipment     ? Player().Equipments()
                            : item->Category == CATEGORY_Treasure    ? Player().Treasures()
                            : item->Category == CATEGORY_Accessories ? Player().Accessories()
                            : item->Category == CATEGORY_Medals      ? Player().Medals()
                            : item->Category == CATEGORY_Gem         ? Player().Gems()
                                                                     : Player().Materials();
        bag.Add(item);
        return item;
    }
    // Puts the piece on the hero and not in the bag, at index 0 of the set for its category;
    // categories without a branch go to the worn equipment. The article's category must be in
    // CATEGORY_Equipments, because Make acquires an appliance for the others.
    TEquipment* Wear(quint32 article, quint32 identifier) {
        using namespace CONST_INVENTORY;
        auto* const item = dynamic_cast<TEquipment*>(Make(article, identifier, 1));
        (item->Category == CATEGORY_Treasure      ? Hero->TalismansMounted()
         : item->Category == CATEGORY_Accessories ? Hero->AccessoryMounted()
         : item->Category == CATEGORY_Medals      ? Hero->MedalsMounted()
                                                  : Hero->EquipmentsMounted())
            .SetInventoryByIndex(0, item);
        return item;
    }

    static void AddAttribute(TEquipment& piece, quint32 identifier, quint32 value) {
        const auto attribute = SLogicsCore->PoolInventory()->AcquireEquipmentAppendAttribute();
        attribute->Identifier = identifier;
        // Fill gets nothing but the attribute, so the identifier has to be in it by now. The value
        // follows afterwards, so that the test's number stands whatever Fill has set.
        InventoryTables::Fill(*attribute);
        attribute->Value = value;
        piece.AppendAttributes.Add(attribute);
    }

    void Run() { // until the window has looked again
        Clock::Advance(100);
        // The qualifier is needed: this method hides the lobby's Run and would otherwise call
        // itself.
        Lobby::Run();
    }
    void Pick(const TInventory& item) { // in the list
        auto& list = dynamic_cast<DisplayContainer&>(Part(u"MC_List"_s));
        for (const auto& child : list.Children()) {
            const auto* cell = dynamic_cast<TSingleEquip*>(child.Get());
            // Items are compared by address, so two pieces of the same article aren't mixed up.
            // Children that are no item cells are passed over.
            if (!cell || cell->Context().Get() != &item) continue;
            Click(*cell);
            return Run();
        }
        ADD_FAILURE() << "The list doesn't show it";
    }
    void Do(const QString& caption) {         // the button that says so
        Clock::Advance(TUIWindow::TIME_Read); // not a double click
        for (int i = 0; i < 4; ++i) {
            auto& button = dynamic_cast<DisplayContainer&>(Part(u"BTN_Work_%1"_s.arg(i)));
            // Visibility comes first, so a hidden button with the same caption is never clicked
            // and its caption isn't even looked up.
            if (!button.Visible() || dynamic_cast<TextField&>(*button.Child(u"Caption"_s)).Text() != caption) continue;
            Click(u"BTN_Work_%1"_s.arg(i));
            return Run();
        }
        ADD_FAILURE() << "No button says " << caption.toStdString();
    }
    void Tick(int option) {
        Click(u"MC_Option_%1"_s.arg(option));
        Run();
    }

    Ref<THero> Hero;

private:
    // The category decides which kind of object the pool has to give, so it is looked up from the
    // article before there is an item. Fill comes after the template is set, since the item is all
    // it gets.
    TInventory* Make(quint32 article, quint32 identifier, quint32 quantity) {
        const quint32 category = InventoryTables::CategoryOf(article);
        Ref<TInventory> item;
        if (CONST_INVENTORY::CATEGORY_Equipments.Contains(category))
            item = SLogicsCore->PoolInventory()->AcquireEquipment(0, identifier);
        else item = SLogicsCore->PoolInventory()->AcquireAppliance(0, identifier);
        item->Category = category;
        item->IDTemplate = article;
        item->Quantity = quantity;
        InventoryTables::Fill(*item);
        // Keeps the item beyond the local Ref, so the plain pointer that Give and Wear return can
        // be used as long as the fixture lives.
        FMade += item;
        return item;
    }
    QList<Held<TInventory>> FMade;
};
