/*
 * Runs two linked trials on one saved TGalleries state. In the first, the player beats bosses
 * stage by stage, or sweeps those he has beaten before and is paid when the sweep's time is over.
 * In the second, he holds a layer, which yields a drop every half hour until its time ends, he
 * stops, or a rival takes it. Neither needs a clock running while he is away: Settle and Practise
 * catch up from saved times, and so run before the state is shown or changed. The best stage of
 * the first decides which layers of the second are open.
 */
#include "Processors/Game/Lobby/Trials/Undertown/UndertownExchanges.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/Rooms.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/site/FightPages.h"

using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 STAGE_First = 1001, PIONEERS = 5, PIONEERS_Rewarded = 10;
constexpr quint32 REFUSAL_HasPlace = 87;
constexpr quint32 SECONDS_Drop = 1800, SECONDS_Held = 20'000;
// Rewards puts these in front of what the tables give for a stage.
const TRewardPacket SOULS_Boss{25, 0, 5}; // for the stars; the window says so, too

TCells Stage(quint32 id) { return TableCells(u"DungeonsBattle"_s).value(id); }
TCells Layer(quint32 id) { return TableCells(u"DungeonsPractise"_s).value(id); }

// One of the sets that a cell has, another one each time.
QList<TRewardPacket> OneOf(const QString& cell, quint32 number) {
    const Value::Items sets = EntriesOf(cell);
    QList<TRewardPacket> rewards;
    // Also keeps the remainder below from dividing by zero.
    if (sets.isEmpty()) return rewards;
    // Successive numbers walk through the sets in a circle: with four sets, number 10 picks set 2
    // and number 11 picks set 3.
    for (const Value& reward : sets[number % sets.size()][u"value"].AsList())
        rewards += TRewardPacket{qint16(reward[u"type"].ToInt()), reward[u"code"].ToUInt(), reward[u"amount"].ToUInt()};
    return rewards;
}
QList<TRewardPacket> TodaysReward(quint32 stage) {
    // The day moves each stage on by one set, and neighbouring stages differ on the same day.
    // Nothing is drawn by chance, so the list for Undertown::Today agrees with what a fight gives
    // that day.
    return OneOf(Stage(stage)[u"RandomAward"_s], stage + quint32(Today().toJulianDay()));
}
QList<TRewardPacket> Rewards(quint32 stage) {
    return QList{SOULS_Boss} + RewardsOf(Stage(stage)[u"BaseAward"_s], {}) + TodaysReward(stage);
}
TTeam Boss(quint32 stage) {
    const auto row = Stage(stage);
    return ArmyAtLevel(row[u"Armyid"_s].toUInt(), row[u"LevelLimit"_s].toUInt());
}

// Rival counts from 1, so that 0 can mean nobody. Look it up as Rival - 1.
struct THeld {
    quint32 Rival = 0, End = 0; // of RivalPlayers()
    void Fields(FieldVisitor& v) { v("Rival", Rival)("End", End); }
};
struct TGalleries : TUndertownBase {
    quint32 SweepEnd = 0;
    // Stages of the latest sweep, kept after it is paid so that the client can still ask for the
    // record.
    QList<TUndertownRewards> Swept;
    QHash<quint32, THeld> Held; // layers, by others
    // Mine is the player's layer, or 0. MineSince and MineEnd bound his time there, Dropped is the
    // time of the latest drop, and Attacked is that of the latest attack, or 0.
    quint32 Mine = 0, MineEnd = 0, MineSince = 0, Dropped = 0, Attacked = 0;
    QList<TUndertownRewardListData> Drops;
    QList<TUndertownLog> Log;
    // Not saved. The Enter handler starts it again through NextDrop.
    Rooms::TPace Falls;
    QHash<quint32, quint8> Pioneer; // the player's place, by stage, until he has taken its reward: REWARD_*

