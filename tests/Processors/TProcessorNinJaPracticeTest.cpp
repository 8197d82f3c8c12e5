/*
 * Covers the practice window: feeding items for potential, rebirth, tips about it, handing
 * potential on, talents and the awakening of skills. The fixture gives the character two heroes of
 * level 120, and each test changes their fields before or after it opens the window. Requests are
 * taken and answered as by the server, and the results are read from the heroes themselves.
 * Answers name the hero they are about, who need not be the one selected.
 */
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaPractice.h"

#include "Components/Standard/TUIHero.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Growth/Practice/PracticePackets.h"
#include "Processors/Game/Windows/TUIWindowEditor.h"
#include "Resources/Constants/CONST_NINJAPRACTICE.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Resources/Strings/STRING_INHERITPRACTICE.h"
#include "Resources/Strings/STRING_NINJIAREINCARNATION.h"
#include "Resources/Strings/STRING_TONGLING.h"
#include "Tables.h"

using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace STRING_HEROS;

namespace {
constexpr quint32 HERO_Main = 11100001, HERO_Other = 12100002, ITEM_Scroll = 14100002;

struct TProcessorNinJaPracticeTest : Lobby {
    TProcessorNinJaPracticeTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TNinJaPractice>(u"NinjaUpgrade_config"_s);
        AddTable<TPropSwitch>(u"NinjaUpgrade_ItemTrans"_s);
        AddTable<TTransmigrationTalent>(u"TransmigrationTalent"_s);
        AddTable<TBaseHero>(u"BaseHero"_s);
        AddTable<TSkillConfig>(u"SkillConfig"_s);
        AddTable<TArticle>(u"Article"_s);
        Main = AddHero(HERO_Main);
        Other = AddHero(HERO_Other);
    }
    // Puts a hero into the character's list and returns a plain pointer to him. Name, quality and
    // level are set after he is acquired, so a test has known values to start from; 11100001 gives
    // the name ending in 1.
    THero* AddHero(quint32 identifier) {
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(identifier);
        hero->Name = u"Herói %1"_s.arg(identifier % 1000);
        hero->Quality = 3;
        hero->Level = 120;
        Character.Heros.Add(hero);
        return hero.Get();
    }
    // Puts an item into the accessories or the appliances, depending on its category, as the real
    // lists are kept apart. The item is returned so that a test can watch its quantity. Each stack
    // needs its own identifier, which is what tells two stacks of one article apart.
    template <class T = TAppliance>
    Ref<T> Give(quint32 identifier, quint32 article, quint32 quantity, quint32 category) {
        const auto item = SLogicsCore->PoolInventory()->AcquireAppliance(0, identifier);
        item->IDTemplate = article;
        item->Quantity = quantity;
        item->Category = category;
        item->IsExchage = 1;
        (category == CATEGORY_Accessories ? Character.Accessories() : Character.Appliances()).Add(item);
        return item;
    }
    void OpenWindow() { Window = Open<TProcessorNinJaPractice>(u"-NinJaPractice"_s); }
    TCharacter& Character = *SLogicsCore->Character();
    THero *Main, *Other;
    Ref<TProcessorNinJaPractice> Window;
};
const QString UPGRADE = u"MC_Tab_potency_Upgrade/"_s, REBIRTH = u"MC_Tab_potency_reincarnation/"_s;

