/*
 * Keeps one player's lasting state, and works out from it how strong his heroes are. A save comes
 * in through Remember, which converts and bounds it before WorkOut, and goes out through All.
 * LiveOn brings vitality, counters and the features' daily work up to the present. Changes of
 * money go through Set, which also tells the client, while Reward and Give share out prizes
 * between numbers, heroes and the bag. Other features hook in by name with EachDay and Strengthen,
 * whose functions run at the change of day and in each evaluation of a hero.
 */
#include "devserver/Player.h"

#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Forge.h"
#include "devserver/GoldEvents.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/Taboo.h"
#include "devserver/Talents.h"
#include "devserver/World.h"

#include <QDateTime>

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
// The kinds of rewards. What is counted in one number is told by kind and code.
constexpr qint16 TYPE_Article = 1, TYPE_Exp = 2, TYPE_Hero = 4, TYPE_Taboo = 18, TYPE_AwakenSoul = 25;
// Reward looks up type and code here: {7, 4} with a count of 10 earns 10 purple souls. A pair that
// isn't listed is passed over without an error.
const QHash<std::pair<qint16, quint32>, quint32> NUMBERS{
    {{0, 0}, BASEINFOINDEX_SilverCoin},     {{0, 1}, BASEINFOINDEX_Gold},       {{0, 2}, BASEINFOINDEX_GiftCertificate},
    {{3, 0}, BASEINFOINDEX_MilitaryOrders}, {{5, 0}, BASEINFOINDEX_Prestige},   {{6, 0}, BASEINFOINDEX_Soul},
    {{7, 3}, BASEINFOINDEX_BlueSoul},       {{7, 4}, BASEINFOINDEX_PurpleSoul}, {{7, 5}, BASEINFOINDEX_GoldSoul},
    {{7, 6}, BASEINFOINDEX_OrangeSoul}};
// Counters that begin anew each day.
constexpr FixedList DAILY{CONST_COUNTER::KEY_CopyNum,          CONST_COUNTER::KEY_BuyCopyNum,
                          CONST_COUNTER::KEY_VIP_ReceiveState, CONST_COUNTER::KEY_COUNTER_MilitaryOrdersLimit,
                          CONST_COUNTER::KEY_MAKE_RAMEN,       CONST_COUNTER::KEY_OrgDailyDonate,
                          CONST_COUNTER::KEY_FriendFightTimes};

// The souls of the kings are counted, too: the common one, then one for each king.
std::optional<size_t> KingOf(quint32 article) {
    // The souls' codes follow each other from 8 on, so the answer is the place in KingSouls: code
    // 8 gives 0, the common soul, and code 9 gives 1.
    constexpr qint32 type = 13, first = 8;
    for (qint32 king = 0; king < CONST_COMMON::CAPACITY_KingSouls; ++king)
        if (quint32(CONST_COMMON::GetFixedItemID(type, first + king)) == article) return size_t(king);
    return std::nullopt;
}

// Points into the packet itself, so whoever writes through it changes the player without telling
// the client; Set does both. Silver has no case because it is wider than 32 bits: Amount and Set
// must deal with it before they come here.
quint32* Field(TCharacterPacket& character, quint32 index) {
    switch (index) {
    case BASEINFOINDEX_GiftCertificate:
        return &character.GiftCertificate;
    case BASEINFOINDEX_MilitaryOrders:
        return &character.MilitaryOrders;
    case BASEINFOINDEX_Gold:
        return &character.Gold;
    case BASEINFOINDEX_Soul:
        return &character.GeneralsSoul;
    case BASEINFOINDEX_Prestige:
        return &character.Prestige;
    case BASEINFOINDEX_BlueSoul:
        return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_BlueSoul];
    case BASEINFOINDEX_PurpleSoul:
        return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_PurpleSoul];
    case BASEINFOINDEX_GoldSoul:
        return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_GoldSoul];
    case BASEINFOINDEX_OrangeSoul:
        return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_OrangeSoul];
    case BASEINFOINDEX_Integral:
        return &character.Integral;
    case BASEINFOINDEX_VipLevel:
        return &character.VipLevel;
    case BASEINFOINDEX_VipExp:
        return &character.VipExp;
    case BASEINFOINDEX_FamilyID:
        return &character.Country;
    case BASEINFOINDEX_MilitaryOrdersBuff:
        return &character.MilitaryOrdersBuff;
    case BASEINFOINDEX_HeroAddTimes:
        return &character.BuyHeroSlot;
    default:
        throw Failure(u"A player has no number %1"_s.arg(index));
    }
}

// Gold and gift certificates share a code, as do Integral and Prestige. Whatever isn't named, such
// as the coloured hero souls, falls to NoSouls.
quint32 LackOf(quint32 index) { // the code for it
    switch (index) {
    case BASEINFOINDEX_SilverCoin:
        return Refusal::NoSilver;
    case BASEINFOINDEX_Gold:
    case BASEINFOINDEX_GiftCertificate:
        return Refusal::NoGold;
    case BASEINFOINDEX_MilitaryOrders:
        return Refusal::NoVitality;
    case BASEINFOINDEX_Integral:
    case BASEINFOINDEX_Prestige:
        return Refusal::NoPoints;
    case BASEINFOINDEX_Soul:
        return Refusal::NoSkill;
    default:
        return Refusal::NoSouls;
    }
}
} // namespace

