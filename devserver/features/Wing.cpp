/*
 * Keeps a player's wings: their level, the looks worn for a time, and the chapters of stages
 * fought for them. The state lives in TWings and is reached through TWings::Of, which brings it up
 * to date before anyone reads it. One exchange, WingDo, carries the operations; its handler picks
 * Transform, FightStage, Sweep, Reset or Strengthen by the request and puts the result in the
 * matching part of the reply. The wing's level also adds to the first hero's values, through the
 * callback registered in AnswersWing.
 */
#include "Processors/Game/Lobby/Items/Wing/WingPackets.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/Wings.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 LEVEL_Opens = 35, ITEM_Feather = 14100106, BOSS_Level = 44;
constexpr quint32 ARMIES_Wing = 13700000; // and the stage

struct TWings : TWingState {
    explicit TWings(const Player& player) {
        WingID = IsVeteran(player) ? 4 : 1;
        HideWing = TWing::HIDEWING_Shown;
        for (const auto& chapter : TableRows(u"WingConfig"_s)) Chapters += TWingChapter{chapter[u"Id"_s].toUInt()};
        NewDay();
    }
    // The constructor calls this too, so a new player starts with full counts. It touches just the
    // daily figures: experience, looks and the stage reached in a chapter stay.
    void NewDay() {
        Coin = {1000, 10, 10};
        Gold = {5, 10, 30};
        Auto = {20, 5, 150};
        for (TWingChapter& chapter : Chapters) chapter.TodayResetTimes = 0;
    }
    // Gives a reference into the list, so changes through it reach the player's state. An
    // identifier without a chapter ends the request with a refusal.
    TWingChapter& Chapter(quint32 identifier) {
        for (TWingChapter& chapter : Chapters)
            if (chapter.CampaignId == identifier) return chapter;
        throw Refusal{Refusal::Failed};
    }
    static TWings& Of(Player& player);
};
TWings& TWings::Of(Player& player) {
    TWings& wings = player.State<TWings>(u"Wing"_s);
    if (wings.TransformTime <= Now()) wings.TransformID = 0;                       // they look like themselves again
    for (TWingChapter& chapter : wings.Chapters) chapter.Pass(chapter.CurStageId); // once the highest wasn't kept
    // A copy of what the bag holds, renewed at each call. Feathers are spent as items, so changing
    // this field alone would be undone by the next call.
    wings.ColorfulFeather = player.Items.Count(ITEM_Feather);
    return wings;
}

TWingStrengthened Strengthen(Player& player, quint32 operation) {
    TWings& wings = TWings::Of(player);
    // Whatever is neither coin nor gold counts as the automatic way, which is paid in gold as
    // well.
    TWingStrengthen& way = operation == COIN_STRENGTHEN   ? wings.Coin
                           : operation == GOLD_STRENGTHEN ? wings.Gold
                                                          : wings.Auto;
    const auto& levels = TableCells(u"WingUpgrade"_s);
    // The refusals come before the payment, so a player at the last row or without tries left pays
    // nothing.
    if (!levels.contains(wings.WingID + 1)) throw Refusal{Refusal::Highest};
    if (way.Count == 0) throw Refusal{Refusal::NoMoreToday};
    player.Pay(operation == COIN_STRENGTHEN ? BASEINFOINDEX_SilverCoin : BASEINFOINDEX_Gold, way.Price);
    --way.Count;
    wings.CurExp += way.Exp;
    const quint32 needed = levels[wings.WingID][u"needExp"_s].toUInt();
    // What exceeds the need is carried over, and one request gains one level at most: with 90
    // collected, 30 gained and 100 needed, the level rises and 20 remain.
    if (wings.CurExp >= needed) {
        wings.CurExp -= needed;
        ++wings.WingID;
        // Must follow the increase, because the wing's bonuses are read from the row of the
        // current WingID.
        player.WorkOut();
    }
    return {0, way.Exp, wings.CurExp, wings.WingID, way, 0, 0, wings.ColorfulFeather, wings.Stone};
}