    explicit TGalleries(Player&) { Occupy(); }
    // The stages begin again at the first one, but HistoricHighsCustoms stays and lets him sweep.
    // His layer and his drops aren't touched either.
    void NewDay() {
        LastCustoms = RestCount = BuyCount = CostCount = 0;
        Occupy();
    }
    void Occupy() { // every second layer, as far as it is free
        // Layers 1, 3, 5 and so on go to the rival with the same number, for 20000 seconds. The
        // player's own layer and those still held are passed over.
        for (quint32 layer = 1; !Layer(layer).isEmpty(); layer += 2)
            if (layer != Mine && Held.value(layer).End <= Now()) Held[layer] = {layer, Now() + SECONDS_Held};
    }
    // The stage to beat next. It can lie beyond the table once the last one is passed, so callers
    // look for its row first.
    quint32 Current() const { return LastCustoms ? LastCustoms + 1 : STAGE_First; }
    void Fields(FieldVisitor& v) {
        TUndertownBase::Fields(v);
        v("SweepEnd", SweepEnd)("Swept", Swept)("Held", Held)("Mine", Mine)("MineEnd", MineEnd)("MineSince", MineSince);
        v("Dropped", Dropped)("Attacked", Attacked)("Drops", Drops)("Log", Log)("Pioneer", Pioneer);
    }
    static TGalleries& Of(Player& player) { return player.State<TGalleries>(u"Undertown"_s); }
};

TUndertownBase Base(Player& player) {
    // Copies just the base part, which is what the client gets. The souls belong to the character
    // and are filled in here.
    TUndertownBase base = TGalleries::Of(player);
    base.AwakenGeneralsSoul = player.Character.AwakenGeneralsSoul;
    return base;
}

// --- Bosses

void Passed(Player& player, quint32 stage) {
    TGalleries& mine = TGalleries::Of(player);
    mine.LastCustoms = stage;
    mine.HistoricHighsCustoms = std::max(mine.HistoricHighsCustoms, stage);
    // Only the first victory opens the reward. Without this check, beating a stage again after a
    // reset would turn a taken reward back into a waiting one.
    if (!mine.Pioneer.contains(stage)) mine.Pioneer[stage] = TUndertownRanking::REWARD_Waits;
}

// Clears all stages up to the highest one. They count for the day on which it begins.
void Sweep(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    const auto passed = [&] { return mine.Current() <= mine.HistoricHighsCustoms && !Stage(mine.Current()).isEmpty(); };
    if (mine.SweepEnd || !passed()) throw Refusal{Refusal::Failed};
    mine.Swept.clear();
    // Current follows LastCustoms, so each round moves on by one stage. With a highest stage of
    // 1003 and nothing passed today, it collects 1001, 1002 and 1003 and stops at 1004. Only the
    // numbers are stored; Settle fills in the rewards.
    for (; passed(); mine.LastCustoms = mine.Current()) mine.Swept += TUndertownRewards{mine.Current()};
    mine.SweepEnd = Now() + Config(Undertown_3).ToUInt();
}

void Settle(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    if (mine.SweepEnd == 0 || Now() < mine.SweepEnd) return;
    // Cleared before paying, so that the next call returns at once. Several requests lead here,
    // and the sweep must be paid only once.
    mine.SweepEnd = 0;
    for (TUndertownRewards& swept : mine.Swept)
        if (swept.Rewards.isEmpty()) // older saves still have what the last one has brought
            player.Reward(swept.Rewards = Rewards(swept.Stage));
}

TUndertownSweep Record(Player& player) {
    Settle(player);
    const TGalleries& mine = TGalleries::Of(player);
    // While it runs, only the seconds left are told.
    if (mine.SweepEnd) return {mine.SweepEnd - Now(), {}};
    return {0, mine.Swept};
}

