/*
 * Sends a player the requests of many growth features and checks what they change: attributes and
 * fighting power of the heroes, money, bag and saved state. The fixture prepares three heroes and
 * plenty of money; a test then uses Ask, or edits Ana() directly, and reads the result from her,
 * from a team made by TeamOf, or from the value that All() would save. Attributes are stored
 * results, so tests that edit a hero by hand call WorkOut before they read them. Tests of older or
 * damaged saves change that value and load it with Remember. The expected gains are literal
 * numbers and have to agree with the game's tables.
 */
#include "Logics/Awaken/AwakenPackets.h"
#include "Processors/Game/Lobby/Growth/BigDipper/BigDipperPackets.h"
#include "Processors/Game/Lobby/Growth/BloodFete/BloodFetePackets.h"
#include "Processors/Game/Lobby/Growth/Magic/MagicPackets.h"
#include "Processors/Game/Lobby/Growth/NijiaMystic/NijiaMysticPackets.h"
#include "Processors/Game/Lobby/Growth/NijiaStar/NijiaStarPackets.h"
#include "Processors/Game/Lobby/Growth/Practice/PracticePackets.h"
#include "Processors/Game/Lobby/Growth/Wuxing/WuxingPackets.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"
#include "Processors/Game/Lobby/Heroes/Pet/PetPackets.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"
#include "Processors/Game/Lobby/Heroes/TongLing/TongLingPackets.h"
#include "Processors/Game/Lobby/Items/LostShenQi/MazeExchanges.h"
#include "Processors/Game/Lobby/Items/Medal/MedalPackets.h"
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/QuandrisSevrinPackets.h"
#include "Processors/Game/Lobby/Trials/Taboo/TabooPackets.h"
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TransmigrationTrialPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MAGIC.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "devserver/Elements.h"
#include "devserver/Guilds.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/Taboo.h"
#include "devserver/Trials.h"
#include "devserver/game/BattleReport.h"
#include "tests/Devserver/Online.h"

#include <QCoreApplication>

using namespace CONST_CHARACTER;
using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
// What is bought makes the heroes as strong as its window says.
struct StrengthTest : Online {
    StrengthTest() {
        // The order of joining matters, because tests address the heroes by index: 0 is 11100002,
        // 1 is 12100001 and 2 is 12100002.
        for (const auto& [hero, place] : {std::pair(11100002u, 1), {12100001u, 6}, {12100002u, 11}})
            Ana().Join(hero, 120, place);
        Ana().Items.Furnish();
        Ana().Character.KingSouls.fill(1000);
        Ana().Character.VipLevel = 10;
        // A million of each keeps the price from deciding a test. Tests about scarcity set their
        // own amount afterwards, as the one with 70 gold does.
        for (const quint32 money : {BASEINFOINDEX_SilverCoin, BASEINFOINDEX_Gold, BASEINFOINDEX_Soul})
            Ana().Set(money, 1'000'000);
    }
    // The hero is given by index in the list, not by identifier. The number is the one stored when
    // the attributes were last worked out, so a direct edit does not show here before WorkOut.
    static double Value(qsizetype hero, quint32 attribute) { return Ana().Heros[hero].Attributes.Values[attribute]; }
};

TEST_F(StrengthTest, WhoeverJoinsCanKeepUpAndBringsNothingForOthers) {
    constexpr quint32 NEWCOMER = 11100101, OTHER = 12100001;
    Ana().Heros[0].Hero.Level = 60;
    Ana().Hero(OTHER)->Hero.Level = 30;
    // With the others at 60, 30 and 120 the newcomer starts at 40 and not at 1.
    EXPECT_EQ(Ana().Enlist(NEWCOMER).Hero.Level, 40);
    Ask(PACKETID_CS_Heros_Inherit, THeroInheritRequest{0, NEWCOMER, OTHER});
    // Inheriting takes the newcomer down to 1, yet the other stays at 30. Had the 40 been passed
    // on, one could raise old heroes by enlisting new ones.
    EXPECT_EQ(Ana().Hero(NEWCOMER)->Hero.Level, 1);
    EXPECT_EQ(Ana().Hero(OTHER)->Hero.Level, 30);
}

TEST_F(StrengthTest, EachLevelIsALittleMoreThanTheOneBefore) { // 1001 comes after 120
    // Zero means that there is no earlier level, so the first row only sets the mark for the
    // second.
    quint32 before = 0;
    for (const TCells& row : TableRows(u"HeroExp"_s).mid(99)) {
        const quint32 level = row[u"Id"_s].toUInt();
        // All heroes go to the same level, so the comparison is between whole teams and not
        // between mixtures of levels.
        for (THeroRecordPacket& hero : Ana().Heros) hero.Hero.Level = level;
        Ana().WorkOut();
        const quint32 power = Ana().FightingPower();
        // Power has to grow, but by less than double: after 10000 anything from 10001 to 19999
        // passes. The upper bound matters most at the step from 120 to 1001, where a formula that
        // took the level as a plain number would leap.
        EXPECT_TRUE(before == 0 || (power > before && power < 2 * before)) << level << ": " << power;
        before = power;
        for (const QString& table :
             {u"AutoActivityGain"_s, u"DailyWelfare"_s, u"DailyWelfare_GetBack"_s, u"SlaveGainExp"_s})
            EXPECT_TRUE(TableCells(table).contains(level)) << table.toStdString() << ' ' << level;
    }
}

