#include "devserver/Player.h"

#include "Processors/Game/Lobby/Account/AccountPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/TableCells.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
// The kinds of rewards, and the currencies among them.
constexpr qint16 TYPE_Currency = 0, TYPE_Article = 1, TYPE_Exp = 2, TYPE_Vitality = 3, TYPE_Prestige = 5, TYPE_Soul = 6;
constexpr quint32 CURRENCIES[] = {BASEINFOINDEX_SilverCoin, BASEINFOINDEX_Gold, BASEINFOINDEX_GiftCertificate};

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
} // namespace

QList<TRewardPacket> RewardsOf(const QString& cell, QStringView key) {
    QList<TRewardPacket> rewards;
    for (const Value& reward : Value::FromJsonOrNone(cell)[key].AsList())
        rewards += TRewardPacket{qint16(reward[u"type"].ToInt()), reward[u"code"].ToUInt(), reward[u"amount"].ToUInt()};
    return rewards;
}

Player& Player::Of(const GamePlayer& connection) {
    static std::map<QString, Player> players;
    const QString& account = connection.Login.OperatorUserID;
    Player& player = players.try_emplace(account, account).first->second;
    return player;
}

Player::Player(const QString& account) : Account(account) {
    Character.SilverCoin = UInt64(500);
    Character.MilitaryOrders = 100;
    Character.MilitaryRank = 1;
}

THeroRecordPacket* Player::Hero(quint32 identifier) {
    const auto hero = std::ranges::find_if(Heros, [&](const auto& each) { return each.Hero.Identifier == identifier; });
    return hero == Heros.end() ? nullptr : &*hero;
}

namespace {
constexpr quint32 LEVEL_First = 1;
// Which of the attributes a piece raises, by the kind that the tables give.
quint32 AttributeOf(quint32 kind) {
    using namespace CONST_COMMON;
    static const QHash<quint32, quint32> attributes{
        {BASEATTRIBUTENAME_Power, BASEATTRIBUTEINDEX_Power},
        {BASEATTRIBUTENAME_Agility, BASEATTRIBUTEINDEX_Agile},
        {BASEATTRIBUTENAME_Intellect, BASEATTRIBUTEINDEX_Intelligence},
        {BASEATTRIBUTENAME_Life, BASEATTRIBUTEINDEX_Life},
        {BASEATTRIBUTENAME_Speed, BASEATTRIBUTEINDEX_Speed},
        {BASEATTRIBUTENAME_NearDefense, BASEATTRIBUTEINDEX_PhysicalDefends},
        {BASEATTRIBUTENAME_FarDefense, BASEATTRIBUTEINDEX_PhysicalDefends},
        {BASEATTRIBUTENAME_StrategyAttack, BASEATTRIBUTEINDEX_MagicAttack},
        {BASEATTRIBUTENAME_StrategyDefense, BASEATTRIBUTEINDEX_MagicDefends},
        {BASEATTRIBUTENAME_HitRate, BASEATTRIBUTEINDEX_Hit},
        {BASEATTRIBUTENAME_DodgeRate, BASEATTRIBUTEINDEX_Dodge},
        {BASEATTRIBUTENAME_CritRate, BASEATTRIBUTEINDEX_Crit},
        {BASEATTRIBUTENAME_MAXHP, BASEATTRIBUTEINDEX_Health}};
    return attributes.value(kind, BASEATTRIBUTEINDEX_PhysicalAttack);
}
} // namespace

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
    WorkOut(Heros.last());
    return Heros.last();
}

void Player::WorkOut(THeroRecordPacket& hero) {
    using namespace CONST_COMMON;
    const auto row = TableCells(u"BaseHero"_s)[hero.Hero.Identifier];
    const auto number = [&](const QString& column) { return row[column].toDouble(); };
    auto& values = hero.Attributes.Values;
    values = {};
    const double level = hero.Hero.Level;
    const double power = number(u"Power"_s) + number(u"PowerGrow"_s) * level;
    const double mind = number(u"Intelligence"_s) + number(u"IntelligenceGrow"_s) * level;
    const double agile = number(u"Agile"_s) + number(u"AgileGrow"_s) * level;
    const double life = number(u"Life"_s) + number(u"LifeGrow"_s) * level;
    values[BASEATTRIBUTEINDEX_Power] = power;
    values[BASEATTRIBUTEINDEX_Intelligence] = mind;
    values[BASEATTRIBUTEINDEX_Agile] = agile;
    values[BASEATTRIBUTEINDEX_Life] = life;
    values[BASEATTRIBUTEINDEX_Speed] = number(u"Speed"_s) + agile / 10;
    values[BASEATTRIBUTEINDEX_Health] = 200 + 24 * life;
    values[BASEATTRIBUTEINDEX_PhysicalAttack] = 10 + 3 * power + agile;
    values[BASEATTRIBUTEINDEX_MagicAttack] = 10 + 4 * mind;
    values[BASEATTRIBUTEINDEX_PhysicalDefends] = power + life / 2;
    values[BASEATTRIBUTEINDEX_MagicDefends] = mind + life / 2;
    values[BASEATTRIBUTEINDEX_Hit] = 100 * number(u"HitRate"_s);
    values[BASEATTRIBUTEINDEX_Dodge] = 100 * number(u"DodgeRate"_s);
    values[BASEATTRIBUTEINDEX_Crit] = 100 * number(u"CritRate"_s);
    for (const TWornPacket& worn : hero.Worn) {
        const auto piece = TableCells(u"BaseEquip"_s)[worn.Piece.IDTemplate];
        values[AttributeOf(piece[u"MainType"_s].toUInt())] +=
            piece[u"MainValue"_s].toDouble() + worn.Piece.UpgradingBasisProperty + worn.Piece.EnchantValue;
        for (const auto& more : worn.Piece.AppendAttributes) values[AttributeOf(more.Identifier)] += more.Value;
        for (const quint32 stone : worn.Piece.GiftedStoneItems) // the last digit is its level
            values[AttributeOf(TableCells(u"BaseStone"_s)[stone][u"AddType"_s].toUInt())] += 10 * (stone % 10);
    }
    values[BASEATTRIBUTEINDEX_FightingPower] =
        std::round(values[BASEATTRIBUTEINDEX_Health] / 10 + values[BASEATTRIBUTEINDEX_PhysicalAttack] +
                   values[BASEATTRIBUTEINDEX_MagicAttack] + values[BASEATTRIBUTEINDEX_PhysicalDefends] +
                   values[BASEATTRIBUTEINDEX_MagicDefends] + 5 * values[BASEATTRIBUTEINDEX_Speed]);
    Send(PACKETID_SC_Account_CharBaseAttributeRet, hero.Hero.Identifier, hero.Attributes);
}

