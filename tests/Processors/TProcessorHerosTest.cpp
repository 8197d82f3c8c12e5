/*
 * Plays the hero window from both sides: clicks and handler calls send requests, which a test
 * takes from TheServer, answers by hand and then judges by the character or the texts on screen.
 * The fixture puts two heroes into the character held by SLogicsCore, and the window and the tests
 * share that one object, so a reply shows its effect there at once. Requests left over from one
 * step would spoil a later check for silence, so they must be taken or forgotten before it.
 */
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Title/TTitles.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/Title/TProcessorTitle.h"
#include "Processors/Game/Lobby/Heroes/Title/TitlePackets.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Rows.h"

using namespace CONST_COMMON;
using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;

namespace {
// The heroes are added in the order 11, 12, so MC_Hero_0 stands for 11 and MC_Hero_1 for 12 in the
// clicks below.
struct TProcessorHerosTest : Lobby {
    TProcessorHerosTest() {
        AddRow<TMilitary>(0)->MaxHeroNum = 6;
        for (const quint32 identifier : {11, 12}) {
            const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(identifier);
            hero->Name = u"Herói %1"_s.arg(identifier);
            hero->Quality = identifier - 9;
            Character.Heros.Add(hero);
        }
        Heros = Open<TProcessorHeros>(u"-Heros"_s);
        TheServer.Forget();
    }
    // Files the piece in the bag that belongs to its category and returns it, so that a test can
    // follow it after it has moved. Whatever is neither equipment nor accessory goes to the
    // treasures.
    Ref<TEquipment> Give(quint32 identifier, quint32 category, quint32 second, qint32 suit = 0) {
        const auto piece = SLogicsCore->PoolInventory()->AcquireEquipment(0, identifier);
        piece->Category = category;
        piece->CategorySecond = second;
        piece->SuitID = suit;
        TInventories& list = category == CATEGORY_Equipment     ? Character.Equipments()
                             : category == CATEGORY_Accessories ? Character.Accessories()
                                                                : Character.Treasures();
        list.Add(piece);
        return piece;
    }
    // Skips the click and sends the request back as its own reply with result 0. That works
    // because question and answer share THeroMountPacket, so what is put on is exactly what was
    // asked for.
    void Mount(quint32 hero, quint32 identifier) {
        Heros->ProcessorOnMountTalisman(hero, 0, identifier);
        TheServer.Answer(*Heros, HeroMount.Answers, quint16(0), TheServer.Take<THeroMountPacket>(HeroMount.Asks));
    }
    void TakeAttributeRequests(quint32 hero) {
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Account_CharBaseAttributeReq), hero);
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Heros_Pvp), hero);
    }
    TCharacter& Character = *SLogicsCore->Character();
    Ref<TProcessorHeros> Heros;
};

TEST_F(TProcessorHerosTest, PutsPiecesOnAndTakesThemOff) {
    const auto old = Give(1, CATEGORY_Equipment, CATEGORYSECOND_Weapon, 7);
    const auto sword = Give(2, CATEGORY_Equipment, CATEGORYSECOND_Weapon, 7);
    const auto cap = Give(3, CATEGORY_Equipment, CATEGORYSECOND_Headgear, 7);
    Heros->UserUpdateCharBaseInfo();
    Run();
    Click(u"MC_Main/MC_Heros/MC_Hero_1"_s);
    Click(u"MC_Main/MC_Bag_0"_s);
    const auto request = TheServer.Take<THeroMountPacket>(PACKETID_CS_Heros_Mount);
    EXPECT_EQ(request.Hero, 12);
    EXPECT_EQ(request.Identifier1, Character.Equipments().GetInventoryByIndex(0)->Identifier1());
    Click(u"MC_Main/MC_Bag_1"_s);
    EXPECT_TRUE(TheServer.Silent()) << "until the reply";

    // Piece 2 comes last and takes the weapon slot from piece 1. The old weapon goes back to the
    // bag as its one piece and its suit count falls to 0, while sword and cap, both of suit 7,
    // count 2.
    for (const quint32 piece : {1, 3, 2}) {
        Mount(12, piece);
        TakeAttributeRequests(12);
    }
    THero& hero = *Character.Heros.GetHeroByIdentifier(12);
    EXPECT_EQ(hero.EquipmentsMounted().GetInventoryByIndex(0).Get(), sword.Get());
    EXPECT_EQ(Character.Equipments().Count(), 1);
    EXPECT_EQ(old->SuitCount, 0);
    EXPECT_EQ(sword->SuitCount, 2);

    Click(u"MC_Main/Btn_DismountAll"_s);
    EXPECT_EQ(TheServer.Take<THeroDismountRequest>(PACKETID_CS_Heros_Dismount).Slots,
              (QList<quint8>{CATEGORYSECOND_Weapon, CATEGORYSECOND_Headgear}));
    // The last slot is empty: the others are emptied all the same.
    TheServer.Answer(*Heros, PACKETID_SC_Heros_Dismount, quint32(0),
                     THeroDismountPacket{12, {CATEGORYSECOND_Weapon, CATEGORYSECOND_Shoe}});
    // This reply ends with an empty slot and no attribute requests follow it, unlike the reply for
    // the headgear further down.
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(hero.EquipmentsMounted().GetInventoryByIndex(0));
    Heros->ProcessorOnDismountTalisman(12, CATEGORYSECOND_Headgear);
    TheServer.Take<THeroDismountRequest>(HeroDismount.Asks);
    Clock::Advance(TQuestions::TIME_Longest); // it comes late, and is true all the same
    TheServer.Forget();                       // the first of all was never answered: the window asks for its state
    TheServer.Answer(*Heros, HeroDismount.Answers, quint32(0), THeroDismountPacket{12, {CATEGORYSECOND_Headgear}});
    TakeAttributeRequests(12);
    for (const auto& piece : {old, sword, cap}) EXPECT_EQ(piece->SuitCount, 0);
    EXPECT_EQ(Character.Equipments().Count(), 3);
}