TEST_F(StrengthTest, ADamagedSaveIsStillWorkedOut) {
    // Puts the number in place of every number at any depth and keeps the shape: with -1,
    // {"a":[1,"x"]} becomes {"a":[-1,"x"]}. A lambda cannot name itself, so it is handed to itself
    // as the first argument.
    const auto damaged = [](const auto& again, const ::Value& kept, qint64 number) -> ::Value {
        if (kept.IsNumber()) return number;
        ::Value::Items list;
        for (const ::Value& each : kept.AsList()) list += again(again, each, number);
        ::Value::Entries record;
        for (const auto& [name, each] : kept.AsRecord()) record += ::Value::Entry(name, again(again, each, number));
        // The kind of the original decides which of the two containers is returned. A leaf that is
        // no number, such as a text, goes back unchanged.
        return kept.Is() == ::Value::List ? list : kept.Is() == ::Value::Record ? record : kept;
    };
    ::Value kept = Ana().All();
    // Makes sure that the save holds the state of a feature at all; without it there would be
    // little to damage and the loop would prove nothing.
    ASSERT_TRUE(kept[u"States"].Has(u"Gates"));
    // Taken once before the loop, so that each round damages the intact states and not what the
    // round before has left.
    const ::Value states = kept[u"States"];
    // The values lie at the edges of 32 bits: -1 turns into 4294967295 when read as unsigned, and
    // one more than 2147483647 no longer fits a signed number.
    for (const qint64 number : {-1LL, 2'147'483'647LL, 4'294'967'295LL}) {
        kept.Set(u"States"_s, damaged(damaged, states, number));
        World::Here().Begin();
        Ana().Remember(kept);
        EXPECT_GT(Ana().FightingPower(), 0) << number;
    }
}

TEST_F(StrengthTest, WhatIsBoughtCounts) {
    constexpr quint32 ATTACK = BASEATTRIBUTEINDEX_PhysicalAttack, DEFENCE = BASEATTRIBUTEINDEX_PhysicalDefends;
    constexpr qsizetype MAIN = 0, MIDDLE = 1, BEHIND = 2;
    const auto again = [](int times, const auto& act) {
        while (times-- > 0) act();
    };
    const auto star = [&] { Ask(PACKETID_CS_GeneralStar_PointReq); };
    // A row names a purchase, the hero and attribute in which it must show, and by how much. The
    // rows run from top to bottom on the same player, so a later one builds on the earlier ones:
    // the three rows of stars walk on along one map. Moving a row can change what it gains.
    struct {
        const char* Feature;
        std::function<void()> Buy;
        qsizetype Hero;
        quint32 Attribute;
        // Worked out while the array is built, before the first purchase. Where it is a share of
        // the health, it is a share of the health at the start; what earlier rows add to that
        // health is left to the tolerance below.
        double More;
    } const features[] = {
        {"seven stars", [&] { Ask(BigDipperUpgrade.Asks, quint8(50)); }, BEHIND, ATTACK, 70},
        {"contract of the beasts", [&] { again(2, [&] { Ask(Beasts::Contract.Asks); }); }, MAIN,
         BASEATTRIBUTEINDEX_Health, 10},
        {"mystic", [&] { Ask(MysticUpgrade.Asks, 1u), Ask(MysticInstall.Asks, 3u); }, BEHIND, ATTACK, 20},
        {"privilege", [&] { Ask(SevrinBuy.Asks, 1u); }, BEHIND, ATTACK, 100},
        {"pet",
         [&] {
             Ask(PetTrain.Asks, TPetTrainRequest{200, 1});
         },
         BEHIND, BASEATTRIBUTEINDEX_Power, 3},
        {"pet's formation",
         [&] {
             Ask(PetFormation.Asks, TPetCommand{TPetCommand::REQ_OF_OPEN, {21}});
             // Opened first and then put into use; the row measures both steps together.
             Ask(PetFormation.Asks, TPetCommand{TPetCommand::REQ_OF_ACTIVE, {21}});
         },
         MIDDLE, DEFENCE, 10},
        {"star for the captain", star, MAIN, ATTACK, 10},
        {"stars for those behind", [&] { again(7, star); }, BEHIND, BASEATTRIBUTEINDEX_AvoidInjury, 1},
        {"a share of the health", [&] { again(3, star); }, MIDDLE, BASEATTRIBUTEINDEX_Health,
         std::round(0.02 * Value(MIDDLE, BASEATTRIBUTEINDEX_Health))},
        {"level of the talents",
         [&] {
             Ask(PACKETID_CS_NinjaTalent_Info_Req); // brings some books
             Ask(PACKETID_CS_NinjaTalent_Upgrade_Req, 2);
         },
         MAIN, BASEATTRIBUTEINDEX_Power, 5},
        {"gates", [&] { Ask(PACKETID_C2S_Jorvane_Open_Gates, 10001u); }, MAIN, DEFENCE, 10},
        {"full gate", [&] { again(5, [&] { Ask(PACKETID_C2S_Jorvane_Open_Gates, 10001u); }); }, MAIN, DEFENCE, 70},
        {"jade",
         [&] {
             Ask(Jade_C2S_Level_Up_Req, 3);
             Ask(Jade_C2S_Active_Req);
         },
         MAIN, BASEATTRIBUTEINDEX_Power, 10},
        {"hero's star",
         [&] {
             // 12100001 is the hero at index 1, so the identifier in the request and MIDDLE in the
             // row have to change together.
             Ask(NijiaStarLevelUp.Asks, TNijiaStarLevelUp{12100001, 1});
         },
         MIDDLE, ATTACK, 8},
        {"awakened skill",
         [&] {
             Ask(AwakenUseSkill.Asks, TAwakenSkillRequest{12100001, 11000101, 1});
         },
         MIDDLE, BASEATTRIBUTEINDEX_Crit, 2},
        {"emblem",
         [&] {
             Ask(PACKETID_CS_Emblem_Unlock_Req, 8);
             Ask(PACKETID_CS_Emblem_Set_Req, 8);
         },
         BEHIND, BASEATTRIBUTEINDEX_Health, std::round(0.05 * Value(BEHIND, BASEATTRIBUTEINDEX_Health))},
        {"level of the emblems",
         [&] {
             Ask(PACKETID_CS_Emblem_Info_Req); // brings some essence
             Ask(PACKETID_CS_Emblem_Upgrade_Req, 2);
         },
         BEHIND, BASEATTRIBUTEINDEX_Power, 10},
        {"title", [&] { Ask(PACKETID_CS_Title_EquipTitle_Req, 2u); }, MAIN, BASEATTRIBUTEINDEX_Intelligence, 50},
    };
    for (const auto& [feature, buy, hero, attribute, more] : features) {
        // Measured anew for each row, so that the gains of earlier rows are not counted again.
        const double before = Value(hero, attribute);
        const quint32 power = Ana().FightingPower();
        buy();
        // Other attributes must match exactly. Health may be off by 2 percent of the gain plus 2,
        // because shares are reckoned from the health at the start: a gain of 10 allows 2.2, one
        // of 1000 allows 22.
        EXPECT_NEAR(Value(hero, attribute), before + more, attribute == BASEATTRIBUTEINDEX_Health ? 0.02 * more + 2 : 0)
            << feature;
        // A purchase must also raise the fighting power, except where its attribute comes after
        // BeginAnger in the list of attributes; those rows are only checked by value.
        EXPECT_TRUE(Ana().FightingPower() > power || attribute > BASEATTRIBUTEINDEX_BeginAnger) << feature;
    }
}

