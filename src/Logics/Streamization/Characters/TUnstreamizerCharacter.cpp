/*
 * Turns the sections that the server sends about the player into a TCharacter, its heroes and its
 * backpacks. Records are read whole before their values are copied. A hero is put together in
 * steps: its packet, the tables, its skills, then attributes and worn pieces from the same stream.
 * Heroes and skills come from pools, and items come through TUnstreamizerInventories. The backpack
 * takes two calls, UnstreamizeInventories and then UnstreamizeClassificationInventories.
 */
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"

#include "Logics/Characters/CharacterPackets.h"
#include "Logics/Characters/HeroSuits.h"
#include "Logics/Characters/HeroTables.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/Pet/TPet.h"
#include "Logics/Skills/TPoolSkill.h"
#include "Logics/Streamization/Inventories/TUnstreamizerInventoryReference.h"
#include "Logics/TLogicsCore.h"

using namespace CONST_COMMON;

namespace {
void AddSkill(THero& hero, quint32 identifier, bool mounted) {
    const auto skill = SLogicsCore->PoolSkill()->Acquire(identifier);
    // A skill without a row throws inside Guarded; the hero then goes without it, and the rest of
    // the hero is still read.
    if (!Guarded("Skill", [&] { skill->SetValueForOneselfBySkillId(identifier); })) return;
    // Set in either case: the table doesn't fill Mounted, and a recycled skill may still carry the
    // flag from its last use.
    skill->Mounted = mounted;
    hero.Skills.Add(skill);
}
} // namespace

void TUnstreamizerCharacter::UnstreamizeBasicProperties(ByteBuffer& stream, TCharacter& character) {
    const auto packet = ReadRecord<TCharacterPacket>(stream);
    character.Coerce(packet.Identifier0, packet.Identifier1);
    character.AgentOperatorId = packet.AgentOperatorId;
    character.AgentUserId = packet.AgentUserId;
    character.ServerId = packet.ServerId;
    character.NickName = packet.NickName;
    character.Country = packet.Country;
    character.TownID = packet.TownID;
    character.StarMapIndex = packet.StarMapIndex;
    character.Prestige = packet.Prestige;
    character.MilitaryRank = packet.MilitaryRank;
    character.GeneralsSoul = packet.GeneralsSoul;
    character.AwakenGeneralsSoul = packet.AwakenGeneralsSoul;
    character.CreditSilverCoin = packet.SilverCoin;
    character.SetCreditByIndex(CREDITINDEX_Gold, packet.Gold);
    character.SetCreditByIndex(CREDITINDEX_GiftCertificate, packet.GiftCertificate);
    character.SetCreditByIndex(CREDITINDEX_MilitaryOrders, packet.MilitaryOrders);
    character.SetCreditByIndex(CREDITINDEX_Integral, packet.Integral);
    character.SetCreditByIndex(CREDITINDEX_MilitaryOrdersBuff, packet.MilitaryOrdersBuff);
    // The place in the packet's array is the index of the soul, so both ends must agree on the
    // order.
    for (qint32 i = 0; i < CAPACITY_HeroSouls; ++i) character.SetHeroSoulByIndex(i, packet.HeroSouls[i]);
    for (qint32 i = 0; i < CAPACITY_KingSouls; ++i) character.SetKingSoulByIndex(i, packet.KingSouls[i]);
    character.VipData.VipLevel = packet.VipLevel;
    character.VipData.VipExp = packet.VipExp;
    character.BuyHeroSlot = packet.BuyHeroSlot;
    character.BackpackCapacity = packet.BackpackCapacity;
    character.TitleId = packet.TitleId;
    character.LittlePetId = packet.LittlePetId;
    character.ChatForbidden = packet.ChatForbidden;
    character.ChatForbiddanceExpiration = packet.ChatForbiddanceExpiration;
}

void TUnstreamizerCharacter::UnstreamizePet(ByteBuffer& stream, TCharacter& character) {
    const auto packet = ReadRecord<TPetPacket>(stream);
    character.Pet()->PetModelID = packet.ModelID;
    character.Pet()->RelexBoo = packet.Rests;
}

void TUnstreamizerCharacter::UnstreamizeFreshGuide(ByteBuffer& stream, TCharacter& character) {
    Wire<QString>::Read(stream, character.FreshGuideProgress);
}

void TUnstreamizerCharacter::UnstreamizeHeros(ByteBuffer& stream, THeros& heros) {
    heros.Clear();
    // A count of zero or less leaves the list empty. Nothing here marks where one hero ends, so
    // UnstreamizeHero has to read exactly its own bytes, or the next one starts in the wrong
    // place.
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) heros.Add(UnstreamizeHero(stream));
}

