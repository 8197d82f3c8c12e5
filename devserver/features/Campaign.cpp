/*
 * Runs the player's way through the world: story stages, camps with several layers, and the fights
 * of trials. Enter puts him into a stage, FightGroup beats its groups one by one, NextLayer moves
 * him on, and the last victory goes to TProgress::Passed, which opens the next story stage. Passed
 * stages can also be swept, story stages over time for vitality and camps at once. All of it works
 * on one TProgress for each player, while StageOf builds the description of a stage anew from the
 * tables whenever it is needed.
 */
#include "Logics/Campaign/NodalPackets.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/City/WorldMap/WorldMapPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Announce.h"
#include "devserver/Controls.h"
#include "devserver/DailyTrial.h"
#include "devserver/Deeds.h"
#include "devserver/Guilds.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

using namespace CONST_BATTLE;
using namespace CONST_NETWORK;

namespace {
QList<TMonsterPacket> Army(quint32 army) {
    QList<TMonsterPacket> monsters;
    for (const TFighter& enemy : ArmyOf(army).Fighters) monsters += TMonsterPacket{quint32(enemy.RoleId), enemy.Pos};
    return monsters;
}
// Where a stage is fought, by its picture in the tables.
constexpr quint32 GROUND_First = 24100001;
// The order matters, as each value is added to GROUND_First. Picture 2 is Bridge, which is 4, so
// its ground is 24100005.
enum TGround : quint32 { Valley, Pier, Pass, Cavern, Bridge, Den, Warehouse, Lighthouse, Temple, Fort };
constexpr TGround GROUNDS[]{Valley, Valley, Bridge, Den, Pier, Warehouse, Lighthouse, Pass, Temple, Cavern, Fort};
struct TStage {
    quint32 City, Ground, Level;
    QList<QList<quint32>> Layers; // of groups
    QList<quint32> Drops;         // one of them for each group
    double Power = 0;             // that a player should have
};
// The kind of a stage follows from its number alone: trials lie below 15000000, camps above
// 15130000 and the story between them. A stage of 0 would pass for a trial, so code that may meet
// it has to test for 0 first.
constexpr bool IsCamp(quint32 stage) { return stage > 15130000; }
// Odd camps have difficulty 0 and even ones 1: 15130001 gives 0, 15130002 gives 1.
constexpr qint32 DifficultyOf(quint32 camp) { return camp % 2 == 0; }
constexpr bool IsTrial(quint32 stage) { return stage < 15000000; }
// Sent for every refusal in the handlers of stages, whatever its reason.
constexpr quint32 ERRORCODE_NoSuchStage = 1;
constexpr qint64 SECONDS_Run = 180;
constexpr quint32 FIRST = 15120001, CAMP_First = 15130001, LEVEL_Veteran = 100;
constexpr quint32 CITY_First = 15100001, MATERIAL_First = 14100101, COUNT_Materials = 3, SOUL_Belzan = 14111283;

TCells RowOf(quint32 stage) { return TableCells(IsCamp(stage) ? u"Single"_s : u"BlockPoint"_s).value(stage); }
bool IsStage(quint32 stage) { return !RowOf(stage).isEmpty(); }
QList<quint32> Numbers(const QString& cell, QStringView key) {
    QList<quint32> numbers;
    for (const Value& number : EntriesOf(cell, key)) numbers += number.ToUInt();
    return numbers;
}
TStage StageOf(quint32 stage) {
    // A trial is one layer with one group. It has no drops, so it must not reach DropOf.
    if (IsTrial(stage)) return {0, GROUND_First + Cavern, 0, {{TrialArmy(stage)}}, {}};
    const auto row = RowOf(stage);
    const quint32 city = row[u"Campaign"_s].toUInt(), picture = row[u"BigImage"_s].toUInt();
    TStage found{city,
                 GROUND_First + (picture < std::size(GROUNDS) ? GROUNDS[picture] : Valley),
                 row[u"Level"_s].toUInt(),
                 {},
                 {}};
    if (IsCamp(stage)) {
        // A camp's layers are the rows from StartId to EndId, both included, so StartId 5 and
        // EndId 7 make three layers.
        for (quint32 layer = row[u"StartId"_s].toUInt(); layer <= row[u"EndId"_s].toUInt(); ++layer)
            found.Layers += Numbers(TableCells(u"SinglePointPath"_s)[layer][u"Army"_s], u"army");
        found.Drops = Numbers(row[u"Award"_s], u"award");
        found.Power = row[u"RecommendForce"_s].toDouble();
    } else {
        found.Layers += Numbers(row[u"Army"_s], u"army");
        // Three materials take turns by city: 15100001 leaves 14100101, 15100003 leaves 14100103,
        // and 15100004 leaves 14100101 again.
        found.Drops += MATERIAL_First + (city - CITY_First) % COUNT_Materials;
        found.Power = UsualPower(found.Level);
    }
    return found;
}
bool IsChief(const TStage& stage, qsizetype layer, qsizetype group) { // he comes last
    return layer + 1 == stage.Layers.size() && group + 1 >= stage.Layers.last().size();
}
// His guild and his privilege add some percents.
TAutoRunPacket GainOf(Player& player, const TStage& stage, qsizetype layer, qsizetype group) {
    // Percents are rounded up: 101 with 10 percent is 101 + (1010 + 99) / 100 = 112. With 0
    // percent the amount stays as it is.
    const auto more = [](quint32 amount, quint32 percent) { return amount + (amount * percent + 99) / 100; };
    const TGuild* guild = FindGuild(player);
    const quint32 silver = SilverOfFight(stage.Level) * (IsChief(stage, layer, group) ? 2 : 1);
    // The privilege counts on top of the guild's share, not beside it: 1000 with 10 and 20 percent
    // becomes 1100 and then 1320. Silver gets the guild's share only, but is doubled first for the
    // chief.
    return {more(more(ExperienceOfFight(stage.Level), guild ? guild->Record.ExpAddition : 0),
                 PrivilegeGrants(player, QuandrisSevrinData::TYPE_Experience)),
            more(silver, guild ? guild->Record.MoneyAddition : 0)};
}
quint32 DropOf(const TStage& stage, qsizetype layer, qsizetype group) {
    // Goes round the drops from group to group and starts one further on each layer. With two
    // drops, layer 1 and group 2 give (1 + 2) % 2 = 1, the second. Drops must not be empty, as its
    // size is the divisor.
    return stage.Drops[(layer + group) % stage.Drops.size()];
}
QList<TFixedAward> ChestOf(quint32 stage) {
    // The first number is the type: 0 for silver and 1 for an article, as in the rewards of
    // FightGroup. The silver is that of five plain fights, without the shares of guild or chief.
    return {{0, 0, 5 * SilverOfFight(StageOf(stage).Level)}, {1, SOUL_Belzan, 1}};
}

// One player's way through the world.
struct TProgress {
    explicit TProgress(Player& player) {
        if (player.Level() >= LEVEL_Veteran) SkipToTheEnd();
    }
    void SkipToTheEnd() { // what the story has led to
        // Must go upwards from the first stage, because Passed moves CurMissionID on only when it
        // is given the current one. The walk ends at the first number without a row.
        for (quint32 stage = FIRST; IsStage(stage); ++stage) Passed(stage, 3);
        Passed(CAMP_First, 3);
    }
    TNodalPacket Nodal{.CurMissionID = FIRST};
    QSet<quint32> Chests; // received
    void NewDay() {       // the camps' enemies are back
        // Everything but the city goes back to its default, the counts of entries and resets too.
        // ResetCamp differs here, as it keeps those.
        for (TCampaignPacket& camp : Nodal.Campaigns) camp = {.Identifier = camp.Identifier};
    }
    // The stage he stands in is not among the fields. A camp's position is not lost with it, since
    // FightGroup copies it into Nodal.
    void Fields(FieldVisitor& v) { v("Nodal", Nodal)("Chests", Chests)("Sweep", Sweep); }

