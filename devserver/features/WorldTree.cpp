/*
 * Handles the world tree: meditating under it, growing it, and a game with toys. All three share
 * one TTree per player. Meditation goes from Start through Stop to Settle, each of which accepts
 * just the state that the one before leaves, and Settle pays out experience, growth and what fell.
 * Water and Settle feed TTree::Grow, whose level opens the gifts of TakeGift and decides what
 * falls. The game is a chain of steps as well, guarded by Advance after Choose has set the first.
 */
#include "Logics/WorldTree/TTheWorldTreeLogicData.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/City/WorldTree/WorldTreePackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Ladders.h"
#include "devserver/Privilege.h"
#include "devserver/Rooms.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
// Rates are in ten-thousandths: 2500 stands for a quarter.
constexpr quint32 WATERING = 1, PERCENT_Whole = 10'000, MINUTES_Drop = 5;

struct TTree {
    TWorldTreeInfo Info;
    TWorldTreeToys Toys;
    quint32 DropsFrom = 0, DropsUntil = 0; // more of them, bought
    quint32 MoreFrom = 0;                  // experience; until when, the client knows as well
    // The timer of the next drop. It is not among the Fields, so NextDrop starts it anew when the
    // player enters.
    Rooms::TPace Falls;
    TTree() {
        Info.TheWorldTreeCurLevel = 1;
        NewDay();
    }
    void NewDay() {
        Info.TheWorldTreeWateringCount = Info.TheWorldTreeRainCount = 0;
        Toys.ModeCountOne = ConfigAt(WorldTree_RiskCounts, 0);
        Toys.ModeCountTwo = ConfigAt(WorldTree_RiskCounts, 1);
        Toys.ModeCountThree = ConfigAt(WorldTree_RiskCounts, 2);
        // Adds up from day to day, unlike the counts above, which are set back.
        ++Toys.WanOuYouXiQuanCount;
    }
    // The names are the keys under which the values are kept, so they must stay as they are when a
    // member is renamed.
    void Fields(FieldVisitor& v) {
        v("Info", Info)("Toys", Toys)("DropsFrom", DropsFrom)("DropsUntil", DropsUntil)("MoreFrom", MoreFrom);
    }
    static TTree& Of(Player& player) { return player.State<TTree>(u"WorldTree"_s); }

    // Holds good after Stop, which sets the end; until then the end is that of an earlier
    // meditation.
    quint32 Lasted() const { return Info.PenetrateEndTimes - Info.PenetrateBeginTimes; }
    // The meditation ends by itself after the configured length, even if nobody stops it.
    quint32 Until() const { return std::min(Now(), Info.PenetrateBeginTimes + Config(WorldTree_Length).ToUInt()); }
    quint32 LastedWithMore() const {
        // The overlap of the meditation with the bought time. Meditating from 1000 to 5000 with
        // time bought from 2000 to 4000 gives 2000 seconds. If the bought time was over at 800,
        // the start is lowered to 800 as well and the result is 0; without that inner min the
        // unsigned difference would wrap.
        const quint32 end = std::min(Info.PenetrateEndTimes, Info.OnlineAdditionExpSurplusTimes);
        return end - std::min(end, std::max(Info.PenetrateBeginTimes, MoreFrom));
    }
    void Grow(quint32 experience) {
        Info.TheWorldTreeCurExp += experience;
        const auto& levels = TableCells(u"GodtreeConfig"_s);
        // The experience isn't reduced by a new level, so AllMana counts from the very beginning,
        // and one gain can bring several levels. With 100 and 300 for the first two, 350 lifts a
        // tree from 1 to 3. On the last row the level stays, while experience still adds up.
        while (levels.contains(Info.TheWorldTreeCurLevel + 1) &&
               Info.TheWorldTreeCurExp >= levels[Info.TheWorldTreeCurLevel][u"AllMana"_s].toUInt())
            ++Info.TheWorldTreeCurLevel;
    }
};