Ref<THero> TUnstreamizerCharacter::UnstreamizeHero(ByteBuffer& stream) {
    const auto packet = ReadRecord<THeroPacket>(stream);
    const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(packet.Identifier);
    hero->OrigionId = packet.OrigionId;
    hero->Level = packet.Level;
    hero->Experience = packet.Experience;
    hero->FightPosition = packet.FightPosition;
    hero->Mounted = packet.Mounted;
    hero->ReincarnationOneOrTwo = packet.ReincarnationOneOrTwo;
    hero->ReincarnationId = packet.ReincarnationId;
    hero->QuillonId = packet.QuillonId;
    hero->TempQuillonId = packet.TempQuillonId;
    hero->SetPotentialLv(packet.PotentialLv);
    hero->PotentialExp = packet.PotentialExp;
    hero->AwakeLevel = packet.AwakeLevel;
    hero->AwakeSkil = packet.AwakeSkil;
    hero->IsSkillInherit = packet.IsSkillInherit;
    hero->IsSkillInherited = packet.IsSkillInherited;
    hero->ExpIsInherited = packet.ExpIsInherited;
    HeroTables::Fill(*hero);
    // The mounted skill is found by its number: with skills 11 and 12 and a SkillMounted of 12,
    // only the second is mounted. A SkillMounted that isn't among them mounts none.
    for (const quint32 identifier : packet.Skills) AddSkill(*hero, identifier, identifier == packet.SkillMounted);
    // Both calls read on from the same stream, so attributes must stay ahead of equipment.
    UnstreamizeBaseAttributes(stream, *hero);
    UnstreamizeEquipmentsMounted(stream, *hero);
    return hero;
}

void TUnstreamizerCharacter::UnstreamizeBaseAttributes(ByteBuffer& stream, THero& hero) {
    const auto packet = ReadRecord<THeroAttributesPacket>(stream);
    for (quint32 i = 0; i < THeroAttributesPacket::CAPACITY; ++i) hero.SetBaseAttributeByIndex(i, packet.Values[i]);
}

void TUnstreamizerCharacter::UnstreamizeEquipmentsMounted(ByteBuffer& stream, THero& hero) {
    using namespace CONST_INVENTORY;
    // The stream has one mixed list of worn pieces; `put` goes through it once for each of the
    // four collections and picks out the category it wants.
    TInventories worn;
    TUnstreamizerInventories().Unstreamize(stream, worn);
    const auto put = [&](TCollectionInventory& collection, quint32 category, const auto& slots) {
        collection.Clear();
        for (TInventory* piece : worn) {
            // The slot is the place of CategorySecond in `slots`: were these 5, 7 and 9, a piece
            // with 7 would go to slot 1. Another category or an unlisted kind gives -1 and is
            // passed over.
            const qint32 slot = piece->Category == category ? slots.IndexOf(piece->CategorySecond) : -1;
            if (slot >= 0) collection.SetInventoryByIndex(slot, piece);
        }
    };
    put(hero.EquipmentsMounted(), CATEGORY_Equipment, INDEXEQUIPMENTMOUNTED);
    put(hero.TalismansMounted(), CATEGORY_Treasure, INDEXTREASUREMOUNTED);
    put(hero.AccessoryMounted(), CATEGORY_Accessories, INDEXACCESSORIES);
    put(hero.MedalsMounted(), CATEGORY_Medals, INDEXMEDALS);
    HeroSuits::Count(hero);
}

void TUnstreamizerCharacter::UnstreamizeGenerateHerosByIdentifiers(THeros& heros, const QList<quint32>& identifiers) {
    for (const quint32 identifier : identifiers) {
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(identifier);
        HeroTables::Fill(*hero);
        hero->OrigionId = identifier;
        // Comes after Fill, since the level is taken from the hero as the tables have filled it.
        hero->Level = hero->InitilizationLevel;
        const auto row = FindRow<TBaseHero>(identifier);
        // Both rows are looked up first, so a hero without them is still added, only without a
        // skill. Otherwise this one skill is the mounted one.
        if (row && FindRow<TSkillConfig>(quint32(row->Active))) AddSkill(*hero, quint32(row->Active), true);
        heros.Add(hero);
    }
}

void TUnstreamizerCharacter::UnstreamizeInventories(ByteBuffer& stream, TBackpacks& backpacks) {
    // The reader only adds. UnstreamizeClassificationInventories empties this list after sorting,
    // so that the next reading doesn't pile up on the last.
    TUnstreamizerInventories().Unstreamize(stream, backpacks.Inventories());
}

void TUnstreamizerCharacter::UnstreamizeClassificationInventories(TBackpacks& backpacks) {
    using namespace CONST_INVENTORY;
    static constexpr std::pair<quint32, quint32> lists[] = {
        {CATEGORY_Normal, INVENTORIESINDEX_Appliances},  {CATEGORY_Equipment, INVENTORIESINDEX_Equipments},
        {CATEGORY_Gem, INVENTORIESINDEX_Gems},           {CATEGORY_Treasure, INVENTORIESINDEX_Treasures},
        {CATEGORY_Material, INVENTORIESINDEX_Materials}, {CATEGORY_Accessories, INVENTORIESINDEX_Accessories},
        {CATEGORY_Medals, INVENTORIESINDEX_Medals},
    };
    // An item whose category isn't in the table lands in no list, and the Clear below drops it.
    // The lists by category aren't emptied here: items join what they already hold.
    for (TInventory* inventory : backpacks.Inventories())
        for (const auto& [category, list] : lists)
            if (inventory->Category == category) backpacks.GetBackpackByIndex(qint32(list)).Add(inventory);
    // Waits until the loop is done, as the loop walks this very list. A second call then finds
    // nothing to add twice.
    backpacks.Inventories().Clear();
}

void TUnstreamizerCharacter::UnstreamizeTemporaryInventories(ByteBuffer& stream, TBackpacks& backpacks) {
    TUnstreamizerInventories().Unstreamize(stream, backpacks.TemporaryInventories());
}