TEST_F(TProcessorNinJaPracticeTest, ItemsBecomePotential) {
    const auto scrolls = Give(5, ITEM_Scroll, 9, CATEGORY_Normal);
    Main->SetPotentialLv(1);
    Main->PotentialExp = 50;
    OpenWindow();
    QList<quint32> powers;
    SLobbyNews->Hero.Hear([&](quint32 hero) { powers += hero; });
    Click(UPGRADE + u"MC_Items/MC_Slot_0"_s);
    // The editor offers the whole stack at first; the test takes just one to leave a rest for the
    // second choice.
    EXPECT_EQ(Shown<TUIWindowEditor>()->Value(), 9);
    Shown<TUIWindowEditor>()->SetValue(1);
    Click(*Shown<TUIWindowEditor>()->ButtonOK());
    // One scroll is worth 500. The first bar shows what he has, 50 / 200 = 0.25, and the second
    // would reach 550 / 200 but stops at its full length.
    EXPECT_EQ(Text(UPGRADE + u"ExpItem/exp"_s), u"50(+500)/200"_s);
    EXPECT_EQ(Part(UPGRADE + u"ExpItem/MC_ProgressBarExp0"_s).ScaleX(), 0.25);
    EXPECT_EQ(Part(UPGRADE + u"ExpItem/MC_ProgressBarExp1"_s).ScaleX(), 1);
    Run();

    // The same item again is one entry, and the backpack has all of it until the server has taken it.
    Click(UPGRADE + u"MC_Items/MC_Slot_0"_s);
    // The scroll chosen before is taken off the offer, 9 - 1 = 8, although the stack itself still
    // says 9.
    EXPECT_EQ(Shown<TUIWindowEditor>()->Value(), 8);
    Click(*Shown<TUIWindowEditor>()->ButtonOK());
    EXPECT_EQ(scrolls->Quantity, 9);
    Click(UPGRADE + u"Btn_Use"_s);
    const auto request = TheServer.Take<TPotentialRequest>(PACKETID_CS_NinJaPractice_AddExp_Rep);
    EXPECT_EQ(request.Hero, HERO_Main);
    ASSERT_EQ(request.Items.size(), 1);
    // The two choices, 1 and 8, are joined in one entry with the sum.
    EXPECT_EQ(request.Items[0].Count, 9);
    Click(UPGRADE + u"Btn_Use"_s);
    EXPECT_TRUE(TheServer.Silent()) << "nothing is chosen any more";

    // The reply is about the hero that it names.
    Click(u"MC_Heros/MC_Hero_1"_s);
    // The other hero is selected by now, so an answer applied to the selection would raise the
    // wrong one. The listener too must hear of the main hero, and only once.
    TheServer.Answer(*Window, PACKETID_SC_NinJaPractice_ExpRet_Ret, quint32(0), TPotentialPacket{HERO_Main, 9, 70});
    EXPECT_EQ(Main->PotentialLv(), 9);
    EXPECT_EQ(Other->PotentialLv(), 0);
    EXPECT_EQ(powers, QList<quint32>{HERO_Main});
}

TEST_F(TProcessorNinJaPracticeTest, NobodyTakesInMoreThanHeCan) {
    Give(5, ITEM_Scroll, 99, CATEGORY_Normal);
    // There are 99 scrolls, but his level limits how far he can go, and one scroll of 500 already
    // covers that. A count rounded down would be 0 and leave him short of the level.
    Main->Level = 20; // the next potential level, at most
    OpenWindow();
    Click(UPGRADE + u"MC_Items/MC_Slot_0"_s);
    EXPECT_EQ(Shown<TUIWindowEditor>()->Value(), 1) << "rounded up";
    Click(*Shown<TUIWindowEditor>()->ButtonOK());
    Click(UPGRADE + u"MC_Items/MC_Slot_0"_s);
    // The scroll that is chosen but not yet used counts against the limit as well.
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_INHERITPRACTICE::INHERIT_FORTION01);

    struct {
        quint32 Stage, Potential;
        // Each row is a rebirth stage with a potential at which no item is accepted any more. The
        // text depends on the stage: 100 and 150 each have their own, and at stage 3 with 250 it
        // is the general one.
        QString Told;
    } const cases[] = {{0, 100, STRING_TONGLING::TONGLING_57},
                       {1, 150, STRING_TONGLING::TONGLING_58},
                       {3, 250, STRING_INHERITPRACTICE::INHERIT_FORTION01}};
    // Gives back the scroll chosen above, so that the refusals that follow come from the stage and
    // the potential.
    Click(UPGRADE + u"Btn_Clear"_s);
    for (const auto& [stage, potential, told] : cases) {
        Main->ReincarnationOneOrTwo = stage;
        Main->SetPotentialLv(potential);
        Click(UPGRADE + u"MC_Items/MC_Slot_0"_s);
        EXPECT_EQ(TakeTold(), u"~"_s + told);
    }
}