QList<TRewardPacket> RewardsOf(const QString& cell, QStringView key) {
    QList<TRewardPacket> rewards;
    for (const Value& reward : EntriesOf(cell, key))
        rewards += TRewardPacket{qint16(reward[u"type"].ToInt()), reward[u"code"].ToUInt(), reward[u"amount"].ToUInt()};
    return rewards;
}

Player& Player::Of(const GamePlayer& connection) { return World::Here().Named(connection.Login.OperatorUserID); }

// Day starts as today, so the first LiveOn on the same day starts no new day, and vitality is
// counted from now on.
Player::Player(const QString& account)
    : Account(account), Day(qint32(Today().toJulianDay())), FRestedUntil(Now()), FCountedAt(Now()) {
    Character.SilverCoin = UInt64(500);
    Character.MilitaryOrders = Config(CONST_CONFIGVALUE::ORDER_INIT_VALUE).ToUInt();
    Character.MilitaryRank = 1;
    Character.TownID = CONST_MainScene::TOWNID_First;
}

// What lasts. The heroes' values are worked out anew.
void Player::Fields(FieldVisitor& v) {
    // The same list serves writing in All and reading in Remember, so a name changed here no
    // longer finds what older saves hold. The features' states aren't in it; All adds them on its
    // own.
    v("Character", Character)("HeroSouls", Character.HeroSouls)("KingSouls", Character.KingSouls)("Heros", Heros);
    v("Pet", Pet)("Items", Items)("Progress", Progress)("Counters", Counters)("Day", Day)("RestedUntil", FRestedUntil);
    v("Recharged", Recharged)("Spent", Spent)("Beginner", Beginner)("JoinedAt", JoinedAt)("Online", FOnline);
    v("FormerNames", FormerNames);
}

namespace {
// The places of a formation were once counted from the top of the front row on.
constexpr FixedList PLACES_Once{0, 2, 1, 3, 7, 6, 8, 12, 11, 13};

// Rebuilds the whole value, however deeply lists and records are nested, and translates only the
// numbers under the key: 4 becomes 7, and 0 stays 0. Anything that is neither list nor record
// comes back as it was.
Value OnField(const Value& kept, const QString& key) {
    Value::Items list;
    for (const Value& each : kept.AsList()) list += OnField(each, key);
    Value::Entries record;
    for (const auto& [name, each] : kept.AsRecord())
        record += Value::Entry(name, name == key ? PLACES_Once[each.ToInt()] : OnField(each, key));
    return kept.Is() == Value::List ? list : kept.Is() == Value::Record ? record : kept;
}

// All writes the mark OnField into each save, and a save that has it is left alone. Without it the
// places would be translated at every load: 1 would become 2, and the next time 1 again.
Value Renewed(Value all) {
    if (all[u"OnField"].Truth()) return all;
    Value states = all[u"States"];
    all.Set(u"Heros"_s, OnField(all[u"Heros"], u"FightPosition"_s));
    for (const auto& [feature, key] : {std::pair(u"TacticalDeployment"_s, u"Position"_s), {u"KingWar"_s, u"Pos"_s}})
        if (states.Has(feature)) states.Set(feature, OnField(states[feature], key));
    all.Set(u"States"_s, states);
    return all;
}

// A damaged save may hold any number.
void Bound(TCharacterPacket& character) {
    // This has to run before WorkOut, since the military rank goes into the attacks of each hero.
    character.VipLevel = Within(u"VipConfig"_s, character.VipLevel);
    character.MilitaryRank = std::max(1u, Within(u"Military"_s, character.MilitaryRank));
    if (character.TownID != CONST_MainScene::TOWNID_Second) character.TownID = CONST_MainScene::TOWNID_First;
}

// A place outside 0 to 15 puts the main hero on place 1, by way of the bool, and anybody else on
// 0, which means not in the formation. Mounted is derived from the place so that the two can't
// disagree.
void Bound(THeroPacket& hero, bool main) {
    constexpr qint32 places = 15;
    hero.Level = std::max(1u, Within(u"HeroExp"_s, hero.Level));
    if (hero.FightPosition < 0 || hero.FightPosition > places) hero.FightPosition = main;
    hero.Mounted = hero.FightPosition > 0;
}

// Who was reborn once got no talent by it.
void GiveTalent(THeroPacket& hero) {
    // A talent that is there already is kept, so loading again doesn't draw another.
    if (hero.ReincarnationOneOrTwo > 0 && hero.QuillonId == 0) hero.QuillonId = AnyRebornTalent();
}

// The kings' souls once lay in the bag, where nothing could be done with them.
void CountSouls(TInventoryRecords& bag, TCharacterPacket& character) {
    // The test counts as well as decides: a record is added to KingSouls in the same step that
    // removes it from the bag, so no soul is lost or counted twice.
    bag.Items.removeIf([&](TInventoryRecord record) {
        const auto king = KingOf(record.Item().IDTemplate);
        if (king) character.KingSouls[*king] += record.Item().Quantity;
        return king.has_value();
    });
}

// The levels of accessories add what the tables say; they once kept it themselves.
void Renew(TEquipmentPacket& piece) {
    // AddPiece adds the value of the level from the table. What the piece has kept itself must go,
    // or the level would count twice. Whether it is an accessory is told by its having a first
    // step.
    if (!AccessoryStep(piece.IDTemplate, 1).isEmpty()) piece.UpgradingBasisProperty = 0;
}
} // namespace

