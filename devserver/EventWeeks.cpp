/*
 * Keeps the weekly round of events and ranks a player in them. EachWeek stores the callbacks of an
 * event in one shared map and hooks them to the player's entry and to the daily routine. When that
 * routine finds that a Monday has passed, the old week is closed before the new one opens. Gold is
 * counted by marks: the player's running totals are noted when a week or day begins, and
 * subtracted later. Ranking, the choice of a reward and the letters build on one another but keep
 * no state here, save for the champion's title.
 */
#include "devserver/EventWeeks.h"

#include "devserver/Letters.h"
#include "devserver/Strangers.h"
#include "devserver/Titles.h"
#include "devserver/World.h"

namespace {
constexpr quint32 TITLE_Champion = 3; // of content/tables/TitleConfig.txt, for the week after the one that he has won
constexpr qsizetype COUNT_Ranking = 10;

struct TWeekly {
    std::function<void(Player&, quint32)> Opens;
    std::function<void(Player&)> Ends;
};
std::map<QString, TWeekly>& Weeklies() {
    static std::map<QString, TWeekly> weeklies; // by event
    return weeklies;
}

struct TWeekDays {
    qint32 Came = 1;
    void Fields(FieldVisitor& v) { v("Came", Came); }
};
TWeekDays& DaysHere(Player& player) { return player.State<TWeekDays>(u"EventDays"_s); }
TWeekGold& GoldBefore(Player& player) { return player.State<TWeekGold>(u"EventWeek"_s); }
// A type of its own, so that a player without a mark for the day starts from that of the week
// instead of from zero.
struct TDayGold : TWeekGold {
    explicit TDayGold(Player& player) : TWeekGold(GoldBefore(player)) {} // once the week was all that was counted
};
TWeekGold& GoldBeforeToday(Player& player) { return player.State<TDayGold>(u"EventDay"_s); }
// The totals are unsigned, so std::min keeps a mark above the total from wrapping round: 50 now
// and 80 before give 0.
TWeekGold GoldSince(const Player& player, const TWeekGold& before) {
    return {player.Recharged - std::min(player.Recharged, before.Bought),
            player.Spent - std::min(player.Spent, before.Spent)};
}

// Ends comes first, while the gold marks and the count of days still belong to the old week. It
// may be empty, and calling an empty std::function throws; Opens has no such check and must be
// set.
void BeginWeek(Player& player) {
    for (const auto& [event, weekly] : Weeklies())
        if (weekly.Ends) weekly.Ends(player);
    GoldBefore(player) = {player.Recharged, player.Spent};
    // Zero, as the daily routine adds the present day right after.
    DaysHere(player).Came = 0;
    for (const auto& [event, weekly] : Weeklies()) weekly.Opens(player, EventWeek().End);
}
} // namespace

// On a Sunday, day 7, it goes back 6 days. End is the midnight that begins the next Monday;
// counting in dates keeps it at midnight when the clocks change.
TEventWeek EventWeek() {
    const QDate today = Today(), monday = today.addDays(1 - today.dayOfWeek());
    return {quint32(monday.startOfDay().toSecsSinceEpoch()),
            quint32(monday.addDays(7).startOfDay().toSecsSinceEpoch())};
}

void EachWeek(GameAnswers& answers, const QString& event, std::function<void(Player&, quint32)> opens,
              std::function<void(Player&)> ends) {
    // Copies `opens`, so this must stay ahead of the move below.
    answers.Enter([opens](GamePlayer& connection) { opens(Player::Of(connection), EventWeek().End); });
    Weeklies()[event] = {std::move(opens), std::move(ends)};
    Player::EachDay(u"EventWeek"_s, [](Player& player, qint32 missed) {
        // On a Wednesday, day 3, with 2 days missed, 3 <= 3 holds and a week begins; with 1 missed
        // it doesn't. On a Monday it holds even with none missed.
        if (Today().dayOfWeek() <= missed + 1) BeginWeek(player); // there was a Monday among them
        GoldBeforeToday(player) = {player.Recharged, player.Spent};
        ++DaysHere(player).Came;
    });
}

TWeekGold GoldOfWeek(Player& player) { return GoldSince(player, GoldBefore(player)); }
TWeekGold GoldOfDay(Player& player) { return GoldSince(player, GoldBeforeToday(player)); }
qint32 DaysOfWeek(Player& player) { return DaysHere(player).Came; }

// The player's own row goes in first and the sort is stable, so he wins a tie.
TEventRanking RankedAmongOthers(const Player& player, quint32 score, quint32 first) {
    TEventRanking ranking;
    auto& places = ranking.RankInfoList;
    places = {{0, player.Character.Identifier1, 0, player.Character.NickName, score, 1}};
    // With `first` at 900, a rival whose Identifier is 3 has 300 points.
    for (const TRivalPlayer& rival : RivalPlayers(player))
        places += {0, rival.Identifier, 0, rival.Name, first / rival.Identifier, rival.ServerID};
    std::ranges::stable_sort(places, std::greater(), &TEventRankInfo::Score);
    for (quint32 place = 0; TEventRankInfo & each : places) {
        each.Rank = ++place;
        if (each.Name == player.Character.NickName) ranking.PerRank = place;
    }
    ranking.PerScore = score;
    // Cut only after the places are given, so a player in 14th place still learns his rank though
    // his row is gone.
    places.resize(std::min(COUNT_Ranking, places.size()));
    return ranking;
}

bool Reaches(const TEventRanking& own, const TEventRankReward& reward) {
    return own.PerScore >= reward.NeedSpend && own.PerRank <= reward.MaxLimit;
}
// The first match in the order of the list wins, so better rewards must stand before lesser ones.
// The pointer leads into `rewards`, which has to outlive it.
const TEventRankReward* ReachedBy(const TEventRanking& own, const QList<TEventRankReward>& rewards) {
    const auto reward = std::ranges::find_if(rewards, [&](const auto& each) { return Reaches(own, each); });
    return reward == rewards.end() ? nullptr : &*reward;
}

void SendPrizes(Player& player, const QString& event, const TEventRanking& own, const QList<TEventItem>& items,
                quint32 gold) {
    if (own.PerScore == 0 && items.isEmpty()) return;
    // Called as a week ends, EventWeek() is already the new one, so the title lasts until that one
    // is over.
    if (own.PerScore > 0 && own.PerRank == 1) GivenTitles::Of(player).Until[TITLE_Champion] = EventWeek().End;
    QList<TRewardPacket> gifts;
    for (const TEventItem& item : items) gifts += {1, item.Item, item.Quantity};
    if (gold > 0) gifts += {0, 1, gold};
    SendLetter(player, u"Mestre da vila"_s, event,
               u"O evento acabou. O seu lugar: %1º, com %2 pontos.\n%3"_s.arg(own.PerRank)
                   .arg(own.PerScore)
                   .arg(gifts.isEmpty() ? u"Desta vez não há prêmio. Um novo evento já começou!"_s
                                        : u"Os seus prêmios estão nesta carta. Um novo evento já começou!"_s),
               gifts);
}

// Only writes the letter; the caller has to hand over the goods himself.
void TellCollected(Player& player, const QString& event) {
    SendLetter(player, u"Mestre da vila"_s, event,
               u"O evento acabou. O que você ainda não tinha recebido já é seu. Um novo evento já começou!"_s);
}