TEST_F(TProcessorHerosTest, TellsWhatAChangeHasBrought) {
    QString told;
    QList<quint32> runs;
    Parameters->OnEffectText = [&](auto*, const QString& text, const TEffectTextParameters* looks, auto*, quint32) {
        told = text;
        runs = looks->FormatsBeginIndex() + looks->FormatsEndIndex();
    };
    Give(1, CATEGORY_Treasure, CATEGORYSECOND_TreasurePower);
    Mount(11, 1);
    EXPECT_EQ(Character.Treasures().Count(), 0);
    THero& hero = *Character.Heros.GetHeroByIdentifier(11);
    hero.SetBaseAttributeByIndex(BASEATTRIBUTEINDEX_PhysicalAttack, 120);
    hero.SetBaseAttributeByIndex(BASEATTRIBUTEINDEX_MagicDefends, -5);
    Heros->UpdateCharacterBaseAttribute();
    EXPECT_EQ(told, u"Ataque Físico +120\nDefesa de Estratégia -5"_s);
    // The begins come first, then the ends: 15 to 18 and 41 to 42, which are the digits without
    // their signs. "Ataque Físico +" is 15 characters long, so 120 fills 15 to 17 and its end lies
    // one past it. The second line starts at 19, and its 5 stands at 41.
    EXPECT_EQ(runs, (QList<quint32>{15, 41, 18, 42}));
    told.clear();
    // The call before has made the new values the basis for comparison, so without a further
    // change there is nothing to tell.
    Heros->UpdateCharacterBaseAttribute();
    EXPECT_EQ(told, QString());
}

TEST_F(TProcessorHerosTest, SwapsInheritsAndDismisses) {
    Click(u"MC_Main/Btn_Swap"_s);
    Click(u"MC_OneKeySwap/MC_First/MC_Hero_0"_s);
    Click(u"MC_OneKeySwap/Btn_Exchange"_s);
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_OneKeySwap/MC_Second/MC_Hero_1"_s);
    Click(u"MC_OneKeySwap/Btn_Exchange"_s);
    // Both heroes travel in one number, the first in the high half and the second in the low half:
    // 0x0B is 11 and 0x0C is 12.
    EXPECT_EQ(TheServer.Take<quint64>(PACKETID_CS_Heros_OneKeySwap), 0x0000000B0000000Cu);
    TheServer.Answer(*Heros, PACKETID_SC_Heros_OneKeySwap, quint32(0));
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_HEROS::STRING_Exchange);
    Click(u"MC_OneKeySwap/Btn_Close"_s);

    Click(u"MC_Main/Btn_Swap"_s);
    Click(u"MC_Main/Btn_Inherit"_s);
    EXPECT_FALSE(Part(u"MC_OneKeySwap"_s).Visible()) << "it would show the heroes as they were";
    const auto passOn = [this](const QString& giver, const QString& heir) {
        Click(u"MC_ExpInherit/MC_First/"_s + giver);
        Click(u"MC_ExpInherit/MC_Second/"_s + heir);
        Click(u"MC_ExpInherit/Btn_Exchange"_s);
    };
    // From 11 to 12 the window turns the wish down with a message. From 12 to 11 it goes on to a
    // question, and the request waits for the answer.
    passOn(u"MC_Hero_0"_s, u"MC_Hero_1"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_HEROS::STRING_OwnExperience);
    passOn(u"MC_Hero_1"_s, u"MC_Hero_0"_s);
    EXPECT_TRUE(TheServer.Silent()) << "until he agrees";
    Agree();
    EXPECT_EQ(TheServer.Take<THeroInheritRequest>(PACKETID_CS_Heros_Inherit).From, 12);

    // Levels and experiences belong to the identifiers by position, so 11 gets level 1 and 12 gets
    // level 30.
    THeroInheritPacket inherit{0, {11, 12}, {{1, UInt64(7, 1)}, {30, UInt64(9, 2)}}};
    TheServer.Answer(*Heros, PACKETID_SC_Heros_Inherit, quint32(0), inherit);
    EXPECT_EQ(Character.Heros.GetHeroByIdentifier(12)->Level, 30);
    EXPECT_EQ(Character.Heros.GetHeroByIdentifier(12)->Experience.ToString(), UInt64(9, 2).ToString());
    EXPECT_EQ(Character.Heros.GetHeroByIdentifier(11)->ExpIsInherited, 1);

    // The reply to this request holds a result code and no hero, so the window itself has to know
    // which one it asked about until the reply comes.
    Heros->ProcessorOnDismiss(12);
    EXPECT_EQ(TheServer.Take<quint64>(PACKETID_CS_NinjaHostel_HeroStatus_Req), 0x0000000C00000001u);
    TheServer.Answer(*Heros, PACKETID_SC_Heros_DeleteHero, quint16(0));
    EXPECT_EQ(Character.Heros.Count(), 1);
}