// What falls from a tree of this level, in turns.
QList<TRewardPacket> FallsAt(quint32 level) {
    QList<TRewardPacket> falls;
    for (const auto& row : TableRows(u"GodtreeDrop"_s)) {
        if (row[u"GodtreeLevel"_s].toUInt() > level) continue;
        // Each matching row replaces the one before, so the last one counts, and the rows must be
        // in ascending order of level. With rows for 1, 5 and 10, a tree of level 7 uses that of
        // 5.
        falls.clear();
        for (const Value& turn : EntriesOf(row[u"DropList"_s]))
            for (const Value& item : turn[u"value"].AsList())
                falls += {1, item[u"code"].ToUInt(), item[u"amount"].ToUInt()};
    }
    return falls;
}

// Something falls every few minutes, and at times one more of it while he has bought that.
QList<TWorldTreeDrop> Drops(const TTree& tree, quint32 seconds) {
    const auto falls = FallsAt(tree.Info.TheWorldTreeCurLevel);
    if (falls.isEmpty()) return {};
    const quint32 rate = Config(WorldTree_DropRate).ToUInt();
    quint32 more = 0;
    QList<TWorldTreeDrop> drops;
    seconds = std::min(seconds, Config(WorldTree_Length).ToUInt());
    // Whole intervals alone count: 720 seconds bring two drops, at 300 and 600.
    for (quint32 i = 1; i <= seconds / (MINUTES_Drop * MINUTE); ++i) {
        const quint32 time = tree.Info.PenetrateBeginTimes + i * MINUTES_Drop * MINUTE;
        // Collects fractions until they make a whole item. At a rate of 4000 the sum is 4000, then
        // 8000, then 12000: the third drop has one item more, and 2000 are carried on.
        if (time > tree.DropsFrom && time <= tree.DropsUntil) more += rate;
        // As i starts at 1, the turn begins with the second item: of three, the indexes are 1, 2,
        // 0 and again 1.
        const TRewardPacket& item = falls[i % falls.size()];
        drops += {item.ID, 0, item.Count + more / PERCENT_Whole, time};
        more %= PERCENT_Whole;
    }
    return drops;
}
struct TDrops {
    QList<TWorldTreeDrop> All;
    template <class V> void Fields(V& v) { v("All", As<Counted<qint16>>(All)); }
};

// The player sees each as it falls.
void NextDrop(Player& player) {
    TTree& tree = TTree::Of(player);
    // Ends the chain: once the meditation was stopped or its length has passed, no further timer
    // is set.
    if (tree.Info.CurPenetrateState != TTheWorldTreeLogicData::STATE_Meditating || tree.Until() < Now()) return;
    const quint32 passed = Now() - tree.Info.PenetrateBeginTimes, pause = MINUTES_Drop * MINUTE;
    // Waits until the next full interval since the start, so entering in between doesn't shift the
    // rhythm: after 720 seconds it waits 180. Exactly on an interval it waits a whole one, and so
    // doesn't tell the same drop twice. The callback holds references, so player and tree must
    // stay in place until it has run.
    tree.Falls.Next(player, int(pause - passed % pause) * 1000, [&player, &tree] {
        const auto drops = Drops(tree, tree.Until() - tree.Info.PenetrateBeginTimes);
        // The state is asked again, since he may have stopped during the wait. The last of the
        // list is the one that has just fallen.
        if (tree.Info.CurPenetrateState == TTheWorldTreeLogicData::STATE_Meditating && !drops.isEmpty())
            player.Send(PACKETID_S2C_World_Tree_Drop_Item, TDrops{{drops.last()}});
        NextDrop(player);
    });
}

quint32 Start(Player& player) {
    TTree& tree = TTree::Of(player);
    // A stopped meditation must be settled before another begins, or its end and what it earned
    // would be lost.
    if (tree.Info.CurPenetrateState != TTheWorldTreeLogicData::STATE_None) throw Refusal{Refusal::Failed};
    tree.Info.PenetrateBeginTimes = Now();
    tree.Info.CurPenetrateState = TTheWorldTreeLogicData::STATE_Meditating;
    // Comes after the time and the state are set, because NextDrop reads both.
    NextDrop(player);
    return Now();
}
quint32 Stop(Player& player) {
    TTree& tree = TTree::Of(player);
    if (tree.Info.CurPenetrateState != TTheWorldTreeLogicData::STATE_Meditating) throw Refusal{Refusal::Failed};
    // Stopping late doesn't lengthen it: the end is at most the start plus the configured length.
    tree.Info.PenetrateEndTimes = tree.Until();
    tree.Info.CurPenetrateState = TTheWorldTreeLogicData::STATE_Stopped;
    return tree.Lasted();
}