// For a day, or for as long as the look's row says.
TWingTransformed Transform(Player& player, quint32 look) {
    const auto row = TableCells(u"WingAdvanced"_s)[look];
    const quint32 level = TableCells(u"WingUpgrade"_s)[TWings::Of(player).WingID][u"level"_s].toUInt();
    if (row.isEmpty() || level < row[u"needStage"_s].toUInt() ||
        player.Character.VipLevel < row[u"vipLimit"_s].toUInt())
        throw Refusal{Refusal::Failed};
    for (const Value& cost : EntriesOf(row[u"expend"_s]))
        if (cost[1].ToUInt() > 0) player.Spend(cost[0].ToUInt(), cost[1].ToUInt());
    // Fetched again after the spending, so that the feathers in the reply are counted without
    // those just paid.
    TWings& wings = TWings::Of(player);
    const quint32 seconds = row[u"duration"_s].toUInt();
    // A look has one entry however often it is taken: a known one is prolonged, a new one
    // appended.
    const auto had = std::ranges::find(wings.Looks, look, &TWingLook::ID);
    TWingLook& kept = had != wings.Looks.end() ? *had : wings.Looks.emplaceBack(TWingLook{look});
    // Counts from the old end if that is still ahead, otherwise from now. A look with two hours
    // left that gains a day lasts 26 hours; an expired one lasts 24.
    kept.EndTime = std::max(kept.EndTime, Now()) + (seconds > 0 ? seconds : DAY);
    wings.TransformID = look;
    wings.TransformTime = kept.EndTime;
    wings.JihuoCnt = ++kept.Count;
    return {look, wings.JihuoCnt, wings.TransformTime, wings.ColorfulFeather, wings.Stone};
}

// The town shows it as he comes in, and until it ends.
void TellLook(GamePlayer& connection) {
    const TWings& wings = TWings::Of(Player::Of(connection));
    const auto tell = [&](const TWingReply& reply) { connection.Send(WingDo.Answers, 0, reply); };
    tell({.Operation = UPDATE_WING, .Value = wings.TransformID, .Until = wings.TransformTime});
    tell({.Operation = HIDE_WING, .Value = quint32(wings.HideWing)});
    if (wings.TransformID == 0) return;
    // The cap keeps the milliseconds within an int, which would overflow after some 24 days. A
    // look that lasts longer is simply told again after a day, and the timer set anew. Once it has
    // ended, TWings::Of clears it, the call sends 0 and the chain stops.
    const quint32 left = std::min<quint32>(wings.TransformTime - Now(), DAY);
    connection.After(int(left * 1000), [&connection] { TellLook(connection); });
}

// The next stage of its chapter; no other can be fought.
QList<TRewardPacket> Stage(Player& player, quint32 stage) {
    const auto row = TableCells(u"WingBattleConfig"_s)[stage];
    // The chapter comes from the stage's own row, so the request needs no chapter.
    const quint32 chapter = row[u"Location"_s].toUInt(), last = TWings::Of(player).Chapter(chapter).CurStageId;
    // Stages of a chapter are numbered without gaps. If StageStartId is 101, a chapter with
    // nothing passed admits 101, and after that 102.
    const quint32 next = last ? last + 1 : TableCells(u"WingConfig"_s)[chapter][u"StageStartId"_s].toUInt();
    if (stage != next) throw Refusal{Refusal::Failed};
    return RewardsOf(row[u"BaseAward"_s], {});
}
// For a stage that Stage has already accepted; one without a chapter is refused by Chapter.
TWingChapter& ChapterOf(Player& player, quint32 stage) {
    return TWings::Of(player).Chapter(TableCells(u"WingBattleConfig"_s)[stage][u"Location"_s].toUInt());
}
void Passed(Player& player, quint32 stage) {
    ChapterOf(player, stage).Pass(stage);
    // A stage brings one stone whether it was fought or swept.
    ++TWings::Of(player).Stone;
}

