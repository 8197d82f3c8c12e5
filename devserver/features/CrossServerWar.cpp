/*
 * Runs a seasonal war in which a player who has signed up fights rivals on two ladders for points,
 * tokens and souls. His progress is kept in TCrossWar and reached through TCrossWar::Of, which
 * notices a new season and has BeginSeason settle the old one before it hands out the state.
 * FightElite raises the score, Ranked places it among scores reckoned for the rivals, and
 * ExchangeGoods spends tokens and souls. The answers at the end tie these to the client's packets,
 * and refusals are thrown as error codes.
 */
#include "Logics/CrossServerWar/TEliteRecord.h"
#include "Logics/CrossServerWar/TIntegralRankings.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/CrossServerWarPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Controls.h"
#include "devserver/Hostel.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_CROSSSERVERWAR;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 NotApplied = 60, AlreadyApplied = 61; // content/tables/ErrorCode.txt
constexpr quint32 NotYetOpen = 71, HasHero = 72, SignUpClosed = 91, WarIsOver = 93;
constexpr quint32 FIGHTS_Day = 10, PURCHASES_Day = 5, STEPS = 10, SKIPS = 5, STEPS_Needed = 5;
constexpr qint64 DAYS_Season = 28, DAYS_Pause = 2;

// Kept in the player's state and also sent to the client, so a change to Fields touches both.
struct TEliteReport {
    QString Name;
    quint32 Time = 0;
    QString ReportID;
    quint32 IsWin = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Time", Time)("ReportID", ReportID)("IsWin", IsWin); }
};
struct TToast {
    QString Name;
    quint32 Quality = 0, Toast = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Quality", Quality)("Toast", Toast); }
};
template <class T> struct TList16 {
    QList<T> Entries;
    template <class V> void Fields(V& v) { v("Entries", As<Counted<qint16>>(Entries)); }
};
struct TOpponent { // as TChallengePlayer is read
    quint32 Index = 0;
    QString Name, Server;
    quint32 Level = 0, Quality = 0;
    UInt64 Power;
    quint32 Score = 0;
    bool IsDefeated = false;
    quint32 Pet = 0;
    QList<quint32> Heros;
    template <class V> void Fields(V& v) {
        v("Index", Index)("Name", Name)("Server", Server)("Level", Level)("Quality", Quality)("Power", Power);
        v("Score", Score)("IsDefeated", IsDefeated)("Pet", Pet)("Heros", As<Counted<qint16>>(Heros));
    }
};

// One season follows the other, with a pause between them.
QDate SeasonBegin() { return Today().addDays(-(Today().toJulianDay() % (DAYS_Season + DAYS_Pause))); }
// The calendar alone decides the season, so it is the same for all players: SeasonBegin goes back
// to the last day whose Julian number divides by 30. On day 2460010 that is 10 days ago. The first
// field is true on days 0 to 27 and false on the two days of pause.
TEliteSeason Season() {
    const auto time = [](qint64 days) { return quint32(SeasonBegin().addDays(days).startOfDay().toSecsSinceEpoch()); };
    const quint32 end = time(DAYS_Season);
    return {Now() < end, time(0), end, time(DAYS_Season + DAYS_Pause), 1};
}

struct TCrossWar {
    qint32 Began = 0;      // the day on which the season did
    TEliteRecord Record;   // of this season; tokens and souls stay
    QList<quint32> Beaten; // by their numbers, today
    QList<TEliteReport> Reports;
    // ScoreToday is copied but not cleared: it goes on adding up until BeginSeason resets the
    // record. Fights, purchases, the toast, the opening of the second ladder and the beaten rivals
    // start afresh.
    void NewDay() {
        Record.RankYestoday = Record.RankToday;
        Record.ScoreYestoday = Record.ScoreToday;
        Record.YestodayIsApply = Record.ApplyStatus;
        Record.CurFightTimes = FIGHTS_Day;
        Record.LeftBuyCount = PURCHASES_Day;
        Record.ToastTimes = Record.IsJoinSkip = 0;
        Beaten.clear();
    }
    void Fields(FieldVisitor& v) { v("Began", Began)("Record", Record)("Beaten", Beaten)("Reports", Reports); }
    void BeginSeason(Player& player);
    static TCrossWar& Of(Player& player);
};