// So much experience for each minute, and growth for each hour, and more for all that adds to it.
TWorldTreeSettlement Settle(Player& player) {
    TTree& tree = TTree::Of(player);
    if (tree.Info.CurPenetrateState != TTheWorldTreeLogicData::STATE_Stopped) throw Refusal{Refusal::Failed};
    // Settling a second time is refused from here on, as the state is no longer stopped.
    tree.Info.CurPenetrateState = TTheWorldTreeLogicData::STATE_None;
    // The row is taken before the tree grows, so the gain is that of the level he meditated at.
    const auto level = TableCells(u"GodtreeConfig"_s)[tree.Info.TheWorldTreeCurLevel];
    TWorldTreeSettlement figures;
    figures.Level = tree.Info.TheWorldTreeCurLevel;
    figures.AllTms = tree.Lasted();
    // Multiplied before it is divided, so that begun minutes count in part: a gain of 10 over 90
    // seconds makes 15.
    figures.BaseExp1 = level[u"GainExp"_s].toUInt() * figures.AllTms / MINUTE;
    figures.BaseExp2 = level[u"GainMana"_s].toUInt() * figures.AllTms / HOUR;
    figures.AllExp1 = figures.BaseExp1;
    figures.AllExp2 = figures.BaseExp2;
    // At least one second, as a meditation stopped in the second it began would otherwise lead to
    // a division by zero.
    const quint64 whole = quint64(PERCENT_Whole) * std::max(1u, figures.AllTms);
    // An addition is its rate of the base, for the part of the time it was in force; additions
    // don't raise one another. A base of 600 at a rate of 2000 for 1800 of 3600 seconds gives 60.
    // For the full hour the product is 4,320,000,000, too much for 32 bits, hence quint64. At a
    // rate of 0 the time shown is 0 too.
    const auto add = [&](quint32 rate, quint32 seconds, quint32& time, quint32& hero, quint32& grown) {
        time = rate ? seconds : 0;
        figures.AllExp1 += hero = quint32(quint64(figures.BaseExp1) * rate * seconds / whole);
        figures.AllExp2 += grown = quint32(quint64(figures.BaseExp2) * rate * seconds / whole);
    };
    const quint32 vip = player.Character.VipLevel, privilege = PrivilegeLevel(player);
    const quint32 all = figures.AllTms;
    add(Config(WorldTree_OnlineRate).ToUInt(), all, figures.OnlineTms, figures.OnlineExp1, figures.OnlineExp2);
    // Level 1 uses the first rate of the list, and level 0 has none; the privilege below works the
    // same way.
    add(vip ? ConfigAt(WorldTree_VipRates, vip - 1) : 0, all, figures.VipTms, figures.VipExp1, figures.VipExp2);
    add(Config(WorldTree_GoldRate).ToUInt(), tree.LastedWithMore(), figures.CostTms, figures.CostExp1,
        figures.CostExp2);
    add(privilege ? ConfigAt(WorldTree_SevrinRates, privilege - 1) : 0, all, figures.DkTms, figures.DkExp1,
        figures.DkExp2);
    player.GainExperience(figures.AllExp1);
    tree.Grow(figures.AllExp2);
    for (const TWorldTreeDrop& drop : Drops(tree, figures.AllTms)) player.Give(drop.Item, drop.Quantity);
    return figures;
}

void Water(Player& player, quint32 kind) {
    TTree& tree = TTree::Of(player);
    // On the last row nothing is left to gain, so he is refused before he pays.
    if (!TableCells(u"GodtreeConfig"_s).contains(tree.Info.TheWorldTreeCurLevel + 1)) throw Refusal{Refusal::Highest};
    const bool rain = kind != WATERING;
    // A reference, so the increase below reaches the tree. Its value before that increase picks
    // the price, and NewDay brings back the first price.
    quint32& count = rain ? tree.Info.TheWorldTreeRainCount : tree.Info.TheWorldTreeWateringCount;
    player.Pay(BASEINFOINDEX_Gold, ConfigAt(rain ? WorldTree_RainCosts : WorldTree_WateringCosts, count));
    ++count;
    tree.Grow(Config(rain ? WorldTree_RainExp : WorldTree_WateringExp).ToUInt());
}