TEST_F(StrengthTest, TheLatestStepOfATeamSaysWhatItsBondsAreWorth) { // the third is missing, the fourth is reached
    const double together = Value(1, BASEATTRIBUTEINDEX_PhysicalAttack);
    Ask(PACKETID_CS_TacticalDeployment_ChangePositionReq, TChangePosition{12100002, 0});
    // Hero 1 is not touched himself, so what he loses is what the bond gave him: 20 * 1.4 = 28,
    // give or take 1 for rounding.
    EXPECT_NEAR(together - Value(1, BASEATTRIBUTEINDEX_PhysicalAttack), 20 * 1.4, 1);
}

TEST_F(StrengthTest, NobodyLosesPotentialByInheritingLess) {
    constexpr quint32 MAIN = 11100002, OTHER = 12100001;
    Ana().Hero(MAIN)->Hero.PotentialLv = 50;
    // The pair is always main hero first and other second, whichever way the potential was passed.
    const auto pass = [&](quint32 from, quint32 to) {
        Ask(PACKETID_CS_NinJaPractice_Inherit_Rep, TPotentialInheritRequest{from, to});
        return std::pair(Ana().Hero(MAIN)->Hero.PotentialLv, Ana().Hero(OTHER)->Hero.PotentialLv);
    };
    // Passing 0 on to 50 must change nothing; a plain overwrite would give 0 and 0.
    EXPECT_EQ(pass(OTHER, MAIN), std::pair(50u, 0u));
    // In the other direction the whole 50 moves, and the giver is left with none.
    EXPECT_EQ(pass(MAIN, OTHER), std::pair(0u, 50u));
}

TEST_F(StrengthTest, WhoIsRebornHasATalentAndAnotherOneCounts) {
    Ana().Heros[0].Hero.PotentialLv = 200;
    Ana().Give(14100301, 10);
    Ask(PACKETID_CS_NinjaReincarnation_Emergence_Req, 11100002u);
    // Found by index, because rebirth changes the identifier: 11100002 becomes 11100008, as
    // WhoIsRebornLosesNothing shows.
    THeroRecordPacket& hero = Ana().Heros[0];
    EXPECT_GT(hero.Hero.QuillonId, 0);
    // Whatever talent the rebirth brought is replaced by a fixed one, and WorkOut puts it into the
    // attributes. Only then is the 10 below the exact difference between talent 4 and talent 1.
    hero.Hero.QuillonId = 1;
    Ana().WorkOut();
    const double before = Value(0, BASEATTRIBUTEINDEX_Hit);
    // Talent 4 only waits here and does not count yet; the request below puts it in the place of
    // talent 1.
    hero.Hero.TempQuillonId = 4;
    Ask(PACKETID_CS_TransmigrationWashReplace_Req, hero.Hero.Identifier);
    EXPECT_EQ(Value(0, BASEATTRIBUTEINDEX_Hit), before + 10);
    hero.Hero.QuillonId = 0; // as an older version left him
    Ana().Remember(Ana().All());
    // Read through the player again and not through the reference, since loading a save may
    // rebuild the list of heroes.
    EXPECT_GT(Ana().Heros[0].Hero.QuillonId, 0);
}

TEST_F(StrengthTest, TheSoulsOfKingsAreCountedWhereverTheyComeFrom) {
    constexpr quint32 BELZAN = 14111283;
    const auto souls = [] { return Ana().Character.KingSouls[1]; };
    const quint32 before = souls();
    Ana().Give(BELZAN, 2);
    // A soul given to the player goes straight to the counter: 1000 from the fixture becomes 1002.
    EXPECT_EQ(souls(), before + 2);
    Ana().Items.Give(nullptr, BELZAN, 3); // an older save
    Ana().Remember(Ana().All());
    // Giving to the bag goes past the counter, so the three are counted when the save is loaded:
    // 1002 becomes 1005. They must also leave the bag, or the next load would count them once
    // more.
    EXPECT_EQ(souls(), before + 5);
    EXPECT_EQ(Ana().Items.Count(BELZAN), 0);
}