    // 0 until he first enters a stage. Layer and Group count from 0, and Group is the next one to
    // beat, so it equals the size of the layer when all are beaten.
    quint32 Stage = 0; // he is in
    qint32 Layer = 0, Group = 0, Losses = 0;

    // Ended also means that there is no sweep at all, so a new player can start one.
    TAutoBattlePacket Sweep{.Ended = true};

    TStage At() const { return StageOf(Stage); }
    // Finds the camp of a city, or adds it at the first question. The reference points into the
    // list, and adding another city may move the list, so don't hold it across a call for a
    // different city.
    TCampaignPacket& Camp(quint32 identifier) {
        for (TCampaignPacket& camp : Nodal.Campaigns)
            if (camp.Identifier == identifier) return camp;
        Nodal.Campaigns += TCampaignPacket{identifier};
        return Nodal.Campaigns.last();
    }
    qint32 StarsOf(quint32 stage) const { // 0: he hasn't passed it
        const auto& all = IsCamp(stage) ? Nodal.Camps : Nodal.Missions;
        const auto known = std::ranges::find(all, stage, &TStarPacket::Identifier);
        return known == all.end() ? 0 : known->Stars;
    }
    bool HasPassed(quint32 stage) const { return StarsOf(stage) > 0; }
    bool IsOpen(quint32 stage) const {
        // Story stages open one after another: 15120002 needs 15120001. A camp needs only its row
        // here; IsCampOpen tests the rest.
        return IsStage(stage) && (IsCamp(stage) || stage == FIRST || HasPassed(stage - 1));
    }
    void Passed(quint32 stage, qint32 stars) {
        // A stage is listed once and keeps its best stars, so passing it again with fewer changes
        // nothing. CurMissionID stays on the last stage that has a row.
        auto& all = IsCamp(stage) ? Nodal.Camps : Nodal.Missions;
        const auto known = std::ranges::find(all, stage, &TStarPacket::Identifier);
        if (known == all.end()) all += TStarPacket{stage, stars};
        else known->Stars = std::max(known->Stars, stars);
        if (qint32(stage) == Nodal.CurMissionID && IsStage(stage + 1)) ++Nodal.CurMissionID;
    }
};

TNodalScenePacket Scene(const GamePlayer& player, const TProgress& progress) {
    const TStage stage = progress.At();
    const qint32 type = IsCamp(progress.Stage)    ? BattleType_Camp
                        : IsTrial(progress.Stage) ? BattleType_KillHero
                                                  : BattleType_Nodal;
    TNodalScenePacket scene{type, progress.Stage, stage.City, stage.Ground};
    for (const THeroRecordPacket& hero : Player::Of(player).Heros)
        if (hero.Hero.FightPosition > 0)
            scene.Heros += {hero.Hero.Identifier, hero.Hero.FightPosition, scene.Heros.isEmpty()};
    // Shows only the groups still standing: with three in the layer and Group at 1, the second and
    // third. The layer must exist, which Enter makes sure of by refusing a cleared camp.
    for (const quint32 army : stage.Layers[progress.Layer].mid(progress.Group)) scene.Monsters += {army, Army(army)};
    return scene;
}

// Nobody is left in it until it is reset.
bool IsCleared(const TCampaignPacket& camp, const TStage& stage) {
    // A camp can end in two ways. FightGroup stops on the last layer with all its groups beaten,
    // while SweepCamp steps one layer past the end. For three layers that is LayerIndex 2 with a
    // full EnemyIndex, or LayerIndex 3.
    const qint32 last = qint32(stage.Layers.size()) - 1;
    return camp.LayerIndex > last || (camp.LayerIndex == last && camp.EnemyIndex >= stage.Layers[last].size());
}

// At one difficulty, until it is reset.
bool IsCampOpen(TProgress& progress, quint32 stage) {
    // Both difficulties of a city share one record. A negative Diffculty means that none is begun
    // and either may be chosen.
    const TCampaignPacket& camp = progress.Camp(StageOf(stage).City);
    return (camp.Diffculty < 0 || camp.Diffculty == DifficultyOf(stage)) && !IsCleared(camp, StageOf(stage));
}

void Enter(GamePlayer& player, TProgress& progress, quint32 stage) {
    const bool open = IsTrial(stage) ? IsTrialOpen(Player::Of(player), stage)
                                     : progress.IsOpen(stage) && (!IsCamp(stage) || IsCampOpen(progress, stage));
    if (!open) return player.Send(PACKETID_SC_Enter_Hurdle, ERRORCODE_NoSuchStage);
    Village::Leave(Player::Of(player));
    progress.Stage = stage;
    progress.Layer = progress.Group = progress.Losses = 0;
    if (!IsCamp(stage)) return player.Send(PACKETID_SC_Enter_Hurdle, quint32(0), Scene(player, progress));
    TCampaignPacket& camp = progress.Camp(progress.At().City);
    // A camp goes on where he left it, unlike the other stages, which begin again at the first
    // group.
    progress.Layer = camp.LayerIndex;
    progress.Group = camp.EnemyIndex;
    player.Send(PACKETID_SC_Enter_Hurdle, quint32(0), Scene(player, progress));
    // Must come before Diffculty is set: only the first entry after a reset counts, and coming
    // back to a begun camp does not.
    if (camp.Diffculty < 0) ++camp.EnterCount;
    camp.Diffculty = DifficultyOf(stage);
    player.Send(PACKETID_SC_LOBBY_WorldMap_Notify, camp);
}

void FightGroup(GamePlayer& player, TProgress& progress) {
    // Has to stand before the test for a trial, since 0 would count as one.
    if (progress.Stage == 0) return player.Send(PACKETID_SC_LOBBY_Hurdle_FightOk, ERRORCODE_NoSuchStage);
    if (IsTrial(progress.Stage)) {
        const bool open = IsTrialOpen(Player::Of(player), progress.Stage);
        player.Send(PACKETID_SC_LOBBY_Hurdle_FightOk, open ? quint32(0) : ERRORCODE_NoSuchStage);
        if (!open) return;
        return FightTrial(Player::Of(player), progress.Stage);
    }
    const TStage stage = progress.At();
    const auto& layers = stage.Layers;
    // Kept from before the fight, because a victory raises progress.Group, while the gain and the
    // drop belong to the group just fought.
    const qint32 group = progress.Group;
    if (group >= layers[progress.Layer].size()) // all are beaten, and pay no second time
        return player.Send(PACKETID_SC_LOBBY_Hurdle_FightOk, ERRORCODE_NoSuchStage);
    const quint32 army = layers[progress.Layer][group];
    const TTeam enemies = ArmyOfStage(army, stage.Level, stage.Power, IsChief(stage, progress.Layer, group));
    const auto report = FightBattle(TeamOf(Player::Of(player)), enemies, Random::Source().generate());
    player.Send(PACKETID_SC_LOBBY_Hurdle_FightOk, quint32(0));
    // Each fight in which more than a third of the team falls costs a star.
    progress.Losses += 3 * TrialOf(*report).Fallen > qint32(report->PlayerInfo_1.RoleBattleInfos.size());
    // The order of the conditions matters: Group moves on only after a victory, and the stage is
    // passed only when that was the last group of the last layer.
    if (BattleWon(*report) && ++progress.Group == layers[progress.Layer].size() &&
        progress.Layer + 1 == layers.size()) {
        // At least one star, as 0 means not passed in StarsOf. In a team of 5, one fallen costs
        // nothing (3 > 5 is false) and two cost a star (6 > 5). Lost battles count in Losses too.
        const qint32 stars = std::max(1, 3 - progress.Losses);
        progress.Passed(progress.Stage, stars);
        Story::Of(player).Won(progress.Stage);
        Did(Player::Of(player), DEED_Stage);
        player.Send(PACKETID_SC_LOBBY_Hurdle_Assessment, quint32(0),
                    TAssessmentPacket{progress.At().City, progress.Stage, quint8(stars)});
    }
    // Stored after each fight, so that Enter, IsCampOpen and SweepCamp find the camp as it was
    // left.
    if (IsCamp(progress.Stage)) {
        TCampaignPacket& camp = progress.Camp(progress.At().City);
        camp.LayerIndex = progress.Layer;
        camp.EnemyIndex = progress.Group;
    }
    const TAutoRunPacket gain = GainOf(Player::Of(player), stage, progress.Layer, group);
    const QList<TRewardPacket> rewards{
        {2, 0, gain.Exp}, {0, 0, gain.Money}, {1, DropOf(stage, progress.Layer, group), 1}};
    // The report carries the rewards even after a defeat, but they are paid only for a victory.
    SendBattle(player, *report, rewards);
    if (BattleWon(*report)) Player::Of(player).Reward(rewards);
}

void NextLayer(GamePlayer& player, TProgress& progress) {
    if (progress.Stage == 0 || progress.Layer + 1 >= progress.At().Layers.size())
        return player.Send(PACKETID_SC_LOBBY_Hurdle_MoveToNextLayerRet, ERRORCODE_NoSuchStage);
    ++progress.Layer;
    progress.Group = 0;
    TNodalScenePacket scene = Scene(player, progress);
    // The heroes were sent when he entered, so this scene only brings the next enemies.
    scene.Heros.clear();
    player.Send(PACKETID_SC_LOBBY_Hurdle_MoveToNextLayerRet, quint32(0), scene);
}

void OpenChest(Player& player, TProgress& progress, quint32 stage) {
    // A chest opens once for each stage, and only after the stage is passed.
    if (!progress.HasPassed(stage) || progress.Chests.contains(stage)) throw Refusal{Refusal::Failed};
    progress.Chests += stage;
    for (const TFixedAward& award : ChestOf(stage)) player.Reward({{qint16(award.Type), award.Code, award.Amount}});
}

// Sweeps. Each run takes some vitality, and without it there is none.

quint32 VitalityOfRun() { return Config(CONST_CONFIGVALUE::ORDER_DRAW_VALUE).ToUInt(); }

qint64 PossibleRuns(Player& player) {
    // Whole runs only: 50 vitality at 6 for each run makes 8. The price of a run must not be 0, as
    // it is the divisor.
    return qint64(player.Amount(CONST_CHARACTER::BASEINFOINDEX_MilitaryOrders) / VitalityOfRun());
}

void Gain(Player& player, const TAutoRunPacket& gain, quint32 times) {
    player.GainExperience(gain.Exp * times);
    player.Earn(CONST_CHARACTER::BASEINFOINDEX_SilverCoin, gain.Money * times);
    // Nothing is given for a quantity of 0, which happens when no run is finished yet and when
    // SweepCamp has handed out the drops itself.
    if (gain.Quantity * times > 0) player.Give(gain.Article, gain.Quantity * times);
}

// Pays for the runs finished since the last call. The argument is the total since the start, not
// the number of new ones, and the length of sweep.Runs tells how many are paid already. An equal
// number goes through, so that Sweep can call it with 0 to send the first state.
void TellSweep(GamePlayer& player, TProgress& progress, qint64 runs) {
    TAutoBattlePacket& sweep = progress.Sweep;
    if (sweep.Ended || runs < sweep.Runs.size()) return;
    const qsizetype before = sweep.Runs.size();
    const TStage stage = StageOf(sweep.MissionId);
    TAutoRunPacket gain;
    // Adds up what one run brings. Only the first layer counts, and a story stage has no other.
    for (qsizetype group = 0; group < stage.Layers[0].size(); ++group) {
        const TAutoRunPacket more = GainOf(Player::Of(player), stage, 0, group);
        gain.Exp += more.Exp;
        gain.Money += more.Money;
        gain.Article = DropOf(stage, 0, group); // each leaves the same
        ++gain.Quantity;
    }
    // Stops at the runs ordered or at those the vitality allows. With 10 ordered, 4 paid and
    // vitality for 3 more, the most is 7; if 9 are due by time, 3 are paid.
    const qint64 most = std::min<qint64>(sweep.Count, before + PossibleRuns(Player::Of(player)));
    sweep.Runs.resize(std::min(runs, most), gain);
    const auto gained = qint32(sweep.Runs.size() - before);
    Gain(Player::Of(player), gain, quint32(gained));
    Player::Of(player).Pay(CONST_CHARACTER::BASEINFOINDEX_MilitaryOrders, quint64(gained) * VitalityOfRun());
    Story::Of(player).Won(sweep.MissionId, gained);
    if (gained > 0) Did(Player::Of(player), DEED_Stage, quint32(gained));
    // Ends when all ordered runs are done or the vitality allows no more. It has to use the limit
    // worked out before the vitality was paid.
    sweep.Ended = sweep.Runs.size() == most;
    player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, sweep);
}