Value Player::All() const {
    struct TMine {
        Player& Owner;
        void Fields(FieldVisitor& v) { Owner.Fields(v); }
    };
    // Fields isn't const because it reads and writes alike; here it is only used to write, which
    // leaves the player as he is.
    Value all = FieldsToValue(TMine{const_cast<Player&>(*this)});
    Value states = Value::NewRecord();
    for (const auto& [name, state] : FStates) {
        // A state that has nothing to write is left out, and simply isn't there after the next
        // load.
        const Value content = state.Written();
        if (!content.IsNone()) states.Set(name, Value::Entries{{u"Day"_s, state.Day}, {u"Content"_s, content}});
    }
    all.Set(u"States"_s, states);
    all.Set(u"OnField"_s, true);
    return all;
}

// The order matters: old places are translated first, then the fields are read, then bounded and
// repaired, and only at the end the strength is worked out from them.
void Player::Remember(const Value& kept) {
    const Value all = Renewed(kept);
    Beginner = true; // unless it says otherwise; before anything is made for him
    struct TMine {
        Player& Owner;
        void Fields(FieldVisitor& v) { Owner.Fields(v); }
    };
    FieldsFromValue(all, TMine{*this});
    Bound(Character);
    for (THeroRecordPacket& hero : Heros) {
        // The first hero in the list is the main one, who may not end up outside the formation
        // because of a bad place.
        Bound(hero.Hero, &hero == &Heros[0]);
        GiveTalent(hero.Hero);
        for (TWornPacket& worn : hero.Worn) Renew(worn.Piece);
    }
    // Bag, store and extra list are all searched. It must come after the fields are read, as the
    // souls are added to those that Character has already.
    for (TInventoryRecords* list : {&Items.Items, &Items.Stored, &Items.Extra}) {
        for (TInventoryRecord& record : list->Items) Renew(record.Equipment);
        CountSouls(*list, Character);
    }
    // A time in the future would keep vitality from coming back until the clock had reached it.
    FRestedUntil = std::min(FRestedUntil, Now());
    // The states must be there before WorkOut, because the strengtheners that it runs are handed
    // the whole player.
    for (const auto& [name, state] : all[u"States"].AsRecord())
        FStates[name] = {{.Kept = state[u"Content"]}, state[u"Day"].ToInt()};
    WorkOut();
}

// The clock may have been set back.
quint32 Player::TimeOnline() const { return FOnline + (Connection ? Now() - std::min(Now(), FCountedAt) : 0); }

// Adds the time since the last count to FOnline and starts the next stretch now. TimeOnline must
// come first, since it still needs the old FCountedAt. Without a connection nothing is added but
// the start moves on, so time away never counts.
void Player::CountTime() {
    FOnline = TimeOnline();
    FCountedAt = Now();
}

namespace {
// The map is made at the first call, so features may register while static objects are still being
// set up, in whatever order.
std::map<QString, std::function<void(Player&, qint32)>>& Dailies() {
    static std::map<QString, std::function<void(Player&, qint32)>> dailies; // by feature
    return dailies;
}
} // namespace

// A second function under the same name replaces the first. Its number is that of the whole days
// the player has missed.
void Player::EachDay(const QString& feature, std::function<void(Player&, qint32)> begins) {
    Dailies()[feature] = std::move(begins);
}