TEST_F(StrengthTest, TheGuildsBuildingHelpsInItsEvent) {
    constexpr quint32 GUILD = 7, WAR = CONST_ORGANIZATION::TYPE_ORGACTIVITY_BRINDELBATTLE;
    Guilds()[GUILD] = TGuild::Founded(u"Garças"_s);
    // Guild and event are passed in, so Ana need not be a member. The team is built anew at each
    // call, and thus the second call sees the new level of the building.
    const auto power = [] { return PowerOf(Strengthened(TeamOf(Ana()), GUILD, WAR)); };
    const double before = power();
    Guilds()[GUILD].Record.SetOrgActivityLevel(WAR, 3);
    // Level 3 is worth 4 percent: 50000 would become 52000. The 10 leaves room for rounding the
    // single attributes.
    EXPECT_NEAR(power(), 1.04 * before, 10);
}

TEST_F(StrengthTest, AStarForTheAttackSharpensSpellsToo) {
    const double before = Value(0, BASEATTRIBUTEINDEX_MagicAttack);
    Ask(PACKETID_CS_GeneralStar_PointReq);
    EXPECT_EQ(Value(0, BASEATTRIBUTEINDEX_MagicAttack), before + 10);
    Ana().Character.StarMapIndex = 17300015; // the next one gives a share
    Ana().Character.AwakenGeneralsSoul = 5;
    // The position on the map was set by hand, so the attributes must be worked out again before
    // the next star is measured against them.
    Ana().WorkOut();
    const double more = Value(0, BASEATTRIBUTEINDEX_MagicAttack);
    Ask(PACKETID_CS_GeneralStar_PointReq);
    // A share of 5 percent, known to within 1 percent: 1000 must become something from 1040 to
    // 1060, so a star that gave no share to spells would fail.
    EXPECT_NEAR(Value(0, BASEATTRIBUTEINDEX_MagicAttack), 1.05 * more, 0.01 * more);
}

TEST_F(StrengthTest, AnArtifactGivesWhatItsLevelSays) {
    TWornPacket worn;
    worn.Piece.IDTemplate = 14200401;
    // Any number will do, as long as the request below names the same one; it is the key by which
    // the worn piece is found.
    worn.Piece.Identifier1 = 7777;
    Ana().Heros[0].Worn = {worn};
    Ana().WorkOut();
    // Taken with the artifact already on, so that the 70 is the gain of the new level alone and
    // not of putting it on.
    const double before = Value(0, BASEATTRIBUTEINDEX_Power);
    Ask(Maze::LevelUp.Asks, TMazeForge{{0, 7777}, 0});
    EXPECT_EQ(Value(0, BASEATTRIBUTEINDEX_Power), before + 20 + 50);
}

TEST_F(StrengthTest, AMedalsLevelRaisesItsOtherAttributesToo) {
    TWornPacket worn;
    worn.Piece.IDTemplate = 14200301;
    worn.Piece.Identifier1 = 7777;
    // The attribute has to be there before WorkOut, so that the mark below includes it unraised
    // and the 5 comes from the upgrade only.
    worn.Piece.AppendAttributes = {{1, 8}};
    Ana().Heros[0].Worn = {worn};
    Ana().WorkOut();
    const double before = Value(0, BASEATTRIBUTEINDEX_Power);
    Ask(Medal::Upgrade.Asks, TInventoryKey{0, 7777});
    EXPECT_EQ(Value(0, BASEATTRIBUTEINDEX_Power), before + 5);
}

TEST_F(StrengthTest, AForgedPieceGainsWhatItsLevelsGiveABetterOne) {
    TWornPacket worn;
    worn.Piece.IDTemplate = 14200011;
    worn.Piece.Identifier1 = 7777;
    worn.Piece.UpgradingLevel = 10;
    // 150 for 10 levels is 15 a level. After forging it is 300, or 30 a level: the sum is worked
    // out anew for the better piece and neither kept nor lost.
    worn.Piece.UpgradingBasisProperty = 150;
    Ana().Heros[0].Worn = {worn};
    Ask(TransmigrationTrial::Cast.Asks, TInventoryKey{0, 7777});
    EXPECT_EQ(Ana().Heros[0].Worn[0].Piece.IDTemplate, 14200021);
    EXPECT_EQ(Ana().Heros[0].Worn[0].Piece.UpgradingBasisProperty, 300);
}

TEST_F(StrengthTest, WhatTheHighestLevelHasNoNeedOfStaysInTheBag) {
    for (const auto& [article, upgrade, needed] : {std::tuple(14100114u, PACKETID_CS_Emblem_Upgrade_Req, 30u),
                                                   {14100115u, PACKETID_CS_NinjaTalent_Upgrade_Req, 306u}}) {
        Ana().Give(article, 400);
        // The first round offers 400, the second the rest, which is 370 of the one article and 94
        // of the other. The first takes only the 30 or 306 that lead to the highest level, and the
        // second must take nothing.
        for (int i = 0; i < 2; ++i) Ask(upgrade, 400 - qint32(i * needed)); // all that he has
        EXPECT_EQ(Ana().Items.Count(article), 400 - needed);
    }
}

TEST_F(StrengthTest, PiecesThatBelongTogetherHelpEachOther) {
    const double before = Value(0, BASEATTRIBUTEINDEX_Dodge);
    for (quint32 piece = 14200011; piece <= 14200014; ++piece) {
        TWornPacket worn;
        worn.Piece.IDTemplate = piece;
        // Added to the list and not assigned as in the tests with one piece, because the bonus
        // depends on how many are worn together.
        Ana().Heros[0].Worn += worn;
    }
    Ana().WorkOut();
    EXPECT_EQ(Value(0, BASEATTRIBUTEINDEX_Dodge), before + 5); // of four; the sixth would do more
}

