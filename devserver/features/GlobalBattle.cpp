/*
 * Keeps a ladder on which players who have applied fight rivals for score and medals. TLadder
 * holds each player's score, daily fights and reports; Ranking merges rivals and applied players
 * into one sorted list and derives from it the place, the reward and whether that reward still
 * waits. A player has to apply before he can fight or collect, and the reward handler relies on
 * the status from Ranking instead of checking again.
 */
#include "Processors/Game/Lobby/Ladders/GlobalBattle/GlobalBattlePackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 NotApplied = 60, AlreadyApplied = 61; // of content/tables/ErrorCode.txt
constexpr qint32 FIGHTS_Day = 10, SCORE_First = 1000, SCORE_Won = 30, SCORE_Lost = 12;
constexpr quint32 MEDALS_Won = 20, MEDALS_Lost = 5;

quint32 Medal() { return Config(CONST_CONFIGVALUE::GlobalBattleMall).ToUInt(); }

struct TLadder {
    bool Applied = false;
    qint32 Score = SCORE_First, Wins = 0;
    qint32 Fights = 0;   // today
    qint32 Rewarded = 0; // the day of the last reward
    QList<TGlobalBattleReport> Reports;

    void Fields(FieldVisitor& v) {
        v("Applied", Applied)("Score", Score)("Wins", Wins)("Fights", Fights)("Rewarded", Rewarded);
        v("Reports", Reports);
    }

    // Rewarded needs no reset, because it holds a day number that is compared with today's.
    void NewDay() { Fights = 0; }
    qint32 Left() const { return FIGHTS_Day - Fights; }
    static TLadder& Of(Player& player) { return player.State<TLadder>(u"GlobalBattle"_s); }
};

// The others have steps of 25 between them; who has signed up stands among them.
TGlobalBattleRanking Ranking(Player& player) {
    TLadder& state = TLadder::Of(player);
    TGlobalBattleRanking ranking{.SelfScore = quint32(state.Score)};
    for (const TRivalPlayer& rival : RivalPlayers(player))
        ranking.Ranks.append({0, rival.Name, rival.Server, 1750 - 25 * rival.Identifier});
    // The list is put together anew on each call, so it shows the scores of this moment.
    for (auto& [account, each] : World::Here().Players())
        if (const TLadder& ladder = TLadder::Of(each); ladder.Applied)
            ranking.Ranks.append({0, each.Character.NickName, u"Servidor 1"_s, quint32(ladder.Score)});
    // Equal scores keep the order in which they were added, so a rival stands before a player with
    // the same score.
    std::ranges::stable_sort(ranking.Ranks, std::greater(), &TGlobalBattleRank::Score);
    for (quint32 i = 0; i < ranking.Ranks.size(); ++i) {
        ranking.Ranks[i].Rank = i + 1;
        if (state.Applied && ranking.Ranks[i].Username == player.Character.NickName) ranking.SelfRank = i + 1;
    }
    ranking.IsReward = !state.Applied                            ? TGlobalBattle::REWARD_None
                       : state.Rewarded == Today().toJulianDay() ? TGlobalBattle::REWARD_Taken
                                                                 : TGlobalBattle::REWARD_Waits;
    // The medals fall by two with each place, down to 20: place 1 gets 108, place 30 gets 50, and
    // from place 45 on it is 20.
    ranking.Reward = {{1, Medal(), quint32(std::max(20, 110 - 2 * qint32(ranking.SelfRank)))}, {0, 0, 5000}};
    return ranking;
}
} // namespace

void AnswersGlobalBattle(GameAnswers& answers) {
    // Its button glows as long as the day's reward waits, also before he opens it.
    const auto tellOfReward = [](Player& player) {
        // Who has not applied has no reward to wait for and gets no packet.
        if (TLadder::Of(player).Applied) player.Send(GlobalBattleRank.Answers, 0, Ranking(player));
    };
    answers.Enter([=](GamePlayer& connection) { tellOfReward(Player::Of(connection)); });
    Player::EachDay(u"GlobalBattle"_s, [=](Player& player, qint32) { tellOfReward(player); });
    On(answers, GlobalBattleInfo, [](Player& player) {
        TLadder& state = TLadder::Of(player);
        const auto rivals = RivalPlayers(player);
        TGlobalBattleUsers champions;
        // Seasons 12 down to 9 are shown with the rivals at 0, 3, 6 and 9.
        for (int i = 0; i < 4; ++i)
            champions.Users.append({u"Temporada %1"_s.arg(12 - i), rivals[3 * i].Name, rivals[3 * i].Server});
        // The champions travel in a packet of their own, sent before the info that this handler
        // returns.
        player.Send(GlobalBattleHisUser.Answers, champions);
        return TGlobalBattleInfo{0, state.Left(), state.Wins, state.Reports};
    });
    On(answers, GlobalBattleApply, [](Player& player) {
        // exchange sets the flag and hands back the old value, so a second application is refused
        // and leaves the state as it was.
        if (std::exchange(TLadder::Of(player).Applied, true)) throw Refusal{AlreadyApplied};
    });
    On(answers, GlobalBattleFight, [](Player& player) {
        TLadder& state = TLadder::Of(player);
        if (!state.Applied) throw Refusal{NotApplied};
        if (state.Left() <= 0) throw Refusal{Refusal::NoMoreToday};
        // The fight is counted before it is fought, so a lost one uses up one of the ten as well.
        ++state.Fights;
        const auto rivals = RivalPlayers(player); // somebody with about the same score
        // The score picks the index, and the count of fights shifts it by 0 to 2, so that fights
        // in a row vary. With score 1000 the first fight of the day gives 30 - 1 + 1 = 30. The
        // clamp needs a list of at least 40 rivals.
        const auto& rival = rivals[std::clamp((1750 - state.Score) / 25 - 1 + state.Fights % 3, 0, 39)];
        const TFought fought = FightRival(player, rival, {{1, Medal(), MEDALS_Won}});
        // A loss takes 12, but the score does not fall below zero.
        state.Score = std::max(0, state.Score + (fought.Won ? SCORE_Won : -SCORE_Lost));
        state.Wins += fought.Won;
        state.Reports.prepend({Now(), fought.Won, fought.ReportID});
        // The newest report is in front, so the cut to 20 drops the oldest.
        state.Reports.resize(std::min<qsizetype>(state.Reports.size(), 20));
        // The medals for a win are passed to FightRival above; the smaller number for a loss is
        // given here.
        if (!fought.Won) player.Give(Medal(), MEDALS_Lost);
        return state.Score;
    });
    On(answers, GlobalBattleRank, [](Player& player) { return Ranking(player); });
    On(answers, GlobalBattleReward, [](Player& player) {
        const TGlobalBattleRanking ranking = Ranking(player);
        if (ranking.IsReward != TGlobalBattle::REWARD_Waits) throw Refusal{Refusal::NoMoreToday};
        // The ranking was computed before this mark is set, so its reward is still the one for the
        // present place.
        TLadder::Of(player).Rewarded = qint32(Today().toJulianDay());
        for (const TFixedAward& each : ranking.Reward) player.Reward({{qint16(each.Type), each.Code, each.Amount}});
    });
    On(answers, GlobalBattleBuy, [](Player& player, const TPointMallBuy& purchase) {
        BuyForItems(player, u"GlobalBattleMall"_s, purchase, Medal());
    });
}
