#pragma once

#include "Logics/Characters/CharacterPackets.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "devserver/Bag.h"
#include "devserver/Kept.h"
#include "devserver/Story.h"

// The server says no; the code is a row of content/tables/ErrorCode.txt. Thrown by whoever notices, sent by On().
struct Refusal {
    quint32 Code;
    static constexpr quint32 Failed = 1, NoSilver = 2, NoGold = 3, LevelTooLow = 4, BagFull = 5, TooEarly = 6,
                             NoMoreToday = 8, NameTaken = 9, NoPoints = 64, NoSouls = 66, NoItems = 95, NoVitality = 96,
                             NoSkill = 97, Highest = 98, NoneAlike = 99, MustEvolve = 100, HasMore = 101, Robbed = 102,
                             NothingYet = 103, NobodyCalledSo = 83, PriceHasRisen = 104;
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
    // By CONST_COMMON::BASEATTRIBUTEINDEX_*, and how much more there is of each in the end: 0.05 is 5 percent.
    struct TValues : decltype(THeroAttributesPacket::Values) {
        decltype(THeroAttributesPacket::Values) Shares{};
    };

    explicit Player(const QString& account);
    static Player& Of(const GamePlayer& connection);

    const QString Account;
    bool Beginner = false;          // he made his own character; all others begin as veterans
    TCharacterPacket Character;     // name, money, rank, VIP
    QStringList FormerNames;        // by which others still know him
    QList<THeroRecordPacket> Heros; // the main one first
    TPetPacket Pet{18100001, false};
    Bag Items;
    Story Progress;
    QHash<quint32, qint32> Counters;  // by CONST_COUNTER::KEY_*; most begin anew each day
    quint32 Recharged = 0, Spent = 0; // gold, ever
    QHash<quint32, quint32> JoinedAt; // the levels that heroes have brought with them

    quint32 Level() const { return Heros.isEmpty() ? 1 : Heros[0].Hero.Level; }
    THeroRecordPacket* Hero(quint32 identifier);                            // or none
    THeroRecordPacket& Known(quint32 identifier);                           // throws Refusal
    quint32 PresentNumber(quint32 identifier);                              // a rebirth gives a hero another one
    THeroRecordPacket& Join(quint32 hero, quint32 level, qint32 place = 0); // a row of content/tables/BaseHero.txt
    THeroRecordPacket& Enlist(quint32 hero);                                // at a level from which he can catch up
    // His values, from his level, what he wears and whatever else makes him stronger; the player is told.
    void WorkOut(THeroRecordPacket& hero);
    void WorkOut();                // all heroes, after something that helps them all
    quint32 FightingPower() const; // of the heroes on the field

    // What a feature adds to a hero's values, whenever they are worked out:
    //
    //     Player::Strengthen(u"Wing"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
    //         if (IsMain(hero)) values[BASEATTRIBUTEINDEX_Speed] += player.State<TWing>(u"Wing"_s).Level;
    //     });
    using TStrengthener = std::function<void(Player&, const THeroRecordPacket& hero, TValues& values)>;
    static void Strengthen(const QString& feature, TStrengthener strengthener);
    // A feature hears when a day begins for a player: while he is there, or as he comes in. So many days have passed
    // without him.
    static void EachDay(const QString& feature, std::function<void(Player&, qint32 missed)> begins);
    // What a cell of the tables adds: `[[16,100]]` or `[{"addType":16,"addValue":100}]`.
    static void AddBonuses(TValues& values, const QString& cell, double factor = 1);
    // One of them, BASEATTRIBUTENAME_*. A fraction is a share; what no hero has is passed over.
    static void AddBonus(TValues& values, quint32 kind, double amount);

    // Money and what else is counted in one number, by CONST_CHARACTER::BASEINFOINDEX_*.
    quint64 Amount(quint32 index) const;
    void Pay(quint32 index, quint64 price); // throws Refusal
    void Earn(quint32 index, quint64 amount) { Set(index, Amount(index) + amount); }
    void Set(quint32 index, quint64 amount);
    QHash<quint32, quint64> Taken; // of each, since the servers began; what he got meanwhile doesn't make it less

    TInventoryKey Give(quint32 article, quint32 quantity = 1); // where it lies now
    void Spend(quint32 article, quint32 quantity = 1);         // throws Refusal
    void GainExperience(quint32 amount);                       // for each hero on the field
    bool LevelUp(THeroRecordPacket& hero);                     // as far as his experience and his rebirths go
    void Reward(const QList<TRewardPacket>& rewards);          // of every kind

    // What a feature keeps for this player, made on first use. The name is the feature's own. With a field list it
    // lasts as long as the player does. With NewDay() or NewWeek() it hears of them before its next use.
    //
    //     struct TSalary {
    //         bool Taken = false;
    //         void NewDay() { Taken = false; }
    //         void Fields(FieldVisitor& v) { v("Taken", Taken); }
    //     };
    template <class T> T& State(const QString& name) {
        TState& state = FStates[name];
        if (!state.Content.has_value()) {
            if constexpr (std::constructible_from<T, Player&>) state.Content = T(*this);
            else state.Content = T();
            if constexpr (HasFields<T>) state.template Recall<T>();
            if (state.Kept.IsNone()) state.Day = Day;
        }
        T& content = *std::any_cast<T>(&state.Content);
        const qint32 last = std::exchange(state.Day, Day);
        if constexpr (requires { content.NewDay(); })
            if (last != Day) content.NewDay();
        if constexpr (requires { content.NewWeek(); })
            if (WeekOf(last) != WeekOf(Day)) content.NewWeek();
        return content;
    }
    void Forget(const QString& name) { FStates.erase(name); }
    void LiveOn(); // to the present day; what belongs to a day begins anew

    template <class... Fields> void Send(quint32 identifier, const Fields&... fields) { // if he is online
        if (Connection) Connection->Send(identifier, fields...);
    }
    GamePlayer* Connection = nullptr; // while he is online
    quint32 TimeOnline() const;       // seconds, ever
    void CountTime();                 // before he comes and before he leaves

    Value All() const; // for the next start
    void Remember(const Value& kept);

private:
    struct TState : TKept {
        qint32 Day = 0;
    };
    static qint32 WeekOf(qint32 day) { return day / 7; } // of Julian days; begins on Monday
    void Evaluate(THeroRecordPacket& hero);
    void TellPower();
    void Fields(FieldVisitor& v);

    std::map<QString, TState> FStates;
    qint32 Day = 0;           // that he lives in
    quint32 FRestedUntil = 0; // his vitality has come back until then
    quint32 FOnline = 0, FCountedAt = 0;
};

// 1 in front, 2 in the middle, 3 behind; 0: he doesn't fight.
inline quint32 FieldRow(const THeroRecordPacket& hero) {
    constexpr qint32 places = 5;
    return hero.Hero.FightPosition > 0 ? quint32((hero.Hero.FightPosition - 1) / places + 1) : 0;
}