TUndertownFought FightBoss(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    const quint32 stage = mine.Current();
    const auto row = Stage(stage);
    // A running sweep has already moved Current past its stages, and fighting has to wait until it
    // is settled.
    if (row.isEmpty() || mine.SweepEnd) throw Refusal{Refusal::Failed};
    if (player.Level() < row[u"LevelLimit"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    const bool won = Fight(player, Boss(stage), Rewards(stage));
    if (won) Passed(player, stage);
    return {stage, won};
}

TUndertownRanking Ranking(Player& player, quint32 stage) {
    if (Stage(stage).isEmpty()) throw Refusal{Refusal::Failed};
    TUndertownRanking ranking{.Stage = stage};
    const auto rivals = RivalPlayers(player);
    // Five rivals stand before the player on stage 1001, three on 1003 and none from 1006 on.
    const quint32 before = PIONEERS - std::min(PIONEERS, stage - STAGE_First); // the deeper, the fewer
    for (quint32 i = 0; i < before; ++i) ranking.Places += {rivals[i].Name, rivals[i].Level};
    const auto own = TGalleries::Of(player).Pioneer.constFind(stage);
    if (own == TGalleries::Of(player).Pioneer.constEnd()) return ranking;
    ranking.Places += {player.Character.NickName, player.Level()};
    // He is always added last, so his place is the length of the list: sixth on stage 1001, first
    // from 1006 on.
    ranking.Own = qint32(ranking.Places.size());
    ranking.Reward = *own;
    return ranking;
}

void Reset(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    const auto vip = TableCells(u"VipConfig"_s)[player.Character.VipLevel];
    if (mine.RestCount >= vip[u"DungeonsRefresh"_s].toUInt()) throw Refusal{Refusal::NoMoreToday};
    // With nothing passed today, a reset would cost gold and change nothing.
    if (mine.LastCustoms == 0) throw Refusal{Refusal::NothingYet};
    const Value price = AtOrLast(Config(Undertown_0).AsList(), qsizetype(mine.RestCount) - 1);
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, price[1].ToUInt());
    ++mine.RestCount;
    mine.LastCustoms = 0;
}

// --- Layers

void Leave(TGalleries& mine) { mine.Mine = mine.MineEnd = 0; }

// What has dropped until now. The practice ends when its time is over.
void Practise(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    if (Layer(mine.Mine).isEmpty()) return Leave(mine);
    // Nothing falls after the end, however late this is called.
    const quint32 until = std::min(Now(), mine.MineEnd);
    // Makes up for all drops since the last call. With Dropped at 1000 and the time at 5000, they
    // fall at 2800 and 4600, and the next is due at 6400. Dropped moves in full steps, so no part
    // of a half hour is lost between calls.
    while (mine.Dropped + SECONDS_Drop <= until) {
        mine.Dropped += SECONDS_Drop;
        const auto row = Layer(mine.Mine);
        mine.Drops += {mine.Dropped, mine.Dropped - mine.MineSince, 1, row[u"CampaignName"_s],
                       OneOf(row[u"RandomAward"_s], mine.Dropped / SECONDS_Drop)};
    }
    if (until == mine.MineEnd) Leave(mine);
}

// The player sees each as it falls.
void NextDrop(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    if (mine.Mine == 0) return;
    // A drop that is overdue gives a wait of 0; a plain subtraction would wrap around to a huge
    // number.
    const quint32 next = mine.Dropped + SECONDS_Drop, wait = next - std::min(next, Now());
    // Each drop arranges the next one, until Practise has ended the stay and Mine is 0. If less
    // than half an hour was left, the last round adds no drop and only ends it.
    mine.Falls.Next(player, int(wait) * 1000, [&player, &mine] {
        Practise(player);
        player.Send(Undertown::Drops.Answers, TUndertownDrops{mine.Drops});
        NextDrop(player);
    });
}

// Now and then somebody wants the player's layer.
void Attack(Player& player) {
    TGalleries& mine = TGalleries::Of(player);
    const quint32 now = Now();
    // Two pauses protect him: one since the last attack, one since he took the layer. Before the
    // first attack Attacked is 0, so only the second one matters.
    if (mine.Mine == 0 || now - mine.Attacked < Config(Undertown_2).ToUInt() ||
        now - mine.MineSince < Config(Undertown_1).ToUInt())
        return;
    mine.Attacked = now;
    const auto rivals = RivalPlayers(player);
    const TRivalPlayer& rival = rivals[now % rivals.size()];
    // The rival is the first team, so a battle won is a layer lost.
    const auto fight = FightBattle(TeamOf(rival), TeamOf(player), now);
    const bool lost = BattleWon(*fight);
    // The second value tells whether the player was attacked, the third whether he won. Take logs
    // his own attacks with false in the second.
    mine.Log.prepend({now, true, !lost, rival.Name, FightPages::Keep(fight)});
    KeepFirst(mine.Log);
    if (!lost) return;
    // The rival gets just the time that the player had left.
    mine.Held[mine.Mine] = {rival.Identifier, mine.MineEnd};
    Leave(mine);
}

TUndertownLayers Layers(Player& player) {
    // Practise goes first: it credits the drops up to now and ends a stay that is over, so that an
    // attack can neither cost them nor hit a layer he no longer holds.
    Practise(player);
    Attack(player);
    const TGalleries& mine = TGalleries::Of(player);
    const auto rivals = RivalPlayers(player);
    TUndertownLayers all;
    for (quint32 id = 1; !Layer(id).isEmpty(); ++id) {
        TUndertownLayer layer;
        layer.Layer = id;
        const THeld held = mine.Held.value(id);
        if (id == mine.Mine) {
            layer.Identifier0 = player.Character.Identifier0;
            layer.Identifier1 = player.Character.Identifier1;
            layer.UserName = player.Character.NickName;
            layer.PracticeEndTime = mine.MineEnd;
            layer.FirstOccupyProtectEndTime = mine.MineSince + Config(Undertown_1).ToUInt();
            if (mine.Attacked) layer.AttackedProtectEndTime = mine.Attacked + Config(Undertown_2).ToUInt();
        } else if (held.Rival && held.End > Now()) {
            layer.Identifier1 = 1000 + held.Rival;
            layer.UserName = rivals.value(held.Rival - 1).Name;
            layer.PracticeEndTime = held.End;
        }
        all.Layers += layer;
    }
    return all;
}

void Take(Player& player, quint32 id, bool held) {
    TGalleries& mine = TGalleries::Of(player);
    const auto row = Layer(id);
    const auto levels = EntriesOf(row[u"LevelRange"_s]);
    const THeld holder = mine.Held.value(id);
    if (mine.Mine != 0) throw Refusal{REFUSAL_HasPlace};
    // Occupying needs a free layer and attacking a held one, so a request made from an outdated
    // list is refused.
    if (row.isEmpty() || held != (holder.End > Now()) || mine.HistoricHighsCustoms < row[u"NeedStageId"_s].toUInt())
        throw Refusal{Refusal::Failed};
    // The level may be too high as well; both get the same refusal. The row was checked above,
    // before its range is read.
    if (player.Level() < levels[0].ToUInt() || player.Level() > levels[1].ToUInt()) throw Refusal{Refusal::LevelTooLow};
    if (mine.CostCount >= mine.BuyCount + Config(Undertown_4).ToUInt()) throw Refusal{Refusal::NoMoreToday};
    // Counted before the fight, so a defeat costs an attempt too.
    ++mine.CostCount;
    if (held) {
        const TRivalPlayer rival = RivalPlayers(player).value(holder.Rival - 1);
        const TFought fought = FightRival(player, rival);
        mine.Log.prepend({Now(), false, fought.Won, rival.Name, fought.ReportID});
        KeepFirst(mine.Log);
        if (!fought.Won) return;
    } else if (!Fight(player, Boss(row[u"NeedStageId"_s].toUInt()))) {
        return;
    }
    mine.Held.remove(id);
    mine.Mine = id;
    // Drops are counted from the moment of taking, so the first falls half an hour later.
    mine.MineSince = mine.Dropped = Now();
    mine.MineEnd = mine.MineSince + row[u"PractiseMaxTime"_s].toUInt();
    mine.Attacked = 0;
    NextDrop(player);
}
} // namespace