quint32 Player::FightingPower() const {
    double power = 0;
    for (const THeroRecordPacket& hero : Heros)
        if (hero.Hero.Mounted) power += hero.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower];
    return quint32(power);
}

bool Player::LevelUp(THeroRecordPacket& hero) {
    const quint32 before = hero.Hero.Level;
    for (;;) {
        const auto row = TableCells(u"HeroExp"_s)[hero.Hero.Level];
        const quint64 need = row[u"NeedExp"_s].toULongLong(), has = hero.Hero.Experience.Whole();
        const quint32 next = row[u"Nextlv"_s].toUInt();
        if (need == 0 || has < need || next == 0) break;
        hero.Hero.Experience = UInt64::Of(has - need);
        hero.Hero.Level = next;
    }
    if (hero.Hero.Level == before) return false;
    WorkOut(hero);
    return true;
}

quint64 Player::Amount(quint32 index) const {
    if (index == BASEINFOINDEX_SilverCoin) return Character.SilverCoin.Whole();
    return *Field(const_cast<TCharacterPacket&>(Character), index);
}

void Player::Pay(quint32 index, quint64 price) {
    const quint64 amount = Amount(index);
    if (amount < price)
        throw Refusal{index == BASEINFOINDEX_SilverCoin ? Refusal::NoSilver
                      : index == BASEINFOINDEX_Gold     ? Refusal::NoGold
                                                        : Refusal::Failed};
    Set(index, amount - price);
}

// Silver is the one number of two words, the higher one first.
void Player::Set(quint32 index, quint64 amount) {
    if (amount == Amount(index)) return;
    TBaseInfoPacket info{quint8(index), {quint32(amount), 0, 0}};
    if (index == BASEINFOINDEX_SilverCoin) {
        Character.SilverCoin = UInt64::Of(amount);
        info = {quint8(index), {quint32(amount >> 32), quint32(amount), 0}};
    } else {
        *Field(Character, index) = quint32(amount);
    }
    Send(PACKETID_SC_Account_CharBaseInfoUpdate, TBaseInfosPacket{{info}});
}

void Player::Give(quint32 article, quint32 quantity) {
    if (Connection) Items.Give(*Connection, article, quantity);
    else Items.Add(article, quantity);
}

void Player::Spend(quint32 article, quint32 quantity) {
    if (Items.Count(article) < quantity) throw Refusal{Refusal::Failed};
    if (Connection) Items.TakeArticle(*Connection, article, quantity);
}

// The client adds it up, and asks for the next level when a hero has enough.
void Player::GainExperience(quint32 amount) {
    if (amount == 0) return;
    for (THeroRecordPacket& hero : Heros)
        if (hero.Hero.Mounted) hero.Hero.Experience.Add(amount);
    Send(PACKETID_SC_Account_CharBaseInfoUpdate,
         TBaseInfosPacket{{{quint8(BASEINFOINDEX_Experience), {amount, 0, 0}}}});
}

void Player::Reward(const QList<TRewardPacket>& rewards) {
    for (const TRewardPacket& reward : rewards) {
        switch (reward.Type) {
        case TYPE_Currency:
            if (reward.ID < std::size(CURRENCIES)) Earn(CURRENCIES[reward.ID], reward.Count);
            break;
        case TYPE_Article:
            Give(reward.ID, reward.Count);
            break;
        case TYPE_Exp:
            GainExperience(reward.Count);
            break;
        case TYPE_Vitality:
            Earn(BASEINFOINDEX_MilitaryOrders, reward.Count);
            break;
        case TYPE_Prestige:
            Earn(BASEINFOINDEX_Prestige, reward.Count);
            break;
        case TYPE_Soul:
            Earn(BASEINFOINDEX_Soul, reward.Count);
            break;
        }
    }
}