// Vitality comes back with time, and some of the counters begin anew with the day.
void Player::LiveOn() {
    CountTime();
    // At least 1, since it is divided by below.
    const quint32 pause = std::max(1u, Config(CONST_CONFIGVALUE::ORDER_RECOVER_VALUE).ToUInt());
    const quint32 rested = (Now() - std::min(Now(), FRestedUntil)) / pause;
    // Only whole pauses are used up: with a pause of 300 and 700 gone by, 2 points come back and
    // the remaining 100 count the next time.
    FRestedUntil += rested * pause;
    const quint32 vitality = Character.MilitaryOrders;
    // The limit is the basic one plus the ActionLimit of each VIP level up to the player's own, so
    // the rows add up instead of replacing each other.
    quint32 limit = Config(CONST_CONFIGVALUE::ORDER_RECOVER_LIMIT).ToUInt();
    for (const auto& [level, row] : TableCells(u"VipConfig"_s).asKeyValueRange())
        if (level <= Character.VipLevel) limit += row[u"ActionLimit"_s].toUInt();
    // Vitality above the limit is left as it is, not cut down. The time is used up even when he is
    // full, so it can't be saved for later.
    if (rested && vitality < limit) Set(BASEINFOINDEX_MilitaryOrders, std::min(limit, vitality + rested));

    const auto today = qint32(Today().toJulianDay());
    // Day is set before the daily work begins, so a LiveOn called from within that work finds the
    // day already begun.
    const qint32 last = std::exchange(Day, today);
    if (last == today) return;
    Counters.removeIf([](const auto& counter) { return DAILY.Contains(counter.key()); });
    // Raises vitality to the initial value but never lowers it.
    if (Character.MilitaryOrders < Config(CONST_CONFIGVALUE::ORDER_INIT_VALUE).ToUInt())
        Set(BASEINFOINDEX_MilitaryOrders, Config(CONST_CONFIGVALUE::ORDER_INIT_VALUE).ToUInt());
    WorkOut(); // some strength is lent for a day
    Send(CONST_NETWORK::PACKETID_SC_SevenKing_ResetNotify);
    // Counts the days between, without the last one and today: from day 10 to 11 it is 0, from 10
    // to 14 it is 3. A clock set back gives 0 as well, though the day still begins anew.
    for (const auto& [feature, begins] : Dailies()) begins(*this, std::max(0, today - last - 1));
}

// The pointer leads into Heros, so don't hold it across a Join, which may move the list. It is
// null for a hero whom the player doesn't have.
THeroRecordPacket* Player::Hero(quint32 identifier) {
    const auto hero = std::ranges::find_if(Heros, [&](const auto& each) { return each.Hero.Identifier == identifier; });
    return hero == Heros.end() ? nullptr : &*hero;
}

// For requests that make no sense without the hero: the refusal ends them, so the caller needs no
// test for null.
THeroRecordPacket& Player::Known(quint32 identifier) {
    THeroRecordPacket* const hero = Hero(identifier);
    return hero ? *hero : throw Refusal{Refusal::Failed};
}

// A hero may stand under another number than the one asked for, while his OrigionId still matches
// that of the table. If nobody matches, the number comes back unchanged, so the result is no proof
// that the player has him.
quint32 Player::PresentNumber(quint32 identifier) {
    if (Hero(identifier)) return identifier;
    const quint32 joined = TableCells(u"BaseHero"_s)[identifier][u"OrigionId"_s].toUInt();
    const auto hero = std::ranges::find_if(Heros, [&](const auto& each) { return each.Hero.OrigionId == joined; });
    return hero == Heros.end() ? identifier : hero->Hero.Identifier;
}