void Watch(GamePlayer& player, TProgress& progress) {
    player.Every(1000, u"Sweep"_s, [&player, &progress] {
        // Counts whole runs since the start: 400 seconds make 2. TellSweep is called only when
        // that number has grown, not at every tick.
        const qint64 runs = (qint64(Now()) - progress.Sweep.StartTime) / SECONDS_Run;
        if (runs > progress.Sweep.Runs.size()) TellSweep(player, progress, runs);
    });
}

void Sweep(GamePlayer& player, TProgress& progress, const TAutoBattleRequest& request) {
    // A count of 0 must be refused here, because the clamp below needs an upper bound of at least
    // 1.
    if (!progress.Sweep.Ended || !progress.HasPassed(request.MissionId) || request.Count == 0)
        return player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, progress.Sweep);
    // At least one run is ordered even without vitality: 0 possible of 5 wanted gives 1. TellSweep
    // then finds that none can be paid and ends the sweep at once, which brings the announcement
    // below.
    const qint64 runs = std::clamp<qint64>(PossibleRuns(Player::Of(player)), 1, request.Count);
    progress.Sweep = {request.MissionId, quint16(runs), Now()};
    TellSweep(player, progress, 0);
    if (progress.Sweep.Ended) return Announce(player, u"Sua Vitalidade acabou. Ela volta com o tempo."_s);
    Watch(player, progress);
}