// The player's place among the others, who fight each day of the season.
TList16<TIntegralRanking> Ranked(const Player& player, TEliteRecord& record, qint64 days) {
    // A rival's score isn't stored but reckoned from the days gone by: on day 3 number 1 has 3 * 6
    // * 40 = 720 points, and number 40 has 18.
    constexpr quint32 SCORE_Day = 6;
    TList16<TIntegralRanking> ranking;
    for (const TRivalPlayer& rival : RivalPlayers(player))
        ranking.Entries.append({0, rival.Name, rival.Server, quint32(days) * SCORE_Day * (41 - rival.Identifier)});
    // The player is added last and the sort is stable, so on equal scores the rival stands above
    // him.
    if (record.ApplyStatus) ranking.Entries.append({0, player.Character.NickName, u"Servidor 1"_s, record.ScoreToday});
    std::ranges::stable_sort(ranking.Entries, std::greater(), &TIntegralRanking::Score);
    for (quint32 i = 0; i < ranking.Entries.size(); ++i) {
        ranking.Entries[i].CurRanking = i + 1;
        // The place goes into the record as a side effect, for which BeginSeason and the answer to
        // EliteRecReq call this and drop the list.
        if (record.ApplyStatus && ranking.Entries[i].PlayerName == player.Character.NickName) record.RankToday = i + 1;
    }
    return ranking;
}
TList16<TIntegralRanking> Ranking(Player& player) {
    // The first day counts as 1, and during the pause the count stays at 28, so the rivals' scores
    // stand still.
    return Ranked(player, TCrossWar::Of(player).Record, std::min(DAYS_Season, SeasonBegin().daysTo(Today()) + 1));
}

// What the last one has brought comes in a letter.
void TCrossWar::BeginSeason(Player& player) {
    // Has to come before the reset, as the letter needs the old score and the place that Ranked
    // writes. The full 28 days are passed because today already belongs to another season.
    if (Record.ApplyStatus) {
        Ranked(player, Record, DAYS_Season);
        for (const auto& row : TableCells(u"GSPVP_Reward"_s))
            if (Record.RankToday >= row[u"From"_s].toUInt() && Record.RankToday <= row[u"To"_s].toUInt())
                SendLetter(player, u"Mestre da vila"_s, u"Guerra global"_s,
                           u"A temporada acabou. O seu lugar: %1º, com %2 pontos.\nO seu prêmio está nesta carta. "
                           u"Inscreva-se na nova temporada!"_s.arg(Record.RankToday)
                               .arg(Record.ScoreToday),
                           RewardsOf(row[u"Rewards"_s], {}));
    }
    // The other fields fall back to their defaults, the sign-up included, so he has to apply
    // again. NewDay then fills in the day's fights and purchases.
    Record = {.TokenCount = Record.TokenCount, .OrangeSoulCount = Record.OrangeSoulCount};
    NewDay();
    player.Send(PACKETID_SC_CrossServerWar_SeasonStatusRet, Season());
    player.Send(PACKETID_SC_CrossServerWar_EntrantStatus, quint8(Record.ApplyStatus));
}