void TakeGift(Player& player, quint32 level) {
    TTree& tree = TTree::Of(player);
    if (level > tree.Info.TheWorldTreeCurLevel || tree.Info.CurGetGiftedId.contains(level))
        throw Refusal{Refusal::Failed};
    // Several rows may share a level, and he gets the gifts of each. The level is noted afterwards
    // even if it has no row.
    for (const auto& row : TableCells(u"GodtreeDrop"_s))
        if (row[u"GodtreeLevel"_s].toUInt() == level) player.Reward(RewardsOf(row[u"Gifts"_s], {}));
    tree.Info.CurGetGiftedId += level;
}

// The game with the toys: he pays for a difficulty, picks a toy, and takes what it brings.
void Choose(Player& player, quint32 mode) {
    TWorldTreeToys& toys = TTree::Of(player).Toys;
    quint32* counts[] = {&toys.ModeCountOne, &toys.ModeCountTwo, &toys.ModeCountThree};
    // The range is checked first, because the mode serves as an index right after, and in the
    // prices below.
    if (mode < 1 || mode > std::size(counts) || *counts[mode - 1] == 0) throw Refusal{Refusal::NoMoreToday};
    const quint32 price = ConfigAt(WorldTree_RiskCosts, mode - 1);
    // A ticket replaces the gold, but isn't used up for a difficulty that costs nothing.
    if (price > 0 && toys.WanOuYouXiQuanCount > 0) --toys.WanOuYouXiQuanCount;
    else player.Pay(BASEINFOINDEX_Gold, price);
    --*counts[mode - 1];
    toys.CurChangeModeState = mode;
    toys.CurProgressState = TWorldTreeToys::PROGRESS_Chosen;
}
// What a doll is worth: his own, whichever he picks, and that of the tree.
quint32 Worth(quint32 mode) {
    constexpr quint32 step = 100;
    // The difficulties have neighbouring keys in the configuration, so these must stay in a row.
    // Each holds the least and the greatest worth.
    const quint32 rewards = WorldTree_FirstRewards + mode - 1, least = ConfigAt(rewards, 0);
    // Draws in steps of 100, both ends included: 500 to 1000 has six possible results. If the span
    // is no multiple of 100, the top isn't reached: 500 to 950 ends at 900.
    return least + step * quint32(Random::Below(int((ConfigAt(rewards, 1) - least) / step) + 1));
}
// Keeps the steps of the game in order: a repeated or skipped one finds another state and is
// refused without changing anything.
void Advance(TWorldTreeToys& toys, quint32 from, quint32 to) {
    if (toys.CurProgressState != from) throw Refusal{Refusal::Failed};
    toys.CurProgressState = to;
}
struct TPicked {
    quint32 Own = 0, Bid = 0; // silver
    void Fields(FieldVisitor& v) { v("Own", Own)("Bid", Bid); }
};
} // namespace