TEST_F(StrengthTest, TheTalentInUseFights) {
    const qint32 own = TeamOf(Ana()).Fighters[0].Talent;
    struct TPair {
        qint32 Slot = 0, Hero = 0;
        void Fields(FieldVisitor& v) { v("Slot", Slot)("Hero", Hero); }
    };
    Ask(PACKETID_CS_NinjaTalent_Set_Req, TPair{6, 11100002}); // still locked
    EXPECT_EQ(TeamOf(Ana()).Fighters[0].Talent, own);
    Ask(PACKETID_CS_NinjaTalent_Set_Req, TPair{2, 11100002});
    // Slot 2 is open from the start, and its talent takes the place of the hero's own.
    EXPECT_EQ(TeamOf(Ana()).Fighters[0].Talent, 8);

    Ana().Give(14100115, 300); // books for the sixth class
    Ask(PACKETID_CS_NinjaTalent_Upgrade_Req, 300);
    Ask(PACKETID_CS_NinjaTalent_Set_Req, TPair{5, 11100002});
    EXPECT_EQ(TeamOf(Ana()).Fighters[0].Talent, 6);

    for (int rune = 0; rune < 6; ++rune) Ask(PACKETID_C2S_Jorvane_Open_Gates, 10001u);
    // No talent is chosen after the sixth rune, so the full gate replaces the chosen 6 by itself.
    EXPECT_EQ(TeamOf(Ana()).Fighters[0].Talent, 401) << "of a warrior's first gate";
}

TEST_F(StrengthTest, TheEmblemAndThePetsFormationShowInFights) {
    Ask(PACKETID_CS_Emblem_Unlock_Req, 1);
    Ask(PACKETID_CS_Emblem_Set_Req, 1);
    Ask(PetFormation.Asks, TPetCommand{TPetCommand::REQ_OF_OPEN, {21}});
    Ask(PetFormation.Asks, TPetCommand{TPetCommand::REQ_OF_ACTIVE, {21}});
    // The report of a real battle is read, not the team, since it is what the player gets to see.
    // Who wins does not matter.
    const auto report = FightBattle(TeamOf(Ana()), ArmyOf(13200002));
    EXPECT_EQ(report->PlayerInfo_1.EmblemId, 1);
    EXPECT_EQ(report->PlayerInfo_1.SoulFormationID, 21);
}

TEST_F(StrengthTest, AnAwakenedSkillFights) {
    constexpr quint32 CONTRACTS = 14100043;
    Ana().Give(CONTRACTS, 5);
    ASSERT_EQ(TeamOf(Ana()).Fighters[0].Skill, 13100104);
    // Puts in a list without the skill that could awaken and keeps the real one, which is restored
    // after the refusal. The refused request must leave all 5 contracts.
    const auto skills = std::exchange(Ana().Heros[0].Hero.Skills, {13101411});
    Ask(PACKETID_CS_AwakeSkill_Req, 11100002u);
    EXPECT_EQ(Ana().Items.Count(CONTRACTS), 5) << "a reform has replaced what would awaken";
    Ana().Heros[0].Hero.Skills = skills;
    Ask(PACKETID_CS_AwakeSkill_Req, 11100002u);
    EXPECT_EQ(TeamOf(Ana()).Fighters[0].Skill, 13100204);
}

TEST_F(StrengthTest, AnAccessoryCountsItsLevelOnce) {
    const double before = Value(0, BASEATTRIBUTEINDEX_Power);
    TWornPacket worn;
    worn.Piece.IDTemplate = 14200201;
    worn.Piece.UpgradingLevel = 1;
    worn.Piece.UpgradingBasisProperty = 5; // as it was kept once
    Ana().Heros[0].Worn = {worn};
    // The same piece lies in the bag as well, because worn and stored pieces both have to be put
    // right on loading.
    Ana().Items.Stored.Items += {CONST_INVENTORY::CATEGORY_Accessories, {}, worn.Piece};
    Player again(u"ana"_s);
    again.Remember(Ana().All());
    // 25 is the piece and 5 its level. If the kept 5 were added to the 5 from the level, the sum
    // would be 35 and not 30.
    EXPECT_EQ(again.Heros[0].Attributes.Values[BASEATTRIBUTEINDEX_Power], before + 25 + 5);
    EXPECT_EQ(again.Heros[0].Worn[0].Piece.UpgradingBasisProperty, 0) << "or the player reads it twice";
    EXPECT_EQ(again.Items.Stored.Items.last().Equipment.UpgradingBasisProperty, 0) << "he may put it on later";
}

TEST_F(StrengthTest, RelicsJoinTheirLike) {
    // Writes the relics in their kept order as row+experience, so that one comparison checks which
    // there are, what they hold and how they are sorted.
    const auto relics = [] {
        QStringList relics;
        const ::Value all = Ana().All()[u"States"][u"BloodFete"][u"Content"][u"Relics"];
        for (const ::Value& relic : all.AsList())
            relics += u"%1+%2"_s.arg(relic[u"Row"].ToInt()).arg(relic[u"Exp"].ToInt());
        return relics.join(u' ');
    };
    Ask(Relics::Load.Asks);
    ASSERT_EQ(relics(), u"10002+0 10201+0 10301+0 10001+0 10101+0"_s);
    Ask(Relics::Devour.Asks, TRelicDevour{});
    EXPECT_EQ(relics(), u"10002+0 10201+0 10301+0 10001+0 10101+0"_s) << "there is one of each";
    // The fourth relic, 10001, is given up for the first, 10002, which gains 20. The others keep
    // their order.
    Ask(Relics::Keep.Asks, TRelicKeep{1, {UInt64(4)}});
    EXPECT_EQ(relics(), u"10002+20 10201+0 10301+0 10101+0"_s);
    for (int i = 0; i < 2; ++i) Ask(Relics::Trade.Asks, 10201u);
    // Now there are three of 10201, and they end as one with 60. The one that stays is at the end
    // of the list, so it is not the oldest that survives.
    Ask(Relics::Devour.Asks, TRelicDevour{});
    EXPECT_EQ(relics(), u"10002+20 10301+0 10101+0 10201+60"_s);
}