TWingFought FightStage(Player& player, quint32 stage) {
    // Checks the stage before the fight begins. The rewards are handed to Fight here, whereas
    // Sweep gives them itself.
    const auto rewards = Stage(player, stage);
    const bool won = Fight(player, TeamOfChief(ARMIES_Wing + stage, BOSS_Level), rewards);
    if (won) Passed(player, stage);
    const TWings& wings = TWings::Of(player);
    return {wings.ColorfulFeather, wings.Stone, won ? stage : 0};
}

TWingSwept Sweep(Player& player, quint32 stage) {
    const auto rewards = Stage(player, stage);
    // Stage has already made sure that this is the next one, so sweeping serves to repeat a
    // chapter after a reset, up to the highest stage reached before.
    if (stage > ChapterOf(player, stage).HighestStageId) throw Refusal{Refusal::Failed}; // never beaten
    player.Reward(rewards);
    Passed(player, stage);
    TWingSwept swept{0, stage, {}, TWings::Of(player).ColorfulFeather, TWings::Of(player).Stone};
    for (const TRewardPacket& reward : rewards) swept.Rewards += {quint32(reward.Type), reward.ID, reward.Count};
    return swept;
}

quint32 Reset(Player& player, quint32 chapter) {
    TWingChapter& trial = TWings::Of(player).Chapter(chapter);
    const auto costs = EntriesOf(TableCells(u"WingConfig"_s)[chapter][u"ReplayCost"_s]);
    // The number of resets today is the index of the price, so this check must come before the
    // price is read. With three prices, the fourth reset of a day is refused.
    if (trial.TodayResetTimes >= costs.size()) throw Refusal{Refusal::NoMoreToday};
    if (trial.CurStageId == 0) throw Refusal{Refusal::NothingYet};
    player.Pay(BASEINFOINDEX_Gold, costs[trial.TodayResetTimes].ToUInt());
    // The first stage is next again, while HighestStageId stays and lets him sweep the stages he
    // has beaten.
    trial.CurStageId = 0;
    ++trial.TodayResetTimes;
    return chapter;
}
} // namespace

TWornWings WingsOf(Player& player) {
    if (player.Level() < LEVEL_Opens) return {};
    const TWings& wings = TWings::Of(player);
    return {wings.WingID, wings.TransformID};
}

void AnswersWing(GameAnswers& answers) {
    Player::Strengthen(u"Wing"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        // Compares addresses, not contents: the callback must be given the hero in the player's
        // own list, as a copy of the first hero would get no bonus.
        if (&hero != &player.Heros[0] || player.Level() < LEVEL_Opens) return;
        Player::AddBonuses(values, TableCells(u"WingUpgrade"_s)[TWings::Of(player).WingID][u"addAttribute"_s]);
    });
    answers.Enter([](GamePlayer& connection) {
        if (TWings::Of(Player::Of(connection)).TransformID != 0) TellLook(connection);
    });
    answers.Answer(PACKETID_CS_Wing_LoadInfoReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Wing_LoadInfoRet, 0, TWingState(TWings::Of(Player::Of(player))));
    });
    On(answers, WingDo, [](Player& player, const TWingRequest& request) {
        TWingReply reply{.Operation = request.Operation};
        // The operand is the last value. An empty list asks for index -1, which QList::value
        // answers with 0.
        const quint32 value = request.Values.value(request.Values.size() - 1);
        switch (request.Operation) {
        case TRANSFORM_WING:
            reply.Transformed = Transform(player, value);
            break;
        case HIDE_WING:
            TWings::Of(player).HideWing = qint32(value);
            reply.Value = value;
            break;
        case FIGHT:
            reply.Fought = FightStage(player, value);
            break;
        case AUTO_FIGHT:
            reply.Swept = Sweep(player, value);
            break;
        case RESET:
            reply.Value = Reset(player, value);
            break;
        default:
            reply.Strengthened = Strengthen(player, request.Operation);
        }
        return reply;
    });
}
