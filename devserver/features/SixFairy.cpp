/*
 * Keeps two kinds of progress for a player in one TFairies record. Practice fills the experience
 * of the current step, BreakThrough trades a full step for the next, and the step's bonus reaches
 * the heroes' values through the function given to Player::Strengthen. Climb fights its way
 * through the rows of SpiritStage and puts the rewards aside in Waiting until Collect hands them
 * out. Winning the last stage turns Statue to Summit, which blocks Climb until ChangeStatue starts
 * the stages over.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Trials/SixFairy/SixFairyPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 ITEM_Practice = 14110004, ITEM_Breakthrough = 14110005, EXPERIENCE = 10;
constexpr int CHANCE_Ordinary = 60, CHANCE_Doubled = 20, CHANCE_Tripled = 8; // of 100
enum : quint32 { Climbing, Summit };

struct TFairies {
    quint32 Step = 1, Experience = 0, GoldTimes = 0;
    quint32 Stage = 1, Challenges = 0, Statue = Climbing;
    bool Again = false;           // he has begun anew today
    QList<TRewardPacket> Waiting; // of the stages passed since the last time
    // Step, Experience and Waiting outlive the day, so uncollected rewards are kept. A climber at
    // stage 7 falls back to 1.
    void NewDay() {
        Challenges = 0;
        Again = false;
        if (Statue == Climbing) Stage = 1; // also for whoever isn't grown enough for the summit
    }
    void Fields(FieldVisitor& v) {
        v("Step", Step)("Experience", Experience)("GoldTimes", GoldTimes)("Stage", Stage);
        v("Challenges", Challenges)("Statue", Statue)("Again", Again)("Waiting", Waiting);
    }
    // The second value is true when nothing waits to be collected.
    TSixFairyStages Stages() const { return {Stage, Waiting.isEmpty(), Challenges, {Waiting}, Statue}; }
    static TFairies& Of(Player& player) { return player.State<TFairies>(u"SixFairy"_s); }
};

TCells Step(const TFairies& fairies) { return TableCells(u"SpiritEnergy"_s)[fairies.Step]; }
bool Lucky(int chance) { return Random::Source().bounded(100) < chance; }

// He practises until the step is full; what is left over costs nothing.
TSixFairyPracticed Practice(Player& player, const TSixFairyPractice& practice) {
    TFairies& fairies = TFairies::Of(player);
    const quint32 most = Step(fairies)[u"MaxExp"_s].toUInt();
    if (fairies.Experience >= most) throw Refusal{Refusal::Highest};
    const quint32 wanted = std::min<quint32>(practice.Count, Config(BLOODSOUL_SPIRIT_ADVGOLD).ToUInt());
    TSixFairyPracticed done{.Type = practice.Type, .Step = fairies.Step};
    // Fullness is tested before a try, so the last one may overshoot. With 100 needed and 85
    // there, gains of 10 and 30 make two tries; Gained reports 40 while Experience is cut to 100.
    for (; done.Times < wanted && fairies.Experience + done.Gained < most; ++done.Times) {
        // The double is drawn after the triple has missed, so its real share is 20 percent of the
        // remaining 92, or 18.4 in 100.
        const bool tripled = Lucky(CHANCE_Tripled), doubled = !tripled && Lucky(CHANCE_Doubled);
        done.Tripled += tripled;
        done.Doubled += doubled;
        done.Gained += EXPERIENCE * (tripled ? 3 : doubled ? 2 : 1);
    }
    // Items go first and gold covers the rest: 30 tries with 12 items cost 12 items and 18 times
    // the price. If Pay throws, neither the items nor the fairies have changed yet.
    const quint32 items = std::min(done.Times, player.Items.Count(ITEM_Practice)), bought = done.Times - items;
    player.Pay(BASEINFOINDEX_Gold, quint64(bought) * Config(BLOODSOUL_SPIRIT_GOLD_PRICE).ToUInt());
    if (items > 0) player.Spend(ITEM_Practice, items);
    fairies.GoldTimes += bought;
    done.Experience = fairies.Experience = std::min(most, fairies.Experience + done.Gained);
    return done;
}

TSixFairyBreakthrough BreakThrough(Player& player, quint32 kind) {
    TFairies& fairies = TFairies::Of(player);
    // Steps count from 1 and the price lists from 0, so step 1 reads entry 0. A step without a
    // material entry is refused below.
    const Value material = Config(BLOODSOUL_BreakthroughMaterial_PRICE)[qint32(fairies.Step) - 1];
    const Value gold = Config(BLOODSOUL_GOLDBREAKTHROUGH_PRICE)[qint32(fairies.Step) - 1];
    if (fairies.Experience < Step(fairies)[u"MaxExp"_s].toUInt() || material.IsNone()) throw Refusal{Refusal::Failed};
    if (player.Items.Count(ITEM_Breakthrough) < material.ToUInt()) throw Refusal{Refusal::NoItems};
    if (kind == 1) player.Pay(BASEINFOINDEX_Gold, gold.ToUInt());
    player.Spend(ITEM_Breakthrough, material.ToUInt());
    // Kind 1 has paid gold and skips the draw. Other kinds lose their items on a miss but keep the
    // full Experience, so he can try again.
    if (kind != 1 && !Lucky(CHANCE_Ordinary)) return {kind, 0};
    ++fairies.Step;
    fairies.Experience = 0;
    // Step decides the bonus registered in AnswersSixFairy, so this has to follow its change.
    player.WorkOut();
    return {kind, 1};
}

// A fight that is lost is one of those that a day has.
TSixFairyFought Climb(Player& player) {
    TFairies& fairies = TFairies::Of(player);
    if (fairies.Statue != Climbing) throw Refusal{Refusal::Failed};
    if (fairies.Challenges >= Config(BLOODSOUL_SPIRIT_ATTACK_COUNT).ToUInt()) throw Refusal{Refusal::NoMoreToday};
    const auto stage = TableCells(u"SpiritStage"_s)[fairies.Stage];
    const quint32 level = stage[u"NeedLevel"_s].toUInt();
    if (player.Level() < level) throw Refusal{Refusal::LevelTooLow};
    const auto rewards = RewardsOf(stage[u"Award"_s], {});
    if (!FightForLater(player, ArmyAtLevel(stage[u"Armyid"_s].toUInt(), level), rewards)) {
        ++fairies.Challenges;
        return {fairies.Stage, 0};
    }
    fairies.Waiting += rewards;
    // Stage moves on only to a row that exists. After the last one it stays put and Statue changes
    // instead.
    if (TableCells(u"SpiritStage"_s).contains(fairies.Stage + 1)) ++fairies.Stage;
    else fairies.Statue = Summit;
    return {fairies.Stage, 1};
}
} // namespace

void AnswersSixFairy(GameAnswers& answers) {
    Player::Strengthen(u"SixFairy"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        Player::AddBonuses(values, Step(TFairies::Of(player))[u"Attribute"_s]);
    });
    On(answers, SixFairy::Attribute, [](Player& player) {
        const TFairies& fairies = TFairies::Of(player);
        return TSixFairyAttribute{fairies.Step, fairies.Experience, fairies.GoldTimes};
    });
    On(answers, SixFairy::Practice, Practice);
    On(answers, SixFairy::Breakthrough, BreakThrough);
    On(answers, SixFairy::Stages, [](Player& player) { return TFairies::Of(player).Stages(); });
    On(answers, SixFairy::Combat, Climb);
    On(answers, SixFairy::Collect, [](Player& player) {
        // The list is emptied before it is handed out, so the same rewards can't be collected
        // twice.
        TSixFairyRewards rewards{std::exchange(TFairies::Of(player).Waiting, {})};
        if (rewards.Rewards.isEmpty()) throw Refusal{Refusal::Failed};
        player.Reward(rewards.Rewards);
        return rewards;
    });
    On(answers, SixFairy::ChangeStatue, [](Player& player, quint32 statue) { // from the summit to the first stage
        TFairies& fairies = TFairies::Of(player);
        if (fairies.Statue != Summit || statue != Climbing) throw Refusal{Refusal::Failed};
        // Tested after the statue, so an unfitting request doesn't use up the day's one restart.
        // Challenges is left alone: fights lost earlier today still count.
        if (std::exchange(fairies.Again, true)) throw Refusal{Refusal::NoMoreToday};
        fairies.Statue = Climbing;
        fairies.Stage = 1;
        player.Send(SixFairy::Stages.Answers, 0, fairies.Stages());
        return statue;
    });
}