namespace {
constexpr quint32 LEVEL_First = 1;
// What a kind that the tables give raises.
std::optional<quint32> AttributeOf(quint32 kind) {
    using namespace CONST_COMMON;
    // Near and far attack both raise the physical one, near and far defence likewise, and HP
    // counts as MAXHP. A kind that isn't listed yields nothing, and AddBonus then passes over it.
    static const QHash<quint32, quint32> attributes{
        {BASEATTRIBUTENAME_Power, BASEATTRIBUTEINDEX_Power},
        {BASEATTRIBUTENAME_Agility, BASEATTRIBUTEINDEX_Agile},
        {BASEATTRIBUTENAME_Intellect, BASEATTRIBUTEINDEX_Intelligence},
        {BASEATTRIBUTENAME_Life, BASEATTRIBUTEINDEX_Life},
        {BASEATTRIBUTENAME_Speed, BASEATTRIBUTEINDEX_Speed},
        {BASEATTRIBUTENAME_NearAttack, BASEATTRIBUTEINDEX_PhysicalAttack},
        {BASEATTRIBUTENAME_FarAttack, BASEATTRIBUTEINDEX_PhysicalAttack},
        {BASEATTRIBUTENAME_NearDefense, BASEATTRIBUTEINDEX_PhysicalDefends},
        {BASEATTRIBUTENAME_FarDefense, BASEATTRIBUTEINDEX_PhysicalDefends},
        {BASEATTRIBUTENAME_StrategyAttack, BASEATTRIBUTEINDEX_MagicAttack},
        {BASEATTRIBUTENAME_StrategyDefense, BASEATTRIBUTEINDEX_MagicDefends},
        {BASEATTRIBUTENAME_HitRate, BASEATTRIBUTEINDEX_Hit},
        {BASEATTRIBUTENAME_DodgeRate, BASEATTRIBUTEINDEX_Dodge},
        {BASEATTRIBUTENAME_CritRate, BASEATTRIBUTEINDEX_Crit},
        {BASEATTRIBUTENAME_BlockRate, BASEATTRIBUTEINDEX_GridFile},
        {BASEATTRIBUTENAME_PunchRate, BASEATTRIBUTEINDEX_Punch},
        {BASEATTRIBUTENAME_HelpRate, BASEATTRIBUTEINDEX_Help},
        {BASEATTRIBUTENAME_HurtRate, BASEATTRIBUTEINDEX_Hurt},
        {BASEATTRIBUTENAME_AvoidhurtRate, BASEATTRIBUTEINDEX_AvoidInjury},
        {BASEATTRIBUTENAME_WreckRate, BASEATTRIBUTEINDEX_Wreck},
        {BASEATTRIBUTENAME_AntiknockRate, BASEATTRIBUTEINDEX_Uprising},
        {BASEATTRIBUTENAME_MAXHP, BASEATTRIBUTEINDEX_Health},
        {BASEATTRIBUTENAME_HP, BASEATTRIBUTEINDEX_Health},
        {100 + BASEATTRIBUTENAME_NearAttack, BASEATTRIBUTEINDEX_PhysicalAttack}}; // the stars' shares of it
    const auto attribute = attributes.find(kind);
    return attribute == attributes.end() ? std::nullopt : std::optional(*attribute);
}

// `16_100_0`, the way it stands in some of the tables.
void AddText(Player::TValues& values, const QString& effect) {
    // Gives kind 16 and amount 100 for that example; the third part isn't read.
    Player::AddBonus(values, effect.section(u'_', 0, 0).toUInt(), effect.section(u'_', 1, 1).toDouble());
}

// The main value of a piece is the sum of its table value, its upgrade, its enchantment and the
// step of an accessory, all added as one bonus of the piece's main kind.
void AddPiece(const TEquipmentPacket& worn, Player::TValues& values) {
    const auto piece = TableCells(u"BaseEquip"_s)[worn.IDTemplate];
    const quint32 kind = piece[u"MainType"_s].toUInt();
    const double value = piece[u"MainValue"_s].toDouble() + worn.UpgradingBasisProperty + worn.EnchantValue +
                         AccessoryStep(worn.IDTemplate, worn.UpgradingLevel)[u"AddValue"_s].toDouble();
    Player::AddBonus(values, kind, value);
    if (kind == CONST_COMMON::BASEATTRIBUTENAME_NearAttack) // a blade helps whoever fights by spells, too
        Player::AddBonus(values, CONST_COMMON::BASEATTRIBUTENAME_StrategyAttack, value);
    const bool medal =
        TableCells(u"Article"_s)[worn.IDTemplate][u"MajorType"_s].toUInt() == CONST_INVENTORY::CATEGORY_Medals;
    const quint32 grown = // of a medal, the others rise with its level, too
        medal ? RowWith(u"RuneEnchantValue"_s, {{u"Level"_s, worn.UpgradingLevel}})[u"Assattribute"_s].toUInt() : 0;
    for (const auto& more : worn.AppendAttributes) {
        const QString cell = TableCells(u"EquipAdditional"_s)[more.Identifier][u"TypeEffect"_s];
        // Only the kind is taken from the table's text. The amount is the one the piece itself
        // has, with the medal's growth added to each of its attributes.
        const QString kind = Value::FromJsonOrNone(cell)[u"typeEffect"].ToText().section(u'_', 0, 0);
        Player::AddBonus(values, kind.toUInt(), more.Value + grown);
    }
    // A stone whose number ends in 4 adds 40 of its kind.
    for (const quint32 stone : worn.GiftedStoneItems) // the last digit is its level
        Player::AddBonus(values, TableCells(u"BaseStone"_s)[stone][u"AddType"_s].toUInt(), 10 * (stone % 10));
    const auto& artifact =
        RowWith(u"LostsacredUpgrade"_s, {{u"Itemid"_s, worn.IDTemplate}, {u"Level"_s, worn.UpgradingLevel}});
    AddText(values, Value::FromJsonOrNone(artifact[u"AddextraValue"_s])[u"typeEffect"].ToText());
}

// Two, four, six or eight pieces that belong together.
void AddSuits(const QList<TWornPacket>& worn, Player::TValues& values) {
    // Each piece is counted in both columns, so it can help two suits at once.
    QMap<quint32, int> suits;
    for (const TWornPacket& each : worn)
        for (const QString& column : {u"SuitId"_s, u"EightsuitId"_s})
            ++suits[TableCells(u"BaseEquip"_s)[each.Piece.IDTemplate][column].toUInt()];
    // The smaller steps stay in force: five pieces give the effects of 2 and of 4.
    for (const auto& [suit, pieces] : suits.asKeyValueRange())
        for (int step = 2; step <= pieces; step += 2)
            for (const Value& effect : EntriesOf(TableCells(u"Suit"_s)[suit][u"SEffect"_s], QString::number(step)))
                AddText(values, effect.ToText());
}

// Level 0 reads row 1. The values are added directly rather than through AddBonus, so an amount
// below 1 isn't taken for a share.
void AddPotential(quint32 level, Player::TValues& values) {
    using namespace CONST_COMMON;
    const auto row = TableCells(u"NinjaUpgrade_config"_s)[level + 1];
    for (const auto& [index, column] : {std::pair(BASEATTRIBUTEINDEX_PhysicalAttack, u"AddNearAttack"_s),
                                        {BASEATTRIBUTEINDEX_PhysicalDefends, u"AddNearDefense"_s},
                                        {BASEATTRIBUTEINDEX_MagicAttack, u"AddStrategyAttack"_s},
                                        {BASEATTRIBUTEINDEX_MagicDefends, u"AddStrategyDefense"_s},
                                        {BASEATTRIBUTEINDEX_Health, u"AddMaxHp"_s},
                                        {BASEATTRIBUTEINDEX_Speed, u"AddSpeed"_s}})
        values[index] += row[column].toDouble();
}

// Made at the first call, like the map of the daily functions, so it is there for whoever
// registers early.
std::map<QString, Player::TStrengthener>& Strengtheners() {
    static std::map<QString, Player::TStrengthener> strengtheners; // by feature
    return strengtheners;
}
} // namespace