// For so much gold for each minute that is left. It may have ended while he was asked.
void HurrySweep(GamePlayer& player, TProgress& progress) {
    const TAutoBattlePacket& sweep = progress.Sweep;
    if (sweep.Ended) return player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, sweep);
    const qint64 end = qint64(sweep.StartTime) + SECONDS_Run * sweep.Count;
    const qint64 left = std::max<qint64>(0, end - Now());
    // A minute begun is paid in full, so 61 seconds cost as much as two minutes. When the time is
    // already over the price is 0.
    const quint64 price = quint64((left + MINUTE - 1) / MINUTE) * Config(CONST_CONFIGVALUE::AUTO_TIME_GOLD).ToUInt();
    // Granted gives 0 when nothing was refused. Only then are the remaining runs finished, and
    // vitality still limits them.
    const bool paid = Granted([&] { Player::Of(player).Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, price); }) == 0;
    if (paid) TellSweep(player, progress, sweep.Count);
    else player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, sweep);
}

// Each time for more gold, up to the last price.
void ResetCamp(Player& player, TCampaignPacket& camp) {
    if (camp.Diffculty < 0) throw Refusal{Refusal::Failed}; // nothing has begun
    const auto& prices = TableCells(u"SingleResetCharge"_s);
    // Picks the row of the price: counts 0 and 1 both take row 1, and with four prices a count of
    // 6 takes row 4. The inner max keeps the bounds in order when the table is empty.
    const quint32 reset =
        std::clamp<quint32>(quint32(camp.ResetCount), 1, std::max<quint32>(1, quint32(prices.size())));
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, prices[reset][u"Value"_s].toUInt());
    // The position and the difficulty go back to their defaults, so either difficulty can be
    // chosen again. The higher ResetCount makes the next reset use a later price.
    camp = {.Identifier = camp.Identifier, .EnterCount = camp.EnterCount, .ResetCount = camp.ResetCount + 1};
}