TCrossWar& TCrossWar::Of(Player& player) {
    TCrossWar& state = player.State<TCrossWar>(u"CrossServerWar"_s);
    const auto season = qint32(SeasonBegin().toJulianDay());
    // A power above zero shows that the state was in use before, since it is stored below at each
    // call. Such a record is taken to be of this season and kept.
    if (state.Began == 0 && state.Record.FightingPower > 0) state.Began = season; // older saves don't say which one
    // Began is set before BeginSeason runs, so a nested call of Of finds the current season and
    // doesn't settle the old one twice. A new player comes through here too, with 0: he hasn't
    // signed up and gets no letter, but he does get his first 10 fights.
    if (std::exchange(state.Began, season) != season) state.BeginSeason(player);
    state.Record.FightingPower = player.FightingPower();
    return state;
}

// The weakest first: those of the second ladder are the best of all.
QList<TRivalPlayer> Opponents(const Player& player, quint8 ladder) {
    // With the strongest rivals first, the second ladder takes places 1 to 5 and the first ladder
    // places 11 to 20; those between are on neither. first() needs at least 5 rivals. After the
    // reversal the weakest has index 0, and FightElite reports that index, so Ladder has to list
    // them in this same order.
    auto rivals = RivalPlayers(player);
    if (ladder == TYPE_DizozChallenge) rivals = rivals.first(SKIPS);
    else rivals = rivals.mid(SKIPS + 5, STEPS);
    std::ranges::reverse(rivals);
    return rivals;
}
// Runs from 10 for number 40 to 29 for number 1, as the half is rounded down. Numbers have to stay
// at 40 or below.
quint32 ScoreOf(const TRivalPlayer& rival) { return 10 + (40 - rival.Identifier) / 2; }

TList16<TOpponent> Ladder(Player& player, quint8 ladder) {
    TList16<TOpponent> opponents;
    for (const TRivalPlayer& rival : Opponents(player, ladder)) {
        const TLineup lineup = LineupOf(player, rival);
        opponents.Entries.append({rival.Identifier, rival.Name, rival.Server, rival.Level, 3, UInt64(rival.Power, 0),
                                  ScoreOf(rival), TCrossWar::Of(player).Beaten.contains(rival.Identifier), lineup.Pet,
                                  lineup.Heros});
    }
    return opponents;
}

TEliteFought FightElite(Player& player, const TEliteFight& wish) {
    TCrossWar& state = TCrossWar::Of(player);
    TEliteRecord& record = state.Record;
    const auto opponents = Opponents(player, wish.Ladder);
    // Sought in the ladder that he names, so a rival of the second ladder can't be reached through
    // the first, which needs no opening. The iterator isn't read until it has been compared with
    // end().
    const auto rival = std::ranges::find(opponents, wish.Target, &TRivalPlayer::Identifier);
    if (!Season().Status) throw Refusal{WarIsOver};
    if (!record.ApplyStatus) throw Refusal{NotApplied};
    if (rival == opponents.end() || state.Beaten.contains(wish.Target)) throw Refusal{Refusal::Failed};
    if (wish.Ladder == TYPE_DizozChallenge && record.IsJoinSkip == 0) throw Refusal{NotYetOpen};
    if (record.CurFightTimes == 0) throw Refusal{Refusal::NoMoreToday};
    // Used up before the fight, whether he wins or loses. The checks above come first, so that a
    // refusal costs him no fight.
    --record.CurFightTimes;
    record.LastFightTime = Now();
    const TFought fought = FightRival(player, *rival);
    const TEliteReport report{rival->Name, record.LastFightTime, fought.ReportID, fought.Won};
    state.Reports.append(report);
    KeepLast(state.Reports);
    player.Send(PACKETID_SC_CrossServerWar_FightReportUpdate, report);
    // The 2 and 1 are the points and tokens of a defeat, and a victory replaces them rather than
    // adding to them. Beating number 20 brings 10 + 20 / 2 = 20 points and 10 tokens, with 4 souls
    // on the first ladder or 10 on the second.
    TEliteFought result{wish.Ladder, quint32(rival - opponents.begin()), fought.Won, 2, 1};
    if (fought.Won) {
        state.Beaten.append(wish.Target);
        result.Score = ScoreOf(*rival);
        result.Tokens = 10;
        record.OrangeSoulCount += wish.Ladder == TYPE_DizozChallenge ? 10 : 4;
    }
    record.ScoreToday += result.Score;
    record.TokenCount += result.Tokens;
    return result;
}

