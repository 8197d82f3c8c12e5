/*
 * Runs a ladder on which the player climbs among a list of rivals that doesn't contain him: his
 * rank is the place where he is put in between them. TMatches holds his figures, and TMatches::Of
 * corrects the rank and closes a round that has passed before anyone uses them. A fight goes from
 * the rivals shown by Rivals to the battle handler, which moves the rank and the streak; the
 * streak opens the gifts listed by Gifts. Rewards not taken in time are sent by EndRound.
 */
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 BoxClosed = 76; // of content/tables/ErrorCode.txt
constexpr qint32 FIGHTS_Day = 10, RIVALS_Shown = 5;
constexpr quint32 MEDALS_Won = 20, MEDALS_Lost = 5;
constexpr quint32 FIRST_Identifier = 1000;      // of the rivals
constexpr qint32 STEPS_Up[] = {12, 7, 4, 2, 1}; // whom the player can challenge: so many places above him

using TTaken = QHash<qint32, QSet<qint32>>; // gifts by their rows, and of which kinds

qint32 Round(quint32 time = Now()) { // two each month
    const QDate day = QDateTime::fromSecsSinceEpoch(time).date();
    // Numbers the half months in one unbroken row, the second half starting on the 16th. 10 March
    // 2024 gives (2024 * 12 + 3) * 2 = 48582, 16 March 48583 and 1 April 48584. No present date
    // gives 0, which is free to mean that there was no round.
    return (day.year() * 12 + day.month()) * 2 + (day.day() > 15);
}

struct TMatches {
    qint32 Rank = 0; // 0: behind all others
    qint32 Wins = 0, Fights = 0, Bought = 0;
    qint32 Streak = 0, BestStreak = 0;
    qint32 Rewarded = 0; // the round of the last reward
    qint32 Played = 0;   // the round of the streaks and their gifts
    TTaken Taken;
    QList<TWorldMatchReport> Reports;

    // The streaks belong to the round, not to the day, and are cleared by EndRound.
    void NewDay() { Fights = Bought = 0; }
    void Fields(FieldVisitor& v) {
        v("Rank", Rank)("Wins", Wins)("Fights", Fights)("Bought", Bought)("Streak", Streak)("BestStreak", BestStreak);
        v("Rewarded", Rewarded)("Played", Played)("Taken", Taken)("Reports", Reports);
    }
    // Bought fights add to the ten of the day and lapse with them.
    qint32 Left() const { return FIGHTS_Day + Bought - Fights; }
    void EndRound(Player& player, qint32 round);
    static TMatches& Of(Player& player);
};
TMatches& TMatches::Of(Player& player) {
    TMatches& state = player.State<TMatches>(u"WorldMatch"_s);
    // The player is one more than his rivals, so with 99 of them the last place is 100. A rank
    // beyond that, as after the list has become shorter, falls back to the last place too.
    const qint32 last = qint32(RivalPlayers(player).size()) + 1;
    if (state.Rank < 1 || state.Rank > last) state.Rank = last;
    // The first report is the latest, as new ones are put in front.
    if (state.Played == 0 && !state.Reports.isEmpty()) state.Played = Round(state.Reports[0].When); // once not kept
    // Played must be renewed before EndRound runs: EndRound calls Gifts, which calls this method
    // again. With the old round still in place, that inner call would end it once more, without
    // end.
    const qint32 round = std::exchange(state.Played, Round());
    if (round != 0 && round != Round()) state.EndRound(player, round); // 0: he has never fought here
    return state;
}

quint32 Medal() { return Config(CONST_CONFIGVALUE::WorldMatchMall).ToUInt(); }
bool IsAwardDay() {
    const int day = Today().day();
    return day == 12 || day == 13 || day == 27 || day == 28;
}

// Everybody but the player, the best first.
TRivalPlayer At(const QList<TRivalPlayer>& rivals, qint32 own, qint32 rank) {
    return rivals[rank < own ? rank - 1 : rank - 2];
}
Ref<TWorldMatchPlayerInfo> InfoOf(Player& player, const TRivalPlayer& rival, qint32 rank) {
    const auto info = Create<TWorldMatchPlayerInfo>();
    info->Identifier0 = rival.ServerID;
    // The battle handler finds the chosen rival by this number, so both must go through this
    // function.
    info->Identifier1 = FIRST_Identifier + rival.Identifier;
    info->HeroId = qint32(rival.Hero);
    info->TargetRank = quint32(rank);
    info->PlayerName = rival.Name;
    info->ServerName = rival.Server;
    info->PlayerLevel = rival.Level;
    info->FightPower = rival.Power;
    const TLineup lineup = LineupOf(player, rival);
    info->Pet = lineup.Pet;
    info->Heros = lineup.Heros;
    return info;
}
TWorldMatchRivals Rivals(Player& player) {
    const TMatches& state = TMatches::Of(player);
    const auto rivals = RivalPlayers(player);
    TWorldMatchRivals shown{.SelfRank = quint32(state.Rank), .RewardConditon = state.Rewarded != Round()};
    QList<qint32> ranks;
    // Steps that would lead above the first place are left out, and places below him fill the list
    // up to five. At rank 10 that gives 3, 6, 8, 9 and 11; at rank 1 it gives 2 to 6. As the steps
    // shrink, the ranks come out in ascending order.
    for (const qint32 step : STEPS_Up)
        if (state.Rank > step) ranks += state.Rank - step;
    for (qint32 below = state.Rank + 1; ranks.size() < RIVALS_Shown; ++below) ranks += below;
    for (const qint32 rank : ranks) shown.Rivals += InfoOf(player, At(rivals, state.Rank, rank), rank);
    return shown;
}