// The answer refers into Heros and holds only until the list grows again. Place 0 means that he
// joins without standing in the formation.
THeroRecordPacket& Player::Join(quint32 identifier, quint32 level, qint32 place) {
    THeroRecordPacket record;
    record.Hero.Identifier = record.Hero.OrigionId = identifier;
    record.Hero.Level = std::max(LEVEL_First, level);
    record.Hero.FightPosition = place;
    record.Hero.Mounted = place > 0;
    const quint32 skill = TableCells(u"BaseHero"_s)[identifier][u"Active"_s].toUInt();
    if (skill) record.Hero.Skills = {skill};
    record.Hero.SkillMounted = skill;
    Heros.append(record);
    WorkOut(); // the others are stronger beside him
    return Heros.last();
}

// At level 60 it is (60 + 30) / 2 = 45, less 5, so he joins at 40; at level 20 he joins at 15, and
// at 5 or below at 1. From 120 on it stays at 70. JoinedAt keeps the level he came with.
THeroRecordPacket& Player::Enlist(quint32 hero) {
    constexpr quint32 behind = 5, highest = 120; // without a reincarnation
    constexpr quint32 late = 30;                 // of the levels above it, he has half still before him
    const quint32 level = std::min(Level(), highest), grown = level > late ? (level + late) / 2 : level;
    return Join(hero, JoinedAt[hero] = grown > behind ? grown - behind : LEVEL_First);
}

void Player::Strengthen(const QString& feature, TStrengthener strengthener) {
    Strengtheners()[feature] = std::move(strengthener);
}

void Player::AddBonuses(TValues& values, const QString& cell, double factor) {
    for (const Value& added : EntriesOf(cell)) {
        const bool pair = added.Is() == Value::List;
        AddBonus(values, (pair ? added[0] : added[u"addType"]).ToUInt(),
                 factor * (pair ? added[1] : added[u"addValue"]).ToReal());
    }
}

// From 1 on the amount is added as it is. Below 1 it depends on the attribute: for one whose index
// lies above BeginAnger, 0.05 adds 5 percent points; for the others it is a share of 0.05, which
// Evaluate multiplies in at the end.
void Player::AddBonus(TValues& values, quint32 kind, double amount) {
    const auto attribute = AttributeOf(kind);
    if (!attribute) return;
    if (amount >= 1) values[*attribute] += amount;
    else if (*attribute > CONST_COMMON::BASEATTRIBUTEINDEX_BeginAnger) values[*attribute] += 100 * amount; // percents
    else values.Shares[*attribute] += amount;
}

// For changes that reach all heroes, such as rank, day or a new companion. The power of the team
// is told once, after the last of them.
void Player::WorkOut() {
    for (THeroRecordPacket& hero : Heros) Evaluate(hero);
    TellPower();
}

// Only for a change that touches this hero alone; the others keep the values worked out before.
void Player::WorkOut(THeroRecordPacket& hero) {
    Evaluate(hero);
    TellPower();
}

// The same sum goes into both fields of the packet.
void Player::TellPower() {
    const UInt64 team(FightingPower());
    Send(PACKETID_SC_Account_UserFightVauleRet, TFightingPowerPacket{team, team});
}