TEST_F(TProcessorNinJaPracticeTest, ReincarnationHasItsConditions) {
    Main->Level = 99;
    // Everything is wrong at first, with level and potential just one short. Each step below mends
    // a single thing and expects the next complaint, which fixes the order: item, level,
    // potential, equipment, talismans.
    Main->SetPotentialLv(49);
    const auto ring = SLogicsCore->PoolInventory()->AcquireEquipment(0, 9);
    Main->EquipmentsMounted().SetInventoryByIndex(0, ring);
    Main->TalismansMounted().SetInventoryByIndex(0, ring);
    OpenWindow();
    Click(u"Btn_Tab_1"_s);
    // Clicks the button and expects exactly this message; as a refusal changes nothing, it can be
    // used again and again.
    const auto refused = [this](const QString& why) {
        Click(REBIRTH + u"Btn_Reincarnation"_s);
        EXPECT_EQ(TakeTold(), u"~"_s + why);
    };
    refused(STRING_ReincarnationProp);
    // Two stacks of 5 are counted together, as the 10 in the later text shows.
    for (const quint32 stack : {1, 2}) Give(stack, CONST_NINJAPRACTICE::ReinCarnationNeedStuffId, 5, CATEGORY_Normal);
    refused(STRING_ReincarnationLevel_min.Arg(100));
    Main->Level = 100;
    refused(STRING_ReincarnationQianneng.Arg(50));
    Main->SetPotentialLv(50);
    refused(STRING_StripEquipment);
    Main->EquipmentsMounted().SetInventoryByIndex(0, nullptr);
    refused(STRING_StripAdder);
    Main->TalismansMounted().SetInventoryByIndex(0, nullptr);
    Click(REBIRTH + u"Btn_Reincarnation"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NinjaReincarnation_Emergence_Req), HERO_Main);
    Run();

    // The rebirth gives the hero another identifier and new attributes, but he remains the same
    // object, so Main stays valid and can be read after the answer.
    TReincarnationPacket reborn{HERO_Main, 11100007, {}};
    reborn.Attributes.Values[0] = 77;
    Main->Name = u"Rin"_s;
    TheServer.Answer(*Window, PACKETID_SC_NinjaReincarnation_Emergence_Ret, quint32(0), reborn);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_NINJIAREINCARNATION::FORMAT_Reborn.Arg(Main->Name));
    EXPECT_EQ(Main->Identifier(), 11100007);
    EXPECT_EQ(Main->Name, u"Rin"_s) << "the player's own name";
    EXPECT_EQ(Main->ReincarnationOneOrTwo, 1);
    EXPECT_EQ(Main->GetBaseAttributeByIndex(0), 77);
    EXPECT_EQ(Text(REBIRTH + u"TF_Level"_s), THero::GetOnlyLevelStrByLevel(1030)) << "the next one takes more";
    // The answer itself takes no items away, so he still has 10, and the next rebirth needs 20.
    EXPECT_EQ(Text(REBIRTH + u"TF_Stuff"_s), u"10/20"_s);
    Click(u"MC_Heros/MC_Hero_1"_s);
    // His stage is changed only after he was picked, so the conditions are read at the click and
    // not when the hero is selected.
    Other->ReincarnationOneOrTwo = 1;
    refused(STRING_ReincarnationCount);
}

TEST_F(TProcessorNinJaPracticeTest, ATipTellsWhoseNextLevelTakesARebirth) {
    AddTable<THeroExp>(u"HeroExp"_s);
    int tips = 0;
    SLobbyNews->Tip.Hear([&](quint32) { ++tips; });
    // No window is opened in this test; the module has to react to the Tips news alone.
    const auto practice = Neighbour<TProcessorNinJaPractice>();
    const auto tipsAt = [&](quint32 level, quint32 stage) {
        Main->Level = level;
        Main->ReincarnationOneOrTwo = stage;
        SLobbyNews->Tips.Tell();
        // Returns the number of tips and sets it back to 0, so each call counts only its own.
        return std::exchange(tips, 0);
    };
    Main->Mounted = Other->Mounted = true;
    // The companion is at level 120 and stage 0 already, yet there is no tip for him while the
    // main hero is still at stage 0.
    EXPECT_EQ(tipsAt(119, 0), 0);
    EXPECT_EQ(tipsAt(120, 0), 1) << "the player comes first";
    EXPECT_EQ(tipsAt(120, 0), 0) << "once";
    EXPECT_EQ(tipsAt(120, 1), 1) << "then his companion";
    Main->Coerce(11100007);
    // He has had a tip before, but after the rebirth he is due for a new one: it is given once for
    // a stage and not once for good.
    EXPECT_EQ(tipsAt(1050, 1), 1);
    Main->Coerce(11100013);
    EXPECT_EQ(tipsAt(2050, 2), 0) << "there is nothing further";
}

TEST_F(TProcessorNinJaPracticeTest, PotentialIsHandedOnAfterAQuestion) {
    Main->SetPotentialLv(9);
    OpenWindow();
    Click(u"Btn_Inherit"_s);
    EXPECT_EQ(Text(u"MC_Inherit/MC_First/MC_Hero_0/TF_Level"_s), Main->GetQianNengLevelStr(9));
    // The first list chooses who gives and the second who receives. Swapping them would empty the
    // wrong hero, which is why both are compared in the request.
    Click(u"MC_Inherit/MC_First/MC_Hero_0"_s);
    Click(u"MC_Inherit/MC_Second/MC_Hero_1"_s);
    Click(u"MC_Inherit/Btn_Exchange"_s);
    // The exchange waits for the player's consent, and until then nothing is sent.
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    const auto request = TheServer.Take<TPotentialInheritRequest>(PACKETID_CS_NinJaPractice_Inherit_Rep);
    EXPECT_EQ(request.From, HERO_Main);
    EXPECT_EQ(request.To, HERO_Other);
}