TEST_F(StrengthTest, TheNextStageBeginsWithARebirth) {
    constexpr quint32 MAIN = 11100002;
    // The player gains the experience, then every hero is raised as far as that allows. The result
    // is the player's level.
    const auto gain = [](quint32 amount) {
        Ana().GainExperience(amount);
        for (THeroRecordPacket& hero : Ana().Heros) Ana().LevelUp(hero);
        return Ana().Level();
    };
    // However much is gained, 120 is the end before a rebirth. The surplus is kept, which is why
    // the level after it is 1002 and not 1001.
    EXPECT_EQ(gain(1'000'000), 120u);
    EXPECT_EQ(Ana().Heros[1].Hero.Level, 120u);
    Ana().Heros[0].Hero.PotentialLv = 100;
    Ana().Give(14100301, 10);
    Ask(PACKETID_CS_NinjaReincarnation_Emergence_Req, MAIN);
    EXPECT_EQ(Ana().Level(), 1002u) << "by what she had gained before";
    EXPECT_EQ(gain(100'000'000), 1050u);
    Ana().Heros[1].Hero.Level = 1001; // as an older version left him
    EXPECT_EQ(gain(1), 1050u);
    // He is beyond 120 without a rebirth of his own. He is neither thrown back to 120 nor carried
    // on to 1050 with the player.
    EXPECT_EQ(Ana().Heros[1].Hero.Level, 1001u);
}

TEST_F(StrengthTest, WhoIsRebornLosesNothing) {
    constexpr quint32 BEFORE = 11100002, AFTER = 11100008, SEAL = 16001001, SKILL = 11000101;
    // Collects one number from each entry of a feature's saved list and leaves out zeros. Relics
    // that nobody wears therefore do not appear, and a single worn one gives a list of one.
    const auto numbers = [](const auto& feature, const auto& list, const auto& hero) {
        QList<qint64> numbers;
        const ::Value all = Ana().All()[u"States"][QStringView(feature)][u"Content"][QStringView(list)];
        for (const ::Value& each : all.AsList())
            if (const qint64 number = each[QStringView(hero)].ToInt()) numbers += number;
        return numbers;
    };
    Ana().Heros[0].Hero.PotentialLv = 100;
    Ana().Give(14100301, 1000);
    const auto dress = [&](quint32 hero, quint32 relic) {
        Ask(Relics::PutOn.Asks, TRelicPlace{hero, 0, UInt64(relic)});
        GiveTaboo(Ana(), SEAL, 1);
        Ask(Taboo::Learn.Asks, TTabooLearn{hero, SEAL});
    };
    Ask(Relics::Load.Asks);
    dress(BEFORE, 1);
    Ask(AwakenUseSkill.Asks, TAwakenSkillRequest{BEFORE, SKILL, 1});
    Ask(PACKETID_CS_TacticalDeployment_AutoChangeForm, TAutoChangeForm{TAutoChangeForm::TYPE_Save, 1});

    Ask(PACKETID_CS_NinjaReincarnation_Emergence_Req, BEFORE);
    ASSERT_EQ(Ana().Heros[0].Hero.Identifier, AFTER);
    QCoreApplication::processEvents(); // she is told of what hangs on the number
    const QList<qint64> own{AFTER};
    EXPECT_EQ(numbers(u"BloodFete", u"Relics", u"Hero"), own);
    EXPECT_EQ(numbers(u"Taboo", u"Learned", u"Hero"), own);
    EXPECT_EQ(Ana().All()[u"States"][u"Awaken"][u"Content"][u"Skills"][0][0].ToInt(), AFTER);
    // Taken out of the formation by hand, so that only the saved form can put her back to 1. A
    // form that still held the old identifier would leave her at 0.
    Ana().Heros[0].Hero.FightPosition = 0;
    Ask(PACKETID_CS_TacticalDeployment_AutoChangeForm, TAutoChangeForm{TAutoChangeForm::TYPE_Apply, 1});
    EXPECT_EQ(Ana().Heros[0].Hero.FightPosition, 1);

    // A save from when he lost them: he may have others by now.
    const auto power = Ana().FightingPower();
    ::Value kept = Ana().All();
    // Swaps the new identifier for the old one in the text of the states only. The heroes
    // themselves keep the new one, so the features point to somebody who is no longer there.
    const QByteArray old = kept[u"States"].ToJson().replace(QByteArray::number(AFTER), QByteArray::number(BEFORE));
    kept.Set(u"States"_s, ::Value::FromJson(old));
    World::Here().Begin();
    Ana().Remember(kept);
    // Equal power means that what raises it has found its way back to her.
    EXPECT_EQ(Ana().FightingPower(), power);
    dress(AFTER, 2);
    // The second relic was meant for the same place 0, which is taken again after loading, so
    // there is still one wearer entry.
    EXPECT_EQ(numbers(u"BloodFete", u"Relics", u"Hero"), own) << "there is a relic already";
    // Learning the same seal again raises the count of the one entry to 2 and does not make a
    // second entry beside it.
    EXPECT_EQ(numbers(u"Taboo", u"Learned", u"Times"), QList<qint64>{2});
}

