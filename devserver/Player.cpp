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
    case BASEINFOINDEX_GiftCertificate: return &character.GiftCertificate;
    case BASEINFOINDEX_MilitaryOrders: return &character.MilitaryOrders;
    case BASEINFOINDEX_Gold: return &character.Gold;
    case BASEINFOINDEX_Soul: return &character.GeneralsSoul;
    case BASEINFOINDEX_Prestige: return &character.Prestige;
    case BASEINFOINDEX_BlueSoul: return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_BlueSoul];
    case BASEINFOINDEX_PurpleSoul: return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_PurpleSoul];
    case BASEINFOINDEX_GoldSoul: return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_GoldSoul];
    case BASEINFOINDEX_OrangeSoul: return &character.HeroSouls[CONST_COMMON::HEROSOULINDEX_OrangeSoul];
    case BASEINFOINDEX_Integral: return &character.Integral;
    case BASEINFOINDEX_VipLevel: return &character.VipLevel;
    case BASEINFOINDEX_VipExp: return &character.VipExp;
    case BASEINFOINDEX_FamilyID: return &character.Country;
    case BASEINFOINDEX_MilitaryOrdersBuff: return &character.MilitaryOrdersBuff;
    case BASEINFOINDEX_HeroAddTimes: return &character.BuyHeroSlot;
    default: throw Failure(u"A player has no number %1"_s.arg(index));
    }
}
} // namespace

Player& Player::Of(const GamePlayer& connection) {
    static std::map<QString, Player> players;
    const QString& account = connection.Login.OperatorUserID;
    Player& player = players.try_emplace(account, account).first->second;
    return player;
}

Player::Player(const QString& account) : Account(account) {
    Character.SilverCoin = UInt64(250'000);
    Character.Gold = 5'000;
    Character.GeneralsSoul = 300;
    Character.MilitaryRank = 1;
}

THeroRecordPacket* Player::Hero(quint32 identifier) {
    const auto hero = std::ranges::find_if(Heros, [&](const auto& each) { return each.Hero.Identifier == identifier; });
    return hero == Heros.end() ? nullptr : &*hero;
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
        case TYPE_Article: Give(reward.ID, reward.Count); break;
        case TYPE_Exp: GainExperience(reward.Count); break;
        case TYPE_Vitality: Earn(BASEINFOINDEX_MilitaryOrders, reward.Count); break;
        case TYPE_Prestige: Earn(BASEINFOINDEX_Prestige, reward.Count); break;
        case TYPE_Soul: Earn(BASEINFOINDEX_Soul, reward.Count); break;
        }
    }
}
