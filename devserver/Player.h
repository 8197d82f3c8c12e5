#pragma once

#include "Logics/Characters/CharacterPackets.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "devserver/Bag.h"
#include "devserver/Story.h"

#include <any>

// The server says no; the code is a row of content/tables/ErrorCode.txt. Thrown by whoever notices, sent by On().
struct Refusal {
    quint32 Code;
    static constexpr quint32 Failed = 1, NoSilver = 2, NoGold = 3, LevelTooLow = 4, BagFull = 5, TooEarly = 6,
                             NoMoreToday = 8;
};

// Rewards as the tables write them: `{"rewards":[{"type":0,"code":0,"amount":500}]}`.
QList<TRewardPacket> RewardsOf(const QString& cell, QStringView key = u"rewards");

// All that the local server knows of a player. Replies are worked out from it and change it, and he is told of what
// changes.
//
//     On(answers, VipShopBuy, [](Player& player, quint32 box) {
//         player.Pay(BASEINFOINDEX_Gold, 100);       // refuses when he hasn't as much
//         player.Give(14100001, 5);
//         ++player.State<TVipShop>(u"VipShop"_s).BoxList[box].BuyCount;
//     });
class Player {
public:
    explicit Player(const QString& account);
    static Player& Of(const GamePlayer& connection);

    const QString Account;
    TCharacterPacket Character;     // name, money, rank, VIP
    QList<THeroRecordPacket> Heros; // the main one first
    TPetPacket Pet{18100001, false};
    Bag Items;
    Story Progress;
    QHash<quint32, qint32> Counters; // of the day, by CONST_COUNTER::KEY_*

    quint32 Level() const { return Heros.isEmpty() ? 1 : Heros[0].Hero.Level; }
    THeroRecordPacket* Hero(quint32 identifier);                            // or none
    THeroRecordPacket& Join(quint32 hero, quint32 level, qint32 place = 0); // a row of content/tables/BaseHero.txt
    void WorkOut(THeroRecordPacket& hero); // his values, from his level and what he wears; the player is told
    quint32 FightingPower() const;         // of the heroes on the field

    // Money and what else is counted in one number, by CONST_CHARACTER::BASEINFOINDEX_*.
    quint64 Amount(quint32 index) const;
    void Pay(quint32 index, quint64 price); // throws Refusal
    void Earn(quint32 index, quint64 amount) { Set(index, Amount(index) + amount); }
    void Set(quint32 index, quint64 amount);

    void Give(quint32 article, quint32 quantity = 1);
    void Spend(quint32 article, quint32 quantity = 1); // throws Refusal
    void GainExperience(quint32 amount);               // for each hero on the field
    bool LevelUp(THeroRecordPacket& hero);             // as many levels as he has the experience for
    void Reward(const QList<TRewardPacket>& rewards);  // of every kind

    // What a feature keeps for this player, made on first use. The name is the feature's own.
    template <class T> T& State(const QString& name) {
        std::any& state = FStates[name];
        if (!state.has_value()) {
            if constexpr (std::constructible_from<T, Player&>) state = T(*this);
            else state = T();
        }
        return *std::any_cast<T>(&state);
    }

    template <class... Fields> void Send(quint32 identifier, const Fields&... fields) { // if he is online
        if (Connection) Connection->Send(identifier, fields...);
    }
    GamePlayer* Connection = nullptr; // while he is online

private:
    std::map<QString, std::any> FStates;
};