QList<TRewardPacket> RewardOf(const Player& player, qint32 rank) {
    const QString tier = player.Heros[0].Hero.ReincarnationOneOrTwo > 2 ? u"1"_s : u"2"_s;
    // Both ends of a band belong to it. A rank in no band gets an empty list, not a refusal.
    for (const auto& band : TableCells(u"GlobalArena"_s))
        if (band[u"Battletype"_s] == tier && band[u"From"_s].toInt() <= rank && rank <= band[u"To"_s].toInt())
            return RewardsOf(band[u"Rewards"_s], {});
    return {};
}

QList<TWorldMatchStreak> Gifts(Player& player) {
    const TMatches& state = TMatches::Of(player);
    const bool toppedUp = player.Amount(CONST_CHARACTER::BASEINFOINDEX_VipExp) > 0;
    QList<TWorldMatchStreak> gifts;
    for (const auto& [row, cells] : TableCells(u"GlobalArenaStreak"_s).asKeyValueRange()) {
        const auto taken = state.Taken.value(qint32(row));
        const auto is = [&](qint32 kind, bool open) {
            // Taken goes before the other states. The best streak counts, not the present one, so
            // a defeat doesn't lock a gift that was already open.
            return taken.contains(kind)                                   ? TWorldMatchStreak::GIFT_Taken
                   : open && state.BestStreak >= cells[u"From"_s].toInt() ? TWorldMatchStreak::GIFT_Waits
                                                                          : TWorldMatchStreak::GIFT_Locked;
        };
        gifts += TWorldMatchStreak{qint32(row), is(TWorldMatchGift::GIFTS_NORMAL, true),
                                   is(TWorldMatchGift::GIFTS_TOPUP, toppedUp),
                                   cells[u"Limit"_s].toInt() - taken.contains(TWorldMatchGift::GIFTS_TOPUP)};
    }
    // Gives the client the rows by their identifiers, whatever order the table yields them in.
    std::ranges::sort(gifts, {}, &TWorldMatchStreak::Identifier);
    return gifts;
}
QList<TRewardPacket> InGift(const TWorldMatchGift& gift) {
    const bool second = gift.Kind == TWorldMatchGift::GIFTS_TOPUP;
    return RewardsOf(
        TableCells(u"GlobalArenaStreak"_s)[quint32(gift.Identifier)][second ? u"Rewards1"_s : u"Rewards"_s], {});
}

// What he has won and not taken comes in a letter.
void TMatches::EndRound(Player& player, qint32 round) {
    QList<TRewardPacket> left;
    // The rank is rewarded only if he won at least once in the round and didn't fetch its reward
    // himself. The round is the one that ended, as Played already names the new one.
    if (BestStreak > 0 && Rewarded != round) left = RewardOf(player, Rank);
    for (const TWorldMatchStreak& gift : Gifts(player)) {
        if (gift.Reward == TWorldMatchStreak::GIFT_Waits)
            left += InGift({TWorldMatchGift::GIFTS_NORMAL, gift.Identifier});
        if (gift.TopReward == TWorldMatchStreak::GIFT_Waits)
            left += InGift({TWorldMatchGift::GIFTS_TOPUP, gift.Identifier});
    }
    if (!left.isEmpty())
        SendLetter(player, u"Mestre da vila"_s, u"Liga mundial"_s,
                   u"A rodada acabou. O que você ganhou e ainda não tinha recebido está nesta carta."_s, left);
    // Cleared after the letter, because Gifts works from the best streak and the taken gifts. The
    // rank, the wins and the reports go on into the next round.
    Streak = BestStreak = 0;
    Taken.clear();
}
} // namespace