TEST_F(TProcessorNinJaPracticeTest, TalentsAreOfferedAndTaken) {
    OpenWindow();
    Click(u"Btn_Tab_1"_s);
    Click(REBIRTH + u"Btn_Wash"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_ReincarnationNoXiLian);
    Main->ReincarnationOneOrTwo = 1;
    Main->QuillonId = 4; // at its highest level
    // Just enough gold for the price of 20, so having exactly that amount is not refused.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 20);
    Click(REBIRTH + u"Btn_Wash"_s);
    // Two questions come one after the other, the second because the present talent is at its
    // highest level. The request may go out only after both.
    EXPECT_TRUE(Agree().contains(u"20"_s)); // the price,
    EXPECT_TRUE(TheServer.Silent());
    Agree(); // and the loss
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NinjaReincarnation_Sophistication_Req), HERO_Main);
    // Answers with a talent on offer for the main hero. It also comes unasked in this test, when
    // it is called a second time.
    const auto offer = [&](qint32 talent) {
        TheServer.Answer(*Window, PACKETID_SC_NinjaReincarnation_Sophistication_Ret, quint32(0),
                         TReincarnationTalentPacket{HERO_Main, talent});
    };
    offer(1);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_Deft_Successful);
    Click(REBIRTH + u"Btn_Ignore"_s);
    // An ignored offer is dropped from the hero, and he keeps the talent he had. The same offer is
    // then sent again to try the other way.
    EXPECT_EQ(Main->TempQuillonId, 0);
    offer(1);
    Click(REBIRTH + u"Btn_Replace"_s);
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    TheServer.Take<quint32>(PACKETID_CS_TransmigrationWashReplace_Req);
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationWashReplace_Ret, quint32(0),
                     TReincarnationTalentPacket{HERO_Main, 1});
    // Taking the offer moves it into QuillonId and empties the temporary place; if that stayed
    // filled, the window would go on showing an offer and not the button for a new one.
    EXPECT_EQ(Main->QuillonId, 1);
    EXPECT_EQ(Main->TempQuillonId, 0);
    EXPECT_TRUE(Part(REBIRTH + u"Btn_Wash"_s).Visible());
}

TEST_F(TProcessorNinJaPracticeTest, SkillsAwake) {
    Main->Level = 119;
    AddHero(11100102); // his skill has no awakening
    OpenWindow();
    // The tab depends on the main hero: at 119 he is one level short, and the companion's 120
    // doesn't help.
    EXPECT_FALSE(Part(u"Btn_Tab_3"_s).Visible());
    Main->Level = 120;
    // The level was changed directly, and the window looks at it again when it is mounted.
    Window->Unmount();
    Window->Mount();
    Run();
    Click(u"Btn_Tab_2"_s);
    EXPECT_EQ(TakeTold(), u"~Indisponivel"_s);
    // A tab that can't be used leaves the former one open.
    EXPECT_TRUE(Part(u"MC_Tab_potency_Upgrade"_s).Visible());
    Click(u"Btn_Tab_3"_s);
    EXPECT_TRUE(Part(u"MC_Heros/MC_Hero_1"_s).Visible());
    // Three heroes are owned but this tab lists only those whose skill can awake, so the third
    // place stays empty.
    EXPECT_FALSE(Part(u"MC_Heros/MC_Hero_2"_s).Visible());
    Click(u"MC_Heros/MC_Hero_1"_s);
    // The choice of the hero has to be worked through before the button is clicked, or the request
    // could name the one before him.
    Run();
    Click(u"MC_Tab_potency_awakeSkill/Btn_Awake"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_AwakeSkill_Req), HERO_Other);
    TheServer.Answer(*Window, PACKETID_SC_AwakeSkill_Ret, quint32(0), TAwakeSkillPacket{HERO_Other, 0});
    EXPECT_EQ(Other->AwakeSkil, 1);
    EXPECT_TRUE(Part(u"MC_Tab_potency_awakeSkill/MC_Awakened"_s).Visible());

    TAwakePacket awake{HERO_Other, 2, {}};
    // Attributes are kept with one decimal, so 12.345 is read back as 12.3. The offset is where
    // the base attributes start, and both the packet and the hero use it.
    awake.Attributes.Values[THeroAttributesPacket::STARTINDEX_BaseAttribute] = 12.345;
    // This awakening comes without a request and names the hero itself; his level is taken as
    // sent, 2, and not counted up.
    TheServer.Answer(*Window, PACKETID_SC_NinjaAwake_Ret, quint32(0), awake);
    EXPECT_EQ(Other->AwakeLevel, 2);
    EXPECT_EQ(Other->GetBaseAttributeByIndex(THeroAttributesPacket::STARTINDEX_BaseAttribute), 12.3);
}
} // namespace