void AnswersUndertown(GameAnswers& answers) {
    answers.Enter([](GamePlayer& connection) { NextDrop(Player::Of(connection)); });
    On(answers, Undertown::Enter, [](Player&) {});
    On(answers, Undertown::Quit, [](Player&) {});
    On(answers, Undertown::BaseInfo, [](Player& player) {
        Settle(player);
        return Base(player);
    });
    answers.Answer(CONST_NETWORK::PACKETID_C2S_Dungeons_Clean_End,
                   [](GamePlayer& connection) { Settle(Player::Of(connection)); });
    On(answers, Undertown::FightBoss, FightBoss);
    On(answers, Undertown::Reset, Reset);
    On(answers, Undertown::Ranking, Ranking);
    answers.Answer<quint32>(CONST_NETWORK::PACKETID_C2S_Dungeons_Get_Ranking_Award,
                            [](GamePlayer& connection, quint32 stage) {
                                Player& player = Player::Of(connection);
                                auto& own = TGalleries::Of(player).Pioneer;
                                // Asked in this order, Ranking runs only for a reward that still
                                // waits.
                                if (own.value(stage) != TUndertownRanking::REWARD_Waits ||
                                    Ranking(player, stage).Own > qint32(PIONEERS_Rewarded))
                                    return;
                                own[stage] = TUndertownRanking::REWARD_Taken;
                                player.Reward(RewardsOf(Stage(stage)[u"FirstOccupationAward"_s], {}));
                            });
    On(answers, Undertown::Today, [](Player&) {
        QList<TUndertownRewards> today;
        for (quint32 stage = STAGE_First; !Stage(stage).isEmpty(); ++stage) today += {stage, TodaysReward(stage)};
        return today;
    });
    On(answers, Undertown::Sweep, [](Player& player) {
        Sweep(player);
        return Record(player);
    });
    On(answers, Undertown::SweepRecord, Record);

    On(answers, Undertown::Layers, Layers);
    On(answers, Undertown::Occupy, [](Player& player, quint32 layer) { Take(player, layer, false); });
    On(answers, Undertown::Attack, [](Player& player, quint32 layer) { Take(player, layer, true); });
    On(answers, Undertown::Stop, [](Player& player, quint32 layer) {
        // Keeps what has fallen up to now. If the time is already over, this ends the stay itself
        // and the request is refused.
        Practise(player);
        TGalleries& mine = TGalleries::Of(player);
        if (mine.Mine != layer || layer == 0) throw Refusal{Refusal::Failed};
        Leave(mine);
        player.Send(Undertown::Layers.Answers, Layers(player));
    });
    On(answers, Undertown::Drops, [](Player& player) {
        Practise(player);
        return TUndertownDrops{TGalleries::Of(player).Drops};
    });
    On(answers, Undertown::TakeDrop, [](Player& player, quint32 time) {
        auto& drops = TGalleries::Of(player).Drops;
        // The time of its fall identifies a drop. Drops stay in the list until they are taken,
        // even after the layer is lost.
        const auto drop = std::ranges::find(drops, time, &TUndertownRewardListData::DiaoLuoTime);
        if (drop == drops.end()) throw Refusal{Refusal::Failed};
        player.Reward(drop->AwardVect);
        drops.erase(drop);
    });
    On(answers, Undertown::Buy, [](Player& player) {
        TGalleries& mine = TGalleries::Of(player);
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, ConfigAt(Undertown_5, qsizetype(mine.BuyCount) - 1));
        // Raises the day's limit in Take by one attempt, until NewDay.
        ++mine.BuyCount;
    });
    On(answers, Undertown::FightLog, [](Player& player) { return TGalleries::Of(player).Log; });
}