TEST_F(StrengthTest, ACompanionIsRebornAfterThePlayerAndIsStillHimself) {
    constexpr quint32 MAIN = 11100002, BEFORE = 12100001, AFTER = 12100011;
    for (THeroRecordPacket& hero : Ana().Heros) hero.Hero.PotentialLv = 200;
    Ana().Give(14100301, 1000);
    Ana().Set(BASEINFOINDEX_BlueSoul, 1000);
    for (const quint32 lesson : {PACKETID_CS_Elements_AddPoint_Req, PACKETID_CS_Elements_Active_Req})
        Ask(lesson, TWuXingRequest{BEFORE, 1});
    const auto elements = TeamOf(Ana()).Fighters[1].Elements;
    ASSERT_EQ(elements.value(0), 1);
    const auto beReborn = [&](quint32 hero) { Ask(PACKETID_CS_NinjaReincarnation_Emergence_Req, hero); };
    beReborn(BEFORE);
    ASSERT_TRUE(Ana().Hero(BEFORE)) << "the player comes first";
    beReborn(MAIN);
    beReborn(BEFORE);
    ASSERT_TRUE(Ana().Hero(AFTER));
    // Raised to the top level, so that the refusal below can only come from the number of rebirths
    // and not from his level.
    Ana().Hero(AFTER)->Hero.Level = 1050;
    beReborn(AFTER);
    ASSERT_TRUE(Ana().Hero(AFTER)) << "no more often than the player";
    EXPECT_EQ(TeamOf(Ana()).Fighters[1].Elements, elements);

    // Tried once with him in the team and once while he rests in the hostel. Neither engaging, nor
    // recruiting, nor a reward may bring his earlier self as another hero.
    for (const bool rests : {false, true}) {
        if (rests) Ask(HostelMove.Asks, TNinjaHostelRequest{AFTER, HOSTEL_In});
        EXPECT_EQ(Hostel::Of(Ana()).Heros.size(), rests);
        EXPECT_FALSE(Engage(Ana(), BEFORE));
        Ask(PACKETID_CS_TavernRecruitReq, BEFORE);
        Ana().Reward({{4, BEFORE, 1}});
        EXPECT_EQ(Ana().Heros.size(), rests ? 2 : 3) << "nobody joins twice";
    }

    Ana().Join(BEFORE, 1); // as in older saves: he could be won while he rested
    Ask(HostelMove.Asks, TNinjaHostelRequest{AFTER, HOSTEL_Out});
    // Two are in the team, the earlier self makes three, and the return from the hostel must not
    // make four.
    EXPECT_EQ(Ana().Heros.size(), 3);
}

TEST_F(StrengthTest, WhatIsFullTakesNoMoreMoney) {
    const std::pair<const char*, std::function<void()>> works[] = {
        {"seven stars", [&] { Ask(BigDipperUpgrade.Asks, quint8(50)); }},
        {"master's jade", [&] { Ask(Jade_C2S_Level_Up_Req, 3); }},
        {"soul of the pet", [&] { Ask(PetTrainSoul.Asks, quint16(1000)); }},
        {"other offers", [&] { Ask(PACKETID_CS_NewMallRefrese_Req); }},
    };
    const auto money = [] { return std::tuple(Ana().Amount(BASEINFOINDEX_Gold), Ana().Amount(BASEINFOINDEX_Soul)); };
    for (const auto& [name, work] : works) {
        const auto before = money();
        // Twenty rounds are enough to fill each of these; the one after them must then cost
        // nothing.
        for (int i = 0; i < 20; ++i) work();
        const auto full = money();
        // Tuples compare gold first and soul second, so less gold, or equal gold and less soul,
        // counts as having paid.
        EXPECT_LT(full, before) << name;
        work();
        EXPECT_EQ(money(), full) << name;
    }
}

TEST_F(StrengthTest, FivePointsWakeFiveElements) {
    constexpr quint32 HERO = 12100001;
    TWuXingHero& older = TElements::Of(Ana()).Heros[HERO];
    older = {HERO, 0, QList<TElement>(TWuXingHero::ELEMENTS)};
    older.Elements[0].Points = 5; // once they could all go into one
    // The first round only places points, the second places them again and wakes each element. In
    // the end all five stand at level 1, whatever had gone into the first before.
    for (const int time : {1, 2})
        for (quint32 element = 1; element <= TWuXingHero::ELEMENTS; ++element) {
            Ask(PACKETID_CS_Elements_AddPoint_Req, TWuXingRequest{HERO, element});
            if (time == 2) Ask(PACKETID_CS_Elements_Active_Req, TWuXingRequest{HERO, element});
        }
    EXPECT_EQ(TElements::Of(Ana()).Levels(HERO), QList<quint32>(TWuXingHero::ELEMENTS, 1));
}

TEST_F(StrengthTest, FiftyTrainingsAreAsManyAsTheGoldSufficesFor) {
    Ana().Set(BASEINFOINDEX_Gold, 70);
    Ask(BigDipperUpgrade.Asks, quint8(50));
    // Of the fifty as many are done as 70 gold pays for, which takes 60. The request is neither
    // refused as a whole nor does it run into debt.
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), 10u);
    Ask(BigDipperUpgrade.Asks, quint8(50));
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), 10u) << "not even one";
}

TEST_F(StrengthTest, EnergyAtTheTopCostsOnlyWhatItTakes) {
    ::Value kept = Ana().All();
    // Replaces the states of all features, so only the energy starts with something: the first
    // magic is one step below 110 and already has experience.
    kept.Set(u"States"_s, ::Value::FromJson(uR"({"Magic":{"Day":1,"Content":{"Stage":200000,"Magics":[
        {"MagicID":109,"CurExp":350},{"MagicID":201},{"MagicID":301},{"MagicID":401},{"MagicID":501}]}}})"_s));
    World::Here().Begin();
    Ana().Remember(kept);
    Ana().Heros[0].Hero.Level = 1001;
    const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
    for (int again = 0; again < 2; ++again) {
        Ask(Magic::Levelup.Asks, TMagicPractice{CONST_MAGIC::TYPE_GoldPractice, 0, CONST_MAGIC::COUNT_Batch});
        // The whole batch costs 5, because it stops once the top is reached, and the second one
        // costs nothing: the amount is the same in both rounds.
        EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold - 5);
    }
    EXPECT_EQ(Ana().All()[u"States"][u"Magic"][u"Content"][u"Magics"][0][u"MagicID"].ToInt(), 110);
}