void Toast(Player& player, quint32 number) {
    TEliteRecord& record = TCrossWar::Of(player).Record;
    const auto row = TableCells(u"GSPVP_DailyAward"_s)[number];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    if (record.ToastTimes != 0) throw Refusal{Refusal::NoMoreToday};
    if (row[u"CostType"_s].toUInt() > 1) player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, row[u"Cost"_s].toUInt());
    // Written after Pay, so a payment that throws leaves him his toast for the day. The number has
    // to be above 0, because 0 means that he hasn't cheered yet.
    record.ToastTimes = number; // which one; for the client it only counts that there was one
    QList<TRewardPacket> rewards;
    for (const Value& reward : EntriesOf(row[u"ExchangeItem"_s]))
        rewards += {qint16(reward[u"type"].ToInt()), reward[u"code"].ToUInt(), reward[u"amount"].ToUInt()};
    player.Reward(rewards);
}

TList16<TToast> Toasts(Player& player) {
    TList16<TToast> toasts;
    // The rivals' toasts are derived from their numbers, so they don't change from call to call:
    // number 7 gets quality 2 + 3 = 5 and toast 1 + 1 = 2.
    for (const TRivalPlayer& rival : RivalPlayers(player).mid(4, 9))
        toasts.Entries.append({rival.Name, 2 + rival.Identifier % 4, 1 + rival.Identifier % 3});
    if (const quint32 own = TCrossWar::Of(player).Record.ToastTimes)
        toasts.Entries.prepend({player.Character.NickName, 5, own});
    return toasts;
}

quint8 ExchangeGoods(Player& player, const TEliteExchange& wish) {
    const bool souls = wish.Kind == EXCHANGE_Soul;
    if (!souls && wish.Kind != EXCHANGE_Token) throw Refusal{Refusal::Failed};
    const auto row = TableCells(souls ? u"GSPVP_GemExchange"_s : u"GSPVP_CreditExchange"_s)[wish.Offer];
    const bool hero = souls && row[u"Type"_s].toUInt() == OFFER_Hero;
    if (row.isEmpty() || wish.Count < 1 || wish.Count > (hero ? 1 : 9999)) throw Refusal{Refusal::Failed};
    TEliteRecord& record = TCrossWar::Of(player).Record;
    // A reference, so that the subtraction at the end reaches the record itself.
    quint32& purse = souls ? record.OrangeSoulCount : record.TokenCount;
    const quint32 price = row[u"ExchangeCount"_s].toUInt() * wish.Count, item = row[u"ItemId"_s].toUInt();
    if (purse < price) throw Refusal{souls ? Refusal::NoSouls : Refusal::NoPoints};
    if (hero && player.Level() < TableCells(u"BaseHero"_s)[item][u"NeedLevel"_s].toUInt())
        throw Refusal{Refusal::LevelTooLow};
    // Comes after the other checks because it can change the player. The purse is charged last, so
    // when Engage returns false he has lost nothing.
    if (hero && !Engage(player, item)) throw Refusal{HasHero};
    if (!hero) player.Give(item, row[u"GetCount"_s].toUInt() * wish.Count);
    purse -= price;
    return wish.Kind;
}
} // namespace

