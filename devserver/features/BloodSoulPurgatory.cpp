/*
 * Lets a player raise three souls for silver or gold, fight up a ladder of stages, collect a daily
 * reward for the stages passed and swap items by a list of offers. The handlers registered at the
 * end share one TPurgatory for each player. A won fight raises its Stage, which in turn opens
 * higher souls, larger rewards and more offers. The souls add health to the player's values.
 * Refusals leave as exceptions, so checks and payments stand before the changes that depend on
 * them.
 */
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/BloodSoulPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 KINDS = 3, GOLD_Times = 5; // so much more experience does gold bring

TCells Stage(quint32 id) { return TableCells(u"BloodSoul_battle"_s).value(id); }
TCells Soul(quint32 id) { return TableCells(u"BloodSoul_Attr"_s).value(id); }

struct TPurgatory : TBloodSouls {
    quint32 Stage = 0, Claimed = 0;
    explicit TPurgatory(Player&) {
        // A soul's id is its type times 100 plus its step: type 2 begins at 201. Rising adds one
        // to the id, so the rows of one type must follow each other without gaps.
        for (quint32 type = 1; type <= KINDS; ++type) Souls += {type, type * 100 + 1};
    }
    void NewDay() {
        SilverTimes = Claimed = 0;
        for (TBloodSoul& soul : Souls) soul.GoldTimes = 0;
    }
    void Fields(FieldVisitor& v) {
        TBloodSouls::Fields(v);
        v("Stage", Stage)("Claimed", Claimed);
    }
    static TPurgatory& Of(Player& player) { return player.State<TPurgatory>(u"BloodSoulPurgatory"_s); }
};

TBloodSoulPractised Practise(Player& player, const TBloodSoulPractice& practice) {
    TPurgatory& mine = TPurgatory::Of(player);
    const auto soul = std::ranges::find(mine.Souls, practice.Type, &TBloodSoul::Type);
    if (soul == mine.Souls.end()) throw Refusal{Refusal::Failed};
    // Takes the id of the step to be reached. A missing row, as after the last step, counts as
    // closed.
    const auto open = [&](quint32 id) {
        const auto row = Soul(id);
        return !row.isEmpty() && player.Level() >= row[u"NeedLevel"_s].toUInt() &&
               mine.Stage >= row[u"NeedBlock"_s].toUInt();
    };
    const auto next = Soul(soul->SoulId + 1);
    if (!open(soul->SoulId + 1)) throw Refusal{Refusal::Failed};
    quint32 gained = next[u"SilverExp"_s].toUInt();
    if (practice.Mode == TBloodSoulPractice::MODE_Silver) {
        if (mine.SilverTimes >= Config(BLOODSOUL_SILVER_NUM).ToUInt()) throw Refusal{Refusal::NoMoreToday};
        player.Pay(BASEINFOINDEX_SilverCoin, next[u"NeedSilver"_s].toUInt());
        ++mine.SilverTimes;
    } else {
        const quint32 count = practice.Mode == TBloodSoulPractice::MODE_Many ? Config(BloodSoulCount).ToUInt() : 1;
        quint64 gold = 0;
        // Each gold practice of the day has its own price. With GoldTimes at 2 and a count of 3,
        // the prices at 2, 3 and 4 are added and paid at once.
        for (quint32 i = 0; i < count; ++i) gold += ConfigAt(BLOODSOUL_GOLD_PRICE, soul->GoldTimes + i);
        player.Pay(BASEINFOINDEX_Gold, gold);
        soul->GoldTimes += count;
        gained *= GOLD_Times * count;
    }
    soul->CurExp += gained;
    // One practice can raise a soul by several steps, and the rest is carried over: 250 against
    // needs of 100 and 120 makes two steps and leaves 30. If the next step is closed, the
    // experience is kept.
    while (open(soul->SoulId + 1) && soul->CurExp >= Soul(soul->SoulId + 1)[u"NeedExp"_s].toUInt()) {
        ++soul->SoulId;
        soul->CurExp -= Soul(soul->SoulId)[u"NeedExp"_s].toUInt();
    }
    player.WorkOut();
    return {*soul, mine.SilverTimes, gained};
}

TBloodSoulFought Fight(Player& player) {
    TPurgatory& mine = TPurgatory::Of(player);
    const auto row = Stage(mine.Stage + 1);
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    const quint32 level = row[u"NeedLevel"_s].toUInt();
    if (player.Level() < level) throw Refusal{Refusal::LevelTooLow};
    const bool won = Fight(player, ArmyAtLevel(row[u"Armyid"_s].toUInt(), level), RewardsOf(row[u"Award"_s], {}));
    // A lost fight leaves Stage as it was, so the same army is met again.
    if (won) ++mine.Stage;
    return {mine.Stage, won};
}

// Once a day, for each stage that he has passed.
TBloodSoulRewards Reward(Player& player) {
    TPurgatory& mine = TPurgatory::Of(player);
    if (mine.Claimed) throw Refusal{Refusal::NoMoreToday};
    mine.Claimed = 1;
    TBloodSoulRewards rewards;
    for (quint32 stage = 1; stage <= mine.Stage && !Stage(stage).isEmpty(); ++stage)
        rewards.Rewards += RewardsOf(Stage(stage)[u"Showaward"_s], {});
    player.Reward(rewards.Rewards);
    return rewards;
}

void Change(Player& player, const TBloodSoulChange& change) {
    for (const Value& each : Config(BLOODSOUL_Conversion).AsList()) {
        TBloodSoulOffer offer;
        Wire<TBloodSoulOffer>::FromValue(each, offer);
        if (offer.fr_itemid != change.From || offer.to_itemid != change.To) continue;
        // The first offer for this pair of items decides. Breaking off leads to the refusal below,
        // not to a later offer.
        if (TPurgatory::Of(player).Stage < offer.stage || change.Count < 1 || change.Count > 999) break;
        player.Spend(offer.fr_itemid, offer.fr_itemcnt * change.Count);
        player.Give(offer.to_itemid, offer.to_itemcnt * change.Count);
        return;
    }
    throw Refusal{Refusal::Failed};
}
} // namespace

void AnswersBloodSoulPurgatory(GameAnswers& answers) {
    Player::Strengthen(u"BloodSoul"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        for (const TBloodSoul& soul : TPurgatory::Of(player).Souls)
            values[CONST_COMMON::BASEATTRIBUTEINDEX_Health] += Soul(soul.SoulId)[u"Life"_s].toDouble();
    });
    // Copies only the base part, so Stage and Claimed are left out of this answer.
    On(answers, BloodSoul::Initial, [](Player& player) { return TBloodSouls(TPurgatory::Of(player)); });
    On(answers, BloodSoul::Customs, [](Player& player) {
        const TPurgatory& mine = TPurgatory::Of(player);
        // The second number is 1 also when no stage is passed, as there is nothing to collect
        // then.
        return TBloodSoulCustoms{mine.Stage, quint32(mine.Claimed || mine.Stage == 0)};
    });
    On(answers, BloodSoul::Practice, Practise);
    // Fight has an overload with three arguments, so the lambda picks the right one.
    On(answers, BloodSoul::Combat, [](Player& player) { return Fight(player); });
    On(answers, BloodSoul::GetReward, Reward);
    On(answers, BloodSoul::Change, Change);
}