// Starts from zero each time, so repeated calls don't pile up bonuses. First come the table's
// values, then whatever adds to them, then the shares, and last the attributes that are derived
// from the basic four.
void Player::Evaluate(THeroRecordPacket& hero) {
    using namespace CONST_COMMON;
    TValues values{};
    const auto row = TableCells(u"BaseHero"_s)[hero.Hero.Identifier];
    hero.Hero.ReincarnationOneOrTwo = row[u"TransState"_s].toUInt();
    const quint32 grown = GetMainHeroLogicLevel(qint32(hero.Hero.Level));
    const auto number = [&](const QString& column) { return row[column].toDouble(); };
    // A basic attribute is its start value plus its growth for each level: 20 with a growth of 1.5
    // is 50 at a logic level of 20.
    for (const auto& [index, column] : {std::pair(BASEATTRIBUTEINDEX_Power, u"Power"_s),
                                        {BASEATTRIBUTEINDEX_Intelligence, u"Intelligence"_s},
                                        {BASEATTRIBUTEINDEX_Agile, u"Agile"_s},
                                        {BASEATTRIBUTEINDEX_Life, u"Life"_s}})
        values[index] = number(column) + number(column + u"Grow"_s) * grown;
    values[BASEATTRIBUTEINDEX_Speed] = number(u"Speed"_s);
    // The table holds these rates as fractions, while the values count percent: 0.05 becomes 5.
    values[BASEATTRIBUTEINDEX_Hit] = 100 * number(u"HitRate"_s);
    values[BASEATTRIBUTEINDEX_Dodge] = 100 * number(u"DodgeRate"_s);
    values[BASEATTRIBUTEINDEX_Crit] = 100 * number(u"CritRate"_s);
    values[BASEATTRIBUTEINDEX_GridFile] = 10; // percent
    values[BASEATTRIBUTEINDEX_Wreck] = values[BASEATTRIBUTEINDEX_Uprising] = 5;
    values[BASEATTRIBUTEINDEX_BeginAnger] = 25;

    // Everything that adds must come before the shares are applied below, or its part would miss
    // them and would not reach the derived attributes.
    for (const TWornPacket& worn : hero.Worn) AddPiece(worn.Piece, values);
    AddSuits(hero.Worn, values);
    AddPotential(hero.Hero.PotentialLv, values);
    for (const auto& [feature, strengthen] : Strengtheners()) strengthen(*this, hero, values);

    // Applies the share in place, so it may run only once for each attribute: 200 with a share of
    // 0.1 becomes 220, and a second call would make it 242.
    const auto whole = [&](quint32 index) { return values[index] *= 1 + values.Shares[index]; };
    const double power = whole(BASEATTRIBUTEINDEX_Power), mind = whole(BASEATTRIBUTEINDEX_Intelligence);
    const double agile = whole(BASEATTRIBUTEINDEX_Agile), life = whole(BASEATTRIBUTEINDEX_Life);
    const double awoken = 1 + hero.Hero.AwakeLevel / 20.0, rank = 1 + Character.MilitaryRank / 100.0;
    // Agility is already whole here; a tenth of it joins the speed before the speed's own share is
    // applied.
    values[BASEATTRIBUTEINDEX_Speed] += agile / 10;
    whole(BASEATTRIBUTEINDEX_Speed);
    // What was added to these so far is kept, and the derived part comes on top before share and
    // awakening multiply both. Life 100 gives 200 + 2400 = 2600 health; with a share of 0.1 and
    // awake level 2 it is 2600 * 1.1 * 1.1 = 3146. The rank raises only the derived part of the
    // attacks.
    for (const auto& [index, more] : {std::pair(BASEATTRIBUTEINDEX_Health, 200 + 24 * life),
                                      {BASEATTRIBUTEINDEX_PhysicalAttack, (10 + 3 * power + agile) * rank},
                                      {BASEATTRIBUTEINDEX_MagicAttack, (10 + 4 * mind) * rank},
                                      {BASEATTRIBUTEINDEX_PhysicalDefends, power + life / 2},
                                      {BASEATTRIBUTEINDEX_MagicDefends, mind + life / 2}}) {
        values[index] += more;
        values[index] = std::round(whole(index) * awoken);
    }
    // What helps as much in a fight counts as much: he uses only his better attack.
    const double attack = std::max(values[BASEATTRIBUTEINDEX_PhysicalAttack], values[BASEATTRIBUTEINDEX_MagicAttack]);
    // Health 3000, attacks of 900 and 400, defences of 200 and 150 and speed 50 give 600 + 900 +
    // 200 + 150 + 50 = 1900.
    values[BASEATTRIBUTEINDEX_FightingPower] =
        std::round(values[BASEATTRIBUTEINDEX_Health] / 5 + attack + values[BASEATTRIBUTEINDEX_PhysicalDefends] +
                   values[BASEATTRIBUTEINDEX_MagicDefends] + values[BASEATTRIBUTEINDEX_Speed]);
    hero.Attributes.Values = values;
    Send(PACKETID_SC_Account_CharBaseAttributeRet, hero.Hero.Identifier, hero.Attributes);
}

// Adds up what Evaluate has stored last, so a hero must be evaluated before his part is right.
// Those outside the formation don't count.
quint32 Player::FightingPower() const {
    double power = 0;
    for (const THeroRecordPacket& hero : Heros)
        if (hero.Hero.Mounted) power += hero.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower];
    return Numbers::ToUInt(power);
}

bool Player::LevelUp(THeroRecordPacket& hero) {
    const quint32 before = hero.Hero.Level;
    // Climbs as many levels as the experience pays for, and the rest is kept: with 250 and a need
    // of 100, 150 are left for the next level.
    for (;;) {
        const auto row = TableCells(u"HeroExp"_s)[hero.Hero.Level];
        const quint64 need = row[u"NeedExp"_s].toULongLong(), has = hero.Hero.Experience.Whole();
        const quint32 next = row[u"Nextlv"_s].toUInt(), stage = next / CONST_COMMON::Ninja_One_Reincarnation_Footstone;
        // A need or next level of 0 ends the climb, as at a row that isn't there. The stage is how
        // often the footstone fits into the next level, and a hero can't enter a stage beyond his
        // number of reincarnations.
        if (need == 0 || has < need || next == 0 || stage > hero.Hero.ReincarnationOneOrTwo) break;
        hero.Hero.Experience = UInt64::Of(has - need);
        hero.Hero.Level = next;
    }
    if (hero.Hero.Level == before) return false;
    // Once after the whole climb, not for each level. If no level was gained, nothing is worked
    // out or sent.
    WorkOut(hero);
    return true;
}