// Whoever signs up takes part at once.
void AnswersCrossServerWar(GameAnswers& answers) {
    const auto on = [&](quint32 packet, auto answer) {
        answers.Answer(packet, [answer](GamePlayer& connection) { answer(Player::Of(connection)); });
    };
    const auto tellStatus = [](Player& player) {
        player.Send(PACKETID_SC_CrossServerWar_EntrantStatus, quint8(TCrossWar::Of(player).Record.ApplyStatus));
    };
    const QString yes = u"yes"_s, no = u"no"_s;
    // Sets the sign-up either way without asking whether the season is open, unlike EliteApply
    // below. The lambdas capture by value because they are used after this function has returned.
    Controls::Add(u"In the cross-server war"_s,
                  {{no, yes},
                   [=](Player& player) { return TCrossWar::Of(player).Record.ApplyStatus ? yes : no; },
                   [=](Player& player, const QString& wanted) {
                       TCrossWar::Of(player).Record.ApplyStatus = wanted == yes;
                       tellStatus(player);
                   }});
    // Maybe of a new season. The client then asks for his record, and knows that he can cheer again.
    Player::EachDay(u"CrossServerWar"_s, [=](Player& player, qint32) { tellStatus(player); });
    on(PACKETID_CS_CrossServerWar_EntrantStatus, tellStatus);
    on(PACKETID_CS_CrossServerWar_SeasonStatusReq,
       [](Player& player) { player.Send(PACKETID_SC_CrossServerWar_SeasonStatusRet, Season()); });
    on(PACKETID_CS_CrossServerWar_EliteRecReq, [](Player& player) {
        Ranking(player); // knows his place
        player.Send(PACKETID_SC_CrossServerWar_EliteRecRet, TCrossWar::Of(player).Record);
    });
    on(PACKETID_CS_CrossServerWar_EliteTargetChartReq, [](Player& player) {
        player.Send(PACKETID_SC_CrossServerWar_EliteTargetChartRet, Ladder(player, TYPE_CommonChallenge),
                    Ladder(player, TYPE_DizozChallenge));
    });
    on(PACKETID_CS_CrossServerWar_EliteScoreChartReq,
       [](Player& player) { player.Send(PACKETID_SC_CrossServerWar_EliteScoreChartRet, Ranking(player)); });
    on(PACKETID_CS_CrossServerWar_ToastRecordReq,
       [](Player& player) { player.Send(PACKETID_SC_CrossServerWar_ToastRecordRet, Toasts(player)); });
    on(PACKETID_CS_CrossServerWar_FightReportListReq, [](Player& player) { // he opens the battlefield
        Village::Leave(player);
        player.Send(PACKETID_SC_CrossServerWar_FightReportListRet,
                    TList16<TEliteReport>{TCrossWar::Of(player).Reports});
    });

    On(answers, EliteApply, [tellStatus](Player& player, quint32) {
        TEliteRecord& record = TCrossWar::Of(player).Record;
        // Checked first, because the exchange below signs him up in the same step that tests
        // whether he already was.
        if (!Season().Status) throw Refusal{SignUpClosed};
        if (std::exchange(record.ApplyStatus, true)) throw Refusal{AlreadyApplied};
        tellStatus(player);
    });
    On(answers, EliteFight, FightElite);
    On(answers, EliteToast, Toast);
    On(answers, EliteExchange, ExchangeGoods);
    On(answers, EliteAddFightTimes, [](Player& player) {
        TEliteRecord& record = TCrossWar::Of(player).Record;
        if (record.LeftBuyCount == 0) throw Refusal{Refusal::NoMoreToday};
        // Both counts change after the payment, so one that throws leaves them as they were. With
        // 10 fights and 5 purchases, a day holds 15 fights at most.
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(ELITE_FightCost).ToUInt());
        --record.LeftBuyCount;
        ++record.CurFightTimes;
    });
    On(answers, EliteSpanFightOpen, [](Player& player) {
        TCrossWar& state = TCrossWar::Of(player);
        // NewDay clears Beaten, so the five victories have to fall on one day, and with the second
        // ladder still closed they come from the first. The opening then lasts until the next
        // NewDay.
        if (state.Beaten.size() < qsizetype(STEPS_Needed)) throw Refusal{NotYetOpen};
        state.Record.IsJoinSkip = 1;
    });
}