// One that ran while the player was away.
void ResumeSweep(GamePlayer& player, TProgress& progress) {
    const TAutoBattlePacket& sweep = progress.Sweep;
    if (sweep.Ended) return;
    player.Send(PACKETID_SC_LOBBY_WorldMap_ContinueAutoInfo,
                TContinueAutoPacket{StageOf(sweep.MissionId).City, sweep.MissionId, sweep.Count, sweep.StartTime});
    player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, sweep); // his quests know of these runs
    // Runs that finished meanwhile are paid at the first tick: an hour makes 20 of them at once,
    // if the order and the vitality reach that far.
    Watch(player, progress);
}

// From where the player stands to the end.
void SweepCamp(GamePlayer& player, TProgress& progress, quint32 stage) {
    if (!progress.HasPassed(stage) || !IsCampOpen(progress, stage))
        return player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo, ERRORCODE_NoSuchStage);
    const TStage swept = StageOf(stage);
    TCampaignPacket& camp = progress.Camp(swept.City);
    camp.Diffculty = DifficultyOf(stage);
    TAutoCampPacket report{swept.City, true};
    TAutoRunPacket all;
    // The loops move the camp's own counters. They begin at the group he stands before, and
    // EnemyIndex goes to 0 only on changing the layer. At the end LayerIndex equals the number of
    // layers, which IsCleared takes for cleared.
    for (; camp.LayerIndex < swept.Layers.size(); ++camp.LayerIndex, camp.EnemyIndex = 0)
        for (; camp.EnemyIndex < swept.Layers[camp.LayerIndex].size(); ++camp.EnemyIndex) {
            const TAutoRunPacket gain = GainOf(Player::Of(player), swept, camp.LayerIndex, camp.EnemyIndex);
            const quint32 drop = DropOf(swept, camp.LayerIndex, camp.EnemyIndex);
            // The report counts layers and groups from 1.
            report.Runs += {camp.LayerIndex + 1, camp.EnemyIndex + 1, gain.Exp, gain.Money, drop};
            Player::Of(player).Give(drop);
            all.Exp += gain.Exp;
            all.Money += gain.Money;
        }
    // Experience and silver are paid in one sum, while the drops were given one by one above. No
    // vitality is taken for a camp.
    Gain(Player::Of(player), all, 1);
    Story::Of(player).Won(stage);
    Did(Player::Of(player), DEED_Stage);
    player.Send(PACKETID_SC_LOBBY_WorldMap_Notify, camp);
    player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo, quint32(0), report);
    // Sends the best stars he has earned by fighting, since a sweep does not change them.
    player.Send(PACKETID_SC_LOBBY_WorldMap_Assessment,
                TAutoAssessmentPacket{qint8(progress.StarsOf(stage)), BattleType_Camp, qint32(stage)});
}
} // namespace