TEST_F(TProcessorHerosTest, BuysPlacesAndTeachesHeroes) {
    Character.SetCreditByIndex(CREDITINDEX_Gold, 500);
    Click(u"MC_Main/Btn_Place"_s);
    Agree();
    TheServer.Take(HeroPlaceBuy.Asks);
    // The fixture allows 6 places and the reply brings 3 more, which makes the 9 shown beside the
    // 2 heroes.
    TheServer.Answer(*Heros, HeroPlaceBuy.Answers, quint32(0), quint32(3));
    EXPECT_EQ(Text(u"MC_Main/TF_Heros"_s), u"Heróis: 2/9"_s);

    const auto scroll = SLogicsCore->PoolInventory()->AcquireAppliance(0, 5);
    scroll->Category = CATEGORY_Normal;
    scroll->CategorySecond = CATEGORYSECOND_ExperienceReel;
    scroll->Quantity = 2;
    Character.Appliances().Add(scroll);
    Click(u"MC_Main/Btn_Tab_2"_s);
    Click(u"MC_Main/MC_Heros/MC_Hero_1"_s);
    Click(u"MC_Main/MC_Bag_0"_s);
    EXPECT_EQ(TheServer.Take<THeroUseExpRequest>(HeroUseExp.Asks).Hero, 12);
    // One reply takes the quantity from 2 to 0: it is set to what the server says is left, not
    // counted down by one.
    TheServer.Answer(*Heros, HeroUseExp.Answers, quint8(0), THeroUseExpPacket{0, 5, 0});
    EXPECT_EQ(scroll->Quantity, 0);
    Click(u"MC_Main/MC_Bag_0"_s);
    EXPECT_TRUE(TheServer.Silent()) << "none is left";
}

TEST_F(TProcessorHerosTest, ShowsTheTitlesThatCome) {
    AddRow<TTitleConfig>(3)->Title = u"Campeão"_s;
    const auto titles = Create<TProcessorTitle>(Root.Get(), Parameters.Get());
    int glows = 0;
    Parameters->CheckIconEffect = [&](quint32, quint32, bool on) { glows += on ? 1 : -1; };
    // The same title comes twice with different ends. It is kept once and lights the icon once, or
    // the sum would be 2.
    for (const quint32 end : {0, 50}) TheServer.Answer(*titles, PACKETID_SC_Title_AddTitle_Ret, quint32(0), 3, end);
    TheServer.Answer(*titles, PACKETID_SC_Title_AddTitle_Ret, quint32(0), 4, 0); // no such row
    EXPECT_EQ(glows, 1);
    EXPECT_EQ(SLogicsCore->Titles()->Count(), 1);

    Heros->UserUpdateCharBaseInfo();
    EXPECT_TRUE(Part(u"MC_Main/MC_NewTitle"_s).Visible());
    // Opening the list counts as seeing the new title: the marker goes out and the glow is taken
    // back, which returns the sum to 0.
    Click(u"MC_Main/Btn_Titles"_s);
    Run();
    EXPECT_FALSE(Part(u"MC_Main/MC_NewTitle"_s).Visible());
    EXPECT_EQ(glows, 0) << "he has seen it";
    Click(u"MC_Title/MC_Title_0/Btn_Equip"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Title_EquipTitle_Req), 3);
    TheServer.Answer(*titles, PACKETID_SC_Title_EquipTitle_Ret, quint32(0), 3);
    EXPECT_EQ(Text(u"MC_Main/TF_Title"_s), u"Campeão"_s);
    // Wearing a title leads to the same two requests as a change of pieces, here for 11, as no
    // other hero was clicked.
    TakeAttributeRequests(11);
    TheServer.Answer(*titles, PACKETID_SC_Title_DelTitle_Ret, 99);
    EXPECT_EQ(Character.TitleId, 0);
}
} // namespace