// The cast is only there because Field hands out a pointer for writing; nothing is changed through
// it here.
quint64 Player::Amount(quint32 index) const {
    if (index == BASEINFOINDEX_SilverCoin) return Character.SilverCoin.Whole();
    return *Field(const_cast<TCharacterPacket&>(Character), index);
}

// Refuses before anything is changed, so a failed payment costs nothing. Only gold goes on to
// Spent and to the gold events, and they are told after the balance has been lowered.
void Player::Pay(quint32 index, quint64 price) {
    const quint64 amount = Amount(index);
    if (amount < price) throw Refusal{LackOf(index)};
    Set(index, amount - price);
    if (index != BASEINFOINDEX_Gold || price == 0) return;
    Spent += quint32(price);
    TellGoldSpent(*this, quint32(price));
}

// Silver is the one number of two words, the higher one first.
void Player::Set(quint32 index, quint64 amount) {
    // Everything but silver has 32 bits, so a larger amount stops at the highest number instead of
    // wrapping round to a small one.
    if (index != BASEINFOINDEX_SilverCoin) amount = std::min<quint64>(amount, std::numeric_limits<quint32>::max());
    const quint64 had = Amount(index);
    // An unchanged amount sends nothing. Each decrease is added up in Taken by index, which isn't
    // among the Fields and so isn't saved.
    if (amount == had) return;
    if (amount < had) Taken[index] += had - amount;
    TBaseInfoPacket info{quint8(index), {quint32(amount), 0, 0}};
    if (index == BASEINFOINDEX_SilverCoin) {
        Character.SilverCoin = UInt64::Of(amount);
        // 5000000000 is sent as the words 1 and 705032704.
        info = {quint8(index), {quint32(amount >> 32), quint32(amount), 0}};
    } else {
        *Field(Character, index) = quint32(amount);
    }
    Send(PACKETID_SC_Account_CharBaseInfoUpdate, TBaseInfosPacket{{info}});
}

// The key is empty when the article has become a number or a king's soul, so a caller can't count
// on finding it in the bag.
TInventoryKey Player::Give(quint32 article, quint32 quantity) {
    // Some articles only stand for money and the like.
    if (const auto king = KingOf(article)) return Character.KingSouls[*king] += quantity, TInventoryKey();
    const int at = CONST_COMMON::REWARDIDNotInventory_DATA.IndexOf(article);
    if (at < 0) return Items.Give(Connection, article, quantity);
    // The three tables are read at the same place. Reward may come back to Give for the type of
    // articles, so no entry there may lead to its own article again.
    Reward({{qint16(CONST_COMMON::REWARDID_TOMAINCODE[at]), CONST_COMMON::REWARDID_TOSUBCODE[at], quantity}});
    return {};
}

void Player::Spend(quint32 article, quint32 quantity) {
    // The whole quantity is checked first, so either all of it is taken or none.
    if (Items.Count(article) < quantity) throw Refusal{Refusal::NoItems};
    Items.TakeArticle(Connection, article, quantity);
}

// The client adds it up, and asks for the next level when a hero has enough.
void Player::GainExperience(quint32 amount) {
    if (amount == 0) return;
    // Each hero in the formation gets the full amount, not a part of it. No level rises here; that
    // is left to LevelUp.
    for (THeroRecordPacket& hero : Heros)
        if (hero.Hero.Mounted) hero.Hero.Experience.Add(amount);
    Send(PACKETID_SC_Account_CharBaseInfoUpdate,
         TBaseInfosPacket{{{quint8(BASEINFOINDEX_Experience), {amount, 0, 0}}}});
}

// The kinds with a way of their own are tried first, and the rest are looked up as numbers. For
// experience the ID plays no part, and awakening souls are added without a packet from here.
void Player::Reward(const QList<TRewardPacket>& rewards) {
    for (const TRewardPacket& reward : rewards) {
        if (reward.Type == TYPE_Article) Give(reward.ID, reward.Count);
        else if (reward.Type == TYPE_Exp) GainExperience(reward.Count);
        else if (reward.Type == TYPE_Hero) Engage(*this, reward.ID);
        else if (reward.Type == TYPE_Taboo) GiveTaboo(*this, reward.ID, reward.Count);
        else if (reward.Type == TYPE_AwakenSoul) Character.AwakenGeneralsSoul += reward.Count;
        else if (const auto number = NUMBERS.find({reward.Type, reward.ID}); number != NUMBERS.end())
            Earn(*number, reward.Count);
    }
}