void AnswersCampaign(GameAnswers& answers) {
    // The handlers below capture this by value, because they are called after this function has
    // returned.
    const auto of = [](const GamePlayer& player) -> TProgress& {
        return Player::Of(player).State<TProgress>(u"Campaign"_s);
    };
    const QString last = u"Up to its last quest"_s;
    Controls::Add(u"Story"_s, {{last},
                               [=](Player&) { return last; },
                               [](Player& player, const QString&) {
                                   // The player's own Progress and the TProgress kept here are
                                   // separate, so both have to skip.
                                   player.Progress.SkipToTheEnd();
                                   player.State<TProgress>(u"Campaign"_s).SkipToTheEnd();
                                   if (player.Connection) player.Connection->Leave(); // he learns of it as he comes in
                               }});

    constexpr int WAIT_Resume = 5000; // the city is open by then
    answers.Enter(
        [of](GamePlayer& player) { player.After(WAIT_Resume, [of, &player] { ResumeSweep(player, of(player)); }); });
    answers.Answer(PACKETID_CS_Enter_WorldMap, [of](GamePlayer& player) {
        Village::Leave(Player::Of(player));
        player.Send(PACKETID_SC_Enter_WorldMap, quint32(0), of(player).Nodal);
    });
    answers.Answer<TEnterHurdleRequest>(
        PACKETID_CS_Enter_Hurdle,
        [of](GamePlayer& player, const TEnterHurdleRequest& request) { Enter(player, of(player), request.MissionId); });
    // The number that comes with the request is not used; the stored progress decides which group
    // is fought.
    answers.Answer<qint16>(PACKETID_CS_BattleStart,
                           [of](GamePlayer& player, qint16) { FightGroup(player, of(player)); });
    answers.Answer(PACKETID_CS_LOBBY_Hurdle_EnterNextLayer,
                   [of](GamePlayer& player) { NextLayer(player, of(player)); });
    // The identifier is that of the city, by which Camp finds its record, not that of a stage.
    answers.Answer<quint32>(PACKETID_CS_LOBBY_WorldMap_ResetFB, [of](GamePlayer& player, quint32 identifier) {
        const quint32 result = Granted([&] { ResetCamp(Player::Of(player), of(player).Camp(identifier)); });
        player.Send(PACKETID_SC_LOBBY_WorldMap_ResetFB, result, qint32(identifier));
    });

    // Two sets of packets ask for the same chests. Both use the one set of received chests, so a
    // chest taken through one is gone for the other.
    constexpr struct {
        quint32 Query, Receive, QueryRet, ReceiveRet;
    } chests[] = {
        {PACKETID_CS_LOBBY_Hurdle_QueryChest, PACKETID_CS_LOBBY_Hurdle_ReceiveChest,
         PACKETID_SC_LOBBY_Hurdle_QueryChestRet, PACKETID_SC_LOBBY_Hurdle_ReceiveChestRet},
        {PACKETID_CS_LOBBY_WorldMap_QueryChest, PACKETID_CS_LOBBY_WorldMap_ReceiveChest,
         PACKETID_SC_LOBBY_WorldMap_QueryChestRet, PACKETID_SC_LOBBY_WorldMap_ReceiveChestRet},
    };
    for (const auto& chest : chests) {
        answers.Answer<TChestRequest>(chest.Query, [of, chest](GamePlayer& player, const TChestRequest& request) {
            player.Send(chest.QueryRet, TChestPacket{request.MissionId, of(player).Chests.contains(request.MissionId),
                                                     ChestOf(request.MissionId)});
        });
        answers.Answer<TChestRequest>(chest.Receive, [of, chest](GamePlayer& player, const TChestRequest& request) {
            const quint32 result = Granted([&] { OpenChest(Player::Of(player), of(player), request.MissionId); });
            player.Send(chest.ReceiveRet, result, request.MissionId);
        });
    }

    answers.Answer<TAutoBattleRequest>(
        PACKETID_CS_LOBBY_WorldMap_AutoBattle,
        [of](GamePlayer& player, const TAutoBattleRequest& request) { Sweep(player, of(player), request); });
    answers.Answer(PACKETID_CS_LOBBY_WorldMap_GoldFastAutoBattle,
                   [of](GamePlayer& player) { HurrySweep(player, of(player)); });
    answers.Answer(PACKETID_CS_LOBBY_WorldMap_StopAutoBattle, [of](GamePlayer& player) {
        TAutoBattlePacket& sweep = of(player).Sweep;
        // Finished runs stay paid. Vitality is taken only as runs finish, so there is nothing to
        // give back, and the run under way brings nothing.
        sweep.Ended = true;
        player.Send(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, sweep);
    });
    answers.Answer<quint32>(PACKETID_CS_LOBBY_WorldMap_AutoBattleFB,
                            [of](GamePlayer& player, quint32 stage) { SweepCamp(player, of(player), stage); });
}