void AnswersWorldTree(GameAnswers& answers) {
    answers.Enter([](GamePlayer& connection) { NextDrop(Player::Of(connection)); });
    answers.Answer(PACKETID_C2S_World_Tree_Get_Info, [](GamePlayer& connection) {
        TWorldTreeInfo& info = TTree::Of(Player::Of(connection)).Info;
        info.SeverCurTime = Now();
        const quint32 until = TTree::Of(Player::Of(connection)).DropsUntil;
        // The client gets the seconds that remain, not the time of the end. The min makes it 0 for
        // time that has run out, where a plain unsigned subtraction would wrap.
        info.PropsAdditionExpSurplusTimes = until - std::min(until, Now());
        connection.Send(PACKETID_S2C_World_Tree_Get_Info, info);
    });
    On(answers,
       Exchange<TNothing, quint32>{PACKETID_C2S_World_Tree_Start_World_Tree, PACKETID_S2C_World_Tree_Start_World_Tree},
       Start);
    On(answers,
       Exchange<TNothing, quint32>{PACKETID_C2S_World_Tree_Stop_World_Tree, PACKETID_S2C_World_Tree_Stop_World_Tree},
       Stop);
    answers.Answer(PACKETID_C2S_World_Tree_Get_All_Drop_Item, [](GamePlayer& connection) {
        const TTree& tree = TTree::Of(Player::Of(connection));
        connection.Send(PACKETID_S2C_World_Tree_Get_All_Drop_Item,
                        TDrops{Drops(tree, tree.Until() - tree.Info.PenetrateBeginTimes)});
    });
    On(answers,
       Exchange<TNothing, TWorldTreeSettlement>{PACKETID_C2S_World_Tree_Get_Calcu_Info,
                                                PACKETID_S2C_World_Tree_Get_Calcu_Info},
       Settle);
    On(answers, WorldTree::Water, Water);
    On(answers, WorldTree::BuyExp, [](Player& player, quint32 hours) {
        // In 64 bits, so that a large number of hours can't wrap to a small price.
        player.Pay(BASEINFOINDEX_Gold, quint64(hours) * Config(WorldTree_ExpHourCost).ToUInt());
        TTree& tree = TTree::Of(player);
        quint32& until = tree.Info.OnlineAdditionExpSurplusTimes;
        // Time that has run out starts anew from now; time still running keeps its start and is
        // prolonged. With one hour left, two more make three.
        if (until < Now()) tree.MoreFrom = until = Now();
        until += hours * HOUR;
    });
    On(answers, WorldTree::BuyDrop, [](Player& player, quint32 hours) {
        player.Pay(BASEINFOINDEX_Gold, quint64(hours) * Config(WorldTree_DropHourCost).ToUInt());
        TTree& tree = TTree::Of(player);
        // The same rule for the drops, whose bought time is separate from that of the experience.
        if (tree.DropsUntil < Now()) tree.DropsFrom = tree.DropsUntil = Now();
        tree.DropsUntil += hours * HOUR;
    });
    On(answers, WorldTree::TakeGift, TakeGift);

    answers.Answer(PACKETID_C2S_RISK_TOY_GET_USER_INFO, [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_RISK_TOY_GET_USER_INFO, TTree::Of(Player::Of(connection)).Toys);
    });
    On(answers, Exchange<quint32>{PACKETID_C2S_RISK_TOY_Select_Game_Model, PACKETID_S2C_RISK_TOY_Select_Game_Model},
       Choose);
    On(answers, Exchange<TNothing>{PACKETID_C2S_RISK_TOY_Accept_Game_Star, PACKETID_S2C_RISK_TOY_Accept_Game_Start},
       [](Player& player) {
           Advance(TTree::Of(player).Toys, TWorldTreeToys::PROGRESS_Chosen, TWorldTreeToys::PROGRESS_Started);
       });
    On(answers,
       Exchange<quint32, TPicked>{PACKETID_C2S_RISK_TOY_Select_Game_Toy, PACKETID_S2C_RISK_TOY_Select_Game_Toy},
       [](Player& player, quint32 toy) {
           TWorldTreeToys& toys = TTree::Of(player).Toys;
           Advance(toys, TWorldTreeToys::PROGRESS_Started, TWorldTreeToys::PROGRESS_Picked);
           // Both are drawn when he picks, independently of each other. The toy is noted but has
           // no influence on its worth.
           toys.SystemBid = Worth(toys.CurChangeModeState);
           toys.ShieldingVec = {{toy, Worth(toys.CurChangeModeState)}};
           return TPicked{toys.ShieldingVec[0].Second, toys.SystemBid};
       });
    On(answers,
       Exchange<TNothing, quint32>{PACKETID_C2S_RISK_TOY_Accept_Game_Resul, PACKETID_S2C_RISK_TOY_Accept_Game_Result},
       [](Player& player) {
           TWorldTreeToys& toys = TTree::Of(player).Toys;
           Advance(toys, TWorldTreeToys::PROGRESS_Picked, TWorldTreeToys::PROGRESS_Choice);
           // He gets the better of the two: with 700 for his own and 900 for the tree's, 900.
           const quint32 silver = std::max(toys.SystemBid, toys.ShieldingVec.value(0).Second);
           player.Reward({{0, 0, silver}});
           toys.ShieldingVec.clear();
           toys.MaoXianJiLuVec += {toys.CurChangeModeState, silver};
           // New entries are appended, so it is the end of the list that must be kept.
           KeepLast(toys.MaoXianJiLuVec);
           return silver;
       });
}