TEST_F(StrengthTest, EnergyRisesAsSoonAsTheMountainLetsIt) {
    ::Value kept = Ana().All();
    kept.Set(u"States"_s, ::Value::FromJson(uR"({"Magic":{"Day":1,"Content":{"Stage":100003,"Magics":[
        {"MagicID":102,"CurExp":300},{"MagicID":201},{"MagicID":301},{"MagicID":401},{"MagicID":501}]}}})"_s));
    World::Here().Begin();
    Ana().Remember(kept);
    Ask(Magic::StageFight.Asks);
    // No practice is asked for. The 300 it already holds were waiting for the stage, and once the
    // fight opens it the magic climbs two steps at once, from 102 to 104.
    EXPECT_EQ(Ana().All()[u"States"][u"Magic"][u"Content"][u"Magics"][0][u"MagicID"].ToInt(), 104);
}

TEST_F(StrengthTest, TheFirstBeastComesOnceAlsoToWhoHasBoughtAPlace) {
    Ana().Beginner = true;
    Ana().Heros[0].Hero.Level = 31;
    Ana().Forget(u"TongLing"_s);
    // Buying a place at level 31 leaves a saved state without a beast. The gift at 32 must
    // therefore not depend on there being no state yet.
    Ask(Beasts::BuyCell.Asks);
    Ana().Heros[0].Hero.Level = 32;
    Ask(Beasts::List.Asks);
    const auto kept = [] { return Ana().All()[u"States"][u"TongLing"][u"Content"]; };
    ASSERT_EQ(kept()[u"Beasts"].Count(), 1);
    EXPECT_EQ(kept()[u"OpenCells"].ToInt(), 5);
    Ask(Beasts::Drop.Asks, TBeastKey(0, kept()[u"Beasts"][0][u"Identifier1"].ToUInt()));
    Ask(Beasts::List.Asks);
    // After the first beast is dropped the list stays empty, so the gift is remembered apart from
    // the beast itself.
    EXPECT_EQ(kept()[u"Beasts"].Count(), 0);
    Ask(Beasts::BuyBeast.Asks, 1u);
    EXPECT_EQ(kept()[u"Beasts"].Count(), 1) << "what the first one has left is enough for another";
}

TEST_F(StrengthTest, APlaceOfTheFormationIsForOneBeast) {
    const auto beasts = [] { return Ana().All()[u"States"][u"TongLing"][u"Content"][u"Beasts"].AsList(); };
    Ask(Beasts::List.Asks);
    // With a single beast the count at the end would be 1 whatever the server did.
    ASSERT_GT(beasts().size(), 1);
    for (const ::Value& beast : beasts()) {
        TBeastPut put;
        put.Identifier1 = beast[u"Identifier1"].ToUInt();
        put.Position = 1;
        Ask(Beasts::Put.Asks, put);
    }
    // Each beast was sent to place 1, and each had to push out the one before it.
    EXPECT_EQ(std::ranges::count_if(beasts(), [](const ::Value& beast) { return beast[u"Position"].ToInt() == 1; }), 1);
}

TEST_F(StrengthTest, MaterialsOfMysticsAreNeitherLostNorWorsened) {
    const auto kept = [] { return Ana().All()[u"States"][u"NijiaMystic"][u"Content"]; };
    // Adds up points, materials and what lies uncollected, so that material which merely moves
    // from one list to another does not look like a loss.
    const auto worth = [&] {
        const ::Value all = kept();
        qint64 sum = 0;
        for (const char16_t* list : {u"Points", u"Materials", u"Boom"})
            for (const ::Value& each : all[QStringView(list)].AsList()) sum += each.ToInt();
        return sum;
    };
    Ask(MysticMake.Asks, 3u);
    const qint64 dear = worth();
    Ask(MysticMake.Asks, 1u);
    EXPECT_GT(worth(), dear) << "what has not been collected";
    Ask(MysticMake.Asks, 3u);
    // Each of the four resets must better the result. After them there is nothing left to better,
    // so neither another reset nor an unknown kind may take gold.
    for (int i = 0; i < 4; ++i) {
        const qint64 before = worth();
        Ask(MysticReset.Asks);
        EXPECT_GT(worth(), before);
    }
    const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
    Ask(MysticReset.Asks);    // none can be better now
    Ask(MysticMake.Asks, 4u); // there is no such kind
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold);
}

TEST_F(StrengthTest, APetLearnsForWhatHeHasUntilItMustEvolve) {
    const quint64 price = Config(CONST_CONFIGVALUE::PET_TrainPrices)[0].ToUInt();
    // Enough for two trainings and one coin over: at a price of 100 it would be 201. Of the 500
    // asked for two are done, and 1 is left.
    Ana().Set(BASEINFOINDEX_SilverCoin, 2 * price + 1);
    Ask(PetTrain.Asks, TPetTrainRequest{500, 0});
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_SilverCoin), 1);
    Ask(PetTrain.Asks, TPetTrainRequest{1000, 1}); // as far as it goes
    const quint64 gold = Ana().Amount(BASEINFOINDEX_Gold);
    // Less than 500 gold is gone although 1000 trainings were asked for: learning stops where the
    // pet has to evolve, and the next request is free.
    EXPECT_GT(gold, 1'000'000 - 100 * 5);
    Ask(PetTrain.Asks, TPetTrainRequest{200, 1});
    EXPECT_EQ(Ana().Amount(BASEINFOINDEX_Gold), gold);
    const double before = Value(0, BASEATTRIBUTEINDEX_Power);
    Ask(PetUnlock.Asks);
    EXPECT_GT(Value(0, BASEATTRIBUTEINDEX_Power), before);
}
} // namespace