// Whoever wins takes the loser's place.
void AnswersWorldMatch(GameAnswers& answers) {
    // Reading the state is enough: TMatches::Of closes a past round, so the letter doesn't wait
    // until he opens the ladder.
    Player::EachDay(u"WorldMatch"_s, [](Player& player, qint32) { TMatches::Of(player); }); // maybe of a new round
    On(answers, WorldMatchInfo, [](Player& player) {
        const TMatches& state = TMatches::Of(player);
        return TWorldMatchInfo{0, state.Left(), state.Wins, state.Bought, state.Reports};
    });
    On(answers, WorldMatchUserInfo, [](Player& player) { return Rivals(player); });
    On(answers, WorldMatchRank, [](Player& player) {
        const TMatches& state = TMatches::Of(player);
        const auto rivals = RivalPlayers(player);
        TWorldMatchRanking ranking{.SelfRank = state.Rank};
        // One place more than there are rivals, since the player takes his own in between.
        for (qint32 rank = 1; rank <= rivals.size() + 1; ++rank) {
            if (rank == state.Rank) {
                ranking.Ranks.append(
                    {u"Servidor 1"_s, u"Mundo local"_s, rank, player.Character.NickName, qint32(player.Level())});
                continue;
            }
            const TRivalPlayer rival = At(rivals, state.Rank, rank);
            ranking.Ranks.append(
                {rival.Server, u"Região %1"_s.arg(rival.Agent), rank, rival.Name, qint32(rival.Level)});
        }
        return ranking;
    });
    On(answers, WorldMatchBattle, [](Player& player, const TWorldMatchChallenge& challenge) {
        TMatches& state = TMatches::Of(player);
        // The choice is checked against the rivals his present rank offers, not against what the
        // client claims. Both refusals come before the fight is counted.
        const auto shown = Rivals(player).Rivals;
        const auto chosen =
            std::ranges::find_if(shown, [&](const auto& rival) { return rival->Identifier1 == challenge.Identifier1; });
        if (chosen == shown.end()) throw Refusal{Refusal::Failed};
        if (state.Left() <= 0) throw Refusal{Refusal::NoMoreToday};
        ++state.Fights;
        // Was worked out by Rivals from the same own rank, so state.Rank must not change before At
        // has found the rival.
        const auto rank = qint32((*chosen)->TargetRank);
        const TFought fought =
            FightRival(player, At(RivalPlayers(player), state.Rank, rank), {{1, Medal(), MEDALS_Won}});
        // From rank 10, a victory over rank 3 climbs 7 places, while one over rank 11 climbs none,
        // as the difference of -1 is raised to 0.
        const qint32 climbed = fought.Won ? std::max(0, state.Rank - rank) : 0;
        // Nobody else needs moving: with a smaller own rank, At puts the beaten rival and those
        // between one place further down.
        state.Rank -= climbed;
        state.Wins += fought.Won;
        state.Streak = fought.Won ? state.Streak + 1 : 0;
        state.BestStreak = std::max(state.BestStreak, state.Streak);
        // In front, because KeepFirst cuts the list at its end and TMatches::Of takes the first
        // report for the latest.
        state.Reports.prepend({(*chosen)->PlayerName, true, fought.Won, climbed, Now(), fought.ReportID});
        KeepFirst(state.Reports);
        if (!fought.Won) player.Give(Medal(), MEDALS_Lost);
    });
    On(answers, WorldMatchAddCount, [](Player& player) {
        TMatches& state = TMatches::Of(player);
        const auto costs = Config(CONST_CONFIGVALUE::WorldMatch_AddCost);
        // The number bought today picks the price, so the list's length is also the limit for a
        // day.
        if (state.Bought >= costs.AsList().size()) throw Refusal{Refusal::NoMoreToday};
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, costs[state.Bought].ToUInt());
        ++state.Bought;
        return TWorldMatchTimes{state.Left(), state.Bought};
    });
    On(answers, WorldMatchReward, [](Player& player) {
        TMatches& state = TMatches::Of(player);
        // Has to come first: the exchange below marks the round as rewarded even when it ends in a
        // refusal. The award days lie near the end of each half month, so both of them in a half
        // belong to the same round.
        if (!IsAwardDay()) throw Refusal{BoxClosed};
        if (std::exchange(state.Rewarded, Round()) == Round()) throw Refusal{Refusal::NoMoreToday};
        player.Reward(RewardOf(player, state.Rank));
    });

    On(answers, WorldMatchStreakInfo, [](Player& player) { return Gifts(player); });
    On(answers, WorldMatchStreakReward, [](Player& player, const TWorldMatchGift& wish) {
        const bool second = wish.Kind == TWorldMatchGift::GIFTS_TOPUP;
        const auto gifts = Gifts(player);
        const auto gift = std::ranges::find(gifts, wish.Identifier, &TWorldMatchStreak::Identifier);
        // The state worked out by Gifts decides: a locked or taken gift is refused, and so is an
        // identifier without a row.
        if (gift == gifts.end() || (second ? gift->TopReward : gift->Reward) != TWorldMatchStreak::GIFT_Waits)
            throw Refusal{Refusal::Failed};
        player.Reward(InGift(wish));
        TMatches::Of(player).Taken[wish.Identifier] += wish.Kind;
        return wish;
    });
}
