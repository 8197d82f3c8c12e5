/*
 * Offers five battles that open one after another, each with its own attempts for the day. Camp
 * works out every battle's status afresh from the player's level and his stored progress, and the
 * handlers act only on a battle whose status fits. A victory makes the reward ready to be taken,
 * which is a request of its own and may come on a later day. Battles and progress are matched by
 * position, and a battle's ID is its position plus one.
 */
#include "Processors/Game/Lobby/Trials/ChallengeCamp/ChallengeCampPackets.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

namespace {
// ATTEMPTS_Most limits the attempts bought, not those held: a battle can be fought 2 + 20 = 22
// times a day at most.
constexpr quint32 BattleClosed = 561, ATTEMPTS_Day = 2, ATTEMPTS_Most = 20;

// Level does two things: it is what the player needs for the battle, and what the power of the
// enemies is derived from.
struct TCampBattle {
    QString Name;
    quint32 Leader, Army, Level;
    QList<TFixedAward> Rewards;
};
// Its length has to match the array in TCamp, as both are read with the same index.
const QList<TCampBattle>& Battles() {
    static const QList<TCampBattle> battles{
        {u"Vigias do acampamento"_s, 12101001, 13200001, 30, {{0, 0, 3000}, {1, 14100001, 1}}},
        {u"Bando da trilha"_s, 12101003, 13200002, 50, {{0, 0, 6000}, {1, 14100002, 2}}},
        {u"Contrabandistas"_s, 12101006, 13200003, 70, {{0, 0, 9000}, {1, 14100104, 2}}},
        {u"Guarda do templo"_s, 12101008, 13200004, 90, {{0, 1, 20}, {1, 14100105, 2}}},
        {u"A besta selada"_s, 12290001, 13290001, 110, {{0, 1, 50}, {1, 14100106, 3}}},
    };
    return battles;
}

struct TCamp {
    struct TProgress {
        bool Won = false, Rewarded = false;
        bool Late = false; // won on an earlier day: once its reward is taken, it can be fought anew
        quint32 Attempts = ATTEMPTS_Day, Bought = 0;
        void Fields(FieldVisitor& v) {
            v("Won", Won)("Rewarded", Rewarded)("Late", Late)("Attempts", Attempts)("Bought", Bought);
        }
    };
    std::array<TProgress, 5> Battles;
    // A victory whose reward still waits is kept and marked late. Everything else starts anew,
    // with two attempts and the price back at its lowest.
    void NewDay() {
        for (TProgress& battle : Battles) {
            const bool waits = battle.Won && !battle.Rewarded;
            battle = {.Won = waits, .Late = waits};
        }
    }
    void Fields(FieldVisitor& v) { v("Battles", Battles); }
    static TCamp& Of(Player& player) { return player.State<TCamp>(u"ChallengeCamp"_s); }
};

// Each victory opens the next battle.
TChallengeCamp Camp(Player& player) {
    const TCamp& state = TCamp::Of(player);
    TChallengeCamp camp;
    for (qsizetype i = 0; i < Battles().size(); ++i) {
        using TBattle = TChallengeCampBattle;
        const TCampBattle& battle = Battles()[i];
        const auto& progress = state.Battles[size_t(i)];
        // A late victory doesn't count for the battle after it, so the row has to be won again
        // each day.
        const auto isBeaten = [](const TCamp::TProgress& one) { return one.Won && !one.Late; };
        // Someone at level 50 who won the first battle yesterday and left its reward finds the
        // second one locked until he takes the reward and wins the first again.
        const bool open = player.Level() >= battle.Level && (i == 0 || isBeaten(state.Battles[size_t(i - 1)]));
        // The order of the tests matters. A rewarded battle is also won, so Rewarded comes first,
        // and Won comes before open so that a late reward can be taken even while the battle
        // before it is unbeaten.
        camp.Battles += TBattle{.BattleID = quint32(i + 1),
                                .Status = progress.Rewarded ? TBattle::STATUS_Rewarded
                                          : progress.Won    ? TBattle::STATUS_Won
                                          : open            ? TBattle::STATUS_Open
                                                            : TBattle::STATUS_Locked,
                                .LimitCount = progress.Won ? 0 : qint32(progress.Attempts),
                                .Name = battle.Name,
                                .Leader = battle.Leader,
                                .Level = battle.Level,
                                .Power = quint32(UsualPower(battle.Level)),
                                .Price = 10 * (progress.Bought + 1),
                                .Rewards = battle.Rewards};
    }
    return camp;
}
// The gate for all three actions. Camp gives out the IDs 1 to 5 alone, so after it the callers can
// use the ID minus one as an index.
TChallengeCampBattle BattleWith(Player& player, quint32 battle, qint32 status) {
    TChallengeCamp camp = Camp(player);
    const auto known = camp.GetBattleByID(battle);
    if (!known || known->Status != status) throw Refusal{BattleClosed};
    return *known;
}
QList<TRewardPacket> RewardsOf(const TChallengeCampBattle& battle) {
    QList<TRewardPacket> rewards;
    for (const TFixedAward& reward : battle.Rewards) rewards += {qint16(reward.Type), reward.Code, reward.Amount};
    return rewards;
}
} // namespace

void AnswersChallengeCamp(GameAnswers& answers) {
    On(answers, ChallengeCampInfo, [](Player& player) { return Camp(player); });
    On(answers, ChallengeCampFight, [](Player& player, quint32 id) {
        const TChallengeCampBattle battle = BattleWith(player, id, TChallengeCampBattle::STATUS_Open);
        auto& progress = TCamp::Of(player).Battles[id - 1];
        if (progress.Attempts == 0) throw Refusal{Refusal::NoMoreToday};
        // The attempt is spent before the fight, so a defeat costs it too.
        --progress.Attempts;
        const TTeam enemies = ArmyOfPower(Battles()[id - 1].Army, battle.Power);
        progress.Won = FightForLater(player, enemies, RewardsOf(battle));
        // The camp is built again, because the battle read above still has its status from before
        // the fight.
        return TChallengeCampFought{id, Camp(player).GetBattleByID(id)->Status};
    });
    On(answers, ChallengeCampReward, [](Player& player, quint32 id) {
        const TChallengeCampBattle battle = BattleWith(player, id, TChallengeCampBattle::STATUS_Won);
        player.Reward(RewardsOf(battle));
        auto& progress = TCamp::Of(player).Battles[id - 1];
        progress.Rewarded = true;
        // A reward from an earlier day frees the battle for today with fresh attempts, while one
        // won today stays Rewarded until NewDay.
        if (progress.Late) progress = {};
        return id;
    });
    On(answers, ChallengeCampBuy, [](Player& player, const TChallengeCampCount& wish) {
        const TChallengeCampBattle battle = BattleWith(player, wish.BattleID, TChallengeCampBattle::STATUS_Open);
        auto& progress = TCamp::Of(player).Battles[wish.BattleID - 1];
        // One attempt is sold at a time, and it may be bought while others are left.
        if (wish.Count != 1 || progress.Bought >= ATTEMPTS_Most) throw Refusal{Refusal::NoMoreToday};
        // The price was set from Bought before it grows: 10 for the first attempt, 20 for the
        // second, 200 for the twentieth.
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, battle.Price);
        ++progress.Bought;
        // Adds the attempt and reports the new number in one go.
        return TChallengeCampCount{wish.BattleID, ++progress.Attempts};
    });
}
